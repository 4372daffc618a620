import { page } from './choices'

/** Whose shadow is seen, what its clips are called, which of the three it is, and who they are. */
const topic = (figure: 'lu' | 'xiong', answerArray: number, ...names: string[]) => ({
  topicAniName: `${figure}1`,
  topicShadowAniName: `${figure}4`,
  topicAnswerDrag: `${figure}3`,
  topicAnswerAniName: `${figure}2`,
  answerArray,
  answerImg: names.map((name) => page(`gc1_pic_${name}`)),
})

/** The deer and the bear, twice each. */
export const topics = [
  topic('lu', 2, 'pph', 'cml', 'mm'),
  topic('xiong', 3, 'cml', 'mm', 'dlx'),
  topic('xiong', 2, 'lls', 'dlx', 'cwhm'),
  topic('lu', 3, 'dlx', 'pph', 'cml'),
]
