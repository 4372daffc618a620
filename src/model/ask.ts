import { hadArrived, isAnswer, isGateway, isLost, NO_NETWORK_TEXT } from '../core/request/failures'
import { xs } from '../core/request/xs'
import { atMost, pause } from '../core/tools/at_most'
import { debug } from '../core/tools/log'
import { onShowTips, showLoadingFor } from '../core/tools/overlays'
import type { ParamRespProto, ServerReply } from '../terrok/request/envelope'
import { terrok } from '../terrok/terrok'
import { whileHere, whileOnScreen } from './while_here'

/** Ms after which a child hears what came of something although nobody has answered: some hosts would wait for a minute. */
export const LONGEST_WAIT = 16_000
/** Ms after which a server that was only busy may take something. */
const BUSY = 3000

/**
 * Asks the playground's server about the child who is signed in. A failure is logged, and its caller's business. Of what
 * `isQuiet` the child doesn't even hear that the network is lost.
 */
export async function askPark<T>(proto: string, reqData?: object, isQuiet?: boolean): Promise<ParamRespProto<T>> {
  try {
    return await whileHere(xs.reqProto<T>({ proto, reqData: reqData as Record<string, unknown>, isQuiet }))
  } catch (error) {
    debug(error)
    throw error
  }
}

/**
 * Has the server do what it does once, such as giving a reward or ending a match. If the line breaks, it is sent once
 * more. Nothing comes back if it had been done before, and only the answer got lost: who shows what it brought reads the
 * child's things anew. A server that refuses after a lost try may also be busy: `isDone` tells by what the child has.
 * Where nothing shows it, the server is asked again a little later.
 */
export async function claim<T>(
  send: () => Promise<T>,
  isDone?: () => Promise<boolean> | boolean,
  tries = 2,
): Promise<T | undefined> {
  try {
    return await send()
  } catch (error) {
    if (hadArrived(error)) {
      if (!isDone) return sendWhenFree(send)
      if (await isDone()) return undefined
    }
    // Whoever got no code has waited for long enough.
    const isBroken = wholeReplyOf(error).code !== undefined && !isRefused(error)
    if (!isBroken || tries === 1) throw error
    return claim(send, isDone, tries - 1)
  }
}

/** A server that refuses once more has done it. */
async function sendWhenFree<T>(send: () => Promise<T>): Promise<T | undefined> {
  await pause(BUSY)
  try {
    return await send()
  } catch (error) {
    if (isRefused(error)) return undefined
    throw error
  }
}

/**
 * For what a list shows later: if it is refused or nobody answers, `look` tells whether it was done all the same. Fails
 * if it wasn't, and gives `false` as long as nobody knows.
 */
export async function isDone(asking: Promise<unknown>, look: () => Promise<boolean>): Promise<boolean> {
  const done = asking.then(() => true)
  const see = () => atMost(LONGEST_WAIT, look()).catch(debug)
  try {
    if (await atMost(LONGEST_WAIT, done)) return true
  } catch (error) {
    const isThere = await see()
    if (isThere === false) throw error
    return !!isThere
  }
  return !!(await see())
}

/** Asks the students' server in the same way, and never takes an answer that was kept. */
export async function askStudents<T>(proto: string, reqData?: object): Promise<ParamRespProto<T>> {
  try {
    return await whileHere(
      terrok.reqProto<T>({ proto, reqData: reqData as Record<string, unknown>, isForceRequest: true }),
    )
  } catch (error) {
    debug(error)
    throw error
  }
}

/**
 * Shows the loading animation as long as something takes, and the child stays on the screen that asked for it. A window
 * that waits for what it will show gives itself, so that nobody waits once it is closed; who may ask for something else
 * meanwhile tells whether this is still wanted.
 */
export function loading<T>(work: Promise<T>, asker?: { readonly destroyed: boolean } | (() => boolean)): Promise<T> {
  const isOnScreen = whileOnScreen()
  const asks = typeof asker === 'function' ? asker : () => !asker?.destroyed
  showLoadingFor(work, () => asks() && isOnScreen())
  return work
}

const wholeReplyOf = (error: unknown): Partial<ServerReply> => (error as { data?: ServerReply } | undefined)?.data ?? {}

/** What the server said when it turned a request down; nothing of it if nobody answered. A status isn't its words. */
export function replyOf(error: unknown): Partial<ServerReply> {
  const reply = wholeReplyOf(error)
  return isGateway(reply) ? { ...reply, msg: '' } : reply
}

/** Whether the server itself turned a request down; otherwise nobody knows whether it has arrived. */
export const isRefused = (error: unknown): boolean => isAnswer(wholeReplyOf(error))

/** Shows the child the server's words, or `otherwise` if there are none. The codes of a lost network aren't for it. */
export function tellWhy(error: unknown, otherwise?: string) {
  const reply = wholeReplyOf(error)
  const { code, msg } = reply
  const isUnheard = code !== undefined && (isLost({ code, msg }) || (isGateway(reply) && !otherwise))
  const text = isUnheard ? NO_NETWORK_TEXT : replyOf(error).msg || otherwise
  if (text) onShowTips(text)
}

/** For a tap that leads nowhere without its answer: the child hears why, whatever became of it. */
export const tellFailed = (error: unknown) => tellWhy(error, '请求失败，请重试')

/** Tells the child why something failed; whoever asked for it hears of it, too. */
export async function orTell<T>(asking: Promise<T>, tell: (error: unknown) => void = tellWhy): Promise<T> {
  try {
    return await asking
  } catch (error) {
    tell(error)
    throw error
  }
}

/** For something that the child wanted to take: as long as nobody has refused it, only the network is to blame. */
export const tellNotTaken = (error: unknown, words: string) => onShowTips(isRefused(error) ? words : NO_NETWORK_TEXT)

/**
 * Fails if an answer has none of these fields: a server in trouble may send nothing, an empty list or a text in the place
 * of a record, which doesn't mean that the child has none.
 */
export function mustTell<T>(data: T, ...fields: (keyof NonNullable<T>)[]): NonNullable<T> {
  if (fields.every((field) => (data?.[field] ?? undefined) === undefined)) throw new Error(`回答里没有${fields.join()}`)
  return data!
}

/** A list of an answer without its empty places, or an empty one if the server sent something else. */
export const listOf = <T>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((entry) => entry !== null && entry !== undefined) : []

/** An answer that pages read later: the one to the last question that was answered, also if an older one's comes after it. */
export class LastAnswer<T> {
  data: T | undefined
  private asked = 0
  private answered = 0

  constructor(
    private readonly path: string,
    private readonly server: typeof askPark = askPark,
  ) {}

  async ask(body?: object, isQuiet?: boolean): Promise<ParamRespProto<T>> {
    const turn = ++this.asked
    const answer = await this.server<T>(this.path, body, isQuiet)
    if (turn > this.answered) {
      this.answered = turn
      this.data = answer.respData
    }
    return answer
  }
}
