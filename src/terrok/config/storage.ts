import { type LocalDataReply, type StoreArea, Velth } from '../../velth/velth'
import { CSDKError } from '../base/error'
import { getLogger } from '../log/logger'

/** A value that the host keeps, and the key that it is kept under. */
export interface StoredValue<T = unknown> {
  key: string
  value: T
}

/** Keeps a value while the host app runs. */
export function saveJsonDataToRam<T extends StoredValue>(param: T): Promise<T> {
  getLogger().info('保存数据到内存开始')
  const saved = save('app', param, '保存数据到内存失败')
  saved.then(
    () => getLogger().info('保存数据到内存成功'),
    () => getLogger().info('保存数据到内存失败'),
  )
  return saved
}

/** Keeps a value on the device. */
export function saveJsonDataToHardDisk<T extends StoredValue>(param: T): Promise<T> {
  const saved = save('disk', param, '保存数据到硬盘失败')
  // Most callers don't wait for it; the error has written its line in the log.
  saved.catch(() => {})
  return saved
}

/**
 * Reads a value that is kept while the host app runs; fails when there is none. Whoever can use a late answer says how
 * many ms it may take.
 */
export function loadJsonDataFromRam<T = unknown>(param: { key: string }, longest?: number): Promise<StoredValue<T>> {
  return answered(Velth.getLocalData(param.key, 'app', longest), param, '内存没有该数据:')
}

/** Reads a value from the device in the same way. */
export function loadJsonDataFromHardDisk<T = unknown>(
  param: { key: string },
  longest?: number,
): Promise<StoredValue<T>> {
  return answered(Velth.getLocalData(param.key, 'disk', longest), param, '硬盘没有该数据:')
}

/** Removes a value that is kept while the host app runs; fails when there is none. */
export function clearJsonDataToRam(param: { key: string }): Promise<StoredValue> {
  return answered(Velth.rmLocalData(param.key, 'app'), param, '内存没有该数据:')
}

/** Has a value gone that is kept while the host app runs, if there is one. */
export function dropFromRam(key: string) {
  clearJsonDataToRam({ key }).catch(() => {})
}

/** Removes a value from the device; fails when there is none. */
export function clearJsonDataToHardDisk(param: { key: string }): Promise<StoredValue> {
  return answered(Velth.rmLocalData(param.key, 'disk'), param, '硬盘没有该数据:')
}

/** What was stored under `key`: some hosts hand it back inside a record that has the key as its one field. */
export function unwrapStored(key: string, value: unknown): unknown {
  const isWrapped = typeof value === 'object' && value !== null && Object.hasOwn(value, key)
  return isWrapped ? (value as Record<string, unknown>)[key] : value
}

/** Ms that a start waits for what the last one has left: without it, the child would find another page. */
export const LONGEST_START = 15_000

async function save<T extends StoredValue>(area: StoreArea, param: T, failure: string): Promise<T> {
  const reply = await Velth.setLocalData(param.key, param.value, area)
  // Only a code that says so is a failure; hosts may answer a write with anything.
  if (reply?.returnCode) throw new CSDKError(`${failure}:${param.key}`)
  return param
}

async function answered<T>(answer: Promise<LocalDataReply | undefined>, param: { key: string }, failure: string) {
  const reply = await answer
  if (reply?.returnCode !== 0) throw new CSDKError(failure + param.key)
  return Object.assign(param, { value: reply.value as T })
}
