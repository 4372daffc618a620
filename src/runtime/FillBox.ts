import { CZinnyBox } from './CZinnyBox'
import { fillRoom, type Room } from './room'

/** Holds what a page is about, and shows it as large as there is room. It is as wide as the page. */
export class FillBox extends CZinnyBox {
  private given: Room = { above: 0, below: 0, rows: 0 }

  get room(): Room {
    return this.given
  }
  set room(room: Room) {
    this.given = room
    this.height = room.rows
    this.left = this.right = 0
    // Beside the cards a tap reaches what lies beneath.
    this.mouseThrough = true
    fillRoom(this, room)
  }
}
