import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { details, shared, words } from './parts'
import { mallWindow } from './window'

/** What became of an exchange. */
export const nibos_buy_success_tip = layout((v) =>
  mallWindow(
    v,
    { width: 1040, height: 760 },
    image({
      var: 'imgSuccessShow',
      skin: details('img_59'),
      centerX: 0,
      y: 56,
      width: 300,
      height: 240,
      visible: false,
    }),
    label({
      var: 'labTextTip',
      ...words({ width: 860, height: 230 }, 54),
      x: 90,
      y: 300,
      wordWrap: true,
      leading: 25,
    }),
    pressable('btnKnow', '我知道了', {
      skin: shared('img_14'),
      centerX: 0,
      y: 636,
      width: 520,
      height: 170,
      fontSize: 62,
    }),
  ),
)
