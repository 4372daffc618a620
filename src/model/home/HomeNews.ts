import { E_ABTEST_MODULE } from '../../common/app'
import { toInt } from '../../common/convert'
import { reqMap } from '../../common/request_paths'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { log } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { replyOf } from '../answers'
import { ask } from '../ask'
import { CEnOpenPage } from '../en_main_ui/CEnOpenPage'
import { loading } from '../loading'
import { hasOldMessages } from '../main_ui/notice/old_messages'
import { newWish } from '../while_here'
import { HomeData } from './HomeData'
import { HomeModelConst } from './HomeModelConst'
import { HomeRequests } from './HomeRequests'
import type { EnglishBubble, EnglishUser, ProgramBubble, PurchaseNotice } from './home_records'

/** What is new beside the lessons: other courses that the child takes, and messages. */
export abstract class HomeNews extends HomeRequests {
  /** Ends when it is known which modules are open for the child. */
  protected modules: Promise<unknown> | undefined

  // English and programming

  /** Whether the child has an account of the English course. */
  async checkIsZorvuUser(): Promise<EnglishUser> {
    const request = ask.lessons<EnglishUser>(reqMap.checkZorvuUser, { leads: 1 }, { mayBeKept: true })
    return (await this.noted('checkIsZorvuUser', request)).respData
  }

  /** Unlocks the making of an English account, and leads there. */
  async reqLockOrvuUser() {
    const isWanted = newWish()
    try {
      await loading(ask.lessons(HomeModelConst.REQ_UNLOCK_ENGLISH))
      if (isWanted()) CEnOpenPage.openNewRegisted()
    } catch (error) {
      this.failed('reqLockOrvuUser', error)
      onShowTips(replyOf(error).msg || '请求失败')
      // Perhaps the account is there by now, or can be made at once.
      this.checkIsZorvuUser().then(
        ({ leadsEnable }) => {
          HomeData.instance().orvuEnterLock = leadsEnable
        },
        () => {},
      )
    }
  }

  /** What the bubble over the English entrance says; calls nobody back if that fails. */
  async reqBubbleData(callback: (bubble: EnglishBubble | null) => void) {
    const request = ask.lessons<EnglishBubble | null>(HomeModelConst.REQ_EN_BUBBLE_REMIND)
    const answer = await this.noted('reqBubbleData', request).catch(() => undefined)
    if (answer) callback(answer.respData)
  }

  /** The state of the child's account for programming. */
  async checkIsProgramer(): Promise<unknown> {
    const request = ask.lessons<{ status?: unknown } | null>(reqMap.programCheckUser)
    return (await this.noted('checkIsProgramer', request)).respData?.status
  }

  /** Whether the child can go to the programming course. */
  async hasProgramming(): Promise<boolean> {
    const player = CPlayerInfo.instance()
    if (!player.getProgramSwitch()) return false
    await this.modules
    if (!player.getModuleGrayIsOpen(E_ABTEST_MODULE.CODE_ENTRY))
      return !!(await this.checkIsProgramer().catch(() => undefined))
    player.setModuleToActivity(E_ABTEST_MODULE.CODE_ENTRY)
    return true
  }

  /** What the bubble over the way to programming says; calls nobody back if that fails. */
  async reqProgramBubble(callback: (bubble: ProgramBubble | null) => void) {
    const answer = await this.gateway<ProgramBubble | null>(
      'reqProgramBubble',
      HomeModelConst.REQ_PROGRAM_REMIND,
    ).catch(() => undefined)
    if (answer !== undefined) callback(answer)
  }

  // Messages; `HomeData` has what comes of them

  /** Counts the unread ones, where the host knows them. */
  async updateMsgInfo() {
    const player = CPlayerInfo.instance()
    if (!player.getPlayerCookie()?.qolo_ol_home_token) return log('token为空, 不请求消息接口')
    await (hasOldMessages() ? this.updateMsgInfoOld() : this.updateMsgInfoNew())
  }

  async updateMsgInfoOld() {
    await this.countMessages('reqMsgInfoOld', ask.lessons(HomeModelConst.REQ_UNREAD_MESSAGES))
  }

  async updateMsgInfoNew() {
    const body = { platform: HomeData.instance().platformId, readStatus: 1 }
    await this.countMessages('updateMsgInfoNew', ask.messages(HomeModelConst.REQ_TOTAL_MESSAGE, body))
  }

  async updatePurchaseNotice() {
    try {
      const { respData } = await ask.lessons<{ list: PurchaseNotice[] }>(reqMap.getPurchaseNotice)
      const { list } = respData
      const now = getNowTime().getTime()
      const valid = list.findLast(({ expireTime }) => expireTime * 1000 > now)
      const home = HomeData.instance()
      if (valid) home.payMsgLink = valid.payLink ?? ''
      home.payMsgNum = list.filter(({ noticeStatus }) => !noticeStatus).length
      home.payMsgData = list
    } catch (error) {
      this.failed('refreshPurchaseNotice', error)
    }
  }

  private async countMessages(label: string, request: Promise<ParamRespProto<unknown>>) {
    const answer = await this.noted(label, request).catch(() => undefined)
    if (answer) HomeData.instance().otherMsgNum = toInt(answer.respData) || 0
  }
}
