/*
 * Shows the planned tasks in a box as terms of a sum, with the total of their stars. Opening makes
 * the box visible and fills it; later changes of the plan come in through the same update, which
 * does nothing while the box is hidden. A click on a card is passed on as taking the reward or
 * putting the task back, depending on its state.
 */
import { TASK_REWARD_STATE } from '../../../model/mini_game/task/CTASK'
import { type BoardTask, starsOf } from '../../../model/mini_game/task/task_board'
import type { BoardNodes } from './PlanDrag'
import { planCard } from './plan_card'

interface Heard {
  take(task: BoardTask): void
  putBack(task: BoardTask): void
  closed(): void
}

/** The plan as a sum: what all its tasks bring together. */
export class PlanSum {
  private plan: BoardTask[] = []

  constructor(
    private readonly page: BoardNodes,
    private readonly heard: Heard,
  ) {
    page.summarizeCloseBtn.on('click', page, () => this.close())
    page.sumList.onPointer(({ type }, index) => {
      const task = this.plan[index]
      if (type !== 'click' || !task) return
      if (task.state === TASK_REWARD_STATE.UNCLAIMED) heard.take(task)
      else heard.putBack(task)
    })
  }

  open(plan: BoardTask[]) {
    const { sumBg, sumBox } = this.page
    // This has to come before the update, which returns early for a hidden box.
    sumBg.visible = sumBox.visible = true
    sumBox.openSelf()
    this.update(plan)
  }

  /** Without a plan there is nothing to sum up. */
  update(plan: BoardTask[]) {
    const { sumBox, sumList, sumStarFc } = this.page
    this.plan = plan
    if (!sumBox.visible) return
    if (!plan.length) return this.close()
    // Three cards make a row, and the first of each has no sign before it: cards 0 and 3 go
    // without, 1, 2, 4 and 5 have one.
    sumList.array = plan.map((task, i) => ({ ...planCard(task), jiahao: { visible: i % 3 > 0 } }))
    sumStarFc.text = `${plan.reduce((sum, task) => sum + starsOf(task), 0)}`
  }

  private close() {
    const { sumBg, sumBox } = this.page
    sumBg.visible = false
    sumBox.closeSelf(() => {
      // Hidden only once the closing has run, so the box can still be seen until then.
      sumBox.visible = false
    })
    this.heard.closed()
  }
}
