/*
 * Lists the stage evaluations as cards and lets a child start, continue or look at the report of
 * each. Every unfolding loads the list again and passes the result or the failure to the cards.
 * Starting and continuing go through `start`, which records the step for the statistics before it
 * hands over to the evaluation. Reports are opened without such a record.
 */
import { clock } from '../../clock/clock'
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { formatDate } from '../../core/tools/dates'
import {
  type Evaluation,
  evaluationsIn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { KeptFirst } from '../../model/kept_first'
import { ProtoRequest } from '../../model/lesson/ProtoRequest'
import { stage_assess as layout } from '../../ui/check_and_evaluate/stage_assess'
import { suggestions } from '../new_main/suggestions'
import { EvaluationCards } from './EvaluationCards'

/** The evaluations at the end of each stage. */
export class stage_assess extends Page(layout) {
  private readonly loads = new KeptFirst(this)
  private readonly cards = new EvaluationCards({
    list: this._listScroll,
    empty: this._imgEnd,
    arrows: this.boxMove,
    // The keys are names of nodes in a card, so they have to match the layout: the picture's
    // address goes to one and the name to the other.
    row: ({ testImgUrl, name }: Evaluation) => ({ _imgBg: testImgUrl, present: name }),
    long: ['present'],
    all: ['_btnStart', '_btnContione', '_btnLookReport'],
    // Each card gets one button. A status that is neither finished nor begun, including an unknown
    // one, counts as not begun.
    buttons: (item) => {
      const start = () => this.start(item)
      if (item.status === E_EVALUATION.END) return { _btnLookReport: () => openReportOf(item, KIND.STAGE) }
      return item.status === E_EVALUATION.START ? { _btnContione: start } : { _btnStart: start }
    },
  })

  override setPageData() {
    this._btnBack.on('click', this, () => this.close())
    this.onPageUnfold()
  }

  override onPageUnfold() {
    this.loads.load<Evaluation[] | null>(
      ProtoRequest.question.stageEvaluationList,
      (items) => this.cards.show(evaluationsIn(items ?? [])),
      (error) => this.cards.fail(error),
    )
    suggestions.instance().show(this, 'measurementPhase')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /**
   * Runs for a continued evaluation as well, so both are recorded under the same button name. A
   * `step` of 2 is reported as `S2`, and the time comes from the app's clock rather than directly
   * from the device.
   */
  private start(item: Evaluation) {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.OTHER, EVENT_KEY.DO_STAGEEVA)
    SENSOR.STUDENT.阶段测评课件卡片({
      button_name: '开始阶段测评-测评课件卡片',
      page_name: '测评中心-阶段测评页面',
      evaName: item.name,
      evaStep: `S${item.step}`,
      test_time: formatDate(new Date(clock.now())),
    })
    startEvaluationOf(item, KIND.STAGE)
  }
}
