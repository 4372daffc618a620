import { back, FULL, heading, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'
import { cards, noCards, toFirst } from '../live_lesson/parts'

/** The lessons of one topic course. */
export const en_topic_detail_list = layout((v) =>
  view(
    stageOf(v),
    image({ skin: `en_student_res/shore/${v('sea_wide', 'sea_pad')}.jpg`, ...FULL }),
    heading(v, '专题课'),
    cards(v),
    noCards(v, 'boxNoCourse', '这里还没有课程'),
    toFirst(v),
    back(v, 'btnClose'),
  ),
)
