/*
 * Draws the task board's pictures and maps them, with a star burst, a fox puppet and four spoken
 * lines, to the paths they are stored under. Most entries combine ready parts of the kit, while
 * the book, the side tabs and the gift are drawn by helpers here. Pictures get their path through
 * `page`; the spine and music entries write theirs out in full.
 */
import type { Recipes } from '../../book.ts'
import { board, button, row, stretchingAs, tag } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { burst } from '../../kit/motion/moving.ts'
import { puppet } from '../../kit/motion/puppet.ts'
import { paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, mark } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'

/**
 * Fits only png files in this one folder: `page('book')` gives `game_res/game_task/page/book.png`.
 */
const page = (name: string) => `game_res/game_task/page/${name}.png`
/**
 * One drawing used for the large star, the corner of the open gift and the burst, so a change here
 * shows in all three.
 */
const star = pictogram('star')

/** An open book with a spine in its middle. */
const book: Drawing = (w, h) => {
  // Half the width less 46 leaves room for the cover and the spine. At 1800 by 1180 a leaf is 854
  // wide and 1096 high, and ends 50 above the bottom.
  const leaf = (x: number, fill: string) =>
    `<rect x="${x}" y="34" width="${w / 2 - 46}" height="${h - 84}" rx="44" fill="${fill}"/>`
  // Order matters, as later shapes cover earlier ones. The front cover is 16 shorter than the dark
  // one, which shows as an edge below. Each side has two leaves 6 pixels apart: on the left they
  // start at 34 and 40, on the right they end at 1766 and 1760, so the darker one peeps out at the
  // outer side. The spine comes last and hides the gap in the middle, from 880 to 920.
  return `<rect width="${w}" height="${h}" rx="70" fill="#B8632F"/><rect width="${w}" height="${h - 16}" rx="70" fill="#E08B4A"/>${leaf(34, '#FFF3DA')}${leaf(w / 2 + 12, '#FFF3DA')}${leaf(40, '#FFFBF0')}${leaf(w / 2 + 6, '#FFFBF0')}<rect x="${w / 2 - 20}" y="24" width="40" height="${h - 64}" rx="20" fill="#F1D5A8"/>`
}

/**
 * Square on the left and rounded by 36 on the right. The unselected tab in the export has the same
 * 96 by 230 canvas but stops 10 pixels short, so a selected one sticks out without its picture
 * changing size.
 */
const tab = (colour: 'orange' | 'red' | 'green') =>
  picture(
    96,
    230,
    (w, h) =>
      `<path d="M0 0 H${w - 36} A36 36 0 0 1 ${w} 36 V${h - 36} A36 36 0 0 1 ${w - 36} ${h} H0Z" fill="${paints[colour].face}"/>`,
  )

/**
 * Both states have the same canvas and the gift in the same spot, so changing one for the other
 * doesn't make it jump. The glow comes before the gift to lie behind it, and the star after it to
 * lie on top. An empty string draws nothing for the closed state.
 */
const chest = (open: boolean) =>
  picture(
    130,
    130,
    open ? (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="#FFE27A" opacity=".8"/>` : () => '',
    at(15, 15, 100, 100, pictogram('wrapped-gift')),
    open ? at(84, 0, 46, 46, star) : () => '',
  )

/** The board of tasks. */
export default {
  [page('book')]: picture(1800, 1180, book),
  [page('sum')]: stretchingAs(board('yellow')),
  [page('strip')]: picture(430, 150, row('orange')),
  [page('plate')]: picture(190, 190, row()),
  [page('renwu_pic_star_board')]: picture(120, 120, row('orange')),
  [page('renwu_pic_star_board_none')]: picture(
    192,
    218,
    (w, h) =>
      `<rect x="6" y="6" width="${w - 12}" height="${h - 12}" rx="36" fill="#FFF3DA" stroke="#E9C893" stroke-width="6" stroke-dasharray="18 14" stroke-linecap="round"/>`,
  ),
  [page('renwu_pic_star_large')]: picture(110, 110, star),
  [page('renwu_pic_yuiwancheng')]: picture(90, 90, mark(true)),
  [page('renwu_pic_fudai')]: picture(150, 150, pictogram('money-bag')),
  [page('renwu_pic_zwrw')]: picture(
    420,
    420,
    at(60, 0, 300, 300, pictogram('beach-with-umbrella')),
    at(60, 320, 300, 90, tag('暂无任务', 'green')),
  ),
  [page('renwu_pic_renwu_board')]: picture(120, 120, row()),
  [page('renwu_btn_push')]: picture(110, 110, button('orange'), at(26, 20, 58, 58, arrow(180))),
  [page('renwu_pic_jindu_w')]: picture(60, 34, area('#DCE9EF', 17)),
  [page('renwu_pic_jindu_g')]: picture(50, 28, area(paints.green.face, 14)),
  [page('renwu_pic_baoxiang_2')]: chest(false),
  [page('hjbfxk_pic_bxdk')]: chest(true),
  [page('renwu_btn_tap_1_02')]: tab('orange'),
  [page('renwu_btn_tap_2_02')]: tab('red'),
  [page('renwu_btn_tap_3_02')]: tab('green'),
  [page('renwu_btn_tap_weixuanzhong')]: picture(
    96,
    230,
    (w, h) =>
      `<path d="M0 0 H${w - 46} A36 36 0 0 1 ${w - 10} 36 V${h - 36} A36 36 0 0 1 ${w - 46} ${h} H0Z" fill="#FFE9C8"/>`,
  ),
  [page('renwu_icon_fuxi')]: picture(126, 126, pictogram('books')),
  [page('renwu_icon_yuxi')]: picture(230, 230, pictogram('open-book')),
  [page('jsqje_pic_shouzhi')]: picture(150, 150, pictogram('backhand-index-pointing-up')),
  'game_res/game_task/spine/renwu.sk': burst(star, { count: 6, reach: 110, size: 44 }),
  'game_res/game_task/spine/task_deer.sk': puppet('fox', {
    clips: { task_deer_idle: 'idle', task_deer_jiangli: 'cheer', task_deer_naotou: 'think' },
    height: 320,
  }),
  'game_res/game_task/music/Task_Voice1.wav': voice('加到计划里啦！'),
  'game_res/game_task/music/Task_Voice2.wav': voice('看一看这个任务。'),
  'game_res/game_task/music/Task_Voice4.wav': voice('这是你的计划。'),
  'game_res/game_task/music/Task_Voice5.wav': voice('今天想做什么呢？选一选吧！'),
} satisfies Recipes
