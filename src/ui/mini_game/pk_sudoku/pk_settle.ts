/*
 * Fills the shared match end frame with the score, two facts, a tip and the buttons.
 */
import { pressable } from '../../../component/look/pressable'
import { FONT, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { fact, matchEnd } from '../match_end'

const again = 'game_res/start_pk/startimg/settle_again.png'

/** The end of a match: what it brought, and somebody who is glad. */
export const pk_settle = layout({
  // labFen and imgAgain both begin at y 110, so only one of them should show. The tip and
  // btnLookRa start hidden. Before btnLookRa appears, btnGet has to move right: the one ends at
  // 190 + 175 = 365, the other begins at 407 - 190 = 217.
  pad: () =>
    matchEnd(
      'all',
      label({ var: 'labFen', centerX: 0, y: 110, height: 210, ...wordsOn('orange', 170), valign: 'middle' }),
      image({ var: 'imgAgain', skin: again, centerX: 0, y: 110, width: 900, height: 200 }),
      fact('labCount', 'right', 58),
      fact('labTime', 'clock', 572),
      label({
        var: 'tips',
        text: '去排行榜，看看你在第几名！',
        centerX: 0,
        y: 525,
        font: FONT,
        fontSize: 46,
        color: SOFT,
        visible: false,
      }),
      // Alone, the first button stands in the middle of 814.
      box(
        { x: 148, y: 690, width: 814 },
        pressable('btnGet', '好的', { x: 407, y: 0, width: 380, height: 170 }),
        pressable('btnLookRa', '排行榜', { colour: 'white', x: 190, y: 0, width: 350, height: 150, visible: false }),
      ),
    ),
})
