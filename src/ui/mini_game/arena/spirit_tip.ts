import { layout } from '../../../core/layout/layout'
import { box, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAD } from './frame'

/** The companion in the scene of a match. */
export const spirit_tip = layout({
  pad: () =>
    view(
      { ...PAD, mouseThrough: true },
      box(
        { var: 'all', ...PAD, mouseThrough: true },
        box({
          var: 'sk',
          runtime: QoSkeleton,
          url: 'game_res/game_calculate/spine/qingli_calculation.sk',
          skeX: 0,
          skeY: 0,
          x: 639,
          y: 1321,
          scaleX: 0.25,
          scaleY: 0.25,
          mouseEnabled: false,
        }),
      ),
    ),
})
