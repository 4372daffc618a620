import { E_NEW_EVENT, EVENT_UPDATE_TICKETS } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { xs } from '../../core/request/xs'
import { debug } from '../../core/tools/log'
import type { ParamReqProto, ParamRespProto } from '../../terrok/request/envelope'
import { whileHere } from '../while_here'

/** What a lesson won in the playground. */
export interface LessonPrizes {
  /** Tickets for the arena. */
  ticket?: number
  /** Pieces of the camp. */
  fragment?: number
}

/** The matches, and what the playground's server remembers for the child. */
export class CPK {
  /** Reads a mark; `respData` is anything but empty, 0 or false if it was set. */
  getMarkFlag(name: string, subject: string): Promise<ParamRespProto<unknown>> {
    return ask({ proto: '/app/settings/flag', reqData: { name, subject }, isForceRequest: true })
  }

  /** Sets a mark for good. */
  setMarkFlag(name: string, value: unknown, subject: string): Promise<ParamRespProto<unknown>> {
    return ask({ proto: '/app/settings/markFlag', reqData: { name, value, subject }, isForceRequest: true })
  }

  /** Asks what the last lesson won: the home announces it, or the next pop-up has its turn. */
  async reqTicketsStatus() {
    const request = { proto: 'app/message/checkItemsAfterClass', isForceRequest: true }
    const prizes = (await ask<LessonPrizes | null>(request).catch(() => undefined))?.respData
    const bus = EventNotice.instance()
    if (prizes?.ticket || prizes?.fragment) bus.Emit(EVENT_UPDATE_TICKETS, prizes)
    else bus.Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }
}

async function ask<T>(request: ParamReqProto): Promise<ParamRespProto<T>> {
  try {
    return await whileHere(xs.reqProto<T>(request))
  } catch (error) {
    debug(error)
    throw error
  }
}
