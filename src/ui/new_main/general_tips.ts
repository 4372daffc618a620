import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { board, closeCorner, DIALOG, heading, mask, message } from '../new_login/dialog'
import { action, FULL, sized } from '../new_login/parts'

/** A question to say yes or no to. */
export const general_tips = layout((v) => {
  const u = sized(v(1, 1.15))
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image({ ...mask, var: 'img_bg' }),
    box(
      { var: 'box_all', centerX: 0, centerY: u(40), width: u(DIALOG), height: u(500) },
      board(u, 'img_icon_16'),
      label({ ...heading(u), var: 'txt_title', y: u(90) }),
      label({ ...message(u), var: 'txt_info', y: u(170), height: u(150) }),
      action(u, 'btn_quxiao', '取消', { x: 50, y: 350, width: 370, look: 'done' }),
      action(u, 'btn_quren', '确定', { x: 460, y: 350, width: 370 }),
      closeCorner(u, 'btn_close'),
    ),
  )
})
