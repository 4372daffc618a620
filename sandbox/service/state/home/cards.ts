import { E_HOME_CARD_TYPE } from '../../../../src/common/lessons/home_cards'
import { E_SUBJECT_TYPE } from '../../../../src/common/lessons/subjects'
import type { HomeCard } from '../../../../src/model/home/home_records'
import { type Child, isNew, kept } from '../../family'
import { lessonsOf, nextLesson } from '../lesson/lessons'

const { COURSE, REVIEW_MATH, REVIEW_CN, STAGE_EVAL, GRADE_EVAL, ENTER_TASK, ENTER_TRAIN } = E_HOME_CARD_TYPE
const { AUDITION, GUID, GUID_PRE, GUID_AUDITION } = E_HOME_CARD_TYPE

/** What the child did outside of lessons. */
export const progress = kept('progress', (child) => ({
  /** The free lesson was claimed. */
  hasAudition: false,
  /** An `EVAL_STATUS`: 0 not begun, 1 under way, 2 done. */
  gradeEvaluation: isNew(child) ? 0 : 1,
  /** Kinds of the mascot's cards that have said their piece. */
  guidesShown: [] as number[],
}))

/** The day's cards, of one subject or of all. The next lesson stands in the middle. */
export function cardsOf(child: Child, subject?: number | null): HomeCard[] {
  const next = nextLesson(child)?.liveId
  const courses = lessonsOf(child).map((lesson) => ({
    cardType: COURSE,
    cardData: lesson,
    ...(lesson.liveId === next && { isCenter: true }),
    subject: lesson.subject,
  }))
  const all = [...courses, ...(isNew(child) ? newcomer(child) : afterwards(child))]
  const isAsked = (card: { subject?: number }) => subject === undefined || subject === null || card.subject === subject
  return all.filter(isAsked).map(({ subject: _, ...card }) => card)
}

type SubjectCard = HomeCard & { subject?: number }

const course = {
  courseCategory: 36,
  courseStep: 1,
  subjectId: 71,
  courseList: [{ name: '图形的认知' }, { name: '小小邮递员' }],
}
const evaluation = { catePid: 36, cateSid: 361, code: 'chapter-evaluation' }

/** What follows a unit's lessons. The girl has all of it, and what new children get besides, so that all can be seen. */
function afterwards(child: Child): SubjectCard[] {
  if (child.record.id !== 1001) return []
  return [
    {
      cardType: REVIEW_MATH,
      subject: E_SUBJECT_TYPE.MATHEMATICS,
      cardData: {
        ...course,
        name: '图形与空间',
        subjectName: '图形与空间',
        courses: '图形的认知、小小邮递员',
        review: {
          unLockStatus: 1,
          reviewStatus: 1,
          status: 2,
          gameUrl: 'chapter-review',
          userReviewLogId: 81,
          subjectId: 71,
          finishCount: 1,
        },
        evaluation: {
          ...evaluation,
          unLockStatus: 1,
          status: 0,
          name: '图形与空间',
          evaId: 91,
          courses: '图形的认知、小小邮递员',
        },
      },
    },
    {
      cardType: REVIEW_CN,
      subject: E_SUBJECT_TYPE.CHINESE,
      cardData: {
        ...course,
        name: '我会讲故事',
        evaId: 92,
        evaluation: {
          ...evaluation,
          unLockStatus: 0,
          status: 0,
          name: '我会讲故事',
          evaId: 92,
          courses: '会说话的小熊',
        },
      },
    },
    {
      cardType: STAGE_EVAL,
      subject: E_SUBJECT_TYPE.MATHEMATICS,
      cardData: {
        name: '第一阶段测评',
        knowledgePoint: '图形、数字与推理',
        status: 1,
        imgUrl: '/pictures/lessons/trophy.png',
        step: 1,
      },
    },
    ...enrolment(child),
  ]
}

/** What the service shows to children who have just come: the mascot leads them to the free lesson. */
function newcomer(child: Child): SubjectCard[] {
  const guide = progress(child).hasAudition
    ? { cardType: GUID_PRE, msg: '领取成功啦！老师很快就会联系爸爸妈妈。' }
    : { cardType: GUID, msg: '你好呀！先来预约一节免费的试听课吧。' }
  const mascot = guides(child, guide)
  return [...mascot, ...enrolment(child, mascot.length > 0)]
}

const guides = (child: Child, ...cards: { cardType: number; msg: string }[]) =>
  cards
    .filter(({ cardType }) => !progress(child).guidesShown.includes(cardType))
    .map(({ cardType, msg }) => ({ cardType, cardData: { msg } }))

/** The mascot stands beside the free lesson, but once only. */
function enrolment(child: Child, hasMascot = false): SubjectCard[] {
  const { hasAudition, gradeEvaluation } = progress(child)
  return [
    { cardType: AUDITION, cardData: { reserveStatus: hasAudition ? 1 : 0, courseContentId: 51 } },
    ...(hasMascot ? [] : guides(child, { cardType: GUID_AUDITION, msg: '试听课里有好玩的游戏，快来看看！' })),
    { cardType: GRADE_EVAL, cardData: { ...evaluation, id: 93, name: '思维能力自评', status: gradeEvaluation } },
    ...(child.record.payStatus ? [task(child)] : []),
    {
      cardType: ENTER_TRAIN,
      cardData: {
        beginner: { finished: 0, recordCid: 41, campId: 42 },
        // It is for children of the school.
        practice: child.record.payStatus ? { finished: 0 } : null,
      },
    },
  ]
}

/** What is to be done before the first lesson of a course. */
const task = (child: Child) => ({
  cardType: ENTER_TASK,
  cardData: {
    evaluation: { status: progress(child).gradeEvaluation },
    firstClass: { reserved: 0, hasCourse: 0, reserveUrl: 'https://example.com/booking?from=home' },
  },
})
