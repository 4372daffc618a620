import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { go, line, MIDDLE, small, titled } from './card_parts'

/** What a child has learned in a stage. */
export const card_stage_evaluation = layout((v) =>
  titled(
    v,
    'green',
    '阶段测评',
    image({ skin: 'pages/main_ui/cards/stage.png', x: MIDDLE, anchorX: 0.5, y: 226, width: 500, height: 270 }),
    line('labelTestName', { y: 516, fontSize: 48 }),
    small('', { text: '学了这么多，来试一试吧', y: 590 }),
    go('btnEvaluation', '开始测评', { visible: false }),
    go('btnReport', '查看报告', { colour: 'blue', visible: false }),
  ),
)
