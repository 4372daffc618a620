/*
 * Starts a calculation match: `start` keeps the level and runs the inherited `enter`, and the
 * overrides of `begin` and `open` supply the request and the page.
 */
import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { sound } from '../../../engine/sound/sound'
import { openPage } from '../../open_page'
import { CGameInfo } from '../CGameInfo'
import type { Refund } from '../pk_sudoku/refund'
import { TicketGate } from '../pk_sudoku/TicketGate'

/** The way from a tap on a level to its match. */
export class LevelStart extends TicketGate {
  private level = 1

  /** `begun` is called when the match stands. */
  constructor(
    busy: (isBusy: boolean) => void,
    private readonly begun: () => unknown,
  ) {
    super(busy)
  }

  async start(level: number) {
    if (this.isOn) return
    // Set before `enter`, because `begin` and `open` read the level from this field.
    this.level = level
    await this.enter()
  }

  protected override begin(refund?: Refund) {
    const { pk } = CGameInfo.instance()
    // Without a refund all three stay undefined.
    const { gameType, sourceType, sourceId } = refund ?? {}
    return pk.reqGamePlay(E_PK_GAME_TYPE.COUNT, this.level, false, gameType, sourceType, sourceId)
  }

  protected override async open() {
    sound.stopEffects()
    // `begun` runs only if `openPage` reports success.
    if (await openPage('calculate', this.level)) await this.begun()
  }
}
