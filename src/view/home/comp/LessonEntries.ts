/*
 * Runs the entrances to English and programming on the class page, with their bubbles.
 * `showEnglish` and `showProgram` decide whether an entrance is seen, and then ask for its bubble;
 * the refresh methods ask again later. Answers come back through callbacks, which first check that
 * the page still exists. English news is asked for only once `showEnglish` has received a usable
 * token and set `canHearEnglish`. News of a near or running lesson is also passed on to `terrok`.
 */
import { E_HOME_COURSE_TAB, E_HOME_TAB_ITEM } from '../../../common/home'
import { EN_CARD } from '../../../common/lessons/english'
import { E_BUBBLE_TYPE } from '../../../common/lessons/lessons'
import { SENSOR } from '../../../core/analytics/sensor'
import type { NodesOf } from '../../../core/layout/layout'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { log } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import type { EnglishBubble, EnglishUser } from '../../../model/home/home_records'
import { terrok } from '../../../terrok/terrok'
import { E_SUBJECT_TYPE } from '../../../terrok/ui/open_request'
import type { page_class } from '../../../ui/home/page_class'

const { NO_BUBBLE, NEAR_COURSE, IN_COURSE } = E_BUBBLE_TYPE
/** An account of the English course: there is one, or there is none. */
const [REGISTERED, NONE] = [1, -1]

type Entrances = 'box_english' | 'btn_code' | 'en_bulbble' | 'en_lab' | 'bubble' | 'lab'

/** The ways to English and to programming, each with a bubble for what it has to say. */
export class LessonEntries {
  /** The English course has signed the child in; else it has nothing to say here. */
  protected canHearEnglish = false

  constructor(
    private readonly page: Node,
    protected readonly nodes: Pick<NodesOf<typeof page_class>, Entrances>,
  ) {
    // The page is the listeners' owner, while the arrow functions keep `this` on this object.
    nodes.box_english.on('click', page, () => this.openEnglish())
    nodes.btn_code.on('click', page, () => this.openProgram())
  }

  openEnglish() {
    SENSOR.STUDENT.学生端_首页_星澜英语岛({})
    SENSOR.ENGLISH.英语入口点击({ levelEn: '', message: this.nodes.en_lab.text })
    // The class tab is made the current one before English is asked to open.
    HomeControl.instance().setCurTabId(E_HOME_TAB_ITEM.CLASS)
    HomeControl.instance().onReadyOpenEnglish()
  }

  openProgram() {
    SENSOR.STUDENT.数学_点击编程入口({})
    HomeControl.instance().openProgram()
  }

  /** Shows the way to English to a child that has an account there. */
  showEnglish(user?: EnglishUser) {
    const home = HomeData.instance()
    // No user at all counts as id 0, and so as not registered.
    const isRegistered = (user?.userId ?? 0) > 0
    home.orvuUserState = isRegistered ? REGISTERED : NONE
    // Without an answer the lock keeps its former value, whereas the user state above is set to
    // `NONE`.
    if (user) home.orvuEnterLock = user.leadsEnable
    const isShown = isRegistered && CPlayerInfo.instance().getEnIslandSwitch()
    this.nodes.box_english.visible = isShown
    // Reported only when an answer came and names no account; a missing answer hides the entrance
    // without this report.
    if (user && !isRegistered) SENSOR.ENGLISH.英语入口隐藏({ message: '未注册用户' })
    // A token may also arrive as the text 'undefined', which is truthy and has to be ruled out by
    // itself.
    if (isRegistered && user?.token && user.token !== 'undefined') {
      CPlayerInfo.instance().setZOrvusCookie(user)
      HomeControl.instance().noticeZOrvuTokenToApp()
      this.canHearEnglish = true
    }
    // This must follow the block above, which may just have allowed the question. It depends on
    // the account and not on `isShown`, so a registered child's lesson news is still fetched when
    // the switch hides the entrance.
    if (isRegistered) this.askForEnglish()
    if (!isShown) return
    home.setSubjectList(E_HOME_COURSE_TAB.ENGHISH)
    SENSOR.ENGLISH.英语入口展示({ message: '' })
  }

  showProgram(isShown: boolean) {
    this.nodes.btn_code.visible = isShown
    if (isShown) {
      SENSOR.STUDENT.数学_编程入口展示情况({})
      HomeData.instance().setSubjectList(E_HOME_COURSE_TAB.PROGRAM)
    }
    this.refreshProgramBubble()
  }

  refreshEnglishBubble() {
    if (this.nodes.box_english.visible) this.askForEnglish()
  }

  refreshProgramBubble() {
    // With the switch off nothing is asked, and the bubble stays as it was.
    if (!HomeSwitch.instance().programmingTipsSwitch()) return log('编程的气泡提醒开关为关闭状态，不显示')
    const { bubble, lab } = this.nodes
    HomeModel.instance().reqProgramBubble((news) => {
      // The answer may come after the page is gone; its nodes must not be touched then.
      if (this.page.destroyed) return
      bubble.visible = !!news?.requireRemind
      if (news?.requireRemind) setBubbleText(bubble, lab, news.remindContent ?? '')
    })
  }

  private askForEnglish() {
    if (this.canHearEnglish) HomeModel.instance().reqBubbleData((news) => this.showEnglishBubble(news))
  }

  /** A lesson that is near can be entered by the bubble, which breathes. */
  protected showEnglishBubble(news: EnglishBubble | null) {
    if (this.page.destroyed) return
    const { en_bulbble, en_lab } = this.nodes
    // No news is treated as `NO_BUBBLE`: the bubble is hidden, takes no taps, and nothing is sent
    // on.
    const type = news?.type ?? NO_BUBBLE
    const isNear = isNearLesson(news)
    en_bulbble.visible = type !== NO_BUBBLE
    en_bulbble.motion = en_bulbble.mouseEnabled = isNear
    if (type !== NO_BUBBLE) setBubbleText(en_bulbble, en_lab, news?.desc ?? '')
    if (!isNear) return
    // `isNear` is true only when there is news, so the `!` holds here. The lesson in `data`
    // travels on under the name `courseData`.
    const { currentTimestamp, prepareTime, data: courseData } = news!
    const data = { currentTimestamp, prepareTime, courseData }
    terrok.sendMessageSyn({ messageName: EN_CARD.CARD_SUCCESS_TIME, subjectType: E_SUBJECT_TYPE.ENGLISH, data })
  }
}

/** A lesson that can be entered, or soon can be. */
export const isNearLesson = (news: EnglishBubble | null) => news?.type === NEAR_COURSE || news?.type === IN_COURSE

/** A bubble grows with what it says. */
function setBubbleText(bubble: Image, label: Label, text: string) {
  // The text has to be set before `textWidth` is read. A text 200 wide gives a bubble of 260; up
  // to 160 it stays at the minimum of 220.
  label.text = text
  bubble.width = Math.max(220, label.textWidth + 60)
}
