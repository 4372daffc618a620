import { ECHECK_STATUS, ECOUNT_DOWNTIME, ELIVE_STATU, EVALUATE_DAY } from '../../common/lessons/lessons'
import { E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { E_PAY_STATUS } from '../../common/student'
import { ONE_DAY_TICK } from '../../common/time'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { getNowTime } from '../../core/tools/now'
import { analysisHtmlToText } from '../../core/tools/texts'
import type { LessonDetail } from './detail_record'

/** What the step of the class itself says; what a tap on it does depends on that. */
export const E_DETAIL_TEXT = {
  CLASS_INTO: '进入课堂',
  CLASS_LEAVE: '你已请假',
  CLASS_COMPLETE: '完成上课',
  CLASS_TRUANCY: '你已旷课',
  YYBK: '预约补课',
  AI: '学习AI课',
  AI_COMPLETE: '补课完成',
} as const
export type ClassText = (typeof E_DETAIL_TEXT)[keyof typeof E_DETAIL_TEXT]

const playback = (n: number) => `pages/main_ui/new_detail/img_playback_${n}.png`
/** The button of the recording. */
export const E_DETAIL_PLAYBACK = {
  UN_RECORD: playback(0),
  IN_SYNTHESIS: playback(1),
  COMPLETE: playback(2),
  FAIL: playback(3),
  EXPIRED: playback(4),
} as const

const { SIGN_IN, LEAVE, TRUANCY, UNDE } = ECHECK_STATUS
const { FINISH, CANCEL } = ELIVE_STATU
const { WAITTING_DATE, DATED, OPEN, COURSED, LOST } = E_MISSED_COURSE_STATUS

/** The class is over, and the child was there or not. */
const ATTENDED: Record<number, ClassText> = {
  [SIGN_IN]: E_DETAIL_TEXT.CLASS_COMPLETE,
  [TRUANCY]: E_DETAIL_TEXT.CLASS_TRUANCY,
}
/** The class is over, and the child was on leave. */
const MADE_UP: Record<number, ClassText> = {
  [WAITTING_DATE]: E_DETAIL_TEXT.YYBK,
  [DATED]: E_DETAIL_TEXT.AI,
  [OPEN]: E_DETAIL_TEXT.AI,
  [COURSED]: E_DETAIL_TEXT.AI_COMPLETE,
  [LOST]: E_DETAIL_TEXT.CLASS_LEAVE,
}
/** `playback.data.status` from which on the recording can be watched. */
const READY = 4

/** What the record of a lesson means for the page that shows it. */
export abstract class DetailStates {
  /** The record that is shown. */
  abstract readonly detail: LessonDetail | undefined

  /** "2021-05-01  周六上午  09:30" */
  getFromtTime(): string {
    const { startTime } = this.live
    if (!startTime || Number.isNaN(this.untilStart())) return ''
    const time = CTimeTool.createTimeFromLocalTime(startTime)
    const day = `${time.getWeekDayString()}${time.getTimeIntervalString()}`
    return [time.getYearDateString(), day, time.getTimeString()].join('  ')
  }

  /** The text of a few paragraphs, one a line. */
  htmlToString(html: string): string {
    return html.split('</p>').map(analysisHtmlToText).join('\n')
  }

  /** The classroom is open, or was: from a quarter of an hour before the start. */
  isUnlockClass(): boolean {
    return this.untilStart() < ECOUNT_DOWNTIME && this.live.liveStatus !== CANCEL
  }

  isClassEnd(): boolean {
    const { liveStatus } = this.live
    return liveStatus === FINISH || (liveStatus === CANCEL && this.detail?.checkStatus === LEAVE)
  }

  /** The child had the lesson, or what makes up for it. */
  isClassComplete(): boolean {
    const { checkStatus } = this.detail ?? {}
    return checkStatus === SIGN_IN || (checkStatus === LEAVE && this.makeUp === COURSED)
  }

  /** Whoever can still make up for the lesson has nothing to review yet. */
  isSupportReview(): boolean {
    return this.detail?.checkStatus !== LEAVE || this.makeUp === LOST
  }

  isShowEvaluate(): boolean {
    const wasThere = this.live.liveStatus === FINISH && this.detail?.checkStatus === SIGN_IN
    const pays = CPlayerInfo.instance().getPlayerInfo().payStatus === E_PAY_STATUS.PAYED
    return wasThere && this.getOffDay() < EVALUATE_DAY && pays
  }

  getClassText(): ClassText {
    const { checkStatus = UNDE } = this.detail ?? {}
    const { CLASS_INTO, CLASS_LEAVE } = E_DETAIL_TEXT
    if (!this.isClassEnd()) return checkStatus === LEAVE ? CLASS_LEAVE : CLASS_INTO
    return (checkStatus === LEAVE ? MADE_UP[this.makeUp ?? -1] : ATTENDED[checkStatus]) ?? CLASS_INTO
  }

  /** The picture of the recording's button; empty if there is none. */
  getPlayBackSkin(): string {
    const { playback, checkStatus } = this.detail ?? {}
    const wasExpected = [UNDE, SIGN_IN, TRUANCY].includes(checkStatus ?? -1)
    if (this.live.liveStatus !== FINISH || !playback || !wasExpected) return ''
    const { status = 0, expire } = playback.data ?? {}
    const { UN_RECORD, IN_SYNTHESIS, FAIL, EXPIRED, COMPLETE } = E_DETAIL_PLAYBACK
    if (!status) return UN_RECORD
    if (status < 0) return FAIL
    if (status < READY) return IN_SYNTHESIS
    if (status > READY) return ''
    return expire && this.getOffDay() > expire ? EXPIRED : COMPLETE
  }

  /** Days between now and the start. Once the lesson has begun, every begun day counts. */
  getOffDay(): number {
    return Math.abs(Math.floor(this.untilStart() / ONE_DAY_TICK))
  }

  /** Ms until the lesson starts, less than 0 afterwards; no number without a date. */
  untilStart(): number {
    const { startTime } = this.live
    return startTime ? CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime() - getNowTime().getTime() : NaN
  }

  private get live() {
    return this.detail?.liveInfo ?? {}
  }

  private get makeUp() {
    return this.detail?.remedial?.missedLessonStatus
  }
}
