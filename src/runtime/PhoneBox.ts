import { getIsPhone } from '../core/tools/device'
import { stage } from '../engine/stage'
import { CZinnyBox } from './CZinnyBox'

/** What lies in it is drawn for so many rows, those of a long phone. */
export const PHONE_ROWS = 887

/**
 * Holds a whole page that has a layout for phones. Some are higher than others, and all show it as large as they can.
 * Pinned to its parent's edges, it has more columns on longer ones.
 */
export class PhoneBox extends CZinnyBox {
  constructor() {
    super()
    if (getIsPhone()) this.scale(stage.height / PHONE_ROWS)
  }
}
