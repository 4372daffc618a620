/*
 * Fills the shared `matchEnd` board with the points in large letters, two facts and the buttons
 * that lead on.
 */
import { cross } from '../../../../component/look/note'
import { pressable } from '../../../../component/look/pressable'
import { wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { label } from '../../../../core/layout/makers'
import { fact, matchEnd } from '../../match_end'

/** The end of a play of the tournament. */
export const king_set_score = layout({
  // `labFen` has no text here, so its place stays empty until the points are written into it. The
  // two white buttons share a height and stand 450 apart at a width of 360, which leaves 90
  // between them.
  pad: () =>
    matchEnd(
      'boxAll',
      label({ var: 'labFen', centerX: 0, y: 110, height: 210, ...wordsOn('orange', 170), valign: 'middle' }),
      fact('labCount', 'right', 58),
      fact('labTime', 'clock', 572),
      pressable('btnGet', '好的', { colour: 'orange', centerX: 0, y: 612, width: 440, height: 170 }),
      pressable('btnLookRa', '排行榜', { colour: 'white', x: 330, y: 752, width: 360, height: 130 }),
      pressable('btnApply', '假期班', { colour: 'white', x: 780, y: 752, width: 360, height: 130 }),
      cross('btnClose', 1070, 40),
    ),
})
