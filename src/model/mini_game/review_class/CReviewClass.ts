import { isEmptyObject, loadProto } from '../../../common/convert'
import { EVENT_EXPLORE_DETAIL, EVENT_EXPLORE_DETAIL_RIGHT, EVENT_EXPLORE_LIST } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { error, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { ServerReply } from '../../../terrok/request/envelope'
import { isRefused, mustTell } from '../../answers'
import { ask, type Manner } from '../../ask'
import { Report } from '../../Report'
import { boxOf, countStars, type Prize, type RewardBox, type RewardInfo } from './reward_box'

const PATH = 'api_index.php/index/review'

/** One finished review in the child's diary. */
export interface Exploration {
  titleId: number
  subName: string
  subId: number
}

/** How a review went. Its page reads the answers one by one. */
export interface ReviewDetail {
  title?: string | null
  getScore?: number | null
  /** Per cent of the other children. */
  aheadRate?: number | null
  timeLong?: number | null
  evaInfo?: { evaId?: number } | null
  reviewInfo?: Record<string, unknown> | null
  reviewType?: number | null
  answerList?: unknown[] | null
}

/** Review lessons: what the child explored in them, how it went, and what it won. */
export class CReviewClass {
  private exploreList: Exploration[] = []
  private exploreDetail: ServerReply<ReviewDetail> | null = null
  /** Number of the latest question about a review. */
  private asked = 0
  private rewardBox: RewardBox | null = null
  /** The topic that it is of. */
  private boxTopic = 0

  /** `takeStars` is told the child's new number of stars when a box was opened. */
  constructor(private readonly takeStars: (stars: number) => void) {}

  /** Asks for the child's diary; `getExplore` has it then. */
  async reqExplore() {
    this.exploreList = []
    const reqData = { userId: CPlayerInfo.instance().getUserId(), limit: 10_000 }
    const { list } = (await review<{ list?: ReviewEntry[] } | null>('ReviewList', reqData)) ?? {}
    if (!list) return
    this.exploreList = list.map(({ userReviewLogId, subjectName, subjectId }) => ({
      titleId: userReviewLogId,
      subName: subjectName,
      subId: subjectId,
    }))
    EventNotice.instance().Emit(EVENT_EXPLORE_LIST)
  }

  getExplore = (): readonly Exploration[] => this.exploreList

  /** Asks how a review went; `getExpDetail` has it then, unless another one was asked for meanwhile. */
  async reqExpDetail(titleId: number): Promise<ServerReply<ReviewDetail>> {
    const turn = ++this.asked
    const { protoData } = await logged(
      ask.lessons<ReviewDetail>(`${PATH}/getReviewDetailV2`, { userReviewLogId: titleId }),
    )
    const detail = loadProto(protoData)
    if (!detail) throw new Error('没有复习详情')
    if (turn !== this.asked) return detail
    this.exploreDetail = detail
    EventNotice.instance().Emit(EVENT_EXPLORE_DETAIL)
    return detail
  }

  getExpDetail = (): ReviewDetail | undefined => this.exploreDetail?.data

  /** Asks how a review from before there were scores went, and whether it has an evaluation. */
  async reqExpDetailOld(titleId: number): Promise<ReviewDetail> {
    const detail = await review<ReviewDetail | null>('getReviewDetail', { userReviewLogId: titleId }).catch(
      (reason) => {
        onShowTips(FAILED)
        throw reason
      },
    )
    if (!detail) throw new Error(FAILED)
    return detail
  }

  /** Asks for the box of a topic; `getRawedBox` has it then. */
  async reqExpDetRight(subjectId: number): Promise<RewardBox> {
    const info = await askBox(subjectId)
    if (!info) {
      onShowTips(FAILED)
      throw new Error('err')
    }
    const box = (this.rewardBox = boxOf(info))
    this.boxTopic = subjectId
    EventNotice.instance().Emit(EVENT_EXPLORE_DETAIL_RIGHT)
    return box
  }

  getRawedBox = () => this.rewardBox

  /** One thing of what is known about a box: 1 its id, 2 whether its stars wait, 3 how many, 4 all that is in it. */
  getIsBe({ userReward }: RewardInfo, what: number): unknown {
    const { id, status, rewards } = userReward ?? {}
    const answers = [undefined, id || 0, this.getRatioBoo(status), this.getXingNum(rewards), rewards ?? []]
    return answers[what]
  }

  /** Whether the stars of a box still wait; 1 stands for taken. */
  getRatioBoo = (status?: number) => status !== 1

  getXingNum = (rewards?: readonly Prize[] | null) => countStars(rewards)

  /** Tells how the child liked a review. */
  async reqExpAssess(titleId: number, learning: number, play: number) {
    const reqData = { userId: CPlayerInfo.instance().getUserId(), subjectId: titleId, learning, play }
    await review('setFeedBack', reqData, { mayBeKept: true })
    log('评价成功++++++++++++++++++++++++++++++++')
  }

  /**
   * Takes the stars out of a box. Tells whether they are the child's now; a server that can't be reached is asked again
   * later.
   */
  async reqGetBao(id: number): Promise<boolean> {
    const topic = this.boxTopic
    const taking = new Report(
      (isQuiet) => ask.park<{ currStar: number }>('app/adventure/getReward', { user_reward_id: id }, { isQuiet }),
      async () => !this.getRatioBoo((await askBox(topic))?.userReward?.status),
    )
    const take = async () => {
      const answer = await taking.send()
      if (answer) this.takeStars(answer.respData.currStar)
    }
    try {
      await take()
      return true
    } catch (reason) {
      log('日记宝箱奖励领取失败')
      if (!isRefused(reason)) taking.sendLater().then((isTaken) => (isTaken ? take() : undefined))
      return false
    }
  }
}

/** The lessons that can be reviewed, in the general camp and in the winter's. */
export async function reqNewReviewList() {
  type Lists = { generalList?: unknown[] | null; winterList?: unknown[] | null }
  const { respData } = await logged(ask.lessons<Lists>('/api_index.php/index/review/adventureListV2', {}))
  return mustTell(respData, 'generalList', 'winterList')
}

interface ReviewEntry {
  userReviewLogId: number
  subjectName: string
  subjectId: number
}

const FAILED = '出错了'

async function askBox(textbook_id: number): Promise<RewardInfo | null> {
  return (await logged(ask.park<RewardInfo | null>('app/Adventure/rewardInfo', { textbook_id }))).respData
}

async function review<T>(operation: string, ...how: [body: object, manner?: Manner]): Promise<T | null> {
  const { respData } = await logged(ask.lessons<T>(`${PATH}/${operation}`, ...how))
  return isEmptyObject(respData) ? null : respData
}

/** Its caller may drop the error, so it is written down here. */
function logged<T>(asking: Promise<T>): Promise<T> {
  asking.catch(error)
  return asking
}
