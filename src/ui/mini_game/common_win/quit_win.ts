/*
 * Puts a question above two buttons, one to stay and one to leave.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { popUp, said } from './parts'

/**
 * Shared by both buttons, so they keep one size and one line. Their x, 262 and 682, lie 210 to
 * each side of the board's middle, 472.
 */
const answer = { width: 337, height: 115, y: 345 } as const

/** Asks before a game ends. */
export const quit_win = layout({
  pad: () =>
    popUp(
      { width: 944, height: 487, peeks: 'panda' },
      said('labTitle', '确定退出挑战吗', { width: 800, height: 120, fontSize: 64, centerY: -80 }),
      pressable('btn_cancel', '取消', { ...answer, colour: 'blue', x: 262 }),
      pressable('btn_sure', '确定', { ...answer, final: true, colour: 'yellow', x: 682 }),
    ),
})
