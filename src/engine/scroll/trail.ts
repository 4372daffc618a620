import { clock } from '../../clock/clock'

/** Ms of a movement that count for its speed. */
const RECENT = 100
/** Ms between two reports of a finger that moves. */
const REPORT = 16

/** Where a finger was a moment ago, for its speed when it leaves. */
export class Trail {
  private at = 0
  /** The first tells where it was when the recent part began. */
  private spots = [{ time: 0, at: 0 }]

  begin() {
    this.at = 0
    this.spots = [{ time: clock.at(), at: 0 }]
  }

  add(distance: number) {
    this.at += distance
    this.spots.push({ time: clock.at(), at: this.at })
    this.forget()
  }

  /** The last stretch of its way. A finger that trembles as it leaves doesn't turn that round. */
  get last(): number {
    return this.at - this.spots[0].at
  }

  /** Pixels a ms; 0 when it had stopped before it left. */
  get speed(): number {
    this.forget()
    const [first, second] = this.spots
    if (!second) return 0
    // It may have rested before it moved; that doesn't make it slower.
    const begun = Math.max(first.time, second.time - REPORT)
    return this.last / Math.max(clock.at() - begun, 1000 / clock.rate)
  }

  private forget() {
    const since = clock.at() - RECENT
    while (this.spots.length > 1 && this.spots[1].time < since) this.spots.shift()
  }
}
