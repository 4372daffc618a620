import { layout } from '../../../core/layout/layout'
import { box, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'

/** The companion in the bar of a match, where no question lies beneath it. */
export const spirit_tip = layout({
  pad: () =>
    view(
      { ...PAGE, mouseThrough: true },
      box({
        var: 'sk',
        runtime: QoSkeleton,
        url: 'game_res/game_calculate/spine/qingli_calculation.sk',
        skeX: 0,
        skeY: 0,
        x: 282,
        y: 156,
        scaleX: 0.16,
        scaleY: 0.16,
        mouseEnabled: false,
      }),
    ),
})
