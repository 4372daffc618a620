/*
 * Draws the help pages and speaks the rules. A page stacks two rules, each a sheet with a solved
 * board on the left and its name and text on the right. The spoken rules come from one table, from
 * which two sounds are made for each size of board.
 */
import type { Recipes } from '../../../book.ts'
import { board } from '../../../kit/controls/controls.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { C } from '../../../kit/palette.ts'
import { picture } from '../../../kit/picture.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { beads, type SmallBoard, signs, smallBoard, sums } from '../../../kit/things/small_boards.ts'
import { words } from '../../../kit/words.ts'

/**
 * One half of a page.
 */
interface Rule {
  /**
   * Set in one line at size 62, in a box 550 wide.
   */
  name: string
  /**
   * Lines are broken by hand with \n; the longest texts here have three lines, in a box 210 high.
   */
  text: string
  /**
   * Digits run row by row: '123231312' is 123, 231, 312. Letters in cells colour the squares in
   * the same order, and a space leaves one plain.
   */
  small: SmallBoard
}

/** Two rules on a sheet, each with a solved board that shows it. */
const page = (...rules: Rule[]) =>
  picture(
    1000,
    886,
    ...rules.flatMap(({ name, text, small }, i): Drawing[] => {
      // The second sheet starts at 440, 4 below the end of the first, and ends at 876 of 886. A
      // third would start at 880 and be cut off.
      const y = i * 440
      // The sheet comes first, as the rest is drawn on top of it.
      return [
        at(0, y, 1000, 436, board()),
        at(44, y + 44, 330, 330, smallBoard(small)),
        at(410, y + 50, 550, 90, words(name, { size: 62, align: 'left' })),
        at(410, y + 150, 550, 210, words(text, { size: 43, align: 'left', fill: C.soft })),
      ]
    }),
  )

/**
 * help(1) is new_sudoku/help_big_img/s1.png.
 */
const help = (n: number) => `new_sudoku/help_big_img/s${n}.png`

/**
 * Sizes 3 and 5 have no boxes and use this as it is; 4, 6 and 9 add the rule for boxes. It has no
 * full stop, as that is added when it is spoken.
 */
const rows = '每行、每列的数字都不能重复'

/** What is said before a board: folder, sizes, and the kind's own rule. */
const said: [folder: string, sizes: number[], rule: string][] = [
  ['3x3', [3], rows],
  ['4x4', [4], `${rows}，每个宫也一样`],
  ['5x5', [5], rows],
  ['6x6', [6], `${rows}，每个宫也一样`],
  ['9x9', [9], `${rows}，每个宫也一样`],
  ['juchi', [3, 4, 5], '每种颜色的格子里，数字都不能重复'],
  ['shashou', [4, 6], '颜色相同、连在一起的格子，加起来等于左上角的小数字'],
  ['xianglian', [5, 6], '同一条项链上的数字不能重复'],
  ['budenghao', [3, 4, 5], '开口朝着大的数'],
  ['duijiaoxian', [5, 6, 9], '两条对角线上的数字也不能重复'],
  ['jiou', [3, 4, 5], '有两个圆点的格子里放双数'],
]

/**
 * Boards must obey the rule they show. In the cage board, [8, 0, 1] puts an 8 in column 0 of row
 * 1, and its yellow cells hold 2, 3 and 3. In the board of signs, ['>', 2, 1.5] stands between
 * columns 1 and 2 of row 1, where 3 is followed by 1. For the sounds, t files first say how to
 * play and s files say the rule alone, so juchi with its three sizes gives six files.
 */
export default {
  [help(1)]: page(
    { name: '数独', text: '每行、每列里，\n每个数字只能出现一次。', small: { digits: '123231312', cells: 'yyy' } },
    {
      name: '宫',
      text: '有粗线的大格子叫宫。\n宫里的数字也不能重复。',
      small: { digits: '1234341221434321', cells: 'ppbbppbbbbppbbpp' },
    },
  ),
  [help(2)]: page(
    {
      name: '对角线数独',
      text: '两条斜线上的数字\n也不能重复。',
      small: { digits: '1234534512512342345145123', cells: 'y   y y y   y   y y y   y' },
    },
    {
      name: '锯齿数独',
      text: '颜色相同的格子里，\n数字不能重复。',
      small: { digits: '1234341221434321', cells: 'obbboobvoyvvyyyv' },
    },
  ),
  [help(3)]: page(
    {
      name: '杀手数独',
      text: '颜色相同、连在一起的\n格子，加起来等于\n左上角的小数字。',
      small: { digits: '123231312', cells: 'oobyybyvv', over: sums([3, 0, 0], [4, 2, 0], [8, 0, 1], [3, 1, 2]) },
    },
    {
      name: '项链数独',
      text: '同一条项链上的数字\n不能重复。',
      small: { digits: '1234341221434321', under: beads('#2E8FE0', [0, 0], [1, 0], [1, 1]) },
    },
  ),
  [help(4)]: page(
    {
      name: '不等号数独',
      text: '开口朝着大的数：\n1 < 2，3 > 1。',
      small: {
        digits: '123231312',
        cells: 'vvvvvvvvv',
        over: signs(['<', 1, 0.5], ['<', 2, 0.5], ['>', 2, 1.5], ['<', 0.5, 1, 90]),
      },
    },
    {
      name: '奇偶数独',
      text: '有两个圆点的格子里\n只能放双数：2、4。',
      small: { digits: '1234341221434321', cells: ' b b b bb b b b ' },
    },
  ),
  [help(5)]: page(
    {
      name: '怎么玩',
      text: '把数字拖到空格里。\n放错了，拖走就可以。',
      small: { digits: '12 2 1 12'.padEnd(9), cells: '  y' },
    },
    {
      name: '小帮手',
      text: '“撤回”收回最后一个数字，\n“重来”收回全部。\n填满后点“完成啦”。',
      small: { digits: '123231312', cells: 'ggggggggg' },
    },
  ),
  ...Object.fromEntries(
    said.flatMap(([folder, sizes, rule]) =>
      sizes.flatMap((size) => [
        [`new_sudoku/newsound/${folder}/t${size}.wav`, voice(`把数字拖到空格里。${rule}。`)],
        [`new_sudoku/newsound/${folder}/s${size}.wav`, voice(`${rule}。`)],
      ]),
    ),
  ),
} satisfies Recipes
