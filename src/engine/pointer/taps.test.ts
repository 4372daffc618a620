/*
 * Feeds timed taps into fresh `Taps` objects and compares which of them count, for ordinary
 * targets and for `final` ones. The times are passed in, so nothing has to wait. `take` also
 * records its tap, so the order of calls decides the results.
 */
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
  ['tapping each second on what has come', page(CAME), drum(1000, 15), drum(1000, 15), [1000]],
  ['tapping each second for what comes late', page(2500), drum(1000, 15), drum(1000, 15).slice(2), []],
  ['whoever taps again after a tap in vain', page(CAME), [700, 1700], [700, 1700], [1700]],
  ['whoever insists', page(CAME), drum(500, 18), drum(500, 18), [8000]],
  ['whoever insists slowly', page(CAME), drum(800, 17), drum(800, 17), [12_800]],
  ['drumming that stops', page(CAME), [300, 600, 1000, 2300], [1000, 2300], [2300]],
  ['whoever looks', page(CAME), [1300], [1300], [1300]],
  ['a second tap soon after a page that came late', page(3000), [3300, 3700, 5000], [3700, 5000], [5000]],
  ['a tap elsewhere', page(CAME), [500], [500], [500], 50],
  ['a tap elsewhere on what has just come', page(CAME), [300, 600, 1900], [300, 600, 1900], [1900], 50],
])('%s', (_, ground, times, counted, final, away = 0) => {
  // The later taps share one `final`, so once it has counted, the next needs 1300 ms of rest.
  // Insisting each 500 ms succeeds at 8000: fifteen vain taps lie behind it, the first 7500 ms
  // ago.
  const heard = (final?: object) => {
    const taps = new Taps()
    taps.take({ x: 0, y: 0, at: 0, ground: home })
    // 20 is within the 44 pixels of one place; with `away` at 50 it becomes 70, and the first tap
    // has no say.
    return times.filter((at) => taps.take({ x: 20 + away, y: 0, at, ground, final }))
  }
  expect([heard(), heard({})]).toEqual([counted, final])
})

test.each([
  ['lay beneath a page that has gone', 'closes', [700, 900, 2200]],
  ['asks something else now', 'changes', [700, 900, 2200]],
  ['has moved into the place of a row', 'moves', [2200]],
])('what %s is new as well', (_, leave, counted) => {
  const taps = new Taps()
  const tap = (at: number, ground: Ground) => taps.take({ x: 0, y: 0, at, ground, path: [ground] })
  const window = { ...page(), onStage: true }
  tap(0, window)
  // The recorded tap refers to this same object, so it no longer counts as heard: 300 fails, and
  // 700 passes after 400 ms without a tap.
  if (leave === 'closes') window.onStage = false
  else if (leave === 'changes') taps.replaced()
  else taps.replaced(window)
  const below = leave === 'closes' ? home : window
  // Each path holds its ground, so `replaced(window)` makes these taps a row's, which need 1300 ms
  // of rest: only 900 to 2200 is that long.
  expect([300, 700, 900, 2200].filter((at) => tap(at, below))).toEqual(counted)
})

test('slow drumming doesn’t reach what can’t be undone, whatever else it hits of a page, and does nothing twice', () => {
  const [came, buy] = [page(CAME), {}]
  const heard = (...drummed: [at: number, ground: Ground, final?: object][]) => {
    const taps = new Taps()
    return drummed.filter(([at, ground, final]) => taps.take({ x: 0, y: 0, at, ground, final })).map(([at]) => at)
  }
  // At 1000 the page hears taps already, but `buy` needs 900 ms since the last one and gets 500.
  expect(heard([0, home], [500, came], [1000, came, buy], [1500, came], [2800, came, buy])).toEqual([
    0, 500, 1500, 2800,
  ])
  // A window thanks for it, and a tap closes that.
  expect(heard([0, home, buy], [800, page(CAME)], [1600, home, buy], [2400, home, buy], [3700, home, buy])).toEqual([
    0, 800, 3700,
  ])
  // One tap slips off the button.
  expect(heard([0, home, buy], [300, home, buy], [600, home], [900, home, buy], [1200, home, buy])).toEqual([0, 600])
})

test('whoever has swiped means what lies there', () => {
  const taps = new Taps()
  taps.take({ x: 0, y: 0, at: 0, ground: home })
  taps.swiped()
  // In view for 400 ms, it passes the 350 asked here; with the tap at 0 still in the drum it would
  // need 900.
  expect(taps.take({ x: 0, y: 0, at: 700, ground: page(300), final: {} })).toBe(true)
})
