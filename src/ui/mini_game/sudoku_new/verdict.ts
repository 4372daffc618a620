import { box } from '../../../core/layout/makers'
import { FitBox } from '../../../runtime/FitBox'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

/** The companion that judges a board. Its words stand far above its feet, and low stages have room for them, too. */
export const verdict = (visible = true) =>
  box(
    { runtime: FitBox, room: { part: { left: 0, right: 0, top: -620, bottom: 290 }, above: 20, below: 20, most: 1 } },
    box({
      var: 'aniOneQo',
      runtime: QoSkeleton,
      url: 'game_res/start_pk/spine/qingli.sk',
      curAniName: 'right',
      visible,
    }),
  )
