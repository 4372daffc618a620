import { clock } from '../../clock/clock'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { BINDING_TYPE, LoginConst } from '../../common/login'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { log } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import { loading } from '../../model/loading'
import { faultOfIdentity, type Identity } from '../../model/new_login/bind'
import { door, whileOutside } from '../../model/new_login/door'
import { LoginControl } from '../../model/new_login/LoginControl'
import { askWho, keepLogin } from '../../model/new_login/sign_in'
import { isNewWithPassword, type SignedIn } from '../../model/new_login/signed_in'
import { newWish } from '../../model/while_here'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'

/** What the host learned from WeChat or Apple. */
interface Other extends Identity {
  /** At home: the user, if the login has an account. */
  userInfo?: SignedIn
  /** Abroad: 0 if it has none. */
  unificationInfo?: { unificationId?: number }
  cookie?: unknown
}

/** What came of a one-key login. */
interface OneKey {
  /** 0 it failed, 1 it went well, else the host's page was closed. */
  status?: number
  isSupport?: number | string
  /** Its message is to be shown even if nobody asked for the login. */
  isShow?: number | string
  msg?: string
  cookie?: unknown
  data?: SignedIn
}

interface Nodes extends Node {
  readonly img_wechat: Node
  readonly img_apple: Node
  readonly labOnekeyLogin: Node
}

/** Ms after which the page offers the one-key login by itself. */
const OFFER = 1200

/** Logins that the host asks of others: WeChat, Apple, and the phone's own number. */
export class HostLogins {
  /** Nobody tapped for the one-key login that is under way. */
  private mIsAuto = false
  /** The child chose one of these logins itself. */
  private isChosen = false
  /** Who else wanted in when the login that is under way began. */
  private waiting = door.waiting

  /** `enter` lets a user in; `supported` hears that the phone can sign in with one key. */
  constructor(
    private readonly page: Nodes,
    private readonly enter: (user: SignedIn | undefined) => void,
    private readonly supported: () => void,
  ) {
    for (const way of [page.img_wechat, page.img_apple, page.labOnekeyLogin]) way.on('click', page, () => this.begin())
    page.img_wechat.on('click', page, () => {
      SENSOR.STUDENT['点击登录按钮（微信登录）']({})
      LoginControl.instance().openWeixin()
    })
    page.img_apple.on('click', page, () => LoginControl.instance().openAppleLogin())
    page.labOnekeyLogin.on('click', page, () => this.onOnekeyLogin(false))
  }

  /** Hears what the host's pages have to say, as long as the page is open. */
  listen(open: ParamRespOpenUI) {
    const { WECHAT, APPLE } = BINDING_TYPE
    open.onMessage<{ param?: { data?: Other } }>(E_MESSAGE_KEY.EVENT_WECHAT_LOGIN_SUCCESS, (reply) =>
      this.otherLoginResp(WECHAT, reply?.param?.data ?? {}),
    )
    open.onMessage<{ param?: { data?: Other } }>(LoginConst.EVENT_APPLE_LOGIN_SUCCESS, (reply) =>
      this.otherLoginResp(APPLE, reply?.param?.data ?? {}),
    )
    open.onMessage<OneKey>(LoginConst.EVENT_RESP_LOGIN_RESULT, (reply) => this.respOneKeyLogin(reply ?? {}))
  }

  /** Offers the one-key login in a moment, if the service allows it and the child hasn't found another way. */
  openOnekeyLogin() {
    const isWanted = newWish(this.page)
    clock.once(OFFER, this.page, async () => {
      const isOffered = await CPlayerInfo.instance()
        .getOnekeyStatus()
        .catch(() => false)
      const isUnderWay = this.isChosen || this.isLate || door.waiting.size > 0
      if (isOffered && !isUnderWay && isWanted()) this.onOnekeyLogin(true)
    })
  }

  private begin() {
    this.isChosen = true
    this.waiting = door.waiting
  }

  /** Another login was quicker. */
  private get isLate() {
    return this.waiting !== door.waiting
  }

  private onOnekeyLogin(isAuto: boolean) {
    this.mIsAuto = isAuto
    LoginControl.instance().openNativeOnekeyLogin(isAuto ? 1 : 0)
  }

  private async otherLoginResp(type: BINDING_TYPE, data: Other) {
    if (this.isLate) return
    const { userInfo, unificationInfo, cookie } = data
    const isWechat = type === BINDING_TYPE.WECHAT
    const isKnown = AreaConfig.instance().isAbroad ? unificationInfo?.unificationId : userInfo?.id
    log(`${isWechat ? '微信' : '苹果'}登录返回：${isKnown ? '已绑定' : '未绑定'}`)
    if (!isKnown) {
      // Nobody could bind a phone to it.
      if (faultOfIdentity(type, data)) return onShowTips(`${isWechat ? '微信' : '苹果'}登录失败，请再试一次`)
      return LoginControl.instance().openBindPhoneOrWeixin(data, type)
    }
    door.letIn()
    keepLogin({ cookie })
    // Abroad the host may know no more than that there is an account.
    const user = userInfo ?? (await this.page.still(whileOutside(loading(askWho()))))
    onShowTips('登录成功', true)
    this.enter(user)
    if (isWechat) CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.WECHAT_LOGIN)
    SENSOR.STUDENT.完成登录({ login_type: isWechat ? '微信登录' : '苹果登录' })
  }

  private respOneKeyLogin({ status, isSupport, isShow, msg, cookie, data }: OneKey) {
    log('一键登录返回')
    if (this.isLate) return
    if (Number(isSupport) === 1) this.supported()
    if (status === 0) {
      // Nobody asked for it, so nobody need know that it failed.
      if (Number(isShow) === 1 || !this.mIsAuto) onShowTips(msg || '一键登录失败')
      return
    }
    if (status !== 1) return log('关闭一键登录页')
    if (data) door.letIn()
    keepLogin({ cookie })
    const enter = () => {
      this.enter(data)
      SENSOR.STUDENT.完成登录({ login_type: '一键登录' })
    }
    if (isNewWithPassword(data)) LoginControl.instance().openSignInSuccessTips(enter)
    else enter()
  }
}
