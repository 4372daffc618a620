import { clock } from '../../clock/clock'

/** Waits for something, but no longer than so many ms: then nothing comes. */
export async function atMost<T>(ms: number, work: T): Promise<Awaited<T> | undefined> {
  const wait = {}
  const end = new Promise<undefined>((resolve) => clock.once(ms, wait, () => resolve(undefined)))
  return Promise.race([work, end]).finally(() => clock.clearAll(wait))
}

/** Ms after which a question or its answer may have got lost. Nobody tells that for a minute. */
const LOST = 8000

/** Asks a second time if no answer comes, and that is still wanted. The first one counts. */
export function repeatIfLost<T>(ask: () => Promise<T>, isWanted = () => true): Promise<T> {
  const wait = {}
  const again = new Promise<T>((resolve) => clock.once(LOST, wait, () => isWanted() && ask().then(resolve, () => {})))
  return Promise.race([ask(), again]).finally(() => clock.clearAll(wait))
}

export const pause = (ms: number) => new Promise<void>((resolve) => clock.once(ms, {}, () => resolve()))
