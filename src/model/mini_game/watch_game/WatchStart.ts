import { EVENT_WATCH_GAME_UPDATE } from '../../../common/playground/game_events'
import { E_RETURN_PICKET_TYPE } from '../../../common/playground/tickets'
import { EventNotice } from '../../../core/event/EventNotice'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { openPage } from '../../open_page'
import { whyUnpaid } from '../../pay'
import { CGameInfo } from '../CGameInfo'
import type { Refund } from '../pk_sudoku/refund'
import type { WatchLevel } from '../pk_sudoku/Standings'
import { TicketGate } from '../pk_sudoku/TicketGate'

/** The way from a tap on a level of the watch games to its play. */
export class WatchStart extends TicketGate {
  private number = 1
  private level: WatchLevel | undefined

  /** Its number counts from 1. It is kept, as the levels may be asked for anew before the play begins. */
  async start(number: number, level: WatchLevel) {
    if (this.isOn) return
    this.number = number
    this.level = level
    await this.enter()
  }

  protected override record() {
    return CGameInfo.instance().pk.abnormalTicket()
  }

  protected override async begin(refund?: Refund) {
    const { subGameType, level } = this.level!
    const use_unexpect = refund
      ? { game_type: E_RETURN_PICKET_TYPE.PK, source_type: refund.sourceType, source_id: refund.sourceId }
      : null
    try {
      return await CGameInfo.instance().pk.reqWatchGamePlay({ sub_game_type: subGameType, level, use_unexpect })
    } catch (error) {
      onShowTips(whyUnpaid(error))
      throw error
    }
  }

  protected override async open() {
    sound.stopMusic()
    // The menu stays, and plays its music again.
    if (!(await openPage('game_main', this.number))) EventNotice.instance().Emit(EVENT_WATCH_GAME_UPDATE)
  }
}
