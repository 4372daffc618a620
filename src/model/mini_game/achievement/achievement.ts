import { ACHIEVEMENT_TYPE } from '../../../common/playground/playground'
import { atMost } from '../../../core/tools/at_most'
import { debug } from '../../../core/tools/log'
import { Ahead } from '../../ahead'
import { listOf, mustTell } from '../../answers'
import { ask } from '../../ask'
import type { MedalUser } from './medals'

/** Something that the child reached and hasn't been shown yet. */
export interface AchievementMessage {
  id: number
  message?: { event?: string; achievementId?: number; [more: string]: unknown } | null
}

const UNREAD = '/app/message/unreadMessageList'
const READ = '/app/message/readMessage'
/** The child has finished a stage of the course. */
const NEW_STAGE = 'course.upgrade'
/** Ms for which the medals wait to hear which of them are new. */
const NEWS = 3000

/** Medals, and what of them is new. */
export class achievement {
  private list: unknown[] = []
  private user: MedalUser | undefined
  private item: unknown[] = []
  private messages: AchievementMessage[] = []
  private stages: AchievementMessage[] = []
  private badges: AchievementMessage[] = []
  private levels: AchievementMessage[] | undefined
  /** What the hall of medals asks for itself. */
  private readonly first = new Ahead({
    user: () => ask.park<MedalUser>('/app/achievement/getUserLevel', {}),
    pack: () => ask.lessons('/route_student/upgrade/packInfo'),
  })

  /** Asks for the medals of a kind; `only_user` 1 for those that the child has. */
  async reqAchievementListData(type: ACHIEVEMENT_TYPE, only_user?: 0 | 1) {
    const body = { type, ...(only_user !== undefined && { only_user }) }
    const answer = await ask.park<unknown[] | null>('/app/achievement/index', body)
    const { respData } = answer
    // No medals at all may come as nothing, but not as something else.
    if (respData !== null && !Array.isArray(respData)) throw new Error('勋章没有列表')
    this.list = listOf(respData)
    return answer
  }
  getmAchievementListData = () => this.list

  /** Asks for what the hall of medals shows first: all of them, and if that is known, which ones are new. */
  reqHall = () =>
    Promise.all([
      this.reqAchievementListData(ACHIEVEMENT_TYPE.ALL),
      atMost(NEWS, this.reqAchievementBadge().catch(debug)),
    ])

  /** Asks for the rest of it, which the hall shows as soon as it is here. */
  askAhead = () => this.first.ask('user', 'pack')

  /** Asks for the child's level. */
  async reqAchievementUserData() {
    const answer = await this.first.take('user')
    this.user = mustTell(answer.respData, 'level')
    return answer
  }
  getmAchievementUserData = () => this.user

  /** Asks for one medal. Each has a level at least. */
  async reqAchievementItemData(achievement_id: number) {
    const answer = await ask.park<unknown[]>('/app/achievement/achievementMedal', { achievement_id })
    this.item = listOf(answer.respData)
    if (!this.item.length) throw new Error('没有这枚勋章')
    return answer
  }
  getmAchievementItemData = () => this.item

  // What is new

  /** Asks what the child has reached; finished stages are kept apart. */
  async reqUnreadCount() {
    const answer = await ask.park<AchievementMessage[] | null>(UNREAD, { type: 1, subject: 'achievement' })
    this.sortMessages(listOf(answer.respData))
    return answer
  }

  /** Takes what the child has reached, and keeps finished stages apart. */
  sortMessages(messages: readonly AchievementMessage[]) {
    const isStage = ({ message }: AchievementMessage) => `${message?.event ?? ''}`.includes(NEW_STAGE)
    this.stages = messages.filter(isStage)
    this.messages = messages.filter((message) => !isStage(message))
  }

  getmAchievementMessageData = () => this.messages
  setmAchievementMessageData(messages: AchievementMessage[]) {
    this.messages = messages
  }
  getmStudentUpgradeAchievementMessageData = () => this.stages
  setmStudentUpgradeAchievementMessageData(messages: AchievementMessage[]) {
    this.stages = messages
  }

  /** Asks which levels the child has reached. */
  async reqAchievementReward() {
    const answer = await ask.park<AchievementMessage[]>(UNREAD, { type: 1, subject: 'achievement_level_up' })
    this.levels = listOf(answer.respData)
    return answer
  }
  getmAchimentRewardMessage = () => this.levels
  setmAchimentRewardMessage(messages: AchievementMessage[]) {
    this.levels = messages
  }

  /** Asks which medals are new. */
  async reqAchievementBadge() {
    const answer = await ask.park<AchievementMessage[] | null>(UNREAD, { type: 1, subject: 'achievement_badge' })
    this.badges = listOf(answer.respData)
    return answer
  }
  getmAchievementBadgeData = () => this.badges
  setmAchievementBadgeData(messages: AchievementMessage[]) {
    this.badges = messages
  }

  /** The child has seen one message of a subject. */
  reqReadMessage = (message_id: number, subject: string) => ask.park(READ, { message_id, subject })
  /** The child has seen several messages, whatever they are about. */
  reqReadMessageNew = (message_id: readonly number[]) => ask.park(READ, { message_id })

  /** The medals that messages are about. */
  getNewUserMedieIDArr(messages: readonly AchievementMessage[]): number[] {
    return messages.flatMap(({ message }) => message?.achievementId || [])
  }
  getAchievementIsNew = (medals: readonly number[], medal: number): boolean => medals.includes(medal)

  /** The messages that say that a medal is new; null if none is. */
  getAchievementID(medal: number): number[] | null {
    if (!this.badges.length) return null
    return this.badges.filter(({ message }) => message?.achievementId === medal).map(({ id }) => id)
  }

  /** Forgets these messages about new medals, and takes their ids out of the list. */
  deleteBadgeData(ids: number[]) {
    this.badges = this.badges.filter(({ id, message }) => {
      const place = message?.achievementId ? ids.indexOf(id) : -1
      if (place < 0) return true
      ids.splice(place, 1)
      return false
    })
  }

  /** Asks what the child gets for a finished stage. */
  reqStudentUpgradeData2021() {
    return this.first.take('pack')
  }
}
