import { clock } from '../../clock/clock'
import { Emitter } from '../emitter'
import type { Node } from '../node'
import type { Stage } from '../stage'
import { Cursor } from './cursor'
import { Dispatcher } from './dispatcher'
import { Dragging, type DragOptions } from './dragging'
import { type Hand, Receiver } from './receiver'

/** For what follows the finger wherever it goes, such as a scrolling panel: no listener can stop these. */
interface PointerEvents {
  move: [x: number, y: number]
  /** The finger was lifted or taken away; after the nodes heard of it. */
  up: []
}

/** So soon, and so near, a second tap belongs to the first. */
const TWICE = { ms: 400, reach: 80 }
/** Ms that a page needs to be seen before a tap can be meant for it, and the longest pause of a child who drums. */
const NEW = { seen: 800, pause: 600 }

/** The stage's one pointer: a finger, or the mouse. */
export class Pointer extends Emitter<PointerEvents> implements Hand {
  /** Where it is or last was, on the stage. */
  x = 0
  y = 0
  /** The last press. */
  private last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, began: Number.NEGATIVE_INFINITY, isOver: false }
  /** When pages came onto the stage. */
  private readonly pages = new WeakMap<Node, number>()
  private readonly receiver: Receiver
  private readonly dispatcher: Dispatcher
  private readonly dragging = new Dragging()
  private readonly cursor: Cursor

  constructor(stage: Stage) {
    super()
    this.receiver = new Receiver(stage, this)
    this.dispatcher = new Dispatcher(stage)
    this.cursor = new Cursor(stage)
  }

  /** The present press won't end in a click. What scrolls calls it once it has moved by more than 10. */
  noClick() {
    this.dispatcher.noClick()
  }

  /** What the last press was for has closed or gone. Children tap twice, and don't mean what stands there now. */
  closed() {
    this.last.isOver = true
  }

  /** A page has come onto the stage, perhaps beneath a finger that taps on. */
  opened(page: Node) {
    this.pages.set(page, clock.now())
  }

  /** Lets a node follow the pointer until the finger leaves it or `stopDrag` is called. */
  startDrag(node: Node, options: DragOptions = {}) {
    this.dragging.start(node, this.x, this.y, options)
  }

  /** The node stays where it is. */
  stopDrag(node: Node) {
    this.dragging.stop(node)
  }

  /** A PC's cursor where no node names another: a CSS name, or the path of a picture. */
  setCursor(cursor: string) {
    this.cursor.set(cursor, this.dispatcher.under)
  }

  /** Called by the stage. */
  open() {
    this.receiver.open()
  }

  close() {
    this.receiver.close()
  }

  press(x: number, y: number, native: PointerEvent) {
    this.to(x, y)
    const { last } = this
    const at = clock.now()
    const pause = at - last.at
    if (Math.hypot(x - last.x, y - last.y) < TWICE.reach) {
      const came = this.cameAt(x, y)
      const isNew = came > last.began && (pause < NEW.pause || at - came < NEW.seen)
      if ((last.isOver && pause < TWICE.ms) || isNew) {
        // Whoever drums on goes on with the same series.
        last.at = at
        return
      }
    }
    this.last = { x, y, at, began: at, isOver: false }
    this.dispatcher.press(x, y, native)
    this.cursor.follow(this.dispatcher.under, native)
  }

  move(x: number, y: number, native: PointerEvent) {
    this.to(x, y)
    // Pages that correct a dragged node's place do so after this.
    this.dragging.follow(x, y, native)
    this.event('move', x, y)
    this.dispatcher.move(x, y, native)
    this.cursor.follow(this.dispatcher.under, native)
  }

  release(x: number, y: number, native: PointerEvent) {
    this.to(x, y)
    this.dispatcher.release(x, y, native)
    this.end()
  }

  cancel(native: PointerEvent) {
    this.dispatcher.cancel(this.x, this.y, native)
    this.end()
  }

  leave(native: PointerEvent) {
    this.dispatcher.leave(this.x, this.y, native)
  }

  wheel(x: number, y: number, native: WheelEvent) {
    this.dispatcher.wheel(x, y, native)
  }

  /** When the page came that a tap there would be for. */
  private cameAt(x: number, y: number): number {
    for (const node of this.dispatcher.at(x, y)) {
      const came = this.pages.get(node)
      if (came !== undefined) return came
    }
    return Number.NEGATIVE_INFINITY
  }

  private end() {
    this.dragging.letGo()
    this.event('up')
  }

  private to(x: number, y: number) {
    this.x = x
    this.y = y
  }
}
