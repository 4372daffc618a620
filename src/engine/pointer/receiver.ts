import { clock } from '../../clock/clock'
import { SLIP } from './dispatcher'
import { REACH } from './taps'

/** What a finger or mouse does, in points of the stage. Between a press and its end there is no other. */
export interface Hand {
  press(x: number, y: number, native: PointerEvent): void
  /** Also without a press, from a mouse. */
  move(x: number, y: number, native: PointerEvent): void
  release(x: number, y: number, native: PointerEvent): void
  /** The system took the finger away, or it gives way to another one: the press ends, and nothing was tapped. */
  cancel(native: PointerEvent): void
  /** The pointer left the window; a press may go on outside. */
  leave(native: PointerEvent): void
  wheel(x: number, y: number, native: WheelEvent): void
}

/** What is down. */
interface Finger {
  down: PointerEvent
  since: number
  /** So far it has been from where it came down, in pixels of the window. */
  way: number
}

/** Ms after which a finger that is down rests, and taps nothing when another one comes. */
const TAP = 400
/** What comes down within so many ms is one hand: a palm is no drum. */
const PALM = 60

interface Place {
  /** Holds the canvas and what lies over it. What lies there and wants its taps for itself stops their events. */
  surface: HTMLElement
  pointAt(clientX: number, clientY: number): { x: number; y: number }
}

/**
 * Turns the browser's pointer events into those of one hand. While a finger draws something, others don't exist; but one
 * that only holds the device, or is about to be lifted, gives way to the next.
 */
export class Receiver {
  private finger: Finger | undefined
  private ending = new AbortController()

  constructor(
    private readonly place: Place,
    private readonly hand: Hand,
  ) {}

  open() {
    this.ending = new AbortController()
    const { signal } = this.ending
    const { surface } = this.place
    surface.addEventListener('pointerdown', this.down, { signal })
    surface.addEventListener('pointerleave', this.leave, { signal })
    surface.addEventListener('wheel', this.wheel, { signal, passive: false })
    surface.addEventListener('contextmenu', this.menu, { signal })
    // A mouse may be released outside of the surface, even outside of the window.
    addEventListener('pointermove', this.move, { signal })
    addEventListener('pointerup', this.up, { signal })
    addEventListener('pointercancel', this.cancel, { signal })
  }

  close() {
    this.ending.abort()
    this.finger = undefined
  }

  private readonly down = (event: PointerEvent) => {
    if (event.button > 0) return
    const { finger } = this
    if (finger) {
      const end = endOf(finger, event)
      if (!end) return
      if (end === 'release') this.call('release', finger.down)
      else this.hand.cancel(event)
    }
    this.finger = { down: event, since: clock.at(event), way: 0 }
    this.call('press', event)
  }

  private readonly move = (event: PointerEvent) => {
    const { finger } = this
    const isPressed = event.buttons % 2 === 1
    if (!this.isHeld(event)) {
      // A mouse that only passes over.
      if (!finger && !isPressed && this.place.surface.contains(event.target as Element)) this.call('move', event)
      return
    }
    // Of a mouse with two buttons down, this tells which one was lifted; or its end was lost outside of the window.
    if (event.pointerType === 'mouse' && !isPressed) return this.up(event)
    const { down } = finger!
    finger!.way = Math.max(finger!.way, Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY))
    this.call('move', event)
  }

  private readonly up = (event: PointerEvent) => {
    if (!this.isHeld(event)) return
    this.finger = undefined
    this.call('release', event)
  }

  private readonly cancel = (event: PointerEvent) => {
    if (!this.isHeld(event)) return
    this.finger = undefined
    this.hand.cancel(event)
  }

  private readonly leave = (event: PointerEvent) => {
    // A lifted finger "leaves" too, after its release.
    const isOver = !this.finger && event.pointerType !== 'touch'
    if (isOver || this.isHeld(event)) this.hand.leave(event)
  }

  private readonly wheel = (event: WheelEvent) => {
    // The page around the client must not scroll along.
    event.preventDefault()
    const { x, y } = this.place.pointAt(event.clientX, event.clientY)
    this.hand.wheel(x, y, event)
  }

  private readonly menu = (event: Event) => {
    // A long press must not open the browser's menu on the canvas; text fields keep theirs.
    if (event.target instanceof HTMLCanvasElement) event.preventDefault()
  }

  private call(what: 'press' | 'move' | 'release', event: PointerEvent) {
    const { x, y } = this.place.pointAt(event.clientX, event.clientY)
    this.hand[what](x, y, event)
  }

  private isHeld({ pointerId }: PointerEvent): boolean {
    return this.finger?.down.pointerId === pointerId
  }
}

/** How a finger ends when another one comes; if it doesn't, the other one doesn't exist. */
function endOf({ down, since, way }: Finger, next: PointerEvent): 'release' | 'cancel' | undefined {
  const isSameKind = next.pointerType === down.pointerType
  // Its own end never came, because a native window opened under it, say.
  if (next.pointerId === down.pointerId || (next.isPrimary && isSameKind)) return 'cancel'
  // The hand that holds a pen lies on the glass, too.
  if (!isSameKind && next.pointerType === 'pen') return 'cancel'
  const ms = clock.at(next) - since
  if (down.pointerType === 'pen' || way >= REACH || ms < PALM) return
  // Who types with two thumbs puts one down before the other is up.
  return way <= SLIP && ms < TAP ? 'release' : 'cancel'
}
