/*
 * Draws the ten illustrated help sheets, each with a title, a short text and a scene of pictures
 * placed by hand. The number passed to `rule` picks both the file name and the height: 6 to 9 are
 * 905 high, the others 840. Sheet 10 can therefore stand between 5 and 6 without harm, but a
 * number used twice would let the later sheet replace the earlier one. Pictures and text have to
 * agree: sheet 3 shows two right marks and one wrong, and so two hearts of three.
 */
import type { Recipes } from '../../../book.ts'
import { tag } from '../../../kit/controls/controls.ts'
import { heart, hearts } from '../../../kit/controls/hud.ts'
import { ruleSheet } from '../../../kit/controls/rule_sheet.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { castle } from '../../../kit/land/buildings.ts'
import { sunTower } from '../../../kit/land/castle_yard.ts'
import { paints } from '../../../kit/palette.ts'
import { pet } from '../../../kit/pet/pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { arrow, cloud, mark } from '../../../kit/shapes.ts'
import { chest, shine } from '../../../kit/things/chest.ts'

/** Sheets of the castle and of its maps differ in height. */
const rule = (n: number, title: string, text: string, ...scene: Drawing[]): Recipes => ({
  [`class_exercise/page/class_${n}.png`]: ruleSheet(n > 5 && n < 10 ? 905 : 840, title, text, ...scene),
})
/**
 * The green arrow that leads from one picture of a scene to the next, 120 on a side. Only its
 * place is given, so the gap has to be left by the neighbours. On sheet 2 the first card ends at x
 * = 210, the arrow covers 230 to 350 and the second card starts at 370; y = 155 puts its middle at
 * 215, level with the cards.
 */
const next = (x: number, y = 140) => at(x, y, 120, 120, arrow(0, paints.green.face))

/** How the castle and its maps work. */
export default {
  ...rule(
    1,
    '智慧城堡',
    '上完课，来城堡里冒险。\n走进大门就出发！',
    at(130, 10, 250, 366, castle),
    at(480, 40, 300, 338, character('fox', { pose: 'wave', mood: 'happy' })),
  ),
  ...rule(
    2,
    '一关一关往前走',
    '点一点圆石头，\n小伙伴就会走过去。',
    at(40, 130, 170, 170, pictogram('keycap-1')),
    next(230, 155),
    at(370, 130, 170, 170, pictogram('keycap-2')),
    next(560, 155),
    at(710, 50, 240, 270, character('fox', { pose: 'cheer', mood: 'laughing' })),
  ),
  ...rule(
    3,
    '赢红心',
    '每一关有三道题，\n答对一道得一颗红心。',
    ...[0, 1, 2].map((i) => at(130 + i * 250, 40, 190, 190, mark(i < 2))),
    at(230, 250, 500, 120, hearts(2)),
  ),
  ...rule(
    4,
    '打开宝箱',
    '拿到前面所有的红心，\n宝箱就能打开。',
    at(60, 140, 320, 110, hearts(3)),
    next(410, 130),
    at(560, 0, 370, 370, shine),
    at(600, 50, 290, 266, chest('brown', true)),
  ),
  ...rule(
    5,
    '每日一练',
    '每天去太阳钟楼，\n练一练，变更棒！',
    at(120, 6, 262, 376, sunTower),
    at(520, 60, 300, 300, pet({ mood: 'happy', pose: 'wave' })),
  ),
  ...rule(
    10,
    '收集星星',
    '新的红心会变成星星，\n可以去星星商城用哦。',
    at(110, 90, 210, 210, heart(true)),
    next(390, 130),
    at(590, 60, 270, 270, pictogram('glowing-star')),
  ),
  ...rule(
    6,
    '去别的地图',
    '每张卡片是一张地图，\n点一点就能过去。',
    at(110, 90, 260, 260, pictogram('world-map')),
    next(420, 160),
    at(590, 50, 280, 315, character('panda', { pose: 'point', mood: 'happy' })),
  ),
  ...rule(
    7,
    '云朵和锁',
    '有锁的地图，上完课就打开。\n云朵下面的，过段时间再来。',
    at(130, 100, 230, 230, pictogram('locked')),
    at(500, 120, 360, 225, cloud(1)),
    at(600, 110, 190, 190, pet({ mood: 'asleep' })),
  ),
  ...rule(
    8,
    '二十四颗红心',
    '一张地图有八关，\n把红心都收集起来吧！',
    at(140, 110, 220, 220, heart(true)),
    at(440, 150, 400, 150, tag('24/24', 'purple')),
  ),
  ...rule(
    9,
    '找线索',
    '大孩子的地图里有故事，\n上完一课就能找到线索。',
    at(90, 100, 240, 240, pictogram('footprints')),
    at(350, 100, 240, 240, pictogram('magnifying-glass-tilted-left')),
    at(620, 50, 280, 315, character('cat', { pose: 'think', mood: 'thinking' })),
  ),
} satisfies Recipes
