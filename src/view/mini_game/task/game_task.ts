/*
 * Runs the board from two local lists, the tasks outside the plan and those in it, which are
 * copied from the model and drawn together. A move between them is shown first, then sent, then
 * corrected by a reload; a counter drops answers that a later move or request has overtaken.
 * Dragging and the sum are left to helpers that call back here, so each move goes through the same
 * method. On opening, the lists must be taken before the spirit and the finger are shown, as both
 * depend on them.
 */
import { clock } from '../../../clock/clock'
import { EVENT_CLOSE_TASK, EVENT_TASK_GO, EVENT_UPDATE_TASK } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sayAlone } from '../../../core/sound/say_alone'
import { getIsOther } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { Label } from '../../../engine/nodes/label'
import { chain, stopTweens, tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { DATA_TYPE, TASK_REWARD_STATE } from '../../../model/mini_game/task/CTASK'
import {
  type BoardTask,
  MOST_PLANNED,
  ofType,
  shareOf,
  starsOf,
  TENTER_TYPE,
} from '../../../model/mini_game/task/task_board'
import { openPage } from '../../../model/open_page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { game_task as layout } from '../../../ui/mini_game/task/game_task'
import { asksAgain } from '../../asks_again'
import { fitText } from '../../fit_text'
import { closer } from '../common_win/window'
import { PlanDrag } from './PlanDrag'
import { PlanSum } from './PlanSum'
import { planCard } from './plan_card'

const { UNFINISHED, UNCLAIMED, GETED } = TASK_REWARD_STATE

const chest = (waits: boolean) => `game_res/game_task/page/${waits ? 'hjbfxk_pic_bxdk' : 'renwu_pic_baoxiang_2'}.png`

/** Full length of a row's bar. */
const progressLength = 181
/** Room for a task's name before its chest. */
const NAME = 320
/** Stars that the total grows by at each tick. */
const COUNT = 10

/** The board of tasks: the child puts up to six of them into its plan, and takes what finished ones bring. */
export class game_task extends Page(layout) {
  private readonly model = CGameInfo.instance().task
  /**
   * Undefined stands for the tab with all tasks.
   */
  private type: DATA_TYPE | undefined
  private all: BoardTask[] = []
  private plan: BoardTask[] = []
  /**
   * Number of the latest request or move. A reload keeps the number it started with, and its
   * answer counts only while the two are equal.
   */
  private asked = 0
  /**
   * Set when the page gets its data; closing needs it, so no close can be heard before that.
   */
  private leave!: () => Promise<boolean>
  /**
   * Fields are set up after the base constructor has run, so the nodes of the layout exist when
   * the sum attaches its listeners to them.
   */
  private readonly sum = new PlanSum(this, {
    take: (task) => this.openReward(task, TENTER_TYPE.PLAN),
    putBack: (task) => this.move(task, false),
    closed: () => this.showSpirit(),
  })
  private readonly notices = { [EVENT_TASK_GO]: this.closeTask, [EVENT_UPDATE_TASK]: () => this.reload() }

  constructor() {
    super()
    if (getIsOther()) for (const node of [this.board, this.sumBox]) node.scale(0.8)
  }

  override setPageData(open: ParamRespOpenUI) {
    // When this answers true, nothing below is set up in this call: no listeners, no lists.
    if (asksAgain(this, open, () => this.model.reqTaskData())) return
    this.leave = closer(this, this.board, this.bg)
    EventNotice.instance().AddNotices(this, this.notices)
    this.btnClose.on('click', this, this.closeTask)
    this.btnHelp.on('click', this, () => openPage('help_view'))
    this.btnSum.on('click', this, () => {
      this.say(4)
      this.sum.open(this.plan)
    })
    const tabs = [
      [this.allTaskBtn, undefined],
      [this.courseTaskBtn, DATA_TYPE.courseTask],
      [this.dailyTaskBtn, DATA_TYPE.dailyTask],
    ] as const
    for (const [tab, type] of tabs)
      tab.clickHanler = () => {
        playPkBtnSound()
        this.type = type
        this.showTasks()
      }
    // Rows are rendered again with new data, so the old click listener is taken off before the new
    // one goes on; otherwise one tap would act several times. The task is looked up at the click
    // and not at the rendering, so it is the one that the row's index stands for by then.
    this.taskList.onRender((row, index) => {
      fitText(row.childByName<Label>('taskDes')!, NAME)
      const hear = (name: string, then: (task: BoardTask) => void) =>
        row
          .childByName(name)!
          .offAll('click')
          .on('click', this, () => then(this.shown[index]))
      hear('btnPlan', (task) => this.push(task))
      hear('imgIcon', (task) => openPage('game_task_win', task))
      hear('box', (task) => this.openChest(task))
    })
    new PlanDrag(this, this.planList, {
      // Reads the field at each call, because a move replaces the whole array and a kept one would
      // be out of date.
      taskAt: (index) => this.plan[index],
      tapped: (task) => this.openPlanned(task),
      dropped: (task) => this.drop(task),
    })
    this.say(5)
    this.take()
    // Must follow the taking of the lists: drawing them sets the deer to its idle clip if there
    // are tasks, and this then picks the clip that suits the plan.
    this.showSpirit()
    this.showFinger()
  }

  /** After a night there are other tasks. Nobody waits for them. */
  override onPageUnfold() {
    // The request is handed over bare, without the loading wrapper that the default one has.
    this.reload(this.model.reqTaskData())
  }

  override onPageClose() {
    CGameInfo.instance().getQlInfo.reqBaglist().catch(debug)
  }

  private say(line: 1 | 2 | 4 | 5) {
    sayAlone(`game_res/game_task/music/Task_Voice${line}.wav`, this)
  }

  private get shown(): BoardTask[] {
    return ofType(this.all, this.type)
  }

  private async closeTask() {
    // No more taps while the board is leaving. The closing is announced only if leaving comes back
    // true.
    this.mouseEnabled = false
    if (await this.leave()) EventNotice.instance().Emit(EVENT_CLOSE_TASK)
  }

  /** Takes what the model has, and shows it. */
  private take() {
    // The arrays are copied, but the tasks in them are still the model's own objects.
    this.all = [...(listOf(this.model.getmAllTaskData()) as BoardTask[])]
    this.plan = [...(listOf(this.model.getmPlanTaskData()) as BoardTask[])]
    this.show()
  }

  private show() {
    this.showTasks()
    this.showPlan()
    this.sum.update(this.plan)
  }

  /** Asks for all tasks again; only the latest answer is shown, as the child may have moved on. */
  private async reload(asking = loading(this.model.reqTaskData())) {
    // If request 1 is under way and a move raises the number to 2, the answer to 1 finds 1 against
    // 2 and is dropped. A failed request gets logged and leaves the lists as they are.
    const asked = ++this.asked
    const answer = await this.still(asking).catch(debug)
    if (answer && asked === this.asked) this.take()
  }

  // All tasks

  private showTasks() {
    const { shown } = this
    this.taskList.visible = shown.length > 0
    this.notask.visible = !shown.length
    // A started bar is at least 28 wide: a share of 0.1 would give 18.1 and becomes 28, while 0.5
    // gives 90.5. With a share of 0 the bar is hidden.
    this.taskList.array = shown.map((task) => ({
      taskDes: task.name ?? '',
      progress: { width: Math.max(28, shareOf(task) * progressLength), visible: shareOf(task) > 0 },
      imgIcon: planCard(task).imgIcon,
      box: { skin: chest(task.state === UNCLAIMED) },
      btnPlan: { visible: !!task.transferable },
    }))
    if (shown.length) this.spirit.play('task_deer_idle', true)
  }

  private openChest(task: BoardTask) {
    this.say(2)
    if (task.state === UNCLAIMED) this.openReward(task, TENTER_TYPE.TASK)
    else onShowTips(task.state === GETED ? '已经领取过了哦!' : '任务还没有完成哦!')
  }

  private openReward(task: BoardTask, enter: TENTER_TYPE) {
    openPage('game_task_reward', [task, enter])
  }

  // The plan

  private showPlan() {
    const hasPlan = this.plan.length > 0
    this.planList.visible = this.planBoard.visible = hasPlan
    this.planList.array = this.plan.map(planCard)
    // Started at each drawing, also when the total is the same; the first tick then ends it.
    clock.loopTicks(1, this, this.count)
  }

  /** The total grows or shrinks to its new value. */
  private count() {
    // The label itself holds the count. From 0 to 25 it shows 10, 20, 25, and from 25 to 5 it
    // shows 15, 5; the limits keep it from stepping past the total and swinging around it. The
    // next tick finds both equal and stops the loop.
    const total = this.plan.reduce((sum, task) => sum + starsOf(task), 0)
    const now = Number(this.countStart.text)
    if (now === total) return clock.clear(this, this.count)
    this.countStart.text = `${now < total ? Math.min(now + COUNT, total) : Math.max(now - COUNT, total)}`
  }

  private push(task: BoardTask) {
    this.say(1)
    if (this.plan.length >= MOST_PLANNED) return onShowTips('任务设置已达上限')
    this.move(task, true)
    // The move changes the plan before it first waits, so the length already includes the new
    // task: the third one flies the star at index 2.
    this.fly(this.plan.length)
  }

  private openPlanned(task: BoardTask) {
    this.say(2)
    if (task.state === UNCLAIMED) this.openReward(task, TENTER_TYPE.PLAN)
    else openPage('game_task_win', task)
  }

  private drop(task: BoardTask) {
    // A finished task stays in the plan until its reward is taken, so nothing is sent for it.
    if (task.state === UNCLAIMED) onShowTips('已经完成的计划无法转移到任务中哦', true)
    else this.move(task, false)
  }

  /** Shows it at its new place at once; then the server says where it is. */
  private async move(task: BoardTask, intoPlan: boolean) {
    const others = (tasks: BoardTask[]) => tasks.filter(({ id }) => id !== task.id)
    this.all = intoPlan ? others(this.all) : [...this.all, task]
    this.plan = intoPlan ? [...this.plan, task] : others(this.plan)
    // An answer asked for before the move would put the task back in its old place, so it is made
    // stale here.
    this.asked++
    this.show()
    await this.still(this.model.reqTransCategory(task.id, intoPlan ? 1 : 0)).catch(debug)
    // Runs after a failed request too, so a move that the server did not accept is undone on the
    // board.
    this.reload()
  }

  /** The new task's star flies into the bag. */
  private fly(place: number) {
    const star = this.stars.childAt(place - 1)
    if (!star) return
    const { x, y } = star
    const bag = { x: this.planBoard.x + this.btnSum.x - 26, y: this.planBoard.y + this.btnSum.y - 45 }
    stopTweens(star)
    star.visible = true
    const done = () => {
      Object.assign(star, { x, y, alpha: 1, visible: false })
      this.sk.play('idle')
    }
    tween(star, { ...bag, alpha: 0.4 }, 400, { done })
  }

  // Who helps

  private showSpirit() {
    // An empty plan gives the idle clip; otherwise one finished task whose reward waits is enough
    // for the reward clip.
    const waits = this.plan.some(({ state }) => state === UNCLAIMED)
    const clip = !this.plan.length ? 'idle' : waits ? 'jiangli' : 'naotou'
    this.spirit.play(`task_deer_${clip}`, true)
  }

  /** Shows once what can be done. */
  private showFinger() {
    const toDo = ofType(this.all, DATA_TYPE.courseTask).some(({ state }) => state === UNFINISHED)
    // The mark is kept in the model and not in the page, so opening the board again does not
    // repeat the hint.
    if (!toDo || this.model.getIsPlayFingerAni()) return
    this.model.setIsPlayFingerAni(true)
    const { finger } = this
    const { x, y } = finger
    finger.visible = true
    chain(
      finger,
      [
        [{ x: x + 40, y: y + 40 }, 500],
        [{ x, y }, 600, { delay: 100 }],
      ],
      true,
    )
    // The first press anywhere on the page that reaches it ends the endless movement.
    this.once('press', this, () => {
      stopTweens(finger)
      finger.visible = false
    })
  }
}
