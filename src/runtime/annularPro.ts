import { clock } from '../clock/clock'
import { Drawing } from '../engine/nodes/shapes'

/** Straight up. */
const START = 270
/** Never quite a full circle. */
const FULL = START + 359.9
/** Degrees that it moves in each step of 100 ms. */
const SPEED = 10

/** A gauge that fills clockwise from the top: a sector that masks a ring. */
export class annularPro extends Drawing {
  private mAngle = START
  private target = START
  private growing = false

  /** Shows so many degrees at once. */
  initPie(value: number) {
    clock.clear(this, this.step)
    this.fill(START + value)
  }

  /** Grows (`bAdd`) or shrinks to so many degrees, in whole steps. */
  setValue(value: number, bAdd: boolean) {
    this.target = clamp(START + value)
    this.growing = bAdd
    clock.loop(100, this, this.step)
  }

  /** Degrees of a share of 1. */
  getAngle(value: number): number {
    return 360 * value
  }

  private readonly step = () => {
    const { mAngle, target, growing } = this
    if (growing ? mAngle >= target : mAngle <= target) clock.clear(this, this.step)
    else this.fill(clamp(mAngle + (growing ? SPEED : -SPEED)))
  }

  private fill(angle: number) {
    this.mAngle = angle
    const radius = this.width / 2
    this.clear().drawPie(radius, this.height / 2, radius, START, angle, { fillColor: '#FFFFFF' })
  }
}

const clamp = (angle: number) => Math.max(START, Math.min(angle, FULL))
