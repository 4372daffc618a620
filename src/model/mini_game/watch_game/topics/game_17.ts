import { page } from './choices'
import { type DragTopic, rightPieces } from './drags'

/** What is built: its pieces from above, and their outlines. Piece and outline of one number belong together. */
const topic = (kind: string, pieces: number[], outlines: number[]): DragTopic => ({
  answerImg: pieces.map((n) => page(`gc17_${kind}${n}`)),
  topicImg: outlines.map((n) => page(`gc17_${kind}lwh${n}`)),
  topicDropAnswerName: rightPieces(outlines.map((n) => pieces.indexOf(n))),
})

export const topics = [
  topic('mf', [6, 5, 4], [6, 4, 5]),
  topic('gb', [1, 2, 3], [3, 1, 2]),
  topic('q', [1, 2, 3], [3, 1, 2]),
  topic('mf', [2, 3, 1], [1, 2, 3]),
]
