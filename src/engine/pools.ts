import type { Owner } from '../clock/timers'

/** Objects that are dear to make and wait to be used again, by a sign of their kind. They stay for the whole run. */
export class Pools {
  private readonly idle = new Map<string, object[]>()

  /** One that waits, or a new one. */
  take<T extends object>(sign: string, make: () => T): T {
    return (this.idle.get(sign)?.pop() as T | undefined) ?? make()
  }

  /** Puts one back; the next `take` may get it. */
  give(sign: string, object: Owner) {
    const waiting = this.idle.get(sign)
    if (object.destroyed || waiting?.includes(object)) return
    if (waiting) waiting.push(object)
    else this.idle.set(sign, [object])
  }

  /** Forgets those that wait, and returns them to whoever wants to end them. */
  clear<T extends object>(sign: string): T[] {
    const waiting = this.idle.get(sign) ?? []
    this.idle.delete(sign)
    return waiting as T[]
  }
}

export const pools = new Pools()
