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
import { CGameInfo } from '../CGameInfo'
import { openTickets } from '../openers/arena'
import { openGamePage } from '../openers/pages'
import type { Refund } from './refund'

/** The way from a tap to a match: over a match that broke off, a ticket, or the place where tickets are. */
export abstract class TicketGate {
  /** Something is on its way that may cost a ticket. Whatever the page thinks meanwhile, nothing else begins. */
  protected isOn = false

  /** `busy` is told while the child has to wait. */
  constructor(private readonly busy: (isBusy: boolean) => void) {}

  /** Begins the match, for the ticket of the one that broke off if there is one. */
  protected abstract play(refund?: Refund): Promise<unknown>

  /** Which list has the match that broke off. */
  protected readonly kind: RefundKind = E_RETURN_PICKET_TYPE.PK

  /** Offers what the child should answer first; it is told which page asked, if several do. */
  protected offer(rpData: Refund): Promise<unknown> {
    return openGamePage('picket_return', { rpData })
  }
  protected sell(): Promise<unknown> {
    return openTickets(true)
  }

  /** The child chose: the ticket of a match that broke off is offered first. */
  protected enter() {
    return this.waiting(async () => {
      const refund = await this.refund()
      if (refund) await this.offer(refund)
      else await this.pay()
    })
  }

  /** The child plays with the ticket of the match that broke off. */
  resume = (refund: Refund) => this.waiting(() => this.play(refund))

  /** The child has bought a ticket for this game. */
  buyAfterOpen = () => this.waiting(() => this.pay())

  /** What the device keeps of the match that was begun last. */
  protected record(): Promise<PlayRecord | undefined> {
    return ofChild.disk.read<PlayRecord>(E_LOAD_PICKET_TYPE.PK)
  }

  private async refund(): Promise<Refund | undefined> {
    try {
      const record = await this.record()
      if (!record) return undefined
      const { respData } = await CGameInfo.instance().reqPkPicketIsReturn(this.kind, record)
      return { ...respData, gameType: this.kind }
    } catch {
      // Nothing is kept, or its ticket was used up.
      return undefined
    }
  }

  private async pay() {
    // Every match costs the same.
    if (CGameInfo.instance().checkRes(E_RES_TYPE.TICKETS, E_EXP_TYPE.COUNT)) await this.play()
    else await this.sell()
  }

  protected async waiting(work: () => Promise<unknown>) {
    if (this.isOn) return
    this.isOn = true
    this.busy(true)
    // The child was told why.
    await work().catch(warn)
    this.isOn = false
    this.busy(false)
  }
}
