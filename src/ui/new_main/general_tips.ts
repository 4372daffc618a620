import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** A question to say yes or no to. */
export const general_tips = layout((v) =>
  note(v, {
    who: 'panda',
    title: ['txt_title', ''],
    text: ['txt_info', ''],
    go: ['btn_quren', '确定'],
    later: ['btn_quxiao', '取消'],
    final: 'go',
    close: 'btn_close',
    mask: 'img_bg',
    board: 'box_all',
  }),
)
