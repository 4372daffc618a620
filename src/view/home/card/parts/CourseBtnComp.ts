/*
 * Drives the one button through which a card opens whatever its lesson calls for now. The owner
 * hands in state, lesson and place through btnStatus, which stores them and dresses the image. A
 * tap answers the states that need no set-up at once; the others go through withConfig, which
 * loads the lesson's set-up first and then runs act to open the page. Taps work on what was stored
 * last, so btnStatus has to be called before the button does anything.
 */
import { clock } from '../../../../clock/clock'
import { QLColor } from '../../../../common/colours'
import { EVENT_FLUSH_MAIN_PAGE_CARDS } from '../../../../common/events'
import { HomeConst } from '../../../../common/home'
import { E_NATIVE_VERSION } from '../../../../common/host_abilities'
import { btnStatus } from '../../../../common/lessons/home_cards'
import { E_CARD_WHERE, E_CARD_WHERE_NAME } from '../../../../common/lessons/states'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { onShowTips } from '../../../../core/tools/overlays'
import { Component } from '../../../../engine/component'
import type { Image } from '../../../../engine/nodes/image'
import type { Label } from '../../../../engine/nodes/label'
import { HomeControl } from '../../../../model/home/HomeControl'
import type { Lesson } from '../../../../model/home/home_records'
import { E_HOMEWORK, UIHelper } from '../../../../model/lesson/UIHelper'
import { CardTool } from './CardTool'
import { dress } from './faces'
import { openDetails, withConfig } from './lesson_config'
import { Pulse } from './Pulse'

const { IMG_BTN_BG_GARY: GREY, IMG_BTN_BG_ORANGE: ORANGE, IMG_BTN_BG_BLUE: BLUE } = HomeConst
/** A child that is told to wait sees fresh cards after so many ms: the lesson may have been moved. */
const LOOK_AGAIN = 2500

/** What the button says in each state. */
const FACES: Record<btnStatus, [text: string, skin: string]> = {
  [btnStatus.GO_PREVIEW]: ['预热一下', BLUE],
  [btnStatus.READY_CLASS]: ['暂未开课', GREY],
  [btnStatus.START_CLASS]: ['进入课堂', ORANGE],
  [btnStatus.PRVIEW_TIP]: ['进入课堂', ORANGE],
  [btnStatus.START_HOMEWORK]: ['内容巩固', BLUE],
  [btnStatus.LITTLE_TEACHER]: ['小老师视频', BLUE],
  [btnStatus.COURSE_DETAILS]: ['课程详情', 'pages/card/bg_btn_5.png'],
  [btnStatus.DATE_COURSE]: ['预约AI补课', ORANGE],
  [btnStatus.AI_COURSE]: ['开始AI补课', ORANGE],
  [btnStatus.ASK_FOR_LEAVE]: ['你已请假', GREY],
  [btnStatus.ASK_FOR_LEAVE_TIP]: ['你已请假', GREY],
}

/** The large button of a lesson's card. It breathes while it is the one thing to do now, and takes no second tap within a second. */
export class CourseBtnComp extends Component {
  /**
   * Undefined until the first state is shown, and again when the owner passes none; taps then do
   * nothing.
   */
  private status: btnStatus | undefined
  /**
   * Set by btnStatus before the status is, so it is there whenever a tap gets past the undefined
   * case.
   */
  private lesson!: Lesson
  private where = E_CARD_WHERE.HOME
  private readonly pulse: Pulse

  constructor(
    private readonly btn: Image,
    private readonly labName: Label,
  ) {
    super()
    this.pulse = new Pulse(btn, 0.95)
    btn.on('click', this, this.tapped)
  }

  /** Shows a state of a lesson; without one everything stays as it is. */
  btnStatus(type: btnStatus | undefined, lesson: Lesson, where: E_CARD_WHERE) {
    // Stored before the early return below: a fresh record in the same state must still replace
    // the old one, or a tap would open the page with outdated data.
    this.lesson = lesson
    this.where = where
    if (type === this.status) return
    this.status = type
    // The old face and its pulse stay, but the status is already cleared, so taps are ignored and
    // the next state is dressed even if it equals the one before.
    if (type === undefined) return
    const [text, skin] = FACES[type]
    // The orange skin is what marks the thing to do now. Going from START_CLASS to AI_COURSE asks
    // for the pulse twice, which Pulse.run ignores, so the beat isn't restarted.
    this.pulse.run(skin === ORANGE)
    // Only the details button has coloured words; the other states leave the colour to dress,
    // which takes white.
    if (type !== btnStatus.COURSE_DETAILS) dress(this.btn, this.labName, skin, text)
    else if (CardTool.isChinese(lesson))
      dress(this.btn, this.labName, 'pages/card/bg_btn_5_cn.png', text, QLColor.DEEP_RED)
    else dress(this.btn, this.labName, skin, text, QLColor.DEEP_GREEN)
  }

  private tapped() {
    // Both are taken at the tap, so the callback below acts on the state and lesson that were
    // tapped even if btnStatus brings others while the set-up loads.
    const { status, lesson } = this
    switch (status) {
      case undefined:
      case btnStatus.ASK_FOR_LEAVE:
        return
      case btnStatus.READY_CLASS:
        return this.onPrePareStartCoures()
      case btnStatus.ASK_FOR_LEAVE_TIP:
        return HomeControl.instance().openLeaveTip()
      case btnStatus.COURSE_DETAILS:
        SENSOR.HOME['课程卡片-课程详情按钮'](reportOf(lesson))
        // Goes round withConfig because openDetails fetches the set-up alongside the page instead
        // of waiting for it.
        return openDetails(lesson, this.where)
      case btnStatus.DATE_COURSE:
        // Doesn't return: after the report it goes on to withConfig, and act opens the booking
        // view.
        reportBooking(lesson, this.where)
    }
    // With the button as the card, nothing opens if it was destroyed while the set-up loaded.
    withConfig(this.btn, lesson, () => this.act(status, lesson))
  }

  /**
   * Hands back what the page call returns, so that withConfig can wait for it and ignore further
   * taps on this lesson meanwhile, for 5000 ms at most.
   */
  private act(status: btnStatus, lesson: Lesson): unknown {
    const { where } = this
    switch (status) {
      case btnStatus.GO_PREVIEW:
        return UIHelper.openNativePreviewCourse(lesson, '预习按钮（课程卡片）', where)
      case btnStatus.START_CLASS:
        return UIHelper.enbleNativeLiveCourse(lesson, '进入课堂按钮（课程卡片）', where)
      case btnStatus.PRVIEW_TIP:
        return HomeControl.instance().openPreviewReminderTip(lesson)
      case btnStatus.START_HOMEWORK:
        return UIHelper.openNativeHomeWorkCourse(lesson, E_HOMEWORK.LIVE, '课后练习按钮（课程卡片）', where)
      case btnStatus.LITTLE_TEACHER:
        // Checked ahead of the report, so a tap that fails the check isn't counted as an opening.
        if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.LITTLE_TEACHER)) return
        SENSOR.HOME['课程卡片-小老师按钮'](reportOf(lesson))
        return UIHelper.openNativeLittleTeacherCourse(lesson, lesson.littleTeacher?.teacherVideoStatus)
      case btnStatus.DATE_COURSE:
        return HomeControl.instance().openAIMissLessonsView()
      case btnStatus.AI_COURSE:
        return UIHelper.enableLearnAICourse(lesson, '学习AI课按钮（课程卡片）', where)
    }
  }

  private onPrePareStartCoures() {
    onShowTips('课前15分钟才可以进入课堂', true)
    clock.once(LOOK_AGAIN, this, () => EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS))
  }
}

/** The button's reports name the subject in other words than the card's. */
const reportOf = (lesson: Lesson) => ({
  ...CardTool.getSensorParam(lesson),
  subject: UIHelper.getCourseString(lesson.subject),
})

/** The child goes to book what makes up for a missed lesson. */
export function reportBooking({ courseCategory, chapterName, liveId, courseStep }: Lesson, where: E_CARD_WHERE) {
  // The chapter's name goes out as the course's name, and the number of the lesson as text: 4711
  // becomes '4711'.
  const lesson = { courseCategory, courseName: chapterName, courseID: `${liveId}`, courseStep }
  SENSOR.STUDENT['预约AI补课按钮（课程卡片）']({ ...lesson, page_source: E_CARD_WHERE_NAME[where] })
}
