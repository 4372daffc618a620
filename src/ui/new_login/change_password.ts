/*
 * Lays out the page for setting a new password: phone form, password field with a control that
 * empties it, and one button to confirm.
 */
import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import {
  action,
  clearPassword,
  closeButton,
  cross,
  NEW_PASSWORD,
  panel,
  passwordField,
  phoneForm,
  sized,
} from './parts'

export const change_password = layout((v) => {
  const u = sized(v(0.95, 1, 0.86))
  // Without a consent row the button moves up from its default 714 to 642. Being 144 high it ends
  // at 786, inside the panel's 820; the default would end at 858.
  return view(
    stageOf(v),
    closeButton(u),
    box(
      { runtime: FitBox, centerX: 0, centerY: u(68), width: u(1000), height: u(820) },
      ...panel(u, 'pages/new_login/assets/img_text_2.png'),
      phoneForm(u),
      passwordField(u, { prompt: NEW_PASSWORD }),
      clearPassword(u),
      action(u, 'btnChange', '确定', { y: 642, final: true }),
      cross(u, 'btnRemove'),
    ),
  )
})
