/*
 * Drives the pop-up queue through simulated time and the event bus, and checks what it emits and
 * when. Before each test the single queue is destroyed and made anew, and listeners append every
 * notice they hear to `shown`. A test pushes pop-ups, calls `ready()`, moves the clock and emits
 * `popwin_close`, which lets the next one come. The tests step to 450 ms and then to 550 ms, so
 * the first pop-up's delay must end between the two.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../common/events'
import { POP_EVENT, POP_PRIORITY } from '../../common/pop_ups'
import { terrok } from '../../terrok/terrok'
import { page, start } from '../../terrok/testing/start'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { EventNotice } from '../event/EventNotice'
import { PopManage } from './PopManage'

const bus = EventNotice.instance()
let queue: PopManage
let shown: unknown[][]

beforeEach(async () => {
  await start()
  PopManage.destroy()
  queue = PopManage.instance()
  shown = []
  for (const notice of Object.values(POP_EVENT)) {
    bus.RemoveAllNotice(notice)
    // `Explore` gets no listener, so the first test can see the queue pass over a pop-up that
    // nobody shows.
    if (notice !== POP_EVENT.Explore) bus.AddNotice(notice, queue, (...data) => shown.push([notice, ...data]))
  }
})

const push = (name: keyof typeof POP_EVENT, params?: unknown) =>
  queue.push(POP_EVENT[name], POP_PRIORITY[name], 1, params)
const close = () => bus.Emit('popwin_close')
const names = () => shown.map(([notice]) => notice)

test('pop-ups come one by one, the most important first, once the home stands', () => {
  push('Ticket')
  // An array is spread into separate arguments, while an object, as for `UpgradeGift`, arrives as
  // one.
  push('Activity', ['record', 2])
  // A pop-up that already waits isn't queued twice, and the params of the first push stay.
  push('Activity', 'too late')
  push('Explore')
  push('UpgradeGift', { gift: 1 })
  clock.advance(1000)
  expect(names()).toEqual([])
  queue.ready()
  clock.advance(450)
  expect(names()).toEqual([])
  clock.advance(100)
  expect(shown).toEqual([[POP_EVENT.UpgradeGift, { gift: 1 }]])
  close()
  // Nobody shows the one between them.
  expect(shown[1]).toEqual([POP_EVENT.Activity, 'record', 2])
  close()
  expect(names()).toEqual([POP_EVENT.UpgradeGift, POP_EVENT.Activity, POP_EVENT.Ticket])
  expect(queue.length()).toBe(0)
})

test('what comes after the last one has closed begins anew, with the delay', () => {
  queue.ready()
  push('Activity')
  push('Ticket')
  clock.advance(550)
  close()
  push('Activity')
  // `Activity` was pushed while `Ticket` was still open, so it follows at once, without a new
  // delay.
  close()
  expect(names()).toEqual([POP_EVENT.Activity, POP_EVENT.Ticket, POP_EVENT.Activity])
  close()
  push('Ticket')
  expect(shown).toHaveLength(3)
  clock.advance(550)
  expect(shown).toHaveLength(4)
})

test('while another window is open, nothing comes', async () => {
  await terrok.openUI(page('window', E_UI_TYPE.TIPS))
  queue.ready()
  push('Activity')
  clock.advance(5000)
  close()
  expect(names()).toEqual([])
  await terrok.closeUI(page('window', E_UI_TYPE.TIPS))
  close()
  expect(names()).toEqual([POP_EVENT.Activity])
})

test('nothing comes before a window that stood there has come back after a restart', async () => {
  const window = page('window', E_UI_TYPE.TIPS)
  await terrok.openUI(window)
  const ui = terrok.debugGetUIManager()
  const saved = await ui.serialize()
  await terrok.closeUI(window)
  let open = () => {}
  const restoring = ui.deserialze(saved, async (request) => {
    // Holds the window's return until `open()` is called. The callback must have run by then, or
    // `open` would still do nothing and `restoring` would never end.
    await new Promise<void>((resolve) => (open = resolve))
    await terrok.openUI(request)
  })
  queue.ready()
  push('Activity')
  clock.advance(3000)
  expect(names()).toEqual([])
  open()
  await restoring
  clock.advance(3000)
  expect(names()).toEqual([])
  await terrok.closeUI(window)
  close()
  expect(names()).toEqual([POP_EVENT.Activity])
})

test('nothing comes over a page that the child has gone to from the home; it waits there', async () => {
  await terrok.openUI(page('home', E_UI_TYPE.STATIC_BACK))
  queue.ready()
  push('Activity')
  await terrok.openUI(page('lessons', E_UI_TYPE.LAYER_1))
  clock.advance(5000)
  expect(names()).toEqual([])
  await terrok.closeUI(page('lessons', E_UI_TYPE.LAYER_1))
  queue.comeBack()
  clock.advance(600)
  expect(names()).toEqual([POP_EVENT.Activity])
})

test('a home that comes back begins with an empty queue', () => {
  queue.ready()
  push('Activity')
  queue.reset()
  clock.advance(400)
  push('Ticket')
  // The delay counts from the push of `Ticket`, at 400 ms: nothing has come at 850, and it is
  // there at 950. A timer left over from before `reset()` would have shown it too early.
  clock.advance(450)
  expect(names()).toEqual([])
  clock.advance(100)
  expect(names()).toEqual([POP_EVENT.Ticket])
  push('Activity')
  PopManage.destroy()
  // A destroyed queue no longer listens, so `Activity`, which still waits, doesn't come.
  close()
  expect(names()).toEqual([POP_EVENT.Ticket])
})

test('nothing comes over a home whose family must do something first; the next child’s home has its own', () => {
  const begin = () => {
    queue.ready()
    push('Activity')
    clock.advance(3000)
    return names()
  }
  queue.stop()
  expect(begin()).toEqual([])
  bus.Emit(EVENT_CHILD_LEFT)
  expect(begin()).toEqual([POP_EVENT.Activity])
})
