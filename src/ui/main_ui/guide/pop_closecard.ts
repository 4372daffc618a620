import { note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** For how long a card shall stay away. */
export const pop_closecard = layout((v) =>
  note(v, {
    who: 'panda',
    title: ['lab_title', ''],
    text: ['lab_note', ''],
    go: ['btnOnce', '本次关闭'],
    later: ['btnNever', '不再显示'],
    final: 'later',
    close: 'btn_close',
    mask: 'bg',
    board: 'box_board',
    place: { y: -500, alpha: 0 },
  }),
)
