import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { details, shared, words } from './parts'
import { mallWindow } from './window'

/** Something was bought for the pet: would the child like to bring it there? */
export const sprite_buy_success_tip = layout((v) =>
  mallWindow(
    v,
    { width: 1180, height: 880 },
    image({ skin: details('img_60'), centerX: 0, y: 60, width: 440, height: 440 }),
    image({ var: 'imgShowSkin', centerX: 0, y: 130, width: 300, height: 300 }),
    label({ var: 'labBuyNumText', ...words({ width: 1100, height: 90 }, 60), x: 40, y: 520 }),
    pressable('btnNoAction', '不用啦', { colour: 'white', x: 300, y: 742, width: 400, height: 150, fontSize: 56 }),
    pressable('btnGoToUse', '去使用', {
      skin: shared('img_14'),
      x: 810,
      y: 738,
      width: 520,
      height: 176,
      fontSize: 66,
    }),
  ),
)
