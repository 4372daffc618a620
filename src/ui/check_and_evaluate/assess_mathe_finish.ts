import { back, heading, stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { view } from '../../core/layout/makers'
import { card, choice, nothing, strip } from './parts'

/** The evaluations at the end of a camp. */
export const assess_mathe_finish = layout((v) =>
  view(
    stageOf(v),
    back(v),
    heading(v, '结营总结', '_lableTi'),
    strip(
      v,
      'listEndSeek',
      card(
        v,
        { picture: '_imgBgLittle', title: '_lablePresent' },
        choice(v, '_btnStart', '开始总结'),
        choice(v, '_btnContione', '继续总结', 'middle', { colour: 'green' }),
        choice(v, '_btnLookReport', '查看报告', 'left', { colour: 'blue' }),
        choice(v, '_btnAgain', '重新总结', 'right', { colour: 'white' }),
      ),
      'arrows',
    ),
    nothing(v, '_imgEnd', '自评暂时未送达'),
  ),
)
