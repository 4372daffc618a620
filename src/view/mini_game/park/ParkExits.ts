import { clock } from '../../../clock/clock'
import { EVENT_UPDATE_SPRITE_DATA } from '../../../common/playground/game_events'
import { ENTER_TYPE } from '../../../common/playground/playground'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { closePage } from '../../../core/layout/close_page'
import type { PageRequest } from '../../../core/layout/opens'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { formatDate } from '../../../core/tools/dates'
import { getNowTime } from '../../../core/tools/now'
import { sound } from '../../../engine/sound/sound'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { switchPage } from '../../../model/open_page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { property as layout } from '../../../ui/mini_game/property'

/** Lets a window above the map go first. */
const FAREWELL = 400

/** The ways out of the playground, and the report of each visit. */
export abstract class ParkExits extends Page(layout) {
  protected readonly hub = CGameInfo.instance()
  protected open!: ParamRespOpenUI

  /** Shows the pet anew. */
  abstract changeSpirit(): void

  /** Back to the page beneath. */
  async returnFun() {
    playPkBtnSound()
    sound.stopMusic()
    sound.stopEffects()
    if (await closePage(this.open)) this.leaveGround()
  }

  /** Closes the map, then does what the child went for. */
  closeThis(action?: (argument?: unknown) => unknown, argument?: unknown) {
    this.stopListening()
    clock.once(FAREWELL, this, async () => {
      if (!(await closePage(this.open))) return
      action?.(argument)
      this.leaveGround()
    })
  }

  /**
   * Closes the map when what `enter` opens stands over it: the page beneath would hear the taps of a finger that drums
   * meanwhile. If nothing comes, the child is still here.
   */
  protected async leaveFor(enter: () => Promise<boolean>) {
    this.stopListening()
    const stands = await enter()
    if (this.destroyed) return
    if (!stands) return this.listen()
    if (await closePage(this.open)) this.leaveGround()
  }

  /** The child is gone, or on its way: nothing new shall open. */
  protected get isLeft(): boolean {
    return this.destroyed || !this.mouseEnabled
  }

  /** Puts a room in the map's place. The map stays, and hears taps again, if there is no such room. */
  protected async goTo(room: PageRequest): Promise<boolean> {
    this.stopListening()
    const stands = await switchPage(this.open, room)
    if (!stands) this.listen()
    return stands
  }

  protected listen() {
    this.mouseEnabled = true
    EventNotice.instance().AddNotice(EVENT_UPDATE_SPRITE_DATA, this, this.changeSpirit)
  }

  protected stopListening() {
    this.mouseEnabled = false
    EventNotice.instance().RemoveNotice(EVENT_UPDATE_SPRITE_DATA, this, this.changeSpirit)
  }

  /** Reports the visit. */
  protected async leaveGround() {
    const { hub } = this
    hub.setEnterEndTimer(getNowTime().getTime())
    const eventKey = REPORTS[hub.getEnterType() ?? ENTER_TYPE.REVIEW_CARD]
    if (!eventKey) return
    const reqObj = {
      elflv: hub.getQlInfo.getLevel() ?? 0,
      come_date: formatDate(new Date(hub.getEnterStartTime())),
      go_date: formatDate(new Date(hub.getEnterEndTimer())),
      timeLong: await CDataStatistics.getTimeLong(eventKey),
    }
    CDataStatistics.reqAddDoc({ eventKey, reqObj })
  }
}

const REPORTS = {
  [ENTER_TYPE.STUDENT]: EVENT_KEY.PARK_VISITSEVA_STUDENT,
  [ENTER_TYPE.SPIRIT]: EVENT_KEY.PARK_VISITSEVA_ELF,
  [ENTER_TYPE.REVIEW_CARD]: undefined,
}
