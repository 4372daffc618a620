/*
 * Builds the course center and the lists of special lessons from the lessons a child has. The
 * center filters the lessons of one category, cuts out a page, and groups that page into series of
 * eight. The series then get a review or a topic as their follow-up. Series numbers come from the
 * unfiltered category list, so they and the ids made from them stay the same whatever filter or
 * page is asked for.
 */
import { E_COURSE_TYPE } from '../../../src/common/lessons/cards'
import { E_COURSE_STATUS } from '../../../src/common/lessons/states'
import type { Lesson } from '../../../src/model/home/home_records'
import type { Child } from '../family'
import { type Ask, ok, routes } from '../route'
import { evaluationState } from '../state/check_and_evaluate'
import { recordOf } from '../state/lesson/course_records'
import { allLessonsOf } from '../state/lesson/school'

/** Lessons that one answer has. */
const PAGE = 50
/** Lessons of one series. */
const SERIES = 8
/**
 * NORMAL lessons fill the course center; the other three kinds are served by the newcourselist
 * route.
 */
const { NORMAL, TRY, ENGLISH, PAREANTS } = E_COURSE_TYPE
const publicConfig = { version: 1, domain: '/service/main' }

/**
 * Only catePid is required. A grade, year or month that is absent or 0 doesn't filter, and page
 * counts from 1.
 */
interface Filter {
  catePid: number
  page?: number
  grade?: number
  year?: number
  month?: number
  keyword?: string
}

/**
 * The year and month are cut out of the text by position, which needs a start like "2030-04-09
 * 10:00:00": characters 0 to 3 are the year, 5 and 6 the month. Callers must have dropped lessons
 * without a startTime.
 */
const yearOf = ({ startTime }: Lesson) => Number(startTime!.slice(0, 4))
const monthOf = ({ startTime }: Lesson) => Number(startTime!.slice(5, 7))

/** What follows the lessons of a series: a review, and then a topic to explore. */
function afterSeries(child: Child, lessons: Lesson[], number: number) {
  // The start is written without a zone, so +08:00 is added before parsing; otherwise the result
  // would depend on the machine's own zone. Dividing by 1000 makes seconds of the milliseconds.
  const courseList = lessons.map((lesson) => ({
    liveId: lesson.liveId,
    remedialTeachChapterId: lesson.remedialTeachChapterId,
    coverUrl: lesson.imgUrl,
    checkStatus: lesson.checkStatus,
    missedLessonStatus: lesson.missedLessonStatus,
    chapterName: lesson.chapterName,
    startTime: Date.parse(`${lesson.startTime!.replace(' ', 'T')}+08:00`) / 1000,
  }))
  // The topic unlocks when each lesson of the series is over; a single unfinished one keeps it
  // locked.
  const isOpen = lessons.every(({ liveStatus }) => liveStatus === E_COURSE_STATUS.OVER)
  // Series 3 has subject id 7003 and its topic has evaId 7503. centreOf builds the same 7000 +
  // number for its list, so the two must change together.
  const subjectId = 7000 + number
  const about = { cnId: lessons.map(({ cnId }) => cnId), courseList, courseCategory: 36, courseStep: 1 }
  const name = `第${number}单元`
  return {
    camp: {
      ...about,
      subjectId,
      subjectName: name,
      chapterName: name,
      mapImg: '/pictures/camps/trail.png',
      getScore: 12,
      cardType: number % 2 ? 2 : 3,
      reviewStatus: number % 3 ? 1 : 0,
      finishCount: 1,
      userReviewLogId: 81,
    },
    topic: {
      ...about,
      evaId: subjectId + 500,
      name: `${name}探索`,
      code: 'chapter-evaluation',
      catePid: 36,
      cateSid: 361,
      courseName: lessons[0].chapterName,
      unLockStatus: isOpen ? 1 : 0,
      status: evaluationState(child, subjectId + 500),
    },
  }
}

/**
 * Pages are counted from the end of the found lessons, while the order inside a page stays as it
 * was. With 60 found, page 1 is slice(10, 60) and page 2 is slice(0, 10). For page 3 both bounds
 * are held at 0, which gives an empty page; without that, negative bounds would count from the end
 * again.
 */
function centreOf(child: Child, { catePid, page = 1, grade, year, month, keyword = '' }: Filter) {
  const all = allLessonsOf(child).filter(
    (each) => each.catePid === catePid && each.courseType === NORMAL && each.startTime,
  )
  // Kept apart from the full list, because the series numbers, years and stage below are taken
  // from all lessons of the category.
  const found = all.filter(
    (each) =>
      (!grade || each.courseStep === grade) &&
      (!year || yearOf(each) === year) &&
      (!month || monthOf(each) === month) &&
      each.chapterName!.includes(keyword),
  )
  // The latest ones stand on the first page.
  const lessons = found.slice(Math.max(0, found.length - page * PAGE), Math.max(0, found.length - (page - 1) * PAGE))
  // A Map keeps the order of insertion, so the series follow the order of the page's lessons.
  const series = new Map<number, Lesson[]>()
  for (const lesson of lessons) {
    // The position in the full list decides the series: index 17 gives floor(17 / 8) + 1 = 3. A
    // position in the filtered list would change with each filter.
    const number = Math.floor(all.indexOf(lesson) / SERIES) + 1
    series.set(number, [...(series.get(number) ?? []), lesson])
  }
  // The follow-up gets the whole series out of the full list, even if the page or filter shows
  // just a part of it.
  const after = [...series].map(([number]) =>
    afterSeries(child, all.slice((number - 1) * SERIES, number * SERIES), number),
  )
  // The plain sort compares as text, which is also the right order for years of four digits.
  const years = [...new Set(all.map(yearOf))].sort()
  // Follow-ups alternate by their position on this page, not by series number: the first, third
  // and so on give a topic, those between them a camp. The stage hangs on the lesson at index 16,
  // so it appears once the category has more than two full series. Months go out as two digits, 4
  // as "04".
  return {
    list: [...series].map(([number, group]) => ({
      subjectId: 7000 + number,
      subjectName: `第${number}单元`,
      liveList: group.map((lesson) => recordOf(child, lesson)),
    })),
    camp: after.filter((_, i) => i % 2).map(({ camp }) => camp),
    subjectList: after.filter((_, i) => i % 2 === 0).map(({ topic }) => topic),
    chineseSubject: [],
    stage: all
      .slice(2 * SERIES, 2 * SERIES + 1)
      .map(({ cnId }) => ({ evaId: 7900, name: '第一阶段', cnId, step: 1, status: evaluationState(child, 7900) })),
    cateList: ['小班', '中班', '大班', '一年级'].map((name, i) => ({ name, grade: i + 1 })),
    yearList: years.map((each) => ({
      year: each,
      month: [...new Set(all.filter((lesson) => yearOf(lesson) === each).map(monthOf))].map((n) =>
        `${n}`.padStart(2, '0'),
      ),
    })),
    publicConfig,
  }
}

export default routes({
  'api_index.php/index/my/courseCenter': ({ child, body }: Ask<Filter>) => ok(centreOf(child, body)),
  /** Trial lessons with those for parents, or activities. */
  'api_index.php/index/my/newcourselist': ({ child, body }: Ask<{ courseType: number }>) => {
    // Asking for ENGLISH gives that kind alone; whatever else is asked for gives the trial and the
    // parents' lessons together.
    const kinds = body.courseType === ENGLISH ? [ENGLISH] : [TRY, PAREANTS]
    const list = allLessonsOf(child).filter(({ courseType }) => kinds.includes(courseType))
    return ok({ list: list.map((lesson) => recordOf(child, lesson)), publicConfig })
  },
  'api_index.php/student/live/getCourseTypeStatus': ({ child }) =>
    ok({
      englishStatus: allLessonsOf(child).some(({ courseType }) => courseType === ENGLISH) ? 1 : 0,
      chineseStatus: 0,
    }),
})
