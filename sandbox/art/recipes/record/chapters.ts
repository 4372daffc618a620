/*
 * Maps output paths to pictures for the pages around recorded lessons: entry doors, round buttons,
 * stretchable boards, pointing figures and camp covers. The keys are the paths that the pages ask
 * for, and `satisfies Recipes` checks the values without widening the table's own type. `cover`
 * clips only the ground to its rounded corners; what is listed after it is not clipped, so it has
 * to stay inside 620 by 420 by its own numbers, as the larger bear does by ending at 20 + 371 =
 * 391. The book comes last in that scene because its box overlaps both bears.
 */
import type { Recipes } from '../../book.ts'
import { code } from '../../kit/code.ts'
import { badge, disc, put, stretching } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { door, ground } from '../../kit/land/door.ts'
import { drawn } from '../../kit/land/land.ts'
import type { Colour } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * The folder and the `.png` ending are fixed here, so `art('img_1')` gives
 * `pages/record/chi_record/img_1.png`. A key with another ending or folder, such as the `.jpg`
 * code or the camp covers, has to be written out in full.
 */
const art = (name: string) => `pages/record/chi_record/${name}.png`

/**
 * The text box is centred across the badge, 24 + 148 + 24 = 196, but sits above its middle, with
 * 16 above and 92 - 16 - 46 = 30 below. The white fill needs a badge colour dark enough to read
 * on.
 */
const kind = (text: string, colour: Colour) =>
  picture(196, 92, put(0, 0, 196, 92, badge(colour), at(24, 16, 148, 46, words(text, { size: 42, fill: '#fff' }))))

/** A camp's cover: one thing or a scene on a quiet ground, with round corners. */
const cover = (colour: Colour, shown: string | Drawing[]) =>
  picture(
    620,
    420,
    ((w, h) =>
      `<clipPath id="cover"><rect width="${w}" height="${h}" rx="44"/></clipPath><g clip-path="url(#cover)">${ground(colour)(w, h)}</g>`) as Drawing,
    ...(typeof shown === 'string' ? [at(180, 70, 260, 260, pictogram(shown))] : shown),
  )

/** Where the recorded lessons begin, and the lists of their camps. */
export default {
  [art('img_100')]: picture(560, 640, door('green', '入门课', 'seedling', 'rabbit')),
  [art('img_1')]: picture(560, 640, door('blue', '互动AI课', 'robot', 'fox')),
  [art('img_2')]: picture(560, 640, door('orange', '精品录播课', 'television', 'panda')),
  [art('img_jzkt')]: picture(520, 190, door('pink', '家长课堂', 'people-hugging')),
  [art('img_welfare')]: picture(520, 190, door('yellow', '公益AI课', 'sun-with-face')),
  [art('subscribe')]: picture(130, 136, disc('mobile-phone', 'white')),
  'pages/record/chi_record/img_sub_qrcode.jpg': picture(420, 420, code),

  [art('img_mask')]: picture(60, 60, area('#1F3440', 0, 0.32)),
  [art('img_tishi')]: stretching('board', 'green'),
  [art('dhk111')]: stretching('board', 'white'),
  [art('guide_fox')]: picture(450, 500, character('fox', { pose: 'point', mood: 'happy' })),
  [art('guide_arrow')]: picture(
    110,
    90,
    drawn(
      110,
      90,
      '<path d="M8 30 H56 V8 L102 45 L56 82 V60 H8Z" fill="#FFC95E" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>',
    ),
  ),

  [art('bg_camp')]: stretching('board', 'white'),
  [art('img_8')]: picture(74, 80, disc(arrow(), 'yellow')),
  [art('img_tx')]: kind('视频', 'orange'),
  [art('img_ft')]: kind('互动', 'blue'),
  [art('btn_start')]: picture(130, 136, disc('last-track-button', 'white')),
  [art('btn_left')]: picture(130, 136, disc(arrow(180), 'blue')),
  [art('btn_right')]: picture(130, 136, disc(arrow(), 'blue')),
  'pictures/record/puzzle.png': cover('blue', 'puzzle-piece'),
  'pictures/record/train.png': cover('yellow', 'locomotive'),
  'pictures/record/shapes.png': cover('pink', 'triangular-ruler'),
  'pictures/record/magic.png': cover('purple', 'magic-wand'),
  'pictures/record/snow.png': cover('blue', 'snowman'),
  // A parent and a child over a book
  'pictures/record/parents.png': cover('green', [
    at(90, 20, 330, 371, character('bear', { mood: 'happy' })),
    at(340, 150, 210, 236, character('bear', { mood: 'laughing', mirrored: true })),
    at(256, 262, 150, 150, pictogram('open-book')),
  ]),
} satisfies Recipes
