import { layout } from '../../core/layout/layout'
import { cover, go, line, paper, slot, small, titleOf } from './card_parts'

/** The beginners' course. */
export const card_abc = layout((v) =>
  slot(
    v,
    1,
    paper('blue'),
    titleOf('入门课', 'blue'),
    cover('imgCoursePic', 222),
    line('labelCourseName', { text: '------', y: 494, height: 94, fontSize: 46 }),
    small('labelTips', { text: '------', y: 590 }),
    go('btnMid', '去学习', { colour: 'green' }),
  ),
)
