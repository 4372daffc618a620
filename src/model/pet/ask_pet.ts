import { onHideLoading } from '../../core/tools/overlays'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { askPark, loading, tellWhy } from '../ask'

/** Ms after which a page asks once more for a pet of which nothing is known. Until then it shows none. */
export const ASK_AGAIN = 8000

/**
 * Asks the playground's server about the pet; the child hears why it failed. The loading animation is lowered with the
 * answer, as the caller may have raised it.
 */
export async function askPet<Data = unknown>(path: string, body?: object): Promise<ParamRespProto<Data>> {
  try {
    return await askPark<Data>(path, body)
  } catch (error) {
    tellWhy(error)
    throw error
  } finally {
    onHideLoading()
  }
}

/** The same with the loading animation. */
export const awaitPet = <Data = unknown>(path: string, body?: object) => loading(askPet<Data>(path, body))
