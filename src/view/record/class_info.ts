/*
 * Shows a chapter's picture, title, time and introduction, with buttons for rating it and for its
 * report. `setPageData` picks the chapter out of the given camp data first, since filling the page
 * and the button handlers read it from there. The entrance and the child's progress decide which
 * buttons are seen. A tap may still end at a check of what the host can do; otherwise the host
 * opens the next page.
 */
import { EVENT_LESSON_RATED } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_EVALUATE_STATUS, E_SWITCH, EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { analysisHtmlToText, getImageResizerUrl } from '../../core/tools/texts'
import { openHostPage } from '../../model/host_page'
import type { Given } from '../../model/pages/all'
import type { LessonAbout } from '../../model/pages/record'
import { type Chapter, INTERACTIVE, isStudied } from '../../model/record/chapters'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { class_info as layout } from '../../ui/record/class_info'
import { fitText } from '../fit_text'

const { LOOK_ROPORT, INTERACTIVE_VIDEO } = E_NATIVE_VERSION
const { AI, RECORD, PARENTS } = EENTRANCE_TYPE

/** Kinds of opinions, as the host asks for them. */
const OF_PARENTS = 4
const OF_CHILDREN = 5
/** `classType` of recorded lessons. */
const RECORDED = 1

/** What a recorded lesson is about. Afterwards it can be rated, and has a report. */
export class class_info extends Page(layout) {
  private about!: LessonAbout
  private chapter!: Chapter

  override setPageData(open: ParamRespOpenUI, about: Given<'class_info'>) {
    this.about = about
    // The index has to lie within the list: `fill` reads the chapter without asking whether there
    // is one.
    this.chapter = this.about.data.chapterList[this.about.courseIndex]
    // The host's message changes the label in place, without another `fill`, and the event hands
    // the chapter to whoever listens.
    open.onMessage(E_MESSAGE_KEY.EVENT_ACTION_FLUSH_UI, () => {
      this.labAppraise.text = '再次评价'
      EventNotice.instance().Emit(EVENT_LESSON_RATED, this.chapter)
    })
    this.btnClose.on('click', this, () => this.close())
    this.btnLookReport.on('click', this, this.onReport)
    this.btnAppraise.on('click', this, this.onAppraise)
    this.fill()
  }

  private fill() {
    const { chapterName, unlockTime, about, coverUrl, isEvaluate } = this.chapter
    const { isEvaluateDimension, prType } = this.about
    this.imgClassIcon.skin = getImageResizerUrl(coverUrl)
    this.labClassTitle.text = `课程名称：${chapterName}`
    this.labTime.text = `开课时间：${CTimeTool.ownTime(unlockTime)}`
    this.labTips.text = `课程简介：${analysisHtmlToText(about ?? '')}`
    // Neither button shows unless rating is switched on and the chapter is studied. Then AI gets
    // both, PARENTS only the rating, and RECORD none.
    const isOver = isEvaluateDimension === E_SWITCH.ON && isStudied(this.chapter)
    fitText(this.labClassTitle)
    this.btnAppraise.visible = isOver && prType !== RECORD
    this.labAppraise.text = isEvaluate === E_EVALUATE_STATUS.ON ? '再次评价' : '发表评价'
    this.btnLookReport.visible = isOver && prType === AI
  }

  private onReport() {
    const { data: reportData, courseIndex: position } = this.about
    const { type, reportId: reportID } = this.chapter
    // An interactive chapter needs both features of the host, any other just the first. If one is
    // lacking, the tap ends here.
    if (!passes(LOOK_ROPORT) || (type === INTERACTIVE && !passes(INTERACTIVE_VIDEO))) return
    openHostPage('record_course_report', { reportData, reportID, position })
  }

  private onAppraise() {
    const type = this.about.prType === PARENTS ? OF_PARENTS : OF_CHILDREN
    // Only the children's kind depends on this feature; the parents' goes to the host without the
    // check.
    if (type === OF_CHILDREN && !passes(LOOK_ROPORT)) return
    const { campChapterId: liveId, isEvaluate } = this.chapter
    openHostPage('open_classroomAppraise', { liveId, isEvaluate, classType: RECORDED, type })
  }
}

const passes = (feature: string) => CPlayerInfo.instance().getUpdateCheck(feature)
