import { opens } from '../../../core/layout/opens'
import type { BoardTask, TENTER_TYPE } from '../../mini_game/task/task_board'
import { windowOf } from './files'

const board = windowOf('task', 'game_res/game_task/page.atlas')

/** The task board. */
export const task = {
  game_task: opens({
    ...board,
    image: ['task_deer', 'task_deer2', 'renwu'].map((name) => `game_res/game_task/spine/${name}.png`),
  }),
  game_task_win: opens<BoardTask>(board),
  /** Takes a task, and where its reward is taken. */
  game_task_reward: opens<[task: BoardTask, enter: TENTER_TYPE]>(board),
}
