/*
 * Lays out a window over a veil, with rays, a trophy bearing the level, a list of rewards and one
 * button to take them. The list starts hidden, and the level is a placeholder of 0 until it is
 * filled in.
 */
import { veil } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { win_runTime } from '../../../runtime/win_runTime'
import { PAGE } from '../common_win/parts'
import { art, said } from './small'

/** The child has reached a level: what it gets for that. */
export const achievement_reward = layout({
  // The middle of the window is at 600. The rays are anchored there, the trophy reaches it with
  // 430 + 340 / 2 and the level with 560 + 80 / 2, so these three move together. The level comes
  // after the trophy in order to be drawn on it.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      box(
        { var: 'all', runtime: win_runTime, centerX: 0, centerY: 0, width: 1200, height: 940 },
        image({ var: 'light', skin: art('rays'), anchorX: 0.5, anchorY: 0.5, x: 600, y: 330, width: 980, height: 980 }),
        image({ skin: art('trophy'), x: 430, y: 40, width: 340, height: 340 }),
        label({ text: '升级啦！', ...wordsOn('orange', 88), centerX: 0, y: 370 }),
        label({ var: 'level', text: '0', ...wordsOn('orange', 96), x: 560, y: 170, width: 80, align: 'center' }),
        list(
          { var: 'rewardList', x: 300, y: 510, height: 230, width: 600, repeatY: 1, spaceX: 30, visible: false },
          view(
            { width: 190, height: 230 },
            image({ skin: art('plate'), width: 190, height: 190 }),
            image({ name: 'icon', x: 35, y: 25, width: 120, height: 120 }),
            label({ name: 'labStart', ...said(50), x: 0, y: 140, width: 190, align: 'center' }),
          ),
        ),
        pressable('btnTake', '收下', { colour: 'orange', centerX: 0, y: 840, width: 520, height: 176, fontSize: 70 }),
      ),
    ),
})
