import { clock } from '../../clock/clock'

/** What takes no longer than so many ms shows no ring: quick answers would only make it flash. */
export const QUICK = 300
/** Nobody keeps the ring for longer than so many ms, whatever became of the answer: it may lock the child out. */
const LONGEST = 30_000
/** Ms between two looks whether somebody still waits. */
const LOOK = 250

interface Wait {
  until: number
  isWanted: () => boolean
}

/** The ring that turns as long as anybody waits for something: it ends with the last of them. */
export class Ring {
  private readonly waits = new Map<object, Wait>()
  private state: 'away' | 'coming' | 'seen' = 'away'

  constructor(
    private readonly show: () => void,
    private readonly dismiss: () => void,
  ) {}

  /** Whether anybody waits. In the first moment nothing is seen of it. */
  get isOn(): boolean {
    return this.waits.size > 0
  }

  has(who: object): boolean {
    return this.waits.has(who)
  }

  /** Somebody waits, until `end`, or until nobody wants any more what it waits for. */
  begin(who: object, isWanted = () => true) {
    if (this.state === 'away') {
      this.state = 'coming'
      clock.once(QUICK, this, this.appear)
    }
    if (!this.isOn) clock.loop(LOOK, this, this.look)
    this.waits.set(who, { until: clock.time + LONGEST, isWanted })
  }

  end(who: object) {
    if (this.waits.delete(who) && !this.isOn) this.rest()
  }

  /** Nobody waits any more. */
  clear() {
    if (!this.isOn) return
    this.waits.clear()
    this.rest()
  }

  private readonly appear = () => {
    this.state = 'seen'
    this.show()
  }

  private readonly look = () => {
    for (const [who, { until, isWanted }] of this.waits) if (clock.time > until || !isWanted()) this.end(who)
  }

  /** One answer often leads to the next question: then the ring turns on. */
  private rest() {
    clock.clear(this, this.look)
    clock.once(0, this, this.vanish)
  }

  private readonly vanish = () => {
    if (this.isOn) return
    clock.clear(this, this.appear)
    if (this.state === 'seen') this.dismiss()
    this.state = 'away'
  }
}
