/*
 * Describes the pop-up that follows a purchase: the thing in a shine, how many were bought, and a
 * choice between going on in the store and using it. Only icon and numLab are left open, to be
 * filled in before it is shown.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { store } from './parts'

/** Something was bought. */
export const store_succeed = layout({
  // The icon is anchored at its middle, so it stays in the centre of the shine: 920 / 2 = 460 and
  // 150 + 180 = 330. The times sign is a label of its own, so numLab takes the bare number.
  pad: () =>
    popUp(
      { width: 920, height: 760, peeks: 'panda', centerY: 60 },
      label({ text: '买到啦！', centerX: 0, y: 60, font: FONT, fontSize: 76, color: INK }),
      image({ skin: store('shine'), centerX: 0, y: 150, width: 400, height: 360 }),
      image({ var: 'icon', x: 460, y: 330, width: 210, height: 210, anchorX: 0.5, anchorY: 0.5 }),
      label({ text: '×', x: 590, y: 410, font: FONT, fontSize: 60, color: INK }),
      label({ var: 'numLab', text: '', x: 640, y: 406, font: FONT, fontSize: 68, color: INK }),
      pressable('btnNot', '再逛逛', { colour: 'white', x: 250, y: 640, width: 340, height: 136 }),
      pressable('btnGo', '去使用', { colour: 'orange', x: 640, y: 634, width: 420, height: 156 }),
      cross('closeBtn', 884, 40),
    ),
})
