/*
 * Remembers which level was tapped, then requests a match for it and opens its page, on top of the
 * entry steps inherited from `TicketGate`.
 */
import { E_PK_GAME_TYPE } from '../../common/playground/arena'
import { sound } from '../../engine/sound/sound'
import { CGameInfo } from '../game/CGameInfo'
import type { Refund } from '../game/matches/refund'
import { TicketGate } from '../game/matches/TicketGate'
import { openGamePage } from '../game/openers/pages'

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

  start(level: number) {
    // Must be set before `enter`, as `play` gets no level passed and reads this field.
    this.level = level
    return this.enter()
  }

  protected override async play(refund?: Refund) {
    const { COUNT } = E_PK_GAME_TYPE
    const { pk } = CGameInfo.instance()
    await pk.reqGamePlay(COUNT, this.level, false, refund?.gameType, refund?.sourceType, refund?.sourceId)
    sound.stopEffects()
    // A failed request throws before this, so neither page nor `begun` follows.
    if (await openGamePage('calculate', this.level)) await this.begun()
  }
}
