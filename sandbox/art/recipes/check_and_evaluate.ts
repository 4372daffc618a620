/*
 * Ties the path of each picture, sound and skeleton of the evaluation pages to the recipe that
 * makes it. Small builders fix the size and layout of what comes in several variants, such as
 * stamps, albums, doors and tick boxes, so that the variants can take each other's place on a
 * page. The table at the end calls them with a colour, a sign and a word, and draws single pieces
 * on the spot. Path helpers supply the folders, and the table is checked against Recipes without
 * losing its own narrower type.
 */
import type { Recipes } from '../book.ts'
import { board, button, disc, put, row, stretchingAs, tag } from '../kit/controls/controls.ts'
import { at, type Drawing, layers, share, turned } from '../kit/drawing.ts'
import { character, head, peek, type Who } from '../kit/figures/characters.ts'
import { door } from '../kit/land/door.ts'
import { moving } from '../kit/motion/moving.ts'
import { paints } from '../kit/palette.ts'
import { pet } from '../kit/pet/pet.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { area, arrow, cross, mark } from '../kit/shapes.ts'
import { voice } from '../kit/sound/sounds.ts'
import { words } from '../kit/words.ts'

/**
 * Turns a bare name into the full key of the table: 'hand' becomes
 * 'pages/check_and_evaluate/sonimg/hand.png'. The ending is part of the helper, so only PNG
 * pictures can go through it; sounds and skeletons write their paths out.
 */
const sonimg = (name: string) => `pages/check_and_evaluate/sonimg/${name}.png`
/**
 * A folder of its own, so names may come back elsewhere: img_leave and img_truancy stand both here
 * and under explore, as separate entries that have to be changed one by one.
 */
const guide = (name: string) => `pages/check_and_evaluate/guide/${name}.png`
/**
 * These lie under common_module and not under the evaluation pages, so a change here may show in
 * other places as well.
 */
const explore = (name: string) => `common_module/explore/${name}.png`

/**
 * One size for all who peek, 330 by 220, so another animal or mood can be put in without a change
 * to the layout of the page. The three moods listed are the ones in use; a further one has to be
 * added to the type first.
 */
const overEdge = (who: Who, mood: 'happy' | 'thinking' | 'proud') => picture(330, 220, peek(who, { mood }))

/** A stamp: what became of a lesson, as a sign with its word. */
const stamp = (text: string, colour: 'green' | 'orange' | 'red' | 'grey' | 'blue', icon: string | Drawing) =>
  picture(
    200,
    200,
    share(0.26, 0, 0.48, 0.48, typeof icon === 'string' ? pictogram(icon) : icon),
    share(0, 0.48, 1, 0.5, tag(text, colour)),
  )

/** A note on a card's picture of a topic: the album that fills up. */
const album = (colour: 'blue' | 'orange', left: string, middle: string, right: string) =>
  picture(480, 270, (w, h) =>
    layers(
      (w, h) => `<rect width="${w}" height="${h}" rx="44" fill="${paints[colour].pale}"/>`,
      at(w * 0.08, h * 0.34, 110, 110, pictogram(left)),
      at(w * 0.31, h * 0.14, 190, 190, pictogram(middle)),
      at(w * 0.7, h * 0.34, 110, 110, pictogram(right)),
    )(w, h),
  )

/**
 * The card of one kind of evaluation: a door with the name, the sign and the animal, in the colour
 * given. All are 500 by 400, so the cards line up; only the four colours listed are accepted, and
 * each of the four entries has its own colour and animal.
 */
const kind = (colour: 'blue' | 'orange' | 'green' | 'purple', name: string, icon: string, who: Who) =>
  picture(500, 400, door(colour, name, icon, who))

/**
 * Both states share the same 90 by 90 picture and the same square, 6 from each edge (6 + 78 + 6),
 * so nothing shifts when one replaces the other. The tick comes last, to lie on top of the square,
 * and is centred as well: 16 + 58 + 16 is 90. Unticked, the spread of an empty list adds no
 * drawing.
 */
const tickBox = (isTicked: boolean) =>
  picture(
    90,
    90,
    put(6, 6, 78, 78, row(isTicked ? 'green' : 'white')),
    ...(isTicked ? [at(16, 16, 58, 58, mark(true))] : []),
  )

/**
 * Paths must differ: of two entries with the same one, the later silently wins, and computed keys
 * aren't checked for that. Sizes and positions belong together. The strip of rules is 575 high
 * because its five signs take 115 each: the last begins at 4 * 115 + 7 = 467 and ends at 567, so a
 * sixth would need a height of 690. In the skeletons, the last argument gives clip names of the
 * client to the moves: spirit_happy_jump plays hop, which therefore has to be in the list before
 * it.
 */
export default {
  'pictures/evaluations/kind_2.png': kind('blue', '专题探索', 'magnifying-glass-tilted-left', 'fox'),
  'pictures/evaluations/kind_4.png': kind('orange', '能力自评', 'balance-scale', 'owl'),
  'pictures/evaluations/kind_5.png': kind('green', '阶段总结', 'trophy', 'bear'),
  'pictures/evaluations/kind_6.png': kind('purple', '结营总结', 'camping', 'tiger'),
  'sounds/evaluations/guide.wav': voice('亲爱的宝贝，请在安静的地方，自己想一想，再点一点你的答案。加油哦！'),
  'sounds/evaluations/parents.wav': voice('爸爸妈妈好！这里有十道小题，请让宝贝自己听，自己想，做完就能看到报告。'),
  'sounds/evaluations/promise.wav': voice('请让宝贝独立思考，不提示答案。答错了也没关系，请多鼓励宝贝。'),

  [sonimg('nothing')]: picture(460, 480, character('koala', { pose: 'think', mood: 'thinking' })),
  // Hear it, once, again, think, and in a quiet place
  [sonimg('rules')]: picture(
    106,
    575,
    ...[
      pictogram('speaker-high-volume'),
      pictogram('index-pointing-up'),
      pictogram('repeat-button'),
      head('panda', 'thinking'),
      pictogram('bell-with-slash'),
    ].map((sign, i) => at(3, i * 115 + 7, 100, 100, sign)),
  ),
  [sonimg('hand')]: picture(128, 128, turned(0, pictogram('backhand-index-pointing-left'), true)),
  [sonimg('fox_peeks')]: overEdge('fox', 'happy'),
  [sonimg('panda_peeks')]: overEdge('panda', 'thinking'),
  [guide('owl_peeks')]: overEdge('owl', 'proud'),
  [sonimg('btnHendGo')]: picture(120, 120, disc('last-track-button', 'white')),
  [sonimg('btnLeftGo')]: picture(120, 120, disc(arrow(180), 'blue')),
  [sonimg('btnRightGo')]: picture(120, 120, disc(arrow(), 'blue')),
  [sonimg('btn_play')]: picture(170, 170, disc('speaker-high-volume', 'orange')),
  [sonimg('btn_pause')]: picture(170, 170, disc('pause-button', 'white')),
  [sonimg('img_5')]: stretchingAs(button('blue')),
  [sonimg('img_4')]: stretchingAs(button('orange')),
  [sonimg('recommended')]: picture(230, 96, tag('推荐', 'red')),
  [sonimg('levelbg')]: album('blue', 'input-numbers', 'television', 'puzzle-piece'),
  [sonimg('img_kp1')]: album('blue', 'red-circle', 'magnifying-glass-tilted-left', 'puzzle-piece'),
  [sonimg('img_kp2')]: album('orange', 'key', 'compass', 'gem-stone'),
  [sonimg('xz727')]: picture(110, 50, (w, h) =>
    [0.16, 0.5, 0.84].map((x) => `<circle cx="${w * x}" cy="${h / 2}" r="12" fill="#fff"/>`).join(''),
  ),
  [sonimg('box_free')]: tickBox(false),
  [sonimg('box_ticked')]: tickBox(true),
  [sonimg('ty21')]: picture(163, 163, pictogram('calendar')),
  [sonimg('dq1')]: picture(163, 163, pictogram('calendar'), share(0.5, 0.46, 0.54, 0.54, pictogram('star'))),
  [sonimg('bg')]: stretchingAs(board('blue', '#A9DCFF')),
  [sonimg('topic')]: picture(
    130,
    130,
    area(paints.blue.pale, 65),
    share(0.14, 0.14, 0.72, 0.72, pictogram('magnifying-glass-tilted-left')),
  ),
  [sonimg('month_end')]: picture(110, 110, pictogram('chequered-flag')),
  'pages/main_ui/assets/img_left.png': picture(100, 100, disc(arrow(180), 'blue')),
  'pages/main_ui/assets/img_right.png': picture(100, 100, disc(arrow(), 'blue')),

  [guide('voice_on')]: picture(130, 130, disc('speaker-high-volume', 'orange')),
  [guide('voice_off')]: picture(130, 130, disc('muted-speaker', 'white')),
  [guide('help')]: picture(110, 110, disc(share(0, 0, 1, 1, words('?', { fill: '#fff' })), 'blue')),
  [guide('img_17')]: stretchingAs(button('white')),
  [guide('img_16')]: stretchingAs(button('green', { quiet: true })),
  [guide('img_12')]: picture(
    62,
    62,
    (w, h) => `<circle cx="${w / 2}" cy="${h / 2}" r="26" fill="#fff" stroke="#A6C8DA" stroke-width="6"/>`,
  ),
  [guide('img_11')]: picture(62, 62, mark(true)),
  [guide('img_checked')]: stamp('已签到', 'green', mark(true)),
  [guide('img_leave')]: picture(84, 84, disc('sleeping-face', 'orange')),
  [guide('img_truancy')]: picture(84, 84, disc(cross(), 'red')),
  [guide('img_ai_finish')]: stamp('AI补课', 'green', 'robot'),
  [guide('img_transfer_finish')]: stamp('已插班', 'green', 'school'),

  [explore('img_unstart')]: stamp('未上课', 'blue', 'alarm-clock'),
  [explore('img_signed')]: stamp('已签到', 'green', mark(true)),
  [explore('img_leave')]: picture(84, 84, disc('sleeping-face', 'orange')),
  [explore('img_truancy')]: picture(84, 84, disc(cross(), 'red')),
  [explore('img_correct')]: picture(130, 130, mark(true)),
  [explore('img_err')]: picture(130, 130, mark(false)),
  [explore('line')]: picture(8, 8, area('#DCEAF1', 0)),
  [explore('star')]: picture(190, 190, pictogram('star')),
  [explore('clock')]: picture(80, 80, pictogram('stopwatch')),
  [explore('cheering')]: picture(
    700,
    240,
    at(20, 20, 220, 220, peek('rabbit', { mood: 'laughing' })),
    at(240, 20, 220, 220, peek('fox', { mood: 'happy' })),
    at(460, 20, 220, 220, peek('bear', { mood: 'laughing' })),
  ),
  [explore('icon_shapes')]: picture(
    270,
    270,
    put(20, 20, 230, 230, board('blue'), share(0.16, 0.14, 0.68, 0.68, pictogram('puzzle-piece'))),
  ),

  'game_res/review_class/spine/star.sk': moving(120, 120, pictogram('glowing-star'), ['flash'], { idle: 'flash' }),
  'game_res/review_class/spine/companion.sk': moving(
    480,
    480,
    pet({ mood: 'happy', pose: 'cheer' }),
    ['float', 'hop'],
    {
      spirit_happy_jump: 'hop',
      spirit_stand_idle_fly: 'float',
    },
  ),
} satisfies Recipes
