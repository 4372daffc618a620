/*
 * Offers up to two tasks side by side, self-evaluation on the left and booking on the right, and
 * sends each tap on its way. `initData` keeps the record, and the click handlers read it again, so
 * a tap acts on the same data that dressed the buttons. A task without a record is neither dressed
 * nor shown.
 */
import { HomeConst } from '../../../common/home'
import { E_EVAL_STATUS } from '../../../common/lessons/home_cards'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { warn } from '../../../core/tools/log'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import type { HomeCard } from '../../../model/home/home_records'
import { openBooking } from '../../../model/home/openers/booking'
import { sayClosed } from '../../../model/host_page'
import { card_enter } from '../../../ui/home/card_enter'
import { dress } from './parts/faces'
import { showHalves } from './parts/halves'
import { alone } from './parts/lesson_config'

const { IMG_BTN_BG_GARY: GREY, IMG_BTN_BG_ORANGE: ORANGE, IMG_BTN_BG_BLUE: BLUE } = HomeConst

/** What a child that has just been enrolled still has to do; what it needn't is left out. */
interface Tasks {
  evaluation?: { status?: number } | null
  /** 1 each: the first lesson was booked; there is one. */
  firstClass?: { reserved?: number; hasCourse?: number; reserveUrl?: string } | null
}

/** A new child's tasks: to evaluate itself, and to book the first lesson. */
export class card_enter_task extends Page(card_enter) {
  private tasks: Tasks = {}

  initData({ cardData }: HomeCard<Tasks>) {
    SENSOR.HOME['入学任务卡片-曝光']({})
    this.tasks = cardData ?? {}
    this.leftTitleName.text = '思维能力测评'
    this.btnLeft.on('click', this, this.onClickEval)
    this.btnRight.on('click', this, this.comeOrderCourse)
    const { evaluation, firstClass } = this.tasks
    if (evaluation) this.showEvaluation(evaluation.status)
    if (firstClass) this.showBooking(firstClass)
    // Booking needs its record and the service's consent, evaluation only its record.
    showHalves(this.box_left, this.box_right, [!!evaluation, !!firstClass && canBook()])
  }

  private showEvaluation(status?: number) {
    const { NO_START, CONTINUE, COMPLETE } = E_EVAL_STATUS
    const { bgLeft, labelEval } = this
    // A status that is none of the three leaves the button as it was laid out.
    if (status === NO_START) dress(bgLeft, labelEval, ORANGE, '去自评')
    if (status === CONTINUE) dress(bgLeft, labelEval, ORANGE, '继续自评')
    if (status === COMPLETE) dress(bgLeft, labelEval, BLUE, '自评报告')
  }

  private showBooking({ reserved, hasCourse }: NonNullable<Tasks['firstClass']>) {
    const { btnRight, bgRight, labelMake } = this
    // Both have to be exactly 0. A missing field disables the button too, and unless the other one
    // is 1, that ends in the warning below.
    btnRight.mouseEnabled = reserved === 0 && hasCourse === 0
    // `reserved` is asked before `hasCourse`: with both at 1 the button reads 已预约.
    if (btnRight.mouseEnabled) dress(bgRight, labelMake, ORANGE, '去预约')
    else if (reserved === 1) dress(bgRight, labelMake, GREY, '已预约')
    else if (hasCourse === 1) dress(bgRight, labelMake, GREY, '课程已安排')
    else warn('h5/card_enter_task 参数异常！')
  }

  private onClickEval() {
    const { evaluation } = this.tasks
    if (!evaluation) return
    // Every other status, a missing one included, leads to the evaluation itself.
    if (evaluation.status === E_EVAL_STATUS.COMPLETE) {
      SENSOR.HOME['入学任务卡片-查看测评报告']({})
      HomeControl.instance().openEvaluateView()
    } else {
      SENSOR.HOME['入学任务卡片-去自评']({})
      HomeModel.instance().reqStageEvaInfo()
    }
  }

  private comeOrderCourse() {
    SENSOR.HOME['入学任务卡片-去预约']({})
    alone(this.tasks, () => this.openBooking())
  }

  private async openBooking() {
    // The card may be destroyed while the booking page is awaited; then nobody is told that it is
    // closed.
    if (!(await openBooking(this.tasks.firstClass?.reserveUrl)) && !this.destroyed) sayClosed()
  }
}

/** The service can take the booking away; only a value that is nothing does so. */
function canBook(): boolean {
  // Without a config or an entry in it, booking stays. An entry of { value: 0 } takes it away, as
  // does one that has no value.
  const found = HomeData.instance().enterConfig?.course_arrangement
  return !found || !!found.value
}
