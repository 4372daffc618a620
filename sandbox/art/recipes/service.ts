/*
 * Draws the pictures whose paths come in the service's answers: avatars, lesson cards, advice
 * doors and one activity banner. Four small helpers fix the size and layout of each family, so an
 * entry in the table gives only a colour, a text and the names of icons or figures. The banner is
 * built by hand, because its whole scene goes inside one clipped group. A path must match what the
 * service names, since the client loads it by that path.
 */
import type { Recipes } from '../book.ts'
import { disc } from '../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../kit/drawing.ts'
import { drawnAs, head, type Who } from '../kit/figures/characters.ts'
import { door, ground } from '../kit/land/door.ts'
import { type Colour, paints } from '../kit/palette.ts'
import { pet } from '../kit/pet/pet.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { cloud } from '../kit/shapes.ts'
import { words } from '../kit/words.ts'

// Pictures that the service's answers name: the client loads them from the web.

/** A lesson: one large thing, and two small ones beside it. */
const lesson = (colour: Colour, large: string, left: string, right: string) =>
  picture(
    420,
    240,
    ground(colour),
    at(30, 24, 90, 57, cloud(0.7)),
    at(126, 30, 168, 168, drawnAs(large)),
    at(42, 122, 76, 76, drawnAs(left)),
    at(304, 118, 80, 80, drawnAs(right)),
  )

/**
 * The head's box is given in shares of the picture, not in units: at 260 it starts at 26 and is
 * 208 wide, which leaves an equal margin all round. The background is a plain square without
 * rounded corners.
 */
const face = (colour: Colour, who: Who) =>
  picture(
    260,
    260,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].pale}"/>`,
    share(0.1, 0.1, 0.8, 0.8, head(who, 'happy')),
  )

/**
 * The tall door needs a figure as well as an icon, so `who` is required here, while `small` leaves
 * it out.
 */
const large = (colour: Colour, name: string, icon: string, who: Who) => picture(520, 640, door(colour, name, icon, who))
/**
 * The icon may be a name or a finished drawing; the sprite's door uses the second form to show
 * `pet()` in place of a pictogram.
 */
const small = (colour: Colour, name: string, icon: string | Drawing) => picture(400, 304, door(colour, name, icon))

/**
 * In the activity banner `layers` is called at once with the picture's own 900 by 850, because its
 * text must stand between the opening and closing tags of the clipped group. Passed to `picture`
 * as separate drawings, the parts would fall outside that group and lose the rounded corners. The
 * test tube is centred, 260 + 190 = 450, and the boy and the teacher come after it since their
 * boxes overlap its sides, by 40 and 30. The title has 120 free on each side.
 */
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

  'pictures/advice/park.png': large('green', '青栗游乐园', 'ferris-wheel', 'rabbit'),
  'pictures/advice/sprite.png': small('pink', '精灵之家', pet()),
  'pictures/advice/castle.png': small('purple', '智慧城堡', 'castle'),
  'pictures/advice/videos.png': large('blue', '录播课', 'television', 'tiger'),
  'pictures/advice/courses.png': small('orange', '我的课程', 'books'),
  'pictures/advice/evaluation.png': small('green', '测评中心', 'bar-chart'),
  'pictures/advice/arena.png': small('purple', '数独擂台', 'trophy'),
  'pictures/advice/mall.png': small('pink', '青栗商城', 'shopping-bags'),
  'pictures/advice/parents.png': large('orange', '家长课堂', 'house-with-garden', 'bear'),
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
  'pictures/activity_icon.png': picture(160, 160, disc('wrapped-gift')),
} satisfies Recipes
