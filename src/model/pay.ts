import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { ofChild } from '../core/session/of_child'
import { atMost, pause } from '../core/tools/at_most'
import { onShowTips } from '../core/tools/overlays'
import { whileStill } from '../engine/still'
import { isRefused, replyOf } from './answers'
import { LONGEST_WAIT } from './claim'
import { loading } from './loading'
import { whileSignedIn } from './while_here'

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

/**
 * Pays once, however often the child tries, also after a restart. Gives what was paid, which is an earlier order if the
 * child tries again for that. Fails if nothing was, or if nobody knows.
 */
export async function pay<Order>(payment: Payment<Order>): Promise<Order> {
  const till = new Till(payment)
  const earlier = await till.findUnconfirmed()
  if (earlier && (await till.hasArrived(earlier))) return till.settle(earlier)
  const before = await till.count()
  payment.check?.()
  await till.send(before)
  return payment.order
}

/** An order that nobody has confirmed, as the device keeps it. */
interface Unconfirmed<Order> {
  order: Order
  /** How many the child had before it. */
  before: number
  /** It may be on its way until then, in ms. */
  until?: number
}

/** Ms for which an order may be on its way if nobody answers. */
const SLOWEST = 90_000
/** The same after the line broke or a server gave up: who tries again at once then waits no longer than for an answer. */
const SLOWEST_CUT = LONGEST_WAIT
/** Ms between two looks for an order that may be on its way. */
const PAUSE = 2000
/** Ms after which the device is taken to have kept nothing. */
const LONGEST_READ = 2000
/** A gateway's status when it waits no longer; the server behind it may still be at it. */
const GATEWAY_TIMEOUT = 504

/** What becomes of one tap on a button that costs something. Once the child has signed out, nothing does. */
class Till<Order> {
  private readonly opened = clock.now()
  private readonly key: string
  /** Whatever the next child does is none of this. */
  private readonly disk = ofChild.disk.own()
  private readonly isHere = whileSignedIn()
  /** How many the child has, as far as anybody has said. */
  private has: number | undefined

  constructor(private readonly payment: Payment<Order>) {
    this.key = keyOf(payment.name)
    this.has = payment.shown
  }

  /** The last order of the same, if the child doesn't know yet what became of it. */
  async findUnconfirmed(): Promise<Unconfirmed<Order> | undefined> {
    const { name, shown } = this.payment
    const last = await whileStill(this.isHere, readUnconfirmed<Order>(name))
    if (!last || shown === undefined) return last
    // The number may have sunk meanwhile, for another reason.
    if (shown <= last.before) return { ...last, before: shown }
    // The child has seen it arrive: this is another one.
    this.disk.forget(this.key)
  }

  /** What the child has tells. As long as the order may be on its way, the child waits with the next one. */
  async hasArrived(earlier: Unconfirmed<Order>): Promise<boolean> {
    if ((await this.look()) > earlier.before) return true
    return this.isRetry(earlier) && !this.isSame(earlier) && loading(this.seeArrive(earlier))
  }

  /** Whoever tries again soon, or sees the old number, wants what it ordered then. Later it may want another one. */
  settle(earlier: Unconfirmed<Order>): Order {
    this.disk.forget(this.key)
    if (this.isRetry(earlier) || this.isSame(earlier) || this.payment.shown !== undefined) return earlier.order
    throw new HasIt('上次买的已经有啦！还要的话，再买一次吧')
  }

  /** What the child has before it pays. */
  async count(): Promise<number> {
    return this.has ?? this.look()
  }

  /** Without an answer, what the child has tells whether the order arrived. If it hasn't yet, the device keeps it. */
  async send(before: number) {
    const { order, send, name } = this.payment
    const sent: Unconfirmed<Order> = { order, before, until: clock.now() + SLOWEST }
    // The client may end while it waits.
    this.disk.write(this.key, sent)
    try {
      const sending = send(order).then(() => true)
      if (!(await this.briefly(LONGEST_WAIT, sending))) throw new Error(`没有回答:${name}`)
    } catch (error) {
      const hasPaid = !isRefused(error) && (await this.look().catch(() => before)) > before
      if (!hasPaid) {
        if (isRefused(error)) this.disk.forget(this.key)
        else this.disk.write(this.key, { ...sent, until: hasEnded(error) ? clock.now() + SLOWEST_CUT : sent.until })
        throw error
      }
    }
    this.disk.forget(this.key)
  }

  private async look(): Promise<number> {
    const has = await this.briefly(LONGEST_WAIT, this.payment.look())
    if (has === undefined) throw new Error(`没有回答:${this.payment.name}`)
    this.has = has
    return has
  }

  /** Looks until the order has arrived, or never will. The child doesn't wait for all that time. */
  private async seeArrive(earlier: Unconfirmed<Order>): Promise<boolean> {
    const end = clock.at() + LONGEST_WAIT
    while (clock.at() <= end) {
      await pause(PAUSE)
      const isLast = !mayArrive(earlier)
      const has = await this.look().catch(() => undefined)
      if (has !== undefined && has > earlier.before) return true
      if (has !== undefined && isLast) return false
    }
    throw new EarlierOrder('刚才的还没有消息，过一会儿再来看看吧')
  }

  private isRetry = (earlier: Unconfirmed<Order>) => mayArrive(earlier, this.opened)
  private isSame = ({ order }: Unconfirmed<Order>) => !!this.payment.isSame?.(order)
  private briefly = <T>(ms: number, work: Promise<T>) => whileStill(this.isHere, atMost(ms, work))
}

/** Whether whoever was asked is no longer at it, unlike one that only keeps silent. */
function hasEnded(error: unknown): boolean {
  const { code } = replyOf(error)
  return code !== undefined && code !== GATEWAY_TIMEOUT
}

/** The device's clock may have been set back since. */
function mayArrive({ until = 0 }: Unconfirmed<unknown>, now = clock.now()): boolean {
  const left = until - now
  return left > 0 && left <= SLOWEST
}

const keyOf = (name: string) => `open_payment_${name}`

const readUnconfirmed = <Order>(name: string): Promise<Unconfirmed<Order> | undefined> =>
  atMost(LONGEST_READ, ofChild.disk.read<Unconfirmed<Order>>(keyOf(name)))

/** The child's last order of something, if it may still arrive. */
export async function openOrder<Order>(name: string): Promise<Order | undefined> {
  const last = await readUnconfirmed<Order>(name)
  return last && mayArrive(last) ? last.order : undefined
}

// One at a time

const running = new Map<string, Promise<unknown>>()
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, running, () => running.clear())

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

// What the child hears

/** What became of the order before this one, for which nothing is sent now: its message is for the child. */
class EarlierOrder extends Error {}

/** The child has what it ordered some time ago. */
export class HasIt extends EarlierOrder {}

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
