/*
 * Shows the result of a device check row by row and offers a new check or help. `setPageData`
 * fills the rows, then the buttons, then wires the taps and the host's message, and reports the
 * page as prepared last. Help takes one of two paths to `openService`: directly, or by way of the
 * parents, whose answer comes back later as `resp_verify_result`.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsPc } from '../../core/tools/device'
import type { Node } from '../../engine/node'
import type { Image } from '../../engine/nodes/image'
import type { Label } from '../../engine/nodes/label'
import { ask } from '../../model/ask'
import { openHostPage } from '../../model/host_page'
import type { Given } from '../../model/pages/all'
import type { DeviceCheck } from '../../model/pages/new_main'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { check_detail as layout } from '../../ui/new_main/check_detail'
import { fitLines } from '../fit_text'

/** The parents' answer carries the name of who asked. */
const SERVICE = 'contact_service'
const POOR = 3
/** Between two rows. */
const GAP = 11
/** Kind of service that the host shows. */
const DEVICE_HELP = 13

/** What the last check of the device found, and ways to mend it. */
export class check_detail extends Page(layout) {
  /**
   * Goes with `open.pagePrepared()` at the end of `setPageData`: the page itself says when it is
   * filled.
   */
  override readonly ready = 'later'

  override setPageData(open: ParamRespOpenUI, card?: Given<'check_detail'>) {
    if (!card) return
    this.showRows(card.data ?? {})
    this.showButtons()
    this.btn_close.on('click', this, () => this.close())
    this.btn_retest.on('click', this, () => this.retest())
    this.btn_kefu.on('click', this, this.askForHelp)
    open.onMessage(
      'resp_verify_result',
      (answer?: { result?: unknown; moduleName?: string }) => {
        // Answers meant for other askers can arrive here too, so the name has to match as well as
        // the result.
        if (answer?.result && answer.moduleName === SERVICE) openService()
      },
      this,
    )
    open.pagePrepared()
  }

  private showRows({ networkStatus, sysCheckCamera, sysCheckSpk, sysCheckMic, sysCheckCourse }: DeviceCheck) {
    // The layout's own texts describe a fault, so a row is changed only if there is something else
    // to say. A missing or zero status keeps "not connected", 3 changes just the name, and other
    // values turn the row green.
    if (networkStatus === POOR) part<Label>(this.box_net, 'lab_name').text = '网络质量差'
    else if (networkStatus) turnGreen(this.box_net, '网络')
    const parts: [row: Node, state: number | undefined, name: string][] = [
      [this.box_camera, sysCheckCamera, '摄像头'],
      [this.box_spk, sysCheckSpk, '扬声器'],
      [this.box_mic, sysCheckMic, '麦克风'],
      [this.box_course, sysCheckCourse, '课件'],
    ]
    // Stricter than for the network: just 1 is good here. This runs before the rows are fitted
    // below, because turning a row green replaces the text that `fitLines` works on.
    for (const [row, state, name] of parts) if (state === 1) turnGreen(row, name)
    const isPc = getIsPc()
    this.box_course.visible = isPc
    const step = isPc ? 121 : 150
    // The course row comes last, so hiding it off a PC leaves no gap, and the others are spread
    // wider. The third row stands 242 below the first on a PC, 110 high; elsewhere it is 300 below
    // and 139 high. Index 0 leaves the network row where it is, so the base doesn't drift.
    for (const [i, row] of [this.box_net, ...parts.map(([row]) => row)].entries()) {
      row.y = this.box_net.y + i * step
      row.height = step - GAP
      fitLines(part<Label>(row, 'lab_des'))
    }
  }

  private showButtons() {
    const hasHelp = CPlayerInfo.instance().getHelplineSwitch()
    this.btn_kefu.visible = hasHelp
    if (!hasHelp) this.btn_retest.x = this.mBox.width / 2
  }

  /**
   * Waits for the dialog to close before the host is asked for the check.
   */
  private async retest() {
    SENSOR.STUDENT['检测不通过提醒弹窗-来自卡片-点击重新检测']({})
    await this.close()
    openHostPage('device_testing')
  }

  /** Where it is set so, the parents confirm first. */
  private askForHelp() {
    SENSOR.STUDENT.在线咨询按钮_设备检测({ page_source: '设备检测不通过弹窗' })
    // Without the switch the service opens at once. With it, nothing more happens here until the
    // host's answer arrives.
    if (!CPlayerInfo.instance().getParentHelplineSwitch()) return openService()
    openHostPage('open_parent_verify', { moduleName: SERVICE, openType: 3 })
  }
}

function openService() {
  openHostPage('open_online_service', { serviceType: DEVICE_HELP })
  // The service is already being opened, so a failure of this request is dropped and doesn't
  // disturb the user.
  ask.lessons('api_index.php/index/check_device/helpCustomer').catch(() => {})
}

function turnGreen(row: Node, name: string) {
  part<Image>(row, 'img_bg').skin = 'pages/new_main/dialog/bg_green.png'
  part<Image>(row, 'img_icon').skin = 'pages/new_main/dialog/icon_correct.png'
  part<Label>(row, 'lab_name').text = name
  Object.assign(part<Label>(row, 'lab_des'), { text: '状态正常', color: '#149D7D' })
}

const part = <T extends Node>(row: Node, name: string) => row.childByName(name) as T
