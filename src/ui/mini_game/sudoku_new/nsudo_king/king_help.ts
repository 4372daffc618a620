/*
 * Hands a picture folder and four numbers to the shared `helpPages`.
 */
import { layout } from '../../../../core/layout/layout'
import { helpPages } from '../../common_win/parts'

/** How the tournament works. */
export const king_help = layout({
  pad: () => helpPages('game_res/sudoku_king/kingHelp', 'img_s', 1078, [0, 968, 1938, 2907]),
})
