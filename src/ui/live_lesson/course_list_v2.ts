import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { back, FULL, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, textInput, view } from '../../core/layout/makers'
import type { Tree } from '../../core/layout/tree'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'
import { cards, noCards, title, toFirst } from './parts'

const art = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/** Where the buttons of the two menus have their middle. */
const LEVEL = { wide: 1435, pad: 440 }
const TIME = { wide: 1645, pad: 770 }

/** Rows of the menus; the boards grow with them. */
export const MENU = { wide: { row: 76, month: 84 }, pad: { row: 100, month: 110 } }

/** The child's lessons of one course, with ways to find one among them. */
export const course_list_v2 = layout((v) => {
  const u = sized(v)
  const words = { font: FONT, color: INK }
  return view(
    stageOf(v),
    back(v, 'btnClose'),
    title(v),
    cards(v),
    noCards(v, 'boxNoCourse', '这里还没有课程'),
    toFirst(v),
    pressable('btnLevelFilter', '全部级别', { ...filter(v, v(LEVEL.wide, LEVEL.pad)), label: 'labelLevelFilter' }),
    pressable('btnTimeFilter', '全部时间', { ...filter(v, v(TIME.wide, TIME.pad)), label: 'labelTimeFilter' }),
    image({
      var: 'btnSearch',
      runtime: ImageRunTime,
      skin: art('search'),
      ...{ x: v(1822, 1880), y: v(86, 180), width: u(140), height: u(146), visible: false },
    }),
    // Phones are lower than other wide screens.
    box(
      { right: v(30, 50), bottom: v(24, 170), width: u(340), height: u(150), mouseThrough: true },
      pressable('btnGoClass', '去补课', {
        ...{ colour: 'orange', width: u(340), height: u(150), centerX: 0, centerY: 0 },
        label: 'lab_mission',
      }),
    ),

    menu(
      'boxFilterLevel',
      box(
        { var: 'boardLevel', centerX: 0, centerY: 0, width: u(520), height: u(120), mouseThrough: true },
        image({ ...stretched('board', 'white'), ...FULL }),
        list(
          { var: 'listFilterLevel', x: u(50), y: u(48), width: u(420), repeatX: 1 },
          box(
            { width: u(420), height: v(MENU.wide.row, MENU.pad.row) },
            image({ var: 'btn', ...stretched('row', 'white'), width: u(420), height: u(90), mouseEnabled: true }),
            label({ var: 'level', ...words, fontSize: u(46), centerX: 0, y: u(20) }),
          ),
        ),
      ),
    ),
    menu(
      'boxFilterTime',
      box(
        { var: 'boardTime', centerX: 0, centerY: 0, width: u(760), height: u(360), mouseThrough: true },
        image({ ...stretched('board', 'white'), ...FULL }),
        image({ var: 'btnTimeLeft', skin: art('left'), x: u(150), y: u(44), width: u(100), height: u(104) }),
        label({
          var: 'labelTimeYear',
          ...{ ...words, x: u(260), y: u(58), width: u(240), height: u(70), fontSize: u(60) },
          align: 'center',
        }),
        image({ var: 'btnTimeRight', skin: art('right'), x: u(510), y: u(44), width: u(100), height: u(104) }),
        list(
          { var: 'listFilterTime', x: u(50), y: u(170), width: u(660), repeatX: 4, spaceX: u(20) },
          box(
            { width: u(150), height: v(MENU.wide.month, MENU.pad.month) },
            image({ var: 'btn', ...stretched('row', 'white'), width: u(150), height: u(92), mouseEnabled: true }),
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
          label({ text: '全部时间', ...wordsOn('green', u(50)), centerX: 0, centerY: -4 }),
        ),
      ),
    ),

    box(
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
          ...{ x: u(140), y: 0, width: u(700), height: u(130), font: FONT, fontSize: u(52), color: INK },
          valign: 'middle',
        }),
        image({
          var: 'btnClearSearch',
          runtime: ImageRunTime,
          skin: 'pages/main_ui/assets/img_close.png',
          ...{ x: u(905), y: u(65), width: u(96), height: u(96) },
        }),
        pressable('btnConfirmSearch', '搜索', {
          ...{ colour: 'orange', x: u(1150), y: u(65), width: u(280), height: u(150), fontSize: u(56) },
        }),
      ),
    ),
  )
})

const filter = (v: Pick, x: number) => {
  const u = sized(v)
  const size = { width: v(206, 310), height: u(130), fontSize: u(42) }
  return { colour: 'white', x, y: v(86, 1290), ...size, visible: false } as const
}

/** A board over the whole page; a tap beside it closes it. */
const menu = <const N extends string, const T extends Tree>(name: N, board: T) =>
  box({ var: name, ...FULL, visible: false }, image(veil), board)
