import { clock } from '../../../clock/clock'
import { EventNotice } from '../../../core/event/EventNotice'
import { warn } from '../../../core/tools/log'
import { loading } from '../../../model/loading'

/** A load that never ends must not keep a tab as it is for ever: after a refused one, so long. */
const RELEASE = 3000

/** Loads what a tab shows, one load at a time. */
export class TabRefresh<T> {
  destroyed = false
  private running = false

  constructor(
    private readonly load: (isNews: boolean) => Promise<T>,
    private readonly show: (data: T, isNews: boolean) => void,
    /** Raised on the bus when nothing came. */
    private readonly failed: string,
    private readonly hurry: string,
  ) {}

  /**
   * Loads and shows; tells whether it did, and wasn't refused. A child who comes back to what it knows isn't told to wait:
   * that is `isQuiet`. What nobody asked for is `isNews`: only what has changed is shown.
   */
  async run(isQuiet = false, isNews = false): Promise<boolean> {
    if (this.running) {
      warn(`h5/home_enter ${this.hurry}`)
      clock.once(RELEASE, this, () => (this.running = false))
      return false
    }
    this.running = true
    try {
      const work = this.load(isNews)
      const data = await (isQuiet ? work : loading(work))
      if (!this.destroyed) this.show(data, isNews)
    } catch (error) {
      warn(error)
      if (!this.destroyed) EventNotice.instance().Emit(this.failed)
    } finally {
      this.running = false
    }
    return !this.destroyed
  }

  destroy() {
    this.destroyed = true
    clock.clearAll(this)
  }
}
