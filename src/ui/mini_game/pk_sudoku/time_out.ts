import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** Asks once more before a game is left. Staying is the large answer: the child has said that it wants to go. */
export const time_out = layout({
  pad: () =>
    note(asPad, {
      who: 'rabbit',
      text: '现在离开，这局就结束啦！',
      go: ['btnNo', '再玩一会儿'],
      later: ['btnYes', '离开'],
      final: 'later',
    }),
})
