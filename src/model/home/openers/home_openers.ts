import { clock } from '../../../clock/clock'
import { E_MODULE_CHARS } from '../../../common/host_abilities'
import { EENTRANCE_TYPE, type ESHOWWIN_STATE } from '../../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../../common/lessons/subjects'
import type { E_PAGE_TYPE } from '../../../common/page_types'
import { POP_EVENT } from '../../../common/pop_ups'
import { CDataStatistics, E_DATA_TYPE } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { formatDate } from '../../../core/tools/dates'
import { log } from '../../../core/tools/log'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { leadToHost, openHostPage, tellRefusal } from '../../host_page'
import type { LessonCard } from '../../lesson/study_info'
import type { ExerciseEnd } from '../../mini_game/class_exercise/records'
import { MyClassControl } from '../../myclass/MyClassControl'
import { openPage } from '../../open_page'
import type { TopicToOpen } from '../../pages/check_and_evaluate'
import type { ReviewReports } from '../../pages/home'
import { CPopTool } from '../CPopTool'
import { HomeData } from '../HomeData'
import type { ActivityPop } from '../home_records'

const { RECORD, PARENTS } = EENTRANCE_TYPE
/** Kind of evaluation and of report that the host's evaluation pages know. */
const STAGE = { categoryId: 5 }
const REPORT = { ...STAGE, type: 11, gradeType: 1 }

/** The evaluation of a stage, as its card has it. The host's page gets the whole record. */
export interface StageEvaluation {
  name?: string | null
  step?: number | string | null
}

/** Opens what the home leads to. The child's tap is all that they wait for: what fails is only logged. */
export abstract class HomeOpeners {
  constructor() {
    EventNotice.instance().AddNotice(POP_EVENT.Activity, this, this.popActivity)
  }

  abstract closeHomeView(): void

  /** It is the turn of the activity that waited to be announced. */
  popActivity(pop: ActivityPop, page: E_PAGE_TYPE) {
    log(`首页活动弹窗:${pop.id}`)
    CPopTool.openActPop(pop, page)
  }

  // Pages of the host

  openFeedbackView() {
    openHostPage('feedback_suggestions', { pageKey: 'homePage', haveReply: 0 })
  }

  onOpenSetting() {
    openHostPage('system_setting')
  }

  /** The child's own page; `byStars` when the tap was on the stars. */
  openUserInfoCenter(byStars = false) {
    SENSOR.STUDENT.进入个人中心({})
    if (byStars) SENSOR.STUDENT.学生端_首页_星星数({})
    openHostPage('homePage_userInfo')
  }

  /** Tests camera, microphone and speaker. */
  onOpenDeviceCheck() {
    SENSOR.STUDENT.学生端_首页_设备检测({})
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.TEST_TAP })
    openHostPage('device_testing')
  }

  /** The programming course. Hosts that haven't got it ask for their update. */
  async openProgram() {
    if (!CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.PROGRAM)) return
    // A host that shows the course itself lets this fail, and the home waits beneath.
    leadToHost({ page: 'open_program_view', type: E_UI_TYPE.STATIC_TOP }).then(
      () => this.closeHomeView(),
      (error) => tellRefusal(error),
    )
  }

  openStageEval(evaluation: StageEvaluation) {
    reportStage(evaluation, '开始阶段测评-独立卡')
    openHostPage('evaluation_lesson', { ...evaluation, ...STAGE })
  }

  readStageEvalReport(evaluation: StageEvaluation) {
    reportStage(evaluation, '查看阶段测评报告-独立卡')
    openHostPage('open_evaluation_report', { ...evaluation, ...REPORT })
  }

  openUserAgreementView() {
    openHostPage('req_agreement_list', { protoStr: '用户协议', isChina: 1 })
  }

  // Notes on a card

  openReportPopup(cardData: ReviewReports) {
    openPage('review_report_tip', cardData)
  }

  openPreviewReminderTip(cardInfo: LessonCard) {
    openPage('preview_reminder_tip', cardInfo)
  }

  openLeaveTip() {
    openPage('leave_remind_tip')
  }

  openClassPrepareTip() {
    openPage('class_prepare_tip')
  }

  /** What must be done before an evaluation opens; `pageWhere` is an `E_CARD_WHERE`. */
  openEvaluatePrecondition(cardInfo: TopicToOpen, pageWhere: number) {
    openPage('evaluate_precondition', { cardInfo, pageWhere })
  }

  openPopWindowsTips(nums: ESHOWWIN_STATE) {
    openPage('pop_windows', { nums })
  }

  /** How the daily practice went. */
  openAnswerTip(bData?: ExerciseEnd) {
    openPage('settle_win_daily', { bData })
  }

  // Evaluations

  openEvaluationCenter() {
    SENSOR.STUDENT.学生端_首页_测评中心({})
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.TWO, EVENT_KEY.TEST_ENTER)
    openPage('assessment_center')
  }

  openSudokuScoreAssess() {
    openPage('sudoku_score_assess', { type: ECLASS_TYPE.MATH_COUSE })
  }

  openEvaluateView() {
    this.openSudokuScoreAssess()
  }

  openTopicAssess() {
    const params = { _type: ECLASS_TYPE.MATH_COUSE, _lableTip: '青栗益智专题探索', step: grade() }
    openPage('topic_assessment_fold', params)
  }

  openStageSummary() {
    openPage('stage_assess', grade())
  }

  openFinishAssess() {
    openPage('assess_mathe_finish', {})
  }

  // Lessons

  openMycourseView() {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.TWO, EVENT_KEY.MY_CLASS_ENTER)
    MyClassControl.ins().enableMyClassMainView(true)
  }

  openAIMissLessonsView() {
    openPage('missedlessons')
  }

  openRecordCourse() {
    SENSOR.STUDENT.学生端_首页_学习录播课({})
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.TWO, EVENT_KEY.RECORD_ENTER)
    openPage('record_selview')
  }

  /** One kind of recorded lessons. */
  openRecordAIView(entrance: EENTRANCE_TYPE) {
    const known = entrance === RECORD ? CPlayerInfo.instance().getRecodeModlData('record_view') : undefined
    openPage('ai_view', [known ?? null, false, entrance])
  }

  openParentsClass() {
    openPage('parents_class', [null, false, PARENTS])
  }

  // Everything else

  /** Messages, with the notices about purchases that the home has fetched. */
  openMessageCenter() {
    openPage('message_Notice', [HomeData.instance().payMsgData])
  }

  /** The arena, once its packages are here. */
  async openPkSudoKing() {
    if (await openPage('new_pkmain')) CDataStatistics.updateTimeByKey(EVENT_KEY.PARK_VISITSEVA_ELF)
  }

  /** Asks once more for consent to the terms. */
  openAgreementAuthorize() {
    openPage('login_user_agreement')
  }
}

const grade = () => CPlayerInfo.instance().getPlayerInfo().attendClass

function reportStage({ name, step }: StageEvaluation, button_name: string) {
  SENSOR.STUDENT.阶段测评独立卡片({
    button_name,
    page_name: '首页查看阶段测评卡',
    evaName: name,
    evaStep: `S${step}`,
    test_time: formatDate(new Date(clock.now())),
  })
}
