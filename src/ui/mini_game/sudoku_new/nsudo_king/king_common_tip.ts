/*
 * Draws a pop-up with a code to scan, and over it one of three pairs of title and text. The pairs
 * share the same place and start hidden, as do two pictures at the left, so whoever opens it must
 * show one pair and at most one of those pictures. The code itself shows from the start.
 */
import { cross } from '../../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { image, label } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'

const art = (name: string) => `game_res/sudoku_king/kingtip/${name}.png`

/**
 * `const N` keeps the name as a literal type instead of widening it to `string`.
 */
const title = <const N extends string>(name: N, text: string) =>
  label({ var: name, text, ...wordsOn('orange', 72), centerX: 0, y: 50, visible: false })

/**
 * Ends at 290, just above the code at 296, so its height can't grow.
 */
const line = <const N extends string>(name: N, text: string) =>
  label({
    var: name,
    text,
    centerX: 0,
    y: 140,
    width: 900,
    height: 150,
    visible: false,
    font: FONT,
    fontSize: 46,
    color: INK,
    leading: 14,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  })

/** Asks the child to call its parents, who read a code with their phones. Each kind shows its own lines. */
export const king_common_tip = layout({
  // The pictures at -330 are 420 wide: they stick out at the left and cover the board's first 90.
  pad: () =>
    popUp(
      { width: 1080, height: 840 },
      title('labCross', '快速通关方法'),
      line('labCrossValue', '快速通关方法就在这里，快叫爸爸妈妈来帮你找吧！'),
      title('labVote', '参与人气之星'),
      line('labVoteValue', '参与人气投票，让爸爸妈妈一起来帮你助威吧'),
      title('labRule', '活动规则'),
      line('labRuleValue', '快叫爸爸妈妈来帮你看看活动规则是什么吧！'),
      image({ var: 'imgQr', skin: art('img1'), centerX: 0, y: 296, width: 400, height: 400 }),
      label({ text: '扫描上方二维码', font: FONT, fontSize: 44, color: SOFT, centerX: 0, y: 722 }),
      image({ var: 'imgLian', skin: art('img2'), x: -330, y: 270, width: 420, height: 560, visible: false }),
      image({ var: 'imgVote', skin: art('3img'), x: -330, y: 270, width: 420, height: 560, visible: false }),
      cross('btnClose', 1044, 36),
    ),
})
