/*
 * Trades stars for items and back through the wallet, and lists the items of one type. The
 * weighted list also looks at the pet's level to part locked items from open ones.
 */
import { type Ask, ok, routes } from '../../route'
import { petOf } from '../../state/mini_game/qlSprite/pet'
import { type Item, items, TICKET } from '../../state/mini_game/store'
import { buy, countOf, sell } from '../../state/mini_game/wallet'

interface Order {
  item_id: number
  count?: number
}

export default routes({
  'app/order/itemFromStar': ({ child, body: { item_id, count } }: Ask<Order>) =>
    buy(child, item_id, count) ?? ok(item_id === TICKET ? countOf(child, TICKET) : { star: child.stars }),
  'app/order/itemToStar': ({ child, body: { item_id, count } }: Ask<Order>) => sell(child, item_id, count),
  'app/item/list': ({ body: { type } }: Ask<{ type?: number }>) => ok(items.filter((item) => item.type === type)),
  'app/item/listByWeight': ({ child, body: { type } }: Ask<{ type?: number }>) => {
    const shelf = items.filter((item) => item.type === type)
    // An item without a spriteLevel counts as level 0. One that needs level 5 is locked at level 4
    // and open at 5.
    const locked = shelf.filter(({ spriteLevel = 0 }) => spriteLevel > petOf(child).level)
    const open = shelf.filter((item) => !locked.includes(item))
    const owned = (item: Item) => ({ ...item, count: item.once ? countOf(child, item.id) : null })
    // The !! turns a missing isNew into false, so each open item lands in exactly one list.
    const [fresh, normal] = [true, false].map((isFresh) => open.filter(({ isNew }) => !!isNew === isFresh).map(owned))
    return ok({ new: fresh, normal, locked: locked.map(owned) })
  },
})
