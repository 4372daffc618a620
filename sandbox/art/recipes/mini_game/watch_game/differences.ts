/*
 * Draws pairs of pictures that differ in three places, with the ring that marks a place and the
 * sounds. Each scene lists what both pictures share and what stands in the three places, while the
 * spots and their scale come from the game's own topics. `scene` draws one side at a time from the
 * same data, so nothing but the things can differ.
 */
import { topics } from '../../../../../src/model/mini_game/watch_game/topics/game_19.ts'
import type { Recipes } from '../../../book.ts'
import { fitted } from '../../../kit/controls/choices.ts'
import { board, put } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { character, type Who } from '../../../kit/figures/characters.ts'
import { oval } from '../../../kit/figures/family/strokes.ts'
import { bush, flowers, pine, tree } from '../../../kit/land/land.ts'
import { meadow, type Season, sky } from '../../../kit/land/scene.ts'
import { clip, skeleton } from '../../../kit/motion/skeleton.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'

/**
 * `things` goes by position: its first pair stands at the topic's first spot, and so on.
 */
interface Scene {
  who: Who
  /**
   * Only the meadow is drawn by it. Trees and bushes have their own looks in `grows` and must be
   * chosen to suit.
   */
  season: Season
  /** What grows there, and where: alike on both. */
  grows: [draw: Drawing, x: number, y: number, width: number, height: number][]
  /** What is in the three places: on the left picture, and on the right one. */
  things: [left: string, right: string][]
}

/**
 * The key serves twice: it names the files, as in `gc19_dlx1.png`, and finds the topic. An empty
 * name leaves the place bare on that side. The two names of a pair must differ, or there would be
 * nothing to find there.
 */
const scenes: Record<string, Scene> = {
  dlx: {
    who: 'bear',
    season: 'spring',
    grows: [
      [tree('blossom'), 180, 130, 190, 247],
      [bush('lime'), -30, 640, 200, 113],
      [flowers('#fff', '#FF8FA3', '#fff'), 190, 710, 130, 72],
    ],
    things: [
      ['red-apple', 'tangerine'],
      ['brown-mushroom', ''],
      ['balloon', 'kite'],
    ],
  },
  cml: {
    who: 'deer',
    season: 'summer',
    grows: [
      [tree('fresh'), 310, 150, 200, 260],
      [bush('deep', '#FF8FA3'), -20, 660, 220, 124],
      [flowers('#B79BFF', '#fff', '#FED836'), 230, 712, 130, 72],
    ],
    things: [
      ['tulip', 'sunflower'],
      ['', 'hedgehog'],
      ['sun', 'rainbow'],
    ],
  },
  pph: {
    who: 'pig',
    season: 'autumn',
    grows: [
      [tree('lime'), 190, 140, 190, 247],
      [bush('lime', '#FF9A3C'), 10, 670, 200, 113],
      [pictogram('maple-leaf'), 320, 710, 60, 60],
    ],
    things: [
      ['wrapped-gift', ''],
      ['owl', 'balloon'],
      ['cloud-with-rain', 'sun'],
    ],
  },
  mmm: {
    who: 'cat',
    season: 'winter',
    grows: [
      [pine(), 190, 150, 170, 238],
      [pine(), 400, 230, 120, 168],
      [pictogram('snowman-without-snow'), 40, 610, 150, 150],
    ],
    things: [
      ['fish', 'mouse'],
      ['bird', 'lady-beetle'],
      ['', 'snowflake'],
    ],
  },
}

/** One of the two; all but the three places is the same. */
function scene(name: string, side: 0 | 1): Drawing {
  // Side 0 takes the left names and is stored in the file ending in 2, side 1 the right names in
  // the one ending in 1.
  const { who, season, grows, things } = scenes[name]
  // Looks for the key after an underscore in the topic's first background name. A scene without
  // such a topic fails here, while the recipes are being loaded.
  const { aniPos, scale } = topics.find(({ trueAnswerBg }) => trueAnswerBg[0].includes(`_${name}`))!
  // A thing is a square with its middle on the spot, hence the half size taken off below. A scale
  // of 2 would give 152, so a spot at x 200 starts the square at 124.
  const size = scale * 76
  return (w, h) =>
    `<clipPath id="page"><rect width="${w}" height="${h}" rx="40"/></clipPath><g clip-path="url(#page)">${layers(
      sky({ clouds: false }),
      meadow({ ground: 430, season, flowers: false }),
      ...grows.map(([draw, ...place]) => at(...place, draw)),
      at(110, 330, 330, 371, fitted(320, 360, character(who, { mood: 'happy' }))),
      ...things.map(([left, right], i) => {
        const [x, y] = aniPos[i]
        const thing = side ? right : left
        return thing ? at(x - size / 2, y - size / 2, size, size, pictogram(thing)) : () => ''
      }),
    )(w, h)}</g>`
}

/** A ring that is drawn round a place. */
const ring = skeleton({
  parts: {
    ring: {
      look: {
        x: -52,
        y: -52,
        width: 104,
        height: 104,
        density: 1.7,
        // The outline is put in by replacing the end of the tag that `oval` returns, so it relies
        // on that ending in `/>`. White 14 wide lies under red 8 wide, which leaves 3 of white on
        // both sides. Radius 44 plus half of 14 is 51, just within the box's 52. The box is
        // centred on 0, so the ring grows from its middle.
        draw: (w, h) =>
          `${oval(w / 2, h / 2, 44, 44, 'none').replace('/>', ' stroke="#fff" stroke-width="14"/>')}${oval(w / 2, h / 2, 44, 44, 'none').replace('/>', ' stroke="#FF6B5E" stroke-width="8"/>')}`,
      },
    },
  },
  clips: { '01': clip(350, { 'ring.scaleX': [0.3, 1.12, 1], 'ring.scaleY': [0.3, 1.12, 1] }) },
})

/** Two pictures that differ in three places. */
export default {
  'watch_game/page/gc19_board.png': picture(1290, 842, put(0, 0, 1290, 842, board())),
  ...Object.fromEntries(
    Object.keys(scenes).flatMap((name): [string, Picture][] => [
      [`watch_game/page/gc19_${name}2.png`, picture(549, 802, scene(name, 0))],
      [`watch_game/page/gc19_${name}1.png`, picture(549, 802, scene(name, 1))],
    ]),
  ),
  'watch_game/spine/gk_19.sk': ring,
  'watch_game/music/gc19.wav': voice('两幅图有三个地方不一样。找到了就点一点，再按绿色的按钮。'),
  'watch_game/music/gc19_draw.wav': sounds.pop(),
} satisfies Recipes
