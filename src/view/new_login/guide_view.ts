import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_LOGIN_TIP } from '../../common/login'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, warn } from '../../core/tools/log'
import { outdateAnswers } from '../../model/ahead'
import { firstHomePage } from '../../model/home/home_page'
import { reqUserInfo } from '../../model/login/user_info'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { OPENED_BY_HOST } from '../../terrok/ui/ui_manager'
import { guide_view as layout } from '../../ui/new_login/guide_view'
import type { CommonTip } from './common_tips'

/** Stands behind the host's page that asks about a new child, and leads on from there. */
export class guide_view extends Page(layout) {
  private open!: ParamRespOpenUI
  /** Where the child is being led. The host may say more than once that it can go. */
  private isGoing: 'home' | 'login' | undefined

  override setPageData(open: ParamRespOpenUI) {
    this.open = open
    open.pagePrepared()
    open.onMessage(E_MESSAGE_KEY.EVENT_LOGIN_NEW_USER_SUCCESS, () => {
      // The home has asked who the child is before its parents said it.
      outdateAnswers()
      this.mainView()
    })
    open.onMessage(E_MESSAGE_KEY.EVENT_LOGIN_LOGOUT_SUCCESS, () => this.onPlayerLogout())
    EventNotice.instance().Emit('close_login_view')
    if (CPlayerInfo.instance().getIsH5()) this.mainView()
    else this.askAboutChild()
  }

  /** Has the host ask; abroad it must be able to know who the child is. */
  private async askAboutChild() {
    try {
      if (AreaConfig.instance().isAbroad) await reqUserInfo(false)
      await terrok.openUI({ model: '', page: 'login_newUser', type: E_UI_TYPE.STATIC_TOP })
    } catch (reason) {
      if ((reason as Error).message === OPENED_BY_HOST) return
      error(`海外用户信息报错: ${(reason as Error).stack}`)
      this.offerRetry(() => this.askAboutChild())
    }
  }

  private mainView() {
    if (this.isGoing !== 'home') this.go('home', firstHomePage())
  }

  private onPlayerLogout() {
    if (this.isGoing === 'login') return
    const session = CPlayerInfo.instance()
    session.setPlayerInfo(undefined, false)
    session.setUserInfo(undefined)
    this.go('login', terrok.getPreDefine({ model: 'new_login', page: 'login_view' })!)
  }

  private async go(where: 'home' | 'login', page: ParamReqOpenUI) {
    this.isGoing = where
    try {
      await terrok.openUI(page)
      if (this.isGoing === where) this.onClose()
      // The child signed out while its home was loading.
      else terrok.closeUI(page).catch(() => {})
    } catch (reason) {
      warn(`报错:${(reason as Error).stack}`)
      if (this.isGoing !== where) return
      this.isGoing = undefined
      this.offerRetry(() => (where === 'home' ? this.mainView() : this.onPlayerLogout()))
    }
  }

  /** Nothing on this page can be tapped: a child whose way on failed needs another. */
  private offerRetry(retry: () => void) {
    if (this.destroyed) return
    const params: CommonTip = {
      type: E_LOGIN_TIP.DOUBLE,
      title: '网络开小差了',
      msg: '再试一次，或者回到登录页',
      captions: ['返回登录', '再试一次'],
      leftClick: () => this.onPlayerLogout(),
      rightClick: retry,
    }
    const page = { model: 'new_login', page: 'common_tips', type: E_UI_TYPE.TIPS }
    terrok.openUI({ ...page, atlas: ['pages/main_ui/assets.atlas'], params }).catch(warn)
  }

  private onClose() {
    terrok.closeUI(this.open).catch(() => {})
  }
}
