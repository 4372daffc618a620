/*
 * Lists fixed picture topics; `topic` turns bare picture names into paths and keeps the choices in
 * the order written.
 */
import type { ChoiceTopic } from './choices'

interface Topic extends ChoiceTopic {
  /** What is thought of. */
  topicShowItem: string
}

const art = (name: string) => `watch_game/page/gc10_pic_${name}.png`

/**
 * `sel` places count from 0: the first topic's item `hypx` is its third choice, hence `sel2`.
 */
const topic = (topicDropAnswerName: string, item: string, ...choices: string[]): Topic => ({
  answerImg: choices.map(art),
  topicDropAnswerName,
  topicShowItem: art(item),
})

/** Crabs and shells in turn. */
export const topics = [
  topic('sel2', 'hypx', 'hpx', 'lhpx', 'hypx', 'shypx'),
  topic('sel1', 'xfhl', 'xqhl', 'xfhl', 'xzhl', 'hshl'),
  topic('sel3', 'xqzlpx', 'dhqzpx', 'xqzpx', 'dqzlpx', 'xqzlpx'),
  topic('sel3', 'chhl', 'shhl', 'cshl', 'zhhl', 'chhl'),
]
