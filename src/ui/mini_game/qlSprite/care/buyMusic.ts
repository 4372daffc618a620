/*
 * Lays out the pop-up that asks whether to spend stars on a story. The upper box shows the story's
 * picture, name and price, the lower one offers to think again or to buy, and the purse in the
 * corner tells what the child has. Name, price and purse start empty and are filled through their
 * `var` names.
 */
import { pressable } from '../../../../component/look/pressable'
import { FONT, INK } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'
import { pets } from './parts'

/** A story for stars. */
export const buyMusic = layout({
  // `boxChange` is anchored at its middle: at (470, 330) with 780 by 520 it spans y 70 to 590,
  // just where the box with the buttons begins. Whoever makes it taller must move the buttons,
  // too.
  pad: () =>
    popUp(
      { width: 940, height: 780, peeks: 'fox', centerY: 60, onPads: 1 },
      box(
        { var: 'boxChange', x: 470, y: 330, width: 780, height: 520, anchorX: 0.5, anchorY: 0.5 },
        image({ skin: 'ql_sprite/voicebox/cover.png', x: 250, y: 0, width: 280, height: 250 }),
        image({ var: 'imgDetail', x: 300, y: 30, width: 180, height: 180 }),
        label({
          var: 'labLenName',
          text: '',
          x: 0,
          y: 268,
          width: 780,
          height: 110,
          align: 'center',
          valign: 'middle',
          wordWrap: true,
          font: FONT,
          fontSize: 46,
          color: INK,
        }),
        image({ skin: pets('star'), x: 222, y: 398, width: 76, height: 76 }),
        label({ var: 'fontQosNum', text: '', x: 316, y: 408, font: FONT, fontSize: 56, color: INK }),
      ),
      box(
        { var: 'imgMovePhone', centerX: 0, y: 590, width: 820, height: 160 },
        pressable('btnReset', '再想想', { colour: 'white', x: 200, y: 70, width: 330, height: 130 }),
        pressable('btnYes', '买下', { final: true, colour: 'orange', x: 600, y: 66, width: 400, height: 150 }),
      ),
      image(
        { skin: pets('purse'), x: 36, y: 34, width: 252, height: 88 },
        label({ var: 'labQosNum', text: '', x: 96, centerY: -4, font: FONT, fontSize: 46, color: INK }),
      ),
    ),
})
