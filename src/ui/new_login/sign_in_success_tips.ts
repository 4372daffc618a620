import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { board, DIALOG, heading, mask, message } from './dialog'
import { FULL, sized } from './parts'

export const sign_in_success_tips = layout((v) => {
  const u = sized(v(1, 1.15))
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image({ ...mask, var: 'btnClose' }),
    box(
      { centerX: 0, centerY: u(40), width: u(DIALOG), height: u(480) },
      board(u, 'img_icon_13'),
      image({
        skin: 'pages/main_ui/assets/img_bg_20.png',
        sizeGrid: '66,90,0,90',
        left: 0,
        right: 0,
        top: 0,
        height: u(151),
      }),
      label({
        ...heading(u),
        text: '账号默认密码提醒',
        color: '#FFFFFF',
        stroke: u(9),
        strokeColor: '#2E8FE0',
        y: u(52),
      }),
      label({
        ...message(u),
        text: '帐号关联的默认动态密码，已发送至您的手机，请查收！建议尽早修改密码。',
        y: u(175),
        height: u(260),
      }),
    ),
  )
})
