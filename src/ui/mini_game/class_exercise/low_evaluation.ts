import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** The practice may be hard for this child; it decides. */
export const low_evaluation = layout({
  pad: () =>
    note(asPad, {
      who: 'bear',
      text: '每日一练有点难，慢慢来，我陪你！',
      go: ['btnGoGame', '去练习'],
      later: ['btnCancel', '下次吧'],
      close: 'btnClose',
      board: 'boxAll',
    }),
})
