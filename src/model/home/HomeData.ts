import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_HOME_COURSE_TAB, HomeConst } from '../../common/home'
import { EventNotice } from '../../core/event/EventNotice'
import type { ModuleConfig } from '../../core/session/app_config'
import { ofChild } from '../../core/session/of_child'
import { getIsLong, phoneType } from '../../core/tools/device'
import { Velth } from '../../velth/velth'
import type { ActivityPop, PurchaseNotice, TaskAnswer } from './home_records'

const { ALL, MATH, CHINESE, ART } = E_HOME_COURSE_TAB

/** What belongs to the child who is signed in, as it is before anything is known. */
class OfChild {
  /** The English course: 1 has an account there, -1 has none, 0 nobody knows yet. */
  orvuUserState = 0
  /** -1: an English account can be made at once; for all others it must first be unlocked. */
  orvuEnterLock: number | undefined = undefined
  /** Notices about purchases, how many are unread, and where the latest valid one leads. */
  payMsgData: PurchaseNotice[] = []
  payMsgNum = 0
  payMsgLink = ''
  /** How many other messages are unread. */
  otherMsgNum = 0
  /** The free lesson was claimed from its card. */
  hasRevicehAudition = false
  /** The tower was opened from the recommend tab, and closes by itself. */
  isPageAdviceToCastle = false
  /** The activity behind the home's icon. */
  popInfo: ActivityPop | undefined = undefined
  /** The last answer about the child's tasks, with the next live lesson. */
  taskProto: TaskAnswer | undefined = undefined
}

/** What the home's pages know together. */
export class HomeData extends OfChild {
  private static one: HomeData | undefined

  /** The home stands in the pad's layout. */
  isIpad = true
  /** For the count of messages: 2 iOS, 1 Android, else null. */
  platformId: number | null = null
  /** Where the linked product is found, and whether it wants to stand upright. */
  yunfanwuLink = ''
  isPortraitYFW = true
  /** Ends when that is known: what leads there waits for it. */
  yunfanwuKnown: Promise<unknown> = Promise.resolve()
  /** The user's information arrived once in this run. Until then a lost network leads back to the login page. */
  isLogin = false
  /** The service's switches by key; none before the home has them. */
  enterConfig: ModuleConfig | undefined

  private mDetailCardValue: number | null = null
  private mSubjectData: E_HOME_COURSE_TAB[] | undefined
  private mDevice = ''

  static instance(): HomeData {
    return (HomeData.one ??= new HomeData())
  }

  private constructor() {
    super()
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, this.forgetChild)
  }

  // Where the card strip stood

  get detailCardValue(): number | null {
    return this.mDetailCardValue
  }
  set detailCardValue(value: number | null) {
    this.mDetailCardValue = value
    ofChild.disk.write(HomeConst.KEY_HOME_SAVE_CARD_LOCATION, value)
  }

  /** Takes the kept place, which is there a little later. */
  async getDetailCardValue() {
    this.mDetailCardValue = await this.loadCardValueFromDisk()
  }

  async loadCardValueFromDisk(): Promise<number | null> {
    return (await ofChild.disk.read<number>(HomeConst.KEY_HOME_SAVE_CARD_LOCATION)) ?? null
  }

  // The subjects above the class tab's cards

  /** In their order. Read it only. */
  getSubjectList(): E_HOME_COURSE_TAB[] {
    return this.subjects().sort((a, b) => a - b)
  }

  /** Adds a subject. */
  setSubjectList(id: E_HOME_COURSE_TAB) {
    if (!this.subjects().includes(id)) this.subjects().push(id)
  }

  /** Removes those that come with the cards; the others have checks of their own. */
  resetSubjectList() {
    this.mSubjectData = this.mSubjectData?.filter((id) => ![MATH, CHINESE, ART].includes(id))
  }

  clearSubjectList() {
    this.mSubjectData = undefined
  }

  // The device, as the host names it

  get deviceByNative(): string {
    return (this.mDevice ||= Velth.nativeInfo?.device_type ?? '')
  }

  get isPadByNative(): boolean {
    return ['ApadStudent', 'IpadStudent'].includes(this.deviceByNative)
  }

  get isPhoneByNative(): boolean {
    return phoneType.includes(this.deviceByNative)
  }

  get isPcByNative(): boolean {
    return this.deviceByNative === 'PcStudent'
  }

  /** In the titles of texts that the service has for each kind of device. */
  get deviceName(): string {
    if (this.isPadByNative) return '平板端'
    return this.isPhoneByNative ? '手机端' : 'pc端'
  }

  /** The screen is a long phone's. */
  get isIponeX(): boolean {
    return getIsLong()
  }

  private subjects() {
    return (this.mSubjectData ??= [ALL])
  }

  private forgetChild() {
    Object.assign(this, new OfChild())
    this.clearSubjectList()
  }
}
