import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** Asks whether the child wants to prepare itself first. It drops in from above. */
export const pop_pre = layout((v) =>
  note(v, {
    who: 'fox',
    mask: 'bg',
    board: 'box_board',
    place: { y: -1000 },
    title: '先预习一下吧',
    text: '预习过再上课，学得更轻松！',
    go: ['btnPre', '去预习'],
    later: ['btnTmp', '确定上课', 'btnLab'],
    close: 'btn_close',
  }),
)
