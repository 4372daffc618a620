/*
 * Lays out a welcome over a background picture, with a box of two buttons, back to the login or
 * onwards. The box stays hidden until other code shows boxWays, and labWhy starts empty.
 */
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'

const SIZE = { width: 1240, height: 340 }
/**
 * y is the button's middle, so it reaches from 155 to 325 within the 340 of SIZE. With their
 * middles at 620 - 260 and 620 + 260 the two buttons span 125 to 595 and 645 to 1115, which leaves
 * 50 between them.
 */
const BUTTON = { width: 470, height: 170, y: 240 }

export const guide_view = layout((v) =>
  view(
    stageOf(v),
    image({ var: 'imgBg', skin: `pages/main_ui/bg/img_login_bg${v('', '_ipad')}.jpg`, bottom: 0, centerX: 0 }),
    label({ text: '欢迎你', font: 'HuaKang', fontSize: v(90, 120), color: '#36515B', centerX: 0, centerY: -120 }),
    box(
      { var: 'boxWays', visible: false, ...SIZE, centerX: 0, centerY: v(130, 160) },
      label({ var: 'labWhy', text: '', font: 'HuaKang', fontSize: 56, color: '#36515B', centerX: 0, y: 20 }),
      pressable('btnLogin', '返回登录', { colour: 'white', ...BUTTON, x: SIZE.width / 2 - 260 }),
      pressable('btnGo', '继续', { colour: 'orange', ...BUTTON, x: SIZE.width / 2 + 260 }),
    ),
  ),
)
