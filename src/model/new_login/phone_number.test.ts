/*
 * Checks which dial code `readPhone` takes from a text, and what is left as the number.
 */
import { expect, test } from 'vitest'
import { readPhone } from './phone_number'

// The chosen code is tried first, then shorter ones before longer: +1907… gives 1907 if that was
// chosen, otherwise 1.
test.each([
  ['13900000000', '86', '86 13900000000'],
  ['+8613900000000', '86', '86 13900000000'],
  ['008613900000000', '65', '86 13900000000'],
  ['8613900000000', '86', '86 13900000000'],
  ['+6581234567', '86', '65 81234567'],
  ['+19075550100', '86', '1 9075550100'],
  ['+19075550100', '1907', '1907 5550100'],
  // Still being typed, numbers that only look so, and codes that nobody has.
  ['+', '86', '86 +'],
  ['+86', '65', '86 '],
  ['8612345678', '65', '65 8612345678'],
  ['+9990', '86', '86 +9990'],
])('%s where +%s was chosen is %s', (text, chosen, read) => {
  const { areaCode, number } = readPhone(text, chosen)
  expect(`${areaCode} ${number}`).toBe(read)
})
