import { expect, test } from 'vitest'
import { type Ground, Taps } from './taps'

const [BEFORE, CAME] = [-5000, 100]
const page = (seenSince = BEFORE, isThere = true): Ground => ({ onStage: isThere, visible: true, seenSince })
const home = page()

/** The first tap is at 0, on the home. All others are for `ground`; the result says which of them count. */
test.each<[string, Ground, times: number[], counted: number[], away?: number]>([
  ['quick taps on one page', home, [100, 200, 300], [100, 200, 300]],
  ['quick taps on another that was there', page(), [100, 200], [100, 200]],
  ['drumming on a page that came', page(CAME), [200, 500, 800, 1100, 1800], []],
  ['ten slow taps', page(CAME), [800, 1600, 2400, 3200, 4000, 4800, 5600, 6400, 7200], []],
  ['drumming that stops', page(CAME), [300, 600, 1600], [1600]],
  ['a second tap soon after a page that came late', page(3000), [3700], []],
  ['a tap for a page that could be seen', page(CAME), [1000], [1000]],
  ['a tap elsewhere', page(CAME), [300], [300], 50],
  ['whoever insists', page(CAME), Array.from({ length: 20 }, (_, i) => 400 * (i + 1)), [7600, 8000]],
])('%s', (_, ground, times, counted, away = 0) => {
  const taps = new Taps()
  const tap = (at: number, ground: Ground, x: number) => taps.take({ x, y: 0, at, ground })
  tap(0, home, 0)
  expect(times.filter((at) => tap(at, ground, 20 + away))).toEqual(counted)
})

test('what lay beneath a page that has gone, or moved into the place of a row, is new as well', () => {
  for (const leave of ['closes', 'moves']) {
    const taps = new Taps()
    const tap = (at: number, ground: Ground) => taps.take({ x: 0, y: 0, at, ground })
    const window = { ...page(), onStage: true }
    tap(0, window)
    if (leave === 'closes') window.onStage = false
    else taps.replaced()
    const below = leave === 'closes' ? home : window
    expect([300, 700, 1800].map((at) => tap(at, below))).toEqual([false, false, true])
  }
})
