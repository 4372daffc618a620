import { layout } from '../../../core/layout/layout'
import { helpPages } from './parts'

/** How the star store works. */
export const help_view_store = layout({
  pad: () => helpPages('game_res/store/page', 'store', 1078, [0, 788, 1576, 2363, 3151]),
})
