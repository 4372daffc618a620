import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { popUp } from './parts'

export const qrcode_win = layout({
  pad: () =>
    popUp(
      { width: 661, height: 660, peeks: 'panda' },
      image({ var: 'pic', centerX: 0, y: 90, width: 302, height: 299 }),
      pressable('btnSure', '我知道了', { colour: 'orange', width: 400, height: 150, centerX: 0, y: 510 }),
    ),
})
