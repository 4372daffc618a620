import { EVENT_MOUSE_DOWN, EVENT_MOUSE_UP } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'

/** Whoever moved further across wanted to draw the strip, not to tap. */
const MAX_X_MOVE = 210

/** Where the finger came down, for all of them. */
let lastX: number | undefined

/** Tells a tap from a finger that draws the strip. */
export class CTouchTool {
  constructor(private readonly view: Node) {
    view.on('press', view, this.pressed)
    view.on('release', view, (event) => this.isTap(event))
  }

  /** Calls back for taps alone. */
  on(button: Node, callback: (...args: never[]) => void, param?: unknown[]) {
    button.on('release', this.view, (event) => {
      const isTap = lastX !== undefined && this.isTap(event)
      if (isTap) callback.apply(this.view, (param ?? [event]) as never[])
    })
  }

  private readonly pressed = ({ x }: Pointing) => {
    lastX = x
    EventNotice.instance().Emit(EVENT_MOUSE_DOWN)
  }

  /** Whoever asks first hears it: one release counts once. */
  private isTap({ x }: Pointing): boolean {
    if (lastX === undefined) return false
    const distance = Math.abs(x - lastX)
    lastX = undefined
    if (distance <= MAX_X_MOVE) return true
    EventNotice.instance().Emit(EVENT_MOUSE_UP)
    return false
  }
}
