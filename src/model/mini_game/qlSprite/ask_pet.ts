import { clock } from '../../../clock/clock'
import { INFO } from '../../../common/playground/pet_paths'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { listOf, mustTell, orTell } from '../../answers'
import { ask } from '../../ask'
import { claim } from '../../claim'
import { loading } from '../../loading'
import { OpenOrders } from '../../open_orders'
import type { BagEntry, PetInfo } from './records'

/** Ms after which a page asks once more for a pet of which nothing is known. Until then it shows none. */
export const ASK_AGAIN = 8000

/** Names the orders of things, with their number behind it. */
export const THING = 'item_'

/** Asks for the pet and for all that the child has, which tells what became of its orders, too. */
export function askThings(isQuiet?: boolean): Promise<ParamRespProto<PetInfo>> {
  const asked = clock.now()
  const asking = whole(ask.park<PetInfo>(INFO, undefined, { isQuiet }))
  const count = (info: PetInfo) => (name: string) =>
    name.startsWith(THING) ? countOf(info, Number(name.slice(THING.length))) : undefined
  asking.then(
    ({ respData }) => new OpenOrders().settle(count(respData), asked),
    () => {},
  )
  return asking
}

type Bag = { bag?: readonly BagEntry[] | null } | null | undefined

/** How many the child has of a thing. The last of several entries counts. */
export const countOf = (info: Bag, item: number): number => entryOf(info, item)?.count ?? 0

/** What the bag tells of a thing. */
export const entryOf = (info: Bag, item: number): BagEntry | undefined =>
  listOf(info?.bag).findLast(({ rurireItemId }) => rurireItemId === item)

/** Fails if an answer tells neither of the pet nor of the bag: it doesn't mean that the child has nothing. */
export async function whole(asking: Promise<ParamRespProto<PetInfo>>): Promise<ParamRespProto<PetInfo>> {
  const answer = await asking
  for (const thing of listOf(mustTell(answer.respData, 'sprite', 'bag').bag)) countable(thing)
  return answer
}

/** What sorts things must be numbers; servers write some as texts. */
function countable(thing: BagEntry) {
  for (const field of ['type', 'subType', 'count'] as const)
    if (typeof (thing[field] as unknown) === 'string') thing[field] = Number(thing[field])
}

/** Asks the playground's server about the pet. The child hears why it failed. */
export const askPet = <Data = unknown>(path: string, body?: object) => orTell(ask.park<Data>(path, body))

/** Has it do for the pet what it does once; nothing comes back if only the answer got lost. */
export const claimForPet = <Data = unknown>(path: string, body?: object, isDone?: Parameters<typeof claim>[1]) =>
  orTell(claim(() => ask.park<Data>(path, body), isDone))

/** Asks about the pet, and shows the loading animation meanwhile. */
export const awaitPet = <Data = unknown>(path: string, body?: object) => loading(askPet<Data>(path, body))
export const awaitThings = (asking = askThings()) => loading(orTell(asking))
