/*
 * Builds the English home page as one tree: sea and pier behind, then the friend, the sideways
 * list of lesson cards, the child's head and name, and the buttons. Helpers such as friend,
 * header, entries, maths and tools take the picker v, whose first two values are for the wide and
 * the pad stage, and each gives back one box. What stands later in the tree is drawn over what
 * stands before it. Some signs and bubbles start hidden, and no press is handled here.
 */
import { stretched } from '../../component/look/controls'
import { FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, circle, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { noCards } from '../live_lesson/parts'

const art = (name: string) => `en_student_res/main_view_ui/${name}.png`
/**
 * Takes the file's ending as well, because the sea is a jpg and the pier a png; art adds .png by
 * itself.
 */
const shore = (name: string) => `en_student_res/shore/${name}`

/** How much smaller wide screens show what surrounds the cards. */
const WIDE = 0.76

/** The English home: the same world by the sea. Lessons stand on the pier, and the ways to all else on the beach. */
export const en_main_view = layout((v) => {
  // The callback uses friend, header and other constants that are declared further down, so it may
  // run only after the whole module has been evaluated; an earlier call would throw a
  // ReferenceError. Sea and pier must stay first, or they would cover the rest. In the topic sign
  // the label is 24 narrower than its board, 240 in 264 or 206 in 230, and starts at 12, which
  // leaves 12 on either side.
  return view(
    stageOf(v),
    image({ skin: shore(v('sea_wide.jpg', 'sea_pad.jpg')), ...FULL }),
    image({ skin: shore(v('pier_wide.png', 'pier_pad.png')), left: 0, right: 0, bottom: 0, height: v(262, 340) }),
    friend(v),
    // They stand on the pier, beside the friend.
    box(
      { runtime: FitBox, room: { above: v(128, 190), below: v(230, 300), rows: v(588, 840) }, left: v(372, 566) },
      list(
        { var: 'boxCards', ...FULL, repeatX: v(4, 3), repeatY: 1, hScrollBarSkin: '' },
        box({ width: v(455, 650), height: v(581, 830), mouseThrough: true }),
      ),
    ),
    noCards(v, 'boxNoCourse', '这里还没有课程'),
    header(v),
    entries(v),
    maths(v),
    image(
      {
        var: 'imgTopicHaveCourse',
        ...stretched('row', 'orange'),
        x: v(1440, 1546),
        bottom: v(24, 40),
        width: v(264, 230),
        height: v(120, 150),
        mouseEnabled: false,
        visible: false,
      },
      label({
        var: 'labHaveTopicCourse',
        ...said(v(30, 30)),
        x: 12,
        width: v(240, 206),
        height: v(120, 150),
        valign: 'middle',
        visible: false,
      }),
    ),
    tools(v),
  )
})

/** Somebody who is glad that the child has come. */
const friend = (v: Pick) => {
  // Sizes and inner places go through u, so this one factor resizes the figure, its greeting and
  // the letters together. The box's own distance from the screen's edges goes through v instead.
  const u = sized(v, 0.66)
  return box(
    { left: v(12, 40), bottom: v(196, 272), width: u(520), height: u(760), mouseThrough: true },
    image({ skin: art('friend'), y: u(180), width: u(520), height: u(585) }),
    image({ skin: art('hello'), x: u(10), width: u(490), height: u(206) }),
    label({
      var: 'labHello',
      text: 'Hello!',
      x: u(24),
      y: u(14),
      width: u(462),
      height: u(146),
      font: FONT,
      fontSize: u(52),
      leading: 4,
      color: INK,
      align: 'center',
      valign: 'middle',
    }),
  )
}

const header = (v: Pick) => {
  // Here the finished box is scaled as a whole, so the numbers inside are written once, at full
  // size. On the wide stage 430 by 150 is shown as about 327 by 114.
  const scale = v(WIDE, 1)
  // The place of btnHead is that of its middle: 215 and 75 are half of 430 and 150. The mask's
  // radius of 59 is half of the 118 of boxHead, so the picture shows as a circle that just fills
  // the box; change these numbers together.
  return box(
    { x: v(30, 40), y: v(20, 34), width: 430, height: 150, scaleX: scale, scaleY: scale, mouseThrough: true },
    image({ var: 'btnHead', runtime: ImageRunTime, skin: art('head'), x: 215, y: 75, width: 430, height: 150 }),
    box(
      { var: 'boxHead', x: 14, y: 11, width: 118, height: 118, mouseThrough: true },
      circle({ renderType: 'mask', x: 59, y: 59, radius: 59, fillColor: '#FFFFFF' }),
      image({
        var: 'imgHead',
        skin: art('nobody'),
        width: 118,
        height: 118,
        centerX: 0,
        centerY: 0,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
    label({
      var: 'labelUserName',
      text: '星澜宝贝',
      x: 150,
      y: 34,
      width: 256,
      height: 72,
      font: FONT,
      fontSize: 42,
      color: INK,
      align: 'center',
      valign: 'middle',
    }),
  )
}

/** Ways to other pages. The page gives them their places, which are the same on both stages. */
const entries = (v: Pick) => {
  // y is half the height, 84 of 168 or 112 of 224, since these pictures are placed by their
  // middle. If the height changes, y has to follow.
  const size = { y: v(84, 112), width: v(166, 214), height: v(168, 224) }
  // The const type parameter keeps the name as a literal type such as 'btnCourse', not just
  // string, so the tree's type still knows which names it holds.
  const entry = <const N extends string>(name: N, skin: string, x: number) =>
    image({ var: name, runtime: ImageRunTime, skin: art(skin), x, ...size })
  const words = wordsOn('green', v(32, 42))
  // Centred on its anchor, so a name given the same x as its button stays under the middle of it,
  // however long the text is.
  const name = (text: string, x: number) => label({ text, ...words, x, y: v(138, 184), anchorX: 0.5, anchorY: 0.5 })
  // Pictures and names are in two boxes that both fill this one, so they count from the same
  // corner and are paired by x alone: 146, 392, 638 and 886 occur once in each. Move a button and
  // its name together. imgEmity and labEmity form a further pair at 961, both hidden at first.
  return box(
    { x: v(390, 470), bottom: v(8, 16), width: 1044, height: v(168, 224), mouseThrough: true },
    box(
      { var: 'imgBoxBottomCenter', ...FULL, mouseThrough: true },
      entry('btnEvaluation', 'img_1', 146),
      entry('btnCourse', 'img_2', 392),
      entry('btnRecord', 'img_3', 638),
      entry('btnOrderCourse', 'img_4', 886),
      image({ var: 'imgEmity', runtime: ImageRunTime, skin: art('img_4'), x: 961, ...size, visible: false }),
    ),
    box(
      { var: 'labelBoxBottomCenter', ...FULL, mouseThrough: true },
      name('我的自评', 146),
      name('我的课程', 392),
      name('专题课', 638),
      name('预约课程', 886),
      label({
        var: 'labEmity',
        ...words,
        text: '',
        x: 961,
        y: v(138, 184),
        anchorX: 0.5,
        anchorY: 0.5,
        visible: false,
      }),
    ),
    image({ var: 'imgTip', skin: art('new'), x: 440, y: 0, width: v(50, 62), height: v(50, 62), mouseEnabled: false }),
  )
}

/** Back to the other lessons; one of them may be near. */
const maths = (v: Pick) => {
  const u = sized(v, WIDE)
  // The bubble's lower edge is 158 above the bottom of a box 168 high, so it overlaps the button
  // by 10 on the wide stage, and by 18 on the pad stage with 206 of 224. Its label is 352 wide in
  // 400 and starts at 24, which leaves 24 on both sides.
  return box(
    { right: v(40, 50), bottom: v(8, 16), width: v(166, 214), height: v(168, 224), mouseThrough: true },
    image({
      var: 'imgMath',
      runtime: ImageRunTime,
      skin: art('math'),
      x: v(83, 107),
      y: v(84, 112),
      width: v(166, 214),
      height: v(168, 224),
    }),
    label({ text: '数学', ...wordsOn('green', v(36, 46)), centerX: 0, y: v(138, 184), anchorY: 0.5 }),
    bubble(
      { var: 'imgBubble', x: v(40, 40), bottom: v(158, 206, 132), width: u(400), height: u(v(128, 128, 112)) },
      label({
        var: 'labelBubble',
        ...said(u(36)),
        x: u(24),
        y: u(12),
        width: u(352),
        height: u(v(78, 78, 66)),
        valign: 'middle',
      }),
    ),
  )
}

/**
 * Spread it first in a label, so that keys written after it win. The const assertion keeps align
 * as the literal 'center' and not any string.
 */
const said = (fontSize: number) =>
  ({ font: FONT, fontSize, color: INK, align: 'center', wordWrap: true, leading: 4 }) as const

/**
 * N is the literal name of the node, handed on so that the finished image is still typed by it.
 */
interface Bubble<N> {
  var: N
  x: number
  bottom: number
  width: number
  height: number
}

/**
 * visible comes after the spread place, so a bubble starts hidden whatever it is given. T keeps
 * the exact type of the label inside, and with it the label's own name.
 */
const bubble = <const N extends string, const T extends ReturnType<typeof label>>(place: Bubble<N>, words: T) =>
  image({ runtime: ImageRunTime, skin: art('bubble'), ...place, visible: false }, words)

/** For parents. The box beside the corner folds away. */
const tools = (v: Pick) => {
  // They keep off the cards' signs, also on phones.
  const scale = v(0.67, 1)
  // Distance from the edge to the first button's middle, from one middle to the next, and the size
  // of the letters. The third set is larger in all three, so the row grows with its words.
  const [first, pitch, fontSize] = v([78, 142, 27], [78, 142, 27], [110, 204, 36])
  // Room for six buttons, which means five steps between them: 78 * 2 + 142 * 5 + 4 = 870, or 110
  // * 2 + 204 * 5 + 4 = 1244 with the third set. Another button needs one more pitch here.
  const [width, height, y] = [first * 2 + pitch * 5 + 4, v(176, 176, 206), v(70, 70, 66)]
  // i counts places from the left. Place 0 belongs to btnFlush, which is written out below because
  // it carries a second picture, so i starts at 1; with 78 and 142 the last one, 5, stands at 788.
  // The text begins at 106 on a disc 108 high and so hangs below it.
  const tool = <const N extends string>(name: N, icon: string, text: string, i: number) =>
    image(
      { var: name, runtime: ImageRunTime, skin: art(icon), x: first + i * pitch, y, width: 104, height: 108 },
      label({ text, font: FONT, fontSize, color: INK, centerX: 0, y: 106 }),
    )
  // Shared by the showing and the hiding button, so that both lie on exactly the same spot. With a
  // width of 870 the middle is at 970 and the picture reaches from 900 to 1040, inside the outer
  // box of 1050.
  const toggle = { runtime: ImageRunTime, x: width + 100, y: 86, width: 140, height: 146 }
  return box(
    { right: v(24, 30), y: v(8, 26), width: width + 180, height: 180, scaleX: scale, scaleY: scale, ...TOP_RIGHT },
    box(
      { var: 'imgFold', width, height, mouseThrough: false },
      image({ ...stretched('button', 'white'), width, height, alpha: 0.9 }),
      image(
        { var: 'btnFlush', runtime: ImageRunTime, skin: art('disc'), x: first, y, width: 104, height: 108 },
        image({ var: 'imgFlush', skin: art('turn'), x: 52, y: 48, width: 58, height: 58, ...CENTRED }),
        label({ text: '刷新', font: FONT, fontSize, color: INK, centerX: 0, y: 106 }),
      ),
      tool('btnHelp', 'help', '帮助', 1),
      tool('btnClassGuide', 'guide', '上课指导', 2),
      tool('btnSetting', 'setting', '预约设置', 3),
      tool('btnCheck', 'check', '设备检测', 4),
      tool('btnEyeProtect', 'eyes', '护眼模式', 5),
    ),
    image({ var: 'btnShowTopRight', skin: art('tools'), ...toggle }),
    image({ var: 'btnHideTopRight', skin: art('fold'), ...toggle }),
  )
}

/**
 * Keeps the arrows of btnFlush on their own middle, so a rotation would turn them on the spot.
 */
const CENTRED = { anchorX: 0.5, anchorY: 0.5 }
/**
 * With the anchor on the right edge, scaling draws the tools towards the screen's right side and
 * leaves no wider gap there.
 */
const TOP_RIGHT = { anchorX: 1, mouseThrough: true }
