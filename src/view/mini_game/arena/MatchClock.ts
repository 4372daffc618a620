import { clock } from '../../../clock/clock'
import { TIME_PAD } from '../../../common/time'

const SECOND = 1000

/**
 * Counts a match's time down by whole seconds. What passes while it is paused isn't charged; what passes while the client
 * is hidden is, though nothing ticks there.
 */
export class MatchClock {
  /** What was left in ms when it began to run. */
  private time: number
  /** When that was; not set while it is paused. */
  private began: number | undefined

  constructor(
    private readonly seconds: number,
    private readonly show: (minutes: string, seconds: string) => void,
    private readonly over: () => void,
  ) {
    this.time = seconds * SECOND
  }

  run() {
    this.pause()
    this.began = clock.at()
    clock.loop(SECOND, this, this.tick)
  }

  pause() {
    clock.clear(this, this.tick)
    this.time = Math.max(0, this.time - Math.floor(this.passed / SECOND) * SECOND)
    this.began = undefined
  }

  /** For good. */
  stop() {
    this.pause()
    this.show('00', '00')
  }

  /** Charged seconds. */
  get used() {
    return this.seconds - this.time / SECOND
  }

  private get passed() {
    return this.began === undefined ? 0 : clock.since(this.began)
  }

  private tick() {
    const left = this.time - this.passed
    if (left <= SECOND) {
      this.stop()
      return this.over()
    }
    const seconds = Math.floor(left / SECOND)
    this.show(TIME_PAD[Math.floor(seconds / 60) % 60], TIME_PAD[seconds % 60])
  }
}
