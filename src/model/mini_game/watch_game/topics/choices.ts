/** A topic in which the child chooses among pictures. */
export interface ChoiceTopic {
  /** What each choice shows. */
  answerImg: readonly string[]
  /** What it shows while it is chosen, where that is another picture. */
  answerImgBG?: readonly string[]
  /** The right choices, by their places: "sel0,sel3". */
  topicDropAnswerName: string
  /** The picture that is looked for, where one is shown. */
  topicShowItem?: string
}

/** A question that a figure asks. */
export interface FigureTopic extends ChoiceTopic {
  topicAniUrl: string
  scale: number
}

export const page = (name: string) => `watch_game/page/${name}.png`

const figures = (last: number, ...names: string[]) =>
  names.map((name, i) => ({ topicAniUrl: `watch_game/spine/${name}.sk`, scale: i === 3 ? last : 1.6 }))

/** The figures of the four topics: those who walk off after an answer, and those who stay. The last file is small. */
export const walkers = figures(1.6, 'pphs_ce_03', 'dlx_ce_03', 'cmls_ce', 'mao_ce_03')
export const dancers = figures(3.5, 'pph_f', 'dlxf', 'cmlf', 'maomao')

/** The places of the right choices as the choices' group names them. */
export const places = (...right: number[]) => right.map((place) => `sel${place}`).join()
