/*
 * Gathers the pictures of a child's class pages: the courses, the lessons of a unit with their
 * states, the captions for attendance, and six pictures of courses. Small builders keep a family
 * alike: `subjects` makes the icons, `course` the course pictures, and `state` and `caption` put
 * words on the same `pill` in two sizes. Drawings such as `pill`, `leaf` and `dots` get their size
 * when they are drawn and work out their measures from it, so one drawing serves pictures of
 * several sizes.
 */
import type { Recipes } from '../book.ts'
import { frame } from '../kit/controls/card.ts'
import { board, button, disc, label, stretching } from '../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../kit/drawing.ts'
import { character, type Who } from '../kit/figures/characters.ts'
import { ground } from '../kit/land/door.ts'
import { flowers } from '../kit/land/land.ts'
import { C, type Colour, paints } from '../kit/palette.ts'
import { pictogram, type Sign, sign } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area, arrow, cloud } from '../kit/shapes.ts'

/**
 * `art('bg_3')` gives `pages/myclass/bg_3.png`. The course pictures lie outside this folder and
 * spell out their path.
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
 * Number keys turn into text in `Object.entries`, so `{ 100: 'puzzle-piece' }` becomes
 * `pages/myclass/text_type_100.png`. The number is thus part of the file name and can't be changed
 * freely.
 */
const subjects = (icons: Record<number, string>) =>
  Object.fromEntries(
    Object.entries(icons).map(([subject, icon]) => [art(`text_type_${subject}`), picture(90, 90, pictogram(icon))]),
  )

/** Words on a flat pill. */
const pill =
  (text: string, colour: Colour): Drawing =>
  (w, h) =>
    layers(
      area('#fff', h / 2),
      at(5, 5, w - 10, h - 10, area(paints[colour].face, h / 2 - 5)),
      at(h * 0.3, h * 0.18, w - h * 0.6, h * 0.62, label(text, colour)),
    )(w, h)

/**
 * At 150 by 66 the white pill has corners of 33, and the coloured one, set in by 5, has corners of
 * 28, so the white rim is equally wide all round. The label starts at 19.8 and is 110.4 wide,
 * which keeps it clear of the round ends.
 */
const state = (text: string, colour: Colour) => picture(150, 66, pill(text, colour))
/**
 * The same pill at 240 by 84: corners of 42 and 37, and 189.6 units for the label.
 */
const caption = (text: string, colour: Colour) => picture(240, 84, pill(text, colour))

/** A dark green round leaf, for white words. */
const leaf: Drawing = (w, h) =>
  `<path d="M${w * 0.1} ${h * 0.9} C${-w * 0.08} ${h * 0.34} ${w * 0.3} ${-h * 0.02} ${w * 0.94} ${h * 0.06} C${w * 1.04} ${h * 0.66} ${w * 0.72} ${h * 1.06} ${w * 0.1} ${h * 0.9}Z" fill="${paints.green.face}" stroke="#fff" stroke-width="12" stroke-linejoin="round"/>`

/** Between two units: the way goes on. */
const dots: Drawing = (w, h) =>
  [0.14, 0.38, 0.62, 0.86].map((x) => `<circle cx="${w * x}" cy="${h / 2}" r="${h * 0.2}" fill="#fff"/>`).join('')

/**
 * `text_11` and `text_12` call `pill` directly because their size, 170 by 74, is neither that of
 * `state` nor that of `caption`. The `stretching` entries stand without `picture` and name no size
 * here. In `icon_18`, 150 by 60, the four dots have a radius of 12 and their middles at 21, 57, 93
 * and 129, so neighbours are 12 apart.
 */
export default {
  // The child's courses
  [art('trylesson')]: picture(150, 156, disc('ticket', 'yellow')),
  [art('misslesson')]: picture(150, 156, disc('robot', 'blue')),
  ...subjects({
    0: 'puzzle-piece',
    1: 'microphone',
    2: 'input-latin-letters',
    3: 'robot',
    4: 'artist-palette',
    100: 'puzzle-piece',
    101: 'microphone',
  }),
  [art('bg_16')]: picture(640, 630, board('blue')),
  [art('bg_11')]: picture(340, 98, area(paints.yellow.face, 40)),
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

  // Lessons unit by unit
  [art('bg_14')]: picture(420, 420, leaf),
  [art('icon_6')]: picture(210, 84, flowers('#FF8FA3', '#FFD84D', '#FFFFFF')),
  [art('text_21')]: picture(420, 234, flowers('#FFD84D', '#FFFFFF', '#FF8FA3')),
  [art('btn_bg_1')]: stretching('button', 'blue'),
  [art('btn_bg_2')]: stretching('button', 'grey'),
  [art('btn_bg_3')]: stretching('button', 'orange'),
  [art('icon_18')]: picture(150, 60, dots),
  [art('icon_5')]: picture(140, 146, disc('bullseye', 'white')),
  [art('icon_19')]: picture(140, 146, disc('magnifying-glass-tilted-left', 'white')),
  [art('img_more')]: picture(50, 50, arrow(90)),
  [art('img_right')]: picture(44, 44, arrow(0, C.ink)),
  [art('img_rules')]: picture(150, 156, disc('scroll', 'cream')),
  [art('text_12')]: picture(170, 74, pill('正在学', 'orange')),
  [art('text_11')]: picture(170, 74, pill('学完啦', 'blue')),
  [art('text_27')]: state('等上课', 'blue'),
  [art('text_4')]: state('已结束', 'grey'),
  [art('text_5')]: state('请假', 'purple'),
  [art('text_6')]: state('没来', 'red'),
  [art('text_7')]: state('上课中', 'orange'),

  // How often the child was there
  [art('text_15')]: caption('签到', 'green'),
  [art('text_17')]: caption('旷课', 'red'),
  [art('text_16')]: caption('请假', 'purple'),
  [art('text_8')]: caption('待补课', 'orange'),

  'pictures/courses/math.png': course('blue', 'puzzle-piece', 'fox'),
  'pictures/courses/sudoku.png': course('orange', 'input-numbers', 'tiger'),
  'pictures/courses/sums.png': course('green', 'abacus', 'rabbit'),
  'pictures/courses/school.png': course('purple', 'school', 'panda'),
  'pictures/courses/speech.png': course('pink', 'microphone', 'bear'),
  'pictures/courses/art.png': course('yellow', 'artist-palette', 'koala'),
} satisfies Recipes
