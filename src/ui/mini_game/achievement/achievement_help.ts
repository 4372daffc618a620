/*
 * Leaves the whole pad layout to `helpPages`, handing it this page's own values.
 */
import { layout } from '../../../core/layout/layout'
import { helpPages } from '../common_win/parts'

/** How medals are won. */
export const achievement_help = layout({
  pad: () => helpPages('game_res/achievement/page', 'ac', 1078, [0, 971, 1946, 2921, 3896]),
})
