import { clock } from '../../../clock/clock'

const MINUTE = 60_000

/**
 * A visit to the grown pet, as the server hears of it: when it begins, each minute, and when it ends. It goes on while
 * the child feeds, washes or puts the pet to bed, so it belongs to no page.
 */
export class Visit {
  private isOn = false

  constructor(private readonly tell: (enter: boolean, exit: boolean) => void) {}

  /** The home has opened, for the first time or once more: the minutes count from here. */
  begin() {
    if (!this.isOn) clock.once(1000, this, this.enter)
    this.isOn = true
    clock.loop(MINUTE, this, this.stay)
  }

  end() {
    if (!this.isOn) return
    if (clock.has(this, this.enter)) this.enter()
    this.forget()
    this.tell(false, true)
  }

  /** The child has signed out: nothing more can be told about it. */
  forget() {
    this.isOn = false
    clock.clearAll(this)
  }

  private enter() {
    this.tell(true, false)
  }

  private stay() {
    this.tell(false, false)
  }
}
