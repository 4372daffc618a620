import { back, heading, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { view } from '../../core/layout/makers'
import { arrows, card, choice, nothing, strip } from './parts'

/** The evaluations at the end of each stage. */
export const stage_assess = layout((v) =>
  view(
    stageOf(v),
    back(v),
    heading(v, '阶段总结'),
    strip(
      v,
      '_listScroll',
      card(
        v,
        { picture: '_imgBg', title: 'present' },
        choice(v, '_btnStart', '开始总结'),
        choice(v, '_btnContione', '继续总结', 'middle', { colour: 'green' }),
        choice(v, '_btnLookReport', '查看报告', 'middle', { colour: 'blue' }),
      ),
      'arrows',
    ),
    nothing(v, '_imgEnd', '总结暂时未送达'),
    arrows(v),
  ),
)
