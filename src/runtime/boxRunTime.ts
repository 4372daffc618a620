import { CZinnyBox } from './CZinnyBox'
import { showHand } from './hand'
import { PressScale } from './press_scale'

/** A box that grows under the finger with all that is in it. */
export class boxRunTime extends CZinnyBox {
  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    new PressScale(this)
    showHand(this)
  }
}

/** A box that a mouse shows a hand over, and nothing more. */
export class boxRunTimeStyle extends CZinnyBox {
  constructor() {
    super()
    showHand(this)
  }
}
