import {
  E_NEW_EVENT,
  EVENT_CLOSE_JG_POP,
  EVENT_OPEN_RURIRE,
  EVENT_SPRITE_STATUS,
  EVENT_UPDATE_TICKETS,
} from '../../../common/events'
import { E_ENTER_TYPE } from '../../../common/home'
import { E_MESSAGE_KEY, E_NEW_APP_EVENT } from '../../../common/host_messages'
import { POP_EVENT } from '../../../common/pop_ups'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { PopManage } from '../../../core/pop/PopManage'
import { isBesidesLessons } from '../../../core/request/failures'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { EnglishCookie } from '../../../core/session/records'
import type { SpriteHomeRule } from '../../../core/session/sprite_home'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { debug, warn } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import { onShowTips } from '../../../core/tools/overlays'
import { getUIByName } from '../../../core/tools/windows'
import { listOf } from '../../../model/answers'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import type { ActivityPop } from '../../../model/home/home_records'
import type { HomeView } from '../../../model/home/home_start'
import { COpenPage } from '../../../model/home/openers/COpenPage'
import { type ReviewResult, studentPageManage } from '../../../model/lesson/studentPageManage'
import { loading, withoutRing } from '../../../model/loading'
import { messageNoticePublicFunc } from '../../../model/main_ui/notice/messageNoticePublicFunc'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { SignOut } from '../../../model/new_login/SignOut'
import { newWish } from '../../../model/while_here'
import { message } from '../../../terrok/message/names'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { BoxEnterComp } from './BoxEnterComp'
import { openAsAsked, openTarget, petMover } from './play_targets'

/** The home page, as far as messages reach it. */
interface Home extends HomeView {
  boxEnterComp: Pick<BoxEnterComp, 'addIconItem'>
  onFlushTabData(isForceRequest?: unknown): void
  /** Its own way to the English area. */
  goToEnglish?(): void
  /** Unread messages were counted. */
  showMessages?(): void
}

/** What the home page does when the host, the framework or another part of the client tells it something. */
export class HomeMessages {
  destroyed = false
  readonly signOut: SignOut
  private readonly movePet = petMover()

  constructor(
    private readonly home: Home,
    open: ParamRespOpenUI,
  ) {
    this.signOut = new SignOut(open)
    const { heard, told } = this
    for (const name in heard) open.onMessage(name, heard[name as keyof typeof heard] as (data: unknown) => void)
    for (const name in told) EventNotice.instance().AddNotice(name, this, told[name as keyof typeof told])
    // When parents let the child to its pet: the host has said that before it began the client anew.
    CPlayerInfo.instance().setSpriteHomeInfoFromRam()
  }

  /** The home page closes. The framework releases the messages of the host. */
  release() {
    this.destroyed = true
  }

  /** An activity that is over loses its icon. */
  checkActivity() {
    const { endTime } = HomeData.instance().popInfo ?? {}
    if (endTime && isOver(endTime)) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_SHOW_ACTIVITY_ICON)
  }

  /** Messages of the host and of the framework. */
  private readonly heard = {
    [E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END]: openTarget,
    // A lesson has ended, say: the child goes on with the cards that it knows, however long the new ones take.
    [E_MESSAGE_KEY.EVENT_STATIC_MAIN_VIEW_FLASH]: (isForceRequest: unknown) =>
      withoutRing(() => this.home.onFlushTabData(isForceRequest)),
    [message.EVENT_NETWORK_ERROR]: () => HomeData.instance().isLogin || isBesidesLessons() || this.signOut.giveUp(),
    [E_MESSAGE_KEY.EVENT_SEND_TIME_OFF]: () => HomeControl.instance().checkClassRemind(),
    [E_MESSAGE_KEY.EVENT_HOME_PAGE_USERINFO_SUCCESS]: () => HomeControl.instance().updateUserInfo(this.home),
    [E_MESSAGE_KEY.EVENT_APP_INPURCHASEING_SUCCESS]: () => HomeControl.instance().updateUserInfo(this.home),
    [message.EVENT_COOKIE_OUTDATA]: () => this.signOut.leave(),
    [E_MESSAGE_KEY.EVENT_LOGIN_LOGOUT_SUCCESS]: () => this.signOut.leave(),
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
    [EVENT_CLOSE_JG_POP]: (agreed: boolean) => this.movePet(agreed).catch(warn),
    [E_NEW_EVENT.EVENT_SHOW_ACTIVITY_ICON]: (activity: ActivityPop | undefined) => {
      HomeData.instance().popInfo = activity
      if (activity?.indexIconPath) SENSOR.STUDENT['活动中心-icon触达率']({})
      this.home.boxEnterComp.addIconItem(E_ENTER_TYPE.ACTIVITY, activity?.indexIconPath)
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

  /**
   * The child has an account of the English course now, and is told that it is on its way there. It goes first: the host
   * may end the client while the text shows.
   */
  private welcomeToEnglish(news: string) {
    if (this.home.goToEnglish) this.home.goToEnglish()
    else HomeControl.instance().onReadyOpenEnglish()
    onShowTips(news, true)
  }

  /** The daily practice of the host ended: shows what the child has answered, unless its map does. */
  private async openAnswerData(end: DailyEnd | null) {
    if (end?.backCode !== 1 || getUIByName(E_UI_TYPE.LAYER_2, 'daily_map')) return
    const isWanted = newWish()
    try {
      await loading(HomeModel.instance().reqGetAnswerData(end.logId!))
      const { detail } = CGameInfo.instance().dailyInfo.getAnswerData() ?? {}
      if (isWanted() && listOf(detail).length) HomeControl.instance().openAnswerTip(end)
    } catch (error) {
      debug(error)
    }
  }
}

/** A moment of the server: as a text, or in seconds or ms. What can't be read never comes. */
function isOver(moment: number | string): boolean {
  const ms = Number(moment)
  const end = Number.isNaN(ms) ? CTimeTool.createTimeFromLocalTime(`${moment}`).getDate().getTime() : toMs(ms)
  return end > 0 && end <= getNowTime().getTime()
}

const toMs = (moment: number) => (moment < 1e11 ? moment * 1000 : moment)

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
