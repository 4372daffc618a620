import { EVENT_CHILD_LEFT } from '../../common/events'
import { EVENT_UPDATE_TICKETS_NUMBER } from '../../common/game_events'
import type { ENTER_TYPE } from '../../common/playground'
import { EventNotice } from '../../core/event/EventNotice'
import { xs } from '../../core/request/xs'
import { CReviewClass } from '../review/CReviewClass'
import { CCLASS_INFO } from './CCLASS_INFO'
import { CPK } from './CPK'
import { DAILY_PRACTICE } from './DAILY_PRACTICE'
import { qlInfo } from './qlInfo'

/** Owns the models of the playground and its games. Ask for them anew each time: another child gets others. */
export class CGameInfo {
  private static one: CGameInfo | undefined

  readonly pk = new CPK()
  readonly classInfo = new CCLASS_INFO()
  getQlInfo!: qlInfo
  viClass!: CReviewClass
  dailyInfo!: DAILY_PRACTICE
  /** The child's stars. */
  starCount!: number
  private enterType: ENTER_TYPE | undefined

  private constructor() {
    this.forgetChild()
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, this.forgetChild)
  }

  static instance(): CGameInfo {
    return (CGameInfo.one ??= new CGameInfo())
  }

  /** Asks what is new in the playground. */
  updateEntryConfig() {
    xs.reqProto({ proto: '/app/entry/info', isForceRequest: true }).catch(() => {})
  }

  /** How the child came in; the playground reports it. */
  setEnterType(type: ENTER_TYPE) {
    this.enterType = type
  }
  getEnterType = () => this.enterType

  /** Takes the new number of stars, and tells those who show it. */
  updateStarCount(stars: number) {
    this.starCount = stars
    EventNotice.instance().Emit(EVENT_UPDATE_TICKETS_NUMBER)
  }

  private forgetChild() {
    this.getQlInfo = new qlInfo()
    this.viClass = new CReviewClass((stars) => this.updateStarCount(stars))
    this.dailyInfo = new DAILY_PRACTICE()
    this.starCount = 0
  }
}
