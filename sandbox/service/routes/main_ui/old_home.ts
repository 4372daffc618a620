/*
 * Answers the old home page with its cards in one go, and handles the sign-up for the large live
 * lesson. The sign-up is kept for each child as a grade and a chosen slot; submit sets the slot,
 * cancel clears it, and the detail route shows it.
 */
import { isNew, kept } from '../../family'
import { type Ask, ok, refuse, routes } from '../../route'
import { progress } from '../../state/home/cards'
import { recordOf } from '../../state/lesson/course_records'
import { lessonsOf } from '../../state/lesson/lessons'

/**
 * Sent with both of the big home answers, courseList and contentList.
 */
const publicConfig = { version: 1, domain: '/service/main' }
/**
 * The index here counts from 0 while the child's attendClass counts from 1, hence the "- 1"
 * wherever one is turned into the other: class 3 is index 2, 大班.
 */
const grades = ['小班', '中班', '大班', '一年级', '二年级', '三年级', '四年级']

/** The child's place in the lesson that very many take: its grade, and the time that it has signed up for. */
const live = kept('live', ({ record }) => ({ grade: record.attendClass, slot: -1 }))

/**
 * A slot's index is its id, which the client sends back as dateId. Reordering these would change
 * what a stored slot means, and would move the full one, which is fixed at index 1.
 */
const slots = ['10:00-10:40', '16:00-16:40', '19:00-19:40']

/** On the day after tomorrow, and the day after that. */
const day = () => Math.floor((Date.now() / 1000 + 8 * 3600) / 86_400 + 2) * 86_400 - 8 * 3600

/** All cards of the old home in one answer, and the sign-up for large live lessons. */
export default routes({
  'api_index.php/student/live/courseList': ({ child }) =>
    ok({
      recordBeginner: {
        name: '入门课',
        chapterCount: 12,
        studyCount: isNew(child) ? 0 : 4,
        recordCid: 41,
        campId: 141,
      },
      appointment: {
        isAppointment: 0,
        qrCodeUrl: '/pictures/code.png',
        appointmentUrl: 'https://example.com/booking?from=home',
      },
      grade: { status: progress(child).gradeEvaluation },
      liveList: lessonsOf(child).map((lesson) => recordOf(child, lesson)),
      publicConfig,
    }),
  'api_index.php/student/live/contentList': ({ child }) =>
    ok({
      grade: { status: progress(child).gradeEvaluation },
      courseContent: [
        {
          id: 51,
          type: 1,
          title: '数理思维',
          coverUrl: '/pictures/offer/cover.png',
          videoUrl: 'x',
          courseDetail: ['', '年龄：', '人数：', '时长：'].map((title, i) => ({ title, value: `${i * 5}` })),
        },
      ],
      reserveCard: { data: { cardShow: 1, reserveButtonAvailable: progress(child).hasAudition ? 0 : 1 } },
      publicConfig,
    }),
  'api_index.php/index/check_device/checkHomeCard': () => ok({ isShowCard: 0 }),
  'api_index.php/student/parent_center/getSpriteConfig': () => ok({ openType: 1, openSwitch: 1 }),

  'api_index.php/student/active/bigLiveStatus': () => ok({ isShow: 1, isNew: 1 }),
  'api_index.php/student/active/pullGradeList': ({ child }) =>
    ok(grades.map((label, index) => ({ label, index, status: index === child.record.attendClass - 1 ? 1 : 0 }))),
  'api_index.php/student/active/pullBigLiveDetail': ({ child, body }: Ask<{ gradeIndex?: string }>) => {
    // A slot below 0 means not signed up, so 0 can't be used for that: it is the first time of the
    // day.
    const { grade, slot } = live(child)
    // The grade the client is looking at wins over the child's own. It comes as text and is turned
    // into a number, and it isn't stored, so looking at another grade changes nothing.
    const gradeIndex = Number(body.gradeIndex ?? grade - 1)
    // The one date is a midnight in the UTC+8 zone, in seconds: day() moves the clock 8 hours on,
    // rounds down to whole days, adds two and moves back. In applyStatus 1 is the child's own
    // slot, 2 the full one and 0 a free one.
    return ok({
      activeId: 61,
      chapterName: '火箭为什么会飞',
      chapterNumberId: 610,
      cover: '/pictures/offer/about.png',
      gradeIndex,
      gradeLabel: grades[gradeIndex],
      submitStatus: slot < 0 ? 0 : 1,
      expend: 1,
      dateList: [
        {
          label: day(),
          option: slots.map((format, id) => ({ id, format, applyStatus: id === slot ? 1 : id === 1 ? 2 : 0 })),
        },
      ],
    })
  },
  'api_index.php/student/active/submit': ({ child, body }: Ask<{ dateId: string }>) => {
    // The full slot is refused before anything is written, so an earlier sign-up stays as it was.
    // The index must agree with the one that gets applyStatus 2 in the detail.
    if (Number(body.dateId) === 1) return refuse(500, '这个时间已经满啦')
    live(child).slot = Number(body.dateId)
    return ok()
  },
  'api_index.php/student/active/cancelBigLive': ({ child }) => {
    // Back to the starting value, after which the detail answers submitStatus 0 again.
    live(child).slot = -1
    return ok()
  },
})
