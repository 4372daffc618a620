import { clock } from '../../clock/clock'
import { studentApi } from '../../common/student_api'
import { ONE_DAY_TICK, ONE_HOUR_TICK, ONE_MINITE_TICK } from '../../common/time'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import type { ServerReply } from '../../terrok/request/envelope'
import { orSeen } from '../claim'
import { fetchProto } from '../fetchProto'
import { loading } from '../loading'
import { openPage } from '../open_page'
import { newWish } from '../while_here'

/** `submitStatus` of a child. */
export enum E_BIG_LIVE_SIGN_TYPE {
  NO_SIGN = 0,
  IS_SIGN = 1,
  IS_END = 2,
}

/** What a step of the sign-up came to. */
export enum E_BIG_LIVE_SIGN_POPUP_TYPE {
  SIGN_IN_SUCC = 1,
  CHANGE_CLASS_INFO = 2,
  CLASS_TIME_INSUFFICIENT = 3,
  PLEASE_CHOICE_STARTCLASS_TIME = 4,
  PLEASE_CHOICE_STARTCLASS_CLASS = 5,
  CLASSES_BEGIN_REGISTRATION_CLOSED = 6,
  ZAN_WU_KECHENG = 7,
}

/** `applyStatus` of a time. */
export enum SLOT {
  FREE = 0,
  MINE = 1,
  FULL = 2,
  CONFLICT = 3,
}

export interface Slot {
  id: number
  /** "19:00-20:00" */
  format: string
  applyStatus?: SLOT
}

export interface BigLive {
  activeId?: number | string
  chapterName?: string
  chapterNumberId?: unknown
  gradeIndex?: number
  gradeLabel?: string
  submitStatus?: E_BIG_LIVE_SIGN_TYPE
  cover?: string
  /** Lessons that it costs. */
  expend?: number
  /** Days, of which only the first is offered; `label` is its time in seconds. The lesson goes on the day after. */
  dateList?: { label: number; option?: Slot[] | null }[] | null
}

/** Tells what came of a step. */
export const openBigLiveTips = (kind: E_BIG_LIVE_SIGN_POPUP_TYPE, data?: string) =>
  openPage('big_live_tixing_tips', [kind, data])

/** The lesson that is offered now, for a grade or for the child's own. */
export function reqBigLive(gradeIndex?: number): Promise<ServerReply<BigLive | null>> {
  const body = gradeIndex === undefined ? {} : { gradeIndex: `${gradeIndex}` }
  return fetchProto[studentApi.pullBigLiveDetail](body, { force: true })
}

/** Fails with the service's words if the time can't be had, and gives `false` as long as nobody knows. */
export function signUp(dateId: number, activeId: number | string | undefined): Promise<boolean> {
  const body = { dateId: `${dateId}`, activeId: `${activeId}` }
  const asking = fetchProto[studentApi.submitBigLive](body, { force: true })
  return orSeen(asking, async () => (await reqBigLive()).data?.submitStatus === E_BIG_LIVE_SIGN_TYPE.IS_SIGN)
}

/** Gives the time up again; fails and answers as `signUp` does. */
export function cancelSignUp(startTime: number, activeId: number | string): Promise<boolean> {
  const body = { startTime: `${startTime}`, activeId: `${activeId}` }
  const asking = fetchProto[studentApi.cancelBigLive](body, { force: true })
  return orSeen(asking, async () => {
    const { data } = await reqBigLive()
    if (!data) throw new Error('没有直播课信息')
    return data.submitStatus !== E_BIG_LIVE_SIGN_TYPE.IS_SIGN
  })
}

/** Leads to the sign-up, or says that there is no lesson. */
export async function openBigLive() {
  try {
    const isWanted = newWish()
    const answer = await loading(reqBigLive())
    if (!isWanted()) return
    if (answer.data) await openPage('big_live_sign', { data: answer })
    else await openBigLiveTips(E_BIG_LIVE_SIGN_POPUP_TYPE.ZAN_WU_KECHENG)
  } catch (error) {
    warn(error)
    onShowTips('出错了，稍后再试吧')
  }
}

const DAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** "3月5日（周四）19:00-20:00", for the first day of a lesson or `later` days after it. */
export function lessonDay(seconds: number, format: string, later = 0): string {
  const { day, time } = slotOn(seconds, format, later)
  return `${day.getMonth() + 1}月${day.getDate()}日（${DAYS[day.getDay()]}）${time}`
}

/** When a slot is, by the family's own clock: the day begins at `seconds`, and its hours are counted, in Beijing. */
export function slotOn(seconds: number, format: string, later = 0): { day: Date; time: string } {
  const begins = seconds * 1000 || clock.now()
  const at = (hours = 0, minutes = 0) =>
    new Date(begins + later * ONE_DAY_TICK + hours * ONE_HOUR_TICK + minutes * ONE_MINITE_TICK)
  const times = [...format.matchAll(/(\d\d):(\d\d)/g)].map(([, hours, minutes]) => at(Number(hours), Number(minutes)))
  const rest = [...times]
  const time = format.replace(/\d\d:\d\d/g, () => new CTimeTool(rest.shift()).getTimeString())
  return { day: times[0] ?? at(), time }
}
