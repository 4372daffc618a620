/*
 * Checks that `Pools` keeps signs apart, ignores repeated or destroyed objects and makes a new one
 * when none waits.
 */
import { expect, test } from 'vitest'
import { Pools } from './pools'

test('a pool hands out each waiting object once, and no destroyed one', () => {
  const pools = new Pools()
  const make = () => ({ fresh: true })
  const card = { fresh: false }
  pools.give('card', card)
  pools.give('card', card)
  pools.give('card', { destroyed: true })
  expect([pools.take('other', make), pools.take('card', make), pools.take('card', make)]).toEqual([
    { fresh: true },
    card,
    { fresh: true },
  ])
  pools.give('card', card)
  // The elements are evaluated in order, so `take` finds the pool already emptied.
  expect([pools.clear('card'), pools.take('card', make)]).toEqual([[card], { fresh: true }])
})
