/*
 * Builds four topics with one right choice each, whose own picture is also the one looked for.
 */
import { type ChoiceTopic, page, places } from './choices'

const topic = (right: number, ...names: string[]): ChoiceTopic => {
  const answerImg = names.map((name) => page(`gc10_pic_${name}`))
  // Places count from 0: a `right` of 2 gives "sel2" and the third picture.
  return { answerImg, topicDropAnswerName: places(right), topicShowItem: answerImg[right] }
}

/** Crabs and shells in turn. */
export const topics = [
  topic(2, 'hpx', 'lhpx', 'hypx', 'shypx'),
  topic(1, 'xqhl', 'xfhl', 'xzhl', 'hshl'),
  topic(3, 'dhqzpx', 'xqzpx', 'dqzlpx', 'xqzlpx'),
  topic(3, 'shhl', 'cshl', 'zhhl', 'chhl'),
]
