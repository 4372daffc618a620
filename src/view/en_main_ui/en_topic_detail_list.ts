import { E_EN_CARD_TYPE, E_EN_CARD_WHERE, EN_CARD } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { listOf } from '../../model/answers'
import { eachOnce } from '../../model/en_main_ui/CEnCardData'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import type { EnglishLesson, LessonPage } from '../../model/en_main_ui/records'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_topic_detail_list as layout } from '../../ui/en_main_ui/en_topic_detail_list'
import { NoCards } from '../main_ui/strip/NoCards'
import { EnCardContainer } from './en_card/EnCardContainer'

type Topic = Given<'en_topic_detail_list'>

/** The lessons of one topic course in a strip, the latest first. More come when it is pulled at its end. */
export class en_topic_detail_list extends Page(layout) {
  private topic!: Topic
  private cards!: EnCardContainer
  /** The lessons that are here, by the service's pages, which count from 1. */
  private readonly pages: EnglishLesson[][] = []
  private pageSize = 6
  /** How many lessons the topic has. */
  private lessonTotal = 1
  private readonly noCards = new NoCards(this.boxNoCourse, this, () => this.onCourseFlushPage(1))

  override setPageData(open: ParamRespOpenUI, topic: Given<'en_topic_detail_list'>) {
    this.topic = topic
    this.cards = new EnCardContainer(this.boxCards, open, false, E_EN_CARD_WHERE.MY_COURSE)
    this.btnGoFirst.visible = true
    this.btnClose.on('click', this, () => this.close())
    this.btnGoFirst.on('click', this, () => this.cards.setItemScrollToView(true, 0))
    this.boxCards.scroll.on('rest', this, this.onCourseMoveEnd)
    open.onMessage<LessonPage & Topic>(EN_CARD.FLUSH_TOPIC_DETAIL_LIST, (page) => {
      if (page.level === topic.level && page.unit === topic.unit) this.showEnCard(page)
    })
    EventNotice.instance().AddNotice(EN_CARD.FLUSH_MY_COURSE, this, this.reload)
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    this.onCourseFlushPage(1)
  }

  override onPageUnfold() {
    this.reload()
  }

  override onPageClose() {
    this.cards.dispose()
  }

  private onCourseFlushPage(page: number) {
    const { level, unit } = this.topic
    CEnPlayerInfo.instance().getEnCardData().reqStellanTopicList(level, unit, page)
  }

  private showEnCard({ list, page, pageSize, pageTotal }: LessonPage) {
    // Without numbers it is no answer: what is here stays.
    if (!page) return this.noCards.show(this.cards.getCardsCount() ? undefined : 'failed')
    const isFirst = !this.pages.length
    this.pages[page] = listOf(list)
    this.pageSize = pageSize || this.pageSize
    this.lessonTotal = pageTotal ?? this.lessonTotal
    for (const lesson of eachOnce(this.pages.flat())) this.cards.addCard(E_EN_CARD_TYPE.COURSE, lesson)
    this.cards.cardDirty = true
    this.cards.flushCards()
    this.cards.gather()
    const hasCards = this.cards.getCardsCount() > 0
    this.boxCards.visible = hasCards
    this.noCards.show(hasCards ? undefined : 'none')
    if (hasCards && isFirst) this.cards.setItemScrollToView(true, 0)
  }

  /** The strip rests after a finger has moved it, at last so far to the right if `step` is above 0. */
  private onCourseMoveEnd(step: number) {
    const { value, min, max } = this.boxCards.scroll
    if (value > min && value < max) return
    const isBack = value <= min && step > 0
    const hasMore = this.cards.getCardsCount() < this.lessonTotal && this.pages.at(-1)?.length !== 0
    if (isBack || !hasMore) onShowTips('没有更多的课程了')
    else this.onCourseFlushPage(Math.max(1, this.pages.length))
  }

  /** Something was done with a lesson: those in view are asked for again. */
  private readonly reload = () => {
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    const { startIndex, repeatX } = this.boxCards
    const pageOf = (lesson: number) => Math.floor(lesson / this.pageSize) + 1
    const last = Math.min(pageOf(startIndex + repeatX - 1), Math.max(1, this.pages.length - 1))
    for (let page = pageOf(startIndex); page <= last; page++) this.onCourseFlushPage(page)
  }
}
