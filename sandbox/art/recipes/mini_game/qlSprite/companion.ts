/*
 * Builds the animations of the grown pet and the effects round it, keyed by skeleton path. For the
 * pet, tables lead from the client's clip names to the kit's motions, and several names may share
 * a motion, as cangying and spirit_dirty both give flies. The stars, hearts and drops are
 * skeletons whose parts rest at alpha 0 and are brought up by their clips. A clip addresses a part
 * as its name, a dot and a property, so names built in loops must match on both sides.
 */
import type { Recipes } from '../../../book.ts'
import { drawn } from '../../../kit/land/land.ts'
import { burst, moving, shown } from '../../../kit/motion/moving.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { star } from '../../../kit/star.ts'

/**
 * Takes the bare name, which must be the one the client asks for; folder and extension are added
 * here.
 */
const spine = (name: string) => `ql_sprite/spine/${name}.sk`

/** The grown pet at home: the client's names for what it does. */
const home = {
  stand: 'idle',
  cangying: 'flies',
  spirit_dirty: 'flies',
  spirit_tired1: 'yawn',
  spirit_tired2: 'nodOff',
  spirit_happy_jump: 'jump',
  spirit_unhappy_cry: 'cry',
  spirit_hungry: 'hungry',
  spirit_happy_clapping: 'clap',
  spirit_stand_smile: 'smile',
  spirit_happy_come_on: 'comeOn',
  jiayou: 'cheer',
  spirit_stand_look_lr: 'lookAround',
  spirit_stand_idle_fly: 'hover',
  spirit_fly_ce: 'fly',
  spirit_happy: 'glad',
  spirit_down: 'crouch',
  spirit_stand_leg_l: 'legL',
  spirit_stand_leg_r: 'legR',
  spirit_stand_head: 'tilt',
  spirit_unhappy: 'mope',
  spirit_unhappy2: 'pout',
  spirit_unhappy3: 'sigh',
  spirit_stand_hand: 'handUp',
  spirit_halo: 'dizzy',
  spirit_stand_bird: 'watchBird',
  spirit_think: 'think',
  stand_toushi: 'peer',
  spirit_stand_hand_decoration: 'flower',
}

/** Stars that land one after another; `star5` is five of them. */
const stars = skeleton({
  parts: Object.fromEntries(
    Array.from({ length: 8 }, (_, i) => {
      // Eight places, 45 degrees apart, on an oval of 46 by 40. A clip with fewer stars takes the
      // first ones, so star4 fills half the ring and star8 closes it.
      const angle = (i / 8) * Math.PI * 2
      // Runs through 44, 58 and 72 again and again, so neighbours differ in size.
      const size = 44 + (i % 3) * 14
      const look = shown(Math.cos(angle) * 46, Math.sin(angle) * 40, size, size, () =>
        star(size / 2, size / 2, size * 0.42),
      )
      // A clip names just its first stars, and the others stay hidden because they rest at 0. Star
      // i starts 70 later than the one before it; the eighth starts at 490 and settles at 870,
      // just before the common fade at 900. A ninth would still be settling when the fade begins.
      return [`star${i}`, { ...look, alpha: 0 }]
    }),
  ),
  clips: Object.fromEntries(
    [2, 3, 4, 5, 6, 7, 8].map((count) => [
      `star${count}`,
      clip(
        1200,
        Object.fromEntries(
          Array.from({ length: count }, (_, i) => [
            [`star${i}.alpha`, keys([0, 0], [i * 70, 0], [i * 70 + 180, 1], [900, 1], [1200, 0])],
            [`star${i}.scaleX`, keys([0, 0.2], [i * 70, 0.2, 'smooth'], [i * 70 + 260, 1.15], [i * 70 + 380, 1])],
            [`star${i}.scaleY`, keys([0, 0.2], [i * 70, 0.2, 'smooth'], [i * 70 + 260, 1.15], [i * 70 + 380, 1])],
          ]).flat(),
        ),
      ),
    ]),
  ),
})

/**
 * With half its stroke added, the ring reaches 90 from the middle, which leaves a margin of 10 in
 * the box.
 */
const ripple = drawn(
  200,
  200,
  '<circle cx="100" cy="100" r="82" fill="none" stroke="#fff" stroke-width="16"/><circle cx="100" cy="100" r="50" fill="#fff" opacity=".5"/>',
)

/** Two hearts, a pink and a red one, that rise from the pet. */
const rising = (part: string) =>
  clip(1300, {
    [`${part}.alpha`]: [0, 1, 1, 1, 0],
    [`${part}.y`]: [20, -30, -80, -130, -170],
    [`${part}.scaleX`]: [0.3, 1.1, 1, 1.06, 0.9],
    [`${part}.scaleY`]: [0.3, 1.1, 1, 1.06, 0.9],
    [`${part}.rotation`]: [-10, 8, -8, 6, 0],
  })

/** Drops that fly off what lands on a plate, over or under it. */
const splash = (up: boolean) =>
  Object.fromEntries(
    Array.from({ length: 5 }, (_, i) => {
      // Five drops spread evenly about the middle: -92, -46, 0, 46 and 92.
      const x = (i - 2) * 46
      // The middle drop goes farthest, so the five form an arch: upward they reach -46, -68, -90,
      // -68 and -46, downward a flatter 24, 32, 40, 32 and 24.
      const y = up ? -90 + Math.abs(i - 2) * 22 : 40 - Math.abs(i - 2) * 8
      // Has to equal the part names made for tx_bao, up0 to up4 and down0 to down4.
      const name = `${up ? 'up' : 'down'}${i}`
      // A drop shoots out and falls back to 0.6 of its height, the middle upper one going 0, -90,
      // -54. It is invisible at both ends. The flat() below removes one level, so that fromEntries
      // receives plain pairs.
      return [
        [`${name}.x`, [0, x * 0.8, x]],
        [`${name}.y`, [0, y, y * 0.6]],
        [`${name}.alpha`, [0, 1, 0]],
        [`${name}.scaleX`, [0.3, 1, 0.5]],
        [`${name}.scaleY`, [0.3, 1, 0.5]],
      ]
    }).flat(),
  )

/**
 * In aixin and tx_bao two sets of parts share a skeleton, and a clip moves one set while the other
 * stays at its hidden rest. That is how fense shows the pink heart without the red one.
 */
export default {
  // Its feet are a little below the node, whose touch area is as large as it is.
  [spine('qingli')]: livingPet({ size: 940, y: 120, density: 0.6, clips: home }),

  // Eating: it sits behind the table, and its hands lie on it.
  [spine('qingli_chi')]: livingPet({
    size: 1500,
    y: -1110,
    density: 0.45,
    clips: {
      chi_idle: 'sit',
      chi_kan: 'beg',
      chi_hungry: 'hungrySit',
      chi3: 'bite',
      chi4: 'biteTwice',
      chi1_0: 'chew',
      chi1_1: 'chewLong',
      chi2_0: 'swallow',
      chi2_1: 'relish',
      chi_drink: 'drink',
      chi_smile: 'thank',
    },
  }),

  // What happens round it
  [spine('click')]: moving(200, 200, ripple, ['flash'], { click: 'flash' }),
  [spine('xing')]: burst(() => star(35, 35, 28), { count: 6, reach: 90 }),
  [spine('star')]: stars,
  [spine('aixin')]: skeleton({
    parts: {
      pink: { ...shown(0, 0, 150, 150, pictogram('growing-heart')), alpha: 0 },
      red: { ...shown(0, 0, 150, 150, pictogram('red-heart')), alpha: 0 },
    },
    clips: { fense: rising('pink'), hongse: rising('red') },
  }),
  [spine('tx_bao')]: skeleton({
    parts: Object.fromEntries(
      ['up', 'down'].flatMap((side) =>
        Array.from({ length: 5 }, (_, i) => [
          `${side}${i}`,
          { ...shown(0, 0, 44, 44, () => star(22, 22, 18)), alpha: 0 },
        ]),
      ),
    ),
    clips: { idle_up: clip(600, splash(true)), idle_down: clip(600, splash(false)) },
  }),
} satisfies Recipes
