/*
 * Draws what the cards of a strip on the main page are made of: grounds, subject badges, progress
 * marks, small scenes and buttons. Helpers fix the size and look of a family, and the exported
 * table picks colours, icons and figures for them. States of the same thing, such as an open,
 * current or finished step, are separate pictures of equal size, so one can replace another
 * without moving anything. Shapes with fixed coordinates, like the dots and the bubble, hold just
 * for the sizes used here.
 */
import type { Recipes } from '../../book.ts'
import { code } from '../../kit/code.ts'
import { frame, whole } from '../../kit/controls/card.ts'
import { board, disc, put, tag } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../../kit/drawing.ts'
import { character, peek, type Who } from '../../kit/figures/characters.ts'
import { ground } from '../../kit/land/door.ts'
import { meadow, sky } from '../../kit/land/scene.ts'
import { C, type Colour, paints } from '../../kit/palette.ts'
import { pictogram, type Sign, sign } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, cloud, mark, shadow } from '../../kit/shapes.ts'

/**
 * Nearly all keys go through this helper; the code and the camp's trail have their own full paths
 * at the end of the table.
 */
const art = (name: string) => `pages/main_ui/cards/${name}.png`

/**
 * Takes just the edge from the palette and keeps the face white, so the subject's colour shows as
 * a rim around the icon.
 */
const subject = (icon: string, colour: Colour) =>
  picture(96, 100, disc(icon, { face: '#fff', edge: paints[colour].edge }))

/** What a card is about, with somebody who is at it. */
const scene = (colour: Colour, icon: Sign, who: Who, width = 500, height = 270) =>
  picture(width, height, (w, h) => {
    // The id carries colour and size, since an id must be unique within an SVG document. Two
    // scenes that agree in both, such as the pink ones at 500 by 270, get the same id, but their
    // clip is the same rectangle too.
    const clip = `scene${colour}${w}-${h}`
    // The icon and the figure are sized by the height, so they keep their proportions when a scene
    // is wider or flatter. At 500 by 270 the icon is a square of about 167 and the figure's box
    // starts at x = 260. The cloud is sized by the width and comes before the icon, which overlaps
    // it.
    const all = layers(
      ground(colour),
      at(w * 0.06, h * 0.12, w * 0.2, w * 0.125, cloud(0.8)),
      at(w * 0.1, h * 0.2, h * 0.62, h * 0.62, sign(icon)),
      at(w * 0.52, h * 0.12, h * 0.76, h * 0.86, character(who, { pose: 'wave', mood: 'happy' })),
    )
    // Clipping the whole group rounds the corners of the ground and cuts off whatever reaches past
    // the card.
    return `<clipPath id="${clip}"><rect width="${w}" height="${h}" rx="34"/></clipPath><g clip-path="url(#${clip})">${all(w, h)}</g>`
  })

/** How far a lesson is. */
const step = (face: string, edge: string, inside: Drawing = () => '') =>
  picture(
    54,
    54,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="24" fill="${face}" stroke="${edge}" stroke-width="6"/>`,
    share(0.18, 0.18, 0.64, 0.64, inside),
  )

/**
 * The places are fixed for a width of 82 and mirror each other: 9 + 73 and 30 + 52 both make 82. A
 * radius of 5 fills the height of 10 exactly.
 */
const dots = (fill: string) =>
  picture(82, 10, (_, h) =>
    [9, 30, 52, 73].map((x) => `<circle cx="${x}" cy="${h / 2}" r="5" fill="${fill}"/>`).join(''),
  )

/**
 * The body stretches with the width but is always 98 tall, from 6 to 104; the height moves just
 * the tip of the tail. At 260 by 140 the body runs from 8 to 252 and the tip lies at 56, 132. A
 * box lower than about 112 would push the tip up into the body.
 */
const bubble: Drawing = (w, h) =>
  shadow(
    6,
    `<path d="M44 6 H${w - 44} a36 36 0 0 1 36 36 v26 a36 36 0 0 1 -36 36 H98 L56 ${h - 8} L62 104 H44 a36 36 0 0 1 -36 -36 v-26 a36 36 0 0 1 36 -36z" fill="${paints.orange.edge}"/>`,
  )

/** A board on two posts. */
const signpost: Drawing = (w, h) =>
  layers(
    (w, h) =>
      [0.26, 0.68]
        .map((x) => `<rect x="${w * x}" y="${h * 0.3}" width="34" height="${h * 0.62}" rx="12" fill="#A5694F"/>`)
        .join(''),
    (w, h) => `<ellipse cx="${w / 2}" cy="${h * 0.93}" rx="${w * 0.4}" ry="18" fill="${C.shadow}" opacity=".16"/>`,
    at(w * 0.36, 0, w * 0.28, h * 0.16, peek('fox', { mood: 'happy' })),
    put(24, h * 0.14, w - 48, h * 0.42, board('blue')),
    at(w * 0.34, h * 0.6, w * 0.3, w * 0.3, disc(arrow(), 'green')),
  )(w, h)

/**
 * Cream is the default, and the calls below all rely on it.
 */
const small = (icon: Sign, colour: Colour | 'cream' = 'cream') => picture(90, 94, disc(icon, colour))

/**
 * Sizes here depend on the helpers above. A step's circle has a radius of 24 and half of its
 * stroke adds 3, which makes 27, exactly half of 54; a thicker stroke would be cut off. On the
 * signpost, at 620 tall, the fox's box ends at about 99 while the board starts at about 87, so the
 * board, painted later, hides the lower edge and the fox seems to look over it. The shine is
 * transparent at both ends, so its slanted band has no hard sides.
 */
export default {
  // Grounds
  [art('card_bg_1')]: whole('blue'),
  [art('card_bg_2')]: whole('pink'),
  [art('card_bg_4')]: whole('purple'),
  [art('card_bg_5')]: whole('orange'),
  [art('card_bg_green')]: whole('green'),
  [art('card_bg_1_after')]: whole('blue', 'edge'),
  [art('card_bg_2_after')]: whole('pink', 'edge'),
  [art('card_bg_4_after')]: whole('purple', 'edge'),
  [art('card_mask_1')]: picture(140, 140, frame),
  [art('card_cont_1')]: picture(448, 252, sky(), meadow(), at(154, 66, 140, 140, pictogram('books'))),
  [art('round')]: picture(100, 100, area('#fff', 34)),

  // A lesson
  [art('subject_math')]: subject('puzzle-piece', 'blue'),
  [art('subject_chinese')]: subject('microphone', 'pink'),
  [art('subject_english')]: subject('input-latin-letters', 'purple'),
  [art('subject_parents')]: subject('house-with-garden', 'purple'),
  [art('trial')]: picture(130, 74, tag('试听', 'orange')),
  [art('enter')]: picture(150, 156, disc(arrow(), 'orange')),
  [art('step_open')]: step('#fff', '#CBDCE4'),
  [art('step_now')]: step(paints.orange.face, '#fff'),
  [art('step_done')]: picture(54, 54, mark(true)),
  [art('line_open')]: dots('#D3DDE2'),
  [art('line_done')]: dots(paints.green.face),
  [art('step_now_en')]: step(paints.yellow.face, '#fff'),
  [art('step_done_en')]: picture(54, 54, mark(true, paints.purple.edge)),
  [art('line_done_en')]: dots(paints.purple.edge),
  [art('bubble')]: picture(260, 140, bubble),
  [art('card_next_serial')]: picture(500, 620, signpost),

  // Tasks
  [art('next_lesson')]: picture(120, 120, pictogram('alarm-clock')),
  [art('img_dailyPic')]: scene('blue', 'castle', 'fox', 540, 206),
  [art('vscroll')]: picture(16, 120, area('#DCEAF1', 8)),
  [art('card_circel_14')]: picture(78, 82, at(10, 12, 58, 58, mark(true))),
  [art('card_circel_15')]: picture(78, 82, disc(arrow(), 'green')),
  [art('shine')]: picture(
    140,
    98,
    (w, h) =>
      `<defs><linearGradient id="shine"><stop stop-color="${paints.yellow.face}" stop-opacity="0"/><stop offset=".5" stop-color="${paints.yellow.face}" stop-opacity=".5"/><stop offset="1" stop-color="${paints.yellow.face}" stop-opacity="0"/></linearGradient></defs><path d="M34 0H${w}L${w - 34} ${h}H0z" fill="url(#shine)"/>`,
  ),
  [art('finger')]: picture(90, 90, pictogram('backhand-index-pointing-left')),
  [art('card_book_4')]: small('open-book'),
  [art('card_book_2')]: small('pencil'),
  [art('card_book_6')]: small('telescope'),
  [art('card_intro')]: small('television'),
  [art('img_arrow')]: picture(66, 70, disc(arrow(), 'green')),
  [art('img_lockLogo1')]: picture(66, 70, disc('star', 'grey')),
  [art('img_lockLogo2')]: picture(66, 70, disc('locked', 'grey')),

  // Evaluations and reviews
  [art('topic_maths')]: scene('orange', 'telescope', 'fox'),
  [art('topic_chinese')]: scene('pink', 'microphone', 'rabbit'),
  [art('stage')]: scene('green', 'trophy', 'bear'),
  [art('grade')]: scene('blue', 'clipboard', 'owl'),
  [art('card_star_4')]: picture(70, 70, pictogram('star')),
  [art('camp_trail')]: picture(
    520,
    150,
    at(0, 20, 130, 130, peek('bear', { mood: 'happy' })),
    at(150, 34, 110, 110, pictogram('camping')),
    at(280, 34, 110, 110, pictogram('compass')),
    at(400, 30, 120, 120, pictogram('chequered-flag')),
  ),

  // Offers and notes
  [art('img_audtion')]: scene('pink', 'laptop', 'panda'),
  [art('free')]: picture(170, 100, tag('免费', 'red')),
  [art('img_device')]: scene('yellow', 'headphone', 'koala', 420, 270),
  [art('card_cont_4')]: picture(420, 380, character('panda', { pose: 'think', mood: 'thinking' })),
  [art('code_frame')]: picture(340, 340, put(6, 6, 328, 328, board('green', '#FFFFFF'))),
  [art('card_circel_10')]: picture(24, 24, area('#D3DDE2')),
  [art('card_circel_11')]: picture(24, 24, area(paints.orange.face)),
  'pictures/code.png': picture(420, 420, code),
  'pictures/camps/trail.png': picture(
    640,
    420,
    ground('green'),
    at(50, 40, 110, 69, cloud(0.8)),
    at(60, 150, 190, 190, pictogram('tent')),
    at(270, 200, 120, 120, pictogram('fire')),
    at(420, 110, 200, 230, pictogram('evergreen-tree')),
  ),
} satisfies Recipes
