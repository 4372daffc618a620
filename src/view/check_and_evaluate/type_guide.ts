/*
 * Walks parents through three steps and then starts the evaluation of their child's grade.
 * initRemoteData fills the texts and picks the first step, updateSelectStep shows a step with its
 * voice, and in the middle one onSendGrade sends the chosen grade and moves on only when an
 * evaluation comes back. mNumStep says which step stands and mLessonData which evaluation will
 * start. The close buttons go through onClose, which stops sound and timers and sends the closing
 * event.
 */
import { clock } from '../../clock/clock'
import { isEmptyObject, toBoolean } from '../../common/convert'
import { E_NEW_EVENT } from '../../common/events'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { onShowTips } from '../../core/tools/overlays'
import { sound } from '../../engine/sound/sound'
import { mustTell, tellFailed } from '../../model/answers'
import { type Evaluation, KIND, startEvaluationOf } from '../../model/check_and_evaluate/evaluations'
import { LONGEST_WAIT } from '../../model/claim'
import { fetchProto } from '../../model/fetchProto'
import type { GradeEvaluation } from '../../model/home/home_records'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { type_guide as layout } from '../../ui/check_and_evaluate/type_guide'
import { fitLines } from '../fit_text'

/**
 * The values 0, 1 and 2 also index STEP_NAMES and the children step1 to step3, so the order of all
 * three has to agree.
 */
enum STEP {
  TOLD,
  GRADE,
  PROMISE,
}
const STEP_NAMES = ['整体介绍页', '用户在年级修正页', '家长必看页']

/** A grade for which there is no evaluation. */
const OUTSIDE = 100
const GUARD = 1500
const IS_DONE = '您已完成该年级匹配的思维能力自评，请挑战其他年级吧！'
const HAS_NONE = '您好，您所选的年级暂时无匹配的自评课件，请联系工作人员，以尽快解决。'

const guide = (name: string) => `pages/check_and_evaluate/guide/${name}.png`

interface Answer {
  isFinished?: number | string
  evaInfo?: Evaluation | null
}

/** Leads parents to the evaluation of their child's grade: what it is, which grade, and what they promise. */
export class type_guide extends Page(layout) {
  private mNumStep = STEP.TOLD
  private mSelectItemTypeKeys: string[] = []
  private mSelIndex = -1
  private mLessonData: Evaluation | undefined
  private voices: Record<number, string | undefined> = {}
  /**
   * Ticks of a second show 4, 3, 2 and 1; the fifth one takes the counter away and reveals
   * btnNext3.
   */
  private mTxtTime = 5
  private mCross = false
  /**
   * Stays 0 until the page has data; then it marks where the stretch to be reported begins.
   */
  private mEnderPageTime = 0

  override setPageData(open: ParamRespOpenUI, { data, lesson }: Given<'type_guide'>) {
    // Its voices and its countdown belong to a moment that is over.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER || !data) return this.onClose()
    this.mEnderPageTime = clock.now()
    this.initRemoteData(data, lesson)
    this.wire()
    // 0 shows the step that initRemoteData chose without moving; 1 and -1 go on and back.
    this.updateSelectStep(0)
  }

  /** The child comes back from the evaluation, or the host has asked: the lists behind show what is new. */
  override onPageUnfold(isAlone = false) {
    if (!isAlone) this.onClose()
  }

  override onPageClose() {
    sound.stopAll()
  }

  private initRemoteData(data: GradeEvaluation, lesson: Evaluation | undefined) {
    const { remind = {}, gradeList = {}, evaInfo } = data
    this.txt1.text = remind.parentNote ?? ''
    this.txtSound1.text = remind.parentContent ?? ''
    this.txtTips2.text = remind.rangeNote ?? ''
    this.txtAppoint.text = remind.complyContent ?? ''
    this.voices = { [STEP.TOLD]: remind.parentVoiceUrl, [STEP.PROMISE]: remind.complyVoiceUrl }
    this.txtName.text = `我是${CPlayerInfo.instance().getPlayerInfo().name ?? ''}家长，我会遵守并告知宝贝以下事项：`
    for (const label of [this.txt1, this.txtSound1, this.txtTips2, this.txtAppoint, this.txtName]) fitLines(label)
    const isSet = toBoolean(data.isSetGrade)
    // With the grade set already, the first two steps are skipped.
    this.mNumStep = isSet ? STEP.PROMISE : STEP.TOLD
    if (evaInfo && !isEmptyObject(evaInfo)) this.setLesson(evaInfo)
    // Runs after evaInfo, so where the grade is set or the evaluation finished, the lesson given
    // at opening replaces the one from the record.
    if (lesson && (isSet || toBoolean(data.isFinished))) this.setLesson(lesson)
    // The keys stand in the order of the rows, so mSelIndex finds the grade. Object.keys puts
    // whole numbers in rising order: '3', '1', '100' come out as '1', '3', '100'.
    this.mSelectItemTypeKeys = Object.keys(gradeList)
    this.TypeList.array = this.mSelectItemTypeKeys.map((key) => ({ lab: gradeList[key] }))
  }

  private setLesson(lesson: Evaluation) {
    this.mLessonData = lesson
    this.txtStep.text = lesson.name ?? ''
    // Status 0 or '0' allows the way back to the grades; a missing status becomes NaN and hides
    // the button.
    this.btnBack3.visible = Number(lesson.status) === 0
  }

  private wire() {
    this.btnNext2.disabled = true
    this.TypeList.onRender(({ bg, circel }, index) => {
      const isChosen = index === this.mSelIndex
      bg.skin = guide(isChosen ? 'img_16' : 'img_17')
      circel.skin = guide(isChosen ? 'img_11' : 'img_12')
    })
    this.TypeList.onPointer(({ type }, index) => type === 'click' && this.onClickTypeList(index))
    for (const button of [this.btnNext1, this.btnNext2]) button.on('click', this, this.onClickNextBtn)
    for (const button of [this.btnBack2, this.btnBack3]) button.on('click', this, () => this.updateSelectStep(-1))
    for (const button of [this.btnBackTips, this.btnBackTips5, this.btnEnd2])
      button.on('click', this, () => (this.boxCant.visible = this.boxNotEnough.visible = false))
    this.btnVoice1.clickHanler = ({ isSelected }) => this.speak(isSelected)
    this.btnVoice3.clickHanler = ({ isSelected }) => this.speak(isSelected)
    this.btnNext3.on('click', this, this.onProcessEnd)
    this.btnClose.on('click', this, this.onClose)
    this.btnEnd.on('click', this, this.toOthers)
  }

  private updateSelectStep(by: -1 | 0 | 1) {
    this.mNumStep += by
    for (const [i, name] of ['step1', 'step2', 'step3'].entries()) this.childByName(name)!.visible = i === this.mNumStep
    // Called after mNumStep has changed, because speak picks the voice by it.
    this.speak(true)
    // The counter is hidden once it has run out, so coming back to the last step doesn't start it
    // again.
    if (this.mNumStep === STEP.PROMISE && this.btnTimeDown.visible) clock.loop(1000, this, this.countDown)
    this.reportStay()
  }

  /** A voice that doesn't come leaves the step silent, and keeps nobody waiting. */
  private speak(isOn: boolean) {
    sound.stopAll()
    const voice = this.voices[this.mNumStep]
    if (isOn && voice) sound.playMusic(voice, { times: 1 })
  }

  private countDown() {
    if (this.mTxtTime > 1) {
      this.txtCutTime.text = `${--this.mTxtTime}`
      return
    }
    clock.clear(this, this.countDown)
    this.btnTimeDown.visible = false
    this.btnNext3.visible = true
  }

  private onClickTypeList(index: number) {
    this.mSelIndex = index
    // Disabled in wire() until a grade is chosen, so onSendGrade finds a key at mSelIndex.
    this.btnNext2.disabled = false
    this.TypeList.refresh()
  }

  private onClickNextBtn() {
    if (this.mCross) return onShowTips('点太快了哦~')
    // Further taps within 1500 ms get the tip instead, on both steps that use this handler.
    this.mCross = true
    clock.once(GUARD, this, () => (this.mCross = false))
    if (this.mNumStep === STEP.GRADE) this.onSendGrade()
    else this.updateSelectStep(1)
  }

  private async onSendGrade() {
    const grade = this.mSelectItemTypeKeys[this.mSelIndex]
    if (Number(grade) === OUTSIDE) {
      this.boxNotEnough.visible = true
      return this.reportGrade(false, '超出范围')
    }
    // The parents may have gone back meanwhile, or away, or have chosen another grade.
    const isWanted = () =>
      !this.destroyed && this.mNumStep === STEP.GRADE && grade === this.mSelectItemTypeKeys[this.mSelIndex]
    const body = { grade, catePid: this.mLessonData?.catePid }
    const asking = fetchProto[studentApi.setUserGrade]<Answer | null>(body, { force: true })
    let data: Answer
    try {
      data = mustTell((await loading(atMost(LONGEST_WAIT, asking), isWanted))?.data, 'evaInfo', 'isFinished')
    } catch (error) {
      // A failure that comes after the parents have moved on is neither shown nor reported.
      if (!isWanted()) return
      tellFailed(error)
      return this.reportGrade(false, '请求失败')
    }
    if (!isWanted()) return
    // Checked before evaInfo, so a finished grade gets its own message even if an evaluation came
    // along. The step stays, and another grade can be chosen.
    if (Number(data.isFinished) === 1) return this.say(IS_DONE)
    if (!data.evaInfo || isEmptyObject(data.evaInfo)) return this.say(HAS_NONE)
    this.setLesson(data.evaInfo)
    this.updateSelectStep(1)
    this.reportGrade(true, '无')
  }

  private say(text: string) {
    this.txtTipsLab1.text = text
    this.boxCant.visible = true
  }

  private onProcessEnd() {
    sound.stopMusic()
    if (this.mLessonData) startEvaluationOf(this.mLessonData, KIND.GRADE)
    else this.say(HAS_NONE)
  }

  private toOthers() {
    // Not awaited, but it runs up to its close() call first: sound and timers are stopped and the
    // event is sent before the next page is asked for.
    this.onClose()
    openPage('sudoku_score_assess', { type: ECLASS_TYPE.MATH_COUSE })
  }

  private async onClose() {
    const page_name = STEP_NAMES[this.mNumStep]
    sound.stopMusic()
    clock.clearAll(this)
    // Sent before close() has answered, so it goes out even if the page then stays;
    // sudoku_score_assess loads its list anew on it.
    EventNotice.instance().Emit(E_NEW_EVENT.EVENT_EVAL_TYPEGUIDE_CLOSE)
    if (!(await this.close())) return
    SENSOR.STUDENT.定级测评按钮点击({ step: gradeName(), button_name: '右上角返回', page_name })
    this.reportStay()
  }

  private reportStay() {
    // It never stood, so nobody stayed.
    if (!this.mEnderPageTime) return
    const now = clock.now()
    // In seconds: 12500 ms become 12.5. The mark is then set to now, so no stretch is counted
    // twice.
    const timelong = (now - this.mEnderPageTime) / 1000
    this.mEnderPageTime = now
    SENSOR.STUDENT.定测引导页面停留时长({ step: gradeName(), timelong, page_name: STEP_NAMES[this.mNumStep] })
  }

  private reportGrade(is_success: boolean, fail_reason: string) {
    // The label of the chosen row, or an empty string when none is chosen.
    const choose_grade = `${(this.TypeList.array[this.mSelIndex] as { lab?: string } | undefined)?.lab ?? ''}`
    SENSOR.STUDENT['重新选择年级（定级测评）']({ step: gradeName(), choose_grade, is_success, fail_reason })
  }
}

const gradeName = () => CPlayerInfo.instance().getAttendClassString()
