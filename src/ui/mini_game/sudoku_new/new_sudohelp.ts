import { layout } from '../../../core/layout/layout'
import { helpPages } from '../common_win/parts'

/** How the kinds of sudoku are played. */
export const new_sudohelp = layout({
  pad: () => helpPages('new_sudoku/help_big_img', 's', 1000, [1, 887, 1773, 2659, 3545]),
})
