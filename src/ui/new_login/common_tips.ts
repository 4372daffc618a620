/*
 * Fills the shared note with a title, named buttons and an empty message, which is set later
 * through labelTips.
 */
import { answer, note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

export const common_tips = layout((v) =>
  note(
    v,
    {
      who: 'rabbit',
      title: ['labelTitle', '温馨提示'],
      text: ['labelTips', ''],
      go: ['btnRight', '注册账号'],
      later: ['btnLeft', '重新输入'],
      close: 'btnClose',
    },
    answer('btnCenter', '知道了'),
  ),
)
