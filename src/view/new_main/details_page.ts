/*
 * Shows one live lesson and turns taps on its steps into calls to the host or to the control.
 * setPageData keeps the card, registers the page with the control and starts load, which can run
 * again on a host message, a notice or a return to the page. A detail reaches the page through
 * updateView, which stores it and redraws every part from it. The taps and the analytics fields
 * later read the stored card and detail, so both must cope with a detail that hasn't come yet.
 * When the last request that is out fails and nothing was ever shown, the page closes itself.
 */
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { ECOUNT_DOWNTIME } from '../../common/lessons/lessons'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { SENSOR, type StudentEvent } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { getImageResizerUrl } from '../../core/tools/texts'
import type { Node } from '../../engine/node'
import { DataPoolEx } from '../../model/home/DataPoolEx'
import type { LessonCard } from '../../model/lesson/study_info'
import { E_HOMEWORK, UIHelper } from '../../model/lesson/UIHelper'
import { loading } from '../../model/loading'
import { E_DETAIL_PLAYBACK } from '../../model/new_main/DetailStates'
import type { LessonDetail } from '../../model/new_main/detail_record'
import { NewMainControl } from '../../model/new_main/NewMainControl'
import type { Given } from '../../model/pages/all'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { details_page as layout } from '../../ui/new_main/details_page'
import { backgroundPath, showStrip } from '../background_image/device_picture'
import { LessonPath } from './LessonPath'

const TRIAL = 2
const { MATHEMATICS, MATHEMATICS_AB } = E_SUBJECT_TYPE
const control = () => NewMainControl.getInstance()

/** One live lesson: what it is about, and the way through it, before, in and after class. */
export class details_page extends Page(layout) {
  /**
   * openPlayback writes cid and playback into this object, and the tap handlers hold the same one.
   */
  private mCardData: LessonCard = {}
  private mPageWhere = E_CARD_WHERE.HOME
  /**
   * Undefined until the first detail is shown. load takes that as the sign that the page is still
   * empty.
   */
  private mClassData: LessonDetail | undefined
  private mEnterTime = 0
  /** Requests that are out. */
  private asked = 0
  private readonly path = new LessonPath(this)

  override setPageData(open: ParamRespOpenUI, [card, where]: Given<'details_page'>) {
    this.mCardData = card
    this.mPageWhere = where
    this.mEnterTime = getNowTime().getTime()
    this.box_center.visible = false
    // Some lists of lessons lie on the same layer, which hides none of its pages.
    this.img_sky.skin = backgroundPath('bg_sky.jpg')
    showStrip(this.img_meadow, 'bg_grass')
    // The finger belongs to the first look at the page.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) this.path.mShowGuide = false
    // bindTaps reads the card and the place once, when it runs, so both must be set before it.
    this.bindTaps()
    // Registered before the first load, so that the control knows the page by the time an answer
    // is in.
    control().regist(this)
    loading(this.load(), this)
    // This message and the notice below can come while an earlier load is still out, which is why
    // requests are counted and not just flagged.
    open.onMessage('recordResourceUploadSuccess', this.load)
    EventNotice.instance().AddNotice(DataPoolEx.HOME, this, this.load)
  }

  override onPageUnfold() {
    // The child comes back from a step of the lesson: the strip that it came from has to ask again, too.
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.mCardData)
    // If this load fails, the detail that is already shown stays: load gives up on the page only
    // while mClassData is unset.
    this.load()
  }

  override onPageClose() {
    control().unregist()
    // Whole seconds, rounded up: 12300 ms are reported as 13.
    const stayTime = Math.ceil((getNowTime().getTime() - this.mEnterTime) / 1000)
    SENSOR.STUDENT.停留时间({ stayTime, ...this.fields() })
  }

  /** Shows the lesson as it is now. */
  updateView(detail: LessonDetail) {
    // Stored before anything is drawn, because report at the end takes the subject from it through
    // fields.
    this.mClassData = detail
    this.box_center.visible = true
    this.showLesson(detail)
    this.showTools(detail)
    this.showLater(detail)
    this.path.show(detail)
    this.waitForClass()
    this.report('课程详情页')
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed over as a bare callback. With
   * two loads out, a first failure brings the count from 2 to 1 and the page waits; a second one
   * brings it to 0 and the page closes, unless a detail was shown in between.
   */
  private readonly load = async () => {
    this.asked++
    const isShown = await control().loadDetail(this.mCardData)
    this.asked--
    // Another answer may still fill the page.
    if (isShown || this.asked || this.mClassData || this.destroyed) return
    // An empty page would help nobody: the child is back at the cards and can try again.
    onShowTips('这节课没有打开，再点一次试试吧')
    control().closeDetailPage()
  }

  private showLesson({ chapter, liveInfo, totalScore }: LessonDetail) {
    const { chapterName, subjectName, tableName, coverUrl, description, subjectType } = chapter ?? {}
    this.img_classType.visible = liveInfo?.courseType === TRIAL
    this.img_subjectType.visible = subjectType === MATHEMATICS || subjectType === MATHEMATICS_AB
    this.lab_courseName.text = chapterName ?? ''
    this.lab_subjectName.text = subjectName ? `专题：${subjectName}` : ''
    this.lab_contentName.text = tableName ? `内容名称：${tableName}` : ''
    this.img_content.visible = !!tableName
    this.img_course.skin = coverUrl ? getImageResizerUrl(coverUrl) : ''
    this.showTime(control().getFromtTime())
    this.lab_starCount.text = `${totalScore ?? 0}`
    // The description is HTML. One that leaves only blanks once converted and trimmed counts as no
    // target, so the panel gives way to the notice that there is none.
    const target = description ? control().htmlToString(description).trim() : ''
    this.lab_courseTarget.text = target
    this.panel_content.visible = !!target
    // The label's height follows its text, so this comparison has to come after the text is set.
    this.panel_content.bar.visible = this.lab_courseTarget.height > this.panel_content.height
    this.lab_noTarget.visible = !target
  }

  /** Where words are large, the day stands over the hour. */
  private showTime(time: string) {
    const { lab_time } = this
    lab_time.text = time
    // The width can be measured only once the text is in the label. Without a global flag, replace
    // breaks the line at the first run of spaces alone, so there are at most two parts.
    if (lab_time.textWidth > lab_time.width) lab_time.text = time.replace(/ +/, '\n')
  }

  private showTools({ teachingTool }: LessonDetail) {
    const tools = teachingTool?.coverUrl ?? []
    this.teachList.visible = tools.length > 0
    this.lab_noTeach.visible = !tools.length
    // Only a tool of type "video" gets the button and the dark cover over its picture; both follow
    // the same flag.
    this.teachList.array = tools.map(({ type, cover }) => {
      const visible = type === 'video'
      return { img: cover ?? '', btn: { visible }, blackbg: { visible } }
    })
  }

  /** What the child can do once the lesson is over: say how it was, and watch it again. */
  private showLater({ evaluation }: LessonDetail) {
    const { btn_kcpj, btn_playback } = this
    btn_kcpj.visible = control().isShowEvaluate()
    // A missing evaluation and a status of 0 both give img_kcpj; any other status gives img_ckpj.
    btn_kcpj.skin = `pages/main_ui/new_detail/${evaluation?.evaluationStatus ? 'img_ckpj' : 'img_kcpj'}.png`
    const skin = control().getPlayBackSkin()
    // An empty skin means that there is nothing to watch, and the button goes. An expired playback
    // stays in sight but takes no taps.
    btn_playback.visible = !!skin
    btn_playback.skin = skin
    btn_playback.mouseEnabled = skin !== E_DETAIL_PLAYBACK.EXPIRED
    // Has to come last, since it relies on the visibility set above. The names end at btn_kcpj if
    // that is shown, else at btn_playback, and if that is hidden too they get the full width.
    this.placeNames(btn_kcpj.visible ? btn_kcpj : btn_playback)
  }

  /** The names stand in the middle of what the buttons leave free. */
  private placeNames(button: Node) {
    const { box_names: names, box_center: center } = this
    // With names.x 40, a button at x 1000 that is 200 wide gives an end of 1000 - 100 - 20 = 880
    // and a width of 840. With no button in a center 1200 wide, the end is 1160 and the width
    // 1120, which leaves 40 free on both sides.
    const end = button.visible ? button.x - button.width / 2 - names.x / 2 : center.width - names.x
    names.width = end - names.x
    // Rows shrink but never grow: one of 1000 in a space of 840 is scaled to 0.84, one of 500
    // stays at 1.
    for (const row of [this.box_title, this.box_title2]) row.scale(Math.min(1, names.width / row.width))
  }

  /** A child who looks at the page when the classroom opens must not find it locked. */
  private waitForClass() {
    // Second by second, as timers stand still while the tablet sleeps.
    if (control().untilStart() >= ECOUNT_DOWNTIME) clock.loop(1000, this, this.classOpens)
  }

  private readonly classOpens = () => {
    if (control().untilStart() >= ECOUNT_DOWNTIME) return
    // Stopped before the refresh, so the refresh is asked for once and not every second.
    clock.clear(this, this.classOpens)
    control().refreshView()
  }

  /**
   * The card and the place are fixed here for as long as the page lives, while the detail is read
   * afresh at each tap.
   */
  private bindTaps() {
    const { mCardData: card, mPageWhere: where } = this
    this.btn_close.on('click', this, () => control().closeDetailPage())
    this.on('click', this, () => this.path.hideGuide())
    this.box_pre.on('click', this, () => {
      this.report('课程预习')
      UIHelper.openNativePreviewCourse(card, '', where)
    })
    this.box_class.on('click', this, () => {
      this.report('进入课堂')
      control().onBtnClassClick(card, where)
    })
    this.box_work.on('click', this, () => {
      this.report('课后练习')
      UIHelper.openNativeHomeWorkCourse(card, E_HOMEWORK.LIVE, '', where)
    })
    this.box_littleteacher.on('click', this, this.openLittleTeacher)
    this.box_summary.on('click', this, () => {
      this.report('知识总结')
      control().onBtnSummaryClick(card)
    })
    this.box_review.on('click', this, () => {
      this.report('课件复习')
      UIHelper.openNativeReviewCourse(card, '', where)
    })
    this.box_childsong.on('click', this, () => control().onBtnChildSongClick())
    this.btn_playback.on('click', this, this.openPlayback)
    this.btn_kcpj.on('click', this, () => {
      this.report('课程评价')
      control().onBtnCkClick()
    })
    // The list passes on other pointer events as well, and only a click may open a tool.
    this.teachList.onPointer(({ type }, index) => {
      if (type !== 'click') return
      SENSOR.STUDENT.教具({})
      control().onClickTeachTools(this.mClassData?.teachingTool?.coverUrl ?? [], index)
    })
  }

  private openLittleTeacher() {
    this.report('小老师视频')
    // The tap is reported above even if this check then ends it.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.LITTLE_TEACHER)) return
    const { userLittleTeacherStatus: status, littleTeacherScore: star } = this.mClassData?.littleTeacher ?? {}
    UIHelper.openNativeLittleTeacherCourse(this.mCardData, { status, star })
  }

  private openPlayback() {
    this.report('课堂回放')
    const card = this.mCardData
    // Filled from roomId only where cid is missing, 0 or empty; a cid that is there is kept.
    card.cid ||= card.roomId
    card.playback = this.mClassData?.playback
    UIHelper.openNativePlayBackCourse(card, '', this.mPageWhere)
  }

  private report(event: StudentEvent) {
    SENSOR.STUDENT[event](this.fields())
  }

  private fields() {
    const { courseCategory, chapterName: courseName, courseStep, liveId } = this.mCardData
    // Until a detail with a subject is there, the events count as mathematics. That includes the
    // stay time of a page that closes unfilled.
    const subject = UIHelper.getCourseString(this.mClassData?.chapter?.subjectType ?? MATHEMATICS)
    return { courseCategory, courseName, courseStep, courseID: `${liveId}`, subject }
  }
}
