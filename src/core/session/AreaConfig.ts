import { clock } from '../../clock/clock'
import { AREA_TYPE } from '../../common/region'
import { hideSecrets } from '../../common/secrets'
import { E_ENVIRONMENT_TYPE } from '../../common/servers'
import type { NativeInfo } from '../../velth/envelope'
import { log } from '../tools/log'
import { above } from './above'

/** Ms after which the debug console offers itself, so that it doesn't disturb the start. */
const CONSOLE_DELAY = 1500

/** `source` of free lessons that are claimed: at home, abroad in tests, abroad. */
const AUDITION = { home: 10030, abroadTest: 205584, abroad: 467734 }

/** The region and the servers that the host was made for. */
export class AreaConfig {
  private static only: AreaConfig | undefined

  /** None if the host named none. */
  environment: E_ENVIRONMENT_TYPE | undefined
  /** For testers: the debug console is there. */
  isDebug = false
  areaType: AREA_TYPE = AREA_TYPE.CHINA
  /** Where the app was got from, as the host says it; `source` of logins abroad. */
  channelId: NativeInfo['channel']
  private startRecord: NativeInfo | undefined

  static instance(): AreaConfig {
    return (AreaConfig.only ??= new AreaConfig())
  }

  /** The client follows the rules for children abroad. */
  get isAbroad(): boolean {
    return this.areaType === AREA_TYPE.OVER_SEAS
  }

  /** `source` of a free lesson that is claimed. */
  get auditionChannelId(): number {
    if (!this.isAbroad) return AUDITION.home
    return this.environment === E_ENVIRONMENT_TYPE.UAT ? AUDITION.abroadTest : AUDITION.abroad
  }

  get nativeInitInfo(): NativeInfo | undefined {
    return this.startRecord
  }

  /** Set once, when the host has answered. */
  set nativeInitInfo(info: NativeInfo) {
    this.startRecord = info
    log(`>>>>>>>>> 初始化启动参数 ${JSON.stringify(hideSecrets(info))} <<<<<<<<<`)
    const { environmentType, platform, xregion, channel } = info
    this.environment = environmentType ?? (platform === 'H5' ? E_ENVIRONMENT_TYPE.UAT : undefined)
    this.isDebug = this.environment === E_ENVIRONMENT_TYPE.UAT
    this.areaType = Number(xregion ?? this.areaType)
    this.channelId = channel ?? this.channelId
    this.checkDebugGm()
  }

  /** Offers the debug console to testers. */
  checkDebugGm() {
    if (this.isDebug) clock.once(CONSOLE_DELAY, this, () => above.enableConsole())
  }
}
