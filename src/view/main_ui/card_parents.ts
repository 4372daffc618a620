/*
 * Takes a lesson for parents through five states, from far off to over. Each tick works out the
 * state from the record's status and the time left; a change redraws the card, and during the
 * countdown the remaining time is written as well. The loop lasts through 'far' and 'countdown',
 * so going from waiting to running or over takes new data. The main button stays on the card and
 * changes its meaning with the state, which its handler reads at the click.
 */
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { TICK_3_HOURS, TICK_15_MINS } from '../../common/lessons/cards'
import { E_CARD_WHERE, E_COURSE_STATUS, E_DAILY_TIME } from '../../common/lessons/states'
import { ONE_SECOND_TICK } from '../../common/time'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { getImageResizerUrl } from '../../core/tools/texts'
import { openHostPage } from '../../model/host_page'
import { UIHelper } from '../../model/lesson/UIHelper'
import type { CourseRecord } from '../../model/live_lesson/lesson'
import { card_parents as layout } from '../../ui/main_ui/card_parents'
import { fitLines } from '../fit_text'
import { dress } from './strip/button_look'
import { Card } from './strip/Card'
import { showStart, showState } from './strip/signs'
import { swing } from './strip/swing'

const { NOT_SIGN, SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME

type State = 'far' | 'countdown' | 'waiting' | 'running' | 'over'

const AHEAD = '家长课在第2节试听结束后开启，欢迎各位家长准时参与'
const THANKS = '课程已结束，感谢各位家长的出席，期待您和孩子加入青栗'

/** A live lesson for parents: when it is, the way in, and then what it was about. */
export class card_parents extends Card(layout) {
  private mCardWhere = E_CARD_WHERE.HOME
  private mCardInfo!: CourseRecord
  private start = 0
  /**
   * The state on show; undefined makes the next update redraw it.
   */
  private state: State | undefined

  constructor() {
    super()
    this.btnEnter.on('click', this, this.clickEnterBtn)
    this.btnOpinion.on('click', this, this.clickOption)
    this.btnPlay.on('click', this, this.clickPlay)
  }

  async setData(where: E_CARD_WHERE, lesson: CourseRecord): Promise<this> {
    this.mCardWhere = where
    this.mCardInfo = lesson
    this.start = showStart(this, lesson.startTime)
    this.labelCourseName.text = lesson.chapterName ?? ''
    fitLines(this.labelCourseName)
    this.imgCoursePic.skin = lesson.coverUrl ? getImageResizerUrl(lesson.coverUrl) : ''
    // Changes the words alone: a rated lesson can still be opened from this button.
    this.labelOpinion.text = lesson.isEvaluate ? '已评价' : '评价'
    // Another lesson may be in the same state as the last, and without this its view wouldn't be
    // redrawn.
    this.state = undefined
    clock.clear(this, this.update)
    clock.loop(ONE_SECOND_TICK, this, this.update)
    // After the loop's start, so that a lesson that needs no clock ends the loop at once.
    this.update()
    return this
  }

  clearData() {
    clock.clear(this, this.update)
    swing(this.imgCourseState, false)
    this.btnEnter.motion = false
    this.imgCoursePic.skin = ''
  }

  /** Once a second it looks whether it is time to go in. */
  private readonly update = () => {
    const left = this.start - getNowTime().getTime()
    const state = this.stateAt(left)
    if (state !== this.state) this.setStateView(state)
    // Comes after setStateView, which puts a fixed text into the same label. In any state but this
    // and 'far' the clock has no more to change, and the loop ends.
    if (state === 'countdown') this.labelCourseState.text = `倒计时\n${CTimeTool.tickToTimeString(left)}`
    else if (state !== 'far') clock.clear(this, this.update)
  }

  /**
   * The status outranks the clock. COURSING is running at any time, and whatever is neither that
   * nor WAITTING counts as over. For a waiting lesson, 4 hours left is 'far', 2 hours is
   * 'countdown' and 10 minutes is 'waiting'; exactly 15 minutes is still 'countdown'. A start that
   * has passed gives a negative number and stays 'waiting'.
   */
  private stateAt(left: number): State {
    const { status } = this.mCardInfo
    if (status === E_COURSE_STATUS.COURSING) return 'running'
    if (status !== E_COURSE_STATUS.WAITTING) return 'over'
    if (left >= TICK_3_HOURS) return 'far'
    return left >= TICK_15_MINS ? 'countdown' : 'waiting'
  }

  private setStateView(state: State) {
    this.state = state
    const isOver = state === 'over'
    const isOpen = state === 'waiting' || state === 'running'
    this.labelDetail.text = isOver ? THANKS : AHEAD
    this.btnOpinion.visible = isOver
    // Shown while waiting but not while running; then the main button is the way in.
    this.btnPlay.visible = state === 'waiting'
    this.imgCourseState.visible = isOpen || state === 'countdown'
    this.labelCourseState.text = state === 'running' ? '上课中' : '待上课'
    swing(this.imgCourseState, isOpen)
    // The sign gets the attendance after the end and NOT_SIGN far ahead; in the other states the
    // bubble is shown and the sign gets undefined.
    showState(this, isOver ? this.attendance() : state === 'far' ? NOT_SIGN : undefined)
    this.btnEnter.motion = isOpen
    if (isOver) dress(this.btnEnter, this.labelMid, '讲座资料', 'blue')
    else dress(this.btnEnter, this.labelMid, isOpen ? '进入教室' : '从未开课', isOpen ? 'orange' : 'grey')
  }

  /** Who neither came nor stayed away had asked for leave. */
  private attendance() {
    const { checkStatus } = this.mCardInfo
    return checkStatus === SIGN || checkStatus === CUT_CLASSES ? checkStatus : ASK_FOR_LEAVE
  }

  private clickEnterBtn() {
    // The grey button still takes taps, and this tells why nothing opens.
    if (this.state === 'far' || this.state === 'countdown') return onShowTips('家长课还未开始哦')
    if (this.state !== 'over') return this.enter()
    // After the end the same button leads to the lecture's material instead of the classroom.
    openHostPage('lecture_data', { data: this.mCardInfo, publicConfig: CPlayerInfo.instance().getPublicConfig() })
  }

  private clickOption() {
    // Refused by the check, the tap neither flushes nor opens the rating.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.COURSE_EVAL)) return
    this.flush()
    const { liveId, isEvaluate, courseType } = this.mCardInfo
    openHostPage('open_classroomAppraise', { liveId, isEvaluate, courseType })
  }

  /**
   * Enters the lesson as the main button does, but first asks for newer data.
   */
  private clickPlay() {
    this.flush()
    this.enter()
  }

  private enter() {
    UIHelper.enbleNativeLiveCourse(this.mCardInfo, '进入课堂按钮（课程卡片）', this.mCardWhere)
  }

  private flush() {
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardInfo)
  }
}
