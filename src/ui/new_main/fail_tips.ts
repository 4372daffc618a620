import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { CZinnyImage } from '../../runtime/CZinnyImage'
import { board, closeCorner, DIALOG, heading, mask, message } from '../new_login/dialog'
import { action, FULL, sized } from '../new_login/parts'

/** All screens show it as pads do. */
export const fail_tips = layout({
  pad: () => {
    const u = sized(1)
    return view(
      { width: 2048, height: 1536, ...FULL },
      image(mask),
      image(
        {
          var: 'imgScale',
          runtime: CZinnyImage,
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: 40,
          width: DIALOG,
          height: 560,
        },
        board(u, 'img_icon_12'),
        label({ ...heading(u), text: '温馨提示', y: 90 }),
        label({
          ...message(u),
          var: 'labelTips',
          text: '当前您的设备配置过低，进入可能导致应用闪退，建议更换设备',
          y: 170,
          height: 200,
        }),
        action(u, 'btnRemove', '确定', { y: 410, width: 370 }),
        closeCorner(u, 'btnClose'),
      ),
    )
  },
})
