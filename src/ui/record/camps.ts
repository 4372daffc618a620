import { gridOf } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, rect, view } from '../../core/layout/makers'
import type { All, Tree } from '../../core/layout/tree'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { noCards } from '../live_lesson/parts'

const art = (name: string) => `pages/record/chi_record/${name}.png`

/** Room for a camp in a row: three fill a wide screen, and a little less than three a pad. */
const slot = (v: Pick) => ({ width: v(577, 720), height: v(533, 820) })
/** A cover's width to its height. */
const COVER = 1.476

/** The sky and meadow behind all lists of recorded lessons. */
export const outdoors = (v: Pick) =>
  image({ skin: v('pages/background_new/bg_view_pc.jpg', 'pages/background_new/bg_view_ipad.jpg'), ...FULL })

/** A picture with a name below it, so many lines, and an arrow to the next one. What there is fills the card. */
const camp = <const C extends readonly Tree[]>(v: Pick, lines: 1 | 3, ...more: C): Tree<All<C>> => {
  const { width, height } = slot(v)
  const [left, wide] = [v(34, 40), v(490, 620)]
  const { tall, name } = partsOf(v, lines)
  return view(
    { width, height },
    image({ skin: art('bg_camp'), sizeGrid: gridOf('board'), x: left, y: 30, width: wide, height: height - 44 }),
    image({ name: 'img', x: left + (wide - tall * COVER) / 2, y: v(62, 72), width: tall * COVER, height: tall }),
    label({
      name: 'lab_title',
      text: '',
      font: FONT,
      fontSize: v(lines > 1 ? 42 : 50, 74),
      color: INK,
      align: 'center',
      x: left + 20,
      // Long ones have two lines.
      y: name - 8,
      width: wide - 40,
      height: v(lines > 1 ? 66 : 76, 112),
      wordWrap: true,
      valign: 'middle',
    }),
    image({ name: 'img_jt', x: width - 56, y: height / 2 - v(30, 40), width: v(56, 74), height: v(60, 80) }),
    rect({ renderType: 'hit', x: left, y: 30, width: wide, height: height - 44 }),
    ...more,
  ) as never
}

/** How high the picture is with so many lines below it, and where the name stands. */
const partsOf = (v: Pick, lines: 1 | 3) => {
  const tall = lines > 1 ? v(232, 360) : v(286, 400)
  return { tall, name: v(62, 72) + tall + v(lines > 1 ? 14 : 18, lines > 1 ? 30 : 50) }
}

/** One of so many lines below the name. */
const said = (v: Pick, name: string, place: number, lines: 1 | 3) =>
  label({
    name,
    text: '',
    font: FONT,
    fontSize: v(lines > 1 ? 31 : 34, 48),
    color: SOFT,
    align: 'center',
    x: v(64, 70),
    y: partsOf(v, lines).name + v(lines > 1 ? 56 : 64, 104) + place * v(40, 68),
    width: v(430, 560),
    height: v(40, 60),
  })

/** What kind of lessons it has. */
const kinds = (v: Pick) =>
  (['img_tx', 'img_ft'] as const).map((name) =>
    image({ name, skin: art(name), x: v(40, 50), y: v(20, 20), width: v(150, 196), height: v(70, 92) }),
  )

const course = (v: Pick) => camp(v, 1, said(v, 'lab_time', 0, 1), ...kinds(v))
const parents = (v: Pick) =>
  camp(v, 3, said(v, 'lab_time', 0, 3), said(v, 'lab_count', 1, 3), said(v, 'lab_tips', 2, 3))

/** The row, with buttons for children who don't know that it can be drawn. */
const row = (v: Pick, cell: Tree) => {
  const { width, height } = slot(v)
  const turn = <const N extends string>(name: N, skin: string, place: number) =>
    image({
      var: name,
      runtime: ImageRunTime,
      skin: art(skin),
      right: v(36, 50) + place * v(114, 150),
      bottom: v(20, 60),
      width: v(98, 130),
      height: v(102, 136),
    })
  return box(
    { var: 'box_c', ...FULL, visible: false, mouseThrough: true },
    box(
      {
        runtime: FitBox,
        // On long phones three of them are seen whole.
        room: { above: v(140, 190), below: v(130, 200), rows: height + 25, columns: width * v(2.5, 2.3) },
      },
      list({ var: 'list', centerX: 0, centerY: 0, height, repeatY: 1, hScrollBarSkin: '', visible: false }, cell),
    ),
    turn('btn_start', 'btn_start', 2),
    turn('btn_left', 'btn_left', 1),
    turn('btn_right', 'btn_right', 0),
  )
}

const noCamps = (v: Pick) => noCards(v, 'lab_noC', '暂时没有课程', 'noTitle')

/** The camps of one kind of recorded lessons. */
export const ai_view = layout((v) =>
  view(
    stageOf(v),
    outdoors(v),
    box(
      { var: 'box_view', ...FULL, mouseThrough: true },
      heading(v, '', 'titleWnd'),
      row(v, course(v)),
      noCamps(v),
      pressable('btn_expired', '已过期课程', {
        colour: 'white',
        x: v(1720, 1800),
        y: v(84, 120),
        width: v(320, 400),
        height: v(110, 140),
      }),
    ),
    back(v, 'btn_break'),
  ),
)

/** Those that are over. */
export const expired_course = layout((v) =>
  view(stageOf(v), outdoors(v), heading(v, '已过期课程'), row(v, course(v)), noCamps(v), back(v, 'btn_break')),
)

/** Lessons for parents. */
export const parents_class = layout((v) => {
  const u = sized(v)
  return view(
    stageOf(v),
    outdoors(v),
    heading(v, '', 'titleWnd'),
    row(v, parents(v)),
    noCamps(v),
    box({ var: 'selBox', width: u(100), height: u(100), visible: false }),
    back(v, 'btn_break'),
  )
})
