import { type FigureTopic, page, places, walkers } from './choices'

/** Each picture, and how it looks while it is chosen. */
const looks = {
  gc3_pic_hmd: 'm2',
  gc3_pic_zhdhmx: 'm3',
  gc3_pic_hddhm: 'm1',
  gc3_pic_whyj: 'g5',
  gc3_pic_yxyj: 'g6',
  gc3_pic_tyyj: 'g4',
  gc3_pic_hxxx: 'g3',
  gc3_pic_lxx: 'g1',
  gc3_pic_hxx: 'g2',
}

/** A topic's choices, and the place of the one that is thought of. */
type Row<Name> = readonly [right: number, ...choices: Name[]]

export const thoughts = <Name extends string>(looks: Record<Name, string>, rows: readonly Row<Name>[]): FigureTopic[] =>
  rows.map(([right, ...choices], i) => ({
    answerImg: choices.map(page),
    answerImgBG: choices.map((name) => page(looks[name])),
    topicDropAnswerName: places(right),
    topicShowItem: page(choices[right]),
    ...walkers[i],
  }))

/** Hats, glasses, shoes, and hats again. */
export const topics = thoughts(looks, [
  [1, 'gc3_pic_hmd', 'gc3_pic_zhdhmx', 'gc3_pic_hddhm'],
  [1, 'gc3_pic_whyj', 'gc3_pic_yxyj', 'gc3_pic_tyyj'],
  [1, 'gc3_pic_hxxx', 'gc3_pic_lxx', 'gc3_pic_hxx'],
  [0, 'gc3_pic_hmd', 'gc3_pic_zhdhmx', 'gc3_pic_hddhm'],
])
