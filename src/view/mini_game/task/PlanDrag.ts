/*
 * Tells a tap on a planned card from a draw, and reports either one through the callbacks it is
 * given. A press remembers the task and starts listening on the stage; the moves show a dragged
 * copy once the finger has gone far enough sideways, and the release decides whether it was
 * dropped on the tasks. The plan itself is not changed here: whoever hears of the tap or the drop
 * does that.
 */
import type { NodesOf } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { stage } from '../../../engine/stage'
import type { BoardTask } from '../../../model/mini_game/task/task_board'
import type { game_task } from '../../../ui/mini_game/task/game_task'
import { planCard } from './plan_card'

export type BoardNodes = Node & NodesOf<typeof game_task>

interface Heard {
  taskAt(index: number): BoardTask | undefined
  tapped(task: BoardTask): void
  /** It was let go over the list of tasks. */
  dropped(task: BoardTask): void
}

/** Cards of the plan can be tapped, or drawn back to the list of tasks. */
export class PlanDrag {
  private task: BoardTask | undefined
  private fromX = 0
  private isDrawn = false

  constructor(
    private readonly page: BoardNodes,
    list: BoardNodes['planList'],
    private readonly heard: Heard,
  ) {
    list.onPointer((event, index) => {
      const task = heard.taskAt(index)
      if (!task) return
      if (event.type === 'press') this.press(task, event)
      // The flag stays set after the release until the next press, so a click that follows a draw
      // does not count as a tap.
      if (event.type === 'click' && !this.isDrawn) heard.tapped(task)
    })
  }

  get destroyed(): boolean {
    return this.page.destroyed
  }

  private press(task: BoardTask, { x }: Pointing) {
    this.task = task
    this.fromX = x
    this.isDrawn = false
    // Listeners of an earlier press go first, so one finger is not heard twice.
    stage.pointer.offOwner(this)
    stage.pointer.on('move', this, this.move)
    stage.pointer.on('up', this, this.release)
  }

  private move(x: number, y: number) {
    const { drag, dragIcon, drag_fc, dragReward } = this.page
    if (!this.isDrawn) {
      // Only the sideways distance starts a draw: straight up or down shows nothing. Once drawn,
      // the copy follows both x and y.
      if (Math.abs(x - this.fromX) < stage.pointer.slip) return
      this.isDrawn = true
      stage.pointer.noClick()
      const { fc, imgIcon, reward } = planCard(this.task!)
      dragIcon.skin = imgIcon
      drag_fc.text = fc
      dragReward.visible = reward.visible
      drag.visible = true
    }
    const at = this.page.fromStage(x, y)
    drag.pos(at.x, at.y)
  }

  private release(isCancelled: boolean) {
    stage.pointer.offOwner(this)
    const { drag, taskList, notask } = this.page
    if (this.destroyed || !this.isDrawn) return
    drag.visible = false
    if (isCancelled) return
    const { x, y } = stage.pointer
    // An empty list is hidden and the notice stands in its place, so there is a target to drop on
    // in both cases.
    const over = taskList.visible ? taskList : notask
    if (over.covers(...xy(over, x, y))) this.heard.dropped(this.task!)
  }
}

const xy = (node: Node, x: number, y: number): [number, number] => {
  const at = node.fromStage(x, y)
  return [at.x, at.y]
}
