/*
 * Draws the start page of the English area: the wide sea behind, the pier in front, and the
 * friend, bubbles and buttons on top. Sea and pier are separate pictures, each in a tall and a
 * wide version, made by the same two builders with other measures. In the sea the horizon sets the
 * heights and s the size of the island with all on it. The lighthouse begins 420 * s above the
 * horizon, so a horizon below that number cuts off its top: the wide view has 250 against 235.2.
 */
import type { Recipes } from '../../book.ts'
import { disc } from '../../kit/controls/controls.ts'
import { plate } from '../../kit/controls/hud.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character, head } from '../../kit/figures/characters.ts'
import { hats } from '../../kit/figures/hats.ts'
import { sky } from '../../kit/land/scene.ts'
import { beach, island, lighthouse, palm, pier, sea, starfish } from '../../kit/land/sea.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import type { Sign } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, bubble, cloud } from '../../kit/shapes.ts'

/**
 * Takes the name with its ending, unlike art, since the seas are JPEG and the piers PNG, which can
 * stay clear where nothing is drawn.
 */
const shore = (name: string) => `en_student_res/shore/${name}`
/**
 * Adds the ending itself: 'friend' becomes 'en_student_res/main_view_ui/friend.png'.
 */
const art = (name: string) => `en_student_res/main_view_ui/${name}.png`

/** The sea under a wide sky, with the island that the English area is named after. */
const view = (width: number, height: number, horizon: number, s: number, x: number) =>
  picture(
    width,
    height,
    at(0, 0, width, horizon + 40, sky({ clouds: false })),
    () =>
      `<circle cx="${x - 190 * s}" cy="${horizon * 0.44}" r="${104 * s}" fill="#FFF6CF" opacity=".55"/><circle cx="${x - 190 * s}" cy="${horizon * 0.44}" r="${68 * s}" fill="#FFE27A"/>`,
    at(x - 320 * s, horizon * 0.52, 210 * s, 130 * s, cloud(0.95)),
    at(width * 0.8, horizon * 0.56, 240 * s, 150 * s, cloud(0.8)),
    sea(horizon),
    at(x, horizon - 138 * s, 900 * s, 190 * s, island),
    at(x + 180 * s, horizon - 420 * s, 166 * s, 349 * s, lighthouse),
    at(x + 480 * s, horizon - 330 * s, 224 * s, 254 * s, palm),
    at(x + 60 * s, horizon - 270 * s, 186 * s, 211 * s, palm),
  )

/** What stands before the sea: the pier, and the beach below it. */
const front = (width: number, height: number, wood: number, sand: number) =>
  picture(
    width,
    height,
    beach(
      `M0 ${sand + 24} Q${width * 0.15} ${sand - 70} ${width * 0.37} ${sand} T${width * 0.73} ${sand + 8} T${width} ${sand - 16}`,
      height,
    ),
    at(16, 0, width - 32, wood, pier),
    at(width * 0.04, height - 130, 84, 84, starfish),
  )

/**
 * A way to another page: a round sign above a plate. The disc is centred (31 + 152 + 31 is 214)
 * and ends at 152, while the plate begins at 136; being drawn later, the plate covers the lowest
 * 16 of the disc.
 */
const entry = (icon: Sign, colour: Colour) =>
  picture(
    214,
    224,
    at(31, 0, 152, 152, disc(icon, { face: '#FFFDF6', edge: paints[colour].face })),
    at(0, 136, 214, 88, plate('', colour, false)),
  )

/**
 * Cream unless told otherwise, so the tools look alike; only the one that folds them is blue.
 */
const tool = (icon: Sign, colour: Colour | 'cream' = 'cream') => picture(140, 146, disc(icon, colour))

/** Round, and back to where it began. */
const turn: Drawing = (w) =>
  `<path d="M${w * 0.84} ${w * 0.42} A${w * 0.35} ${w * 0.35} 0 1 0 ${w * 0.8} ${w * 0.68}" fill="none" stroke="${paints.green.face}" stroke-width="${w * 0.15}" stroke-linecap="round"/><path d="M${w * 0.98} ${w * 0.14} V${w * 0.52} H${w * 0.6}Z" fill="${paints.green.face}"/>`

/**
 * The two piers share their widths, 2048 and 1920, with the seas they belong to, so change them in
 * pairs. turn reckons with the width alone and therefore needs a square picture, here 58 by 58.
 */
export default {
  [shore('sea_pad.jpg')]: view(2048, 1536, 430, 0.94, 640),
  [shore('sea_wide.jpg')]: view(1920, 1000, 250, 0.56, 560),
  [shore('pier_pad.png')]: front(2048, 340, 150, 134),
  [shore('pier_wide.png')]: front(1920, 262, 110, 98),

  [art('friend')]: picture(520, 585, character('koala', { pose: 'wave', mood: 'happy', hat: hats.cap('blue') })),
  [art('hello')]: picture(490, 206, bubble('', { tip: 0.5 })),
  [art('head')]: picture(
    430,
    150,
    at(60, 22, 360, 104, area('#FFFDF6')),
    at(0, 0, 150, 150, disc('', { face: '#FFE9F0', edge: '#FF8FA3' })),
  ),
  [art('nobody')]: picture(118, 118, area('#FFE9F0'), at(14, 12, 90, 90, head('rabbit', 'happy'))),

  // Ways to other pages
  [art('img_1')]: entry('bar-chart', 'purple'),
  [art('img_2')]: entry('books', 'green'),
  [art('img_3')]: entry('light-bulb', 'orange'),
  [art('img_ai')]: entry('robot', 'pink'),
  [art('img_4')]: entry('calendar', 'blue'),
  [art('math')]: entry('abacus', 'green'),
  [art('new')]: picture(62, 62, disc('star', 'red')),
  [art('bubble')]: picture(420, 150, bubble('', { tip: 0.36 })),

  // For parents
  [art('disc')]: tool(''),
  [art('turn')]: picture(58, 58, turn),
  [art('help')]: tool('telephone-receiver'),
  [art('guide')]: tool('clapper-board'),
  [art('setting')]: tool('spiral-calendar'),
  [art('check')]: tool('headphone'),
  [art('eyes')]: tool('glasses'),
  [art('tools')]: tool('toolbox'),
  [art('fold')]: tool(arrow(), 'blue'),
} satisfies Recipes
