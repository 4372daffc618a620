import { stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'

const art = (name: string) => `game_res/start_pk/startimg/settle_${name}.png`

/** A number of the match, with its picture. */
const fact = <const N extends string>(name: N, icon: string, x: number) =>
  box(
    { x, y: 340, width: 480, height: 150 },
    image({ ...stretched('row', 'white'), left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: art(icon), x: 30, y: 30, width: 90, height: 90 }),
    label({ var: name, x: 130, y: 0, width: 330, height: 150, font: FONT, fontSize: 52, color: INK, valign: 'middle' }),
  )

/** The end of a match: what it brought, and somebody who is glad. */
export const pk_settle = layout({
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      image({ skin: 'game_res/start_pk/settle.jpg', centerX: 0, centerY: 0, width: 2048, height: 1536 }),
      box(
        { var: 'all', width: 2048, height: 1536, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
        image({ skin: art('podium'), x: 100, y: 1070, width: 700, height: 210 }),
        box({
          var: 'friend',
          runtime: QoSkeleton,
          url: 'game_res/start_pk/spine/settle.sk',
          x: 450,
          y: 1150,
          skeX: 0,
          skeY: 0,
        }),
        image(
          { ...stretched('board', 'white'), x: 866, y: 400, width: 1110, height: 850 },
          label({ var: 'labFen', centerX: 0, y: 110, height: 210, ...wordsOn('orange', 170), valign: 'middle' }),
          image({ var: 'imgAgain', skin: art('again'), centerX: 0, y: 110, width: 900, height: 200 }),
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
            pressable('btnLookRa', '排行榜', {
              colour: 'white',
              x: 190,
              y: 0,
              width: 350,
              height: 150,
              visible: false,
            }),
          ),
        ),
        box({
          var: 'star',
          runtime: QoSkeleton,
          url: 'game_res/start_pk/spine/settle_star.sk',
          x: 1421,
          y: 424,
          skeX: 0,
          skeY: 0,
        }),
      ),
    ),
})
