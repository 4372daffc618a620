import { CZinnyBox } from './CZinnyBox'
import { cover } from './fit'

/** Holds a scene that is drawn for pads. It covers every screen, and all of them see its middle. */
export class CoverBox extends CZinnyBox {
  constructor() {
    super()
    this.size(2048, 1536)
    cover(this)
  }
}
