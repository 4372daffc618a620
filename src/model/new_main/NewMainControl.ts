import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import type { E_CARD_WHERE } from '../../common/lessons/states'
import { SENSOR, type StudentEvent } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { urlIsImage } from '../../core/tools/texts'
import { openHostPage } from '../host_page'
import { CRequestData } from '../lesson/CRequestData'
import type { LessonCard } from '../lesson/study_info'
import { UIHelper } from '../lesson/UIHelper'
import { closeIfOpen, openPage } from '../open_page'
import { lessonVideo, playVideo } from '../play_video'
import { DetailStates, E_DETAIL_TEXT } from './DetailStates'
import type { LessonDetail, TeachingTool } from './detail_record'
import { NewMainModel } from './NewMainModel'
import { setUpOf } from './set_up'

/** The lesson's card, and where it was tapped. */
export type DetailParams = [card: LessonCard, where: E_CARD_WHERE]

interface DetailPage {
  updateView(detail: LessonDetail): void
}

/** The page of one live lesson: opens it, feeds it, and does what its buttons say. `DetailStates` reads its record. */
export class NewMainControl extends DetailStates {
  private static one: NewMainControl | undefined
  detail: LessonDetail | undefined
  private page: DetailPage | undefined
  /** The record of the lesson whose page is opening. */
  private ahead: { card: LessonCard; asking: Promise<LessonDetail | undefined> } | undefined
  /** Numbers of the requests: the latest, and the one whose answer is shown. */
  private asked = 0
  private shown = 0

  static getInstance(): NewMainControl {
    return (NewMainControl.one ??= new NewMainControl())
  }

  // The page

  /** Opens the page of a lesson, if the lesson has a date. */
  openDetailPage(card: LessonCard, where: E_CARD_WHERE) {
    if (card.liveId !== 0) return this.openNewDetail([card, where])
    warn('课程排班中，liveId为0')
    onShowTips('课程排班中，暂无法查看课程详情！', true)
  }

  /** What it shows is asked for at once, and comes while its pictures do. */
  openNewDetail(params: DetailParams) {
    const [card] = params
    this.ahead = { card, asking: NewMainModel.getInstance().getCardDetailNew(card) }
    return openPage('details_page', params)
  }

  closeNewDetail() {
    closeIfOpen('details_page')
  }

  closeDetailPage() {
    this.closeNewDetail()
  }

  /** From now on this page is fed. */
  regist(page: DetailPage) {
    this.page = page
    this.detail = undefined
  }

  /** The page is gone, and its lesson with it, which may still have been loading. */
  unregist() {
    this.page = undefined
    this.detail = undefined
  }

  /**
   * Asks for the lesson's record and shows it; tells whether there was one. An answer that comes when another lesson's
   * page stands, or when a later one has been shown, is dropped.
   */
  async loadDetail(card: LessonCard): Promise<boolean> {
    const { page } = this
    const number = ++this.asked
    const { ahead } = this
    this.ahead = undefined
    const asking = ahead?.card === card ? ahead.asking : NewMainModel.getInstance().getCardDetailNew(card)
    const isReady = await Promise.resolve(setUpOf(card)).then(
      () => true,
      () => false,
    )
    const detail = isReady ? await asking : undefined
    if (page !== this.page) return false
    if (!detail) return false
    if (number < this.shown) return true
    this.shown = number
    this.updateDetail(detail)
    return true
  }

  updateDetail(detail: LessonDetail) {
    this.detail = detail
    this.refreshView()
  }

  refreshView() {
    if (this.detail) this.page?.updateView(this.detail)
  }

  // Its buttons

  /** The class itself: what happens is what the step says. */
  async onBtnClassClick(card: LessonCard, where: E_CARD_WHERE) {
    switch (this.getClassText()) {
      case E_DETAIL_TEXT.CLASS_INTO:
        return UIHelper.enbleNativeLiveCourse(card, '', where)
      case E_DETAIL_TEXT.CLASS_LEAVE:
        return this.openTipWnd(ESHOWWIN_STATE.COURSE_LEAVE)
      case E_DETAIL_TEXT.CLASS_TRUANCY:
        return this.openTipWnd(ESHOWWIN_STATE.COURSE_TRUANCY)
      case E_DETAIL_TEXT.CLASS_COMPLETE:
        return this.openTipWnd(ESHOWWIN_STATE.COURSE_COMPLETE)
      case E_DETAIL_TEXT.YYBK:
        this.report('预约AI补课按钮（课程详情）', card)
        if (await openPage('missedlessons')) this.closeNewDetail()
        return
      default:
        this.report('学习AI课按钮（课程详情）', card)
        return UIHelper.enableLearnAICourse(card, '', where)
    }
  }

  /** What the child thinks of the lesson. */
  onBtnCkClick() {
    if (!canHost(E_NATIVE_VERSION.COURSE_EVAL) || !this.detail) return
    const { liveInfo, evaluation } = this.detail
    if (!liveInfo) return error('H5/NewMainControl onBtnCkClick 课程信息 liveInfo 未下发！')
    const { liveId, courseType } = liveInfo
    openHostPage('open_classroomAppraise', { liveId, courseType, isEvaluate: evaluation?.evaluationStatus })
  }

  /** A picture or a video that sums the lesson up, or else the host's page. It counts as read once it opened. */
  async onBtnSummaryClick(card: LessonCard) {
    const { detail } = this
    if (!canHost(E_NATIVE_VERSION.CLASS_SUM) || !detail) return
    const url = detail.summary?.summaryUrl
    if (!url) return UIHelper.openNativeSummaryCourse(card)
    const isOpen = urlIsImage(url) ? openPage('image_view', { url }) : playVideo(lessonVideo(url, false))
    if (!(await isOpen)) return
    if (card.liveId) CRequestData.setReadSummary(card.liveId)
    detail.summary!.userSummaryStatus = 1
    this.refreshView()
  }

  async onBtnChildSongClick() {
    const { childrenSong: song, liveInfo } = this.detail ?? {}
    if (!song?.childSongUrl || !(await playVideo(lessonVideo(song.childSongUrl, false)))) return
    NewMainModel.getInstance().lookUpSong(liveInfo?.liveId)
    song.userChildSongStatus = 1
    this.refreshView()
  }

  /** Plays a tool that is a video; other tools are shown, with all the rest to leaf through. */
  onClickTeachTools(tools: readonly TeachingTool[], clickIndex: number) {
    const tool = tools[clickIndex]
    if (tool?.type === 'video') return playVideo(lessonVideo(tool.url ?? '', true))
    return openPage('detail_tips', { textbookData: tools, clickIndex })
  }

  /** Says why there is no class to go to. */
  openTipWnd(nums: ESHOWWIN_STATE) {
    openPage('pop_windows', { nums })
  }

  private report(event: StudentEvent, { courseCategory, courseStep, ...card }: LessonCard) {
    const { chapter, liveInfo } = this.detail ?? {}
    const courseName = chapter?.chapterName ?? card.chapterName
    SENSOR.STUDENT[event]({ courseCategory, courseName, courseID: `${liveInfo?.liveId ?? card.liveId}`, courseStep })
  }
}

/** Hosts that are too old ask for their update. */
const canHost = (feature: string) => CPlayerInfo.instance().getUpdateCheck(feature)
