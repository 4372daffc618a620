/*
 * Lists the camps of one entrance: open ones as cards in a row, expired ones set aside for a page
 * of their own. The list comes with the opening parameters or from load, and both ways end in
 * refreshWnd, which lets take sort it and then chooses between the row and the notice for an empty
 * page. The box with the content is hidden while the expired camps are open and comes back with
 * the event that their page has closed.
 */
import { EVENT_CLOSE_EXPIRED_COURSE, EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { EENTRANCE_TITLE, EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getImageResizerUrl, omission } from '../../core/tools/texts'
import { listOf } from '../../model/answers'
import { KeptFirst } from '../../model/kept_first'
import { CRequestData } from '../../model/lesson/CRequestData'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { arrowAt, type Camp, openCamp, openDay, signsOf } from '../../model/record/camps'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { ai_view as layout } from '../../ui/record/camps'
import { NoCards } from '../main_ui/strip/NoCards'
import { type FeedbackPage, suggestions } from '../new_main/suggestions'
import { CampRow } from './CampRow'

const { AI, RECORD, RM } = EENTRANCE_TYPE

/**
 * An entrance that isn't listed here gets no suggestions button, since askForAdvice then does
 * nothing.
 */
export const FEEDBACK: { [entrance: number]: FeedbackPage | undefined } = {
  [AI]: 'interactiveClass',
  [RECORD]: 'boutiqueVideoClass',
  [RM]: 'niboMind',
}

const COVER = 60
const LONGEST = 14

/** The camps of one kind of recorded lessons. */
export class ai_view extends Page(layout) {
  private entrance = AI
  private readonly row = new CampRow(this)
  /** The list that is shown, as text. */
  private drawnText = ''
  /**
   * The open camps in the order of the cards, so the index of a tapped card is an index into this
   * array.
   */
  private camps: Camp[] = []
  private expired: Camp[] = []
  private noCamps!: NoCards
  private readonly loads = new KeptFirst(this)

  override setPageData(_open: ParamRespOpenUI, params: Given<'ai_view'>) {
    const [list, isAnswer, entrance] = params
    this.entrance = entrance
    const title = EENTRANCE_TITLE[entrance] ?? ''
    this.titleWnd.text = omission(title, LONGEST)
    this.noTitle.text = `暂时没有${title}程`
    this.noCamps = new NoCards(this.lab_noC, { labNothing: this.noTitle, btnAgain: this.btnAgain }, this.load)
    this.btn_break.on('click', this, () => this.close())
    this.btn_expired.visible = entrance !== RM
    this.btn_expired.on('click', this, this.onBtnExpired)
    this.list.onPointer((event, index) => {
      if (event.type === 'click' && this.camps[index]) openCamp(this.camps[index], entrance)
    })
    // If the opener has already asked, its result is used as it is, and a null there shows the
    // notice of a failure.
    if (isAnswer) this.refreshWnd(list)
    else this.load()
    this.askForAdvice()
    EventNotice.instance().AddNotice(EVENT_CLOSE_EXPIRED_COURSE, this, this.showBoxView)
  }

  override onPageUnfold() {
    this.load()
    this.askForAdvice()
  }

  override onPageClose() {
    // Tells the suggestions button that this page no longer holds it, so that the home may have it
    // again.
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /**
   * An answer without a list becomes an empty one, which means that there are no camps. Only a
   * failed request is passed on as null.
   */
  private readonly load = () =>
    this.loads.load<Camp[] | null>(
      CRequestData.question.newCateList(this.entrance),
      (list) => this.refreshWnd(list ?? []),
      () => this.refreshWnd(null),
    )

  /** Shows the service's list; null if there was no answer. */
  refreshWnd(list: Camp[] | null) {
    // Without an answer, those that are known stay.
    this.take(listOf(list))
    // Read after take, so camps kept from an earlier answer count too. With none known, an empty
    // list gives "none" and null gives "failed"; with some known, null leaves the row in place.
    const hasSome = !!this.camps.length
    this.box_c.visible = hasSome
    this.noCamps.show(hasSome ? undefined : list ? 'none' : 'failed')
  }

  showBoxView() {
    this.box_view.visible = true
    this.askForAdvice()
  }

  hideBoxView() {
    this.box_view.visible = false
  }

  /** The same list isn't drawn again. */
  private take(list: Camp[]) {
    // Compared as text because each answer is a new object, even when nothing in it has changed.
    const text = JSON.stringify(list)
    if (!list.length || text === this.drawnText) return
    this.drawnText = text
    // Of five camps with two timed out, three become cards and two go to the expired ones. A part
    // that comes out empty doesn't replace what was kept before.
    const open = list.filter(({ isTimeOut }) => !isTimeOut)
    const expired = list.filter(({ isTimeOut }) => isTimeOut)
    if (expired.length) this.expired = expired
    if (!open.length) return
    // Set before the cards are built, because cardOf hands this array to arrowAt.
    this.camps = open
    this.row.show(open.map((camp, i) => this.cardOf(camp, i)))
  }

  private cardOf(camp: Camp, index: number) {
    return {
      lab_title: camp.name,
      lab_time: this.entrance === RM ? openDay(camp) : `有效期：${camp.validity ?? ''}`,
      img: getImageResizerUrl(camp.coverUrl, COVER),
      img_jt: arrowAt(index, this.camps),
      ...signsOf(this.entrance),
    }
  }

  private async onBtnExpired() {
    // Hidden first, then shown again if the page doesn't open. If no camps were set aside, null
    // goes along instead of an empty list.
    this.hideBoxView()
    const { entrance, expired } = this
    // Without that page nothing would bring the camps back.
    if (!(await openPage('expired_course', [expired.length ? expired : null, true, entrance]))) this.showBoxView()
  }

  /**
   * Asked again whenever the page comes back into view, as the one button may have moved elsewhere
   * in the meantime.
   */
  private askForAdvice() {
    const page = FEEDBACK[this.entrance]
    if (page) suggestions.instance().show(this, page)
  }
}
