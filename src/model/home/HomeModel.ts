import { clock } from '../../clock/clock'
import { isEmptyObject, loadProto } from '../../common/convert'
import type { E_HOME_TAB_ITEM, E_ONCE_TYPE } from '../../common/home'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { REQ_TASK } from '../../common/request_paths'
import { studentApi } from '../../common/student_api'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import type { AppConfig } from '../../core/session/app_config'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { CourseList, User } from '../../core/session/records'
import { log, warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { Ahead } from '../ahead'
import { ask } from '../ask'
import type { Evaluation } from '../check_and_evaluate/evaluations'
import { fetchProto } from '../fetchProto'
import { loading } from '../loading'
import { CGameInfo } from '../mini_game/CGameInfo'
import { askForUser, reqUserInfo } from '../new_login/user_info'
import { openPage } from '../open_page'
import { newWish, whileHere } from '../while_here'
import type { AdviceList } from './advice_records'
import { DataPoolEx } from './DataPoolEx'
import { HomeData } from './HomeData'
import { HomeModelConst } from './HomeModelConst'
import { HomeNews } from './HomeNews'
import { contentOf } from './HomeRequests'
import type { ClassPrepare, GradeEvaluation, HomeCards, SubjectOptions, Tasks } from './home_records'

/** A second request for the cards within this time, in ms, is dropped while the first has no answer. */
const CARDS_PAUSE = 1000
/** Title under which the service names the account for reviews. */
const REVIEW_ACCOUNT = '备案用户ID配置'
/** Title of the linked product's link, for a page that stands upright or lies. */
export const linkTitle = (direction: '竖屏' | '横屏') => `${HomeData.instance().deviceName}-云帆屋-${direction}链接`

/**
 * Asks the service for what the home shows, and leaves it where others read it. What fails is logged here; where it
 * says so the child is told as well, and else the caller learns of it.
 */
export class HomeModel extends HomeNews {
  private static one: HomeModel | undefined
  private isReqCardFast = false
  /** What a home begins with. */
  private readonly first = new Ahead({
    config: () => CPlayerInfo.instance().reqAppConfig(true),
    lessons: () => CPlayerInfo.instance().reqOldPublicConfigs(),
    reviewer: () => contentOf(REVIEW_ACCOUNT),
    user: () => askForUser(true),
    modules: () => CPlayerInfo.instance().getUserModuleGrayData(),
    link: () => contentOf(linkTitle('竖屏')),
    lyingLink: () => contentOf(linkTitle('横屏')),
    tab: () => ask.gateway<{ tabType?: E_HOME_TAB_ITEM } | null>(HomeModelConst.REQ_TAB_POSITIONTAB),
    cards: () => ask.gateway<HomeCards>(HomeModelConst.REQ_CARD_LIST_INFO, { subject: undefined }),
  })

  static instance(): HomeModel {
    return (HomeModel.one ??= new HomeModel())
  }

  // The start

  /** Asks side by side for what a home begins with. The methods below take the answers in the order of what shows them. */
  askAhead(...what: Parameters<typeof this.first.ask>) {
    this.first.ask(...what)
  }

  /** The app's configuration. Fails without a reason. */
  async reqAppConfig(isForceRequest: boolean): Promise<AppConfig> {
    log('初始化AppConfig')
    try {
      const player = CPlayerInfo.instance()
      const last = player.getAppConfig()
      const config = await whileHere(isForceRequest ? this.first.take('config') : player.reqAppConfig())
      if (isEmptyObject(config.data?.module_config)) {
        // It would switch off all that a home has, its tabs too.
        if (last) player.setAppConfig(last)
        throw new Error('没有module_config')
      }
      log(config.data)
      return config
    } catch (error) {
      this.failed('reqAppConfig', error)
      return Promise.reject()
    }
  }

  /** Who the child is. */
  reqUserInfo(isForceRequest: boolean): Promise<User> {
    return reqUserInfo(isForceRequest, isForceRequest ? this.first.take('user') : undefined)
  }

  /** Which modules are open for the child; never fails. */
  reqModules(): Promise<unknown> {
    return (this.modules = this.first.take('modules').catch(() => {}))
  }

  /** The lessons' set-up. */
  reqOldPublicConfigs() {
    return this.noted('reqOldPublicConfigs', this.first.take('lessons'))
  }

  /** Which account reviews the client. */
  async reqContent(): Promise<void> {
    const id = await this.noted('reqContent政府审核检测报错', this.first.take('reviewer'))
    if (id) CPlayerInfo.instance().setAuditUserId(id)
  }

  /** Link of the linked product; empty if there is none. Never fails. */
  async reqYunFanWuLink(title: string): Promise<string> {
    const home = HomeData.instance()
    try {
      const link = await this.askLink(title)
      if (link) home.yunfanwuLink = link
      return link
    } catch (error) {
      home.yunfanwuLink = ''
      this.failed('reqYunFanWuLink', error)
      return ''
    }
  }

  private askLink(title: string): Promise<string> {
    if (title === linkTitle('竖屏')) return this.first.take('link')
    return title === linkTitle('横屏') ? this.first.take('lyingLink') : contentOf(title)
  }

  // The tabs

  /** The tab to begin with. */
  async reqTabId(): Promise<E_HOME_TAB_ITEM | undefined> {
    const { respData } = await this.noted('reqTabId', this.first.take('tab'))
    log('初始Tab信息成功！')
    return respData?.tabType
  }

  /**
   * The day's cards, of one subject (an `E_SUBJECT_TYPE`) or of all. Answers nothing, and asks nothing, when it was
   * called a moment ago and that answer is still to come. The child is told if they can't be had, unless it didn't ask:
   * `isNews`.
   */
  async reqCardListInfo(subject?: number | null, isNews = false): Promise<HomeCards | undefined> {
    if (this.isReqCardFast) {
      warn('h5/home_model 首页卡片刷新过快！')
      return undefined
    }
    this.isReqCardFast = true
    clock.once(CARDS_PAUSE, this, this.allowCards)
    const path = HomeModelConst.REQ_CARD_LIST_INFO
    try {
      const { respData, time } = await (subject === undefined && !isNews
        ? this.first.take('cards')
        : ask.gateway<HomeCards>(path, { subject }, { isQuiet: isNews }))
      if (isEmptyObject(respData)) throw new Error('没有卡片信息')
      log('初始化卡片信息成功！')
      DataPoolEx.set(DataPoolEx.HOME_KEY, respData)
      const player = CPlayerInfo.instance()
      player.setCourseListData(respData as CourseList)
      player.setWebTime(time)
      player.updateServerMistiming(time)
      return respData
    } catch (error) {
      this.failed('reqCardListInfo', error)
      if (!isNews) onShowTips(`卡片接口请求失败 ${(error as Error).message}`)
      throw error
    } finally {
      this.allowCards()
    }
  }

  /** The recommended items. The child is told if there are none, unless it didn't ask: `isNews`. */
  async reqPageAdvice(isNews = false): Promise<AdviceList> {
    const proto = HomeModelConst.REQ_HOME_PAGE_ADVICE
    try {
      const { respData } = await ask.gateway<{ list?: AdviceList } | null>(proto, {}, { isQuiet: isNews })
      const list = respData?.list
      if (!list) throw new Error('推荐页没有list')
      if (Array.isArray(list) && !list.length && !isNews) onShowTips('配置异常，推荐页无数据！')
      return list
    } catch (error) {
      if (!isNews) onShowTips('推荐页数据异常, 请刷新重试！')
      this.failed('reqPageAdvice', error)
      throw error
    }
  }

  /** The subjects to choose from. */
  reqCourseInfo(): Promise<SubjectOptions> {
    return this.gateway('reqCourseInfo', HomeModelConst.REQ_SUBJECT_OPTION)
  }

  // The child's lessons

  /** The child's tasks. A reminder of the next live lesson may follow. With `isQuiet` nobody has asked for them. */
  async checkTaskInfo(isQuiet = false): Promise<ParamRespProto<Tasks | null>> {
    const answer = await this.noted('checkTaskInfo', ask.lessons<Tasks | null>(REQ_TASK, {}, { isQuiet }))
    HomeData.instance().taskProto = loadProto(answer.protoData) ?? undefined
    terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_SEND_TIME_OFF })
    return answer
  }

  /** How a lesson is set up; `gameUrl` stands in its record. */
  async reqOldLiveConfigs(gameUrl: string | undefined): Promise<unknown> {
    const request = ask.lessons(HomeModelConst.REQ_COURSE_CONFIG_INFO, { gameUrl })
    return (await this.noted('reqOldLiveConfigs', request)).respData
  }

  /** How far a new child is before its first lesson. */
  reqClassPrepareInfo(): Promise<ClassPrepare> {
    return this.gateway('reqClassPrepareInfo', HomeModelConst.REQ_CLASS_PREPARE_INFO)
  }

  /** Notes that the mascot's card of a kind, an `E_HOME_CARD_TYPE`, was shown. */
  reqShowOnlyOnce(cardType: number, status: E_ONCE_TYPE): Promise<unknown> {
    return this.gateway('reqShowOnlyOnce', HomeModelConst.REQ_SHOW_ONLY_ONCE, { cardType, status })
  }

  /** Opens the evaluation of the child's grade. */
  async reqStageEvaInfo() {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.EVALUATE_ENTER)
    const isWanted = newWish()
    try {
      const asking = fetchProto[studentApi.getUserGradeEvaInfo]<GradeEvaluation | null>({}, { force: true })
      const { data } = await loading(asking)
      if (!isWanted()) return
      if (data?.evaInfo) return this.openGradeEvalGuide(data)
      log('请求首页定测信为空')
    } catch (error) {
      warn(error)
      log('请求首页定测信息失败')
    }
    onShowTips('请求失败，请重试')
  }

  openGradeEvalGuide(data: GradeEvaluation, lesson?: Evaluation): Promise<boolean> {
    return openPage('type_guide', { data, ...(lesson && { lesson }) })
  }

  /** Fetches how a daily practice was answered, for the page that shows it; `logId` names it. */
  async reqGetAnswerData(logId: number | string): Promise<true> {
    await this.noted('reqGetAnswerData', CGameInfo.instance().dailyInfo.reqGetAnswerData(logId))
    return true
  }

  private readonly allowCards = () => {
    this.isReqCardFast = false
    clock.clear(this, this.allowCards)
  }
}
