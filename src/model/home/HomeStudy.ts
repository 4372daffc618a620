import { EVENT_CHILD_LEFT, EVENT_DOWNLOAD_RESOURCE_END } from '../../common/events'
import { E_GAME_PAGE, type GamePage } from '../../common/playground/playground'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import type { ResPackage } from '../../core/session/app_config'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsAndroid, getIsIos } from '../../core/tools/device'
import { error } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { isNewVersion } from '../../core/tools/versions'
import { openHostPage } from '../host_page'
import { keepWish, keptWish } from '../kept_wish'
import { newWish, whileHere } from '../while_here'
import { ParkEntrances } from './openers/ParkEntrances'

const { WISDOM_CASTLE, DAILY_PRACTICE, PK_SUDO_MAIN, ORVUS_ENGLISH } = E_GAME_PAGE

const PLAYGROUND = ['rurire_h5_res', 'sprite_h5_res', 'sudo_h5_res', 'nibosmall_h5_res']
const EXERCISE = 'exercise_h5_res'
/** What was added to the playground later; it must come last. */
const ADDED = 'add_h5_resource'
const ENGLISH = 'student_h5_english'

const WITH_EXERCISE: readonly GamePage[] = [WISDOM_CASTLE, DAILY_PRACTICE, PK_SUDO_MAIN]

/** The last hosts that brought all packages along. */
const WHOLE_IOS = '2.4.1'
const WHOLE_ANDROID = '2.2.5'

/**
 * The way into the playground's rooms and the English area. Their packages aren't on every device: the child's wish is
 * noted here, the host fetches what it needs, and then the home page opens it.
 */
export class HomeStudy extends ParkEntrances {
  private static one: HomeStudy | undefined
  private target: GamePage | undefined
  private isWanted = () => true
  /** The child has asked for something since the client began. */
  private hasAsked = false

  static instance(): HomeStudy {
    return (HomeStudy.one ??= new HomeStudy())
  }

  private constructor() {
    super()
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, () => this.setPageName())
  }

  /** What to open once the packages are here; the latest wish counts, as long as the child waits there for it. */
  getPageName = () => (this.isWanted() ? this.target : undefined)
  setPageName(target?: GamePage) {
    this.target = target
    this.isWanted = newWish()
    this.hasAsked = true
  }

  /** What the child was waiting for when the host ended the client; once. */
  async takeOldWish(): Promise<string | undefined> {
    if (this.hasAsked) return undefined
    this.hasAsked = true
    return keptWish()
  }

  /** Has a room opened as soon as its packages are here. */
  async loadPlayGameRes(target: GamePage) {
    this.setPageName(target)
    try {
      await whileHere(CPlayerInfo.instance().getAppConfigFault())
    } catch {
      return onShowTips('请求失败，请重试')
    }
    if (!this.isWanted()) return
    this.downLoadRes(packagesOf(target, CPlayerInfo.instance().getAppConfig()?.data?.res_list ?? []))
  }

  /** Has the English area opened as soon as its packages are here. */
  loadEnglishRes() {
    return this.loadPlayGameRes(ORVUS_ENGLISH)
  }

  /** Has the host fetch packages; it tells when they are here. Where there is nothing to fetch, that is told at once. */
  downLoadRes(packages: ResPackage[]) {
    if (hasWholeClient() || !packages.length || CPlayerInfo.instance().getIsH5())
      EventNotice.instance().Emit(EVENT_DOWNLOAD_RESOURCE_END)
    else {
      openHostPage('downloadNotNecessaryResource', { res_list: packages })
      // There the child waits on.
      this.setPageName(this.target)
      if (this.target) keepWish(this.target)
    }
  }

  /** Notes that the service doesn't know a switch. */
  errorLog(key: string) {
    error(`appconfig 接口缺少参数${key}`)
  }
}

/** The packages that a room needs, of those that the service lists. */
function packagesOf(target: GamePage, all: readonly ResPackage[]): ResPackage[] {
  if (target === ORVUS_ENGLISH) return all.filter(({ name }) => name === ENGLISH)
  const needed = WITH_EXERCISE.includes(target) ? [...PLAYGROUND, EXERCISE] : PLAYGROUND
  const added = all.find(({ name }) => name === ADDED)
  return [...all.filter(({ name }) => needed.includes(name)), ...(added ? [added] : [])]
}

export function hasWholeClient(): boolean {
  if (AreaConfig.instance().isAbroad || !(getIsIos() || getIsAndroid())) return false
  return isNewVersion(getIsIos() ? WHOLE_IOS : WHOLE_ANDROID, CPlayerInfo.instance().getNativeVersion())
}
