/*
 * Shows the terms for home or abroad in a dialog and records whether the user agrees. Opening it
 * first loads the app's configuration, which decides whether the other region's terms are offered,
 * and then finds out the region. `mIsInChina` is the shared state: it selects the visible terms,
 * the documents that links open and the page name in reports. Agreeing closes the dialog, while
 * refusing asks the host to end the app.
 */
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { log, warn } from '../../core/tools/log'
import { fetchProto } from '../../model/fetchProto'
import { openHostPage } from '../../model/host_page'
import { loading } from '../../model/loading'
import { terrok } from '../../terrok/terrok'
import { login_user_agreement as layout } from '../../ui/new_login/login_user_agreement'

/** The terms stand higher where a line below them leads to the other region's. */
const TERMS_Y = { withOther: 61, alone: 100 }

/** Asks once more for consent to the terms: without it the app ends. */
export class login_user_agreement extends Page(layout) {
  /** The terms at home are shown, not those abroad. */
  private mIsInChina = true

  constructor() {
    super()
    const documents = {
      用户协议: [this.lab_user, this.labOpen1],
      隐私协议: [this.lab_privacy, this.labOpen2],
      儿童隐私协议政策: [this.lab_children, this.labOpen3],
      备案公示文件: [this.lab_publicity1, this.lab_publicity2],
    }
    // The keys are more than labels: each is sent to the host as `protoStr` to say which document
    // to open.
    for (const [name, links] of Object.entries(documents))
      for (const link of links) link.on('click', this, () => this.onAgreemen(name))
    this.labHere.on('click', this, this.hereChange)
    this.img_agree.on('click', this, this.onBtnAgree)
    this.img_disagree.on('click', this, this.onBtnDisAgree)
    // Older hosts can't end the app.
    if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.PRIVACY_POLICY, false)) return
    this.img_disagree.visible = false
    this.img_agree.x = this.img_title.x
  }

  override async setPageData() {
    const session = CPlayerInfo.instance()
    // A failed configuration is only logged, and the region is still looked up afterwards. Only an
    // exact 0 hides the other region's terms; a missing setting offers them.
    await session.reqAppConfig().then(
      () => this.offerOther(session.getModuleConfig('overseas_agreement') !== 0),
      (error) => warn(error),
    )
    this.setIpRegion()
  }

  private offerOther(isOffered: boolean) {
    this.boxHideLabel.visible = isOffered
    this.boxGn.y = this.boxHw.y = isOffered ? TERMS_Y.withOther : TERMS_Y.alone
  }

  /** Shows the terms of the region that the child is in. */
  private async setIpRegion() {
    // A client already set to abroad needs no request.
    if (AreaConfig.instance().isAbroad) {
      this.mIsInChina = false
      this.switchProto()
      return this.report('')
    }
    try {
      const asking = fetchProto[studentApi.getRegion]<{ isChina?: boolean } | null>({}, { force: true })
      // An answer without data or without `isChina` counts as abroad, whereas a failed request
      // keeps the terms at home.
      this.mIsInChina = !!(await loading(asking, this)).data?.isChina
      this.switchProto()
    } catch {
      // The terms at home stand already.
    }
    // Reported only now, because the page name depends on the region just found.
    this.report('')
  }

  private switchProto() {
    // The region may arrive after the dialog has been closed.
    if (this.destroyed) return
    log('点击了这里')
    const { mIsInChina } = this
    // The link names the other region, the one that a tap would lead to.
    this.labHaiOut.text = mIsInChina ? '海外用户' : '国内用户'
    this.imgHead.skin = `pages/new_login/assets/img_${mIsInChina ? 1 : 2}.png`
    this.boxGn.visible = mIsInChina
    this.boxHw.visible = !mIsInChina
  }

  private hereChange() {
    // Reported before the switch, so that the report names the terms on which the link was tapped.
    this.report('这里')
    this.mIsInChina = !this.mIsInChina
    this.switchProto()
  }

  private onAgreemen(protoStr: string) {
    openHostPage('req_agreement_list', { protoStr, isChina: this.mIsInChina ? 1 : 0 })
  }

  private onBtnAgree() {
    this.report('同意并使用')
    this.close()
    ofDevice.disk.write(E_LOCAL_DATA.IS_PRIVACY_POLICY, 1)
    // An earlier refusal must not outlast the consent.
    ofDevice.disk.forget(E_NEW_LOCAL_DATA.REFUSE_AGREEMENT)
  }

  private onBtnDisAgree() {
    this.report('不同意并退出')
    // Written before the exit is requested, since the app may end on that message.
    ofDevice.disk.write(E_NEW_LOCAL_DATA.REFUSE_AGREEMENT, true)
    terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_EXIT_APP, data: {} })
  }

  private report(button_name: string) {
    const page_name = this.mIsInChina ? '国内用户协议启动弹窗' : '海外用户协议启动弹窗'
    SENSOR.STUDENT['学生端-启动协议']({ button_name, page_name })
  }
}
