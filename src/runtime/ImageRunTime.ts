import { clock } from '../clock/clock'
import { sound } from '../engine/sound/sound'
import { CZinnyImage } from './CZinnyImage'
import { showHand } from './hand'
import { PressScale } from './press_scale'

/** So long after a release a button takes no taps: what it opens has come by then. */
const TAP_BLOCK = 1000

/** The button of nearly every page: a picture that grows under the finger. Tapped twice in a second, it clicks once. */
export class ImageRunTime extends CZinnyImage {
  private readonly pressing = new PressScale(this, 1.05, TAP_BLOCK)
  private mStartTime: number | undefined

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    showHand(this)
  }

  /** False: it neither grows nor keeps a second tap away. */
  get mCanScale(): boolean {
    return this.pressing.enabled
  }
  set mCanScale(value: boolean) {
    this.pressing.enabled = value
  }

  /** Breathes, so that the child looks at it. It stays as large as it is when this ends. */
  get motion(): boolean {
    return this.mStartTime !== undefined
  }
  set motion(value: boolean) {
    if (value === this.motion) return
    this.mStartTime = value ? clock.time : undefined
    if (value) clock.loopTicks(1, this, this.breathe)
    else clock.clear(this, this.breathe)
  }

  private readonly breathe = () => this.scale(pinpon(0.95, 1.05, 500, clock.time - this.mStartTime!))
}

/** Grows under the finger as `ImageRunTime` does, but every tap counts, and a mouse shows no hand. */
export class ImageNoCursirRunTime extends CZinnyImage {
  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    new PressScale(this)
  }
}

/** Grows under the finger as `ImageRunTime` does, with a sound at every tap. */
export class ImageSoundRunTime extends CZinnyImage {
  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    new PressScale(this)
    showHand(this)
    this.on('click', this, this.chirp)
  }

  private chirp() {
    sound.play('ql_sprite/sound/33_click_food.wav')
  }
}

/** Goes from `min` to `max` in `oneTime` ms, back in the same time, and so on. */
export function pinpon(min: number, max: number, oneTime: number, nowTime: number): number {
  const passed = nowTime % (2 * oneTime)
  return min + (max - min) * (passed <= oneTime ? passed / oneTime : 2 - passed / oneTime)
}
