/*
 * Gathers, under their output paths, the pictures, skeletons and sounds of two sea games, with
 * `gc9` in the names for the fish and `gc10` for the crabs and shells. The tables hold plain data:
 * `crabs` and `shells` go through `shown` and become pictures to choose from, while `kinds`
 * becomes the one skeleton `pond`. A clip of `pond` writes the alpha of all fish, 1 for its own
 * and 0 for the others, so that a change of clip hides the fish seen before. The parts start at
 * alpha 0, so a fish shows up through its clip.
 */
import type { Recipes } from '../../../book.ts'
import { choice, thought } from '../../../kit/controls/choices.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { oval } from '../../../kit/figures/family/strokes.ts'
import { drawn } from '../../../kit/land/land.ts'
import { coral, rock, underWater, weed } from '../../../kit/land/under_water.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { clip, skeleton } from '../../../kit/motion/skeleton.ts'
import { picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { sound } from '../../../kit/sound/synth.ts'
import { type Conch, type Crab, conch, crab, type Fish, fish } from '../../../kit/things/sea_life.ts'

/**
 * The caller gives the extension, because the backdrop is a JPEG and the other pages are PNGs:
 * `page('gc9_yun.png')` becomes `watch_game/page/gc9_yun.png`.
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
 * Two sets of four. In each set the first shell is the pattern and the others change one thing:
 * `xqhl` has another mark than `xfhl`, `xzhl` has none, and `hshl` is green instead of pink. Keep
 * that when adding a row, or a shell becomes too easy or impossible to tell apart. The keys end up
 * in file names, so they must also differ from those in `crabs`.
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

/** The fish of the pond; `caoyu` and `caoyu2` are nearly alike. */
const kinds: Record<string, Fish> = {
  jinyu: { colour: 'orange', tail: 'veil', fins: 'red' },
  l: { colour: 'blue', form: 'tall', mark: 'stripes', fins: 'yellow' },
  caoyu: { colour: 'green', form: 'long', tail: 'fork', fins: 'blue' },
  caoyu2: { colour: 'green', form: 'long', tail: 'fork', fins: 'pink', mark: 'dots' },
  w: { colour: 'purple', mark: 'heart', fins: 'pink' },
  my: { colour: 'yellow', mark: 'star' },
}

/** All fish in one file: a clip shows one of them, which wags. */
const pond = skeleton({
  parts: Object.fromEntries(
    Object.entries(kinds).map(([name, of]) => [
      name,
      { alpha: 0, look: { x: -165, y: -137, width: 330, height: 275, draw: fish(of) } },
    ]),
  ),
  clips: Object.fromEntries(
    Object.keys(kinds).map((name) => [
      name,
      clip(1400, {
        ...Object.fromEntries(Object.keys(kinds).map((other) => [`${other}.alpha`, other === name ? [1, 1] : [0, 0]])),
        [`${name}.rotation`]: [-3, 3, -3],
        [`${name}.scaleX`]: [1, 0.95, 1],
      }),
    ]),
  ),
})

/** A place for a fish that was found. */
const place = (isFilled: boolean): Drawing =>
  drawn(
    170,
    116,
    `<g fill="${isFilled ? '#FF9A3C' : '#E6F6FF'}" stroke="${isFilled ? '#EF713A' : '#8FC3DE'}" stroke-width="6" stroke-linejoin="round" ${isFilled ? '' : 'stroke-dasharray="12 9"'}><path d="M10 58 C26 16 88 8 118 50 L158 22 Q150 58 158 94 L118 66 C88 108 26 100 10 58Z"/></g>${isFilled ? '<circle cx="46" cy="50" r="9" fill="#fff"/><circle cx="44" cy="51" r="5" fill="#2E3F46"/>' : ''}`,
  )

/**
 * One picture of 312 by 260 for each row, named after its key: `xfhl` becomes `gc10_pic_xfhl.png`.
 * The type parameter ties the table to its drawing function, so `crabs` can't be passed with
 * `conch`. Both results are spread into the same object, where a repeated key would silently
 * replace the earlier picture.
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
  'watch_game/spine/yu.sk': pond,
  [page('gc9_yun.png')]: picture(
    500,
    260,
    (w, h) =>
      `${oval(w / 2, h / 2, w / 2 - 6, h / 2 - 6, '#fff')}${oval(w / 2, h / 2 + 4, w / 2 - 24, h / 2 - 26, '#EAF8FF')}`,
  ),
  [page('gc9_yuxu.png')]: picture(170, 116, place(false)),
  [page('gc9_yuxu2.png')]: picture(170, 116, place(true)),
  'game_res/game_public/page/img_mask.png': picture(64, 64, area('#1F5A82', 0, 0.5)),
  'watch_game/music/gc9.wav': voice('哪两条鱼一模一样？点一点它们，再按绿色的按钮。'),
  [page('gc10_pic_board_yun01.png')]: picture(640, 520, thought),
  [page('gc10_pic_qipao.png')]: picture(376, 390, choice()),
  [page('gc10_pic_qipao_h.png')]: picture(376, 390, choice(true)),
  ...shown(crabs, crab),
  ...shown(shells, conch),
  'watch_game/music/gc10.wav': voice('熊猫在想哪一只螃蟹？点一点，再按绿色的按钮。'),
  'watch_game/music/gc10_1.wav': voice('熊猫在想哪一只海螺？点一点，再按绿色的按钮。'),
  'watch_game/music/gc9_pop.wav': sound(
    [0.3, 0.5, 0.66, 2.1, 2.24, 3.6].map((at, i) => {
      // The remainder makes three starting pitches that come round again: 240, 330, 420, then 240
      // once more for the fourth bubble. The second pitch is 2.1 times the first, so 240 goes with
      // 504. Inside this callback `at` is the start time and hides the imported drawing helper of
      // the same name. The last bubble starts at 3.6 and lasts 0.13, well within the length of 5.
      const low = 240 + (i % 3) * 90
      return { at, length: 0.13, pitch: [low, low * 2.1], voice: 'soft' as const, volume: 0.16 }
    }),
    { length: 5 },
  ),
} satisfies Recipes
