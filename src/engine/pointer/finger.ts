import { clock } from '../../clock/clock'
import type { Node } from '../node'
import { stage } from '../stage'
import { taps } from './taps'

type Place = Node | { x: number; y: number }

/**
 * A finger for tests: real pointer events, at points of the stage or in the middle of a node. It looks before each tap,
 * but when it drums.
 */
export const finger = {
  press(at: Place, more?: PointerEventInit) {
    taps.forget()
    send('pointerdown', at, more)
  },
  move: (at: Place, more?: PointerEventInit) => send('pointermove', at, more),
  release: (at: Place, more?: PointerEventInit) => send('pointerup', at, more),
  cancel: () => send('pointercancel', { x: 0, y: 0 }),
  tap(at: Place) {
    finger.press(at)
    finger.release(at)
  },
  /** Taps on in one place. */
  drum(at: Place, times = 2, gap = 300) {
    finger.tap(at)
    for (let i = 1; i < times; i++) {
      clock.advance(gap)
      finger.again(at)
    }
  },
  /** Taps without a look at what is there now. */
  again(at: Place) {
    for (const type of ['pointerdown', 'pointerup']) send(type, at)
  },
  /** From one place to another in steps, as a finger does. */
  swipe(from: Place, to: Place, steps = 5) {
    const [a, b] = [spot(from), spot(to)]
    finger.press(a)
    for (let i = 1; i <= steps; i++)
      finger.move({ x: a.x + ((b.x - a.x) * i) / steps, y: a.y + ((b.y - a.y) * i) / steps })
    finger.release(b)
  },
}

function spot(at: Place): { x: number; y: number } {
  return 'toStage' in at ? at.toStage(at.width / 2, at.height / 2) : at
}

function send(type: string, at: Place, more?: PointerEventInit) {
  const { x, y } = spot(at)
  const place = stage.windowPoint(x, y)
  const init = { pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true, cancelable: true, ...more }
  stage.canvas.dispatchEvent(new PointerEvent(type, { clientX: place.x, clientY: place.y, ...init }))
}
