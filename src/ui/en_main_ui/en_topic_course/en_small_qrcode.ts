import { note } from '../../../component/look/note'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'

/** The code with which parents book a topic course. */
export const en_small_qrcode = layout((v) =>
  note(
    v,
    { who: 'fox', close: 'btnClose', board: 'boxTween', place: { y: -500 } },
    image({ skin: 'pages/main_ui/cards/code_frame.png', x: -560, y: 110, width: 420, height: 420 }),
    image({ var: 'imgQrCode', x: -504, y: 166, width: 308, height: 308 }),
    label({
      text: '扫描二维码\n去小程序约课吧',
      font: FONT,
      fontSize: 72,
      color: INK,
      leading: 28,
      x: -90,
      y: 130,
      width: 640,
      height: 380,
      valign: 'middle',
    }),
  ),
)
