import { clock } from '../../clock/clock'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, warn } from '../../core/tools/log'
import { outdateAnswers } from '../../model/ahead'
import { firstHomePage } from '../../model/home/home_page'
import { leadToHost } from '../../model/host_page'
import { reqUserInfo } from '../../model/new_login/user_info'
import { closeIfOpen } from '../../model/open_page'
import { placeOf } from '../../model/pages/all'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { OPENED_BY_HOST } from '../../terrok/ui/ui_manager'
import { guide_view as layout } from '../../ui/new_login/guide_view'

/** Ms after which the host's page lies over this one, or never will. */
const COVERED = 3000

const NOT_TOLD = '认识一下小朋友，就可以出发啦'
const NO_WAY = '网络开小差了，再试一次吧'

/** Stands behind the host's page that asks about a new child, and leads on from there. */
export class guide_view extends Page(layout) {
  /** Where the child is being led. The host may say more than once that it can go. */
  private isGoing: 'home' | 'login' | undefined
  private goOn: () => unknown = () => this.askAboutChild()

  override setPageData(open: ParamRespOpenUI) {
    open.onMessage(E_MESSAGE_KEY.EVENT_LOGIN_NEW_USER_SUCCESS, () => {
      // The home has asked who the child is before its parents said it.
      outdateAnswers()
      this.mainView()
    })
    open.onMessage(E_MESSAGE_KEY.EVENT_LOGIN_LOGOUT_SUCCESS, () => this.onPlayerLogout())
    this.btnGo.on('click', this, () => this.goOn())
    this.btnLogin.on('click', this, () => this.onPlayerLogout())
    EventNotice.instance().Emit('close_login_view')
    if (CPlayerInfo.instance().getIsH5()) this.mainView()
    // The host's page still lies over a client that was begun anew beneath it.
    else if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) this.waitBeneath()
    else this.askAboutChild()
  }

  /** The host's page has closed. */
  override onPageUnfold() {
    if (!this.isGoing) this.offer(NOT_TOLD, () => this.askAboutChild())
  }

  /** Has the host ask; abroad it must be able to know who the child is. */
  private async askAboutChild() {
    this.boxWays.visible = false
    this.waitBeneath()
    try {
      if (AreaConfig.instance().isAbroad) await reqUserInfo(false)
      await leadToHost({ page: 'login_newUser', type: E_UI_TYPE.STATIC_TOP })
    } catch (reason) {
      if ((reason as Error).message === OPENED_BY_HOST) return
      error(`海外用户信息报错: ${(reason as Error).stack}`)
      this.offer(NO_WAY, () => this.askAboutChild())
    }
  }

  /** Parents may close that page without an answer, and not every host tells that: the way on then lies beneath it. */
  private waitBeneath() {
    clock.once(COVERED, this, this.onPageUnfold)
  }

  private mainView() {
    if (this.isGoing !== 'home') this.go('home', firstHomePage())
  }

  private onPlayerLogout() {
    if (this.isGoing === 'login') return
    const session = CPlayerInfo.instance()
    session.setPlayerInfo(undefined, false)
    session.setUserInfo(undefined)
    this.go('login', terrok.getPreDefine(placeOf('login_view'))!)
  }

  private async go(where: 'home' | 'login', page: ParamReqOpenUI) {
    this.isGoing = where
    this.boxWays.visible = false
    try {
      await terrok.openUI(page)
      if (this.isGoing === where) this.onClose()
      // The child signed out while its home was loading.
      else closeIfOpen(page)
    } catch (reason) {
      warn(`报错:${(reason as Error).stack}`)
      if (this.isGoing !== where) return
      this.isGoing = undefined
      this.offer(NO_WAY, () => (where === 'home' ? this.mainView() : this.onPlayerLogout()))
    }
  }

  /** Without these two ways a child whose way on failed would sit before an empty sky. */
  private offer(why: string, goOn: () => unknown) {
    if (this.destroyed) return
    clock.clear(this, this.onPageUnfold)
    this.goOn = goOn
    this.labWhy.text = why
    this.boxWays.visible = true
  }

  private onClose() {
    this.close()
  }
}
