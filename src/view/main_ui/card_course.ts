/*
 * Draws one live lesson and handles the taps on it. Setting data stores the record, fills in the
 * fixed parts and starts a loop of one second; each tick turns the time left and the record's
 * status into a key time, and a changed key time redraws the bubble, the attendance sign and the
 * buttons. Past IN_15_MINS the loop ends itself, so later changes need new data. The subject's
 * look has to be chosen before the steps and buttons are drawn, since both read it. Click handlers
 * work on the stored record and on the kinds that the last redraw put in place.
 */
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_COURSE_TYPE, E_WORK_STATUS } from '../../common/lessons/cards'
import { EVALUATE_DAY } from '../../common/lessons/lessons'
import { E_CARD_WHERE, E_COURSE_STATUS, E_DAILY_TIME } from '../../common/lessons/states'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { ONE_SECOND_TICK } from '../../common/time'
import type { ColourOf } from '../../component/look/controls'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { getNowTime } from '../../core/tools/now'
import { getImageResizerUrl, omission } from '../../core/tools/texts'
import { openHostPage } from '../../model/host_page'
import {
  buttonsOf,
  type CourseRecord,
  daysSince,
  EX_KEY_TIME,
  getKeyTime,
  hasLittleTeacher,
  hasPreview,
  hasWork,
  type LessonButton,
} from '../../model/live_lesson/lesson'
import { NewMainControl } from '../../model/new_main/NewMainControl'
import { card_course as layout, SUBJECTS } from '../../ui/main_ui/card_course'
import { dress } from './strip/button_look'
import { Card } from './strip/Card'
import { type ButtonColour, lessonActions } from './strip/lesson_actions'
import { showStart, showState } from './strip/signs'
import { swing } from './strip/swing'

const { COURSING, OVER } = E_COURSE_STATUS
const { NOT_SIGN, SIGN } = E_DAILY_TIME
/**
 * Compared as numbers further down, in ranges such as IN_15_MINS to COURSE_STARTED, so their
 * values have to rise in the order in which a lesson goes by.
 */
const { IN_3_HOURS, IN_15_MINS, COURSE_TIME_START_BUT_TEACHER_NOT_IN, COURSE_STARTED, COURSE_END } = EX_KEY_TIME

const COLOURS: Record<ButtonColour, ColourOf<'button'>> = {
  GREEN: 'green',
  ORANGE: 'orange',
  BLUE: 'blue',
  LIGHT_ORANGE: 'yellow',
  GRAY: 'grey',
}
/** Those of English have its colour. */
const ENGLISH: typeof COLOURS = { ...COLOURS, GREEN: 'purple', ORANGE: 'purple', BLUE: 'purple' }

/** What the bubble says as the lesson draws near; before that it counts down. */
const SAYS: Partial<Record<EX_KEY_TIME, string>> = {
  [IN_15_MINS]: '待上课',
  [COURSE_TIME_START_BUT_TEACHER_NOT_IN]: '待上课',
  [COURSE_STARTED]: '上课中',
}

/** The card of one live lesson. It follows the clock. */
export class card_course extends Card(layout) {
  private mCardWhere = E_CARD_WHERE.HOME
  /**
   * The same object that the caller passed, not a copy: showName may write to it, and the actions
   * hand it on.
   */
  private mCardInfo!: CourseRecord
  private start = 0
  /**
   * The key time that is on show. Undefined makes the next updateCountdown redraw everything.
   */
  private mKeyTime: EX_KEY_TIME | undefined
  private look: (typeof SUBJECTS)[keyof typeof SUBJECTS] = SUBJECTS.math
  /**
   * Index 0 is left, 1 the middle, 2 right. The array kinds uses the same places, and so does the
   * argument of onButtonClick.
   */
  private readonly row = [
    { button: this.btnLeft, label: this.labelLeft },
    { button: this.btnMid, label: this.labelMid },
    { button: this.btnRight, label: this.labelRight },
  ]
  /** What each of them offers. */
  private kinds: (LessonButton | undefined)[] = []

  constructor() {
    super()
    // The place is bound here, but what it offers is looked up at the click, so the listeners
    // needn't change when the buttons do.
    for (const [i, { button }] of this.row.entries()) button.on('click', this, this.onButtonClick, [i])
    this.btnGoCourse.on('click', this, this.onPlay)
    this.btnOpinion.on('click', this, this.onOpinion)
    this.imgCourseMask.on('click', this, this.onOpenDetail)
  }

  async setData(where: E_CARD_WHERE, lesson: CourseRecord): Promise<this> {
    this.mCardWhere = where
    this.mCardInfo = lesson
    this.start = showStart(this, lesson.startTime)
    this.showSubject()
    this.showName()
    this.imgCoursePic.skin = lesson.coverUrl ? getImageResizerUrl(lesson.coverUrl) : ''
    this.studyProgress()
    // A card can get data again while its loop runs; the old loop goes before a new one starts.
    clock.clear(this, this.updateCountdown)
    clock.loop(ONE_SECOND_TICK, this, this.updateCountdown)
    // Without this, a new lesson with the same key time as the last one would keep the old
    // buttons, star and sign.
    this.mKeyTime = undefined
    // Shows the right state at once instead of a second later. It follows the loop's start so that
    // a lesson already past IN_15_MINS can end the loop here.
    this.updateCountdown()
    return this
  }

  /**
   * Stops what would go on by itself on an unused card: the loop, the swinging bubble and the
   * moving buttons. The record stays until the next setData.
   */
  clearData() {
    clock.clear(this, this.updateCountdown)
    swing(this.imgCourseState, false)
    for (const { button } of this.row) button.motion = false
    this.imgCoursePic.skin = ''
  }

  // What it shows

  private showSubject() {
    // Some records have the number as a text.
    const subject = Number(this.mCardInfo.subjectType)
    // Whatever is neither Chinese nor English gets the look of maths. That includes a missing
    // subjectType, which becomes NaN and equals nothing.
    const isChinese = subject === E_SUBJECT_TYPE.CHINESE || subject === E_SUBJECT_TYPE.CHINESE_AB
    this.look = SUBJECTS[isChinese ? 'chinese' : subject === E_SUBJECT_TYPE.ENGLISH ? 'english' : 'math']
    this.imgBg.skin = this.mCardInfo.status === OVER ? this.look.after : this.look.before
    this.imgSubject.skin = this.look.icon
  }

  /**
   * A trial name of 12 characters becomes its first 8 plus three dots, and this goes back into the
   * record. Doing it again to those 11 characters gives the same text, so repeated calls with one
   * record do no harm.
   */
  private showName() {
    const lesson = this.mCardInfo
    const isTrial = Number(lesson.courseType) === E_COURSE_TYPE.TRY
    const { chapterName } = lesson
    // Reports and pages that the card opens get the short name of a trial lesson, too.
    if (isTrial && chapterName && chapterName.length > 8) lesson.chapterName = `${chapterName.slice(0, 8)}...`
    this.labelCourseName.text = shorten(lesson.chapterName ?? '')
    this.imgDemoCourse.visible = isTrial
  }

  /** The steps of the lesson that there are, in the middle of the card. */
  private studyProgress() {
    const lesson = this.mCardInfo
    const preview = hasPreview(lesson)
    const teacher = hasLittleTeacher(lesson)
    // A little teacher's task takes the place of the work, so the last step appears even if
    // hasWork says no.
    const work = teacher || hasWork(lesson)
    // With neither preview nor work the lesson would be the sole step, and then the whole box is
    // hidden.
    this.studyProgressBox.visible = !CPlayerInfo.instance().getIsGovermentAccount() && (preview || work)
    for (const node of [this.imgStatusPreview, this.labelPreview, this.line1]) node.visible = preview
    for (const node of [this.imgStatusWork, this.labelWork, this.line2]) node.visible = work
    // The row shifts when one end is missing: x is 150 with both, 225 with the preview alone and
    // 75 with the work alone.
    this.progressBox.x = preview && work ? 150 : preview ? 225 : 75

    const { status } = lesson
    const { step, line } = this.look
    // The assertion relies on hasLittleTeacher being true just for records that carry a
    // littleTeacher.
    const done = teacher ? lesson.littleTeacher!.userLittleTeacherStatus : lesson.onlineWorkStatus
    // Finished work still shows as open while checkStatus is NOT_SIGN; both conditions must hold
    // for the last line and step to turn.
    const isDone = Number(lesson.checkStatus) !== NOT_SIGN && done === E_WORK_STATUS.YES
    const hasBegun = status === COURSING || status === OVER
    this.imgStatusPreview.skin = lesson.prepareLessons === E_WORK_STATUS.YES ? step.done : step.open
    this.line1.skin = hasBegun ? line.done : line.open
    this.imgStatusCourse.skin = status === OVER ? step.done : status === COURSING ? step.now : step.open
    this.line2.skin = isDone ? line.done : line.open
    this.imgStatusWork.skin = isDone ? step.done : step.open
    this.labelWork.text = teacher ? '小老师' : '巩固'
  }

  /** All that changes by itself: once a second it looks how near the lesson is. */
  private readonly updateCountdown = () => {
    // Milliseconds until the start, negative once it has passed.
    const left = this.start - getNowTime().getTime()
    const near = getKeyTime(left, this.mCardInfo.status)
    // Ticks come each second, but the costly redraw happens just when the key time changes.
    if (near !== this.mKeyTime) this.showTime(near)
    // Has to follow showTime, which empties the text for this key time because SAYS has no entry
    // for it.
    if (near === IN_3_HOURS) this.labelCourseState.text = `倒计时\n${CTimeTool.tickToTimeString(left)}`
    // From its beginning on the service tells how it goes.
    if (near > IN_15_MINS) clock.clear(this, this.updateCountdown)
  }

  private showTime(near: EX_KEY_TIME) {
    this.mKeyTime = near
    const { checkStatus, score } = this.mCardInfo
    const isClose = near >= IN_15_MINS && near <= COURSE_STARTED
    // The star and the rating button both need this: the lesson has ended and the child signed in.
    const wasThere = near === COURSE_END && checkStatus === SIGN
    this.imgCourseState.visible = near >= IN_3_HOURS && near <= COURSE_STARTED
    this.labelCourseState.text = SAYS[near] ?? ''
    swing(this.imgCourseState, isClose)
    // After the end the sign tells the attendance, long before the start NOT_SIGN, and in between
    // it gets undefined while the bubble speaks.
    showState(this, near === COURSE_END ? checkStatus : near < IN_3_HOURS ? NOT_SIGN : undefined)
    // A cancelled lesson can still come near by the clock, but it gets no way in.
    this.btnGoCourse.visible = isClose && this.mCardInfo.status !== E_COURSE_STATUS.CANCEL
    // A score of 0 shows the star; a missing one counts as -1 and hides it.
    this.imgStar.visible = wasThere && (score ?? -1) >= 0
    this.labelStar.text = `${score}`
    this.btnOpinion.visible = wasThere && this.isShowOpinion()
    this.updateButton()
  }

  /** Parents who pay can rate a lesson for some weeks. */
  private isShowOpinion(): boolean {
    // The limit is exclusive: once the count of days equals EVALUATE_DAY the button is gone. A
    // lesson with isEvaluate 1 doesn't offer it either.
    const days = daysSince(this.start, getNowTime().getTime())
    return this.mCardInfo.isEvaluate !== 1 && CPlayerInfo.instance().getStudentPayStatus() && days < EVALUATE_DAY
  }

  /** One button in the middle, or two side by side. */
  private updateButton() {
    const lesson = this.mCardInfo
    const kinds = buttonsOf(lesson, this.start, getNowTime().getTime())
    // Looks are compared by identity, which works because showSubject takes them straight from
    // SUBJECTS.
    const colours = this.look === SUBJECTS.english ? ENGLISH : COLOURS
    // Two kinds [A, B] become [A, undefined, B], left and right. One kind [A] becomes [undefined,
    // A], the middle; the right place then reads undefined past the end and is hidden. With no
    // kinds, all three are hidden.
    this.kinds = kinds.length > 1 ? [kinds[0], undefined, kinds[1]] : [undefined, kinds[0]]
    this.row.forEach(({ button, label }, i) => {
      const kind = this.kinds[i]
      button.visible = !!kind
      // Set for hidden buttons as well, so that one which moved before it was hidden comes to
      // rest.
      button.motion = !!kind && !!lessonActions[kind].motion
      if (!kind) return
      const { text, colour } = lessonActions[kind]
      dress(button, label, text, colours[colour])
    })
  }

  // What it does

  /** The strip that holds it asks for newer data when the child comes back. */
  private flush() {
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardInfo)
  }

  private onButtonClick(place: number) {
    const kind = this.kinds[place]
    if (!kind) return
    lessonActions[kind].act(this.mCardInfo, this.mCardWhere)
    this.flush()
  }

  /**
   * Runs the READY action whatever the row of buttons offers at the moment.
   */
  private onPlay() {
    this.flush()
    lessonActions.READY.act(this.mCardInfo, this.mCardWhere)
  }

  private onOpinion() {
    // If the check refuses COURSE_EVAL, the tap ends here: no flush and no page.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.COURSE_EVAL)) return
    this.flush()
    const { liveId, isEvaluate, courseType } = this.mCardInfo
    openHostPage('open_classroomAppraise', { liveId, isEvaluate, courseType })
  }

  private onOpenDetail() {
    NewMainControl.getInstance().openDetailPage(this.mCardInfo, this.mCardWhere)
  }
}

/** A little longer than its shortened form, a name stays whole. */
function shorten(name: string): string {
  // Two limits keep a name from being cut for the sake of its last bit: if it fits into 24 it
  // stays whole, otherwise it is cut at 22.
  const short = omission(name, 22)
  return omission(name, 24) === name ? name : short
}
