/*
 * Lists the grade evaluations of one category as cards, and starts, continues, repeats or reports
 * them. typeNum1 holds the category: the opening request sets it, EVENT_ASSESSMENT_SCREEN changes
 * it, and load() asks for its list, which buttonsOf turns into buttons by status. Some evaluations
 * pass through the parents' guide first, for which askRecord keeps the child's record in a field.
 * When that guide closes, its event has the list and the record fetched again.
 */
import {
  E_NEW_EVENT,
  EVENT_ASS_RECORD_OPEN_MTACH,
  EVENT_ASSESSMENT_SCREEN,
  EVENT_CLOSE_PAGE_FOR_JIANYI,
} from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { Again } from '../../model/check_and_evaluate/again'
import {
  CENTER,
  type Evaluation,
  evaluationsIn,
  isCategoryOn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { playIntro, playIntroOnce } from '../../model/check_and_evaluate/intro_video'
import { fetchProto } from '../../model/fetchProto'
import { HomeModel } from '../../model/home/HomeModel'
import type { GradeEvaluation } from '../../model/home/home_records'
import { openHostPage } from '../../model/host_page'
import { KeptFirst } from '../../model/kept_first'
import type { Given } from '../../model/pages/all'
import { newWish } from '../../model/while_here'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sudoku_score_assess as layout } from '../../ui/check_and_evaluate/sudoku_score_assess'
import { suggestions } from '../new_main/suggestions'
import { EvaluationCards, gradeRow } from './EvaluationCards'
import { screen_type } from './screen_type'

const { MATH_COUSE, CAL_COUSE, SD_COUSE, YOUNG_JOIN, ACTIVITY_COUSE } = ECLASS_TYPE

const TITLES: Record<number, string> = {
  [MATH_COUSE]: '青栗益智能力自评',
  [CAL_COUSE]: '运算专题能力自评',
  [SD_COUSE]: '数独专题能力自评',
  [YOUNG_JOIN]: '素质进阶能力自评',
  [ACTIVITY_COUSE]: '活动课程能力自评',
}

/** Evaluations that set the child's grade: parents are led to them step by step. */
const mIs2020Eval = [748, 5300, 5301, 1187, 1214]

/** The last card of the sudoku list is no evaluation: it shows what sudoku is. */
const VIDEO: Evaluation = { testImgUrl: 'pages/check_and_evaluate/sonimg/levelbg.png', name: '' }

/** What a child can do already: it evaluates itself, and sees the report. */
export class sudoku_score_assess extends Page(layout) {
  private typeNum1: ECLASS_TYPE = MATH_COUSE
  private record: GradeEvaluation | undefined
  private readonly loads = new KeptFirst(this)
  /**
   * The callback reads cards when it runs, not when it is built, which is why it may stand before
   * that field. An id whose card is gone by then starts nothing.
   */
  private readonly again = new Again((id) => {
    const item = this.cards.shown.find((each) => each.id === id)
    if (item) startEvaluationOf(item, KIND.GRADE)
  })
  private readonly cards = new EvaluationCards({
    list: this._listScroll,
    empty: this._ImgEnd,
    arrows: this.boxMove,
    row: gradeRow,
    long: ['present'],
    all: ['_btnStart', '_btnContione', '_btnMath', '_btnLookReport', '_btnAgain', '_btnOpenMp'],
    buttons: (item) => this.buttonsOf(item),
  })

  override setPageData(_open: ParamRespOpenUI, { type, match }: Given<'sudoku_score_assess'>) {
    // A missing, zero or unreadable type falls back to MATH_COUSE.
    this.typeNum1 = Number(type) || MATH_COUSE
    this._btnBack.on('click', this, () => this.close())
    this.btnService.on('click', this, this.onClickOpenScevice)
    EventNotice.instance().AddNotice(EVENT_ASSESSMENT_SCREEN, this, this.screenList)
    // type_guide sends this before it closes itself, so the list and the record are asked for
    // again without waiting for the page to unfold.
    EventNotice.instance().AddNotice(E_NEW_EVENT.EVENT_EVAL_TYPEGUIDE_CLOSE, this, this.onPageUnfold)
    this.load()
    this.showFeedback()
    this.addFilter(!!match)
    // This asks for the record too, so start() may find it already there.
    this.decideService()
  }

  override onPageUnfold() {
    this.load()
    this.askRecord()
    this.showFeedback()
  }

  override onPageClose() {
    const bus = EventNotice.instance()
    this.again.forget()
    bus.Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  private showFeedback() {
    suggestions.instance().show(this, 'gradingEvaluation')
  }

  private load() {
    // Kept in a local because the category may have changed by the time the answer comes; the
    // video card belongs to the category that was asked for.
    const category = this.typeNum1
    this._lableTop.text = TITLES[category] ?? this._lableTop.text
    this.loads.load<{ list: Evaluation[] }>(
      [`${CENTER}/gradeEvaluationList`, { type: category }],
      ({ list }) => {
        const items = evaluationsIn(list)
        // An empty sudoku list gets no video card, so it still shows as empty.
        this.cards.show(category === SD_COUSE && items.length ? [...items, VIDEO] : items)
      },
      (error) => this.cards.fail(error),
    )
  }

  private buttonsOf(item: Evaluation) {
    // Compared by identity. This must come first: the video card has no status and would otherwise
    // get a start button.
    if (item === VIDEO) return { _btnOpenMp: () => this.watch() }
    const start = () => this.start(item)
    const report = () => this.report(item)
    if (item.status === E_EVALUATION.START) return { _btnContione: start }
    if (item.status !== E_EVALUATION.END) return { _btnStart: start }
    // Of the finished ones, sudoku with gradeType 2 offers the report and another go; the rest get
    // the report under _btnMath.
    const isRepeatable = this.typeNum1 === SD_COUSE && item.gradeType === 2
    return isRepeatable ? { _btnLookReport: report, _btnAgain: () => this.again.ask(item.id!) } : { _btnMath: report }
  }

  private async watch() {
    try {
      await playIntro(this)
    } catch (error) {
      warn(error)
      onShowTips('请求失败，请重试')
    }
  }

  private async start(item: Evaluation) {
    // A missing catePid becomes NaN, which isn't in the list, so the evaluation starts directly.
    if (!mIs2020Eval.includes(Number(item.catePid))) return startEvaluationOf(item, KIND.GRADE)
    // Taken before the wait, so that it can tell afterwards whether this tap still counts.
    const isWanted = newWish(this)
    // Without it the parents would be led to nothing.
    const record = this.record ?? (await this.askRecord())
    if (!isWanted()) return
    if (!record) return onShowTips('请求失败，请重试')
    if (await HomeModel.instance().openGradeEvalGuide(record, item)) this.tell('开始测评')
  }

  private report(item: Evaluation) {
    this.tell('查看报告')
    openReportOf(item, KIND.GRADE)
  }

  private tell(button_name: string) {
    const step = CPlayerInfo.instance().getAttendClassString()
    SENSOR.STUDENT.定级测评按钮点击({ step, button_name, page_name: '定测卡片' })
  }

  /** What the parents' guide has to know. */
  private async askRecord(): Promise<GradeEvaluation | undefined> {
    try {
      const asking = fetchProto[studentApi.getUserGradeEvaInfo]<GradeEvaluation | null>({}, { force: true })
      // An answer without data clears the record. A failed request is logged and leaves the
      // earlier one in place, while the caller gets undefined.
      return (this.record = (await asking).data ?? undefined)
    } catch (error) {
      warn(`获取失败:${error}`)
    }
  }

  /** Teachers talk about a grade once it was found. */
  private async decideService() {
    const record = await this.still(this.askRecord())
    const isDone = !!record?.isFinished && record.evaInfo?.status === E_EVALUATION.END
    // Until the evaluation is done the button's visibility isn't touched. After that a setting of
    // '1' shows it, and '0' or none hides it.
    if (isDone) this.btnService.visible = !!Number(CPlayerInfo.instance().getModuleConfig('online_consulting'))
  }

  private async addFilter(match: boolean) {
    const isActivityOn = await this.still(isCategoryOn('checkGradeEvaType', ACTIVITY_COUSE))
    // The second is only asked for if the service answers at all.
    const isAdvanceOn = isActivityOn !== undefined && (await this.still(isCategoryOn('checkGradeEvaType', YOUNG_JOIN)))
    this.addChild(new screen_type(isActivityOn, isAdvanceOn, this.typeNum1))
    // Sent after the filter has been added. That waits for up to two requests, and an earlier
    // event would come before the filter exists.
    if (match) EventNotice.instance().Emit(EVENT_ASS_RECORD_OPEN_MTACH)
  }

  private screenList(category: ECLASS_TYPE) {
    // load() reads typeNum1, so the new category has to be set before it.
    this.typeNum1 = category
    this.load()
    // A failed intro is just logged, as the list doesn't depend on it.
    if (category === SD_COUSE || category === YOUNG_JOIN) playIntroOnce(this).catch(warn)
  }

  private onClickOpenScevice() {
    if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EVALUATION_SERVICE))
      openHostPage('evaluation_service', {})
  }
}
