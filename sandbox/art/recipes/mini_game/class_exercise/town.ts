/*
 * Draws the page of the sweet town, its gingerbread house and the moving figures that belong to
 * it. The page is painted from back to front: sky, clouds, a far meadow, the street, nearer
 * meadows, paving, the road, and then sweets and treats on top. The road takes its points from the
 * plan kept under src/ui, so moving a spot there bends the road here as well. Street and paving
 * vary by sums on the index and not by chance, so their layout comes out the same each time.
 */
import { town } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { pool } from '../../../kit/land/buildings.ts'
import { drawn, flowers, meadows, onGround, through, ways } from '../../../kit/land/land.ts'
import { standing } from '../../../kit/motion/moving.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { cloud } from '../../../kit/shapes.ts'
import { house } from '../../../kit/things/toys.ts'

/**
 * Makes the key for a moving figure: qi gives class_exercise/spine/qi.sk.
 */
const spine = (name: string) => `class_exercise/spine/${name}.sk`

/**
 * The fill finds its gradient by id, so no other shape in the same picture may call itself sweet.
 */
const sky: Drawing = (w, h) =>
  `<defs><linearGradient id="sweet" x2="0" y2="1"><stop stop-color="#9FD8FF"/><stop offset="1" stop-color="#FFEAF2"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#sweet)"/>`

/** Sweets on sticks grow where elsewhere trees do. */
const lolly = (colour: Colour): Drawing => {
  // The edge disc is a little larger than the face and sits 2 to the right and 4 lower, which
  // leaves a darker rim at the lower right. The face must be drawn after it, and the pale swirl
  // last.
  const { face, edge, pale } = paints[colour]
  return drawn(
    100,
    190,
    `${onGround(54, 178, 60, 13)}<rect x="44" y="80" width="12" height="100" rx="6" fill="#fff"/><rect x="50" y="80" width="6" height="100" rx="3" fill="#DDE6EB"/><circle cx="50" cy="56" r="48" fill="${edge}"/><circle cx="48" cy="52" r="45" fill="${face}"/><path d="M48 52 m-4 0 a8 8 0 1 1 12 8 a18 18 0 1 1 -24 -20 a28 28 0 1 1 40 34" stroke="${pale}" stroke-width="9" fill="none" stroke-linecap="round"/>`,
  )
}
/**
 * The given x and y mark the foot of the stick, not a corner. The stick ends at 180 of the
 * drawing's 190 units, hence 1.8 sizes up for a box 1.9 sizes high. With [60, 640, 76] the box
 * starts at x 22 and y 503.2, and the foot stands at 640.
 */
const sweets = (all: [x: number, y: number, size: number, colour: Colour][]) =>
  layers(...all.map(([x, y, s, colour]) => at(x - s / 2, y - s * 1.8, s, s * 1.9, lolly(colour))))

/**
 * The 7 in the street's sums is the length of this list; with fewer colours some houses would get
 * undefined.
 */
const roofs: Colour[] = ['pink', 'blue', 'yellow', 'purple', 'green', 'orange', 'red']
/**
 * Nine houses start at x -60 and run to 1860, so the row is cut by both edges of the page.
 */
const street: Drawing = layers(
  ...Array.from({ length: 9 }, (_, i) => {
    // As 53 leaves 2 when divided by 3, the sizes go 260, 312, 286 and round again. All are wider
    // than the step of 240, so each house overlaps the one before it.
    const size = 260 + ((i * 53) % 3) * 26
    // A shift of 3 in a list of 7 never meets itself, so door and roof always differ: house 5 has
    // an orange roof and, from 8 % 7 = 1, a blue door.
    const [roof, door] = [roofs[i % 7], roofs[(i + 3) % 7]]
    // Subtracting the size from 600 sets all houses on one ground line, whatever their height.
    return at(-60 + i * 240, 600 - size, size, size, house({ roof, door, window: i % 2 ? 'heart' : 'round' }))
  }),
)

/** Round stones, paler than the ways. */
const paving: Drawing = (w, h) =>
  `<g fill="#fff" opacity=".45">${Array.from({ length: 120 }, (_, i) => `<ellipse cx="${Math.round(((i * 0.618034) % 1) * w)}" cy="${Math.round(620 + ((i * 0.7548777) % 1) * (h - 640))}" rx="${18 + (i % 3) * 7}" ry="${8 + (i % 3) * 3}"/>`).join('')}</g>`

/**
 * Outline of the icing, from the left eave over the peak to the right eave and back in drips. The
 * pink shade on the right half of the roof repeats some of these points by hand, so a change to
 * the drips there has to be made in both.
 */
const drip =
  'M20 104 L165 8 L310 104 Q306 132 286 124 Q276 150 254 126 Q236 154 214 126 Q196 152 174 126 Q154 152 134 126 Q112 154 92 126 Q72 148 54 124 Q26 132 20 104Z'
/** The house of gingerbread, with icing on its roof. */
const ginger: Drawing = drawn(
  330,
  330,
  `${onGround(168, 306, 300, 34)}<path d="M52 104 H278 V304 H52Z" fill="#D98F4E"/><path d="M214 104 H278 V304 H214Z" fill="#B56E33"/><path d="${drip}" fill="#fff" stroke="#fff" stroke-width="10" stroke-linejoin="round"/><path d="M165 8 L310 104 Q306 132 286 124 Q276 150 254 126 Q236 148 222 130Z" fill="#F6D5E2"/>${[
    [110, 78, '#FF6B5E'],
    [165, 50, '#FED836'],
    [216, 82, '#5BB8FF'],
    [160, 100, '#27C46B'],
  ]
    .map(([x, y, c]) => `<circle cx="${x}" cy="${y}" r="13" fill="${c}"/>`)
    .join(
      '',
    )}<path d="M126 304 V222 a38 38 0 0 1 76 0 V304Z" fill="#8F5D3C"/><path d="M136 304 V224 a28 28 0 0 1 56 0 V304Z" fill="#FFE27A"/><path d="M52 304 q14 -22 28 0 t28 0 M222 304 q14 -22 28 0 t28 0" stroke="#fff" stroke-width="10" fill="none" stroke-linecap="round"/><g stroke="#fff" stroke-width="7"><circle cx="88" cy="196" r="22" fill="#BDE7FF"/><circle cx="242" cy="196" r="22" fill="#A6D6F2"/></g>`,
)

/**
 * The same outline is drawn twice, first dark and moved by 4 and 6, then light on top, which gives
 * the biscuit its thickness. Both copies must change together.
 */
const biscuitMan = drawn(
  200,
  260,
  `${onGround(104, 246, 120, 18)}<path d="M100 10 a46 46 0 0 1 34 78 Q176 84 184 108 Q186 128 148 130 Q146 168 164 212 Q160 246 128 238 Q112 206 100 190 Q88 206 72 238 Q40 246 36 212 Q54 168 52 130 Q14 128 16 108 Q24 84 66 88 a46 46 0 0 1 34 -78Z" fill="#B56E33" transform="translate(4 6)"/><path d="M100 10 a46 46 0 0 1 34 78 Q176 84 184 108 Q186 128 148 130 Q146 168 164 212 Q160 246 128 238 Q112 206 100 190 Q88 206 72 238 Q40 246 36 212 Q54 168 52 130 Q14 128 16 108 Q24 84 66 88 a46 46 0 0 1 34 -78Z" fill="#D98F4E"/><g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"><path d="M26 108 q10 -12 20 0 M154 108 q10 -12 20 0 M46 212 q12 -12 24 0 M130 212 q12 -12 24 0"/></g><g fill="#2E3F46"><ellipse cx="84" cy="52" rx="7" ry="10"/><ellipse cx="116" cy="52" rx="7" ry="10"/></g><path d="M86 72 Q100 84 114 72" stroke="#2E3F46" stroke-width="5" fill="none" stroke-linecap="round"/><circle cx="100" cy="120" r="9" fill="#FF6B5E"/><circle cx="100" cy="152" r="9" fill="#27C46B"/><g fill="#FF9C86"><ellipse cx="70" cy="68" rx="8" ry="5"/><ellipse cx="130" cy="68" rx="8" ry="5"/></g>`,
)

/**
 * The darker lower half ends on the same wavy hem as the cloth, so the two paths share those
 * points.
 */
const flag = drawn(
  200,
  300,
  `${onGround(66, 286, 90, 16)}<rect x="44" y="14" width="16" height="272" rx="8" fill="#C98A56"/><circle cx="52" cy="14" r="14" fill="#FED836"/><path d="M62 30 Q106 10 150 36 T196 34 V122 Q160 142 122 122 T62 122Z" fill="${paints.pink.face}"/><path d="M62 76 Q106 56 150 82 T196 80 V122 Q160 142 122 122 T62 122Z" fill="${paints.pink.edge}" opacity=".4"/><path d="M122 50 l9 19 21 3 -15 14 4 21 -19 -10 -19 10 4 -21 -15 -14 21 -3Z" fill="#fff"/>`,
)

/**
 * The road enters from beyond the left edge, passes the start and then the spots in the order of
 * their list, and ends at 190, 1000. Another order would give the road another course.
 */
const { birth, spots } = town
/** The sweet town. */
export default {
  'class_exercise/page/pupil_1.jpg': picture(
    2048,
    1536,
    sky,
    at(200, 210, 240, 150, cloud(0.95, '#FFF3F8')),
    at(880, 160, 260, 162, cloud(0.95, '#FFF3F8')),
    at(1560, 200, 280, 175, cloud(0.95, '#FFF3F8')),
    meadows(1536, ['M0 560 Q400 500 900 560 T2048 540', '#FFD9E4', '#FFEAF1']),
    street,
    meadows(
      1536,
      ['M0 610 Q500 560 1000 610 T2048 600', '#FFE7D6', '#FFF5EC'],
      ['M0 860 Q500 800 1000 870 T2048 840', '#FFDDCB', '#FFEFE4'],
      ['M0 1140 Q520 1070 1040 1150 T2048 1110', '#FFD1C2', '#FFE6DB'],
    ),
    paving,
    ways([through({ x: -60, y: 720 }, birth, ...spots, { x: 190, y: 1000 }), 96]),
    sweets([
      [60, 640, 76, 'pink'],
      [500, 800, 80, 'blue'],
      [770, 880, 84, 'yellow'],
      [1560, 870, 84, 'purple'],
      [1960, 960, 100, 'green'],
      [760, 1260, 100, 'pink'],
      [1340, 1250, 100, 'orange'],
      [470, 1230, 96, 'green'],
      [1640, 1240, 96, 'blue'],
    ]),
    at(960, 1170, 120, 66, flowers('#FF8FA3', '#fff', '#B79BFF')),
    at(180, 1260, 150, 150, pictogram('cupcake')),
    at(1050, 1300, 150, 150, pictogram('doughnut')),
    at(1480, 1340, 140, 140, pictogram('candy')),
    at(560, 1350, 140, 140, pictogram('cookie')),
  ),
  'class_exercise/page/img_jhouse.png': picture(330, 330, ginger),
  [spine('qi')]: standing(200, 300, flag, 'shake', true),
  [spine('jbr')]: standing(200, 260, biscuitMan, 'jump'),
  [spine('penquan')]: standing(271, 261, pool, 'grow'),
  [spine('mao')]: puppet('cat', { height: 240, clips: { click: 'cheer' } }),
  [spine('shibing')]: puppet('dog', { height: 250, clips: { click: 'wave' } }),
  [spine('haidao')]: puppet('monkey', { height: 250, clips: { click: 'cheer' } }),
} satisfies Recipes
