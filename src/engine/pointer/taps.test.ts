import { expect, test } from 'vitest'
import { type Ground, Taps } from './taps'

const [BEFORE, CAME] = [-5000, 100]
const page = (seenSince = BEFORE, isThere = true): Ground => ({ onStage: isThere, visible: true, seenSince })
const home = page()
const drum = (gap: number, count = 16) => Array.from({ length: count }, (_, i) => gap * (i + 1))

/** The first tap is at 0, on the home. All others are for `ground`; the result says which of them count. */
test.each<[string, Ground, times: number[], counted: number[], final: number[], away?: number]>([
  ['quick taps on one page', home, [100, 200, 300], [100, 200, 300], [100, 200, 300]],
  ['quick taps on another that was there', page(), [100, 200], [100, 200], [100, 200]],
  ['a double tap that opens a page', page(CAME), [300], [], []],
  ['drumming on a page that came', page(CAME), drum(300), [], []],
  ['slow drumming', page(CAME), drum(800), drum(800), []],
  ['drumming that stops', page(CAME), [300, 600, 1000, 1900], [1000, 1900], [1900]],
  ['whoever looks', page(CAME), [500, 1400], [500, 1400], [1400]],
  ['a second tap soon after a page that came late', page(3000), [3300, 3700, 4600], [3700, 4600], [4600]],
  ['a tap elsewhere', page(CAME), [300], [300], [300], 50],
])('%s', (_, ground, times, counted, final, away = 0) => {
  const heard = (isFinal: boolean) => {
    const taps = new Taps()
    taps.take({ x: 0, y: 0, at: 0, ground: home })
    return times.filter((at) => taps.take({ x: 20 + away, y: 0, at, ground, isFinal }))
  }
  expect([heard(false), heard(true)]).toEqual([counted, final])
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

test('slow drumming that hits other things of a page meanwhile still doesn’t reach what can’t be undone', () => {
  const taps = new Taps()
  const came = page(CAME)
  const tap = (at: number, ground: Ground, isFinal = false) => taps.take({ x: 0, y: 0, at, ground, isFinal })
  expect([tap(0, home), tap(500, came), tap(1000, came, true), tap(1500, came), tap(2400, came, true)]).toEqual([
    true,
    true,
    false,
    true,
    true,
  ])
})
