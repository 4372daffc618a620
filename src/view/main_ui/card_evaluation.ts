/*
 * Switches between two looks by a single status. Until it equals E_EVALUATION.END the card offers
 * the way into the evaluation, afterwards the report and one of two hints. No data is kept: the
 * taps go to the shared home model and control or to a host page.
 */
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeModel } from '../../model/home/HomeModel'
import { openHostPage } from '../../model/host_page'
import { card_evaluation as layout } from '../../ui/main_ui/card_evaluation'
import { Card } from './strip/Card'

/** The evaluation that finds a child's grade, and then its report. */
export class card_evaluation extends Card(layout) {
  constructor() {
    super()
    this.btnEvaluation.on('click', this, this.onClickEvaluation)
    this.btnReport.on('click', this, this.onClickReport)
    this.labNewTip1.on('click', this, this.onClickOpenScevice)
  }

  async setData(_where: number, { status }: { status?: number }): Promise<this> {
    const isDone = status === E_EVALUATION.END
    // The setting goes through Number, so '0', a missing value and text that isn't a number all
    // mean no.
    const canAsk = isDone && !!Number(CPlayerInfo.instance().getModuleConfig('online_consulting'))
    this.btnEvaluation.visible = this.labelEvaluationTips.visible = !isDone
    this.btnReport.visible = this.labelReportTips.visible = isDone
    // Once done, exactly one of the two hints shows, depending on whether consulting is switched
    // on; before that, neither does.
    this.labNewTip1.visible = canAsk
    this.labNewTip4.visible = isDone && !canAsk
    return this
  }

  clearData() {}

  private onClickEvaluation() {
    HomeModel.instance().reqStageEvaInfo()
  }

  private onClickReport() {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.EVALUATE_ENTER)
    HomeControl.instance().openSudokuScoreAssess()
  }

  private onClickOpenScevice() {
    // If the check refuses EVALUATION_SERVICE, the tap has no effect.
    if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EVALUATION_SERVICE))
      openHostPage('evaluation_service', {})
  }
}
