/*
 * Builds the table of pictures, sounds and one animated skeleton for course offers, the older home
 * page, an evaluation, a sudoku contest and the messages. Path helpers make the keys, and layout
 * helpers such as leaflet turn a few words and icon names into whole pages. The skeleton and the
 * contest poster's layers are made once, when the module loads, and the table then refers to them.
 * Layers are painted in the order they are listed, so backgrounds have to come first.
 */
import type { Recipes } from '../../book.ts'
import { code } from '../../kit/code.ts'
import { board, disc, put, stretching, worded } from '../../kit/controls/controls.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { character, head, type Who } from '../../kit/figures/characters.ts'
import { drawn } from '../../kit/land/land.ts'
import { scene } from '../../kit/land/scene.ts'
import { shown } from '../../kit/motion/moving.ts'
import { clip, skeleton } from '../../kit/motion/skeleton.ts'
import { C, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, mark } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'
import { words } from '../../kit/words.ts'

const intro = (name: string) => `pages/main_ui/course_new_intro/${name}.png`
/**
 * The sound of this group borrows the helper too: replace swaps the ending, so s1 becomes
 * pages/main_ui/eva_force/s1.wav. Changing the ending here would quietly leave that key with the
 * wrong one.
 */
const force = (name: string) => `pages/main_ui/eva_force/${name}.png`
const contest = (name: string) => `pages/main_ui/sodoku/${name}.png`
/**
 * Most plain buttons of this group come from a table of name and look, which gives them one common
 * size of 150 by 156. A new button needs just a line there. The entry called none gets a picture
 * of 80 by 80 without any drawing. The faces in the next table are cast to Drawing because its
 * rows mix strings and drawings, and TypeScript infers the union of both for each item.
 */
const old = (name: string) => `pages/main_ui/new_assets/${name}.png`
const news = (name: string) => `pages/message_notification/assets/${name}.png`

/**
 * One row of a leaflet, read by position. Rows are 300 tall and start 330 apart, which leaves a
 * gap of 30. With three facts the picture is 620 + 3 × 330 = 1610 tall, and the last row runs from
 * 1260 to 1560, so 50 stays free below it. The height follows the number of facts, but long words
 * don't make a row taller.
 */
type Fact = [icon: string, title: string, text: string]

/** A tall picture about a course: somebody who tells it, and what there is to know, one below the other. */
const leaflet = (who: Who, title: string, ...facts: Fact[]) =>
  picture(
    1500,
    620 + facts.length * 330,
    area('#EAF6FD', 0),
    at(0, 0, 1500, 560, scene({ flowers: false })),
    at(120, 90, 380, 440, character(who, { pose: 'wave', mood: 'happy' })),
    at(560, 180, 860, 150, words(title, { size: 110, fill: '#fff', outline: paints.green.edge })),
    ...facts.map(([icon, head_, text], i) =>
      put(
        60,
        600 + i * 330,
        1380,
        300,
        board(),
        at(50, 50, 190, 190, pictogram(icon)),
        at(290, 56, 1020, 80, words(head_, { size: 66, fill: C.ink })),
        at(290, 160, 1020, 64, words(text, { size: 46, fill: '#80888D' })),
      ),
    ),
  )

/** A hand that points up at what to tap. */
const hand = drawn(
  150,
  170,
  '<path d="M62 12 a16 16 0 0 1 32 0 V70 q34 -8 42 22 l-8 44 q-6 26 -34 26 H70 q-22 0 -34 -26 L14 96 q8 -22 30 -8 l18 14Z" fill="#FFD9B0" stroke="#D99A62" stroke-width="8" stroke-linejoin="round"/>',
)

/** Light in the sky over the old home, whose middle is half a screen above it: a halo, and dust that sinks. */
const lights = (() => {
  // The gradient takes the shape of the ellipse's box, so the light fades evenly to nothing at the
  // rim even though the box is wider than tall.
  const glow: Drawing = (w, h) =>
    `<defs><radialGradient id="halo"><stop offset="0" stop-color="#FFF6C8" stop-opacity=".8"/><stop offset="1" stop-color="#FFF6C8" stop-opacity="0"/></radialGradient></defs><ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#halo)"/>`
  // Ignores the height, so it needs a square box such as the 14 by 14 it gets below.
  const speck: Drawing = (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="#FFF6C8"/>`
  // Nine specks stand 200 apart, from -800 to 800. The remainder scatters their heights without
  // chance, so each run gives the same picture: the first four get 560, 597, 634 and 581. The name
  // ties a speck's part to its tracks in the clip, so both must be built from this list.
  const dust = Array.from({ length: 9 }, (_, i) => ({ name: `speck${i}`, x: -800 + i * 200, y: 560 + ((i * 37) % 90) }))
  // All parts start with an alpha of 0, and the clips bring them to light. The halo's track ends
  // on the 0.5 it began with, so it can repeat without a jump. A speck's alpha is 0 at both ends,
  // which hides the leap of its y from 160 back to 0. Odd specks reach 0.9 and even ones 0.5, so
  // the dust doesn't look uniform. A track's key is the part's name, a dot and the property; a
  // renamed part needs its tracks renamed as well.
  return skeleton({
    parts: {
      halo: shown(620, 540, 700, 420, glow, { alpha: 0 }),
      ...Object.fromEntries(dust.map(({ name, x, y }) => [name, shown(x, y, 14, 14, speck, { alpha: 0 })])),
    },
    clips: {
      guangyun: clip(4000, { 'halo.alpha': [0.5, 1, 0.5] }),
      lizi: clip(
        6000,
        Object.fromEntries(
          dust.flatMap(({ name }, i) => [
            [`${name}.alpha`, [0, i % 2 ? 0.9 : 0.5, 0]],
            [`${name}.y`, [0, 160]],
          ]),
        ),
      ),
    },
  })
})()

/**
 * Gives the headings of the message kinds one size and colour, so they can take each other's
 * place.
 */
const title = (text: string) => picture(520, 140, worded(text, 'green'))

/**
 * Layers of a page of 2048 by 2500, spread into picture further down; their order is the order of
 * painting. Wide items are centred by hand on x = 1024, for example 424 + 1200 / 2. The three
 * orange boards are 480 wide and 560 apart, so they run from 224 to 1824 with gaps of 80 and equal
 * margins. A fourth would start at 1904 and run off the page. The green board stays empty here,
 * and the code is a picture of its own.
 */
const poster: Drawing[] = [
  at(0, 0, 2048, 2500, area('#CDEBFF', 0)),
  at(0, 0, 2048, 760, scene({ flowers: true })),
  at(374, 130, 1300, 210, words('数独王大赛', { size: 190, fill: '#fff', outline: paints.orange.edge })),
  at(240, 380, 320, 370, character('fox', { pose: 'cheer', mood: 'laughing' })),
  at(864, 380, 320, 370, character('tiger', { pose: 'wave', mood: 'happy' })),
  at(1488, 380, 320, 370, character('panda', { pose: 'cheer', mood: 'happy' })),
  put(424, 800, 1200, 420, board('blue', '#DCEFFB')),
  at(500, 850, 300, 320, character('rabbit', { pose: 'think', mood: 'thinking' })),
  at(1250, 850, 300, 320, character('bear', { pose: 'cheer', mood: 'laughing' })),
  ...(
    [
      ['input-numbers', '做数独'],
      ['hourglass-done', '比速度'],
      ['trophy', '拿奖杯'],
    ] as const
  ).map(([icon, text], i) =>
    put(
      224 + i * 560,
      1270,
      480,
      400,
      board('orange'),
      at(140, 60, 200, 200, pictogram(icon)),
      at(40, 280, 400, 70, words(text, { size: 62, fill: C.ink })),
    ),
  ),
  put(824, 1700, 400, 400, board('green', '#FFFFFF')),
  at(424, 2130, 1200, 70, words('微信扫一扫，和小伙伴一起参加', { size: 54, fill: C.ink })),
]

/** What is offered to families: a course, its free lesson, a tournament; and the parents' messages. */
export default {
  [intro('img_trylesson')]: picture(170, 170, disc('ticket', 'yellow')),
  [intro('img_misslesson')]: picture(170, 170, disc('robot', 'blue')),
  'pictures/offer/cover.png': picture(
    800,
    484,
    scene({ flowers: true }),
    at(80, 110, 300, 350, character('fox', { pose: 'wave', mood: 'happy' })),
    at(420, 150, 320, 260, pictogram('abacus')),
  ),
  'pictures/offer/about.png': leaflet(
    'fox',
    '数理思维启蒙',
    ['puzzle-piece', '边玩边想', '每节课都有一个故事和一个难题'],
    ['abacus', '从数数到推理', '图形、数字、规律，一步一步来'],
    ['trophy', '看得见的进步', '每个阶段都有测评和奖状'],
  ),
  'pictures/offer/lesson.png': leaflet(
    'panda',
    '怎样上课',
    ['laptop', '直播小班课', '老师认识每一个孩子'],
    ['alarm-clock', '每周一次', '一节三十分钟，错过了可以补课'],
    ['open-book', '课后练一练', '五分钟小练习，记得更牢'],
  ),
  'pictures/offer/topics.png': leaflet(
    'rabbit',
    '学些什么',
    ['triangular-ruler', '图形', '认识形状，分一分，拼一拼'],
    ['input-numbers', '数字', '数一数，比一比，算一算'],
    ['magnifying-glass-tilted-left', '推理', '找线索，想办法'],
  ),
  'pages/cpm_preview_course/cpmson/play.png': picture(150, 150, disc('play-button', 'orange')),
  'pages/cpm_preview_course/cpmson/gb2.cur': picture(32, 32, pictogram('backhand-index-pointing-up')),
  'pages/cpm_preview_course/cpmson/arrow.png': picture(40, 40, arrow(0)),

  // The old home, and its large live lessons
  ...Object.fromEntries(
    Object.entries({
      evaluation: disc('bar-chart', 'purple'),
      course: disc('books', 'orange'),
      record: disc('television', 'blue'),
      park: disc('ferris-wheel', 'green'),
      mall: disc('shopping-bags', 'pink'),
      pet: disc('paw-prints', 'yellow'),
      live: disc('satellite-antenna', 'red'),
      new_home: disc('house', 'white'),
      pay: disc('money-bag', 'yellow'),
      charge: disc('gem-stone', 'white'),
      fold: disc(arrow(), 'blue'),
    }).map(([name, look]) => [old(name), picture(150, 156, look)]),
  ),
  'pages/new_main/spine/UI.sk': lights,
  'pages/new_main/spine_ipad/UI.sk': lights,
  [old('panel')]: stretching('board', 'white'),
  [old('tip')]: stretching('badge', 'yellow'),
  [old('bubble')]: stretching('badge', 'blue'),
  [old('publicity')]: picture(80, 80, pictogram('scroll')),
  [old('eyes')]: picture(80, 80, pictogram('eyes')),
  [old('none')]: picture(80, 80),
  [old('new')]: picture(90, 56, at(0, 0, 90, 56, words('新', { size: 44, fill: '#fff', outline: paints.red.edge }))),
  ...Object.fromEntries(
    [
      ['img_biyan', head('fox', 'laughing')],
      ['img_jingya', head('koala', 'surprised')],
      ['img_shangxin', head('rabbit', 'thinking')],
    ].map(([name, face]) => [`pages/main_ui/live/${name}.png`, picture(240, 214, face as Drawing)]),
  ),
  'pages/main_ui/live/dot.png': picture(
    64,
    64,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="26" fill="#fff" stroke="#A8B4BA" stroke-width="6"/>`,
  ),
  'pages/main_ui/live/dot_on.png': picture(64, 64, mark(true)),

  // The evaluation that can't be put off
  [force('img_cradeva')]: picture(
    650,
    830,
    put(25, 58, 600, 766, board('orange')),
    at(85, 110, 480, 90, words('思维能力自评', { size: 64, fill: C.ink })),
    at(175, 230, 300, 340, character('panda', { pose: 'think', mood: 'thinking' })),
    at(121, 605, 320, 120, worded('去测评', 'orange')),
  ),
  [force('img_point')]: picture(150, 170, hand),
  [force('ql')]: picture(300, 330, character('fox', { pose: 'wave', mood: 'happy' })),
  [force('s1').replace('.png', '.wav')]: voice('嗨！完成定级测评，可以帮助你尽快完成排课哦。'),
  'pages/main_ui/cards/ql.png': picture(300, 320, character('fox', { pose: 'point', mood: 'happy' })),

  [contest('poster')]: picture(2048, 2500, ...poster),
  [contest('img_code')]: picture(420, 420, code),
  [contest('img_play')]: picture(220, 220, disc('play-button', 'orange')),
  [contest('img_wait')]: picture(640, 190, worded('请稍等', 'grey')),
  [contest('img_apply')]: picture(640, 190, worded('我要报名', 'orange')),
  [contest('img_btnGo')]: picture(640, 190, worded('去比赛', 'green')),
  [contest('img_Buttom')]: stretching('board', 'white'),

  [news('img_xuexitixing')]: title('学习提醒'),
  [news('img_qinglihuodong')]: title('青栗活动'),
  [news('img_fuwutongzhi')]: title('服务通知'),
  [news('img_xitongxiaoxi')]: title('系统消息'),
  [news('icon_study')]: picture(110, 110, pictogram('alarm-clock')),
  [news('icon_activity')]: picture(110, 110, pictogram('party-popper')),
  [news('icon_service')]: picture(110, 110, pictogram('envelope')),
  [news('icon_system')]: picture(110, 110, pictogram('loudspeaker')),
  [news('img_kong')]: picture(460, 460, character('koala', { pose: 'wave', mood: 'happy' })),
  [news('row')]: picture(100, 100, (w, h) => `<rect width="${w}" height="${h}" rx="40" fill="#EDF7FC"/>`),
  [news('delete')]: picture(60, 60, pictogram('wastebasket')),
  'pictures/notices/study.png': picture(140, 140, head('fox', 'happy')),
  'pictures/notices/activity.png': picture(140, 140, head('panda', 'happy')),
  'pictures/notices/service.png': picture(140, 140, head('koala', 'happy')),
  'pictures/notices/system.png': picture(140, 140, head('bear', 'happy')),
} satisfies Recipes
