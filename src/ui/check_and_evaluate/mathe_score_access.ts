import { back, heading, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { view } from '../../core/layout/makers'
import { arrows, card, choice, nothing, recommended, strip } from './parts'

/** The evaluations that find a child's grade. */
export const mathe_score_access = layout((v) =>
  view(
    stageOf(v),
    back(v),
    heading(v, '数学思维定级测评', '_lableTop'),
    strip(
      v,
      '_listScroll',
      card(
        v,
        { picture: '_imgBg', title: 'present' },
        choice(v, '_btnStart', '开始测评'),
        choice(v, '_btnContione', '继续测评', 'middle', { colour: 'green' }),
        choice(v, '_btnLookReport', '查看报告', 'middle', { colour: 'blue' }),
        recommended(v),
      ),
    ),
    nothing(v, '_ImgEnd', '自评暂时未送达'),
    arrows(v),
  ),
)
