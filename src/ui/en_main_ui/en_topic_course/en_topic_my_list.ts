import { stageOf } from '../../../component/look/page'
import { layout } from '../../../core/layout/layout'
import { view } from '../../../core/layout/makers'
import { topicPage, way } from './topic_parts'

/** The topic courses that the child has booked. */
export const en_topic_my_list = layout((v) =>
  view(
    stageOf(v),
    ...topicPage(v, '我的专题课', v(40, 60), '还没有约过专题课'),
    way(v, 'boxBtnInfo', '什么是专题课', 0),
  ),
)
