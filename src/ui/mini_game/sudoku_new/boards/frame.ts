import { box, fontClip, image, label } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { ImageSoundRunTime } from '../../../../runtime/ImageRunTime'
import { boxBorders, type Grid, type Tray } from './geometry'
import type { Art, Framing, Plate } from './themes'
import { behind, type Edges, upon } from './trims'

/** The frame's place on the page; what lies in it counts from there. */
export const FRAME = { x: 375, y: 408, width: 1358, height: 804 }

interface Framed {
  size: number
  look: Framing
  grid: Grid
  tray: Tray
  /** The friend only comes if it stands below this height. */
  below?: number
  /** The plate under the pieces begins no higher. */
  trayTop?: number
  /** Grounds of cells that belong to the frame. */
  grounds?: readonly Tree[]
}

/** What lies round a board, and the badge for the tournament. */
export const frame = ({ badge, ...framed }: Framed & { badge: number }) =>
  box({}, box({}, ...framing(framed)), skipBadge(badge))

/** The plates under cells and pieces, and the numbers of rows and columns. */
export function framing({ size, look, grid, tray, below = 0, trayTop = 0, grounds = [] }: Framed): Tree[] {
  const [under, beside] = platesOf(look, size)
  const friendY = FRAME.y + beside[1] - 112
  const low = cutTo(trayTop - FRAME.y, beside)
  const trimmed = look.trims && {
    trims: look.trims,
    grid,
    under: edgesOf(under, look.air),
    beside: edgesOf(low),
    rows: letters(look, size),
    columns: heads(look, size),
  }
  return [
    ...(look.friend && friendY >= below
      ? [image({ skin: look.friend, x: FRAME.x + beside[0] + (size === 9 ? 0 : 90), y: friendY })]
      : []),
    ...(trimmed ? behind(trimmed) : []),
    plate(look.grid, under),
    plate(look.tray, low),
    ...(trimmed ? upon(trimmed) : []),
    ...tray.spots.map(([x, y]) => slot(look.slot, x, y, tray.slot)),
    ...grounds,
    ...numbers(look, grid, size),
  ]
}

export function platesOf({ plates }: Framing, size: number) {
  const next = Object.keys(plates).find((known) => Number(known) >= size)
  return plates[Number(next) || 6]!
}

/** The lower part of a plate. */
const cutTo = (top: number, [x, y, width, height, scale = 1]: Plate): Plate => {
  const cut = Math.max(0, top - y)
  return [x, y + cut, width, height - cut / scale, scale]
}

const plate = ([skin, sizeGrid]: Art, [x, y, width, height, scale = 1]: Plate) =>
  image({ skin, sizeGrid, x: FRAME.x + x, y: FRAME.y + y, width, height, scaleX: scale, scaleY: scale })

/** Its edges on the page, as they are drawn: some pictures have air round them. */
const edgesOf = (
  [x, y, width, height, scale = 1]: Plate,
  [left, top, right, bottom]: readonly number[] = [0, 0, 0, 0],
): Edges => ({
  left: FRAME.x + x + left * scale,
  right: FRAME.x + x + (width - right) * scale,
  top: FRAME.y + y + top * scale,
  bottom: FRAME.y + y + (height - bottom) * scale,
})

const slot = ([skin, sizeGrid]: Art, x: number, y: number, side: number) =>
  image({ skin, sizeGrid, x, y, anchorX: 0.5, anchorY: 0.5, width: side, height: side })

/** Where they stand. */
const letters = ({ rows }: Framing, size: number) => (size === 9 && rows?.xOfNine) || rows?.x || 0
const heads = ({ columns }: Framing, size: number) => (size === 9 && columns?.yOfNine) || columns?.y || 0

/** Letters beside the rows, numbers above the columns. */
function numbers(look: Framing, { xs, ys }: Grid, size: number): Tree[] {
  const { rows, columns } = look
  if (!rows || !columns) return []
  const [left, top] = [letters(look, size), heads(look, size)]
  const middle = { anchorX: 0.5, anchorY: 0.5 }
  return [
    ...ys.map((y, i) => fontClip({ skin: rows.skin, sheet: rows.sheet, value: rows.sheet[i], x: left, y, ...middle })),
    ...xs.map((x, i) =>
      columns.skin
        ? fontClip({ skin: columns.skin, sheet: columns.sheet, value: `${i + 1}`, x, y: top, ...middle })
        : image(
            { skin: columns.back, x, y: top, ...middle },
            label({
              text: `${i + 1}`,
              centerX: 0,
              centerY: -2,
              font: 'HuaKang',
              fontSize: 43,
              color: '#ffffff',
              stroke: 3,
              strokeColor: columns.stroke,
            }),
          ),
    ),
  ]
}

/** Lines between the boxes, from edge to edge. They lie over the cells' grounds, which nearly touch. */
export function boxLines({ line: [skin, sizeGrid] }: Framing, { xs, ys, width, height, scale }: Grid, size: number) {
  const borders = boxBorders(size)
  const between = (places: readonly number[], i: number) => (places[i] + places[i + 1]) / 2
  const middle = (places: readonly number[]) => (places[0] + places[size - 1]) / 2
  const reach = (places: readonly number[], side: number) => places[size - 1] - places[0] + side * scale + 8
  const line = { skin, sizeGrid, anchorX: 0.5, anchorY: 0.5 }
  return [
    ...borders.rows.map((i) => image({ ...line, x: middle(xs), y: between(ys, i), width: reach(xs, width) })),
    ...borders.columns.map((i) =>
      image({ ...line, x: between(xs, i), y: middle(ys), width: reach(ys, height), rotation: 90 }),
    ),
  ]
}

const badgeText = { font: 'HuaKang', fontSize: 28, color: '#FFFFFF' } as const

/** Shown in the tournament only, below its clock: how many of three puzzles may still be skipped. */
const skipBadge = (scale: number) =>
  image(
    {
      var: 'btnSkip',
      name: 'btnSkip',
      runtime: ImageSoundRunTime,
      visible: false,
      skin: 'game_res/sudoku_king/kingcontrol/img11.png',
      width: 116,
      height: 96,
      scaleX: scale,
      scaleY: scale,
    },
    label({ text: '跳关', centerX: -2, y: 41, ...badgeText, stroke: 3, strokeColor: '#0291d4' }),
    image({
      skin: 'game_res/sudoku_king/kingcontrol/img8.png',
      x: 59,
      y: -29,
      width: 73,
      height: 36,
      sizeGrid: '0,20,0,19',
    }),
    label({ text: '/', x: 92, y: -26, ...badgeText }),
    label({ text: '3', x: 114, y: -27, anchorX: 0.5, ...badgeText }),
    label({ var: 'labSkipNum', name: 'labSkipNum', text: '1', x: 78, y: -27, anchorX: 0.5, ...badgeText }),
  )
