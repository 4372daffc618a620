/*
 * Draws a title and two columns of the same make, each with a heading, a line, an icon and a
 * button. side builds both columns from three sets of values: the names for the outer parts, the
 * names for the button's face and words, and what the column says. Only the names, the texts, the
 * icon and x differ between them, so a change in side reaches both.
 */
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { BUTTON_WORDS, edgeOn, FACE, FRAME, ground, whole } from './card_parts'

/** Two things to do for a child that is new, side by side. */
export const card_enter = layout((v) =>
  view(
    { ...whole(v) },
    ground(v, 'pages/card/img_task.png'),
    image({
      var: 'imgTitle',
      skin: 'pages/card/card_title_2.png',
      centerX: 0,
      y: v(85, 130),
      anchorY: 0.5,
      ...size(v),
    }),
    side(
      v,
      { box: 'box_left', icon: 'leftIcon', title: 'leftTitleName', line: 'leftWriting', button: 'btnLeft' },
      { face: 'bgLeft', words: 'labelEval' },
      { x: v(88, 134), icon: 'icon_20', title: '思维能力自评', line: '孩子能力水平测试', words: '去自评' },
    ),
    side(
      v,
      { box: 'box_right', icon: 'rightIcon', title: 'rightTitleName', line: 'rightWriting', button: 'btnRight' },
      { face: 'bgRight', words: 'labelMake' },
      { x: v(410, 633), icon: 'icon_21', title: '预约首课', line: '在线极速预约课程', words: '去预约' },
    ),
  ),
)

/**
 * Shrinks a part as a whole on the wide stage. A column 329 wide becomes about 222 there, so the
 * left one runs from 88 to about 310 and the right one starts at 410.
 */
const size = (v: Pick) => ({ scaleX: v(0.675, 1), scaleY: v(0.675, 1) })

/**
 * x is in the card's units, outside the column's scale, and icon is a file name without folder or
 * ending.
 */
interface Words {
  x: number
  icon: string
  title: string
  line: string
  words: string
}

/**
 * Each name has its own const type parameter, so it stays a literal type instead of widening to
 * string.
 */
const side = <
  const B extends string,
  const I extends string,
  const T extends string,
  const W extends string,
  const N extends string,
  const F extends string,
  const L extends string,
>(
  v: Pick,
  names: { box: B; icon: I; title: T; line: W; button: N },
  { face, words }: { face: F; words: L },
  says: Words,
) =>
  box(
    { var: names.box, width: 329, height: 637, x: says.x, y: v(142, 216), ...size(v) },
    label({
      var: names.title,
      text: says.title,
      centerX: 0,
      y: v(12, -3),
      fontSize: 54,
      font: 'HuaKangw9',
      color: '#36515B',
    }),
    label({
      var: names.line,
      text: says.line,
      centerX: 0,
      y: v(84, 69),
      fontSize: 40,
      font: 'HuaKang',
      color: '#5F7982',
    }),
    image({ var: names.icon, skin: `pages/card/${says.icon}.png`, centerX: 0, y: v(152, 137) }),
    image(
      { var: names.button, ...FRAME, width: 314, x: 164, y: 566, anchorX: 0.5, anchorY: 0.5 },
      image({
        var: face,
        runtime: ImageRunTime,
        skin: 'pages/card/bg_btn_0.png',
        sizeGrid: FACE.sizeGrid,
        width: 314,
        height: 144,
        x: 157,
        y: 72,
      }),
      label({
        var: words,
        text: says.words,
        centerX: 0,
        centerY: -4,
        ...BUTTON_WORDS,
        ...edgeOn('pages/card/bg_btn_0.png'),
      }),
    ),
  )
