/*
 * Paints a wide land in slices, by day or by night. Drawings are made once on import and put into
 * lists with their places, all in the coordinates of the whole land. `landSlice` takes from these
 * lists what touches its slice, lays it from the sky to the foreground, then shifts and scales the
 * result to the slice's picture. The order within and between the lists decides what covers what.
 * `petThings` also offers the movable things as drawings of their own.
 */
import { SLICES, THINGS, WORLD } from '../../../../src/ui/mini_game/qlSprite/map_places.ts'
import { at, type Drawing, layers, round } from '../drawing.ts'
import {
  bush,
  drawn,
  fence,
  flowers,
  type Leaves,
  leaves,
  meadows,
  onGround,
  pine,
  tree,
  tufts,
  water,
  ways,
} from '../land/land.ts'
import { atNight } from '../land/night.ts'
import { sky } from '../land/scene.ts'
import { pictogram } from '../pictograms.ts'
import { type Picture, picture } from '../picture.ts'
import { cloud } from '../shapes.ts'
import { star } from '../star.ts'
import { bowl, table, tub, wood } from './furniture.ts'

// Where the grown pet lives: a clearing that is wandered through from its bath to its garden.

const { width, height } = WORLD

/** The upper edge of a meadow: long soft waves. */
const edge = (y: number, high: number, shift: number) => {
  const step = 560
  // One point more than the steps that fit, so the last lies at the land's end or beyond: a width
  // of 1200 would give four points, up to x 1680.
  const points = Array.from({ length: Math.ceil(width / step) + 1 }, (_, i) => [
    i * step,
    round(y + Math.sin(i * 1.7 + shift) * high),
  ])
  // As the first point is cut off, `points[i]` is the one before `x`. Both handles are level with
  // their own points, at 224 and 336 of each 560, so the waves join without a kink and never rise
  // or dip past the points.
  return `M0 ${points[0][1]} ${points
    .slice(1)
    .map(([x, py], i) => `C${x - step * 0.6} ${points[i][1]} ${x - step * 0.4} ${py} ${x} ${py}`)
    .join(' ')}`
}

/**
 * From the back to the front, each edge lower than the last. Heights and swings are chosen so that
 * edges can't cross: the first comes down to 520 at most, the second up to 560 at most.
 */
const land = meadows(
  height,
  [edge(470, 50, 0), '#BFE8D6', '#D3F1E4'],
  [edge(600, 40, 2), '#C3EDA0', '#DBF7C2'],
  [edge(760, 34, 4), '#B0E580', '#C9F2A2'],
  [edge(960, 30, 1), '#9CDC68', '#B7EB8A'],
  [edge(1270, 34, 3), '#86D053', '#A2E072'],
)

/**
 * Already in the land's coordinates, so `landSlice` draws them without a place of their own.
 */
const path = ways(
  ['M-40 1400 C500 1500 900 1380 1300 1330 S2100 1180 2800 1350 S3700 1240 4100 1090 S4800 1180 5540 1130', 120],
  ['M3090 1290 C3110 1180 3090 1080 3090 960', 84],
  ['M1700 1270 C1690 1190 1680 1130 1680 1080', 76],
)

/** Rocks over which the water falls. */
const cliff = drawn(
  520,
  640,
  `<path d="M30 640 Q10 380 70 250 Q100 90 210 60 Q330 20 420 110 Q500 230 500 420 Q520 560 496 640Z" fill="#9FB4C0"/><path d="M360 70 Q500 160 500 420 Q520 560 496 640 H380 Q430 380 360 70Z" fill="#7F97A6"/><path d="M70 250 Q100 90 210 60 Q330 20 420 110 Q330 80 240 108 Q130 140 70 250Z" fill="#8EDB57"/><path d="M82 270 Q140 180 180 190 M60 420 Q120 370 150 400 M90 560 Q140 520 160 540 M420 300 Q460 300 470 340" stroke="#C3D3DC" stroke-width="12" stroke-linecap="round" fill="none"/>`,
)
/**
 * Its outline is in the land's coordinates too, unlike the other things with a place; `far` has to
 * shift it back into its box.
 */
const pond = water(
  [
    'M2370 950 C2400 890 2560 872 2690 878 C2840 880 2960 900 2980 950 C2990 1010 2840 1042 2680 1040 C2500 1040 2350 1010 2370 950Z',
  ],
  [
    [2460, 940],
    [2860, 960],
    [2620, 1000],
  ],
)

/** A post of the hammock, with a lamp. */
const post = drawn(
  90,
  700,
  `${onGround(46, 678, 120, 24)}<rect x="26" y="40" width="38" height="640" rx="14" fill="${wood.face}"/><rect x="48" y="40" width="16" height="640" rx="8" fill="${wood.side}"/><rect x="14" y="26" width="62" height="26" rx="12" fill="${wood.edge}"/><circle cx="45" cy="12" r="20" fill="#FED836" opacity=".5"/><circle cx="45" cy="12" r="12" fill="#FFE27A"/>`,
)
/**
 * The cut top comes last: it reaches from x 23 to 167 and so hides the trunk's upper edge, from 24
 * to 166.
 */
const stump = drawn(
  190,
  150,
  `${onGround(98, 132, 180, 26)}<path d="M24 26 Q34 90 14 134 Q96 152 176 134 Q156 90 166 26Z" fill="${wood.face}"/><path d="M118 26 Q124 90 118 142 Q154 140 176 134 Q156 90 166 26Z" fill="${wood.side}"/><ellipse cx="95" cy="26" rx="72" ry="20" fill="${wood.light}"/><ellipse cx="95" cy="26" rx="42" ry="11" fill="none" stroke="${wood.edge}" stroke-width="4" opacity=".6"/>`,
)
/**
 * The pole begins at y 200, behind the house that ends at 226, so that no gap shows between them.
 */
const birdHouse = drawn(
  180,
  560,
  `${onGround(92, 540, 130, 24)}<rect x="76" y="200" width="28" height="340" rx="10" fill="${wood.side}"/><path d="M30 96 H150 L140 226 H40Z" fill="#FFF4D6"/><path d="M112 96 H150 L140 226 H110Z" fill="#E9CF98"/><circle cx="88" cy="164" r="25" fill="#A5694F"/><path d="M90 14 L178 104 Q90 128 2 104Z" fill="#FF8FA3" stroke="#FF8FA3" stroke-width="10" stroke-linejoin="round"/><path d="M92 16 L176 104 Q140 116 112 117Z" fill="#D9506A"/>`,
)

/** What grows, by the place of its foot; the far ones first. */
const plants: [x: number, y: number, size: number, kind: Leaves | 'pine'][] = [
  [120, 560, 150, 'pine'],
  [300, 590, 170, 'deep'],
  [960, 640, 200, 'fresh'],
  [1120, 600, 160, 'pine'],
  [1250, 660, 190, 'blossom'],
  [2060, 620, 170, 'pine'],
  [2200, 700, 230, 'lime'],
  [2380, 640, 180, 'deep'],
  [3560, 640, 210, 'pine'],
  [3900, 600, 150, 'fresh'],
  [4640, 650, 200, 'deep'],
  [4800, 700, 240, 'fresh'],
  [4990, 640, 190, 'pine'],
  [5330, 760, 300, 'blossom'],
  [1010, 980, 320, 'lime'],
  [4700, 940, 330, 'fresh'],
]
/** A thing and its place. */
type Placed = readonly [x: number, y: number, width: number, height: number, draw: Drawing]

/**
 * Turns the foot of a plant into a box round it, which goes on for a tenth of the size below the
 * foot. The pine at 120, 560 with size 150 gets x 45, y 365, width 150 and height 210, so its box
 * ends at 575.
 */
const growing = plants.map(
  ([x, y, s, kind]): Placed =>
    kind === 'pine' ? [x - s / 2, y - s * 1.3, s, s * 1.4, pine()] : [x - s / 2, y - s * 1.2, s, s * 1.3, tree(kind)],
)

/**
 * Lies under the ways. The pond comes after the cliff and covers its foot: the rocks end at y 920,
 * the pond's box starts at 850. The shift takes the pond's left end from 2370 to 30 in that box.
 */
const far: Placed[] = [
  ...growing,
  [2440, 300, 500, 620, cliff],
  [2340, 850, 680, 210, (w, h) => `<g transform="translate(-2340 -850)">${pond(w, h)}</g>`],
]
/**
 * Lies over the ways, later entries over earlier ones.
 */
const near: Placed[] = [
  [3640, 270, 90, 700, post],
  [4290, 270, 90, 700, post],
  [4385, 728, 190, 150, stump],
  [5010, 520, 180, 560, birdHouse],
  [860, 1010, 150, 84, bush('deep')],
  [2060, 1010, 140, 78, bush('fresh', '#FF8FA3')],
  [3480, 960, 170, 94, bush('deep', '#FED836')],
  [4580, 930, 150, 84, bush('lime')],
  [5230, 880, 300, 120, fence],
  [940, 1420, 130, 72, flowers('#FF8FA3', '#fff', '#B79BFF')],
  [2080, 1430, 130, 72, flowers('#fff', '#FED836', '#fff')],
  [3420, 1420, 130, 72, flowers('#B79BFF', '#fff', '#FF8FA3')],
  [4460, 1400, 130, 72, flowers('#fff', '#FF8FA3', '#fff')],
]

// What stands on it

const chest = drawn(
  290,
  240,
  `${onGround(148, 220, 270, 30)}${at(40, 0, 100, 100, pictogram('top-hat'))(0, 0)}${at(150, 6, 90, 90, pictogram('scarf'))(0, 0)}<path d="M24 116 Q24 70 70 70 H220 Q266 70 266 116Z" fill="${wood.light}"/><rect x="18" y="110" width="254" height="112" rx="18" fill="${wood.face}"/><path d="M206 110 H254 Q272 110 272 128 V204 Q272 222 254 222 H206Z" fill="${wood.side}"/><path d="M18 128 H272" stroke="${wood.edge}" stroke-width="9"/><path d="M62 112 V222 M228 112 V222" stroke="#8FA9B8" stroke-width="15"/>`,
)

/** The hollow tree; light comes out of the way to the park. */
const hollow = drawn(
  800,
  1060,
  (() => {
    const [dark, face, light] = leaves.fresh
    // The same five circles, moved and shrunk about their own centres. Drawn dark at full size and
    // then lighter, up and to the left, they leave a shaded rim: the largest ends at x 620 when
    // dark and at about 590 when light, but on the left only 6 apart.
    const crown = (dx: number, dy: number, share: number, fill: string) =>
      [
        [390, 210, 230],
        [200, 300, 170],
        [590, 300, 175],
        [300, 390, 120],
        [490, 400, 120],
      ]
        .map(([x, y, r]) => `<circle cx="${x + dx}" cy="${y + dy}" r="${r * share}" fill="${fill}"/>`)
        .join('')
    // The order matters: the crown hides the trunk's upper end, and the opening is a dark oval,
    // then a smaller bright one, then the grass within it. The bright oval sits 4 lower, so the
    // dark rim is 24 wide above and 16 below.
    return `${onGround(400, 1010, 620, 70)}<path d="M262 420 Q300 760 130 1010 Q260 990 330 1030 Q400 1000 470 1030 Q540 990 670 1004 Q490 760 530 420Z" fill="${wood.face}"/><path d="M440 420 Q440 800 470 1030 Q540 990 670 1004 Q490 760 530 420Z" fill="${wood.side}"/><path d="M318 800 Q320 900 270 980 M500 800 Q520 900 570 960" stroke="${wood.edge}" stroke-width="11" fill="none" stroke-linecap="round" opacity=".6"/>${crown(0, 0, 1, dark)}${crown(-12, -18, 0.92, face)}<path d="M150 190 Q200 70 330 50" stroke="${light}" stroke-width="34" stroke-linecap="round" fill="none"/><ellipse cx="387" cy="626" rx="112" ry="128" fill="${wood.edge}"/><ellipse cx="387" cy="630" rx="92" ry="108" fill="#FFE27A"/><path d="M300 660 Q387 610 474 660 Q470 738 387 738 Q304 738 300 660Z" fill="#8EDB57"/>${[
      [130, 380],
      [250, 130],
      [560, 180],
      [660, 380],
    ]
      .map(
        ([x, y]) =>
          `<circle cx="${x}" cy="${y}" r="17" fill="#FF8FA3"/><circle cx="${x - 5}" cy="${y - 6}" r="5" fill="#fff"/>`,
      )
      .join('')}`
  })(),
)

/**
 * The wooden box is drawn after the flowers and hides their lower ends, which reach y 290 to 300
 * while its rim starts at 250.
 */
const garden = drawn(
  500,
  330,
  `${onGround(250, 300, 480, 46)}${at(10, 60, 190, 230, pictogram('sunflower'))(0, 0)}${at(170, 110, 150, 190, pictogram('tulip'))(0, 0)}${at(290, 70, 190, 220, pictogram('hibiscus'))(0, 0)}<path d="M20 262 H480 L464 324 H36Z" fill="${wood.face}"/><path d="M330 262 H480 L464 324 H330Z" fill="${wood.side}"/><rect x="10" y="250" width="480" height="24" rx="12" fill="${wood.light}"/>`,
)

/**
 * Keyed by `THINGS`, so that a thing added there without a drawing here fails the type check.
 */
export const petThings: Record<keyof typeof THINGS, Drawing> = {
  tub,
  table: table(
    bowl(90, 96, 150, 'blue', 'red-apple', 'tangerine', 'green-apple'),
    at(270, 70, 84, 84, pictogram('shortcake')),
  ),
  chest,
  plants: garden,
  tree: hollow,
}

/**
 * In the coordinates of the whole land, so a cloud that crosses a cut goes on in the next slice.
 * That is why the sky below is asked for none of its own.
 */
const clouds: Placed[] = [
  [420, 90, 300, 184, cloud(0.9)],
  [1700, 60, 260, 160, cloud(0.85)],
  [4060, 70, 320, 196, cloud(0.9)],
  [5060, 160, 220, 136, cloud(0.8)],
]
/**
 * They take the place of the clouds at night, at heights 90, 110 and 130, each in the middle of
 * its box of 70.
 */
const stars: Placed[] = [900, 2260, 4560].map((x, i) => [x, 90 + i * 20, 70, 70, () => star(35, 35, 24)])

/**
 * One of the pictures that the land is cut into. With `painted` things, all others that stand on it are painted in,
 * too. What lies outside isn't drawn at all: the renderer can't have that.
 */
export function landSlice(isDay: boolean, number: number, density: number, painted: Placed[] = []): Picture {
  // Where the slice starts in the land and how wide it is. A number without a slice throws here.
  const [from, wide] = SLICES[number]
  const time = (draw: Drawing) => (isDay ? draw : atNight(draw))
  // Keeps what overlaps the slice, even in part. With a cut at 3000, a thing at 2940 of width 90
  // is drawn on both sides, but one that ends at exactly 3000 only on the left. Only the box
  // counts, so a drawing that reaches out of it can be missing from the next slice.
  const standing = (things: Placed[], look = time) =>
    things.filter(([x, , w]) => x < from + wide && x + w > from).map(([x, y, w, h, draw]) => at(x, y, w, h, look(draw)))
  const things = Object.entries(THINGS).map(([name, place]): Placed => {
    return [...place, petThings[name as keyof typeof THINGS]]
  })
  // From the back to the front. The sky is only 700 high, as the farthest meadow begins by 520 at
  // the latest and covers its end. Clouds and stars skip the night look, since each belongs to one
  // time of day only. Painted things come last, over those that stand there anyway; an empty list
  // leaves out both.
  const all = layers(
    at(from, 0, wide, 700, sky({ light: isDay ? 'day' : 'night', clouds: false })),
    ...standing(isDay ? clouds : stars, (draw) => draw),
    time(layers(land, at(0, 0, width, height, tufts(150, 760)))),
    ...standing(far),
    time(path),
    ...standing(near),
    ...standing(painted.length ? [...things, ...painted] : []),
  )
  return picture(Math.round(wide * density), Math.round(height * density), () => {
    // The shift applies before the scale: from 2000 at density 0.5, x 2100 becomes 100 and then
    // 50. The drawing gets the size of the whole land, as all places count from its left end.
    return `<g transform="scale(${density}) translate(${-from} 0)">${all(width, height)}</g>`
  })
}
