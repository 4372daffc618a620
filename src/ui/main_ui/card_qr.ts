import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { line, MIDDLE, titled } from './card_parts'

/** A code with which parents book a lesson. */
export const card_qr = layout((v) =>
  titled(
    v,
    'green',
    '扫码约课',
    image({ skin: 'pages/main_ui/cards/code_frame.png', x: MIDDLE, anchorX: 0.5, y: 226, width: 320, height: 320 }),
    image({ var: 'imgQR', x: MIDDLE, anchorX: 0.5, y: 266, width: 240, height: 240 }),
    line('labelDesc', { text: '微信扫码关注公众号, 免费预约价值328体验课', y: 570, height: 200, fontSize: 38 }),
  ),
)
