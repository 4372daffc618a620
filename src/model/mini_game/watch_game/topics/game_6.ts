import { dancers, type FigureTopic, page, places } from './choices'

/** The four books, and how they look while they are chosen. */
const books = {
  A: ['gc6_pic_qphb', 'nbhb'],
  B: ['gc6_pic_jphb', 'jphb'],
  C: ['gc6_pic_gshb', 'guhb'],
  D: ['gc6_pic_hthb', 'hthb'],
} as const

const topic = (row: string, i: number): FigureTopic => {
  const choices = [...row] as (keyof typeof books)[]
  const pair = choices.flatMap((name, place) => (choices.filter((other) => other === name).length > 1 ? [place] : []))
  return {
    answerImg: choices.map((name) => page(books[name][0])),
    answerImgBG: choices.map((name) => page(books[name][1])),
    topicDropAnswerName: places(...pair),
    ...dancers[i],
  }
}

/** One of the books is there twice. */
export const topics = ['ABCAD', 'BCABD', 'DABCD', 'CDCAB'].map(topic)
