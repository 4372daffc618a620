import { type Child, isNew, kept } from '../../family'
import { type Answer, ok, refuse } from '../../route'
import { findItem, TICKET } from './store'

// What children own in the playground. Stars are with the child itself; everything else, tickets too, is in its bag.

/** Tickets for a new child, so that it can try the matches. */
const WELCOME = 5

/** How many of each thing a child has, by the thing's number. */
const owned = kept(
  'bag',
  (child): Record<number, number> =>
    isNew(child) ? { [TICKET]: WELCOME } : { [TICKET]: 12, 101: 5, 102: 2, 104: 3, 107: 2, 109: 4, 201: 4, 202: 1 },
)

export const countOf = (child: Child, item: number) => owned(child)[item] ?? 0

/** Puts things into the bag, or takes them out if there are enough; tells whether it did. */
export function give(child: Child, item: number, count = 1): boolean {
  const left = countOf(child, item) + count
  if (left < 0) return false
  owned(child)[item] = left
  return true
}

/** The bag as the client knows it: tickets are the thing with the number 1. */
export const bagOf = (child: Child) =>
  Object.entries(owned(child)).map(([id, count]) => {
    const { buyPrice: bugPrice, iconFileUrl: iconUrl, id: _, ...item } = findItem(Number(id))!
    return { ...item, rurireItemId: Number(id), count, bugPrice, iconUrl }
  })

/** Sells something for stars. */
export function buy(child: Child, id: number, count = 1): Answer | undefined {
  const item = findItem(id)
  if (!item) return refuse(30010, '没有这件商品')
  if (item.once && countOf(child, id)) return refuse(30011, '已拥有了哦')
  if (child.stars < item.buyPrice * count) return refuse(30020, '星星不够啦，快去赚取更多星星吧')
  child.stars -= item.buyPrice * count
  give(child, id, count)
}

/** Buys something back for half its price. */
export function sell(child: Child, id: number, count = 1): Answer {
  const item = findItem(id)
  if (!item || !give(child, id, -count)) return refuse(30021, '没有那么多可以出售')
  child.stars += Math.floor(item.buyPrice / 2) * count
  return ok({ star: child.stars })
}
