/*
 * Maps output paths to the recipes for the PK hub: the arena behind it, the gates to the games,
 * the rankings, the ticket and week windows, the companion and the sounds. Small drawings are
 * prepared first, because the table at the end is built as soon as the module loads and uses them
 * at once. The gates for sudoku, counting and memory are put together from tiles, while the glows,
 * bulbs and rays are written as SVG that fits itself to the size it is given.
 */
import type { Recipes } from '../../../book.ts'
import { badge, board, disc, put, tile } from '../../../kit/controls/controls.ts'
import { plate } from '../../../kit/controls/hud.ts'
import { sign } from '../../../kit/controls/signs.ts'
import { at, type Drawing, grey, layers } from '../../../kit/drawing.ts'
import { podium } from '../../../kit/figures/podium.ts'
import { booth, bunting, floor, frontRow, gate, lens, opening, stands } from '../../../kit/land/arena.ts'
import { sky } from '../../../kit/land/scene.ts'
import { moving } from '../../../kit/motion/moving.ts'
import { clip } from '../../../kit/motion/skeleton.ts'
import { paints } from '../../../kit/palette.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, numbered, picture } from '../../../kit/picture.ts'
import { arrow, bubble, cloud } from '../../../kit/shapes.ts'
import { music, voice } from '../../../kit/sound/sounds.ts'
import { star } from '../../../kit/star.ts'
import { words } from '../../../kit/words.ts'

/**
 * Adds the .png itself, so skeletons, sounds, the .jpg and whatever lies outside this folder are
 * written with their full path.
 */
const page = (name: string) => `game_res/start_pk/page/${name}.png`

/**
 * The five gate pictures, the opening one included, share this size. As const makes it a tuple,
 * without which the compiler would not let it be spread into the width and height of picture.
 */
const GATE = [400, 480] as const

/**
 * Indexed by the digit itself, so the first entry is only a filler that puts 1 on its own colour.
 * There are colours up to 3; a larger digit needs another entry.
 */
const ink = ['', '#F0577B', '#2E8FE0', '#27A85C']
/**
 * A number becomes a tile with the digit in its own colour, and a drawing becomes the icon of a
 * yellow tile. The counting gate uses both for 3 + 2, at x = 54, 152 and 250: steps of 98 leave 2
 * pixels between tiles of 96.
 */
const block = (x: number, y: number, text: number | Drawing, size = 96) =>
  at(
    x,
    y,
    size,
    size,
    typeof text === 'number' ? tile(text, { fill: ink[text] }) : tile('', { icon: text, colour: 'yellow' }),
  )

/**
 * Read in rows of three: 1 2 _, _ _ 1, 3 _ 2. A 0 stands for an empty cell. No digit comes twice
 * in a row or a column, which a change should keep, as this is a picture of a sudoku.
 */
const sudoku = [1, 2, 0, 0, 0, 1, 3, 0, 2].map((digit, i) => {
  // The remainder gives the column and the quotient the row. For i = 5 that is column 2 and row 1,
  // so x = 86 + 154 = 240 and y = 64 + 77 = 141. Steps of 77 leave 2 pixels between tiles of 75.
  const [x, y] = [86 + (i % 3) * 77, 64 + Math.floor(i / 3) * 77]
  // 0 is falsy, so it takes the other branch and becomes a plain blue square. That square is 66
  // wide and set in by 4 and 3, which keeps it near the middle of the 75 a tile would fill.
  return digit
    ? block(x, y, digit, 75)
    : at(x + 4, y + 3, 66, 66, (w) => `<rect width="${w}" height="${w}" rx="18" fill="#A9D9FB"/>`)
})

/** Two of each card, as in a game of pairs. */
const pairs = ['strawberry', 'rocket', 'rocket', 'strawberry'].map((name, i) =>
  at(92 + (i % 2) * 116, 80 + Math.floor(i / 2) * 112, 104, 104, tile('', { icon: name })),
)

/** An activity's button: round, with its name below. */
const activity = (icon: string, name: string, colour: 'purple' | 'red') =>
  picture(200, 200, at(25, 0, 150, 158, disc(icon, colour)), at(4, 136, 192, 62, plate(name, colour, false)))

/**
 * The light falls from full in the middle to .6 halfway and nothing at the rim, so no edge shows.
 * The gradient is found by its id, so a picture that holds this drawing must not use the same id
 * for something else.
 */
const halo: Drawing = (w, h) =>
  `<defs><radialGradient id="halo"><stop stop-color="#FFF6B8"/><stop offset=".5" stop-color="#FFF6B8" stop-opacity=".6"/><stop offset="1" stop-color="#FFF6B8" stop-opacity="0"/></radialGradient></defs><ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#halo)"/>`

/** Bulbs all along a pill. */
const bulbs: Drawing = (w, h) =>
  Array.from({ length: 15 }, (_, i) => {
    // Fifteen bulbs have 14 gaps between them, so the 14 must change along with the length. At a
    // width of 520 the step is 420 / 14 = 30, and the bulbs run from 50 to 470.
    const x = 50 + (i * (w - 100)) / 14
    // One bulb near the top edge and one near the bottom. The glow has a radius of 14, the same as
    // the distance to the edge, so it just touches the edge and is not cut. Each step returns a
    // pair, which is why the result is flattened: joining nested arrays would put commas into the
    // SVG.
    return [14, h - 14].map(
      (y) =>
        `<circle cx="${x}" cy="${y}" r="9" fill="#FFF6B8"/><circle cx="${x}" cy="${y}" r="14" fill="#FFF6B8" opacity=".4"/>`,
    )
  })
    .flat()
    .join('')

/** A band of light, soft along its sides. */
const beam: Drawing = (w, h) =>
  `<defs><linearGradient id="beam"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#beam)"/>`

/**
 * Pairs of clip name and movement, ready for Object.fromEntries in the companion's clips. All
 * three names play the same talking.
 */
const spoken = ['speak', 'pk_ui_dianji', 'pk_ui_down'].map((name) => [name, 'talk'])

/** The hub of the matches, its rankings and its windows. */
export default {
  'game_res/start_pk/arena.jpg': picture(
    2048,
    1536,
    sky({ clouds: false }),
    at(300, 30, 220, 138, cloud(0.7)),
    at(1400, 60, 250, 156, cloud(0.7)),
    stands,
    floor,
    frontRow,
    bunting(236, 34, 640, 44, ['red', 'yellow', 'blue', 'green', 'pink', 'purple']),
    bunting(880, 34, 640, 44, ['yellow', 'blue', 'pink', 'green', 'red', 'purple']),
  ),
  [page('title')]: picture(480, 116, plate('PK竞技场', 'red', false)),
  [page('gate_sudoku')]: picture(...GATE, gate('blue', '数独', ...sudoku)),
  [page('gate_watch')]: picture(...GATE, gate('green', '观察', at(76, 62, 254, 263, lens))),
  [page('gate_count')]: picture(
    ...GATE,
    gate(
      'orange',
      '计算',
      at(142, 66, 116, 116, pictogram('abacus')),
      block(54, 200, 3),
      block(152, 200, sign('+', '#fff')),
      block(250, 200, 2),
    ),
  ),
  // Not open yet
  [page('gate_memory')]: picture(
    ...GATE,
    gate('grey', '记忆', grey(layers(...pairs)), at(270, 226, 90, 90, pictogram('locked'))),
  ),
  [page('gate_opening')]: picture(...GATE, opening),
  [page('beam')]: picture(110, 800, beam),
  [page('halo')]: picture(420, 420, halo),
  [page('led')]: picture(520, 160, bulbs),
  [page('booth')]: picture(320, 350, booth),
  [page('count')]: picture(330, 110, board()),
  [page('ticket')]: picture(84, 84, pictogram('admission-tickets')),
  [page('star')]: picture(84, 84, pictogram('star')),
  [page('plus')]: picture(110, 116, disc(sign('+', '#fff'), 'green')),
  [page('podium_green')]: picture(344, 124, podium('green')),
  [page('podium_yellow')]: picture(344, 124, podium('yellow')),
  [page('cup')]: picture(240, 250, pictogram('trophy'), () => star(120, 80, 24)),
  [page('rankings')]: picture(220, 92, plate('排行榜', 'orange', false)),
  [page('talk')]: picture(350, 140, bubble('来比一比吧！', { tip: 0.1 })),
  [page('back')]: picture(150, 156, disc(arrow(180), 'blue')),
  [page('rules')]: picture(140, 146, disc('open-book')),
  [page('btn_upgrade')]: activity('graduation-cap', '升学挑战', 'purple'),
  [page('btn_king')]: activity('crown', '数独大赛', 'red'),
  [page('reward_digits')]: glyphs(80, 120, '0123456789', { fill: '#fff', outline: paints.orange.edge }),

  // Rankings
  ...numbered('game_res/start_pk/page/pk_pic_#.png', 1, 3, (n) =>
    picture(57, 57, pictogram(['1st-place-medal', '2nd-place-medal', '3rd-place-medal'][n - 1])),
  ),
  [page('pk_pic_xx04')]: picture(60, 60, () => star(30, 29, 20)),
  [page('pk_pic_sj')]: picture(
    360,
    400,
    at(10, 260, 340, 124, podium('yellow')),
    at(80, 40, 200, 250, pictogram('trophy')),
    at(0, 0, 360, 70, words('还没有人上榜', { size: 46 })),
  ),
  [page('vscroll')]: picture(16, 120, (w, h) => `<rect width="${w}" height="${h}" rx="8" fill="#DCEAF1"/>`),
  [page('x')]: picture(16, 60, (w, h) => `<rect width="${w}" height="${h}" rx="8" fill="${paints.blue.face}"/>`),
  [page('stripe')]: picture(62, 61, (w, h) => `<rect width="${w}" height="${h}" rx="26" fill="#EAF6FD"/>`),
  'game_res/start_pk/spine/qingli_phb.sk': livingPet({ size: 190, clips: { speak: 'talk' } }),
  'game_res/start_pk/bgsound/rank.wav': voice('加油！争取更好的名次！'),

  // The companion of the arena, which also shows the way in the playground
  'game_res/start_pk/spine/pk_ui.sk': livingPet({
    size: 268,
    clips: {
      in: clip(600, { 'all.scaleX': [0, 1.1, 0.96, 1], 'all.scaleY': [0, 1.15, 0.95, 1] }),
      pk_ui_idle: 'greet',
      pk_ui_beng: 'hop',
      ...Object.fromEntries(spoken),
    },
  }),
  'game_res/start_pk/bgsound/theatermusic.mp3': music(2, 0.4),

  // A ticket for stars, and last week's stars
  'game_res/start_pk/startimg/exchange.png': picture(
    720,
    240,
    put(12, 12, 280, 206, badge('white')),
    at(50, 50, 120, 120, pictogram('star')),
    at(160, 60, 110, 100, words('10', { size: 92 })),
    at(310, 64, 100, 100, arrow(0, paints.green.face)),
    put(428, 12, 280, 206, badge('white')),
    at(488, 34, 160, 160, pictogram('admission-tickets')),
  ),
  'game_res/start_pk/startimg/week_star.png': picture(220, 220, () => star(110, 106, 76)),
  'game_res/start_pk/startimg/week_digits.png': glyphs(100, 150, '0123456789', {
    fill: '#fff',
    outline: paints.orange.edge,
  }),
  'game_res/start_pk/startimg/week_cup.png': picture(150, 150, pictogram('trophy')),
  'game_res/start_pk/startimg/tc_font_sdtc.png': picture(480, 100, words('数独天才', { size: 80 })),
  'game_res/start_pk/startimg/tc_font_jsdr.png': picture(480, 100, words('运算达人', { size: 80 })),
  'game_res/start_pk/startimg/week_none.png': picture(640, 100, words('上周没有上榜，这周再加油！', { size: 48 })),

  // A cup for a solved board
  'game_res/game_public/spine/star.sk': moving(160, 160, () => star(80, 78, 54), ['flash'], { star2: 'flash' }),
  'new_sudoku/config_share/sudu_pic_jiangbei_big.png': picture(248, 248, pictogram('trophy')),
  ...Object.fromEntries(
    ['guang-04', 'guang-05', 'guang05'].map((name, i) => [
      `game_res/game_public/page/${name}.png`,
      picture(260, 260, rays(['#FFF3A8', '#FFE06B', '#FFFFFF'][i], 8)),
    ]),
  ),
} satisfies Recipes

/**
 * Has to stay a function declaration: the table above calls it while the module loads, when a
 * const down here would not be set yet.
 */
function rays(fill: string, count: number): Drawing {
  // The size is known only when the picture is drawn, so the colour and the number of rays are
  // kept until then.
  return (w, h) => {
    // A thin triangle from the centre to a 28 wide end just below the top edge, turned about the
    // centre. At 260 by 260 it goes from (130, 130) to (116, 4) and (144, 4); with 8 rays, i = 2
    // turns it by 90 degrees to point right. The length comes from the height alone, so in a
    // narrow picture the side rays would be cut off.
    const ray = (i: number) =>
      `<path d="M${w / 2} ${h / 2} L${w / 2 - 14} 4 H${w / 2 + 14}Z" transform="rotate(${(i * 360) / count} ${w / 2} ${h / 2})" fill="${fill}" opacity=".55"/>`
    // Eight rays stand 45 degrees apart and each is about 13 wide, so there is open space between
    // them.
    return Array.from({ length: count }, (_, i) => ray(i)).join('')
  }
}
