/*
 * Runs a home page built around one strip of cards, with buttons around it that lead to other
 * pages. `setPageData` makes the strip and the messages, binds the taps and notices, and sets off
 * `start`, which hands the page to `HomeControl`. Settings, user and login state are then taken in
 * by `updateAppConfigUI`, `updateUserInfoUI` and `onEnterHomePage`. Refills go through
 * `onFlushCards`, where `mIsFlushingCards` lets one run at a time and `mIsFinishLogin` tells the
 * first fill from later ones. Closing the page saves or forgets the chosen card and releases what
 * `setPageData` made.
 */
import { clock } from '../../clock/clock'
import { E_ABTEST_MODULE } from '../../common/app'
import { toBoolean } from '../../common/convert'
import {
  EVENT_DOWNLOAD_END_BYCARD,
  EVENT_EFFSHOW,
  EVENT_FLUSH_MAIN_PAGE_CARDS,
  EVENT_REFRESH_CARD_TIME,
  EVENT_SPRITE_STATUS,
} from '../../common/events'
import { E_HOMEPAGE_MOVE } from '../../common/home'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { E_GAME_PAGE } from '../../common/playground/playground'
import { POP_EVENT } from '../../common/pop_ups'
import { MISSED_NOTE_CLOSED } from '../../common/storage_keys'
import { E_PAY_STATUS, E_STUDENT_TYPE } from '../../common/student'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { CFpsTool } from '../../core/analytics/CFpsTool'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { PopManage } from '../../core/pop/PopManage'
import type { AppConfig } from '../../core/session/app_config'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { User } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { debug, log, warn } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import { storage } from '../../engine/storage'
import { ask } from '../../model/ask'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeData } from '../../model/home/HomeData'
import { HomeModel } from '../../model/home/HomeModel'
import { HomeStudy } from '../../model/home/HomeStudy'
import { ASK_AGAIN, askForChild, type HomeView } from '../../model/home/home_start'
import { COpenPage } from '../../model/home/openers/COpenPage'
import { openHostPage } from '../../model/host_page'
import { SavedState } from '../../model/live_lesson/saved_state'
import { loading } from '../../model/loading'
import { openBigLive } from '../../model/main_ui/big_live'
import { fillStrip, type Strip } from '../../model/main_ui/home_strip'
import { openPage } from '../../model/open_page'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_RESOLUTION_TYPE, E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { static_main_view as layout } from '../../ui/main_ui/static_main_view'
import { Freshness } from '../freshness'
import { HomeEntry } from '../home/comp/HomeEntry'
import { HomeMessages } from '../home/comp/HomeMessages'
import { suggestions } from '../new_main/suggestions'
import { showBadge } from './old_home/badge'
import { ChildHead } from './old_home/ChildHead'
import { CTouchTool } from './old_home/CTouchTool'
import { warnOfApp } from './old_home/faulty_apps'
import { Gifts } from './old_home/Gifts'
import { guideToBooking } from './old_home/guide'
import { Lights } from './old_home/Lights'
import { OldEnglish } from './old_home/OldEnglish'
import { askPetHours } from './old_home/pet_hours'
import { reportOpening, reportUser } from './old_home/reports'
import { applySwitches } from './old_home/switches'
import { ToolBar } from './old_home/ToolBar'
import { CCardContainer } from './strip/CCardContainer'

/** Which card was chosen, for a host that closes the client and opens it again. */
const saved = new SavedState<{ aimCardTag: string }>('static_main_view_savedata', '主页')
/** Nobody waits longer before closed clouds. */
const PATIENCE = 15_000
/** Ms for which all waits for what only the account for reviews needs. */
const LONGEST_WAIT = 10_000

/** The older home: one strip with all that there is to do. The debug console opens it, and a host that had it open. */
export class static_main_view extends Page(layout) implements HomeView {
  /**
   * The page itself says when it is prepared: `onEnterHomePage` does so after a login, and a timer
   * set in `setPageData` does so in any case.
   */
  override readonly ready = 'later'
  readonly mTouchTool = new CTouchTool(this)
  /** The activity of the day is one of the icons here. */
  readonly boxEnterComp = { addIconItem: (_kind: unknown, address = '') => this.gifts.showActivity(address) }
  private readonly tools = new ToolBar(this)
  private readonly lights = new Lights(this.boxEffect)
  private readonly head = new ChildHead(this)
  private readonly gifts = new Gifts(this)
  private readonly entry = new HomeEntry(() => this.gifts.check())
  readonly reportUser = reportUser
  private readonly fresh = new Freshness(this, () => this.lookForNews())
  /**
   * `englishNodes()` runs while the page is being constructed, so the layout's nodes must exist by
   * then. The arrow reads `mOpenParam` only when it is called, after `setPageData` has set it.
   */
  private readonly english = new OldEnglish(this, this.englishNodes(), () => this.goToEnglish())
  /**
   * This and the next two fields have no value until `setPageData` has run, and the fold, unfold
   * and close methods rely on that order.
   */
  private mOpenParam!: ParamRespOpenUI
  private mCardContainer!: CCardContainer
  private messages!: HomeMessages
  /**
   * Changed only through `setCardFlushState`, which keeps it in step with the turning refresh
   * icon.
   */
  private mIsFlushingCards = false
  /**
   * True once `fillStrip` has answered for the first time, even if it brought no lessons. If that
   * request fails, the next fill still counts as the first.
   */
  private mIsFinishLogin = false
  /**
   * Stays empty unless the page is opened with `RECOVER`, and only the first fill looks at it.
   */
  private mAimCardTag = ''
  /** The service offers lessons for very many children; who hasn't paid doesn't see them. */
  private hasBigLive = this.btnBigLive.visible
  /**
   * Tells `start` whether settings have already been applied, so that it doesn't put the stored
   * ones over newer ones.
   */
  private isConfigured = false

  override setPageData(open: ParamRespOpenUI) {
    this.mOpenParam = open
    HomeData.instance().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    const home = HomeControl.instance()
    home.setmParamUI(open)
    home.setDayType()
    home.setPlatformId()
    this.txtVersion.text = `版本号：${CPlayerInfo.instance().getNativeVersion()}`
    this.mCardContainer = new CCardContainer(this.boxCards, open, false, E_CARD_WHERE.HOME)
    this.imgTip.visible = true
    this.messages = new HomeMessages(this, open)
    this.fresh.listen(open)
    // Comes after the strip and the messages are made, because handlers such as the one for
    // `EVENT_FLUSH_MAIN_PAGE_CARDS` fill the strip.
    EventNotice.instance().AddNotices(this, this.told)
    storage.remove(MISSED_NOTE_CLOSED)
    this.bind()
    reportOpening(open.paramsPassType)
    // The English home has told it of the other subject.
    terrok.sendMessageSyn({ messageName: 'switch_main_view', data: { curPageName: E_SUBJECT_TYPE.MATHEMATICS } })
    warnOfApp()
    // The timer doesn't depend on `start`, so a start that hangs or fails before `onEnterHomePage`
    // still ends with a prepared page.
    clock.once(PATIENCE, this, () => open.pagePrepared())
    // Not awaited, so `setPageData` returns while the start goes on; a rejection ends in `warn`.
    loading(this.start(open), this).catch(warn)
  }

  override onPageFold() {
    this.lights.play(false)
    CFpsTool.instance().stopToMonitorFps()
  }

  override onPageUnfold() {
    PopManage.instance().reset()
    this.entry.comeBack(this)
    // Before the first answer there is nothing to renew, and the first fill is left to
    // `onEnterHomePage`. `onItemMove` comes through here too, for `REFRESHDATA`.
    if (this.mIsFinishLogin) this.onFlushCards(true)
    this.lights.play(true)
    this.gifts.check()
    suggestions.instance().show(this, 'homePage')
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    // Read before `dispose` below takes the strip apart.
    const aimCardTag = this.mCardContainer.getSelectCardTag()
    // Only a shutdown keeps the tag for the next start. After an ordinary close it is dropped, so
    // that a later start doesn't scroll to an old choice.
    if (how?.shutdownUI) saved.save({ aimCardTag })
    else saved.forget()
    CFpsTool.instance().stopToMonitorFps()
    this.messages.release()
    this.mCardContainer.dispose()
    HomeControl.instance().setmParamUI(undefined)
  }

  // The start

  private async start(open: ParamRespOpenUI) {
    // Nothing is awaited here, so the steps below go on while these are being asked for.
    HomeModel.instance().askAhead('config', 'user', 'reviewer', 'modules', 'link')
    // Awaited before `initHomeNetData`, because the first fill reads `mAimCardTag` and a tag that
    // came later would be missed.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) await this.onLoad()
    // A failure here is only logged, and the start goes on to the home's data.
    await this.still(atMost(LONGEST_WAIT, HomeModel.instance().reqContent())).catch(debug)
    await HomeControl.instance().initHomeNetData(this)
    // Where the service is slow to tell them, or down, the last switches serve.
    const last = CPlayerInfo.instance().getAppConfig()
    // The wait for `initHomeNetData` isn't wrapped in `still`, so the page may be gone by now;
    // `destroyed` is asked before any node is touched.
    if (!this.isConfigured && !this.destroyed && last?.data?.module_config) this.updateAppConfigUI(last)
  }

  private async onLoad() {
    // A state without a tag gives the empty string, which `fill` takes as no card to scroll to.
    this.mAimCardTag = (await saved.load()).aimCardTag ?? ''
  }

  /** Shows what the service's switches allow. */
  updateAppConfigUI(config: AppConfig) {
    this.isConfigured = true
    const modules = config.data?.module_config ?? {}
    applySwitches(this, modules)
    // Copied at once, because `askForLive` later changes the same `visible` for one child. If a
    // `NORMAL` student hides the button, this stays true, and the next `updateUserInfoUI` asks
    // again.
    this.hasBigLive = this.btnBigLive.visible
    if (!toBoolean(modules.filing_publicity?.value)) this.tools.closePublicity()
    EventNotice.instance().Emit(EVENT_SPRITE_STATUS)
    this.askForModules()
  }

  /** Shows whose home it is. */
  updateUserInfoUI(user: User) {
    this.mCardContainer.vip = user.payStatus === E_PAY_STATUS.PAYED
    this.head.show(user)
    if (this.hasBigLive) this.askForLive(user)
    EventNotice.instance().Emit('updateNumMessage')
  }

  /** The user's information has come, or couldn't be had. */
  onEnterHomePage() {
    // Without a login nothing below runs: no timer, no pop-ups and no request for cards.
    if (!HomeData.instance().isLogin) return this.messages.signOut.giveUp()
    this.mOpenParam.pagePrepared()
    // An empty name is the sign that the user's information couldn't be had, so it is asked for
    // once more after `ASK_AGAIN`.
    if (!this.labelUserName.text) clock.once(ASK_AGAIN, this, this.refreshUser)
    this.entry.enter(this)
    PopManage.instance().ready()
    // The host has told of a purchase, or of another name: the cards may be others, too.
    if (this.mIsFinishLogin) return void this.onFlushCards(true)
    suggestions.instance().show(this, 'homePage')
    // The first fill may use kept answers, and it asks for the scroll to the current card.
    this.onFlushCards(false, true)
  }

  async refreshPurchaseNotice() {
    await this.still(HomeModel.instance().updatePurchaseNotice())
    this.gifts.showPayment()
    showBadge(this)
  }

  /**
   * Settles English, programming and the mall in this order, each after the answer before it. A
   * failed check of the user is logged and counts as no user, so the other icons still get their
   * turn.
   */
  private async askForModules() {
    const model = HomeModel.instance()
    const user = await this.still(model.checkIsZorvuUser()).catch(debug)
    this.english.showEnglish(user ?? undefined)
    const hasProgramming = await this.still(model.hasProgramming())
    this.english.showProgram(hasProgramming)
    // Without the English box, the programming icon takes the middle of its place: a box at x 400
    // with width 200 puts it at 500. `showEnglish` has to come first, as the box's `visible` is
    // read here.
    if (!this.boxEnglish.visible) this.imgProgram.x = this.boxEnglish.x + this.boxEnglish.width / 2
    this.imgProgram.motion = this.imgProgram.visible
    const session = CPlayerInfo.instance()
    // Both switches must be on; with only one of them the button and its label stay hidden.
    const hasMall = session.getQingliShopSwitch() && session.getModuleGrayIsOpen(E_ABTEST_MODULE.NIBOS_MALL)
    this.btnMall.visible = this.labelMall.visible = hasMall
    if (hasMall) session.setModuleToActivity(E_ABTEST_MODULE.NIBOS_MALL)
  }

  private async askForLive({ studentType }: User) {
    type Status = { isShow?: unknown; isNew?: unknown } | null
    const asking = ask.lessons<Status>('/api_index.php/student/active/bigLiveStatus', {}, { mayBeKept: true })
    const status = await this.still(asking).catch(debug)
    // After a failed request the button and its mark stay as they were.
    if (!status) return
    const { isShow, isNew } = status.respData ?? {}
    // A `NORMAL` student gets no button even where `isShow` is set, and a reply without `respData`
    // hides it for everybody. The mark for new lessons depends on the button, so it can't be left
    // standing alone.
    this.btnBigLive.visible = !!isShow && studentType !== E_STUDENT_TYPE.NORMAL
    this.imgIsNew.visible = this.btnBigLive.visible && toBoolean(isNew)
  }

  // The strip

  private lookForNews() {
    if (!this.mIsFinishLogin) return
    // Set again because the page may have stood open into another day.
    HomeControl.instance().setDayType()
    this.messages.checkActivity()
    this.onFlushCards(true, false, true)
  }

  /**
   * Fills it anew. As long as it is being filled, further wishes are dropped. If nobody asked for it (`isNews`), no ring
   * shows, and nobody hears of a failure.
   */
  async onFlushCards(isForceRequest = false, scrollToAnima = false, isNews = false) {
    // Sent before the check below, so listeners hear of it even when this fill is dropped.
    EventNotice.instance().Emit(EVENT_REFRESH_CARD_TIME)
    if (this.mIsFlushingCards) return log('卡片刷新中, 不会重复刷新')
    // Read before `fill` runs, because `fill` sets `mIsFinishLogin` on the way.
    const isFirst = !this.mIsFinishLogin
    // Not awaited, so the user's data comes beside the cards. If `vip` changes after this fill has
    // been ordered, the new order shows with the next one.
    if (!isFirst) this.refreshUser()
    this.setCardFlushState(true)
    log('启动卡片刷新')
    // `fill` catches its errors and answers false, so a failure also reaches the line below that
    // ends the refresh state.
    const filling = this.fresh.note(this.fill(isFirst, isForceRequest, scrollToAnima, isNews))
    await (isNews ? filling : loading(filling, this))
    this.setCardFlushState(false)
  }

  /** Tells whether the lessons came. */
  private async fill(isFirst: boolean, isForceRequest: boolean, scrollToAnima: boolean, isNews: boolean) {
    try {
      // Cards are only collected here and reach the strip after the check below, so an answer that
      // is turned down leaves no offered records behind.
      const cards: Parameters<Strip['addCard']>[] = []
      const hasLessons = await this.still(fillStrip({ addCard: (...card) => cards.push(card) }, !isForceRequest))
      // Set before the check for lessons. On the first fill, two cards without any lesson are
      // shown and the result is false; on a later fill the same answer throws and the old strip
      // stays.
      this.mIsFinishLogin = true
      // All stays as it was, whatever else has come.
      if (!hasLessons && !(isFirst && cards.length)) throw new Error('没有课程数据')
      // The focus from before the refresh, to be compared with the one after `flushCards`.
      const { focus } = this.mCardContainer
      for (const card of cards) this.mCardContainer.addCard(...card)
      HomeControl.instance().checkClassRemind()
      EventNotice.instance().Emit(EVENT_EFFSHOW)
      await this.still(this.mCardContainer.flushCards())
      // After a night another lesson counts, which may be out of sight.
      const movesOn = isNews && focus !== this.mCardContainer.focus
      // A card saved before a restart goes first. Otherwise the strip scrolls if the caller asked
      // for it, or if news moved the focus; news that leave the focus alone don't pull the strip
      // away from where the child is looking.
      if (isFirst && this.mAimCardTag) this.mCardContainer.setItemScrollToCard(false, this.mAimCardTag)
      else if (scrollToAnima || movesOn) this.mCardContainer.setItemScrollToView(true, undefined, isFirst ? -1 : 0)
      if (isFirst) guideToBooking(this.boxCards)
      return hasLessons
    } catch (error) {
      warn(error)
      if (!isNews) onShowTips(isFirst ? '刷新课程失败, 请点击刷新重试' : '刷新课程卡片失败, 请检查网络是否正常~')
      return false
    }
  }

  /** The child may have won stars, or paid, since it was here. */
  private readonly refreshUser = async () => {
    this.english.refreshEnglishBubble()
    // After a failed ask there is no user, and the head, the order of the cards and the button for
    // live lessons stay as they are.
    const user = await this.still(this.fresh.note(askForChild(this), 'beside')).catch(debug)
    if (user) this.updateUserInfoUI(user)
  }

  /** What the host and others ask for. Without `isForceRequest` answers that are kept will do. */
  onFlushTabData(isForceRequest?: unknown) {
    // The caller may pass a value of any type, so it is judged by its truth: 1 forces a request,
    // undefined doesn't. No scroll is asked for.
    this.onFlushCards(!!isForceRequest)
  }

  private setCardFlushState(isOn: boolean) {
    this.mIsFlushingCards = isOn
    // `flushUpdate` is a field and not an arrow made here, because `clear` needs the same function
    // that `loopTicks` was given.
    if (isOn) clock.loopTicks(1, this, this.flushUpdate)
    else clock.clear(this, this.flushUpdate)
  }

  private readonly flushUpdate = () => {
    // The angle follows the time and not the number of ticks, so the speed doesn't depend on the
    // frame rate. One turn takes 1000 units: time 250 gives 90 degrees, and 1250 gives 450, which
    // is 90 again.
    this.imgFlush.rotation = (clock.time * 0.36) % 360
  }

  // What can be tapped, and what others tell

  private bind() {
    const home = HomeControl.instance()
    const session = CPlayerInfo.instance()
    const study = HomeStudy.instance()
    // `void` drops the handler's result, so handlers may be async or return something without the
    // event seeing it.
    const on = (button: Node, tapped: () => unknown) => button.on('click', this, () => void tapped())
    on(this.btnFlush, () => {
      SENSOR.STUDENT.学生端_首页_刷新({})
      CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.RENOVATE_TAP })
      // Dropped if a fill is under way, yet the pet hours and the purchase notice below are still
      // asked for.
      this.onFlushCards(true, true)
      askPetHours()
      this.refreshPurchaseNotice()
    })
    on(this.img_new, () => {
      // This page closes only when the other home stands, so the child isn't left without one.
      home.openHomeView().then((stands) => stands && this.close())
    })
    on(this.btnHead, () => home.openUserInfoCenter())
    on(this.btnStar, () => home.openUserInfoCenter(true))
    on(this.btnCourseIntro, () => openHostPage('course_introduction_list'))
    on(this.imgCharge, () => openHostPage('app_inPurchasing'))
    on(this.img_message_notice, () => {
      SENSOR.STUDENT.学生端_首页_消息通知({})
      home.openMessageCenter()
    })
    on(this.btnSetting, () => {
      // In H5 this button leads to leaving instead of the settings, and the tap isn't reported.
      if (session.getIsH5()) return this.messages.signOut.leave()
      SENSOR.STUDENT.学生端_首页_家长设置({})
      home.onOpenSetting()
    })
    on(this.btnCheck, () => home.onOpenDeviceCheck())
    on(this.btnEyeProtect, () => {
      // Where the host's version lacks this ability, the tap does nothing and isn't reported
      // either.
      if (!session.getUpdateCheck(E_NATIVE_VERSION.EYE_PROTECT)) return
      SENSOR.STUDENT.学生端_首页_护眼({})
      openHostPage('eye_protect')
    })
    on(this.btnPublicity, () => openPage('filing_publicity'))
    on(this.btnEvaluation, () => home.openEvaluationCenter())
    on(this.btnCourse, () => this.onOpenMyCourse())
    on(this.btnRecord, () => home.openRecordCourse())
    on(this.btnPlayGround, () => study.loadPlayGameRes(E_GAME_PAGE.GAME_MAINCITY))
    on(this.btnMall, () => study.loadPlayGameRes(E_GAME_PAGE.NIBOS_MALL))
    // A lesson for very many children: signs up for it.
    on(this.btnBigLive, oneAtATime(openBigLive))
  }

  /**
   * Handlers by the name of their event, given to `EventNotice` in `setPageData`. As arrows they
   * keep the page as `this`.
   */
  private readonly told = {
    [EVENT_FLUSH_MAIN_PAGE_CARDS]: () => this.onFlushCards(true),
    [EVENT_DOWNLOAD_END_BYCARD]: () => HomeStudy.instance().loadPlayGameRes(E_GAME_PAGE.WISDOM_CASTLE),
    [POP_EVENT.Explore]: (camp: object) => COpenPage.openExplorePop(camp),
    [POP_EVENT.UpgradeGift]: () => this.gifts.showGift(),
  }

  private onOpenMyCourse() {
    // The tip shown by `setPageData` goes once the courses are opened, be it by a tap or through
    // `onItemMove`.
    this.imgTip.visible = false
    SENSOR.STUDENT.学生端_首页_我的课程({})
    HomeControl.instance().openMycourseView()
  }

  /** Turns the strip from outside. It can be filled anew only while it stands where it began. */
  onItemMove(action: E_HOMEPAGE_MOVE) {
    const { LEFT, RIGHT, SHOW, HIDE, LIMIT, REFRESHDATA } = E_HOMEPAGE_MOVE
    if (action === LEFT) this.mCardContainer.rollLeft()
    if (action === RIGHT) this.mCardContainer.rollRight()
    if (action === HIDE || action === LIMIT) this.onOpenMyCourse()
    if (action === REFRESHDATA) this.onPageUnfold()
    // `HIDE` and `REFRESHDATA` leave the button as it is; `LIMIT` disables it and has opened the
    // courses above.
    if (action === SHOW) this.btnFlush.disabled = false
    else if ([LEFT, RIGHT, LIMIT].includes(action)) this.btnFlush.disabled = true
  }

  /** From here the way to English needs no packages. */
  goToEnglish() {
    HomeControl.instance().openEnglishMainView(this.mOpenParam)
  }

  /** Messages were counted. */
  showMessages() {
    showBadge(this)
  }

  /**
   * Two nodes go out under two names each: `imgBubble` as `en_bulbble` and `bubble`, `labelBubble`
   * as `en_lab` and `lab`. A change through one name shows under the other.
   */
  private englishNodes() {
    return {
      box_english: this.boxEnglish,
      btn_code: this.imgProgram,
      en_bulbble: this.imgBubble,
      en_lab: this.labelBubble,
      bubble: this.imgBubble,
      lab: this.labelBubble,
    }
  }
}
