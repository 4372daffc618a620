/*
 * Puts the page of a tournament play together: a layer for the board, and over it the corner
 * buttons and the clock with its count. The order matters, since later children are drawn above
 * earlier ones. The clock's box is anchored at its right edge and gets no x here, so its place
 * must come from elsewhere.
 */
import { FULL } from '../../../../component/look/page'
import { layout } from '../../../../core/layout/layout'
import { box, image, label, view } from '../../../../core/layout/makers'
import { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { clockFace, cornerButtons, digits, share } from '../corners'

/**
 * Each x is a middle, so a number grows to both sides: 480 and 552 flank the stroke at 506 to 530.
 */
const count = { ...digits, fontSize: 42, y: 40, anchorX: 0.5 }

/** A play of the tournament. The board comes into `map`; beside the clock stands how many puzzles are solved. */
export const king_game_control = layout({
  pad: () =>
    view(
      FULL,
      box({ var: 'map', ...FULL }),
      box(
        { var: 'boxS', ...FULL },
        ...cornerButtons,
        box(
          { var: 'boxTime', width: 616, height: 122, anchorX: 1 },
          ...clockFace,
          image({ var: 'imgJiangbei', skin: share('shudu_pic4_time_jiangbei '), x: 362, y: 26, width: 64, height: 64 }),
          box({
            var: 'qosAni1',
            runtime: QoSkeleton,
            url: 'game_res/start_pk/spine/hg.sk',
            visible: false,
            x: 394,
            y: 58,
            skeX: 0,
            skeY: 0,
          }),
          label({ ...count, var: 'labX', text: 'X', fontSize: 32, x: 442, y: 45 }),
          label({ ...count, var: 'labEnm', text: '0', x: 480 }),
          image({
            var: 'imgXie',
            skin: 'game_res/sudoku_king/kingcontrol/img2.png',
            x: 506,
            y: 36,
            width: 24,
            height: 48,
          }),
          label({ ...count, var: 'labDen', text: '10', x: 552 }),
        ),
      ),
    ),
})
