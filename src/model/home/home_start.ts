import { ALILOG } from '../../core/analytics/alilog'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { CFpsTool } from '../../core/analytics/CFpsTool'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { PopManage } from '../../core/pop/PopManage'
import type { AppConfig } from '../../core/session/app_config'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { User } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { CGameInfo } from '../mini_game/CGameInfo'
import { whileHere } from '../while_here'
import { upLoadAbility } from './class_reminder'
import { HomeData } from './HomeData'
import { HomeModel, linkTitle } from './HomeModel'
import { HomeTools } from './HomeTools'

/** Ms after which a home asks once more whose it is, if nobody could tell. */
export const ASK_AGAIN = 10_000

/** Ms after which a home goes on with what is known from last time, or from the sign-in. */
const LONGEST_WAIT = 15_000

/** What the home page does with what arrives while it starts. */
export interface HomeView {
  /** Applies the service's switches. Isn't called if they can't be had. */
  updateAppConfigUI(config: AppConfig): void
  /** Shows who the child is, and chooses the first tab. Isn't called if nobody can tell. */
  updateUserInfoUI(user: User): void
  /** The child is in, or its information can't be had. */
  onEnterHomePage(): void
  refreshPurchaseNotice(): void
  /** Hears how many ms it took to learn who the child is; with a reason, nobody could tell. */
  reportUser?(ms: string, reason?: string): void
  /** It was closed. */
  readonly destroyed?: boolean
}

/**
 * Loads what the home needs. All of it is asked for at once, and shown in its order. Resolves when the switches are
 * applied, or can't be had; the rest arrives later.
 */
export async function loadHome(view: HomeView) {
  const from = getNowTime()
  HomeModel.instance().askAhead('config', 'user', 'modules', 'link', 'lyingLink')
  try {
    // Without any the child would have to sign in again.
    const hasLast = !!CPlayerInfo.instance().getAppConfig()
    const config = await orKnown(HomeModel.instance().reqAppConfig(true), hasLast)
    if (!view.destroyed) view.updateAppConfigUI(config)
  } catch (error) {
    initAppConfigError(error as Error | undefined, from)
  }
  if (CPlayerInfo.instance().isNeedUpdate()) PopManage.instance().stop()
  loadUser(view)
  CGameInfo.instance().updateEntryConfig()
}

/** Loads who the child is. */
export async function loadUser(view: HomeView) {
  HomeModel.instance().reqModules()
  const from = getNowTime()
  try {
    const user = await orKnown(askForChild(view), isKnown())
    HomeData.instance().isLogin = true
    HomeData.instance().yunfanwuKnown = checkYunFanWuDirection()
    if (!view.destroyed) view.updateUserInfoUI(user)
    initUserInfoSuccess(from)
  } catch (error) {
    initUserInfoError(error as Error | undefined)
    if (isKnown()) HomeData.instance().isLogin = true
  }
  // The child went on to another page meanwhile.
  if (view.destroyed) return
  view.onEnterHomePage()
  // A home that gives up leads to the login: parents there would read what failed for nobody.
  if (!isKnown()) return
  upLoadAbility()
  view.refreshPurchaseNotice()
}

/** Fails after a while, if something is known that must do then. For a child who has left nothing goes on. */
async function orKnown<T>(asking: Promise<T>, hasOther: boolean): Promise<T> {
  const answer = await (hasOther ? whileHere(atMost(LONGEST_WAIT, asking)) : asking)
  if (!answer) throw new Error('没有回答')
  return answer
}

/** Whoever has just signed in is known from there, and who comes back after a shutdown by its login. */
const isKnown = () => CPlayerInfo.instance().getUserId() !== '0'

/** Asks who the child is, past what is kept. */
export async function askForChild(view: HomeView): Promise<User> {
  const from = getNowTime()
  try {
    const user = await HomeModel.instance().reqUserInfo(true)
    view.reportUser?.(since(from))
    return user
  } catch (error) {
    view.reportUser?.(since(from), (error as Error | undefined)?.message || '请求myinfo接口失败')
    throw error
  }
}

/** Finds the linked product: upright if there is such a page, else lying. */
export async function checkYunFanWuDirection() {
  const home = HomeData.instance()
  const model = HomeModel.instance()
  home.isPortraitYFW = !!(await model.reqYunFanWuLink(linkTitle('竖屏')))
  if (!home.isPortraitYFW) await model.reqYunFanWuLink(linkTitle('横屏'))
}

function initAppConfigError(error: Error | undefined, from: Date) {
  const reason = error?.message || '接口请求失败'
  reportFailure()
  SENSOR.STUDENT.登录页首页加载完成埋点({ spent_Time: since(from), Isitsuccessful: '失败', reason })
  ALILOG.STUDENT['登录页/首页加载完成埋点']({ total_times: since(from), state: 0, error_msg: reason })
  HomeTools.errWarn('HomeControl', 'initAppConfigError', error)
}

function initUserInfoSuccess(from: Date) {
  SENSOR.STUDENT.登录页首页加载完成埋点({ spent_Time: since(from), Isitsuccessful: '成功' })
  ALILOG.STUDENT['登录页/首页加载完成埋点']({ total_times: since(from), state: 1 })
  CFpsTool.instance().startToMonitorFps('首页')
  CPlayerInfo.instance().checkReportLoginData()
}

function initUserInfoError(error: Error | undefined) {
  warn(`获取用户信息失败:${error?.message ?? ''},重新`)
  reportFailure()
  HomeTools.errWarn('HomeControl', 'initUserInfoError', error)
}

const reportFailure = () => CDataStatistics.reqDataStatistics(E_DATA_TYPE.OTHER, EVENT_KEY.LOGIN_FAIL)

const since = (from: Date) => `${getNowTime().getTime() - from.getTime()}`
