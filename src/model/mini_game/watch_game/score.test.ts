/*
 * Checks the two flat ends of the score and the slope between them, with limits given partly as
 * text.
 */
import { expect, test } from 'vitest'
import { topicScore } from './score'

const cal = { g: 2, tmin: '10', tmax: 60, smin: 5, smax: '30' }

// After 15 s, 30 − (15 − 10) / 2 = 27.5 becomes 27; after 75 s, −2.5 is cut towards zero to −2.
test.each([
  [0, cal, 30],
  [10, cal, 30],
  [11, cal, 29],
  [15, cal, 27],
  [59, cal, 5],
  [60, cal, 5],
  [70, { ...cal, tmax: 200, smin: 0 }, 0],
  [75, { ...cal, tmax: 200, smin: 0 }, -2],
  [20, { ...cal, g: 0 }, 5],
  [20, undefined, 0],
])('an answer after %d s with %o is worth %d', (seconds, cal, score) => expect(topicScore(seconds, cal)).toBe(score))
