/*
 * Builds the page of one course: an empty panel for the units, a title that names the course,
 * buttons in the corners, a strip of unit buttons along the bottom and a hidden list of grades.
 * Other code fills the panel and both lists. The grade list is added last, so that when it opens
 * it lies over the panel and everything else. Row heights are exported, as the board around the
 * grades has to be sized from them elsewhere.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, panel, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** Rows of the grades; their board grows with them, up to so many. */
export const GRADES = { row: { wide: 90, pad: 110 }, most: 4 }

/** One course, unit by unit: each is a long leaf with its lessons, all of them side by side. */
export const myclass_list = layout((v) => {
  const u = sized(v)
  // `img_more` is turned upside down by `scaleY: -1`. Its anchors in the middle let it flip in
  // place; with an anchor at the top it would jump up by its own height. The label in the title is
  // centred 10 to the right, to make up for `img_type` at the left.
  return view(
    stageOf(v),
    box(
      {
        runtime: FitBox,
        room: v(
          { above: 150, below: 130, rows: 570, columns: 1180 },
          { above: 200, below: 190, rows: 820, columns: 1500 },
        ),
      },
      panel({ var: 'view_content', ...FULL }),
    ),
    back(v, 'img_return'),
    box(
      { var: 'box_title_vip', centerX: 0, y: u(36), width: u(780), height: u(150) },
      image({ ...stretched('button', 'green'), ...FULL }),
      image({ var: 'img_type', x: u(34), y: u(22), width: u(90), height: u(90) }),
      label({ var: 'lab_title', text: '数学思维step1', ...wordsOn('green', u(58)), centerX: u(10), centerY: u(-6) }),
      image({ var: 'img_more', skin: art('img_more'), x: u(700), y: u(68), anchorX: 0.5, anchorY: 0.5, scaleY: -1 }),
    ),
    box(
      { var: 'box_search_top', right: v(24, 40), y: u(32), width: u(460), height: u(156), mouseThrough: true },
      image({
        var: 'img_serach',
        runtime: ImageRunTime,
        skin: art('icon_19'),
        x: u(76),
        y: u(78),
        width: u(140),
        height: u(146),
      }),
      image(
        {
          var: 'img_sign',
          runtime: ImageRunTime,
          ...stretched('button', 'white'),
          x: u(310),
          y: u(78),
          width: u(290),
          height: u(146),
        },
        label({ var: 'lab_name', text: '签到', ...wordsOn('white', u(52)), x: u(44), centerY: u(-4) }),
        image({ var: 'img_right', skin: art('img_right'), x: u(196), y: u(46), width: u(44), height: u(44) }),
      ),
    ),
    units(v),
    image({
      var: 'img_location',
      runtime: ImageRunTime,
      skin: art('icon_5'),
      right: v(24, 40),
      bottom: v(18, 40),
      width: u(140),
      height: u(146),
    }),
    grades(v),
  )
})

/** The way to each unit. */
const units = (v: Pick) => {
  // Height and distance from the edge must stay within what the `FitBox` leaves below: 18 + 96 =
  // 114 of 130 on wide screens, 50 + 130 = 180 of 190 on the others.
  const cell = { width: v(270, 320), height: v(96, 130) }
  // Five buttons show at a time in a single row, 1350 wide on wide screens and 1600 on the others.
  return list(
    {
      var: 'list_menu_bottom',
      centerX: 0,
      bottom: v(18, 50),
      width: cell.width * 5,
      height: cell.height,
      repeatY: 1,
      hScrollBarSkin: '',
    },
    box(
      cell,
      image({ var: 'bg', ...stretched('button', 'white'), ...FULL }),
      label({ var: 'lab', ...wordsOn('white', v(40, 50)), centerX: 0, centerY: -4 }),
    ),
  )
}

/** Opens below the title. */
const grades = (v: Pick) => {
  // Takes its height from `GRADES`, so that rows and any sums made with the exported numbers
  // agree.
  const row = { width: v(420, 560), height: v(GRADES.row.wide, GRADES.row.pad) }
  // The height of 200 is just a start, too little for more than one row on a pad: the list begins
  // 40 down, and four rows of 110 need 440. `list_bg` fills the box and follows when its height is
  // set. It also stops taps between the rows from reaching the page below. Each row's picture is
  // inset by 5 at top and bottom, which leaves 10 between neighbours.
  return box(
    { var: 'box_list_desc', centerX: 0, y: v(136, 176), width: v(500, 660), height: 200, visible: false },
    image({ var: 'list_bg', ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
    list(
      { var: 'list_type', centerX: 0, y: v(34, 40), ...row, repeatX: 1, vScrollBarSkin: '' },
      box(
        row,
        image({ var: 'item_bg', ...stretched('row', 'white'), left: 0, right: 0, top: 5, bottom: 5 }),
        label({ var: 'item_lab', font: FONT, fontSize: v(38, 46), color: INK, centerX: 0, centerY: 0 }),
      ),
    ),
  )
}
