import { mustList } from '../answers'
import { ask } from '../ask'

/** A short course about one topic. */
export interface TopicCourse {
  znName?: string
  categoryName?: string
  /** How many lessons it has. */
  classCount?: number
  /** "Level3" and so on. */
  recommendLevel?: string[] | null
  level: number
  unit: number
  coursewareSpStatus?: {
    /** How the child stands to it, see `TOPIC_STATE`. */
    specialSpType?: number
    /** 1: its lessons can be seen. */
    courseRecord?: number
  }
}

export interface TopicCategory {
  categoryId: number
  categoryName: string
  categorySpecial?: TopicCourse[] | null
}

export enum TOPIC_STATE {
  BOOKED = 1,
  OPEN = 2,
  /** It is for another level. */
  OTHER_LEVEL = 3,
  DONE = 4,
  /** It can't be booked any more. */
  OVER = 5,
}

/** What the button of a course says, and so what it does. */
export const E_TOPIC_COURSE_TYPE = {
  LOOK_COURSE: '查看课程',
  GO_PRE: '去约课',
  TEACHER_CONTACT: '联系老师',
  THE_END: '已结束',
} as const

export type TopicAction = (typeof E_TOPIC_COURSE_TYPE)[keyof typeof E_TOPIC_COURSE_TYPE]

const { BOOKED, OPEN, OTHER_LEVEL, DONE, OVER } = TOPIC_STATE
const { LOOK_COURSE, GO_PRE, TEACHER_CONTACT, THE_END } = E_TOPIC_COURSE_TYPE

/** What a child can do with a course; nothing with one whose lessons can't be seen yet. */
export function actionOf({ coursewareSpStatus }: TopicCourse): TopicAction | undefined {
  const { specialSpType, courseRecord } = coursewareSpStatus ?? {}
  if (courseRecord === 1 && (specialSpType === BOOKED || specialSpType === DONE)) return LOOK_COURSE
  if (specialSpType === OPEN) return GO_PRE
  if (specialSpType === OTHER_LEVEL) return TEACHER_CONTACT
  return specialSpType === OVER ? THE_END : undefined
}

const path = (name: string) => `/api_index.php/stellan/index/get/yosemite/mar/voly/${name}`

/** All categories; the one that is asked for comes with its courses. */
export const askCategories = async (categoryId: number): Promise<TopicCategory[]> =>
  mustList((await ask.lessons<TopicCategory[] | null>(path('special/category'), { categoryId })).respData)

/** The courses that the child has booked. */
export const askMyTopics = async (): Promise<TopicCourse[] | null> =>
  (await ask.lessons<TopicCourse[] | null>(path('special/my'), {})).respData

/**
 * Address of the code with which parents book a course; none if the child has no lessons left. That changes with each
 * purchase, so a kept answer won't do.
 */
export const askBookingCode = async ({ level, unit }: TopicCourse): Promise<string | undefined> =>
  (await ask.lessons<{ qrcode?: string } | null>(path('special/click/status'), { level, unit })).respData?.qrcode

/** Address of a page about topic courses. */
export async function askTopicIntroduction(): Promise<string | undefined> {
  type Triggers = { intensive?: { specialDesc: string } } | null
  return (await ask.lessons<Triggers>(path('triggers'), {}, { mayBeKept: true })).respData?.intensive?.specialDesc
}
