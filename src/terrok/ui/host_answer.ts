import { clock } from '../../clock/clock'
import { Velth } from '../../velth/velth'
import type { ParamReqOpenUI } from './open_request'

/**
 * A host answers within moments. One that is slower, or has lost the question, keeps no page of the client away, and has
 * nobody wait for ever: its own page counts as open.
 */
const LONGEST_WAIT = 5000
/** Ms for a host that hasn't answered the last time: nobody should wait for each page anew. */
const SHORT_WAIT = 1000

let patience = LONGEST_WAIT

export interface HostAnswer {
  /** 0 when the page can be opened. */
  returnCode: number
  /** Whether it is the client that shows it. */
  isInClient: boolean
}

/** Asks the host who shows a page. */
export async function askHost({ model, page, params, subjectType }: ParamReqOpenUI): Promise<HostAnswer> {
  const wait = {}
  const answer = await new Promise<{ returnCode?: number; type?: string } | undefined>((resolve) => {
    clock.once(patience, wait, () => {
      patience = SHORT_WAIT
      resolve(model ? { type: 'H5' } : undefined)
    })
    Velth.requestOpenView(model, page, params, subjectType, (given) => {
      patience = LONGEST_WAIT
      resolve(given)
    })
  })
  clock.clearAll(wait)
  const returnCode = answer?.returnCode ?? 0
  return { returnCode, isInClient: returnCode === 0 && answer?.type === 'H5' }
}
