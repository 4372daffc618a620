import { getIsSmall } from '../core/tools/device'
import { stage } from '../engine/stage'
import { CZinnyBox } from './CZinnyBox'

/** No page that is drawn for phones has more that must be seen. */
const COLUMNS = 1577

/**
 * Holds a whole page that has a layout for phones, and for tablets of their shape. Some are higher than others, and all
 * show it as large as they can. Pinned to its parent's edges, it has more columns on longer ones.
 */
export class PhoneBox extends CZinnyBox {
  private drawnRows = 0

  constructor() {
    super()
    this.rows = 887
  }

  /** What lies in it is drawn for so many rows; if not said, for those of a long phone. */
  get rows(): number {
    return this.drawnRows
  }
  set rows(value: number) {
    this.drawnRows = value
    if (getIsSmall()) this.scale(Math.min(stage.height / value, stage.width / COLUMNS))
  }
}
