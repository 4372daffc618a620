/*
 * Lays a veil over the stage and repeats the self-booking card on it, with a pointer and a tip to
 * its right. The card comes from `selfCard`, while the box around it sets its place. Pointer and
 * tip ignore the mouse, so that taps are left to the card.
 */
import { stretched } from '../../../component/look/controls'
import { veil } from '../../../component/look/note'
import { sized, stageOf } from '../../../component/look/page'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { selfCard } from '../card_parts'

/** Shows a new family the card with which it books its lessons, over the one in the strip. */
export const self_guide = layout((v) => {
  const u = sized(v, 0.7)
  // Serves twice, as the width of the card's box and as the x of the tip, so the tip begins where
  // the card ends.
  const width = u(650)
  // The tip's y of 415 is half the card's 830, and with `anchorY` 0.5 both share one middle line.
  // Inside the tip, the board takes the upper 320 and the figure the lower 320 of its 640.
  return view(
    stageOf(v),
    image({ var: 'bg', ...veil }),
    box(
      { var: 'boxGuide', x: u(500), y: u(300), width, height: u(830), mouseThrough: true },
      selfCard(v),
      image({
        var: 'imgPoint',
        runtime: ImageRunTime,
        skin: 'pages/main_ui/eva_force/img_point.png',
        x: u(470),
        y: u(790),
        anchorX: 0.5,
        anchorY: 0.5,
        width: u(150),
        height: u(170),
        mouseEnabled: false,
      }),
      box(
        { var: 'tipsBox', x: width, y: u(415), anchorY: 0.5, width: u(760), height: u(640), mouseEnabled: false },
        image({ ...stretched('board', 'white'), x: u(10), y: 0, width: u(700), height: u(320) }),
        label({
          var: 'lab_text',
          text: '已完成自评，当前还未进行排课，点击“前往排课”，可进行自助排课了。',
          font: FONT,
          fontSize: u(52),
          color: INK,
          leading: u(14),
          wordWrap: true,
          x: u(66),
          y: u(50),
          width: u(590),
          height: u(220),
          valign: 'middle',
        }),
        image({ skin: 'pages/main_ui/cards/ql.png', x: u(150), y: u(320), width: u(300), height: u(320) }),
      ),
    ),
  )
})
