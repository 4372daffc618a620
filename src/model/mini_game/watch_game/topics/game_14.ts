import { type ChoiceTopic, page, places } from './choices'

/** Which things of a kind are shown, and where the two that are alike stand. */
const topic = (kind: string, numbers: number[], ...pair: number[]): ChoiceTopic => ({
  answerImg: numbers.map((n) => page(`gc14_${kind}${n}`)),
  answerImgBG: numbers.map((n) => page(`gc14_${kind}_s${n}`)),
  topicDropAnswerName: places(...pair),
})

/** Trains, cars, bicycles, skateboards. */
export const topics = [
  topic('h', [1, 3, 2, 4], 0, 3),
  topic('c', [1, 2, 3, 4], 1, 2),
  topic('zxc', [1, 4, 2, 3], 3, 2),
  topic('hb', [4, 1, 3, 2], 3, 1),
]
