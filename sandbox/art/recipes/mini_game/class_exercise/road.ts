/*
 * Makes the pieces of the level map: stones, hearts, the pointer, the walking and flying
 * companions, the treasure box, and the round buttons. The default export is one table keyed by
 * output path, where `.png` keys hold still pictures and `.sk` keys hold skeletons. The clip names
 * in the skeletons are keys of their own, often mapped to a stock movement such as 'cheer' or
 * 'sad', so renaming one changes what a player of the skeleton has to ask for.
 */
import type { Recipes } from '../../../book.ts'
import { badge, disc } from '../../../kit/controls/controls.ts'
import { heart } from '../../../kit/controls/hud.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { drawn, onGround } from '../../../kit/land/land.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { clip, type Part, skeleton } from '../../../kit/motion/skeleton.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { arrow } from '../../../kit/shapes.ts'
import { chest } from '../../../kit/things/chest.ts'

const map = (name: string) => `class_exercise/page/map_public/${name}.png`
const tower = (name: string) => `class_exercise/page/tower/${name}.png`
const spine = (name: string) => `class_exercise/spine/${name}.sk`

/** A thick round stone of the way. */
const stone = (colour: Colour, sign = ''): Drawing => {
  // The edge colour fills the band from y 68 down to 96, which gives the stone its thickness. The
  // white ellipse is 14 wider on either side than the coloured face, and that difference is the
  // rim. The sign comes last so that it lies on top.
  const { face, edge } = paints[colour]
  return drawn(
    210,
    170,
    `${onGround(108, 134, 204, 52)}<path d="M8 68 V96 A97 62 0 0 0 202 96 V68Z" fill="${edge}"/><ellipse cx="105" cy="70" rx="97" ry="62" fill="#fff"/><ellipse cx="105" cy="69" rx="83" ry="51" fill="${face}"/><path d="M38 54 Q56 28 92 25" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".5"/>${sign}`,
  )
}
/**
 * Drawn in the stone's own 210 by 170 space and centred on x = 105, the middle of its face. If the
 * stone changes size, these numbers have to follow.
 */
const lock = `<path d="M84 62 V48 a21 21 0 0 1 42 0 V62" stroke="#fff" stroke-width="11" fill="none"/><rect x="72" y="58" width="66" height="46" rx="13" fill="#fff"/><circle cx="105" cy="78" r="7" fill="#98A3AB"/><path d="M105 80 V91" stroke="#98A3AB" stroke-width="6" stroke-linecap="round"/>`

/** Points down at what is next; below it there is room for whoever stands there. */
const pointer = drawn(
  110,
  230,
  `<path d="M38 8 H72 a12 12 0 0 1 12 12 V52 H94 a10 10 0 0 1 7 17 L62 108 a10 10 0 0 1 -14 0 L9 69 a10 10 0 0 1 7 -17 H26 V20 a12 12 0 0 1 12 -12Z" transform="translate(0 5)" fill="#CF5A28"/><path d="M38 8 H72 a12 12 0 0 1 12 12 V52 H94 a10 10 0 0 1 7 17 L62 108 a10 10 0 0 1 -14 0 L9 69 a10 10 0 0 1 7 -17 H26 V20 a12 12 0 0 1 12 -12Z" fill="#FF9A3C" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>`,
)

/** A box that closes and opens, in two colours; its middle is the skeleton's (0, 0). */
const boxes = () => {
  // The order matters: the first entry is the one visible before a clip plays. The keys also serve
  // as part names, and `showing` accepts only these.
  const looks = { shut: chest(), open: chest('brown', true), pinkShut: chest('pink'), pinkOpen: chest('pink', true) }
  // One box for the four looks, so that swapping one for another does not shift the picture.
  const part = (draw: Drawing, alpha: number): Part => ({
    alpha,
    look: { x: -150, y: -150, width: 300, height: 275, draw },
  })
  // Writes an alpha track for every look, not just the chosen one, so the result does not depend
  // on which box was showing before. For 'open' that is `open.alpha` at 1 and the other three at
  // 0, with a small vertical bounce on the open box.
  const showing = (name: keyof typeof looks) =>
    clip(400, {
      ...Object.fromEntries(Object.keys(looks).map((other) => [`${other}.alpha`, other === name ? [1, 1] : [0, 0]])),
      [`${name}.scaleY`]: [0.9, 1.06, 1],
    })
  return skeleton({
    parts: Object.fromEntries(Object.entries(looks).map(([name, draw], i) => [name, part(draw, i ? 0 : 1)])),
    clips: {
      idle: showing('shut'),
      idle2: showing('open'),
      idle_pink: showing('pinkShut'),
      idle2_pink: showing('pinkOpen'),
    },
  })
}

/** The companion flies on a small cloud of its own. */
const FLYER = 800
/**
 * `turn` is the lean in degrees, and the body sways 2 to either side of it: flight(-9) runs from
 * -11 to -7 and back. The tracks end on the value they began with, so the clip can repeat without
 * a jerk.
 */
const flight = (turn: number) =>
  clip(1600, {
    'all.y': [-70, -110, -70],
    'all.rotation': [turn - 2, turn + 2, turn - 2],
    'cloud.scaleX': [1, 1.06, 1],
  })
/**
 * The cloud hangs on 'all', the part that `flight` lifts and tilts, so it travels with the pet and
 * needs only its own slight stretching.
 */
const flyer = livingPet({
  size: FLYER,
  y: 60,
  density: 0.5,
  parts: {
    cloud: {
      parent: 'all',
      look: {
        x: -330,
        y: -70,
        width: 660,
        height: 190,
        density: 0.5,
        draw: drawn(
          660,
          190,
          '<g fill="#CBE6F5"><ellipse cx="330" cy="128" rx="300" ry="58"/></g><g fill="#fff"><ellipse cx="330" cy="108" rx="300" ry="56"/><circle cx="170" cy="90" r="66"/><circle cx="330" cy="74" r="62"/><circle cx="480" cy="92" r="64"/></g>',
        ),
      },
    },
  },
  clips: {
    idle: flight(0),
    spirit_idle_fly: flight(0),
    spirit_idle_fly_b: flight(0),
    spirit_fly_ce1: flight(-9),
    spirit_fly_ce2: flight(9),
    spirit_r: 'cheer',
    spirit_w: 'sad',
  },
})

/**
 * Gives a table with a single entry, ready to be spread into the export. round('film',
 * 'clapper-board') yields the key `class_exercise/page/tower/film.png` on a cream disc.
 */
const round = (name: string, icon: string | Drawing, colour: Colour = 'cream'): Recipes => ({
  [tower(name)]: picture(144, 150, disc(icon, colour)),
})

/** The way over the maps, who walks on it, and the buttons above. */
export default {
  [map('img_lock')]: picture(210, 170, stone('grey', lock)),
  [map('img_unlock')]: picture(210, 170, stone('green')),
  [map('img_heart')]: picture(62, 62, heart(true)),
  [map('img_heart2')]: picture(62, 62, heart(false)),
  [map('img_arrowlow')]: picture(110, 230, pointer),

  [spine('duoni')]: puppet('fox', { height: 500, y: 40, density: 0.5, clips: { b_walk: 'walk' } }),
  [spine('doni')]: puppet('fox', { height: 440, clips: { gaoxing: 'cheer', wrong: 'sad' } }),
  [spine('jingling')]: flyer,
  [spine('bx')]: boxes(),

  ...round('back', arrow(180), 'blue'),
  ...round('film', 'clapper-board'),
  ...round('end_film', 'popcorn'),
  ...round('rules', 'open-book'),
  [tower('map')]: picture(84, 84, pictogram('world-map')),
  [tower('down')]: picture(56, 56, arrow(90, paints.blue.face)),
  [tower('new')]: picture(90, 84, badge('red'), at(27, 18, 36, 36, pictogram('star'))),
} satisfies Recipes
