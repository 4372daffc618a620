import { E_APP_TYPE, E_OPEN_TYPE } from '../../common/app'
import { loadProto, toInt } from '../../common/convert'
import { REQ_APP_CONFIG, reqMap } from '../../common/request_paths'
import { servers } from '../../common/servers'
import { settings } from '../../common/settings'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { marvoly } from '../../terrok/config/marvoly'
import { terrok } from '../../terrok/terrok'
import { error, log } from '../tools/log'
import { onShowTips, showLoadingFor } from '../tools/overlays'
import { wholeAddress } from '../tools/whole_address'
import { above } from './above'
import { type AppConfig, isOn } from './app_config'
import { HomeSwitch } from './HomeSwitch'
import { LoginSession } from './login_session'
import { ofDevice } from './of_device'
import { isSpriteHomeOpen, type SpriteHomeRule } from './sprite_home'

/** Modules that the service opens for some users: open, and known to have been met. */
export type UserModules = Record<string, { status?: unknown; isActivate?: unknown } | undefined>

/** Until parents say otherwise. */
const ALWAYS_OPEN: SpriteHomeRule = { openType: E_OPEN_TYPE.ALL }

/** What the service says that this client and this user may do. */
export abstract class AppSession extends LoginSession {
  protected appConfig: AppConfig | undefined
  private UserModulesData: UserModules | undefined
  private spriteHome = ALWAYS_OPEN
  private mAuditUserId: string | undefined

  // The configuration

  /** Takes the service's configuration, after `loadProto`, and passes it on. */
  setAppConfig(config: AppConfig) {
    const { module_config: modules } = config.data ?? {}
    const wait = modules?.advance_goclass_time
    if (wait) log(`课程进入等待时间:${wait.value}秒`)
    else error('获取课程进入等待时间appConfig...advance_goclass_time失败')
    this.appConfig = config
    log(`最新发布时间：${this.getReleaseTime()}`)
    if (modules?.rurire_marvoly_cn) above.setParkServers(modules.rurire_marvoly_cn.value as string[] | undefined)
    HomeSwitch.instance().setAppConfig(config)
  }

  getAppConfig(): AppConfig | undefined {
    return this.appConfig
  }

  /** Asks the service for the configuration and takes it. */
  async reqAppConfig(isForceRequest = false): Promise<AppConfig> {
    const reqData = { type: E_APP_TYPE.STUDENT, engine_res_list: this.getEngineVersion() }
    const { protoData } = await terrok.reqProto({ proto: REQ_APP_CONFIG, reqData, isForceRequest })
    const config = loadProto(protoData as AppConfig)
    if (!config) throw new Error('no data')
    this.setAppConfig(config)
    if (config.data?.module_config) ofDevice.run.write(E_NEW_LOCAL_DATA.APP_CONFIG, config)
    return config
  }

  /** Takes the configuration that the client had before a restart, until the service answers: it may be down. */
  async setAppConfigFromRam(): Promise<void> {
    const last = await ofDevice.run.read<AppConfig>(E_NEW_LOCAL_DATA.APP_CONFIG)
    if (last?.data?.module_config && !this.appConfig) this.setAppConfig(last)
  }

  /** Waits for a configuration that lists the packages to download; fails without a reason. */
  async getAppConfigFault(): Promise<void> {
    if (this.appConfig?.data?.res_list) return
    const asking = this.reqAppConfig()
    showLoadingFor(asking)
    try {
      await asking
    } catch (reason) {
      error(`appconfig获取失败 ${reason}`)
      return Promise.reject()
    }
  }

  /** A switch that is a number. One that the service doesn't know is 0, and the child is told its name. */
  getModuleConfig(key: string): number {
    if (!this.appConfig) return 0
    const found = this.appConfig.data?.module_config?.[key]
    if (!found) onShowTips(`未配置${key}`)
    return toInt(found?.value) || 0
  }

  /** What the service must know of the 2D engine. */
  getEngineVersion(): number {
    return marvoly.ENGINE_VERSION_MAJOR
  }

  /** When the client was released; nothing before its packages are known. */
  getReleaseTime(): string | undefined {
    const packages = this.appConfig?.data?.res_list
    if (!packages) return undefined
    const own = packages.slice(0, 2).findLast(({ name }) => name === 'student_h5_script')
    const [year, month, day, hour, minute] = own?.version.split('_')[3]?.match(/\d\d?/g) ?? []
    if (!minute) return '2019/9/29 10:30'
    return `20${year}/${month}/${day} ${hour}:${minute.padStart(2, '0')}-version${this.getH5Version()}`
  }

  /** The address of one of the client's videos. */
  getLocalRes(name: string): string {
    return wholeAddress(`${this.appConfig?.data?.cdn_host || servers.videos}/app/h5/student/video/${name}`)
  }

  // Switches: off until the service turns them on. `HomeSwitch` has the others.

  /** Entrance to the English area. */
  getEnIslandSwitch = () => !this.getIsGovermentAccount() && !settings.padReview && this.isOn('English_entrance')
  /** Entrance to programming. */
  getProgramSwitch = () => !settings.padReview && this.isOn('programmingEntrance')
  /** Entrance to the mall. */
  getQingliShopSwitch = () => !this.getIsGovermentAccount() && this.isOn('shop_qingli')
  /** Entrance to the playground. */
  getAmusementParkSwitch = () => !settings.padReview && this.isOn('amusement_park')
  /** Cards with activities in the old home. */
  getIsOpenAdCard = () => this.isOn('card_advertising_space')
  /** Entrance to the English and Chinese classes. */
  getActClassEntraSwitch = () => this.isOn('activity_class_entrance')
  /** The card that warns of a device that doesn't suffice. */
  getXceptionCardSwitch = () => this.isOn('unit_xception_card')
  /** The button for help when the device's check failed, and the parents' check before it. */
  getHelplineSwitch = () => this.isOn('helpline')
  getParentHelplineSwitch = () => this.isOn('prove_tparent_helpline')
  /** The badge of orders to pay. */
  getPayStudentSwitch = () => this.isOn('pay_student')
  /** The card to make appointments with. */
  getSelfCardSwitch = () => this.isOn('course_arrangement')
  /** The login page's third tab. */
  getWeixinBoardSwitch = () => this.isOn('webchatboard')
  /** The login page's buttons for Apple and WeChat. */
  getAppleLoginSwitch = () => this.isOn('AppleIDboard')
  getWechatLoginSwitch = () => this.isOn('webchatIDboard')
  /** The course introduction's buttons to claim free lessons. */
  getReceiveAuditionSwitch = () => this.isOn('receive_audition_class')

  // The pet's home

  /** Whether the pet's home is open now. */
  getSpriteHome(): boolean {
    return isSpriteHomeOpen(this.spriteHome, this.getNowDate())
  }

  /** Takes the parents' rule, and keeps it while the host app runs. */
  setSpriteHomeInfo(rule: SpriteHomeRule | undefined) {
    if (!rule) return
    this.spriteHome = { openType: rule.openType, openConfig: rule.openConfig }
    ofDevice.run.write(E_NEW_LOCAL_DATA.SPRITE_SWITCH_DATA, this.spriteHome)
  }

  /** Takes the rule that an earlier page kept. */
  setSpriteHomeInfoFromRam() {
    ofDevice.run.read<SpriteHomeRule>(E_NEW_LOCAL_DATA.SPRITE_SWITCH_DATA).then((rule) => {
      if (rule?.openType) this.spriteHome = rule
    })
  }

  // Modules for some users

  /** Asks which modules are open for this user. */
  async getUserModuleGrayData() {
    const child = this.getUserId()
    const request = { proto: reqMap.getUserModulesStatus, reqData: {}, isForceRequest: true }
    const { respData } = await terrok.reqProto<UserModules>(request)
    if (child === this.getUserId()) this.setUserModulesData(respData)
  }

  setUserModulesData(modules: UserModules | undefined) {
    this.UserModulesData = modules
  }

  /** Whether a module, an `E_ABTEST_MODULE`, is open for this user. */
  getModuleGrayIsOpen(code: string): boolean {
    if (!this.UserModulesData) log('模块灰度信息为空')
    return !!this.UserModulesData?.[code]?.status
  }

  /** Tells the service, once, that the user met a module. If that fails, a later call tells it. */
  async setModuleToActivity(code: string) {
    if (!this.UserModulesData) log('模块灰度信息为空')
    const module = this.UserModulesData?.[code]
    if (!module || module.isActivate) return
    const request = { proto: reqMap.updateActivationStatus, reqData: { code }, isForceRequest: true }
    const told = await terrok.reqProto(request).catch(() => undefined)
    if (!told) return
    module.isActivate = 1
    log('激活模块灰度成功')
  }

  // The account for reviews

  /** The service names the account that sees a reduced client. */
  setAuditUserId(id: string) {
    this.mAuditUserId = id
  }

  getIsGovermentAccount(): boolean {
    return this.getUserId() === `${this.mAuditUserId ?? settings.reviewAccount}`
  }

  protected override leave() {
    this.setUserModulesData(undefined)
    this.setSpriteHomeInfo(ALWAYS_OPEN)
    super.leave()
  }

  private isOn(key: string) {
    return isOn(this.appConfig?.data?.module_config, key, false)
  }
}
