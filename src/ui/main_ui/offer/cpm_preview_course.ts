/*
 * Builds a course board with facts and a video at the top and six leafable parts below, plus a
 * drawer with a code that sticks out from behind it. `placesOf` chooses one table of measures, and
 * the board, `facts` and `drawer` all read from it, so they stay aligned. Tabs, their backgrounds
 * and the panels are three rows of children matched by index. Facts and panels start hidden and
 * empty, to be filled and shown by the page.
 */
import { stretched } from '../../../component/look/controls'
import { cross, veil } from '../../../component/look/note'
import { stageOf } from '../../../component/look/page'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, panel, view } from '../../../core/layout/makers'
import type { Tree } from '../../../core/layout/tree'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const art = (name: string) => `pages/cpm_preview_course/cpmson/${name}.png`

/** So many facts, and so many parts with a tall picture each. */
const FACTS = 5
/**
 * Sets the number of tab backgrounds, tab labels and panels alike, and the width of a tab through
 * `step`.
 */
const PARTS = 6

/**
 * Colours of the chosen tab's label and of the others. The first label starts with `on`, and
 * whoever changes the tab has to recolour both the old and the new one.
 */
export const TAB = { on: '#38C4C1', off: '#445454' }

/** Where things stand on wide screens and on pads. */
const WIDE = {
  board: { x: 352, y: 76, width: 1216, height: 848 },
  left: 460,
  width: 1001,
  top: 135,
  video: { width: 402, height: 243 },
  fact: 46,
  font: 36,
  tabs: 502,
  panel: { y: 580, height: 290 },
  drawer: { x: 1308, y: 300, anchorX: 0 },
}
/**
 * Needs the same fields as `WIDE`, whose type `placesOf` promises. The drawer is anchored by its
 * right edge here and by its left on wide screens: 340 wide, it ends at 1726, 70 past the board,
 * and there at 1648, 80 past it.
 */
const PAD = {
  board: { x: 40, y: 116, width: 1616, height: 1290 },
  left: 112,
  width: 1473,
  top: 190,
  video: { width: 560, height: 338 },
  fact: 66,
  font: 44,
  tabs: 712,
  panel: { y: 820, height: 520 },
  drawer: { x: 1726, y: 480, anchorX: 1 },
}
const placesOf = (v: Pick): typeof WIDE => v(WIDE, PAD)

/** A course on a board: its facts, a video, and its parts to leaf through. A drawer at the edge has a code. */
export const cpm_preview_course = layout((v) => {
  // `panel` is renamed to `page` because the maker `panel` is called further down and would be
  // hidden by it.
  const { board, left, width, top, video, font, tabs, panel: page } = placesOf(v)
  const head = { font: FONT, fontSize: font + 10, color: INK, x: left }
  // Makes one child per part, in order, so that child i of each of the three boxes belongs to part
  // i.
  const all = <T>(make: (i: number) => T) => Array.from({ length: PARTS }, (_, i) => make(i))
  // Distance from one tab to the next: 1001 / 6 rounds to 167 on wide screens. A tab is 14
  // narrower, so the last ends at 5 * 167 + 153 = 988, still within the width.
  const step = Math.round(width / PARTS)
  const tab = { width: step - 14, height: font + 32 }
  const stage = { width: v(1920, 2048), height: v(1000, 1536) }
  // The area handed to `FitBox` as its room: the board's height with 10 to spare above and below,
  // so 66 to 934 on wide screens. It follows the board's table entry by itself.
  const seen = { top: board.y - 10, bottom: board.y + board.height + 10, left: v(60, 0), right: v(1860, 2048) }
  // `_shuteng` starts shifted up by almost a stage's height, with the board's lower edge at 924 -
  // 982 = -58 on wide screens, and has to be moved down to be seen. The drawer comes before the
  // board's picture so that the board covers it. The first tab starts marked, yet all panels start
  // hidden, so the first panel must be shown as well.
  return view(
    stageOf(v),
    image({ var: 'bg', ...veil }),
    box(
      { runtime: FitBox, room: { part: seen }, ...stage },
      box(
        { var: '_shuteng', centerY: v(-982, -1520), ...stage },
        drawer(v),
        image({ ...stretched('board', 'white'), ...board, mouseThrough: false }),
        label({ var: '_tieleH2', text: '课程信息', ...head, y: top }),
        facts(v),
        box(
          { var: '_videoBox', x: left + width - video.width, y: top + 10, ...video },
          image({ var: '_bgImgVideo', ...video }),
          image({ var: '_mengBlack', skin: 'pages/main_ui/assets/img_mask2.png', sizeGrid: '20,20,20,20', ...video }),
          image({
            var: '_btnPlay',
            runtime: ImageRunTime,
            skin: art('play'),
            centerX: 0,
            centerY: -20,
            width: font * 3,
            height: font * 3,
          }),
          label({ var: '_playText', text: '观看课程视频', ...wordsOn('grey', font - 4), centerX: 0, bottom: 12 }),
        ),
        label({ var: '_titleH3', text: '课程详情', ...head, y: tabs - font - 28 }),
        box(
          { var: '_bgWriteBox', x: left, y: tabs, width, height: tab.height },
          ...all((i) => image({ ...stretched('row', 'green'), x: i * step, ...tab, visible: !i })),
        ),
        box(
          { var: '_titltNumBox', x: left, y: tabs, width, height: tab.height, mouseThrough: true },
          ...all((i) =>
            label({
              text: 'Step1',
              font: FONT,
              fontSize: font,
              color: i ? TAB.off : TAB.on,
              visible: !i,
              x: i * step,
              ...tab,
              align: 'center',
              valign: 'middle',
              mouseEnabled: true,
            }),
          ),
        ),
        box(
          { var: '_minuteType', x: left, y: page.y, width, height: page.height, mouseThrough: true },
          ...all(() =>
            panel(
              {
                direction: 'y',
                vScrollBarSkin: '',
                width,
                height: page.height,
                visible: false,
                elasticEnabled: true,
              },
              image({}),
            ),
          ),
        ),
        cross('_btnClose', board.x + board.width - 30, board.y + 30, v(100, 130)),
      ),
    ),
  )
})

const facts = (v: Pick) => {
  const { left, top, fact, font } = placesOf(v)
  // One fact as two labels, told apart by order alone: first the caption in SOFT, then the value
  // in INK. The value starts at 5.5 times the font size, which is 198 on wide screens.
  const line = (i: number): Tree =>
    box(
      { x: 0, y: i * fact, width: 600, height: fact, visible: false },
      label({ font: FONT, fontSize: font, color: SOFT, text: '' }),
      label({ font: FONT, fontSize: font, color: INK, text: '', x: font * 5.5 }),
    )
  // Room for all five lines, shown or not. On wide screens it runs from 199 to 429 and ends just
  // above the next heading at 438; a sixth fact or a taller line would run into that.
  return box(
    { var: '_selfBox1', x: left, y: top + font + 28, width: 600, height: fact * FACTS, mouseEnabled: false },
    ...Array.from({ length: FACTS }, (_, i) => line(i)),
  )
}

/** Lies behind the board; its tab looks out at the edge. */
const drawer = (v: Pick) => {
  const size = { width: 340, height: 320 }
  // The orange tab covers x 262 to 328, which on wide screens is 1570 to 1636 and so just past the
  // board's edge at 1568, while the code stays behind the board. The tab's label is 28 wide for a
  // font of 26, so it wraps after each character and reads downwards.
  return box(
    { var: '_boxQrCode', ...placesOf(v).drawer, ...size, mouseThrough: true },
    image({ ...stretched('board', 'green'), ...size }),
    image({ skin: 'pages/main_ui/cards/code_frame.png', x: 20, y: 34, width: 244, height: 244 }),
    image({ var: '_qrCodeImg', x: 35, y: 48, width: 214, height: 215 }),
    image(
      {
        var: '_btnQrCode',
        ...stretched('row', 'orange'),
        x: 262,
        y: v(20, 20, 0),
        width: 66,
        height: v(270, 270, 320),
        mouseEnabled: true,
      },
      image({
        var: '_imgTrig',
        skin: art('arrow'),
        x: 33,
        y: 28,
        anchorX: 0.5,
        anchorY: 0.5,
        width: 36,
        height: 36,
      }),
      label({
        text: '立即预约体验课',
        font: FONT,
        fontSize: 26,
        color: INK,
        wordWrap: true,
        centerX: 0,
        y: 52,
        width: 28,
        leading: 2,
        align: 'center',
      }),
    ),
  )
}
