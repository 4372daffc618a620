import { clock } from '../../../clock/clock'
import { CardConst, STUDEY_STATUS } from '../../../common/lessons/home_cards'
import { E_CARD_WHERE, E_COURSE_STATUS, E_DAILY_TIME } from '../../../common/lessons/states'
import { ONE_SECOND_TICK } from '../../../common/time'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { Imageutil } from '../../../core/tools/Imageutil'
import { omission } from '../../../core/tools/texts'
import type { HomeCard, Lesson } from '../../../model/home/home_records'
import { card_course } from '../../../ui/home/card_course'
import { cutText } from '../../fit_text'
import { CardTool } from './parts/CardTool'
import { Countdown } from './parts/Countdown'
import { CourseBtnComp } from './parts/CourseBtnComp'
import { showDate } from './parts/date_tag'
import { LessonSteps } from './parts/LessonSteps'
import { openDetails } from './parts/lesson_config'
import { tapStep } from './parts/step_taps'
import { TimeUtil } from './parts/TimeUtil'

const { WAITTING, COURSING, OVER } = E_COURSE_STATUS
const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const { PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER } = STUDEY_STATUS

/** Widths of the lesson's name and of a line about it, in Latin letters. */
const [NAME, LINE] = [42, 31]
/** Room for such a line beside the picture: phones write it larger. */
const ROOM = 524
/** `courseType` of a free lesson. */
export const TRIAL = 2

/** The card of a lesson of maths, and of all subjects without a card of their own. */
export class card_course_math extends Page(card_course) {
  protected lesson!: Lesson
  protected mCardWhere = E_CARD_WHERE.HOME
  private steps!: LessonSteps
  private readonly btn = this.btnMid.addComponent(new CourseBtnComp(this.btnSkin, this.btnName))
  private readonly countdown = new Countdown(this.imgCourseState, this.labelCourseState)

  /** Shows a lesson, and follows the clock from then on. */
  initData({ cardData }: HomeCard<Lesson>) {
    this.lesson = cardData!
    const { chapterName, tips, knowledgePoint, startTime } = this.lesson
    this.dress()
    this.imgChapterBg.visible = false
    this.labtips.text = omission(tips ?? '', LINE)
    this.labKnowledgePoint.text = omission(knowledgePoint ?? '', LINE)
    for (const label of [this.labtips, this.labKnowledgePoint]) cutText(label, ROOM)
    this.labelCourseName.text = omission(chapterName ?? '', NAME)
    cutText(this.labelCourseName, this.width - 2 * this.box_title.x)
    this.labelCourseName.visible = !!chapterName
    this.showPicture()
    this.imgStar.visible = this.hasStars()
    this.labelStar.text = `${this.lesson.score}`
    this.steps = new LessonSteps(this.testBox, this.lesson, this.order(), (step) =>
      tapStep(this, this.lesson, step, this.mCardWhere),
    )
    this.colorStrip.visible = Number.isFinite(this.untilStart())
    this.updateView()
    showDate(this, startTime)
    this.clickBox.on('click', this, this.onOpenCourseDetail)
    this.startCourseTick()
  }

  // What other subjects have otherwise

  /** The look of its subject. */
  protected dress() {
    this.courseTitle.skin = `pages/card/card_title_${this.lesson.courseType === TRIAL ? 9 : 8}.png`
  }

  /** Its steps from left to right. */
  protected order(): STUDEY_STATUS[] {
    return [PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER]
  }

  /** Whether the stars of the lesson are shown. */
  protected hasStars(): boolean {
    const { liveStatus, checkStatus, score } = this.lesson
    return liveStatus === OVER && (score ?? -1) >= 0 && checkStatus !== ASK_FOR_LEAVE && checkStatus !== CUT_CLASSES
  }

  /** Ms until the lesson begins. */
  private untilStart() {
    return CardTool.getDiffTime(this.lesson.startTime)
  }

  private showPicture() {
    const { imgUrl } = this.lesson
    if (!imgUrl) return
    Imageutil.instance().loadImgUrl(CardConst.GROUP_CARD_IMG, imgUrl, () => {
      if (!this.destroyed) this.courseicon.skin = imgUrl
    })
  }

  /** What changes by itself as the lesson draws near. */
  private updateView(left = this.untilStart()) {
    this.labelTime.text = Number.isFinite(left) ? timeOf(this.lesson.startTime!) : ''
    this.btn.btnStatus(CardTool.getBtnStatusStyle(this.lesson, left), this.lesson, this.mCardWhere)
  }

  /** On whole seconds before the lesson: the moment counts, and all cards of the strip are drawn together. */
  private startCourseTick() {
    const left = this.untilStart()
    if (!Number.isFinite(left)) return
    const toSecond = ((left % ONE_SECOND_TICK) + ONE_SECOND_TICK) % ONE_SECOND_TICK
    clock.once(toSecond, this, () => {
      clock.loop(ONE_SECOND_TICK, this, this.updateCountdown)
      this.updateCountdown()
    })
  }

  private readonly updateCountdown = () => {
    const left = Math.round(this.untilStart() / ONE_SECOND_TICK) * ONE_SECOND_TICK
    if (left > TimeUtil.TICK_3_HOURS) return
    const { liveStatus, checkStatus } = this.lesson
    const isDecided = [SIGN, ASK_FOR_LEAVE, CUT_CLASSES].includes(checkStatus)
    this.updateView(left)
    this.steps.updateClassBox()
    if (left >= 0) {
      const remains = isDecided ? undefined : CTimeTool.tickToTimeString(left)
      this.countdown.show(liveStatus === COURSING ? '上课中' : remains, left <= TimeUtil.TICK_15_MINS)
      return
    }
    const text = { [WAITTING]: '待上课', [COURSING]: '上课中' }[liveStatus]
    this.countdown.show(isDecided ? undefined : text, true)
  }

  private onOpenCourseDetail() {
    const { lesson, mCardWhere } = this
    SENSOR.HOME['课程卡片-点击'](CardTool.getSensorParam(lesson))
    openDetails(lesson, mCardWhere)
  }
}

/** "周五 下午 02:43", on the device's clock. */
function timeOf(startTime: string): string {
  const start = CTimeTool.createTimeFromLocalTime(startTime)
  return `${start.getWeekDayString()} ${TimeUtil.formatAmorPm(start.getDate().getHours())} ${start.getTimeString()}`
}
