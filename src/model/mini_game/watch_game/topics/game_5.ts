import { page } from './choices'
import { type DragTopic, rightPieces } from './drags'

/** The bins from left to right, by what belongs into them: leftovers, the rest, what is harmful, what is used again. */
export const bins = ['cylj', 'qtlj', 'yhlj', 'khslj']

const topic = (...pieces: string[]): DragTopic => ({
  answerImg: pieces.map((name) => page(`gc5_pic_${name}`)),
  topicDropAnswerName: rightPieces(bins.map((bin) => pieces.indexOf(bin))),
})

/** One bin stays empty each time. */
export const topics = [
  topic('cylj', 'khslj', 'qtlj'),
  topic('qtlj', 'yhlj', 'cylj'),
  topic('qtlj', 'yhlj', 'cylj'),
  topic('khslj', 'yhlj', 'qtlj'),
]
