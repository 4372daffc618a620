import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** An evaluation tells which map suits the child. */
export const select_evaluation = layout({
  pad: () =>
    note(asPad, {
      who: 'fox',
      text: '先来测一测，看看哪张地图最适合你！',
      go: ['btnGoEva', '去测一测'],
      later: ['btnGoGame', '直接去练习'],
      final: 'later',
      close: 'btnClose',
      board: 'boxAll',
    }),
})
