import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsPc, getIsPhone } from '../../core/tools/device'
import { log, warn } from '../../core/tools/log'
import { getStartupInfoSyn } from '../../terrok/config/startup_info'
import { E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import { fetchProto } from '../fetchProto'
import { openHostPage } from '../host_page'
import { loading } from '../loading'
import { mustBeWeb } from '../open_address'
import { openPage } from '../open_page'
import type { GivenTo, PageName } from '../pages/all'
import { newWish } from '../while_here'
import { CEnPlayerInfo } from './CEnPlayerInfo'
import { CEnReqProto, VIDEO_TYPE } from './CEnReqProto'
import type { EnglishLesson } from './records'

const { ENGLISH, MATHEMATICS } = E_SUBJECT_TYPE

/** How the host plays a video; both end by themselves. */
const VIDEO = {
  needCloseButton: 1,
  needControlBar: 1,
  playType: 0,
  autoPlay: 1,
  startSecond: 0,
  autoCloseOfFinished: 1,
}
const GUIDE = { ...VIDEO, videoFullScreen: 0, needSkipButton: 0 }
const FILM = { ...VIDEO, videoFullScreen: 1, needSkipButton: 1 }

const levelText = () => CEnPlayerInfo.instance().getUserLevelStage()

/** Opens what the English pages lead to: pages of the client, and pages of the host. */
export class CEnOpenPage {
  // The child

  /** Presents the course to a child that has no account there. */
  static openNewRegisted() {
    openSaid('星澜新版注册页面', getIsPhone() ? 'en_registed_phone' : 'en_registed')
  }

  /** Asks for the child's level and English name; with `isUnTok` the video about lessons follows. */
  static openSetStellanName(isUnTok = true) {
    openSaid('设置名字页面', 'en_get_userinfo', { isUnTok })
  }

  /** The test that finds the level, or its report. */
  static openEaluationGrading(rankLevel: string | undefined) {
    openHost('en_evaluation_grading', { data: { rankLevel } })
  }

  // A lesson

  static goEnglishClass(data: EnglishLesson) {
    openHost('en_open_liveClass', { data })
  }

  /** What was shown in a lesson that is over. */
  static lookEnglishCourse(data: EnglishLesson) {
    openHost('en_open_lookCourse', { data })
  }

  /** What comes before a lesson, or after it. On computers the host needs its outline: without one it is asked for first. */
  static async openPreReviewCourse(data: EnglishLesson, preViewData?: object | null) {
    if (!getIsPc()) return void openHost('en_open_preReview', { data })
    if (preViewData) return void openHost('en_open_preReview', { data, preViewData })
    const isWanted = newWish()
    const outline = await loading(askOutline(data)).catch(() => warn('英语预习大纲请求失败'))
    if (!isWanted()) return
    if (outline) openHost('en_open_preReview', { data, preViewData: outline })
    else CEnOpenPage.openEnPreViewTip(data)
  }

  /** The outline isn't there yet. */
  static openEnPreViewTip(data: EnglishLesson) {
    openPage('en_preview_tip', { data })
  }

  static openAppraiseByTime(data: EnglishLesson) {
    openSaid('课后评价页面', 'en_appraise', { data })
  }

  static openTeacherInfoById(teacherId: EnglishLesson['teacherId']) {
    openSaid('老师资质页面', 'en_teacher_info', { teacherId })
  }

  // Lessons with the computer's teacher

  /** To choose between that and what was shown in the lesson. */
  static openAiCourseChange(data: EnglishLesson) {
    openPage('en_ai_change', { data })
  }

  /** One isn't finished. */
  static openEnAiStartTip(data: Partial<EnglishLesson> | null) {
    openPage('en_ai_tip', { data })
  }

  static onOpenChineseTeacherAi(data: object) {
    if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EN_TEACHER_CHINESE_AI))
      openHost('en_chinese_teacher_ai', { data })
  }

  static onOpenAiCourseList(cnStatus: boolean, enStatus: boolean) {
    openHost('en_open_ai_course_list', { cnStatus, enStatus, level: levelText() })
  }

  // Tasks and tests

  /** Books lessons. */
  static openPreview() {
    openHost('en_open_preView', { level: levelText() })
  }

  /** Before a lesson, and after it, on Android. */
  static openPreClass(data: object) {
    openHost('en_open_preClass', { data })
  }

  static openReviewClass(data: object) {
    openHost('en_open_review', { data })
  }

  static onOpenEnAsessmentcenter() {
    openHost('en_assessment_center', {})
  }

  /** The test of a stage, and that of a month, on phones and pads. */
  static onOpenEvaluationCenter(data: object) {
    openHost('en_evaluation_phase', { data })
  }

  static onOpenEvaluationMonth(data: object) {
    openHost('en_evaluation_monthly', { data })
  }

  /** The test of a stage on computers, by its address. */
  static onOpenMergePhase(url: string | undefined) {
    openHost('en_merge_phase', { data: { rankLevel: url } })
  }

  static onOpenMergeMonthly(url: string | undefined) {
    openHost('en_merge_monthly', { data: { rankLevel: url } })
  }

  /** What topic courses are. */
  static onOpenTopicDetail(htmlUrl: string) {
    if (mustBeWeb(htmlUrl)) openHost('en_open_topic_detail', { htmlUrl })
  }

  // Videos

  /** How a lesson goes. Resolves when the server knows that the child has seen it, and fails if it doesn't learn that. */
  static async openClassGuideVideo() {
    if (!(await playGuide())) throw new Error('指导视频没有播放')
    if (!(await CEnReqProto.reqGuideVideoCallBack(VIDEO_TYPE.CLASS_GUIDE))) throw new Error('指导视频观看回调接口失败')
  }

  /** The film that opens the English area. */
  static openZOrvusVideo() {
    const videoUrl = CPlayerInfo.instance().getLocalRes('zorvus_english.mp4')
    openHostPage('en_open_video', { videoUrl, ...FILM }, MATHEMATICS)
    CEnReqProto.reqGuideVideoCallBack(VIDEO_TYPE.INTRO)
    SENSOR.ENGLISH.英语首页曝光({ page_name: '青栗星澜引导动画', levelEn: levelText() })
  }
}

const openHost = (page: string, params: object) => openHostPage(page, params, ENGLISH)

async function openSaid<N extends PageName>(name: string, page: N, ...given: GivenTo<N>) {
  if (await openPage(page, ...given)) log(`en打开${name}成功`)
  else warn(`en打开${name}失败`)
}

/** What a lesson is about, for the host's pages; nothing if there is none yet. */
async function askOutline({ level, unit, lesson, courseType, startTime }: EnglishLesson): Promise<object | null> {
  const device = getStartupInfoSyn().platform === 'win' ? 'windows' : 'mac'
  const body = { level, unit, lesson, courseType, classStartTime: startTime, device }
  return (await fetchProto[studentApi.enPreview]<object | null>(body, { force: true })).data ?? null
}

/** Tells whether there was something to play, and still somebody to see it. */
async function playGuide(): Promise<boolean> {
  const player = CEnPlayerInfo.instance()
  const isWanted = newWish()
  if (!player.getGuideVideoUrl()) await loading(CEnReqProto.reqGuideVideo())
  const videoUrl = player.getGuideVideoUrl()
  if (!videoUrl || !isWanted()) return false
  openHostPage('en_open_video', { videoUrl, ...GUIDE }, MATHEMATICS)
  return true
}
