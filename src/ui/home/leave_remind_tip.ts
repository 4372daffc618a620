import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { choice, closeCorner, frame, mask, placed, TEXT } from './tip_parts'

const BLUE = '#2F3FE8'

/** A lesson that the child is on leave from can't be entered. */
export const leave_remind_tip = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    mask(),
    box(
      placed(v),
      frame('blue'),
      image({ skin: 'pages/home/img_leave.png', centerX: 0, y: 64, width: 200, height: 200 }),
      label({ text: '请假后无法进入课堂', centerX: 0, y: 290, font: TEXT, fontSize: 48, color: BLUE }),
      label({ text: '如有疑问，请联系工作人员', centerX: 0, y: 372, font: TEXT, fontSize: 35, color: BLUE }),
      choice(['btn_qd', 'lab_reviewReport'], '确定', {
        x: 548,
        y: 530,
        width: 300,
        height: 104,
        skin: 'pages/home/btn_01.png',
        sizeGrid: '0,50,0,50',
      }),
      closeCorner('btnClose', 'btn_close_01'),
    ),
  ),
)
