/*
 * Shows five pictures, `pk_text_1.png` to `pk_text_5.png`, in one scrolling column.
 */
import { layout } from '../../../core/layout/layout'
import { helpPages } from './parts'

/** The arena's rules. */
export const pk_text = layout({
  pad: () => helpPages('game_res/game_calculate/pages', 'pk_text_', 1078, [0, 940, 1881, 2821, 3762]),
})
