/*
 * Takes two snapshots of the texture list, keyed by url, and subtracts their counts in both
 * directions. `start` and `end` have to run before `diff`, since a snapshot not yet taken counts
 * as empty.
 */
import type { TextureRecord } from '../engine'

type Snapshot = Map<string, TextureRecord>

/** Compares the graphics memory at two moments. */
export class CCaptureTexture {
  private before: Snapshot = new Map()
  private after: Snapshot = new Map()

  constructor(private readonly capture: () => { list: TextureRecord[] }) {}

  start(): this {
    this.before = this.snapshot()
    return this
  }

  end(): this {
    this.after = this.snapshot()
    return this
  }

  /** What came in between, and what went. */
  diff(): { more: TextureRecord[]; less: TextureRecord[] } {
    return { more: growth(this.before, this.after), less: growth(this.after, this.before) }
  }

  private snapshot(): Snapshot {
    const found: Snapshot = new Map()
    // Of several records with one url the first counts.
    for (const record of this.capture().list) if (!found.has(record.url)) found.set(record.url, record)
    return found
  }
}

/** Bytes as megabytes with two decimals, cut off. */
export function megabytes(records: TextureRecord[]): number {
  // Adds `ram` without regard to `count`, which suits the results of `diff`, where it is
  // multiplied already.
  const bytes = records.reduce((sum, record) => sum + record.ram, 0)
  return Math.floor((bytes / 1024 / 1024) * 100) / 100
}

function growth(from: Snapshot, to: Snapshot): TextureRecord[] {
  // Works on copies, so the snapshots keep their `ram` per texture and `diff` can be repeated.
  return [...to.values()]
    .map((record) => ({ ...record, count: record.count - (from.get(record.url)?.count ?? 0) }))
    .filter((record) => record.count > 0)
    .map((record) => ({ ...record, ram: record.ram * record.count }))
}
