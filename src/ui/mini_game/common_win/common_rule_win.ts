import { cross } from '../../../component/look/note'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, label, list } from '../../../core/layout/makers'
import { popUp } from './parts'

export const common_rule_win = layout({
  pad: () =>
    popUp(
      { width: 1100, height: 820 },
      list(
        { var: 'tList', x: 110, y: 100, width: 900, height: 610, direction: 'y', repeatX: 1, spaceY: 14 },
        box(
          { width: 900, height: 44 },
          label({ var: 'label', font: FONT, fontSize: 30, color: INK, width: 900, height: 44, valign: 'middle' }),
        ),
      ),
      cross('btnClose', 1064, 36),
    ),
})
