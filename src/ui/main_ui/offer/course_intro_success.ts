import { note } from '../../../component/look/note'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'

/** The free lesson is theirs: with this code parents reach the adviser. */
export const course_intro_success = layout((v) =>
  note(
    v,
    { who: 'bear', go: ['btnYes', '知道啦'], close: 'btnClose', board: 'boxTween', place: { y: -500 } },
    image({ skin: 'pages/main_ui/cards/code_frame.png', x: -560, y: 44, width: 340, height: 340 }),
    image({ var: 'imgQrcode', x: -514, y: 90, width: 248, height: 248 }),
    label({
      text: '领取成功！\n微信扫一扫，\n联系课程顾问',
      font: FONT,
      fontSize: 60,
      color: INK,
      leading: 24,
      x: -160,
      y: 60,
      width: 700,
      height: 300,
      valign: 'middle',
    }),
  ),
)
