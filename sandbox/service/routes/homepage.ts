/*
 * Answers the requests about missed lessons: the choices for filtering them, the filtered list
 * itself, and the booking of a make-up. The values sent out as choices come back in the list
 * request, so both handlers must agree on them. A booking is written to the child's lesson plan in
 * the shared school state.
 */
import { E_SUBJECT_TYPE } from '../../../src/common/lessons/subjects'
import type { Child } from '../family'
import { type Ask, ok, refuse, routes } from '../route'
import { isMadeUp, missedOf, recordOf } from '../state/lesson/course_records'
import { allLessonsOf, planOf } from '../state/lesson/school'

/** Kinds of courses, as the list of missed lessons is filtered by them. */
const CATEGORIES = [
  ['数理思维', 36],
  ['数独专题', 183],
  ['运算专题', 206],
  ['素质进阶', 462],
  ['活动专题', 1],
] as const
/**
 * Value -1 stands for no filter, and isAsked in the list handler tests for the same number.
 */
const all = { name: '不限', value: -1 }

const liveInfo = (child: Child, liveId: number) => allLessonsOf(child).find((each) => each.liveId === liveId)

export default routes({
  'api_index.php/index/missed_lesson/getConfigOptions': () =>
    ok({
      courseCateType: [
        { ...all, subjectType: [all] },
        {
          name: '数学',
          value: E_SUBJECT_TYPE.MATHEMATICS,
          typeCatePid: [all, ...CATEGORIES.map(([name, value]) => ({ name, value }))],
        },
        { name: '口才', value: E_SUBJECT_TYPE.CHINESE, subjectType: [all] },
      ],
      missedLessonStatus: [all, { name: '待补课', value: 1 }, { name: '已补课', value: 2 }],
    }),
  'api_index.php/index/missed_lesson/list': ({
    child,
    body,
  }: Ask<{ subjectType: number; typeCatePid: number; missedLessonStatus: number }>) => {
    // A field must be -1 to match everything; one left out of the body equals no lesson's value,
    // so the list comes back empty.
    const isAsked = (value: number, wanted: number) => wanted === -1 || value === wanted
    // The last test turns the yes or no of isMadeUp into the numbers offered as choices, 2 for
    // made up and 1 for still to do. Since filter gives a new array, reverse doesn't disturb what
    // missedOf returned.
    const missed = missedOf(child)
      .filter(
        (lesson) =>
          isAsked(lesson.subject, body.subjectType) &&
          isAsked(lesson.catePid!, body.typeCatePid) &&
          isAsked(isMadeUp(lesson) ? 2 : 1, body.missedLessonStatus),
      )
      .reverse()
    return ok(
      missed.map((lesson) => recordOf(child, lesson)),
      { contentStatus: 1 } as object,
    )
  },
  'api_index.php/index/missed_lesson/reserveMissedLesson': ({ child, body }: Ask<{ liveId: number }>) => {
    // The lesson is looked up among the child's own first, so that no plan is touched for an id
    // the child doesn't have.
    if (!liveInfo(child, body.liveId)) return refuse(500, '这节课暂时不能补课')
    planOf(child, body.liveId).booked = true
    return ok({})
  },
})
