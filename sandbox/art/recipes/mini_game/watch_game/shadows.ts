/*
 * Gathers the pictures, skeletons and sounds of a game in which a shadow on a screen has to be
 * matched with its owner. `friends` become the pictures to drag, shown in full colour. In the
 * skeleton `01.sk` the deer and the bear are there twice, once through `shadowOf` and once plain,
 * and `shown` makes four clips for each that bring up one of the two. These clips write the alpha
 * of the part they show and rely on the others resting at 0.
 */
import type { Recipes } from '../../../book.ts'
import { fitted } from '../../../kit/controls/choices.ts'
import type { Drawing } from '../../../kit/drawing.ts'
import { character, type Who } from '../../../kit/figures/characters.ts'
import { drawn } from '../../../kit/land/land.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { type Clip, clip, type Moves, type Part, skeleton } from '../../../kit/motion/skeleton.ts'
import { coarse, type Picture, picture } from '../../../kit/picture.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'
import { words } from '../../../kit/words.ts'

/** Who can be chosen. Their outlines can't be mixed up. */
const friends: Record<string, Who> = {
  pph: 'pig',
  cml: 'deer',
  mm: 'cat',
  dlx: 'bear',
  lls: 'elephant',
  cwhm: 'rabbit',
}

/** All in one dark colour. */
const shadowOf =
  (draw: Drawing): Drawing =>
  (w, h) =>
    `<defs><filter id="dark"><feColorMatrix values="0 0 0 0 .27  0 0 0 0 .33  0 0 0 0 .5  0 0 0 1 0"/></filter></defs><g filter="url(#dark)">${draw(w, h)}</g>`

/**
 * Shared by a friend and its shadow, so that the coloured figure covers the same place as the dark
 * one when clip 3 follows.
 */
const SIZE = { width: 400, height: 450 }
/**
 * The box reaches from -200 to 200 across and from -430 to 20 down, so the part's origin lies in
 * the middle of its width, 20 above the lower edge. Alpha 0 keeps the part hidden until a clip
 * raises it.
 */
const on = (draw: Drawing): Part => ({ alpha: 0, look: { x: -200, y: -430, ...SIZE, draw } })

/** A friend on the screen: comes as a shadow (1), stays one (4), is known (3), and is glad (2). */
function shown(name: string): Record<string, Clip> {
  // These names have to match the keys under `parts` in `01.sk`: `shown('lu')` moves `luShadow`
  // and `lu`. A new friend needs both parts there.
  const [shadow, friend] = [`${name}Shadow`, name]
  // Gives both axes the same sizes, so the figure keeps its proportions. The shadow goes from 0
  // past full size to 1.1 and settles at 1; ending at 1 lets a clip without scale tracks follow
  // without a jump.
  const grow = (part: string, ...sizes: number[]): Moves => ({ [`${part}.scaleX`]: sizes, [`${part}.scaleY`]: sizes })
  return {
    [`${name}1`]: clip(1400, { [`${shadow}.alpha`]: [1, 1], ...grow(shadow, 0, 1.1, 0.94, 1.04, 1) }),
    [`${name}4`]: clip(600, { [`${shadow}.alpha`]: [1, 1], [`${shadow}.rotation`]: [0, 2, -2, 0] }),
    [`${name}3`]: clip(600, { [`${friend}.alpha`]: [1, 1], ...grow(friend, 0.8, 1.1, 1) }),
    [`${name}2`]: clip(1100, { [`${friend}.alpha`]: [1, 1], [`${friend}.y`]: [0, -50, 0, -50, 0] }),
  }
}

/**
 * Moved by the clip `lu6`. Its box is centred on the part's origin, so the mark tilts about its
 * own middle.
 */
const question: Drawing = words('?', { size: 300, fill: '#FF9A3C', outline: '#EF713A' })

/** A white cloth between two posts, lit from behind. */
const screen: Drawing = drawn(
  740,
  750,
  '<defs><radialGradient id="lit"><stop stop-color="#FFFDF0"/><stop offset="1" stop-color="#FFE9B0"/></radialGradient></defs><path d="M40 60 V736 M700 60 V736" stroke="#A5694F" stroke-width="30" stroke-linecap="round"/><rect x="36" y="60" width="668" height="620" rx="26" fill="#F3B21B"/><rect x="44" y="60" width="652" height="608" rx="20" fill="url(#lit)"/><path d="M20 44 H720" stroke="#A5694F" stroke-width="32" stroke-linecap="round"/><path d="M50 60 C90 130 150 130 190 60 C230 130 290 130 330 60 C370 130 410 130 450 60 C490 130 550 130 590 60 C620 130 670 130 690 60Z" fill="#FF6B5E"/>',
)

/** Somebody's shadow is on a screen. */
export default {
  'watch_game/page/gc1_pic_bj.png': coarse(0.75, picture(2048, 1536, lawn(820, ['lime', 'fresh']))),
  'watch_game/page/gc1_screen.png': picture(740, 750, screen),
  ...Object.fromEntries(
    Object.entries(friends).map(([name, who]): [string, Picture] => [
      `watch_game/page/gc1_pic_${name}.png`,
      picture(260, 292, fitted(320, 360, character(who))),
    ]),
  ),
  'watch_game/spine/01.sk': skeleton({
    parts: {
      luShadow: on(shadowOf(character('deer'))),
      lu: on(character('deer', { mood: 'happy' })),
      xiongShadow: on(shadowOf(character('bear'))),
      xiong: on(character('bear', { mood: 'happy' })),
      question: { y: -210, alpha: 0, look: { x: -150, y: -180, width: 300, height: 360, draw: question } },
    },
    clips: {
      ...shown('lu'),
      ...shown('xiong'),
      lu6: clip(900, { 'question.alpha': [1, 1], 'question.rotation': [0, -14, 14, -10, 10, 0] }),
    },
  }),
  'watch_game/spine/012.sk': puppet('fox', { height: 260 }),
  'watch_game/music/gc1.wav': voice('这是谁的影子？把他拖到影子上，再按绿色的按钮。'),
  'watch_game/music/gc1_laba.wav': sounds.open(),
} satisfies Recipes
