/*
 * Shows the camps of one entrance whose time is over and opens the one that is tapped. The list
 * comes from the opener or from the service, and both ways end in refreshWnd, which keeps the
 * expired ones in mWndData. Cards, arrows and taps all find their camp there by index, so the row
 * has to be drawn from that same list.
 */
import { EVENT_CLOSE_EXPIRED_COURSE, EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { listOf } from '../../model/answers'
import { KeptFirst } from '../../model/kept_first'
import { CRequestData } from '../../model/lesson/CRequestData'
import type { Given } from '../../model/pages/all'
import { arrowAt, type Camp, openCamp, signsOf } from '../../model/record/camps'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { expired_course as layout } from '../../ui/record/camps'
import { suggestions } from '../new_main/suggestions'
import { FEEDBACK } from './ai_view'
import { CampRow } from './CampRow'

/** Camps of one kind that are over: their lessons can still be looked at. */
export class expired_course extends Page(layout) {
  private mEntranceType = EENTRANCE_TYPE.AI
  private mWndData: Camp[] = []
  private readonly row = new CampRow(this)
  private readonly loads = new KeptFirst(this)

  override setPageData(_open: ParamRespOpenUI, params: Given<'expired_course'>) {
    const [list, isAnswer, entrance] = params
    this.mEntranceType = entrance
    this.btn_break.on('click', this, async () => {
      // Sent for this button alone, before the page closes; onPageClose sends a different event.
      EventNotice.instance().Emit(EVENT_CLOSE_EXPIRED_COURSE)
      this.close()
    })
    this.list.onPointer((event, index) => {
      if (event.type === 'click' && this.mWndData[index]) openCamp(this.mWndData[index], entrance, true)
    })
    // A list that is already the service's answer is shown without a new request.
    if (isAnswer) this.refreshWnd(list)
    else this.load()
    this.askForAdvice()
  }

  override onPageFold() {
    this.row.toStart()
  }

  override onPageUnfold(isAlone = false) {
    // When isAlone is true the row stays where the child left it; the list is asked for again
    // either way.
    if (!isAlone) this.row.toStart()
    this.askForAdvice()
    this.load()
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  private load() {
    const show = (list: Camp[] | null) => this.refreshWnd(list)
    // A failure takes the same path as an answer, with null, so the row or the empty notice is
    // still settled.
    this.loads.load(CRequestData.question.newCateList(this.mEntranceType), show, () => show(null))
  }

  /** Shows the service's list; null if there was no answer. */
  refreshWnd(list: Camp[] | null) {
    const expired = listOf(list).filter(({ isTimeOut }) => isTimeOut)
    // Without an answer, those that are known stay.
    if (expired.length) this.mWndData = expired
    // Read after the list may have been replaced, so camps from an earlier load keep the empty
    // notice hidden when a request fails.
    const hasSome = !!this.mWndData.length
    this.box_c.visible = hasSome
    this.lab_noC.visible = !hasSome
    if (hasSome) this.row.show(this.mWndData.map((camp, i) => this.cardOf(camp, i)))
  }

  /**
   * The signs of the entrance are spread in last, so they would win over an entry of the same name
   * above them.
   */
  private cardOf({ name, coverUrl }: Camp, index: number) {
    return {
      lab_title: name,
      lab_time: { text: '已过期', color: '#E63A15' },
      img: coverUrl,
      img_jt: arrowAt(index, this.mWndData),
      ...signsOf(this.mEntranceType),
    }
  }

  private askForAdvice() {
    // An entrance without an entry in FEEDBACK has no advice of its own, so what may still be
    // showing is removed.
    const page = FEEDBACK[this.mEntranceType]
    if (page) suggestions.instance().show(this, page)
    else suggestions.instance().removeSuggestions()
  }
}
