/*
 * Maps file paths to the artwork of a camp's pages: the landscape, the cards and stones of its
 * chapters, labels, bursts of stars, and sample pictures of lessons and notices. Helpers turn a
 * colour and an icon into finished pictures, and small tables feed them: states gives a card and a
 * stone for each entry, covers a picture for each name, NOTICES a numbered one for each row. All
 * of it is spread into one object, where a later entry replaces an earlier one with the same path.
 */
import type { Recipes } from '../../book.ts'
import { button, disc, stretching, tag } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { peek } from '../../kit/figures/characters.ts'
import { camp } from '../../kit/land/buildings.ts'
import { bush, drawn, flowers, meadows, onGround, pine, tree, tufts, ways } from '../../kit/land/land.ts'
import { sky } from '../../kit/land/scene.ts'
import { burst } from '../../kit/motion/moving.ts'
import { C, type Colour, paints } from '../../kit/palette.ts'
import { wood } from '../../kit/pet/furniture.ts'
import { pictogram, type Sign } from '../../kit/pictograms.ts'
import { glyphs, numbered, picture } from '../../kit/picture.ts'
import { area, cloud, mark } from '../../kit/shapes.ts'
import { star } from '../../kit/star.ts'
import { words } from '../../kit/words.ts'

/**
 * Gives the full path for a short name. The keys made with it are computed, so the compiler
 * doesn't report a name used twice; the later entry simply wins.
 */
const art = (name: string) => `pages/record/chi_record/${name}.png`

/** Of a chapter's card, its post and its stone. */
const states = { done: 'green', now: 'orange', open: 'blue', later: 'grey' } as const

/**
 * Drawn on a field of 100 by 100 and already a finished drawing, so it can be handed to disc like
 * an icon. The shackle comes first: its legs end at 46, and the body, which starts at 43, covers
 * their ends.
 */
const lock = drawn(
  100,
  100,
  `<path d="M32 46 V34 a18 18 0 0 1 36 0 V46" stroke="#fff" stroke-width="10" fill="none"/><rect x="22" y="43" width="56" height="42" rx="12" fill="#fff"/><circle cx="50" cy="61" r="6.5" fill="#98A3AB"/><path d="M50 62 V73" stroke="#98A3AB" stroke-width="6" stroke-linecap="round"/>`,
)

/** A stone of the way; the lesson's number stands on it. */
const stone = (colour: Colour): Drawing => {
  // Painted from back to front: shadow, side, white rim, coloured top, gleam. The side's curve
  // goes down to 84 + 54 = 138 and the white ellipse to 62 + 54 = 116, so 22 of the side stay
  // visible and give the stone its thickness. The top is 14 narrower than the white at either end,
  // which makes the rim. Another order would hide the smaller shapes.
  const { face, edge } = paints[colour]
  return drawn(
    200,
    150,
    `${onGround(104, 120, 196, 44)}<path d="M8 60 V84 A92 54 0 0 0 192 84 V60Z" fill="${edge}"/><ellipse cx="100" cy="62" rx="92" ry="54" fill="#fff"/><ellipse cx="100" cy="61" rx="78" ry="43" fill="${face}"/><path d="M38 48 Q54 26 86 23" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".5"/>`,
  )
}

/**
 * The darker strip over the right 40 % makes the flat post look round. At 44 wide it starts at
 * 26.4.
 */
const post: Drawing = (w, h) =>
  `<rect width="${w}" height="${h}" rx="10" fill="${wood.face}"/><rect x="${w * 0.6}" width="${w * 0.4}" height="${h}" rx="8" fill="${wood.edge}"/>`

/** Meadows with a way along which the chapters stand, `y` from the top. */
const outdoors = (height: number, y: number): Drawing =>
  layers(
    at(0, 0, 2048, height * 0.42, sky({ clouds: false })),
    at(420, height * 0.13, 220, 138, cloud(0.85)),
    at(1500, height * 0.15, 250, 157, cloud(0.8)),
    meadows(
      height,
      [
        `M0 ${height * 0.31} Q300 ${height * 0.23} 700 ${height * 0.3} T1400 ${height * 0.28} T2048 ${height * 0.29}`,
        '#BFE8D6',
        '#D3F1E4',
      ],
      [`M0 ${height * 0.4} Q420 ${height * 0.33} 900 ${height * 0.4} T2048 ${height * 0.37}`, '#C3EDA0', '#DBF7C2'],
      [`M0 ${height * 0.56} Q500 ${height * 0.5} 1040 ${height * 0.57} T2048 ${height * 0.54}`, '#A8E076', '#C3EE9C'],
      [`M0 ${height * 0.75} Q520 ${height * 0.71} 1040 ${height * 0.76} T2048 ${height * 0.73}`, '#86D053', '#A2E072'],
    ),
    tufts(46, height * 0.6),
    at(40, height * 0.17, 300, 258, camp),
    at(1890, height * 0.22, 140, 196, pine()),
    at(1770, height * 0.26, 130, 169, tree('deep')),
    ways([`M-60 ${y + 12} C400 ${y - 14} 700 ${y + 16} 1024 ${y} S1700 ${y - 12} 2120 ${y + 8}`, 110]),
    at(1300, y + 96, 150, 84, flowers('#fff', '#FF8FA3', '#fff')),
    at(1080, y + 74, 190, 104, bush('deep', '#FF8FA3')),
  )

/** What can be read before a camp begins: a white pill with a pictogram, whose words the page writes. */
const material = (icon: Sign) =>
  picture(310, 124, button('white'), at(26, 18, 76, 76, typeof icon === 'string' ? pictogram(icon) : icon))

/** What a lesson is about. */
const cover = (colour: Colour, icon: string) => {
  // The hill's lower corners have the same radius of 40 as the card beneath; with a smaller one
  // the hill would stick out of the card's rounding, so change both together. At 320 high the hill
  // starts at 236.8 on the left and ends at 204.8 on the right. The pictogram is centred, 150 +
  // 110 = 260, and painted last, so it stands in front of the hill.
  const { pale, face } = paints[colour]
  return picture(
    520,
    320,
    area(pale, 40),
    (w, h) =>
      `<path d="M0 ${h * 0.74} Q${w * 0.3} ${h * 0.54} ${w * 0.62} ${h * 0.7} T${w} ${h * 0.64} V${h - 40} a40 40 0 0 1 -40 40 H40 a40 40 0 0 1 -40 -40Z" fill="${face}" opacity=".35"/>`,
    at(150, 40, 220, 220, pictogram(icon)),
  )
}

/**
 * The key becomes the file's name and needn't match the icon: crane gives
 * pictures/record/crane.png with the pictogram building-construction. Renaming a key moves the
 * picture to another path.
 */
const covers: Record<string, [Colour, string]> = {
  pizza: ['pink', 'pizza'],
  crane: ['yellow', 'building-construction'],
  scales: ['purple', 'balance-scale'],
  horse: ['green', 'horse-racing'],
  station: ['blue', 'station'],
  flag: ['green', 'chequered-flag'],
  ball: ['orange', 'soccer-ball'],
  rabbit: ['purple', 'rabbit-face'],
  coin: ['yellow', 'coin'],
  cards: ['pink', 'joker'],
  ski: ['blue', 'skis'],
  ice: ['purple', 'ice'],
  books: ['green', 'books'],
  clock: ['orange', 'alarm-clock'],
}

/**
 * The row's place decides its file: the first is notice_1. The count is taken from this list, so a
 * new row at the end adds a picture and leaves the others as they are.
 */
const NOTICES: [text: string, line: string, icon: string, colour: Colour][] = [
  ['准备好纸和笔', '边看边画，想法更清楚', 'pencil', 'yellow'],
  ['找个安静的地方', '坐直了，眼睛离屏幕远一点', 'house-with-garden', 'green'],
  ['先预习，再上课', '上完课别忘了巩固一下', 'open-book', 'blue'],
]

/**
 * Heights and the icon's size follow the height of the paper, so both keep their proportions on a
 * wider one; the lines of text just get the width less 60 on each side. For 1208 by 686 the icon
 * is about 316 square and starts at 604 - 158 = 446, which centres it. It ends near 384, the title
 * runs from 412 to 515 and the smaller line from 535 to 597, so nothing overlaps.
 */
const paper = (width: number, height: number, colour: Colour, icon: string, text: string, line: string) =>
  picture(
    width,
    height,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].pale}"/>`,
    at(width / 2 - height * 0.23, height * 0.1, height * 0.46, height * 0.46, pictogram(icon)),
    at(60, height * 0.6, width - 120, height * 0.15, words(text)),
    at(60, height * 0.78, width - 120, height * 0.09, words(line, { fill: C.soft })),
  )

/**
 * Each state gives two entries: done makes card_done and stone_done, both green. The two
 * backgrounds are one landscape at different heights; hills and trees scale with the height, but
 * the way's y is given separately, and the flowers and the bush beside it follow that y. In the
 * bursts the star's centre is half the particle's size, 45 of 90 and 25 of 50, so a changed size
 * needs a changed star.
 */
export default {
  // The place
  [art('bg')]: picture(2048, 1536, outdoors(1536, 1180)),
  [art('bg2')]: picture(2048, 1365, outdoors(1365, 975)),
  [art('post')]: picture(44, 120, post),
  [art('peek')]: picture(320, 250, peek('tiger', { mood: 'happy' })),
  ...Object.fromEntries(
    Object.entries(states).flatMap(([name, colour]) => [
      [art(`card_${name}`), stretching('board', colour)],
      [art(`stone_${name}`), picture(200, 150, stone(colour))],
    ]),
  ),

  // A chapter's card
  'pages/main_ui/assets/btn_8.png': stretching('button', 'orange'),
  'pages/main_ui/assets/btn_9.png': stretching('button', 'blue'),
  [art('img_r')]: stretching('button', 'white'),
  [art('img_11')]: picture(216, 98, tag('新课', 'red')),
  [art('img_7')]: picture(216, 98, tag('已学完', 'green')),
  [art('img_22')]: picture(216, 98, tag('未看完', 'orange')),
  [art('img_done')]: picture(120, 120, mark(true)),
  [art('img_lock')]: picture(120, 120, disc(lock, 'grey')),
  [art('img_star')]: picture(134, 134, () => star(67, 70, 50)),
  [art('digits')]: glyphs(56, 76, '0123456789', { fill: '#fff', outline: paints.yellow.edge }),
  [art('img_def')]: picture(520, 320, area('#E9F1F5', 40), at(170, 70, 180, 180, pictogram('seedling'))),
  'pages/record/sprine/houtexiao.sk': burst(() => star(45, 45, 36), {
    count: 10,
    reach: 250,
    size: 90,
    names: ['zeng3'],
  }),
  'pages/record/sprine/qiantexiao.sk': burst(() => star(25, 25, 20), {
    count: 7,
    reach: 120,
    size: 50,
    names: ['zeng3'],
  }),

  // Around it
  [art('img_kqxz')]: material('clipboard'),
  [art('img_kcxq')]: material('open-book'),
  [art('img_kqcp')]: material('balance-scale'),
  [art('btn_search')]: picture(130, 136, disc('magnifying-glass-tilted-left')),
  'pages/main_ui/assets/dot.png': picture(36, 36, area('#B9CCD6')),
  'pages/main_ui/assets/dot_now.png': picture(36, 36, area(paints.orange.face)),

  // What the service sends
  ...Object.fromEntries(
    Object.entries(covers).map(([name, [colour, icon]]) => [`pictures/record/${name}.png`, cover(colour, icon)]),
  ),
  ...numbered('pictures/record/notice_#.png', 1, NOTICES.length, (n) => {
    // The files count from 1 and the list from 0, hence n - 1: notice_3 is the third row. A row
    // holds its texts first, while paper wants colour and icon before them; three of the four are
    // plain strings, so the compiler wouldn't notice if those were swapped.
    const [text, line, icon, colour] = NOTICES[n - 1]
    return paper(1208, 686, colour, icon, text, line)
  }),
  'pictures/record/news.png': picture(
    1572,
    918,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints.orange.pale}"/>`,
    at(646, 30, 280, 280, pictogram('party-popper')),
    at(160, 326, 1252, 140, words('新的冒险就要开始啦')),
    at(160, 500, 1252, 56, words('扫一扫，和爸爸妈妈一起看', { fill: C.soft })),
  ),
} satisfies Recipes
