/*
 * Checks which prizes the pop-up announces and which event follows each way of leaving it. Two
 * mock listeners stand for the next pop-up in the queue and for the opening of the playground.
 * Both outlive the single tests, so their calls are cleared before each.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_NEW_EVENT, EVENT_OPEN_RURIRE } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { pop_yly } from './pop_yly'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
const next = vi.fn()
const asked = vi.fn()
beforeEach(async () => {
  client = await startPages({ pop_yly })
  for (const listener of [next, asked]) listener.mockClear()
  // Each mock is given as its own caller as well as the handler.
  EventNotice.instance().AddNotice(E_NEW_EVENT.EVENT_POP_CLOSE, next, next)
  EventNotice.instance().AddNotice(EVENT_OPEN_RURIRE, asked, asked)
})

const open = (prizes: object) => client.open<pop_yly>('pop_yly', E_UI_TYPE.TIPS, prizes)

// The number at the end is the x of the panel. One panel alone stands at half the board's width,
// 589; two keep their places at 377 and 801, which lie 212 to either side of that middle.
test.each([
  [{ ticket: 2, fragment: 0 }, ['pk挑战券二张 589']],
  [{ ticket: 12 }, ['pk挑战券12张 589']],
  [{ ticket: 0, fragment: 3 }, ['探险营地碎片三块 589']],
  [{ ticket: 1, fragment: 1 }, ['pk挑战券一张 377', '探险营地碎片一块 801']],
])('%j is announced as %j', async (prizes, shown) => {
  const { pkImg, pkLab, spImg, spLab } = await open(prizes)
  // A hidden panel yields false and is filtered out below, so its text and place do not matter.
  const panels = [pkImg.visible && `${pkLab.text} ${pkImg.x}`, spImg.visible && `${spLab.text} ${spImg.x}`]
  expect(panels.filter(Boolean)).toEqual(shown)
})

test('a tap beside the board closes it once it stands, and the next pop-up has its turn', async () => {
  const page = await open({ ticket: 1 })
  // This tap comes while the board is still dropping. The dark takes taps only after 500 ms, so
  // the page must survive it.
  finger.tap({ x: 5, y: 5 })
  clock.advance(600)
  expect(page.destroyed).toBe(false)
  finger.tap({ x: 5, y: 5 })
  // The second tap falls into the flight upwards and must not lead to a second event, hence the
  // single call expected below.
  finger.tap({ x: 5, y: 5 })
  clock.advance(600)
  await settle()
  expect([page.destroyed, next.mock.calls.length]).toEqual([true, 1])
})

test('the way into the playground is for nobody else, so the next pop-up waits', async () => {
  const page = await open({ ticket: 1 })
  clock.advance(600)
  finger.tap(page.btnInto)
  await settle()
  expect([page.destroyed, next.mock.calls.length, asked.mock.calls.length]).toEqual([true, 0, 1])
})
