/*
 * Drives a matching question on a real stage with taps, swipes and a hand-advanced clock, and
 * checks what it joins, selects and raises. The helper `open` builds a game, records its events
 * and hands back readers that look at the live items and lines. The tests play short step strings
 * through it, then compare order of joining, growth and hit area of a line, its end points and the
 * limit of one line per side. The rule for a right answer is checked on a bare item, without a
 * stage.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { openTestStage } from '../../engine/testing'
import { matching_game } from './matching_game'
import { matching_item } from './matching_item'
import type { matching_line } from './matching_line'

beforeAll(openTestStage)
// Items of different tests share coordinates, so a game left on the stage could catch the next
// test's touches.
afterEach(() => stage.removeChildren(true))

type Item = Partial<matching_item>

/** Items of camp 1 on the left and of camp 2 on the right, unless they say otherwise; `heard` lists what it raises. */
function open(left: Item[], right: Item[], props: Partial<matching_game> = {}) {
  const game = Object.assign(new matching_game(), props)
  const add = (camp: number) => (more: Item, i: number) =>
    game.addChild(
      Object.assign(new matching_item(), {
        camp,
        connectableCamps: `${3 - camp}`,
        x: camp === 1 ? 100 : 500,
        y: 100 + i * 200,
        width: 100,
        height: 100,
        ...more,
      }),
    )
  // Left items come first: with two on each side, 0 and 1 are left, 2 and 3 right.
  const items: matching_item[] = [...left.map(add(1)), ...right.map(add(2))]
  const heard: string[] = []
  // "wrong" passes the same item twice, hence "wrong 1 1".
  for (const event of ['line', 'right', 'allright', 'wrong'])
    game.on(event, heard, (one: matching_item, other: matching_item) =>
      heard.push(`${event} ${items.indexOf(one)} ${items.indexOf(other)}`),
    )
  stage.addChild(game)
  // The box exists only once the game is displayed. The array is read again after `reCreateLines`,
  // so it has to stay the box's own list.
  const lines = game.childByName('boxLines')!.children as matching_line[]
  /** "0" taps an item, "0>2" goes from one to another, "->2" comes from nowhere. */
  const play = (steps: string) => {
    for (const step of steps.split(' ')) {
      const [from, to] = step.split('>')
      // "-" becomes NaN, finds no item and falls back to a point below and between the default
      // items.
      if (to) finger.swipe(items[Number(from)] ?? { x: 350, y: 650 }, items[Number(to)] ?? { x: 350, y: 650 })
      else finger.tap(items[Number(from)])
    }
  }
  const shown = () => lines.filter((line) => line.visible)
  // `front` is the item with the smaller coordinate, so "2 0" also reads "0-2", while `heard`
  // keeps the tapped order.
  const joined = () => shown().map(({ front, back }) => `${items.indexOf(front)}-${items.indexOf(back)}`)
  const selected = () => items.flatMap((item, i) => (item.isSelected && item.glow ? [i] : []))
  return { game, items, heard, lines, play, shown, joined, selected }
}

// No item here names right partners, so each counts as right and a single line already raises
// "allright".
test.each<[steps: string, joined: string, selected: string, heard: string]>([
  ['0 2', '0-2', '', 'line 0 2,right 0 2,allright 0 2'],
  ['2 0', '0-2', '', 'line 2 0,right 2 0,allright 2 0'],
  ['0>2', '0-2', '', 'line 0 2,right 0 2,allright 0 2'],
  ['0 1', '', '1', 'wrong 1 1'],
  ['0 0', '', '0', 'wrong 0 0'],
  // An item that has its line takes no more, and who waits goes on waiting.
  ['0 2 1 2 3', '0-2 1-3', '', 'line 0 2,right 0 2,allright 0 2,line 1 3,right 1 3,allright 1 3'],
  ['0 2 1 0>2 3', '0-2 1-3', '', 'line 0 2,right 0 2,allright 0 2,line 1 3,right 1 3,allright 1 3'],
  // Of two that began, only the later one waits.
  ['0 1>3', '1-3', '', 'line 1 3,right 1 3,allright 1 3'],
  // A finger that was lifted beside joins nothing later on.
  ['0>- ->2', '', '2', ''],
  ['0 ->2', '0-2', '', 'line 0 2,right 0 2,allright 0 2'],
])('taps and ways %s join %s', (steps, lines, waiting, events) => {
  const { play, joined, selected, heard } = open([{}, {}], [{}, {}])
  play(steps)
  expect([joined().join(' '), selected().join(), heard.join()]).toEqual([lines, waiting, events])
})

test('a line grows, and a tap on it or near it parts its items', () => {
  let hidden = 0
  // Their names joined by "_" could also be "a" and "b_c".
  const { items, lines, play, shown, selected, game } = open(
    [{ name: 'a_b', rightItemNames: 'c' }, {}],
    [{ name: 'c', rightItemNames: 'a_b' }, {}],
    { clickHideLineHanler: () => hidden++ },
  )
  expect([lines.length, game.getAnwser()]).toEqual([4, false])
  play('0 2')
  const [line] = shown()
  expect([line.width, game.allRight]).toEqual([0, true])
  // Half of the 300 between the edges at x 200 and 500; a precision of -1 allows a difference
  // below 5.
  clock.advance(75)
  expect(line.width).toBeCloseTo(150, -1)
  clock.advance(80)
  expect([line.width, line.rotation, line.toStage(300, 7.5)]).toEqual([300, 0, { x: 500, y: 150 }])
  // Item 1 now waits, which shows that taking a line away also ends the waiting. The tap at y 175
  // is 25 below the line's middle, outside its thickness of 15.
  play('1')
  finger.tap({ x: 350, y: 175 })
  expect([shown(), selected(), hidden, game.allRight, items[0].hasLine]).toEqual([[], [], 1, false, false])
  // It has its full length again, also when it was taken away while it grew.
  play('0 2')
  clock.advance(50)
  finger.tap({ x: 250, y: 150 })
  play('0 2')
  clock.advance(150)
  expect(shown().map((line) => line.width)).toEqual([300])
})

test('lines run from edge to edge, whichever way the sides stand', () => {
  const { lines, play, shown, game, items } = open(
    [{ x: 100, y: 100 }],
    [
      { x: 400, y: 500 },
      { x: 100, y: 500 },
    ],
    { direction: 1 },
  )
  // 7.5 is half the default thickness, so both points lie on the line's middle axis.
  const ends = () =>
    lines.map((line) => [line.toStage(0, 7.5), line.toStage(line.width, 7.5)].map(({ x, y }) => [x, y]))
  const round = (all: number[][][]) => all.map((line) => line.map((end) => end.map(Math.round)))
  expect(round(ends())).toEqual([
    [
      [150, 200],
      [450, 500],
    ],
    [
      [150, 200],
      [150, 500],
    ],
  ])
  play('0 1')
  items[0].pos(300, 0)
  // Ends are set when a line is made, so the move shows only now: the bottom middle of item 0 goes
  // to 350, 100.
  game.reCreateLines()
  expect(shown()).toEqual([])
  expect(round(ends())[1][0]).toEqual([350, 100])
  // New lines are hidden, but item 0 is still linked to item 1 and would ignore the next tap.
  game.reset()
  play('0 2')
  expect(shown()).toEqual([lines[1]])
})

test.each<[right: string, linked: string[], isRight: boolean]>([
  ['', [], true],
  ['', ['item1'], true],
  ['item1', [], false],
  ['item1', ['item1'], true],
  ['item1', ['item10'], false],
  ['item1,item2', ['item1'], false],
  ['item1,item2', ['item2', 'item1'], true],
  ['item1|item2', ['item2'], true],
  ['item1|item2', [], false],
  ['item1|item2', ['item3'], false],
  ['item1|item2', ['item1', 'item2'], false],
])('of "%s" joined with %j is right: %s', (rightItemNames, linked, isRight) => {
  // `duiyingName` appends on each assignment, so the loop builds up a list of links.
  const item = Object.assign(new matching_item(), { rightItemNames })
  for (const name of linked) item.duiyingName = name
  expect(item.isRight).toBe(isRight)
})

test('an item between two sides takes one line to each', () => {
  const { play, joined, items } = open(
    [{ connectableCamps: '2,3' }],
    [{}, {}, { camp: 3, connectableCamps: 1, x: 900, y: 100 }],
  )
  // Item 0 still has room after its first line, but side 2 is taken, so item 2 is refused and
  // waits instead.
  play('0 1 0 2')
  expect([joined(), items[0].hasLine]).toEqual([['0-1'], false])
  play('0 3')
  expect([joined(), items[0].hasLine]).toEqual([['0-1', '0-3'], true])
})
