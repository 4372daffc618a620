import { ofChild } from '../../core/session/of_child'

/** What the child has left the camp for: a preview, a lesson, an exercise or a video for parents. */
export type Part = 'yx' | 'stu' | 'work' | 'jzkt'

/** Kept while the child is away, so that its stars can be counted up when it comes back. */
export interface CardRecord {
  /** The chapter's place in the whole camp. */
  index: number
  /** Its stars when the child left. */
  starNumber: number
  sign: Part
  /** Its new stars were counted since. */
  isCounted?: true
}

const keyOf = (campId: number) => `${campId}recordCardData`

export const keepCard = (campId: number, value: CardRecord) => ofChild.run.write(keyOf(campId), value)

/** Nothing if the child wasn't away. */
export const readCard = (campId: number) => ofChild.run.read<CardRecord>(keyOf(campId))

export const forgetCard = (campId: number) => ofChild.run.forget(keyOf(campId))
