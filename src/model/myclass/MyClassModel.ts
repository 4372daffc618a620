import { E_COURSE_TYPE } from '../../common/lessons/cards'
import { error, warn } from '../../core/tools/log'
import { ask } from '../ask'
import { describe } from '../home/HomeTools'
import { recordsIn } from '../live_lesson/course_centre'
import { loading } from '../loading'
import { MYCLASS_CARD, MyClassConst } from './MyClassConst'
import { MyclassData } from './MyclassData'
import type { CategoryList, CourseList, MyClassCoursePage, MyClassRecord, SignCount, Subject } from './records'

/** What a child that has no lessons yet can read, and whether it can book one. */
interface Introduction {
  courseContent: { type: number; id: number }[]
  reserveCard: { data?: object | null }
}

/** Asks for the child's own lessons. Nothing here is answered from what was kept. */
export class MyClassModel {
  private static one: MyClassModel | undefined

  static get ins(): MyClassModel {
    return (MyClassModel.one ??= new MyClassModel())
  }

  /** The child's courses. Fails as the request does. */
  async requestCategoryList(): Promise<CategoryList> {
    try {
      return (await loading(ask.lessons<CategoryList | null>(MyClassConst.NET_CATEGORY_LIST))).respData ?? {}
    } catch (failure) {
      this.errHandler(failure)
      throw failure
    }
  }

  /** The next lessons of a unit, with all that came before. */
  async requestCourseList(catePid: number, grade: number | undefined, subjectId: number, page = 1, limit = 10) {
    const body = { catePid, grade, subjectId, page, limit }
    const { turn } = MyclassData.ins
    try {
      const { respData } = await loading(ask.lessons<CourseList | null>(MyClassConst.NET_COURSE_LIST, body))
      if (!respData || Array.isArray(respData)) {
        error('h5/mycalss_model route_student/course/getCourseList 卡片列表为空!')
        throw new Error('卡片列表为空')
      }
      const all = this.concatCourseCardList(subjectId, respData, page)
      // What comes after the child has turned to something else isn't kept for that.
      if (turn === MyclassData.ins.turn) MyclassData.ins.setSubjectData(subjectId, all)
      return all
    } catch (failure) {
      this.errHandler(failure)
      throw failure
    }
  }

  /** The units of a course. Like the next two it has nothing to say when the request fails. */
  requestSubjectList(catePid: number, grade?: number): Promise<Subject[] | undefined> {
    return this.listOf(MyClassConst.NET_SUBJECT_LISTL, { catePid, grade })
  }

  /** How often the child was there. */
  requestSignStatusData(catePid: number, grade?: number): Promise<SignCount[] | undefined> {
    return this.listOf(MyClassConst.NET_CHECK_STATUS_DATA, { catePid, grade })
  }

  /** Lessons with these words in their names. */
  requestSearchLesson(keyword: string, catePid?: number, grade?: number): Promise<MyClassRecord[] | undefined> {
    return this.listOf(MyClassConst.NET_SEARCH_LESSON, { keyword, catePid, grade })
  }

  /** Lessons that were missed; `missedLessonStatus` 1 still waits to be made up for, 2 was. */
  requestMyMissLesson(subjectType: number, typeCatePid: number, missedLessonStatus: number) {
    const body = { subjectType, typeCatePid, missedLessonStatus }
    return this.listOf<MyClassRecord>(MyClassConst.NET_MISS_LESSON_DATA, body)
  }

  requestTestLesson(courseType = E_COURSE_TYPE.NORMAL): Promise<MyClassRecord[] | undefined> {
    return this.listOf(MyClassConst.NET_TEST_LESSON_DATA, { courseType })
  }

  /** What a child without lessons is shown: the number of a text, and the lesson that it can book. */
  async requestNewReserveCard(): Promise<{ id?: number; card: object | null } | undefined> {
    try {
      const { respData } = await loading(ask.lessons<Introduction>(MyClassConst.NET_GET_RESERVE_CARD))
      const id = this.findReserveCardId(respData.courseContent)
      if (id === undefined) warn('没有课程介绍')
      return { id, card: respData.reserveCard.data ?? null }
    } catch (failure) {
      this.errHandler(failure)
      return undefined
    }
  }

  findReserveCardId(courseContent: Introduction['courseContent']): number | undefined {
    return courseContent.find(({ type }) => type === 1)?.id
  }

  /** Adds a page of the service to what of its unit is here; each lesson is there once, however often it came. */
  concatCourseCardList(unionId: number, data: CourseList, page = 1): MyClassCoursePage {
    const before = MyclassData.ins.getSubjectData(unionId)
    const [block] = recordsIn(data.list)
    const lessons = recordsIn(block?.liveList).filter(({ courseType }) => courseType !== E_COURSE_TYPE.TRY)
    const records = [
      ...marked(lessons, MYCLASS_CARD.LIVE),
      ...marked(data.camp, MYCLASS_CARD.CAMP),
      ...marked(data.subjectList, MYCLASS_CARD.SUBJECT),
      ...marked(data.stage, MYCLASS_CARD.STAGE),
    ]
    // Copied with its gaps: pages may be missing
    const pages = (before?.pages ?? []).slice()
    const isLatest = page >= pages.length - 1
    pages[page] = records
    const { studyStatus, subjectDesc, subjectId, subjectName } = block ?? {}
    return {
      // An earlier page that comes again says nothing about the end.
      isEndPage: isLatest ? isEnd(data) : !!before?.isEndPage,
      info: before ? before.info : block && { unionId, studyStatus, subjectDesc, subjectId, subjectName },
      list: pages.flat(),
      pages,
    }
  }

  private errHandler(failure: unknown) {
    warn(`我的课程-网络报错:${describe(failure)}`)
  }

  /** A list, whether the answer is one or has one; nothing if it didn't come. */
  private async listOf<T extends object>(path: string, body: object): Promise<T[] | undefined> {
    try {
      const { respData } = await loading(ask.lessons<T[] | { list?: T[] | null } | null>(path, body))
      return recordsIn(Array.isArray(respData) ? respData : respData?.list)
    } catch (failure) {
      this.errHandler(failure)
      return undefined
    }
  }
}

const marked = (records: MyClassRecord[] | undefined, myclasstype: MYCLASS_CARD) =>
  recordsIn(records).map((record) => ({ ...record, myclasstype }))

function isEnd({ page, limit }: CourseList): boolean {
  if (!page || (limit !== undefined && page.total <= limit)) return true
  return !(page.page < Math.ceil(page.total / page.limit))
}
