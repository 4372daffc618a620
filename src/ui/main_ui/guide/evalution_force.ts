/*
 * Builds an overlay of a veil and one scaled group, in which the card picture takes taps through a
 * polygon. The pointer and the small figure ignore the mouse, while a white board beside the card
 * carries the advice. Positions come in pairs, for wide screens and for pads, but sizes are shared
 * and only the group's scale differs.
 */
import { stretched } from '../../../component/look/controls'
import { veil } from '../../../component/look/note'
import { stageOf } from '../../../component/look/page'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, poly, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/eva_force/${name}.png`

/** Where the button of the pictured card takes taps, from that point of the picture. */
const BUTTON = {
  wide: { x: 131, y: 619, points: '-3,-7,296,4,309,96,6,97' },
  pad: { x: 142.75, y: 613, points: '-2,-2,291,6,288,103,-17,99' },
}

/** Lies over the home and leads to the evaluation; there is no other way out. */
export const evalution_force = layout((v) => {
  // Chooses one pair and names its numbers, so that they can be spread into a node: `at([777,
  // 481], [728, 470])` gives x 777 and y 481 on wide screens.
  const at = (wide: [number, number], pad: [number, number]) => {
    const [x, y] = v(wide, pad)
    return { x, y }
  }
  // Scales the group as a whole, so the coordinates inside stay those of the unscaled 650 by 830
  // picture, which is drawn 520 by 664 on wide screens.
  const scale = v(0.8, 1.15)
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'images', width: 650, height: 830, scaleX: scale, scaleY: scale, mouseThrough: true },
      image(
        {
          var: 'imgClick',
          skin: art('img_cradeva'),
          ...at([-10, -10], [5, -10]),
          width: 650,
          height: 830,
          mouseEnabled: true,
        },
        poly({ renderType: 'hit', ...v(BUTTON.wide, BUTTON.pad) }),
      ),
      image({ skin: art('ql'), ...at([777, 481], [728, 470]), width: 300, height: 330, mouseEnabled: false }),
      image({
        var: 'imgPoint',
        runtime: ImageRunTime,
        skin: art('img_point'),
        mouseEnabled: false,
        ...at([441, 721], [443, 709]),
        width: 150,
        height: 170,
      }),
      image({ ...stretched('board', 'white'), ...at([625, 241], [635, 251]), width: 505, height: 240 }),
      label({
        text: '嗨！完成定级测评，可以帮助你尽快完成排课哦。',
        font: FONT,
        fontSize: 38,
        color: INK,
        ...at([661, 275], [671, 285]),
        width: 433,
        height: 160,
        leading: 12,
        wordWrap: true,
        valign: 'middle',
      }),
    ),
  )
})
