/*
 * Lays two panels of rules over each other in one pop-up, each a title and four lines with
 * pictures. Both start hidden and take up the whole pop-up, so the code that opens it must show
 * exactly one, by its `var`.
 */
import { cross } from '../../../../component/look/note'
import { FONT, INK, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'

interface Rule {
  /**
   * A picture's name in the `kingrank` folder, without the extension.
   */
  icon: string
  /**
   * Wraps at 1010. Two lines of 48 with 14 between take about 110 of the label's 142; a third
   * would not fit.
   */
  text: string
}

/** A few lines, each with its picture. */
const rules = <const N extends string>(name: N, title: string, ...lines: Rule[]) =>
  box(
    { var: name, width: 1360, height: 960, visible: false },
    label({ text: title, ...wordsOn('orange', 76), centerX: 0, y: 70 }),
    ...lines.flatMap(({ icon, text }, i) => [
      image({ skin: `game_res/sudoku_king/kingrank/${icon}.png`, x: 90, y: 206 + i * 176, width: 130, height: 130 }),
      label({
        text,
        x: 260,
        y: 200 + i * 176,
        width: 1010,
        height: 142,
        font: FONT,
        fontSize: 48,
        color: INK,
        leading: 14,
        valign: 'middle',
        wordWrap: true,
      }),
    ]),
  )

/** How places are given, or points. */
export const king_com_rule = layout({
  // Lines stand 176 apart, so the fourth picture ends at 864 of 960.
  pad: () =>
    popUp(
      { width: 1360, height: 960 },
      rules(
        'labRank',
        '排行榜规则',
        { icon: 'points', text: '每场比赛的得分都会加到总积分里，积分越高，名次越靠前。' },
        { icon: 'rise', text: '晋级榜前面的小朋友可以参加下一个赛段。' },
        { icon: 'week', text: '本周榜每周一重新开始。' },
        { icon: 'vote', text: '人气榜看谁得到的加油最多，它不影响积分。' },
      ),
      rules(
        'labScore',
        '得分规则',
        { icon: 'right', text: '每场有十道题，答对一道就能得分。' },
        { icon: 'hard', text: '题目越难，得分越高。' },
        { icon: 'quick', text: '做得越快，得分越高。' },
        { icon: 'skip', text: '答错和跳过的题不得分，也不会扣分。' },
      ),
      cross('btnClose', 1324, 36),
    ),
})
