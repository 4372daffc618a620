/*
 * Paints the snowy map page and its four touchable skeletons. The page is built from back to
 * front: evening sky, mountains, snow fields, far pines, the way, the lake, near pines, and flakes
 * over everything. The flakes are placed by multiplying their index by fixed fractions and keeping
 * the part after the point, which scatters them evenly yet gives the same picture at each build.
 * The pines and the large tree are put together from tiers, computed once when the module is
 * loaded.
 */
import { snow } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers, round } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { hats } from '../../../kit/figures/hats.ts'
import { drawn, meadows, onGround, through, ways } from '../../../kit/land/land.ts'
import { standing } from '../../../kit/motion/moving.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { star } from '../../../kit/star.ts'

const spine = (name: string) => `class_exercise/spine/${name}.sk`

/** A pine under snow. */
const whitePine: Drawing = drawn(
  100,
  140,
  (() => {
    // `y` is the foot of the tier and `r` half its width. tier(112, 36) spans x 14 to 86, with its
    // tip at 112 - 39.6 = 72.4. The second path is the snow, which starts at the same tip and ends
    // in a wavy edge above the foot.
    const tier = (y: number, r: number) =>
      `<path d="M50 ${y - r * 1.1} L${50 + r} ${y} Q50 ${y + r * 0.34} ${50 - r} ${y}Z" fill="#2F9E7E" stroke="#2F9E7E" stroke-width="8" stroke-linejoin="round"/><path d="M50 ${y - r * 1.1} L${50 + r * 0.62} ${y - r * 0.42} Q${50 + r * 0.3} ${y - r * 0.16} ${50 + r * 0.12} ${y - r * 0.44} Q${50 - r * 0.12} ${y - r * 0.08} ${50 - r * 0.3} ${y - r * 0.4} Q${50 - r * 0.5} ${y - r * 0.16} ${50 - r * 0.62} ${y - r * 0.42}Z" fill="#fff" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>`
    // Tiers go from the lowest to the highest so that the upper ones overlap the lower: the middle
    // one has its foot at 80, below the first one's tip at 72.4, and no gap opens between them.
    return `${onGround(52, 132, 66, 14)}<rect x="43" y="104" width="14" height="30" rx="5" fill="#A5694F"/>${tier(112, 36)}${tier(80, 30)}${tier(48, 23)}`
  })(),
)
/**
 * `x` is the middle of a tree, `y` its foot and `size` its width. [60, 590, 130] becomes a box at
 * (-5, 421), 130 by 182, which keeps the 100 to 140 shape of the pine. Sorting by `y` paints the
 * trees further down last, in front of those behind. The sort reorders the array passed in, so
 * hand over a fresh list, as the calls here do.
 */
const pines = (trees: [x: number, y: number, size: number][]) =>
  layers(...trees.sort((a, b) => a[1] - b[1]).map(([x, y, s]) => at(x - s / 2, y - s * 1.3, s, s * 1.4, whitePine)))

/**
 * Uses fixed coordinates of the 2048 wide page and ignores the size it is given. The feet end at
 * 560 and 580, where the snow fields painted afterwards take over.
 */
const peaks: Drawing = () =>
  `<g stroke-linejoin="round" stroke-width="20"><path d="M120 560 L470 190 L820 560Z" fill="#A9C9EC" stroke="#A9C9EC"/><path d="M470 190 L580 306 L520 300 L480 350 L430 296 L366 300Z" fill="#fff" stroke="#fff"/><path d="M470 190 L820 560 H600 Q560 360 470 190Z" fill="#8DB3DF" opacity=".5"/><path d="M1180 580 L1600 150 L2030 580Z" fill="#B9D5F2" stroke="#B9D5F2"/><path d="M1600 150 L1730 284 L1660 282 L1610 340 L1550 280 L1472 284Z" fill="#fff" stroke="#fff"/><path d="M1600 150 L2030 580 H1770 Q1720 340 1600 150Z" fill="#98BDE6" opacity=".5"/></g>`

/** Still flakes; falling ones would keep a cheap tablet busy. */
const flakes: Drawing = (w, h) =>
  `<g fill="#fff" opacity=".9">${Array.from({ length: 90 }, (_, i) => `<circle cx="${round(((i * 0.618034) % 1) * w)}" cy="${round(((i * 0.7548777) % 1) * h)}" r="${5 + (i % 3) * 3}"/>`).join('')}</g>`

/**
 * Opaque over the whole area, so it has to be the first layer. `x2="0" y2="1"` turns the gradient
 * downwards; by default SVG runs it from left to right.
 */
const dusk: Drawing = (w, h) =>
  `<defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#6FA8E8"/><stop offset=".6" stop-color="#BBD8FA"/><stop offset="1" stop-color="#FFE6E9"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#dusk)"/>`

/**
 * The pale ice sits 8 lower than the darker water and is smaller, which leaves a wide dark band at
 * the far shore and a thin one in front. The page draws it at 420 by 121, the same proportions as
 * 520 by 150.
 */
const lake = drawn(
  520,
  150,
  '<ellipse cx="260" cy="80" rx="256" ry="68" fill="#fff"/><ellipse cx="260" cy="76" rx="236" ry="56" fill="#A9E1F8"/><ellipse cx="250" cy="84" rx="222" ry="44" fill="#C9EEFC"/><path d="M90 70 l70 26 M330 60 l80 30 M220 100 l60 12" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".9"/>',
)

/** The large tree: its lights go on when it is touched. */
const TREE = { width: 320, height: 420 }
const bare = drawn(
  TREE.width,
  TREE.height,
  (() => {
    // Two shapes for one tier: the dark one in full, then a lighter one pulled to the left, so
    // that a strip on the right stays in shade.
    const tier = (y: number, r: number) =>
      `<path d="M160 ${y - r * 0.95} L${160 + r} ${y} Q160 ${y + r * 0.3} ${160 - r} ${y}Z" fill="#1F8F63" stroke="#1F8F63" stroke-width="18" stroke-linejoin="round"/><path d="M150 ${y - r * 0.88} L${160 + r * 0.3} ${y + 4} Q160 ${y + r * 0.1} ${160 - r * 0.96} ${y - 4}Z" fill="#35B57E" stroke="#35B57E" stroke-width="14" stroke-linejoin="round"/>`
    // Built from the bottom up like the pines. The top tier's tip is at 160 - 77.9, about 82, and
    // the star centred at y = 50 sits right above it.
    return `${onGround(164, 396, 230, 30)}<rect x="140" y="340" width="40" height="58" rx="10" fill="#A5694F"/>${tier(346, 134)}${tier(250, 110)}${tier(160, 82)}${star(160, 50, 30)}`
  })(),
)
/**
 * Positions are in the drawing space of the bare tree, in three rows that match its tiers: y 126
 * to 140, 206 to 230 and 306 to 330. If the tiers move, the bulbs have to move with them.
 */
const bulbs: [x: number, y: number, colour: string][] = [
  [118, 140, '#FF6B5E'],
  [188, 126, '#FED836'],
  [96, 226, '#5BB8FF'],
  [156, 206, '#FF8FA3'],
  [220, 230, '#FED836'],
  [76, 326, '#FED836'],
  [136, 306, '#5BB8FF'],
  [196, 318, '#FF6B5E'],
  [250, 330, '#B79BFF'],
]
/**
 * Both versions use the same bulbs; `glow` only adds a faint halo of radius 30 behind the bulb of
 * radius 14. Laid over the plain lights, the glowing set therefore matches them exactly.
 */
const lights = (glow: boolean): Drawing =>
  drawn(
    TREE.width,
    TREE.height,
    bulbs
      .map(
        ([x, y, colour]) =>
          `${glow ? `<circle cx="${x}" cy="${y}" r="30" fill="${colour}" opacity=".35"/>` : ''}<circle cx="${x}" cy="${y}" r="14" fill="${colour}"/><circle cx="${x - 4}" cy="${y - 5}" r="4" fill="#fff" opacity=".9"/>`,
      )
      .join(''),
  )
/**
 * The plain lights are always there, and a touch fades the glowing set in and out on top of them.
 * Its keys go 1, 0, 1, 0, 1 at steps of 300 ms, then run down to 0 at 1800, so the tree ends as it
 * began.
 */
const tree = () => {
  // The three parts share this box, which keeps the lights on the branches. Its top is at -420 ×
  // 0.95 = -399, so the trunk's foot, at 398 in the drawing, stands on the origin and stays on the
  // ground when the tree is squashed.
  const look = (draw: Drawing) => ({ x: -TREE.width / 2, y: -TREE.height * 0.95, ...TREE, draw })
  // Lights and glow are children of the tree, so its scale tracks carry them along and they need
  // none of their own.
  return skeleton({
    parts: {
      tree: { look: look(bare) },
      lights: { parent: 'tree', look: look(lights(false)) },
      glow: { parent: 'tree', alpha: 0, look: look(lights(true)) },
    },
    clips: {
      idle: clip(3000, { 'tree.scaleY': [1, 1.012, 1] }),
      click: clip(1800, {
        'glow.alpha': keys([0, 1, 'jump'], [300, 0, 'jump'], [600, 1, 'jump'], [900, 0, 'jump'], [1200, 1], [1800, 0]),
        'tree.scaleX': [1, 1.04, 0.98, 1],
        'tree.scaleY': [1, 0.96, 1.03, 1],
      }),
    },
  })
}

/**
 * The roof is painted after the walls and the chimney, and hides the chimney's lower end. The size
 * is given again where the skeleton is made, so keep the two equal.
 */
const cabin = drawn(
  320,
  280,
  `${onGround(164, 258, 300, 36)}<path d="M52 130 H268 V256 H52Z" fill="#C98A56"/><path d="M200 130 H268 V256 H200Z" fill="#A5694F"/><path d="M52 162 H268 M52 194 H268 M52 226 H268" stroke="#8F5D3C" stroke-width="5" opacity=".6"/><rect x="214" y="34" width="34" height="70" rx="6" fill="#A5694F"/><rect x="208" y="28" width="46" height="16" rx="8" fill="#fff"/><path d="M160 28 L298 134 H22Z" fill="#fff" stroke="#fff" stroke-width="16" stroke-linejoin="round"/><path d="M168 34 L298 134 H222Z" fill="#CFE2F2"/><path d="M128 256 V206 a30 30 0 0 1 60 0 V256Z" fill="#8F5D3C"/><path d="M134 256 V208 a24 24 0 0 1 48 0 V256Z" fill="#FFE27A"/><rect x="70" y="166" width="42" height="42" rx="8" fill="#FFE27A" stroke="#fff" stroke-width="7"/><rect x="208" y="166" width="42" height="42" rx="8" fill="#FFD35C" stroke="#fff" stroke-width="7"/>`,
)

/**
 * The panda comes first and the sledge second, so the sledge covers the lowest 75 of the panda's
 * box. Together they fill 300 by 260, the size passed to `standing`.
 */
const sledge: Drawing = layers(
  at(50, 0, 200, 225, character('panda', { pose: 'sit', mood: 'happy', hat: hats.cap('red') })),
  at(
    0,
    150,
    300,
    110,
    () =>
      '<path d="M10 44 H262 Q292 44 290 12" stroke="#CF3B3B" stroke-width="16" stroke-linecap="round" fill="none"/><path d="M60 46 V84 M200 46 V84" stroke="#A5694F" stroke-width="12"/><path d="M16 90 H250 Q290 90 288 56" stroke="#36515B" stroke-width="11" stroke-linecap="round" fill="none"/>',
  ),
)

/**
 * The snowy way is led through these plan points, while trees and lake have fixed places, so look
 * at the whole page again after changing the plan. The way starts at x = -60, further out than
 * half its width of 96, to come in from beyond the left edge.
 */
const { birth, spots } = snow
/** The snowy hill. */
export default {
  'class_exercise/page/infant_2.jpg': picture(
    2048,
    1536,
    dusk,
    peaks,
    meadows(
      1536,
      ['M0 540 Q300 450 700 540 T1400 530 T2048 560', '#DCEBFA', '#F4FAFF'],
      ['M0 650 Q480 560 1000 650 T2048 640', '#E8F3FC', '#FFFFFF'],
      ['M0 880 Q500 800 1000 890 T2048 860', '#F1F8FE', '#FFFFFF'],
      ['M0 1130 Q520 1040 1040 1140 T2048 1100', '#E3F0FA', '#FFFFFF'],
    ),
    pines([
      [60, 590, 130],
      [420, 570, 120],
      [560, 580, 130],
      [800, 570, 120],
      [1310, 570, 120],
      [1450, 580, 130],
      [1600, 570, 120],
      [1880, 590, 150],
      [1990, 640, 160],
      [1960, 820, 170],
      [70, 880, 150],
    ]),
    ways([through({ x: -60, y: 920 }, birth, ...spots, { x: 260, y: 740 }), 96]),
    at(930, 850, 420, 121, lake),
    at(1190, 846, 66, 66, pictogram('penguin')),
    pines([
      [110, 1330, 210],
      [300, 1440, 230],
      [1990, 1300, 210],
      [1800, 1450, 240],
      [1080, 1500, 210],
    ]),
    flakes,
  ),
  [spine('tree')]: tree(),
  [spine('snowman')]: standing(230, 230, pictogram('snowman'), 'shake'),
  [spine('sled')]: standing(300, 260, sledge, 'jump'),
  [spine('cabin')]: standing(320, 280, cabin, 'jump'),
} satisfies Recipes
