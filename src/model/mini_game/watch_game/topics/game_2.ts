import { page } from './choices'
import { type DragTopic, rightPieces } from './drags'

/** The pieces, and whom they are for: the left, the middle and the right friend. */
const topic = (pieces: string[], order: number[]): DragTopic => {
  const answerImg = pieces.map((name) => page(`gc2_pic_${name}`))
  return { answerImg, topicImg: order.map((i) => answerImg[i]), topicDropAnswerName: rightPieces(order) }
}

/** Biscuits twice, doughnuts, cakes. */
export const topics = [
  topic(['sjbdx', 'wxbgx', 'ljbgx'], [2, 1, 0]),
  topic(['ybgx', 'tybgx', 'yhbgx'], [0, 2, 1]),
  topic(['ttqx', 'qttqx', 'httqx'], [0, 2, 1]),
  topic(['ydgx', 'fdgx', 'sdgx'], [1, 0, 2]),
]
