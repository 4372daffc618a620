import type { Owner } from '../clock/timers'
import { stage } from '../engine/stage'
import { chain, tween } from '../engine/tween'
import { getLogger } from '../terrok/log/logger'
import { CZinnyImage } from './CZinnyImage'
import { fitBoard } from './fit'

/** The board of a small window: it springs open, and springs shut before its page closes. */
export abstract class Board extends CZinnyImage {
  /** Its scale when it is open, known from the first opening on. */
  private mScaleX = 0
  private mScaleY = 0
  /** On phones it leaves so many of its rows free above it, for figures that come once it is open. */
  headroom = 0
  /** On pads it takes what room it has up to so many times its size. */
  onPads = 1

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

  protected sized(share: number) {
    if (!this.mScaleX) {
      const taken = () => {
        this.mScaleX = this.scaleX
        this.mScaleY = this.scaleY
      }
      // One that is as high as the page needs no other size.
      if (this.top === undefined) fitBoard(this, this, taken)
      else taken()
    }
    return { scaleX: this.mScaleX * share, scaleY: this.mScaleY * share }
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
    this.sized(1)
    this.y = this.above
  }

  /** Drops it to the middle of the stage. */
  downWin() {
    const y = stage.height / 2
    const done = () => {
      getLogger().info('下落弹窗动效完毕')
      // There it stays when the window changes its shape.
      this.centerY = 0
    }
    chain<Board>(this, [
      [{ y: y + 50 }, 700],
      [{ y }, 100, { done }],
    ])
  }

  /** Draws it up again, then calls `callBackFun` on `caller` if both are given. */
  downWinClose(caller?: Owner, callBackFun?: (...args: never[]) => void, ...args: unknown[]) {
    this.centerY = undefined
    const done = () => caller && callBackFun?.apply(caller, args as never[])
    tween<Board>(this, { y: this.above }, 600, { done })
  }

  private get above(): number {
    return -this.height - 200
  }
}
