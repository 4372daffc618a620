import type { Voice } from './voice'

/**
 * The music channel. Music and stories last minutes: decoded as a whole, one of them would fill a cheap tablet's
 * memory. So they stream through an element of the browser, always the same: some browsers unlock each by itself.
 */
export class Stream implements Voice {
  private readonly element = new Audio()

  get length(): number {
    return this.element.duration
  }

  get volume(): number {
    return this.element.volume
  }
  set volume(value: number) {
    this.element.volume = Math.min(1, Math.max(0, value))
  }

  set muted(value: boolean) {
    this.element.muted = value
  }

  /** Brings music in place of the present one; tells whether it can be played. */
  open(address: string): Promise<boolean> {
    return arrival(this.element, address)
  }

  sing(from: number, loop: boolean) {
    const { element } = this
    element.loop = loop
    // After a pause it stands there already, and a jump could be heard.
    if (!from || Math.abs(element.currentTime - from) > 0.3) element.currentTime = from
    this.play()
  }

  hush() {
    this.element.pause()
  }

  /** Ends the music and its download. */
  close() {
    this.hush()
    this.element.removeAttribute('src')
    this.element.load()
  }

  /** Call during a touch: some browsers let an element sound only if it was first told to then. */
  unlock() {
    if (!this.element.paused) return
    this.play()
    this.hush()
  }

  private play() {
    this.element.play().catch(() => {
      // Not allowed, or stopped before it began. The clock knows when the music is over all the same.
    })
  }
}

/** Whether the browser can play a long sound from this address. What it reads for that, it keeps for a while. */
export function reach(address: string): Promise<boolean> {
  return arrival(new Audio(), address)
}

function arrival(element: HTMLAudioElement, address: string): Promise<boolean> {
  return new Promise((resolve) => {
    element.onloadedmetadata = () => resolve(true)
    element.onerror = () => resolve(false)
    element.preload = 'auto'
    element.src = address
  })
}
