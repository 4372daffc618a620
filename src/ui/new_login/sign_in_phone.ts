/*
 * Builds the registration step for a phone number that is already known: it stands in a label
 * instead of a field, with a link to change it, above a new password, consent and the button.
 * These rows have fixed places, 286, 424 and 540, so moving one means checking its neighbours. The
 * eye must get the same 286 as the password field to stay on its row.
 */
import { stageOf } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { action, closeButton, consent, eye, link, NEW_PASSWORD, panel, passwordField, ROW, sized } from './parts'

export const sign_in_phone = layout((v) => {
  const u = sized(v(0.95, 1, 0.88))
  return view(
    stageOf(v),
    closeButton(u),
    box(
      { runtime: FitBox, centerX: 0, centerY: u(68), width: u(1000), height: u(800) },
      ...panel(u, 'pages/new_login/assets/img_text_4.png'),
      image({ skin: 'pages/new_login/assets/img_phone.png', x: u(86), y: u(182), width: u(56), height: u(56) }),
      label({
        var: 'labPhone',
        text: '您的手机号',
        font: FONT,
        fontSize: u(48),
        color: INK,
        x: u(166),
        y: u(ROW.phone),
        height: u(120),
        valign: 'middle',
      }),
      box({ right: u(70), y: u(170) }, link(u, 'labChangePhone', '换个手机号')),
      passwordField(u, { prompt: NEW_PASSWORD, y: 286 }),
      eye(u, 286),
      consent(u, 424),
      action(u, 'btnBindPhone', '注册', { y: 540, final: true }),
      box({ centerX: 0, bottom: u(20) }, link(u, 'labLogin', '返回登录')),
    ),
  )
})
