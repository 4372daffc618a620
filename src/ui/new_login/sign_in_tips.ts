/*
 * Reports a failed sign-in and offers to register or to enter the data again; the message has a
 * plain label and a rich text, which starts hidden.
 */
import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'
import { richText } from '../../core/layout/makers'

export const sign_in_tips = layout((v) =>
  note(
    v,
    {
      who: 'rabbit',
      title: '登录失败',
      text: ['labelTips', ''],
      go: ['btnSignIn', '注册账号'],
      later: ['btnRemove', '重新输入'],
      close: 'btnClose',
      board: 'imgScale',
    },
    richText({ var: 'htmlTips', visible: false }),
  ),
)
