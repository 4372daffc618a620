import { ofChild } from '../core/session/of_child'
import { onShowTips } from '../core/tools/overlays'
import { isRefused, replyOf } from './ask'

/** Something that costs the child stars, coins or a thing. */
export interface Payment<Order> {
  /** What is paid for: nothing more is sent for it before it is known what became of the last try. */
  name: string
  /** What is sent. The device keeps it until it is known to have arrived. */
  order: Order
  /** Asks for a number that rises with the payment: how many of it the child has. */
  look(): Promise<number>
  /** That number, where the child sees it all the time. It needn't be asked for first. */
  shown?: number
  /** Throws if the child can't pay; `look` has been answered by then. */
  check?(): void
  send(order: Order): Promise<unknown>
}

/** A payment that nobody has confirmed, and what `look` said before it. */
interface Open<Order> {
  order: Order
  before: number
}

const keyOf = (name: string) => `open_payment_${name}`

/** The child's last order of something, if nobody knows whether it arrived. */
export const openOrder = async <Order>(name: string): Promise<Order | undefined> =>
  (await ofChild.disk.read<Open<Order>>(keyOf(name)))?.order

/**
 * Pays once, however often the child tries: if an answer gets lost, what the child has tells whether the payment
 * arrived, also after a restart. Gives what was paid, which is an earlier order if that had arrived after all. Fails if
 * nothing was, or if nobody knows.
 */
export async function pay<Order>({ name, order, look, shown, check, send }: Payment<Order>): Promise<Order> {
  const key = keyOf(name)
  const open = await ofChild.disk.read<Open<Order>>(key)
  const before = open || shown === undefined ? await look() : shown
  if (open && before > (shown ?? open.before)) {
    ofChild.disk.forget(key)
    return open.order
  }
  check?.()
  const payment: Open<Order> = { order, before }
  // The client may end while it waits.
  if (shown === undefined) ofChild.disk.write(key, payment)
  try {
    await send(order)
  } catch (error) {
    if (isRefused(error)) {
      ofChild.disk.forget(key)
      throw error
    }
    // It stays open even if nothing has changed: a slow server may still be at it.
    ofChild.disk.write(key, payment)
    if ((await look().catch(() => before)) <= before) throw error
  }
  ofChild.disk.forget(key)
  return order
}

/** Why nothing was paid, in words for the child. Some servers have a field of their own for theirs. */
export function whyUnpaid(error: unknown): string {
  const { errorMsg, msg } = replyOf(error) as { errorMsg?: string; msg?: string }
  return (isRefused(error) && (errorMsg || msg)) || '网络不太好，请稍后再试一次吧'
}

/** Tells the child. A server that refuses without a word leaves it to the page. */
export function tellUnpaid(error: unknown) {
  if (!isRefused(error) || replyOf(error).msg) onShowTips(whyUnpaid(error))
}
