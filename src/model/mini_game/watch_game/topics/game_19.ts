import { page } from './choices'

type Spot = readonly [x: number, y: number]

/** Who is on both pictures, and the middles of the three places in which they differ. */
const topic = (who: string, scale: number, ...spots: [Spot, Spot, Spot]) => ({
  trueAnswerBg: [page(`gc19_${who}2`), page(`gc19_${who}1`)],
  aniPos: spots,
  scale,
})

/** The last one has smaller things, which stand closer. */
export const topics = [
  topic('dlx', 1.7, [440, 642], [110, 509], [455, 318]),
  topic('cml', 1.7, [441, 694], [106, 522], [110, 110]),
  topic('pph', 1.7, [455, 539], [96, 332], [450, 120]),
  topic('mmm', 1.3, [486, 559], [92, 355], [92, 166]),
]
