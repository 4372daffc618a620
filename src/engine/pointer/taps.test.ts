import { expect, test } from 'vitest'
import { type Ground, Taps } from './taps'

const [BEFORE, CAME] = [-5000, 100]
const page = (seenSince = BEFORE, isThere = true): Ground => ({ onStage: isThere, visible: true, seenSince })
const home = page()
const drum = (gap: number, count = 16) => Array.from({ length: count }, (_, i) => gap * (i + 1))

/** The first tap is at 0, on the home. All others are for `ground`; the result says which of them count. */
test.each<[string, Ground, times: number[], counted: number[], final: number[], away?: number]>([
  ['quick taps on one page', home, [100, 200, 300], [100, 200, 300], [100]],
  ['quick taps on another that was there', page(), [100, 200], [100, 200], [100]],
  ['a double tap that opens a page', page(CAME), [300], [], []],
  ['drumming on a page that came', page(CAME), drum(300), [], []],
  ['slow drumming', page(CAME), drum(800, 15), drum(800, 15), []],
  ['whoever insists', page(CAME), drum(500, 18), drum(500, 18), [8000]],
  ['whoever insists slowly', page(CAME), drum(800, 17), drum(800, 17), [12_800]],
  ['drumming that stops', page(CAME), [300, 600, 1000, 1900], [1000, 1900], [1900]],
  ['whoever looks', page(CAME), [500, 1400], [500, 1400], [1400]],
  ['a second tap soon after a page that came late', page(3000), [3300, 3700, 4600], [3700, 4600], [4600]],
  ['a tap elsewhere', page(CAME), [500], [500], [500], 50],
  ['a tap elsewhere on what has just come', page(CAME), [300, 600, 1600], [300, 600, 1600], [1600], 50],
])('%s', (_, ground, times, counted, final, away = 0) => {
  const heard = (final?: object) => {
    const taps = new Taps()
    taps.take({ x: 0, y: 0, at: 0, ground: home })
    return times.filter((at) => taps.take({ x: 20 + away, y: 0, at, ground, final }))
  }
  expect([heard(), heard({})]).toEqual([counted, final])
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
    expect([300, 700, 900].map((at) => tap(at, below))).toEqual([false, true, true])
  }
})

test('slow drumming doesn’t reach what can’t be undone, whatever else it hits of a page, and does nothing twice', () => {
  const [came, buy] = [page(CAME), {}]
  const heard = (...drummed: [at: number, ground: Ground, final?: object][]) => {
    const taps = new Taps()
    return drummed.filter(([at, ground, final]) => taps.take({ x: 0, y: 0, at, ground, final })).map(([at]) => at)
  }
  expect(heard([0, home], [500, came], [1000, came, buy], [1500, came], [2400, came, buy])).toEqual([
    0, 500, 1500, 2400,
  ])
  // A window thanks for it, and a tap closes that.
  expect(heard([0, home, buy], [800, page(CAME)], [1600, home, buy], [2400, home, buy], [3300, home, buy])).toEqual([
    0, 800, 3300,
  ])
})

test('whoever has swiped means what lies there', () => {
  const taps = new Taps()
  taps.take({ x: 0, y: 0, at: 0, ground: home })
  taps.swiped()
  expect(taps.take({ x: 0, y: 0, at: 700, ground: page(300), final: {} })).toBe(true)
})
