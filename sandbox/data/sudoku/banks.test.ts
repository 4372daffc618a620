/*
 * Checks the written puzzle banks against the rules by which they are made. Each bank's file is
 * read from public/json and its records are turned back into puzzles, which are then solved and
 * measured anew. The files must therefore have been made before, and the tests run from the
 * project's root.
 */
import { readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { type Bank, GROUPS, makeBank } from './banks.ts'
import { effortOf } from './effort.ts'
import type { Puzzle } from './puzzle.ts'
import { puzzleOf, type Written } from './read.ts'
import { solutions } from './solve.ts'

const readBank = (bank: Bank): Written[] => JSON.parse(readFileSync(`public/json/${bank}.json`, 'utf8'))

describe.each(Object.keys(GROUPS) as Bank[])('the bank %s', (bank) => {
  const written = readBank(bank)
  const puzzles = written.map((one) => ({ ...one, puzzle: puzzleOf(bank, one) }) as typeof one & { puzzle: Puzzle })

  test('has only puzzles with one solution, which needs no guessing', () => {
    for (const { uid, puzzle, answer } of puzzles) {
      const found = solutions(puzzle)
      expect(found, uid).toHaveLength(1)
      expect(effortOf(puzzle), uid).toBeGreaterThan(0)
      if (answer) expect(answer, uid).toBe(`${found[0]}`)
    }
    // The uid and id differ in each record, so they are left out for doubled puzzles to show.
    expect(new Set(written.map(({ uid, id, ...rest }) => JSON.stringify(rest))).size).toBe(written.length)
  })

  test('has its sizes and ranks in their order, each harder than the easier ones', () => {
    const { prefix, groups } = GROUPS[bank]
    let from = 0
    const hardness = groups.map(([size, rank, count, least, most]) => {
      const group = puzzles.slice(from, (from += count))
      for (const [i, { uid, puzzle, ...one }] of group.entries()) {
        // By now from has moved past the group, so count is taken off again: in the second group
        // of prefix 101, from is 60 and the first uid is 101000 + 60 - 30 + 0 + 1 = 101031.
        expect([uid, puzzle.size, one.rank]).toEqual([`${prefix * 1000 + from - count + i + 1}`, size, `${rank}`])
        const given = puzzle.given.filter(Boolean).length
        expect(given, uid).toBeGreaterThanOrEqual(least)
        expect(given, uid).toBeLessThanOrEqual(most)
      }
      const efforts = group.map(({ puzzle }) => effortOf(puzzle)!)
      return { size, rank, least: Math.min(...efforts), most: Math.max(...efforts) }
    })
    expect(from).toBe(puzzles.length)
    // Ranks are compared within one size only, and their ranges of effort may not even touch.
    for (const one of hardness)
      for (const other of hardness)
        if (one.size === other.size && one.rank < other.rank) expect(one.most).toBeLessThan(other.least)
  })
})

test('the same puzzles are made each time', () => {
  expect(makeBank('oddeven').map((row) => Object.fromEntries(row))).toEqual(readBank('oddeven'))
})

test('a puzzle with two solutions is found out', () => {
  const [one] = readBank('sawtooth')
  const puzzle = puzzleOf('sawtooth', one)
  // With no digit given, swapping two digits throughout one solution makes another. The search
  // stops at the second, so the length is 2 however many there are.
  expect(solutions({ ...puzzle, given: puzzle.given.map(() => 0) })).toHaveLength(2)
})
