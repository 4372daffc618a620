import { image } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { FRAME, platesOf } from '../../sudoku_new/boards/frame'
import type { Grid } from '../../sudoku_new/boards/geometry'
import type { Art, Framing } from '../../sudoku_new/boards/themes'

/** A picture at a corner of a plate: its middle stands so far from there. */
type AtCorner = readonly [skin: string, corner: Corner, right: number, down: number, width: number, height: number]
type Corner = 'topLeft' | 'bottomLeft' | 'bottomMiddle' | 'bottomRight'

/** What makes a world of plates and cells. Nothing of it is touched. */
export interface Ornaments {
  /** Under the letters beside the rows and the numbers above the columns: a strip for all, or a tag for each. */
  rows?: Band
  columns?: Band
  /** Holds the tag of each row to the board. */
  tie?: Art
  /** What the plates stand on. */
  stand?: Art
  /** Bars that hold them on both sides. */
  bar?: Art
  corners?: readonly AtCorner[]
}

interface Band {
  art: Art
  thick: number
  each?: true
}

interface Board {
  size: number
  grid: Grid
  look: Framing & { ornaments: Ornaments }
}

const middle = { anchorX: 0.5, anchorY: 0.5 }
/** So far a strip reaches beyond the middle of its last letter. */
const END = 46

/** What the plates cover in part. */
export function behind(board: Board): Tree[] {
  const { stand, bar, tie } = board.look.ornaments
  const { left, right, top, bottom } = edges(board)
  const x = (left + right) / 2
  const bars = [left + 4, right - 4].map((x) => [x, (top + bottom) / 2] as const)
  return [
    ...(stand ? [piece(stand, x, bottom + 10, right - left + 10, 64)] : []),
    ...(bar ? bars.map(([x, y]) => piece(bar, x, y, 29, (bottom - top) * 0.56)) : []),
    ...(tie && board.look.rows ? board.grid.ys.map((y) => piece(tie, left + 2, y, 54, 32)) : []),
  ]
}

/** What lies on the plates. */
export function upon(board: Board): Tree[] {
  const { look, grid } = board
  const { rows, columns, corners = [] } = look.ornaments
  const { left, right, top, bottom, between } = edges(board)
  const places: Record<Corner, readonly [x: number, y: number]> = {
    topLeft: [left, top],
    bottomLeft: [left, bottom],
    bottomMiddle: [between, bottom],
    bottomRight: [right, bottom],
  }
  const along = ({ thick, each }: Band, at: readonly number[], put: (at: number, long: number) => Tree) =>
    each ? at.map((at) => put(at, thick)) : [put((at[0] + at[at.length - 1]) / 2, at[at.length - 1] - at[0] + 2 * END)]
  return [
    ...(rows && look.rows ? along(rows, grid.ys, (y, long) => piece(rows.art, look.rows!.x, y, rows.thick, long)) : []),
    ...(columns && look.columns
      ? along(columns, grid.xs, (x, long) => piece(columns.art, x, look.columns!.y, long, columns.thick))
      : []),
    ...corners.map(([skin, corner, x, y, width, height]) =>
      piece([skin], places[corner][0] + x, places[corner][1] + y, width, height),
    ),
  ]
}

const piece = ([skin, sizeGrid]: Art, x: number, y: number, width: number, height: number) =>
  image({ skin, sizeGrid, x, y, width, height, ...middle })

/** The outer edges of both plates, and where they meet. */
function edges({ look, size }: Board) {
  const [[x, y, width, height], [besideX, besideY, besideWidth, besideHeight]] = platesOf(look, size)
  return {
    left: FRAME.x + x,
    right: FRAME.x + besideX + besideWidth,
    top: FRAME.y + Math.min(y, besideY),
    bottom: FRAME.y + Math.max(y + height, besideY + besideHeight),
    between: FRAME.x + (x + width + besideX) / 2,
  }
}
