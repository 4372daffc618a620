import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** Help is on its way. */
export const tips_dialog = layout((v) =>
  note(v, {
    who: 'bear',
    title: '收到啦',
    text: '你的问题已经告诉老师了，很快就会有人来帮忙！',
    go: ['btn_ok', '知道了'],
    close: 'btn_close',
  }),
)
