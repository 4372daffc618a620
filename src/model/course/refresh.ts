import { log, warn } from '../../core/tools/log'
import { onHideLoading } from '../../core/tools/overlays'
import type { ParamReqProto, ParamRespProto } from '../../terrok/request/envelope'
import { toHash } from '../../terrok/request/hash'
import { terrok } from '../../terrok/terrok'

/** A page that asks. It is told by the name of one of its methods, and not any more once it is destroyed. */
// biome-ignore lint/suspicious/noExplicitAny: pages are told what they need by name
export type Receiver = object & { destroyed?: boolean } & Record<string, any>

interface Refresh<T> {
  /** Makes the method's arguments of an answer; without an answer they are null and true. */
  deliver?: (answer: ParamRespProto<T>) => unknown[]
  /** What to do when the service has nothing newer than what the page was told. */
  unchanged?: () => void
  /** What to do after newer data were delivered. */
  changed?: () => void
  /** Ends the loading animation when it fails. */
  hidesLoading?: boolean
  /** Tells the operations apart in the log. */
  number: number
}

/**
 * Tells a page at once what the client keeps, then asks the service. The page is told a second time only if the
 * service has something else.
 */
export async function askAndRefresh<T>(
  request: ParamReqProto,
  caller: Receiver,
  funName: string | undefined,
  { deliver = (answer) => [answer, true], unchanged, changed, hidesLoading, number }: Refresh<T>,
) {
  const tell = (args: unknown[]) => {
    try {
      if (!caller.destroyed) return funName && caller[funName]?.(...args)
    } catch (error) {
      warn(error)
    }
    // The page would have ended the loading animation.
    if (hidesLoading) onHideLoading()
  }
  let kept: ParamRespProto<T>
  let latest: ParamRespProto<T>
  try {
    kept = await terrok.reqProto<T>(request)
  } catch {
    return fail()
  }
  // Noted first, as pages may write into what they get.
  const told = kept.isCache && toHash(kept.respData)
  tell(deliver(kept))
  if (!kept.isCache) return
  try {
    latest = await terrok.reqProto<T>({ ...request, isForceRequest: true })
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
    changed?.()
  }

  function fail() {
    tell([null, true])
    if (hidesLoading) onHideLoading()
  }
}

/** Notes on the page that something is up to date, then has it look whether all is. Not every page can. */
export const latch = (caller: Receiver, flag: string, check: string) => () => {
  if (caller.destroyed) return onHideLoading()
  caller[flag] = true
  caller[check]?.()
}
