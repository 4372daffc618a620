import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_HOME_TAB_ITEM } from '../../common/home'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { EventNotice } from '../../core/event/EventNotice'
import type { PageRequest } from '../../core/layout/opens'
import { lacksPage } from '../../core/layout/registry'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, log, warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { getMainPageByTime } from '../../core/tools/pages'
import { untilOpen } from '../../core/tools/until_open'
import { getUIByName } from '../../core/tools/windows'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE, type ParamReqCloseUI, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import type { PageView, ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { CGameInfo } from '../mini_game/CGameInfo'
import { dayAt } from '../mini_game/scenes'
import { closeIfOpen } from '../open_page'
import { pageRequest } from '../pages/all'
import { remindOfClass, sendOffTime, upLoadAbility } from './class_reminder'
import { HomeData } from './HomeData'
import { HomeStudy } from './HomeStudy'
import { HOME, homePage } from './home_page'
import type { LiveTask } from './home_records'
import { type HomeView, loadHome, loadUser } from './home_start'
import { HomeOpeners } from './openers/home_openers'

const { STATIC_BACK } = E_UI_TYPE

/** The way to the home page and what it needs to start; what it leads to is in `HomeOpeners`. */
export class HomeControl extends HomeOpeners {
  private static one: HomeControl | undefined
  /** The tab to come back to from the English area. */
  private mCurTabId = E_HOME_TAB_ITEM.CLASS
  private mParamUI: ParamRespOpenUI | undefined

  static instance(): HomeControl {
    return (HomeControl.one ??= new HomeControl())
  }

  protected constructor() {
    super()
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, () => this.setCurTabId(E_HOME_TAB_ITEM.CLASS))
  }

  // The page

  /** Opens the home page, or the old one, which comes without clouds unless told otherwise; tells whether it opened. */
  openHomePage(isOld = false, playTrans = !isOld): Promise<boolean> {
    if (!isOld) return this.openHomeView()
    return open(pageRequest(getMainPageByTime(), undefined, { playTrans }))
  }

  /** Opens the home page on a tab, or on the one that it chooses itself; tells whether it opened. */
  openHomeView(tabId?: E_HOME_TAB_ITEM): Promise<boolean> {
    return open(homePage(tabId))
  }

  /** Shows a tab of the home page, and opens the page if need be. */
  openHomeViewByTab(tab: E_HOME_TAB_ITEM) {
    const home =
      this.mParamUI && getUIByName<PageView & { switchPage(tab: E_HOME_TAB_ITEM): void }>(STATIC_BACK, HOME.page)
    if (home) home.switchPage(tab)
    else this.openHomeView(tab)
  }

  closeHomeView() {
    closeIfOpen(HOME)
  }

  /** How to open the home page in place of another; on the tab that the child left. */
  getHomePageOpenParams(): PageRequest {
    return homePage(this.mCurTabId)
  }

  getHomePageCloseParams = () => ({ ...HOME })

  /** Remembers the tab to come back to. */
  setCurTabId(tab: E_HOME_TAB_ITEM) {
    this.mCurTabId = tab
  }

  /** What the home page was opened with, as long as it is open; the page tells it. */
  getmParamUI = () => this.mParamUI
  setmParamUI(open: ParamRespOpenUI | undefined) {
    this.mParamUI = open
  }

  // Its start

  /** Loads what the page needs. Resolves when it can be shown; the child's information may come later. */
  initHomeNetData(view: HomeView): Promise<void> {
    return loadHome(view)
  }

  /** Loads who the child is, also after it has changed. */
  updateUserInfo(view: HomeView): Promise<void> {
    return loadUser(view)
  }

  /** Day from six to six, by the device's clock; the scenes of the playground follow it. */
  setDayType() {
    const now = getNowTime()
    const at = (hour: number) => new Date(now).setHours(hour, 0, 0, 0)
    // On the stroke of the hour all stays as it was.
    if ([at(6), at(18)].includes(now.getTime())) return
    CPlayerInfo.instance().setDayType(dayAt(now))
  }

  setPlatformId() {
    const ids: Record<string, number | null> = { iOS: 2, Android: 1, win: null, mac: null, H5: null }
    const id = ids[terrok.getStartupInfoSyn().platform]
    if (id !== undefined) HomeData.instance().platformId = id
  }

  /** Has the host remind of the next live lesson, if there is one soon. */
  checkClassRemind() {
    remindOfClass(HomeData.instance().taskProto)
  }

  /** Has the host remind of a lesson in so many ms, if the device is made for it. */
  sendOffTime(ms: number, task: LiveTask): Promise<void> {
    return sendOffTime(ms, task)
  }

  /** Tells the service what the device can do in live lessons. */
  upLoadAbility(): Promise<unknown> {
    return upLoadAbility()
  }

  /** Asks which doors of the playground are open, and what is new there. */
  initGameNetData(): Promise<void> {
    return CGameInfo.instance().updateEntryConfig()
  }

  // The English area

  /** Leads there if the child has an account. Its packages come first; then the home page opens it. */
  onReadyOpenEnglish() {
    const player = CPlayerInfo.instance()
    if (!player.getIsH5() && !player.getUpdateCheck(E_NATIVE_VERSION.ZORVUS_ENGLISH)) return
    const { orvuUserState } = HomeData.instance()
    if (!orvuUserState) onShowTips('服务加载中，请稍后')
    else if (orvuUserState < 0) error('未注册英语用户')
    else HomeStudy.instance().loadEnglishRes()
  }

  /** Puts the English area in the home's place, or in that of the old home. */
  async openEnglishMainView(from: ParamReqCloseUI = HOME) {
    const english = pageRequest('en_main_view')
    if (lacksPage(english.page)) return onShowTips('当前建筑正在建设中')
    this.noticeZOrvuTokenToApp()
    try {
      await terrok.switchUI(from, english)
    } catch (reason) {
      warn(`报错:${(reason as Error).stack}`)
      // The home is closed by now, and a child needs some page.
      untilOpen(() => this.openHomeView(this.mCurTabId))
    }
  }

  /** Tells the host who is signed in, here and in the English course. */
  noticeZOrvuTokenToApp() {
    const player = CPlayerInfo.instance()
    const data = {
      user_info: player.getPlayerInfo(),
      cookie_info: player.getPlayerCookie(),
      zorvus_cookie: player.getZOrvusCookie(),
    }
    terrok.sendMessageSyn({ messageName: 'syn_myinfo_data', data })
  }
}

async function open(request: ParamReqOpenUI): Promise<boolean> {
  try {
    await terrok.openUI(request)
    log(`打开页面${request.page}成功！${getNowTime()}`)
    return true
  } catch (reason) {
    warn(`报错:${(reason as Error).stack}`)
    return false
  }
}
