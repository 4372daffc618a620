import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { line, MIDDLE, titled } from './card_parts'

/** There are no lessons. */
export const card_no_course = layout((v) =>
  titled(
    v,
    'blue',
    '暂无课程安排',
    image({ skin: 'pages/main_ui/cards/card_cont_4.png', x: MIDDLE, anchorX: 0.5, y: 240, width: 420, height: 380 }),
    line('', { text: '您暂时没有任何课程安排', y: 660, fontSize: 40 }),
  ),
)
