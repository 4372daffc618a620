/*
 * Leads from the entrance of the recorded lessons to their lists, each button passing its own kind
 * of lesson. On opening it also starts the round for first visitors, offers the code for
 * subscribing, asks for pop-ups of this page and adapts the wording for a test group. The round
 * waits for the disk, so it may open after everything else is in place.
 */
import { toBoolean } from '../../common/convert'
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { E_PAGE_TYPE } from '../../common/page_types'
import { LOCAL_ROCED_POINT_KEY } from '../../common/storage_keys'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { log } from '../../core/tools/log'
import { tween } from '../../engine/tween'
import { CPopTool } from '../../model/home/CPopTool'
import { openPage } from '../../model/open_page'
import { newWish } from '../../model/while_here'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { record_selview as layout } from '../../ui/record/hub'
import { suggestions } from '../new_main/suggestions'

const { AI, RECORD, RM, PARENTS, WEIFARE } = EENTRANCE_TYPE
const SUBSCRIBE = 'subscribe_qrcode'
/** Families of this group are asked to subscribe in other words. */
const TEST = 'testH5'

/** Where the recorded lessons begin. */
export class record_selview extends Page(layout) {
  private mQrCodeStatus = false

  override setPageData(open: ParamRespOpenUI) {
    this.btn_break.on('click', this, () => {
      CDataStatistics.reqDataStatistics(E_DATA_TYPE.THREE, EVENT_KEY.IN_RECORD)
      this.close()
    })
    for (const [button, entrance] of [
      [this.btn_AI, AI],
      [this.btn_record, RECORD],
      [this.btn_rm, RM],
      [this.img_welfare_ai, WEIFARE],
    ] as const)
      button.on('click', this, () => openPage('ai_view', [null, false, entrance]))
    // No list comes along and it isn't an answer, so `parents_class` shows nothing from here and
    // asks the service itself.
    this.img_parents_class.on('click', this, () => openPage('parents_class', [null, false, PARENTS]))
    this.speSubscription.on('click', this, this.showQrCode)
    this.guide()
    // A page that is recovered wasn't tapped by anyone: it keeps the small code but doesn't unfold
    // the large one.
    this.offerCode(open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER)
    // The first showing does the same as a later unfolding, so it is called by hand here.
    this.onPageUnfold()
    CPopTool.reqActivityPop(E_PAGE_TYPE.VIDEO_LESSONS, this)
    this.askTestGroup()
  }

  override onPageUnfold() {
    suggestions.instance().show(this, 'videoLessons')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /** Shows a device's first visitor round. */
  private async guide() {
    // Made before the disk is read, because the page may be gone by the time the answer comes; it
    // is asked again just before opening.
    const isWanted = newWish(this)
    if (await ofDevice.disk.read(LOCAL_ROCED_POINT_KEY)) return log('找到了对应数据不是第一次进入录播')
    log('进入页面第一次打开录播引导')
    // Kept for the device, not for a child: a second child on it isn't shown round.
    ofDevice.disk.write(LOCAL_ROCED_POINT_KEY, true)
    if (isWanted()) openPage('record_point')
  }

  /** Who has come here by a tap sees the large code at once. */
  private offerCode(isLarge: boolean) {
    const session = CPlayerInfo.instance()
    // Any part of the settings may be missing; the result is then undefined before it is
    // converted.
    const isOn = toBoolean(session.getAppConfig()?.data?.module_config?.[SUBSCRIBE]?.value)
    this.speSubscription.visible = isOn
    if (!isOn || !isLarge) return
    // Called for its slide as well; the line after it has the last word on whether the large code
    // is seen.
    this.showQrCode()
    this.speSubscriptionBig.visible = !!session.getModuleConfig(SUBSCRIBE)
  }

  /** Shows the large code, or hides it. */
  private showQrCode() {
    const { speSubscriptionBig: code } = this
    code.visible = !code.visible
    this.mQrCodeStatus = !this.mQrCodeStatus
    // Hiding needs no animation, so the slide below belongs to showing.
    if (!this.mQrCodeStatus) return
    const { x } = code
    // The code jumps 100 to the right and slides back within 100 ms: from an `x` of 500 it starts
    // at 600 and ends at 500.
    code.x += 100
    tween(code, { x }, 100)
  }

  private askTestGroup() {
    const session = CPlayerInfo.instance()
    // For families outside the group the label keeps the words of the layout.
    if (!session.getModuleGrayIsOpen(TEST)) return
    this.labGray.text = '关注微信服务号'
    session.setModuleToActivity(TEST)
  }
}
