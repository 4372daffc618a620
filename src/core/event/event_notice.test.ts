/*
 * Checks the event bus through its one shared instance: what listeners are given, how changes
 * during an event take effect, and how ended callers and failing listeners are treated. The tests
 * share the event 'it', which is cleared after each of them.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { EventNotice } from './EventNotice'

const bus = EventNotice.instance()
afterEach(() => bus.RemoveAllNotice('it'))

const heard = (data?: unknown, arg?: unknown) => {
  const listener = vi.fn()
  bus.AddNotice('it', {}, listener, arg)
  bus.Emit('it', data)
  return listener.mock.calls[0]
}

// Only `undefined` counts as no data, so 0 arrives. An own argument is dropped if it is falsy, as
// the 0 in the last line; a list given as one stays whole.
test('what a listener gets: its own argument, then the data', () => {
  expect(heard()).toEqual([])
  expect(heard(0)).toEqual([0])
  expect(heard(['record', 1])).toEqual(['record', 1])
  expect(heard([['a list']])).toEqual([['a list']])
  expect(heard([5, 6], [true])).toEqual([[true], 5, 6])
  expect(heard(5, 0)).toEqual([5])
})

// A listener removed during an event is skipped even in that same event, while one added during it
// waits for the next.
test('listeners come and go while an event is delivered', () => {
  const log: string[] = []
  const a = {}
  const third = () => log.push('third')
  const first = () => {
    log.push('first')
    bus.RemoveNotice('it', a, first)
    bus.RemoveNotice('it', a, third)
    bus.AddNotice('it', a, late)
  }
  const late = () => log.push('late')
  bus.AddNotice('it', a, first)
  bus.AddOnceNotice('it', a, () => log.push('once'))
  bus.AddNotice('it', a, third)
  expect([bus.Emit('it'), log.splice(0)]).toEqual([true, ['first', 'once']])
  // `late` was already added by `first`; adding it again replaces it, so it is heard once. The
  // removal with `true` leaves it, as it isn't for one event only.
  bus.AddNotice('it', a, late)
  bus.RemoveNotice('it', a, late, true)
  expect([bus.Emit('it'), log]).toEqual([true, ['late']])
  bus.RemoveNotice('it', a, late)
  expect(bus.Emit('it')).toBe(false)
})

test('who has ended hears nothing, and is forgotten', () => {
  const before = bus.listenerCount
  const page = { destroyed: false }
  const heard = vi.fn()
  bus.AddNotice('it', page, heard)
  page.destroyed = true
  // Reading the count sweeps out the ended page, before the event is raised.
  expect([bus.listenerCount, bus.Emit('it')]).toEqual([before, false])
  expect(heard).not.toHaveBeenCalled()
})

test('a listener that fails keeps the event from nobody', () => {
  const other = vi.fn()
  // The bus writes the caught error to the console; this keeps it out of the test's output.
  vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  bus.AddNotice('it', {}, () => {
    throw new Error('a slip')
  })
  bus.AddNotice('it', {}, other)
  expect(bus.Emit('it')).toBe(true)
  expect(other).toHaveBeenCalledOnce()
})
