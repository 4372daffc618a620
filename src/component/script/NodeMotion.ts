import { clock } from '../../clock/clock'
import { Component } from '../../engine/component'
import { pinpon } from '../../runtime/ImageRunTime'

/** Ms in which a hint comes and goes. */
const FADE = 300

/** Has a hint come and go, and breathe meanwhile. Whether it is seen, and how large it is, is its own business. */
export class NodeMotion extends Component {
  /** Any true value: it begins by itself. */
  mStart: string | boolean = false
  mShowTime = 2000
  /** Without it the hint stays. */
  mHideTime = 0
  /** For one way from the largest to the smallest. */
  mScaleTime = 500
  mScaleMin = 0.95
  mScaleMax = 1.05
  private begun: number | undefined

  start() {
    if (this.begun !== undefined) return
    this.begun = clock.time
    this.update()
  }

  stop() {
    this.begun = undefined
  }

  protected override awake() {
    if (this.mStart) this.start()
  }

  protected override update() {
    if (this.begun === undefined) return
    const passed = clock.time - this.begun
    const { owner, mShowTime, mHideTime } = this
    if (mHideTime > 0) {
      owner.alpha = alphaAt(passed % (mShowTime + mHideTime), mShowTime)
      owner.visible = owner.alpha !== 0
    }
    if (owner.visible) owner.scale(pinpon(this.mScaleMax, this.mScaleMin, this.mScaleTime, passed))
  }
}

function alphaAt(time: number, shown: number): number {
  if (time < FADE) return time / FADE
  return time <= shown ? 1 : Math.max(0, 1 - (time - shown) / FADE)
}
