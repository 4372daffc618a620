/*
 * Gathers the cards, backdrops and sounds of several games in which the child finds the picture
 * somebody thinks of, or the two that are alike. A look is a small object of properties: `rabbit`
 * and `player` fill in what is common, `friend` turns the result into a drawing, and a card goes
 * around it. `looks` enters two pictures for a choice, one plain and one chosen, while the ball
 * players get one picture each and share the rim `select`. All of them are spread into one object,
 * so two choices with the same file name would leave just the later one.
 */
import type { Recipes } from '../../../book.ts'
import { choice, chosenRim, fitted, onCard, puffs, thought } from '../../../kit/controls/choices.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { glasses, shoe, sunHat } from '../../../kit/figures/wear.ts'
import { drawn } from '../../../kit/land/land.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import { alike, type LookAlike } from '../../../kit/things/lookalikes.ts'

/**
 * Adds the extension itself, so names are passed without one: `page('m3')` gives
 * `watch_game/page/m3.png`. The three `gc7` backdrops are JPEGs and therefore write out their
 * whole path.
 */
const page = (name: string) => `watch_game/page/${name}.png`

/** A picture to choose, and how it looks while it is chosen. */
const looks = (name: string, chosen: string, draw: Drawing, width = 376, height = 390): Record<string, Picture> => ({
  [page(name)]: picture(width, height, onCard(draw)),
  [page(chosen)]: picture(width, height, choice(true, draw)),
})
/**
 * For hats, glasses and shoes, which are wider than high. The drawing it returns goes into both
 * pictures that `looks` makes, so the plain and the chosen card can't show different things.
 */
const thing = (draw: Drawing) => fitted(300, 250, draw)
/**
 * Takes the finished look, after the defaults were merged in. `rabbit` and `player` spread the
 * caller's look last, so what is given there wins: `rabbit({ holds: 'carrot', shirt: 'green' })`
 * keeps the purple straw hat and swaps the red shirt for a green one. With the spread in front,
 * the defaults would win and the rabbits would all wear the same.
 */
const friend = (look: LookAlike) => fitted(320, 360, alike(look))

/** Each rabbit differs from the one that is looked for in one thing. */
const rabbit = (look: LookAlike) => friend({ who: 'rabbit', hat: 'straw', hatColour: 'purple', shirt: 'red', ...look })

/** A picture book: a house or a tree, by day or by night. */
const book = (isHouse: boolean, isDay: boolean): Drawing => {
  // Painted from back to front: sky, ground, house or tree, then sun or moon. The sky and the
  // ground follow the size they are given, but the two pictograms have fixed places that suit the
  // 160 by 184 box used below. There the ground begins at about 136 at the sides, and the house,
  // from 64 to 174, stands on it. The ground repeats the sky's corner radius of 14, or its lower
  // corners would stick out.
  const scene = layers(
    (w, h) => `<rect width="${w}" height="${h}" rx="14" fill="${isDay ? '#BDE7FF' : '#4A5FB8'}"/>`,
    (w, h) =>
      `<path d="M0 ${h * 0.74} Q${w * 0.5} ${h * 0.58} ${w} ${h * 0.74} V${h - 14} Q${w} ${h} ${w - 14} ${h} H14 Q0 ${h} 0 ${h - 14}Z" fill="#7FD058"/>`,
    at(18, 64, 110, 110, pictogram(isHouse ? 'house' : 'deciduous-tree')),
    at(94, 10, 56, 56, pictogram(isDay ? 'sun' : 'crescent-moon')),
  )
  // The cover is drawn for 240 by 270, and `fitted` is told the same size, so change both
  // together. The stroke of the spine covers 34 to 42 across; the scene starts at 50 and ends at
  // 210, inside the orange front that ends at 222.
  return fitted(
    240,
    270,
    layers(
      drawn(
        240,
        270,
        '<rect x="18" y="10" width="212" height="250" rx="20" fill="#D96D3E"/><rect x="24" y="18" width="206" height="232" rx="14" fill="#fff"/><rect x="10" y="6" width="212" height="244" rx="20" fill="#FF9A3C"/><path d="M38 6 V250" stroke="#EF713A" stroke-width="8"/>',
      ),
      at(50, 40, 160, 184, scene),
    ),
  )
}

/** Who plays ball: where the ball is, what is worn. */
const player = (who: LookAlike['who'], ball: string, look: LookAlike): Picture =>
  // As large as a card holds it: children look for what is small on it.
  picture(376, 390, at(-44, -48, 376 * 1.22, 390 * 1.22, onCard(friend({ who, shirt: 'blue', holds: ball, ...look }))))

/**
 * The ball is a default, since `player` spreads the look after `holds`: `lzzq` belongs to the
 * soccer team but holds a basketball, and that is its one difference from `zszq`. In each call the
 * first entry is the pattern and the others change one feature of it, such as the hat, the shirt,
 * the pose or the ball. `player` enlarges the card to about 459 by 476 and shifts it by -44 and
 * -48, so roughly 40 units on each side fall outside the picture of 376 by 390.
 */
const team = (who: LookAlike['who'], ball: string, ...names: [string, LookAlike][]) =>
  Object.fromEntries(names.map(([name, look]) => [page(`gc7_pic_${name}`), player(who, ball, look)]))

/** White lines on the grass or the floor. */
const field = (lines: string): Drawing =>
  drawn(2048, 1536, `<g stroke="#fff" stroke-width="12" fill="none" opacity=".75">${lines}</g>`)

/** Somebody thinks of one picture, or one is there twice. */
export default {
  [page('gc2_pic_bj')]: picture(2048, 1536, lawn()),
  [page('gc2_pic_board_yun03')]: picture(640, 520, thought),
  [page('gc2_pic_board_yun033')]: picture(90, 90, puffs),

  // Hats, glasses, shoes
  ...looks('gc3_pic_zhdhmx', 'm3', thing(sunHat('red', 'flower'))),
  ...looks('gc3_pic_hmd', 'm2', thing(sunHat('red', 'bow'))),
  ...looks('gc3_pic_hddhm', 'm1', thing(sunHat('blue', 'flower'))),
  ...looks('gc3_pic_yxyj', 'g6', thing(glasses('green', 'round'))),
  ...looks('gc3_pic_whyj', 'g5', thing(glasses('green', 'flower'))),
  ...looks('gc3_pic_tyyj', 'g4', thing(glasses('green', 'star'))),
  ...looks('gc3_pic_lxx', 'g1', thing(shoe('blue', 'star'))),
  ...looks('gc3_pic_hxxx', 'g3', thing(shoe('red', 'star'))),
  ...looks('gc3_pic_hxx', 'g2', thing(shoe('blue', 'heart'))),

  // Rabbits
  ...looks('HLTZ', 'hl', rabbit({ holds: 'carrot' })),
  ...looks('LCTZ2', 'lc', rabbit({ holds: 'balloon' })),
  ...looks('LLTZ', 'lv', rabbit({ holds: 'carrot', shirt: 'green' })),
  ...looks('HCTZ', 'hc', rabbit({ holds: 'tulip' })),
  ...looks('LLTZ2', 'll', rabbit({ holds: 'tulip', shirt: 'blue' })),
  ...looks('LFTZ', 'lf', rabbit({ holds: 'carrot', hat: 'crown' })),
  ...looks('ZHTZ', 'zh', rabbit({ holds: 'carrot', hat: 'party', hatColour: 'blue' })),

  // Books
  ...looks('gc6_pic_qphb', 'nbhb', book(true, true), 304, 360),
  ...looks('gc6_pic_jphb', 'jphb', book(true, false), 304, 360),
  ...looks('gc6_pic_gshb', 'guhb', book(false, true), 304, 360),
  ...looks('gc6_pic_hthb', 'hthb', book(false, false), 304, 360),

  // Players
  [page('select')]: picture(376, 390, chosenRim),
  ...team(
    'dog',
    'soccer-ball',
    ['zszq', { hat: 'cap' }],
    ['lzzq', { hat: 'cap', holds: 'basketball' }],
    ['zzzq', { hat: 'party' }],
    ['szq', { hat: 'cap', shirt: 'green' }],
  ),
  ...team(
    'monkey',
    'basketball',
    ['zzlq', { shirt: 'yellow', pattern: 'star' }],
    ['lzzqzlq', { shirt: 'yellow', pattern: 'star', hat: 'cap' }],
    ['slq', { shirt: 'yellow', pattern: 'star', pose: 'cheer' }],
    ['sllq', { shirt: 'purple', pattern: 'star' }],
  ),
  ...team(
    'tiger',
    'volleyball',
    ['lzpq', { pose: 'wave', hat: 'straw', hatColour: 'blue' }],
    ['spq', { pose: 'wave', hat: 'straw', hatColour: 'blue', holds: 'soccer-ball' }],
    ['zzpq', { pose: 'wave', hat: 'bow' }],
    ['slpq', { pose: 'wave', hat: 'straw', hatColour: 'blue', shirt: 'pink' }],
  ),
  ...team(
    'koala',
    'volleyball',
    ['lxpw', { shirt: 'red', pattern: 'heart', hat: 'party', hatColour: 'green' }],
    ['lzzqzlpq', { shirt: 'red', pattern: 'stripes', hat: 'party', hatColour: 'green' }],
    ['szpq', { shirt: 'red', pattern: 'heart', hat: 'crown' }],
    ['lzzqzpq', { shirt: 'red', pattern: 'heart', hat: 'party', hatColour: 'green', holds: 'basketball' }],
  ),
  'watch_game/page/gc7_pic_bj1.jpg': picture(
    2048,
    1536,
    lawn(760, ['blossom', 'lime'], field('<path d="M0 1290 H2048 M1024 900 V1536"/>')),
    drawn(
      2048,
      1536,
      '<path d="M1490 560 V860 M1960 560 V860" stroke="#D9A066" stroke-width="20" stroke-linecap="round"/><path d="M1490 580 H1960 V690 H1490Z M1490 617 H1960 M1490 654 H1960 M1568 580 V690 M1646 580 V690 M1725 580 V690 M1803 580 V690 M1882 580 V690" stroke="#fff" stroke-width="7" fill="none"/>',
    ),
  ),
  'watch_game/page/gc7_pic_bj2.jpg': picture(
    2048,
    1536,
    lawn(760, ['fresh', 'deep'], field('<path d="M0 1290 H2048"/><ellipse cx="1024" cy="1290" rx="420" ry="130"/>')),
    drawn(
      2048,
      1536,
      '<path d="M1520 860 V580 H1950 V860" stroke="#fff" stroke-width="22" fill="none" stroke-linejoin="round"/><path d="M1520 650 H1950 M1520 720 H1950 M1520 790 H1950 M1606 590 V850 M1692 590 V850 M1778 590 V850 M1864 590 V850" stroke="#fff" stroke-width="5" opacity=".7"/>',
    ),
  ),
  'watch_game/page/gc7_pic_bj3.jpg': picture(
    2048,
    1536,
    lawn(760, ['lime', 'fresh'], field('<path d="M0 1290 H2048"/><ellipse cx="1740" cy="930" rx="300" ry="70"/>')),
    drawn(
      2048,
      1536,
      '<path d="M1740 880 V560" stroke="#98A3AB" stroke-width="26" stroke-linecap="round"/><rect x="1620" y="420" width="240" height="170" rx="18" fill="#fff" stroke="#FF9A3C" stroke-width="14"/><rect x="1694" y="480" width="92" height="66" rx="6" fill="none" stroke="#FF9A3C" stroke-width="9"/><ellipse cx="1740" cy="600" rx="62" ry="15" fill="none" stroke="#EF713A" stroke-width="12"/>',
    ),
  ),

  'watch_game/music/gc3.wav': voice('他在想什么？找到一样的，点一点，再按绿色的按钮。'),
  'watch_game/music/gc4.wav': voice('他在想哪一只小兔子？点一点，再按绿色的按钮。'),
  'watch_game/music/gc6.wav': voice('哪两本书一模一样？点一点，再按绿色的按钮。'),
  'watch_game/music/gc7.wav': voice('他在想哪一个小伙伴？点一点，再按绿色的按钮。'),
  'watch_game/music/gc3_click.wav': sounds.pop(),
} satisfies Recipes
