/*
 * Pins down how release sets, holders and event emitters behave at the edges: repeated disposal,
 * late additions, callbacks that throw and calls made from within callbacks. Small members and
 * listeners write to a log or a mock, and the test then compares what arrived, mostly with its
 * order. Each test builds its own objects.
 */
import { expect, test, vi } from 'vitest'
import { CDisposableHolder, CDisposableSet, type IDispose } from './dispose'
import { CEventEmitter } from './emitter'

function noted(log: string[], name: string): IDispose {
  return { dispose: (param) => void log.push(param ? `${name}:${param}` : name) }
}

test('a set releases each member once, in order, and hands the parameter on', () => {
  const log: string[] = []
  const set = new CDisposableSet()
  const a = set.add(noted(log, 'a'))
  set.add(noted(log, 'b'))
  set.add(a)
  set.clear('now')
  // `dispose` marks the set as disposed before it clears, so this inner add releases its member at
  // once and without a parameter: the log gets 'added meanwhile', not 'added meanwhile:end'.
  set.add({ dispose: () => void set.add(noted(log, 'added meanwhile')) })
  set.dispose('end')
  set.dispose('again')
  set.add(noted(log, 'late'))
  expect(log).toEqual(['a:now', 'b:now', 'added meanwhile', 'late'])
  expect(() => set.add(set)).toThrow('不能添加自己到资源释放集内')
})

test('a member that throws keeps no other from being released', () => {
  const log: string[] = []
  const set = new CDisposableSet()
  set.add({
    dispose() {
      throw new Error('broken')
    },
  })
  set.add(noted(log, 'b'))
  expect(() => set.dispose()).toThrow('broken')
  expect(log).toEqual(['b'])
})

test('a holder releases the old one when it gets another', () => {
  const log: string[] = []
  const holder = new CDisposableHolder()
  const a = noted(log, 'a')
  holder.value = a
  // Setting the held value again returns early; otherwise `a` would be released while still held.
  holder.value = a
  holder.value = noted(log, 'b')
  holder.dispose()
  holder.value = noted(log, 'late')
  expect(log).toEqual(['a', 'b', 'late'])
  expect(holder.value).toBeUndefined()
})

test('events are delivered whole and in order, also when a listener fires again', () => {
  const log: string[] = []
  const emitter = new CEventEmitter<number>('x')
  emitter.event((n) => {
    log.push(`a${n}`)
    // The first fire has queued a1 and b1. This one queues a2 and b2 behind b1 and delivers all
    // three itself, so the outer loop finds nothing left.
    if (n === 1) emitter.fire(2)
  })
  emitter.event((n) => void log.push(`b${n}`))
  emitter.fire(1)
  expect(log).toEqual(['a1', 'b1', 'a2', 'b2'])
})

test('a listener that throws keeps the event from nobody', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  const emitter = new CEventEmitter<number>('x')
  const heard = vi.fn()
  emitter.event(() => {
    throw new Error('expected in this test')
  })
  emitter.event(heard)
  emitter.fire(1)
  expect(heard).toHaveBeenCalledWith(1)
  expect(error).toHaveBeenCalledOnce()
  error.mockRestore()
})

test('listeners that come or go during an event count from the next one', () => {
  const log: string[] = []
  const emitter = new CEventEmitter<number>('x')
  const late = (n: number) => void log.push(`late${n}`)
  // `fire` queues the current listeners before it calls them, so b still hears 1 although it is
  // gone by then, and `late` hears only 2.
  const a = emitter.event(() => {
    b.dispose()
    a.dispose()
    emitter.event(late)
  })
  const b = emitter.event((n) => void log.push(`b${n}`))
  emitter.fire(1)
  emitter.fire(2)
  expect(log).toEqual(['b1', 'late2'])
})

test('the hooks tell when the first listener comes and the last one goes', () => {
  const first = vi.fn()
  const last = vi.fn()
  const emitter = new CEventEmitter('x', { onFirstListenerAddBefore: first, onLastListenerRemoveAfter: last })
  const owned = new CDisposableSet()
  const one = emitter.event(() => {}, undefined, owned)
  emitter.event(() => {}, undefined, owned)
  one.dispose()
  expect([first.mock.calls.length, last.mock.calls.length]).toEqual([1, 0])
  // Disposing `one` again does nothing, so the hook runs once, for the second listener.
  owned.dispose()
  expect(last).toHaveBeenCalledTimes(1)
  const third = emitter.event(() => {})
  emitter.dispose()
  third.dispose()
  expect([first.mock.calls.length, last.mock.calls.length]).toEqual([2, 2])
})
