/*
 * Pins exact hashes, since kept answers are found and compared by them, and checks which
 * differences change a hash.
 */
import { expect, test } from 'vitest'
import { toHash } from './hash'

// Each step is cut to 32 bits: 1.5 becomes 1, and 2 ** 40 has no bits set among the low 32, so it
// gives 0.
test.each([
  ['abc', 1636942956],
  ['', 19920214],
  [true, 519],
  [false, 113],
  [null, 2019],
  [undefined, 7],
  [{}, 20141024],
  [[], 19870331],
  [1.5, 1],
  [-1, -1],
  [2 ** 40, 0],
  [Number.NaN, 0],
])('the hash of %j is %i', (value, hash) => {
  expect(toHash(value)).toBe(hash)
})

test('the order of fields does not count, all else does', () => {
  expect(toHash({ a: 1, b: [2, { c: 3 }] })).toBe(toHash({ b: [2, { c: 3 }], a: 1 }))
  const others = [{ a: undefined }, {}, [], [1, 2], [2, 1], { a: '1' }, { a: 1 }]
  expect(new Set(others.map(toHash)).size).toBe(others.length)
})
