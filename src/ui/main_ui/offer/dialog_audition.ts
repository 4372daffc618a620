import { note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** The free lesson of the strip is claimed. */
export const dialog_audition = layout((v) =>
  note(v, {
    who: 'bear',
    title: '领取成功',
    text: ['labSucc', '课程顾问将尽快与您联系'],
    go: ['btn_ok', '知道啦'],
    board: 'box_board',
  }),
)
