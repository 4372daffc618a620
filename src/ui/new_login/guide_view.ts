import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

export const guide_view = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    image({ var: 'imgBg', skin: `pages/main_ui/bg/img_login_bg${v('', '_ipad')}.jpg`, bottom: 0, centerX: 0 }),
    label({ text: '欢迎你', font: 'HuaKang', fontSize: v(90, 120), color: '#36515B', centerX: 0, centerY: -120 }),
  ),
)
