/*
 * Lists topic evaluations by category, and for MATH_COUSE also by one of eight steps. Category and
 * step are the shared state: a change of category goes through checkCategory, which first asks
 * whether there are topics at all and then calls load(), while a change of step calls load()
 * directly. Card buttons start, repeat or report an evaluation, and Chinese topics take their own
 * way to a result. topic_big_list opens over this page, and its closing event brings the button
 * back and loads the list anew.
 */
import { clock } from '../../clock/clock'
import { EVENT_ASSESSMENT_SCREEN, EVENT_CLOSE_PAGE_FOR_JIANYI, EVENT_TOPIC_BIG_LIST } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { E_SUBJECT_TYPE, ECLASS_TYPE } from '../../common/lessons/subjects'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { formatDate } from '../../core/tools/dates'
import { omission } from '../../core/tools/texts'
import { Again } from '../../model/check_and_evaluate/again'
import { openChineseResult } from '../../model/check_and_evaluate/chinese_result'
import {
  CENTER,
  type Evaluation,
  evaluationsIn,
  isCategoryOn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { KeptFirst } from '../../model/kept_first'
import { messageNoticePublicFunc } from '../../model/main_ui/notice/messageNoticePublicFunc'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { topic_assessment_fold as layout } from '../../ui/check_and_evaluate/topic_assessment_fold'
import { suggestions } from '../new_main/suggestions'
import { EvaluationCards } from './EvaluationCards'
import { screen_type } from './screen_type'

const { MATH_COUSE, CAL_COUSE, SD_COUSE, YOUNG_JOIN, ACTIVITY_COUSE } = ECLASS_TYPE

const TITLES: Record<number, string> = {
  [MATH_COUSE]: '青栗益智专题探索',
  [CAL_COUSE]: '运算专题探索',
  [SD_COUSE]: '数独专题探索',
  [YOUNG_JOIN]: '素质进阶专题探索',
  [ACTIVITY_COUSE]: '活动课程专题探索',
}

const STEPS = 8
const MOST = 200
/** How messages name a page of the web. */
const LINK = 3
const REPORT = 'chEvaReport'
const WIDEST_NAME = 20

interface Topics {
  list: Evaluation[]
}

/** Topics to explore once more, by category, and by step where there are steps. */
export class topic_assessment_fold extends Page(layout) {
  private category: ECLASS_TYPE = MATH_COUSE
  private step = 1
  private readonly loads = new KeptFirst(this)
  /**
   * Looked up among the cards shown when the callback runs, so an id that has left the list starts
   * nothing.
   */
  private readonly again = new Again((id) => {
    const item = this.cards.shown.find((each) => each.id === id)
    if (item) startEvaluationOf(item, KIND.TOPIC)
  })
  private readonly cards = new EvaluationCards({
    list: this._listTopic,
    empty: this._endImg,
    arrows: this.boxMove,
    // The two pictures alternate: index 0 gets img_kp1, index 1 img_kp2, index 2 img_kp1 again.
    row: (item: Evaluation, index) => ({
      _gameImg: `pages/check_and_evaluate/sonimg/img_kp${(index % 2) + 1}.png`,
      _lableName: omission(item.name ?? '', WIDEST_NAME),
      _lableSelf: isChinese(item)
        ? '及时巩固才能更好地掌握学习内容哦，探索一下试试吧'
        : `关联课件：${item.courseNames ?? ''}`,
      lab_txt: item.reportGenerateStatus ? '查看报告' : '查看结果',
    }),
    long: ['_lableName', '_lableSelf'],
    all: ['_btnStart', '_btnContione', '_btnLookReport', '_btnAgain'],
    // A status that is neither START nor END, a missing one included, counts as not begun.
    buttons: (item) => {
      const start = () => this.start(item)
      if (item.status === E_EVALUATION.START) return { _btnContione: start }
      if (item.status !== E_EVALUATION.END) return { _btnStart: start }
      return { _btnLookReport: () => this.report(item), _btnAgain: () => this.repeat(item) }
    },
  })

  override setPageData(_open: ParamRespOpenUI, params: Given<'topic_assessment_fold'>) {
    this.category = Number(params._type) || MATH_COUSE
    // Steps count from 1: a missing, unreadable, zero or negative step becomes 1.
    this.step = Math.max(1, Number(params.step) || 1)
    this._lableTip.text = params._lableTip ?? TITLES[this.category]
    this._btnBack.on('click', this, () => this.close())
    this._btnTopAll.on('click', this, this.showAll)
    this._listTopic.scroll.elasticDistance = 100
    this._listTopic.scroll.elasticTime = 500
    // Needs the step to be set already, as it draws the step list at its end.
    this.wireSteps()
    EventNotice.instance().AddNotice(EVENT_ASSESSMENT_SCREEN, this, this.screenList)
    EventNotice.instance().AddNotice(EVENT_TOPIC_BIG_LIST, this, this.sheetClosed)
    this.checkCategory()
    this.addFilter()
    suggestions.instance().show(this, 'projectEvaluation')
  }

  override onPageUnfold() {
    this.load()
    suggestions.instance().show(this, 'projectEvaluation')
  }

  override onPageClose() {
    const bus = EventNotice.instance()
    this.again.forget()
    bus.Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /** A category without any topic needs neither steps nor the sheet with all of them. */
  private checkCategory() {
    // The first request carries no step, so its answer speaks for the whole category. The button
    // for all topics therefore stays when just the chosen step is empty, and load() then fetches
    // that step.
    this.boxStepVisible.visible = this.category === MATH_COUSE
    this.loads.load<Topics>(
      [`${CENTER}/subjectEvaluationList`, { type: this.category }],
      ({ list }) => {
        this._btnTopAll.visible = evaluationsIn(list).length > 0
        // With nothing in the category the second request is spared and the empty list is shown.
        if (list.length) this.load()
        else this.cards.show([])
      },
      (error) => this.cards.fail(error),
    )
  }

  private load() {
    // Only MATH_COUSE has steps; for the others the request goes out without one, whatever the
    // field holds.
    const step = this.category === MATH_COUSE ? { step: this.step } : {}
    this.loads.load<Topics>(
      [`${CENTER}/subjectEvaluationList`, { ...step, type: this.category, limit: MOST }],
      ({ list }) => this.cards.show(evaluationsIn(list)),
      (error) => this.cards.fail(error),
    )
  }

  private async addFilter() {
    const isActivityOn = await this.still(isCategoryOn('checkSubjectEvaType', ACTIVITY_COUSE))
    const isAdvanceOn =
      isActivityOn !== undefined && (await this.still(isCategoryOn('checkSubjectEvaType', YOUNG_JOIN)))
    this.addChild(new screen_type(isActivityOn, isAdvanceOn, this.category))
  }

  private screenList(category: ECLASS_TYPE) {
    // The step is left as it is, so coming back to MATH_COUSE shows the one chosen before.
    this.category = category
    this._lableTip.text = TITLES[category] ?? this._lableTip.text
    this.checkCategory()
  }

  // Steps

  private wireSteps() {
    const { listStepSel: list, boxListParent } = this
    this._btnMatchBox.on('click', this, () => (boxListParent.visible = true))
    this._btnBlackMeng.on('click', this, () => (boxListParent.visible = false))
    list.scroll.elasticDistance = 60
    list.scroll.elasticTime = 200
    // Rows count from 0 and steps from 1, so index 2 is step 3. Pointer events other than a click
    // are ignored.
    list.onPointer(({ type }, index) => type === 'click' && this.chooseStep(index + 1))
    this.showStep()
  }

  private chooseStep(step: number) {
    this.step = step
    this.boxListParent.visible = false
    this.showStep()
    this.load()
  }

  private showStep() {
    this.labStep.text = `Step ${this.step} `
    // The rows are built anew for each choice; with step 3 the row at i = 2 gets the background
    // and the white text.
    this.listStepSel.array = Array.from({ length: STEPS }, (_, i) => ({
      imgBg: { visible: i === this.step - 1 },
      labStepType: { text: `思维课程 Step${i + 1}`, color: i === this.step - 1 ? '#FFFFFF' : '#666666' },
    }))
  }

  // The sheet with all topics

  private async showAll() {
    // Hidden before the opening is awaited, so a second tap can't ask for the sheet again. If it
    // doesn't open, no closing event will come, and the button is shown again here.
    this._btnTopAll.visible = false
    if (!(await openPage('topic_big_list', this.category))) this._btnTopAll.visible = true
  }

  private sheetClosed() {
    this._btnTopAll.visible = true
    // Evaluations may have been started from the sheet, which makes the statuses shown here old.
    this.load()
  }

  // What a card does

  private start(item: Evaluation) {
    if (isChinese(item)) SENSOR.STUDENT.开始探索按钮点击({})
    SENSOR.STUDENT.专题测评课件卡片({
      button_name: '开始专题测评-测评课件卡片',
      page_name: '测评中心-专题测评页面',
      evaName: item.name,
      test_time: formatDate(new Date(clock.now())),
    })
    startEvaluationOf(item, KIND.TOPIC)
  }

  private repeat(item: Evaluation) {
    if (isChinese(item)) SENSOR.STUDENT.重新探索按钮点击({})
    this.again.ask(item.id!)
  }

  /** Speech has a result at once and a report later, which is a page of the web. */
  private report(item: Evaluation) {
    // There are three ways: a topic that isn't Chinese opens its report, a Chinese one without
    // reportGenerateStatus opens its result by id, and one with it opens the web page at
    // chineseReportUrl. The card's caption follows the same field.
    if (!isChinese(item)) return openReportOf(item, KIND.TOPIC)
    if (!item.reportGenerateStatus) {
      SENSOR.STUDENT.查看结果按钮点击({})
      return openChineseResult(item.id!)
    }
    SENSOR.STUDENT.查看报告按钮点击({})
    messageNoticePublicFunc.instance().openPageView(null, 0, LINK, 0, item.chineseReportUrl, REPORT)
  }
}

/**
 * Both Chinese kinds count here. It is a const below the class, so it exists only once the module
 * has run; the class reaches it from callbacks and methods that run later.
 */
const isChinese = ({ subjectTypePro }: Evaluation) =>
  subjectTypePro === E_SUBJECT_TYPE.CHINESE || subjectTypePro === E_SUBJECT_TYPE.CHINESE_AB
