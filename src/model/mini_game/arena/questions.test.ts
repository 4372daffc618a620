/*
 * Draws thousands of questions from the random makers, since a single draw proves little, and
 * checks the rules against the whole sample. `range` boils equations down to their bounds and
 * soundness, and `crosses` finds those that carry or borrow. Bounds are limits that needn't be
 * reached.
 */
import { expect, test } from 'vitest'
import { chosen, columnChoice, columns } from './choose'
import { kinds, pairs, signOf } from './compare'
import type { Equation } from './draw'
import { fillIn } from './fill_in'
import { counts, linked, placed } from './link'

const MANY = 5000
const draws = <T>(draw: () => T) => Array.from({ length: MANY }, draw)

/** The least and the largest result, and whether anything below zero was asked. */
function range(equations: Equation[]): [number, number, boolean] {
  const results = equations.map(({ result }) => result)
  // True while nothing is below zero and each result agrees with its own two numbers.
  const isSound = equations.every(
    ({ a, b, isMinus, result }) => a >= 0 && b >= 0 && result === (isMinus ? a - b : a + b),
  )
  return [Math.min(...results), Math.max(...results), isSound]
}

/** Whether the ones carry or borrow. */
const crosses = ({ a, b, isMinus }: Equation) => (isMinus ? a % 10 < b % 10 : (a % 10) + (b % 10) >= 10)

// On level 5, 10 - 10 gives the 0, and the last resort of 1 gives 19 - 1 = 18.
test.each([
  // level, least and largest result that may be typed
  [2, 1, 9],
  [3, 1, 20],
  [4, 10, 18],
  [5, 0, 18],
  [7, 0, 99],
] as const)('level %i: typed results lie between %i and %i', (level, least, largest) => {
  const equations = draws(fillIn[level]).flat()
  const [low, high, isSound] = range(equations)
  expect([low >= least, high <= largest, isSound]).toEqual([true, true, true])
})

test('each level asks for what its children can do', () => {
  const third = draws(fillIn[3]).flat()
  const odd = third.filter(crosses).map(({ a, b }) => `${a}+${b}`)
  // After 9 and 19 the range of the second number is empty and yields 1, so these two sums carry.
  // The sample is large enough that both turn up.
  expect([...new Set(odd)].sort()).toEqual(['19+1', '9+1'])
  expect(third.some(({ a }) => a === 10)).toBe(false)
  const fourth = draws(fillIn[4])
  expect(fourth.every(([first, second]) => second.a !== first.a && second.a !== first.b)).toBe(true)
  const [low, high] = range(draws(linked[4]).flat())
  expect([low >= 2, high <= 18]).toEqual([true, true])
  expect(
    draws(linked[2])
      .flat()
      .every(({ a, b, isMinus }) => a <= 10 && (isMinus || a + b <= 10)),
  ).toBe(true)
  // 19 can only take 10 away; if 9 is a result already, the last resort makes it 19 - 9 = 10.
  expect(
    draws(linked[5])
      .flat()
      .every(({ result }) => result >= 1 && result <= 10),
  ).toBe(true)
  expect(range(draws(() => columns(8)))).toEqual([expect.any(Number), expect.any(Number), true])
  expect(draws(() => columns(9)).every(({ result }) => result >= 1 && result <= 90)).toBe(true)
  // The ones add up to 9 through 18 and the tens to 1 through 8, hence 10 + 9 and 80 + 18.
  expect(draws(() => columns(8)).every(({ result }) => result >= 19 && result <= 98)).toBe(true)
})

test.each([2, 3, 4, 5, 7, 8, 9] as const)('level %i: four options, none below zero, and one right', (level) => {
  const draw = level === 8 || level === 9 ? () => columnChoice(level) : chosen[level]
  for (const { equation, options } of draws(draw)) {
    expect(options).toHaveLength(4)
    expect(Math.min(...options)).toBeGreaterThanOrEqual(0)
    expect(options).toContain(equation.result)
    expect(new Set(options).size).toBe(4)
  }
})

test('lines: equal values serve each other, so that no right line counts as wrong', () => {
  const { shown, ofQuestions, ofNumbers } = placed([5, 5, 3])
  // Numbers are named after the three questions, from item3: shown as 5, 3, 5, the fives are item3
  // and item5.
  const places = (value: number) => shown.flatMap((other, i) => (other === value ? `item${i + 3}` : []))
  expect(ofQuestions).toEqual([places(5).join('|'), places(5).join('|'), places(3).join('|')])
  expect(ofNumbers).toEqual(shown.map((value) => (value === 5 ? 'item0|item1' : 'item2')))
  const all = draws(counts)
  // Equal counts are allowed only as 1, the last resort.
  expect(all.every(([a, b, c]) => a <= 9 && b <= 10 && c >= 1 && (b !== c || c === 1))).toBe(true)
})

test('signs, and two kinds that are both there', () => {
  expect([signOf(2, 1), signOf(1, 2), signOf(3, 3)]).toEqual(['>', '<', '='])
  // A 1 may repeat, being the last resort after 20 tries.
  for (const [first, second] of draws(() => pairs(9, 20, 1)))
    expect(second.filter((number) => first.includes(number)).every((number) => number === 1)).toBe(true)
  for (const mix of draws(() => kinds(5))) expect(new Set(mix).size).toBe(2)
})
