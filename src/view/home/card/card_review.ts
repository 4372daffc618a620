import { clock } from '../../../clock/clock'
import { EVENT_CLOSE_CONFIRM } from '../../../common/events'
import { E_EVAL_STATUS } from '../../../common/lessons/home_cards'
import { E_CARD_WHERE } from '../../../common/lessons/states'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { formatDate } from '../../../core/tools/dates'
import { omission } from '../../../core/tools/texts'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { HomeControl } from '../../../model/home/HomeControl'
import type { HomeCard } from '../../../model/home/home_records'
import { startEvaluation, studentPageManage } from '../../../model/lesson/studentPageManage'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import { card_review as layout } from '../../../ui/home/card_review'
import { alone, loadConfig, opened } from './parts/lesson_config'
import type { Topic, TopicExploration, TopicReview } from './parts/topic_record'

const { COMPLETE } = E_EVAL_STATUS
/** What the exploration's button says, by how far the child is. */
const EXPLORE = ['去探索', '继续探索', '再次探索']
/** Widths of the topic's name and of its lessons' names, in Latin letters. */
const [NAME, LESSONS] = [16, 46]
/** Kind of evaluation that the host's page knows. */
const TOPIC = 2
/** The answer of a child that doesn't want to explore again. */
const NO = 1

/** What follows the lessons of a topic of maths: the review lesson and the exploration. */
export class card_review extends Page(layout) {
  protected topic!: Topic
  private kind = 0
  private mActiveConfirmWindow = false

  initData({ cardData, cardType }: HomeCard<Topic>) {
    this.topic = cardData!
    this.kind = cardType
    this.btnMid.on('click', this, this.onPrepareStart)
    this.btnLeft.on('click', this, this.onClickReview)
    this.btnRight.on('click', this, this.onClickEvaluation)
    this.btnReport.on('click', this, this.onReport)
    this.showTopic()
  }

  // What a Chinese topic has otherwise

  protected showTopic() {
    const { name, courses, review, evaluation } = this.topic
    const canReview = !!review?.unLockStatus
    const canExplore = !!evaluation?.unLockStatus
    this.labelTips.on('click', this, this.onPrepareStart)
    this.leftLabel.text = review?.reviewStatus === 1 ? '再次复习' : '去复习'
    this.rightLabel.text = EXPLORE[evaluation?.status ?? 0] ?? EXPLORE[0]
    this.showButtons(canReview, canExplore)
    this.showTags(!!review, !!evaluation)
    this.showTexts(name, courses)
    this.showReport(review?.status === COMPLETE || evaluation?.status === COMPLETE)
  }

  /** The lessons come first. */
  protected onPrepareStart() {
    this.insertSensorData('专题测评独立卡-即将开启')
    HomeControl.instance().openEvaluatePrecondition(this.topic, E_CARD_WHERE.HOME)
  }

  /** By what reports know the exploration. */
  protected explorationName(): { name?: string; evaId?: number } {
    return this.topic.evaluation ?? {}
  }

  // Its parts

  /** One button that can be tapped takes the middle; if there is none, a grey one says that there will be. */
  protected showButtons(left: boolean, right: boolean) {
    const { btnMid, midLabel, btnLeft, leftLabel, btnRight, rightLabel } = this
    const toMiddle = (button: Image, words: Label) => {
      button.x = btnMid.x
      button.width = btnMid.width
      words.x = midLabel.x
    }
    btnLeft.visible = leftLabel.visible = left
    btnRight.visible = rightLabel.visible = right
    btnMid.visible = midLabel.visible = !left && !right
    if (left && !right) toMiddle(btnLeft, leftLabel)
    if (right && !left) toMiddle(btnRight, rightLabel)
  }

  protected showTags(review: boolean, exploration: boolean) {
    this.reviewicon.visible = review
    this.evaicon.visible = exploration
    if (!review) this.evaicon.x = this.reviewicon.x
  }

  protected showTexts(name?: string | null, lessons?: string | null) {
    if (name) this.labelTestName.text = omission(name, NAME)
    if (lessons) this.labelTips.text = omission(lessons, LESSONS)
  }

  protected showReport(isThere: boolean) {
    this.btnReport.visible = this.labelReport.visible = isThere
  }

  protected insertSensorData(button_name: string) {
    SENSOR.STUDENT.专题测评独立卡片详情弹窗({
      button_name,
      page_name: '首页查看专题测评卡',
      evaName: this.topic.name,
      test_time: formatDate(new Date(clock.now())),
    })
  }

  // What taps do

  private onClickReview() {
    const { review } = this.topic
    if (review) alone(review, () => this.startReview(review))
  }

  private async startReview(review: TopicReview) {
    const { courseList, courseCategory, subjectName: UnitName, courseStep, subjectId } = this.topic
    review.courseList = courseList
    const isWanted = newWish(this)
    review.courseConfig = await loadConfig(this, review.gameUrl)
    if (!isWanted()) return
    studentPageManage.goReviewClass(review)
    const unit = { courseCategory, UnitName, UnitID: `${subjectId}` }
    if (review.status === 1) SENSOR.STUDENT['前往复习（复习课卡片）']({ ...unit, courseStep })
    else SENSOR.STUDENT['再次复习（复习课）']({ ...unit, Channel: '复习课卡片' })
  }

  /** To explore once more takes the old report away, so the child is asked first. */
  private onClickEvaluation() {
    if (this.topic.evaluation?.status === COMPLETE) this.activeEvoluationConfirmWindow(true)
    else this.gotoEvoluation()
  }

  private async activeEvoluationConfirmWindow(active: boolean) {
    if (active === this.mActiveConfirmWindow) return
    this.mActiveConfirmWindow = active
    if (!active) return EventNotice.instance().RemoveNotice(EVENT_CLOSE_CONFIRM, this, this.onConfirmCallback)
    EventNotice.instance().AddNotice(EVENT_CLOSE_CONFIRM, this, this.onConfirmCallback)
    // Without a question there is no answer, and the button would wait for it for ever.
    if (!(await openPage('confirm_window', 1))) this.activeEvoluationConfirmWindow(false)
  }

  private onConfirmCallback(answer: number) {
    this.activeEvoluationConfirmWindow(false)
    if (answer !== NO) this.gotoEvoluation()
  }

  private gotoEvoluation() {
    const { evaluation } = this.topic
    if (evaluation) alone(evaluation, () => this.startExploration(evaluation))
  }

  private async startExploration(evaluation: TopicExploration) {
    const { name, evaId } = this.explorationName()
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.COURSEGOINASSESS, reqObj: { courseName: name } })
    SENSOR.STUDENT['开始专题测评按钮（专题测评卡片）']({
      coursewareName: name,
      special_topic_assess_ID: `${evaId}`,
      page_source: '首页',
    })
    this.insertSensorData('专题测评独立卡-开始测评')
    evaluation.courseList = this.topic.courseList
    const isWanted = newWish(this)
    evaluation.courseConfig = await loadConfig(this, evaluation.code)
    if (!isWanted()) return
    evaluation.categoryId = TOPIC
    await opened(startEvaluation(evaluation))
  }

  private onReport() {
    this.insertSensorData('专题测评独立卡-查看报告')
    const { topic, kind } = this
    alone(topic, async () => {
      const { evaluation } = topic
      const isWanted = newWish(this)
      if (evaluation?.courseConfig) evaluation.courseConfig = await loadConfig(this, evaluation.code)
      // The reports of the two subjects are found by the kind of their card.
      if (isWanted()) HomeControl.instance().openReportPopup({ ...topic, cardType: kind })
    })
  }
}
