import { E_SUBJECT_TYPE } from '../../common/subjects'
import { NoCourseImg } from '../../component/look/NoCourseImg'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsOther } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import { onHideLoading, onShowLoading } from '../../core/tools/overlays'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { openKnown } from '../home/pages'
import { whileHere } from '../while_here'

const RESERVE_CARD = 'api_index.php/student/live/getReserveCard'
/** What the list of trial lessons is given: it also shows others. */
const TRIAL_LESSONS = 2

/** What a child that has no lessons yet can read, and whether it can book one. */
interface Introduction {
  courseContent: { type: number; id: number }[]
  reserveCard: { data?: object | null }
}

/** The way to the child's own lessons. */
export class MyClassControl {
  private static one: MyClassControl | undefined

  static ins(): MyClassControl {
    return (MyClassControl.one ??= new MyClassControl())
  }

  /** Opens the child's lessons, or presents them to a child that has none. Closes them with `isShow` false. */
  enableMyClassMainView(isShow: boolean) {
    if (!isShow) return this.closeMyClassMainView()
    SENSOR.STUDENT.我的课程页({})
    if (CPlayerInfo.instance().getStudentPayStatus()) this.openMyClassMainView()
    else this.openCourseDescPage()
  }

  /** Opens the lessons of one subject, whoever asks; null stands for all. */
  openMyClassMainView(subject: E_SUBJECT_TYPE | null = E_SUBJECT_TYPE.MATHEMATICS) {
    openKnown('myclass_main', { subject })
  }

  closeMyClassMainView() {
    close('myclass', 'myclass_main', E_UI_TYPE.LAYER_1)
  }

  /** Presents the courses. */
  async openCourseDescPage() {
    const { courseContent, reserveCard } = (await askForIntroduction()) ?? {}
    const id = courseContent?.find(({ type }) => type === 1)?.id ?? null
    this.openMyClassNamolMainView(id, reserveCard?.data ?? null)
  }

  openMyClassNamolMainView(id: number | null = null, addReserveCard: object | null = null) {
    SENSOR.STUDENT.学生端_课程介绍卡点击({ button_name: '了解课程按钮' })
    openKnown('course_new_intro', { id, addReserveCard, isMyClass: true })
  }

  /** Lessons that were missed and can be made up for. */
  openMyClassMissionLesson() {
    SENSOR.STUDENT['点击我的补课-我的课程']({})
    openKnown('missedlessons')
  }

  /** Trial lessons. */
  openMyClassTestLesson() {
    SENSOR.STUDENT['点击体验课-我的课程']({})
    openKnown('experience_couse_list_v2', TRIAL_LESSONS)
  }

  /** What stands where there are no lessons. */
  createNoCourseImg(): NoCourseImg {
    return new NoCourseImg(!getIsOther())
  }

  /** The terms for making up for a lesson. */
  enableMakeUpMissedTip(isShow: boolean) {
    if (isShow) openKnown('bk_tip')
    else close('live_lesson', 'bk_tip', E_UI_TYPE.TIPS)
  }
}

/** Nothing when the service doesn't say; the page then tells that there are no lessons. */
async function askForIntroduction(): Promise<Introduction | undefined> {
  onShowLoading()
  try {
    const request = { proto: RESERVE_CARD, isForceRequest: true }
    return (await whileHere(terrok.reqProto<Introduction | undefined>(request))).respData
  } catch (error) {
    warn(error)
    return undefined
  } finally {
    onHideLoading()
  }
}

function close(model: string, page: string, type: E_UI_TYPE) {
  terrok.closeUI({ model, page, type }).catch(warn)
}
