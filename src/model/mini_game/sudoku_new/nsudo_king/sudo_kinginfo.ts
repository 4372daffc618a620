import { toBoolean } from '../../../../common/convert'
import { gzSdCode, KING_CODE, reqLimit, SUDO_KING_PLAY_PROTO } from '../../../../common/playground/tournament'
import { hadArrived } from '../../../../core/request/failures'
import { ofDevice } from '../../../../core/session/of_device'
import type { ParamRespProto } from '../../../../terrok/request/envelope'
import { isRefused, listOf, mustTell, orTell, tellFailed } from '../../../answers'
import { ask } from '../../../ask'
import { tellUnpaid } from '../../../pay'
import { Report } from '../../../Report'
import { type CSudoInfo, sudoConfigUrlObj } from '../CSudoInfo'
import type { KingPuzzle } from '../puzzle'
import { bankOf, boardOf } from './boards'
import type { KingActivity, KingPlay, KingRanking, KingResult, KingScore } from './records'

/** The plain kinds' bank, by the first digits of its puzzles' numbers. */
const PLAIN = 101

/** The sudoku tournament: what the server knows of it, and the puzzles of its plays. */
export class sudo_kinginfo {
  /** Where each bank lies: the same places as for other games. */
  static readonly sudoKingConfigUrl = sudoConfigUrlObj

  /** Whether the child has signed up, as far as is known. */
  mSoduKingIsSign = false
  private mActivityData: KingActivity | undefined
  /** The play that was ended last, by all that is said of it. */
  private end: { what: string; report: Report<ParamRespProto<{ credit: number }>> } | undefined

  constructor(private readonly store: CSudoInfo) {}

  /** The last answer about the tournament. */
  getActivityData = () => this.mActivityData

  /** Asks how the tournament stands. Whoever asks says what a failure means. */
  async reqKingMain(): Promise<KingActivity> {
    const activity = mustTell((await askGame<KingActivity>('getActivityDetail')).respData, 'applied')
    this.mSoduKingIsSign = toBoolean(activity.applied)
    this.mActivityData = activity
    return activity
  }

  /** Signs the child up, from the playground or from the home. Whoever asks says what a failure means. */
  async reqSubmitApply(from: 'rurire' | 'edu') {
    try {
      await askGame('apply', { channel: from })
    } catch (error) {
      // It may have arrived all the same.
      const isSure = isRefused(error) && !hadArrived(error)
      if (isSure || !(await this.reqKingMain()).applied) throw error
    }
  }

  // Rankings, a hundred entries at a time

  reqRiseRank = (page: number, limit = reqLimit) => askOrTell<KingRanking>('riseRank', { page, limit }, 'list', 'my')
  reqWeekRank = (page: number, limit = reqLimit) => askOrTell<KingRanking>('weekRank', { page, limit }, 'list', 'my')
  reqAllRank = (page: number, limit = reqLimit) => askOrTell<KingRanking>('rank', { page, limit }, 'list', 'my')
  /** There is only one page of votes. */
  reqPuplaRank = (_page?: number, _limit?: number) =>
    askOrTell<KingRanking>('popularRank', { page: 1, limit: reqLimit }, 'list', 'my_rank')

  reqScoreList = () => askOrTell<KingScore>('score', undefined, 'credit', 'questions')

  /** A code for the phones of the family. */
  reqKingVoteQrCode = (qrType: 'home' | 'popularity') =>
    askOrTell<{ link: string }>('popularRankQrCdoe', { type: qrType }, 'link')

  // A play

  /** Starts a play of a stage, from 1; without one the server knows which. */
  reqKingPlay = (weekId?: number) => askOrTell<KingPlay>('play', { code: weekId ? gzSdCode[weekId - 1] : null })

  /**
   * Ends it, with nothing for each puzzle that wasn't solved. No answer comes back if it had ended before. The child hears
   * only the server's words: its page tells what becomes of the play.
   */
  reqKingPlayEnd = (playId: unknown, gameType: unknown, scoreResult: readonly (KingResult | null)[]) => {
    const body = { play_id: playId, game_type: gameType, result: [...scoreResult] }
    const what = JSON.stringify(body)
    if (this.end?.what !== what)
      this.end = { what, report: new Report(() => askGame<{ credit: number }>('end', body, true)) }
    return orTell(this.end.report.send(), (error) => isRefused(error) && tellFailed(error, ''))
  }

  /** Sends the last end again in the background. Gives the points if the server takes it and tells them. */
  async endLater(): Promise<number | undefined> {
    const { report } = this.end ?? {}
    if (await report?.sendLater()) return pointsOf(await report!.send())
  }

  /** Brings the banks of all kinds, as far as they can be had, and notes for others which are here. */
  async checkIsLoadConfig() {
    const { [PLAIN]: plain, ...others } = SUDO_KING_PLAY_PROTO
    const bring = async (banks: readonly string[], note: string) => {
      const here = await Promise.all(banks.map((bank) => this.store.bring(bank)))
      if (here.every(Boolean)) ofDevice.run.write(note, true)
    }
    await Promise.all([bring(Object.values(others), 'rankingnew'), bring([plain], 'rankingold')])
  }

  /** Puzzles by their banks and numbers, without those that are unknown. */
  getConfigListByUid(banks: readonly (string | undefined)[], uids: readonly (number | string)[]): KingPuzzle[] {
    const known = uids.filter((uid, i) => banks[i] && bankOf(uid) === banks[i])
    return known.flatMap((uid) => this.store.getByUid(Number(uid)) ?? [])
  }

  /** The puzzles of a play. None at all if one of them is unknown or has no board: a play can't go without it. */
  puzzlesOf(questions: KingPlay['questions']): KingPuzzle[] | undefined {
    const uids = listOf(questions)
    const found = this.getConfigListByUid(uids.map(bankOf), uids)
    return found.length && found.length === uids.length && found.every(boardOf) ? found : undefined
  }
}

/** Nobody knows them if only the answer got lost, or doesn't tell. */
export function pointsOf(answer: ParamRespProto<{ credit?: number } | null> | undefined): number | undefined {
  const credit = answer?.respData?.credit ?? undefined
  return credit === undefined ? undefined : Number(credit) || 0
}

const askGame = <T>(path: string, body?: object, isQuiet?: boolean): Promise<ParamRespProto<T>> =>
  ask.park<T>(`/app/SudokuBigGame/${path}`, { activity_code: KING_CODE, ...body }, { isQuiet })

/** Asks, and tells the child why it failed, also if the answer has none of the `fields`. */
function askOrTell<T>(path: string, body?: object, ...fields: (keyof NonNullable<T>)[]): Promise<ParamRespProto<T>> {
  const asking = askGame<T>(path, body).then((answer) => {
    if (fields.length) mustTell(answer.respData, ...fields)
    return answer
  })
  return orTell(asking, tellUnpaid)
}
