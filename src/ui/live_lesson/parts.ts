import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { nothing } from '../../component/look/nothing'
import { FULL, heading, sized } from '../../component/look/page'
import { again, pressable } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, image, label, list, textInput } from '../../core/layout/makers'
import type { Tree } from '../../core/layout/tree'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'

const art = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/** How many cards a strip shows whole; a part of one more can be seen. */
const WHOLE = { wide: 4, pad: 3 }
const STRIP = { wide: 590, pad: 840 }
/** So far a sign swings over its card. */
export const SWING = { wide: 24, pad: 34 }

/** Cards side by side. Their cells are empty: whoever fills the strip hangs cards into them. */
export const cards = (v: Pick) => {
  const above = v(SWING.wide, SWING.pad)
  return box(
    { runtime: FitBox, room: { above: v(118, 190), below: v(146, 240), rows: v(STRIP.wide, STRIP.pad) + above } },
    list(
      {
        var: 'boxCards',
        ...FULL,
        repeatX: v(WHOLE.wide, WHOLE.pad) + 1,
        repeatY: 1,
        hScrollBarSkin: '',
        visible: false,
      },
      box({ x: v(20, 24), y: above, width: v(455, 650), height: v(581, 830), mouseThrough: true }),
    ),
  )
}

/** Nothing is here yet. The button is for when it didn't come. */
export const noCards = <const N extends string, const L extends string = 'labNothing'>(
  v: Pick,
  name: N,
  text: string,
  label = 'labNothing' as L,
) => {
  const u = sized(v)
  const button = again('btnAgain', { x: u(500), y: u(750), width: u(460), height: u(160) })
  return nothing(v, name, { text, label }, button)
}

/** Back to the card that counts now. */
export const toFirst = (v: Pick) => {
  const u = sized(v)
  return image({
    var: 'btnGoFirst',
    runtime: ImageRunTime,
    skin: 'pages/live_lesson/live_course_v2/first.png',
    x: v(120, 150),
    bottom: v(24, 40),
    width: u(170),
    height: u(180),
    visible: false,
  })
}

/** Over all else, and narrower than on other pages: buttons stand beside it. */
export const title = (v: Pick) => heading(v, '课程列表', 'labelTitle')

/** A button that opens a menu; `x` is its middle. */
export const filter = (v: Pick, x: number) => {
  const u = sized(v)
  const size = { width: v(206, 310), height: u(130), fontSize: u(42) }
  return { colour: 'white', x, y: v(86, 1406), ...size, visible: false } as const
}

/** A board over the whole page; a tap beside it closes it. */
export const menu = <const N extends string, const T extends Tree>(name: N, board: T) =>
  box({ var: name, ...FULL, visible: false }, image(veil), board)

/** Rows of the menus; the boards grow with them. */
export const MENU = { wide: { row: 76, month: 84 }, pad: { row: 100, month: 110 } }

const words = { font: FONT, color: INK }

/** Which month? `plate` is what a month stands on; `more` lies on the board, too. */
export const timeMenu = <const T extends Tree = Tree>(
  v: Pick,
  plate: object = stretched('row', 'white'),
  more = box({}) as Tree as T,
) => {
  const u = sized(v)
  return menu(
    'boxFilterTime',
    box(
      {
        var: 'boardTime',
        scaleX: v(1, 1, 1.5),
        scaleY: v(1, 1, 1.5),
        centerX: 0,
        centerY: 0,
        width: u(760),
        height: u(360),
        mouseThrough: true,
      },
      image({ ...stretched('board', 'white'), ...FULL }),
      image({ var: 'btnTimeLeft', skin: art('left'), x: u(150), y: u(44), width: u(100), height: u(104) }),
      label({
        var: 'labelTimeYear',
        ...words,
        x: u(260),
        y: u(58),
        width: u(240),
        height: u(70),
        fontSize: u(60),
        align: 'center',
      }),
      image({ var: 'btnTimeRight', skin: art('right'), x: u(510), y: u(44), width: u(100), height: u(104) }),
      list(
        { var: 'listFilterTime', x: u(50), y: u(170), width: u(660), repeatX: 4, spaceX: u(20) },
        box(
          { width: u(150), height: v(MENU.wide.month, MENU.pad.month) },
          image({ var: 'btn', ...plate, width: u(150), height: u(92), mouseEnabled: true }),
          label({ var: 'month', ...words, fontSize: u(46), centerX: 0, y: u(20) }),
        ),
      ),
      image(
        {
          var: 'btnTimeAll',
          ...stretched('button', 'green'),
          x: u(170),
          bottom: u(40),
          width: u(420),
          height: u(140),
        },
        label({ var: 'labelTimeAll', text: '全部时间', ...wordsOn('green', u(50)), centerX: 0, centerY: -4 }),
      ),
      more,
    ),
  )
}

/** Looks for a lesson by its name; a tap beside the field closes it. */
export const searchBox = (v: Pick) => {
  const u = sized(v)
  return box(
    { var: 'boxSearch', ...FULL, visible: false },
    image(veil),
    box(
      { centerX: 0, y: v(190, 330), width: u(1300), height: u(150), mouseThrough: true },
      image({ ...stretched('field', 'orange'), width: u(980), height: u(130), mouseThrough: false }),
      image({ skin: art('search'), x: u(24), y: u(16), width: u(94), height: u(98) }),
      textInput({
        var: 'textSearch',
        runtime: text_input,
        prompt: '想找哪节课？',
        x: u(140),
        y: 0,
        width: u(700),
        height: u(130),
        font: FONT,
        fontSize: u(52),
        color: INK,
        valign: 'middle',
      }),
      image({
        var: 'btnClearSearch',
        runtime: ImageRunTime,
        skin: 'pages/main_ui/assets/img_close.png',
        x: u(905),
        y: u(65),
        width: u(96),
        height: u(96),
      }),
      pressable('btnConfirmSearch', '搜索', {
        colour: 'orange',
        x: u(1150),
        y: u(65),
        width: u(280),
        height: u(150),
        fontSize: u(56),
      }),
    ),
  )
}
