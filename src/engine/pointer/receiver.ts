import { clock } from '../../clock/clock'

/** What a finger or mouse does, in points of the stage. Between a press and its end there is no other. */
export interface Hand {
  press(x: number, y: number, native: PointerEvent): void
  /** Also without a press, from a mouse. */
  move(x: number, y: number, native: PointerEvent): void
  release(x: number, y: number, native: PointerEvent): void
  /** The system took the finger away: the press ends, and nothing was tapped. */
  cancel(native: PointerEvent): void
  /** The pointer left the window; a press may go on outside. */
  leave(native: PointerEvent): void
  wheel(x: number, y: number, native: WheelEvent): void
  /** Whether the finger draws something. */
  readonly draws: boolean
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
  private finger: number | undefined
  /** Where it came down, and when. */
  private first: PointerEvent | undefined
  private since = 0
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
    if (this.finger !== undefined) {
      // A palm is the first of its kind beside a pen.
      const isFirst = event.isPrimary && event.pointerType === this.first?.pointerType
      const isOther = event.pointerId !== this.finger && !isFirst
      const held = clock.at() - this.since
      if (isOther && (this.hand.draws || held < PALM)) return
      // Who types with two thumbs puts one down before the other is up.
      if (isOther && this.first && held < TAP) this.call('release', this.first)
      // It rests, or its end never came, because a native window opened under the finger, say.
      else this.hand.cancel(event)
    }
    this.finger = event.pointerId
    this.first = event
    this.since = clock.at()
    this.call('press', event)
  }

  private readonly move = (event: PointerEvent) => {
    const isPressed = event.buttons % 2 === 1
    const over = this.finger === undefined && !isPressed && this.place.surface.contains(event.target as Element)
    // Of a mouse with two buttons down, this tells which one was lifted; or its end was lost outside of the window.
    if (event.pointerId === this.finger && event.pointerType === 'mouse' && !isPressed) this.up(event)
    else if (over || event.pointerId === this.finger) this.call('move', event)
  }

  private readonly up = (event: PointerEvent) => {
    if (event.pointerId !== this.finger) return
    this.finger = undefined
    this.call('release', event)
  }

  private readonly cancel = (event: PointerEvent) => {
    if (event.pointerId !== this.finger) return
    this.finger = undefined
    this.hand.cancel(event)
  }

  private readonly leave = (event: PointerEvent) => {
    // A lifted finger "leaves" too, after its release.
    const lifted = event.pointerType === 'touch' && this.finger === undefined
    if (!lifted && (this.finger === undefined || event.pointerId === this.finger)) this.hand.leave(event)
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
}
