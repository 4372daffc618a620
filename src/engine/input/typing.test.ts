/*
 * Runs `admit` on texts in which `|` marks the caret, before and after, so one string compares
 * both text and caret.
 */
import { expect, test } from 'vitest'
import { admit } from './typing'

// With `abX|c` and room for 3, the `c` behind the caret takes one place, so two of `abX` stay:
// `ab|c`.
test.each<[string, string, string, number, string]>([
  ['digits only', 'a1b2|c3', '0-9', 0, '12|3'],
  ['digits and Latin letters', '我a-1 Z|', '0-9A-Za-z', 0, 'a1Z|'],
  ['digits that a Chinese keyboard draws wide', '１３ ８|＋', '0-9+', 0, '138|+'],
  ['all but blanks', '很 好|', '^ ', 0, '很好|'],
  ['signs that mean something in a pattern', 'a]\\b|', '\\]', 0, ']\\|'],
  ['no more than fit', '12345|', '0-9', 3, '123|'],
  ['what was typed last goes, not what stands behind it', 'abX|c', '', 3, 'ab|c'],
  ['refused letters take no room', 'a1b2|', '0-9', 2, '12|'],
  ['a rare letter counts as one', '𠮷𠮷𠮷|', '', 2, '𠮷𠮷|'],
])('a field takes %s', (_, typed, restrict, maxChars, left) => {
  const caret = typed.indexOf('|')
  const { text, caret: at } = admit(typed.replace('|', ''), caret, { restrict, maxChars })
  expect(`${text.slice(0, at)}|${text.slice(at)}`).toBe(left)
})
