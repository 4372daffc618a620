import { page } from './choices'
import { rightPieces } from './drags'

/** The strip of a topic's three pictures, and the order in which the lower row has them. The upper begins as 0, 1, 2. */
const topic = (strip: string, ...topicImg: number[]) => ({
  topicFontClip: page(`gc11_${strip}`),
  topicImg,
  topicDropAnswerName: rightPieces(topicImg),
})

/** Gems and keys in turn. */
export const topics = [topic('bs', 2, 0, 1), topic('ys', 1, 2, 0), topic('ys2', 2, 0, 1), topic('lbs', 1, 2, 0)]
