/*
 * Shows either a reminder to book that takes the whole card, or a picture on top and up to four
 * rows of tasks. setData only hides what was there and sends a request for the lessons left; its
 * answer chooses between remind and applyTopView with applyPlans. The plans kept from that answer
 * then serve the taps on rows and the arrow for more. hideAll must come before each new painting,
 * as the painting steps mostly switch things on.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../../model/en_main_ui/CEnPlayerInfo'
import { CEnReqProto } from '../../../model/en_main_ui/CEnReqProto'
import { type EnglishTask, hasToDo, isTrial, mustBook, PLANS, taskType } from '../../../model/en_main_ui/tasks'
import { recordsIn } from '../../../model/live_lesson/course_centre'
import { en_card_task as layout } from '../../../ui/en_main_ui/en_card/en_card_task'
import { art } from '../../../ui/en_main_ui/en_card/parts'
import { Card } from '../../main_ui/strip/Card'
import { point, sweep } from './pointers'

interface Tasks {
  data?: { title?: string; data?: EnglishTask[] | null } | null
}

const NAME = { page_name: '任务卡片' }
const levelEn = () => CEnPlayerInfo.instance().getUserLevelStage()

/** Rows that there are. */
const ROWS = [1, 2, 3, 4] as const
/** So far from its end the panel says again that there is more. */
const MORE = 20

/** What the child should do next. Without any lesson it is a reminder to book some. */
export class en_card_task extends Card(layout) {
  /**
   * True after the request for the remaining lessons brought nothing, so that there was nothing to
   * paint from.
   */
  isBlank = false
  private mCardInfo: Tasks = {}
  private plans: EnglishTask[] = []
  /**
   * Counted from 0 while the nodes are named from 1: rows[0] holds btnPlan1.
   */
  private readonly rows = ROWS.map((n) => ({
    button: this[`btnPlan${n}`],
    tag: this[`imgTag${n}`],
    logo: this[`imgLogo${n}`],
    label: this[`labelPlanTips${n}`],
  }))
  /**
   * The resting places are read before a tween moves the arrows, as point starts from them each
   * time.
   */
  private readonly arrowX = this.imgArrow.x
  private readonly arrowY = this.imgArrow2.y

  constructor() {
    super()
    for (const [i, { button }] of this.rows.entries()) button.on('click', this, this.onPlan, [i])
    this.imgNoAllCourse.on('click', this, this.onBook)
    this.imgChange.on('click', this, this.onBook)
    this.pan.scroll.on('change', this, this.onBarValueChange)
  }

  async setData(_where: number, tasks: Tasks): Promise<this> {
    this.mCardInfo = tasks
    this.labTitle.text = tasks.data?.title ?? ''
    this.hideAll()
    // Not awaited: setData is done while the card is still empty, and the rows come with the
    // answer.
    this.askRemain()
    SENSOR.ENGLISH.卡片曝光({ levelEn: levelEn(), ...NAME })
    return this
  }

  /** Its arrows move for nobody now. */
  clearData() {
    this.hideAll()
    // A new object, so that an answer still under way finds another mCardInfo than it began with
    // and paints nothing.
    this.mCardInfo = {}
  }

  // What it shows

  private hideAll() {
    for (const node of [this.imgChange, this.imgNoAllCourse, this.btnShit, this.labGoTask, this.labPreCourse])
      node.visible = false
    for (const { button } of this.rows) button.visible = false
    this.plans = []
    this.highlight(-1)
    this.showMore(false)
  }

  /** Whether the child has lessons left decides what the card is about. */
  private async askRemain() {
    const tasks = this.mCardInfo
    const remain = await this.still(CEnReqProto.reqCourseRemain(false))
    // Compares identity: of two quick setData calls only the later one gets to paint.
    if (tasks !== this.mCardInfo) return
    this.isBlank = !remain
    if (!remain) return warn('剩余课时请求失败，无法渲染任务卡片')
    const list = recordsIn(tasks.data?.data)
    const books = mustBook(list, remain)
    // Comes before applyTopView, which hides the labels again when there is a picture on top.
    this.imageBoxGuide.visible = this.labels.visible = !books
    this.pan.mouseEnabled = !books
    if (books) return this.remind(list[0])
    const top = list.find(({ type }) => type === taskType.ONE || type === taskType.TWO)
    if (top) this.applyTopView(top)
    // Filtered before it is cut: types without a plan take up no row, and of six plans the first
    // four are shown.
    this.applyPlans(list.filter(({ type }) => PLANS[type]).slice(0, ROWS.length))
  }

  /** The whole card asks to book a lesson. */
  private remind(task: EnglishTask | undefined) {
    this.imgNoAllCourse.visible = this.labPreCourse.visible = true
    this.btnShit.visible = isTrial(task)
    this.btnShit.y = 509
    // Trial lessons have btnShit on the card as well, so the text moves up to make room.
    this.labPreCourse.y = isTrial(task) ? 372 : 411
  }

  private applyTopView(task: EnglishTask) {
    const books = task.type === taskType.ONE
    this.imgChange.visible = true
    this.imgChange.skin = art(books ? 'img4' : 'img_35')
    // Only the picture that asks to book takes taps; the other one merely shows.
    this.imgChange.mouseEnabled = books
    this.labPreCourse.visible = books
    this.labGoTask.visible = !books
    this.labPreCourse.y = isTrial(task) ? 226 : 273
    this.btnShit.visible = books && isTrial(task)
    this.btnShit.y = 363
    this.labels.visible = false
  }

  private applyPlans(plans: EnglishTask[]) {
    this.plans = plans
    // Rows beyond the plans are not touched here; they stay hidden from hideAll.
    for (const [i, task] of plans.entries()) {
      const { button, tag, logo, label } = this.rows[i]
      const isOpen = hasToDo(task)
      button.visible = true
      button.alpha = isOpen ? 1 : 0.5
      tag.visible = isOpen
      logo.skin = art(`task_${task.type}`)
      label.text = task.title ?? ''
    }
    this.pan.scroll.value = 0
    // Of a done task followed by two open ones the second row is marked, index 1. With nothing
    // left to do findIndex gives −1, which takes the mark away.
    this.highlight(plans.findIndex(hasToDo))
    this.showMore(this.hasFourth())
  }

  private hasFourth() {
    // Only the fourth row matters for the arrow: with three plans, or a fourth that is done, there
    // is nothing to point at.
    return this.plans.length === ROWS.length && hasToDo(this.plans[3])
  }

  /** Marks the row that comes first; −1 for none. */
  private highlight(row: number) {
    const { boxHighlight, imgHighlight, imgArrow, arrowX } = this
    const isOn = row >= 0
    boxHighlight.visible = isOn
    // A button at y 300 and a box 100 high put the box at 250.
    if (isOn) boxHighlight.y = this.rows[row].button.y - boxHighlight.height / 2
    // The light starts one own width left of the box and runs to its right edge; null stops it.
    sweep(imgHighlight, -imgHighlight.width, isOn ? boxHighlight.width : null)
    point(imgArrow, 'x', arrowX, isOn ? arrowX - 20 : null)
  }

  /** An arrow says that there is more below. */
  private showMore(isOn: boolean) {
    // Scrolling calls this many times, and point starts its movement anew at each call. Comparing
    // with visible, which point itself sets, lets only a change through.
    if (isOn !== this.imgArrow2.visible) point(this.imgArrow2, 'y', this.arrowY, isOn ? this.arrowY + 12 : null)
  }

  private onBarValueChange() {
    const { value, max } = this.pan.scroll
    // With a max of 100, 100 hides the arrow and 75 brings it back, while 85 leaves it as it is,
    // so it does not flicker near the end.
    if (value >= max) this.showMore(false)
    else if (max - value > MORE && this.hasFourth()) this.showMore(true)
  }

  // What it does

  private onBook() {
    CEnOpenPage.openPreview()
    this.report('约课提醒')
  }

  private onPlan(row: number) {
    const task = this.plans[row]
    const plan = PLANS[task?.type]
    if (!plan) return
    if (!hasToDo(task)) return onShowTips(plan.none, true)
    // Only an explicit false from open keeps the tap out of the reports; a plan that returns
    // nothing counts as opened.
    if (plan.open(task) !== false) this.report(plan.said)
  }

  private report(button_name: string) {
    SENSOR.ENGLISH.任务卡片按钮点击({ levelEn: levelEn(), button_name, ...NAME })
  }
}
