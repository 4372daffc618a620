import { E_LOAD_PICKET_TYPE, E_RETURN_PICKET_TYPE, type RefundKind } from '../../../common/playground/tickets'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { isRefused, listOf } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { claim, seen } from '../../claim'
import { tellUnpaid } from '../../pay'
import { keepRecord } from '../pk_sudoku/Matches'
import type { RankAnswer } from '../pk_sudoku/rankings'
import { Standings } from '../pk_sudoku/Standings'
import type { Play } from '../Wallet'

const SCHOOL = '/app/UpgradePrimarySchool'
const DETAIL = '/api_index.php/student/young_challenge/getChallengeDetail'
/** The challenge's map has so many places. */
const LEVELS = 10

/** For who comes after the challenge's last day. */
export const CHALLENGE_OVER = '挑战赛活动已经结束啦!敬请期待下一次活动的开始吧'

/** An activity of the arena; it runs between the two instants, in seconds. */
export interface ArenaActivity {
  /** One of `activiytCode`. */
  code: string
  startAt: number
  endAt: number
  /** When it can be played, on the server's clocks: 2021-12-24 18:00. */
  playStartTime?: string
  playEndTime?: string
}

export interface ChallengeInfo {
  activity?: {
    startAt: number
    endAt: number
    playStartTime: string
    playEndTime: string
    status: number
    studentClassCount: number
    bannerFilesUrls?: string[]
    url?: string
  }
  apply?: { hasApplied: number; activityTime?: unknown[] }
  classCount?: number
}

/** How far a child is with a level. */
export enum ITEM_STATE {
  LOCK = 0,
  UNPLAY = 1,
  /** Played, but not without a mistake. */
  UNCROSS = 2,
  FINISH = 3,
}

/** What a level without a mistake brings, once. */
export enum FULL_SCORE {
  NOT = 0,
  UNCLAIMED = 1,
  FINISH = 2,
}

export interface ChallengeLevel {
  level: number
  status: ITEM_STATE
  fullScoreStatus: FULL_SCORE
  fullScoreCredit?: number
  test: { id: number; gameUrl: string; testName: string }
}

export interface ChallengeMap {
  credit: number
  levels?: ChallengeLevel[]
}

export interface ChallengeAnswers {
  questionList: { status: number }[]
  totalCount: number
  gameUrl: string
  courseConfig: unknown
  gameCode: string
  name?: string
  totalScore?: number
  trueCount?: number
  errorCount?: number
  /** As it is shown: "00:02:10" and "80%". */
  time?: string
  accuracy?: string
  logId?: number | string
}

interface CourseParts {
  courseSdk?: string
  courseShare?: string
  courseVersion?: string
}

/** What the host's page needs to know of a level's questions. */
export interface ChapterInfo {
  publicConfig?: {
    liveVersion?: string
    recordVersion?: string
    liveChapterConfig?: CourseParts
    recordChapterConfig?: CourseParts
  }
  list?: {
    gameCompleteUrl: string
    gameUrl: string
    courseConfig?: Partial<Record<'liveChapterConfig' | 'recordChapterConfig', { thisConfig?: unknown }>>
  }[]
}

export interface ChallengePlay extends Play {
  game_type: number | string
  chapterInfo?: ChapterInfo | null
}

/** What the challenge's ranking has won; `status` 0 waits to be taken. */
export interface ChallengeReward {
  status: number
  star: number
  credit: number
  id: number
}

/** The arena's activities, and the challenge for those who will start school. */
export class Challenge extends Standings {
  private readonly activities = new LastAnswer<ArenaActivity[]>('/app/notice/getPkGameActivityList')
  private readonly info = new LastAnswer<ChallengeInfo>(`${SCHOOL}/getActivityDetail`)
  private readonly ranking = new LastAnswer<RankAnswer>(`${SCHOOL}/rank`)
  private readonly map = new LastAnswer<ChallengeMap>(`${SCHOOL}/progress`)
  private readonly reward = new LastAnswer<ChallengeReward>(`${SCHOOL}/checkReward`)
  private answers: ChallengeAnswers | undefined

  reqGroundActivityList = () => this.activities.ask()
  getmActivityList = () => this.activities.data

  reqUpgradeData = () => this.info.ask()
  getmUpgradeActivityData = () => this.info.data

  reqUpgradeRank = () => this.ranking.ask()
  getmUpgradePopListData = () => this.ranking.data

  async reqUpgradeMap() {
    const answer = await this.map.ask()
    const { respData } = answer
    if (respData) respData.levels = listOf(respData.levels).filter(({ level }) => level <= LEVELS)
    return answer
  }
  getmUpgradeMapData = () => this.map.data

  /** Asks how a level was answered. */
  async reqUpgradeAnswerDaily(userId: number | string, testId: number) {
    const answer = await ask.lessons<ChallengeAnswers>(DETAIL, { userId, testId })
    this.answers = answer.respData
    return answer
  }
  getmUpgradeChallengeDetail = () => this.answers

  /** Begins a level, or with `redo` its wrong answers again, which costs nothing. The child is told why it can't play. */
  async reqUpgradeStartGame(
    test_id: number,
    game_url: string,
    level: number,
    redo: boolean,
    refund?: RefundKind,
    source_type?: unknown,
    source_id?: unknown,
  ): Promise<ParamRespProto<ChallengePlay>> {
    const use_unexpect = refund ? { game_type: refund, source_type, source_id } : null
    const body = { test_id, game_url, level, redo, use_unexpect }
    try {
      const answer = await this.wallet.begin<ChallengePlay>(E_RETURN_PICKET_TYPE.YOU, `${SCHOOL}/play`, body)
      const { playId, game_type: gameType } = answer.respData
      // A ticket that was paid before may still come back.
      if (!redo) keepRecord(E_LOAD_PICKET_TYPE.YOU, { playId, gameType }, '幼升小')
      return answer
    } catch (error) {
      tellUnpaid(error)
      throw error
    }
  }

  /** Takes the credit for a level without a mistake. It may have come before the client was ended: then that was it. */
  async reqUpgradeDraw(level: number) {
    const isDrawn = async () => {
      const { levels } = (await this.reqUpgradeMap()).respData
      return listOf(levels).some((one) => one.level === level && one.fullScoreStatus === FULL_SCORE.FINISH)
    }
    try {
      return await claim(() => ask.park(`${SCHOOL}/drawFullScoreCredit`, { level }), isDrawn)
    } catch (error) {
      if (isRefused(error) && (await seen(isDrawn))) return undefined
      throw error
    }
  }

  reqUpgradeCheckReward = () => this.reward.ask()
  getUpgradeCheckReward = () => this.reward.data
  reqUpgradeRewardDraw = (user_reward_id: number) => ask.park(`${SCHOOL}/takeReward`, { user_reward_id })
}
