/*
 * Turns a page number from the service into a call of one method of a single shared object. The
 * number is looked up in a table of method names, and the method found hands over to the home's
 * control, the class control, the English pages or the loader of the playground. The activity
 * behind the home's icon has its own way in, which branches by kind and can come back to the same
 * lookup. Methods that clear layers do so before they open something. The object itself holds no
 * page state: activity and castle flag live in `HomeData`.
 */
import { E_ACTIVITY_RUN_TYPE, E_HOME_TAB_ITEM } from '../../common/home'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { E_PAGE_TYPE } from '../../common/page_types'
import { E_GAME_PAGE, type GamePage } from '../../common/playground/playground'
import { SENSOR } from '../../core/analytics/sensor'
import { debug, log } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { CEnOpenPage } from '../en_main_ui/CEnOpenPage'
import { openHostPage } from '../host_page'
import { MyClassControl } from '../myclass/MyClassControl'
import { openAddress } from '../open_address'
import { closeIfOpen } from '../open_page'
import { HomeControl } from './HomeControl'
import { HomeData } from './HomeData'
import { HomeStudy } from './HomeStudy'
import { COpenPage } from './openers/COpenPage'

/** What the service's numbers open. */
const OPENERS = {
  [E_PAGE_TYPE.HOME_PAGE]: 'openHomePage',
  [E_PAGE_TYPE.ASSESSMENT_CENTER]: 'openSelfEvalCenter',
  [E_PAGE_TYPE.GRADING_EVALUATION]: 'openGradeEval',
  [E_PAGE_TYPE.PROJECT_EVALUATION]: 'openSubjectEval',
  [E_PAGE_TYPE.MY_COURSES]: 'openAllCourse',
  [E_PAGE_TYPE.VIDEO_LESSONS]: 'openVideoLessons',
  [E_PAGE_TYPE.BOUTIQUE_VIDEO_CLASS]: 'openRecordBoutique',
  [E_PAGE_TYPE.NIBO_MIND]: 'openRecordRm',
  [E_PAGE_TYPE.INTERACTIVITY_CLASS]: 'openRecordAi',
  [E_PAGE_TYPE.PARENT_CLASS]: 'openParentClass',
  [E_PAGE_TYPE.AMUSEMENT_PARK]: 'openPlayGround',
  [E_PAGE_TYPE.SPRITE_HOME]: 'openZinnySprite',
  [E_PAGE_TYPE.BIG_LIVE]: 'openBiglive',
  [E_PAGE_TYPE.SODOKU_APPLY]: 'openSodokuApply',
  [E_PAGE_TYPE.USER_AGREEMENT]: 'openUserAgreement',
  [E_PAGE_TYPE.HOME_REMIND]: 'openAdvicePage',
  [E_PAGE_TYPE.HOME_CLASS]: 'openClassPage',
  [E_PAGE_TYPE.HOME_STUDY]: 'openStudyPage',
  [E_PAGE_TYPE.MY_MISSIONS]: 'openMyMission',
  [E_PAGE_TYPE.TEST_MISSIONS]: 'openTestLesson',
  [E_PAGE_TYPE.STAGE_EVAL_LIST]: 'openStageEval',
  [E_PAGE_TYPE.PK_ARENA]: 'openPKPark',
  [E_PAGE_TYPE.WISDOM_CASTLE]: 'openWisdomCastle',
  [E_PAGE_TYPE.NIBOS_MALL]: 'openZinnyShop',
  [E_PAGE_TYPE.EN_HOME_PAGE]: 'openEnglishMain',
  [E_PAGE_TYPE.PROGRAM_HOEM_PAGE]: 'openProgrameMain',
  [E_PAGE_TYPE.EN_DESC_PAGE]: 'openEnglishDesc',
  [E_PAGE_TYPE.MATH_DESC_PAGE]: 'openMathDesc',
  [E_PAGE_TYPE.CAMP_SUMMARY_PAGE]: 'openCampSummary',
  [E_PAGE_TYPE.MSG_CENTER]: 'openMessageCenter',
  [E_PAGE_TYPE.AGREEMENT_AUTHORIZE]: 'openAgreementAuthorize',
} as const satisfies Record<E_PAGE_TYPE, keyof HomeMethod>

const { TIPS, LAYER_1, LAYER_2, LAYER_3 } = E_UI_TYPE

/** Opens pages that the service names by number: what it recommends and announces can lead anywhere. */
export class HomeMethod {
  private static one: HomeMethod | undefined

  static instance(): HomeMethod {
    return (HomeMethod.one ??= new HomeMethod())
  }

  /** Opens the page of an `E_PAGE_TYPE`. A number that came as text names none. */
  openH5View(typeId: E_PAGE_TYPE | number | string | null | undefined) {
    log(`h5/openH5View typeId:${typeId}`)
    // No number, 0 and empty text end here with a debug line only; the child sees nothing.
    if (!typeId) return debug('没有指定的页面类型')
    // Object keys are text, so '5' would find the same entry as 5. The `typeof` check is what
    // keeps text out; text and numbers without an entry both give undefined and lead to the tip
    // below.
    const opener = typeof typeId === 'number' ? OPENERS[typeId as E_PAGE_TYPE] : undefined
    if (!opener) return onShowTips(`跳转未配置！id${typeId}`)
    log(`h5/openH5View funcName:${opener}`)
    // Called without arguments, and the result is dropped, so a method named in the table must
    // work without parameters. The table accepts public members only, as `keyof` leaves out
    // private ones such as `openTab`.
    this[opener]()
  }

  /** The activity behind the home's icon. */
  openActivityView() {
    const activity = HomeData.instance().popInfo
    if (!activity) return
    // Counted before the kind is looked at, so a click counts whichever way it leads, but not when
    // there is no activity.
    SENSOR.STUDENT['活动中心-icon点击率']({ adsName: activity.title })
    const { openType, openUrl, openValue, appletAppid, appletPath, appletType, horizonalShow } = activity
    // `switch` compares strictly, so a kind that comes as text, such as '2', is made a number
    // first. A missing kind becomes NaN, matches no case and ends in the popup.
    switch (Number(openType)) {
      case E_ACTIVITY_RUN_TYPE.LINK:
        return this.openUrlLink(openUrl, horizonalShow ? 0 : 1)
      case E_ACTIVITY_RUN_TYPE.H5:
        return this.openH5View(openValue)
      case E_ACTIVITY_RUN_TYPE.MINI_APP:
        return this.openApplet(appletAppid, appletPath, appletType)
      default:
        COpenPage.openActivityPop(activity, E_PAGE_TYPE.HOME_PAGE)
    }
  }

  /** A page of the web, upright (1) or lying (0). */
  openUrlLink(link: string | null | undefined, isPortrait: 0 | 1 = 1) {
    openAddress(link, { isPortrait })
  }

  /** A mini-program, which the host opens. */
  openApplet(appletAppid?: string, appletPath?: string, appletType?: number | string) {
    openHostPage('open_applet', { appletAppid, appletPath, appletType })
  }

  /** Closes all pages of a layer. */
  closeViewByType(type: E_UI_TYPE) {
    // A layer without pages can't be closed.
    closeIfOpen({ type })
  }

  /** Leaves nothing but the home. */
  closeViewAllType() {
    // Layers without pages are passed over, so this can be called whatever is open. A page in a
    // layer outside these four stays.
    for (const layer of [TIPS, LAYER_1, LAYER_2, LAYER_3]) this.closeViewByType(layer)
  }

  // The home and its tabs

  openHomePage() {
    home().openHomeView()
  }
  openAdvicePage() {
    this.openTab(E_HOME_TAB_ITEM.ADVICE)
  }
  openClassPage() {
    this.openTab(E_HOME_TAB_ITEM.CLASS)
  }
  openStudyPage() {
    this.openTab(E_HOME_TAB_ITEM.STUDY)
  }

  // Evaluations

  openSelfEvalCenter() {
    // Must come before the opening: afterwards it would also close the new page, should that lie
    // in this layer. Pages in the other layers stay.
    this.closeViewByType(LAYER_1)
    home().openEvaluationCenter()
  }
  openGradeEval() {
    home().openSudokuScoreAssess()
  }
  openSubjectEval() {
    home().openTopicAssess()
  }
  openStageEval() {
    home().openStageSummary()
  }
  openCampSummary() {
    home().openFinishAssess()
  }

  // Live lessons

  openAllCourse() {
    MyClassControl.ins().enableMyClassMainView(true)
  }
  openMyMission() {
    MyClassControl.ins().openMyClassMissionLesson()
  }
  openTestLesson() {
    MyClassControl.ins().openMyClassTestLesson()
  }
  openMathDesc() {
    MyClassControl.ins().openCourseDescPage()
  }

  // Recorded lessons

  openVideoLessons() {
    this.closeViewByType(LAYER_1)
    home().openRecordCourse()
  }
  openRecordBoutique() {
    home().openRecordAIView(EENTRANCE_TYPE.RECORD)
  }
  openRecordRm() {
    home().openRecordAIView(EENTRANCE_TYPE.RM)
  }
  openRecordAi() {
    home().openRecordAIView(EENTRANCE_TYPE.AI)
  }
  openParentClass() {
    home().openParentsClass()
  }

  // The playground, once its packages are here

  openPlayGround() {
    play(E_GAME_PAGE.GAME_MAINCITY)
  }
  openZinnySprite() {
    play(E_GAME_PAGE.ZINNY_SPRITE)
  }
  openPKPark() {
    play(E_GAME_PAGE.PK_SUDO_MAIN)
  }
  openWisdomCastle() {
    // The tower leads back to the page beneath it, not to the park.
    HomeData.instance().isPageAdviceToCastle = true
    // For this room, as for `PK_SUDO_MAIN`, the loader adds the exercise package to those of the
    // playground.
    play(E_GAME_PAGE.WISDOM_CASTLE)
  }
  openZinnyShop() {
    play(E_GAME_PAGE.NIBOS_MALL)
  }

  // Other courses

  openEnglishMain() {
    // Sets the tab without `openTab`, so no layers are closed here.
    home().setCurTabId(E_HOME_TAB_ITEM.ADVICE)
    home().onReadyOpenEnglish()
  }
  openEnglishDesc() {
    CEnOpenPage.openNewRegisted()
  }
  openProgrameMain() {
    home().openProgram()
  }

  // Messages and terms

  openMessageCenter() {
    SENSOR.STUDENT.学生端_首页_消息通知({})
    home().openMessageCenter()
  }
  openUserAgreement() {
    home().openUserAgreementView()
  }
  openAgreementAuthorize() {
    home().openAgreementAuthorize()
  }

  // No longer offered

  openBiglive() {
    // The entry stays because the table needs one for each `E_PAGE_TYPE`. The child sees nothing,
    // not even the tip for an unknown number.
    log('大直播报名已经下架')
  }
  openSodokuApply() {
    log('数独报名弹窗已经下架')
  }

  private openTab(tab: E_HOME_TAB_ITEM) {
    // Closed first, so that nothing the home opens for the tab is closed again.
    this.closeViewAllType()
    home().openHomeViewByTab(tab)
  }
}

/**
 * Fetched at each call, not kept in a constant, so loading this module doesn't yet create the
 * control.
 */
const home = () => HomeControl.instance()
/**
 * Returns before the room is open: the loader notes the wish, waits for the configuration and then
 * has missing packages fetched. A second call replaces the first wish, so only the latest room
 * counts. If the configuration can't be had, the loader tells the child itself.
 */
const play = (page: GamePage) => HomeStudy.instance().loadPlayGameRes(page)
