import { clock } from '../clock/clock'
import type { Owner } from '../clock/timers'
import type { Node } from '../engine/node'
import { Image } from '../engine/nodes/image'
import { stopTweens, tween } from '../engine/tween'
import { getLogger } from '../terrok/log/logger'
import { CZinnyBox } from './CZinnyBox'

/** A hand that shows what to do: it slides to a target, rests there, jumps back and slides again. */
export class guideFingerRuntime extends CZinnyBox {
  private isLoop = false
  private isLoopGuidePos = false
  private currentPos = { x: 0, y: 0 }
  private rested = () => {}

  constructor() {
    super()
    this.on('display', this, () => getLogger().debug('手势指引初始化完毕!'))
  }

  /**
   * Slides to where the target is now. Then it calls `callback` on `caller`, after `delay` ms of rest, and goes on as
   * `setIsLoopGuidePos` and `setIsLoop` say.
   */
  tweenToTarget(
    target: Node | undefined,
    duration = 0,
    caller?: Owner,
    callback?: (...args: never[]) => void,
    delay = 0,
    ...args: unknown[]
  ) {
    const place = target && this.placeOf(target)
    if (!place) return
    clock.clear(this, this.goOn)
    this.rested = () => {
      if (caller && !caller.destroyed) callback?.apply(caller, args as never[])
      if (this.isLoopGuidePos) this.resetPos()
      if (this.isLoop) this.tweenToTarget(target, duration, caller, callback, delay, ...args)
    }
    const done = () => (caller && callback && delay ? clock.once(delay, this, this.goOn) : this.rested())
    tween<guideFingerRuntime>(this, place, duration || 2000, { done })
  }

  /** Whether it slides again after each slide. */
  setIsLoop(value: boolean) {
    this.isLoop = value
  }

  /** Whether it jumps back after each slide. */
  setIsLoopGuidePos(value: boolean) {
    this.isLoopGuidePos = value
  }

  /** Where it jumps back to; its parent's corner until this is told. */
  setCurrentPos({ x, y }: { x: number; y: number }) {
    this.currentPos = { x, y }
  }

  /** Jumps back. */
  resetPos() {
    this.pos(this.currentPos.x, this.currentPos.y)
  }

  setAlpha(value: number, duration = 0) {
    tween<guideFingerRuntime>(this, { alpha: Math.max(0, Math.min(value, 1)) }, duration || 1000)
  }

  /** Swaps the pictures of its first two children, such as an open and a pointing hand. */
  cutShow() {
    const [first, second] = this.children
    if (!(first instanceof Image && second instanceof Image)) return getLogger().debug('无图片,返回')
    const { skin } = first
    first.skin = second.skin
    second.skin = skin
  }

  /** Stops and hides it. */
  clearTween() {
    stopTweens(this)
    clock.clear(this, this.goOn)
    this.visible = false
  }

  /** Ends the hint: the child has understood. */
  closeSelf() {
    this.clearTween()
    this.removeSelf()
    clock.clearAll(this)
  }

  private readonly goOn = () => this.rested()

  private placeOf(target: Node): { x: number; y: number } | undefined {
    const { parent } = this
    if (!parent || !target.parent) return undefined
    if (parent === target.parent) return { x: target.x, y: target.y }
    const { x, y } = target.parent.toStage(target.x, target.y)
    return parent.fromStage(x, y)
  }
}
