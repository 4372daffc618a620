import { clock } from '../../clock/clock'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_EN_CARD_TYPE, E_EN_CARD_WHERE, EN_CARD, EN_EVENT } from '../../common/lessons/english'
import { E_BUBBLE_TYPE } from '../../common/lessons/lessons'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { log, warn } from '../../core/tools/log'
import { getBLen } from '../../core/tools/texts'
import { tween } from '../../engine/tween'
import { ask } from '../../model/ask'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { CEnReqProto } from '../../model/en_main_ui/CEnReqProto'
import type { CardRecord, EnglishLesson } from '../../model/en_main_ui/records'
import { HomeControl } from '../../model/home/HomeControl'
import type { EnglishBubble } from '../../model/home/home_records'
import { UIHelper } from '../../model/lesson/UIHelper'
import { recordsIn } from '../../model/live_lesson/course_centre'
import { SignOut } from '../../model/new_login/SignOut'
import { openPage, switchPage } from '../../model/open_page'
import { message } from '../../terrok/message/names'
import { terrok } from '../../terrok/terrok'
import { E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_main_view as layout } from '../../ui/en_main_ui/en_main_view'
import { showAvatar } from '../avatar'
import { fitLines } from '../fit_text'
import { Freshness } from '../freshness'
import { NoCards } from '../main_ui/strip/NoCards'
import { EnEntries } from './EnEntries'
import { EnTools } from './EnTools'
import { EnCardContainer } from './en_card/EnCardContainer'

const { COURSE_END, TASK, EVALUATION, COURSE_INTRO, COURSE, EMPTY } = E_EN_CARD_TYPE
const { NEAR_COURSE, IN_COURSE } = E_BUBBLE_TYPE

/** Ms within which it looks for news only once, whoever asks. */
const PAUSE = 1000
/** Ms for which a note about new lessons stays. */
const NOTE = 5000
const NOBODY = '星澜宝贝'
const NO_HEAD = 'en_student_res/main_view_ui/nobody.png'

const player = () => CEnPlayerInfo.instance()

/** The English home, in the place of the other one. */
export class en_main_view extends Page(layout) {
  private open!: ParamRespOpenUI
  private avatar = ''
  private mBubbleCourseData: EnglishBubble = {}
  private mEnCardContainer: EnCardContainer | undefined
  private asked = Number.NEGATIVE_INFINITY
  /** The cards as they came, to tell whether a later answer says anything new. */
  private said = ''
  private readonly fresh = new Freshness(this, () => this.lookForNews(true))
  private readonly noCards = new NoCards(this.boxNoCourse, this, () => this.onFlushClick())
  private readonly entries = new EnEntries(this, this)
  private readonly tools = new EnTools(this, this, () => this.onFlushClick())

  constructor() {
    super()
    this.btnHead.on('click', this, () => openPage('en_user_info'))
    this.imgMath.on('click', this, this.goHome)
    this.imgBubble.on('click', this, this.onBubble)
    this.boxCards.scroll.on('rest', this, this.showWholeCards)
    EventNotice.instance().AddNotices(this, this.told)
  }

  override setPageData(open: ParamRespOpenUI) {
    this.open = open
    this.fresh.listen(open)
    // The other home, which does this for all other pages, is closed.
    const signOut = new SignOut(open)
    for (const out of [message.EVENT_COOKIE_OUTDATA, E_MESSAGE_KEY.EVENT_LOGIN_LOGOUT_SUCCESS])
      open.onMessage(out, () => signOut.leave())
    // Lessons for their list come under the same name, without cards.
    open.onMessage(EN_CARD.FLUSH_CARD_LIST, (cards?: unknown) => (cards || this.mEnCardContainer) && this.flushCards())
    open.onMessage(EN_CARD.OPEN_AI_GO_COURSE, (lesson: EnglishLesson | null) => CEnOpenPage.openEnAiStartTip(lesson))
    this.tools.onUnfoldHelpBanner(false)
    this.showChild()
    this.onFlushClick()
    this.playIntro()
    this.checkLevel()
    this.showTopicNote()
    const data = { curPageName: E_SUBJECT_TYPE.ENGLISH }
    terrok.sendMessageSyn({ messageName: 'switch_main_view', data })
  }

  override onPageUnfold() {
    this.lookForNews()
  }

  override destroy(withChildren?: boolean) {
    this.mEnCardContainer?.dispose()
    super.destroy(withChildren)
  }

  private readonly told = {
    [EN_CARD.FLUSH_MAIN_VIEW]: () => this.onFlushClick(),
    [EN_EVENT.EVENT_FLUSH_ENGLISH_NAME]: () => this.flushUserInfoUI(),
  }

  // When it opens

  private async showChild() {
    try {
      await this.still(player().setEnglishData())
    } catch (error) {
      return warn((error as Error).message)
    }
    this.flushUserInfoUI()
    if (!getIsPc()) this.entries.reqAiStatus()
  }

  /** Whether the child is: what opens by itself would lie over the page that it has gone to. */
  private get isThere() {
    return !this.destroyed && this.visible
  }

  private async playIntro() {
    const video = await CEnReqProto.reqGuideVideo()
    if (video?.popupAnimation === false && this.isThere) CEnOpenPage.openZOrvusVideo()
  }

  /** Nobody has found the child's level yet: it is asked how much English it knows. */
  private async checkLevel() {
    const remain = await CEnReqProto.reqCourseRemain()
    if (!remain || !this.isThere) return
    if (!((remain.level ?? 0) > 0)) CEnOpenPage.openSetStellanName()
    log(`用户英语级别为：${remain.level}`)
    SENSOR.ENGLISH.英语首页曝光({ page_name: '英语学科首页', levelEn: player().getUserLevelStage() })
  }

  private async showTopicNote() {
    const path = '/api_index.php/stellan/index/get/yosemite/mar/voly/special/remind'
    const answer = await this.still(ask.lessons<{ popups?: boolean; desc?: string } | null>(path)).catch(
      () => undefined,
    )
    if (!answer?.respData?.popups) return
    const { imgTopicHaveCourse, labHaveTopicCourse } = this
    labHaveTopicCourse.text = `${answer.respData.desc ?? ''}`.replace('\n', '')
    fitLines(labHaveTopicCourse)
    imgTopicHaveCourse.visible = labHaveTopicCourse.visible = true
    clock.once(NOTE, this, () => {
      imgTopicHaveCourse.visible = labHaveTopicCourse.visible = false
    })
  }

  // What it shows

  private flushUserInfoUI() {
    const user = player().getUserInfo()?.data
    if (!user) return
    const name = user.englishNickName ?? ''
    const short = name.length > 12 ? `${name.slice(0, 11)}...` : name
    this.labelUserName.text = short || NOBODY
    this.labHello.text = short ? `Hello,\n${short}!` : 'Hello!'
    const avatar = (this.avatar = user.avatar ?? '')
    const isWanted = () => !this.destroyed && avatar === this.avatar
    if (avatar) showAvatar(this.imgHead, this.boxHead, avatar, isWanted, NO_HEAD)
  }

  /** Looks for news, and turns to the lesson that comes next. */
  private onFlushClick() {
    this.said = ''
    this.lookForNews()
  }

  /** If there are none, the strip stays where the child has it. `isAlone`: nobody has done anything for it. */
  private lookForNews(isAlone = false) {
    if (clock.since(this.asked) <= PAUSE) return
    this.asked = clock.at()
    if (!isAlone) tween(this.imgFlush, { rotation: this.imgFlush.rotation + 270 }, 500)
    this.flushBubble(isAlone)
    const cards = player().getEnCardData()
    this.fresh.note(cards.reqEnCardList(true, isAlone).then(() => !cards.isCardListLost))
  }

  private async flushCards() {
    const { isCardListLost } = player().getEnCardData()
    const said = isCardListLost ? this.said : JSON.stringify(player().getEnCardData().getEnCardList())
    const isNew = said !== this.said
    this.said = said
    const cards = (this.mEnCardContainer ??= new EnCardContainer(this.boxCards, this.open, false, E_EN_CARD_WHERE.HOME))
    let over = 0
    for (const record of player().getEnCardData().getEnCardList()) {
      const { type } = record
      if (type === COURSE_END || type === COURSE) {
        const lessons = lessonsIn(record)
        for (const lesson of lessons) cards.addCard(type, lesson)
        if (type === COURSE_END) over += lessons.length
      } else if ([TASK, EVALUATION, COURSE_INTRO, EMPTY].includes(type)) cards.addCard(type, record)
    }
    const shown = cards.flushCards()
    this.noCards.show(cards.getCardsCount() ? undefined : isCardListLost ? 'failed' : 'none')
    await this.still(shown)
    if (isNew) cards.setItemScrollToView(true, over < cards.getCardsCount() ? over : 0)
  }

  /** The strip begins beside the friend, who has no frame to hide half a card: it comes to rest where none is cut off. */
  private showWholeCards() {
    const { boxCards } = this
    boxCards.tweenTo(Math.round(boxCards.scroll.value / boxCards.pitch))
  }

  /** A maths lesson is near: the bubble says so, and leads there. */
  private async flushBubble(isAlone: boolean) {
    const bubble = await this.still(CEnReqProto.reqBubbleData(isAlone))
    this.mBubbleCourseData = bubble
    const { imgBubble, labelBubble } = this
    const desc = bubble.desc ?? ''
    imgBubble.visible = !!bubble.type
    imgBubble.motion = imgBubble.mouseEnabled = this.isNear()
    labelBubble.text = desc
    fitLines(labelBubble)
    labelBubble.align = getBLen(desc) > 16 ? 'left' : 'center'
  }

  private isNear() {
    const { type, data } = this.mBubbleCourseData
    return !!data && (type === NEAR_COURSE || type === IN_COURSE)
  }

  // Where it leads

  private onBubble() {
    if (!this.isNear()) return
    const lesson = this.mBubbleCourseData.data as Parameters<typeof UIHelper.enbleNativeLiveCourse>[0]
    UIHelper.enbleNativeLiveCourse(lesson, '进入课堂按钮（课程卡片）', E_CARD_WHERE.HOME)
  }

  private goHome() {
    SENSOR.ENGLISH.数学入口点击({ levelEn: player().getUserLevelStage() })
    switchPage(this.open, HomeControl.instance().getHomePageOpenParams())
  }
}

/** The lessons of a record, each in one of its own. */
const lessonsIn = ({ type, desc, data }: CardRecord) =>
  recordsIn(data as EnglishLesson[]).map((lesson) => ({ type, desc, data: lesson }))
