import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { EVENT_END_SUDO_PK, EVENT_UPDATE_TICKETS_NUMBER, PK_SELT_YES } from '../../../common/playground/game_events'
import {
  E_LOAD_PICKET_TYPE,
  E_RES_TYPE,
  E_RETURN_PICKET_TYPE,
  type PlayRecord,
  type RefundKind,
} from '../../../common/playground/tickets'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { ofDevice } from '../../../core/session/of_device'
import { atMost } from '../../../core/tools/at_most'
import { log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { isRefused, replyOf } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { claim, LONGEST_WAIT } from '../../claim'
import { loading } from '../../loading'
import { tellUnpaid } from '../../pay'
import { Report } from '../../Report'
import { buy } from '../store/buy'
import type { Play, Wallet } from '../Wallet'
import { getGameMold, getGameStage } from './names'
import { askForRefund } from './refund'

const { TICKETS } = E_RES_TYPE
/** What the statistics take a ticket to cost. The server has the price. */
const STARS_A_TICKET = 10

/** What the server answers when a match begins. */
export type PlayStart = PlayRecord & Play

/** What a match brought, by its game: times of the boards in ms, or answers. */
export interface MatchData {
  times?: readonly number[]
  right_count?: number
  wrong_count?: number
}

/** Names a match that broke off; its ticket pays for the new one. */
export interface UseUnexpect {
  game_type: RefundKind
  source_type: unknown
  source_id: unknown
}

export interface WatchPlay {
  sub_game_type: number
  level: number
  use_unexpect: UseUnexpect | null
}

export interface WatchEnd {
  play_id: number | string
  result: { finished: boolean; times: readonly number[] }
}

/**
 * Matches that cost a ticket: each begins and ends here. The record of the last one stays on the device, so that a
 * match that broke off gives its ticket back.
 */
export class Matches {
  private mNowPlayerId: number | string | undefined
  private watchStart: PlayStart | undefined
  private readonly watchEnd = new LastAnswer('app/gameObserve/end')
  /** The play of which the server was told last. */
  private watchEnded: WatchEnd['play_id'] | undefined

  constructor(protected readonly wallet: Wallet) {}

  /**
   * Buys tickets; the new number of them comes back. `price` is what the child has seen that one costs. What went wrong
   * is for the caller to tell.
   */
  async reqOrderItemFromStar(count: number, price?: number): Promise<number> {
    const starNumber = count * STARS_A_TICKET
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.BUY_TICKET_COUNT })
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.STAR_CONSUME, reqObj: { starNumber } })
    // The server knows the purpose by this text, with the stray quote.
    const order = { item_id: TICKETS, count, source: '"玩游戏兑换门票' }
    const { owned } = await buy(order, price === undefined ? undefined : { price })
    this.wallet.countTickets(owned)
    EventNotice.instance().Emit(EVENT_UPDATE_TICKETS_NUMBER)
    const userId = playerId()
    SENSOR.RURIRE.游乐园_购买PK券({ amount: count, userId })
    SENSOR.RURIRE.游乐园_星星消耗({ starNumber, userId })
    return owned
  }

  /**
   * Begins a match, for a ticket or for that of a match that broke off. `sudokuKind` is the kind's place in the menu,
   * from 1. The child is told why it can't play.
   */
  async reqGamePlay(
    game: E_PK_GAME_TYPE,
    level: number,
    isNewSudoku: boolean,
    refund?: RefundKind,
    source_type?: unknown,
    source_id?: unknown,
    sudokuKind?: number,
  ): Promise<ParamRespProto<PlayStart>> {
    reportStart(game, level)
    const body = {
      sub_game_type: isNewSudoku ? sudokuKind : null,
      game_id: game,
      level,
      use_unexpect: refund ? { game_type: refund, source_type, source_id } : null,
    }
    try {
      const path = isNewSudoku ? '/app/gameSudoku/play' : 'app/game/play'
      const answer = await this.wallet.begin<PlayStart>(E_RETURN_PICKET_TYPE.PK, path, body)
      keepRecord(E_LOAD_PICKET_TYPE.PK, answer.respData)
      this.mNowPlayerId = answer.respData.playId
      return answer
    } catch (error) {
      tellUnpaid(error)
      throw error
    }
  }

  /**
   * Ends the match that began last: `EVENT_END_SUDO_PK` has its credit, or none if the answer is lost or too late. If the
   * server doesn't take the result, all pages of the match close. If it can't be reached, the result is sent again later.
   * The child is told of both. The record stays, so that the ticket may come back. For a match that the child has left
   * nobody hears a thing: a late answer would end the next one.
   */
  async reqGameEnd(
    game: E_PK_GAME_TYPE,
    { times, right_count, wrong_count }: MatchData,
    finished: boolean,
    isNewSudoku: boolean,
    hasLeft = false,
  ): Promise<ParamRespProto<{ credit: number }> | undefined> {
    const result = game === E_PK_GAME_TYPE.SUDOKU ? { times, finished } : { finished, right_count, wrong_count }
    const path = isNewSudoku ? '/app/gameSudoku/end' : 'app/game/end'
    const body = { play_id: this.mNowPlayerId, result }
    // What came of it is told below: "try again" would be wrong, as nobody can.
    const report = new Report(() => ask.park<{ credit: number }>(path, body, { isQuiet: true }))
    const ending = report.send().catch((error) => {
      // A whole level was played for it, so a server that refuses is asked once more.
      if (game === E_PK_GAME_TYPE.COUNT && isRefused(error)) return report.send()
      throw error
    })
    if (hasLeft) return ending
    ending.catch((error) => {
      if (!isRefused(error)) report.sendLater()
    })
    const hasResult = !!(times?.length || right_count)
    const bus = EventNotice.instance()
    try {
      const answer = await loading(atMost(LONGEST_WAIT, ending))
      bus.Emit(EVENT_END_SUDO_PK, answer?.respData?.credit)
    } catch (error) {
      if (isRefused(error)) {
        bus.Emit(PK_SELT_YES, false)
        if (hasResult) onShowTips(replyOf(error).msg || '这次的成绩没有保存')
      } else {
        bus.Emit(EVENT_END_SUDO_PK)
        if (hasResult) onShowTips('成绩还没有送到，过一会儿会再送一次')
      }
    }
    return ending
  }

  // The watch games

  async reqWatchGamePlay(play: WatchPlay): Promise<ParamRespProto<PlayStart>> {
    reportStart(E_PK_GAME_TYPE.WATCH, play.level)
    const beginning = this.wallet.begin<PlayStart>(E_RETURN_PICKET_TYPE.PK, 'app/gameObserve/play', play)
    const answer = await beginning
    this.watchStart = answer.respData
    if (!answer.respData?.playId) throw new Error('服务器没有开始游戏')
    const { playId, gameType } = answer.respData
    logKept(ofDevice.disk.write(watchRecord(), { playId, gameType }))
    return answer
  }
  getWatchGameData = () => this.watchStart

  /** Sent again, its failure is no news for the child. */
  reqWatchGameEnd = (end: WatchEnd) => {
    const isAgain = end.play_id === this.watchEnded
    this.watchEnded = end.play_id
    return claim(() => this.watchEnd.ask(end, isAgain))
  }
  getWatchGameEndData = () => this.watchEnd.data

  /** The watch game that was begun last and never closed. A slow host must not cost its ticket. */
  abnormalTicket = () => ofDevice.disk.read<PlayRecord>(watchRecord(), LONGEST_WAIT)

  /** Its ticket is used up. */
  clearLoadGameData = () => logForgotten(ofDevice.disk.forget(watchRecord()))

  /** Asks whether a match's ticket may be used again; fails if not. The hub's own shows the loading animation. */
  reqPkPicketIsReturn(kind: RefundKind, record: PlayRecord) {
    return askForRefund(kind, record)
  }
}

/** Device: the child's last match that a ticket was paid for. Nobody waits for it. */
export function keepRecord(key: string, { playId, gameType }: PlayRecord, name = '') {
  logKept(ofChild.disk.write(key, { playId, gameType }), name)
}

/** The match has ended: its ticket is used up. */
export const forgetRecord = (key: string) => logForgotten(ofChild.disk.forget(key))

const logKept = async (saving: Promise<boolean>, name = '') =>
  log(`${name}开始游戏保存数据${(await saving) ? '成功' : '失败'}`)

async function logForgotten(clearing: Promise<boolean>) {
  if (await clearing) log('清除游戏保存数据成功')
}

/** The watch games' records had a child's number before the others did. */
const watchRecord = () => `${E_LOAD_PICKET_TYPE.PK}_${CPlayerInfo.instance().getUserId()}`

const playerId = () => CPlayerInfo.instance().getPlayerInfo().id

function reportStart(game: E_PK_GAME_TYPE, level: number) {
  const gameMold = getGameMold(game, level)
  const gameStage = getGameStage(game, level)
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.GAME_START_COUNT, reqObj: { gameType: game, gameStage, gameMold } })
  const fields = { gameType: `${game}`, gameMold, gameStage: `${gameStage}`, tournament: '否', userId: playerId() }
  SENSOR.RURIRE.游乐园_PK竞技场_进入游戏(fields)
}
