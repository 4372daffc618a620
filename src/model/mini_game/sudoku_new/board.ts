import type { DragObj } from '../../../component/script/DragObj'
import type { DragView } from '../../../component/script/DragView'
import type { DropObj } from '../../../component/script/DropObj'
import type { Node } from '../../../engine/node'
import type { Label } from '../../../engine/nodes/label'

/** What the rules find on a board. Its `zOrder` is the number of its scene, which chooses the art of its marks. */
export interface SudokuBoard extends Node {
  readonly viewDrag: DragView
  /** The cells, row by row. A cell's first child shows its digit. */
  readonly boxDrop: Node
  /** The pieces, two for each digit. A piece's first child shows its digit, "bg" its selected look. */
  readonly boxDrag: Node
  readonly btnOver: Node
  readonly btnReset: Node
  readonly btnChe: Node
  /** For the tournament only. */
  readonly btnSkip: Node
  readonly labSkipNum: Label
  /** The kind's marks. */
  readonly boxAreaImg?: Node
  /** The cells' grounds, where rules change them. */
  readonly bgBox?: Node
  readonly imgMu?: Node
  readonly labMu?: Label
}

/** Only cells of this group take pieces, which all belong to it. */
export const OPEN = 5
/** Cells with a given digit. */
export const GIVEN = 999

export const cellsOf = (board: Pick<SudokuBoard, 'boxDrop'>) => board.boxDrop.children as DropObj[]
export const piecesOf = (board: Pick<SudokuBoard, 'boxDrag'>) => board.boxDrag.children as DragObj[]

/** The digit that a cell or piece holds. Layouts may have it as text. */
export const digitOf = ({ cusAttribute }: DropObj | DragObj) => Number(cusAttribute)

/** Which of a board's groups a cell is in: a row, a region, a necklace; none for a cell that is free. */
export type GroupOf = (cell: DropObj, i: number) => number | undefined

/** Whether no digit stands twice in a group. Cells without a digit never disturb. */
export function areDifferent(cells: readonly DropObj[], groupOf: GroupOf): boolean {
  const seen = new Set<string>()
  return cells.every((cell, i) => {
    const [group, digit] = [groupOf(cell, i), digitOf(cell)]
    const key = `${group} ${digit}`
    if (group === undefined || !digit) return true
    return !seen.has(key) && seen.add(key)
  })
}

/** Whether no row, no column and, where boxes count, no box of a board has a digit twice. */
export const hasNoRepeat = (cells: readonly DropObj[], line: number, boxesCount: boolean) =>
  areDifferent(cells, (_, i) => Math.floor(i / line)) &&
  areDifferent(cells, (_, i) => i % line) &&
  (!boxesCount || areDifferent(cells, ({ cusAttribute1 }) => Number(cusAttribute1) || undefined))
