/*
 * Puts together a page from shared parts: a strip of cards, two buttons for filters, one for
 * searching, and the layers in which the filters and the search take place. The filter buttons,
 * the search button, the strip and those layers all start hidden, so other code must show what
 * applies. The level menu is built here, while the month menu and the search box come ready from
 * the parts.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { cards, filter, MENU, menu, noCards, searchBox, timeMenu, title, toFirst } from './parts'

const art = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/** Where the buttons of the two menus have their middle. */
const LEVEL = { wide: 1435, pad: 440 }
/**
 * Passed to filter as x. On wide screens the middles are 210 apart and the buttons 206 wide, which
 * leaves 4 between them; on pads it is 330 and 310, which leaves 20. Wider buttons need new
 * middles in both tables.
 */
const TIME = { wide: 1645, pad: 770 }

/** The child's lessons of one course, with ways to find one among them. */
export const course_list_v2 = layout((v) => {
  const u = sized(v)
  // The same font and colour as the months in timeMenu, so that the rows of both menus look alike.
  const words = { font: FONT, color: INK }
  // Later children lie over earlier ones. The menus and the search box therefore come last: their
  // veils have to cover the cards and all the buttons.
  return view(
    stageOf(v),
    image({
      var: 'btnTopRright',
      skin: art('corner'),
      right: 0,
      top: 0,
      width: u(300),
      height: u(300),
      mouseEnabled: false,
      visible: false,
    }),
    title(v),
    cards(v),
    noCards(v, 'boxNoCourse', '这里还没有课程'),
    // The cards' room reaches up to it.
    back(v, 'btnClose'),
    toFirst(v),
    pressable('btnLevelFilter', '全部级别', { ...filter(v, v(LEVEL.wide, LEVEL.pad)), label: 'labelLevelFilter' }),
    pressable('btnTimeFilter', '全部时间', { ...filter(v, v(TIME.wide, TIME.pad)), label: 'labelTimeFilter' }),
    image({
      var: 'btnSearch',
      runtime: ImageRunTime,
      skin: art('search'),
      x: v(1822, 1880),
      y: v(86, 180),
      width: u(140),
      height: u(146),
      visible: false,
    }),
    // Phones are lower than other wide screens.
    box(
      { right: v(30, 50), bottom: v(24, 55), width: u(340), height: u(150), mouseThrough: true },
      pressable('btnGoClass', '去补课', {
        colour: 'orange',
        width: u(340),
        height: u(150),
        centerX: 0,
        centerY: 0,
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
    timeMenu(v),
    searchBox(v),
  )
})
