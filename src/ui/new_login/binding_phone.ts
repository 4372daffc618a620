/*
 * Lays out the page that binds a phone number, put together from the shared form pieces. Below the
 * phone form two boxes take the same room: box_bottom, seen at first, and box_abroad, hidden at
 * first, which adds a password and a consent row. Code that shows one has to hide the other, or
 * their rows lie over each other.
 */
import { FULL, stageOf } from '../../component/look/page'
import { SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, hbox, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import {
  action,
  closeButton,
  consent,
  eye,
  link,
  NEW_PASSWORD,
  panel,
  passwordField,
  phoneForm,
  sized,
  words,
} from './parts'

const NOTICE =
  '根据《中华人民共和国网络安全法》要求，使用互联网服务需要进行身份证身份信息验证。请绑定手机号验证，感谢您的支持和理解。'

export const binding_phone = layout((v) => {
  // All measures pass through this factor: the panel of 1000 by 890 becomes 900 by 801 at 0.9 and
  // 800 by 712 at 0.8.
  const u = sized(v(0.9, 1, 0.8))
  // The phone form ends at 480, so the button of box_bottom can stand at 500; it is 480 * 0.3 =
  // 144 high and ends at 644. In box_abroad the password takes 480 to 600 and consent begins at
  // 612, so that button keeps its default row, 714.
  return view(
    stageOf(v),
    closeButton(u),
    box(
      { runtime: FitBox, centerX: 0, centerY: u(68), width: u(1000), height: u(890) },
      ...panel(u, 'pages/new_login/assets/img_text_1.png'),
      phoneForm(u),
      box(
        { var: 'box_bottom', ...FULL },
        action(u, 'btnLogin', '绑定并登录', { y: 500, final: true }),
        hbox(
          { var: 'labelUserTips', centerX: 0, y: u(640) },
          words(u, '点击查看'),
          link(u, 'label_agreement', '《用户&隐私协议》'),
        ),
        label({
          text: NOTICE,
          fontSize: u(28),
          color: SOFT,
          align: 'center',
          wordWrap: true,
          width: u(860),
          centerX: 0,
          y: u(728),
        }),
      ),
      box(
        { var: 'box_abroad', ...FULL, visible: false },
        passwordField(u, { prompt: NEW_PASSWORD, restrict: '0-9A-Za-z' }),
        eye(u),
        consent(u),
        action(u, 'btnBindPhone', '绑定手机号', { final: true }),
      ),
    ),
  )
})
