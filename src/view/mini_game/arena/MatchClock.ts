import { clock } from '../../../clock/clock'
import { TIME_PAD } from '../../../common/time'
import { getNowTime } from '../../../core/tools/now'

const SECOND = 1000

/** Counts a match's time down by whole seconds. What passes while it is paused isn't charged. */
export class MatchClock {
  /** What was left in ms when it began to run. */
  private time: number
  private endTime = 0
  private ticks = 0

  constructor(
    private readonly seconds: number,
    private readonly show: (minutes: string, seconds: string) => void,
    private readonly over: () => void,
  ) {
    this.time = seconds * SECOND
  }

  run() {
    this.endTime = getNowTime().getTime() + this.time
    clock.loop(SECOND, this, this.tick)
  }

  pause() {
    clock.clear(this, this.tick)
    this.time -= this.ticks * SECOND
    this.ticks = 0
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

  private tick() {
    const left = this.endTime - getNowTime().getTime()
    if (left <= SECOND) {
      this.stop()
      return this.over()
    }
    this.ticks++
    const seconds = Math.floor(left / SECOND)
    this.show(TIME_PAD[Math.floor(seconds / 60) % 60], TIME_PAD[seconds % 60])
  }
}
