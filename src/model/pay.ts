import { clock } from '../clock/clock'
import { atMost, pause } from '../core/tools/at_most'
import { onShowTips } from '../core/tools/overlays'
import { whileStill } from '../engine/still'
import { isRefused, replyOf } from './answers'
import { LONGEST_WAIT } from './claim'
import { loading } from './loading'
import { mayArrive, type OpenOrder, OpenOrders, SLOWEST } from './open_orders'
import { payers } from './payers'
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
  /** The same as `look` for later, when the child does something else: it isn't told of a failure. */
  lookQuietly?(): Promise<unknown>
  /** If that has risen, nothing is sent, and `CostsMore` has the new one. Only what costs no coins has none. */
  price: Price | undefined
  /** Fails if the child can't pay that. */
  check?(): void
  send(order: Order): Promise<unknown>
  /** So little that the child needn't wait until it is known what became of an earlier order. */
  isSmall?: true
  /** Whether the server takes the order and an earlier one for the same, however often it is sent. */
  isSame?(earlier: Order): boolean
}

/** What one costs. */
export interface Price {
  /** As the child has seen it. */
  seen: number
  /** As the server says now, or nothing if it doesn't. Without `shown`, `look` has been answered by then. */
  now(): number | undefined | Promise<number | undefined>
  /** How the child calls them: stars, if nothing else is said. */
  coins?: string
}

/**
 * Pays once, however often the child tries, also after a restart. Gives what was paid, which is an earlier order if the
 * child tries again for that. Fails if nothing was, or if nobody knows.
 */
export async function pay<Order>(payment: Payment<Order>): Promise<Order> {
  const till = new Till(payment)
  const isHere = whileSignedIn()
  payers.add(isHere)
  try {
    const earlier = await till.findUnconfirmed()
    if (earlier && (await till.hasArrived(earlier))) return till.settle(earlier)
    const before = await till.count()
    await till.checkPrice()
    payment.check?.()
    await till.send(before)
    return payment.order
  } finally {
    payers.delete(isHere)
  }
}

/**
 * Ms for which an order may be on its way after the line broke or a server gave up: who tries again at once then waits no
 * longer than for an answer.
 */
const SLOWEST_CUT = LONGEST_WAIT
/** Ms between two looks for an order that may be on its way. */
const PAUSE = 2000
/** A gateway's status when it waits no longer; the server behind it may still be at it. */
const GATEWAY_TIMEOUT = 504

/** What becomes of one tap on a button that costs something. Once the child has signed out, nothing does. */
class Till<Order> {
  private readonly opened = clock.now()
  /** Whatever the next child does is none of this. */
  private readonly orders = new OpenOrders()
  private readonly isHere = whileSignedIn()
  /** How many the child has, as far as anybody has said. */
  private has: number | undefined

  constructor(private readonly payment: Payment<Order>) {
    this.has = payment.shown
  }

  /** The last order of the same, if the child doesn't know yet what became of it. */
  async findUnconfirmed(): Promise<OpenOrder<Order> | undefined> {
    const { name, shown } = this.payment
    const last = await whileStill(this.isHere, this.orders.read<Order>(name))
    if (!last || shown === undefined) return last
    // The number may have sunk meanwhile, for another reason.
    if (shown <= last.before) return { ...last, before: shown }
    // The child has seen it arrive: this is another one.
    this.orders.forget(name)
  }

  /** What the child has tells. As long as the order may be on its way, the child waits with the next one. */
  async hasArrived(earlier: OpenOrder<Order>): Promise<boolean> {
    // Whoever pays wants to know how many there are now, also if that was seen before.
    if ((await this.look()) > earlier.before || earlier.hasArrived) return true
    if (this.payment.isSmall || this.isSame(earlier)) return false
    return this.isRetry(earlier) && loading(this.seeArrive(earlier))
  }

  /** Whoever tries again soon, or sees the old number, wants what it ordered then. Later it may want another one. */
  settle(earlier: OpenOrder<Order>): Order {
    this.orders.forget(this.payment.name)
    if (this.isRetry(earlier) || this.isSame(earlier) || this.payment.shown !== undefined) return earlier.order
    throw new HasIt('已经有啦！还要的话，再买一次吧')
  }

  /** What the child has before it pays. */
  async count(): Promise<number> {
    return this.has ?? this.look()
  }

  /** The child never pays more than it has seen, nor what nobody tells in time. */
  async checkPrice() {
    const { price } = this.payment
    if (!price) return
    const { seen, coins = '颗星星' } = price
    const asking = Promise.resolve(price.now()).then((told) => Number(told ?? seen))
    const now = await this.briefly(LONGEST_WAIT, asking)
    if (now === undefined) throw new Error(`没有价格:${this.payment.name}`)
    if (now > seen) throw new CostsMore(now, coins)
  }

  /** Without an answer, what the child has tells whether the order arrived. If it hasn't yet, the device keeps it. */
  async send(before: number) {
    const { order, send, name } = this.payment
    const sent: OpenOrder<Order> = { order, before, until: clock.now() + SLOWEST }
    // The client may end while it waits.
    this.orders.write(name, sent)
    try {
      const sending = send(order).then(() => true)
      if (!(await this.briefly(LONGEST_WAIT, sending))) throw new Error(`没有回答:${name}`)
    } catch (error) {
      const hasPaid = !isRefused(error) && (await this.look().catch(() => before)) > before
      if (!hasPaid) {
        if (isRefused(error)) this.orders.forget(name)
        else this.keep({ ...sent, until: hasEnded(error) ? clock.now() + SLOWEST_CUT : sent.until! })
        throw error
      }
    }
    this.orders.forget(name)
  }

  /** What becomes of it must be known before the child gets another one from elsewhere, which nobody could tell apart. */
  private keep(sent: OpenOrder<Order> & { until: number }) {
    this.orders.write(this.payment.name, sent)
    this.lookIn(sent.until - clock.now())
  }

  private lookIn(ms: number) {
    const { lookQuietly } = this.payment
    const look = () => this.isHere() && lookQuietly?.().catch(() => this.lookIn(SLOWEST))
    if (lookQuietly) clock.once(ms, {}, look)
  }

  private async look(): Promise<number> {
    const has = await this.briefly(LONGEST_WAIT, this.payment.look())
    if (has === undefined) throw new Error(`没有回答:${this.payment.name}`)
    this.has = has
    return has
  }

  /** Looks until the order has arrived, or never will. The child doesn't wait for all that time. */
  private async seeArrive(earlier: OpenOrder<Order>): Promise<boolean> {
    const end = clock.at() + LONGEST_WAIT
    while (clock.at() <= end) {
      await pause(PAUSE)
      const isLast = !mayArrive(earlier)
      const has = await this.look().catch(() => undefined)
      if (has !== undefined && has > earlier.before) return true
      if (has !== undefined && isLast) return false
    }
    throw new Unsent('刚才的还没有消息，过一会儿再来看看吧')
  }

  private isRetry = (earlier: OpenOrder<Order>) => mayArrive(earlier, this.opened)
  private isSame = ({ order }: OpenOrder<Order>) => !!this.payment.isSame?.(order)
  private briefly = <T>(ms: number, work: Promise<T>) => whileStill(this.isHere, atMost(ms, work))
}

/** Whether whoever was asked is no longer at it, unlike one that only keeps silent. */
function hasEnded(error: unknown): boolean {
  const { code } = replyOf(error)
  return code !== undefined && code !== GATEWAY_TIMEOUT
}

// What the child hears

/** Nothing is sent now, and the message tells the child why. */
class Unsent extends Error {}

/** The child has what it ordered some time ago. */
export class HasIt extends Unsent {}

/** Each costs more than the child has seen: it pays only after another yes. */
export class CostsMore extends Unsent {
  constructor(
    readonly price: number,
    coins: string,
  ) {
    super(`现在要${price}${coins}啦！还要的话，再点一次吧`)
  }
}

/** Why nothing was paid, in words for the child. Some servers have a field of their own for theirs. */
export function whyUnpaid(error: unknown): string {
  if (error instanceof Unsent) return error.message
  const { errorMsg, msg } = replyOf(error) as { errorMsg?: string; msg?: string }
  return (isRefused(error) && (errorMsg || msg)) || '网络不太好，请稍后再试一次吧'
}

/** Tells the child. A server that refuses without a word leaves it to the page. */
export function tellUnpaid(error: unknown) {
  if (!isRefused(error) || replyOf(error).msg) onShowTips(whyUnpaid(error))
}
