/*
 * Shows one strip of lessons, either trial lessons with those for parents or activities, as the
 * page is asked to. All loading goes through `load`: on opening, on trying again, on coming back
 * and on the card events. It replaces the cards only once an answer is there, so a failed refresh
 * leaves the strip alone. The selected card is saved when the whole UI shuts down and is turned to
 * again after recovery.
 */
import { EVENT_FLUSH_CARD, EVENT_FLUSH_CARD_NOW } from '../../common/events'
import { E_CARD_TYPE, E_COURSE_TYPE } from '../../common/lessons/cards'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { REQ_NEW_COURSE_LIST } from '../../common/request_paths'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { CourseConfig } from '../../core/session/records'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { ask } from '../../model/ask'
import { recordsIn } from '../../model/live_lesson/course_centre'
import type { CourseRecord } from '../../model/live_lesson/lesson'
import { SavedState } from '../../model/live_lesson/saved_state'
import { loading } from '../../model/loading'
import type { Given } from '../../model/pages/all'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { experience_couse_list_v2 as layout } from '../../ui/live_lesson/experience_couse_list_v2'
import { CCardContainer } from '../main_ui/strip/CCardContainer'
import { NoCards } from '../main_ui/strip/NoCards'

interface Answer {
  list?: CourseRecord[] | null
  publicConfig?: CourseConfig
}

const saved = new SavedState<{ aimCardTag: string }>('experience_couse_list_savedata', '试听课数据')

/** Trial lessons with those for parents, or activities. */
export class experience_couse_list_v2 extends Page(layout) {
  private kind = E_COURSE_TYPE.TRY
  private cards!: CCardContainer
  /** The card to turn to. */
  private mAimCardTag = ''
  /** The child waits for an answer. */
  private readonly noCards = new NoCards(this.boxNoCourse, this, () => this.load())

  override async setPageData(open: ParamRespOpenUI, kind: Given<'experience_couse_list_v2'>) {
    SENSOR.STUDENT.体验课页({})
    // Whatever isn't ENGLISH counts as TRY, so the page always has a kind that it can ask for.
    this.kind = kind === E_COURSE_TYPE.ENGLISH ? E_COURSE_TYPE.ENGLISH : E_COURSE_TYPE.TRY
    this.labelTitle.text = this.kind === E_COURSE_TYPE.ENGLISH ? '活动课' : '体验课'
    this.btnClose.on('click', this, () => this.close())
    this.btnGoFirst.on('click', this, () => this.cards.setItemScrollToView(true))
    this.cards = new CCardContainer(this.boxCards, open, false, E_CARD_WHERE.TRIAL)
    this.cards.vip = CPlayerInfo.instance().getStudentPayStatus()
    EventNotice.instance().AddNotice(EVENT_FLUSH_CARD, this, this.onCardDataDirty)
    EventNotice.instance().AddNotice(EVENT_FLUSH_CARD_NOW, this, this.refresh)
    // Must come before `load`, which turns to this card once the strip is filled.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) {
      const { aimCardTag = '' } = await this.still(saved.load())
      this.mAimCardTag = aimCardTag
    }
    await this.load()
  }

  override onPageUnfold() {
    this.refresh()
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    // The selected card is read while the strip still exists, hence before `dispose`. An ordinary
    // close forgets it, so the next opening starts afresh.
    if (how?.shutdownUI) saved.save({ aimCardTag: this.cards.getSelectCardTag() })
    else saved.forget()
    this.cards.dispose()
  }

  private onCardDataDirty() {
    // A lesson's own page may lie on the same layer: when it is closed, nobody tells this one that it is seen again.
    if (terrok.stack.getTopPage()?.mParamReqOpenUI.page === 'details_page') this.refresh()
  }

  private refresh() {
    this.load(true)
  }

  /** `isRefresh`: the child is looking at them already; if they don't come they stay as they are. */
  private async load(isRefresh = false) {
    let answer: Answer | null
    try {
      const asking = ask.lessons<Answer | null>(REQ_NEW_COURSE_LIST, { courseType: this.kind })
      answer = (await this.still(loading(asking, this))).respData
    } catch (error) {
      warn(`刷新卡片失败${(error as Error).message}`)
      return this.fail()
    }
    // An answer without data counts as a failure, while one with an empty list goes on and shows
    // that there are no lessons.
    if (!answer) return this.fail()
    const { cards } = this
    const { scroll } = this.boxCards
    // Read before the cards are cleared, since a refresh puts the strip back to this place at the
    // end.
    const { value } = scroll
    // Nothing is cleared before the answer has come; `fail` relies on this when it looks for cards
    // that are still there.
    cards.clearCards()
    this.offer(answer)
    const shown = cards.flushCards()
    cards.gather()
    // The new cards have to be in place before the strip is scrolled, or the old position would be
    // set on an unfinished strip.
    await this.still(shown)
    const hasCards = cards.getCardsCount() > 0
    this.boxCards.visible = hasCards
    this.noCards.show(hasCards ? undefined : 'none')
    // The page of activities never offers the button to the first card, even when it has cards.
    this.btnGoFirst.visible = hasCards && this.kind !== E_COURSE_TYPE.ENGLISH
    // A refresh keeps the child's place. Otherwise the saved card comes first, and without one the
    // strip goes to its beginning.
    if (isRefresh) scroll.value = value
    else if (this.mAimCardTag) cards.setItemScrollToCard(false, this.mAimCardTag)
    else cards.setItemScrollToView(true)
  }

  private fail() {
    // With cards on the strip a failure passes without a message, and the old lessons stay; only
    // an empty page offers to try again.
    if (this.cards.getCardsCount()) return
    this.noCards.show('failed')
    onShowTips('读取卡片数据失败, 请重试')
  }

  private offer({ list, publicConfig }: Answer) {
    // Handed on before the cards are added below, so that the session has the new settings by
    // then.
    if (publicConfig) {
      CPlayerInfo.instance().setNormalCourseConfig(publicConfig)
      CPlayerInfo.instance().setPublicConfig(publicConfig)
    }
    for (const lesson of recordsIn(list)) {
      // Both kinds come in one list and keep its order; only the type of card differs.
      const isForParents = lesson.courseType === E_COURSE_TYPE.PAREANTS
      this.cards.addCard(isForParents ? E_CARD_TYPE.PERENTS : E_CARD_TYPE.COURSE, lesson)
    }
  }
}
