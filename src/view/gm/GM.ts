import { AREA_TYPE } from '../../common/region'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeData } from '../../model/home/HomeData'
import { toText } from '../../terrok/log/format'
import { message } from '../../terrok/message/names'
import { terrok } from '../../terrok/terrok'
import { Velth } from '../../velth/velth'
import { fieldsOf, layers } from './dumps'
import { GmMain } from './GmMain'
import type { Command } from './gm_panel'
import { openNodeTree } from './node_tree'
import { alertError, hearErrors } from './uncaught'

const HELP =
  '欢迎大家一起完善GM调试面板，指令可采取“按键”，或者输入“设备”，“id”的方式输出相应内容，需要新增调试命令，联系PM/H5!'

/** What testers and developers can ask of the client. */
export class GM {
  private static hasNodeTree = false
  private static isOldHome = false

  /** Offers the console. */
  static enable() {
    hearErrors(alertError)
    GmMain.showOpenButton(GM_BTN, GM_ORDER)
  }

  static openLogPanel() {
    GmMain.openLogPanel()
  }

  /** Lists the stage's nodes, for a PC. Once open, the list can only be folded away. */
  static openDebugPanel() {
    if (!GM.hasNodeTree) openNodeTree()
    GM.hasNodeTree = true
  }

  static openStatPanel() {
    GmMain.switchStatPanel()
  }

  static showAppStartInfo() {
    GmMain.changeGmPanelText(fieldsOf(Velth.nativeInfo, toText))
  }

  static showHelpTips() {
    GmMain.changeGmPanelText(HELP)
  }

  /** As if the service had said that the login is out of date. */
  static returnToLogin() {
    terrok.sendMessageSyn({ messageName: message.EVENT_COOKIE_OUTDATA })
  }

  /** Changes between the new home page and the old one. */
  static openOldMain() {
    GM.isOldHome = !GM.isOldHome
    GM.openHomePage(GM.isOldHome)
  }

  static async openHomePage(old: boolean) {
    const home = HomeControl.instance()
    if ((await home.openHomePage(old, true)) && old) home.closeHomeView()
  }

  static openAreaNum() {
    const { xregion } = Velth.nativeInfo ?? {}
    const region = Number(xregion) === AREA_TYPE.OVER_SEAS ? '海外版' : '国内版'
    GmMain.changeGmPanelText(`H5: ${region} xregion:${xregion}`)
  }

  /** What the service switches on and off. */
  static openSwitchScoll() {
    GmMain.showScorllText(fieldsOf(CPlayerInfo.instance().getAppConfig()?.data?.module_config))
  }

  static openLayoutTree() {
    GmMain.changeGmPanelText(layers())
  }

  /** The packages that the host can download. */
  static openLoadH5zip() {
    const packages = CPlayerInfo.instance().getAppConfig()?.data?.res_list ?? []
    GmMain.showScorllText(packages.map((one, i) => `${i}:\n${fieldsOf(one)}`).join(''))
  }

  static openUseInfo() {
    GmMain.showScorllText(fieldsOf(CPlayerInfo.instance().getPlayerInfo()))
  }

  static showUserID() {
    GmMain.changeGmPanelText(`用户id: ${CPlayerInfo.instance().getUserId()}`)
  }

  static showDeviceType() {
    const { deviceName, deviceByNative } = HomeData.instance()
    GmMain.changeGmPanelText(`${deviceName}: ${deviceByNative} `)
  }
}

/** The buttons, in their order. */
const GM_BTN: readonly Command[] = [
  { label: '日志', run: GM.openLogPanel },
  { label: 'UI(限PC)', run: GM.openDebugPanel },
  { label: '性能面板', run: GM.openStatPanel },
  { label: '启动参数', run: GM.showAppStartInfo },
  { label: '帮助', run: GM.showHelpTips },
  { label: '退出重登', run: GM.returnToLogin },
  { label: '切换首页', run: GM.openOldMain },
  { label: '国内/国外', run: GM.openAreaNum },
  { label: '开关配置', run: GM.openSwitchScoll },
  { label: '页面层级', run: GM.openLayoutTree },
  { label: 'h5资源包', run: GM.openLoadH5zip },
  { label: 'useInfo', run: GM.openUseInfo },
]

/** What can be typed instead. */
const GM_ORDER = { id: GM.showUserID, 设备: GM.showDeviceType }
