import { EVENT_FLUSH_CARD, EVENT_FLUSH_CARD_NOW, EVENT_REFRESH_CARD_TIME } from '../../common/events'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_CARD_TYPE, E_COURSE_TYPE } from '../../common/lessons/cards'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { CFpsTool } from '../../core/analytics/CFpsTool'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { askCentre, askTasks, type CentrePage, type CourseFilter } from '../../model/live_lesson/course_centre'
import { SavedState } from '../../model/live_lesson/saved_state'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { course_list_v2 as layout } from '../../ui/live_lesson/course_list_v2'
import type { Serial } from '../main_ui/strip/CCardContainer'
import { NoCards } from '../main_ui/strip/NoCards'
import { CCardContainerCourse } from './CCardContainerCourse'
import { CourseMenus } from './CourseMenus'

const { COURSE, CAMP, CAMP_BIG, EVALUATION_PRO, CHINESE_EVALUATION, STAGE_EVALUATION, TASK } = E_CARD_TYPE

const COURSE_NAME: Record<number, string> = {
  [ECLASS_TYPE.MATH_COUSE]: '数理思维',
  [ECLASS_TYPE.SD_COUSE]: '数独专题',
  [ECLASS_TYPE.CAL_COUSE]: '运算专题',
  [ECLASS_TYPE.YOUNG_JOIN]: '素质进阶',
  [ECLASS_TYPE.ACTIVITY_COUSE]: '活动专题',
}

/** A record of the strip knows its card, so that it can be found by it. */
type Keyed = object & { cardMapKey?: string }

interface Saved {
  filterParam: CourseFilter
  aimCardTag: string
  levelFilterText: string
  timeFilterText: string
}
const saved = new SavedState<Saved>('course_list_v2_filter_param', '我的课程')

/**
 * All lessons of a course in one strip. The service sends them page by page, the latest ones first: older ones come when
 * the strip is pulled to the right at its beginning.
 */
export class course_list_v2 extends Page(layout) {
  private mFliterParam: CourseFilter = {}
  private cards!: CCardContainerCourse
  /** The service's page on which each card was. */
  private readonly mData2Page = new Map<string, number>()
  /** The pages that are here. */
  private range = { min: 1, max: 1 }
  private isFlushing = false
  /** Number of the latest full load. */
  private loads = 0
  /** The service's page on which something was done. */
  private mDirtyPage: number | undefined
  private mAimCardTag = ''
  /** What the strip shows, with the words of the menus for it. */
  private shown: { filter: CourseFilter; texts: CourseMenus['texts'] } | undefined
  private readonly menus = new CourseMenus(this, (change) => this.filterBy(change))
  private readonly noCards = new NoCards(this.boxNoCourse, this, () => this.filterBy({}))

  override async setPageData(open: ParamRespOpenUI, params: Given<'course_list_v2'>) {
    const [category, , catePid] = params
    this.mFliterParam = { catePid, page: 1 }
    this.labelTitle.text = category?.name ?? COURSE_NAME[catePid] ?? '未知主题'
    this.cards = new CCardContainerCourse(this.boxCards, open)
    this.cards.vip = CPlayerInfo.instance().getStudentPayStatus()
    this.btnGoClass.visible = !CPlayerInfo.instance().getIsGovermentAccount()
    this.bind(open)
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) await this.still(this.onLoad())
    if (!(await this.still(this.wait(this.flushMain())))) this.fail()
  }

  override onPageFold() {
    this.menus.close()
    CFpsTool.instance().stopToMonitorFps()
  }

  override onPageUnfold() {
    // The first lessons didn't come, and what the menus offer neither.
    if (!this.shown && !this.isFlushing) return void this.filterBy({})
    // If nothing was done, only the next lessons can have changed.
    const page = this.mDirtyPage ?? this.range.min
    this.mDirtyPage = undefined
    EventNotice.instance().Emit(EVENT_REFRESH_CARD_TIME)
    this.flushNew(page, true)
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    if (how?.shutdownUI) this.onSave()
    else saved.forget()
    CFpsTool.instance().stopToMonitorFps()
    this.cards.dispose()
  }

  private bind(open: ParamRespOpenUI) {
    const close = () => this.close()
    this.btnClose.on('click', this, close)
    open.onMessage(E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END, close)
    this.btnGoFirst.on('click', this, () => this.cards.setItemScrollToView(true))
    this.btnGoClass.on('click', this, () => openPage('missedlessons'))
    this.boxCards.scroll.on('rest', this, this.onCourseMoveEnd)
    EventNotice.instance().AddNotice(EVENT_FLUSH_CARD, this, this.onCardDataDirty)
    EventNotice.instance().AddNotice(EVENT_FLUSH_CARD_NOW, this, this.refreshNow)

    this.btnSearch.on('click', this, () => {
      this.boxSearch.visible = true
      this.textSearch.focus()
    })
    const hide = () => {
      this.textSearch.blur()
      this.boxSearch.visible = false
    }
    const search = () => {
      hide()
      this.filterBy({ keyword: this.textSearch.text || undefined })
    }
    this.boxSearch.on('click', this, () => {
      hide()
      // Who took the word away wants to see all lessons again.
      if (!this.textSearch.text && this.mFliterParam.keyword) search()
    })
    this.textSearch.on('click', this, (event) => event.stop())
    this.btnClearSearch.on('click', this, (event) => {
      event.stop()
      this.textSearch.text = ''
      this.textSearch.focus()
    })
    this.btnConfirmSearch.on('click', this, search)
    this.textSearch.on('enter', this, search)
  }

  // Loading

  private async filterBy(change: Partial<CourseFilter>) {
    this.mFliterParam = { ...this.mFliterParam, ...change, page: 1 }
    if (!(await this.still(this.wait(this.flushMain())))) this.fail()
  }

  /** The lessons didn't come. Those of before stay, and so does what the page says about them. */
  private fail() {
    onShowTips('读取卡片数据失败, 请重试')
    if (!this.shown) return this.noCards.show('failed')
    this.mFliterParam = this.shown.filter
    this.textSearch.text = this.mFliterParam.keyword ?? ''
    this.menus.restore(this.shown.texts)
  }

  /** Meanwhile the strip can't be pulled for more. */
  private async wait<T>(work: Promise<T>): Promise<T> {
    this.isFlushing = true
    try {
      return await loading(work, this)
    } finally {
      this.isFlushing = false
    }
  }

  /** Shows the course anew. Tells whether it came; until it has, the strip stays as it was. */
  private async flushMain(): Promise<boolean> {
    const load = ++this.loads
    const { page = 1 } = this.mFliterParam
    let centre: CentrePage
    let tasks: object | undefined
    try {
      ;[centre, tasks] = await this.still(Promise.all([askCentre(this.mFliterParam), askTasks()]))
    } catch (error) {
      warn(`刷新卡片失败${(error as Error).message}`)
      return load !== this.loads
    }
    // Meanwhile the child has chosen something else.
    if (load !== this.loads) return true
    const { cards } = this
    cards.clearCards()
    this.mData2Page.clear()
    this.range = { min: page, max: page }
    if (centre.publicConfig) {
      CPlayerInfo.instance().setNormalCourseConfig(centre.publicConfig)
      CPlayerInfo.instance().setPublicConfig(centre.publicConfig)
    }
    this.menus.learn(centre, this.mFliterParam.year)
    this.shown = { filter: this.mFliterParam, texts: this.menus.texts }
    this.offer(centre, page)
    this.offerOnce(centre, page, tasks)
    const shown = cards.flushCards({ notNeedLessCard: page !== 1 })
    cards.gather()
    this.showWhatIsThere()
    this.btnSearch.visible = true
    if (this.mAimCardTag && this.mData2Page.has(this.mAimCardTag)) cards.setItemScrollToCard(false, this.mAimCardTag)
    else cards.setItemScrollToView(true, undefined, -2)
    CFpsTool.instance().startToMonitorFps('我的课程-青栗思维课程列表')
    await shown
    return true
  }

  /** Adds another page of the service, or has one that is here brought up to date. */
  private async flushNew(page: number, isRefresh = false) {
    if (this.isFlushing) return
    const load = this.loads
    const asked = Promise.all([askCentre({ ...this.mFliterParam, page }), isRefresh ? askTasks() : undefined])
    const [centre, tasks] = await this.still(this.wait(asked)).catch(() => [])
    if (!centre || load !== this.loads) return
    const { cards } = this
    const before = cards.slotCount
    this.offer(centre, page)
    if (isRefresh) this.offerOnce(centre, page, tasks)
    cards.flushCards()
    cards.gather()
    this.showWhatIsThere()
    if (isRefresh) return
    if (centre.list.length) this.mFliterParam.page = page
    const more = cards.slotCount - before
    if (more <= 0) return onShowTips('没有更多课程了')
    // The child sees that there is something new, and where.
    const isOlder = page > this.range.max
    this.range = { min: Math.min(page, this.range.min), max: Math.max(page, this.range.max) }
    cards.setItemScrollToView(false, isOlder ? more : before)
    cards.setItemScrollToView(true, isOlder ? more - 1 : before + 1)
  }

  private offer({ list, camp, subjectList, stage }: CentrePage, page: number) {
    for (const { subjectId: subjectID, subjectName, liveList } of list)
      for (const lesson of liveList)
        if (lesson.courseType !== E_COURSE_TYPE.TRY) this.add(COURSE, lesson, page, { subjectID, subjectName })
    for (const review of camp) {
      const kind = { 2: CAMP, 3: CAMP_BIG }[review.cardType]
      if (kind) this.add(kind, review, page)
      else warn(`未知的复习课类型${review.subjectId} - ${review.chapterName}:${review.cardType}`)
    }
    for (const topic of subjectList) this.add(EVALUATION_PRO, topic, page)
    for (const each of stage) this.add(STAGE_EVALUATION, each, page)
  }

  /** What doesn't come anew with each further page: the child's tasks, and its topics of Chinese. */
  private offerOnce({ chineseSubject }: CentrePage, page: number, tasks: object | undefined) {
    if (tasks && !CPlayerInfo.instance().getIsGovermentAccount()) this.add(TASK, tasks, page)
    for (const topic of chineseSubject) this.add(CHINESE_EVALUATION, topic, page)
  }

  private add(kind: E_CARD_TYPE, record: Keyed, page: number, serial?: Serial) {
    record.cardMapKey = this.cards.getCardTag(kind, record)
    this.mData2Page.set(record.cardMapKey, page)
    this.cards.addCard(kind, record, serial)
  }

  private showWhatIsThere() {
    const hasCards = this.cards.getCardsCount() > 0
    this.boxCards.visible = this.btnGoFirst.visible = this.btnTopRright.visible = hasCards
    this.noCards.show(hasCards ? undefined : 'none')
    // Who has looked for what isn't there must be able to look for something else.
    const { grade, year, keyword } = this.mFliterParam
    this.btnLevelFilter.visible = this.btnTimeFilter.visible = hasCards || !!(grade || year || keyword)
  }

  /** The strip rests after a finger has moved it, at last so far to the right if `step` is above 0. */
  private onCourseMoveEnd(step: number) {
    const { value, min, max } = this.boxCards.scroll
    const { range } = this
    if (value <= min && step > 0) this.flushNew(range.max + 1)
    else if (value > min && value < max) return
    else if (range.min > 1) this.flushNew(range.min - 1)
    else onShowTips('没有更多的课程了')
  }

  // What changes while it is open

  private onCardDataDirty({ cardMapKey }: Keyed = {}) {
    if (cardMapKey) this.mDirtyPage = this.mData2Page.get(cardMapKey)
  }

  private refreshNow({ cardMapKey }: Keyed = {}) {
    if (!cardMapKey) return
    this.mDirtyPage = undefined
    const page = this.mData2Page.get(cardMapKey)
    if (page) this.flushNew(page, true)
  }

  private onSave() {
    const aimCardTag = this.cards.getSelectCardTag()
    const page = this.mData2Page.get(aimCardTag) ?? this.mFliterParam.page
    saved.save({ filterParam: { ...this.mFliterParam, page }, aimCardTag, ...this.menus.texts })
  }

  private async onLoad() {
    const { filterParam, aimCardTag = '', ...texts } = await this.still(saved.load())
    if (!filterParam) return
    this.mFliterParam = filterParam
    this.mAimCardTag = aimCardTag
    this.menus.restore(texts)
  }
}
