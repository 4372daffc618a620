import { layout } from '../../core/layout/layout'
import { box, image, label, richText, view } from '../../core/layout/makers'
import { board, closeCorner, DIALOG, heading, mask, message } from './dialog'
import { action, FULL, sized } from './parts'

export const sign_in_tips = layout((v) => {
  const u = sized(v(1, 1.15))
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image(mask),
    box(
      { var: 'imgScale', centerX: 0, centerY: u(40), width: u(DIALOG), height: u(500) },
      board(u, 'img_icon_16'),
      label({ ...heading(u), text: '登录失败', y: u(90) }),
      label({ ...message(u), var: 'labelTips', y: u(170), height: u(150) }),
      richText({ var: 'htmlTips', visible: false }),
      action(u, 'btnRemove', '重新输入', { x: 50, y: 350, width: 370, look: 'done' }),
      action(u, 'btnSignIn', '注册账号', { x: 460, y: 350, width: 370 }),
      closeCorner(u, 'btnClose'),
    ),
  )
})
