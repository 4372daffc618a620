import type { ParamRespProto } from '../../terrok/request/envelope'
import { askPark, claim, loading, tellWhy } from '../ask'
import { type PetInfo, SPRITE_INFO } from './records'

/** Ms after which a page asks once more for a pet of which nothing is known. Until then it shows none. */
export const ASK_AGAIN = 8000

/** Asks for the pet and for all that the child has. */
export const askThings = () => whole(askPark<PetInfo>(SPRITE_INFO))

/** Fails if an answer tells neither of the pet nor of the bag: it doesn't mean that the child has nothing. */
export async function whole(asking: Promise<ParamRespProto<PetInfo>>): Promise<ParamRespProto<PetInfo>> {
  const answer = await asking
  if (!answer.respData?.sprite && !answer.respData?.bag) throw new Error('没有精灵信息')
  return answer
}

/** Asks the playground's server about the pet. */
export const askPet = <Data = unknown>(path: string, body?: object) => told(askPark<Data>(path, body))

/** Has it do for the pet what it does once; nothing comes back if only the answer got lost. */
export const claimForPet = <Data = unknown>(path: string, body?: object, isDone?: Parameters<typeof claim>[1]) =>
  told(claim(() => askPark<Data>(path, body), isDone))

/** The child hears why it failed. */
async function told<T>(asking: Promise<T>): Promise<T> {
  try {
    return await asking
  } catch (error) {
    tellWhy(error)
    throw error
  }
}

/** Asks about the pet, and shows the loading animation meanwhile. */
export const awaitPet = <Data = unknown>(path: string, body?: object) => loading(askPet<Data>(path, body))
export const awaitThings = (asking = askThings()) => loading(told(asking))
