import { layout } from '../../../core/layout/layout'
import { cover, line, slot, small } from '../../main_ui/card_parts'
import { art, board, cardButton, sign } from './parts'

/** How much English does the child know? Afterwards it leads to the report. */
export const en_card_evaluation = layout((v) =>
  slot(
    v,
    1,
    board('purple'),
    cover('imgScene', 150, art('grading'), 540, 270),
    line('labTitle2', { text: '英语能力自评', y: 434, fontSize: 52 }),
    small('labelEvaluationTips', { text: '快来完成英语能力自评', y: 510, height: 110, fontSize: 38 }),
    cardButton('btnEvaluation', '开始自评', 'orange', { label: 'labelEvaluation', fontSize: 52 }),
    sign('imgTitle', 'labTitile', '定级自评', 'purple'),
  ),
)
