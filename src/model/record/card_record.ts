import { warn } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'

/** What the child has left the camp for: a preview, a lesson, an exercise or a video for parents. */
export type Part = 'yx' | 'stu' | 'work' | 'jzkt'

/** Kept while the child is away, so that its stars can be counted up when it comes back. */
export interface CardRecord {
  /** The chapter's place in the whole camp. */
  index: number
  /** Its stars when the child left. */
  starNumber: number
  sign: Part
}

const keyOf = (campId: number) => `${campId}recordCardData`

export function keepCard(campId: number, value: CardRecord) {
  terrok.saveJsonDataToRam({ key: keyOf(campId), value }).catch(warn)
}

/** Nothing if the child wasn't away. */
export const readCard = (campId: number): Promise<CardRecord | undefined> =>
  terrok.loadJsonDataFromRam<CardRecord | null>({ key: keyOf(campId) }).then(
    ({ value }) => value ?? undefined,
    () => undefined,
  )

export function forgetCard(campId: number) {
  terrok.clearJsonDataToRam({ key: keyOf(campId) }).catch(() => {})
}
