/*
 * Draws the posters of a notice board together with the frame, arrows and dots around them. All
 * posters go through one layout: words on the left, a figure from x = 980, and extra things
 * painted last, which here stay in the free space below the words. The frame's hole measures 1574
 * by 770, a little less than a poster's 1590 by 788, so its rim can cover the poster's square
 * corners. Change one of these sizes and the other has to follow.
 */
import type { Recipes } from '../../book.ts'
import { board, disc, put, stretching } from '../../kit/controls/controls.ts'
import { plate } from '../../kit/controls/hud.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character, type Who } from '../../kit/figures/characters.ts'
import { drawn } from '../../kit/land/land.ts'
import { scene } from '../../kit/land/scene.ts'
import { C, paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { arrow } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * The posters don't use this helper: their keys are written out in full, as they lie in another
 * folder.
 */
const art = (name: string) => `game_res/activity/${name}.png`

/** News on a poster: a title, one sentence, and somebody with what it is about. */
const poster = (title: string, text: string, who: Drawing, ...things: Drawing[]) =>
  picture(
    1590,
    788,
    scene({ flowers: false }),
    at(80, 90, 860, 150, words(title, { size: 110, fill: '#fff', outline: paints.green.edge })),
    at(80, 260, 860, 90, words(text, { size: 56, fill: C.ink })),
    at(980, 150, 520, 580, who),
    ...things,
  )
/**
 * Gives the figures the same pose and mood on posters. The pet's poster passes its own drawing
 * instead, since the layout takes any drawing there.
 */
const friend = (who: Who) => character(who, { pose: 'cheer', mood: 'happy' })

/**
 * The circle is 24 across in a square of 38, which leaves a clear margin of 7 on every side.
 */
const dot = (fill: string) => picture(38, 38, drawn(38, 38, `<circle cx="19" cy="19" r="12" fill="${fill}"/>`))

/** The playground's notice board, and what hangs on it. */
export default {
  'pictures/notices/arena.png': poster(
    '一起来闯关！',
    '看看小朋友们怎么玩',
    friend('fox'),
    put(100, 424, 466, 340, board()),
  ),
  'pictures/notices/pet.png': poster(
    '精灵想你啦！',
    '去精灵之家喂喂它吧',
    pet({ mood: 'happy', pose: 'cheer' }),
    at(330, 440, 220, 220, pictogram('red-apple')),
    at(570, 500, 160, 160, pictogram('strawberry')),
  ),
  'pictures/notices/shop.png': poster(
    '商城上新啦！',
    '用星星换新礼物',
    friend('panda'),
    at(330, 430, 230, 230, pictogram('wrapped-gift')),
    at(580, 500, 160, 160, pictogram('star')),
  ),

  [art('board')]: stretching('board', 'white'),
  // Lies over the posters, so that their corners are round.
  [art('frame')]: picture(
    1680,
    890,
    drawn(
      1680,
      890,
      `<path fill-rule="evenodd" fill="${C.paper}" d="M40 46 H1640 V844 H40Z M97 60 H1583 A44 44 0 0 1 1627 104 V786 A44 44 0 0 1 1583 830 H97 A44 44 0 0 1 53 786 V104 A44 44 0 0 1 97 60Z"/>`,
    ),
  ),
  [art('title')]: picture(420, 120, plate('公告栏', 'orange', false)),
  [art('arrow')]: picture(130, 138, disc(arrow(0), 'orange')),
  [art('small_arrow')]: picture(96, 96, disc(arrow(0), 'blue')),
  [art('play')]: picture(150, 150, disc('play-button', 'orange')),
  [art('track')]: picture(60, 44, drawn(60, 44, '<rect width="60" height="44" rx="22" fill="#EEF2F4"/>')),
  [art('ggl_pic_d1')]: dot('#FF9A3C'),
  [art('ggl_pic_d2')]: dot('#CBDCE4'),
} satisfies Recipes
