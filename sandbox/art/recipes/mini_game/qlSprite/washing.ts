/*
 * Builds the bath: the pet with foam, water and a shower pipe, and a separate skeleton for the
 * soap bubbles. The three props start invisible, and the clips for them raise their alpha while
 * hiding the pet and the ground. Clips given as a name, such as 'bathe', use a movement of the pet
 * itself. For the pipe, 0 is fully down and 1 is 860 units up.
 */
import type { Recipes } from '../../../book.ts'
import { drawn } from '../../../kit/land/land.ts'
import { shown } from '../../../kit/motion/moving.ts'
import { also, type Clip, clip, type Moves, type Part, skeleton } from '../../../kit/motion/skeleton.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'

/** Only the things of the bath, without the pet. */
const alone: Moves = { 'all.alpha': [0, 0], 'ground.alpha': [0, 0] }
/**
 * Returns a copy with its parent and alpha replaced, whatever the part had before. A prop is seen
 * only in a clip that sets its alpha.
 */
const hidden = (part: Part): Part => ({ ...part, parent: 'place', alpha: 0 })

const head = drawn(
  300,
  420,
  '<path d="M150 0 V250" stroke="#6E8FA3" stroke-width="50"/><path d="M144 0 V250" stroke="#A9C6D6" stroke-width="26"/><path d="M20 360 Q20 240 150 240 Q280 240 280 360Z" fill="#6E8FA3"/><path d="M26 350 Q30 244 146 244 Q236 244 258 350Z" fill="#A9C6D6"/><rect x="14" y="348" width="272" height="26" rx="13" fill="#6E8FA3"/>',
)
const rain = drawn(
  420,
  700,
  Array.from({ length: 7 }, (_, i) => {
    // Seven lines from x 30 to 390, which keeps the stroke of 15 inside the 420 wide box.
    const x = 30 + i * 60
    // Even lines start 40 lower, so the dashes of neighbours do not form straight rows.
    return `<path d="M${x} ${i % 2 ? 0 : 40} V700" stroke="#9BE6FA" stroke-width="15" stroke-linecap="round" stroke-dasharray="86 50" opacity=".85"/>`
  }).join(''),
)
/**
 * The same bubbles are painted twice, the bluish set 4 units lower, so a thin shade shows beneath
 * the white ones.
 */
const foam = drawn(
  1000,
  190,
  `<ellipse cx="500" cy="110" rx="490" ry="78" fill="#6BD6F5"/><g fill="#DDF3FB">${bubbles(4)}</g><g fill="#fff">${bubbles(0)}</g>`,
)

/**
 * A hoisted declaration, since the foam above calls it while the module loads. The two calls must
 * give equal sizes and places apart from the shift, so nothing here may be random.
 */
function bubbles(low: number) {
  return Array.from({ length: 17 }, (_, i) => {
    // Remainders give an uneven but repeatable row: the radii begin 40, 51, 62 and stay between 40
    // and 65.
    const r = 40 + ((i * 37) % 26)
    return `<circle cx="${70 + i * 54}" cy="${88 + ((i * 53) % 30) + low}" r="${r}"/>`
  }).join('')
}

/** The shower comes down, stays, and goes up again. */
const pipe = (length: number, ...y: number[]): Clip =>
  clip(length, { ...alone, 'pipe.alpha': [1, 1], 'pipe.y': y.map((part) => part * -860) })
/**
 * The alpha list makes the difference between starting, 0 to 1, and stopping, 1 to 0. The shaking
 * by 30 is the same in both.
 */
const water = (...alpha: number[]): Clip => clip(700, { ...alone, 'water.alpha': alpha, 'water.y': [0, 30, 0, 30, 0] })
/**
 * Alpha is held constant, so 0 gives a clip in which neither pet nor foam is seen.
 */
const surface = (alpha: number): Clip =>
  clip(3000, { ...alone, 'foam.alpha': [alpha, alpha], 'foam.y': [0, -10, 0], 'foam.scaleX': [1, 1.015, 1] })

/** Skins of the bubbles, by what makes them. */
const colours = ['#BFEBFA', '#FFD0E0', '#D9F7C8', '#FFF0B0', '#E2D4FF']
/**
 * Fourteen skin names: 20000 to 20010 and three more. Colours repeat after five, so '20201' at
 * index 11 gets the second one. The 5 is written out below and must follow the length of the
 * colour list.
 */
const codes = [...Array.from({ length: 11 }, (_, i) => `${20000 + i}`), '20201', '20202', '20203']
const bubble = (colour: string) =>
  drawn(
    150,
    150,
    `<circle cx="75" cy="75" r="66" fill="${colour}" opacity=".75"/><circle cx="75" cy="75" r="66" fill="none" stroke="#fff" stroke-width="6"/><path d="M34 62 A46 46 0 0 1 64 32" stroke="#fff" stroke-width="11" stroke-linecap="round" fill="none"/><circle cx="104" cy="104" r="8" fill="#fff" opacity=".8"/>`,
  )

/** The pet in the tub, and all that makes it clean. */
export default {
  'ql_sprite/spine/qingli_qingjie.sk': livingPet({
    size: 900,
    y: 60,
    density: 0.6,
    parts: {
      foam: hidden(shown(0, -60, 1000, 190, foam)),
      water: hidden(shown(0, -500, 420, 700, rain)),
      pipe: hidden(shown(0, -1010, 300, 420, head)),
    },
    clips: {
      idle: 'bathe',
      shufu: 'enjoy',
      shufu2: 'scrub',
      shufu3: 'splash',
      idle_day: surface(1),
      idle_night: surface(0.9),
      shuiguanIdle: pipe(1000, 1, 1),
      fang_guan: pipe(700, 1, -0.04, 0),
      // It goes on raining until the shower is turned off.
      fang_idle: also(pipe(700, 0, 0), { 'water.alpha': [1, 1], 'water.y': [0, 30, 0, 30, 0] }),
      shou_guan: pipe(600, 0, 1),
      fang_shui: water(0, 1, 1),
      shou_shui: water(1, 1, 0),
      paopao: surface(0),
    },
  }),
  'ql_sprite/spine/qingli_qingjie_pao.sk': skeleton({
    parts: {
      bubble: {
        x: 39,
        y: -124,
        look: Object.fromEntries(
          codes.map((code, i) => [code, { x: -75, y: -75, width: 150, height: 150, draw: bubble(colours[i % 5]) }]),
        ),
      },
    },
    clips: {
      paopao2_chuxian: clip(420, { 'bubble.scaleX': [0, 1.15, 1], 'bubble.scaleY': [0, 1.15, 1] }),
      paopao2: clip(1800, {
        'bubble.scaleX': [1, 1.05, 1],
        'bubble.scaleY': [1.04, 0.98, 1.04],
        'bubble.y': [0, -8, 0],
      }),
      paopao2_xiaoshi: clip(320, {
        'bubble.scaleX': [1, 1.3],
        'bubble.scaleY': [1, 1.3],
        'bubble.alpha': [1, 0],
      }),
    },
  }),
} satisfies Recipes
