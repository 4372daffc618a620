import { EVENT_PASSWORD_TOLD } from '../../common/events'
import { E_MODULE_CHARS } from '../../common/host_abilities'
import { type BINDING_TYPE, E_AGREEN_TYPE } from '../../common/login'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { answerOf } from '../../core/event/answer_of'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { log } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { untilOpen } from '../../core/tools/until_open'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { repeatIfLost } from '../answers'
import { fetchProto } from '../fetchProto'
import { leadToHost, openHostPage, tellHost, tellRefusal } from '../host_page'
import { loading } from '../loading'
import { openPage } from '../open_page'
import { type GivenTo, type PageName, pageRequest, placeOf } from '../pages/all'
import { newWish } from '../while_here'
import type { Identity } from './bind'

/** Ms for which terms wait to hear where the child is. Parents can't reach the form meanwhile. */
const PATIENCE = 15_000

type Terms = '用户协议' | '隐私协议' | '儿童隐私协议政策'

/** Opens the pages around the sign-in. What comes of a page that the host shows, the host tells in a message. */
export class LoginControl {
  private static one: LoginControl | undefined

  static instance(): LoginControl {
    return (LoginControl.one ??= new LoginControl())
  }

  // Pages of the host

  openWeixin() {
    openHostPage('weixin_login')
  }

  /** Hosts that can't do it ask for their update. */
  openAppleLogin() {
    if (CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.APPLE_LOGIN)) openHostPage('apple_login')
  }

  /** 1 when the page offers it by itself, 0 after a tap. */
  openNativeOnekeyLogin(isAuto: 0 | 1) {
    const open = isAuto ? tellHost : openHostPage
    open('req_onekey_login', { isAuto })
  }

  /** The host asks about a new child. */
  openNativeCompleteUserInfo() {
    openHostPage('login_newUser')
  }

  /** The terms, in the form for the region that the child is in. They come without a tap, so nobody misses them. */
  async openNativeUserAgreement() {
    await this.askForTerms('用户协议', '')
  }

  /** One of the terms by itself; `where` is the page that asks. */
  async onAgreemenAndPrivacy(type: E_AGREEN_TYPE, where: string) {
    SENSOR.STUDENT['学生端-启动协议']({ button_name: '用户&隐私协议', page_name: '登录页' })
    await this.openOnce((isChina) => this.switchProto(type, where, isChina))
  }

  /** One of the terms that a registration accepts. */
  async openTermsOfRegistration(title: Terms) {
    await this.askForTerms(title, '打开原生界面 (用户协议)')
  }

  switchProtoUserAgreement(isChina: boolean, title: string, refusal?: string) {
    const page_name = `注册-${isChina ? '国内' : '海外'}用户协议查看弹窗`
    SENSOR.STUDENT['学生端-启动协议']({ button_name: '', page_name })
    this.openTerms(title, isChina, '注册页-这里', refusal)
  }

  switchProto(type = E_AGREEN_TYPE.USEER, where = '', isChina = false) {
    this.openTerms(type === E_AGREEN_TYPE.USEER ? '用户协议' : '隐私协议', isChina, where)
  }

  /** Whether the child is in China; abroad, and while nobody can tell, it isn't. */
  async getIsChina(): Promise<boolean> {
    if (AreaConfig.instance().isAbroad) return false
    const asking = repeatIfLost(() => fetchProto[studentApi.getRegion]<{ isChina?: boolean } | null>())
    return !!(await loading(atMost(PATIENCE, asking)).catch(() => undefined))?.data?.isChina
  }

  // Pages of the client

  onForgetPassword() {
    open('打开修改密码页面成功！', 'change_password')
  }

  openAccountRegistView() {
    open('打开注册帐号页面成功！', 'sign_in_accounts')
  }

  /** Binds a phone to a WeChat or Apple login that has no account yet. */
  openBindPhoneOrWeixin({ openid, unionid, thirdPartyOpenId }: Identity, type: BINDING_TYPE) {
    // No more than the page needs: what pages are given is also saved.
    open('打开绑定用户页面成功！', 'binding_phone', [{ openid, unionid, thirdPartyOpenId }, type])
  }

  /** The dial codes; the chosen one is told on the event bus. */
  selectAreaCode() {
    openPage('sms_code_big')
  }

  /** Tells that a password was sent to the phone, and goes on when that has been read. */
  async openSignInSuccessTips(next: () => void) {
    answerOf(EVENT_PASSWORD_TOLD, next)
    if (!(await open('默认密码弹窗成功 ', 'sign_in_success_tips'))) next()
  }

  /** Where a new child goes from the login page, whose figures have left: there is nothing to tap until it opens. */
  async openLoginGuideView() {
    const open = () => terrok.switchUI(placeOf('login_view'), pageRequest('guide_view'))
    if (await untilOpen(open)) log('打开引导页面成功！')
  }

  private async askForTerms(title: Terms, refusal?: string) {
    const button_name = title === '儿童隐私协议政策' ? '儿童隐私协议' : title
    SENSOR.STUDENT['学生端-启动协议']({ button_name, page_name: '注册页' })
    await this.openOnce((isChina) => this.switchProtoUserAgreement(isChina, title, refusal))
  }

  /** Some terms are about to open: another tap is one too many. */
  private readonly openOnce = oneAtATime(async (open: (isChina: boolean) => void) => {
    const isWanted = newWish()
    const isChina = await this.getIsChina()
    if (isWanted()) open(isChina)
  })

  private openTerms(protoStr: string, isChina: boolean, where: string, refusal?: string) {
    const params = { protoStr, isChina: isChina ? 1 : 0, where }
    const opened = leadToHost({ page: 'req_agreement_list', type: E_UI_TYPE.TIPS, params })
    opened.catch((error) => tellRefusal(error, refusal))
  }
}

async function open<N extends PageName>(done: string, page: N, ...given: GivenTo<N>): Promise<boolean> {
  const stands = await openPage(page, ...given)
  if (stands) log(done)
  return stands
}
