import { E_EN_CARD_TYPE, EN_CARD } from '../../common/lessons/english'
import { warn } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'
import { E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import { recordsIn } from '../live_lesson/course_centre'
import { CEnReqProto } from './CEnReqProto'
import type { CardRecord, EnglishLesson, LessonFilter, LessonPage } from './records'

/** The cards of the English home, and the child's lessons as far as they were asked for. Pages hear when one came. */
export class CEnCardData {
  private mCardList: CardRecord[] = []
  private mPageCourseList: EnglishLesson[][] = []
  private paging: Omit<LessonPage, 'list'> = { page: 0, pageTotal: 0, pageSize: 0 }
  /** Number of the latest choice of lessons: what comes for an older one is dropped. */
  private choice = 0
  /** The home's cards didn't come. */
  isCardListLost = false
  /** The latest page of lessons didn't come. */
  isCourseListLost = false

  /** Loads the home's cards. The host hears of the next lesson, unless it needn't. `isNews`: nobody waits for them. */
  async reqEnCardList(sendMsg = true, isNews = false) {
    const { list, currentTimestamp, prepareTime } = await CEnReqProto.reqCard(isNews)
    this.isCardListLost = !Array.isArray(list)
    if (this.isCardListLost) warn('接口/api_index.php/stellan/course/cardList卡片数据为空，请检查接口')
    this.mCardList = recordsIn(list)
    terrok.sendMessageSyn({ messageName: EN_CARD.FLUSH_CARD_LIST, data: this.mCardList })
    if (!sendMsg) return
    const courseData = this.mCardList.findLast(({ type }) => type === E_EN_CARD_TYPE.COURSE)
    const data = { currentTimestamp, prepareTime, courseData }
    terrok.sendMessageSyn({ messageName: EN_CARD.CARD_SUCCESS_TIME, subjectType: E_SUBJECT_TYPE.ENGLISH, data })
  }

  getEnCardList(): CardRecord[] {
    return this.mCardList
  }

  /** Loads a page of the child's lessons; `isDeleteData` for another choice, so that the pages of before go. */
  async reqEnCourseList(filter: LessonFilter, isDeleteData = false) {
    const choice = isDeleteData ? ++this.choice : this.choice
    const { list, page, pageTotal, pageSize } = await CEnReqProto.reqCourseList({ ...filter })
    if (choice !== this.choice) return
    this.isCourseListLost = !Array.isArray(list)
    if (this.isCourseListLost) warn('接口/api_index.php/stellan/course/courseList卡片数据为空，请检查接口')
    if (isDeleteData) this.mPageCourseList = []
    if (page !== undefined) this.mPageCourseList[page] = recordsIn(list)
    this.paging = { page, pageTotal, pageSize }
    terrok.sendMessageSyn({ messageName: EN_CARD.FLUSH_COURSE_LIST, data: undefined })
  }

  /** All lessons that are here, in the order of their pages. */
  getEnCourseList(): EnglishLesson[] {
    return eachOnce(this.mPageCourseList.flat())
  }

  getEnCoursePageTotal() {
    return this.paging
  }

  /** Loads a page of a topic's lessons and hands it on. */
  async reqStellanTopicList(level: number, unit: number, page: number) {
    const answer = await CEnReqProto.reqStellanTopicDetailList(level, unit, page)
    if (!answer.list) warn('接口list/special卡片数据为空，请检查接口')
    // A page that has closed may have asked for another topic.
    const data = { ...answer, list: recordsIn(answer.list), level, unit }
    terrok.sendMessageSyn({ messageName: EN_CARD.FLUSH_TOPIC_DETAIL_LIST, data })
  }
}

/** A lesson that was added between two pages moves another one onto both of them. */
export const eachOnce = (lessons: readonly EnglishLesson[]): EnglishLesson[] => {
  const seen = new Set<unknown>()
  return lessons.filter(({ courseId }) => courseId === undefined || (!seen.has(courseId) && seen.add(courseId)))
}
