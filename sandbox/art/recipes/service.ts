import type { Recipes } from '../book.ts'
import { at, type Drawing, layers, share } from '../kit/drawing.ts'
import { mascot } from '../kit/mascot.ts'
import { type Colour, mix, paints } from '../kit/palette.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area, cloud } from '../kit/shapes.ts'
import { words } from '../kit/words.ts'

// Pictures that the service's answers name: the client loads them from the web.

/** A quiet ground with two soft hills, for whatever stands on it. */
const ground =
  (colour: Colour): Drawing =>
  (w, h) => {
    const { face, pale } = paints[colour]
    const hill = mix(pale, face, 0.45)
    return `<rect width="${w}" height="${h}" fill="${pale}"/><ellipse cx="${w * 0.2}" cy="${h * 1.08}" rx="${w * 0.5}" ry="${h * 0.32}" fill="${hill}"/><ellipse cx="${w * 0.82}" cy="${h * 1.12}" rx="${w * 0.52}" ry="${h * 0.4}" fill="${mix(pale, face, 0.6)}"/>`
  }

/** A lesson: one large thing, and two small ones beside it. */
const lesson = (colour: Colour, large: string, left: string, right: string) =>
  picture(
    420,
    240,
    ground(colour),
    at(30, 24, 90, 57, cloud(0.7)),
    at(134, 42, 152, 152, pictogram(large)),
    at(42, 122, 76, 76, pictogram(left)),
    at(304, 118, 80, 80, pictogram(right)),
  )

const face = (colour: Colour, name: string) =>
  picture(
    260,
    260,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].pale}"/>`,
    share(0.14, 0.14, 0.72, 0.72, pictogram(name)),
  )

/** A recommended item: its picture, and its name in a band below. */
const item = (w: number, h: number, colour: Colour, name: string, icon: string | Drawing) => {
  const band = h > 400 ? 124 : 84
  const free = h - band
  const size = Math.min(w, free) * 0.74
  return picture(
    w,
    h,
    (_, __) => `<clipPath id="round"><rect width="${w}" height="${h}" rx="48"/></clipPath>`,
    (_, __) =>
      `<g clip-path="url(#round)">${layers(
        at(0, 0, w, free + 8, ground(colour)),
        at(w * 0.08, free * 0.1, w * 0.24, w * 0.15, cloud(0.8)),
        at(w * 0.74, free * 0.2, w * 0.18, w * 0.11, cloud(0.6)),
        at((w - size) / 2, (free - size) / 2, size, size, typeof icon === 'string' ? pictogram(icon) : icon),
        at(0, free, w, band, area(paints[colour].face, 0)),
        at(
          w * 0.08,
          free + band * 0.18,
          w * 0.84,
          band * 0.6,
          words(name, { fill: '#fff', outline: paints[colour].edge }),
        ),
      )(w, h)}</g>`,
    (_, __) =>
      `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="44" fill="none" stroke="#fff" stroke-width="10"/>`,
  )
}

const large = (colour: Colour, name: string, icon: string | Drawing) => item(520, 640, colour, name, icon)
const small = (colour: Colour, name: string, icon: string | Drawing) => item(400, 304, colour, name, icon)

export default {
  'avatars/girl.png': face('pink', 'fox'),
  'avatars/boy.png': face('blue', 'panda'),

  'pictures/lessons/shapes.png': lesson('blue', 'puzzle-piece', 'red-circle', 'small-blue-diamond'),
  'pictures/lessons/letters.png': lesson('yellow', 'closed-mailbox-with-raised-flag', 'envelope', 'house-with-garden'),
  'pictures/lessons/numbers.png': lesson('purple', 'input-numbers', 'keycap-3', 'keycap-7'),
  'pictures/lessons/zoo.png': lesson('green', 'monkey-face', 'giraffe', 'elephant'),
  'pictures/lessons/bear.png': lesson('pink', 'bear', 'microphone', 'speech-balloon'),
  'pictures/lessons/train.png': lesson('orange', 'locomotive', 'rainbow', 'artist-palette'),
  'pictures/lessons/scales.png': lesson('blue', 'balance-scale', 'red-apple', 'watermelon'),
  'pictures/lessons/rocket.png': lesson('purple', 'rocket', 'star', 'ringed-planet'),
  'pictures/lessons/detective.png': lesson('yellow', 'magnifying-glass-tilted-left', 'footprints', 'key'),
  'pictures/lessons/trophy.png': lesson('yellow', 'trophy', 'sports-medal', 'star'),

  'pictures/advice/park.png': large('green', '青栗游乐园', 'ferris-wheel'),
  'pictures/advice/sprite.png': small('pink', '精灵之家', mascot),
  'pictures/advice/castle.png': small('purple', '智慧城堡', 'castle'),
  'pictures/advice/videos.png': large('blue', '录播课', 'television'),
  'pictures/advice/courses.png': small('orange', '我的课程', 'books'),
  'pictures/advice/evaluation.png': small('green', '测评中心', 'bar-chart'),
  'pictures/advice/arena.png': small('purple', '数独擂台', 'trophy'),
  'pictures/advice/mall.png': small('pink', '青栗商城', 'shopping-bags'),
  'pictures/advice/parents.png': large('orange', '家长课堂', 'house-with-garden'),
  'pictures/advice/reading.png': small('blue', '睡前故事', 'open-book'),
  'pictures/advice/eyes.png': small('green', '保护眼睛', 'glasses'),

  'pictures/activity.png': picture(
    900,
    850,
    (w, h) => `<clipPath id="round"><rect width="${w}" height="${h}" rx="60"/></clipPath>`,
    (w, h) =>
      `<g clip-path="url(#round)">${layers(
        ground('yellow'),
        at(70, 300, 190, 120, cloud(0.9)),
        at(690, 270, 150, 94, cloud(0.8)),
        at(260, 250, 380, 380, pictogram('test-tube')),
        at(90, 470, 210, 210, pictogram('boy')),
        at(610, 470, 210, 210, pictogram('woman-teacher')),
        at(120, 90, 660, 130, words('周末亲子直播', { fill: '#fff', outline: paints.orange.edge })),
      )(w, h)}</g>`,
  ),
  'pictures/activity_icon.png': picture(160, 160, share(0.06, 0.06, 0.88, 0.88, pictogram('wrapped-gift'))),
} satisfies Recipes
