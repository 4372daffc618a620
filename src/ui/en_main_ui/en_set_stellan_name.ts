/*
 * Builds the window in which a child picks an English name: boy or girl, a button for other names,
 * a list in two columns, and a field to write one. Everything stands in one box, fitted and
 * centred as a whole over a veil. Most places are reckoned from the middle, from the board's left
 * edge or from the list's row, so both stages share the same tree. The list and the mark on a
 * chosen name start hidden.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, textInput, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'

const art = (name: string) => `en_student_res/get_userinfo/setstellanname/${name}.png`

/** Between the two buttons for boys and girls; the page moves its mark by that. */
const APART = 356

/** Names that an English-speaking child could have, to choose from, or a field for another one. */
export const en_set_stellan_name = layout((v) => {
  // Size of the whole box, which is wider than the board in it: 1268 around 1240, or 2000 around
  // 1640.
  const [width, height] = [v(1268, 2000), v(880, 1240)]
  const middle = width / 2
  // The second pair is half of the first, which centres the board: 634 - 620 = 14 on the wide
  // stage, 1000 - 820 = 180 on the pad stage. Change a width and its half together.
  const [wide, left] = [v(1240, 1640), middle - v(620, 820)]
  // Measures of one name; the list is reckoned from them. Two columns take 550 * 2 + 16 = 1116 and
  // three rows (104 + 16) * 3 = 360, so the list ends at 642, above the field at 688. On the pad
  // stage it ends at 946, above 984.
  const row = v(
    { x: left + 60, y: 282, width: 550, height: 104, gap: 16, font: 62 },
    { x: left + 80, y: 400, width: 724, height: 158, gap: 24, font: 92 },
  )
  // low is the middle of the bottom row and high the height of its field. Field and input begin at
  // low - high / 2, which is 744 - 56 = 688, while btnSave is placed by its middle. The input is
  // 88 narrower than the field and starts 44 inside it.
  const [low, high] = [v(744, 1054), v(112, 140)]
  // name does two jobs: it names the button's node and finds its picture. side puts the pair left
  // or right of the middle.
  const sex = <const B extends string, const L extends string>(
    name: string,
    button: B,
    caption: L,
    text: string,
    side: -1 | 1,
  ) => {
    // Half of APART to each side: 456 and 812 on the wide stage. Buttons 344 wide leave 12 between
    // them. imgMove starts at middle - APART / 2, under the button for boys.
    const x = middle + (side * APART) / 2
    // The middle of the button, not its top; the caption takes off 62 or 82, half the button's
    // height, to begin level with it.
    const y = v(176, 236)
    // The caption is a sibling after the button, so it is drawn over it, and it ignores the mouse
    // so that a press on the words can reach the button. On the wide stage it begins at x - 60,
    // just where the picture ends: x - 172 + 44 + 68.
    return [
      image(
        {
          var: button,
          name,
          runtime: ImageRunTime,
          ...stretched('button', 'white'),
          x,
          y,
          width: 344,
          height: v(124, 164),
        },
        image({ skin: art(name), x: 44, y: v(22, 32), width: v(68, 88), height: v(68, 88) }),
      ),
      label({
        var: caption,
        text,
        font: FONT,
        fontSize: v(52, 64),
        color: INK,
        align: 'center',
        valign: 'middle',
        x: x - 60,
        y: y - v(62, 82),
        width: 200,
        height: v(114, 154),
        mouseEnabled: false,
      }),
    ] as const
  }
  // The veil comes first, under the window. Within the box the board must precede everything else,
  // and the white field has to stand before inputOne, or it would cover what is written. In a list
  // row imgSel lies over the white row but under the name, so showing it recolours the row and
  // leaves the text readable.
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'boxScale', runtime: FitBox, width, height, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: v(6, 40) },
      image({ ...stretched('board', 'blue'), x: left, y: 0, width: wide, height, mouseThrough: false }),
      image({ skin: art('koala'), x: left + v(20, 60), y: v(-40, -130), width: v(240, 330), height: v(204, 280) }),
      label({
        text: 'My name is …',
        font: FONT,
        fontSize: v(72, 104),
        color: INK,
        align: 'center',
        x: left,
        y: v(32, 46),
        width: wide,
        height: v(84, 120),
      }),
      image({
        var: 'imgMove',
        skin: art('chosen'),
        x: middle - APART / 2,
        y: v(254, 342),
        width: 260,
        height: 22,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
      ...sex('man', 'btnMan', 'labMan', '男生', -1),
      ...sex('woman', 'btnWoman', 'labWoman', '女生', 1),
      image(
        {
          var: 'btnChange',
          runtime: ImageRunTime,
          ...stretched('button', 'yellow'),
          x: left + wide - v(140, 200),
          y: v(176, 236),
          width: v(200, 260),
          height: v(124, 164),
        },
        image({
          var: 'imgRaio',
          skin: art('again'),
          width: v(70, 92),
          height: v(70, 92),
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: -5,
        }),
      ),
      list(
        {
          var: 'listSelName',
          x: row.x,
          y: row.y,
          width: row.width * 2 + row.gap,
          vScrollBarSkin: '',
          height: (row.height + row.gap) * 3,
          repeatX: 2,
          spaceX: row.gap,
          spaceY: row.gap,
          visible: false,
        },
        box(
          { width: row.width, height: row.height },
          image({ ...stretched('row', 'white'), ...FULL }),
          image({ var: 'imgSel', ...stretched('row', 'orange'), ...FULL, visible: false }),
          label({
            var: 'labName',
            text: '',
            font: FONT,
            fontSize: row.font,
            color: INK,
            align: 'center',
            valign: 'middle',
            x: 20,
            width: row.width - 40,
            height: row.height - 4,
          }),
        ),
      ),
      image({ ...stretched('field', 'white'), x: row.x, y: low - high / 2, width: v(700, 960), height: high }),
      textInput({
        var: 'inputOne',
        runtime: text_input,
        prompt: '也可以自己写',
        font: FONT,
        color: INK,
        maxChars: 20,
        x: row.x + 44,
        y: low - high / 2,
        width: v(612, 872),
        height: high,
        fontSize: v(60, 84),
      }),
      pressable('btnSave', '就叫这个', {
        colour: 'orange',
        x: row.x + v(916, 1240),
        y: low + 4,
        width: v(400, 470),
        height: v(156, 190),
      }),
      cross('btnClose', left + wide - 30, 30),
    ),
  )
})
