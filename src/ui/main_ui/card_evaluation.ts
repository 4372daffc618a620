import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { go, line, MIDDLE, small, titled } from './card_parts'

/** Which grade suits a child. */
export const card_evaluation = layout((v) =>
  titled(
    v,
    'green',
    '能力自评',
    image({ skin: 'pages/main_ui/cards/grade.png', x: MIDDLE, anchorX: 0.5, y: 226, width: 500, height: 270 }),
    line('labelEvaluationTips', { text: '做有趣的题，找适合你的课', y: 536, fontSize: 40 }),
    line('labelReportTips', { text: '自评完成啦！', y: 520, fontSize: 46, visible: false }),
    small('labNewTip1', { text: '想了解更多？点这里问老师', y: 590, color: '#2E8FE0', visible: false }),
    small('labNewTip4', { text: '快看看你的报告吧', y: 590, visible: false }),
    go('btnEvaluation', '开始自评'),
    go('btnReport', '查看报告', { colour: 'blue', visible: false }),
  ),
)
