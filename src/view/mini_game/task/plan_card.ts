import { TASK_REWARD_STATE } from '../../../model/mini_game/task/CTASK'
import { type BoardTask, starsOf } from '../../../model/mini_game/task/task_board'

const NO_ICON = 'game_res/game_task/page/renwu_icon_fuxi.png'

/** What a card of the plan shows of a task. */
export const planCard = (task: BoardTask) => ({
  fc: `${starsOf(task)}`,
  imgIcon: task.iconUrl || NO_ICON,
  reward: { visible: task.state === TASK_REWARD_STATE.UNCLAIMED },
})
