import { clock } from '../../clock/clock'
import { E_COURSE_TYPE } from '../../common/lessons/cards'
import type { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { E_SUBJECT_TYPE, ECLASS_TYPE_NEW } from '../../common/lessons/subjects'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { lookupClass } from '../../core/layout/registry'
import { formatDate } from '../../core/tools/dates'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import type { Node } from '../../engine/node'
import { HomeModel } from '../home/HomeModel'
import { openHostPage } from '../host_page'
import { takesPaidLessons } from '../new_login/user_info'
import { closeIfOpen, openPage } from '../open_page'
import { newWish } from '../while_here'
import { MyClassConst, type ViewKind } from './MyClassConst'
import { MyClassModel } from './MyClassModel'
import type { MyClassCategory, MyClassRecord, SignCount, Subject } from './records'

/** What the host's pages call the evaluation of a stage. */
const STAGE = 5

/** The open page of one course. */
interface ListView extends Node {
  updateSubjectList(subjects: Subject[] | null | undefined): void
}

/** The way to the child's own lessons. */
export class MyClassControl {
  private static one: MyClassControl | undefined

  /** The latest of its pages is laid out for pads; what stands where there are no lessons follows it. */
  isIpad = false
  /** Those of its pages that are open. */
  mainView: Node | undefined
  childView: Node | undefined
  listView: ListView | undefined
  private readonly model = MyClassModel.ins

  static ins(): MyClassControl {
    return (MyClassControl.one ??= new MyClassControl())
  }

  // Its pages tell when they open and close

  registMainView(page: Node) {
    this.mainView = page
  }

  unRegistMainView() {
    this.mainView = undefined
  }

  registChildView(page: Node) {
    this.childView = page
  }

  unRegistChildView() {
    this.childView = undefined
  }

  registListView(page: ListView) {
    this.listView = page
  }

  unRegistListView() {
    this.listView = undefined
  }

  /** Hands other units to the open page of a course. */
  updateProjectList(subjects: Subject[]) {
    this.listView?.updateSubjectList(subjects)
  }

  /** What stands where there are no lessons. */
  createNoCourseImg(): Node {
    const NoCourseImg = lookupClass('NoCourseImg') as new (isPad: boolean) => Node
    return new NoCourseImg(this.isIpad)
  }

  // Its ways in

  /** Opens the child's lessons, or presents them to a child that has none. Closes them with `isShow` false. */
  async enableMyClassMainView(isShow: boolean) {
    if (!isShow) return this.closeMyClassMainView()
    SENSOR.STUDENT.我的课程页({})
    const isWanted = newWish()
    const hasLessons = await takesPaidLessons()
    if (!isWanted()) return
    if (hasLessons) this.openMyClassMainView()
    else this.openCourseDescPage()
  }

  /** Opens the lessons of one subject, whoever asks; null stands for all. */
  openMyClassMainView(subject: E_SUBJECT_TYPE | null = E_SUBJECT_TYPE.MATHEMATICS) {
    openPage('myclass_main', { subject })
  }

  closeMyClassMainView() {
    closeIfOpen('myclass_main')
  }

  /** Presents the courses. */
  async openCourseDescPage() {
    const isWanted = newWish()
    const { id, card } = (await this.model.requestNewReserveCard()) ?? {}
    if (isWanted()) this.openMyClassNamolMainView(id, card)
  }

  openMyClassNamolMainView(id: number | null = null, addReserveCard: object | null = null) {
    SENSOR.STUDENT.学生端_课程介绍卡点击({ button_name: '了解课程按钮' })
    openPage('course_new_intro', { id, addReserveCard, isMyClass: true })
  }

  /** Lessons that were missed and can be made up for. */
  openMyClassMissionLesson() {
    this.openAlone('missedlessons', () => SENSOR.STUDENT['点击我的补课-我的课程']({}))
  }

  /** Trial lessons. */
  openMyClassTestLesson() {
    const report = () => SENSOR.STUDENT['点击体验课-我的课程']({})
    this.openAlone('experience_couse_list_v2', report, E_COURSE_TYPE.TRY)
  }

  /** Their buttons are neighbours, and both lie on one layer: after two quick taps they would lie over each other. */
  private readonly openAlone = oneAtATime(
    (page: 'missedlessons' | 'experience_couse_list_v2', report: () => void, params?: number) => {
      report()
      return openPage(page, params)
    },
  )

  // Pages of one course, unit by unit

  enableMyclassListView(isShow: boolean, cardInfo?: MyClassCategory) {
    if (!isShow) closeIfOpen('myclass_list')
    else if (cardInfo) openPage('myclass_list', { cardInfo })
  }

  /** Missed lessons, trial lessons, or a search within a course and a grade. */
  openMyClassChildView(viewType: ViewKind, catePid?: number, grade?: number) {
    openPage('myclass_child', { viewType, catePid, grade })
  }

  closeMyClassChlidView() {
    closeIfOpen('myclass_child')
  }

  /** Among all of the child's lessons. */
  openMyClassSearchLesson() {
    this.openMyClassChildView(MyClassConst.TYPE_SEARCH)
  }

  /** How often the child was there; without an answer there is nothing to show. */
  async openMyClassSignTip(catePid: number, grade?: number) {
    const isWanted = newWish()
    const signInfo = await this.model.requestSignStatusData(catePid, grade)
    if (signInfo && isWanted()) this.showMyClassSignTip(signInfo)
  }

  showMyClassSignTip(signInfo: SignCount[]) {
    openPage('myclass_sign', { signInfo })
  }

  closeMyClassSignTip() {
    closeIfOpen('myclass_sign')
  }

  // Making up for a lesson

  /** The terms. */
  enableMakeUpMissedTip(isShow: boolean) {
    if (isShow) openPage('bk_tip')
    else closeIfOpen('bk_tip')
  }

  openPopWin(nums: ESHOWWIN_STATE, str = '', str2 = '', str3 = '') {
    openPage('pop_windows', { nums, str, str2, str3 })
  }

  openMisslessonSecond(lesson: MyClassRecord, states = 1, classify = ECLASS_TYPE_NEW.ALL) {
    openPage('missedlessons_second', { nums: lesson, states, classify })
  }

  // Evaluations

  startSubjectEvaluation() {
    return HomeModel.instance().reqStageEvaInfo()
  }

  seeSubjectEvalutionReport() {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.EVALUATE_ENTER)
    return openPage('sudoku_score_assess', { type: ECLASS_TYPE_NEW.MATH_COUSE })
  }

  startStageEvaluation(stage: MyClassRecord) {
    reportStage(stage, '开始阶段测评-独立卡')
    return openHostPage('evaluation_lesson', { ...stage, categoryId: STAGE })
  }

  seeStageEvaluationReport(stage: MyClassRecord) {
    reportStage(stage, '查看阶段测评报告-独立卡')
    return openHostPage('open_evaluation_report', { ...stage, categoryId: STAGE })
  }
}

function reportStage({ name: evaName, step }: MyClassRecord, button_name: string) {
  const test_time = formatDate(new Date(clock.now()))
  const page_name = '我的课程查看阶段测评卡'
  SENSOR.STUDENT.阶段测评独立卡片({ button_name, page_name, evaName, evaStep: `S${step}`, test_time })
}
