import { toHash } from '../terrok/request/hash'

/** Nothing at all, or a record or list without entries; never for numbers, texts and flags. */
export function isEmptyObject(value: unknown): boolean {
  if (value === null || value === undefined) return true
  return typeof value === 'object' && Object.keys(value).length === 0
}

/** The whole number that a value's text begins with; `NaN` if it begins with none. */
export function toInt(value: unknown): number {
  return Number.parseInt(String(value), 10)
}

/** How every switch of the service is read: on for "1", "true", 1 and true, and for nothing else. */
export function toBoolean(value: unknown): boolean {
  return value === '1' || value === 'true' || value === 1 || value === true
}

/** One number for a value's content, to tell whether it changed. */
export function toDHash(value: unknown): number {
  return toHash(value)
}

/** Makes empty fields of an answer's data `null`, in place, so that readers need one test. Nothing if it has no data. */
export function loadProto<T extends { data?: unknown }>(reply: T): T | null {
  const data = reply.data as Record<string, unknown>
  if (!data) return null
  for (const [name, value] of Object.entries(data)) if (isEmptyObject(value)) data[name] = null
  return reply
}
