import { type ChoiceTopic, page, places } from './choices'

/** Which pictures of a friend are shown, and where the two that are the same stand. */
const topic = (friend: string, numbers: number[], ...pair: number[]): ChoiceTopic => ({
  answerImg: numbers.map((n) => page(`gc18_${friend}${n}`)),
  answerImgBG: numbers.map((n) => page(`gc18_${friend}_s_${n}`)),
  topicDropAnswerName: places(...pair),
})

export const topics = [
  topic('pph', [2, 1, 2, 4, 5], 2, 0),
  topic('dlx', [2, 5, 3, 1, 3], 2, 4),
  topic('mmm', [5, 1, 3, 2, 3], 2, 4),
  topic('xm', [5, 2, 1, 4, 1], 2, 4),
]
