import { E_NEW_CHANNEL_ID } from '../../common/app'
import { toInt } from '../../common/convert'
import { nativeFncVistion } from '../../common/host_abilities'
import { E_ENVIRONMENT_TYPE } from '../../common/servers'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import type { StartupInfo } from '../../terrok/config/startup_info'
import { terrok } from '../../terrok/terrok'
import { Velth } from '../../velth/velth'
import { getIsAndroid, getIsIPhone, getIsPc } from '../tools/device'
import { log, warn } from '../tools/log'
import { openUpdateTips } from '../tools/overlays'
import { isNewVersion } from '../tools/versions'
import { AreaConfig } from './AreaConfig'
import { above } from './above'
import { LATEST_READ, ofDevice } from './of_device'
import { ServerClock } from './server_clock'

/** For features that nobody knows a version of. */
const EVERY_HOST = '0.0.1'

/** Older Android apps can do too little: their families must update. */
const OLDEST_ANDROID = '2.7.0'

interface Kept<T = unknown> {
  key: string
  value: T
}

/** The session's ground: what the host told at the start, what it keeps, and the server's time. */
export abstract class DeviceSession {
  /** The host's version; until it is known, every feature of the host counts as there. */
  protected mNativeVersion = '9.9.9'
  protected authorization = ''
  private mStartupInfo: StartupInfo | undefined
  private mRurireDomainType = E_ENVIRONMENT_TYPE.DEV
  private newVersion: string | undefined
  /** What the host says that it can do. */
  private mAppSupportModule: readonly string[] = []
  private readonly clock = new ServerClock()

  /** Reads the host's start-up record once, and tells the request clients their servers. */
  updatePlatform() {
    if (this.mStartupInfo) return
    const info = terrok.getStartupInfoSyn()
    // Before the host has answered there is nothing to keep.
    if (!info.platform) return
    this.mStartupInfo = info
    this.mNativeVersion = info.version
    // One that came since the start is newer.
    this.authorization ||= info.authorization ?? ''
    const { environmentType: host } = Velth.nativeInfo ?? {}
    const { DEV, UAT } = E_ENVIRONMENT_TYPE
    above.chooseServers(
      info.platform === 'H5'
        ? { park: this.mRurireDomainType, messages: DEV, mall: UAT, gateway: UAT }
        : { park: host, messages: host, mall: host, gateway: host },
    )
  }

  /** The client runs without a host. */
  getIsH5(): boolean {
    return this.startupInfo?.platform === 'H5'
  }

  getNativeVersion(): string {
    this.updatePlatform()
    return this.mNativeVersion
  }

  /** Whether the host has exactly this version. */
  getIsVersion(version: string): boolean {
    return this.getNativeVersion() === version
  }

  /** Where the app was got from; 0 if nobody says. */
  getChannelID(): number {
    const channel = this.startupInfo?.channel
    if (channel !== undefined && channel !== null) return toInt(channel)
    return getIsIPhone() ? toInt(E_NEW_CHANNEL_ID.APP_IOS_PHONE) : 0
  }

  getDeviceID(): string | undefined {
    return this.startupInfo?.uuid
  }

  /** How much the device can draw: 0 little, 1 more, 2 all. */
  getMachinePerformance(): number {
    return terrok.getDevicePerformanceSyn()
  }

  // What the device keeps. `ofDevice.disk` has the same for those who can wait.

  getHardDisk<T = unknown>(key: string, found: (kept: Kept<T>) => void, missing?: () => void) {
    ofDevice.disk.read<T>(key, true).then((value) => (value === undefined ? missing?.() : found({ key, value })))
  }

  saveHardDisk({ key, value }: Kept) {
    ofDevice.disk.write(key, value)
  }

  clearHardDisk({ key }: { key: string }) {
    ofDevice.disk.forget(key)
  }

  // What the host can do

  /** Whether the app is too old for all that follows. Its family is told so then, without a way around it. */
  isNeedUpdate(): boolean {
    const isOld = getIsAndroid() && !isNewVersion(this.getNativeVersion(), OLDEST_ANDROID)
    // Abroad the versions are counted in another way.
    const isNeeded = isOld && !AreaConfig.instance().isAbroad
    if (isNeeded) openUpdateTips(true)
    return isNeeded
  }

  /** Whether the host is new enough for a feature, an `E_NATIVE_VERSION`. If not, the child is told unless `tip` is off. */
  getUpdateCheck(feature: string, tip = true): boolean {
    const passes = AreaConfig.instance().isAbroad || isNewVersion(this.getNativeVersion(), this.getFncVersion(feature))
    if (!passes && tip) openUpdateTips()
    return passes
  }

  /** The oldest version of this kind of host that has a feature. */
  getFncVersion(feature: string): string {
    if (!this.startupInfo) return EVERY_HOST
    const [ios, android, pc] = nativeFncVistion[feature] ?? []
    const version = getIsPc() ? pc : getIsAndroid() ? android : ios
    if (!version) warn(`找不到${feature}对应版本`)
    return version ?? EVERY_HOST
  }

  /** Whether the host says that it can do something, an `E_MODULE_CHARS`. */
  getUpdateCheckNew(ability: string, tip = true): boolean {
    const passes = this.mAppSupportModule.includes(ability)
    if (!passes && tip) openUpdateTips()
    return passes
  }

  /** Reads what the host says that it can do; fails when it says nothing. */
  getModuleAbility(): Promise<void> {
    const read = ofDevice.run.read<string[]>(E_NEW_LOCAL_DATA.APP_SUPPORT_MODULE, LATEST_READ).then((abilities) => {
      // Anything but a list says as little as nothing.
      if (!abilities?.includes) return Promise.reject()
      this.mAppSupportModule = abilities
      log(`原生支持功能模块---->能力集：${this.mAppSupportModule}<----`)
    })
    // Most callers don't wait for it.
    read.catch(() => {})
    return read
  }

  // Versions

  /** Chooses the playground's server for runs without a host; before the session is first used. */
  setRurireDomain(type: E_ENVIRONMENT_TYPE) {
    this.mRurireDomainType = type
  }

  /** This client's version. */
  getH5Version(): string {
    return '1.3.2'
  }

  /** The newest version of the client, as far as it is known: the first call asks, and answers its own. */
  getNewVersion(): string {
    const own = this.getH5Version()
    if (!this.newVersion) {
      this.newVersion = own
      above.newestVersion().then(
        (version) => {
          this.newVersion = version || own
        },
        () => {},
      )
    }
    return this.newVersion
  }

  // The server's clock

  /** How far the device's clock runs ahead of the server's, in ms. */
  get mMistiming(): number {
    return this.clock.offset
  }

  /** Learns the server's time, in seconds, from an answer. One out of the cache tells an old time and is passed over. */
  updateServerMistiming(time: number | string | undefined, isCache = false) {
    if (!isCache && time) this.clock.learn(time)
  }

  /** Now, on the server's clock. */
  getNowDate(): Date {
    return this.clock.now()
  }

  private get startupInfo() {
    this.updatePlatform()
    return this.mStartupInfo
  }
}
