/*
 * Runs the login page from its opening until the child goes home. setPageData connects fields,
 * host messages and notices; a form goes through reqLogin, while logins from the host or from
 * another page go through succeed. Both ways meet in expect, which keeps the user and fetches the
 * home, and in playCu, which sees the child off once the scene's rounds are over. The end of the
 * scene calls goIn, which chooses between the home and the questions for new children. mBoolStop
 * and imgNoThrough change together and keep a second form from being sent meanwhile.
 */
import { clock } from '../../clock/clock'
import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_AGREEN_TYPE, E_ERROR_CODE, E_LOGIN_STATUS, E_SMS_CODE_TYPE, KEY_DOWN } from '../../common/login'
import { E_LOCAL_DATA, MISSED_NOTE_CLOSED } from '../../common/storage_keys'
import { E_IS_NEW_USER } from '../../common/student'
import { outlines } from '../../component/look/words'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { CFpsTool } from '../../core/analytics/CFpsTool'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { LATEST_READ, ofDevice } from '../../core/session/of_device'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { untilOpen } from '../../core/tools/until_open'
import { storage } from '../../engine/storage'
import { stopTweens, tween } from '../../engine/tween'
import { firstHomePage } from '../../model/home/home_page'
import { errorSmsLoginFailAbroad } from '../../model/new_login/abroad_failures'
import { isOffline, replyOf } from '../../model/new_login/accounts'
import { LoginControl } from '../../model/new_login/LoginControl'
import { LoginData } from '../../model/new_login/LoginData'
import { EVENT_LOGIN_IPINFO_DATA, LoginModel } from '../../model/new_login/LoginModel'
import { type Credentials, enter, keepLogin, type LoginForm, signIn } from '../../model/new_login/sign_in'
import { reportRegistered } from '../../model/new_login/sign_in_reports'
import { isNewWithPassword, type SignedIn } from '../../model/new_login/signed_in'
import { TipTool } from '../../model/new_login/TipTool'
import { bring, closeIfOpen } from '../../model/open_page'
import { placeOf } from '../../model/pages/all'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { login_view as layout } from '../../ui/new_login/login_view'
import { FILLED } from '../../ui/new_login/parts'
import { HostLogins } from './HostLogins'
import { LoginScene } from './LoginScene'
import { LoginTabs } from './LoginTabs'
import { reportFirstStart, reportOpening } from './opening_reports'
import { PhoneForm } from './PhoneForm'

/** Refusals of a password login after which a phone may want an account. */
const UNKNOWN: string[] = [E_ERROR_CODE.NO_REGISTER, E_ERROR_CODE.CODE_INPUT_ERROR, E_ERROR_CODE.PHONE_ERROR]

/** Ms in which the form comes and goes. */
const FADE = 400

/** The door to the playground: who signs in here, or on a page that hands its login over, is let in. */
export class login_view extends Page(layout) {
  /**
   * Taken at construction, so the time given to reportOpening includes what passes before
   * setPageData as well as its own work.
   */
  private readonly mEnterPageTime = getNowTime().getTime()
  /**
   * Read once for the life of the page. It has to stand above tabs, whose initialiser already uses
   * it.
   */
  private readonly isAbroad = AreaConfig.instance().isAbroad
  /** A sign-in is under way or has succeeded. */
  private mBoolStop = false
  /**
   * Set by expect. While it is undefined, playCu frees the form instead of seeing anybody off.
   */
  private mLoginData: SignedIn | undefined
  private readonly tabs = new LoginTabs(this, this.isAbroad)
  private readonly phone = new PhoneForm(this, {
    clearPhone: this.btnClosePhoneNum,
    name: '登录页面',
    old: { type: E_SMS_CODE_TYPE.SIGN_IN, apiVersion: '1.0', isArkKey: true },
    // clearInputCacheText is a field that is initialised further down. The arrow function reads it
    // when it is called; passed directly here it would still be undefined.
    refuseHome: () => TipTool.limitAccountLogin(this.clearInputCacheText),
    changed: () => {
      this.btnPasswordClose.visible = this.txtPassword.text !== ''
    },
  })
  private readonly hostLogins = new HostLogins(
    this,
    (user) => this.succeed(user),
    () => this.tabs.offerOnekey(),
  )
  private readonly scene = new LoginScene(this, {
    panelStands: () => this.showForm(),
    roundEnds: () => this.playCu(),
    sceneEnds: () => this.goIn(),
  })

  override setPageData(open: ParamRespOpenUI) {
    this.imgNoThrough.visible = this.imgLoad.visible = this.imgInfoBg.visible = false
    this.imgInfoBg.alpha = 0
    this.bindInputs()
    this.phone.listen(open)
    this.hostLogins.listen(open)
    // Late news of a child who has left open no home.
    const isSomebodyIn = () => !!CPlayerInfo.instance().getPlayerCookie()
    // A new child who has answered the host's questions comes home this way, since goIn opens no
    // home for new children outside H5.
    open.onMessage(E_MESSAGE_KEY.EVENT_LOGIN_NEW_USER_SUCCESS, () => isSomebodyIn() && this.creatorMainUI())
    open.onMessage<string>('updateAuthorIzation', (token) => token && CPlayerInfo.instance().setAuthorIzation(token))
    const bus = EventNotice.instance()
    bus.AddNotice('close_login_view', this, this.closeMine)
    bus.AddNotice(EVENT_LOGIN_IPINFO_DATA, this, this.updateAreaCode)
    bus.AddNotice(EVENT_PLAY_ANIMATION, this, this.playLoginAni)
    this.askHost()
    if (this.isAbroad) {
      // +65 stands at once, so parents need not wait for the lookup of their place. Its result
      // arrives later through EVENT_LOGIN_IPINFO_DATA, and a failed lookup leaves the code as it
      // is.
      this.phone.setAreaCode('65')
      LoginModel.instance()
        .reqIpInfo()
        .catch(() => {})
    }
    reportOpening(open.paramsPassType, getNowTime().getTime() - this.mEnterPageTime)
    CFpsTool.instance().startToMonitorFps('登录注册页')
    ofDevice.disk.forget(E_LOCAL_DATA.ACCOUNTS_INFO)
    storage.remove(MISSED_NOTE_CLOSED)
  }

  override onPageFold() {
    CFpsTool.instance().stopToMonitorFps()
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    this.phone.close(how)
    CFpsTool.instance().stopToMonitorFps()
    this.scene.destroy()
  }

  private bindInputs() {
    const { txtNumber, txtAuthCode, txtPassword } = this
    txtNumber.on('keydown', this, ({ keyCode }) => {
      // Tab 0 leads to the code and tab 1 to the password. Other tabs have no entry, so the key
      // does nothing more there.
      const next = [txtAuthCode, txtPassword][this.tabs.mSelectIndex]
      if (keyCode === KEY_DOWN.TAB && next) clock.onceTicks(1, next, () => next.focus())
    })
    txtPassword.on('input', this, () => (this.btnPasswordClose.visible = txtPassword.text !== ''))
    for (const field of [txtAuthCode, txtPassword])
      field.on('enter', this, () => {
        field.blur()
        this.reqLogin()
      })
    this.btnPasswordClose.on('click', this, this.clearPassword)
    this.btnBoolPassword.on('click', this, this.showPassword)
    this.btnLogin.on('click', this, this.reqLogin)
    // This handler only reports the tap; it does not ask for the code.
    this.btnSMSCode.on('click', this, () => SENSOR.STUDENT.获取验证码({}))
    const control = LoginControl.instance()
    this.labSignInAcc.on('click', this, () => control.openAccountRegistView())
    this.labelForgetPassword.on('click', this, () => control.onForgetPassword())
    this.lab_agreemen.on('click', this, () => control.onAgreemenAndPrivacy(E_AGREEN_TYPE.USEER, '登录页'))
  }

  /** What the device knows: whether the terms were agreed to, whether this is its first start, who else can sign in. */
  private askHost() {
    // A missing note and the string '0' both count as not agreed. The quick login is offered only
    // after agreement, and only at home.
    this.still(ofDevice.disk.read(E_LOCAL_DATA.IS_PRIVACY_POLICY, LATEST_READ)).then((isAgreed) => {
      if (!isAgreed || isAgreed === '0') LoginControl.instance().openNativeUserAgreement()
      else if (!this.isAbroad) this.hostLogins.openOnekeyLogin()
    })
    reportFirstStart()
    this.tabs.askOthers()
  }

  private showForm() {
    // A login through the host may be quicker than the panel. The form then stays hidden instead
    // of fading in over the send-off.
    if (this.mBoolStop || this.destroyed) return
    this.imgInfoBg.visible = true
    this.tabs.initAbroadUI()
    tween(this.imgInfoBg, { alpha: 1 }, FADE)
  }

  // Signing in

  private get form(): LoginForm {
    // Builds a new snapshot at each read. reqLogin reads it once, so the request, enter and the
    // handling of a failure all work with the same values, whatever happens to the fields
    // meanwhile.
    return {
      tab: this.tabs.mSelectIndex,
      phone: this.phone.number,
      areaCode: this.phone.mAreaCode,
      smsCode: this.txtAuthCode.text,
      password: this.txtPassword.text,
      verificationCodeToken: this.phone.request.mVerificationCodeToken,
    }
  }

  private async reqLogin() {
    const { form, isAbroad } = this
    const isCode = form.tab === E_LOGIN_STATUS.SMS
    if (!isAbroad) SENSOR.STUDENT[isCode ? '点击登录注册按钮（短信登录）' : '点击登录按钮（密码登录）']({})
    // isLogin comes first because it shows a tip for what is missing. A complete form is dropped
    // silently while another sign-in is under way or the scene is not ready.
    if (!this.isLogin(form) || this.mBoolStop || !this.scene.isReady) return
    if (isAbroad && isCode && !form.verificationCodeToken) return onShowTips('请先获取验证码')
    this.loginingChangUI()
    const from = getNowTime().getTime()
    try {
      const answer = await signIn(form)
      const { respData: user } = answer
      // Before the note: parents leave for their messages then, and the host may end the client.
      await enter(form, answer)
      // The steps after a successful answer. They are kept in a function because a new user with a
      // password sees a success tip first, and the tip calls them later. The reported time
      // therefore includes the time spent on that tip.
      const goOn = () => {
        this.expect(user)
        this.playCu()
        if (!isAbroad && Number(user.isRegister)) reportRegistered(getNowTime().getTime() - from)
      }
      if (!isAbroad && isNewWithPassword(user)) LoginControl.instance().openSignInSuccessTips(goOn)
      else goOn()
    } catch (error) {
      // Frees the form before the failure is told, so that parents can correct it and send it
      // again. Errors of enter end here just like those of signIn.
      this.stopUiTween()
      if (isAbroad) this.failAbroad(error, form)
      else this.fail(error, form, getNowTime().getTime() - from)
    }
  }

  /** Says what is missing; true if the form can be sent. */
  private isLogin({ tab, phone, areaCode, smsCode, password }: LoginForm): boolean {
    // Checks in a fixed order and tells only the first fault. The length matters only at home
    // under 86: 1380000 has 7 digits and is refused there, but passes this check under 852.
    const isCode = tab === E_LOGIN_STATUS.SMS
    let fault = ''
    if (!phone) fault = '请输入手机号'
    else if (!this.isAbroad && areaCode === '86' && phone.length < 11)
      fault = '手机号码不足11位，请检查区号或号码是否正确'
    else if (!(isCode ? smsCode : password)) fault = isCode ? '请输入验证码' : '请输入密码'
    if (fault) onShowTips(fault)
    return !fault
  }

  private fail(error: unknown, form: LoginForm, spent: number) {
    // An error without a reply leaves code and msg undefined. Codes are compared as strings, so a
    // number and its text count as the same code.
    const { code, msg } = replyOf(error) ?? {}
    if (form.tab === E_LOGIN_STATUS.PASSWORD && UNKNOWN.includes(`${code}`)) return this.offerAccount()
    // Being offline outranks a message from the service, and an empty message falls back to the
    // general text.
    onShowTips(isOffline(error) ? '登录失败, 请检查网络' : msg || '登录失败')
    if (`${code}` === E_ERROR_CODE.CODE_XSE) this.phone.request.startWait()
    reportRegistered(spent, msg ?? '')
  }

  private failAbroad(error: unknown, { tab, phone, areaCode, smsCode, verificationCodeToken }: LoginForm) {
    const source = AreaConfig.instance().channelId
    const request = { mobileCipher: phone, areaCode, smsCodeCipher: smsCode, verificationCodeToken, source }
    // Who tried a password has typed no code that a new account could be made with.
    const hasCode = tab === E_LOGIN_STATUS.SMS && !!verificationCodeToken
    errorSmsLoginFailAbroad(error, this.clearInputCacheText, hasCode ? request : undefined)
  }

  /** A phone that nobody knows, or a wrong password: try again, or make an account. */
  private offerAccount() {
    // The fields are emptied only if parents want to try again; otherwise what they typed stays.
    TipTool.openSignInTips(true, (isAgain) => isAgain && this.clearInputCacheText())
  }

  /** Another page has signed somebody in. */
  private playLoginAni(login: Credentials) {
    // The login is kept before anything is shown. A missing is_new_user is then derived from sex
    // and written into the same data object: '3' gives NEW, while 1 or no value at all gives OLD.
    // A flag that is already there stays.
    keepLogin(login)
    const { data } = login
    if (data) data.is_new_user ??= Number(data.sex) === 3 ? E_IS_NEW_USER.NEW : E_IS_NEW_USER.OLD
    this.succeed(data ?? undefined)
  }

  private succeed(user: SignedIn | undefined) {
    // These logins have not passed through loginingChangUI, so the form is blocked here. Without a
    // user, playCu frees it again and shows a tip.
    this.mBoolStop = this.imgNoThrough.visible = true
    this.expect(user)
    // 2 is the number that playCu demands. Setting it here starts the send-off at once, without
    // waiting for a round to end.
    this.scene.mAniPlayedNum = 2
    this.playCu()
  }

  /** The home and all that it shows come while the child is seen off. */
  private expect(user: SignedIn | undefined) {
    this.mLoginData = user
    this.scene.endRounds()
    if (user) bring(firstHomePage())
  }

  /** Sees the child off, when the figures have ended their rounds. */
  private playCu() {
    // Called when a login has come and again at the end of a round. If the answer comes before the
    // number is 2, the first call returns without effect and a later roundEnds carries on. The
    // login is counted after that check, so waiting calls add nothing to the statistics.
    if (!this.mLoginData) {
      this.stopUiTween()
      return onShowTips(' login_view/payCu 未收到登录数据')
    }
    if (this.scene.mAniPlayedNum !== 2) return
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.LOGIN_USER)
    const { skin, colour } = FILLED.done
    this.btnLogin.skin = skin
    Object.assign(this.labelLoain, { text: '登录成功', strokeColor: outlines[colour] })
    this.spin(false)
    tween(this.imgInfoBg, { alpha: 0 }, FADE)
    // Whatever stands over the form was for signing in, too.
    for (const type of [E_UI_TYPE.TIPS, E_UI_TYPE.LAYER_2, E_UI_TYPE.LAYER_1]) closeIfOpen({ type })
    this.scene.leave()
  }

  /** The scene has ended. The host asks new children about themselves; all others go home. */
  private goIn() {
    const player = CPlayerInfo.instance()
    // A missing user or flag becomes NaN here and counts as not new.
    const isNew = Number(this.mLoginData?.is_new_user) === E_IS_NEW_USER.NEW
    if (player.getIsH5() || !isNew) return this.creatorMainUI()
    // The player is stored before the guide opens. The way home is then left to the message about
    // the new user.
    player.setPlayerInfo(this.mLoginData)
    LoginControl.instance().openLoginGuideView()
  }

  private creatorMainUI() {
    untilOpen(() => terrok.switchUI(placeOf('login_view'), firstHomePage()))
  }

  // The form's state

  private loginingChangUI() {
    for (const field of [this.txtNumber, this.txtAuthCode, this.txtPassword]) field.blur()
    this.mBoolStop = this.imgNoThrough.visible = true
    this.spin(true)
  }

  private stopUiTween() {
    this.mBoolStop = this.imgNoThrough.visible = false
    this.spin(false)
    this.scene.rest()
  }

  private spin(isOn: boolean) {
    stopTweens(this.imgLoad)
    this.imgLoad.visible = isOn
    // The clock needs the same function for clearing as for looping, which is why turn is a field
    // and not an inline function.
    if (isOn) clock.loopTicks(1, this.imgLoad, this.turn)
    else clock.clear(this.imgLoad, this.turn)
  }

  private readonly turn = (ms: number) => {
    // 0.3 degrees per ms make a full turn in 1200 ms. At 355 degrees a tick of 20 ms gives 361,
    // which wraps to 1.
    this.imgLoad.rotation = (this.imgLoad.rotation + ms * 0.3) % 360
  }

  private clearPassword() {
    this.txtPassword.text = ''
    this.txtPassword.scale(1)
    this.btnPasswordClose.visible = false
  }

  private showPassword() {
    const { txtPassword } = this
    // Tells the state after this click: a field that still has the type 'password' is about to be
    // shown.
    const isShown = txtPassword.type === 'password'
    this.btnBoolPassword.skin = `pages/new_login/assets/img_visible_${isShown ? 0 : 1}.png`
    txtPassword.type = isShown ? 'text' : 'password'
    // Letters have their full size, dots are small.
    if (!txtPassword.focused) txtPassword.event('blur')
  }

  private readonly clearInputCacheText = () => {
    this.phone.clear()
    this.clearPassword()
  }

  private updateAreaCode() {
    // A place in 86 is suggested as 65 on the overseas page; a code such as 852 is passed on
    // unchanged. It is only a suggestion: a code that parents have already chosen stays.
    const { areaCode } = LoginData.instance()
    this.phone.suggestAreaCode(areaCode === '86' ? '65' : areaCode)
  }

  private closeMine() {
    CFpsTool.instance().stopToMonitorFps()
    this.close()
  }
}
