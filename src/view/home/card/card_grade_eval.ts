/*
 * Leads a child to the grade evaluation until its status is LOOK_REPORT, and from then on to the
 * report. `initData` picks wording, colour and help text by that status, and the tap handler
 * checks the kept record again to choose the way.
 */
import { HomeConst } from '../../../common/home'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { GRADEVA_STATUS, REPORT_ID } from '../../../common/lessons/home_cards'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { HomeModel } from '../../../model/home/HomeModel'
import type { HomeCard } from '../../../model/home/home_records'
import { openHostPage } from '../../../model/host_page'
import { card_grade_evali } from '../../../ui/home/card_grade_evali'
import { dress } from './parts/faces'

const { NO_EVAL, PROCEED_EVAL, LOOK_REPORT } = GRADEVA_STATUS
const { IMG_BTN_BG_ORANGE, IMG_BTN_BG_BLUE } = HomeConst

const HELP =
  '<span style="color:#36515B">了解更多内容，请联系您的课程顾问或在线客服:</span><a href="service" style="color:#87CBFE">一键咨询</a><br>'

/** The evaluation that finds a new child's grade, and then its report. */
export class card_grade_eval extends Page(card_grade_evali) {
  private evaluation: { status?: number } = {}

  initData({ cardData }: HomeCard<{ status?: number }>) {
    this.evaluation = cardData ?? {}
    const { status } = this.evaluation
    const isDone = status === LOOK_REPORT
    // A status that is missing or unknown reads 去自评 too, but the description below stays hidden
    // for it.
    const text = status === PROCEED_EVAL ? '继续自评' : isDone ? '查看报告' : '去自评'
    dress(this.img_btn, this.lab_btn, isDone ? IMG_BTN_BG_BLUE : IMG_BTN_BG_ORANGE, text)
    this.lab_desc.visible = status === NO_EVAL || status === PROCEED_EVAL
    this.html_text.visible = isDone
    if (isDone) this.html_text.innerHTML = HELP
    this.img_btn.on('click', this, this.onClickBtn)
    // The handler ignores which link was tapped, so any link added to the help text would open the
    // service as well.
    this.html_text.on('link', this, this.onClickOpenScevice)
  }

  private onClickBtn() {
    if (this.evaluation.status !== LOOK_REPORT) {
      SENSOR.HOME['定级测评卡片-去测评']({})
      HomeModel.instance().reqStageEvaInfo()
      return
    }
    SENSOR.HOME['定级测评卡片-查看测评报告']({})
    // The record is spread first, so the fixed fields win over fields of the same name in it.
    const report = { ...this.evaluation, categoryId: REPORT_ID.GRADE_EVAL, type: 11, gradeType: 1 }
    openHostPage('open_evaluation_report', report)
  }

  private onClickOpenScevice() {
    // If the version check fails, a tap on the link does nothing.
    if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EVALUATION_SERVICE)) openHostPage('evaluation_service')
  }
}
