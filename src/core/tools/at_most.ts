import { clock } from '../../clock/clock'

/** Waits for something, but no longer than so many ms: then nothing comes. */
export async function atMost<T>(ms: number, work: T): Promise<Awaited<T> | undefined> {
  const wait = {}
  const end = new Promise<undefined>((resolve) => clock.once(ms, wait, () => resolve(undefined)))
  return Promise.race([work, end]).finally(() => clock.clearAll(wait))
}

export const pause = (ms: number) => new Promise<void>((resolve) => clock.once(ms, {}, () => resolve()))
