/*
 * Maps five output paths to the sheets that explain the arena: choosing a game, paying with a
 * ticket, scoring, the weekly ranking and the rewards. Each sheet is a title, a text whose \n sets
 * the line break by hand, and drawings placed by their own coordinates. The texts state figures
 * such as 10 stars for a ticket and the restart on Monday at 05:00, so they must be changed by
 * hand when those rules change.
 */
import type { Recipes } from '../../../book.ts'
import { tag, tile } from '../../../kit/controls/controls.ts'
import { ruleSheet } from '../../../kit/controls/rule_sheet.ts'
import { at } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { podium } from '../../../kit/figures/podium.ts'
import { lens } from '../../../kit/land/arena.ts'
import { paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { arrow } from '../../../kit/shapes.ts'

/**
 * These sheets lie under game_calculate, not with the other start_pk pictures.
 */
const rule = (n: number) => `game_res/game_calculate/pages/pk_text_${n}.png`
/**
 * Shared by the second and fifth sheets, so the ticket that is paid and the one that is kept look
 * the same.
 */
const ticket = pictogram('admission-tickets')

/** How the arena works. */
export default {
  [rule(1)]: ruleSheet(
    920,
    '选一个游戏',
    '走进一扇门，\n就能开始挑战。',
    at(70, 130, 210, 210, tile(3, { fill: paints.green.face })),
    at(370, 100, 260, 269, lens),
    at(700, 130, 200, 200, pictogram('abacus')),
  ),
  [rule(2)]: ruleSheet(
    920,
    '带上挑战券',
    '一次挑战用一张。\n10颗星星可以换一张。',
    at(110, 130, 210, 210, pictogram('star')),
    at(150, 330, 130, 74, tag('10', 'yellow')),
    at(400, 170, 150, 150, arrow(0, paints.green.face)),
    at(620, 110, 250, 250, ticket),
  ),
  [rule(3)]: ruleSheet(
    920,
    '又对又快',
    '答对得越多、越快，\n得分就越高。',
    at(130, 110, 250, 250, pictogram('stopwatch')),
    at(540, 40, 360, 405, character('fox', { pose: 'cheer', mood: 'laughing' })),
  ),
  [rule(4)]: ruleSheet(
    920,
    '登上排行榜',
    '一周的得分都加起来。\n每周一05:00重新开始。',
    at(330, 300, 300, 110, podium('yellow')),
    at(60, 330, 270, 100, podium('blue')),
    at(640, 340, 270, 100, podium('green')),
    at(370, 90, 220, 220, pictogram('1st-place-medal')),
    at(110, 150, 180, 180, pictogram('2nd-place-medal')),
    at(690, 160, 180, 180, pictogram('3rd-place-medal')),
  ),
  [rule(5)]: ruleSheet(
    920,
    '星星和礼物',
    '上周的名次能换来星星。\n挑战中断了，挑战券还是你的。',
    at(100, 110, 230, 230, pictogram('wrapped-gift')),
    at(380, 90, 200, 200, pictogram('glowing-star')),
    at(640, 120, 220, 220, ticket),
  ),
} satisfies Recipes
