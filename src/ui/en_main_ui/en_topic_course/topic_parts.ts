/*
 * Builds what the topic course pages share: the background, the title, a single row of cards, the
 * round buttons and the ways along the lower edge. topicPage returns its parts as a list that a
 * page spreads into its own view, and it hands card to the list as the cell to repeat. Sizes come
 * from v, which picks the value for a wide stage or for a pad, and the row and its cells read the
 * same CARD entry, so their heights agree.
 */
import { gridOf, stretched } from '../../../component/look/controls'
import { back, FULL, heading, sized } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import type { Pick } from '../../../core/layout/layout'
import { box, image, label, list } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { noCards } from '../../live_lesson/parts'

const art = (name: string) => `en_student_res/topic_card/${name}.png`

/** The place of the cards on a stage, and where their parts stand. */
const CARD = {
  wide: { y: 176, width: 424, height: 640, scene: 204, name: 278, font: 42, button: 132 },
  pad: { y: 330, width: 580, height: 900, scene: 300, name: 402, font: 58, button: 180 },
}

/** A course, or what closes the row. */
const card = (v: Pick) => {
  const { width, height, scene, name, font, button } = v(CARD.wide, CARD.pad)
  // The list sets no space between cells, so the 24 left free at the right of each card is the
  // gap: 424 gives 400. Parts placed by centerX need -12 to sit in the middle of the visible card.
  const inner = width - 24
  const line = (size: number) => ({ x: 24, width: inner - 48, font: FONT, fontSize: size, align: 'center' }) as const
  // Rounded to whole font sizes: 42 gives 34 and 58 gives 48.
  const small = Math.round(font * 0.82)
  // The parts of a course and the two NoTopic parts lie in the same cell, and none starts hidden,
  // so whoever fills a cell has to show one set and hide the other. Later parts are drawn over
  // earlier ones. labBtn ignores the mouse so that a press reaches imgBtnCenter beneath it.
  return box(
    { width, height },
    image({
      var: 'imgDetail',
      skin: art('board'),
      sizeGrid: gridOf('board'),
      y: 24,
      width: inner,
      height: height - 34,
    }),
    image({ var: 'imgLeftDress', x: 26, y: 50, width: inner - 52, height: scene }),
    image({
      var: 'imgRightStatus',
      sizeGrid: gridOf('badge'),
      x: inner - font * 4.6,
      y: 0,
      width: font * 4.5,
      height: font * 1.9,
    }),
    label({
      var: 'labRightStatus',
      text: '',
      x: inner - font * 4.6,
      y: font * 0.34,
      width: font * 4.5,
      ...wordsOn('grey', small),
      align: 'center',
    }),
    label({
      var: 'labCourseName',
      text: '',
      ...line(font),
      color: INK,
      wordWrap: true,
      valign: 'middle',
      leading: 4,
      y: name - 6,
      height: font * 2.5,
    }),
    image({
      var: 'imgRightMask',
      ...stretched('row', 'white'),
      x: 40,
      width: inner - 80,
      y: name + font * 2.6,
      height: small * 2.9,
    }),
    box(
      { var: 'boxLabAuto', centerX: -12, y: name + font * 2.6 + small * 0.26 },
      label({ var: 'labForLevel', text: '', font: FONT, fontSize: small, color: INK }),
    ),
    label({ var: 'labCourseCount', text: '', ...line(small), color: SOFT, y: name + font * 2.6 + small * 1.5 }),
    image({
      var: 'imgBtnCenter',
      runtime: ImageRunTime,
      sizeGrid: gridOf('button'),
      x: inner / 2,
      y: height - button * 0.62,
      width: inner * 0.78,
      height: button,
    }),
    label({
      var: 'labBtn',
      text: '',
      ...wordsOn('orange', Math.round(font * 1.06)),
      align: 'center',
      mouseEnabled: false,
      x: 0,
      y: height - button * 0.62 - font * 0.72,
      width: inner,
    }),
    image({ var: 'imgNoTopic', x: 10, y: (height - width) / 2 - 30, width: inner - 20, height: inner - 20 }),
    label({
      var: 'labNoTopic',
      text: '更多专题课\n就要来啦',
      ...wordsOn('blue', Math.round(font * 1.1)),
      align: 'center',
      x: 0,
      y: (height + width) / 2 - 40,
      width: inner,
      leading: 10,
    }),
  )
}

/** The sea, the way back, what the page is called, and the cards from `left` on. */
export const topicPage = (v: Pick, title: string, left: number, empty: string) => {
  const { y, height } = v(CARD.wide, CARD.pad)
  const u = sized(v)
  // Shared by both round buttons. btnGoBegin spreads it first and then sets its own right: 210
  // against 40 is a step of 170, which leaves 30 beside a button 140 wide, before u is applied.
  const round = { right: u(40), bottom: v(16, 60), width: u(140), height: u(146) }
  // The order is the drawing order: the sea must come first and the way back last. The constant
  // tuple keeps each part's own type when a page spreads it.
  return [
    image({ skin: `en_student_res/shore/${v('sea_wide', 'sea_pad')}.jpg`, ...FULL }),
    image({ skin: 'en_student_res/topiccourse/img_13.png', left: 0, right: 0, bottom: 0, height: v(170, 260) }),
    heading(v, title),
    list(
      { var: 'listOne', left, right: 0, y: v(y, y, 150), height, repeatY: 1, hScrollBarSkin: '', visible: false },
      card(v),
    ),
    noCards(v, 'imgNoCourse', empty),
    image(
      { var: 'btnRefresh', runtime: ImageRunTime, skin: 'en_student_res/main_view_ui/disc.png', ...round },
      image({ skin: 'en_student_res/main_view_ui/turn.png', centerX: 0, centerY: -5, width: u(58), height: u(58) }),
    ),
    image({
      var: 'btnGoBegin',
      runtime: ImageRunTime,
      skin: 'pages/live_lesson/live_course_v2/first.png',
      ...round,
      right: u(210),
    }),
    back(v, 'btnBack'),
  ] as const
}

/** So many rows above the stage's lower edge belong to the ways; on pads with some air, so that three cards are seen. */
export const BEACH = { wide: 134, pad: 306 }

/** A way to something else, on the beach. */
export const way = <const N extends string>(v: Pick, name: N, text: string, place: number) => {
  const [width, height] = [v(330, 430), v(112, 150)]
  // On a wide stage place 0 starts at 310 and place 1 at 310 + 350 = 660. The upper edge is at 22
  // + 112 = 134, which equals BEACH.wide, so change them together; on pads it is 62 + 150 = 212,
  // below BEACH.pad.
  return box(
    { left: v(310, 330) + place * (width + 20), bottom: v(22, 62), width, height, mouseThrough: true },
    pressable(name, text, { colour: 'white', centerX: 0, centerY: 0, width, height }),
  )
}
