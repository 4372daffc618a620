/*
 * Lays out a window for pads with one large picture, a button for sound, an orange button to go on
 * and a closing cross. `imgTask` has no skin in the layout, so it stays blank until one is set.
 */
import { cross } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { popUp } from '../common_win/parts'
import { shiny } from './settlement'

/**
 * Gives the board its size and the cross its x, 1200 - 30 = 1170, so the cross keeps to the right
 * edge if the width changes.
 */
const BOARD = { width: 1200, height: 880 }

/** What happens on the map, in a picture that is read out. */
export const task_win = layout({
  pad: () =>
    popUp(
      { ...BOARD, centerY: 20 },
      image({ var: 'imgTask', x: 50, y: 48, width: 1100, height: 620 }),
      image({
        var: 'btnSound',
        runtime: ImageRunTime,
        skin: 'class_exercise/page/win/sound.png',
        x: 200,
        y: 762,
        width: 144,
        height: 150,
      }),
      shiny('btnContinue', '开始挑战', { colour: 'orange', x: 600, y: 760, width: 460, height: 166 }),
      cross('btnClose', BOARD.width - 30, 30),
    ),
})
