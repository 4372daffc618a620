/*
 * Lists the grade-finding evaluations of one category as cards, under a bar that switches the
 * category. The chosen category is the state that everything depends on: title and request are
 * both derived from it in `onPageUnfold`. A choice in the bar comes back as an event, which stores
 * the category and unfolds the page again. The answer goes to the cards, and so does a failure.
 */
import { EVENT_ASSESSMENT_SCREEN, EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import {
  CENTER,
  type Evaluation,
  evaluationsIn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { KeptFirst } from '../../model/kept_first'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { mathe_score_access as layout } from '../../ui/check_and_evaluate/mathe_score_access'
import { suggestions } from '../new_main/suggestions'
import { EvaluationCards, gradeRow } from './EvaluationCards'
import { screen_type } from './screen_type'

const TITLES: Record<number, string> = {
  [ECLASS_TYPE.MATH_COUSE]: '青栗益智定级测评',
  [ECLASS_TYPE.CAL_COUSE]: '计算思维定级测评',
}

const OTHER_TITLE = '数学思维定级测评'

/** The evaluations that find a child's grade, of one category. No page leads here. */
export class mathe_score_access extends Page(layout) {
  private typeNumben1: ECLASS_TYPE = ECLASS_TYPE.MATH_COUSE
  private readonly loads = new KeptFirst(this)
  private readonly cards = new EvaluationCards({
    list: this._listScroll,
    empty: this._ImgEnd,
    arrows: this.boxMove,
    row: gradeRow,
    all: ['_btnStart', '_btnContione', '_btnLookReport'],
    // The status decides on a single button: a finished evaluation opens its report, a begun one
    // continues, and every other status offers a start. Continuing and starting make the same
    // call.
    buttons: (item) => {
      const start = () => startEvaluationOf(item, KIND.GRADE)
      if (item.status === E_EVALUATION.END) return { _btnLookReport: () => openReportOf(item, KIND.GRADE) }
      return item.status === E_EVALUATION.START ? { _btnContione: start } : { _btnStart: start }
    },
  })

  /**
   * Anything that doesn't convert to a number other than 0 keeps the default: an object gives
   * `NaN`, which is falsy. The category must be settled before the bar is built, or the bar would
   * mark another option than the list shows.
   */
  override setPageData(_open: ParamRespOpenUI, category: object) {
    // The page takes a bare number for its parameters.
    this.typeNumben1 = Number(category) || this.typeNumben1
    this._btnBack.on('click', this, () => this.close())
    this.addChild(new screen_type(false, false, this.typeNumben1))
    EventNotice.instance().AddNotice(EVENT_ASSESSMENT_SCREEN, this, this.screenList)
    this.onPageUnfold()
  }

  override onPageUnfold() {
    this._lableTop.text = TITLES[this.typeNumben1] ?? OTHER_TITLE
    this.loads.load<{ list: Evaluation[] }>(
      [`${CENTER}/gradeEvaluationList`, { type: this.typeNumben1 }],
      ({ list }) => this.cards.show(evaluationsIn(list)),
      (error) => this.cards.fail(error),
    )
    suggestions.instance().show(this, 'gradingEvaluation')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /**
   * The category is stored first, because the title and the request read it from the field.
   */
  private screenList(category: ECLASS_TYPE) {
    this.typeNumben1 = category
    this.onPageUnfold()
  }
}
