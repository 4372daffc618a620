/*
 * Shows a small plate with green words over the whole page. The plate sits in a box of 2048 by
 * 1536 that is centred in the view, so it keeps its distance from the middle on any screen.
 */
import { wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label, view } from '../../../../core/layout/makers'
import { win_runTime } from '../../../../runtime/win_runTime'

/** Praise for a moment; taps go to the board beneath. */
export const right_tip = layout({
  // With `anchorY` 1, y is the plate's lower edge: it reaches from 864 to 1003.
  pad: () =>
    view(
      { width: 2048, height: 1536, left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false, mouseThrough: true },
      box(
        { width: 2048, height: 1536, centerX: 0, centerY: 0 },
        image(
          { var: 'boxRight', runtime: win_runTime, width: 455, height: 139, anchorY: 1, x: 1024, y: 1003 },
          image({ skin: 'game_res/sudoku_king/kingcontrol/img10.png', x: 2, y: 7, width: 450, height: 130 }),
          label({ text: '答对啦', ...wordsOn('green', 50), x: 225, y: 42, width: 162, align: 'center' }),
        ),
      ),
    ),
})
