import type { Owner } from '../clock/timers'
import { stage } from '../engine/stage'
import { chain, tween } from '../engine/tween'
import { getLogger } from '../terrok/log/logger'
import { CZinnyImage } from './CZinnyImage'

/** So far a window stays from the stage's edges, and at its sides, where arrows and its cross stand out. */
const AIR = 6
const SIDE = 90
/** Window pixels to one of the stage's on a pad. */
const PAD_ZOOM = 0.5

/** The board of a small window: it springs open, and springs shut before its page closes. */
abstract class Board extends CZinnyImage {
  /** Its scale when it is open, taken at the first opening. */
  private mScaleX = 0
  private mScaleY = 0
  /** It grows no further than leaves so many rows above its edge, for figures that come once it is open. */
  headroom = 0

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
  }

  /** Closes it, then calls `callBackFun` on `tThis` if both are given. */
  closeSelfBind(tThis?: Owner, callBackFun?: () => void) {
    this.shut(() => tThis && callBackFun?.call(tThis))
  }

  protected open() {
    const done = () => getLogger().info('弹窗动效完毕')
    const { scaleX, scaleY } = this.sized(0.5)
    this.scale(scaleX, scaleY)
    this.alpha = 1
    // Names `alpha` as well, so that nothing is left of a closing that it interrupts.
    chain<Board>(this, [
      [{ ...this.sized(1.1), alpha: 1 }, 100],
      [this.sized(1), 200, { done }],
    ])
  }

  protected shut(done: () => void) {
    chain<Board>(this, [
      // All that an opening moves: what is left of one would take the scale back, and the window would never close.
      [{ ...this.sized(1.1), alpha: 1 }, 100],
      [{ ...this.sized(0.5), alpha: 0 }, 100, { done }],
    ])
  }

  private sized(share: number) {
    if (!this.mScaleX) {
      const room = this.roomShare()
      this.mScaleX = this.scaleX * room
      this.mScaleY = this.scaleY * room
    }
    return { scaleX: this.mScaleX * share, scaleY: this.mScaleY * share }
  }

  /**
   * How much of its size it can have, with its cross and who looks over its edge. Phones are lower than a high window.
   * They also show everything smaller, so a window there takes what room it has until it is as large as on a pad.
   */
  private roomShare(): number {
    const { parent, centerY, height, width, scaleX, scaleY } = this
    if (!parent || centerY === undefined) return 1
    // Light behind the window may be cut off.
    const above = this.children.filter((c) => c.visible && c.width < width).map((c) => c.pivotY * c.scaleY - c.y)
    const half = parent.height / 2 - AIR
    const up = (height / 2 + Math.max(0, ...above)) * scaleY
    const grown = Math.min(
      PAD_ZOOM / stage.zoom / scaleX,
      (parent.width - 2 * SIDE) / (width * scaleX),
      (half + centerY) / ((height / 2 + this.headroom) * scaleY),
    )
    return Math.min(Math.max(1, grown), (half + centerY) / up, (half - centerY) / ((height / 2) * scaleY))
  }
}

/** A board that opens whenever it is put on the stage. */
export class win_runTime extends Board {
  constructor() {
    super()
    this.on('display', this, this.openSelf)
  }

  /** Opens it, also once more. */
  openSelf() {
    this.open()
  }

  /** Closes it, then calls `callBackFun`, which closes the page. */
  closeSelf(callBackFun: () => void) {
    this.shut(() => callBackFun())
  }
}

/** A board that opens when it is told to, or drops in from above. */
export class new_win_runTime extends Board {
  /** Opens it, also once more. */
  openSelfScale() {
    this.open()
  }

  /** Closes it, then calls `callBackFun`, which closes the page. */
  closeSelfScale(callBackFun: () => void) {
    this.shut(() => callBackFun())
  }

  /** Puts it above the stage's edge, ready to drop. */
  initDownWin() {
    this.y = this.above
  }

  /** Drops it to the middle of the stage. */
  downWin() {
    const y = stage.height / 2
    const done = () => getLogger().info('下落弹窗动效完毕')
    chain<Board>(this, [
      [{ y: y + 50 }, 700],
      [{ y }, 100, { done }],
    ])
  }

  /** Draws it up again, then calls `callBackFun` on `caller` if both are given. */
  downWinClose(caller?: Owner, callBackFun?: (...args: never[]) => void, ...args: unknown[]) {
    const done = () => caller && callBackFun?.apply(caller, args as never[])
    tween<Board>(this, { y: this.above }, 600, { done })
  }

  private get above(): number {
    return -this.height - 200
  }
}
