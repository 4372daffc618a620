import { clock } from '../../../clock/clock'
import type { Panel } from '../../../engine/nodes/panel'
import type { Pointing } from '../../../engine/pointer/pointing'
import { stage } from '../../../engine/stage'
import { chain, stopTweens, tween } from '../../../engine/tween'

/** So long each picture is shown. */
const TURN = 3000
const MOVE = 500

/** Pictures side by side in a window, one at a time: they turn by themselves, and follow a finger. */
export class TurningStrip {
  /** The one that is shown, from 0. */
  index = 0
  private count = 0
  private pressedAt: number | undefined

  /** A swipe beyond `far` goes on to the next; `turned` hears of each new one when more of it is seen than of the old. */
  constructor(
    private readonly panel: Panel,
    private readonly far: number,
    private readonly turned: () => void,
  ) {
    panel.direction = 'x'
    panel.scroll.inertia = 0
    panel.scroll.wheelStep = 0
    panel.on('grab', this, this.press)
  }

  get destroyed(): boolean {
    return this.panel.destroyed
  }

  /** Shows so many pictures from the first one on. */
  start(count: number) {
    this.stop()
    this.count = count
    this.turned()
    this.turnOn()
  }

  /** Nothing turns any more, and the first picture is shown. */
  stop() {
    this.pressedAt = undefined
    clock.clear(this, this.turn)
    clock.clear(this, this.turned)
    stage.pointer.offOwner(this)
    stopTweens(this.panel)
    this.panel.scroll.stop()
    this.panel.scroll.value = 0
    this.panel.alpha = 1
    this.index = 0
    this.count = 0
  }

  private turnOn() {
    clock.clear(this, this.turn)
    if (this.count > 1) clock.loop(TURN, this, this.turn)
  }

  private turn() {
    if (this.index + 1 < this.count) return this.show(this.index + 1)
    const { panel } = this
    this.index = 0
    const toFirst = () => {
      panel.scroll.value = 0
      this.turned()
    }
    chain(panel, [
      [{ alpha: 0.2 }, MOVE, { done: toFirst }],
      [{ alpha: 1 }, MOVE],
    ])
  }

  private show(index: number) {
    this.index = index
    tween(this.panel.scroll, { value: index * this.panel.width }, MOVE)
    clock.once(MOVE / 2, this, this.turned)
  }

  private press({ x }: Pointing) {
    if (this.count < 2) return
    this.pressedAt = x
    clock.clear(this, this.turn)
    stopTweens(this.panel)
    this.panel.alpha = 1
    stage.pointer.offOwner(this)
    stage.pointer.on('up', this, this.release)
  }

  private release(isCancelled: boolean) {
    const { panel, pressedAt } = this
    stage.pointer.offOwner(this)
    this.pressedAt = undefined
    if (pressedAt === undefined || this.destroyed) return
    this.turnOn()
    if (isCancelled) return this.show(this.index)
    const way = panel.fromStage(pressedAt, 0).x - panel.fromStage(stage.pointer.x, 0).x
    if (!way) return
    const steps = Math.floor(Math.abs(way) / panel.width) + (Math.abs(way) > this.far ? 1 : 0)
    this.show(Math.max(0, Math.min(this.index + Math.sign(way) * steps, this.count - 1)))
  }
}
