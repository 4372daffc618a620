/*
 * Pairs paths of the lesson cards with their pictures: grounds, titles, buttons, steps and scenes.
 * Small builders fix the size and style of a family, and the exported table only chooses icon,
 * words and colour. One call for a subject returns three entries at once, which the table spreads
 * in; the order of its three paths decides which gets the 260 by 86 flag, the 460 by 274 plate and
 * the 520 by 76 strip. In the scenes the main pictogram is drawn last and covers the inner edges
 * of its neighbours: at 300 wide it spans 60 to 240, while the left one ends at 93.
 */
import type { Recipes } from '../../book.ts'
import { whole } from '../../kit/controls/card.ts'
import { button, disc, stretching, stretchingAs } from '../../kit/controls/controls.ts'
import { at, type Drawing, empty, faded, grey, layers, share } from '../../kit/drawing.ts'
import { C, type Colour, mix, paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, mark, shadow } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * The radii are half the box, so the ellipse touches all four sides: 480 by 46 gives 240 and 23. A
 * flatter box gives a flatter shadow.
 */
const shade: Drawing = (w, h) =>
  `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="${C.shadow}" opacity=".16"/>`

/** Words for a card's band, in the outline of its colour. */
const title = (text: string, colour: Colour) =>
  picture(480, 110, words(text, { size: 80, fill: '#fff', outline: paints[colour].edge }))

/** What a lesson's card has in its subject's colour. */
const subject = (colour: Colour, [more, plate, strip]: [string, string, string]) => ({
  [more]: picture(
    260,
    86,
    (w, h) => `<path d="M0 10 H${w - 38} a38 38 0 0 1 0 ${h - 10} H0z" fill="${paints[colour].edge}" opacity=".92"/>`,
  ),
  [plate]: picture(460, 274, area(mix(paints[colour].pale, paints[colour].face, 0.3), 54)),
  [strip]: picture(520, 76, area(paints[colour].face), at(20, 12, 50, 50, pictogram('alarm-clock'))),
})

/** A step of a lesson. */
const step = (icon: string, colour: Colour = 'yellow') =>
  picture(100, 100, disc(icon, { face: paints[colour].pale, edge: paints[colour].edge }))

/**
 * The centres are fixed for a width of 60: with a radius of 5.5 the dots reach from 0.5 to 59.5.
 * Only the height is read from the box, to centre them. Another width would need other centres.
 * Two fills are used, green and grey, with the dots in the same places.
 */
const dots = (fill: string) =>
  picture(60, 12, (_, h) => [6, 30, 54].map((x) => `<circle cx="${x}" cy="${h / 2}" r="5.5" fill="${fill}"/>`).join(''))

/** A small round sign at a step. */
const sign = (draw: Drawing) => picture(34, 34, draw)
/**
 * Nested shares count from the box around them, not from the whole sign. On 34 the coloured part
 * starts at 2.72 and is 28.56 wide, which leaves a white ring; the letter then gets 0.8 of that,
 * about 22.8.
 */
const letter = (text: string, colour: Colour) =>
  layers(
    area('#fff'),
    share(0.08, 0.08, 0.84, 0.84, area(paints[colour].face), share(0.1, 0.1, 0.8, 0.8, words(text, { fill: '#fff' }))),
  )

/** A scene for what has no photo: a pictogram on a soft ground, with two smaller ones beside it. */
const still = (width: number, height: number, main: string, [left, right]: [string, string], colour: Colour) =>
  picture(
    width,
    height,
    share(0.05, 0.1, 0.9, 0.84, area(paints[colour].pale, 70)),
    share(0.04, 0.5, 0.27, 0.4, pictogram(left)),
    share(0.69, 0.5, 0.27, 0.4, pictogram(right)),
    share(0.2, 0.06, 0.6, 0.8, pictogram(main)),
  )

/**
 * Only the width follows the box; all heights are fixed. The body goes from 10 to 10 short of the
 * width and from 8 down to 98, and the tail's tip is at 121, so a height of 148 leaves 27 below it
 * for the shadow. The lower edge runs left to 96, where the tail starts, so the width has to stay
 * above 140, or that edge would turn back on itself.
 */
const countdown: Drawing = (w) =>
  shadow(
    6,
    `<path d="M44 8 H${w - 44} a34 34 0 0 1 34 34 v22 a34 34 0 0 1 -34 34 H96 L53 121 L60 98 H44 a34 34 0 0 1 -34 -34 v-22 a34 34 0 0 1 34 -34z" fill="${paints.orange.edge}"/>`,
  )

/**
 * Leaves 6 free at the sides and 12 below, as room for the shadow. At 180 by 106 the white part is
 * 168 by 90 and ends at 94. It has no tip; the small triangle among the mascot's pictures is
 * separate.
 */
const speech = (w: number, h: number) =>
  picture(w, h, (a, b) => shadow(6, `<rect x="6" y="4" width="${a - 12}" height="${b - 16}" rx="38" fill="#fff"/>`))

/**
 * The pet has to stand on its shadow, so both are measured from the lower edge. At 550 by 880 the
 * pet's box starts at 290 and ends at 770, which is also the middle of the ellipse. Move one and
 * the other must follow. The shadow comes first, to lie under the feet. Since the place depends on
 * the height, the layers are made inside the drawing and called at once with its size.
 */
const guide: Drawing = (w, h) =>
  layers(
    (a, b) => `<ellipse cx="${a / 2}" cy="${b - 110}" rx="${a * 0.34}" ry="26" fill="${C.shadow}" opacity=".18"/>`,
    at(40, h - 590, w - 80, 480, pet()),
  )(w, h)

/**
 * A later key replaces an earlier one, spread entries included, so a subject's paths must not be
 * repeated below. Some shapes are bound to their sizes: the flag's round end has a radius of 38
 * because 86 less the 10 left free above is 76, and the date's plate of 280 by 64 is 50 high with
 * a radius of 25, which makes its ends half circles. Change such a height and the numbers in its
 * path need a new look.
 */
export default {
  // Grounds
  'pages/card/img_course.png': whole('blue'),
  'pages/card/img_course_cn.png': whole('pink'),
  'pages/card_art/img_course_art.png': whole('purple'),
  'pages/card/img_task.png': whole('green'),
  'pages/card/img_consolidate.png': whole('orange'),
  'pages/card/img_audition_bg.png': whole('pink'),
  'pages/card/img_evaluation.png': whole('green'),
  'pages/card/img_sprite.png': picture(550, 880, guide),

  'pages/card/shade.png': picture(480, 46, shade),

  // Titles
  'pages/card/card_title_1.png': title('专题巩固', 'orange'),
  'pages/card/card_title_2.png': title('入学任务', 'green'),
  'pages/card/card_title_3.png': title('入学训练', 'green'),
  'pages/card/card_title_4.png': title('免费试听课', 'pink'),
  'pages/card/card_title_6.png': title('阶段测评', 'green'),
  'pages/card/card_title_7.png': title('定级测评', 'green'),
  'pages/card/card_title_8.png': title('数学思维', 'blue'),
  'pages/card/card_title_9.png': title('数学体验课', 'blue'),
  'pages/card/card_title_10.png': title('口才表达', 'pink'),
  'pages/card/card_title_11.png': title('口才体验课', 'pink'),
  'pages/card_art/text_title.png': title('创意美术', 'purple'),

  // Buttons: what takes the finger, and the faces that lie on it
  'pages/card/bg_btn_4.png': picture(8, 8, empty),
  'pages/card/bg_btn_0.png': stretching('button', 'orange'),
  'pages/card/bg_btn_1.png': stretching('button', 'grey'),
  'pages/card/bg_btn_2.png': stretching('button', 'blue'),
  'pages/card/bg_btn_5.png': stretchingAs(button('green', { quiet: true })),
  'pages/card/bg_btn_5_cn.png': stretchingAs(button('red', { quiet: true })),

  // A lesson
  ...subject('blue', ['pages/card/icon_1.png', 'pages/card/icon_2.png', 'pages/card/icon_3.png']),
  ...subject('pink', ['pages/card/icon_1_cn.png', 'pages/card/icon_2_cn.png', 'pages/card/icon_3_cn.png']),
  ...subject('purple', [
    'pages/card_art/icon_detail.png',
    'pages/card_art/icon_2_art.png',
    'pages/card_art/icon_3_art.png',
  ]),
  'pages/card/bg_default.png': picture(
    420,
    240,
    area('#CDEFFF', 0),
    share(0.2, 0.14, 0.6, 0.72, pictogram('puzzle-piece')),
  ),
  'pages/card/bg_3.png': picture(160, 160, area('#FFFFFF', 40)),
  'pages/card/bg_date.png': picture(280, 64, (w, h) =>
    shadow(5, `<rect x="5" y="3" width="${w - 10}" height="${h - 14}" rx="${h / 2 - 7}" fill="#fff"/>`),
  ),
  'pages/card/bg_title_1.png': picture(80, 30, area(paints.blue.face)),
  'pages/card/icon_6.png': picture(268, 148, countdown),
  'pages/card/icon_star.png': picture(184, 80, area('#FFFFFF', 9999, 0.28)),
  'pages/card/icon_star_1.png': picture(64, 64, pictogram('star')),

  // Its steps, what joins them, and how the class went
  'pages/card/icon_18.png': step('open-book'),
  'pages/card/icon_4.png': step('alarm-clock'),
  'pages/card/icon_9.png': step('television', 'orange'),
  'pages/card/icon_5.png': step('pencil'),
  'pages/card/icon_12.png': step('graduation-cap'),
  'pages/card/icon_11.png': picture(
    100,
    100,
    disc(faded(0.55, grey(pictogram('locked'))), { face: '#EEF2F4', edge: '#CBD5DB' }),
  ),
  'pages/card/icon_7.png': dots(paints.green.face),
  'pages/card/icon_10.png': dots('#D3DDE2'),
  'pages/card/icon_right.png': sign(mark(true)),
  'pages/card/icon_8.png': sign(letter('假', 'orange')),
  'pages/card/icon_error.png': sign(mark(false)),

  // A new child's tasks
  'pages/card/icon_20.png': still(300, 300, 'brain', ['magnifying-glass-tilted-left', 'light-bulb'], 'blue'),
  'pages/card/icon_21.png': still(300, 300, 'calendar', ['alarm-clock', 'bell'], 'yellow'),
  'pages/card/icon_tag_03.png': still(300, 300, 'school', ['books', 'pencil'], 'blue'),
  'pages/card/icon_tag_04.png': still(300, 300, 'wrapped-gift', ['key', 'trophy'], 'yellow'),

  // Evaluations
  'pages/card/icon_22.png': still(400, 320, 'clipboard', ['pencil', 'light-bulb'], 'green'),
  'pages/card/icon_23.png': still(400, 330, 'trophy', ['pencil', 'sparkles'], 'yellow'),

  // A topic after its lessons
  'pages/card/icon_19.png': still(416, 365, 'telescope', ['books', 'sparkles'], 'orange'),
  'pages/card/icon_24.png': picture(84, 84, disc('bar-chart')),
  'pages/card/bg_4.png': stretching('badge', 'orange'),

  // The free lesson
  'pages/card/bg_auditon.png': still(640, 400, 'teacher', ['laptop', 'red-heart'], 'pink'),
  'pages/card/icon_13.png': picture(180, 180, disc('ticket', 'cream')),
  'pages/card/icon_14.png': picture(180, 180, disc('telephone-receiver', 'white')),
  'pages/card/icon_15.png': picture(180, 180, disc('laptop', 'white')),
  'pages/card/icon_16.png': picture(100, 44, arrow(0, paints.orange.face)),
  'pages/card/icon_17.png': picture(100, 44, arrow(0, '#D3DDE2')),

  // The mascot's words, and an empty tab
  'pages/home/bg_2.png': speech(180, 106),
  'pages/card/bg_grid_2.png': speech(200, 162),
  'pages/card/img_01.png': picture(56, 44, (w, h) => `<path d="M4 0 H${w - 4} L${w / 2} ${h - 4}Z" fill="#fff"/>`),
  'pages/card/img_null.png': still(380, 298, 'calendar', ['cloud', 'four-leaf-clover'], 'blue'),
} satisfies Recipes
