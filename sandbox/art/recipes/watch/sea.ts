/*
 * Supplies a sea scene and a guessing game in it: the background, a panda that wears goggles, the
 * bubbles, and one picture for each crab and shell. The two tables describe the animals as plain
 * data, and `shown` turns each table into entries that are spread into the recipes. The goggles
 * hang on the panda's head, and their x of -89 is half their width of 178, which centres them on
 * the head's own origin.
 */
import type { Recipes } from '../../book.ts'
import { choice, thought } from '../../kit/choices.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { drawn } from '../../kit/land.ts'
import { picture } from '../../kit/picture.ts'
import { puppet } from '../../kit/puppet.ts'
import { type Conch, type Crab, conch, crab } from '../../kit/sea_life.ts'
import { sound } from '../../kit/sound.ts'
import { voice } from '../../kit/sounds.ts'
import { coral, rock, underWater, weed } from '../../kit/under_water.ts'

/**
 * The ending is left to the caller, because the background is a `.jpg` and the others are `.png`.
 */
const page = (name: string) => `watch_game/page/${name}`

/** Who can look under water. */
const goggles: Drawing = drawn(
  150,
  70,
  '<path d="M0 32 H18 M132 32 H150" stroke="#EF713A" stroke-width="14"/><rect x="17" y="6" width="116" height="58" rx="28" fill="#DDF5FF" opacity=".42"/><rect x="17" y="6" width="116" height="58" rx="28" fill="none" stroke="#FF9A3C" stroke-width="10"/><path d="M34 24 Q40 17 52 16" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none"/>',
)

/** Each differs from the one that is looked for in one or two things. */
const crabs: Record<string, Crab> = {
  hypx: { colour: 'red', mark: 'dots' },
  hpx: { colour: 'red' },
  lhpx: { colour: 'blue', mark: 'dots' },
  shypx: { colour: 'red', mark: 'stripes' },

  xqzlpx: { colour: 'blue' },
  dqzlpx: { colour: 'blue', claws: 'large' },
  xqzpx: { colour: 'yellow' },
  dhqzpx: { colour: 'yellow', claws: 'large' },
}
/**
 * A field that is left out is a difference too: `xzhl` is `xfhl` without a mark, and `cshl` is
 * `chhl` without the round form. Making two rows equal would leave two choices that look the same.
 */
const shells: Record<string, Conch> = {
  xfhl: { colour: 'pink', mark: 'heart' },
  xqhl: { colour: 'pink', mark: 'waves' },
  xzhl: { colour: 'pink' },
  hshl: { colour: 'green', mark: 'heart' },

  chhl: { colour: 'orange', form: 'round', mark: 'dots' },
  shhl: { colour: 'purple', form: 'round', mark: 'dots' },
  cshl: { colour: 'orange', mark: 'dots' },
  zhhl: { colour: 'orange', form: 'round', mark: 'star' },
}

/**
 * Each key becomes part of a path, so `hpx` gives `gc10_pic_hpx.png`. Both tables are spread into
 * the same object, where a name used in both would let the shell silently replace the crab.
 */
const shown = <T>(all: Record<string, T>, draw: (of: T) => Drawing) =>
  Object.fromEntries(
    Object.entries(all).map(([name, of]) => [page(`gc10_pic_${name}.png`), picture(312, 260, draw(of))]),
  )

/** The sea: somebody thinks of a crab or a shell, or fish swim by. */
export default {
  [page('gc9_pic_bj.jpg')]: picture(2048, 1536, underWater),
  [page('gc9_pic_c1.png')]: picture(440, 170, rock),
  [page('gc9_pic_c2.png')]: picture(
    380,
    300,
    at(20, 20, 190, 280, weed('green')),
    at(170, 110, 210, 190, coral('red')),
  ),
  'watch_game/spine/09.sk': puppet('panda', {
    height: 380,
    parts: { goggles: { parent: 'head', look: { x: -89, y: -110, width: 178, height: 83, draw: goggles } } },
    clips: { daiji: 'idle', right: 'cheer', wrong: 'sad' },
  }),
  [page('gc10_pic_board_yun01.png')]: picture(640, 520, thought),
  [page('gc10_pic_qipao.png')]: picture(376, 390, choice()),
  [page('gc10_pic_qipao_h.png')]: picture(376, 390, choice(true)),
  ...shown(crabs, crab),
  ...shown(shells, conch),
  'watch_game/music/gc10.wav': voice('小熊猫在想哪一只螃蟹？点一点，再按绿色的按钮。'),
  'watch_game/music/gc10_1.wav': voice('小熊猫在想哪一只海螺？点一点，再按绿色的按钮。'),
  'watch_game/music/gc9_pop.wav': sound(
    [0.3, 0.5, 0.66, 2.1, 2.24, 3.6].map((at, i) => {
      // The pitch steps through 240, 330 and 420 and then starts again, so neighbouring pops
      // differ.
      const low = 240 + (i % 3) * 90
      // Each pop slides up to 2.1 times its start, 240 to 504 for the first. `at` here is the
      // start time from the list and hides the imported `at` inside this function. The last pop
      // ends at 3.6 + 0.13 = 3.73, so the rest of the length of 5 is silent.
      return { at, length: 0.13, pitch: [low, low * 2.1], voice: 'soft' as const, volume: 0.16 }
    }),
    { length: 5 },
  ),
} satisfies Recipes
