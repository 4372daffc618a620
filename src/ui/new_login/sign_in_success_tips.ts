/*
 * Tells the user that a default password was sent to the phone; there is no answer button, and the
 * mask carries the name btnClose.
 */
import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

export const sign_in_success_tips = layout((v) =>
  note(v, {
    who: 'bear',
    title: '账号默认密码提醒',
    text: '帐号关联的默认动态密码，已发送至您的手机，请查收！建议尽早修改密码。',
    mask: 'btnClose',
  }),
)
