import { clock } from '../../clock/clock'
import { isEmptyObject } from '../../common/convert'
import { REQ_GET_COURSE_DETAIL } from '../../common/request_paths'
import { SENSOR } from '../../core/analytics/sensor'
import type { CourseConfig } from '../../core/session/records'
import { log } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { ask } from '../ask'
import { askHostPage } from '../host_page'
import { loading } from '../loading'
import { openPage } from '../open_page'
import { newWish } from '../while_here'
import { getAbilityBycamp, loadAbility, reqLiveVideoType } from './ability'
import { type LessonCard, studyInfo } from './study_info'

/** What a lesson needs while nobody says: the usual maker of sound and pictures. */
const USUAL = 1
/** The host's classroom covers the client within this time; until then a tap can still arrive. */
const DOOR_OPENS = 1000

/** A lesson's record from the service. The host gets all of it. */
interface LiveDetail {
  liveId?: number
  liveStatus?: number
  CourseStep?: number | string
  catePid?: number
  cateSid?: number
  cnId?: number
}

/** The way into a classroom, which is taken as long as the child waits for it or the door opens. */
class Way {
  isTaken = newWish()

  end() {
    this.isTaken = () => false
  }

  /** The host was asked for its classroom. Some hosts answer no earlier than the lesson ends. */
  openDoor() {
    this.isTaken = () => true
    clock.once(DOOR_OPENS, this, this.end)
  }

  /** Whoever takes it asks this after every wait. */
  mustBeTaken() {
    if (!this.isTaken()) throw new Error('孩子已离开, 不再进入课堂')
  }
}

let last: { way: Way; arrival: Promise<void> } | undefined

/**
 * Takes the child into a live lesson, if the device can take part in it. Fails when the classroom doesn't open: the
 * child knows by then, or has gone elsewhere. While a classroom opens, further taps lead into the same one.
 */
export function openLiveCourse(card: LessonCard, publicConfig?: CourseConfig): Promise<void> {
  if (last?.way.isTaken()) return last.arrival
  const way = new Way()
  last = { way, arrival: enter(card, publicConfig, way) }
  return last.arrival
}

/** Goes on once it is known what the lesson needs. */
async function loadRamAbility(
  cpbUse: number | undefined,
  card: LessonCard,
  publicConfig: CourseConfig | undefined,
  way: Way,
  asking: ReturnType<typeof askForDetail>,
) {
  const ability = await loadAbility()
  way.mustBeTaken()
  if (getAbilityBycamp(cpbUse, ability)) return reqClassGo(card, publicConfig, way, asking)
  openUpdateAbility()
  throw new Error(`设备不支持这节课的音视频:${cpbUse}`)
}

const askForDetail = ({ liveCnListId = 0, liveStudentId, liveId }: LessonCard) =>
  ask.lessons(REQ_GET_COURSE_DETAIL, { liveCnListId, liveStudentId, liveId })

/** Has the host open its classroom with the lesson's record. Nobody waits with the loading animation for its answer. */
async function reqClassGo(
  { liveId }: LessonCard,
  publicConfig: CourseConfig | undefined,
  way: Way,
  asking: ReturnType<typeof askForDetail>,
) {
  const start = getNowTime().getTime()
  const report = (success: string, reason = '') =>
    SENSOR.STUDENT.拉取AB课件信息({ finishTime: getNowTime().getTime() - start, success, reason })

  let detail: LiveDetail
  try {
    const { data } = (await asking).protoData as { data?: LiveDetail | null }
    if (isEmptyObject(data)) throw new Error('课程详情为空')
    detail = data!
  } catch (error) {
    report('失败', (error as { data?: { msg?: string } }).data?.msg)
    onShowTips('获取课程详情失败, 请重试')
    throw error
  }
  way.mustBeTaken()

  const { catePid, cateSid, cnId, liveStatus: status, CourseStep: userLevel } = detail
  const studyInfoData = studyInfo({ catePid, cateSid, liveId: liveId || detail.liveId, lectureId: cnId })
  log(`h5/reqClassGo 直播课 mStudyInfoData:${JSON.stringify(studyInfoData)}`)
  const data = { ...detail, cardType: 0, status, businessCourseware: 2, userLevel }
  const opened = askHostPage('live_course', { data, publicConfig, studyInfoData })
  way.openDoor()
  report('成功')
  return { opened }
}

/** Asks for an update of the app, because the device can't take part in a lesson. */
export function openUpdateAbility() {
  openPage('update_tips', { userAbility: true })
}

async function enter(card: LessonCard, publicConfig: CourseConfig | undefined, way: Way) {
  try {
    const { opened } = await loading(findClassroom(card, publicConfig, way))
    await opened
  } catch (error) {
    way.end()
    throw error
  }
}

async function findClassroom(card: LessonCard, publicConfig: CourseConfig | undefined, way: Way) {
  const asking = askForDetail(card)
  asking.catch(() => {})
  const needed = await reqLiveVideoType(card.liveId ?? 0).catch(() => {
    log(`获取课堂信息getCpbUse接口失败, 改为默认声网${USUAL}`)
    return USUAL
  })
  return loadRamAbility(needed, card, publicConfig, way, asking)
}
