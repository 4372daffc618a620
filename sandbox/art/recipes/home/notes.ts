/*
 * Maps asset paths to pictures built in code, and the satisfies check holds the whole table to the
 * Recipes type. Small helpers fix a size and a look, while the drawings take a width and height
 * and return SVG markup, so the same drawing fits whatever box at or picture gives it. Later
 * drawings paint over earlier ones, so the order of arguments matters: in the large playground
 * scene the scaffold must come after the castle to stand before it, and the cap after the pet.
 */
import type { Recipes } from '../../book.ts'
import { board, disc, stretching } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../../kit/drawing.ts'
import { character, peek } from '../../kit/figures/characters.ts'
import { hats } from '../../kit/figures/hats.ts'
import { castle } from '../../kit/land/buildings.ts'
import { C, type Colour, mix, paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram, type Sign } from '../../kit/pictograms.ts'
import { coarse, picture } from '../../kit/picture.ts'
import { area, cross } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/** A report: what it is about, on a sheet. */
const report = (icon: string, colour: Colour) =>
  picture(
    280,
    280,
    share(0.04, 0.02, 0.92, 0.94, board('white', paints[colour].pale)),
    share(0.2, 0.18, 0.6, 0.6, pictogram(icon)),
  )

/**
 * The spread supplies the palette's colours first and face then replaces one of them; the other
 * way round the pale face would be lost.
 */
const icon = (sign: Sign, colour: Colour) =>
  picture(160, 160, disc(sign, { ...paints[colour], face: paints[colour].pale }))

const rays =
  (fill: string, count: number, alpha: number): Drawing =>
  (w, h) => {
    // Half the shorter side is the radius, so the rays stay inside a box that isn't square.
    const [cx, cy, r] = [w / 2, h / 2, Math.min(w, h) / 2]
    // SVG's y axis points down, so a growing angle in radians moves clockwise from the right.
    const point = (turn: number) => `${cx + r * Math.cos(turn)} ${cy + r * Math.sin(turn)}`
    const step = (Math.PI * 2) / count
    // Each wedge fills the first half of its step and leaves the second half open. With a count of
    // 12 a step is 30°, so 15° of light alternates with 15° of gap. The outer side is a straight
    // chord, not an arc.
    const wedges = Array.from(
      { length: count },
      (_, i) => `M${cx} ${cy} L${point(i * step)} L${point((i + 0.5) * step)}Z`,
    )
    // The gradient scales to the bounds of each shape, so the circle fades out at its own rim, 0.7
    // of the radius. Where both layers are at full strength they add up: an alpha of 0.8 gives 1 -
    // 0.2 × 0.2 = 0.96 within a wedge. The id is fixed, so two of these drawings with different
    // colours can't share one SVG document.
    return `<defs><radialGradient id="rays"><stop offset="0.2" stop-color="${fill}" stop-opacity="${alpha}"/><stop offset="1" stop-color="${fill}" stop-opacity="0"/></radialGradient></defs><path d="${wedges.join(' ')}" fill="url(#rays)"/><circle cx="${cx}" cy="${cy}" r="${r * 0.7}" fill="url(#rays)"/>`
  }

/** A ribbon with words, whose ends hang down behind it. */
const ribbon =
  (text: string, colour: Colour): Drawing =>
  (w, h) => {
    const { face, edge } = paints[colour]
    const dark = mix(face, edge, 0.6)
    // The signed distance x - tip lets one formula serve both sides. At a width of 620 the left
    // end runs from 124 to 0 with its notch at 37.2, and the right one from 496 to 620 with its
    // notch at 582.8. The notch's height, 0.62, is midway between 0.28 and 0.96.
    const end = (x: number, tip: number) =>
      `<path d="M${x} ${h * 0.28} L${tip} ${h * 0.28} L${tip + (x - tip) * 0.3} ${h * 0.62} L${tip} ${h * 0.96} L${x} ${h * 0.96}Z" fill="${dark}"/>`
    // The ends come first because the band, from 0.1 to 0.9 of the width, must cover their inner
    // parts. The face is shorter than the edge beneath it: at a height of 180 that leaves a strip
    // of 9 along the bottom.
    return (
      end(w * 0.2, 0) +
      end(w * 0.8, w) +
      at(w * 0.1, h * 0.04, w * 0.8, h * 0.74, area(edge, 36))(w, h) +
      at(w * 0.1, h * 0.04, w * 0.8, h * 0.69, area(face, 36))(w, h) +
      at(w * 0.16, h * 0.12, w * 0.68, h * 0.52, words(text, { fill: '#fff', outline: edge }))(w, h)
    )
  }

/** Poles and planks before a house that is being built. */
const scaffold: Drawing = (w, h) => {
  const poles = [0.04, 0.35, 0.65, 0.96].map((x) => `M${w * x} 0 V${h}`).join(' ')
  // Planks overshoot the box by 4% of the width on both sides, which is about 20 at a width of
  // 492, and their round caps add another 11.
  const planks = [0.12, 0.56].map((y) => `M${-w * 0.04} ${h * y} H${w * 1.04}`).join(' ')
  // Poles are painted before planks, so the planks cross in front of them.
  return `<path d="${poles}" stroke="${paints.brown.edge}" stroke-width="12" stroke-linecap="round"/><path d="${planks}" stroke="${paints.brown.face}" stroke-width="22" stroke-linecap="round"/>`
}

/** The notes that open over the home page, and those that lead to the playground. */
export default {
  'pages/home/peek_reports.png': picture(280, 240, at(0, 0, 280, 219, peek('koala', { mood: 'happy' }))),
  'pages/home/img_09.png': icon('headphone', 'orange'),
  'pages/home/img_10.png': icon('light-bulb', 'orange'),
  'pages/home/img_11.png': report('clipboard', 'blue'),
  'pages/home/img_06.png': report('compass', 'green'),
  'pages/home/img_08.png': report('locked', 'grey'),

  // The client's name on an empty place of the recommend tab
  'pages/home/icon_logo_2.png': picture(
    276,
    64,
    at(0, 0, 64, 64, pet()),
    at(70, 4, 206, 56, words('青栗学堂', { fill: paints.green.edge })),
  ),

  // What a lesson won
  'pages/main_ui/assets/ylyl.png': picture(640, 640, rays('#FFF3B0', 14, 0.8)),
  'pages/main_ui/assets/ylyc.png': stretching('board', 'yellow'),
  'pages/main_ui/assets/ylyt.png': picture(620, 180, ribbon('你得到了奖励', 'orange')),
  'pages/main_ui/assets/img_light.png': picture(380, 380, rays('#FED836', 12, 0.55)),
  'pages/main_ui/assets/pk.png': picture(220, 220, pictogram('admission-tickets')),
  'pages/main_ui/assets/xp.png': picture(220, 220, pictogram('puzzle-piece')),
  'pages/main_ui/assets/btn1.png': stretching('button', 'white'),
  'pages/main_ui/assets/yly_mascot.png': picture(240, 240, pet()),

  // The playground isn't open
  'pages/main_ui/assets/img_tips_2.png': picture(466, 165, (w, h) =>
    layers(at(0, -60, w, h + 50, area(paints.orange.edge, 60)), at(0, -60, w, h + 40, area(paints.orange.face, 60)))(
      w,
      h,
    ),
  ),
  // Its atlas is always there, and hardly anybody sees this page.
  'pages/main_ui/assets/img_wukecheng.png': coarse(
    0.65,
    picture(
      1200,
      740,
      (w, h) => `<ellipse cx="${w / 2}" cy="${h - 64}" rx="${w / 2}" ry="62" fill="${C.grass}"/>`,
      at(20, 90, 580, 580, pictogram('building-construction')),
      at(484, 30, 452, 662, castle),
      at(464, 330, 492, 340, scaffold),
      at(90, 400, 320, 320, pet({ mood: 'happy', pose: 'cheer' })),
      at(190, 372, 116, 116, hats.cap('yellow')),
      at(880, 350, 310, 357, character('bear', { pose: 'wave', mood: 'happy' })),
      at(604, 520, 210, 210, pictogram('construction')),
    ),
  ),

  // An activity
  'pages/main_ui/assets/img_chakan.png': stretching('button', 'orange'),
  'pages/main_ui/assets/img_close3.png': picture(93, 93, disc(cross(C.soft), 'white')),
} satisfies Recipes
