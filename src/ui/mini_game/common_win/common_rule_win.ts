import { cross } from '../../../component/look/note'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, label, list } from '../../../core/layout/makers'
import { popUp } from './parts'

/** The longest lines have 29 letters, each a square until the display font has come. */
const LINE = { width: 1400, height: 80 }

export const common_rule_win = layout({
  pad: () =>
    popUp(
      // The page makes it lower for few lines.
      { width: 1600, height: 860, centerY: 70, peeks: 'fox', onPads: 1.15 },
      label({ text: '游戏规则', ...wordsOn('orange', 84), centerX: 0, y: 56 }),
      list(
        { var: 'tList', x: 110, top: 190, bottom: 70, width: LINE.width, direction: 'y', repeatX: 1 },
        box(LINE, label({ var: 'label', font: FONT, fontSize: 48, color: INK, ...LINE, valign: 'middle' })),
      ),
      cross('btnClose', 1564, 36),
    ),
})
