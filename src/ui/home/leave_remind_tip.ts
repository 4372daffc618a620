import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** A lesson that the child is on leave from can't be entered. */
export const leave_remind_tip = layout((v) =>
  note(v, {
    who: 'rabbit',
    title: '请假后无法进入课堂',
    text: '如有疑问，请联系工作人员',
    go: ['btn_qd', '确定', 'lab_reviewReport'],
    close: 'btnClose',
    mask: 'img_bg',
  }),
)
