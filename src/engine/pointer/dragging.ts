import { Point } from 'pixi.js'
import { clock } from '../../clock/clock'
import { quadOut } from '../ease'
import type { Node } from '../node'
import { type Tween, tween } from '../tween'
import { Pointing } from './pointing'
import type { Area } from './touch_area'

export interface DragOptions {
  /** Jumps to the pointer with its centre; otherwise it keeps the offset at which it was taken. */
  center?: boolean
  /** Where its `x` and `y` may go. */
  area?: Area
  /** Whether it glides on when the finger leaves it. */
  inertia?: boolean
  /** So far it may be pulled out of its area; it springs back when it is let go. */
  elastic?: number
}

/** Ms that a gliding node takes to stop, and one beyond its area to come back. */
const GLIDE = 400
const RETURN = 100

/** The nodes that follow the pointer. */
export class Dragging {
  private readonly held = new Map<Node, Drag>()
  /** Those that were let go; weak, as a node may be destroyed while it glides. */
  private readonly free = new WeakMap<Node, Drag>()

  start(node: Node, x: number, y: number, options: DragOptions) {
    this.stop(node)
    if (!node.destroyed) this.held.set(node, new Drag(node, x, y, options))
  }

  /** It stays where it is, also if it was gliding. */
  stop(node: Node) {
    this.free.get(node)?.stop()
    this.held.delete(node)
  }

  follow(x: number, y: number, native: PointerEvent) {
    // A listener may end the drag of the next one.
    for (const [node, drag] of [...this.held]) if (this.held.get(node) === drag) drag.follow(x, y, native)
  }

  /** The finger left: they come to rest, or go back to where it took them. */
  letGo(isCancelled: boolean) {
    const drags = [...this.held]
    this.held.clear()
    for (const [node, drag] of drags) {
      if (node.destroyed) continue
      this.free.set(node, drag)
      if (isCancelled) drag.goBack()
      else drag.letGo()
    }
  }
}

/** One node that follows the pointer, or comes to rest after it. */
class Drag {
  private begun = false
  private readonly from: Spot
  private offset: Spot
  private glide: Tween | undefined
  /** Where it was during the last few ticks, for its speed. */
  private trail: (Spot & { time: number })[] = []

  constructor(
    private readonly node: Node,
    x: number,
    y: number,
    private readonly options: DragOptions,
  ) {
    const at = this.pointer(x, y)
    this.from = { x: node.x, y: node.y }
    this.offset = { x: node.x - at.x, y: node.y - at.y }
    if (options.center) this.place(x, y)
  }

  follow(x: number, y: number, native: PointerEvent) {
    const { node } = this
    if (node.destroyed) return
    this.place(x, y)
    if (!this.begun) node.event('dragstart', new Pointing('dragstart', node, x, y, native))
    this.begun = true
    node.event('dragmove', new Pointing('dragmove', node, x, y, native))
  }

  /** Glides on and springs back if it may, then rests. */
  letGo() {
    const { node, options } = this
    // A listener of the release may have put it elsewhere: there it stays.
    if (!options.inertia && !options.elastic) return this.rest()
    const speed = options.inertia ? this.speed() : { x: 0, y: 0 }
    // This far it gets if it slows down evenly.
    const end = { x: node.x + (speed.x * GLIDE) / 2, y: node.y + (speed.y * GLIDE) / 2 }
    this.glideTo(this.limited(end, options.elastic), GLIDE, () => {
      this.glideTo(this.limited(node), RETURN, () => this.rest())
    })
  }

  goBack() {
    this.glideTo(this.from, RETURN, () => this.rest())
  }

  stop() {
    this.glide?.stop()
  }

  private rest() {
    if (this.begun) this.node.event('dragend')
  }

  private glideTo(to: Spot, ms: number, done: () => void) {
    const { node } = this
    if (to.x === node.x && to.y === node.y) done()
    else this.glide = tween(node, to, ms, { ease: quadOut, done })
  }

  private place(x: number, y: number) {
    const { node, options } = this
    const at = this.pointer(x, y)
    // Measured each time, as a press may still be scaling it.
    const offset = options.center ? fromCenter(node) : this.offset
    const to = this.limited({ x: at.x + offset.x, y: at.y + offset.y }, options.elastic)
    node.pos(to.x, to.y)
    this.trail = [...this.recent(), { x: to.x, y: to.y, time: clock.time }]
  }

  private pointer(x: number, y: number): Spot {
    return this.node.parent?.fromStage(x, y) ?? { x, y }
  }

  private limited({ x, y }: Spot, give = 0): Spot {
    const { area } = this.options
    if (!area) return { x, y }
    return { x: clamp(x, area.x, area.width, give), y: clamp(y, area.y, area.height, give) }
  }

  private recent() {
    return this.trail.filter(({ time }) => clock.time - time < 120)
  }

  private speed(): Spot {
    const [first] = this.recent()
    if (!first) return { x: 0, y: 0 }
    const ms = Math.max(clock.time - first.time, 1000 / clock.rate)
    return { x: (this.node.x - first.x) / ms, y: (this.node.y - first.y) / ms }
  }
}

interface Spot {
  x: number
  y: number
}

/** From a node's middle to the point that `x` and `y` place. */
function fromCenter(node: Node): Spot {
  node.view.updateLocalTransform()
  const middle = node.view.localTransform.apply(new Point(node.width / 2, node.height / 2))
  return { x: node.x - middle.x, y: node.y - middle.y }
}

function clamp(value: number, from: number, length: number, give: number): number {
  return Math.min(Math.max(value, from - give), from + length + give)
}
