/*
 * Lists the lessons a topic depends on, with the state of each, and offers the exploration once it
 * is unlocked. The page keeps a topic and draws everything from it; when the home or course list
 * behind announces new data, it takes the topic from there and draws again, or closes if the topic
 * has gone. Unfolding, or a booked lesson, asks the list behind for such data. From a row the
 * child goes on to make up for a missed lesson, from the button to the exploration or its report.
 */
import { clock } from '../../clock/clock'
import {
  EVENT_FLUSH_CARD,
  EVENT_FLUSH_CARD_NOW,
  EVENT_FLUSH_MAIN_PAGE_CARDS,
  EVENT_REFRESH_MISSEDLESSON,
} from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { E_CARD_WHERE, E_DAILY_TIME, E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { ECLASS_TYPE_NEW } from '../../common/lessons/subjects'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { formatDate } from '../../core/tools/dates'
import { onShowTips } from '../../core/tools/overlays'
import { getImageResizerUrl, omission } from '../../core/tools/texts'
import { KIND, openReportOf } from '../../model/check_and_evaluate/evaluations'
import { DataPoolEx, idOfTopic } from '../../model/home/DataPoolEx'
import { askMakeUp } from '../../model/homepage/make_up'
import { openHostPage } from '../../model/host_page'
import { startEvaluation } from '../../model/lesson/studentPageManage'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import type { LessonBefore, TopicToOpen } from '../../model/pages/check_and_evaluate'
import { newWish } from '../../model/while_here'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { evaluate_precondition as layout } from '../../ui/check_and_evaluate/evaluate_precondition'
import { WIDEST_NAME } from '../../ui/check_and_evaluate/lesson_row'
import { alone, loadConfig, opened } from '../home/card/parts/lesson_config'
import { FitRows } from './fit_rows'

/** Bus: the tip about the condition is tapped away. */
const TAG_PRO_EVALUATION_PRE = 'TAG_PRO_EVALUATION_PRE'

const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES, NOT_SIGN } = E_DAILY_TIME
const { WAITTING_DATE, DATED, OPEN, COURSED, LOST } = E_MISSED_COURSE_STATUS

const guide = (name: string) => `pages/check_and_evaluate/guide/${name}.png`

/** The lessons that must be over before a topic can be explored, and ways to make up for those that were missed. */
export class evaluate_precondition extends Page(layout) {
  /**
   * Comes in two shapes: the topic itself, or a unit that holds it in `evaluation`. Read the
   * status and the lock through `exploration`, the lessons from here.
   */
  private topic: TopicToOpen = {}
  /**
   * Decides which list is asked for newer data and which one is searched for the topic.
   */
  private where = E_CARD_WHERE.HOME
  /**
   * Set from the tap on help until the tip is hidden, the loading included, so that a second tap
   * opens no second tip.
   */
  private mActiveHelpWindow = false
  private readonly rows = new FitRows(this.box_board, this.list)

  override setPageData(_open: ParamRespOpenUI, { cardInfo, pageWhere }: Given<'evaluate_precondition'>) {
    this.topic = cardInfo ?? {}
    this.where = pageWhere ?? E_CARD_WHERE.HOME
    this.list.onRender((_, index) => this.onListRender(index))
    this.btn_close.on('click', this, this.closeMyView)
    this.btn_eva.on('click', this, this.onClickEvaluation)
    this.btnHelp.on('click', this, this.onHelp)
    const bus = EventNotice.instance()
    bus.AddNotice(DataPoolEx.HOME, this, this.updateView)
    bus.AddNotice(DataPoolEx.MY_COURSE, this, this.updateView)
    bus.AddNotice(EVENT_REFRESH_MISSEDLESSON, this, this.requestCardData)
    this.setMainUI()
  }

  override onPageUnfold() {
    this.reflushData()
  }

  private setMainUI() {
    const { courseList } = this.topic
    const { unLockStatus, status } = this.exploration
    this.btn_eva.visible = !!unLockStatus
    this.lab_eva.text = status === E_EVALUATION.END ? '查看报告' : '开始探索'
    // The rows stand in the order of the lessons, which is how a tap on a row finds its lesson.
    // The last one gets no line below.
    this.list.array = (courseList ?? []).map((lesson, i, all) => rowOf(lesson, i === all.length - 1))
    this.rows.show(this.list.length, unLockStatus ? 0 : this.btn_eva.height)
  }

  /**
   * One shape for both: the fields of the evaluation if there is one, with the lessons of the
   * unit, which win over any list in the evaluation.
   */
  private get exploration(): TopicToOpen {
    const { evaluation, courseList } = this.topic
    return evaluation ? { ...evaluation, courseList } : this.topic
  }

  private onListRender(index: number) {
    const cell = this.list.getCell(index)
    // The lesson is read at the tap, from the topic as it is by then, since `updateView` may have
    // replaced it.
    cell?.btn_review.on('click', this, () => this.gotoMakeUp(this.topic.courseList![index]))
  }

  private onClickEvaluation() {
    const { topic, exploration } = this
    if (exploration.status === E_EVALUATION.END) return void openReportOf(exploration, KIND.TOPIC)
    this.report('开始测评')
    // A copy, because `exploration` can be the kept topic itself, and the configuration added
    // below must not end up in that.
    const asked: TopicToOpen & { courseConfig?: unknown } = { ...exploration, categoryId: KIND.TOPIC }
    alone(topic, async () => {
      const isWanted = newWish(this)
      // The host gets the same as from the card behind.
      if (topic.evaluation) asked.courseConfig = await loading(loadConfig(this, asked.code), this)
      // The configuration may have taken a while; nothing starts if the child no longer wants it.
      if (isWanted()) await opened(startEvaluation(asked))
    })
  }

  private async gotoMakeUp(lesson: LessonBefore) {
    const { liveId = 0, remedialTeachChapterId = 0 } = lesson
    // The same test names the button in `rowOf`, so change both together. A row shows the button
    // for three states, and the two besides this one, booked and open, lead to the AI lesson.
    if (lesson.missedLessonStatus !== WAITTING_DATE) {
      this.report('学习AI补课')
      return this.learnAI_course(lesson)
    }
    this.report('立即补课')
    // With both ids the booking of this very lesson opens, and this page stays behind it. A
    // missing id counts as 0 and leads to the general list below.
    if (liveId > 0 && remedialTeachChapterId > 0) {
      const nums = { liveId, remedialTeachChapterId }
      return void openPage('missedlessons_second', { nums, states: 1, classify: ECLASS_TYPE_NEW.ALL })
    }
    // This page goes only if the list has really opened; otherwise the child would be left with
    // neither.
    if (!(await openPage('missedlessons'))) return
    if (this.where === E_CARD_WHERE.MY_COURSE) EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.topic)
    this.closeMyView()
  }

  private learnAI_course({ liveId = 0, remedialTeachChapterId }: LessonBefore) {
    const isWanted = newWish(this)
    // The tip is the second argument of `then`, so it stands for a failed request and not for an
    // error while the host's page opens.
    this.still(askMakeUp({ liveId, remedialTeachChapterId })).then(
      (data) => isWanted() && openHostPage('makeup_missed_lesson', { data }),
      () => onShowTips('没有找到相关课程信息'),
    )
  }

  /** The lists behind have newer data: the lessons as they are now, or nothing to show any more. */
  private updateView() {
    const evaId = idOfTopic(this.topic)
    // A unit without an evaluation can't be found again.
    if (evaId === undefined) return
    const isHome = this.where === E_CARD_WHERE.HOME
    const found = isHome ? DataPoolEx.getProEvaluateDataByEvaId(evaId) : DataPoolEx.getMyProEvaluateDataByEvaId(evaId)
    // Without lessons there is nothing left to show, so the page closes and doesn't keep the old
    // ones.
    if (!found?.courseList) return this.closeMyView()
    this.topic = found as TopicToOpen
    this.setMainUI()
  }

  /**
   * Only the third value of the notice counts; when it is missing, nothing is asked.
   */
  private requestCardData(_state: unknown, _kind: unknown, isBooked?: boolean) {
    if (isBooked) this.reflushData()
  }

  /**
   * Only asks. Newer data come back by the notices that call `updateView`.
   */
  private reflushData() {
    if (this.where === E_CARD_WHERE.HOME) EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS)
    if (this.where === E_CARD_WHERE.MY_COURSE) EventNotice.instance().Emit(EVENT_FLUSH_CARD_NOW, this.topic)
  }

  private async onHelp() {
    this.report('条件说明')
    // A tap while the tip loads or stands is reported all the same, but does no more.
    if (this.mActiveHelpWindow) return
    this.mActiveHelpWindow = true
    const isWanted = newWish(this)
    try {
      this.lab_help.text = await this.still(loading(CPlayerInfo.instance().getProEvaTips(), this))
      if (!isWanted()) {
        // The tip was never shown, so no tap will come to hide it; with the flag left on, the help
        // button would stay dead.
        this.mActiveHelpWindow = false
        return
      }
      this.img_help_tips.visible = true
      // Listens before the clear sheet opens, since the sheet's tap emits this event and is what
      // hides the tip.
      EventNotice.instance().AddNotice(TAG_PRO_EVALUATION_PRE, this, this.hideHelp)
      openPage('layer_top_touch', { eventCallBack: TAG_PRO_EVALUATION_PRE })
    } catch {
      // Resets the flag as well, so that the child can try again. The notice may not have been
      // added yet.
      this.hideHelp()
      onShowTips('提示获取失败, 请重试')
    }
  }

  private hideHelp() {
    this.mActiveHelpWindow = false
    this.img_help_tips.visible = false
    // Every showing adds the notice anew, so it has to go with the tip.
    EventNotice.instance().RemoveNotice(TAG_PRO_EVALUATION_PRE, this, this.hideHelp)
  }

  private closeMyView() {
    this.close()
  }

  private report(button: string) {
    SENSOR.STUDENT.专题测评独立卡片详情弹窗({
      button_name: `专题测评详情弹窗-${button}`,
      page_name: this.where === E_CARD_WHERE.HOME ? '首页查看专题测评卡' : '我的课程查看专题测评卡',
      evaName: this.topic.name,
      test_time: formatDate(new Date(clock.now())),
    })
  }
}

/** All that a row shows, also what it hides: rows are used again for other lessons. */
function rowOf(lesson: LessonBefore, isLast: boolean) {
  const { checkStatus, missedLessonStatus: made, coverUrl = '', chapterName, startTime = 0 } = lesson
  const isAway = checkStatus === ASK_FOR_LEAVE
  const isTruant = checkStatus === CUT_CLASSES
  // The name of the picture for a lesson that is done, or false: attended, made up after leave, or
  // made up after truancy.
  const state =
    (checkStatus === SIGN && 'img_checked') ||
    (isAway && made === COURSED && 'img_ai_finish') ||
    (isTruant && made === COURSED && 'img_transfer_finish')
  // Making up is offered after leave only. Leave with a date still to be booked shows the hint and
  // the button '立即补课'; leave with the state LOST shows the hint and, in place of the button, the
  // text that sends the family to the teacher.
  const canMakeUp = isAway && (made === WAITTING_DATE || made === DATED || made === OPEN)
  const hint = isTruant
    ? '你旷课了，联系补课完成学习吧'
    : isAway && made !== COURSED
      ? '你请假了，前往补课完成学习吧'
      : ''
  // A picture that is hidden gets no new skin; its `visible` is given each time, so one left from
  // another lesson isn't seen.
  return {
    img_course: getImageResizerUrl(coverUrl, 20),
    lab_name: omission(chapterName ?? '', WIDEST_NAME),
    lab_time: `上课时间：${CTimeTool.timeStampToDateString(startTime)}`,
    lab_text: hint,
    img_unstart: { visible: checkStatus === NOT_SIGN },
    img_icon: {
      visible: isAway || isTruant,
      ...(isAway || isTruant ? { skin: guide(isAway ? 'img_leave' : 'img_truancy') } : {}),
    },
    img_state: { visible: !!state, ...(state ? { skin: guide(state) } : {}) },
    lab_state: {
      visible: (isAway && made === LOST) || (isTruant && made !== COURSED),
      text: isAway ? '暂不提供AI补课，请联系班主任插班补课' : '暂不支持AI补课，\n请联系班主任补课',
    },
    btn_review: { visible: canMakeUp },
    lab_goto: made === WAITTING_DATE ? '立即补课' : '学习AI补课',
    panel_line: { visible: !isLast },
  }
}
