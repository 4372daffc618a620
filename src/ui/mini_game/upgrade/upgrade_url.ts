/*
 * Lays out one centred picture over a veil. `titleImg` fills `box_board`, so the cross, placed in
 * the box's coordinates, stays at the picture's upper right corner.
 */
import { cross, veil } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { box, image, view } from '../../../core/layout/makers'
import { PAGE } from '../common_win/parts'

/** A picture that tells of the activity. */
export const upgrade_url = layout({
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      box(
        { var: 'box_board', width: 1400, height: 920, centerX: 0, centerY: 0 },
        image({ var: 'titleImg', width: 1400, height: 920, centerX: 0, centerY: 0 }),
        cross('btnClose', 1370, 40),
      ),
    ),
})
