/*
 * Shows a topic in one of three states: locked, ready to evaluate, or done with a report and the
 * chance to repeat. Setting data picks the buttons, and the handlers then work on the stored
 * record and place. A first start and a repeat both end in explore, which reports, asks for newer
 * data and opens the evaluation, in that order. The protected record and methods are what a
 * subclass can use or replace, while the choice of state stays in setData.
 */
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { E_CARD_WHERE, E_CARD_WHERE_NAME } from '../../common/lessons/states'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { formatDate } from '../../core/tools/dates'
import { omission } from '../../core/tools/texts'
import { Again } from '../../model/check_and_evaluate/again'
import { KIND, openReportOf } from '../../model/check_and_evaluate/evaluations'
import { startEvaluation, type TopicEvaluation } from '../../model/lesson/studentPageManage'
import { openPage } from '../../model/open_page'
import { card_pro_evaluation as layout } from '../../ui/main_ui/card_pro_evaluation'
import { cutText } from '../fit_text'
import { Card } from './strip/Card'

/** A topic, as the strips' service has it. */
export interface TopicRecord extends TopicEvaluation {
  /** An `E_EVALUATION`. */
  status?: number
  /** 0 until its lessons are over. */
  unLockStatus?: number | boolean
  courseName?: string
  /** 1: there is a report; until then only a result. */
  reportGenerateStatus?: number
  chineseReportUrl?: string
}

/** A topic of maths to explore, and what came of it. */
export class card_pro_evaluation extends Card(layout) {
  protected mCardInfo: TopicRecord = {}
  private mCardWhere = E_CARD_WHERE.HOME
  /**
   * The arrow function looks explore up when it is called, so a subclass's own version is used.
   */
  private readonly again = new Again(() => this.explore())

  constructor() {
    super()
    this.btnNotEnable.on('click', this, this.onLocked)
    this.imgCoursePic.on('click', this, this.onPicture)
    this.btnEvaluation.on('click', this, this.onClickEvaluation)
    this.btnReEvoluation.on('click', this, this.onClickReEvaluation)
    this.btnReport.on('click', this, this.onReport)
  }

  async setData(where: E_CARD_WHERE, topic: TopicRecord): Promise<this> {
    this.mCardWhere = where
    this.mCardInfo = topic
    // The END status isn't enough: a topic that is still locked counts as locked, whatever its
    // status says.
    const isDone = !!topic.unLockStatus && topic.status === E_EVALUATION.END
    this.labelTestName.text = omission(topic.name ?? '', 20)
    this.btnNotEnable.visible = !topic.unLockStatus
    // Together with the lines around it this leaves one state: locked shows btnNotEnable, unlocked
    // shows btnEvaluation, and done shows the report and the repeat.
    this.btnEvaluation.visible = !!topic.unLockStatus && !isDone
    this.btnReport.visible = this.btnReEvoluation.visible = isDone
    this.showMore()
    return this
  }

  clearData() {
    this.again.forget()
  }

  /**
   * Forgets here too, since a card can be destroyed without clearData having run.
   */
  override destroy(withChildren?: boolean) {
    this.again.forget()
    super.destroy(withChildren)
  }

  // What a topic of Chinese has otherwise

  protected showMore() {
    this.labelTips.text = `内含课程:${this.mCardInfo.courseName ?? ''}`
    // Works on the text just set, so it has to come second.
    cutText(this.labelTips, this.labelTips.width, this.labelTips.height)
  }

  /** Its lessons come first. */
  protected onLocked() {
    this.tell('专题测评独立卡-即将开启')
    openPage('evaluate_precondition', { cardInfo: this.mCardInfo, pageWhere: this.mCardWhere })
  }

  /**
   * Opens the page of preconditions in any state, also when the topic is unlocked or done.
   */
  protected onPicture() {
    this.onLocked()
  }

  protected onClickEvaluation() {
    this.explore()
  }

  /** To explore once more takes the old report away. */
  protected onClickReEvaluation() {
    // Goes through Again instead of straight to explore. The button is visible for finished topics
    // alone, and the assertion relies on those having an evaId.
    this.again.ask(this.mCardInfo.evaId!)
  }

  protected onReport() {
    this.tell('专题测评独立卡-查看报告')
    openReportOf(this.mCardInfo, KIND.TOPIC)
  }

  protected reportStart() {
    const { name, evaId } = this.mCardInfo
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.COURSEGOINASSESS, reqObj: { courseName: name } })
    SENSOR.STUDENT['开始专题测评按钮（专题测评卡片）']({
      coursewareName: name,
      special_topic_assess_ID: `${evaId}`,
      page_source: E_CARD_WHERE_NAME[this.mCardWhere],
    })
    this.tell('专题测评独立卡-开始测评')
  }

  protected explore() {
    this.reportStart()
    // Emits the stored record itself, while the evaluation below gets a copy with categoryId
    // added.
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardInfo)
    // The strip's record stays as the service sent it.
    startEvaluation({ ...this.mCardInfo, categoryId: KIND.TOPIC } as TopicRecord)
  }

  private tell(button_name: string) {
    // Two page names are known here: any place other than HOME is reported as the course list.
    SENSOR.STUDENT.专题测评独立卡片详情弹窗({
      button_name,
      page_name: this.mCardWhere === E_CARD_WHERE.HOME ? '首页查看专题测评卡' : '我的课程查看专题测评卡',
      evaName: this.mCardInfo.name,
      test_time: formatDate(new Date(clock.now())),
    })
  }
}
