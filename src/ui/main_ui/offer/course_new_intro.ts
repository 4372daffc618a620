/*
 * Builds a course's introduction: tabs along the top of a board, a scrolling panel for the chosen
 * part's picture, and buttons below for the video and the free lesson. Two further entries stand
 * at the right edge of the stage. Tabs, buttons and entries start hidden, and the panel's picture
 * starts empty, so the page shows only what the course offers.
 */
import { stretched } from '../../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/course_new_intro/${name}.png`

/** So many parts can a course's introduction have. */
const PARTS = 5

/** Presents a course: a tall picture for each part of it, a video, and the way to its free lesson. */
export const course_new_intro = layout((v) => {
  const u = sized(v, 0.72)
  const width = v(1500, 1680)
  // One set of places for both the tab pictures and their labels, so index i means the same part
  // in `boxSelOne` and `boxLab`. Before scaling they start at 40, 356, 672, 988 and 1304, each 300
  // wide with a gap of 16.
  const parts = Array.from({ length: PARTS }, (_, i) => ({ x: u(40 + i * 316), width: u(300), visible: false }))
  // An icon with its caption, both hidden, which have to be shown together. Their middles line up,
  // as 40 + 170 / 2 and 5 + 240 / 2 both give 125 from the right. The y must come in already
  // scaled, since only the offsets go through `u` here. `as const` keeps the pair a tuple, so both
  // names survive in the type when it is spread.
  const entry = <const N extends string, const L extends string>(name: N, said: L, text: string, y: number) =>
    [
      image({
        var: name,
        runtime: ImageRunTime,
        skin: art(name),
        visible: false,
        right: u(40),
        y: y + u(85),
        width: u(170),
        height: u(170),
      }),
      label({
        var: said,
        text,
        font: FONT,
        fontSize: u(40),
        color: INK,
        visible: false,
        align: 'center',
        right: u(5),
        y: y + u(176),
        width: u(240),
        height: u(50),
      }),
    ] as const
  // `boxLab` lies over the tabs and ignores the mouse, so taps reach the pictures beneath.
  // `btnLing` and `btnEndLing` take the same place, one before and one after claiming, and only
  // one should be visible. The panel ends 196 above the board's edge, just clear of the button
  // row, which takes 14 + 180 = 194.
  return view(
    stageOf(v),
    image({ skin: v('pages/background_new/bg_view_pc.jpg', 'pages/background_new/bg_view_ipad.jpg'), ...FULL }),
    heading(v, '', 'labTitle'),
    box(
      { var: 'boxScaleAll', top: u(206), bottom: u(24), centerX: v(-40, -40), width },
      image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      box(
        { var: 'boxSelOne', x: 0, y: u(38), width, height: u(100), mouseThrough: true },
        ...parts.map((place) => image({ ...stretched('row', 'white'), ...place, height: u(96), mouseEnabled: true })),
      ),
      box(
        { var: 'boxLab', x: 0, y: u(38), width, height: u(100), mouseEnabled: false },
        ...parts.map((place) =>
          label({
            ...place,
            height: u(92),
            font: FONT,
            fontSize: u(44),
            color: INK,
            align: 'center',
            valign: 'middle',
          }),
        ),
      ),
      panel(
        {
          var: 'panOne',
          direction: 'y',
          vScrollBarSkin: '',
          elasticEnabled: true,
          left: u(40),
          right: u(40),
          top: u(150),
          bottom: u(196),
        },
        image({}),
      ),
      box(
        { left: 0, right: 0, bottom: u(14), height: u(180), mouseThrough: true },
        pressable('btnVideo', '观看课程视频', {
          colour: 'blue',
          x: u(330),
          y: u(88),
          width: u(500),
          height: u(160),
          visible: false,
        }),
        pressable('btnLing', '0元领取课程', {
          colour: 'orange',
          x: width - u(370),
          y: u(88),
          width: u(580),
          height: u(176),
          visible: false,
          final: true,
        }),
        pressable('btnEndLing', '已领取', {
          colour: 'green',
          x: width - u(370),
          y: u(88),
          width: u(580),
          height: u(176),
          visible: false,
        }),
      ),
    ),
    ...entry('img_trylesson', 'lab_try', '体验课', u(330)),
    ...entry('img_misslesson', 'lab_mission', '我的补课', u(610)),
    back(v, 'btnBack'),
  )
})
