import { clock } from '../../clock/clock'
import { Emitter } from '../emitter'
import type { Node } from '../node'
import type { Stage } from '../stage'
import { aimAt, groundOf, pathOf } from './aim'
import { Cursor } from './cursor'
import { Dispatcher } from './dispatcher'
import { Dragging, type DragOptions } from './dragging'
import { type Hand, Receiver } from './receiver'
import { REACH, type Tap, taps } from './taps'

/** For what follows the finger wherever it goes, such as a scrolling panel: no listener can stop these. */
interface PointerEvents {
  move: [x: number, y: number]
  /**
   * The finger was lifted; after the nodes heard of it. If it was cancelled instead, nothing is dropped: what it held
   * goes back.
   */
  up: [isCancelled: boolean]
}

interface Press extends Tap {
  path: readonly Node[]
}

/** The stage's one pointer: a finger, or the mouse. */
export class Pointer extends Emitter<PointerEvents> implements Hand {
  /** Where it is or last was, on the stage. */
  x = 0
  y = 0
  private readonly receiver: Receiver
  private readonly dispatcher: Dispatcher
  private readonly dragging = new Dragging()
  private readonly cursor: Cursor
  private down: Press | undefined

  constructor(private readonly stage: Stage) {
    super()
    this.receiver = new Receiver(stage, this)
    this.dispatcher = new Dispatcher(stage)
    this.cursor = new Cursor(stage)
  }

  /** The present press won't end in a click. What scrolls calls it once it has moved by more than `slip`. */
  noClick() {
    this.dispatcher.noClick()
  }

  /** So far a finger may slip and still taps. */
  get slip(): number {
    return this.dispatcher.slip
  }

  /** Whether a tap there would count at this moment. */
  counts(x: number, y: number): boolean {
    return taps.counts(this.tapAt(x, y, aimAt(this.stage, x, y).node))
  }

  /** Whether a `final` node, or a row that has just come, doesn't hear taps yet, because the last one was there. */
  isAsleep(node: Node): boolean {
    // Nearly always so, and told at once.
    if (taps.isResting) return false
    // Whoever drums taps on where the finger is, whoever looks in the middle.
    const middle = node.toStage(node.width / 2, node.height / 2)
    const places = node.isHit(this.x, this.y) ? [this, middle] : [middle]
    return places.some(({ x, y }) => !taps.isMeant(this.tapAt(x, y, node)))
  }

  /** Whether the last tap was for something else on a node's own page: a tab, a filter, an arrow. */
  wasBeside(node: Node): boolean {
    const path = this.down?.path ?? []
    const page = path.find(({ coversTaps }) => coversTaps)
    return !!page && !path.includes(node) && pathOf({ node, deaf: false }).includes(page)
  }

  /** Lets a node follow the pointer until the finger leaves it or `stopDrag` is called. If that is cancelled, it goes back. */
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
    const hit = aimAt(this.stage, x, y)
    this.down = this.tapAt(x, y, hit.node, native)
    const counts = taps.take(this.down)
    taps.isTold = counts
    this.dispatcher.press(hit, counts, x, y, native)
    taps.isTold = false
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
    const { down, stage } = this
    if (down && Math.hypot(x * stage.zoom - down.x, y * stage.zoom - down.y) >= REACH) taps.swiped()
    taps.isTold = true
    this.dispatcher.release(x, y, native)
    taps.isTold = false
    this.end(false)
  }

  cancel(native: PointerEvent) {
    taps.cancelled()
    this.dispatcher.cancel(this.x, this.y, native)
    this.end(true)
  }

  leave(native: PointerEvent) {
    this.dispatcher.leave(this.x, this.y, native)
  }

  wheel(x: number, y: number, native: WheelEvent) {
    this.dispatcher.wheel(x, y, native)
  }

  private tapAt(x: number, y: number, node: Node, native?: PointerEvent): Press {
    const { zoom } = this.stage
    // What is deaf for a moment is still what the finger means.
    const path = pathOf({ node, deaf: false })
    const final = path.find((one) => one.final)
    return { x: x * zoom, y: y * zoom, at: clock.at(native), ground: groundOf(this.stage, path, !!final), final, path }
  }

  private end(isCancelled: boolean) {
    this.dragging.letGo(isCancelled)
    this.event('up', isCancelled)
  }

  private to(x: number, y: number) {
    this.x = x
    this.y = y
  }
}
