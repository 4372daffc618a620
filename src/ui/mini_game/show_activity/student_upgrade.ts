/*
 * Describes a pop-up with two lines of words, a looping skeleton animation and one button to
 * unwrap the gift.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { box } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { popUp, said } from '../common_win/parts'

/** A gift for a finished stage, still wrapped. */
export const student_upgrade = layout({
  // Words are placed from the middle, the skeleton from the corner: on a board 820 high, centerY
  // -336 puts the middle of labHead at 410 - 336 = 74, while x 380 is half of the width 760.
  pad: () =>
    popUp(
      { width: 760, height: 820 },
      said('labHead', '提示', { width: 680, height: 90, fontSize: 64, centerY: -336 }),
      said('labTitle', '你收到一份升阶礼物', { width: 680, height: 70, fontSize: 50, centerY: -246 }),
      box({
        var: 'sk',
        runtime: QoSkeleton,
        url: 'game_res/show_activity/spine/lihe.sk',
        curAniName: 'idle',
        x: 380,
        y: 580,
        skeX: 0,
        skeY: 0,
        bLoop: true,
      }),
      pressable('btnChai', '拆礼物', { colour: 'orange', width: 480, height: 170, centerX: 0, y: 690 }),
    ),
})
