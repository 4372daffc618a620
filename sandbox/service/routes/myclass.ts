/*
 * Answers the pages of a child's courses: which courses there are, their units, the lessons of a
 * unit and how many were attended or missed. Nearly everything starts from lessonsOf, which
 * narrows the child's lessons to a course and grade; unitsOf cuts that list into units, and cardOf
 * dresses each lesson for the page. Units aren't stored but cut anew for each request, so a unit
 * is found again only with the same course and grade.
 */
import { E_COURSE_TYPE } from '../../../src/common/lessons/cards'
import { E_COURSE_STATUS, E_DAILY_TIME } from '../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../src/common/lessons/subjects'
import type { Lesson } from '../../../src/model/home/home_records'
import type { Child } from '../family'
import { type Ask, ok, routes } from '../route'
import { evaluationState } from '../state/check_and_evaluate'
import { isMadeUp, missedOf, recordOf } from '../state/lesson/course_records'
import { allLessonsOf } from '../state/lesson/school'

const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE
const [MAIN, EXTENSION] = [1, 2]

/** A course's number, name, what it is about, its picture, subject and type. */
const COURSES = [
  [36, '数理思维', '边玩边想，从图形和数字里找规律', 'math', MATHEMATICS, MAIN],
  [183, '数独专题', '四宫到九宫，一步一步找答案', 'sudoku', MATHEMATICS, EXTENSION],
  [206, '运算专题', '凑十、进位，越算越快', 'sums', MATHEMATICS, EXTENSION],
  [462, '素质进阶', '准备好，我要上小学啦', 'school', MATHEMATICS, EXTENSION],
  [301, '口才表达', '大胆说，把故事讲给大家听', 'speech', CHINESE, MAIN],
  [401, '创意美术', '用颜色和形状说心里话', 'art', ART, MAIN],
] as const

const GRADES = ['小班', '中班', '大班', '一年级'].map((name, i) => ({ id: i + 1, name }))
const UNITS = ['找规律', '数一数', '比一比', '小侦探', '搭积木', '量一量']
/** Lessons of a unit. */
const UNIT = 24
/**
 * Sunday comes first because getUTCDay counts from it.
 */
const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

interface Wanted {
  catePid?: number
  grade?: number
}

/**
 * A missing or zero course or grade doesn't narrow the list. Lessons without a start time are left
 * out, which cardOf relies on when it slices that time.
 */
const lessonsOf = (child: Child, { catePid, grade }: Wanted): Lesson[] =>
  allLessonsOf(child).filter(
    (each) =>
      each.startTime &&
      each.courseType === E_COURSE_TYPE.NORMAL &&
      (!catePid || each.catePid === catePid) &&
      (!grade || each.courseStep === grade),
  )

/** The lessons of a grade, so many at a time. */
function unitsOf(child: Child, wanted: Wanted) {
  const lessons = lessonsOf(child, wanted)
  // Fifty lessons make three units, of 24, 24 and 2; no lessons make none.
  return Array.from({ length: Math.ceil(lessons.length / UNIT) }, (_, i) => {
    const own = lessons.slice(i * UNIT, (i + 1) * UNIT)
    const isOver = own.every(({ liveStatus }) => liveStatus === E_COURSE_STATUS.OVER)
    // The first unit of course 36 in grade 3 is 36301, or 36001 when no grade is asked for. The
    // course must be given, as the number is built on it.
    const id = wanted.catePid! * 1000 + (wanted.grade ?? 0) * 100 + i + 1
    const name = UNITS[i % UNITS.length]
    return { id, name, desc: `和老师一起${name}，学会${own.length}个小本领。`, studyStatus: isOver ? 2 : 1, own }
  })
}

const cardOf = (child: Child, lesson: Lesson) => ({
  ...recordOf(child, lesson),
  startTimeWeek: WEEKDAYS[new Date(`${lesson.startTime!.slice(0, 10)}T00:00Z`).getUTCDay()],
  recordStatus: lesson.liveStatus === E_COURSE_STATUS.OVER ? 3 : 0,
})

export default routes({
  'route_student/course/getCourseCategoryList': ({ child }) => {
    // Looks at all lessons, even those without a start time, so a listed course may still have no
    // units.
    const has = (course: number) => allLessonsOf(child).some(({ catePid }) => catePid === course)
    const list = COURSES.filter(([id]) => has(id)).map(([id, name, desc, picture, subjectType, type]) => ({
      id,
      name,
      desc,
      subjectType,
      type,
      gradeList: GRADES,
      coverUrl: `/pictures/courses/${picture}.png`,
    }))
    return ok({ list, missedLessonCount: missedOf(child).filter((lesson) => !isMadeUp(lesson)).length })
  },
  'route_student/course/getSubjectList': ({ child, body }: Ask<Wanted>) =>
    ok(unitsOf(child, body).map(({ own, ...unit }) => unit)),
  'route_student/course/getCourseList': ({
    child,
    body,
  }: Ask<Wanted & { subjectId: number; page: number; limit: number }>) => {
    const { subjectId, page, limit } = body
    const unit = unitsOf(child, body).find(({ id }) => id === subjectId)
    if (!unit) return ok([])
    const { own, id, name, desc, studyStatus } = unit
    // Pages count from 1. With 24 lessons and a limit of 10, page 3 is the last and holds four;
    // only then do the tests at the unit's end appear.
    const isLast = page * limit >= own.length
    const liveList = own.slice((page - 1) * limit, page * limit).map((lesson) => cardOf(child, lesson))
    // Shared by both tests. The stage test looks up its state under the unit's number plus 50,
    // such as 36351 for 36301, apart from that of the unit's own test.
    const evaluation = { evaId: id, coverUrl: '/pictures/courses/school.png', courseName: '看看学会了多少' }
    return ok({
      list: [{ subjectId: id, subjectName: name, subjectDesc: desc, studyStatus, liveList }],
      camp: [],
      // What a unit ends with
      subjectList: isLast ? [{ ...evaluation, name: `${name}测评`, reviewStatus: evaluationState(child, id) }] : [],
      stage: isLast ? [{ ...evaluation, name: '阶段测评', step: 1, status: evaluationState(child, id + 50) }] : [],
      page: { page, limit, total: own.length },
    })
  },
  'route_student/course/getCheckStatusData': ({ child, body }: Ask<Wanted>) => {
    const lessons = lessonsOf(child, body)
    const count = (...states: E_DAILY_TIME[]) =>
      lessons.filter(({ checkStatus }) => states.includes(checkStatus as E_DAILY_TIME)).length
    const { SIGN, CUT_CLASSES, ASK_FOR_LEAVE } = E_DAILY_TIME
    // missedOf knows nothing of the wanted course or grade, so its lessons are matched by liveId
    // with those chosen above.
    const missed = missedOf(child).filter((lesson) => lessons.some(({ liveId }) => liveId === lesson.liveId))
    return ok([
      { type: 1, count: count(SIGN) },
      { type: 2, count: count(CUT_CLASSES) },
      { type: 3, count: count(ASK_FOR_LEAVE) },
      { type: 4, count: missed.filter((lesson) => !isMadeUp(lesson)).length },
    ])
  },
  'route_student/course/getCourseListWithKeyword': ({ child, body }: Ask<Wanted & { keyword?: string }>) => {
    // Without a keyword the empty string matches each lesson that has a chapter name; those
    // without one drop out.
    const found = lessonsOf(child, body).filter(({ chapterName }) => chapterName?.includes(body.keyword ?? ''))
    // Keeps the last thirty matches, in the order of the child's lessons.
    return ok({ list: found.slice(-30).map((lesson) => ({ ...cardOf(child, lesson), myclasstype: 0 })) })
  },
})
