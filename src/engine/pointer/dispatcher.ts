import type { NodeEvents } from '../events'
import type { Node } from '../node'
import type { Stage } from '../stage'
import { hitOn, pathOf } from './aim'
import type { Held, Hit } from './hit_test'
import { Pointing } from './pointing'

type Native = PointerEvent | WheelEvent

interface Press extends Held {
  target: Node
  /** It fell on a deaf node, or isn't meant: nobody but the stage hears of it. */
  deaf: boolean
  x: number
  y: number
  /** Becomes false when something scrolled. */
  clicks: boolean
}

/** So far a finger may slip and still taps, in pixels of the window. */
export const SLIP = 10

/**
 * Tells nodes what the pointer does to them: the node that is hit, then its parents up to the stage.
 *
 * The stage hears of every press, move and release, unless somebody stopped it. All others hear nothing of a tap on a
 * deaf node; what passes over one, or ends there, goes to its parents.
 */
export class Dispatcher {
  private held: Press | undefined
  /** What the pointer is over, the topmost first. */
  private over: Node[] = []
  private inside = true

  constructor(private readonly stage: Stage) {}

  /** So far a finger may slip, in pixels of the stage. */
  get slip(): number {
    return SLIP / this.stage.zoom
  }

  /** The nodes under the pointer, the topmost first. */
  get under(): readonly Node[] {
    return this.over
  }

  /** `counts`: whether it is meant for what it hits. What scrolls is grabbed all the same. */
  press(hit: Hit, counts: boolean, x: number, y: number, native: Native) {
    this.held = undefined
    const path = pathOf(hit)
    const deaf = hit.deaf || !counts
    this.enter(path, x, y, native)
    this.held = { target: hit.node, path, deaf, x, y, clicks: true, still: true }
    for (const node of path) this.raise('grab', [node], hit.node, x, y, native)
    this.raise('press', deaf ? [this.stage] : path, hit.node, x, y, native)
  }

  move(x: number, y: number, native: Native) {
    const { hit, path } = this.follow(x, y, native)
    this.raise('move', path, hit.node, x, y, native)
  }

  release(x: number, y: number, native: Native) {
    const { held } = this
    if (!held) return
    const { hit, path } = this.follow(x, y, native)
    this.held = undefined
    this.raise('release', held.deaf ? [this.stage] : path, hit.node, x, y, native)
    const clicked = held.clicks && !held.deaf && !hit.deaf && hit.node === held.target
    // A listener of the release may have taken it off the stage: then the page that the click was for is gone.
    if (clicked && hit.node.onStage) this.raise('click', path, hit.node, x, y, native)
    // A finger that was lifted is over nothing.
    if ((native as PointerEvent).pointerType === 'touch') this.enter([], x, y, native)
  }

  /** Ends a press without a tap. */
  cancel(x: number, y: number, native: Native) {
    const { held } = this
    if (!held) return
    this.held = undefined
    this.raise('cancel', held.deaf ? [this.stage] : [...held.path], held.target, x, y, native)
    this.enter([], x, y, native)
  }

  leave(x: number, y: number, native: Native) {
    this.enter([], x, y, native)
    if (!this.inside) return
    this.inside = false
    this.stage.event('leave')
  }

  wheel(x: number, y: number, native: WheelEvent) {
    const hit = hitOn(this.stage, x, y, this.held)
    this.raise('wheel', pathOf(hit), hit.node, x, y, native)
  }

  /** The present press won't end in a click. */
  noClick() {
    if (this.held) this.held.clicks = false
  }

  private follow(x: number, y: number, native: Native): { hit: Hit; path: Node[] } {
    const { held } = this
    if (held && Math.hypot(x - held.x, y - held.y) > this.slip) held.still = false
    const hit = hitOn(this.stage, x, y, this.held)
    const path = pathOf(hit)
    if (this.stage.covers(x, y)) this.enter(path, x, y, native)
    else this.leave(x, y, native)
    return { hit, path }
  }

  /** Tells nodes that the pointer came over them or left them; moving between children of a node is neither for it. */
  private enter(path: Node[], x: number, y: number, native: Native) {
    const left = this.over
    this.over = path
    if (path.length) this.inside = true
    const out = left.filter((node) => !path.includes(node))
    const over = path.filter((node) => !left.includes(node))
    if (out.length) this.raise('out', out, out[0], x, y, native)
    if (over.length) this.raise('over', over, over[0], x, y, native)
  }

  private raise(type: keyof NodeEvents, path: Node[], target: Node, x: number, y: number, native: Native) {
    const pointing = new Pointing(type, target, x, y, native)
    for (const node of path) {
      pointing.current = node
      try {
        node.event(type, pointing)
      } catch (error) {
        // The page above must still learn that a finger was lifted.
        console.error(error)
      }
      if (pointing.stopped) return
    }
  }
}
