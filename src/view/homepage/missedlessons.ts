/*
 * Shows the missed lessons as a strip of cards whose button depends on the status of the lesson.
 * Each load goes through requestCardData, which asks with the current filter, keeps the answer in
 * `lessons` and lays out the list from it. Loads are started when the page opens or is seen again,
 * when the filter or the empty notice asks for one, and when a booking window closes. The cards
 * know only their index, so the list and `lessons` have to change together.
 */
import { EVENT_CLOSE_PAGE_FOR_JIANYI, EVENT_REFRESH_MISSEDLESSON } from '../../common/events'
import { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { E_CARD_WHERE, E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { ECLASS_TYPE_NEW } from '../../common/lessons/subjects'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { warn } from '../../core/tools/log'
import { omission } from '../../core/tools/texts'
import { askMissed, type MissedLesson, timeOf } from '../../model/homepage/make_up'
import { UIHelper } from '../../model/lesson/UIHelper'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import { missedlessons as layout } from '../../ui/homepage/missedlessons'
import { dress } from '../main_ui/strip/button_look'
import { reportOf } from '../main_ui/strip/lesson_actions'
import { NoCards } from '../main_ui/strip/NoCards'
import { suggestions } from '../new_main/suggestions'
import { MissedFilterPanel } from './MissedFilterPanel'

const { WAITTING_DATE, DATED, OPEN, COURSED, LOST } = E_MISSED_COURSE_STATUS
const { MY_COURSE } = E_CARD_WHERE

/**
 * Label and tap of the button for each status. A status without `act` gets no button; those with
 * `act` run it from onCard.
 */
const ACTIONS: Record<E_MISSED_COURSE_STATUS, { text: string; act?: (lesson: MissedLesson) => unknown }> = {
  [WAITTING_DATE]: {
    text: '预约补课',
    act: (lesson) => {
      SENSOR.STUDENT['预约AI补课按钮（课程卡片）'](reportOf(lesson, MY_COURSE))
      return openPage('missedlessons_second', { nums: lesson, states: 1, classify: ECLASS_TYPE_NEW.ALL })
    },
  },
  [DATED]: { text: '预约补课', act: () => openPage('pop_windows', { nums: ESHOWWIN_STATE.ORDER_FAILED_RE }) },
  [OPEN]: {
    text: '学习AI课',
    act: (lesson) => {
      SENSOR.STUDENT['学习AI课按钮（课程卡片）'](reportOf(lesson, MY_COURSE))
      return UIHelper.enableLearnAICourse(lesson, '', MY_COURSE)
    },
  },
  [COURSED]: {
    text: '再学一次',
    act: (lesson) => {
      SENSOR.STUDENT['再学一遍-AI补课卡片']({})
      return UIHelper.enableLearnAICourse(lesson, '学习AI课按钮（课程卡片）', MY_COURSE)
    },
  },
  [LOST]: { text: '' },
}

/** Lessons that the child missed, and the ways to make up for them. */
export class missedlessons extends Page(layout) {
  /**
   * Replaced as a whole by each accepted answer, and read by index when a card is drawn or tapped.
   */
  private lessons: readonly MissedLesson[] = []
  /** Of the strip, as it is laid out. */
  private readonly widest = this.list.width
  /** Number of the latest request. */
  private asked = 0
  private readonly filter = new MissedFilterPanel(this, () => this.reload())
  private readonly noCards = new NoCards(this.img_none, this, () => this.reload())

  override async setPageData() {
    SENSOR.STUDENT.我的补课页({})
    this.btn_return.on('click', this, () => this.close())
    this.btnBk.on('click', this, () => openPage('bk_tip'))
    this.btn_select.on('click', this, this.onSelect)
    this.lab_select.text = '不限,不限,待补课'
    this.list.onRender((cell, index) => {
      const lesson = this.lessons[index]
      // A status that the table does not know is treated like LOST: empty text and a hidden
      // button.
      const { text, act } = ACTIONS[lesson.missedLessonStatus] ?? ACTIONS[LOST]
      cell.btn_click.visible = !!act
      dress(cell.btn_click, cell.lab_btn, text, lesson.missedLessonStatus === COURSED ? 'blue' : 'orange')
      cell.btn_click.on('click', this, this.onCard, [index])
    })
    // The event carries values, but requestCardData takes none: the list is asked for anew
    // whatever the child did in the window.
    EventNotice.instance().AddNotice(EVENT_REFRESH_MISSEDLESSON, this, this.requestCardData)
    this.filter.load()
    await this.still(loading(this.requestCardData(), this))
    suggestions.instance().show(this, 'makeLesson')
  }

  override onPageUnfold() {
    // The child comes back from the lesson that made up for one.
    this.requestCardData()
    suggestions.instance().show(this, 'makeLesson')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  private onSelect() {
    SENSOR.STUDENT['筛选-补课列表']({})
    this.filter.open()
  }

  private async reload() {
    await loading(this.requestCardData(), this)
  }

  private async requestCardData() {
    // Several loads can be under way at once. If request 2 starts while 1 is still running,
    // `asked` is 2, and the answer to 1 is dropped whenever it arrives, so an old filter cannot
    // overwrite a newer one.
    const number = ++this.asked
    const { lessons, hasTerms } = await this.still(askMissed(this.filter.filter))
    if (number !== this.asked) return
    if (!lessons) warn('请求：获取AI筛选卡片信息失败')
    this.btnBk.visible = hasTerms && !AreaConfig.instance().isAbroad
    // A failed request leaves `lessons` undefined. That empties the strip just as an empty answer
    // does, but the notice below tells the two apart: 'failed' for the one, 'none' for the other.
    this.lessons = lessons ?? []
    this.gather()
    this.list.array = this.lessons.map(({ coverUrl, chapterName, startTime }) => ({
      img_course: coverUrl ?? '',
      lab_titile: omission(chapterName ?? '', 18),
      lab_time: `缺课时间${timeOf(startTime)}`,
    }))
    this.list.visible = this.lessons.length > 0
    this.noCards.show(!lessons ? 'failed' : lessons.length ? undefined : 'none')
  }

  /** Few cards stand in the middle. */
  private gather() {
    const { list, lessons } = this
    // The last card needs no gap behind it, hence the minus. With a pitch of 300, a spaceX of 20
    // and three lessons the list is 880 wide, or as wide as `widest` if that is less. No lessons
    // count as one, so the width does not fall below that of a single card.
    list.width = Math.min(this.widest, Math.max(1, lessons.length) * list.pitch - list.spaceX)
  }

  private onCard(index: number) {
    const lesson = this.lessons[index]
    // The lesson is looked up at the time of the tap. An index beyond the current lessons, or a
    // status without an action, does nothing.
    if (lesson) ACTIONS[lesson.missedLessonStatus]?.act?.(lesson)
  }
}
