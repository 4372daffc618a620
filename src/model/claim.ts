import { hadArrived } from '../core/request/failures'
import { atMost, pause } from '../core/tools/at_most'
import { debug } from '../core/tools/log'
import { isRefused, wholeReplyOf } from './answers'

/** Ms after which a child hears what came of something although nobody has answered: some hosts would wait for a minute. */
export const LONGEST_WAIT = 16_000
/** Ms after which a server that was only busy may take something. */
const BUSY = 3000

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
export async function orSeen(asking: Promise<unknown>, look: () => Promise<boolean>): Promise<boolean> {
  const done = asking.then(() => true)
  try {
    if (await atMost(LONGEST_WAIT, done)) return true
  } catch (error) {
    const isThere = await seen(look)
    if (isThere === false) throw error
    return !!isThere
  }
  return !!(await seen(look))
}

/** What `look` finds; nothing as long as nobody knows. */
export const seen = (look: () => Promise<boolean>) => atMost(LONGEST_WAIT, look()).catch(debug)
