/*
 * Builds a pop-up with a title, a line saying that finished challenges still earn points, and two
 * buttons. Their x is the middle: btnNo ends at 453.5 and btnYes begins at 514, so they stay
 * apart.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { popUp, said } from '../common_win/parts'

/** Asks before a sudoku ends. */
export const exit_game = layout({
  pad: () =>
    popUp(
      { name: 'boxBig', width: 967, height: 517, peeks: 'panda' },
      said('labTitle', '确定退出挑战吗', { width: 880, height: 100, fontSize: 58, centerY: -160 }),
      said('labText', '已经完成的挑战也会获得积分哦，你的努力不会白费！', {
        width: 800,
        height: 150,
        fontSize: 42,
        centerY: -40,
      }),
      pressable('btnNo', '取消', { colour: 'blue', width: 337, height: 115, x: 285, y: 351 }),
      pressable('btnYes', '确定', { colour: 'yellow', width: 340, height: 115, x: 684, y: 352 }),
    ),
})
