import { ask } from '../../ask'
import { orderOnce } from '../../open_orders'
import { pay } from '../../pay'
import { askThings, countOf, entryOf, THING } from '../qlSprite/ask_pet'
import type { PetInfo } from '../qlSprite/records'
import { askPrice } from './shelf'

/** What the star store is asked for. */
export interface Purchase {
  item_id: number
  count: number
  /** The server knows the purpose by this text. */
  source: string
}

/** What the child has been shown. */
export interface Offer {
  /** Stars for one. If it costs more by now, nothing is sent, and `CostsMore` has the new price. */
  price: number
  /** The store's shelf on which it stands, an `E_ITEM_TYPE`; of tickets the bag has the price. */
  type?: number
  /** The child's stars are counted first: `TooFewStars` tells that they don't suffice. */
  isCounted?: boolean
}

/** What was bought, and how many of it the child has now. */
export interface Bought {
  count: number
  owned: number
}

/** The child has fewer stars than it wanted to spend; nothing was sent. */
export class TooFewStars extends Error {}

/** Buys something for stars: a ticket, a thing for the pet, a story. */
export const buy = (purchase: Purchase, seen?: Offer): Promise<Bought> =>
  orderOnce(`${THING}${purchase.item_id}`, (name) => order(name, purchase, seen))

async function order(name: string, { item_id, count: wanted, source }: Purchase, seen?: Offer): Promise<Bought> {
  let info: PetInfo | undefined
  let owned = 0
  let price = 0
  const asking = seen?.type === undefined ? undefined : askPrice(seen.type, item_id)
  // Nobody needs it if an earlier order has arrived.
  asking?.catch(() => {})
  const count = await pay({
    name,
    order: wanted,
    look: async () => {
      info = (await askThings()).respData
      owned = countOf(info, item_id)
      return owned
    },
    lookQuietly: () => askThings(true),
    price: seen && {
      seen: seen.price,
      now: async () => (price = (await asking) ?? entryOf(info, item_id)?.bugPrice ?? seen.price),
    },
    check: () => {
      if (seen?.isCounted && (info?.sprite?.star ?? Number.POSITIVE_INFINITY) < price * wanted) throw new TooFewStars()
    },
    send: async () => {
      const { respData } = await ask.park('/app/order/itemFromStar', { item_id, count: wanted, source })
      // Of tickets it tells how many there are.
      owned = typeof respData === 'number' ? respData : owned + wanted
    },
  })
  return { count, owned }
}
