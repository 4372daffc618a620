import type { Node } from '../../engine/node'
import { fitAgain } from '../../runtime/keep_fitting'

/** So many lessons of a topic are in view at once; boards are laid out for them. */
export const ROWS = 4

/** Makes a board no higher than its rows need: then all of it is larger on phones. `spare` is what else it can do without. */
export class FitRows {
  private readonly full: number
  private readonly rows: number

  constructor(
    private readonly board: Node,
    private readonly list: Node,
  ) {
    this.full = board.height
    this.rows = list.height
  }

  show(count: number, spare = 0) {
    const height = (this.rows / ROWS) * Math.min(Math.max(count, 1), ROWS)
    this.list.height = height
    this.board.height = this.full - this.rows + height - spare
    fitAgain(this.board)
  }
}
