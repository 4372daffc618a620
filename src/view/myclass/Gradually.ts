import { clock } from '../../clock/clock'
import type { Owner } from '../../clock/timers'

/** Ms a tick for each thing to make; the longer the client runs, the fewer are made in one tick. */
const SHARE = 0.25

/** Makes many things a few at a time, but at least one in each tick, so that no picture is late because of them. */
export class Gradually {
  private next = 0
  private count = 0
  private budget = 0
  private make!: (index: number) => void

  constructor(private readonly owner: Owner) {}

  /** Whatever it was making is left as it is. */
  start(count: number, make: (index: number) => void) {
    Object.assign(this, { next: 0, count, make, budget: (count / Math.max(1, clock.ticks)) * SHARE })
    clock.loopTicks(1, this.owner, this.step)
  }

  stop() {
    clock.clear(this.owner, this.step)
  }

  private readonly step = () => {
    const since = clock.at()
    do {
      if (this.next >= this.count) return this.stop()
      this.make(this.next++)
    } while (clock.at() - since <= this.budget)
  }
}
