/*
 * Runs the button at a camp's end. A tap opens a box about the closing challenge, worded by the
 * challenge's status, or, in a camp without a challenge id, leads to the achievements. The state
 * picked by that tap is kept, because the box's main button reads it later to decide whether the
 * host should open the challenge. The handlers that open host pages for the shown camp take it for
 * granted, so a camp must be shown by the time they run.
 */
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { EENTRANCE_TYPE } from '../../../common/lessons/lessons'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { openHostPage } from '../../../model/host_page'
import { isStudied } from '../../../model/record/chapters'
import type { OpenedCamp } from '../../../model/record/OpenedCamp'
import type { CampNodes } from './parts'

/** The challenge at a camp's end, as the service has it; the host gets the whole of it. */
export interface CampEvaluation {
  /** 0 to be done, 1 begun, 2 done. */
  status?: number
  /**
   * Overwritten with `status` just before the object goes to the host, see `openEva`.
   */
  campEvalStatus?: number
}

/**
 * No member is 0, so a truth test on a state drops nothing but a missing one.
 */
export enum RECORD_ASSTYPE {
  NO_OPEN = 1,
  OPEN = 2,
  REPORT_OPEN = 3,
  CONTUINE = 4,
}

const { NO_OPEN, OPEN, REPORT_OPEN, CONTUINE } = RECORD_ASSTYPE
const INVITES = '哇，你完成了全部课程，真是太棒了！结营总结开放了，快来完成挑战吧~'

const SAID = {
  [NO_OPEN]: {
    title: '结营总结还未开放哦',
    text: '全部课程都完成后，结营总结才会开放哦！请继续努力把课程都完成吧~',
    button: '我知道了',
  },
  [OPEN]: { title: '结营总结开放啦', text: INVITES, button: '立即总结' },
  [CONTUINE]: { title: '结营总结开放啦', text: INVITES, button: '继续总结' },
  [REPORT_OPEN]: {
    title: '结营总结挑战完成',
    text: '你已经完成结营总结的挑战，收获了专属总结报告，可以查看报告或重新总结哦！',
    button: undefined,
  },
}

/** By the challenge's `status`. */
const STATES: { [status: number]: RECORD_ASSTYPE | undefined } = { 0: OPEN, 1: CONTUINE, 2: REPORT_OPEN }

/** What stands at a camp's end: a challenge with its report, or what the child has achieved. */
export class CampSummary {
  /**
   * This class never sets it. While it is undefined, a tap on an open challenge finds no state and
   * shows nothing.
   */
  mEvaData: CampEvaluation | undefined
  private state = NO_OPEN

  constructor(
    private readonly page: CampNodes,
    private readonly camp: OpenedCamp,
  ) {
    const { btn_hz, btnTipLookAss1, btnTipLook2, btnTipAgainAss, btnCloseAssLook } = page
    btn_hz.on('click', this, this.onBtnHzClick)
    btnTipLookAss1.on('click', this, () => {
      this.closeAssNoBox()
      // In the state NO_OPEN the same button merely closes the box.
      if (this.state !== NO_OPEN) this.openEva()
    })
    btnTipLook2.on('click', this, this.openRecordReport)
    btnTipAgainAss.on('click', this, () => {
      this.closeAssNoBox()
      page.box_tip.visible = true
    })
    btnCloseAssLook.on('click', this, this.closeAssNoBox)
    this.wireSmallBoxes()
  }

  private wireSmallBoxes() {
    const { box_tip, btn_ok, btn_qx, btn_can, box_bg, btn_bre, btn_break } = this.page
    const { boxEndReport, btnLookEndReport } = this.page
    for (const button of [btn_ok, btn_qx, btn_can]) button.on('click', this, () => (box_tip.visible = false))
    // A second handler on `btn_ok`: the loop above hides the box for all three buttons, and this
    // one goes on to the challenge.
    btn_ok.on('click', this, this.openEva)
    // Undoes both steps of `showAchievements`; without the second, `btn_break` would stay deaf to
    // taps.
    btn_bre.on('click', this, () => {
      box_bg.visible = false
      btn_break.mouseEnabled = true
    })
    btnLookEndReport.on('click', this, () => {
      this.openRecordCourseAchievementCenter()
      boxEndReport.visible = false
    })
  }

  /** Says what the button leads to. */
  dress() {
    this.page.btnLab.text = this.camp.shown?.campEvalId ? '结营总结' : '学习成就'
  }

  private onBtnHzClick() {
    const { shown } = this.camp
    if (!shown) return
    if (!shown.campEvalId) return this.showAchievements()
    // A `campEvalStatus` of 0 or none means NO_OPEN, whatever the evaluation says. Otherwise its
    // `status` decides: 1 gives CONTUINE, while a missing one becomes -1, which has no entry, so
    // no box opens.
    const state = shown.campEvalStatus ? STATES[this.mEvaData?.status ?? -1] : NO_OPEN
    if (state) this.applyAssOpenBox(state)
  }

  private applyAssOpenBox(state: RECORD_ASSTYPE) {
    const { labOpenNo, labOpenAssDetail, labChangeAssLook, boxAssOpenNew } = this.page
    const { btnTipLookAss1, btnTipLook2, btnTipAgainAss } = this.page
    const { title, text, button } = SAID[state]
    this.state = state
    labOpenNo.text = title
    labOpenAssDetail.text = text
    // REPORT_OPEN has no label. The old text then stays on the button, which is hidden just below
    // in favour of the other two.
    if (button) labChangeAssLook.text = button
    btnTipLookAss1.visible = !!button
    btnTipLook2.visible = btnTipAgainAss.visible = !button
    boxAssOpenNew.visible = true
  }

  private closeAssNoBox() {
    this.page.boxAssOpenNew.visible = false
  }

  /**
   * Tries three ways in turn: the achievement center if all is studied, the host's progress report
   * if the host knows it, and otherwise a box of this page.
   */
  private showAchievements() {
    if (this.camp.areAllStudied) return this.openRecordCourseAchievementCenter()
    if (knowsReports()) return this.openReportAn()
    this.page.btn_break.mouseEnabled = false
    this.page.box_bg.visible = true
  }

  private openEva() {
    const { mEvaData } = this
    const { campId, id: recordCid, newRole } = this.camp.shown!
    // Changes the kept evaluation itself, not a copy: with a `status` of 1 the host reads 1 in
    // both fields.
    if (mEvaData) mEvaData.campEvalStatus = mEvaData.status
    openHostPage('recordCourse_campEnd_evaluation', { evaData: mEvaData, campId, recordCid, newRole })
  }

  private openRecordReport() {
    const { campEvalId: evaluationID, campId, id: recordCid, newRole } = this.camp.shown!
    // The new report needs both a `newRole` of 1 and a host that knows it; either one alone leads
    // to the old report.
    const page = newRole === 1 && knowsReports() ? 'openReportNew' : 'openReport'
    openHostPage(`recordCourse_campEnd_${page}`, { evaluationID, campId, recordCid })
  }

  private openRecordCourseAchievementCenter() {
    const { campId, id: recordCid, newRole } = this.camp.shown!
    const { RECORD, AI } = EENTRANCE_TYPE
    // Every entrance other than RECORD is passed on as AI, PARENTS included.
    const recordCourseType = this.camp.entrance === RECORD ? RECORD : AI
    openHostPage('recordCourse_achievement_center', { recordCourseType, campId, recordCid, newRole })
  }

  /** How far the child is. */
  private openReportAn() {
    const { chapters } = this.camp
    openHostPage('look_speed_report', { speed: chapters.filter(isStudied).length, numAll: chapters.length })
  }
}

const knowsReports = () => CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.LOOK_ROPORT, false)
