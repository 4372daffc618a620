/*
 * Draws the main page: its title, buttons, decorations, stars, ranks of difficulty and one card
 * for each kind of sudoku. A card is a coloured board with a small puzzle on it, described by
 * strings of digits and cell colours plus signs, sums or beads where the kind needs them. Ranks
 * and cards each have a helper that fixes size and layout, so that they line up with others of
 * their sort. The two functions at the end are used while the map is being built, which works
 * because function declarations are hoisted.
 */
import type { Recipes } from '../../../book.ts'
import { board, disc, tag, within } from '../../../kit/controls/controls.ts'
import { at, type Drawing, faded, grey, share } from '../../../kit/drawing.ts'
import { scene } from '../../../kit/land/scene.ts'
import { C, type Colour, paints } from '../../../kit/palette.ts'
import { pet } from '../../../kit/pet/pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, picture } from '../../../kit/picture.ts'
import { area, arrow } from '../../../kit/shapes.ts'
import { beads, type SmallBoard, signs, smallBoard, sums } from '../../../kit/things/small_boards.ts'
import { words } from '../../../kit/words.ts'

/**
 * The background reuses this path and swaps its ending for jpg; replace changes the first 'png' it
 * finds, so a name used that way must not contain it.
 */
const main = (name: string) => `new_sudoku/main_page/${name}.png`

/** A kind is known by a board of its own. */
const kind = (colour: Colour, small: SmallBoard) =>
  picture(190, 190, within(60, board(colour)), at(30, 28, 130, 130, smallBoard(small)))

/** Difficulties grow like plants. */
const rank = (colour: Colour, plant: string, name: string) =>
  picture(
    220,
    220,
    at(10, 10, 200, 200, area(paints[colour].pale, 60)),
    at(50, 18, 120, 120, pictogram(plant)),
    at(18, 146, 184, 56, words(name, { fill: '#fff', outline: paints[colour].edge })),
  )

/**
 * Petals are drawn around the point 0, 0 and moved to the middle of the box as a group.
 */
const pinwheel: Drawing = (w, h) => {
  // One petal, which starts at the centre and goes up to the right, is turned by 0, 90, 180 and
  // 270 degrees. Its tip at 44, -40 stays within the 50 units there are on each side of the
  // centre.
  const petals = ['#FF8FA3', '#FED836', '#5BB8FF', '#27C46B'].map(
    (fill, i) =>
      `<path d="M0 0 C4 -34 30 -46 44 -40 C46 -20 30 -4 0 0Z" fill="${fill}" transform="rotate(${i * 90})"/>`,
  )
  // The scale follows the width alone, so the pinwheel keeps its shape but needs a box at least as
  // high as it is wide. At 100 by 100 the centre is 50, 50 and the scale 1. The white circle comes
  // after the petals to cover the point where they meet.
  return `<g transform="translate(${w / 2} ${h / 2}) scale(${w / 100})">${petals.join('')}<circle r="9" fill="#fff" stroke="#F3B21B" stroke-width="5"/></g>`
}

/**
 * Shared by star_on and star_off, so that a star won takes exactly the place of the grey one.
 */
const star = pictogram('star')

/**
 * Digits are read row by row and spaces are empty cells: '1 32 1 12' is the three rows '1 3', '2
 * 1' and ' 12'. A string must keep its full length, 25 for a board of five, so padEnd guards those
 * that end in spaces. Cell colours follow the same order and show boxes, cages or diagonals. Sums
 * still have to suit the empty cage board: 3, 5, 6 and 4 make 18, which is three rows of 1 + 2 +
 * 3. The pressed finger is the raised one at 0.88 of its size, 132 of 150.
 */
export default {
  [main('bj').replace('png', 'jpg')]: picture(2048, 1536, scene({ ground: 330 })),
  [main('f444')]: picture(100, 100, area('#FFFFFF', 40), at(10, 10, 80, 80, area('#D3EDFD', 32))),
  [main('fgdt')]: picture(20, 60, area('#8FCBEF', 10)),
  [main('title')]: picture(420, 130, words('数独乐园', { fill: '#fff', outline: paints.orange.edge })),
  [main('back')]: picture(150, 158, disc(arrow(180), 'blue')),
  [main('help')]: picture(150, 158, disc(share(0.1, 0.02, 0.8, 0.96, words('?', { fill: '#fff' })), 'blue')),
  [main('grades')]: picture(150, 158, disc('seedling')),
  [main('tickets')]: picture(
    270,
    110,
    board(),
    at(16, 14, 76, 76, pictogram('admission-tickets')),
    at(190, 18, 66, 66, area(paints.green.face), share(0.16, 0.16, 0.68, 0.68, plus)),
  ),
  [main('ticket_digits')]: glyphs(34, 56, '0123456789', { fill: C.ink }),
  [main('guide')]: picture(250, 290, pet({ mood: 'happy', pose: 'wave' })),
  [main('pinwheel')]: picture(100, 100, pinwheel),
  [main('lantern')]: picture(110, 130, pictogram('red-paper-lantern')),
  [main('finger_up')]: picture(150, 150, pictogram('backhand-index-pointing-up')),
  [main('finger_down')]: picture(150, 150, share(0.06, 0, 0.88, 0.88, pictogram('backhand-index-pointing-up'))),

  [main('star_on')]: picture(56, 56, star),
  [main('star_off')]: picture(56, 56, faded(0.7, grey(star))),
  [main('shut')]: picture(204, 226, area('#E4ECF1', 60, 0.97)),
  [main('lock')]: picture(110, 110, pictogram('locked')),
  [main('new')]: picture(92, 60, tag('新', 'red')),

  [main('img_4')]: rank('green', 'seedling', '初级'),
  [main('img_2')]: rank('blue', 'tulip', '中级'),
  [main('img_28')]: rank('yellow', 'sunflower', '高级'),
  [main('img_1')]: rank('orange', 'deciduous-tree', '专家'),
  [main('img_7')]: rank('purple', 'trophy', '大师'),

  [main('i3')]: kind('orange', { digits: '1 32 1 12'.padEnd(9) }),
  [main('i4')]: kind('orange', { digits: '1  4 4  2  3 3  ', cells: 'ppbbppbbbbppbbpp' }),
  [main('i5')]: kind('orange', { digits: '1   5 2    3 4 4   3  2  ' }),
  [main('ijuchi')]: kind('blue', { digits: '1  4 4  2  3 3  ', cells: 'obbboobvoyvvyyyv' }),
  [main('img_17')]: kind('pink', {
    digits: '         ',
    cells: 'oobyybyvv',
    over: sums([3, 0, 0], [5, 2, 0], [6, 0, 1], [4, 1, 2]),
  }),
  [main('img_27')]: kind('green', {
    digits: '1       2',
    under: beads('#2E8FE0', [0, 0], [1, 0], [2, 1], [1, 2], [0, 1]),
  }),
  [main('img_0')]: kind('purple', {
    digits: '12  ',
    cells: 'vvvv',
    over: signs(['<', 1, 0.5], ['<', 1, 1.5], ['<', 0.5, 1, 90]),
  }),
  [main('img_10')]: kind('yellow', { digits: '1    3   2  4   5    '.padEnd(25), cells: 'y   y y y   y   y y y   y' }),
  [main('ijiou')]: kind('blue', { digits: '1234', cells: ' b b' }),
  [main('i6')]: kind('green', {
    digits: '1    62    5  3 4   6  1   5   2    '.padEnd(36),
    cells: 'gggbbbgggbbbbbbgggbbbggggggbbbgggbbb',
  }),
  [main('i9')]: kind('red', { digits: ' '.repeat(81), cells: nine() }),
} satisfies Recipes

/**
 * A drawing in itself, so it is passed to share without being called. It must stay a function
 * declaration: a const down here would not be ready when the map above is built.
 */
function plus(w: number, h: number): string {
  // Both arms run from 0.1 to 0.9 of the box. The round caps add half the stroke, another 0.1 of
  // the width, so in a square box the sign just reaches the edges.
  return `<path d="M${w / 2} ${h * 0.1} V${h * 0.9} M${w * 0.1} ${h / 2} H${w * 0.9}" stroke="#fff" stroke-width="${w * 0.2}" stroke-linecap="round"/>`
}

/** Nine boxes in two colours. */
function nine(): string {
  // Adds the row and the column of the box, and odd sums become 'b'. Cell 3 is in box row 0 and
  // box column 1, which makes 1, so 'b'; cell 30 is in row 1 and column 1, which makes 2, so 'p'.
  // Corners and centre are thus 'p', and boxes that share a side always differ. The result has 81
  // letters, one for each cell, to match the 81 spaces given as digits.
  return Array.from({ length: 81 }, (_, i) => ((Math.floor(i / 27) + Math.floor((i % 9) / 3)) % 2 ? 'b' : 'p')).join('')
}
