/*
 * Builds five rule sheets for the task board, five for the star store and one banner for the pet's
 * notice, keyed by output path. Each sheet gets a title, a text with its line break written in,
 * and drawings that `at` puts in place. Task sheets pass 920 as the first argument and store
 * sheets 768. That number is no limit to the right for the drawings, as the second store sheet has
 * one from 670 to 870.
 */
import type { Recipes } from '../../book.ts'
import { tag } from '../../kit/controls/controls.ts'
import { ruleSheet } from '../../kit/controls/rule_sheet.ts'
import { at } from '../../kit/drawing.ts'
import { character } from '../../kit/figures/characters.ts'
import { paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, mark } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * The number goes into the file name unchecked, and a repeated number would silently replace the
 * earlier sheet in the table.
 */
const task = (n: number) => `game_res/game_task/page/task${n}.png`
const store = (n: number) => `game_res/store/page/store${n}.png`
const star = pictogram('star')
/**
 * Stands between a cause and its result on five sheets. On the task sheets it takes 410 to 540,
 * between drawings that end at 340 and begin at 610, so 70 stays free on both sides; a wider
 * neighbour needs the arrow moved too.
 */
const arrowRight = arrow(0, paints.green.face)

/** How the task board and the star store work, and the pet's notice. */
export default {
  [task(1)]: ruleSheet(
    920,
    '每天有任务',
    '打开任务板，\n看看今天做什么。',
    at(120, 100, 270, 270, pictogram('clipboard')),
    at(540, 40, 320, 390, character('panda', { pose: 'wave', mood: 'happy' })),
  ),
  [task(2)]: ruleSheet(
    920,
    '去完成它',
    '点一点“去完成”，\n就能到那个地方。',
    at(110, 110, 230, 230, pictogram('open-book')),
    at(410, 170, 130, 130, arrowRight),
    at(610, 110, 230, 230, mark(true)),
  ),
  [task(3)]: ruleSheet(
    920,
    '领取星星',
    '任务完成了，\n记得把星星收下。',
    at(110, 110, 230, 230, pictogram('wrapped-gift')),
    at(410, 170, 130, 130, arrowRight),
    at(610, 100, 240, 240, star),
  ),
  [task(4)]: ruleSheet(
    920,
    '看见小红点',
    '有小红点的地方，\n有新东西等着你。',
    at(340, 90, 270, 270, pictogram('bell')),
    at(540, 70, 90, 90, pictogram('red-circle')),
  ),
  [task(5)]: ruleSheet(
    920,
    '明天再来',
    '每天都有新的任务，\n一天完成一点点。',
    at(110, 110, 230, 230, pictogram('full-moon')),
    at(410, 170, 130, 130, arrowRight),
    at(610, 110, 230, 230, pictogram('sun')),
  ),

  [store(1)]: ruleSheet(
    768,
    '星星换礼物',
    '用你的星星，\n给精灵换好东西。',
    at(130, 50, 210, 210, star),
    at(410, 95, 120, 120, arrowRight),
    at(610, 50, 210, 210, pictogram('wrapped-gift')),
  ),
  [store(2)]: ruleSheet(
    768,
    '选一件喜欢的',
    '食物、清洁用品和故事，\n都在不同的架子上。',
    at(90, 55, 200, 200, pictogram('red-apple')),
    at(380, 55, 200, 200, pictogram('soap')),
    at(670, 55, 200, 200, pictogram('musical-notes')),
  ),
  [store(3)]: ruleSheet(
    768,
    '看看要几颗星',
    '星星够了，\n就可以把它带走。',
    at(210, 55, 200, 200, pictogram('red-apple')),
    at(500, 110, 230, 90, tag('10', 'yellow')),
  ),
  [store(4)]: ruleSheet(
    768,
    '放进背包',
    '买到的东西都在背包里，\n随时可以拿出来用。',
    at(130, 50, 210, 210, pictogram('red-apple')),
    at(410, 95, 120, 120, arrowRight),
    at(610, 50, 210, 210, pictogram('backpack')),
  ),
  [store(5)]: ruleSheet(
    768,
    '星星从哪来',
    '上课、练习、做任务，\n都能得到星星。',
    at(90, 55, 200, 200, pictogram('open-book')),
    at(380, 55, 200, 200, pictogram('pencil')),
    at(670, 55, 200, 200, pictogram('clipboard')),
  ),

  'ql_sprite/public/znyx_pic_tonggaobanner.png': picture(
    1262,
    606,
    area(paints.blue.pale, 56),
    at(60, 130, 420, 420, pet({ mood: 'happy', pose: 'wave' })),
    at(480, 190, 740, 190, words('精灵有话\n想对你说！', { size: 88, fill: '#fff', outline: paints.green.edge })),
  ),
} satisfies Recipes
