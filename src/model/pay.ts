import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { ofChild } from '../core/session/of_child'
import { atMost } from '../core/tools/at_most'
import { onShowTips } from '../core/tools/overlays'
import { isRefused, replyOf } from './ask'
import { whileHere } from './while_here'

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

/** Ms after which a request that hasn't arrived never will. */
const SLOWEST = 60_000
/** Ms for which a child waits to hear what it has, and whether it has paid. Some hosts would wait for a minute. */
const LONGEST_LOOK = 8000
const LONGEST_SEND = 16_000

/**
 * Pays once, however often the child tries: if an answer gets lost, what the child has tells whether the payment
 * arrived, also after a restart. Gives what was paid, which is an earlier order if that had arrived after all. Fails if
 * nothing was, or if nobody knows.
 */
export async function pay<Order>({ name, order, look, shown, check, send }: Payment<Order>): Promise<Order> {
  const key = keyOf(name)
  const open = await whileHere(openPayment<Order>(name))
  // Whatever the next child does is none of this.
  const lookBriefly = () => whileHere(atMost(LONGEST_LOOK, look()))
  const before = open || shown === undefined ? await lookBriefly() : shown
  if (before === undefined) throw new Error(`没有回答:${name}`)
  if (open && before > (shown ?? open.before)) {
    ofChild.disk.forget(key)
    return open.order
  }
  check?.()
  const payment: Open<Order> = { order, before }
  // The client may end while it waits.
  if (shown === undefined) ofChild.disk.write(key, payment)
  try {
    const sending = send(order).then(() => true)
    if (!(await atMost(LONGEST_SEND, sending))) throw new Error(`没有回答:${name}`)
  } catch (error) {
    if (isRefused(error)) {
      ofChild.disk.forget(key)
      throw error
    }
    const now = await lookBriefly().catch(() => undefined)
    if (now === undefined || now <= before) {
      const until = now === undefined ? undefined : clock.now() + SLOWEST
      ofChild.disk.write(key, { ...payment, until })
      throw error
    }
  }
  ofChild.disk.forget(key)
  return order
}

/** A child that orders something once more while its order is on its way wants it once: it waits for that. */
export function orderOnce<T>(name: string, order: (name: string) => Promise<T>): Promise<T> {
  const ordering = (running.get(name) as Promise<T> | undefined) ?? order(name).finally(() => running.delete(name))
  running.set(name, ordering)
  return ordering
}

/** The child's last order of something, if nobody knows whether it arrived. */
export const openOrder = async <Order>(name: string) => (await openPayment<Order>(name))?.order

/** Why nothing was paid, in words for the child. Some servers have a field of their own for theirs. */
export function whyUnpaid(error: unknown): string {
  const { errorMsg, msg } = replyOf(error) as { errorMsg?: string; msg?: string }
  return (isRefused(error) && (errorMsg || msg)) || '网络不太好，请稍后再试一次吧'
}

/** Tells the child. A server that refuses without a word leaves it to the page. */
export function tellUnpaid(error: unknown) {
  if (!isRefused(error) || replyOf(error).msg) onShowTips(whyUnpaid(error))
}

// What the device keeps

/** A payment that nobody has confirmed, and what `look` said before it. */
interface Open<Order> {
  order: Order
  before: number
  /** `look` said that it hasn't arrived. A slow server may still be at it until then, in ms. */
  until?: number
}

const keyOf = (name: string) => `open_payment_${name}`

async function openPayment<Order>(name: string): Promise<Open<Order> | undefined> {
  const open = await ofChild.disk.read<Open<Order>>(keyOf(name))
  return (open?.until ?? Number.POSITIVE_INFINITY) > clock.now() ? open : undefined
}

const running = new Map<string, Promise<unknown>>()
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, running, () => running.clear())
