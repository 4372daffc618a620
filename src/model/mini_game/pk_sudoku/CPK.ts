import { E_NEW_EVENT, EVENT_UPDATE_TICKETS } from '../../../common/events'
import { type E_PK_TYPE, E_STUDENT_UPGRADE_GIFTS, type MessageSubject } from '../../../common/playground/arena'
import { POP_EVENT, POP_PRIORITY } from '../../../common/pop_ups'
import { REQ_ITEMS_AFTER_CLASS } from '../../../common/request_paths'
import { EventNotice } from '../../../core/event/EventNotice'
import { PopManage } from '../../../core/pop/PopManage'
import { log } from '../../../core/tools/log'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { listOf } from '../../answers'
import { ask, LastAnswer } from '../../ask'
import { claim } from '../../claim'
import { newWish } from '../../while_here'
import type { AchievementMessage, achievement } from '../achievement/achievement'
import { isDeviceStrong, sceneImages } from '../scenes'
import type { CTASK } from '../task/CTASK'
import { Challenge } from '../upgrade/Challenge'
import type { Wallet } from '../Wallet'
import { ClassicPuzzles } from './ClassicPuzzles'
import { calculateMold, getGameMold, getGameStage, getStrDifByDifNum, getStrDifNewSudu, getStrSudo } from './names'

const UNREAD = 'app/message/unreadMessageList'

/** What a lesson won in the playground. */
export interface LessonPrizes {
  /** Tickets for the arena. */
  ticket?: number
  /** Pieces of the camp. */
  fragment?: number
}

/** Last week's place in a game's ranking, and the stars for it. */
export interface WeekReward {
  id: number
  message: {
    items: { itemValue: number }[]
    /** 0, or 9999 and more, is no place at all. */
    rank: number
    gameName: string
    /** An `E_PK_GAME_TYPE`. */
    gameId: number
  }
}

interface Unread {
  task?: unknown[] | null
  achievement?: AchievementMessage[] | null
  achievementBadge?: AchievementMessage[] | null
  achievementLevelUp?: AchievementMessage[] | null
  gamePkWeeklyRanking?: WeekReward[] | null
  upgrade2021?: unknown[] | null
}

/** The matches, and what the playground's server remembers for the child. */
export class CPK extends Challenge {
  // What the statistics call a match
  readonly getGameStage = getGameStage
  readonly getGameMold = getGameMold
  readonly getStrSudo = getStrSudo
  readonly getStrDifByDifNum = getStrDifByDifNum
  readonly getStrDifNewSudu = getStrDifNewSudu
  readonly calculateMold = calculateMold

  readonly getMachinePerformance = isDeviceStrong
  /** Pictures that the playground's map loads. */
  readonly getSourceImg = () => sceneImages()

  private readonly puzzles = new ClassicPuzzles()
  private newPKRewardData: WeekReward[] | undefined
  private readonly gifts = new LastAnswer<Record<'rurire' | 'parent', E_STUDENT_UPGRADE_GIFTS>>(
    'app/studentUpgradeGift/status',
  )
  private mStudentUpgradeGiftsStatus = false
  private gameMode = ''
  private inGround = false
  /** What a lesson has won, and the child hasn't heard of yet. */
  private untold: LessonPrizes | undefined

  constructor(
    wallet: Wallet,
    private readonly task: CTASK,
    private readonly achievement: achievement,
  ) {
    super(wallet)
  }

  // Puzzles of the old sudoku match

  readonly setSudu = () => this.puzzles.setSudu()
  readonly getSudoFun = (size: E_PK_TYPE, number?: number) => this.puzzles.getSudoFun(size, number)

  // News

  /** Asks what is new about some subjects, and hands it to those who show it. What wasn't asked for counts as none. */
  async unReadMessage(subject: readonly MessageSubject[]): Promise<ParamRespProto<Unread | null>> {
    const answer = await ask.park<Unread | null>(UNREAD, { type: 1, subject })
    const news = answer.respData
    if (!news) return answer
    this.task.setmUureadCount(news.task?.length ?? 0)
    if (news.achievement) {
      this.achievement.sortMessages(listOf(news.achievement))
      news.achievement = this.achievement.getmAchievementMessageData()
    } else this.achievement.setmAchievementMessageData([])
    this.achievement.setmAchievementBadgeData(listOf(news.achievementBadge))
    this.achievement.setmAchimentRewardMessage(listOf(news.achievementLevelUp))
    this.setNewPKWeekReward(listOf(news.gamePkWeeklyRanking))
    return answer
  }

  /** The child has seen a message, or without an id all of its subject. */
  reqReadMessage = (message_id: number | null, subject: MessageSubject) =>
    ask.park('/app/message/readMessage', { message_id, subject })

  async reqPKReward(subject: MessageSubject) {
    const answer = await ask.park<WeekReward[]>(UNREAD, { type: 1, subject })
    this.setNewPKWeekReward(answer.respData)
    return answer
  }
  getNewPKWeekReward = () => this.newPKRewardData
  setNewPKWeekReward(rewards: WeekReward[]) {
    this.newPKRewardData = rewards
  }

  /** Asks what the last lesson won: the home announces it, or the next pop-up has its turn. */
  async reqTicketsStatus() {
    const isWanted = newWish()
    const asking = ask.park<LessonPrizes | null>(REQ_ITEMS_AFTER_CLASS, {})
    const prizes = this.untold ?? (await asking.catch(() => undefined))?.respData
    this.untold = undefined
    const bus = EventNotice.instance()
    if (prizes?.ticket || prizes?.fragment) {
      if (isWanted()) return bus.Emit(EVENT_UPDATE_TICKETS, prizes)
      // The child has left the home meanwhile. It hears of them there.
      this.untold = prizes
      PopManage.instance().push(POP_EVENT.Ticket, POP_PRIORITY.Ticket)
    } else bus.Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }

  /** The older way: only whether there are new tickets. */
  async reqTicketsStatusOld() {
    const answer = await ask.park('app/message/checkTicket', {}).catch(() => undefined)
    if (answer?.respData === true) EventNotice.instance().Emit(EVENT_UPDATE_TICKETS, true)
    else if (answer) log('无门票')
  }

  // Gifts for a finished stage

  /** Asks whether there are any. It never fails: without an answer there are none. */
  async studentUpgradeStatus(): Promise<unknown> {
    const { UNRECEIVED, RECEIVED } = E_STUDENT_UPGRADE_GIFTS
    try {
      const answer = await this.gifts.ask()
      const { rurire, parent } = answer.respData ?? {}
      this.mStudentUpgradeGiftsStatus = rurire === UNRECEIVED || (rurire === RECEIVED && parent === UNRECEIVED)
      return answer
    } catch (error) {
      this.mStudentUpgradeGiftsStatus = false
      return error
    }
  }
  getmStudentUpgradeGiftsStatus = () => this.mStudentUpgradeGiftsStatus
  getmStudentUpgradeGiftsData = () => this.gifts.data
  getStudentUpgradeGifts = () =>
    claim(
      () => ask.park('app/studentUpgradeGift/get'),
      async () => (await this.gifts.ask()).respData?.rurire === E_STUDENT_UPGRADE_GIFTS.RECEIVED,
    )

  // Marks that the server keeps

  /** Reads a mark, an `E_FLAG`; `respData` is anything but empty, 0 or false if it was set. */
  getMarkFlag(name: string, subject: string): Promise<ParamRespProto<unknown>> {
    return ask.park('/app/settings/flag', { name, subject })
  }

  /** Sets a mark for good. */
  setMarkFlag(name: string, value: unknown, subject: string): Promise<ParamRespProto<unknown>> {
    return ask.park('/app/settings/markFlag', { name, value, subject })
  }

  // Where the child is

  /** In the playground. */
  getInGround = () => this.inGround
  setInGround(inGround: boolean) {
    this.inGround = inGround
  }

  /** The question of the calculation arena that shows. */
  getGameMode = () => this.gameMode
  setGameMode(gameMode: string) {
    this.gameMode = gameMode
  }
}
