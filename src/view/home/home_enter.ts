import { clock } from '../../clock/clock'
import { isEmptyObject } from '../../common/convert'
import { EVENT_SPRITE_STATUS } from '../../common/events'
import { E_ENTER_TYPE, E_HOME_TAB_ITEM, HomeConst } from '../../common/home'
import { CFpsTool } from '../../core/analytics/CFpsTool'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { PopManage } from '../../core/pop/PopManage'
import type { AppConfig } from '../../core/session/app_config'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofChild } from '../../core/session/of_child'
import { ofDevice } from '../../core/session/of_device'
import type { User } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { warn } from '../../core/tools/log'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeData } from '../../model/home/HomeData'
import { HomeModel } from '../../model/home/HomeModel'
import { ASK_AGAIN, type HomeView } from '../../model/home/home_start'
import type { Given } from '../../model/pages/all'
import { E_PARAM_PASS_TYPE, E_RESOLUTION_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { home_enter as layout } from '../../ui/home/home_enter'
import { Freshness } from '../freshness'
import { BoxCloudComp } from './comp/BoxCloudComp'
import { BoxEnterComp } from './comp/BoxEnterComp'
import { BoxHeadComp } from './comp/BoxHeadComp'
import { BoxTabComp } from './comp/BoxTabComp'
import { BoxToolsComp } from './comp/BoxToolsComp'
import { HomeEntry } from './comp/HomeEntry'
import { HomeMessages } from './comp/HomeMessages'
import { HomeTabs } from './comp/HomeTabs'

/** Ms for which the tabs wait for what few children need. */
const LONGEST_WAIT = 10_000

const { ADVICE, CLASS, STUDY } = E_HOME_TAB_ITEM
const { KEY_HOME_SAVE_TAB_ID, KEY_ORDER_IP_GUIDE, KEY_PREPARE_IP_GUIDE, EVENT_HOME_TAB_ITEM_CLICK } = HomeConst

type HomeParams = Given<'home_enter'>

/** The page that a signed-in child lands on: three tabs under one sky. */
export class home_enter extends Page(layout) implements HomeView {
  override readonly ready = 'later'
  readonly boxToolsComp = this.box_tools.addComponent(new BoxToolsComp(this, this))
  readonly boxHeadComp = this.box_head.addComponent(new BoxHeadComp(this))
  readonly boxCloudComp = this.box_cloud.addComponent(new BoxCloudComp(this))
  readonly boxTabComp = this.box_tab.addComponent(new BoxTabComp())
  readonly boxEnterComp = this.box_enter.addComponent(new BoxEnterComp(() => this.boxToolsComp.showByTween()))
  private readonly fresh = new Freshness(this, () => this.lookForNews())
  private readonly tabs = new HomeTabs(this, this.fresh)
  private readonly entry = new HomeEntry()
  private messages!: HomeMessages
  private mSelectTabId: E_HOME_TAB_ITEM | undefined
  /** What must be known before the first tab is chosen. */
  private known: Promise<unknown> | undefined
  private isConfigured = false
  private hasChild = false

  /** Most children begin with their classes, so the cards come along unless it will be another tab. */
  static override askAhead({ tabId }: HomeParams) {
    const model = HomeModel.instance()
    model.askAhead('config', 'user', 'lessons', 'reviewer', 'modules', 'link', 'lyingLink')
    if (!tabId) model.askAhead('tab')
    if (!tabId || tabId === CLASS) model.askAhead('cards')
  }

  override setPageData(open: ParamRespOpenUI, params: Given<'home_enter'> = {}) {
    home_enter.askAhead(params)
    HomeData.instance().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    HomeControl.instance().setmParamUI(open)
    this.messages = new HomeMessages(this, open)
    this.fresh.listen(open)
    this.box_tab.on(EVENT_HOME_TAB_ITEM_CLICK, this, this.switchPage)
    this.bg_sky.on('click', this, this.clickBgSky)
    this.initView()
    this.initData(open, params).catch(warn)
  }

  override onPageFold() {
    this.tabs.keepPlace()
    CFpsTool.instance().stopToMonitorFps()
  }

  override onPageUnfold() {
    if (!HomeData.instance().isLogin) return
    HomeData.instance().getDetailCardValue()
    this.lookForNews()
    PopManage.instance().comeBack()
  }

  override onPageClose() {
    ofChild.disk.write(KEY_HOME_SAVE_TAB_ID, this.tabs.current)
    this.messages.release()
    this.tabs.release()
    CFpsTool.instance().stopToMonitorFps()
    HomeControl.instance().setmParamUI(undefined)
  }

  /** Shows a tab. */
  switchPage(tab: E_HOME_TAB_ITEM) {
    HomeControl.instance().setDayType()
    this.boxTabComp.changeTabStatus(tab)
    this.tabs.show(tab)
  }

  /** Loads the shown tab anew. */
  onFlushTabData() {
    this.tabs.refresh()
  }

  /** Signs out and leads to the login page. */
  onPlayerLogout() {
    this.messages.signOut.leave()
  }

  /** Folds the tool box away. */
  clickBgSky() {
    this.boxToolsComp.hideByTween()
  }

  /** Puts the old home in this one's place. */
  async openOldHome() {
    if (await HomeControl.instance().openHomePage(true)) HomeControl.instance().closeHomeView()
  }

  // What `HomeControl` calls while it loads the home's data, in this order

  /** Applies the service's switches: icons, tabs, header and tools. */
  updateAppConfigUI(config: AppConfig | undefined) {
    const modules = config?.data?.module_config
    const isOn = (key: string) => !!modules?.[key]?.value
    this.isConfigured = true
    if (modules) {
      HomeData.instance().enterConfig = modules
      this.box_enter.removeChildren(true)
      if (isOn('tool_case')) this.boxEnterComp.addIconItem(E_ENTER_TYPE.TOOLS)
      if (isOn('recommendation_feedback')) this.boxEnterComp.addIconItem(E_ENTER_TYPE.OPTIONS)
      if (isOn('my_course_centre')) this.boxEnterComp.addIconItem(E_ENTER_TYPE.MYCOURSE)
      if (modules.personal_Information) this.box_head.visible = isOn('personal_Information')
      else warn('appconfig 接口缺少参数 personal_Information')
      EventNotice.instance().Emit(EVENT_SPRITE_STATUS)
      this.boxToolsComp.refreshSwitch()
    }
    const switches = { recommend_tab: ADVICE, class_page: CLASS, study_tab: STUDY }
    this.boxTabComp.createItem(Object.entries(switches).flatMap(([key, tab]) => (isOn(key) ? tab : [])))
  }

  /** Shows whose home it is, then the first tab. */
  updateUserInfoUI(user: User) {
    const before = this.hasChild ? this.tabs.current : undefined
    this.hasChild = true
    this.boxHeadComp.initData(user)
    this.chooseFristTab(before).catch(warn)
  }

  /** The user's information has come, or couldn't be had. */
  onEnterHomePage() {
    // Without it there is neither a name nor a tab: the child signs in again.
    if (!HomeData.instance().isLogin) return this.messages.signOut.giveUp()
    // Another child's home in the same run: what the sign-in told must do for now.
    if (!this.hasChild) {
      this.updateUserInfoUI(CPlayerInfo.instance().getPlayerInfo())
      clock.once(ASK_AGAIN, this, this.refreshHead)
    }
    this.entry.enter(this)
    PopManage.instance().ready()
  }

  /** Asks for the notices about purchases. */
  refreshPurchaseNotice() {
    HomeModel.instance().updatePurchaseNotice()
  }

  private lookForNews() {
    if (!HomeData.instance().isLogin) return
    HomeControl.instance().setDayType()
    this.messages.checkActivity()
    this.tabs.lookForNews()
    this.refreshHead()
  }

  /** Stars may have been won or spent while the home was covered. */
  private readonly refreshHead = async () => {
    const user = await this.still(this.fresh.note(HomeModel.instance().reqUserInfo(true), 'beside')).catch(warn)
    if (user) this.boxHeadComp.initData(user)
  }

  private initView() {
    this.box_tools.visible = false
    this.box_cloud.visible = false
    this.box_tab.visible = false
    this.txtVersion.text = `版本号：${CPlayerInfo.instance().getNativeVersion()}`
    HomeData.instance().clearSubjectList()
  }

  private async initData(open: ParamRespOpenUI, params: HomeParams) {
    const [model, home] = [HomeModel.instance(), HomeControl.instance()]
    // None of them keeps the home from opening: the model notes what went wrong.
    this.known = Promise.allSettled([
      // One server that hangs must not keep the tabs away for a minute.
      atMost(LONGEST_WAIT, model.reqContent()),
      atMost(LONGEST_WAIT, model.reqOldPublicConfigs()),
      this.firstChoice(open, params).then((tab) => (this.mSelectTabId = tab)),
    ])
    await this.still(Promise.all([home.initHomeNetData(this), this.known]))
    open.pagePrepared()
    this.box_tab.visible = !CPlayerInfo.instance().getIsGovermentAccount()
    home.setDayType()
    home.setPlatformId()
    if (!this.isConfigured) this.doWithoutConfig()
  }

  /** A home without tabs is a dead end: the last switches serve again, and without any the child signs in again. */
  private doWithoutConfig() {
    const last = CPlayerInfo.instance().getAppConfig()
    if (isEmptyObject(last?.data?.module_config)) return this.messages.signOut.giveUp()
    this.updateAppConfigUI(last)
    if (this.tabs.current) this.boxTabComp.changeTabStatus(this.tabs.current)
  }

  /** The tab that was asked for, or that stood here before the host closed the client. */
  private async firstChoice({ paramsPassType }: ParamRespOpenUI, { tabId }: HomeParams) {
    if (paramsPassType !== E_PARAM_PASS_TYPE.RECOVER) {
      for (const key of [KEY_PREPARE_IP_GUIDE, KEY_ORDER_IP_GUIDE]) ofDevice.disk.forget(key)
      return tabId
    }
    return (await ofChild.disk.read<E_HOME_TAB_ITEM>(KEY_HOME_SAVE_TAB_ID)) ?? tabId
  }

  /** Whoever has tapped on a tab meanwhile, and no longer has the one of `before`, stays there. */
  private async chooseFristTab(before: E_HOME_TAB_ITEM | undefined) {
    await this.still(Promise.resolve(this.known))
    if (CPlayerInfo.instance().getIsGovermentAccount()) return this.switchPage(CLASS)
    const asking = () => atMost(LONGEST_WAIT, HomeModel.instance().reqTabId())
    const asked = Number(this.mSelectTabId ?? (await this.still(asking()).catch(warn)))
    if (this.tabs.current === before) this.switchPage(E_HOME_TAB_ITEM[asked] ? asked : CLASS)
  }
}
