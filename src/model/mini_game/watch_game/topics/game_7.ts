/*
 * Builds four questions with one right choice each, on the background of their field. Each gets
 * its figure last, by its place in the list.
 */
import { dancers, type FigureTopic, page, places } from './choices'

interface Topic extends FigureTopic {
  topicBG: string
}

/**
 * The figure's two fields are left out here because they depend on the topic's index, which only
 * the closing `map` knows.
 */
const topic = (field: number, right: number, ...names: string[]): Omit<Topic, 'topicAniUrl' | 'scale'> => {
  const answerImg = names.map((name) => page(`gc7_pic_${name}`))
  return {
    answerImg,
    topicDropAnswerName: places(right),
    topicShowItem: answerImg[right],
    topicBG: `watch_game/page/gc7_pic_bj${field}.jpg`,
  }
}

/** Football, basketball, and volleyball twice. */
export const topics: Topic[] = [
  topic(2, 1, 'lzzq', 'zszq', 'zzzq', 'szq'),
  topic(3, 2, 'lzzqzlq', 'slq', 'zzlq', 'sllq'),
  topic(1, 0, 'lzpq', 'spq', 'zzpq', 'slpq'),
  topic(1, 3, 'lzzqzlpq', 'szpq', 'lzzqzpq', 'lxpw'),
].map((row, i) => ({ ...row, ...dancers[i] }))
