/*
 * Serves the home page: its tabs and cards, the first steps of new children, announcements, and
 * the entrances to English and programming. Cards and steps rest on `progress` and the child's
 * lessons, which other features change too, so the answers follow what happened elsewhere. An
 * English user id and token are given only once the account is there, which the userToken route
 * brings about; until then the id is 0.
 */
import { E_ACTIVITY_RUN_TYPE, E_HOME_TAB_ITEM } from '../../../src/common/home'
import { E_SUBJECT_TYPE } from '../../../src/common/lessons/subjects'
import { E_PAGE_TYPE } from '../../../src/common/page_types'
import { kept } from '../family'
import { type Ask, ok, routes } from '../route'
import { englishAccount } from '../state/en_main_ui/account'
import { advice } from '../state/home/advice'
import { cardsOf, progress } from '../state/home/cards'
import { lessonsOf } from '../state/lesson/lessons'

const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE
const DAY = 24 * 3600

/** In seconds. */
const inDays = (days: number) => Math.floor(Date.now() / 1000) + days * DAY

/**
 * The name is the same as in checks.ts, so both share one entry in `child.kept`:
 * 'host/device/tested' sets it there and classPrepareInfo reads it here. Whichever is asked first
 * fills it, so the two seeds must stay alike.
 */
const devices = kept('devices', () => ({ tested: false }))

/**
 * Used for two answers: as a pop-up on the home page, ending three days after the request, and in
 * the list for type 2 with another picture. Both spread it into a new object, so nothing leaks
 * from one into the other.
 */
const activity = {
  id: 61,
  actId: 610,
  title: '周末亲子直播',
  showStatus: 1,
  imgUrl: '/pictures/activity.png',
  type: 1,
  text: '<p>周六上午十点，和老师一起做实验！</p>',
  btn: { title: '去看看' },
  indexIconPath: '/pictures/activity_icon.png',
  openType: E_ACTIVITY_RUN_TYPE.LINK,
  openUrl: 'https://example.com/activity',
}

export default routes({
  // The tabs
  'api-class/aic-student-course/homePage/positionTab': () => ok({ tabType: E_HOME_TAB_ITEM.CLASS }),
  'api-class/aic-student-course/course/homeCardList': ({ child, body }: Ask<{ subject?: number | null }>) => {
    // The subjects come from all of the child's lessons, not from the cards, so asking for one
    // subject doesn't shorten the list. The Set keeps each once, in the order of first appearance:
    // lessons in subjects 2, 1, 2 give 2, 1.
    const subjects = new Set(lessonsOf(child).map(({ subject }) => subject))
    return ok({ subjects: [...subjects].map((subject) => ({ subject })), cardList: cardsOf(child, body.subject) })
  },
  'api-class/aic-student-course/homePage/recommendPage': () => ok({ list: advice }),
  'api-class/aic-student-course/course/subjectOption': () =>
    ok({ list: [MATHEMATICS, CHINESE, ART].map((subject) => ({ subject })) }),

  // New children
  'api-class/aic-student-course/course/saveIpGuideRecord': ({ child, body }: Ask<{ cardType: number }>) => {
    // Appends without looking for duplicates, so a guide reported twice is in the list twice.
    progress(child).guidesShown.push(body.cardType)
    return ok()
  },
  'api-class/aic-student-course/course/classPrepareInfo': ({ child }) =>
    ok({
      deviceTestStatus: devices(child).tested ? 1 : 0,
      gradeEva: { status: progress(child).gradeEvaluation },
    }),
  /** Lets the parents into the page where the first lesson is booked. */
  'api_index.php/student/info/getTempToken': () => ok({ tempToken: crypto.randomUUID() }),
  'api_index.php/index/my/reserveOnIndex': ({ child }) => {
    // Stays set in the child's progress, so booking again changes nothing and is answered with the
    // same success.
    progress(child).hasAudition = true
    return ok({}, { msg: '领取成功' })
  },

  // News
  'route_student/activity/current_activity': ({ body }: Ask<{ pageKey?: E_PAGE_TYPE; type?: number }>) =>
    body.type === 2
      ? ok({ course: { duration: 5, list: [{ ...activity, imgUrl: '/pictures/advice/park.png' }] } })
      : ok(body.pageKey === E_PAGE_TYPE.HOME_PAGE ? { pop: { ...activity, endTime: inDays(3) } } : {}),
  'route_student/activity/pop_show_record': () => ok(),
  'route_student/activity/pop_click_record': () => ok(),

  // English and programming
  'api_index.php/student/Abtest/getUserModulesStatus': () => ok({ codeEntry: { status: 1, isActivate: 1 } }),
  'api_index.php/stellan/user/checkZorvuUser': ({ child }) =>
    ok(
      englishAccount(child).isThere
        ? { userId: child.record.id + 700, leadsEnable: 1, token: `english-${child.token}` }
        : { userId: 0, leadsEnable: 1 },
    ),
  'api_index.php/stellan/user/useLeads': () => ok(),
  'api_index.php/stellan/course/remind': () => ok({ type: 3, desc: '明天有英语课哦' }),
  'route_student/qingli_program/check_user': () => ok({ status: 1 }),
  'api-class/aic-student-course/v1/event/clickSail': () => ok(),
  'api-class/aic-student-course/homePage/programmeRemind': () =>
    ok({ requireRemind: true, remindContent: '机器人在等你' }),
})
