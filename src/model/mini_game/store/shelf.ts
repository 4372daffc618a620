import type { ParamRespProto } from '../../../terrok/request/envelope'
import { listOf, mustTell } from '../../answers'
import { ask } from '../../ask'

type Shelves<Item> = Partial<Record<'new' | 'normal' | 'locked', Item[] | null>>

/** Asks what the star store has of one kind, by `E_ITEM_TYPE`. */
export async function askShelf<Item>(type: number): Promise<ParamRespProto<Shelves<Item>>> {
  const answer = await ask.park<Shelves<Item>>('/app/item/listByWeight', { type })
  mustTell(answer.respData, 'new', 'normal', 'locked')
  return answer
}

/** Stars for one of a thing, as the store has it now; nothing if it isn't on the shelf any more. */
export async function askPrice(type: number, item: number): Promise<number | undefined> {
  const { respData } = await askShelf<{ id: number; buyPrice: number }>(type)
  const things = [respData.new, respData.normal, respData.locked].flatMap((shelf) => listOf(shelf))
  return things.find(({ id }) => id === item)?.buyPrice
}
