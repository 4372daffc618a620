/*
 * Lays out the pop-up that tells the child how many challenge tickets it got: a chest, a tilted
 * ticket, a count and one button that confirms.
 */
import { pressable } from '../../../../component/look/pressable'
import { FONT, INK } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { fontClip, image, label } from '../../../../core/layout/makers'
import { games, popUp } from '../../common_win/parts'

/** What a box of the seedling's holds. */
export const box_reward = layout({
  // The count starts at '0' and is reached through `fcScore`. Its sheet has digits alone, so the
  // sign before it is a picture of its own. The ticket is anchored at its middle: (300, 360) is
  // its centre, and the tilt turns round that point.
  pad: () =>
    popUp(
      { width: 863, height: 771, centerY: -34 },
      image({ skin: 'ql_sprite/10/hjbfxk_pic_bxdk.png', centerX: 0, y: -90, width: 380, height: 330 }),
      image({
        skin: 'ql_sprite/10/tc_pic_tiaozhanquan.png',
        x: 300,
        y: 360,
        anchorX: 0.5,
        anchorY: 0.5,
        rotation: 17,
        width: 210,
        height: 210,
      }),
      image({ skin: games('tc_font_x'), x: 430, y: 334, width: 60, height: 60 }),
      fontClip({ var: 'fcScore', skin: games('tc_font_01_yellow'), sheet: '1234567890', value: '0', x: 504, y: 316 }),
      label({ text: '恭喜你获得挑战券!', centerX: 0, y: 480, font: FONT, fontSize: 54, color: INK }),
      pressable('btnSure', '确定', { colour: 'green', centerX: 0, y: 640, width: 420, height: 156 }),
    ),
})
