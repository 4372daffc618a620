import { EVENT_CHILD_LEFT } from '../../common/events'
import { EVENT_APPLY_BAD } from '../../common/playground/game_events'
import type { ENTER_TYPE } from '../../common/playground/playground'
import type { PlayRecord, RefundKind } from '../../common/playground/tickets'
import { EventNotice } from '../../core/event/EventNotice'
import { xs } from '../../core/request/xs'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { listOf, tellFailed } from '../answers'
import { ask } from '../ask'
import { loading } from '../loading'
import { achievement } from './achievement/achievement'
import { CActivityInfo } from './CActivityInfo'
import { CRedDoc } from './CRedDoc'
import { CCLASS_INFO } from './class_exercise/CCLASS_INFO'
import { DAILY_PRACTICE } from './class_exercise/DAILY_PRACTICE'
import { CPK } from './pk_sudoku/CPK'
import { askForRefund } from './pk_sudoku/refund'
import { askThings } from './qlSprite/ask_pet'
import { qlInfo } from './qlSprite/qlInfo'
import { CReviewClass } from './review_class/CReviewClass'
import { type BagItem, bagItemOf } from './store/bag'
import { CSTORE } from './store/CSTORE'
import { CSudoInfo } from './sudoku_new/CSudoInfo'
import { sudo_kinginfo } from './sudoku_new/nsudo_king/sudo_kinginfo'
import { CTASK } from './task/CTASK'
import { Wallet } from './Wallet'

const REQ_ENTRY_URL = '/app/entry/info'

/**
 * Owns the models of the playground and its games. Ask for it anew each time: another child gets another one.
 *
 * A model that needs another one is handed it here, and never asks for the hub itself.
 */
export class CGameInfo extends Wallet {
  private static one: CGameInfo | undefined

  readonly redDocInfo = new CRedDoc()
  readonly activityInfo = new CActivityInfo(this.redDocInfo)
  readonly task = new CTASK()
  readonly achievement = new achievement()
  readonly store = new CSTORE()
  readonly pk = new CPK(this, this.task, this.achievement)
  readonly getQlInfo = new qlInfo()
  readonly viClass = new CReviewClass((stars) => this.updateStarCount(stars))
  readonly classInfo = new CCLASS_INFO(this.redDocInfo, this.pk)
  readonly dailyInfo = new DAILY_PRACTICE()
  readonly getNewSoduInfo = new CSudoInfo()
  readonly getSudoKingProto = new sudo_kinginfo(this.getNewSoduInfo)
  private bag: BagItem[] = []
  private gameDomain: string | undefined
  private enterType: ENTER_TYPE | undefined
  private entered = 0
  private left = 0

  static instance(): CGameInfo {
    return (CGameInfo.one ??= new CGameInfo())
  }

  /** Forgets all of it; the next `instance` begins anew. */
  static destroy() {
    CGameInfo.one?.getQlInfo.visit.forget()
    CGameInfo.one = undefined
  }

  getUserInfo = () => CPlayerInfo.instance().getUserInfo()

  // The bag

  /** Asks for the bag; `EVENT_APPLY_BAD` tells that `getQosBadList` has it. */
  async reqQosBad(_badType?: number) {
    const answer = await loading(askThings()).catch(tellFailed)
    if (!answer) return
    this.bag = listOf(answer.respData.bag).map(bagItemOf)
    EventNotice.instance().Emit(EVENT_APPLY_BAD)
  }
  getQosBadList = (): readonly BagItem[] => this.bag

  // A match that broke off: its ticket pays for the next one, or comes back

  /** Asks whether the match that was started last left its ticket; fails if not. Mind the child: it is waiting. */
  reqPkPicketIsReturn(returnType: RefundKind, record: PlayRecord) {
    return loading(askForRefund(returnType, record))
  }

  /** The child wants the ticket back. */
  reqPkPicketRollBack(gameType: RefundKind, sourceType: unknown, sourceId: unknown) {
    return loading(this.returnTicket(gameType, sourceType, sourceId))
  }

  // The playground's doors

  /** Asks what is open and new; `redDocInfo` has it then. */
  async updateEntryConfig() {
    const answer = await ask.park<object>(REQ_ENTRY_URL).catch(() => undefined)
    if (answer) this.redDocInfo.setActiveInfoData(answer.protoData as never)
  }

  /** Tells the server that the child is still here. */
  reqHeartbeat() {
    ask.park(REQ_ENTRY_URL, {}).catch(() => {})
  }

  /** How the child came in; the playground reports it. */
  setEnterType(type: ENTER_TYPE) {
    this.enterType = type
  }
  getEnterType = () => this.enterType

  /** When it came and left, in ms. */
  setEnterStartTime(ms: number) {
    this.entered = ms
  }
  getEnterStartTime = () => this.entered
  setEnterEndTimer(ms: number) {
    this.left = ms
  }
  getEnterEndTimer = () => this.left

  /** The server's address for pages that need it. */
  setGameDomain(address: string | null) {
    this.gameDomain = address ?? this.gameDomain
  }
  getGameDomain = (): string => this.gameDomain ?? xs.mDomain
}

EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, CGameInfo, CGameInfo.destroy)
