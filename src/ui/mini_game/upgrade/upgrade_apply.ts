/*
 * Shows a poster with a headline across it, a line of text below and a button for the details.
 * labApply starts empty, so its words have to be set after the page is built.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { art, BOARD, said } from './parts'

/** When the child can sign up. */
export const upgrade_apply = layout({
  // The poster comes first so that the headline lies on it. It ends at 36 + 560 = 596, just above
  // labApply at 620.
  pad: () =>
    popUp(
      BOARD,
      image({ skin: art('yxxj_pic_haibao'), x: 40, y: 36, width: 1420, height: 560 }),
      label({ text: '请爸爸妈妈帮你报名', ...wordsOn('orange', 84), x: 0, y: 90, width: 1500, align: 'center' }),
      label({ var: 'labApply', text: '', ...said(42), x: 0, y: 620, width: 1500, align: 'center' }),
      pressable('btnDetail', '了解活动', {
        colour: 'orange',
        centerX: 0,
        y: 786,
        width: 520,
        height: 180,
        fontSize: 72,
      }),
      cross('btnClose', 1460, 40),
    ),
})
