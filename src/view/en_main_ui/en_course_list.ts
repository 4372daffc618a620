/*
 * Shows the child's lessons as a strip of cards and fetches more of them page by page. Filters,
 * search and paging all write into one shared mFliterParam, which goes out with each request. What
 * came is not taken from the request's result: flushCards reads it from the shared card data when
 * a FLUSH_COURSE_LIST message arrives. The same message also announces the home's cards, and those
 * may neither create the strip nor move it.
 */
import { E_EN_CARD_TYPE, E_EN_CARD_WHERE, E_EN_COURSE_TYPE, EN_CARD } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import type { LessonFilter } from '../../model/en_main_ui/records'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_course_list as layout } from '../../ui/en_main_ui/en_course_list'
import { NoCards } from '../main_ui/strip/NoCards'
import { EnFilters } from './EnFilters'
import { EnCardContainer } from './en_card/EnCardContainer'

const lessons = () => CEnPlayerInfo.instance().getEnCardData()

/** All English lessons of the child in one strip, the latest first. More come when it is pulled at its end. */
export class en_course_list extends Page(layout) {
  /**
   * EnFilters is given this very object, so it has to be changed in place and never replaced. It
   * also has to stand above filters, since fields are set up in their order.
   */
  private readonly mFliterParam: LessonFilter = { page: 1, courseType: E_EN_COURSE_TYPE.MAIN_COURSE }
  private open!: ParamRespOpenUI
  /**
   * Made at the first message of the list's own; until then its absence tells flushCards that no
   * answer has come.
   */
  private cards: EnCardContainer | undefined
  /**
   * Values for the time before the first answer, which brings the service's own.
   */
  private pageSize = 6
  private pageTotal = 1
  private readonly filters = new EnFilters(this, this, this.mFliterParam, (isChanged) => this.filterBy(isChanged))
  private readonly noCards = new NoCards(this.boxNoCourse, this, () => this.filterBy(true))

  override setPageData(open: ParamRespOpenUI, courseType: Given<'en_course_list'>) {
    this.open = open
    // A missing or unreadable kind gives NaN, and so the main course, as 0 does.
    this.mFliterParam.courseType = Number(courseType) || E_EN_COURSE_TYPE.MAIN_COURSE
    const isTopic = this.mFliterParam.courseType === E_EN_COURSE_TYPE.SUBJECT_COURSE
    this.btnSearch.visible = !isTopic
    if (isTopic) this.labelTitle.text = '专题课'
    else this.filters.show()
    this.btnGoFirst.visible = true
    this.btnClose.on('click', this, () => this.close())
    this.btnGoFirst.on('click', this, () => this.cards?.setItemScrollToView(true, 0))
    this.bindSearch()
    // The home's cards come under the same name.
    open.onMessage(EN_CARD.FLUSH_COURSE_LIST, (homeCards?: unknown) => this.flushCards(!homeCards))
    EventNotice.instance().AddNotice(EN_CARD.FLUSH_MY_COURSE, this, this.refresh)
    // Sent after the message handlers are in place, so that an answer cannot come unheard. The
    // second argument is true where a list begins anew, here and in filterBy, and left out for
    // further pages and refreshes.
    lessons().reqEnCourseList(this.mFliterParam, true)
    this.boxCards.scroll.on('rest', this, this.onMoveEnd)
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
  }

  override onPageUnfold() {
    this.refresh()
  }

  override onPageClose() {
    // There are no cards if the page closes before its first answer.
    this.cards?.dispose()
  }

  private bindSearch() {
    const { boxSearch, textSearch, btnClearSearch, btnConfirmSearch } = this
    this.btnSearch.on('click', this, () => {
      boxSearch.visible = true
      textSearch.focus()
    })
    const search = () => {
      // An empty field becomes null, the same value that clearing sets, so both mean no search by
      // topic.
      this.mFliterParam.topic = textSearch.text || null
      textSearch.blur()
      boxSearch.visible = false
      this.filterBy(true)
    }
    btnConfirmSearch.on('click', this, (event) => {
      // Stopped here, as a tap that went on to boxSearch would search a second time.
      event.stop()
      search()
    })
    textSearch.on('enter', this, search)
    textSearch.on('click', this, (event) => event.stop())
    // A tap beside the field looks for what stands in it, too.
    boxSearch.on('click', this, search)
    btnClearSearch.on('click', this, (event) => {
      event.stop()
      textSearch.text = ''
      // Asks for nothing yet; the list changes only when the search is sent.
      this.mFliterParam.topic = null
      textSearch.focus()
    })
  }

  private flushCards(isOwn: boolean) {
    // Before the first answer there is only what another list has left.
    if (!isOwn && !this.cards) return
    const data = lessons()
    const cards = (this.cards ??= new EnCardContainer(this.boxCards, this.open, false, E_EN_CARD_WHERE.MY_COURSE))
    for (const lesson of data.getEnCourseList()) cards.addCard(E_EN_CARD_TYPE.COURSE, lesson)
    cards.cardDirty = true
    cards.flushCards()
    cards.gather()
    const { page, pageTotal, pageSize } = data.getEnCoursePageTotal()
    // A total of 0 is a real answer and is kept. A page size of 0 is refused, because pageInView
    // divides by it.
    this.pageTotal = pageTotal ?? this.pageTotal
    this.pageSize = pageSize || this.pageSize
    const hasCards = cards.getCardsCount() > 0
    this.boxCards.visible = hasCards
    this.noCards.show(hasCards ? undefined : data.isCourseListLost ? 'failed' : 'none')
    // Only the list's own first page returns to the start. Further pages and the home's message
    // leave the strip where the child has moved it.
    if (hasCards && isOwn && page === 1) cards.setItemScrollToView(true, 0)
  }

  /** The service's page that begins at the first card in view, or after it. */
  private get pageInView(): number {
    // With 8 to a page, index 5 gives ceil(0.625) = 1 and index 9 gives 2.
    return Math.ceil(this.boxCards.startIndex / this.pageSize)
  }

  /** The strip rests after a finger has moved it, at last so far to the right if `step` is above 0. */
  private onMoveEnd(step: number) {
    const { value, min, max } = this.boxCards.scroll
    // Only a strip resting at one of its ends goes on to fetch or to say that there is no more.
    if (value > min && value < max) return
    const page = this.pageInView
    // pageTotal counts lessons, not pages. With 8 to a page, 9 in all and the view at index 5,
    // page is 1, 8 + 1 ≤ 9 holds and 8 cards are fewer than 9, so page two is fetched.
    const hasMore = page * this.pageSize + 1 <= this.pageTotal && (this.cards?.getCardsCount() ?? 0) < this.pageTotal
    const isBack = value <= min && step > 0
    if (isBack || !hasMore) return onShowTips('没有更多的课程了')
    this.mFliterParam.page = page + 1
    lessons().reqEnCourseList(this.mFliterParam)
  }

  private readonly refresh = () => {
    // Asks for the page around the view, so that a change there shows without loading the whole
    // list again.
    this.mFliterParam.page = this.pageInView
    lessons().reqEnCourseList(this.mFliterParam)
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
  }

  private filterBy(isChanged: boolean) {
    // The page goes back to 1 even when nothing changed and no request is sent.
    this.mFliterParam.page = 1
    if (isChanged) lessons().reqEnCourseList(this.mFliterParam, true)
  }
}
