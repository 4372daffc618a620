import type { ServerReply } from '../../terrok/request/envelope'

/** The day's cards. */
export interface HomeCards {
  /** In which the child has lessons; an `E_SUBJECT_TYPE` each. */
  subjects: { subject: number }[]
  cardList: HomeCard[]
}

/** One card of the class tab. */
export interface HomeCard<Data = unknown> {
  /** An `E_HOME_CARD_TYPE`; it says what the data is. */
  cardType: number
  cardData?: Data | null
  /** The strip opens with this card in its middle. */
  isCenter?: boolean
}

/** A live lesson, as its card has it. The host's lesson pages get the whole record. */
export interface Lesson {
  /** 0 while it has no date. */
  liveId: number
  /** An `E_COURSE_STATUS`: how far it is. */
  liveStatus: number
  /** An `E_DAILY_TIME`: whether the child was there. */
  checkStatus: number
  /** `E_COMPLETE_STATUS` each: what belongs to the lesson, and how far the child got; -1 isn't offered. */
  previewStatus: number
  onlineWorkStatus: number
  littleTeacherStatus: number
  aiCourseStatus: number
  /** An `E_MISSED_COURSE_STATUS`: what makes up for a missed lesson. */
  missedLessonStatus: number
  /** `limitTime` is the deadline in seconds, 0 for none. */
  littleTeacher?: { limitTime?: number; teacherVideoStatus?: number } | null
  /** An `E_SUBJECT_TYPE`. */
  subject: number
  /** "2021-03-05 18:00", in the server's zone. */
  startTime?: string | null
  /** 1 a lesson, 2 a free one. */
  courseType: number
  chapterName?: string | null
  tips?: string | null
  knowledgePoint?: string | null
  imgUrl?: string | null
  /** Stars won. */
  score?: number | null
  /** Names its set-up, which is asked for and then kept in `courseConfig`. */
  gameUrl?: string
  courseConfig?: unknown
  courseCategory?: number | string
  courseStep?: number | string
  catePid?: number
  cateSid?: number
  cnId?: number
  onlineWorkId?: number
  courseResourceId?: number
  remedialTeachChapterId?: number
  liveStudentId?: number
  liveCnListId?: number
}

/** An activity that is announced on some pages. */
export interface ActivityPop {
  /** No announcement is shown twice. */
  id: number
  actId: number
  endTime: number | string
  title?: string
  /** Whether to announce it; if not, only the home's icon leads to it. */
  showStatus?: number | boolean
  imgUrl?: string
  /** 1 is square, others are long. */
  type?: number
  /** HTML below the picture. */
  text?: string
  btn?: { title?: string } | null
  /** The home's icon for it. */
  indexIconPath?: string
  /** An `E_ACTIVITY_RUN_TYPE`: what it leads to, with the fields for each. */
  openType?: number | string
  /** An `E_PAGE_TYPE`. */
  openValue?: number | string
  openUrl?: string
  /** The link wants to lie. */
  horizonalShow?: number | boolean
  appletAppid?: string
  appletPath?: string
  appletType?: number | string
}

/** A notice about a purchase; `noticeStatus` 0 is unread, `expireTime` are seconds. */
export interface PurchaseNotice {
  id?: number
  title?: string
  content?: string
  /** Address of its picture. */
  logo?: string
  /** Both in seconds. */
  pushTime?: number
  expireTime: number
  /** 0: not read yet. */
  noticeStatus?: number | null
  payLink?: string
}

/** The next live lesson among the child's tasks. The host's reminder gets the whole record. */
export interface LiveTask {
  /** An `E_COURSE_STATUS`. */
  status: number
  /** An `E_DAILY_TIME`. */
  checkStatus: number
  /** "2021-03-05 18:00", in the server's zone. */
  startTime: string
  liveId: number
  catePid: number
  cateSid: number
  cnId: number
}

export interface Tasks {
  liveTask?: LiveTask | null
}

export type TaskAnswer = ServerReply<Tasks | null>

/** Whether the child has an account of the English course: then `userId` is above 0. */
export interface EnglishUser {
  userId?: number
  token?: string
  leadsEnable?: number
}

/** What the bubble over the English entrance says; `type` is an `E_BUBBLE_TYPE`. */
export interface EnglishBubble {
  type?: number
  desc?: string
  /** The lesson that it is about. */
  data?: unknown
  currentTimestamp?: number
  prepareTime?: number
}

export interface ProgramBubble {
  requireRemind?: boolean
  remindContent?: string
}

/** How far a new child is before its first lesson. */
export interface ClassPrepare {
  deviceTestStatus?: number
  gradeEva?: { status?: number } | null
}

export interface SubjectOptions {
  list?: { subject: number }[] | null
}

/** The evaluation of the child's grade. Its guide reads the rest. */
export interface GradeEvaluation {
  /** An evaluation, with its status; empty if there is none. */
  evaInfo?: { status?: number; name?: string; catePid?: number } | null
  isFinished?: unknown
  /** The parents have said which grade it is. */
  isSetGrade?: unknown
  /** Names by their keys. */
  gradeList?: Record<string, string>
  /** What the guide tells and says aloud. */
  remind?: {
    parentNote?: string
    parentContent?: string
    parentVoiceUrl?: string
    rangeNote?: string
    complyContent?: string
    complyVoiceUrl?: string
  }
}
