/*
 * Shows one banner on a board with a picture of the pet's, and a closing cross near the upper
 * right corner.
 */
import { cross } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { popUp } from './parts'

const pet = (name: string) => `ql_sprite/public/${name}.png`

export const sound_tip = layout({
  // The banner leaves 31 free at each side, (1324 - 1262) / 2; moved up by 5, it has 26 above and
  // 36 below.
  pad: () =>
    popUp(
      { width: 1324, height: 668, skin: pet('tanchuangkuang') },
      image({ skin: pet('znyx_pic_tonggaobanner'), centerX: 0, centerY: -5, width: 1262, height: 606 }),
      cross('btnClose', 1290, 40, 104),
    ),
})
