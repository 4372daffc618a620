import { places } from './choices'

/** The kinds of the five fish; the one that is there twice is looked for. */
const topic = (...answerAni: string[]) => {
  const topiceAnswerPic = answerAni.find((kind, i) => answerAni.indexOf(kind) !== i)!
  const pair = answerAni.flatMap((kind, i) => (kind === topiceAnswerPic ? [i] : []))
  return { answerAni, topiceAnswerPic, topicDropAnswerName: places(...pair) }
}

export const topics = [
  topic('jinyu', 'l', 'caoyu', 'jinyu', 'caoyu2'),
  topic('w', 'l', 'my', 'jinyu', 'my'),
  topic('my', 'l', 'my', 'jinyu', 'caoyu2'),
  topic('caoyu2', 'l', 'caoyu2', 'jinyu', 'caoyu'),
]
