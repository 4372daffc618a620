/*
 * Makes the cards, frame, line and sounds of a game of finding two alike. Four lists describe sea
 * animals by colour, form and mark, and `set` draws each entry into a numbered file.
 */
import type { Recipes } from '../../../book.ts'
import { tile } from '../../../kit/controls/controls.ts'
import type { Drawing } from '../../../kit/drawing.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import {
  type Conch,
  type Crab,
  conch,
  crab,
  type Fish,
  fish,
  type Urchin,
  urchin,
} from '../../../kit/things/sea_life.ts'

/**
 * The number in the file name is the place in the list plus one, so the first urchin is
 * `gc20_hd1.png`. Moving an entry changes which picture a number shows; new ones belong at the
 * end.
 */
const set = <T>(name: string, all: readonly T[], draw: (of: T) => Drawing) =>
  Object.fromEntries(
    all.map((of, i): [string, Picture] => [`watch_game/page/gc20_${name}${i + 1}.png`, picture(180, 150, draw(of))]),
  )

/**
 * Four colours, each without and then with round spikes. As the child looks for equal cards, no
 * two entries in a list may look the same.
 */
const urchins: Urchin[] = [
  { colour: 'purple' },
  { colour: 'purple', spikes: 'round' },
  { colour: 'pink' },
  { colour: 'pink', spikes: 'round' },
  { colour: 'yellow' },
  { colour: 'yellow', spikes: 'round' },
  { colour: 'blue' },
  { colour: 'blue', spikes: 'round' },
]
/**
 * The even ones are round. The last two don't share a colour, so their marks differ as well.
 */
const shells: Conch[] = [
  { colour: 'pink' },
  { colour: 'pink', form: 'round' },
  { colour: 'orange', mark: 'star' },
  { colour: 'orange', form: 'round' },
  { colour: 'blue' },
  { colour: 'blue', form: 'round' },
  { colour: 'green', mark: 'waves' },
  { colour: 'purple', form: 'round', mark: 'dots' },
]
/**
 * Red and blue come twice and are told apart by the claws alone; the other four have a colour of
 * their own.
 */
const crabs: Crab[] = [
  { colour: 'red' },
  { colour: 'red', claws: 'large' },
  { colour: 'blue' },
  { colour: 'blue', claws: 'large' },
  { colour: 'yellow', mark: 'stripes' },
  { colour: 'green', mark: 'star' },
  { colour: 'purple', mark: 'dots' },
  { colour: 'orange', claws: 'large', mark: 'heart' },
]
/**
 * Matched to `shoal` by position, so both lists need the same length, nine now. No fish has fins
 * in its body's colour: the third is green with blue fins.
 */
const fins: Colour[] = ['red', 'yellow', 'blue', 'pink', 'green', 'purple', 'orange', 'yellow', 'red']
/**
 * `as const` keeps words such as 'veil' as exact values, which `Fish` asks for. Each entry is then
 * copied with its fins added.
 */
const shoal: Fish[] = (
  [
    { colour: 'orange', tail: 'veil' },
    { colour: 'blue', form: 'tall', mark: 'stripes' },
    { colour: 'green', form: 'long', tail: 'fork' },
    { colour: 'purple', mark: 'heart' },
    { colour: 'yellow', form: 'tall' },
    { colour: 'pink', mark: 'waves' },
    { colour: 'red', form: 'long', tail: 'fork', mark: 'dots' },
    { colour: 'blue', mark: 'star' },
    { colour: 'yellow', form: 'long', tail: 'fork' },
  ] as const
).map((of, i) => ({ ...of, fins: fins[i] }))

/** Cards of which two are alike. */
export default {
  'watch_game/page/gc20_itemk.png': picture(176, 176, tile()),
  'watch_game/page/gc20_lineKuang.png': picture(
    190,
    190,
    (w, h) =>
      `<rect x="8" y="8" width="${w - 16}" height="${h - 22}" rx="44" fill="none" stroke="${paints.orange.face}" stroke-width="13"/>`,
  ),
  'watch_game/page/gc20_line.png': picture(
    40,
    22,
    (w, h) =>
      `<rect width="${w}" height="${h}" fill="#fff"/><rect y="5" width="${w}" height="${h - 10}" fill="${paints.orange.face}"/>`,
  ),
  ...set('hd', urchins, urchin),
  ...set('hl', shells, conch),
  ...set('px', crabs, crab),
  ...set('fish', shoal, fish),
  'watch_game/music/gc20.wav': voice('找到两张一样的卡片，点一点它们，把它们全都消掉。'),
  'watch_game/music/gc20_true.wav': sounds.right(),
  'watch_game/music/gc20_wrong.wav': sounds.drop(),
} satisfies Recipes
