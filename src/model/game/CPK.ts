import { E_NEW_EVENT, EVENT_UPDATE_TICKETS } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import type { ParamRespProto } from '../../terrok/request/envelope'
import type { achievement } from './achievement'
import { askPark } from './ask'
import type { CTASK } from './CTASK'
import type { Wallet } from './Wallet'

/** What a lesson won in the playground. */
export interface LessonPrizes {
  /** Tickets for the arena. */
  ticket?: number
  /** Pieces of the camp. */
  fragment?: number
}

/** The matches, and what the playground's server remembers for the child. */
export class CPK {
  constructor(
    protected readonly wallet: Wallet,
    protected readonly task: CTASK,
    protected readonly achievement: achievement,
  ) {}

  /** Reads a mark; `respData` is anything but empty, 0 or false if it was set. */
  getMarkFlag(name: string, subject: string): Promise<ParamRespProto<unknown>> {
    return askPark('/app/settings/flag', { name, subject })
  }

  /** Sets a mark for good. */
  setMarkFlag(name: string, value: unknown, subject: string): Promise<ParamRespProto<unknown>> {
    return askPark('/app/settings/markFlag', { name, value, subject })
  }

  /** Asks what the last lesson won: the home announces it, or the next pop-up has its turn. */
  async reqTicketsStatus() {
    const asking = askPark<LessonPrizes | null>('app/message/checkItemsAfterClass')
    const prizes = (await asking.catch(() => undefined))?.respData
    const bus = EventNotice.instance()
    if (prizes?.ticket || prizes?.fragment) bus.Emit(EVENT_UPDATE_TICKETS, prizes)
    else bus.Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }
}
