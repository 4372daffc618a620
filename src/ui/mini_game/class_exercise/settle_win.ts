/*
 * Adds an animation, a hidden title, a figure and an empty line of text to the shared settlement
 * board, which brings the answers and buttons.
 */
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { lineOn, settlement } from './settlement'

/**
 * Also passed to `settlement`, which centres its three answers by it: (852 - 588 - 60) / 2 = 102
 * on each side.
 */
const WIDTH = 852

/** The end of a level of the lessons' exercises. */
export const settle_win = layout({
  pad: () =>
    settlement(
      { width: WIDTH, go: '继续冒险' },
      box({
        var: 'topicAni',
        runtime: QoSkeleton,
        url: 'class_exercise/spine/jiesuan.sk',
        x: WIDTH / 2,
        y: -40,
        skeX: 0,
        skeY: 0,
      }),
      image({
        var: 'detilTitle',
        skin: 'class_exercise/page/win/title_done.png',
        visible: false,
        centerX: 0,
        y: -150,
        width: 620,
        height: 190,
      }),
      box({ var: 'spriit', runtime: QoSkeleton, x: -110, y: 590, skeX: 0, skeY: 0 }),
      label({ var: 'timeLong', text: '', ...lineOn(WIDTH) }),
    ),
})
