import { stretched } from '../../../../component/look/controls'
import { pressable } from '../../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'

/** A story for stars. */
export const buyMusic = layout({
  pad: () =>
    popUp(
      { width: 940, height: 780, peeks: 'fox', centerY: 60 },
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
        image(
          { ...stretched('button', 'yellow'), x: 180, y: 384, width: 420, height: 124 },
          image({ skin: 'ql_sprite/public/star.png', x: 46, y: 24, width: 62, height: 62 }),
          label({ var: 'fontQosNum', text: '', x: 124, centerY: -5, ...wordsOn('yellow', 46) }),
        ),
      ),
      box(
        { var: 'imgMovePhone', centerX: 0, y: 590, width: 820, height: 160 },
        pressable('btnReset', '再想想', { colour: 'white', x: 200, y: 70, width: 330, height: 130 }),
        pressable('btnYes', '买下', { colour: 'orange', x: 600, y: 66, width: 400, height: 150 }),
      ),
      label({ text: '我的星星', x: 44, y: 44, font: FONT, fontSize: 32, color: SOFT }),
      label({ var: 'labQosNum', text: '', x: 190, y: 38, font: FONT, fontSize: 42, color: INK }),
    ),
})
