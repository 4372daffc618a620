/*
 * Gathers the pictures of the page with a child's courses and six pictures of courses, each under
 * its output path. `course` builds the latter from a colour, a sign and a friend, so they share
 * one layout; the rest are put together directly from the kit's shapes.
 */
import type { Recipes } from '../book.ts'
import { frame } from '../kit/card.ts'
import { character, type Who } from '../kit/characters.ts'
import { board, button, disc } from '../kit/controls.ts'
import { ground } from '../kit/door.ts'
import { at } from '../kit/drawing.ts'
import { type Colour, paints } from '../kit/palette.ts'
import { pictogram, type Sign, sign } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area, cloud } from '../kit/shapes.ts'

/**
 * For the page's own pictures. Those of the courses lie under `pictures/courses/` and spell out
 * their path.
 */
const art = (name: string) => `pages/myclass/${name}.png`

/** A course, with somebody who has it. */
const course = (colour: Colour, icon: Sign, who: Who) =>
  picture(
    410,
    310,
    ground(colour),
    at(24, 28, 84, 53, cloud(0.8)),
    at(40, 60, 190, 190, sign(icon)),
    at(218, 82, 188, 212, character(who, { pose: 'wave', mood: 'happy' })),
  )

/**
 * Layers are given from back to front. In `img_wukecheng` the book comes last because its box,
 * from 400 to 550 across, overlaps the koala's, which ends at 470. `satisfies` checks the entries
 * against `Recipes` but keeps their exact keys in the type.
 */
export default {
  // The child's courses
  [art('trylesson')]: picture(150, 156, disc('ticket', 'yellow')),
  [art('misslesson')]: picture(150, 156, disc('robot', 'blue')),
  [art('subject_0')]: picture(90, 90, pictogram('puzzle-piece')),
  [art('subject_1')]: picture(90, 90, pictogram('microphone')),
  [art('subject_4')]: picture(90, 90, pictogram('artist-palette')),
  [art('bg_16')]: picture(640, 630, board('blue')),
  [art('bg_11')]: picture(340, 81, area(paints.yellow.face, 40)),
  [art('bg_3')]: picture(420, 320, frame),
  [art('bg_1')]: picture(100, 225, button('blue')),
  [art('img_course')]: picture(410, 310, ground('blue'), at(105, 50, 200, 200, pictogram('books'))),
  [art('img_wukecheng')]: picture(
    600,
    520,
    at(40, 60, 200, 125, cloud(0.9)),
    at(380, 20, 180, 112, cloud(0.8)),
    at(130, 70, 340, 382, character('koala', { pose: 'think', mood: 'thinking' })),
    at(400, 300, 150, 150, pictogram('open-book')),
  ),
  'pictures/courses/math.png': course('blue', 'puzzle-piece', 'fox'),
  'pictures/courses/sudoku.png': course('orange', 'input-numbers', 'tiger'),
  'pictures/courses/sums.png': course('green', 'abacus', 'rabbit'),
  'pictures/courses/school.png': course('purple', 'school', 'panda'),
  'pictures/courses/speech.png': course('pink', 'microphone', 'bear'),
  'pictures/courses/art.png': course('yellow', 'artist-palette', 'koala'),
} satisfies Recipes
