import { image } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import type { Grid } from './geometry'
import type { Art } from './themes'

/** Small pictures round a board's plates, by what they are for. Each world has some of them. */
export interface Trims {
  /** What the plates stand on, from below. */
  foot?: readonly Art[]
  /** Behind the letters of the rows, and behind the numbers of the columns. */
  rail?: Art
  beam?: Art
  /** The latter on boards of nine, if others have none. */
  beamOfNine?: Art
  /** Behind a row's letter, and behind a column's number. */
  row?: Art
  column?: Art
  /** The latter on boards of nine, whose numbers stand closer. */
  columnOfNine?: Art
  /** Bars that show beyond the outer edges of the plates. */
  side?: Art
  /** Straps from one plate to the other, and the rivets that hold them. */
  joint?: Art
  rivet?: Art
  /** At the upper left corner, and at the lower ones, of which the right one is mirrored. */
  top?: Art
  corner?: Art
  /** At the upper right corner of the plate under the cells. */
  second?: Art
  /** On the edges of the plate under the pieces, half way down. */
  edge?: Art
  /** Where four cells meet. */
  crossing?: Art
  /** On the plates of boards of nine, which have room: along their lower edges, and over the pieces. */
  stripe?: Art
  hole?: Art
}

/** A plate's place on the page. */
export interface Edges {
  left: number
  right: number
  top: number
  bottom: number
}

interface Trimmed {
  trims: Trims
  grid: Grid
  /** Under the cells, and under the pieces. */
  under: Edges
  beside: Edges
  /** Where the letters and the numbers stand. */
  rows: number
  columns: number
}

const RAIL = 44
const SIDE = { width: 40, out: 12 }
const JOINT = { height: 34, over: 26 }
const RIVET = 20
const HANGS = 60
/** Straps stay so far from a plate's corners. */
const HOLD = 70
const CORNER = 64
const SMALL = 46
/** Upright ones stand beside the buttons, below the pieces; the holes lie where the pieces' round corners leave room. */
const STRIPE = { thick: 29, in: 32, upright: 190, up: 242 }
const HOLE = { size: 30, in: 155, down: 30 }

const put = ([skin, sizeGrid]: Art, x: number, y: number, width: number, height: number, scaleX = 1) =>
  image({ skin, sizeGrid, x, y, width, height, scaleX, anchorX: 0.5, anchorY: 0.5 })
const each = <T>(art: Art | undefined, places: readonly T[], make: (art: Art, place: T) => Tree) =>
  art ? places.map((place) => make(art, place)) : []

/** What shows from behind the plates. */
export function behind({ trims, grid: { xs, ys }, under, beside, rows, columns }: Trimmed): Tree[] {
  const { foot = [], rail, row, side } = trims
  const isNine = xs.length === 9
  const beam = trims.beam ?? (isNine ? trims.beamOfNine : undefined)
  const column = (isNine && trims.columnOfNine) || trims.column
  const bottom = Math.max(under.bottom, beside.bottom)
  // A tray that ends higher hangs on its straps.
  const right = bottom - beside.bottom < HANGS ? beside.right : under.right
  const [middle, width] = [(under.left + right) / 2, right - under.left]
  const long = (places: readonly number[]) => places.at(-1)! - places[0] + 110
  const centre = (places: readonly number[]) => (places[0] + places.at(-1)!) / 2
  return [
    ...foot.map((art, i) => put(art, middle, bottom - 8 - i * 7, width - 36 - i * 24, 40)),
    ...each(side, [under, beside], (art, { right, top, bottom }) =>
      put(art, right + SIDE.out - SIDE.width / 2, (top + bottom) / 2, SIDE.width, (bottom - top) * 0.8),
    ),
    ...each(rail, [rows], (art, x) => put(art, x, centre(ys), RAIL, long(ys))),
    ...each(beam, [columns], (art, y) => put(art, centre(xs), y, long(xs), RAIL)),
    ...each(row, ys, (art, y) => put(art, (rows + under.left) / 2, y, under.left - rows, 22)),
    ...each(column, xs, (art, x) => put(art, x, columns, 82, 82)),
  ]
}

/** What lies on the plates' edges, where nothing is to be read or touched. */
export function upon({ trims, grid: { xs, ys }, under, beside }: Trimmed): Tree[] {
  const { joint, rivet, top, corner, second, edge, crossing } = trims
  const between = (places: readonly number[], i: number) => (places[i] + places[i + 1]) / 2
  const gaps = (places: readonly number[]) => places.slice(1).map((_, i) => between(places, i))
  const beyond = [beside.top + HOLD, beside.bottom - HOLD]
  const held = gaps(ys).filter((y) => y > beyond[0] && y < beyond[1])
  const straps = [held[0], held.at(-1)!]
  const [from, to] = [Math.min(under.right, beside.left) - JOINT.over, beside.left + JOINT.over]
  return [
    ...each(joint, straps, (art, y) => put(art, (from + to) / 2, y, to - from, JOINT.height)),
    ...each(
      rivet,
      straps.flatMap((y) => [from + 13, to - 13].map((x) => ({ x, y }))),
      (art, { x, y }) => put(art, x, y, RIVET, RIVET),
    ),
    // Mostly outside: cells may reach to the plate's edge.
    // Large boards reach below the page's buttons.
    ...each(top, [under], (art, { left, top }) =>
      xs.length === 9 ? put(art, left - 6, top + 18, SMALL, SMALL) : put(art, left - 6, top + 2, CORNER, CORNER),
    ),
    ...each(second, [under], (art, { right, top }) => put(art, right - 4, top - 8, SMALL, SMALL)),
    ...each(edge, [beside.left, beside.right], (art, x) => put(art, x, (beside.top + beside.bottom) / 2, SMALL, SMALL)),
    ...each(corner, [under.left, beside.right], (art, x) =>
      x === under.left
        ? put(art, x - 2, under.bottom - 16, CORNER, CORNER)
        : put(art, x + 2, beside.bottom - 16, CORNER, CORNER, -1),
    ),
    ...each(
      crossing,
      gaps(ys).flatMap((y) => gaps(xs).map((x) => ({ x, y }))),
      (art, { x, y }) => put(art, x, y, 22, 22),
    ),
    ...(xs.length === 9 ? onLargePlates(trims, under, beside) : []),
  ]
}

function onLargePlates({ stripe, hole }: Trims, under: Edges, beside: Edges): Tree[] {
  const sides = (inwards: number) => [beside.left + inwards, beside.right - inwards]
  return [
    ...each(stripe, sides(STRIPE.in), (art, x) =>
      put(art, x, beside.bottom - STRIPE.up, STRIPE.thick, STRIPE.upright, x > beside.left + STRIPE.in ? -1 : 1),
    ),
    ...each(stripe, [under, beside], ([skin, sizeGrid], { left, right, bottom }) =>
      image({
        skin,
        sizeGrid,
        x: (left + right) / 2,
        y: bottom - STRIPE.in,
        width: STRIPE.thick,
        height: (right - left) * 0.45,
        rotation: -90,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
    ...each(hole, sides(HOLE.in), (art, x) => put(art, x, beside.top + HOLE.down, HOLE.size, HOLE.size)),
  ]
}
