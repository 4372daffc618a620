/*
 * Builds two games of finding one picture, in a row or among six, and a third about kaleidoscope
 * patterns. Lists of small recipes are turned into numbered pictures: where the numbers run on,
 * the place in the list gives them, and where they have gaps, they are written as keys. Most
 * recipes in a set differ in just a detail or two, so a change to one can make it equal to a
 * neighbour and leave the game with two right answers.
 */
import type { Recipes } from '../../../book.ts'
import { fitted } from '../../../kit/controls/choices.ts'
import { disc } from '../../../kit/controls/controls.ts'
import { type Drawing, layers } from '../../../kit/drawing.ts'
import { drawn } from '../../../kit/land/land.ts'
import { meadow, sky } from '../../../kit/land/scene.ts'
import { moving } from '../../../kit/motion/moving.ts'
import { paints } from '../../../kit/palette.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { arrow } from '../../../kit/shapes.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'
import { alike, type LookAlike } from '../../../kit/things/lookalikes.ts'
import { type Rosette, rosette } from '../../../kit/things/rosettes.ts'
import { gift, house, iceCream, robot, rocket } from '../../../kit/things/toys.ts'

/**
 * Both helpers below build their paths through this, so a name needs only its prefix and number.
 */
const page = (name: string) => `watch_game/page/${name}.png`

/**
 * The number is `first` plus the place in the list. The four lists under 'gc13_pic_' start at 1,
 * 5, 9 and 13 and hold four entries each, so they fill 1 to 16 without a clash. A fifth house
 * would be named gc13_pic_5 and be replaced by the first ice cream, which is spread later; to
 * lengthen a list, move the starts after it.
 */
const all = <T>(name: string, first: number, list: readonly T[], draw: (of: T) => Drawing, size = 250) =>
  Object.fromEntries(
    list.map((of, i): [string, Picture] => [page(`${name}${first + i}`), picture(size, size, draw(of))]),
  )

/**
 * The entry is spread last, so it can override the blue shirt. The sixth monkey does so with green
 * and otherwise matches the fourth, which keeps the blue.
 */
const monkey = (look: LookAlike) => fitted(320, 360, alike({ who: 'monkey', shirt: 'blue', ...look }))

/** Those that stand in one row differ from the right one in one thing each. */
const monkeys: LookAlike[] = [
  { hat: 'cap', holds: 'carrot' },
  { hat: 'party', holds: 'soccer-ball' },
  { hat: 'party', holds: 'carrot' },
  { hat: 'cap', holds: 'red-apple' },
  { hat: 'party', holds: 'tulip' },
  { hat: 'cap', holds: 'red-apple', shirt: 'green' },
  { hat: 'crown', holds: 'tulip' },
  { hat: 'straw', holds: 'red-apple' },
]

/** Rays behind a picture that was found. */
const halo: Drawing = (w, h) =>
  layers(
    ...Array.from({ length: 10 }, (_, i): Drawing => {
      // Ten steps of 36 degrees make one full turn.
      const a = (i * Math.PI) / 5
      // The first star is at the top and the rest follow clockwise. At 320 by 320 they stand 137.6
      // from the middle, so the first is at 160, 22.4. Odd places get 17 and even ones 11, and as
      // ten is even the change of size also holds where the ring closes.
      return () => star(w / 2 + Math.sin(a) * w * 0.43, h / 2 - Math.cos(a) * h * 0.43, i % 2 ? 17 : 11)
    }),
  )(w, h)

/** A glass that shows what is looked for. */
const glass: Drawing = drawn(
  560,
  690,
  '<path d="M380 440 L500 610" stroke="#A5694F" stroke-width="76" stroke-linecap="round"/><path d="M366 422 L392 458" stroke="#F3B21B" stroke-width="56"/><circle cx="238" cy="246" r="232" fill="#F3B21B"/><circle cx="235" cy="238" r="230" fill="#FED836"/><circle cx="235" cy="240" r="196" fill="#EFF9FF"/><path d="M78 180 A170 170 0 0 1 158 94" stroke="#fff" stroke-width="22" stroke-linecap="round" fill="none"/>',
)

/**
 * The keys are the file numbers, so gaps are kept: `cl` has no 5 and `hx` no 3. In each set one
 * recipe is the base and every other departs from it in a single property: 4 for `cl`, 1 for `lx`
 * and `hx`. For example, `lx` 5 has five petals where `lx` 1 has eight. Keep to this when adding
 * one, or the odd pattern becomes too easy to tell.
 */
const rosettes = (name: string, numbered: Record<number, Rosette>) =>
  Object.fromEntries(
    Object.entries(numbered).map(([n, of]) => [page(`gc16_${name}${n}`), picture(330, 330, rosette(of))]),
  )

/** One picture is found in a row, or among six. */
export default {
  [page('gc12_jt')]: picture(130, 136, disc(arrow(180), 'orange')),
  [page('gc12_select')]: picture(
    336,
    658,
    (w, h) =>
      `<rect x="10" y="16" width="${w - 20}" height="${h - 26}" rx="80" fill="none" stroke="${paints.orange.edge}" stroke-width="18"/><rect x="10" y="10" width="${w - 20}" height="${h - 26}" rx="80" fill="none" stroke="${paints.orange.face}" stroke-width="18"/>`,
  ),
  ...all('gc12_hz', 1, monkeys, monkey),
  ...all(
    'gc12_lwh',
    1,
    [
      { box: 'red', ribbon: 'yellow' },
      { box: 'blue', ribbon: 'yellow', dots: true },
      { box: 'red', ribbon: 'yellow', dots: true },
      { box: 'green', ribbon: 'pink' },
      { box: 'red', ribbon: 'yellow', dots: true, top: 'star' },
      { box: 'green', ribbon: 'pink', top: 'flower' },
      { box: 'purple', ribbon: 'pink', top: 'flower' },
      { box: 'green', ribbon: 'yellow', top: 'flower' },
    ] as const,
    gift,
  ),
  ...all(
    'gc13_pic_',
    1,
    [{ roof: 'red', chimney: false }, { roof: 'red', door: 'green' }, { roof: 'red' }, { roof: 'blue' }] as const,
    house,
  ),
  ...all(
    'gc13_pic_',
    5,
    [
      { scoops: ['pink', 'yellow'] },
      { scoops: ['pink', 'yellow'], cup: true },
      { scoops: ['pink', 'yellow'], top: 'star' },
      { scoops: ['green', 'yellow'] },
    ] as const,
    iceCream,
  ),
  ...all(
    'gc13_pic_',
    9,
    [
      { colour: 'blue', aerial: 'spring' },
      { colour: 'blue', belly: 'dots' },
      { colour: 'blue', eyes: 'one' },
      { colour: 'blue' },
    ] as const,
    robot,
  ),
  ...all(
    'gc13_pic_',
    13,
    [
      { colour: 'white' },
      { colour: 'white', windows: 2 },
      { colour: 'white', fins: 'blue' },
      { colour: 'white', flame: false },
    ] as const,
    rocket,
  ),
  'watch_game/music/gc12.wav': voice('把框移到一样的图片上，再按绿色的按钮。'),
  'watch_game/music/gc13.wav': voice('用箭头移动框，找到一样的图片，再按绿色的按钮。'),
  'watch_game/music/gc12gc13_click.wav': sounds.whoosh(),

  // Kaleidoscopes
  [page('gc16_pic_bj')]: picture(
    2048,
    1536,
    sky({ light: 'dusk', clouds: true }),
    meadow({ ground: 620, season: 'autumn', flowers: false }),
  ),
  [page('gc16_glass')]: picture(560, 690, glass),
  ...rosettes('cl', {
    4: { colour: 'pink', other: 'purple' },
    6: { colour: 'pink', other: 'purple', middle: 'star' },
    1: { colour: 'pink', other: 'blue' },
    2: { colour: 'pink', other: 'purple', form: 'pointed' },
    3: { colour: 'pink', other: 'purple', pearls: true },
    7: { colour: 'pink', other: 'purple', petals: 8 },
  }),
  ...rosettes('lx', {
    1: { colour: 'blue', form: 'pointed', petals: 8, middle: 'star' },
    2: { colour: 'blue', form: 'pointed', petals: 8, middle: 'ring' },
    3: { colour: 'blue', other: 'green', form: 'pointed', petals: 8, middle: 'star' },
    4: { colour: 'blue', form: 'round', petals: 8, middle: 'star' },
    5: { colour: 'blue', form: 'pointed', petals: 5, middle: 'star' },
    6: { colour: 'blue', form: 'pointed', petals: 8, middle: 'star', pearls: true },
  }),
  ...rosettes('hx', {
    1: { colour: 'red', form: 'heart', petals: 5, pearls: true },
    2: { colour: 'red', form: 'heart', petals: 5 },
    4: { colour: 'yellow', form: 'heart', petals: 5, pearls: true },
    5: { colour: 'red', form: 'heart', petals: 8, pearls: true },
    6: { colour: 'red', form: 'heart', petals: 5, pearls: true, middle: 'ring' },
  }),
  'watch_game/spine/gk_16.sk': moving(320, 320, halo, ['spin'], { '01': 'spin' }),
  'watch_game/music/gc16.wav': voice('放大镜里的图案，在哪里？点一点，再按绿色的按钮。'),
  'watch_game/music/gc16_win.wav': sounds.star(),
} satisfies Recipes
