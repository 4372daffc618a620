import { Howl, Howler } from 'howler'

const TOUCHES = ['touchend', 'click', 'keydown']

/** Most browsers keep a page silent until it was touched for the first time. */
export class Lock {
  open = false
  private watched = false

  constructor(
    /** Runs during each touch until one has opened it. */
    private readonly touched: () => void,
    private readonly opened: () => void,
  ) {}

  /** Call before the first sound. */
  watch() {
    if (this.watched) return
    this.watched = true
    // With its first sound the library chooses its audio context and waits for a touch. This one is never loaded.
    new Howl({ src: 'none', preload: false })
    const context: AudioContext | null = Howler.ctx
    if (!context) {
      this.open = true
      return
    }
    const tell = () => {
      if (this.open || context.state !== 'running') return
      this.open = true
      context.removeEventListener('statechange', tell)
      for (const type of TOUCHES) document.removeEventListener(type, this.touched, true)
      this.opened()
    }
    context.addEventListener('statechange', tell)
    for (const type of TOUCHES) {
      document.addEventListener(type, this.touched, true)
      document.addEventListener(type, this.wake, true)
    }
    // Some hosts allow sound from the start.
    this.wake()
    tell()
  }

  /** The system takes the sound away for a call or another app, and doesn't always give it back by itself. */
  readonly wake = () => {
    const context: AudioContext | null = Howler.ctx
    if (context && context.state !== 'running') context.resume()?.catch(() => {})
  }
}
