import { layout } from '../../core/layout/layout'
import { box, image } from '../../core/layout/makers'
import { BUTTON, go, LEFT, line, MIDDLE, paper, RIGHT, slot, small, titleOf } from './card_parts'

/** A topic to explore once its lessons are over. */
export const card_pro_evaluation = layout((v) =>
  slot(
    v,
    1,
    paper('orange', 'imgBg'),
    titleOf('专题探索', 'orange', 'labTitle'),
    box(
      { var: 'imgCoursePic', x: MIDDLE, anchorX: 0.5, y: 226, width: 500, height: 250, mouseEnabled: true },
      image({ var: 'imgTopic', skin: 'pages/main_ui/cards/topic_maths.png', top: 0, bottom: 0, left: 0, right: 0 }),
    ),
    line('labelTestName', { y: 490, fontSize: 48 }),
    small('labelTips', { y: 556, height: 90 }),
    go('btnNotEnable', '即将开启', { colour: 'grey', visible: false }),
    go('btnEvaluation', '去探索', { visible: false }),
    go('btnReport', '看报告', {
      colour: 'blue',
      ...BUTTON,
      ...LEFT,
      label: 'labelReport',
      fontSize: 46,
      visible: false,
    }),
    go('btnReEvoluation', '再探索', { colour: 'white', ...BUTTON, ...RIGHT, fontSize: 46, visible: false }),
  ),
)
