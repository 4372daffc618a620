/*
 * Offers either the start of a stage's evaluation or its report, depending on whether the status
 * is END. Setting data stores the record and the place, which both click handlers use for their
 * report and for the page they open. A start also asks for newer data; looking at the report
 * doesn't.
 */
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { formatDate } from '../../core/tools/dates'
import { omission } from '../../core/tools/texts'
import { type Evaluation, KIND, openReportOf } from '../../model/check_and_evaluate/evaluations'
import { openHostPage } from '../../model/host_page'
import { card_stage_evaluation as layout } from '../../ui/main_ui/card_stage_evaluation'
import { Card } from './strip/Card'

/** The evaluation of a stage, and then its report. */
export class card_stage_evaluation extends Card(layout) {
  private mCardInfo: Evaluation = {}
  private mCardWhere = E_CARD_WHERE.HOME

  constructor() {
    super()
    this.btnEvaluation.on('click', this, this.onClickEvaluation)
    this.btnReport.on('click', this, this.onClickReport)
  }

  async setData(where: E_CARD_WHERE, evaluation: Evaluation): Promise<this> {
    this.mCardWhere = where
    this.mCardInfo = evaluation
    this.labelTestName.text = omission(evaluation.name ?? '', 20)
    this.btnReport.visible = evaluation.status === E_EVALUATION.END
    // Derived from the other button, so exactly one of the two is visible; a missing status offers
    // the start.
    this.btnEvaluation.visible = !this.btnReport.visible
    return this
  }

  clearData() {}

  private onClickEvaluation() {
    this.tell('开始阶段测评-独立卡')
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardInfo)
    // The stage's category goes into a copy, so the strip's own record doesn't gain a field.
    openHostPage('evaluation_lesson', { ...this.mCardInfo, categoryId: KIND.STAGE })
  }

  private onClickReport() {
    this.tell('查看阶段测评报告-独立卡')
    openReportOf(this.mCardInfo, KIND.STAGE)
  }

  private tell(button_name: string) {
    const { name: evaName, step } = this.mCardInfo
    // Any place other than HOME is reported as the course list.
    const page_name = this.mCardWhere === E_CARD_WHERE.HOME ? '首页查看阶段测评卡' : '我的课程查看阶段测评卡'
    const test_time = formatDate(new Date(clock.now()))
    SENSOR.STUDENT.阶段测评独立卡片({ button_name, page_name, evaName, evaStep: `S${step}`, test_time })
  }
}
