import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { ofChild } from '../core/session/of_child'
import { atMost } from '../core/tools/at_most'
import { listOf } from './answers'
import { LONGEST_WAIT } from './claim'

/** An order that nobody has confirmed, as the device keeps it. */
export interface OpenOrder<Order = unknown> {
  order: Order
  /** How many the child had before it. */
  before: number
  /** It may be on its way until then, in ms. */
  until?: number
  /** The child has been seen to have it. */
  hasArrived?: true
}

/** Ms for which an order may be on its way if nobody answers. */
export const SLOWEST = 90_000
/** Under this key the device has the names of all of them. */
const NAMES = 'open_payments'
const keyOf = (name: string) => `open_payment_${name}`

/** The child's orders of which nobody knows yet whether they have arrived. Once it has left they stay as they are. */
export class OpenOrders {
  private readonly disk = ofChild.disk.own()

  read = <Order>(name: string): Promise<OpenOrder<Order> | undefined> =>
    atMost(LONGEST_WAIT, this.disk.read<OpenOrder<Order>>(keyOf(name), LONGEST_WAIT))

  write(name: string, order: OpenOrder) {
    this.disk.write(keyOf(name), order)
    this.list((names) => names.add(name))
  }

  forget(name: string) {
    this.disk.forget(keyOf(name))
    this.list((names) => names.delete(name))
  }

  /**
   * Whoever reads the child's things, in an answer to what was `asked` then, tells what became of its orders. Later the
   * child may have got the same from elsewhere, and nobody could know any more.
   */
  async settle(count: (name: string) => number | undefined, asked: number) {
    for (const name of [...(await listed())]) {
      const has = count(name)
      // Whoever pays, or begins to meanwhile, looks itself.
      if (has === undefined || running.has(name)) continue
      const last = await this.read(name)
      // A device that says nothing may still have it.
      if (!last || running.has(name)) continue
      if (has > last.before) this.write(name, { ...last, hasArrived: true })
      else if (!last.hasArrived && !mayArrive(last, asked)) this.forget(name)
    }
  }

  private async list(change: (names: Set<string>) => boolean | Set<string>) {
    const names = await listed()
    const { size } = names
    change(names)
    if (names.size !== size) this.disk.write(NAMES, [...names])
  }
}

/** The device's clock may have been set back since. */
export function mayArrive({ until = 0 }: OpenOrder, now = clock.now()): boolean {
  const left = until - now
  return left > 0 && left <= SLOWEST
}

/** The child's last order of something, if it may still arrive. */
export async function openOrder<Order>(name: string): Promise<Order | undefined> {
  const last = await new OpenOrders().read<Order>(name)
  return last && mayArrive(last) ? last.order : undefined
}

let names: Promise<Set<string>> | undefined
const listed = () =>
  (names ??= atMost(LONGEST_WAIT, ofChild.disk.read<string[]>(NAMES, LONGEST_WAIT)).then(
    (kept) => new Set(listOf(kept)),
  ))

// One at a time

const running = new Map<string, Promise<unknown>>()
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, running, () => {
  running.clear()
  names = undefined
})

/** A child that orders something once more while its order is on its way wants it once: it waits for that. */
export function orderOnce<T>(name: string, order: (name: string) => Promise<T>): Promise<T> {
  const earlier = running.get(name) as Promise<T> | undefined
  if (earlier) return earlier
  const ordering = order(name).finally(() => {
    // By now it may be the next child's.
    if (running.get(name) === ordering) running.delete(name)
  })
  running.set(name, ordering)
  return ordering
}
