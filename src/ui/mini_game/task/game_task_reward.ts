/*
 * Shows the rewards of a task in a single row over one button that takes them. There is no cross
 * here, unlike on the task's own page. The pictures' paths come from game_task, so that module is
 * loaded along with this one.
 */
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label, list, view } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { task } from './game_task'

/** What a finished task brings. */
export const game_task_reward = layout({
  // Two cells fit the list: 2 * 210 + 36 = 456 of 457. Starting at 252 it is centred on the board;
  // a third reward would need other measures.
  pad: () =>
    popUp(
      { name: 'all', width: 960, height: 660, peeks: 'panda', centerY: 60 },
      label({ text: '任务完成啦！', ...wordsOn('orange', 72), y: 56, width: 960, align: 'center' }),
      list(
        { var: 'rewardList', x: 252, y: 180, width: 457, height: 250, repeatY: 1, spaceX: 36 },
        view(
          { width: 210, height: 250 },
          image({ skin: task('plate'), x: 15, width: 180, height: 180 }),
          image({ name: 'icon', x: 35, y: 20, width: 140, height: 140 }),
          label({ name: 'labStart', font: FONT, fontSize: 44, color: INK, y: 190, width: 210, align: 'center' }),
        ),
      ),
      pressable('btnReward', '领取', { colour: 'orange', centerX: 0, y: 550, width: 460, height: 170, fontSize: 70 }),
    ),
})
