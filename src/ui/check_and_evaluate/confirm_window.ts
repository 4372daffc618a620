import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** Whether to explore once more. */
export const confirm_window = layout((v) =>
  note(v, {
    who: 'panda',
    board: 'boxDown',
    place: { centerY: 0 },
    title: '是否重新探索',
    text: '重新探索会清除旧的报告，\n你确定要重新进行探索吗',
    go: ['btnOk', '确定'],
    later: ['benRes', '取消'],
    final: 'go',
    close: 'btnx',
  }),
)
