import { REQ_COURSE_CENTER } from '../../common/request_paths'
import { studentApi } from '../../common/student_api'
import { EventNotice } from '../../core/event/EventNotice'
import { listOf } from '../answers'
import { DataPool } from './DataPool'

/** The service sends some ids as numbers and others as their text. */
type Id = number | string

/** A live lesson of the old home's list. Pages that read more of it say so themselves. */
export interface LiveRecord {
  liveId: Id
}

/** A topic that can be evaluated, with the lessons that must be over before. */
export interface TopicRecord {
  evaId: Id
  courseList?: readonly unknown[] | null
}

/** What follows a unit, on its card of the new home. Some of them have their evaluation's id only there. */
interface UnitRecord extends Partial<TopicRecord> {
  evaluation?: Partial<TopicRecord> | null
}

interface HomeAnswer {
  liveList?: LiveRecord[] | null
  subject?: TopicRecord[] | null
  cardList?: ({ cardData?: UnitRecord | null } | null)[] | null
}

interface CentreAnswer {
  subjectList?: TopicRecord[] | null
}

const HOME_KEY = studentApi.courseList

/** Lists of lessons that several pages read. Listen to `HOME` or `MY_COURSE` on the event bus to hear of newer ones. */
export class DataPoolEx {
  /** Bus: the home's lessons arrived. */
  static readonly HOME = `DP_${HOME_KEY}`
  /** Bus: the course centre's lessons arrived. */
  static readonly MY_COURSE = `DP_${REQ_COURSE_CENTER}`
  /** Where the home's lessons are kept. */
  static readonly HOME_KEY = HOME_KEY
  /** Where the course centre's lessons are kept. */
  static readonly MY_COURSE_KEY = REQ_COURSE_CENTER

  /** The event that tells of new data under a key. */
  static getkey(key: string): string {
    return `DP_${key}`
  }

  static set(key: string, data: unknown) {
    DataPool.instance().set(key, data)
    EventNotice.instance().Emit(DataPoolEx.getkey(key))
  }

  static get<T>(key: string): T | null {
    return DataPool.instance().get<T>(key)
  }

  // The home's lessons. The new home and the old one both store theirs: the new one has cards, only the old one lists.

  static getCourseListData(): HomeAnswer | null {
    return DataPoolEx.get<HomeAnswer>(HOME_KEY)
  }

  static getLiveDataArray(): LiveRecord[] | null {
    return DataPoolEx.getCourseListData()?.liveList ?? null
  }

  static getLiveDataByLiveId(liveId: Id): LiveRecord | null {
    return DataPoolEx.getLiveDataArray()?.find((live) => isSame(live.liveId, liveId)) ?? null
  }

  static getProEvaluateDataArray(): TopicRecord[] | null {
    return DataPoolEx.getCourseListData()?.subject ?? null
  }

  /** On either home. */
  static getProEvaluateDataByEvaId(evaId: Id): Partial<TopicRecord> | null {
    const { subject, cardList } = DataPoolEx.getCourseListData() ?? {}
    const topics = [...listOf(subject), ...listOf(cardList).map((card) => card?.cardData ?? {})]
    return topics.find((topic) => isSame(idOfTopic(topic), evaId)) ?? null
  }

  // The course centre's lessons

  static getMyCourseData(): CentreAnswer | null {
    return DataPoolEx.get<CentreAnswer>(REQ_COURSE_CENTER)
  }

  static getMyProEvaluateDataArray(): TopicRecord[] | null {
    return DataPoolEx.getMyCourseData()?.subjectList ?? null
  }

  static getMyProEvaluateDataByEvaId(evaId: Id): TopicRecord | null {
    return DataPoolEx.getMyProEvaluateDataArray()?.find((topic) => isSame(topic.evaId, evaId)) ?? null
  }
}

/** By which a topic is found again. */
export const idOfTopic = ({ evaId, evaluation }: UnitRecord): Id | undefined => evaId ?? evaluation?.evaId

const isSame = (a: Id | undefined, b: Id) => `${a}` === `${b}`
