import { reqAbroadMap, reqMap } from '../common/request_paths'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../common/storage_keys'
import { E_IS_NEW_USER } from '../common/student'
import { EventNotice } from '../core/event/EventNotice'
import { loadPage } from '../core/layout/registry'
import { AreaConfig } from '../core/session/AreaConfig'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { LATEST_READ, ofDevice } from '../core/session/of_device'
import type { EnglishCookie, LoginCookie, User } from '../core/session/records'
import { atMost } from '../core/tools/at_most'
import { getIsOther } from '../core/tools/device'
import { log, warn } from '../core/tools/log'
import { getNowTime } from '../core/tools/now'
import { untilOpen } from '../core/tools/until_open'
import { getUIByName } from '../core/tools/windows'
import { repeatIfLost } from '../model/answers'
import { ask } from '../model/ask'
import { homePage } from '../model/home/home_page'
import { door, firstIn, untilLetIn, whileOutside } from '../model/new_login/door'
import { LoginData } from '../model/new_login/LoginData'
import { bring, closeIfOpen } from '../model/open_page'
import { pageRequest, placeOf } from '../model/pages/all'
import { whileHere } from '../model/while_here'
import type { ParamRespProto } from '../terrok/request/envelope'
import { terrok } from '../terrok/terrok'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { reportSignIn } from './reports'

/** A host that has lost the request would keep the child waiting for ever. */
const LONGEST_WAIT = 15_000
/** Ms after which the child can sign in itself, while the device still looks for its login. */
const PATIENCE = 5000

/** Finds the first page: the login, the guide for a new child, or the home. */
export class GameMain {
  private readonly player = CPlayerInfo.instance()

  /** A fresh start: signs in with the login that the device keeps, if it keeps one. */
  openUI() {
    const { player } = this
    log(getIsOther() ? '使用PC版本UI' : '使用IPAD版本UI')
    const askChild = () => void this.loginView()
    const signIn = (login: LoginCookie | undefined) => {
      if (!login?.qolo_ol_home_uid) return askChild()
      player.setMyCookie(login)
      // It comes while the service says who the child is.
      bring(homePage())
      this.enter()
    }
    player.updatePlatform()
    const reading = storedLogin()
    // Whatever is wrong with the stored login, the child must get on.
    reading.then(signIn).catch(askChild)
    atMost(PATIENCE, Promise.allSettled([reading])).then((isRead) => isRead || askChild())
    this.takeEnglishLogin(reading, true)
    player.getModuleAbility()
  }

  /**
   * The host has lost the login of the pages that it brings back. They need it before they ask for their data, however
   * slow the device is: else the server would sign the child out.
   */
  async signInAgain() {
    const reading = storedLogin(LONGEST_WAIT)
    const login = await reading
    if (!login?.qolo_ol_home_uid) return
    this.player.setMyCookie(login)
    await atMost(LONGEST_WAIT, this.takeEnglishLogin(reading))
  }

  /** A restored start: the pages stand already, and only the logins are missing. */
  async restoreLogins() {
    this.player.updatePlatform()
    const own = loginOfPages()
    const reading = storedLogin(own && PATIENCE).then((stored) => (stored?.qolo_ol_home_uid ? stored : own))
    this.takeEnglishLogin(reading)
    const stored = await reading
    // The device may have kept a newer one of that child, or still have a brother's.
    const isOthers = !!own && `${stored?.qolo_ol_home_uid}` !== `${own.qolo_ol_home_uid}`
    const login = isOthers ? own : stored
    if (!login?.qolo_ol_home_uid) return
    // The next start would take his English login for this child's.
    if (isOthers) ofDevice.disk.forget(E_NEW_LOCAL_DATA.ZORVUS_COOKIE)
    this.player.setMyCookie(login)
    // A home that was quicker couldn't count the child's messages.
    EventNotice.instance().Emit('updateNumMessage')
    // The host shut the client down just after the sign-in, before the child was at home.
    if (standsAtDoor()) this.enter()
  }

  /** Lets the child of the stored login in. */
  private enter() {
    leaveDoor()
    this.reqMyInfo()
  }

  /**
   * The English login of the child whose login is stored; if somebody else was quicker than the device, it isn't theirs.
   * One without a token counts after a restart alone: the host has it then.
   */
  private async takeEnglishLogin(stored: Promise<LoginCookie | undefined>, isFresh = false) {
    const login = await whileHere(ofDevice.disk.read<EnglishCookie>(E_NEW_LOCAL_DATA.ZORVUS_COOKIE, LATEST_READ))
    const child = (await stored)?.qolo_ol_home_uid
    const here = this.player.getPlayerCookie()?.qolo_ol_home_uid
    const isOthers = !!here && `${here}` !== `${child}`
    if (login && !isOthers && (login.token || !isFresh)) this.player.setZOrvusCookie(login)
  }

  /** Opens the login page, unless it stands. */
  async loginView() {
    if (standsAtDoor()) return
    // Its code comes together with its pictures, not after them.
    loadPage('login_view').catch(() => {})
    const login = terrok.getPreDefine(placeOf('login_view'))!
    // The device may tell who the child is while it still loads: it would come over the home.
    await untilOpen(() => terrok.openUI({ ...login, isWanted: untilLetIn() }))
    // Nobody waits for it once they have signed in.
    fetchHome()
  }

  /** Asks who the stored login belongs to, and lets that child in. */
  async reqMyInfo(): Promise<void> {
    const from = getNowTime().getTime()
    const spent = () => getNowTime().getTime() - from
    const login = this.player.getPlayerCookie()
    const asking = askForUser()
    try {
      // After the wait it is no longer under way: the login page offers other ways in.
      const answer = await firstIn(atMost(LONGEST_WAIT, asking).then(orSilent))
      reportSignIn(spent())
      this.know(answer)
    } catch (error) {
      reportSignIn(spent(), (error as Error | undefined)?.message || '请求myinfo接口失败')
      if (login) this.welcomeLate(asking, login).catch(warn)
      return this.refuse(error)
    }
    return this.welcome()
  }

  /** A service that was too slow lets the child in from the login page, unless somebody else has signed in there. */
  private async welcomeLate(asking: ReturnType<typeof askForUser>, login: LoginCookie) {
    const answer = await whileOutside(asking)
    if (!answer.respData) return
    door.letIn()
    this.player.setMyCookie(login)
    // It was given up with the sign-in.
    this.takeEnglishLogin(Promise.resolve(login), true)
    this.know(answer)
    leaveDoor()
    return this.welcome()
  }

  private know({ respData: user, time }: ParamRespProto<User | null>) {
    this.player.updateServerMistiming(time)
    if (!user) throw new Error('没有用户信息')
    this.player.setPlayerInfo(user)
    LoginData.instance().isNewUser = user.isNewUser === E_IS_NEW_USER.NEW
  }

  private welcome(): Promise<void> {
    return LoginData.instance().isNewUser ? this.guideView() : this.mainView()
  }

  /** Opens the home page, in the login page's place if that stands. */
  async mainView() {
    const open = () => (standsAtDoor() ? terrok.switchUI(placeOf('login_view'), homePage()) : terrok.openUI(homePage()))
    if (await untilOpen(open)) EventNotice.instance().Emit('close_login_view')
  }

  private async guideView() {
    await terrok.openUI(pageRequest('guide_view')).catch((error) => this.refuse(error))
  }

  private refuse(error: unknown): Promise<void> {
    warn(`获取任务请求数据出错 :${error}`)
    this.player.giveUpSignIn(error)
    return this.loginView()
  }
}

/** Brings the home's code, and the models that come with it. */
const fetchHome = () => void loadPage('home_enter').catch(() => {})

const askForUser = () => repeatIfLost(() => ask.accounts<User | null>(userPath()))

function orSilent<T>(answer: T | undefined): T {
  if (!answer) throw new Error(`发送协议超时:${userPath()}`)
  return answer
}

const userPath = () => (AreaConfig.instance().isAbroad ? reqAbroadMap.userInfo : reqMap.myInfo)

const standsAtDoor = () => !!getUIByName(E_UI_TYPE.STATIC_BACK, 'login_view')

/** What stands over the login page was for signing in, too. */
function leaveDoor() {
  if (standsAtDoor()) for (const type of [E_UI_TYPE.TIPS, E_UI_TYPE.LAYER_2, E_UI_TYPE.LAYER_1]) closeIfOpen({ type })
}

/** The login that the pages of last time came back with. */
function loginOfPages(): LoginCookie | undefined {
  const { uid, time, token } = terrok.getCookieSyn() ?? {}
  return uid && token ? { qolo_ol_home_uid: uid, qolo_ol_home_time: time, qolo_ol_home_token: `${token}` } : undefined
}

/**
 * A late answer counts, as long as nobody else has signed in, or signed out. A device that tells of none is asked once
 * more: it may have failed to read it.
 */
function storedLogin(longest = LATEST_READ): Promise<LoginCookie | undefined> {
  const read = () => ofDevice.disk.read<LoginCookie>(E_LOCAL_DATA.COOKIE_INFO, longest)
  const reading = repeatIfLost(async () => (await read()) ?? read())
  return whileHere(whileOutside(atMost(longest, reading)))
}
