import { layout } from '../../../core/layout/layout'
import { helpPages } from './parts'

/** How the task board works. */
export const help_view = layout({
  pad: () => helpPages('game_res/game_task/page', 'task', 1078, [0, 940, 1881, 2821, 3762]),
})
