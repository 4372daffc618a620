import {
  E_EXP_TYPE,
  E_LOAD_PICKET_TYPE,
  E_RES_TYPE,
  E_RETURN_PICKET_TYPE,
  type PlayRecord,
  type RefundKind,
} from '../../../common/playground/tickets'
import { ofChild } from '../../../core/session/of_child'
import { warn } from '../../../core/tools/log'
import { isRefused } from '../../answers'
import { LONGEST_WAIT } from '../../claim'
import { loading } from '../../loading'
import { openPage } from '../../open_page'
import { tellUnpaid } from '../../pay'
import { newWish } from '../../while_here'
import { CGameInfo } from '../CGameInfo'
import { openTickets } from '../openers/arena'
import type { Play } from '../Wallet'
import { NothingToReturn, OpenMatches, type Refund } from './refund'

const USED_UP = 'used up'

/**
 * The way from a tap to a match: over a match that broke off, a ticket, or the place where tickets are. A child that has
 * gone elsewhere meanwhile pays nothing, and gets no match over what it does there.
 */
export abstract class TicketGate<Match extends Play = Play> {
  /** Something is on its way that may cost a ticket. Whatever the page thinks meanwhile, nothing else begins. */
  protected isOn = false
  private hasLeft = false
  /** The child was asked for a ticket, and hasn't answered yet. Other pages hear its answer, too. */
  private isAsking = false

  /** `busy` is told while the child has to wait, so that nothing else is tapped. */
  constructor(private readonly busy: (isBusy: boolean) => void) {}

  /** Begins the match, for the ticket of the one that broke off if there is one. The child is told why it can't. */
  protected abstract begin(refund?: Refund): Promise<{ respData: Match }>
  /** Opens it. */
  protected abstract open(match: Match): Promise<unknown>

  /** Which list has the match that broke off. */
  protected readonly kind: RefundKind = E_RETURN_PICKET_TYPE.PK

  /** Offers what the child should answer first; it is told which page asked, if several do. */
  protected offer(rpData: Refund): Promise<unknown> {
    return openPage('picket_return', { rpData })
  }
  protected sell(): Promise<unknown> {
    return openTickets(true)
  }

  /** The page closes: nothing opens from there any more, and nobody waits. */
  leave() {
    if (this.hasLeft) return
    this.hasLeft = true
    if (this.isOn) this.busy(false)
  }

  /** The child chose: the ticket of a match that broke off is offered first. */
  protected enter() {
    return this.waiting(async (isWanted) => {
      const refund = await this.refund()
      if (!isWanted()) return
      if (!refund && (await this.hasTicket())) return this.play(isWanted)
      if (!isWanted()) return
      this.isAsking = true
      await (refund ? this.offer(refund) : this.sell())
    })
  }

  /** The child plays with the ticket of the match that broke off. */
  resume = async (refund?: Refund) => {
    if (!this.isAsking) return
    this.isAsking = false
    await this.waiting((isWanted) => this.play(isWanted, refund))
  }

  /** The child has bought a ticket for this game. */
  buyAfterOpen = () => this.resume()

  /** What the device keeps of the match that was begun last. A slow one must not cost its ticket. */
  protected record(): Promise<PlayRecord | undefined> {
    return ofChild.disk.read<PlayRecord>(E_LOAD_PICKET_TYPE.PK, LONGEST_WAIT)
  }

  /**
   * The ticket of a match that broke off. If the server refuses to say whether it was used up, the child can play, and
   * the match is kept beside the next one until the server has said so.
   */
  private async refund(): Promise<Refund | undefined> {
    const kept = new OpenMatches(this.kind)
    // Side by side: a device may take its time for each, or say nothing.
    const [latest, older] = await Promise.all([this.record(), kept.read()])
    const open = older.filter(({ playId }) => playId !== latest?.playId)
    if (latest) open.unshift(latest)
    let refund: Refund | undefined
    for (const match of [...open]) {
      const answer = await this.check(match)
      if (answer === USED_UP) open.splice(open.indexOf(match), 1)
      else if (answer) {
        refund = answer
        break
      }
    }
    if (open.length || older.length) kept.write(open)
    return refund
  }

  /** Nothing if the server refuses to say. If nobody answers, the child is told, and can try again. */
  private async check(match: PlayRecord): Promise<Refund | typeof USED_UP | undefined> {
    try {
      const { respData } = await CGameInfo.instance().reqPkPicketIsReturn(this.kind, match)
      return { ...respData, gameType: this.kind }
    } catch (error) {
      if (error instanceof NothingToReturn) return USED_UP
      if (isRefused(error)) return undefined
      tellUnpaid(error)
      throw error
    }
  }

  /** Every match costs the same. Nothing is sold to a child before the server has said that it has no ticket. */
  private async hasTicket(): Promise<boolean> {
    const hub = CGameInfo.instance()
    const isKnown = () => hub.checkRes(E_RES_TYPE.TICKETS, E_EXP_TYPE.COUNT)
    if (isKnown()) return true
    await hub.reqSpriteInfo(tellUnpaid)
    return isKnown()
  }

  private async play(isWanted: () => boolean, refund?: Refund) {
    if (!isWanted()) return
    const { respData } = await this.begin(refund)
    if (isWanted()) await this.open(respData)
    else await CGameInfo.instance().cancel(this.kind, respData)
  }

  protected async waiting(work: (isWanted: () => boolean) => Promise<unknown>) {
    if (this.isOn) return
    this.isOn = true
    this.busy(true)
    const isHere = newWish()
    const isWanted = () => !this.hasLeft && isHere()
    // The child was told why.
    await loading(work(isWanted), isWanted).catch(warn)
    this.isOn = false
    if (!this.hasLeft) this.busy(false)
  }
}
