import type { Node } from '../node'
import type { Pointing } from '../pointer/pointing'
import { stage } from '../stage'
import type { Scroll } from './scroll'

/** A finger that moved less is still tapping. */
const TREMBLE = 4

export type Direction = 'x' | 'y'

/** All that the finger could scroll, the innermost first. Once one of them follows it, the others are out. */
const waiting = new Set<Drag>()

/** Lets a finger move a `Scroll` by a node that it comes down on. */
export class Drag {
  private x = 0
  private y = 0
  private way = 0
  private follows = false
  /** Pixels that the content moves for one of the finger's; a bar's thumb moves it further, and the other way. */
  private lever = 1

  constructor(
    private readonly node: Node,
    private readonly moved: () => Scroll,
    private readonly direction: () => Direction,
  ) {}

  get destroyed(): boolean {
    return this.node.destroyed
  }

  private get scroll(): Scroll {
    return this.moved()
  }

  /** The finger came down. */
  begin({ x, y }: Pointing, lever = 1) {
    this.x = x
    this.y = y
    this.way = 0
    this.follows = false
    this.lever = lever
    waiting.add(this)
    this.scroll.grab()
    stage.pointer.on('move', this, this.move)
    stage.pointer.on('up', this, this.end)
  }

  /** The finger left it, or something else follows the finger. */
  end() {
    if (!waiting.delete(this)) return
    stage.pointer.offOwner(this)
    this.scroll.letGo(this.lever === 1)
  }

  private move(x: number, y: number) {
    // The page may have made it deaf meanwhile, to scroll it itself.
    if (!this.node.hears) return this.end()
    if (!this.follows) {
      if (Drag.choose(x - this.x, y - this.y) !== this) return
      this.follows = true
      for (const other of [...waiting]) if (other !== this) other.end()
    }
    // In the node's own pixels, as it may be scaled.
    const from = this.node.fromStage(this.x, this.y)
    const to = this.node.fromStage(x, y)
    const axis = this.direction()
    const distance = to[axis] - from[axis]
    this.x = x
    this.y = y
    this.way += distance
    if (Math.abs(this.way) > stage.pointer.slip) stage.pointer.noClick()
    if (distance) this.scroll.pull(distance * this.lever)
  }

  /** Which of them follows a finger that has moved by so much: the innermost one that can go its way. */
  private static choose(dx: number, dy: number): Drag | undefined {
    const all = [...waiting]
    const rivals = all.some((drag) => drag.direction() !== all[0].direction())
    const ready = all.filter((drag) => {
      const [way, aside] = drag.direction() === 'x' ? [dx, dy] : [dy, dx]
      // A child's finger goes askew: that only matters where something else would scroll that way.
      return Math.abs(way) > TREMBLE && (!rivals || Math.abs(way) >= Math.abs(aside))
    })
    return ready.find(({ scroll }) => scroll.max > scroll.min) ?? ready.find(({ scroll }) => scroll.elasticDistance > 0)
  }
}
