/*
 * Checks when a page's frame rate is measured, logged and reported, on a clock that the tests move
 * by hand. They open pages with the tool and let time pass; the log then shows which measurements
 * were finished, and the collector's messages which of them were slow.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { start } from '../../terrok/testing/start'
import { CFpsTool } from './CFpsTool'

const tool = CFpsTool.instance()
const TICK = 1000 / clock.rate

let host: FakeHost
const reports = () => host.heard('alilogdata_statistics')
const rates = () => JSON.stringify(host.heard('action_log')).match(/=\S+帧率 = \d+/g) ?? []

beforeEach(async () => {
  host = (await start()).host
})
afterEach(() => {
  // The clock is shared, so a slowed one would carry over into the next test.
  clock.speed = 1
})

/** Lets time pass on a device that takes `ms` for a frame. */
function run(frames: number, ms: number) {
  // One tick is one counted frame; the speed stretches it to `ms` of clock time.
  clock.speed = ms / TICK
  for (let i = 0; i < frames; i++) clock.advance(TICK)
}

// A window ends with the first frame at 1000 ms or later. Both slow rows need 25 frames: 25 in
// 1040 ms is 24.04, rounded to 24 and reported; 25 in 1020 ms is 24.51, rounded to 25 and only
// logged.
test.each([
  ['25 frames in 1040 ms', 41.6, 24],
  ['24.5 frames a second, rounded up', 40.8, undefined],
  ['frames on time', TICK, undefined],
])('%s', (_, ms, reported) => {
  tool.startToMonitorFps('首页')
  clock.advance(2000)
  run(100, ms)
  expect(reports()).toEqual(reported ? [{ param: { page: '首页', fps: reported, event: 'fps_module' } }] : [])
  expect(rates()).toHaveLength(1)
  expect(clock.count).toBe(0)
})

test('a page that closes early is not measured, and another begins anew', () => {
  tool.startToMonitorFps('登录注册页')
  clock.advance(1900)
  tool.stopToMonitorFps()
  clock.advance(5000)
  tool.startToMonitorFps('登录注册页')
  // Settled after 2000 ms, the page has been measured for 500 ms when the next one drops its
  // count.
  clock.advance(2500)
  tool.startToMonitorFps('首页')
  clock.advance(1900)
  expect(rates()).toEqual([])
  clock.advance(2000)
  expect(rates()).toEqual(['============首页模块帧率 = 30'])
})
