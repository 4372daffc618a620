import { log, warn } from '../../core/tools/log'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { askTwice, type Question } from '../kept_first'

/** A page that is told by the name of one of its methods, and not any more once it is destroyed. */
export type Receiver = object & { readonly destroyed?: boolean }

interface Telling {
  /** Makes the method's arguments of an answer; without an answer they are null and true. */
  deliver?: (answer: ParamRespProto) => unknown[]
  /** What to do when the service has nothing newer than what the page was told. */
  same?: () => void
  /** Tells the operations apart in the log. */
  number: number
}

/** Tells a page what the client keeps, and once more if the service has something else or doesn't answer. */
export async function tellTwice(
  question: Question,
  caller: Receiver,
  funName: string | undefined,
  { deliver = (answer) => [answer, true], same, number }: Telling,
) {
  const counts = () => !caller.destroyed
  let isFirst = true
  const { trouble } = await askTwice(question, {
    counts,
    show(answer) {
      if (!isFirst) log('新数据, 刷新UI')
      isFirst = false
      tell(caller, funName, deliver(answer))
    },
    same() {
      log(`数据没有变动, 不刷新UI${number}`)
      same?.()
    },
  })
  if (trouble) tell(caller, funName, [null, true])
}

function tell(caller: Receiver, funName: string | undefined, args: unknown[]) {
  if (caller.destroyed || !funName) return
  try {
    call(caller, funName, args)
  } catch (error) {
    // Its own mistake says nothing about the answer.
    warn(error)
  }
}

/** Notes on the page that something is up to date, then has it look whether all is. Not every page can. */
export const latch = (caller: Receiver, flag: string, check: string) => () => {
  if (caller.destroyed) return
  Object.assign(caller, { [flag]: true })
  call(caller, check, [])
}

function call(caller: Receiver, name: string, args: unknown[]) {
  const method = (caller as Record<string, unknown>)[name]
  if (typeof method === 'function') method.apply(caller, args)
}
