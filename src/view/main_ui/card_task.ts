/*
 * Combines the next lesson with either a list of tasks or the daily practice. Setting data shows
 * the lesson first, then picks one of the two lists; the practice needs its switch on, its service
 * open and no next lesson. A loop of one second keeps the lesson's button in step with the clock
 * until its state no longer depends on it. The rows' data is kept in tasks and levels in the order
 * shown, so a click's index finds its entry. Events from outside restart the finger's motion or
 * work out the lesson and tasks again.
 */
import { clock } from '../../clock/clock'
import { toBoolean } from '../../common/convert'
import { EVENT_EFFSHOW, EVENT_FLUSH_CARD, EVENT_MOVE_HOMEPAGE_ITEM, EVENT_REFRESH_CARD_TIME } from '../../common/events'
import { EENTRANCE_TYPE, ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { E_CARD_WHERE, E_CARD_WHERE_NAME } from '../../common/lessons/states'
import { E_GAME_PAGE } from '../../common/playground/playground'
import { ONE_SECOND_TICK } from '../../common/time'
import type { ColourOf } from '../../component/look/controls'
import { INK, SOFT } from '../../component/look/words'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { omission } from '../../core/tools/texts'
import { sound } from '../../engine/sound/sound'
import { chain, stopTweens } from '../../engine/tween'
import { KIND } from '../../model/check_and_evaluate/evaluations'
import { HomeStudy } from '../../model/home/HomeStudy'
import { entryWindow } from '../../model/lesson/entry_window'
import { E_HOMEWORK, type EvaluationItem, UIHelper } from '../../model/lesson/UIHelper'
import {
  isPracticeOpen,
  levelsLeft,
  type PracticeLevel,
  paper_Status,
  playLevel,
  reportPractice,
} from '../../model/main_ui/practice'
import {
  type NextLesson,
  nextLessonOf,
  type Task,
  type TaskKind,
  type TaskRecord,
  tasksOf,
} from '../../model/main_ui/tasks'
import { NewMainControl } from '../../model/new_main/NewMainControl'
import { openPage } from '../../model/open_page'
import { card_task as layout } from '../../ui/main_ui/card_task'
import { dress } from './strip/button_look'
import { Card } from './strip/Card'

const { ONE, TWO } = E_DATA_TYPE
const art = (name: string) => `pages/main_ui/cards/${name}.png`

/** Behind a task: the way to it, or that it is done. */
const [GO, DONE] = [art('card_circel_15'), art('card_circel_14')]

const LOGOS: Record<TaskKind, string> = {
  preview: art('card_book_4'),
  work: art('card_book_2'),
  evaluation: art('card_book_6'),
  beginner: art('card_intro'),
}

/** The next lesson's button. While it counts down it shows the time that is left. */
const ACTION: Record<Exclude<NextLesson, 'none'>, { text: string; colour: ColourOf<'button'> }> = {
  over: { text: '已下课', colour: 'grey' },
  prepare: { text: '课前准备', colour: 'blue' },
  countdown: { text: '', colour: 'grey' },
  ready: { text: '准备上课', colour: 'orange' },
  coursing: { text: '正在上课', colour: 'orange' },
  leave: { text: '你已请假', colour: 'grey' },
}

/** The clock changes these. */
const WAITING: readonly NextLesson[] = ['prepare', 'countdown', 'ready']

const SOUNDS = 'pages/main_ui/daily_win'
/**
 * Also stands in for any paperStatus that LEVELS doesn't list, so an unknown state can't be
 * played.
 */
const LOCKED = {
  text: '还未解锁',
  tip: '该关卡还未解锁，请等待',
  told: '待解锁',
  icon: art('img_lockLogo2'),
  voice: `${SOUNDS}/lock.wav`,
}
/** The levels of the daily practice by their state. */
const LEVELS: Record<number, { text: string; icon: string; told?: string; tip?: string; voice?: string }> = {
  [paper_Status.LOCKED]: LOCKED,
  [paper_Status.UNLOCK_BEFORE_FINISH]: { text: '开始巩固', icon: art('img_arrow'), told: '待完成' },
  [paper_Status.UNLOCK_BEFORE_NO_FINISH]: {
    text: '未达成开启条件',
    icon: art('img_lockLogo1'),
    told: '待开启',
    tip: '前一个关卡获得1至3星，该关卡才能开启哦',
    voice: `${SOUNDS}/unPlay.wav`,
  },
  [paper_Status.FINISH]: { text: '已完成', icon: '' },
}

/** What a child sees before the service has levels: the first line leads to where they begin. */
const BEGIN = { text: '开启闯关', icon: art('img_arrow') }
/**
 * The entry without a level is the line that leads to the start. The code recognises these objects
 * by identity, with FIRST.includes, so they must be put into the list as they are, not copied.
 */
const FIRST: Partial<PracticeLevel>[] = [
  {},
  { level: 1, levelName: '趣味观察（上）', paperStatus: paper_Status.LOCKED },
  { level: 2, levelName: '趣味观察（下）', paperStatus: paper_Status.LOCKED },
]

/** What a child should do now: its next lesson, and below that its tasks, or the daily practice if there is no lesson. */
export class card_task extends Card(layout) {
  private mCardWhere = E_CARD_WHERE.HOME
  private mCardInfo: TaskRecord = {}
  /**
   * The state that the button was last dressed for; its click handler decides by it.
   */
  private state: NextLesson | undefined
  private tasks: Task[] = []
  private levels: Partial<PracticeLevel>[] = []

  constructor() {
    super()
    this.btnAction.on('click', this, this.onCardBtnClick)
    this.btnGoDaily.on('click', this, this.goTower)
    // An index without an entry gives undefined, which onTask and onLevel both accept and ignore.
    this.listPlan.onPointer((event, index) => event.type === 'click' && this.onTask(this.tasks[index]))
    this.dailyList.onPointer((event, index) => event.type === 'click' && this.onLevel(this.levels[index]))
    for (const event of [EVENT_EFFSHOW, EVENT_MOVE_HOMEPAGE_ITEM])
      EventNotice.instance().AddNotice(event, this, () => this.point())
    EventNotice.instance().AddNotice(EVENT_REFRESH_CARD_TIME, this, this.followDay)
  }

  async setData(where: E_CARD_WHERE, record: TaskRecord): Promise<this> {
    this.mCardWhere = where
    this.mCardInfo = record
    // Makes update dress the button again even if the new record leads to the same state.
    this.state = undefined
    this.showLesson()
    const canPractise = toBoolean(record.rurireWorkTaskSwitch as never)
    // A lesson comes first: with a liveId the tasks are shown, however open the practice is.
    const practises = !record.liveTask?.liveId && canPractise && isPracticeOpen(record.rurireWorkTask ?? {})
    this.listPlan.visible = !practises
    this.dailyList.visible = this.imgPic.visible = practises
    // Depends on the switch alone, so the way to the tower can also be there beside the tasks.
    this.btnGoDaily.visible = canPractise
    if (practises) this.showLevels()
    else this.showTasks()
    // A list that fits its space has nothing to scroll and needs no bar. This has to wait until
    // the rows are filled in.
    for (const { bar, scroll } of [this.listPlan, this.dailyList]) bar.visible = scroll.max > 0
    return this
  }

  clearData() {
    // The card still listens for EVENT_REFRESH_CARD_TIME. With an empty record showLesson finds no
    // lesson, so that event can't start the loop again.
    this.mCardInfo = {}
    clock.clear(this, this.update)
    this.rest()
  }

  /** What was for tomorrow may be for today by now, although the record is the same. */
  private followDay() {
    // The daily practice isn't drawn again here, as it doesn't depend on the day in this card.
    this.showLesson()
    if (this.listPlan.visible) this.showTasks()
  }

  // The next lesson

  private showLesson() {
    const { liveTask } = this.mCardInfo
    const hasLesson = !!liveTask?.liveId
    for (const node of [this.labelTips, this.labelCourseName, this.labelDate, this.btnAction]) node.visible = hasLesson
    this.labelCenterTips.visible = !hasLesson
    // Before the early return, so that a card which has lost its lesson doesn't keep ticking.
    clock.clear(this, this.update)
    if (!hasLesson) return
    const name = liveTask.chapterName ?? ''
    // A name that fits into 18 stays whole; a longer one is cut at 16, so that a cut is worth its
    // dots.
    this.labelCourseName.text = omission(name, 18) === name ? name : omission(name, 16)
    const start = CTimeTool.createTimeFromLocalTime(liveTask.startTime ?? '')
    this.labelDate.text = `${start.getDateString()} ${start.getTimeString()}`
    clock.loop(ONE_SECOND_TICK, this, this.update)
    this.update()
  }

  /** Follows the clock until the lesson runs. */
  private readonly update = () => {
    const { state, left } = nextLessonOf(this.mCardInfo, getNowTime().getTime(), entryWindow())
    if (state === 'none') return
    const { text, colour } = ACTION[state]
    // Dressing is needed for a new state alone; the ticks in between leave the button as it is.
    if (state !== this.state) dress(this.btnAction, this.labelAction, text, colour)
    // After dress, which sets the empty text that ACTION has for the countdown.
    if (state === 'countdown') this.labelAction.text = CTimeTool.tickToTimeString(left)
    // In any state outside WAITING the clock has no more to say, and the loop ends.
    if (!WAITING.includes(state)) clock.clear(this, this.update)
    this.state = state
  }

  /** What the child does now changes what is left to do: the strip asks again when it comes back. */
  private flush() {
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardInfo)
  }

  private onCardBtnClick() {
    // The assertion holds because showLesson hides this button when there is no lesson.
    const lesson = this.mCardInfo.liveTask!
    // Happens in each state, also when the tap then just opens a notice or, as with 'over', does
    // nothing more.
    this.flush()
    switch (this.state) {
      case 'prepare':
        CDataStatistics.reqDataStatistics(ONE, EVENT_KEY.PREPARE_TASK)
        return NewMainControl.getInstance().openDetailPage(lesson, this.mCardWhere)
      case 'countdown':
        return void openPage('pop_windows', { nums: ESHOWWIN_STATE.COURSE_NOSTARTED })
      case 'leave':
        return void openPage('pop_windows', { nums: ESHOWWIN_STATE.COURSE_LEAVE })
      case 'ready':
      case 'coursing':
        CDataStatistics.reqDataStatistics(TWO, EVENT_KEY.CLASS_TASK)
        UIHelper.enbleNativeLiveCourse(lesson, '上课按钮（任务卡片）', this.mCardWhere)
    }
  }

  // Tasks

  private showTasks() {
    const { tasks, isUrgent } = tasksOf(this.mCardInfo, getNowTime().getTime())
    // Same order and length as the rows set next; onTask relies on that.
    this.tasks = tasks
    // Two separate things: isActive decides how strong a row looks, canOpen whether it shows the
    // way or the mark for done.
    this.listPlan.array = tasks.map(({ kind, text, isActive, canOpen }) => ({
      bg: { alpha: isActive ? 1 : 0.6 },
      imgLogo: { skin: LOGOS[kind], gray: !isActive },
      labelPlanTips: { text, color: isActive ? INK : SOFT },
      btnPlan: { skin: canOpen ? GO : DONE },
    }))
    // Set before point, which reads it to decide whether anything should move.
    this.imgArrow.visible = isUrgent
    this.point()
  }

  /** A finger points at what is most urgent, and a light runs over it. */
  private point() {
    const { imgArrow, imgHighlight } = this
    // Ends the earlier motion first; the events may call this while the finger is still moving.
    this.rest()
    // A finger without a visible list to point at is hidden, and no motion starts.
    if (!imgArrow.visible || !this.listPlan.visible) return void (imgArrow.visible = false)
    const [near, far] = [520, 540]
    Object.assign(imgArrow, { x: far, alpha: 1 })
    const nudge = [near, far, near, far].map((x) => [{ x }, 500] as [object, number])
    // One round takes 500, then four moves of 500 between 520 and 540, a fade of 500 and a pause
    // of 1000: 4000 in all.
    chain(imgArrow, [[{ alpha: 1 }, 500], ...nudge, [{ alpha: 0 }, 500], [{ alpha: 0 }, 1000]], true)
    const { x, width } = this.listPlan
    // The furthest x at which the light still lies within the list.
    const end = x + width - imgHighlight.width
    // With x = 0 and end = 400 the light reaches 100 after 750, 300 after another 1500 and 400
    // after the last 750. It appears over the first quarter, fades over the last one and keeps the
    // same average pace.
    const steps = [
      [{ x, alpha: 0 }, 0],
      [{ x: x + (end - x) / 4, alpha: 1 }, 750],
      [{ x: end - (end - x) / 4 }, 1500],
      [{ x: end, alpha: 0 }, 750],
    ] as [object, number][]
    chain(imgHighlight, steps, true)
  }

  /**
   * Hides the light but leaves the finger as it is; callers decide whether that stays visible.
   */
  private rest() {
    stopTweens(this.imgArrow)
    stopTweens(this.imgHighlight)
    this.imgHighlight.alpha = 0
  }

  private onTask(task: Task | undefined) {
    // Rows that can't be opened do nothing, not even a flush.
    if (!task?.canOpen) return
    this.flush()
    const { liveTask, onlineWorkTask, subjectEvaTask, recordBeginner } = this.mCardInfo
    switch (task.kind) {
      case 'preview':
        CDataStatistics.reqDataStatistics(ONE, EVENT_KEY.PREVIEW_TASK)
        // The preview can be in the list without a next lesson to open; then this is logged and
        // nothing opens.
        if (!liveTask?.liveId) return warn('没有下节课，无法预习')
        return void UIHelper.openNativePreviewCourse(liveTask, '预习按钮（任务卡片）', this.mCardWhere)
      case 'work':
        CDataStatistics.reqDataStatistics(ONE, EVENT_KEY.HOME_WORK_TASK)
        return void UIHelper.openNativeHomeWorkCourse(
          onlineWorkTask!,
          E_HOMEWORK.LIVE,
          '练习按钮（任务卡片）',
          this.mCardWhere,
        )
      case 'evaluation':
        CDataStatistics.reqDataStatistics(ONE, EVENT_KEY.EVALUATE_TASK)
        SENSOR.STUDENT['开始专题测评按钮（任务卡片）']({
          coursewareName: subjectEvaTask!.name,
          special_topic_assess_ID: `${subjectEvaTask!.evaId}`,
          page_source: E_CARD_WHERE_NAME[this.mCardWhere],
        })
        // The category is added to a copy, and the record stays as it came.
        return void UIHelper.openNativeEvaluationLesson({ ...subjectEvaTask, categoryId: KIND.TOPIC } as EvaluationItem)
      case 'beginner': {
        const { recordCid: id, campId } = recordBeginner!
        openPage('cousel_view', [null, false, { id: id!, campId: campId! }, EENTRANCE_TYPE.RM])
      }
    }
  }

  // The daily practice

  private showLevels() {
    this.rest()
    // The finger belongs to the tasks. Hidden here, it also stays off when an event calls point.
    this.imgArrow.visible = false
    const levels = levelsLeft(this.mCardInfo.rurireWorkTask ?? {})
    // With no levels left to show, the three prepared lines fill the list.
    this.levels = levels.length ? levels : FIRST
    // Seven levels make a week: level 7 gives ceil(7 / 7) = 1, level 8 gives 2. The prepared lines
    // name the first week themselves, and the line without a level names none.
    this.dailyList.array = this.levels.map((each) => {
      const { level, levelName, paperStatus } = each
      const { text, icon } = level ? (LEVELS[paperStatus!] ?? LOCKED) : BEGIN
      // The arrow marks a line that can be opened; art builds equal strings for equal names, so
      // the comparison works. A finished level has no icon, and its button is hidden.
      const isOpen = icon === art('img_arrow')
      return {
        level: level ? `关卡${level}` : '每日一练',
        levelName: levelName ?? '',
        week: level ? (FIRST.includes(each) ? '第一周' : `第${Math.ceil(level / 7)}周`) : '',
        labStatus: { text, color: isOpen ? '#03CA8B' : '#3C505A', alpha: isOpen ? 1 : 0.4 },
        btnGo: { skin: icon, visible: !!icon },
      }
    })
  }

  private onLevel(level: Partial<PracticeLevel> | undefined) {
    if (!level) return
    // The line that leads to the start has no level number; it is reported without one and goes to
    // the tower.
    if (!level.level) {
      reportPractice()
      return this.goTower()
    }
    const { tip, told, voice } = LEVELS[level.paperStatus!] ?? LOCKED
    // Finished levels have no told, so a tap on them is neither reported nor answered.
    if (!told) return
    // Prepared lines don't come from the service, so they are reported by their state alone.
    const isKnown = !FIRST.includes(level)
    reportPractice(isKnown ? (level as PracticeLevel) : undefined, told)
    // No tip means that the level can be played. Prepared lines are LOCKED and have a tip, so
    // playLevel gets none of them.
    if (!tip) {
      this.flush()
      return void playLevel(level as PracticeLevel)
    }
    onShowTips(tip)
    // The assertion holds because both entries with a tip also have a voice; a new one with a tip
    // needs a voice, too.
    sound.play(voice!, { page: this })
  }

  /** To the tower where all levels are, once its packages are here. */
  private goTower() {
    HomeStudy.instance().loadPlayGameRes(E_GAME_PAGE.WISDOM_CASTLE)
  }
}
