/*
 * Draws the cards of the English lessons: their backgrounds, the signs of their progress, the
 * tasks and the pictures of their topics. The builders fix sizes and places, and the table at the
 * end fills in signs, animals and colours under the paths of the pictures. Within a picture the
 * drawings are stacked in the order given, so a ground comes first and a figure after what it
 * stands before. What is framed is cut at the round corners; figures added after the frame are
 * not.
 */
import type { Recipes } from '../../book.ts'
import { disc, stretching } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { character, head, type Who } from '../../kit/figures/characters.ts'
import { hats } from '../../kit/figures/hats.ts'
import { ground } from '../../kit/land/door.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { pictogram, type Sign, sign } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, bubble, cloud } from '../../kit/shapes.ts'

/**
 * Gives the key for a name: 'leaf' becomes 'en_student_res/en_cards/leaf.png'. The pictures of
 * topics lie in another folder and spell out their paths.
 */
const art = (name: string) => `en_student_res/en_cards/${name}.png`

/** A picture with round corners. */
const framed =
  (...content: Drawing[]): Drawing =>
  (w, h) =>
    `<clipPath id="framed${w}-${h}"><rect width="${w}" height="${h}" rx="36"/></clipPath><g clip-path="url(#framed${w}-${h})">${layers(...content)(w, h)}</g>`

/** What a lesson is about: three things side by side. */
const about = (colour: Colour, ...things: Sign[]) =>
  picture(
    540,
    244,
    ground(colour),
    at(20, 20, 100, 62, cloud(0.8)),
    ...things.map((thing, i) => at(56 + i * 152, i === 1 ? 34 : 62, 128, 128, sign(thing))),
  )
/**
 * Turns the animals into drawings of their heads, which about takes as signs just like names. It
 * has three places, at x 56, 208 and 360, each 128 wide; a fourth would begin at 512 and run out
 * of the 540.
 */
const heads = (colour: Colour, ...who: Who[]) => about(colour, ...who.map((each) => head(each, 'happy')))

/** Before, in and after a lesson: grey is later, green done. */
const steps = (name: string, icon: string) => ({
  [art(`${name}_later`)]: picture(90, 94, disc(icon, 'grey')),
  [art(`${name}_done`)]: picture(90, 94, disc(icon, 'green')),
})

/**
 * A dotted line between steps: on a width of 100 the dots sit at 10, 37, 63 and 90. Their radius
 * of 6 is half the height of 12, so they fill it exactly; a larger one would be cut off. The solid
 * bar img13 has the same size, so either fits the same place.
 */
const dots = (fill: string) =>
  picture(100, 12, (w, h) =>
    [0.1, 0.37, 0.63, 0.9].map((x) => `<circle cx="${w * x}" cy="${h / 2}" r="6" fill="${fill}"/>`).join(''),
  )

/**
 * Pose and mood are fixed, so that the friends differ only in the animal and the colour of the
 * cap.
 */
const friend = (who: Who, cap: Colour) => character(who, { pose: 'wave', mood: 'happy', hat: hats.cap(cap) })
/**
 * The pale shade fills the disc and the strong one of the same colour rims it, so one colour name
 * settles both.
 */
const task = (icon: string, colour: Colour) =>
  picture(90, 92, disc(icon, { face: paints[colour].pale, edge: paints[colour].face }))

/**
 * Each call of steps adds two entries, for later and done. Only the class also has a state for
 * now, in orange, which stands by itself and must keep the 90 by 94 of the others. The finger is
 * mirrored: scale(-1 1) throws it to the left of the picture, and the shift by its width brings it
 * back. The light is a slanted band, from 40 to 140 at the top and from 0 to 100 at the bottom,
 * clear at both sides and brightest in the middle.
 */
export default {
  [art('btn_Ybg')]: stretching('button', 'yellow'),
  [art('btn_Rbg')]: stretching('button', 'orange'),
  [art('btn_Bbg')]: stretching('button', 'blue'),

  // A lesson: what was planted bears fruit
  [art('leaf')]: picture(104, 104, disc('seedling')),
  [art('fruit')]: picture(104, 104, disc('red-apple')),
  [art('star')]: picture(46, 46, pictogram('star')),
  ...steps('preview', 'open-book'),
  ...steps('class', 'speech-balloon'),
  [art('class_now')]: picture(90, 94, disc('speech-balloon', 'orange')),
  ...steps('review', 'pencil'),
  [art('img13')]: picture(100, 12, area(paints.green.face)),
  [art('img14')]: dots('#D3DDE2'),

  // Tests and first steps
  [art('grading')]: picture(
    540,
    270,
    ground('purple'),
    at(60, 60, 150, 150, pictogram('input-latin-letters')),
    at(290, 20, 220, 250, friend('owl', 'green')),
  ),
  [art('guide')]: picture(
    540,
    270,
    ground('yellow'),
    at(60, 60, 150, 150, pictogram('television')),
    at(290, 20, 220, 250, friend('koala', 'blue')),
  ),

  // Tasks
  [art('tasks')]: picture(550, 284, framed(ground('blue')), at(10, 50, 200, 226, friend('koala', 'blue'))),
  [art('img4')]: picture(550, 284, framed(ground('orange')), at(26, 62, 160, 160, pictogram('calendar'))),
  [art('img_35')]: picture(550, 284, framed(ground('green')), at(26, 62, 160, 160, pictogram('clipboard'))),
  [art('booking')]: picture(
    550,
    640,
    framed(ground('blue'), at(40, 30, 180, 112, cloud(0.9)), at(380, 60, 130, 82, cloud(0.7))),
    at(130, 170, 400, 300, bubble('', { tip: 0.26 })),
    at(10, 380, 230, 258, friend('koala', 'blue')),
    at(330, 470, 150, 150, pictogram('calendar')),
  ),
  [art('task_3')]: task('open-book', 'blue'),
  [art('task_4')]: task('pencil', 'yellow'),
  [art('task_5')]: task('trophy', 'purple'),
  [art('task_6')]: task('spiral-calendar', 'pink'),
  [art('go')]: picture(82, 86, disc(arrow(), 'green')),
  [art('down')]: picture(70, 74, disc(arrow(90), 'orange')),
  [art('finger')]: picture(
    84,
    84,
    (w, h) => `<g transform="translate(${w} 0) scale(-1 1)">${pictogram('backhand-index-pointing-left')(w, h)}</g>`,
  ),
  [art('light')]: picture(
    140,
    108,
    (w, h) =>
      `<defs><linearGradient id="light"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#FFE27A" stop-opacity=".7"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><path d="M40 0 H${w} L${w - 40} ${h} H0Z" fill="url(#light)"/>`,
  ),

  // What lessons are about
  'pictures/english/fruit.png': about('orange', 'banana', 'red-apple', 'grapes'),
  'pictures/english/zoo.png': heads('blue', 'monkey', 'lion', 'elephant'),
  'pictures/english/weather.png': about('yellow', 'sun-with-face', 'umbrella', 'rainbow'),
  'pictures/english/family.png': heads('pink', 'bear', 'rabbit', 'panda'),
  'pictures/english/colours.png': about('purple', 'artist-palette', 'crayon', 'rainbow'),
  'pictures/english/toys.png': about('green', 'teddy-bear', 'kite', 'soccer-ball'),
  'pictures/english/farm.png': about('green', 'tractor', 'ear-of-corn', 'carrot'),
  'pictures/english/sea.png': about('blue', 'tropical-fish', 'octopus', 'spouting-whale'),
  'pictures/english/birthday.png': about('pink', 'birthday-cake', 'balloon', 'wrapped-gift'),
  'pictures/english/dance.png': about('purple', 'musical-notes', 'drum', 'guitar'),
} satisfies Recipes
