/*
 * Builds two games about finding things that look alike: rides on cards, and friends on grass.
 * Both start from tables of recipes, which are flattened into pairs of path and picture and then
 * turned into objects in the export. Every ride and every friend gets a plain and a chosen picture
 * of equal size, so choosing one can swap the picture without moving anything.
 */
import type { Recipes } from '../../../book.ts'
import { choice, fitted } from '../../../kit/controls/choices.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { drawn } from '../../../kit/land/land.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { mark } from '../../../kit/shapes.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { alike, type LookAlike } from '../../../kit/things/lookalikes.ts'
import { bicycle, car, engine, skateboard } from '../../../kit/things/rides.ts'

/**
 * Takes the name without folder or ending; the number and the mark for a chosen picture must
 * already be in it.
 */
const page = (name: string) => `watch_game/page/${name}.png`

/** Things to ride on; the two that belong together have the same recipe. */
const rides: Record<string, readonly Drawing[]> = {
  h: [
    engine('red', 'star', true),
    engine('red', 'stripe', true),
    engine('red', 'star', false),
    engine('red', 'star', true),
  ],
  c: [
    car('yellow', 'luggage', 'star'),
    car('green', 'luggage', 'star'),
    car('green', 'luggage', 'star'),
    car('green', 'light', 'star'),
  ],
  zxc: [
    bicycle('red', true, false),
    bicycle('blue', true, true),
    bicycle('blue', true, true),
    bicycle('blue', false, true),
  ],
  hb: [
    skateboard('purple', 'star', 'green'),
    skateboard('purple', 'star', 'green'),
    skateboard('purple', 'waves', 'green'),
    skateboard('purple', 'star', 'orange'),
  ],
}

/**
 * File numbers start at 1 and come from the place in the list, so moving a ride changes its file.
 * The first engine gives gc14_h1 and gc14_h_s1, which differ only in the flag passed to `choice`.
 */
const onCards = Object.entries(rides).flatMap(([kind, all]) =>
  all.flatMap((draw, i): [string, Picture][] => [
    [page(`gc14_${kind}${i + 1}`), picture(432, 346, choice(false, fitted(300, 240, draw)))],
    [page(`gc14_${kind}_s${i + 1}`), picture(432, 346, choice(true, fitted(300, 240, draw)))],
  ]),
)

/** Friends by the numbers of their pictures; each differs from the next in one thing. */
const friends: Record<string, Record<number, LookAlike>> = {
  pph: {
    2: { who: 'pig', hat: 'straw', shirt: 'blue', holds: 'balloon' },
    1: { who: 'pig', hat: 'straw', shirt: 'yellow', holds: 'balloon' },
    4: { who: 'pig', hat: 'straw', shirt: 'blue', holds: 'sunflower' },
    5: { who: 'pig', hat: 'party', shirt: 'blue', holds: 'balloon' },
  },
  dlx: {
    3: { who: 'bear', hat: 'cap', shirt: 'green', pattern: 'star' },
    1: { who: 'bear', hat: 'cap', shirt: 'green', pattern: 'stripes' },
    2: { who: 'bear', hat: 'cap', shirt: 'orange', pattern: 'star' },
    5: { who: 'bear', hat: 'crown', shirt: 'green', pattern: 'star' },
  },
  mmm: {
    3: { who: 'cat', hat: 'bow', shirt: 'red', holds: 'tulip', pose: 'wave' },
    1: { who: 'cat', hat: 'bow', shirt: 'blue', holds: 'tulip', pose: 'wave' },
    2: { who: 'cat', hat: 'bow', shirt: 'red', holds: 'carrot', pose: 'wave' },
    5: { who: 'cat', hat: 'crown', shirt: 'red', holds: 'tulip', pose: 'wave' },
  },
  xm: {
    1: { who: 'panda', hat: 'beanie', hatColour: 'blue', shirt: 'yellow', pattern: 'heart' },
    2: { who: 'panda', hat: 'beanie', hatColour: 'blue', shirt: 'yellow', pattern: 'heart', holds: 'balloon' },
    4: { who: 'panda', hat: 'party', hatColour: 'blue', shirt: 'yellow', pattern: 'heart' },
    5: { who: 'panda', hat: 'beanie', hatColour: 'blue', shirt: 'purple', pattern: 'heart' },
  },
}

/** A light round the feet, and a mark above. */
const chosen = (draw: Drawing): Drawing =>
  layers(
    (w, h) =>
      `<defs><radialGradient id="spot"><stop offset=".5" stop-color="#FFF3A8"/><stop offset="1" stop-color="#FFF3A8" stop-opacity="0"/></radialGradient></defs><ellipse cx="${w / 2}" cy="${h * 0.55}" rx="${w / 2}" ry="${h * 0.45}" fill="url(#spot)"/>`,
    draw,
    at(200, 0, 80, 80, mark(true)),
  )

/**
 * Here the numbers are keys and not places, because they have gaps: `pph` has no 3 and `dlx` no 4.
 * `Object.entries` hands them over as text in rising order, whatever order they are written in,
 * and the file names depend only on the key.
 */
const onGrass = Object.entries(friends).flatMap(([name, all]) =>
  Object.entries(all).flatMap(([n, look]): [string, Picture][] => {
    // The figure begins 30 below the top and ends at 30 + 325 = 355, the full height, which leaves
    // some room for the mark above. Its box has nearly the shape of 320 by 360.
    const figure = at(0, 30, 288, 325, fitted(320, 360, alike(look)))
    // Both pictures use the same figure, so the friend stays in place when chosen. The names have
    // an underscore on each side of the "s", as in gc18_pph_s_2, unlike the cards, which have
    // gc14_h_s1.
    return [
      [page(`gc18_${name}${n}`), picture(288, 355, figure)],
      [page(`gc18_${name}_s_${n}`), picture(288, 355, chosen(figure))],
    ]
  }),
)

/**
 * The road spans y = 1070 to 1320, and the dashes are centred on 1195, exactly halfway. The ninth
 * dash starts at 1960 and would end at 2090, past the edge at 2048, so the road seems to run on.
 */
const road: Drawing = drawn(
  2048,
  1536,
  `<rect y="1070" width="2048" height="250" fill="#8FA3B3"/><rect y="1070" width="2048" height="14" fill="#fff" opacity=".7"/><rect y="1306" width="2048" height="14" fill="#fff" opacity=".7"/>${Array.from({ length: 9 }, (_, i) => `<rect x="${40 + i * 240}" y="1186" width="130" height="18" rx="9" fill="#fff" opacity=".8"/>`).join('')}`,
)

/** Two of several are the same. */
export default {
  [page('gc12_pic_bj')]: picture(2048, 1536, lawn(960, ['lime', 'deep'])),
  [page('gc14_pic_bj')]: picture(2048, 1536, lawn(700, ['fresh', 'blossom'], road)),
  ...Object.fromEntries(onCards),
  ...Object.fromEntries(onGrass),
  'watch_game/music/gc14.wav': voice('哪两个一模一样？点一点，再按绿色的按钮。'),
  'watch_game/music/gc18.wav': voice('草地上有两个小伙伴一模一样。点一点他们，再按绿色的按钮。'),
} satisfies Recipes
