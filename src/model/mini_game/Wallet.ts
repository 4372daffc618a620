import { loadProto } from '../../common/convert'
import { EVENT_UPDATE_TICKETS_NUMBER } from '../../common/playground/game_events'
import { E_RES_TYPE, type RefundKind } from '../../common/playground/tickets'
import { EventNotice } from '../../core/event/EventNotice'
import { xs } from '../../core/request/xs'
import { ofChild } from '../../core/session/of_child'
import { debug } from '../../core/tools/log'
import type { ParamRespProto, ServerReply } from '../../terrok/request/envelope'
import { tellFailed } from '../answers'
import { ask } from '../ask'
import { whileHere } from '../while_here'
import { OpenMatches } from './pk_sudoku/refund'
import { askThings, countOf } from './qlSprite/ask_pet'
import type { PetInfo, SpriteInfo } from './qlSprite/records'

/** What the server says of a match that has begun. The challenge has a name of its own for its kind. */
export interface Play {
  playId: number | string
  gameType?: number | string
  game_type?: number | string
  remainTicket: number
}

/** What the child can pay with, and the points of its matches. The games ask it before they begin. */
export class Wallet {
  private readonly counts = new Map<E_RES_TYPE, number>()
  private readonly scores = new Map<string, number>()
  private info: ServerReply<PetInfo> | undefined
  /** Numbers all questions, and what else has changed the tickets. */
  private turn = 0
  /** The turn from which the tickets are known. */
  private counted = 0

  /** Tickets and stars to show; nothing as long as nobody knows them. */
  get tickets(): number | undefined {
    return this.counts.get(E_RES_TYPE.TICKETS)
  }
  get stars(): number | undefined {
    return this.getmSpriteInfo()?.star
  }

  /** How many there are. A `num` is added first, or with `isClear` it is the new count. */
  getResource(resType: E_RES_TYPE, num = 0, isClear = false): number {
    const count = (isClear ? 0 : (this.counts.get(resType) ?? 0)) + num
    if (num || isClear) this.counts.set(resType, count)
    return count
  }

  /** Whether there are at least `num`. */
  checkRes(resType: E_RES_TYPE, num = 0): boolean {
    return this.getResource(resType) >= num
  }

  /** The points of a kind of game. `score` is added first; with `isClear` they begin anew. */
  getUserScore(gameType: number | string, score = 0, isClear = false): number {
    const sum = (isClear ? 0 : (this.scores.get(`${gameType}`) ?? 0)) + score
    this.scores.set(`${gameType}`, sum)
    return sum
  }

  /**
   * Asks for tickets and stars; whoever shows them hears `EVENT_UPDATE_TICKETS_NUMBER`. Without an answer the last known
   * ones stay, and `tell` tells the child.
   */
  async reqSpriteInfo(tell: (error: unknown) => void = (error) => tellFailed(error, '')) {
    const turn = ++this.turn
    try {
      const { protoData, respData } = await askThings()
      // A late answer doesn't know what the child has bought or begun since.
      const isLate = turn < this.counted
      if (!isLate || !this.info) this.info = loadProto(protoData) ?? undefined
      if (!isLate) this.countTickets(countOf(respData, E_RES_TYPE.TICKETS), turn)
    } catch (error) {
      tell(error)
      throw error
    } finally {
      EventNotice.instance().Emit(EVENT_UPDATE_TICKETS_NUMBER)
    }
  }

  /**
   * Begins a match for a ticket. Only the answer has the match's number: if it comes when the child has given up, its
   * ticket comes back. If the child has signed out by then, the match is offered when it is here again. If the answer
   * never comes, the ticket is gone, and the child sees how many are left.
   */
  async begin<P extends Play>(kind: RefundKind, proto: string, reqData: object): Promise<ParamRespProto<P>> {
    const open = new OpenMatches(kind, ofChild.disk.own())
    const keep = async ({ playId, gameType, game_type }: P) => {
      if (playId) open.write([{ playId, gameType: (gameType ?? game_type)! }, ...(await open.read())])
    }
    let late!: (play: P) => void
    const unwanted = new Promise<P>((resolve) => (late = resolve))
    whileHere(unwanted, keep).then(async (play) => {
      if (!(await this.cancel(kind, play))) keep(play)
    })
    try {
      const asking = xs.reqProto<P>({ proto, reqData: { ...reqData }, late })
      const answer = await whileHere(asking, ({ respData }) => respData && keep(respData))
      const { remainTicket } = answer.respData ?? {}
      if (typeof remainTicket === 'number') this.countTickets(remainTicket)
      return answer
    } catch (error) {
      debug(error)
      this.reqSpriteInfo(debug).catch(debug)
      throw error
    }
  }

  /** Takes the new number of tickets. */
  countTickets(count: number, turn = ++this.turn) {
    this.counted = turn
    this.getResource(E_RES_TYPE.TICKETS, count, true)
  }

  /** Nobody plays a match that has begun: its ticket comes back. */
  cancel(kind: RefundKind, { gameType, game_type, playId }: Play) {
    return this.returnTicket(kind, gameType ?? game_type, playId)
  }

  /** Gives the ticket of a match back. Tells whether the server has heard of it. */
  async returnTicket(game_type: RefundKind, source_type: unknown, source_id: unknown): Promise<boolean> {
    try {
      await ask.park('/app/unexpect/rollback', { game_type, source_type, source_id })
    } catch {
      return false
    }
    debug('挑战券返还成功')
    await this.reqSpriteInfo().catch(debug)
    return true
  }

  /** The last answer about the pet, and the pet itself, whose `star` are the child's stars. */
  getSpriteData = () => this.info
  getmSpriteInfo = (): SpriteInfo | undefined => this.info?.data?.sprite ?? undefined

  /** Takes the new number of stars, and tells those who show it. */
  updateStarCount(star: number) {
    const { code = 200, data } = this.info ?? {}
    this.info = { ...this.info, code, data: { ...data, sprite: { ...data?.sprite, star } } }
    EventNotice.instance().Emit(EVENT_UPDATE_TICKETS_NUMBER)
  }
}
