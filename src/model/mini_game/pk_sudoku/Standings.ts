import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { EVENT_PEN_RANK_PK, EVENT_UPDATE_LEVEL } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { warn } from '../../../core/tools/log'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { mustList } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { loading } from '../../loading'
import { Matches } from './Matches'
import { type OldRankList, oldRankList, type RankAnswer } from './rankings'

const PROGRESS = 'app/game/progress'
const RANK = 'app/game/rank'
const RANK_PATHS: Partial<Record<E_PK_GAME_TYPE, string>> = {
  [E_PK_GAME_TYPE.COUNT]: RANK,
  [E_PK_GAME_TYPE.SUDOKU]: RANK,
  [E_PK_GAME_TYPE.NEWSUDOKU]: 'app/gameSudoku/rank',
  [E_PK_GAME_TYPE.WATCH]: '/app/gameObserve/rank',
}

/** A level of the calculation arena. */
export interface CountLevel {
  status: number
  /** Seconds, a divisor for the score, and the answers that end a match. */
  cal?: { t: number; s: number; m: number }
}

/** A level of the watch games. */
export interface WatchLevel {
  /** An `E_WATCHGGAME_PROGRESS_STATUS`. */
  status: number
  /** The best score, and its stars from 0 to 3. */
  credit: number
  bestMark: number
  subGameType: number
  level: number
  /** Seconds a lost point takes, and the time and points of the best and the worst answer. */
  cal: Record<'g' | 'tmin' | 'tmax' | 'smin' | 'smax', number | string>
}

/** An entry of the sudoku menu. */
export interface SudokuLevel {
  subGameType: number
  level: number
  status: number
  bestMark: number
}

/** How far the child has come in each game, and where it stands among others. */
export class Standings extends Matches {
  private readonly mProgressList = new Map<E_PK_GAME_TYPE, unknown>()
  private readonly watchLevels = new LastAnswer<WatchLevel[]>('app/gameObserve/progress', ask.park, mustList)
  /** What pages read, and what needn't be asked for again. */
  private readonly currentGameRankData = new Map<E_PK_GAME_TYPE, RankAnswer>()
  private saveGameRankData = new Map<E_PK_GAME_TYPE, RankAnswer>()
  /** Rankings that are on their way. */
  private coming = new Map<E_PK_GAME_TYPE, Promise<ParamRespProto<RankAnswer>>>()
  private reqRankGameType: E_PK_GAME_TYPE | undefined
  private readonly pkListPop: Record<string, OldRankList> = {}
  private readonly mGameBoxCode = new Map<number, unknown>()

  /** Asks for a game's levels; `getPkData` has them then. */
  async reqProgressNew(game: E_PK_GAME_TYPE) {
    const answer = await ask.park<CountLevel[]>(PROGRESS, { game_id: game })
    this.mProgressList.set(game, mustList(answer.respData))
    return answer
  }

  /** Asks for a game's levels for those who hear `EVENT_UPDATE_LEVEL`, which comes after a failure, too. */
  async reqProgress(game?: E_PK_GAME_TYPE) {
    if (!game) return warn('没有游戏类型')
    await this.reqProgressNew(game).catch(() => {})
    EventNotice.instance().Emit(EVENT_UPDATE_LEVEL)
  }

  /** A game's levels; an empty record while nobody asked for them. */
  getPkData = (game: E_PK_GAME_TYPE) => (this.mProgressList.get(game) ?? {}) as CountLevel[]

  /** Asks for the sudoku menu's entries. */
  async reqNewPkSudokuSelect(): Promise<ParamRespProto<SudokuLevel[]>> {
    const answer = await ask.park<SudokuLevel[]>('/app/gameSudoku/progress', {})
    mustList(answer.respData)
    return answer
  }

  async reqWatchGameProgress() {
    const answer = await this.watchLevels.ask()
    EventNotice.instance().Emit(EVENT_PEN_RANK_PK)
    return answer
  }
  getWatchGameProgress = () => this.watchLevels.data

  // This week's rankings

  /**
   * Makes a game's ranking ready for `getNewPKRank`. What is kept will do, unless `force` asks for a fresh one of
   * another game than the last.
   */
  async reqGameRankNew(game: E_PK_GAME_TYPE, force: boolean) {
    const kept = this.saveGameRankData
    const known = kept.get(game)
    if (known && (!force || game === this.reqRankGameType)) {
      this.currentGameRankData.set(game, known)
      return known
    }
    const { coming } = this
    const asking = coming.get(game) ?? this.askRank(game)
    coming.set(game, asking)
    // If all was forgotten meanwhile, this is no longer kept.
    const answer = await asking.finally(() => coming.delete(game))
    kept.set(game, answer.respData)
    this.currentGameRankData.set(game, answer.respData)
    EventNotice.instance().Emit(EVENT_PEN_RANK_PK)
    return answer
  }
  private async askRank(game: E_PK_GAME_TYPE) {
    const path = RANK_PATHS[game]
    if (!path) throw new Error(`没有${game}的排行榜`)
    this.reqRankGameType = game
    return ask.park<RankAnswer>(path, { game_id: game })
  }
  getNewPKRank = (game: E_PK_GAME_TYPE) => this.currentGameRankData.get(game)

  /** The next ranking of any game is a fresh one. */
  setRankTypeNull() {
    this.reqRankGameType = undefined
    this.saveGameRankData = new Map()
    this.coming = new Map()
  }

  // The older list, with faces

  async reqGameRank(game: E_PK_GAME_TYPE) {
    const { respData } = await loading(ask.park<RankAnswer>(RANK, { game_id: game }))
    this.setListPop(oldRankList(respData), game)
    EventNotice.instance().Emit(EVENT_PEN_RANK_PK)
    return this.pkListPop
  }
  setListPop(list: OldRankList, game: E_PK_GAME_TYPE) {
    this.pkListPop[`${game}_`] = list
  }
  getListPop = (game: E_PK_GAME_TYPE, isTop: boolean) => this.pkListPop[`${game}_`]?.[isTop ? 'threeTop' : 'downList']
  getTatal = (game: E_PK_GAME_TYPE) => this.pkListPop[`${game}_`]?.total
  getUserRankList = (game: E_PK_GAME_TYPE) => this.pkListPop[`${game}_`]?.mySelf

  // Its rewards

  async reqGameReward(body: object) {
    const answer = await ask.park<Record<string, unknown>>('app/game/rank_reward', body)
    for (const [game, reward] of Object.entries(answer.respData ?? {}))
      this.mGameBoxCode.set(Number.parseInt(game, 10), reward)
    return answer
  }
  reqRewardTake(game: E_PK_GAME_TYPE) {
    return ask.park('app/reward/take', { user_reward_id: this.mGameBoxCode.get(game) })
  }
}
