/** One number for a value's structure and content. The order of a record's fields doesn't count. */
export function toHash(value: unknown): number {
  return mix(0, value)
}

function mix(hash: number, value: unknown): number {
  if (typeof value === 'number') return step(hash, value)
  if (typeof value === 'string') return mixText(hash, value)
  if (typeof value === 'boolean') return step(hash, value ? 519 : 113)
  if (value === undefined) return step(hash, 7)
  if (value === null) return step(hash, 2019)
  if (Array.isArray(value)) return value.reduce(mix, step(hash, 19870331))
  if (typeof value === 'object') return mixRecord(hash, value as Record<string, unknown>)
  return step(hash, 15)
}

function mixRecord(hash: number, record: Record<string, unknown>) {
  let mixed = step(hash, 20141024)
  for (const name of Object.keys(record).sort()) mixed = mix(mixText(mixed, name), record[name])
  return mixed
}

function mixText(hash: number, text: string) {
  let mixed = step(hash, 19920214)
  for (let i = 0; i < text.length; i++) mixed = step(mixed, text.charCodeAt(i))
  return mixed
}

/** Stored hashes rely on it: sums are made as reals, then cut to 32 bits. */
const step = (hash: number, value: number) => ((hash << 3) + hash + value) | 0
