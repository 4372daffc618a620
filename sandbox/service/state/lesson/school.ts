import { E_COURSE_TYPE } from '../../../../src/common/lessons/cards'
import { E_COMPLETE_STATUS } from '../../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../../src/common/lessons/subjects'
import type { Lesson } from '../../../../src/model/home/home_records'
import { type Child, kept } from '../../family'
import { type Attendance, lessonOf, lessonsOf, type Planned, plannedFor } from './lessons'

const { COMPLETED, NOT_COMPLETE } = E_COMPLETE_STATUS
const DAY = 24 * 60

/** What children learn, by the category of the course. */
const TOPICS: Record<number, [name: string, picture: string][]> = {
  36: [
    ['图形的认知', 'shapes'],
    ['数字捉迷藏', 'numbers'],
    ['动物园的路线', 'zoo'],
    ['天平的秘密', 'scales'],
    ['小小邮递员', 'letters'],
    ['侦探与线索', 'detective'],
    ['彩虹小火车', 'train'],
    ['乘法小火箭', 'rocket'],
  ],
  183: [
    ['四宫数独', 'numbers'],
    ['找出藏起来的数', 'detective'],
    ['六宫数独', 'shapes'],
  ],
  206: [
    ['凑十大冒险', 'numbers'],
    ['进位小火箭', 'rocket'],
  ],
  462: [['我要上小学啦', 'trophy']],
  301: [
    ['会说话的小熊', 'bear'],
    ['给奶奶写信', 'letters'],
  ],
  401: [
    ['彩虹小火车', 'train'],
    ['动物园里画一画', 'zoo'],
  ],
}

/** What isn't about numbers. */
const SUBJECTS: Partial<Record<number, E_SUBJECT_TYPE>> = { 301: E_SUBJECT_TYPE.CHINESE, 401: E_SUBJECT_TYPE.ART }

/** A course: so many lessons, the last one so many days ago, so many days apart. */
interface Course {
  category: number
  lessons: number
  last: number
  apart: number
  courseType?: number
}

/** Three years of school, two lessons a week; besides a few that are no part of it. */
const courses: Record<number, Course[]> = {
  1001: [
    { category: 36, lessons: 300, last: 3, apart: 3.5 },
    { category: 183, lessons: 40, last: 5, apart: 7 },
    { category: 206, lessons: 24, last: 4, apart: 7 },
    { category: 36, lessons: 4, last: -1, apart: 9, courseType: E_COURSE_TYPE.TRY },
    { category: 36, lessons: 3, last: -2, apart: 11, courseType: E_COURSE_TYPE.PAREANTS },
    { category: 462, lessons: 5, last: 6, apart: 14, courseType: E_COURSE_TYPE.ENGLISH },
    { category: 301, lessons: 16, last: 5, apart: 7 },
    { category: 401, lessons: 9, last: 6, apart: 7 },
  ],
}

/** What a child did that isn't in its plan yet. */
const school = kept('school', () => ({
  since: Math.floor(Date.now() / 60_000) * 60_000,
  changed: {} as Record<number, Pick<Planned, 'steps' | 'attendance' | 'booked'>>,
}))

const attendanceOf = (n: number): Attendance => (n % 9 === 2 ? 'leave' : n % 23 === 7 ? 'absent' : 'present')

function planned({ category, last, apart, courseType = 1, lessons }: Course, index: number): Planned[] {
  return Array.from({ length: lessons }, (_, i) => {
    const topics = TOPICS[category]
    const [name, picture] = topics[(lessons - i) % topics.length]
    const at = -Math.round((last + i * apart) * DAY)
    const isPast = at < 0
    const steps = {
      previewStatus: isPast ? COMPLETED : NOT_COMPLETE,
      onlineWorkStatus: i < 3 ? NOT_COMPLETE : COMPLETED,
    }
    return {
      liveId: 100_000 * (index + 1) + i,
      at,
      picture,
      category,
      courseType,
      name: courseType === E_COURSE_TYPE.PAREANTS ? '怎样陪孩子学数学' : name,
      about: ['和老师一起动脑筋', '观察与推理'],
      subject: SUBJECTS[category] ?? E_SUBJECT_TYPE.MATHEMATICS,
      grade: 4 - Math.min(3, Math.floor((i * apart) / 270)),
      ...(isPast && { attendance: attendanceOf(i) }),
      steps: i % 18 === 11 ? { ...steps, aiCourseStatus: COMPLETED } : steps,
    }
  })
}

/** Lessons of the past years, and those of other kinds. */
const plans = (child: Child): Planned[] => (courses[child.record.id] ?? []).flatMap(planned)

/** All lessons that the child ever had, the day's own included; the earliest first. */
export function allLessonsOf(child: Child): Lesson[] {
  const { since, changed } = school(child)
  const past = plans(child).map((each) => lessonOf({ ...each, ...changed[each.liveId] }, since))
  return [...past, ...lessonsOf(child)].sort((a, b) => (a.startTime! < b.startTime! ? -1 : 1))
}

/** Where to note something about a lesson, whenever it is or was. */
export function planOf(child: Child, liveId: number): Pick<Planned, 'steps' | 'attendance' | 'booked'> {
  const { changed } = school(child)
  return (
    plannedFor(child, liveId) ??
    (changed[liveId] ??= {
      steps: {},
      ...structuredClone(pickKept(plans(child).find((each) => each.liveId === liveId))),
    })
  )
}

const pickKept = ({ steps, attendance, booked }: Partial<Planned> = {}) => ({
  ...(steps && { steps }),
  ...(attendance && { attendance }),
  ...(booked && { booked }),
})
