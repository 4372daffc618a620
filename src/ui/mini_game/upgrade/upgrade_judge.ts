/*
 * Opens the challenge with a poster, a headline, a line for the time and three buttons: rules,
 * start and ranking. It shares board and poster with the sign-up page, so new art changes both.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { art, BOARD, said } from './parts'

/** The door to the challenge. */
export const upgrade_judge = layout({
  // The buttons stand 420 apart with the start button at 750, the middle of the board, and larger
  // than its neighbours. timeLab is empty until its text is set.
  pad: () =>
    popUp(
      BOARD,
      image({ skin: art('yxxj_pic_haibao'), x: 40, y: 36, width: 1420, height: 560 }),
      label({ text: '小学，我来啦！', ...wordsOn('orange', 96), x: 0, y: 80, width: 1500, align: 'center' }),
      label({ var: 'timeLab', text: '', ...said(40), x: 0, y: 620, width: 1500, align: 'center' }),
      pressable('btnHelp', '规则', { colour: 'white', x: 330, y: 790, width: 340, height: 150, fontSize: 58 }),
      pressable('btnStart', '开始挑战', { colour: 'orange', x: 750, y: 786, width: 460, height: 180, fontSize: 72 }),
      pressable('btnList', '排行榜', { colour: 'white', x: 1170, y: 790, width: 340, height: 150, fontSize: 58 }),
      cross('btnClose', 1460, 40),
    ),
})
