import { clock } from '../../clock/clock'
import type { IDispose } from '../base/dispose'
import { getLogger } from '../log/logger'
import type { PageView } from './page_contract'

/** The clouds take 250 ms, those of a host up to 1300. */
const LONGEST_WAY = 2000
/** Behind the clouds a child can do nothing, so they open in the end, whatever got lost. */
const LONGEST_COVER = 10_000

/**
 * The clouds that cover the screen while one page takes the place of another. They open when everybody who
 * wanted them has let go: a page that fails, or reports late, doesn't uncover the one that came after it.
 */
export class PageTransition implements IDispose {
  private readonly owners = new Set<object>()
  private waiting: (() => void)[] = []
  private closed = false

  /** `getView` gives the node that shows the clouds; without one, pages change without. */
  constructor(private readonly getView: () => PageView | undefined) {}

  /** Covers the screen for `owner`; calls back once, when it is covered. */
  cover(owner: object, callback: () => void) {
    const view = this.getView()
    if (!view) return callback()
    this.owners.add(owner)
    clock.once(LONGEST_COVER, this, this.giveUp)
    if (this.closed) return callback()
    this.waiting.push(callback)
    if (this.waiting.length > 1) return
    clock.once(LONGEST_WAY, this, this.onCovered)
    view.event('enter_anima', this.onCovered)
  }

  /** `owner` no longer needs the clouds; nothing happens if it has none. */
  uncover(owner: object) {
    if (this.owners.delete(owner) && !this.owners.size) this.open()
  }

  /** Opens the clouds and lets go of whoever waits for them. */
  dispose() {
    if (this.owners.size) this.open()
  }

  private readonly onCovered = () => {
    clock.clear(this, this.onCovered)
    this.closed = this.owners.size > 0
    const waiting = this.waiting
    this.waiting = []
    for (const callback of waiting) callback()
  }

  private readonly giveUp = () => {
    getLogger().warn('盖云超时关闭！！')
    this.open()
  }

  private open() {
    this.owners.clear()
    clock.clearAll(this)
    this.getView()?.event('exit_anima')
    // Those who still waited for the clouds go on without.
    this.onCovered()
  }
}
