import { clock } from '../clock/clock'
import { isAnswer, isGateway, isLost, NO_NETWORK_TEXT } from '../core/request/failures'
import { onShowTips } from '../core/tools/overlays'
import type { ServerReply } from '../terrok/request/envelope'

/** The answer that a failure carries, whoever gave it. */
export const wholeReplyOf = (error: unknown): Partial<ServerReply> =>
  (error as { data?: ServerReply } | undefined)?.data ?? {}

/** What the server said when it turned a request down; nothing of it if nobody answered. A status isn't its words. */
export function replyOf(error: unknown): Partial<ServerReply> {
  const reply = wholeReplyOf(error)
  return isGateway(reply) ? { ...reply, msg: '' } : reply
}

/** Whether the server itself turned a request down; otherwise nobody knows whether it has arrived. */
export const isRefused = (error: unknown): boolean => isAnswer(wholeReplyOf(error))

/** Ms after which a question or its answer may have got lost. Nobody tells that for a minute. */
export const LOST = 8000

/** Ms after which a page that stands empty goes on without its answer: the ring ends then, too. On slow lines some take long. */
export const LONGEST_ANSWER = 30_000

/** Ms after which it is asked again if nobody could be reached: a tablet that has just woken has no network yet. */
const UNHEARD = 3000

/** Asks a second time if nobody answers, and that is still wanted. The first answer counts, also if it is a refusal. */
export function repeatIfLost<T>(ask: () => Promise<T>, isWanted = () => true): Promise<T> {
  const wait = {}
  let asked = 0
  let failed = 0
  const answer = new Promise<T>((resolve, reject) => {
    const send = () => {
      clock.clearAll(wait)
      if (asked && !isWanted()) return
      asked++
      ask().then(resolve, fail)
    }
    const fail = (error: unknown) => {
      failed++
      if (isRefused(error) || failed === 2 || !isWanted()) reject(error)
      else if (asked === 1) clock.once(UNHEARD, wait, send)
    }
    send()
    clock.once(LOST, wait, send)
  })
  return answer.finally(() => clock.clearAll(wait))
}

/**
 * Tells the child why a question has no answer: what the server says, that the network is lost, or else `words`. Where
 * the page goes on without the answer these are `''`: then the child isn't told of what nobody has put into words. Of
 * payments tells `tellUnpaid`.
 */
export function tellFailed(error: unknown, words = '请求失败，请重试') {
  const reply = wholeReplyOf(error)
  const { code, msg } = reply
  const isUnheard = code !== undefined && (isLost({ code, msg }) || (isGateway(reply) && !words))
  const text = isUnheard ? NO_NETWORK_TEXT : replyOf(error).msg || words
  if (text) onShowTips(text)
}

/** For models that tell of their failures themselves, as many pages ask them: those hear of it, too. */
export async function orTell<T>(
  asking: Promise<T>,
  tell: (error: unknown) => void = (error) => tellFailed(error, ''),
): Promise<T> {
  try {
    return await asking
  } catch (error) {
    tell(error)
    throw error
  }
}

/**
 * Fails if an answer has none of these fields: a server in trouble may send nothing, an empty list or a text in the place
 * of a record, which doesn't mean that the child has none.
 */
export function mustTell<T>(data: T, ...fields: (keyof NonNullable<T>)[]): NonNullable<T> {
  if (fields.every((field) => (data?.[field] ?? undefined) === undefined)) throw new Error(`回答里没有${fields.join()}`)
  return data!
}

/** The same for a list that always has entries, such as a game's levels: without any, nobody has answered. */
export function mustList<T>(data: T[] | null | undefined): T[] {
  if (!Array.isArray(data) || !data.length) throw new Error('回答里没有列表')
  return data
}

/** A list of an answer without its empty places, or an empty one if the server sent something else. */
export const listOf = <T>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((entry) => entry !== null && entry !== undefined) : []
