import type { WatchLevel } from '../pk_sudoku/Standings'

/** A play has so many topics. */
export const topicMax = 4
/** So many of them may be lost. */
export const LIVES = 3
/** Seconds for one topic. */
export const TOPIC_TIME = 180
/** Ms for which a topic's verdict shows. */
export const VERDICT = 2000

/** What a right answer after so many seconds is worth by a level's scoring record. Its numbers may come as text. */
export function topicScore(seconds: number, cal: Partial<WatchLevel['cal']> = {}): number {
  const [g, tmin, tmax, smin, smax] = (['g', 'tmin', 'tmax', 'smin', 'smax'] as const).map(
    (key) => Number(cal[key]) || 0,
  )
  if (seconds <= tmin) return smax
  // Without a time for each point nothing is left after the first moment.
  if (seconds >= tmax || !g) return smin
  return Math.trunc(smax - (seconds - tmin) / g)
}
