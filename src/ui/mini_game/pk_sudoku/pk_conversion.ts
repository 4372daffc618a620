/*
 * Builds the pop-up in which a star price is shown and one button buys a ticket. The price and the
 * small line under the button start empty and must be filled in.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp, said } from '../common_win/parts'

/** Stars for a ticket. */
export const pk_conversion = layout({
  // labPrice comes after imgUsual and lies on it: both have their middle at 280, from 160 + 120
  // and 700 / 2 - 70.
  pad: () =>
    popUp(
      { width: 1040, height: 700, centerY: 80, peeks: 'fox' },
      said('topic', '使用星星兑换挑战券么?', { width: 900, height: 100, fontSize: 60, centerY: -248 }),
      image({
        var: 'imgUsual',
        skin: 'game_res/start_pk/startimg/exchange.png',
        centerX: 0,
        y: 160,
        width: 720,
        height: 240,
      }),
      said('labPrice', '', { width: 900, height: 240, fontSize: 72, centerY: -70 }),
      pressable('btnOne', '兑换一张', { final: true, width: 460, height: 180, centerX: 0, y: 488 }),
      label({ var: 'numLab', text: '', centerX: 0, y: 590, font: FONT, fontSize: 48, color: SOFT }),
      cross('btnClose', 1000, 40),
    ),
})
