/*
 * Takes a lesson record through its states on screen. setData accepts a record, setCardInfo paints
 * it, and two loops of one second each then compare its start and end with the present time and
 * write the new state back into the same record. updateCountdown runs while the record's state is
 * below five; judgeTimeEndCourse runs once the buttons' state is four or five. Painting and
 * tapping both ask buttonsOf about that buttons' state, so a button does what it shows. endClocks
 * has to run before another record takes over, since the loops read whichever lesson is current.
 */
import { clock } from '../../../clock/clock'
import { CourseStatus, E_EN_CARD_WHERE, E_EN_COURSE_TYPE, EN_CARD } from '../../../common/lessons/english'
import { ONE_HOUR_TICK, ONE_MINITE_TICK, ONE_SECOND_TICK } from '../../../common/time'
import { stretched } from '../../../component/look/controls'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getNowTime } from '../../../core/tools/now'
import { cutStr, getBLen } from '../../../core/tools/texts'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../../model/en_main_ui/CEnPlayerInfo'
import type { EnglishLesson } from '../../../model/en_main_ui/records'
import { LINE, en_card_course as layout } from '../../../ui/en_main_ui/en_card/en_card_course'
import { BUTTONS } from '../../../ui/en_main_ui/en_card/parts'
import { dress } from '../../main_ui/strip/button_look'
import { Card } from '../../main_ui/strip/Card'
import { swing } from '../../main_ui/strip/swing'
import { buttonsOf, NEW_AI } from './lesson_buttons'
import { TwoFaces } from './TwoFaces'

/**
 * Taken out as plain names because the states are compared by size as well as by equality: they
 * have to keep rising from ONE to SIX.
 */
const { ONE, FOUR, FIVE, SIX } = CourseStatus
const { MAIN_COURSE, SUBJECT_COURSE } = E_EN_COURSE_TYPE

/**
 * Compared with the milliseconds left until the start. Above HOUR_3 the sign is left as it came,
 * between the two it counts down, and from MIN_10 down to the start the lesson is in state four.
 */
const statusTime = { HOUR_3: 3 * ONE_HOUR_TICK, MIN_10: 10 * ONE_MINITE_TICK }

/** How reports name the states. */
const REPORTED: Partial<Record<CourseStatus, string>> = {
  1: '>23小时55分',
  2: '≤23小时55分',
  3: '课前3小时',
  4: '课前10分钟',
  5: '上课中',
  6: '已完课',
}
/**
 * Measured with topic.length: a topic of 26 stays whole, one of 27 goes through cutStr and gets
 * dots.
 */
const LONGEST_TOPIC = 26
/**
 * Besides being shown, this text tells onOpinion which of its two pages to open, so the label and
 * the comparison must share it.
 */
const CERTIFICATE = '老师资质'
const levelEn = () => CEnPlayerInfo.instance().getUserLevelStage()

/**
 * The card of one English lesson. From the state that the server sent it moves the lesson on by the clock, in the record
 * itself, so that whoever shows the record again begins there.
 */
export class en_card_course extends Card(layout) {
  /**
   * Handed on to a button's act, where it decides which origin is noted for the lesson page.
   */
  private where = E_EN_CARD_WHERE.HOME
  private lesson!: EnglishLesson
  /** What it shows, to tell whether a record is another. */
  private fingerprint = ''
  /** It waits for the lesson's end. */
  private mTimeChange = false
  /**
   * The state that the buttons follow. It can run ahead of the record's: a lesson of another kind
   * in state two has five here.
   */
  private status = ONE
  private readonly faces = new TwoFaces(this.btnRight, this.btnBlue)
  /**
   * Has the same keys as the answer of buttonsOf, so one place name finds both the nodes and their
   * face.
   */
  private readonly row = {
    left: { button: this.btnLeft, label: this.labelLeft },
    mid: { button: this.btnMid, label: this.labelMid },
    right: { button: this.btnRight, label: this.labelRight },
  }

  constructor() {
    super()
    for (const place of PLACES) this.row[place].button.on('click', this, this.onButton, [place])
    // The blue button stands for the right place too, so both lead to the same action.
    this.btnBlue.on('click', this, this.onButton, ['right'])
    this.btnOpinion.on('click', this, this.onOpinion)
  }

  /** On the home a lesson lies within a record, in lists it comes by itself. */
  async setData(where: E_EN_CARD_WHERE, info: EnglishLesson | { data?: EnglishLesson }): Promise<this> {
    // Set before the comparison below, so that an unchanged record shown elsewhere still acts for
    // its new place.
    this.where = where
    const lesson = ('data' in info && info.data) || (info as EnglishLesson)
    // Compares contents, not identity, because the card alters the record itself. A record that
    // came in state three and was moved to four gives another text, so the same object is set up
    // anew.
    const fingerprint = JSON.stringify(lesson)
    if (fingerprint === this.fingerprint) return this
    // Must come before the new lesson is set: it also resets mTimeChange, without which waitForEnd
    // would not start its loop for the next record.
    this.endClocks()
    this.fingerprint = fingerprint
    this.lesson = lesson
    this.setCardInfo()
    const course_status = REPORTED[lesson.courseStatus]
    if (course_status) SENSOR.ENGLISH.课程卡片曝光({ levelEn: levelEn(), course_status })
    return this
  }

  clearData() {
    this.endClocks()
    this.imgCoursePic.skin = ''
    // Otherwise the same record, given again after clearing, would count as already shown and stay
    // without picture and clocks.
    this.fingerprint = ''
  }

  private endClocks() {
    // The clock finds an entry by its owner and function. The handlers are therefore arrow
    // functions kept in fields, the same object at each call.
    for (const run of [this.updateCountdown, this.judgeTimeEndCourse, this.lookAtOnce]) clock.clear(this, run)
    this.mTimeChange = false
    swing(this.imgCourseState, false)
    for (const place of PLACES) this.row[place].button.motion = false
    this.faces.stop()
  }

  // What it shows

  private setCardInfo() {
    const { lesson } = this
    const { courseStatus, picture } = lesson
    const topic = lesson.topic ?? ''
    const isOver = courseStatus === SIX
    // moveOn comes through here as well, so the old countdown is ended first and begins again only
    // below state five.
    clock.clear(this, this.updateCountdown)
    const start = new CTimeTool(new Date(lesson.startTime))
    this.labelDate.text = start.getYearDateString('点')
    this.labelTime.text = `${start.getWeekDayString()} ${start.getTimeString()}`
    this.labelCourseName.visible = courseStatus > ONE
    this.labelCourseName.text = topic.length > LONGEST_TOPIC ? `${cutStr(topic, LONGEST_TOPIC)}...` : topic
    // Short names are larger, for those who begin to read.
    this.labelCourseName.fontSize = getBLen(topic) > 17 ? 42 : 62
    if (courseStatus < FIVE) clock.loop(ONE_SECOND_TICK, this, this.updateCountdown)
    this.setLearnStatus()
    this.setBtnStatus(courseStatus)
    this.showSign(lesson.courseStatusDesc)
    this.imgCoursePic.skin = picture ?? ''
    this.setAppraiseStatus()
    this.imgTitleFruit.visible = isOver
    this.imgTitleLeaf.visible = !isOver
  }

  /** The state in words. What is near is orange, what is done green. */
  private showSign(text: string) {
    const { courseStatus } = this.lesson
    // State three gives blue, four and five orange, six green; the board behind takes the same
    // colour as the sign.
    const colour = courseStatus === SIX ? 'green' : courseStatus >= FOUR ? 'orange' : 'blue'
    dress(this.imgCourseState, this.labelCourseState, text, colour)
    this.imgBg.skin = stretched('board', colour).skin
  }

  private setLearnStatus() {
    const { preview, review, joinClass, courseStatus } = this.lesson
    // A line is drawn as done only when the child also attended. With the preview made but the
    // lesson still running, the preview's mark shows while line1done stays open.
    const wasThere = courseStatus === SIX && !!joinClass
    this.imgStatusPreviewFinish.visible = !!preview
    this.imgStatusWorkFinish.visible = !!review
    this.imgStatusCoursing.visible = courseStatus === FIVE
    this.imgStatusCourseFinish.visible = wasThere
    this.line1done.skin = preview && wasThere ? LINE.done : LINE.open
    this.line2done.skin = review && wasThere ? LINE.done : LINE.open
  }

  private setBtnStatus(status: CourseStatus) {
    const { lesson, row } = this
    // Goes by the state that was passed in, not by the one raised below, so a lesson of another
    // kind does not swing before its time.
    swing(this.imgCourseState, status === FOUR || status === FIVE)
    // Lessons of other kinds can always be entered.
    const isOther = lesson.courseType !== MAIN_COURSE && lesson.courseType !== SUBJECT_COURSE
    // With state two and another kind this gives five: a single button in the middle that enters
    // the classroom.
    this.status = isOther && status < FIVE ? FIVE : status
    const isNew = this.status === SIX && lesson.chineseTeacherAi === NEW_AI
    this.btnRight.mCanScale = this.btnBlue.mCanScale = !isNew
    const faces = buttonsOf(this.status, lesson)
    for (const place of PLACES) {
      const { button, label } = row[place]
      const face = faces[place]
      button.visible = !!face
      // Reset for hidden places too, since the same buttons serve all states and would keep the
      // motion of the last one.
      button.motion = !!face?.motion
      if (face) dress(button, label, face.text, face.colour, BUTTONS[face.colour])
    }
    if (isNew) this.faces.start()
    if (this.status === FOUR || this.status === FIVE) this.waitForEnd()
  }

  /** Parents can rate a lesson, and afterwards see who gave it. */
  private setAppraiseStatus() {
    const { courseStatus, evaluated, certificate } = this.lesson
    // A finished lesson not yet rated shows the button, a rated one only if it has a certificate;
    // rated without one, the button and its picture go.
    const isShown = courseStatus === SIX && (!evaluated || !!certificate)
    for (const node of [this.btnOpinion, this.imgJiao]) node.visible = isShown
    this.labelOpinion.text = evaluated ? CERTIFICATE : '评价'
    this.btnOpinion.width = evaluated ? 175 : 134
  }

  // Time

  private readonly updateCountdown = () => {
    // With two hours left the text counts down; at exactly ten minutes the state becomes four; at
    // zero it becomes five. The end is looked at first, so a lesson already over goes straight to
    // six.
    const { lesson } = this
    const left = lesson.startTime - getNowTime().getTime()
    if (this.isOver) return this.judgeTimeEndCourse()
    if (left > statusTime.HOUR_3) return
    if (left > statusTime.MIN_10) {
      this.labelCourseState.text = `倒计时\n${CTimeTool.tickToTimeString(left)}`
    } else if (left > 0) {
      lesson.courseStatusDesc = '去热身'
      // The buttons are dressed once, on entering state four, not at every second. The countdown
      // is kept running here, as it still has to bring state five.
      if (lesson.courseStatus !== FOUR) {
        lesson.courseStatus = FOUR
        this.setBtnStatus(FOUR)
      }
      this.showSign(lesson.courseStatusDesc)
    } else this.moveOn(FIVE, '上课中')
  }

  private moveOn(status: CourseStatus, text: string) {
    this.lesson.courseStatus = status
    this.lesson.courseStatusDesc = text
    this.setCardInfo()
  }

  /** Once for each record; second by second, as timers stand still while the tablet sleeps. */
  private waitForEnd() {
    // setBtnStatus comes by again when state four turns into five; the loop that is already
    // running serves both.
    if (this.mTimeChange) return
    this.mTimeChange = true
    clock.loop(ONE_SECOND_TICK, this, this.judgeTimeEndCourse)
    // It may be over already, and the server not know yet.
    clock.once(0, this, this.lookAtOnce)
  }

  /**
   * A function of its own, so that this single look and the loop are separate entries for the
   * clock.
   */
  private readonly lookAtOnce = () => this.judgeTimeEndCourse()

  private get isOver() {
    // The very millisecond of endTime counts as over. Without an endTime the comparison is false,
    // and the lesson does not end by the clock.
    return getNowTime().getTime() >= this.lesson.endTime
  }

  private readonly judgeTimeEndCourse = () => {
    if (!this.isOver) return
    // The loop ends before the repaint. State six does not call waitForEnd, so nothing starts it
    // again.
    clock.clear(this, this.judgeTimeEndCourse)
    this.moveOn(SIX, '已完课')
    this.mTimeChange = false
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
  }

  // What it does

  private onButton(place: Place) {
    const face = buttonsOf(this.status, this.lesson)[place]
    // A face without act, such as the one of a lesson merely booked, neither opens nor reports
    // anything. Each face with act also has said, on which the report below relies.
    if (!face?.act) return
    face.act(this.lesson, this.where)
    this.report(face.said!)
  }

  private onOpinion() {
    const { lesson } = this
    // The record may know more by now than the button says.
    const showsTeacher = this.labelOpinion.text === CERTIFICATE
    if (showsTeacher) CEnOpenPage.openTeacherInfoById(lesson.teacherId)
    else CEnOpenPage.openAppraiseByTime(lesson)
    this.report(showsTeacher ? '查看资质' : '课后评价')
  }

  private report(button_name: string) {
    SENSOR.ENGLISH.课程卡片按钮点击({ levelEn: levelEn(), button_name, page_name: '课程卡片' })
  }
}

/**
 * May stand below the class, because it is read only when a card is made or used, after the module
 * has run to its end.
 */
const PLACES = ['left', 'mid', 'right'] as const
type Place = (typeof PLACES)[number]
