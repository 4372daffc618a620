/*
 * Holds the details of a holiday activity and the child's video in it, and turns them into texts,
 * ranks and pictures to show. The setters replace what is stored; nothing is requested from a
 * server here. Until `setDetail` has run, the award lists and the remaining time come back empty.
 * Whether the activity is over depends on two sources: the status from `doors` and the stored end
 * time.
 */
import { E_ACTIVE_STATUS, E_GROUP_TYPE } from '../../common/playground/playground'
import { ONE_HOUR_TICK } from '../../common/time'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { log } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { terrok } from '../../terrok/terrok'
import type { CRedDoc } from './CRedDoc'

/** Whether a child's video takes part. */
export enum E_AUDIT_STATUS {
  NOT_JOIN = 0,
  PASSED = 1,
  REJECT = 2,
  CHECK_PENDING = 3,
}

interface ActivityDetail {
  /** On the server's clocks: 2021-12-24 18:00. */
  endTime: string
  rule?: string
  allAward?: unknown[]
  oneAward?: unknown[]
  twoAward?: unknown[]
}

interface ActivityVideo {
  likeNum?: number
  allRank?: number | string
  groupRank?: number | string
  status?: E_AUDIT_STATUS
}

const NO_RANK = '未上榜'
const POSTER = 'game_res/activity_christmas/son_img/poster.png'

/** A holiday's activity: what can be won, and how the child's video does. */
export class CActivityInfo {
  private detail: ActivityDetail | undefined
  private end: Date | undefined
  private video: ActivityVideo | undefined
  private poster = POSTER
  private url: string | undefined

  constructor(private readonly doors: Pick<CRedDoc, 'getActiveInfo'>) {}

  setDetail(detail: ActivityDetail) {
    this.detail = detail
    this.end = new CTimeTool().getTimeFromLocalTime(detail.endTime)
  }
  getDetail = () => this.detail
  getRule = () => this.detail?.rule

  /** What can be won in a group. */
  getList(type: E_GROUP_TYPE): unknown[] {
    const { allAward, oneAward, twoAward } = this.detail ?? {}
    // A type other than `ONE` or `TWO` gets `allAward`, and a missing list becomes an empty one.
    return (type === E_GROUP_TYPE.ONE ? oneAward : type === E_GROUP_TYPE.TWO ? twoAward : allAward) ?? []
  }

  /** "1天1小时", and only the hours on the last day. */
  getRemainTime(): string {
    if (!this.end) return ''
    const ms = new CTimeTool().getTimeDistance(this.end)
    log(ms)
    // Begun hours are dropped and a negative distance counts as 0. So 25.5 hours give "1天1小时",
    // while exactly 24 still give "24小时".
    const hours = Math.max(0, Math.floor(ms / ONE_HOUR_TICK))
    return hours > 24 ? `${Math.floor(hours / 24)}天${hours % 24}小时` : `${hours}小时`
  }
  getEndTimeDate = (): Date => this.end ?? getNowTime()

  getIsActiveEnd(): boolean {
    // The status wins even if the end time is later or unknown.
    if (this.doors.getActiveInfo() === E_ACTIVE_STATUS.END) return true
    return !!this.end && this.end.getTime() <= getNowTime().getTime()
  }

  /** Takes the child's video. */
  setMyVideo(video: ActivityVideo) {
    const { likeNum = 0, allRank, groupRank } = video
    // The spread comes first so that the defaults replace it. With `||`, a rank of 0 or an empty
    // one also reads as `NO_RANK`.
    this.video = { ...video, likeNum, allRank: allRank || NO_RANK, groupRank: groupRank || NO_RANK }
  }
  getMyVideo = () => this.video
  getIsJoin = (): boolean => this.video?.status === E_AUDIT_STATUS.PASSED

  /** The cup of the first three. */
  getRankImgUrl(): string | null {
    // The comparison is strict: the number 2 gets a cup, the text "2" gets none.
    const cup = [1, 2, 3].find((rank) => rank === this.video?.allRank)
    return cup ? `game_res/activity_christmas/son_img/icon_jiangbei${cup}.png` : null
  }

  setMyPoster({ poster }: { poster: string }) {
    this.poster = poster
  }
  getMyPoster = (): string => this.poster

  setActivityUrl({ path }: { path: string }) {
    this.url = path
  }
  getActivityUrl = () => this.url

  /** Has the host save a picture on the device. */
  saveImg(url: string) {
    terrok.sendMessageSyn({ messageName: 'action_save_LocalPicture', data: { key: 'url', value: url } })
  }
}
