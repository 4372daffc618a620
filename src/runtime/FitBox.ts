import { CZinnyBox } from './CZinnyBox'
import { fitBoard, fitInto, type Room } from './fit'
import { fitAgain } from './keep_fitting'

/**
 * A box that is as large as the screen allows, whatever shape the window takes.
 *
 * With a `room` it holds what a page is about. Told how much of the page lies above and below, it is as high as its
 * `rows`, and as wide as the page; told neither, it is the whole page; and one that has a `part` has its own size. Without
 * a room it is a board that stands alone over its page.
 */
export class FitBox extends CZinnyBox {
  private given: Room | undefined

  constructor() {
    super()
    // By then it has its size, and what looks over its edge is there.
    this.once('display', this, () => (this.given ? fitAgain(this) : fitBoard(this)))
  }

  get room(): Room | undefined {
    return this.given
  }
  set room(room: Room) {
    this.given = room
    // Beside what it holds a tap reaches what lies beneath.
    this.mouseThrough = true
    if ('rows' in room) {
      this.left = this.right = 0
      if (room.above === undefined && room.below === undefined) this.top = this.bottom = 0
      else this.height = room.rows
    }
    fitInto(this, room)
  }
}
