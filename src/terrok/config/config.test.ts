/*
 * Exercises the storage functions, the device class and the small helpers on a bridge that is
 * started before each test. Refused writes and device classes are brought about by changing what
 * the bridge answers or holds. The spies are undone after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Velth } from '../../velth/velth'
import { mixinSyn, once } from './helpers'
import { E_PERFORMANCE, getDevicePerformanceSyn } from './startup_info'
import * as storage from './storage'

beforeEach(async () => {
  for (const channel of ['debug', 'info'] as const) vi.spyOn(console, channel).mockReturnValue()
  await Velth.init()
})
afterEach(() => vi.restoreAllMocks())

test.each([
  ['内存', storage.saveJsonDataToRam, storage.loadJsonDataFromRam, storage.clearJsonDataToRam],
  ['硬盘', storage.saveJsonDataToHardDisk, storage.loadJsonDataFromHardDisk, storage.clearJsonDataToHardDisk],
])('a value in %s is read until it is cleared', async (area, save, load, clear) => {
  // The area is part of the key, so the two rows can't find each other's value.
  const key = `pet ${area}`
  await expect(load({ key })).rejects.toThrow(`${area}没有该数据:${key}`)
  await save({ key, value: { level: 3 } })
  expect(await load({ key })).toEqual({ key, value: { level: 3 } })
  await clear({ key })
  await expect(load({ key })).rejects.toThrow(`${area}没有该数据:${key}`)
})

test('a write that the host refuses is a failure', async () => {
  const answer = vi.spyOn(Velth, 'setLocalData').mockResolvedValue({ returnCode: 5 })
  await expect(storage.saveJsonDataToRam({ key: 'a', value: 1 })).rejects.toThrow('保存数据到内存失败')
  await expect(storage.saveJsonDataToHardDisk({ key: 'a', value: 1 })).rejects.toThrow('保存数据到硬盘失败')
  // No answer at all counts as a success, and the caller gets its own key and value back.
  answer.mockResolvedValue(undefined)
  await expect(storage.saveJsonDataToHardDisk({ key: 'a', value: 1 })).resolves.toEqual({ key: 'a', value: 1 })
})

test.each([
  [{ ui_state: 'text' }, 'text'],
  ['text', 'text'],
  [{ other: 1 }, { other: 1 }],
  [null, null],
])('a host that hands back %j had stored %j', (value, stored) => {
  expect(storage.unwrapStored('ui_state', value)).toEqual(stored)
})

test.each([
  [undefined, E_PERFORMANCE.E_HIGH],
  [0, E_PERFORMANCE.E_LOW],
  [1, E_PERFORMANCE.E_MEDIUM],
  [7, E_PERFORMANCE.E_HIGH],
])('a device of class %s draws as class %s', (performance, result) => {
  // The info is read at each call, so replacing it is enough. 0 stays 0, since `??` replaces only
  // null and undefined, while 7 falls through to high.
  Velth.nativeInstance!.nativeInfo = { ...Velth.nativeInfo!, performance }
  expect(getDevicePerformanceSyn()).toBe(result)
})

test('a function that runs once keeps its result, also when it throws', () => {
  const run = vi.fn((n: number) => n)
  const wrapped = once(run)
  expect([wrapped(1), wrapped(2)]).toEqual([1, 1])
  const broken = once(() => {
    throw new Error('broken')
  })
  expect(broken).toThrow('broken')
  // The first call is marked before it runs, so after a throw the second returns undefined instead
  // of trying again.
  expect(broken).not.toThrow()
  expect(mixinSyn([{ a: 1, b: 1 }, { b: 2 }])).toEqual({ a: 1, b: 2 })
})
