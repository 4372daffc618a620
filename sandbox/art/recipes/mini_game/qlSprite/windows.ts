/*
 * Draws the pet's card with its needs and level, and the screen shown when it reaches a new level.
 * Each need spreads two pictures into the exported table, an icon and the coloured filling of its
 * bar. The level screen lays pale rays over a landscape and has mirrored ribbons, large digits and
 * a pet with two clips.
 */
import type { Recipes } from '../../../book.ts'
import { badge, disc } from '../../../kit/controls/controls.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { drawn } from '../../../kit/land/land.ts'
import { scene } from '../../../kit/land/scene.ts'
import { C, type Colour, paints } from '../../../kit/palette.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, picture } from '../../../kit/picture.ts'
import { arrow } from '../../../kit/shapes.ts'
import { words } from '../../../kit/words.ts'

/**
 * The prefix 'info_' is part of the file name, so 'bar_mood' ends up as info_bar_mood.png.
 */
const info = (name: string) => `ql_sprite/public/info_${name}.png`
const upgrade = (name: string) => `ql_sprite/upgrade/${name}.png`

/** What is in a need's glass, and its pictogram. */
const need = (name: string, icon: string, colour: Colour): Recipes => ({
  [info(name)]: picture(96, 96, pictogram(icon)),
  [info(`bar_${name}`)]: picture(
    60,
    52,
    drawn(
      60,
      52,
      `<rect x="4" y="4" width="52" height="44" rx="22" fill="${paints[colour].face}"/><rect x="16" y="10" width="28" height="7" rx="3.5" fill="#fff" opacity=".5"/>`,
    ),
  ),
})

/** Rays from the middle, behind whoever is celebrated. */
const rays: Drawing = (w, h) =>
  Array.from({ length: 12 }, (_, i) => {
    // Gives one far corner of a ray as "x y" for the path. The turn is in degrees from the middle
    // line of that ray.
    const side = (turn: number) => {
      const angle = ((i * 30 + turn) * Math.PI) / 180
      // Both directions use the width as radius, so the rays are equally long. On the 2048 by 1536
      // picture the centre is at 1024, 707, and the farthest corner is about 1317 away, so rays of
      // 2048 run past every edge.
      return `${w / 2 + Math.cos(angle) * w} ${h * 0.46 + Math.sin(angle) * w}`
    }
    // Each ray is 12 degrees wide and they stand 30 apart, which leaves gaps of 18. The tip has to
    // be the same point that the corners are measured from.
    return `<path d="M${w / 2} ${h * 0.46} L${side(-6)} L${side(6)}Z" fill="#fff" opacity=".22"/>`
  }).join('')

/**
 * Only the left ribbon is drawn. For the right one the scale of -1 flips it and the shift by 291
 * brings it back into the box: x 0 lands on 291. A change of the width has to be made in the
 * transform too.
 */
const ribbon = (isLeft: boolean) =>
  picture(
    291,
    150,
    drawn(
      291,
      150,
      `<g${isLeft ? '' : ' transform="translate(291 0) scale(-1 1)"'}><path d="M0 46 H90 V146 H0 L28 96Z" fill="${paints.orange.edge}"/><path d="M52 14 H291 V114 H52Z" fill="${paints.orange.face}"/><path d="M52 114 L90 146 V114Z" fill="#C9542A"/><path d="M52 24 H291" stroke="#fff" stroke-width="4" opacity=".5"/></g>`,
    ),
  )

/** The pet's card, and its next level. */
export default {
  ...need('hunger', 'red-apple', 'orange'),
  ...need('clean', 'soap', 'blue'),
  ...need('mood', 'red-heart', 'pink'),
  ...need('wisdom', 'open-book', 'green'),
  [info('weary')]: picture(96, 96, pictogram('high-voltage')),
  [info('track')]: picture(60, 52, drawn(60, 52, '<rect width="60" height="52" rx="26" fill="#E3EDF1"/>')),
  [info('digits')]: glyphs(28, 56, '0123456789/', { fill: C.ink, size: 44 }),
  [info('ground')]: picture(
    360,
    360,
    drawn(
      360,
      360,
      `<circle cx="180" cy="180" r="176" fill="${paints.green.pale}"/><circle cx="180" cy="180" r="170" fill="none" stroke="#CBE9D3" stroke-width="12"/>`,
    ),
  ),
  [info('level')]: picture(
    180,
    76,
    badge('orange'),
    at(34, 12, 70, 46, words('Lv', { fill: '#fff', outline: paints.orange.edge, size: 42, align: 'left' })),
  ),
  [info('star')]: picture(96, 96, pictogram('star')),

  [upgrade('map')]: picture(2048, 1536, scene({ ground: 420 }), rays),
  [upgrade('ribbon_left')]: ribbon(true),
  [upgrade('ribbon_right')]: ribbon(false),
  [upgrade('digits')]: glyphs(76, 130, '0123456789', { fill: '#fff', outline: paints.orange.edge, size: 100 }),
  [upgrade('arrow')]: picture(96, 102, disc(arrow(0), 'orange')),
  [upgrade('shelf')]: picture(
    140,
    140,
    drawn(
      140,
      140,
      '<rect x="4" y="4" width="132" height="132" rx="52" fill="#FFFDF6" stroke="#fff" stroke-width="8"/>',
    ),
  ),
  'ql_sprite/upgrade/pet.sk': livingPet({
    size: 300,
    clips: { spirit_happy_jump: 'hop', spirit_stand_idle_fly: 'cheer' },
  }),
} satisfies Recipes
