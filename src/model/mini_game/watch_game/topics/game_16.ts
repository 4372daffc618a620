/*
 * Builds four topics of six pictures, one of which is both shown and right.
 */
import { type ChoiceTopic, page, places } from './choices'

const topic = (right: number, ...names: string[]): ChoiceTopic => {
  const answerImg = names.map((name) => page(`gc16_${name}`))
  // `right` counts from 0, for the name and the picture alike.
  return { answerImg, topicDropAnswerName: places(right), topicShowItem: answerImg[right] }
}

/**
 * The first two share a row and differ only in what is sought: cl4, then cl6.
 */
export const topics = [
  topic(2, 'cl7', 'cl3', 'cl4', 'cl1', 'cl2', 'cl6'),
  topic(5, 'cl7', 'cl3', 'cl4', 'cl1', 'cl2', 'cl6'),
  topic(2, 'lx2', 'lx3', 'lx1', 'lx4', 'lx5', 'lx6'),
  topic(5, 'hx5', 'hx2', 'hx4', 'hx6', 'hx2', 'hx1'),
]
