import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { board, closeCorner, DIALOG, heading, mask, message } from '../new_login/dialog'
import { action, FULL, sized } from '../new_login/parts'

/** Help is on its way. */
export const tips_dialog = layout((v) => {
  const u = sized(v(1, 1.15))
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image(mask),
    box(
      { centerX: 0, centerY: u(40), width: u(DIALOG), height: u(500) },
      board(u, 'img_icon_13'),
      label({ ...heading(u), text: '收到啦', y: u(90) }),
      label({ ...message(u), text: '你的问题已经告诉老师了，很快就会有人来帮忙！', y: u(170), height: u(150) }),
      action(u, 'btn_ok', '知道了', { y: 350, width: 370 }),
      closeCorner(u, 'btn_close'),
    ),
  )
})
