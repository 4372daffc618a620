/*
 * Shows the evaluations of a finished camp as a strip of cards and leads from each to its start or
 * its report. The list is asked for when the page gets its data and again when it unfolds, so a
 * status changed meanwhile reaches the buttons. What the load brings goes to the shared cards, an
 * error too, which empties the strip.
 */
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { Again } from '../../model/check_and_evaluate/again'
import {
  CENTER,
  type Evaluation,
  evaluationsIn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { KeptFirst } from '../../model/kept_first'
import { assess_mathe_finish as layout } from '../../ui/check_and_evaluate/assess_mathe_finish'
import { suggestions } from '../new_main/suggestions'
import { EvaluationCards } from './EvaluationCards'

/** The evaluations at the end of a camp. */
export class assess_mathe_finish extends Page(layout) {
  private readonly loads = new KeptFirst(this)
  /**
   * The answer may come after the list was loaded anew, so the item is looked up by its id among
   * the cards now shown; if it has gone, nothing starts.
   */
  private readonly again = new Again((id) => {
    const item = this.cards.shown.find((each) => each.id === id)
    if (item) startEvaluationOf(item, KIND.CAMP)
  })
  private readonly cards = new EvaluationCards({
    list: this.listEndSeek,
    empty: this._imgEnd,
    row: ({ testImgUrl, name }: Evaluation) => ({ _imgBgLittle: testImgUrl, _lablePresent: name }),
    long: ['_lablePresent'],
    all: ['_btnStart', '_btnContione', '_btnLookReport', '_btnAgain'],
    // Asked both when a card is drawn and when it is tapped. An evaluation that has begun can be
    // continued, a finished one offers its report and another try, and one with another status or
    // none can be started.
    buttons: (item) => {
      const start = () => startEvaluationOf(item, KIND.CAMP)
      if (item.status === E_EVALUATION.START) return { _btnContione: start }
      if (item.status !== E_EVALUATION.END) return { _btnStart: start }
      return { _btnLookReport: () => openReportOf(item, KIND.CAMP), _btnAgain: () => this.again.ask(item.id!) }
    },
  })

  override setPageData() {
    this._btnBack.on('click', this, () => this.close())
    this.onPageUnfold()
  }

  override onPageUnfold() {
    this.loads.load<{ list?: Evaluation[] | Record<string, Evaluation> | null } | null>(
      [`${CENTER}/getLiveGraduateEvaluationList`, {}],
      // The service keys them by their ids when some are missing.
      (data) => this.cards.show(evaluationsIn(Object.values(data?.list ?? []))),
      (error) => this.cards.fail(error),
    )
    suggestions.instance().show(this, 'campTest')
  }

  override onPageClose() {
    // A question about another try that is still open must not start an evaluation once the page
    // has closed.
    this.again.forget()
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }
}
