/*
 * Tests the clock and its timers without waiting for real time. A new `Clock` stands still, so
 * most tests move it with `advance`, which ticks 30 times a second, and compare what the callbacks
 * wrote to `log`. The last two start it and play the browser: they stub `requestAnimationFrame`
 * and `performance.now`, and hand over frames themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Clock } from './clock'

let clock: Clock
let log: string[]
const owner: { destroyed?: boolean } = {}
beforeEach(() => {
  clock = new Clock()
  log = []
  // The owner is shared by the tests, and one of them destroys it.
  owner.destroyed = undefined
})

test('a timer runs at its exact time, and the time of day moves along', () => {
  const start = clock.now()
  clock.once(1000, owner, () => log.push('once'))
  clock.advance(999)
  expect(log).toEqual([])
  clock.advance(1)
  expect(log).toEqual(['once'])
  expect(clock.now()).toBe(start + 1000)
  clock.advance(3_600_000)
  expect(log).toEqual(['once'])
  expect(clock.now()).toBe(start + 3_601_000)
})

test('the time of day leaps alone: what measures and what waits are not moved', () => {
  clock.once(1000, owner, () => log.push('once'))
  const [start, began] = [clock.now(), clock.at()]
  clock.leap(-86_400_000)
  clock.advance(999)
  // The time of day shows the leap plus the advance, -86,400,000 + 999, while the measured time is
  // 999 and the timer due at 1000 still waits.
  expect([clock.now() - start, clock.since(began), log]).toEqual([-86_399_001, 999, []])
})

// Ticks are 33.3 ms apart. A period of 50 runs at 66.7, 100, 166.7 and 200 ms: late by part of a
// tick, but still 20 times in a second, as the next beat is counted from the last beat and not
// from the run.
test.each([
  ['every period, without drift', 100, 1000, 10],
  ['at most once a tick', 1, 1000, 30],
  ['beats that fall between ticks', 50, 1000, 20],
])('a loop runs %s', (_, period, span, runs) => {
  let count = 0
  let passed = 0
  clock.loop(period, owner, (ms) => {
    count++
    passed += ms
  })
  clock.advance(span)
  expect(count).toBe(runs)
  expect(passed).toBeCloseTo(span)
})

test('a method is called on the owner of its timer', () => {
  const counter = {
    count: 0,
    up() {
      this.count++
    },
  }
  // Passed unbound: `this` is right because the clock calls it on the owner.
  clock.once(10, counter, counter.up)
  clock.advance(100)
  expect(counter.count).toBe(1)
})

test('the same function replaces its timer, a new closure adds one', () => {
  const same = () => log.push('same')
  clock.once(100, owner, same)
  clock.once(300, owner, same)
  clock.once(100, owner, () => log.push('other'))
  clock.advance(200)
  // Setting `same` again moved it from 100 to 300 ms.
  expect(log).toEqual(['other'])
  clock.advance(100)
  expect(log).toEqual(['other', 'same'])
})

test('timers end with their owner, and nothing stays behind', () => {
  clock.loop(10, owner, () => log.push('loop'))
  clock.onceTicks(2, owner, () => log.push('ticks'))
  clock.later(owner, () => log.push('later'))
  clock.clearAll(owner)
  clock.advance(500)
  owner.destroyed = true
  clock.once(10, owner, () => log.push('too late'))
  clock.advance(500)
  expect(log).toEqual([])
  expect(clock.count).toBe(0)
})

test('what is put off to the end of the tick runs once, after the timers', () => {
  const draw = () => log.push('draw')
  clock.loopTicks(1, owner, () => {
    log.push('tick')
    clock.later(owner, draw)
    clock.later(owner, draw)
  })
  clock.advance(1000 / 30)
  expect(log).toEqual(['tick', 'draw'])
})

test('a callback may clear others and itself, and one that throws stops nothing', () => {
  const victim = () => log.push('victim')
  const failing = () => {
    throw new Error('expected in this test')
  }
  clock.once(10, owner, failing)
  clock.loop(10, owner, function self() {
    log.push('self')
    clock.clear(owner, self)
    clock.clear(owner, victim)
  })
  // Due in the same tick as `self` and behind it in the queue, so it must be skipped although that
  // tick has already begun.
  clock.loop(10, owner, victim)
  clock.advance(200)
  expect(log).toEqual(['self'])
})

test('what begins before the first frame after the client was hidden has its whole time', () => {
  let draw = (_at: number) => {}
  vi.stubGlobal('requestAnimationFrame', (next: typeof draw) => (draw = next))
  const now = vi.spyOn(performance, 'now').mockReturnValue(0)
  clock.start()
  const ran = vi.fn()
  now.mockReturnValue(60_000)
  // No tick for 60 s, so `time` is the present, 60,000, and not the last tick at 0. The timer is
  // due at 75,000; counted from 0 it would have run in the first frame.
  const began = clock.time
  clock.once(15_000, {}, ran)
  draw(60_010)
  draw(74_000)
  expect([clock.time - began, ran.mock.calls]).toEqual([14_000, []])
  draw(75_010)
  expect(ran).toHaveBeenCalledOnce()
  // Busy for 700 ms, and the next frame is one that was due meanwhile.
  const passed: number[] = []
  now.mockReturnValue(75_710)
  clock.loopTicks(1, {}, (ms) => passed.push(ms))
  for (const at of [75_050, 75_750]) draw(at)
  // The loop was set at 75,710, so the frame of 75,050 gives 0 instead of -660, and the one of
  // 75,750 gives 40.
  expect(passed).toEqual([0, 40])
  vi.unstubAllGlobals()
  now.mockRestore()
})

test('between two ticks it tells the time as well, and when an event was that came late', () => {
  let draw = (_: number) => {}
  vi.stubGlobal('requestAnimationFrame', (next: typeof draw) => (draw = next))
  vi.stubGlobal('cancelAnimationFrame', () => {})
  const now = vi.spyOn(performance, 'now').mockReturnValue(5000)
  clock.start()
  draw(5040)
  now.mockReturnValue(5500)
  // The last tick was at 40, its frame drawn at 5040. At 5500 `time` stays 40, as 460 ms is no
  // long gap, while `at` gives 40 + 460. The event of 5200 came 300 ms late: 200. A stamp from
  // another time base lies in the future here and is ignored.
  const times = [clock.time, clock.at(), clock.at({ timeStamp: 5200 }), clock.at({ timeStamp: 1.7e12 })]
  expect(times).toEqual([40, 500, 200, 500])
  clock.stop()
  expect(clock.at()).toBe(40)
  vi.unstubAllGlobals()
  now.mockRestore()
})
