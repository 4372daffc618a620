/*
 * Draws a camp in the woods in two sizes, along with the buttons, marks and spoken welcome that go
 * with it. The scene takes the height of its ground as a number, 1500 for the tall picture and 980
 * for the low one, and places trees, tents and bear upwards from there. Sky and hills are
 * fractions of the picture instead, so they stretch with it.
 */
import type { Recipes } from '../../book.ts'
import { badge, disc, stretching } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { camp as tents } from '../../kit/land/buildings.ts'
import { pine, tree } from '../../kit/land/land.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { arrow, cloud, mark } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'

/**
 * Covers the pictures only; the welcome has its full path written out. With a ground of 1500 the
 * tents stand from 1080 to 1380 and the bear from 1170 to 1460, and the bear is painted last, in
 * front.
 */
const page = (name: string) => `game_res/review_class/base_camp/${name}.png`

/** A camp in the woods, late in the afternoon. Its middle lies behind the list. */
const woods = (low: number): Drawing[] => [
  (w, h) =>
    `<defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#7FD0FF"/><stop offset="1" stop-color="#FFF0C9"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#dusk)"/><path d="M0 ${h * 0.46} Q${w * 0.25} ${h * 0.34} ${w * 0.5} ${h * 0.44} T${w} ${h * 0.4} V${h} H0Z" fill="#C9EE9C"/><path d="M0 ${h * 0.6} Q${w * 0.3} ${h * 0.5} ${w * 0.62} ${h * 0.6} T${w} ${h * 0.56} V${h} H0Z" fill="#A5E36B"/><path d="M0 ${h * 0.82} Q${w * 0.4} ${h * 0.74} ${w} ${h * 0.84} V${h} H0Z" fill="#6CC84A"/>`,
  at(300, 60, 200, 126, cloud(0.8)),
  at(1480, 90, 230, 144, cloud(0.8)),
  ...[20, 190, 1640, 1790].map((x, i) => at(x, low - 620 + (i % 2) * 60, 210, 420, i % 2 ? tree() : pine())),
  at(1640, low - 420, 340, 300, tents),
  at(40, low - 330, 220, 290, character('bear', { pose: 'wave', mood: 'happy' })),
]

/** The camp where units are reviewed. */
export default {
  [page('bg')]: picture(2048, 1536, ...woods(1500)),
  [page('bgpc')]: picture(1920, 1000, ...woods(980)),
  [page('board')]: stretching('board', 'green'),
  [page('img_9')]: picture(420, 420, at(60, 60, 300, 300, pictogram('camping'))),
  [page('done')]: picture(110, 110, mark(true)),
  [page('star')]: picture(80, 80, pictogram('star')),
  [page('red')]: picture(64, 64, badge('red')),
  [page('back')]: picture(150, 150, disc(arrow(180), 'blue')),
  [page('video')]: picture(150, 150, disc('television')),
  'game_res/review_class/sound/ns1.wav': voice('欢迎来到复习营地，选一课来复习吧！'),
} satisfies Recipes
