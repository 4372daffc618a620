/*
 * Lays out the page of English lessons: a shore behind, the cards and their empty state, and the
 * controls that narrow the list. Most parts come from live_lesson, while the menu of levels is
 * built here by levels and handed to menu. The two filter buttons and the search button stand at
 * places picked for wide screens first and pads second. Search starts hidden.
 */
import { gridOf, stretched } from '../../component/look/controls'
import { cross } from '../../component/look/note'
import { back, FULL, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { cards, filter, menu, noCards, searchBox, timeMenu, title, toFirst } from '../live_lesson/parts'

/** How a choice looks before it is made, and after. */
export const CHOICE = {
  open: 'en_student_res/live_lesson/img_btn_bg1.png',
  chosen: 'en_student_res/live_lesson/img_btn_bg2.png',
}
/**
 * Used for the choices of level and stage and handed to timeMenu too, so the menus look alike.
 * CHOICE.chosen is the picture to swap in for a choice that is made.
 */
const plate = { skin: CHOICE.open, sizeGrid: gridOf('row') }

/** All English lessons of the child, with ways to find one among them. */
export const en_course_list = layout((v) =>
  view(
    stageOf(v),
    image({ skin: `en_student_res/shore/${v('sea_wide', 'sea_pad')}.jpg`, ...FULL }),
    back(v, 'btnClose'),
    title(v),
    cards(v),
    noCards(v, 'boxNoCourse', '这里还没有课程'),
    toFirst(v),
    pressable('btnLevelFilter', '全部级别', { ...filter(v, v(1435, 440)), label: 'labelLevelFilter' }),
    pressable('btnTimeFilter', '全部时间', { ...filter(v, v(1645, 770)), label: 'labelTimeFilter' }),
    image({
      var: 'btnSearch',
      runtime: ImageRunTime,
      skin: 'pages/live_lesson/live_course_v2/search.png',
      x: v(1822, 1880),
      y: v(86, 180),
      width: v(106, 140),
      height: v(111, 146),
      visible: false,
    }),
    menu('boxFilterLevel', levels(v)),
    timeMenu(v, plate, cross('imgCloseTime', sized(v)(724), sized(v)(36), sized(v)(130))),
    searchBox(v),
  ),
)

/** Seven levels, and the stages of the one that was chosen. */
const levels = (v: Pick) => {
  // levels is a const declared after en_course_list, which works because it is called from within
  // the layout's function, once the module has loaded.
  const u = sized(v)
  // Both lists are 1040 wide and their cells fill it: 4 * 245 + 3 * 20 and 5 * 192 + 4 * 20. The
  // cells of both use the names btn and level, so they can be filled in the same way. A cell is 18
  // higher than its plate, which makes the gap between rows.
  const choice = (width: number) =>
    box(
      { width: u(width), height: u(118) },
      image({ var: 'btn', ...plate, width: u(width), height: u(100), mouseEnabled: true }),
      label({ var: 'level', font: FONT, color: INK, fontSize: u(44), centerX: 0, y: u(24) }),
    )
  // Seven levels in four columns take two rows, from 60 to 60 + 2 * 118 = 296, and the stages
  // begin at 316. A ninth level would start a third row and run into them.
  return box(
    {
      var: 'boardLevel',
      scaleX: v(1, 1, 1.5),
      scaleY: v(1, 1, 1.5),
      centerX: 0,
      centerY: 0,
      width: u(1160),
      height: u(620),
      mouseThrough: true,
    },
    image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
    list({ var: 'listFilterLevel', x: u(60), y: u(60), width: u(1040), repeatX: 4, spaceX: u(20) }, choice(245)),
    list({ var: 'listFilterStage', x: u(60), y: u(316), width: u(1040), repeatX: 5, spaceX: u(20) }, choice(192)),
    pressable('btnStageAll', '全部级别', { x: u(580), y: u(516), width: u(420), height: u(140), fontSize: u(50) }),
    cross('imgCloseLevel', u(1124), u(36), u(130)),
  )
}
