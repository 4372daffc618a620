import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { go, line, MIDDLE, titled } from './card_parts'

/** Parents choose when their child has lessons. */
export const card_self = layout((v) =>
  titled(
    v,
    'green',
    '自助排课',
    image({ skin: 'pages/main_ui/cards/code_frame.png', x: MIDDLE, anchorX: 0.5, y: 250, width: 340, height: 340 }),
    image({ var: 'img_code', x: MIDDLE, anchorX: 0.5, y: 296, width: 248, height: 248 }),
    line('lab_tips', { text: '前往微信扫一扫自助排课', y: 660, fontSize: 40, visible: false }),
    go('btnEvaluation', '前往排课', { label: 'lab_btnStatus', width: 480 }),
  ),
)
