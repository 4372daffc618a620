import { stretched } from '../../../component/look/controls'
import { stageOf } from '../../../component/look/page'
import { layout } from '../../../core/layout/layout'
import { box, image, panel, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { topicPage, way } from './topic_parts'

/** Where the column of categories and the row of cards stand, and the button that folds the column. */
export const OPEN = { column: 0, cards: 282, fold: { x: 238, y: 19, rotation: 0 } }
export const FOLDED = { column: -260, cards: 22, fold: { x: 320, y: 19, rotation: 180 } }

/** Topic courses: their categories in a column, and the courses of one of them in a row. */
export const en_topic_list = layout((v) =>
  view(
    stageOf(v),
    ...topicPage(v, '专题课', OPEN.cards, '这里还没有专题课'),
    way(v, 'boxBtnMyCourse', '我的专题课', 0),
    way(v, 'boxBtnInfo', '什么是专题课', 1),
    box(
      {
        var: 'boxSelLeft',
        left: OPEN.column,
        top: v(186, 330),
        bottom: v(20, 220),
        width: 282,
        mouseThrough: true,
        visible: false,
      },
      image({ ...stretched('board', 'blue'), left: -90, right: 8, top: 0, bottom: 0, mouseThrough: false }),
      panel({ var: 'panOne', direction: 'y', vScrollBarSkin: '', left: 0, width: 262, top: 34, bottom: 34 }),
      image({
        var: 'btnCloseLeft',
        runtime: ImageRunTime,
        skin: 'en_student_res/topiccourse/fold.png',
        ...OPEN.fold,
        width: 96,
        height: 100,
      }),
    ),
  ),
)
