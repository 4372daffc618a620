/*
 * Draws the buttons, signs, cards and help sheets of a story player, with one small animation of
 * three bouncing bars, and keys them by output path. The signs are line drawings in a square of
 * 100 by 100 that path fits to the box they are given, so the same pause or order sign serves as a
 * loose picture and inside a disc on a help sheet. The play and mode buttons are made with an
 * empty disc, and their signs are pictures of their own.
 */
import type { Recipes } from '../../../../book.ts'
import { disc, row, tag } from '../../../../kit/controls/controls.ts'
import { ruleSheet } from '../../../../kit/controls/rule_sheet.ts'
import { at, type Drawing, layers, share } from '../../../../kit/drawing.ts'
import { shown } from '../../../../kit/motion/moving.ts'
import { clip, skeleton } from '../../../../kit/motion/skeleton.ts'
import { type Colour, paints } from '../../../../kit/palette.ts'
import { careButton } from '../../../../kit/pet/care.ts'
import { pet } from '../../../../kit/pet/pet.ts'
import { pictogram } from '../../../../kit/pictograms.ts'
import { glyphs, picture } from '../../../../kit/picture.ts'
import { area, arrow } from '../../../../kit/shapes.ts'
import { words } from '../../../../kit/words.ts'

/**
 * Adds the extension itself, so it fits png files of this one folder; paths elsewhere, such as the
 * skeleton's, are written out whole.
 */
const art = (name: string) => `ql_sprite/voicebox/${name}.png`

/**
 * Without a width the shape is filled and its stroke of 10 rounds the corners; with one it is an
 * unfilled line of that thickness. The stroke scales with the box: 20 in a box of 56 comes out as
 * 11.2. Fill and stroke are white, so a sign needs a coloured ground to be seen.
 */
const path =
  (d: string, width = 0): Drawing =>
  (w, h) =>
    `<g transform="scale(${w / 100} ${h / 100})"><path d="${d}" fill="${width ? 'none' : '#fff'}" stroke="#fff" stroke-width="${width || 10}" stroke-linejoin="round" stroke-linecap="round"/></g>`
const play = path('M30 16 L82 50 L30 84Z')
/**
 * Two bare lines enclose nothing to fill, so the width makes the bars. At 20 they reach from 24 to
 * 44 and from 56 to 76, which leaves a gap of 12.
 */
const pause = path('M34 20 V80 M66 20 V80', 20)
/**
 * The bar beside the triangle has no area and shows through the default stroke of 10 alone.
 */
const skip = path('M24 20 L62 50 L24 80Z M78 20 V80')
/**
 * The mirror image of skip about x = 50: 24 becomes 76, 62 becomes 38 and 78 becomes 22. A change
 * to one has to be mirrored in the other.
 */
const back = path('M76 20 L38 50 L76 80Z M22 20 V80')
const inOrder = path('M18 28 H82 M18 50 H82 M18 72 H60', 13)
/**
 * The second arc and its arrowhead are the first pair turned by half a circle about the point 50,
 * 50.
 */
const again = path('M26 42 A28 28 0 0 1 74 34 M76 12 V36 H52 M74 58 A28 28 0 0 1 26 66 M24 88 V64 H48', 12)
const mixed = path('M12 28 H34 L64 74 H86 M76 60 L90 74 L76 88 M12 74 H34 L64 28 H86 M76 14 L90 28 L76 42', 10)

/**
 * An empty sign leaves the disc blank. The height follows from the width, 140 giving 149 and 92
 * giving 98; the help button, written out as 110 by 117, keeps the same proportion.
 */
const button = (sign: Drawing | '', colour: Colour, width: number) =>
  picture(width, Math.round(width * 1.064), disc(sign, colour))

/**
 * The chosen card is a bare frame with nothing inside it, so whatever lies beneath stays visible.
 * Insetting the rectangle by 5, half its stroke of 10, keeps the line whole at the picture's edge.
 */
const card =
  (on: boolean): Drawing =>
  (w, h) =>
    on
      ? `<rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="42" fill="none" stroke="${paints.green.face}" stroke-width="10"/>`
      : layers(row())(w, h)

/** Speakers and a round window for the story that is told. */
const player: Drawing = (w, h) =>
  `<rect width="${w}" height="${h}" rx="56" fill="${paints.orange.pale}"/><rect x="0" y="${h - 180}" width="${w}" height="180" rx="56" fill="#FFE0C2"/>`
/**
 * Drawn about its own middle in units of a 360 wide box, then moved to the centre of the real one.
 * The scale comes from the width alone, so the circles stay round even if the box is not square.
 */
const disk: Drawing = (w, h) =>
  `<g transform="translate(${w / 2} ${h / 2}) scale(${w / 360})"><circle r="178" fill="#36515B" opacity=".18" cy="8"/><circle r="174" fill="#4A6873"/><g fill="none" stroke="#5E7E8A" stroke-width="4"><circle r="160"/><circle r="144"/><circle r="128"/></g><circle r="108" fill="#FFF8EA"/></g>`

/** The notes beside a story that is told. */
const notes = skeleton({
  parts: Object.fromEntries(
    [0, 1, 2].map((i) => [
      `bar${i}`,
      {
        ...shown(i * 12 - 12, 14, 8, 30, area('#ffffff')),
        look: { x: -4, y: -30, width: 8, height: 30, draw: area('#ffffff') },
      },
    ]),
  ),
  clips: {
    idle: clip(900, {
      'bar0.scaleY': [0.4, 1, 0.5, 0.9, 0.4],
      'bar1.scaleY': [1, 0.4, 0.9, 0.5, 1],
      'bar2.scaleY': [0.6, 0.9, 0.3, 1, 0.6],
    }),
  },
})

/**
 * The zero is fixed, so this suits numbers of one digit.
 */
const help = (n: number) => art(`y_0${n}`)
/**
 * The default x suits a sign that stands alone or in the middle of three: with a width of 230 its
 * centre falls at 494. Neighbours at 130 and 630 leave gaps of about 20.
 */
const icon = (name: string, x = 379) => at(x, 90, 230, 230, pictogram(name))

/** The pet's story box. */
export default {
  [art('player')]: picture(500, 740, player),
  [art('disc')]: picture(360, 360, disk),
  [art('bar')]: picture(40, 20, area('#FFFFFF')),
  [art('bar_on')]: picture(40, 20, area(paints.green.face)),
  [art('btn_play')]: button('', 'green', 140),
  [art('btn_previous')]: button(back, 'blue', 92),
  [art('btn_next')]: button(skip, 'blue', 92),
  [art('btn_mode')]: button('', 'purple', 92),
  [art('btn_help')]: picture(110, 117, careButton('open-book')),
  [art('p1')]: picture(56, 56, play),
  [art('p2')]: picture(56, 56, pause),
  [art('z1')]: picture(46, 46, inOrder),
  [art('z2')]: picture(46, 46, again),
  [art('z3')]: picture(46, 46, mixed),
  [art('card')]: picture(310, 268, card(false)),
  [art('card_on')]: picture(310, 268, card(true)),
  [art('cover')]: picture(280, 250, area(paints.purple.pale, 60)),
  [art('new')]: picture(104, 68, tag('新', 'pink')),
  [art('heard')]: picture(56, 56, pictogram('check-mark-button')),
  [art('lock')]: picture(40, 40, pictogram('locked')),
  [art('locked')]: picture(76, 76, pictogram('locked')),
  'ql_sprite/spine/yinliang.sk': notes,

  [help(1)]: ruleSheet(871, '选一个故事', '点一下图片，\n精灵就开始讲。', icon('radio')),
  [help(2)]: ruleSheet(
    871,
    '换一种听',
    '上面有不同的故事。',
    icon('crescent-moon', 130),
    icon('turtle', 379),
    icon('scroll', 630),
  ),
  [help(3)]: ruleSheet(871, '停一停，再接着听', '按一下大按钮。', at(379, 90, 230, 230, disc(pause, 'green'))),
  [help(4)]: ruleSheet(
    871,
    '想听哪个听哪个',
    '按顺序、重复听，\n或者随便听。',
    at(140, 100, 200, 200, disc(inOrder, 'purple')),
    at(390, 100, 200, 200, disc(again, 'purple')),
    at(640, 100, 200, 200, disc(mixed, 'purple')),
  ),
  [help(5)]: ruleSheet(
    871,
    '用星星换故事',
    '锁着的故事，\n可以用星星买下来。',
    icon('star', 190),
    at(440, 150, 110, 110, arrow(0, paints.green.face)),
    icon('unlocked', 570),
  ),
  [help(6)]: ruleSheet(
    871,
    '边听边休息',
    '关上窗口，\n故事也不会停。',
    at(339, 40, 300, 340, pet({ mood: 'content' })),
  ),

  // Boxes of the seedling's
  'ql_sprite/10/hjbfxk_pic_bxdk.png': picture(380, 330, share(0.05, 0.02, 0.9, 0.96, pictogram('wrapped-gift'))),
  'game_res/game_public/page/tc_font_x.png': picture(60, 60, words('×', { size: 60 })),
  'game_res/game_public/page/tc_font_01_yellow.png': glyphs(56, 90, '1234567890', {
    size: 84,
    fill: paints.yellow.face,
    outline: '#C07A00',
  }),
  'ql_sprite/10/tc_pic_tiaozhanquan.png': picture(210, 210, pictogram('admission-tickets')),
} satisfies Recipes
