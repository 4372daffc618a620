/*
 * Collects the cards for the child's home strip from several requests and hands them over in a
 * fixed order. `fillStrip` runs two halves side by side: news (activities, device warning), which
 * may fail or be late without harm, and lessons, whose success is the result. The lessons come by
 * one of two ways, for paying children or for all others. Each half writes into a list of its own,
 * and the real strip sees nothing until both are done or given up. On the way the paying half also
 * stores its answers in the session and in shared home data.
 */
import { E_CARD_TYPE } from '../../common/lessons/cards'
import { POP_EVENT, POP_PRIORITY } from '../../common/pop_ups'
import { REQ_ACTIVITY_AD, REQ_HOME_DEVICE, REQ_TASK } from '../../common/request_paths'
import { E_LOCAL_DATA } from '../../common/storage_keys'
import { E_STUDENT_TYPE } from '../../common/student'
import { studentApi } from '../../common/student_api'
import { PopManage } from '../../core/pop/PopManage'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofChild } from '../../core/session/of_child'
import type { Appointment, CourseConfig, CourseList, GradeEvaluation } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { debug, log, warn } from '../../core/tools/log'
import { listOf, repeatIfLost } from '../answers'
import { ask } from '../ask'
import { fetchProto } from '../fetchProto'
import { DataPoolEx } from '../home/DataPoolEx'
import { HomeData } from '../home/HomeData'
import type { TaskAnswer } from '../home/home_records'
import { whileSignedIn } from '../while_here'

const CARD = E_CARD_TYPE

/** Where the records of the old home's cards go. */
export interface Strip {
  addCard(type: E_CARD_TYPE, info: object): void
}

/**
 * The arguments of one `addCard` call, kept so that they can be spread into the real strip later.
 */
type Card = Parameters<Strip['addCard']>

interface Lesson {
  courseType?: number
}

interface Camp {
  cardType?: number
  subjectId?: unknown
  chapterName?: unknown
  /** It has opened since the child was here. */
  remindWindowStatus?: unknown
}

/**
 * The service may leave out each of these or send null, so lists are read through `listOf` and
 * records are checked before use.
 */
interface PayingList extends CourseList {
  recordBeginner?: { name?: string } | null
  appointment?: Appointment | null
  grade?: GradeEvaluation | null
  camp?: Camp[] | null
  subject?: object[] | null
  chineseSubject?: object[] | null
  stage?: object[] | null
  liveList?: Lesson[] | null
  publicConfig?: CourseConfig
}

interface FreeList {
  grade?: GradeEvaluation | null
  courseContent?: { addReserveCard?: object }[] | null
  demoList?: Lesson[] | null
  reserveCard?: { data?: { cardShow?: unknown } | null } | null
  publicConfig?: CourseConfig
}

/** Ms for which the lessons wait for what is only offered beside them. */
const LONGEST_WAIT = 10_000
/** A lesson for parents has a card of its own. */
const FOR_PARENTS = 10
/**
 * Other kinds, and a missing one, which is looked up as 0, have no card.
 */
const CAMPS: Record<number, E_CARD_TYPE | undefined> = { 2: CARD.CAMP, 3: CARD.CAMP_BIG }
/** The kind of activities that hang in the strip. */
const IN_STRIP = 2

/**
 * Info of the TASK card when the course list held nothing to show; the real tasks aren't waited
 * for then.
 */
const NO_TASKS = {
  liveTask: null,
  prepareLessonsTask: null,
  onlineWorkTask: null,
  subjectEvaTask: null,
  recordBeginner: null,
  rurireWorkTask: null,
}

/**
 * Offers all cards that the old home has for the child. All of it is asked for at once, and offered in its order. What
 * can't be had is left out; nothing fails, but it tells whether the lessons are among them.
 */
export async function fillStrip(strip: Strip, mayBeKept: boolean): Promise<boolean> {
  log('初始化卡片信息')
  // Without a player record `studentType` is undefined, and the child is treated like one that
  // doesn't pay.
  const { studentType } = CPlayerInfo.instance().getPlayerInfo() ?? {}
  const news: Card[] = []
  const lessons: Card[] = []
  // Called before the news, not awaited: both halves must be under way at once, or a slow one
  // would delay the other's requests.
  const addLessons = studentType === E_STUDENT_TYPE.VIP ? addPaying(into(lessons), mayBeKept) : addFree(into(lessons))
  // Only the news has a time limit. What it adds after that lands in a list that has already been
  // read, and is dropped.
  const [, hasLessons] = await Promise.all([
    atMost(LONGEST_WAIT, addNews(into(news), mayBeKept).catch(warn)),
    addLessons.then(
      () => true,
      (error) => {
        // Cards collected before the failure stay in `lessons` and are still offered, though the
        // result is false.
        warn(error)
        return false
      },
    ),
  ])
  // News stands before lessons whichever was answered first. By now the session holds what the
  // lessons brought, so a card can rely on it.
  for (const card of [...news, ...lessons]) strip.addCard(...card)
  return hasLessons
}

/** A lesson's answer that gets lost would keep the strip empty for a minute. */
const surely = <T>(ask: () => Promise<T>) => repeatIfLost(ask, whileSignedIn())

/**
 * Lets the same functions fill a list as if it were the strip.
 */
const into = (cards: Card[]): Strip => ({ addCard: (...card) => cards.push(card) })

/** Without the activities the device's warning isn't offered either. */
async function addNews(strip: Strip, mayBeKept: boolean) {
  const warning = askDeviceWarning(mayBeKept)
  // If the activities throw, `warning` is never awaited, and its own failure would be an unhandled
  // rejection. The `await` below still sees the failure.
  warning.catch(debug)
  await addActivities(strip, mayBeKept)
  const { respData } = await warning
  if (respData?.isShowCard && CPlayerInfo.instance().getXceptionCardSwitch()) strip.addCard(CARD.DEVICE_WARN, respData)
}

async function addActivities(strip: Strip, mayBeKept: boolean) {
  // Returning here, or when the child has closed the activities, lets the device's warning follow.
  // An answer without data throws instead and ends the news.
  if (!CPlayerInfo.instance().getIsOpenAdCard()) return
  const closed = await ofChild.run.read<{ bool?: boolean }>(E_LOCAL_DATA.CLOSE_ACTIVITY_ONCE)
  log(`close_activity_once:${closed?.bool}`)
  if (closed?.bool) return
  type Activities = { course?: { list?: unknown[] } } | null
  const { respData } = await ask.lessons<Activities>(REQ_ACTIVITY_AD, { type: IN_STRIP }, { mayBeKept })
  if (!respData) throw new Error('没有活动数据')
  // The card gets the whole `course` record, not just its list. A list with entries proves that
  // `course` is there.
  if (listOf(respData.course?.list).length) strip.addCard(CARD.ACTIVITY_AD, respData.course!)
}

const askDeviceWarning = (mayBeKept: boolean) =>
  ask.lessons<{ isShowCard?: unknown } | null>(REQ_HOME_DEVICE, {}, { mayBeKept })

async function addPaying(strip: Strip, mayBeKept: boolean) {
  const session = CPlayerInfo.instance()
  // Asked before the course list so that both travel together. A government account has no tasks
  // asked for and gets no TASK card.
  const asking = session.getIsGovermentAccount() ? undefined : surely(() => ask.lessons(REQ_TASK, {}, { mayBeKept }))
  // The tasks may never be awaited, if the course list fails or holds nothing; their failure must
  // not go unhandled.
  asking?.catch(debug)
  const { data, time } = await surely(() => fetchProto[studentApi.courseList]<PayingList | null>({}, { force: true }))
  // Throws before anything is stored, so a bad answer leaves the shared data as it was.
  const list = mustBeRecord(data)
  DataPoolEx.set(DataPoolEx.HOME_KEY, list)
  session.setCourseListData(list)
  keepSetup(list.publicConfig, time)
  const { recordBeginner, appointment, grade } = list
  // Decides between the real tasks and the placeholder.
  let hasFound = false
  const add = (type: E_CARD_TYPE, info: object | null | undefined) => {
    if (!info) return
    hasFound = true
    strip.addCard(type, info)
  }
  add(CARD.COURSE_ABC, recordBeginner?.name ? recordBeginner : undefined)
  // With the switch off the appointment is neither shown nor stored in the session.
  if (appointment && session.getSelfCardSwitch()) {
    session.setCourseListAppointmentData(appointment)
    add(CARD.SELF_HELP, appointment)
  }
  if (grade) session.setEvaData(grade)
  add(CARD.EVALUATION, grade)
  for (const camp of listOf(list.camp)) {
    // Set for an unknown kind too: the child has a review even if no card can show it, so the real
    // tasks are awaited.
    hasFound = true
    const type = CAMPS[camp.cardType ?? 0]
    if (type === undefined) warn(`未知的复习课类型${camp.subjectId} - ${camp.chapterName}:${camp.cardType}`)
    else strip.addCard(type, camp)
  }
  // Takes all camps, also those whose kind has no card.
  announceCamps(listOf(list.camp))
  // The order of these loops is the order of the cards.
  for (const each of listOf(list.subject)) add(CARD.EVALUATION_PRO, each)
  for (const each of listOf(list.chineseSubject)) add(CARD.CHINESE_EVALUATION, each)
  for (const each of listOf(list.stage)) add(CARD.STAGE_EVALUATION, each)
  for (const each of listOf(list.liveList)) add(kindOf(each), each)
  if (!asking) return
  // Returns without waiting for `asking`, whose answer is then ignored.
  if (!hasFound) return strip.addCard(CARD.TASK, NO_TASKS)
  const tasks = (await asking).protoData as TaskAnswer
  // Leaves out just the TASK card; the lessons still count as had.
  if (!tasks.data) return log('任务获取失败:')
  HomeData.instance().taskProto = tasks
  strip.addCard(CARD.TASK, tasks.data)
}

async function addFree(strip: Strip) {
  const { data, time } = await surely(() => fetchProto[studentApi.contentList]<FreeList | null>({}, { force: true }))
  const { grade, courseContent, demoList, reserveCard, publicConfig } = mustBeRecord(data)
  keepSetup(publicConfig, time)
  if (grade) strip.addCard(CARD.EVALUATION, grade)
  for (const each of listOf(courseContent)) {
    // Written into the answer's own records; every course gets the same one. The AUDITION card
    // below needs `cardShow` as well, and gets `reserveCard` itself rather than its `data`.
    if (reserveCard?.data) each.addReserveCard = reserveCard.data
    strip.addCard(CARD.COURSE_INTRO, each)
  }
  for (const each of listOf(demoList)) strip.addCard(kindOf(each), each)
  if (reserveCard?.data?.cardShow) strip.addCard(CARD.AUDITION, reserveCard)
}

/** A child without lessons gets an empty record; without any, nobody has answered. */
function mustBeRecord<T extends object>(data: T | null | undefined): T {
  // `{}` passes; null and a string such as `'x'` throw, which makes `fillStrip` return false.
  if (!data || typeof data !== 'object') throw new Error('没有课程数据')
  return data
}

/**
 * 10 gives PERENTS; any other number, or none, gives COURSE.
 */
const kindOf = ({ courseType }: Lesson) => (courseType === FOR_PARENTS ? CARD.PERENTS : CARD.COURSE)

function keepSetup(config: CourseConfig | undefined, time: number | string | undefined) {
  const session = CPlayerInfo.instance()
  // Comes before the check, as the time is of use without a config too.
  session.updateServerMistiming(time)
  if (!config) return
  session.setPublicConfig(config)
  session.setNormalCourseConfig(config)
}

/** Says that a review has opened; of several the queue takes the first. */
function announceCamps(camps: Camp[]) {
  for (const camp of camps)
    if (camp.remindWindowStatus) PopManage.instance().push(POP_EVENT.Explore, POP_PRIORITY.Explore, 1, camp)
}
