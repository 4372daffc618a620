import { listOf } from '../answers'
import { ask } from '../ask'
import { orderOnce, pay } from '../pay'
import { askThings } from '../pet/ask_pet'
import type { BagEntry, PetInfo } from '../pet/records'

/** What the star store is asked for. */
export interface Purchase {
  item_id: number
  count: number
  /** The server knows the purpose by this text. */
  source: string
}

/** What was bought, and how many of it the child has now. */
export interface Bought {
  count: number
  owned: number
}

/** The child has fewer stars than it wanted to spend; nothing was sent. */
export class TooFewStars extends Error {}

/** How many the child has of a thing. The last of several entries counts. */
export const countOf = (info: { bag?: readonly BagEntry[] | null } | null | undefined, item: number): number =>
  listOf(info?.bag).findLast(({ rurireItemId }) => rurireItemId === item)?.count ?? 0

/** Buys something for stars: a ticket, a thing for the pet, a story. With a `price` the stars are counted first. */
export const buy = (purchase: Purchase, price = 0): Promise<Bought> =>
  orderOnce(`item_${purchase.item_id}`, (name) => order(name, purchase, price))

async function order(name: string, { item_id, count: wanted, source }: Purchase, price: number): Promise<Bought> {
  let info: PetInfo | undefined
  let owned = 0
  const count = await pay({
    name,
    order: wanted,
    look: async () => {
      info = (await askThings()).respData
      owned = countOf(info, item_id)
      return owned
    },
    check: () => {
      if ((info?.sprite?.star ?? price) < price) throw new TooFewStars()
    },
    send: async () => {
      const { respData } = await ask.park('/app/order/itemFromStar', { item_id, count: wanted, source })
      // Of tickets it tells how many there are.
      owned = typeof respData === 'number' ? respData : owned + wanted
    },
  })
  return { count, owned }
}
