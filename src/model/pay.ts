import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { ofChild } from '../core/session/of_child'
import { atMost } from '../core/tools/at_most'
import { isLoading, onShowTips } from '../core/tools/overlays'
import { E_RESP_CODE } from '../terrok/request/envelope'
import { isRefused, loading, replyOf } from './ask'
import { whileSignedIn, whileStill } from './while_here'

/** Something that costs the child stars, coins or a thing. The button for it is `final` in its layout. */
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
  /** Whether the server takes the order and an earlier one for the same, however often it is sent. */
  isSame?(earlier: Order): boolean
}

/** Ms after which a request that hasn't arrived never will; after a broken line, what had arrived is done sooner. */
const SLOWEST = 60_000
const SLOWEST_CUT = 10_000
/** Ms for which a child waits to hear what it has, and whether it has paid. Some hosts would wait for a minute. */
const LONGEST_LOOK = 8000
const LONGEST_SEND = 16_000
/** Ms between two looks for an order that may be on its way. */
const PAUSE = 2000
/** Ms after which the device is taken to have kept nothing. */
const LONGEST_READ = 2000

/** What became of the order before this one, for which nothing is sent now: its message is for the child. */
class EarlierOrder extends Error {}

/**
 * Pays once, however often the child tries: if an answer gets lost, what the child has tells whether the payment
 * arrived, also after a restart. Gives what was paid, which is an earlier order if the child tries again while that
 * arrives. Fails if nothing was, or if nobody knows.
 */
export async function pay<Order>({ name, order, look, shown, check, send, isSame }: Payment<Order>): Promise<Order> {
  const key = keyOf(name)
  // Whatever the next child does is none of this.
  const disk = ofChild.disk.own()
  const isHere = whileSignedIn()
  const briefly = <T>(ms: number, work: Promise<T>) => whileStill(isHere, atMost(ms, work))
  const count = () => briefly(LONGEST_LOOK, look())

  const open = await whileStill(isHere, openPayment<Order>(name))
  let before = open || shown === undefined ? await count() : shown
  if (before === undefined) throw new Error(`没有回答:${name}`)
  if (open) {
    const had = shown ?? open.before
    const isRetry = mayArrive(open)
    const isOne = isSame?.(open.order)
    if (before <= had && isRetry && !isOne) before = await shownWaiting(arrival(open, had, count))
    if (before > had) {
      disk.forget(key)
      if (isRetry || isOne || shown !== undefined) return open.order
      // Much later the child may want another one, and has perhaps got this one elsewhere.
      throw new EarlierOrder('上次买的已经有啦！还要的话，再买一次吧')
    }
  }
  check?.()
  const payment: Open<Order> = { order, before, until: clock.now() + SLOWEST }
  // The client may end while it waits.
  if (shown === undefined) disk.write(key, payment)
  try {
    const sending = send(order).then(() => true)
    if (!(await briefly(LONGEST_SEND, sending))) throw new Error(`没有回答:${name}`)
  } catch (error) {
    if (isRefused(error)) {
      disk.forget(key)
      throw error
    }
    if (replyOf(error).code === E_RESP_CODE.NO_NETWORK_3) payment.until = clock.now() + SLOWEST_CUT
    const now = await count().catch(() => undefined)
    if (now === undefined || now <= before) {
      disk.write(key, payment)
      throw error
    }
  }
  disk.forget(key)
  return order
}

/** Looks until an order has arrived, or never will: gives the last number. The child doesn't wait for all that time. */
async function arrival(open: Open<unknown>, had: number, count: () => Promise<number | undefined>): Promise<number> {
  const end = clock.now() + LONGEST_SEND
  for (;;) {
    await new Promise<void>((resolve) => clock.once(PAUSE, {}, () => resolve()))
    const isOver = !mayArrive(open)
    const now = await count().catch(() => undefined)
    if (now !== undefined && (isOver || now > had)) return now
    if (clock.now() > end) throw new EarlierOrder('刚才的还没有消息，过一会儿再来看看吧')
  }
}

/** Who shows the loading animation already also ends it. */
const shownWaiting = <T>(work: Promise<T>) => (isLoading() ? work : loading(work))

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

/** The child's last order of something, if it may still arrive. */
export async function openOrder<Order>(name: string): Promise<Order | undefined> {
  const open = await openPayment<Order>(name)
  return open && mayArrive(open) ? open.order : undefined
}

/** Why nothing was paid, in words for the child. Some servers have a field of their own for theirs. */
export function whyUnpaid(error: unknown): string {
  if (error instanceof EarlierOrder) return error.message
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
  /** A slow server may still be at it until then, in ms. */
  until?: number
}

const keyOf = (name: string) => `open_payment_${name}`

const openPayment = <Order>(name: string): Promise<Open<Order> | undefined> =>
  atMost(LONGEST_READ, ofChild.disk.read<Open<Order>>(keyOf(name)))

/** The device's clock may have been set back since. */
function mayArrive({ until = 0 }: Open<unknown>): boolean {
  const left = until - clock.now()
  return left > 0 && left <= SLOWEST
}

const running = new Map<string, Promise<unknown>>()
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, running, () => running.clear())
