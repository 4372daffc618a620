import { back, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { view } from '../../core/layout/makers'
import { cards, noCards, title, toFirst } from './parts'

/** Trial lessons, or activities, in one strip. */
export const experience_couse_list_v2 = layout((v) =>
  view(
    stageOf(v),
    title(v),
    cards(v),
    noCards(v, 'boxNoCourse', '约好的课，会在这里等你'),
    // The cards' room reaches up to it.
    back(v, 'btnClose'),
    toFirst(v),
  ),
)
