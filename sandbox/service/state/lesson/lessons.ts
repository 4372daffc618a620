/*
 * Derives a child's lessons from a day's plan and the clock: nothing stores whether a lesson
 * waits, runs or is over. `dayOf` hands out the kept day, refilled when it is too old, and
 * `lessonsOf` passes its plans through `lessonOf`. `plannedFor` gives out the kept plan itself, so
 * what a caller writes there shows at the next reading. `lessonOf` takes plans from elsewhere too,
 * provided that `at` counts from the `begun` passed with it.
 */
import {
  E_COMPLETE_STATUS,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../../src/common/lessons/subjects'
import type { Lesson } from '../../../../src/model/home/home_records'
import { type Child, kept } from '../../family'

const { No_DISPLAY, NOT_COMPLETE, COMPLETED } = E_COMPLETE_STATUS
const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const LENGTH = 45 * MINUTE
/** After that the child has another day, with lessons about to begin. */
const DAY = 3 * HOUR

/** What the child did for a lesson besides being there. */
export type Step = 'previewStatus' | 'onlineWorkStatus' | 'littleTeacherStatus' | 'aiCourseStatus'

/**
 * Once one of these is set, `lessonOf` calls the lesson over, whatever the clock says.
 */
export type Attendance = 'present' | 'absent' | 'leave'

export interface Planned {
  /**
   * A lesson with 0 can't be the next one: `nextLesson` passes over it.
   */
  liveId: number
  /** Minutes after the day's beginning; none while the lesson has no date. */
  at?: number
  name: string
  picture: string
  about: [tips: string, knowledgePoint: string]
  subject: E_SUBJECT_TYPE
  courseType?: number
  attendance?: Attendance
  /**
   * Steps left out get the defaults of `lessonOf`: not displayed, or not complete for
   * `aiCourseStatus`.
   */
  steps: Partial<Record<Step, E_COMPLETE_STATUS>>
  /** What makes up for it was booked. */
  booked?: boolean
  category?: number
  /** Its grade, from 1 on. */
  grade?: number
}

interface Day {
  /** In ms. */
  begun: number
  /**
   * Must be in the order of `at`: `lessonsOf` doesn't sort, and `nextLesson` takes the first that
   * waits.
   */
  lessons: Planned[]
}

const done = { previewStatus: COMPLETED, onlineWorkStatus: NOT_COMPLETE, littleTeacherStatus: NOT_COMPLETE }
const ahead = { previewStatus: NOT_COMPLETE, onlineWorkStatus: NOT_COMPLETE, littleTeacherStatus: NOT_COMPLETE }

/** One lesson in each state that a card can show. */
const girl: Planned[] = [
  {
    liveId: 2001,
    at: -26 * 60,
    name: '图形的认知',
    picture: 'shapes',
    about: ['认识圆形、方形和三角形', '观察与分类'],
    subject: MATHEMATICS,
    attendance: 'present',
    steps: done,
  },
  {
    liveId: 2002,
    at: -4 * 60,
    name: '小小邮递员',
    picture: 'letters',
    about: ['按地址把信送到家', '方位与顺序'],
    subject: MATHEMATICS,
    attendance: 'leave',
    steps: { ...ahead, previewStatus: COMPLETED },
  },
  {
    liveId: 2003,
    at: -10,
    name: '数字捉迷藏',
    picture: 'numbers',
    about: ['找出藏起来的数字朋友', '10 以内的数'],
    subject: MATHEMATICS,
    steps: { ...ahead, previewStatus: COMPLETED },
  },
  {
    liveId: 2004,
    at: 13,
    name: '动物园的路线',
    picture: 'zoo',
    about: ['帮小猴子找到最短的路', '空间与推理'],
    subject: MATHEMATICS,
    steps: ahead,
  },
  {
    liveId: 2005,
    at: 120,
    name: '会说话的小熊',
    picture: 'bear',
    about: ['用完整的句子讲故事', '表达与想象'],
    subject: CHINESE,
    steps: { ...ahead, previewStatus: COMPLETED },
  },
  {
    liveId: 2006,
    at: 26 * 60,
    name: '彩虹小火车',
    picture: 'train',
    about: ['用颜色给车厢排队', '色彩与规律'],
    subject: ART,
    steps: { ...ahead, littleTeacherStatus: No_DISPLAY },
  },
  {
    liveId: 0,
    at: 4 * 24 * 60,
    name: '天平的秘密',
    picture: 'scales',
    about: ['谁更重？让天平告诉你', '比较与等量'],
    subject: MATHEMATICS,
    steps: ahead,
  },
]

const boy: Planned[] = [
  {
    liveId: 3001,
    at: 40,
    name: '乘法小火箭',
    picture: 'rocket',
    about: ['用乘法让火箭升空', '表内乘法'],
    subject: MATHEMATICS,
    steps: ahead,
  },
  {
    liveId: 3002,
    at: 28 * 60,
    name: '侦探与线索',
    picture: 'detective',
    about: ['根据线索找出答案', '逻辑推理'],
    subject: MATHEMATICS,
    steps: { ...ahead, littleTeacherStatus: No_DISPLAY },
  },
]

const plans: Record<number, Planned[]> = { 1001: girl, 1002: boy }

/**
 * The copy keeps notes out of the constants above, which serve later days and other families too.
 * An id without a plan gets an empty day.
 */
const newDay = ({ record }: Child): Day => ({
  begun: Math.floor(Date.now() / MINUTE) * MINUTE,
  lessons: structuredClone(plans[record.id] ?? []),
})

const stored = kept('day', newDay)

function dayOf(child: Child): Day {
  const day = stored(child)
  // `Object.assign` renews the very object that `stored` gave, and what was noted in its old
  // lessons is gone. At exactly three hours the old day still holds.
  return Date.now() - day.begun > DAY ? Object.assign(day, newDay(child)) : day
}

/** The child's lessons as they stand now, the earliest first. */
export function lessonsOf(child: Child): Lesson[] {
  const { begun, lessons } = dayOf(child)
  return lessons.map((planned) => lessonOf(planned, begun))
}

/** The next lesson that hasn't begun. */
export const nextLesson = (child: Child) =>
  lessonsOf(child).find(({ liveId, liveStatus }) => liveId && liveStatus === E_COURSE_STATUS.WAITTING)

/** The plan of one of the day's lessons, to note something in. */
export const plannedFor = (child: Child, liveId: number) => dayOf(child).lessons.find((each) => each.liveId === liveId)

/** What the child did after a lesson, besides its steps. */
export type Seen = 'summary' | 'review' | 'song' | 'opinion'
/**
 * By `liveId`. It is kept apart from the day, so a new day doesn't clear it.
 */
export const seen = kept('seen', (): Partial<Record<number, Seen[]>> => ({}))

export function lessonOf(
  { liveId, at = 0, name, picture, about, subject, category = 36, grade = 1, ...planned }: Planned,
  begun: number,
): Lesson {
  // A lesson without `at` gets the day's beginning as its start.
  const start = begun + at * MINUTE
  const now = Date.now()
  // Attendance comes first, so a visit ends a lesson early. Otherwise a lesson with `at` 13 runs
  // from minute 13 and is over from minute 58 on.
  const isOver = !!planned.attendance || now >= start + LENGTH
  // An unmarked lesson counts as missed once its time is up; before that it has no attendance,
  // which gives `NOT_SIGN`.
  const attendance = planned.attendance ?? (isOver ? 'absent' : undefined)
  const [tips, knowledgePoint] = about
  // The order matters: the defaults stand before `...planned.steps`, so that noted steps replace
  // them. In `missedLessonStatus` a completed `aiCourseStatus` outweighs `booked`. `limitTime` is
  // in seconds, three days after the start, whereas `start` is in ms.
  return {
    liveId,
    liveStatus: isOver ? E_COURSE_STATUS.OVER : now >= start ? E_COURSE_STATUS.COURSING : E_COURSE_STATUS.WAITTING,
    checkStatus: attendance ? CHECKS[attendance] : E_DAILY_TIME.NOT_SIGN,
    previewStatus: No_DISPLAY,
    onlineWorkStatus: No_DISPLAY,
    littleTeacherStatus: No_DISPLAY,
    aiCourseStatus: NOT_COMPLETE,
    ...planned.steps,
    missedLessonStatus:
      planned.steps.aiCourseStatus === COMPLETED
        ? E_MISSED_COURSE_STATUS.COURSED
        : planned.booked
          ? E_MISSED_COURSE_STATUS.OPEN
          : E_MISSED_COURSE_STATUS.WAITTING_DATE,
    littleTeacher: { limitTime: Math.floor((start + 3 * 24 * HOUR) / 1000), teacherVideoStatus: 0 },
    subject,
    startTime: serverTime(start),
    courseType: planned.courseType ?? 1,
    chapterName: name,
    tips,
    knowledgePoint,
    imgUrl: `/pictures/lessons/${picture}.png`,
    score: attendance === 'present' ? 5 : 0,
    gameUrl: `chapter-${picture}`,
    courseCategory: category,
    courseStep: grade,
    catePid: category,
    cateSid: 361,
    cnId: liveId + 5000,
    onlineWorkId: liveId + 6000,
    courseResourceId: liveId + 7000,
    remedialTeachChapterId: liveId + 8000,
    liveStudentId: liveId + 9000,
    liveCnListId: liveId + 10_000,
  }
}

/**
 * `lessonOf` stands above this and reads it when called; a call while the module is still loading
 * would fail.
 */
const CHECKS = {
  present: E_DAILY_TIME.SIGN,
  absent: E_DAILY_TIME.CUT_CLASSES,
  leave: E_DAILY_TIME.ASK_FOR_LEAVE,
} as const

/** "2021-03-05 18:00": the service's clocks run eight hours ahead of UTC. */
export const serverTime = (ms: number) => new Date(ms + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')
