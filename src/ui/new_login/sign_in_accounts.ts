/*
 * Builds a registration dialog in which one phone form serves two alternative lower parts. The
 * first, box_bottom, has a button and links to the agreements; box_abroad starts hidden and brings
 * a password field, consent and a button of its own. Both cover the same area, with links at 720
 * in one and a button at 706 in the other, so whoever shows one must hide the other.
 */
import { FULL, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, hbox, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import {
  action,
  closeButton,
  consent,
  cross,
  eye,
  link,
  NEW_PASSWORD,
  panel,
  passwordField,
  phoneForm,
  sized,
  words,
} from './parts'

export const sign_in_accounts = layout((v) => {
  // The factors are for wide screens, pads and phones, in that order.
  const u = sized(v(0.85, 1, 0.78))
  return view(
    stageOf(v),
    closeButton(u),
    box(
      { runtime: FitBox, centerX: 0, centerY: u(68), width: u(1000), height: u(940) },
      ...panel(u, 'pages/new_login/assets/img_text_3.png'),
      phoneForm(u),
      box(
        { var: 'box_bottom', ...FULL },
        action(u, 'btnSignIn', '注册', { y: 500, final: true }),
        hbox({ centerX: 0, y: u(650) }, words(u, '注册即表示同意'), link(u, 'labelTips', '《用户协议》')),
        hbox(
          { centerX: 0, y: u(720) },
          link(u, 'labelPrivacyTips', '《隐私协议》'),
          link(u, 'labelChildrenTips', '《儿童隐私协议政策》'),
        ),
      ),
      box(
        { var: 'box_abroad', ...FULL, visible: false },
        passwordField(u, { prompt: NEW_PASSWORD }),
        eye(u),
        consent(u),
        action(u, 'btnBindPhone', '注册', { y: 706, final: true }),
      ),
      hbox({ centerX: 0, bottom: u(20) }, words(u, '已有账号？'), link(u, 'labLogin', '去登录')),
      cross(u, 'btnRemove'),
    ),
  )
})
