/*
 * Puts a picture on the left of a pop-up board and a topic, a name and a longer text in a column
 * on its right. The named nodes start without a picture or with dashes, and wait for the clue to
 * be filled in.
 */
import { stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'

/**
 * The button and the cross take their x from this width, so they follow when it changes.
 */
const BOARD = { width: 1340, height: 794 }
/**
 * The column starts 40 after the picture's right edge at 600 and ends at 1260, 80 before the
 * board's edge.
 */
const BESIDE = { x: 640, width: 620 }

/** A clue: what was found, and what it tells. */
export const reRead_win = layout({
  pad: () =>
    popUp(
      { ...BOARD, centerY: 20 },
      image({ var: 'itemPic', x: 60, y: 60, width: 540, height: 540 }),
      image(
        { ...stretched('badge', 'purple'), x: BESIDE.x, y: 60, width: 260, height: 104 },
        label({ var: 'labTopic', text: '---', centerX: 0, centerY: -5, ...wordsOn('purple', 50) }),
      ),
      label({
        var: 'itemName',
        text: '---',
        ...BESIDE,
        y: 180,
        height: 100,
        ...wordsOn('orange', 76),
        valign: 'middle',
      }),
      label({
        var: 'labDec',
        text: '---',
        ...BESIDE,
        y: 290,
        height: 300,
        font: FONT,
        fontSize: 50,
        color: INK,
        leading: 16,
        wordWrap: true,
      }),
      pressable('btnOK', '记住啦', { colour: 'green', x: BOARD.width / 2, y: 676, width: 440, height: 160 }),
      cross('btnClose', BOARD.width - 30, 30),
    ),
})
