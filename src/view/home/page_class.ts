import { E_NEW_EVENT, EVENT_FLUSH_MAIN_PAGE_CARDS } from '../../common/events'
import { E_HOME_COURSE_TAB, HomeConst } from '../../common/home'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { HomeSwitch } from '../../core/session/HomeSwitch'
import { warn } from '../../core/tools/log'
import { listOf } from '../../model/answers'
import { HomeData } from '../../model/home/HomeData'
import { HomeModel } from '../../model/home/HomeModel'
import type { EnglishUser, HomeCards } from '../../model/home/home_records'
import { Yunfanwu_push } from '../../model/home/Yunfanwu_push'
import { loading } from '../../model/loading'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { openAddress } from '../../model/open_address'
import { CARD } from '../../ui/home/card_parts'
import { page_class as layout } from '../../ui/home/page_class'
import { BoxCouresTabComp } from './comp/BoxCouresTabComp'
import { CardsPanelComp } from './comp/CardsPanelComp'
import { fillHome } from './comp/fill_home'
import { LessonEntries } from './comp/LessonEntries'

const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE
const TAB = E_HOME_COURSE_TAB
/** A second kind of a subject is numbered so much higher. */
const SECOND = 100

/** Subjects that choose cards; all others lead elsewhere. */
const CARDS_OF: { [tab: number]: [name: string, subject?: E_SUBJECT_TYPE] } = {
  [TAB.ALL]: ['全部'],
  [TAB.MATH]: ['数学', MATHEMATICS],
  [TAB.CHINESE]: ['语文', CHINESE],
  [TAB.ART]: ['美术', ART],
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** The class tab: the day's cards, and the subjects above them. The home page builds it when it is first shown. */
export class page_class extends Page(layout) {
  private readonly subjects = this.box_course_tab.addComponent(new BoxCouresTabComp(this))
  private readonly cards = this.panel_list.addComponent(new CardsPanelComp())
  private readonly entries = new LessonEntries(this, this)
  /** What must be known before the subjects are shown. */
  private readonly waitsFor = new Set(['subjects', 'english', 'programming', 'link'])
  /** The latest answer about all subjects. */
  private latest: HomeCards | undefined
  private isShown = true
  private isLoading = false
  /** The subject that was chosen last: null for all, nothing for a reload. */
  private wanted: E_SUBJECT_TYPE | null | undefined

  constructor() {
    super()
    this.still(HomeData.instance().yunfanwuKnown).then(() => {
      this.findLink()
      this.known('link')
    }, warn)
    fillHome(this.panel_list, HomeData.instance().isIpad ? CARD.pad : CARD.wide)
    const bus = EventNotice.instance()
    const reload = () => this.isShown && this.updateCardList()
    bus.AddNotice(EVENT_FLUSH_MAIN_PAGE_CARDS, this, reload)
    bus.AddNotice(E_NEW_EVENT.EVENT_EVAL_TYPEGUIDE_CLOSE, this, reload)
    bus.AddNotice(HomeConst.EVENT_HOME_REFRESH_BTN_CLICK, this, () => this.entries.refreshProgramBubble())
    bus.AddNotice(HomeConst.EVENT_HOME_CLASS_CARD_NET_EEROR, this, this.showNothing)
    this.box_course_tab.on(HomeConst.EVENT_HOME_CLASS_COURESE_TAB_CLICK, this, this.selectSubject)
  }

  /**
   * Takes the cards of all subjects; called at each showing of the tab and at each refresh. If nobody asked for them
   * (`isNews`) and they are as before, the child keeps its subject, and its place.
   */
  initDate(answer?: HomeCards, isNews = false) {
    if (isNews && (this.isLoading || (this.hasCards && isSame(answer, this.latest)))) return
    this.box_course_tab.visible =
      HomeSwitch.instance().getSubjectScreenSwitch() && !CPlayerInfo.instance().getIsGovermentAccount()
    this.latest = answer
    if (!answer) return this.cards.showCardNullView(true)
    const home = HomeData.instance()
    home.resetSubjectList()
    for (const { subject } of listOf(answer.subjects)) {
      const tab = (subject % SECOND) + 1
      if (tab !== TAB.CHINESE || HomeSwitch.instance().getSpeakerEntranceSwitch()) home.setSubjectList(tab)
    }
    this.findLink()
    this.subjects.isInitTab = false
    this.known('subjects')
    this.cards.initData(answer.cardList)
  }

  /** Shows the way to programming, once it is known whether the child has it. */
  setProgramVisible(visible: boolean) {
    this.entries.showProgram(visible)
    this.known('programming')
  }

  /** Takes what is known of the child's English, or nothing if that couldn't be asked. */
  upDateOrvuData(user?: EnglishUser) {
    this.entries.showEnglish(user)
    this.known('english')
  }

  /** The tab is shown, with the cards that are known, or another one is, which needs the memory that they take. */
  changeVisible(visible: boolean) {
    this.isShown = visible
    if (!visible) this.cards.clearCardList()
    else if (this.latest?.cardList?.length && !this.hasCards) this.cards.initData(this.latest.cardList)
  }

  /** The ways to English and to programming say what is near. */
  refreshBubbles() {
    this.entries.refreshEnglishBubble()
    this.entries.refreshProgramBubble()
  }

  get hasCards(): boolean {
    return this.cards.hasCards
  }

  /** The linked product is among the subjects, if there is one. */
  private findLink() {
    if (HomeData.instance().yunfanwuLink) HomeData.instance().setSubjectList(TAB.CLOUD_SAIL)
  }

  private known(what: string) {
    this.waitsFor.delete(what)
    if (!this.waitsFor.size) this.subjects.initExpendTab()
  }

  private selectSubject(tab: E_HOME_COURSE_TAB) {
    const report = (subject: string) => SENSOR.HOME['学科筛选项-选择学科']({ subject })
    if (CARDS_OF[tab]) {
      const [name, subject] = CARDS_OF[tab]
      report(name)
      this.updateCardList(subject ?? null)
    } else if (tab === TAB.ENGHISH) {
      report('英语')
      this.entries.openEnglish()
    } else if (tab === TAB.PROGRAM) {
      report('编程')
      this.entries.openProgram()
    } else if (tab === TAB.CLOUD_SAIL) {
      report('云帆屋')
      const { yunfanwuLink, isPortraitYFW } = HomeData.instance()
      openAddress(yunfanwuLink, { isPortrait: isPortraitYFW ? 1 : 0 })
      Yunfanwu_push.instance.pushYunfanwu('学科筛选项-云帆屋')
    }
  }

  /**
   * Loads the cards of one subject, or of all. A child that chooses another while they load gets the cards of that one.
   */
  private async updateCardList(subject?: E_SUBJECT_TYPE | null) {
    this.wanted = subject
    if (this.isLoading) return
    this.isLoading = true
    await loading(this.loadCards(), this)
    this.isLoading = false
  }

  private async loadCards() {
    try {
      let asked: E_SUBJECT_TYPE | null | undefined
      let answer: HomeCards | undefined
      do {
        asked = this.wanted
        answer = await this.still(HomeModel.instance().reqCardListInfo(asked))
        // Without an answer the home asked a moment ago, and shows what comes.
        if (!answer) return this.subjects.goBack()
        if (!this.isShown) return
      } while (asked !== this.wanted)
      // Those of all subjects.
      if (asked == null) this.latest = answer
      this.showSubject(answer, asked)
    } catch (error) {
      warn(`h5/page_class reqCardListInfo fail!:${(error as Error).stack}`)
      this.showNothing()
      this.subjects.goBack()
    }
  }

  /** A subject without cards opens the child's lessons instead. */
  private showSubject({ cardList }: HomeCards, subject?: E_SUBJECT_TYPE | null) {
    if (!cardList?.length) this.subjects.goBack()
    if (!cardList) return warn('h5/page_class checkCardBySubject cardData List is null')
    if (!cardList.length) return MyClassControl.ins().openMyClassMainView(subject)
    // A reload that nobody tapped for brings all subjects back.
    if (subject === undefined) this.subjects.showAll()
    this.subjects.settle()
    this.cards.initData(cardList)
  }

  /** Nothing came: cards that are there stay. */
  private showNothing() {
    if (this.isShown && !this.cards.hasCards) this.cards.showCardNullView(true)
  }
}
