/*
 * Shows a bubble for the stage test and the month test that are due, and leads to them or to their
 * full lists. Opening and unfolding both ask for the due tests. Each answer replaces mReqParam as
 * a whole, and the bubbles as well as the taps on them read from it, so a tap opens the test that
 * was last shown. A failed request leaves the former answer in place.
 */
import { EN_CARD } from '../../../common/lessons/english'
import { studentApi } from '../../../common/student_api'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { warn } from '../../../core/tools/log'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { fetchProto } from '../../../model/fetchProto'
import { loading } from '../../../model/loading'
import { openPage } from '../../../model/open_page'
import { en_assessment_center as layout } from '../../../ui/en_main_ui/en_merge_pc/en_assessment_center'

/** The tests that are due now. */
interface Due {
  /**
   * Null or missing means that no such test is due, which hides its bubble.
   */
  gradingStageTestBo?: { id: number; name: string; url: string } | null
  monthTestBo?: { id: number; monthTestTime: string; monthTestUrl: string } | null
}

/**
 * en_main_view answers this by asking for its cards again, unless it has done so within the last
 * second.
 */
const flushMain = () => EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)

/** Where a child finds its English tests. */
export class en_assessment_center extends Page(layout) {
  private mReqParam: Due = {}

  override setPageData() {
    SENSOR.ENGLISH.测评中心页面展示({})
    this.btnBack.on('click', this, () => this.close())
    this.btnRefresh.on('click', this, flushMain)
    this.btnPhase.on('click', this, () => openPage('en_phase_list'))
    this.btnMonth.on('click', this, () => openPage('en_month_list'))
    this.imgPhase.on('click', this, this.openPhase)
    this.imgMonth.on('click', this, this.openMonth)
    // Not awaited: the page opens without the answer, and the bubbles are set when it comes.
    this.reqTaskDetail()
    flushMain()
  }

  override onPageUnfold() {
    this.reqTaskDetail()
  }

  private async reqTaskDetail() {
    const asking = fetchProto[studentApi.enMonthTestPrompt]<Due | null>({}, { force: true })
    try {
      // An answer without data becomes an empty object, which hides both bubbles; null would throw
      // when applyTask takes it apart.
      this.mReqParam = (await this.still(loading(asking))).data ?? {}
      this.applyTask()
    } catch (failure) {
      warn(failure)
    }
  }

  /**
   * Runs for each answer, so a test that is still due is reported as shown again after each
   * unfolding.
   */
  private applyTask() {
    const { gradingStageTestBo: stage, monthTestBo: month } = this.mReqParam
    this.imgPhase.visible = this.labPhase.visible = !!stage
    this.imgMonth.visible = this.labMonth.visible = !!month
    if (month) SENSOR.ENGLISH.测评首页气泡展示(reportOf('月度测评', month.monthTestTime, month.id))
    if (stage) SENSOR.ENGLISH.测评首页气泡展示(reportOf('阶段测评', stage.name, stage.id))
    this.labPhase.text = stage?.name ?? ''
    this.labMonth.text = month?.monthTestTime ?? ''
  }

  private openPhase() {
    const { gradingStageTestBo: stage } = this.mReqParam
    // mReqParam is empty until the first answer, so there may be no test to open.
    if (!stage) return
    SENSOR.ENGLISH.测评首页气泡点击(reportOf('阶段测评', stage.name, stage.id))
    CEnOpenPage.onOpenMergePhase(stage.url)
  }

  private openMonth() {
    const { monthTestBo: month } = this.mReqParam
    if (!month) return
    SENSOR.ENGLISH.测评首页气泡点击(reportOf('月度测评', month.monthTestTime, month.id))
    CEnOpenPage.onOpenMergeMonthly(month.monthTestUrl)
  }
}

/**
 * The message holds what the bubble reads: the stage's name or the month's time. Showing and
 * tapping share this, so both reports carry the same fields.
 */
const reportOf = (page_name: string, message: string, test_id: number) => ({ page_name, message, test_id })
