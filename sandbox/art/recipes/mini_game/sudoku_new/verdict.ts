/*
 * Makes what answers the child in the puzzle: a pet with a clip for right and one for wrong, a
 * burst of stars, a catch sound and three spoken lines. The speech bubbles are parts of the pet
 * that rest at alpha 0, and each clip fades in its own one.
 */
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { burst, shown } from '../../../kit/motion/moving.ts'
import { clip } from '../../../kit/motion/skeleton.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { bubble, mark } from '../../../kit/shapes.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'
import { words } from '../../../kit/words.ts'

/** What the companion says, beside its head. */
const said = (text: string, sign: Drawing) =>
  shown(250, -500, 430, 210, layers(bubble(), at(36, 38, 88, 88, sign), at(130, 34, 262, 96, words(text))), {
    alpha: 0,
  })

/**
 * The letter size follows the box width, so in the 88 pixel sign box of `said` the question mark
 * is set at size 88.
 */
const think: Drawing = (w, h) => words('?', { fill: '#EF713A', size: w })(w, h)

/** Longer than the game needs to note the time. */
const [RIGHT, WRONG] = [1900, 1700]
/**
 * Shared by both clips although they differ in length. It starts and ends at 0, so a bubble is
 * hidden again when its clip is over, as it is at rest.
 */
const appears = [0, 1, 1, 1, 1, 1, 1, 0]

/**
 * The part before the dot in a track name must match a part: `yes` and `no` are added here, the
 * others come with the pet. While `right` plays, constant tracks keep the face hidden and the
 * laughing one shown; `wrong` leaves both alone.
 */
export default {
  'game_res/start_pk/spine/qingli.sk': livingPet({
    size: 520,
    y: 260,
    parts: { yes: said('答对啦！', mark(true)), no: said('再想一想', think) },
    clips: {
      right: clip(RIGHT, {
        'face.alpha': [0, 0],
        'laughing.alpha': [1, 1],
        'yes.alpha': appears,
        'all.y': [0, -80, 0, -80, 0, -40, 0],
        'armL.rotation': [0, 110, 96, 110, 96, 110, 0],
        'armR.y': [0, -62, -62, -62, -62, 0],
        'armR.rotation': [0, -10, 10, -10, 10, 0],
      }),
      // It isn't sad: the child may go on at once.
      wrong: clip(WRONG, {
        'no.alpha': appears,
        'all.rotation': [0, -7, 6, -5, 4, 0],
        'leaf.rotation': [0, 10, -8, 6, 0],
      }),
    },
  }),
  'game_res/start_pk/spine/tx_bao.sk': burst(() => star(30, 30, 24), { reach: 90, size: 60 }),
  'game_res/start_pk/bgsound/catch.wav': sounds.catch(),

  'new_sudoku/newsound/main/s1.wav': voice('来试试这一关吧！'),
  'new_sudoku/newsound/main/s2.wav': voice('选一个你喜欢的数独！'),
  'new_sudoku/newsound/main/s3.wav': voice('每一关都有三颗星等着你！'),
} satisfies Recipes
