/*
 * Drives showVerdict with a bare object as figure and a clock moved by hand, and notes when solved
 * and done are called. Each row gives the moment the animation ends and the calls expected by
 * then.
 */
import { expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { showVerdict } from './show_verdict'

test.each<[string, number | undefined, boolean, string[]]>([
  ['at once', 0, true, ['solved 0', 'done 0']],
  ['in its time', 1900, true, ['solved 800', 'done 1900']],
  ['never', undefined, true, ['solved 800', 'done 5000']],
  ['never', undefined, false, ['done 5000']],
])('a companion that ends %s (%s ms) lets the game go on, once: right %s', (_, ms, isRight, heard) => {
  const told: string[] = []
  let passed = 0
  let stop: (() => void) | undefined
  const figure = {
    visible: false,
    addStopEvent: (_: object, fun: () => void) => (stop = fun),
    clearStopEvent: () => (stop = undefined),
    // With 0 the end comes inside play itself, so it is heard only if the listener was added
    // before.
    play: () => ms === 0 && stop?.(),
  }
  const tell = (what: string) => () => void told.push(`${what} ${passed}`)
  showVerdict(figure as never as QoSkeleton, isRight, tell('solved'), tell('done'))
  // Running far past 5000 would reveal a second done from the time limit.
  for (passed = 100; passed < 20_000; passed += 100) {
    clock.advance(100)
    if (passed === ms) stop?.()
  }
  expect([told, figure.visible]).toEqual([heard, false])
})
