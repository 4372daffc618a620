/*
 * Shows a picture above one orange button. `pic` has no skin in the layout, so the board stays
 * blank there until one is set.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { popUp } from './parts'

export const qrcode_win = layout({
  pad: () =>
    popUp(
      { width: 720, height: 780, peeks: 'panda', centerY: 60 },
      image({ var: 'pic', centerX: 0, y: 80, width: 440, height: 436 }),
      pressable('btnSure', '我知道了', { colour: 'orange', width: 400, height: 150, centerX: 0, y: 632 }),
    ),
})
