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
}

interface Place {
  /** Holds the canvas and what lies over it. What lies there and wants its taps for itself stops their events. */
  surface: HTMLElement
  pointAt(clientX: number, clientY: number): { x: number; y: number }
}

/** Turns the browser's pointer events into those of one hand: while a finger is down, others don't exist. */
export class Receiver {
  private finger: number | undefined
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
      if (event.pointerId !== this.finger && !event.isPrimary) return
      // The end of the last press never came, because a native window opened under the finger, say.
      this.hand.cancel(event)
    }
    this.finger = event.pointerId
    this.call('press', event)
  }

  private readonly move = (event: PointerEvent) => {
    const over = this.finger === undefined && this.place.surface.contains(event.target as Element)
    if (over || event.pointerId === this.finger) this.call('move', event)
  }

  private readonly up = (event: PointerEvent) => {
    if (event.pointerId !== this.finger || event.button > 0) return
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
