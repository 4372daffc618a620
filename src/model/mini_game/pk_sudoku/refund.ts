import type { PlayRecord, RefundKind } from '../../../common/playground/tickets'
import { ofChild } from '../../../core/session/of_child'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { ask } from '../../ask'
import { LONGEST_WAIT } from '../../claim'

/** So many matches are kept that were paid for, and perhaps never played. */
const MOST_KEPT = 3

/** A match that broke off; its ticket pays for the next one, or comes back. */
export interface Refund {
  sourceId?: number | string
  sourceType?: number | string
  /** Whoever offers it to the child notes here which list has the match. */
  gameType?: RefundKind
}

/** The server has said that a match's ticket was used up. */
export class NothingToReturn extends Error {}

/** Asks whether a match's ticket may be used again. Fails if not. */
export async function askForRefund(game_type: RefundKind, play: PlayRecord): Promise<ParamRespProto<Refund>> {
  const body = { game_type, source_type: play.gameType, source_id: play.playId }
  const answer = await ask.park<Refund | null>('/app/unexpect/check', body)
  if (!answer.respData?.sourceId) throw new NothingToReturn('没有可返还的挑战券')
  return answer as ParamRespProto<Refund>
}

/**
 * Device: matches that a child has paid for, as long as the server hasn't said that their tickets were used up. The
 * latest stands first.
 */
export class OpenMatches {
  constructor(
    private readonly kind: RefundKind,
    private readonly store = ofChild.disk,
  ) {}

  async read(): Promise<PlayRecord[]> {
    const kept = await this.store.read<PlayRecord[]>(this.key, LONGEST_WAIT)
    return Array.isArray(kept) ? kept.filter(Boolean).slice(0, MOST_KEPT) : []
  }
  write = (matches: PlayRecord[]) => this.store.write(this.key, matches.slice(0, MOST_KEPT))

  private get key() {
    return `unsure_${this.kind}`
  }
}
