import { page } from './choices'

/** A topic in which a frame with a picture is moved over the same one in a row. */
export interface FrameTopic {
  /** The row. */
  answerImg: readonly string[]
  /** What the frame has. */
  topicImg: string
  /** The place in the row, from 1, where it belongs. */
  topicDropAnswerName: number
}

export const frameTopic = (right: number, ...names: string[]): FrameTopic => {
  const answerImg = names.map(page)
  return { answerImg, topicImg: answerImg[right - 1], topicDropAnswerName: right }
}
