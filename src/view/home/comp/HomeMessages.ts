import {
  E_NEW_EVENT,
  EVENT_CLOSE_JG_POP,
  EVENT_DEST_LOGIN_VIEW,
  EVENT_OPEN_RURIRE,
  EVENT_SPRITE_STATUS,
  EVENT_UPDATE_TICKETS,
} from '../../../common/events'
import { E_ENTER_TYPE } from '../../../common/home'
import { E_MESSAGE_KEY, E_NEW_APP_EVENT } from '../../../common/host_messages'
import { E_PAGE_TYPE } from '../../../common/page_types'
import { POP_EVENT } from '../../../common/pop_ups'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../../../common/storage_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { PopManage } from '../../../core/pop/PopManage'
import { isBesidesLessons } from '../../../core/request/failures'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import type { EnglishCookie } from '../../../core/session/records'
import type { SpriteHomeRule } from '../../../core/session/sprite_home'
import { log, warn } from '../../../core/tools/log'
import { onHideLoading, onShowLoading, onShowTips } from '../../../core/tools/overlays'
import { untilOpen } from '../../../core/tools/until_open'
import { CEnOpenPage } from '../../../model/english/CEnOpenPage'
import { CGameInfo } from '../../../model/game/CGameInfo'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import type { ActivityPop } from '../../../model/home/home_records'
import type { HomeView } from '../../../model/home/home_start'
import { messageNoticePublicFunc } from '../../../model/home/messageNoticePublicFunc'
import { COpenPage } from '../../../model/home/openers/COpenPage'
import { type ReviewResult, studentPageManage } from '../../../model/lesson/studentPageManage'
import { newWish } from '../../../model/while_here'
import { message } from '../../../terrok/message/names'
import { terrok } from '../../../terrok/terrok'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { BoxEnterComp } from './BoxEnterComp'
import { movePet, openAsAsked, openTarget } from './play_targets'

const { HOME_PAGE, ASSESSMENT_CENTER, MY_COURSES, VIDEO_LESSONS } = E_PAGE_TYPE

/** The home page, as far as messages reach it. */
interface Home extends HomeView {
  boxEnterComp: BoxEnterComp
  onFlushTabData(): void
  /** Unread messages were counted. */
  showMessages?(): void
}

/** What the home page does when the host, the framework or another part of the client tells it something. */
export class HomeMessages {
  destroyed = false
  private isLeaving = false

  constructor(
    private readonly home: Home,
    private readonly open: ParamRespOpenUI,
  ) {
    const { heard, told } = this
    for (const name in heard) open.onMessage(name, heard[name as keyof typeof heard] as (data: unknown) => void)
    for (const name in told) EventNotice.instance().AddNotice(name, this, told[name as keyof typeof told])
  }

  /** The home page closes. The framework releases the messages of the host. */
  release() {
    this.destroyed = true
    for (const name in this.told)
      EventNotice.instance().RemoveNotice(name, this, this.told[name as keyof typeof this.told])
  }

  /** Signs out, once, however many answers say that the login has expired. */
  async onPlayerLogout() {
    if (this.isLeaving) return
    this.isLeaving = true
    // When the child comes back, these pages ask once more what there is to announce.
    for (const page of [HOME_PAGE, ASSESSMENT_CENTER, MY_COURSES, VIDEO_LESSONS])
      ofChild.run.forget(`${E_NEW_LOCAL_DATA.ACTIVITY_REQ_PAGE}_${page}`)
    const player = CPlayerInfo.instance()
    player.setPlayerInfo(undefined, false)
    player.setUserInfo(undefined)
    terrok.saveJsonDataToRam({ key: E_LOCAL_DATA.ENTER_HOMEPAGE, value: { bool: 1 } }).catch(() => {})
    await terrok.closeAllUI()
    if (!(await this.openLogin())) return
    EventNotice.instance().Emit(EVENT_DEST_LOGIN_VIEW)
    terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_ERROR_LOGINOUT, data: {} })
  }

  /** The home can't be filled: leads to the login page, and leaves the stored login for the next start. */
  backToLogin() {
    if (this.isLeaving) return
    log('原生通知 - 主页登录流程网络数据请求失败, 直接返回登录页')
    CPlayerInfo.instance().giveUpSignIn(undefined)
    this.openLogin()
  }

  private async openLogin(): Promise<boolean> {
    this.isLeaving = true
    // The clouds of the home's own opening may still be closed.
    this.open.pagePrepared()
    // What pops up over the home was for the child who leaves.
    await terrok.closeUI({ type: E_UI_TYPE.STATIC_TOP }).catch(() => {})
    const login = terrok.getPreDefine({ model: 'new_login', page: 'login_view' })!
    const isOpen = await untilOpen(() => terrok.switchUI(this.open, login))
    this.isLeaving = false
    return isOpen
  }

  /** Messages of the host and of the framework. */
  private readonly heard = {
    [E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END]: openTarget,
    [E_MESSAGE_KEY.EVENT_STATIC_MAIN_VIEW_FLASH]: () => this.home.onFlushTabData(),
    [message.EVENT_NETWORK_ERROR]: () => HomeData.instance().isLogin || isBesidesLessons() || this.backToLogin(),
    [E_MESSAGE_KEY.EVENT_SEND_TIME_OFF]: () => HomeControl.instance().checkClassRemind(),
    [E_MESSAGE_KEY.EVENT_HOME_PAGE_USERINFO_SUCCESS]: () => HomeControl.instance().updateUserInfo(this.home),
    [E_MESSAGE_KEY.EVENT_APP_INPURCHASEING_SUCCESS]: () => HomeControl.instance().updateUserInfo(this.home),
    [message.EVENT_COOKIE_OUTDATA]: () => this.onPlayerLogout(),
    [E_MESSAGE_KEY.EVENT_LOGIN_LOGOUT_SUCCESS]: () => this.onPlayerLogout(),
    [E_MESSAGE_KEY.EVENT_SPRITE_HOME_STATE_SETTING]: (rule: SpriteHomeRule) => {
      CPlayerInfo.instance().setSpriteHomeInfo(rule)
      EventNotice.instance().Emit(EVENT_SPRITE_STATUS)
    },
    [E_MESSAGE_KEY.EVENT_OPEN_REVIWE_COURSE]: (result: ReviewResult) => studentPageManage.openReviewClassReport(result),
    [E_NEW_APP_EVENT.NATIVE_POP_FINISH]: () => PopManage.instance().ready(),
    resp_verify_result: (answer: { moduleName?: string; result?: unknown } | null) => {
      if (answer?.moduleName !== 'english_entrnce' || !answer.result) return
      if (HomeData.instance().orvuEnterLock === -1) CEnOpenPage.openNewRegisted()
      else HomeModel.instance().reqLockOrvuUser()
    },
    reciveJpushMessage: (push: PushMessage | null) => {
      if (push?.type !== 'JPush' || !push.param) return
      const { actionType, actionEvent, actionLink, customMessageId } = push.param
      messageNoticePublicFunc
        .instance()
        .openPageView(customMessageId, 0, Number(actionType), Number(actionEvent), actionLink)
    },
    updateAuthorIzation: (token: unknown) => {
      if (token && typeof token === 'string') CPlayerInfo.instance().setAuthorIzation(token)
    },
    updateAuthorIzation_Eng: (cookie: EnglishCookie | null) => {
      if (cookie?.token) CPlayerInfo.instance().setZOrvusCookie(cookie)
    },
    daily_exercise_returnH5_park: (end: DailyEnd | null) => this.openAnswerData(end),
    resp_closepayment_page: () => this.home.refreshPurchaseNotice(),
  }

  /** Events of the client's own bus. */
  private readonly told = {
    downloadResourceEnd: openTarget,
    [EVENT_OPEN_RURIRE]: openAsAsked,
    [EVENT_CLOSE_JG_POP]: (agreed: boolean) => movePet(agreed).catch(warn),
    [E_NEW_EVENT.EVENT_SHOW_ACTIVITY_ICON]: (activity: ActivityPop | undefined) => {
      HomeData.instance().popInfo = activity
      if (!activity?.indexIconPath) return
      SENSOR.STUDENT['活动中心-icon触达率']({})
      this.home.boxEnterComp.addIconItem(E_ENTER_TYPE.ACTIVITY, activity.indexIconPath)
    },
    [E_NEW_EVENT.EVENT_RECEIVE_ENGLISH_LESSON]: (news: string) => this.welcomeToEnglish(news),
    [POP_EVENT.Ticket]: () => CGameInfo.instance().pk.reqTicketsStatus(),
    [POP_EVENT.UpgradeGift]: (gift: object) => COpenPage.openUpgradeGiftPop(gift),
    updateNumMessage: () =>
      HomeModel.instance()
        .updateMsgInfo()
        .then(() => this.home.showMessages?.()),
    [EVENT_UPDATE_TICKETS]: (prizes: object) => COpenPage.openTicketPop(prizes),
  }

  /** The child has an account of the English course now, and is told that it is on its way there. */
  private welcomeToEnglish(news: string) {
    const isWanted = newWish()
    onShowTips(news, true, () => {
      if (!this.destroyed && isWanted()) HomeControl.instance().onReadyOpenEnglish()
    })
  }

  /** The daily practice of the host ended: shows what the child has answered. */
  private async openAnswerData(end: DailyEnd | null) {
    if (end?.backCode !== 1) return
    onShowLoading()
    const isWanted = newWish()
    try {
      await HomeModel.instance().reqGetAnswerData(end.logId!)
      if (isWanted()) HomeControl.instance().openAnswerTip(end)
    } catch {
      onHideLoading()
    }
  }
}

interface PushMessage {
  type?: string
  param?: {
    actionType?: number | string
    actionEvent?: number | string
    actionLink?: string
    customMessageId?: string
  }
}

interface DailyEnd {
  backCode?: number
  logId?: number | string
}
