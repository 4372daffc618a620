import { E_COURSE_STATUS, E_DAILY_TIME, E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { omission } from '../../core/tools/texts'
import { timeOf } from '../homepage/make_up'
import { MYCLASS_CARD, MyClassConst, type ViewKind } from './MyClassConst'
import type { MyClassRecord } from './records'

/** What a button of a card does; some tell only how it stands. */
export enum MYCLASS_CARD_ACTION {
  GO_LIVE_COURSE = 1,
  GO_REVIEW = 2,
  GO_DETAIL = 3,
  GO_PLAYBACK = 4,
  GO_AI_LESSON = 5,
  GO_SUBJECT_EVALUA = 6,
  GO_SUBJECT_EVALUA_REPORT = 7,
  GO_STAGE_EVALUA = 9,
  GO_STAGE_EVALUA_REPORT = 10,
  /** Books what makes up for a missed lesson, or says that it was booked. */
  BOOK = 11,
  BOOKED = 12,
}

/** Orange is what to do now, blue what can be done again, grey what isn't open yet. */
interface CardButton {
  text: string
  colour: 'orange' | 'blue' | 'grey'
  action?: MYCLASS_CARD_ACTION
}

/** What a card shows of a record. */
export interface CardFace {
  title: string
  desc: string
  /** Lessons have a wide picture, all else a square one. */
  isWide: boolean
  cover?: string
  /** The picture that says how a lesson stands. */
  badge?: string
  /** One, or two side by side. */
  buttons: CardButton[]
}

const { LIVE, CAMP, SUBJECT, STAGE } = MYCLASS_CARD
const { WAITTING, COURSING, OVER } = E_COURSE_STATUS
const { DATED, OPEN, COURSED, WAITTING_DATE } = E_MISSED_COURSE_STATUS
const Act = MYCLASS_CARD_ACTION

/** So many Latin letters fit on a card; a Chinese one takes the room of two. */
const LONGEST = 14
const WATCHABLE = 3
const SOON: CardButton = { text: '即将开始', colour: 'grey' }

export function faceOf(record: MyClassRecord, view: ViewKind): CardFace {
  if (view === MyClassConst.TYPE_MISSION) return missed(record)
  if (view === MyClassConst.TYPE_TEST) return trial(record)
  const { myclasstype, chapterName, name, startTime, courseName, coverUrl, gameUrl } = record
  const cover = coverUrl || gameUrl
  if (myclasstype === LIVE) {
    const buttons = liveButtons(record)
    return { title: chapterName ?? '', desc: dayOf(record), isWide: true, cover, badge: badgeOf(record), buttons }
  }
  const rest = { title: name ?? '', isWide: false, cover }
  if (myclasstype === CAMP) return { ...rest, desc: CTimeTool.ownTime(startTime), buttons: [campButton(record)] }
  if (myclasstype === SUBJECT) return { ...rest, desc: courseName ?? '', buttons: [subjectButton(record)] }
  if (myclasstype === STAGE) return { ...rest, desc: courseName ?? '', buttons: [stageButton(record)] }
  return { ...rest, desc: '', buttons: [] }
}

function missed({ chapterName, startTime = '', coverUrl, missedLessonStatus }: MyClassRecord): CardFace {
  const actions: Partial<Record<number, MYCLASS_CARD_ACTION>> = {
    [WAITTING_DATE]: Act.BOOK,
    [DATED]: Act.BOOKED,
    [OPEN]: Act.GO_AI_LESSON,
    [COURSED]: Act.GO_AI_LESSON,
  }
  const texts: Partial<Record<number, string>> = { [OPEN]: '学习AI课', [COURSED]: '再学一次' }
  const state = missedLessonStatus ?? -1
  const colour = state === COURSED ? 'blue' : 'orange'
  return {
    title: omission(chapterName ?? '', LONGEST),
    desc: `缺课时间${timeOf(startTime)}`,
    isWide: true,
    cover: coverUrl ?? undefined,
    buttons: [{ text: texts[state] ?? '预约补课', colour, action: actions[state] }],
  }
}

const trial = (record: MyClassRecord): CardFace => ({
  title: omission(record.chapterName ?? '', LONGEST),
  desc: CTimeTool.ownTime(record.startTime),
  isWide: true,
  buttons: liveButtons(record),
})

function liveButtons({ status, reviewStatus, recordStatus, missedLessonStatus }: MyClassRecord): CardButton[] {
  const one = (text: string, action: MYCLASS_CARD_ACTION): CardButton[] => [{ text, action, colour: 'orange' }]
  if (status === WAITTING) return one('前往上课', Act.GO_LIVE_COURSE)
  if (reviewStatus === 0 && recordStatus === WATCHABLE)
    return [
      { text: '内容巩固', colour: 'blue', action: Act.GO_REVIEW },
      { text: '课堂回放', colour: 'blue', action: Act.GO_PLAYBACK },
    ]
  if (reviewStatus === 0) return one('内容巩固', Act.GO_REVIEW)
  if (missedLessonStatus === OPEN) return one('AI补课', Act.GO_AI_LESSON)
  if (recordStatus === WATCHABLE) return one('课程回放', Act.GO_PLAYBACK)
  return one('课程详情', Act.GO_DETAIL)
}

function campButton({ reviewStatus }: MyClassRecord): CardButton {
  if (reviewStatus === 0) return { text: '内容巩固', colour: 'orange', action: Act.GO_REVIEW }
  return reviewStatus === 1 ? { text: '再次巩固', colour: 'blue', action: Act.GO_REVIEW } : SOON
}

function subjectButton({ reviewStatus }: MyClassRecord): CardButton {
  if (reviewStatus === 0) return { text: '开始测评', colour: 'orange', action: Act.GO_SUBJECT_EVALUA }
  return reviewStatus === 1 ? { text: '查看报告', colour: 'blue', action: Act.GO_SUBJECT_EVALUA_REPORT } : SOON
}

function stageButton({ status }: MyClassRecord): CardButton {
  if (status === 1) return { text: '开始测评', colour: 'orange', action: Act.GO_STAGE_EVALUA }
  return status === 2 ? { text: '查看报告', colour: 'blue', action: Act.GO_STAGE_EVALUA_REPORT } : SOON
}

/** How far a lesson is counts for more than whether the child was there. */
function badgeOf({ status, checkStatus }: MyClassRecord): CardFace['badge'] {
  if (status === WAITTING) return MyClassConst.ICON_CHECK_WAIT
  if (status === OVER) return MyClassConst.ICON_CHECK_OVER
  if (status === COURSING) return MyClassConst.ICON_CHECK_DOING
  if (checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE) return MyClassConst.ICON_CHECK_SICK
  return checkStatus === E_DAILY_TIME.CUT_CLASSES ? MyClassConst.ICON_CHECK_MISS : undefined
}

/** "2021-06-25 周五 19:00"; abroad it may be another day of the week than the server's. */
function dayOf({ startTime, startTimeWeek }: MyClassRecord): string {
  const own = CTimeTool.ownTime(startTime).trim()
  if (!own || !startTimeWeek) return own
  const [day, time = ''] = own.split(/\s+/)
  const week = startTime?.includes(day) ? startTimeWeek : new CTimeTool(own).getWeekDayString()
  return `${day} ${week} ${time}`.trim()
}
