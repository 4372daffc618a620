import { isRefused } from '../ask'
import { NibosMallModel } from './NibosMallModel'
import type { Purse } from './records'

/** A payment that nobody has confirmed, and what the purse held before it. */
interface Unsure<T> {
  order: T
  rest: number
}

/**
 * Pays from the child's purse. If the answer gets lost, the purse is looked into before anything is paid again: a child
 * must never pay twice for one thing.
 */
export class Payment<T extends { cost: number }> {
  private unsure: Unsure<T> | undefined

  constructor(private readonly coin: keyof Pick<Purse, 'qlb' | 'star'>) {}

  /** Gives what was paid: `order`, or an earlier one that had arrived after all. Fails if nothing was, or if nobody knows. */
  async pay(order: T, send: (order: T) => Promise<unknown>): Promise<T> {
    const model = NibosMallModel.getInstance()
    const earlier = await this.arrived()
    if (earlier) return earlier
    const purse = await model.purseToPayFrom()
    try {
      await send(order)
      model.paid()
      return order
    } catch (error) {
      if (isRefused(error)) throw error
      this.unsure = { order, rest: purse[this.coin] - order.cost }
      const paid = await this.arrived().catch(() => undefined)
      if (paid) return paid
      throw error
    }
  }

  /** The order whose answer got lost, if the purse shows that it was paid. */
  private async arrived(): Promise<T | undefined> {
    if (!this.unsure) return
    const { order, rest } = this.unsure
    const purse = await NibosMallModel.getInstance().reqUserWallet()
    this.unsure = undefined
    return purse[this.coin] <= rest ? order : undefined
  }
}
