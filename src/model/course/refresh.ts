import { log, warn } from '../../core/tools/log'
import type { ParamReqProto, ParamRespProto } from '../../terrok/request/envelope'
import { toHash } from '../../terrok/request/hash'
import { ask } from '../ask'

/** A page that asks. It is told by the name of one of its methods, and not any more once it is destroyed. */
// biome-ignore lint/suspicious/noExplicitAny: pages are told what they need by name
export type Receiver = object & { destroyed?: boolean } & Record<string, any>

interface Refresh<T> {
  /** Makes the method's arguments of an answer; without an answer they are null and true. */
  deliver?: (answer: ParamRespProto<T>) => unknown[]
  /** What to do when the service has nothing newer than what the page was told. */
  unchanged?: () => void
  /** Tells the operations apart in the log. */
  number: number
}

/** For pages that show the loading animation meanwhile. Neither fails. */
export interface Asking {
  /** Ends when the page was told something, be it that there is no answer. */
  told: Promise<void>
  /** Ends when the page has what the service has. */
  current: Promise<void>
}

/**
 * Tells a page at once what the client keeps, then asks the service. The page is told a second time only if the
 * service has something else.
 */
export function askAndRefresh<T>(
  request: ParamReqProto,
  caller: Receiver,
  funName: string | undefined,
  refresh: Refresh<T>,
): Asking {
  let current!: Promise<void>
  const told = new Promise<void>((heard) => {
    const tell = (args: unknown[]) => {
      try {
        if (!caller.destroyed && funName) caller[funName]?.(...args)
      } catch (error) {
        warn(error)
      }
      heard()
    }
    current = askTwice(request, tell, refresh)
  })
  return { told, current }
}

async function askTwice<T>(
  { proto: path, reqData: body }: ParamReqProto,
  tell: (args: unknown[]) => void,
  { deliver = (answer) => [answer, true], unchanged, number }: Refresh<T>,
) {
  const fail = () => tell([null, true])
  let kept: ParamRespProto<T>
  let latest: ParamRespProto<T>
  try {
    kept = await ask.lessons<T>(path, body, { mayBeKept: true })
  } catch {
    return fail()
  }
  // Noted first, as pages may write into what they get.
  const told = kept.isCache && toHash(kept.respData)
  tell(deliver(kept))
  if (!kept.isCache) return
  try {
    latest = await ask.lessons<T>(path, body)
  } catch {
    return fail()
  }
  // Something newer may have come meanwhile for another request, and be kept by now.
  if (latest.isCache && toHash(latest.respData) === told) {
    log(`数据没有变动, 不刷新UI${number}`)
    unchanged?.()
  } else {
    log('新数据, 刷新UI')
    tell(deliver({ ...latest, isCache: false }))
  }
}

/** Notes on the page that something is up to date, then has it look whether all is. Not every page can. */
export const latch = (caller: Receiver, flag: string, check: string) => () => {
  if (caller.destroyed) return
  caller[flag] = true
  caller[check]?.()
}
