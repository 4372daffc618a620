/*
 * Checks which values count as empty, how numbers are read, and how an answer's data is cleaned.
 */
import { expect, test } from 'vitest'
import { isEmptyObject, loadProto, toInt } from './convert'

test.each([
  [null, true],
  [undefined, true],
  [{}, true],
  [[], true],
  [0, false],
  ['', false],
  [false, false],
  [[0], false],
])('%j is empty: %s', (value, empty) => expect(isEmptyObject(value)).toBe(empty))

test('numbers are read from the front of a text', () => {
  // `map` also passes the index, which must not become the radix of `parseInt`.
  expect([' 12ab', '-3', 7.9, 'a1', undefined].map(toInt)).toEqual([12, -3, 7, Number.NaN, Number.NaN])
})

test("an answer's empty fields become null, in place", () => {
  const reply = { code: 200, data: { a: {}, b: [], c: undefined, d: 0, e: '', f: { g: {} } } }
  expect(loadProto(reply)).toBe(reply)
  // Only the top level is cleaned: `f` has a key, so its empty `g` stays.
  expect(reply.data).toEqual({ a: null, b: null, c: null, d: 0, e: '', f: { g: {} } })
  expect(loadProto({ code: 200, data: null })).toBeNull()
})
