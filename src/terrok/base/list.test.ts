/*
 * Checks the linked list and the priority lists built on it: where iterators stand after changes
 * around them, what repeated removal does, and how rank and tag decide whether and where a value
 * goes in. Contents are mostly read back by walking an iterator.
 */
import { expect, test } from 'vitest'
import { type CIterator, CList } from './list'
import { CPriorityList, CUniquePriorityList } from './priority_list'

/**
 * A fresh iterator yields its own item first; one that has already stepped goes on after the item
 * it stands on.
 */
function walk<T>(it: CIterator<T>) {
  const values: (T | undefined)[] = []
  while (it.next()) values.push(it.value)
  return values
}

function listOf<T>(...values: T[]) {
  const list = new CList<T>()
  for (const value of values) list.push_back(value)
  return list
}

test('an iterator goes on while items around it come and go', () => {
  const list = listOf('a', 'b', 'c')
  const walker = list.iterator()
  walker.next()
  list.remove('b')
  list.insert('a', 'new')
  list.insert('missing', 'nowhere')
  expect(walk(walker)).toEqual(['new', 'c'])
  expect(walk(list.reverse_iterator())).toEqual(['c', 'new', 'a'])
})

test('removing at an iterator answers one on the next item, and the old one ends', () => {
  const list = listOf('a', 'b', 'c')
  const at = list.iterator()
  at.next()
  at.next()
  const next = list.remove_by_iterator(at)
  expect([next.value, next.next()]).toEqual(['c', false])
  expect([at.value, at.next()]).toEqual(['b', false])
  list.remove_by_iterator(list.push_back('d'))
  expect(walk(list.iterator())).toEqual(['a', 'c'])
  expect(list.size).toBe(2)
})

test('removing an item twice, or all of them, leaves a sound list', () => {
  const list = listOf(1, 2)
  const place = list.push_back(3)
  list.remove_by_iterator(place)
  // The first removal cleared the item's links and it isn't the head, so this one is ignored and
  // the size stays 2.
  list.remove_by_iterator(place)
  expect([list.pop_front(), list.pop_back(), list.pop_back(), list.size]).toEqual([1, 2, undefined, 0])
  list.insert_by_reverse_iterator(list.reverse_iterator(), 4)
  expect([list.front, list.back]).toEqual([4, 4])
})

test('a priority list keeps equals in the order of arrival', () => {
  const list = new CPriorityList<{ rank: number; name: string }>((old, value) => old.rank >= value.rank)
  // Each push searches from the tail: the second 5 passes 3 and 4 and stops behind the first 5,
  // while 9 passes all and goes to the head.
  for (const [i, rank] of [5, 3, 4, 5, 9].entries()) list.push({ rank, name: `${i}` })
  expect(walk(list.iterator()).map((v) => v?.name)).toEqual(['4', '0', '3', '2', '1'])
  const idle = new CPriorityList<number>()
  idle.push(1)
  expect(idle.empty).toBe(true)
})

test('a unique list refuses a tag that is held, until its holder is gone', () => {
  const list = new CUniquePriorityList<{ rank: number; tag: string }, string>(
    (old, value) => old.rank >= value.rank,
    (value) => value.tag,
  )
  const first = { rank: 1, tag: 'x' }
  const second = { rank: 9, tag: 'x' }
  list.push(first)
  list.push(second)
  // `second` was refused, and removal compares the value itself, so `first` keeps the tag; `has`
  // asks for the tag alone and still answers true.
  list.remove(second)
  expect([list.size, list.has(second), list.findUnique('x')]).toEqual([1, true, first])
  list.removeByUnique('x')
  list.push(second)
  expect(list.pop_front()).toBe(second)
  expect(list.hasUnique('x')).toBe(false)
})
