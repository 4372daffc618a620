import type { Recipes } from '../../../book.ts'
import type { Who } from '../../../kit/figures/characters.ts'
import { mood, motions } from '../../../kit/motion/motions.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { also, clip, type Moves } from '../../../kit/motion/skeleton.ts'

const spine = (name: string) => `watch_game/spine/${name}.sk`

/** As high as on the stage; pages enlarge the files by `scale`. */
const HEIGHT = 400

/** They jump after a right answer, and shake their heads after a wrong one. */
const dancer = (who: Who, scale = 1.6) =>
  puppet(who, {
    height: HEIGHT / scale,
    density: scale,
    clips: {
      daiji: 'idle',
      tiao: 'cheer',
      yaotou: clip(1000, { ...mood('sad'), 'head.rotation': [0, -13, 13, -13, 13, 0] }),
    },
  })

/** They walk off: with a skip, or with their heads down. */
const walker = (who: Who, scale = 1.6) => {
  const s = HEIGHT / scale / 321
  const { walk } = motions(s)
  const twice: Moves = Object.fromEntries(
    Object.entries(walk.moves).map(([part, keys]) => [part, [...(keys as number[]), ...(keys as number[]).slice(1)]]),
  )
  const way = (far: number): Moves => ({ 'place.x': [0, far * s] })
  return puppet(who, {
    height: HEIGHT / scale,
    density: scale,
    clips: {
      daiji: 'idle',
      zou_kaixin: also(clip(1200, twice), { ...mood('laughing'), ...way(150), 'all.y': [0, -30 * s, 0, -30 * s, 0] }),
      zou_bukaixin: also(clip(1400, twice), { ...mood('sad'), ...way(-110), 'head.rotation': [0, 9, 9, 9] }),
    },
  })
}

/** The four friends who look on: a pig, a bear, a deer and a cat. */
export default {
  [spine('pph_f')]: dancer('pig'),
  [spine('dlxf')]: dancer('bear'),
  [spine('cmlf')]: dancer('deer'),
  [spine('maomao')]: dancer('cat', 3.5),
  [spine('pphs_ce_03')]: walker('pig'),
  [spine('dlx_ce_03')]: walker('bear'),
  [spine('cmls_ce')]: walker('deer'),
  [spine('mao_ce_03')]: walker('cat'),
} satisfies Recipes
