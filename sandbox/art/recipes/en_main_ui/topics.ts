/*
 * Pairs paths of the smaller English pages with their recipes: pictures, stretching boards and
 * buttons, and one spoken sentence saved as a wav. Topic cards share a pale ground with hills, and
 * the drawings handed in are laid over these, so they are never hidden by them. The certificate is
 * a list of drawings spread into one picture of 1081 by 745. Its two frames follow the size of
 * that picture, but its words and figures have fixed places: a box of 881 at 100 leaves 100 free
 * on both sides, so a new width needs new numbers there.
 */
import type { Recipes } from '../../book.ts'
import { disc, stretching, tile } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character, head, peek } from '../../kit/figures/characters.ts'
import { beach } from '../../kit/land/sea.ts'
import { C, type Colour, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, bubble } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'
import { words } from '../../kit/words.ts'

/**
 * The folder lies below get_userinfo, which has a koala and a chosen picture of its own at other
 * sizes; the longer path keeps the two pairs apart.
 */
const name = (file: string) => `en_student_res/get_userinfo/setstellanname/${file}.png`
/**
 * Takes a bare file name and adds folder and ending, so 'level' becomes
 * 'en_student_res/en_user_info/level.png'.
 */
const user = (file: string) => `en_student_res/en_user_info/${file}.png`

/** Two lines round a sheet, with a rosette below. */
const certificate: Drawing[] = [
  area('#FFFDF3', 24),
  (w, h) =>
    [24, 40]
      .map(
        (m, i) =>
          `<rect x="${m}" y="${m}" width="${w - m * 2}" height="${h - m * 2}" rx="18" fill="none" stroke="${i ? paints.yellow.face : paints.orange.face}" stroke-width="${i ? 4 : 9}"/>`,
      )
      .join(''),
  at(100, 76, 881, 110, words('CERTIFICATE', { size: 100, fill: '#B14141' })),
  at(100, 190, 881, 60, words('of English Teaching', { size: 50, fill: C.ink })),
  at(150, 290, 220, 250, character('koala', { pose: 'wave', mood: 'happy' })),
  at(400, 320, 560, 70, words('A patient teacher', { size: 60, fill: C.ink })),
  at(400, 410, 560, 70, words('for young learners', { size: 60, fill: C.ink })),
  at(450, 550, 180, 160, pictogram('military-medal')),
]

/**
 * Kept apart from the next helper because both folders have an img_10, an img_13 and an img_17
 * with different contents. The name goes in unchanged, even one as odd as 'img_12img_', since the
 * key has to be the exact path.
 */
const card = (file: string) => `en_student_res/topic_card/${file}.png`
/**
 * For the pages of the courses themselves, whose pictures have fixed sizes, while most of the
 * cards' parts stretch.
 */
const column = (file: string) => `en_student_res/topiccourse/${file}.png`

/** What a category of topics is about, before hills of its colour. */
const category = (colour: Colour, ...drawings: Drawing[]) =>
  picture(
    520,
    312,
    area(paints[colour].pale, 48),
    (w, h) =>
      `<path d="M0 ${h * 0.72} Q${w * 0.3} ${h * 0.5} ${w * 0.6} ${h * 0.68} T${w} ${h * 0.62} V${h - 48} a48 48 0 0 1 -48 48 H48 a48 48 0 0 1 -48 -48Z" fill="${paints[colour].face}" opacity=".3"/>`,
    ...drawings,
  )

/**
 * Sets three icons in a row for a category's 520 by 312. They start at 34, 192 and 350, and the
 * last ends at 486, so both sides keep 34 free. The middle one stands 24 higher than its
 * neighbours. A fourth would start at 508 and run over the right edge. The result is a list, so
 * callers spread it.
 */
const seen = (...icons: string[]) =>
  icons.map((icon, i) => at(34 + i * 158, i === 1 ? 60 : 84, 136, 136, pictogram(icon)))

/** The smaller pages of the English area: who the child is there, who its teachers are, and courses about one topic. */
export default {
  [name('man')]: picture(96, 96, head('panda', 'happy')),
  [name('woman')]: picture(96, 96, head('fox', 'happy')),
  [name('koala')]: picture(330, 280, peek('koala', { mood: 'happy' })),
  [name('again')]: picture(92, 92, pictogram('counterclockwise-arrows-button')),
  [name('chosen')]: picture(260, 22, area(paints.orange.face)),

  [user('level')]: picture(100, 100, pictogram('bar-chart')),
  [user('lessons')]: picture(100, 100, pictogram('books')),
  [user('camp')]: picture(100, 100, pictogram('camping')),
  [user('topics')]: picture(100, 100, pictogram('light-bulb')),

  // Topic courses
  [card('board')]: stretching('board', 'white'),
  [card('img_3')]: category('purple', ...seen('microscope', 'rocket', 'rainbow')),
  [card('img_19')]: category(
    'blue',
    ...['a', 'b', 'c'].map((letter, i) => at(36 + i * 154, i === 1 ? 62 : 84, 140, 150, tile(letter))),
  ),
  [card('img_17')]: category('green', ...seen('red-apple', 'cat-face', 'sun')),
  [card('img_10')]: category(
    'orange',
    at(40, 100, 180, 180, head('tiger', 'laughing')),
    at(220, 36, 260, 160, bubble('Hello!', { tip: 0.12 })),
  ),
  [card('img_20')]: picture(400, 400, character('koala', { pose: 'wave', mood: 'happy' })),
  [card('img_15')]: stretching('badge', 'blue'),
  [card('img_14')]: stretching('badge', 'green'),
  [card('img_12')]: stretching('badge', 'grey'),
  [card('img_8')]: stretching('badge', 'purple'),
  [card('img_6')]: stretching('badge', 'grey'),
  [card('img_11')]: stretching('button', 'green'),
  [card('img_13')]: stretching('button', 'orange'),
  [card('img_9')]: stretching('button', 'yellow'),
  [card('img_12img_')]: stretching('button', 'grey'),
  [column('img_13')]: picture(1920, 170, beach('M0 80 Q300 20 760 66 T1500 60 T1920 50', 170)),
  [column('tab')]: picture(258, 97, area(paints.blue.face, 40)),
  [column('img_5')]: picture(258, 97, area(paints.blue.edge, 40)),
  [column('img_10')]: picture(44, 44, pictogram('star')),
  [column('img_17')]: picture(150, 8, area('#FFF21E')),
  [column('fold')]: picture(96, 100, disc(arrow(180), 'orange')),

  'en_student_res/en_teacher_info/teacher.png': picture(300, 200, peek('bear', { mood: 'happy' })),
  'en_student_res/appraise/img_10.png': picture(140, 146, disc('magnifying-glass-tilted-right', 'blue')),
  'pictures/english/certificate.png': picture(1081, 745, ...certificate),
  'en_student_res/sound/get_en_course.wav': voice('您当前正在领取一节英语直播课，确定领取吗？'),
} satisfies Recipes
