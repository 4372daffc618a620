import { CZinnyBox } from './CZinnyBox'
import { takeRoom } from './room'

/** A board about its page's middle, which fits low phones and is larger on high ones. */
export class RoomyBox extends CZinnyBox {
  constructor() {
    super()
    this.once('display', this, () => takeRoom(this))
  }
}
