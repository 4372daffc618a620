/*
 * Shows a child's tasks, moves them in and out of the plan, and pays out their rewards. All three
 * handlers change or read the same object from tasks(child).
 */
import { type Ask, ok, refuse, routes } from '../../route'
import { petOf } from '../../state/mini_game/qlSprite/pet'
import { GROWN } from '../../state/mini_game/qlSprite/seedling'
import { tasks } from '../../state/mini_game/task'

export default routes({
  'app/task/index': ({ child }) => {
    const { all, plan } = tasks(child)
    return ok({
      // A seedling neither eats nor bathes.
      allTaskList: all.filter(
        ({ id, event }) => !plan.includes(id) && (petOf(child).level >= GROWN || !event.startsWith('sprite.')),
      ),
      planList: plan.map((number) => all.find(({ id }) => id === number)),
    })
  },
  'app/task/transCategory': ({ child, body }: Ask<{ task_id: number; category: number }>) => {
    const { plan } = tasks(child)
    const others = plan.filter((id) => id !== body.task_id)
    // Changed in place, since a new array wouldn't reach the kept plan. With [1, 2, 3], task 1 and
    // category 1 give [2, 3, 1]; category 0 gives [2, 3].
    plan.splice(0, plan.length, ...others, ...(body.category ? [body.task_id] : []))
    return ok()
  },
  'app/task/getReward': ({ child, body }: Ask<{ task_id: number }>) => {
    const task = tasks(child).all.find(({ id }) => id === body.task_id)
    // An unknown task is refused here, too.
    if (task?.state !== 1) return refuse(15000, '奖励已经领过啦')
    task.state = 2
    child.stars += task.rewards[0].itemValue
    return ok({ rewards: task.rewards })
  },
})
