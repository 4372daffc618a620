/*
 * Lays out a window for one medal at a time: rays and a skeleton animation behind, the medal with
 * its name and points in `boxImg`, and two buttons below. Picture, name and points have no content
 * here and have to be filled in for each medal.
 */
import { veil } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { win_runTime } from '../../../runtime/win_runTime'
import { PAGE } from '../common_win/parts'
import { art } from './small'

/** New medals, one after the other. */
export const achievement_tip = layout({
  // `boxImg` is anchored in its middle, so scaling it grows the medal from there and not from a
  // corner. `hit` covers the whole board and comes after the medal but before the buttons: placed
  // last, it would lie over them and take their clicks.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      box(
        { var: 'board', runtime: win_runTime, centerX: 0, centerY: 0, width: 1200, height: 960, mouseThrough: true },
        image({ var: 'light', skin: art('rays'), anchorX: 0.5, anchorY: 0.5, x: 600, y: 360, width: 980, height: 980 }),
        box({
          var: 'sk',
          runtime: QoSkeleton,
          url: 'game_res/achievement/spine/medal_in.sk',
          x: 600,
          y: 360,
          skeX: 0,
          skeY: 0,
        }),
        box(
          { var: 'boxImg', anchorX: 0.5, anchorY: 0.5, x: 600, y: 380, width: 700, height: 720 },
          image({ var: 'icon', centerX: 0, y: 20, width: 400, height: 480 }),
          label({ var: 'names', ...wordsOn('orange', 72), centerX: 0, y: 520 }),
          image({ skin: art('exp'), x: 230, y: 622, width: 84, height: 84 }),
          label({ var: 'lab', ...wordsOn('yellow', 62), x: 330, y: 630 }),
        ),
        box({ var: 'hit', width: 1200, height: 960 }),
        pressable('btnknow', '知道了', { colour: 'white', x: 340, y: 870, width: 420, height: 154, fontSize: 58 }),
        pressable('btnGo', '去看看', { colour: 'orange', x: 850, y: 866, width: 500, height: 176, fontSize: 68 }),
      ),
    ),
})
