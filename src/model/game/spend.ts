import { EVENT_CHILD_LEFT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { askPark, isRefused } from '../ask'
import { type PetInfo, SPRITE_INFO } from '../pet/records'

/** What a payment changes: the child's things, by their number. */
const countOf = (info: PetInfo | null | undefined, item: number) =>
  info?.bag?.findLast(({ rurireItemId }) => rurireItemId === item)?.count ?? 0

/** Payments that nobody has confirmed, with what the child had before. They outlive their pages. */
const unsure = new Map<string, number>()
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, unsure, () => unsure.clear())

/**
 * Sends what buys or uses up a thing. If the answer gets lost, the child's things tell whether it arrived, and nothing
 * is sent again before they have. `otherwise` makes the answer then.
 */
export async function spend<T>(path: string, body: object, item: number, otherwise: (info: PetInfo) => T): Promise<T> {
  const key = path + JSON.stringify(body)
  const look = async () => (await askPark<PetInfo>(SPRITE_INFO)).respData
  const earlier = unsure.get(key)
  const info = await look()
  unsure.delete(key)
  const before = countOf(info, item)
  if (earlier !== undefined && earlier !== before) return otherwise(info)
  try {
    return (await askPark<T>(path, body)).respData
  } catch (error) {
    if (isRefused(error)) throw error
    unsure.set(key, before)
    const now = await look()
    unsure.delete(key)
    if (countOf(now, item) === before) throw error
    return otherwise(now)
  }
}
