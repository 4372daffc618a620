/*
 * Builds the pictures, digit strips, spoken questions and companion animation of the calculation
 * arena, keyed by output path. Lists near the top are turned into entries by `map` or `flatMap`,
 * and `Object.fromEntries` spreads them into the exported table, where single pictures are added
 * by hand. In several lists the position of an item decides its file number, so their order is
 * part of the result. The backgrounds are put together while the module loads, which is why
 * `room`, `view` and `chalk` must be defined before `scenes`.
 */
import type { Recipes } from '../../../book.ts'
import { button, disc, put } from '../../../kit/controls/controls.ts'
import { sign } from '../../../kit/controls/signs.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { drawn, flowers, tree } from '../../../kit/land/land.ts'
import { paints } from '../../../kit/palette.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pet } from '../../../kit/pet/pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, numbered, picture } from '../../../kit/picture.ts'
import { area, arrow, cloud, mark } from '../../../kit/shapes.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { words } from '../../../kit/words.ts'

/**
 * Leaves the extension to the caller, because this folder gets both `.png` and `.jpg` files.
 */
const own = (name: string) => `game_res/game_calculate/pages/${name}`
/**
 * Adds `.png` itself, unlike `own`; passing a name with its extension would double it.
 */
const common = (name: string) => `game_res/game_public/page/${name}.png`

/** Things to count: each is known at a glance, also when it is small. */
const foods = {
  caomei: 'strawberry',
  baozi: 'dumpling',
  boluo: 'pineapple',
  hanbao: 'hamburger',
  huacai: 'broccoli',
  huluobo: 'carrot',
  mifan: 'cooked-rice',
  nangua: 'jack-o-lantern',
  niupai: 'cut-of-meat',
  pangxie: 'crab',
  pingguo: 'red-apple',
  pisha: 'pizza',
  qiezi: 'eggplant',
  sela: 'green-salad',
  shui: 'droplet',
  tianfuluo: 'fried-shrimp',
  xiangjiao: 'banana',
  yangcong: 'onion',
}

/** The third green one's name says plus, and it is a minus. */
const signs = {
  '+': {
    'jsdr_cz_icon_jiahao1.png': 'blue',
    'jsdr_fh_jiahaohuang.png': 'yellow',
    'jsdr_cz_fh_jiahao.png': 'orange',
    'jsdr_kz_fh_jiahao.png': 'purple',
    'jsdr_icon_jia.png': 'orange',
    'jsdr_fh_jiahaolv-1.png': 'green',
  },
  '-': {
    'jsdr_cz_icon_jianhao1.png': 'blue',
    'jsdr_fh_jianhaolan.png': 'blue',
    'jsdr_cz_fh_jianhao.png': 'orange',
    'jsdr_kz_fh_jianhao.png': 'purple',
    'jsdr_icon_jian.png': 'orange',
    'jsdr_fh_jiahaolv.png': 'green',
  },
} as const

/**
 * The outer key decides what is drawn, and the file name has no say in it. So
 * `jsdr_fh_jiahaolv.png`, listed under `-`, becomes a green minus, while `jsdr_fh_jiahaolv-1.png`
 * becomes a green plus. `as const` on `signs` keeps the colours as literal names that can index
 * `paints`.
 */
const signPictures = Object.entries(signs).flatMap(([character, all]) =>
  Object.entries(all).map(([name, colour]) => [own(name), picture(96, 96, sign(character, paints[colour].edge))]),
)

/**
 * The position here sets both the number printed on the title and the number in its file name, so
 * a topic put in the middle renumbers all that follow.
 */
const TOPICS = ['10以内的数', '10以内加减法', '20以内加减法', '20以内进位加法', '20以内退位减法']
/**
 * These continue the count after the five above: the first is printed as 6 and saved as
 * `jsdr_nd_zt7.png`, the last is printed as 9 and saved as `jsdr_nd_zt10.png`. File number 2 is
 * skipped, since index 0 gives 1 and index 1 gives 3.
 */
const MORE_TOPICS = ['认识大数', '两位数计算', '竖式加法', '竖式减法']
/** The second level's title is the third picture. */
const titles = [...TOPICS, ...MORE_TOPICS].map((topic, i) => [
  common(`jsdr_nd_zt${i ? i + 2 : 1}`),
  picture(
    620,
    120,
    at(4, 8, 104, 104, area('#fff', 52)),
    at(4, 8, 104, 104, words(i + 1, { fill: '#36515B', size: 78 })),
    at(126, 0, 490, 120, words(topic, { fill: '#fff', outline: '#36515B', size: 56, align: 'left' })),
  ),
])

/**
 * The colour's index is the file number, counted from zero: grey is `jsdr_nd0.png` and pink is
 * `jsdr_nd5.png`. Reordering the colours changes which board gets which colour.
 */
const boards = (['grey', 'green', 'blue', 'orange', 'purple', 'pink'] as const).map((colour, i) => [
  common(`jsdr_nd${i}`),
  picture(1000, 160, button(colour)),
])

// Four rooms. Questions cover their middle, and the companion stands at the left.

const room = (wall: string, ground: string, at: number): Drawing =>
  drawn(
    1024,
    768,
    `<rect width="1024" height="768" fill="${wall}"/><rect y="${at}" width="1024" height="${768 - at}" fill="${ground}"/><rect y="${at}" width="1024" height="12" fill="#000" opacity=".08"/>`,
  )

/**
 * A window with hills behind it. The white cross is painted last so that it lies over sky and
 * hill, and the hill's lower corners are curved to follow the rounded pane. Scenes place it at its
 * own size of 240 by 190, after the room, or the wall would cover it.
 */
const view: Drawing = drawn(
  240,
  190,
  `<rect width="240" height="190" rx="18" fill="#fff"/><rect x="12" y="12" width="216" height="166" rx="10" fill="#A9DFFF"/><path d="M12 136 Q70 96 128 132 T228 120 V168 Q228 178 218 178 H22 Q12 178 12 168Z" fill="#8EDB7B"/><path d="M120 12 V178 M12 92 H228" stroke="#fff" stroke-width="9"/>`,
)

/**
 * Twelve wedges, 30 degrees apart, go once round the middle at (200, 200). They are 176 long, so
 * even their corners stay about 22 short of the edge and no ray is cut off while the picture
 * turns. Each wedge is some 15 degrees wide, which makes rays and gaps nearly equal.
 */
const rays = (fill: string): Drawing =>
  drawn(
    400,
    400,
    Array.from(
      { length: 12 },
      (_, i) => `<path d="M200 200 L176 24 H224Z" transform="rotate(${i * 30} 200 200)" fill="${fill}"/>`,
    ).join(''),
  )

/** Sums, a star, a sun and a flower, as children leave them at a blackboard's edges. */
const chalk =
  '<path d="M36 330 l11 24 26 3 -19 18 5 26 -23 -13 -23 13 5 -26 -19 -18 26 -3Z M960 330 m-26 0 a26 26 0 1 0 52 0 a26 26 0 1 0 -52 0 M960 284 v-18 M960 394 v-18 M914 330 h-18 M1006 330 h14 M927 297 l-12 -12 M993 297 l12 -12 M927 363 l-12 12 M993 363 l12 12"/><path d="M60 700 h34 M77 683 v34 M30 672 v56 M128 684 h36 M128 712 h36 M520 690 q18 -30 36 0 q30 18 0 36 q-18 30 -36 0 q-30 -18 0 -36Z M700 150 q60 -26 120 0 t120 0 M90 150 q60 26 120 0 t120 0"/>'

/**
 * A key becomes part of the file name: `db_bg` is saved as `jsdr_db_bg.jpg`. Within a scene later
 * drawings cover earlier ones, so the room comes first, then windows, then what lies or stands on
 * the floor. Things must fit the height at which `room` starts the ground: with 470 the rug begins
 * at 530, and with 440 the stripes begin at 450, 318 above the lower edge. The ruled lines run
 * from y 28 in steps of 56 to 756, just inside the height of 768.
 */
const scenes = {
  bg_heiban: picture(
    1024,
    768,
    // The questions need all of it, so its frame is beyond the stage's edges.
    drawn(
      1024,
      768,
      `<rect width="1024" height="768" fill="#2F8F6B"/><ellipse cx="512" cy="384" rx="560" ry="400" fill="#37996F" opacity=".7"/><g stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" opacity=".2" fill="none">${chalk}</g>`,
    ),
  ),
  db_bg: picture(
    1024,
    768,
    room('#D5EEFF', '#F0C48F', 470),
    at(60, 70, 240, 190, view),
    at(740, 70, 240, 190, view),
    at(
      30,
      530,
      964,
      220,
      drawn(
        964,
        220,
        '<ellipse cx="482" cy="110" rx="480" ry="104" fill="#FFB7C5"/><ellipse cx="482" cy="110" rx="420" ry="84" fill="#FFD9E0"/>',
      ),
    ),
    at(900, 340, 110, 140, tree('lime')),
  ),
  kz_bg: picture(
    1024,
    768,
    drawn(
      1024,
      768,
      `<rect width="1024" height="768" fill="#DDF1E4"/>${Array.from({ length: 14 }, (_, i) => `<path d="M0 ${28 + i * 56} H1024" stroke="#B5DDC6" stroke-width="4"/>`).join('')}<path d="M44 0 V768" stroke="#FFB4B4" stroke-width="5"/>`,
    ),
  ),
  cz_bg: picture(
    1024,
    768,
    room('#FFE9C9', '#F7A072', 440),
    at(400, 60, 240, 190, view),
    at(40, 60, 180, 110, cloud(0.5)),
    at(
      0,
      450,
      1024,
      318,
      drawn(
        1024,
        318,
        Array.from(
          { length: 14 },
          (_, i) => `<rect x="${i * 80}" width="40" height="318" fill="#fff" opacity=".16"/>`,
        ).join(''),
      ),
    ),
    at(890, 360, 110, 62, flowers('#FF8FA3', '#fff', '#B79BFF')),
  ),
}

/**
 * Makes twelve names, three states for each of four places, and gives each the pet's clip to play.
 * The place doesn't change the motion: `calculation_floor_right1` and `calculation_table_right1`
 * both play `wave`.
 */
const clips = Object.fromEntries(
  ['blackboard', 'floor', 'homework', 'table'].flatMap((place) =>
    Object.entries({ idle: 'greet', right1: 'wave', right2: 'cheer' }).map(([state, clip]) => [
      `calculation_${place}_${state}`,
      clip,
    ]),
  ),
)

/**
 * A sentence's position is its sound number less one: `sound8.wav` speaks the entry at index 7,
 * `列竖式算一算`. New sentences belong at the end, as one put in between would shift the sounds after
 * it. The number of files follows the length of the list.
 */
const questions = [
  '把一样的食物放到一起吧',
  '数一数，连一连',
  '比一比大小',
  '请填写正确的答案',
  '它们相差多少呢',
  '算一算，连一连',
  '请选择正确的答案',
  '列竖式算一算',
  '拨一拨珠子',
  '对还是错呢',
  '竖式的答案是哪一个',
]

/** The calculation arena. */
export default {
  ...Object.fromEntries([...signPictures, ...titles, ...boards]),
  ...Object.fromEntries(
    Object.entries(foods).map(([name, icon]) => [common(name), picture(200, 200, pictogram(icon))]),
  ),
  ...Object.fromEntries(Object.entries(scenes).map(([name, scene]) => [own(`jsdr_${name}.jpg`), scene])),

  // Questions
  [common('jsdr_icon_laba')]: picture(120, 124, disc('speaker-high-volume')),
  [own('jsdr_zt_shuzi64.png')]: glyphs(72, 96, '0123456789', { fill: '#EF713A' }),
  [own('signs.png')]: glyphs(84, 96, '><=', (character) => sign(character, paints.orange.edge)),
  [own('judge_right.png')]: picture(120, 120, mark(true)),
  [own('judge_wrong.png')]: picture(120, 120, mark(false)),
  [own('column_line.png')]: picture(480, 10, area('#36515B', 5)),
  [own('rod.png')]: picture(18, 424, area('#B97F4E', 9)),
  [own('bead.png')]: picture(
    130,
    50,
    drawn(
      130,
      50,
      '<rect y="2" width="130" height="46" rx="23" fill="#D96D3E"/><rect y="2" width="130" height="40" rx="20" fill="#FF9A3C"/><rect x="22" y="9" width="70" height="9" rx="4.5" fill="#fff" opacity=".5"/>',
    ),
  ),
  ...numbered('game_res/game_calculate/music/sound#.wav', 1, questions.length, (n) => voice(questions[n - 1])),

  // The match
  [common('menu_btn_back')]: picture(150, 150, disc(arrow(180), 'blue')),
  [own('match_digits.png')]: glyphs(40, 60, '0123456789/:', { size: 54 }),
  [own('match_clock.png')]: picture(72, 72, pictogram('alarm-clock')),
  [own('match_answered.png')]: picture(72, 72, pictogram('pencil')),
  [own('match_right.png')]: picture(72, 72, pictogram('star')),
  'game_res/game_calculate/spine/qingli_calculation.sk': livingPet({ size: 920, clips }),

  // Right or wrong
  [common('light')]: picture(400, 400, rays('#FFF1B8')),
  [common('win')]: picture(
    460,
    400,
    at(60, 30, 340, 340, pet({ mood: 'laughing', pose: 'cheer' })),
    at(310, 250, 140, 140, mark(true)),
  ),
  [common('lose')]: picture(460, 400, at(60, 30, 340, 340, pet({ mood: 'sad' })), at(310, 250, 140, 140, mark(false))),

  // Levels
  [common('level_lock')]: picture(96, 96, pictogram('locked')),
  [common('level_strip')]: picture(230, 76, put(0, 0, 230, 76, button('white'))),
  [common('level_star')]: picture(56, 56, pictogram('star')),
} satisfies Recipes
