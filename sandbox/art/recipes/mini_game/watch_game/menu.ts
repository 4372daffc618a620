/*
 * Draws the screen on which levels are picked: a wide landscape, a separate hill to lay over it,
 * and the boards and stars of the levels. The landscape is painted from back to front, so each
 * hiding friend must come before its bush: the rabbit reaches down to 841 and its bush begins at
 * 730, which covers the legs. Open and locked boards have equal sizes, as do full and empty stars,
 * so either can take the other's place. The shine is 296 by 316 behind a board of 236 by 256,
 * which leaves 30 of light on every side.
 */
import type { Recipes } from '../../../book.ts'
import { board, disc, put, row } from '../../../kit/controls/controls.ts'
import { plate } from '../../../kit/controls/hud.ts'
import { at, type Drawing, grey } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { bush, fence, flowers, pine, tree } from '../../../kit/land/land.ts'
import { meadow, sky } from '../../../kit/land/scene.ts'
import { moving } from '../../../kit/motion/moving.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { arrow, cloud } from '../../../kit/shapes.ts'
import { music } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'

/**
 * For PNG files only; the background is a JPG, so its path is written out in the export.
 */
const main = (name: string) => `watch_game/main/${name}.png`

/** The next level shines: a soft light behind its board. */
const shine: Drawing = (w, h) =>
  `<defs><radialGradient id="shine"><stop offset=".55" stop-color="#FFF3A8"/><stop offset="1" stop-color="#FFF3A8" stop-opacity="0"/></radialGradient></defs><ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#shine)"/>`

/**
 * The empty partner of the star in `xin`. `grey` takes a drawing and gives one back, so the result
 * is called at once with the same width and height. At 58 the star gets a size of about 18.6 round
 * the point 29, 29, a little smaller than the full one, which has 20.
 */
const pale: Drawing = (w, h) => grey(() => star(w / 2, h / 2, w * 0.32))(w, h)

/** A hill before all else, on which the levels stand. */
const hill: Drawing = (w, h) =>
  `<defs><linearGradient id="hill" x2="0" y2="1"><stop stop-color="#A5E36B"/><stop offset="1" stop-color="#6CC84A"/></linearGradient></defs><path d="M0 76 Q${w * 0.25} 0 ${w * 0.5} 40 T${w} 56 V${h} H0Z" fill="#C6F08F"/><path d="M0 88 Q${w * 0.25} 12 ${w * 0.5} 52 T${w} 68 V${h} H0Z" fill="url(#hill)"/>`

/** Where the levels of the watch games are chosen. */
export default {
  'watch_game/main/bg.jpg': picture(
    2048,
    1536,
    sky({ clouds: false }),
    at(160, 300, 300, 188, cloud(0.8)),
    at(1560, 260, 340, 213, cloud(0.75)),
    at(980, 200, 220, 138, cloud(0.5)),
    meadow({ ground: 860, flowers: false }),
    at(40, 500, 200, 260, tree('deep')),
    at(1800, 470, 230, 299, tree()),
    at(1690, 590, 120, 168, pine()),
    at(250, 620, 120, 168, pine()),
    at(1380, 700, 420, 70, fence),
    // Friends who hide, and one who looks for them.
    at(390, 560, 250, 281, character('rabbit', { mood: 'happy' })),
    at(330, 730, 330, 186, bush('fresh', '#FF8FA3')),
    at(1290, 580, 240, 270, character('hamster', { mood: 'laughing' })),
    at(1240, 750, 320, 180, bush('lime')),
    at(800, 400, 420, 473, character('fox', { pose: 'point', mood: 'happy' })),
    at(1640, 800, 240, 135, bush('deep', '#FFF1DA')),
    at(80, 860, 150, 84, flowers('#fff', '#FF8FA3', '#fff')),
    at(700, 960, 150, 84, flowers('#FF8FA3', '#fff', '#B79BFF')),
    at(1150, 930, 150, 84, flowers('#fff', '#B79BFF', '#fff')),
  ),
  [main('mask')]: picture(2048, 500, hill),
  [main('topic')]: picture(440, 130, plate('找一找', 'green', false)),
  [main('left')]: picture(130, 136, disc(arrow(180), 'blue')),
  [main('level_open')]: picture(236, 256, board('orange', '#FFF6E0')),
  [main('level_lock')]: picture(236, 256, board(), at(63, 60, 110, 110, grey(pictogram('locked')))),
  [main('board')]: picture(200, 70, put(4, 4, 192, 60, row('orange'))),
  [main('board_lock')]: picture(200, 70, put(4, 4, 192, 60, row())),
  [main('xin')]: picture(58, 58, () => star(29, 28, 20)),
  [main('kongxin')]: picture(58, 58, pale),
  'watch_game/spine/xh.sk': moving(296, 316, shine, ['pulse']),
  'watch_game/music/bgm.mp3': music(5, 0.36),
} satisfies Recipes
