/*
 * Drives the keyboards with real taps on one stage that all tests share. A test builds a page with
 * open, taps a cell, finds the keyboard with shown and presses its keys with type, then reads the
 * cells. Open keyboards hang directly on the stage and not in their page, so the tests also check
 * that they leave together with what they serve.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { InputBox } from '../../component/script/InputBox'
import { QoBaseKeyboard } from '../../component/script/QoBaseKeyboard'
import { EDIR, QoInputImage } from '../../component/script/QoInputImage'
import type { QoKey } from '../../component/script/QoKey'
import { QoKeyboardEvent } from '../../component/script/QoKeyboardEvent'
import { EventNotice } from '../../core/event/EventNotice'
import { REG } from '../../core/layout/registry'
import { Node } from '../../engine/node'
import { Image } from '../../engine/nodes/image'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import * as keyboards from './keyboards'

beforeAll(async () => {
  const pad = document.body.appendChild(document.createElement('div'))
  pad.style.cssText = 'position:relative;width:1024px;height:768px'
  await stage.open({ width: 2048, height: 1536 }, pad)
  for (const [key, kind] of Object.entries({ View: Node, Box: Node, Image })) REG(key, kind)
  // The export's name is part of the registered one, as in ui.key_board.KeyBoard1UI, so renaming
  // an export changes what it is found under.
  for (const [name, keyboard] of Object.entries(keyboards)) REG(`ui.key_board.${name}`, keyboard)
})
afterEach(() => {
  stage.removeChildren(true)
  // Counted once the stage is empty: a listener left on any of these shared objects fails the test
  // and would reach into the next one.
  const listeners = [QoKeyboardEvent.instance(), EventNotice.instance(), stage].map((one) => one.listenerCount)
  expect(listeners).toEqual([0, 0, 0])
})

/** A page with a keyboard for each pattern and these cells, each served by the keyboard of its camp. */
function open(patterns: number[], ...cells: Partial<QoInputImage>[]) {
  const page = stage.addChild(Object.assign(new Node(), { coversTaps: true }))
  const box = new InputBox()
  // The cell's own props are assigned last and win; without a camp it belongs to the first
  // pattern.
  for (const props of cells)
    box.addChild(
      Object.assign(new QoInputImage(), { x: 1000, y: 600, camp: patterns[0], arrowDirection: EDIR.UP }, props),
    )
  page.addChild(box)
  // Keyboards follow the box, so the page's last child is its last keyboard. Their camp is a
  // string while a cell's is a number, and the two must still match.
  for (const pattern of patterns) page.addChild(Object.assign(new QoBaseKeyboard(), { pattern, camp: `${pattern}` }))
  return { page, box, cells: box.children as QoInputImage[] }
}

const shown = () => stage.children.filter((node) => node.visible && node.childByName('keysBox'))

function type(...outputs: string[]) {
  for (const output of outputs) {
    const keys = shown()[0].childByName('keysBox')!.children as QoKey[]
    // An output that the open keyboard lacks gives undefined here, and the next call on it throws.
    const key = keys.find((k) => k.output === output)!
    // As large as its picture, which isn't here.
    key.size(100, 92)
    finger.tap(key)
  }
}

// With one place, a new digit replaces the old. With two, a third digit is dropped, so 1 2 3
// leaves 12. There, clear or deleting the last digit leaves a space, which one more del removes
// and a digit replaces.
test.each<[place: number, keys: string, content: string]>([
  [1, '7 5', '5'],
  [1, '7 del', ''],
  [1, '7 clear', ''],
  [2, '1 2 3', '12'],
  [2, '1 2 del', '1'],
  [2, '1 2 del del', ' '],
  [2, '1 2 del del del', ''],
  [2, '1 2 clear', ' '],
  [2, '1 2 clear 0', '0'],
])('a cell for %d after the keys %s', (place, keys, content) => {
  const { cells } = open([6], { place })
  finger.tap(cells[0])
  type(...keys.split(' '))
  expect(cells[0].fontClipValue).toBe(content)
})

// The cell is 142 by 144 around its middle; the keyboard is 351 by 120 drawn twice as large, so
// 702 by 240. For UP it hangs below the cell: 1022 - 351 = 671 and 979 + 72 = 1051. From a cell at
// 1400 it would end at 1712, past the stage's 1536, so it goes above: 1400 - 72 - 240 = 1088. At
// the left edge 90 - 351 is negative and becomes 0.
test.each<[side: number | string, x: number, y: number, left: number, top: number]>([
  [EDIR.UP, 1022, 979, 671, 1051],
  ['2', 1022, 979, 671, 667],
  [EDIR.LEFT, 500, 979, 571, 859],
  [EDIR.RIGHT, 1022, 979, 249, 859],
  ['no such side', 1022, 979, 1022, 979],
  ['at the left edge', 90, 979, 0, 1051],
  ['without room below', 1022, 1400, 671, 1088],
])('a keyboard opens on its side: %s', (side, x, y, left, top) => {
  // A side with a space in it only describes its case and stands for UP; 'no such side' alone is
  // passed on as it is.
  const arrowDirection = String(side).includes(' ') && side !== 'no such side' ? EDIR.UP : side
  const { cells } = open([1], { width: 142, height: 144, x, y, arrowDirection })
  finger.tap(cells[0])
  expect([shown()[0].x, shown()[0].y]).toEqual([left, top])
})

// The cell reaches from 168 to 1368, which leaves 168 at either end for a keyboard 240 high. So it
// opens to the right, at 500 + 71 = 571 and 768 - 120 = 648.
test('a keyboard with room neither above nor below its cell opens at its side', () => {
  const { cells } = open([1], { width: 142, height: 1200, x: 500, y: 768 })
  finger.tap(cells[0])
  expect([shown()[0].x, shown()[0].y]).toEqual([571, 648])
})

// The scale is the smaller of 1053 / 351 = 3 and 400 / 120 = 3.33. At 3 the keyboard is 360 high,
// and the 40 left over are halved: 200 + 20 = 220.
test('a keyboard with a room of its own fills it, whichever cell asks', () => {
  const { page, cells } = open([1], {}, { x: 1600 })
  ;(page.children.at(-1) as QoBaseKeyboard).room = { x: 100, y: 200, width: 1053, height: 400 }
  for (const cell of cells) {
    finger.tap(cell)
    const { x, y, scaleX, scaleY } = shown()[0]
    expect([x, y, scaleX, scaleY]).toEqual([100, 220, 3, 3])
  }
  // The window changes its shape, and the page moves what is on it.
  page.y = 50
  stage.size(2048, 1400)
  expect(shown()[0].y).toBe(270)
  stage.fill()
})

test('the keys go to the cell that was tapped last, and only its own keyboard is open', () => {
  const { box, cells } = open([1, 2], {}, { x: 1300 }, { x: 1600, camp: 2 })
  finger.tap(cells[0])
  type('4')
  finger.tap(cells[1])
  type('1', '5')
  finger.tap(cells[2])
  expect(shown()).toHaveLength(1)
  type('<')
  expect(cells.map((cell) => cell.fontClipValue)).toEqual(['4', '5', '<'])
  expect(cells.map((cell) => cell.isSelected)).toEqual([false, false, true])
  box.answerStr = '4,5,<'
  expect(box.judge()).toBe(true)
  // Two answers for three filled cells count as wrong, though both of them match.
  box.answerStr = '4,5'
  expect(box.judge()).toBe(false)
})

test('a tap elsewhere closes the keyboard and takes the glow; one between its keys does not', () => {
  const { box, cells } = open([1], {})
  finger.tap(cells[0])
  const { x, y } = shown()[0]
  // In the keyboard's own units this is 68.5 and 60, halfway between the keys at 39 and 98 and the
  // rows at 35 and 85.
  finger.tap({ x: x + 137, y: y + 120 })
  expect(shown()).toHaveLength(1)
  finger.tap({ x: 20, y: 20 })
  expect([shown().length, cells[0].isSelected, box.getSelAry()]).toEqual([0, false, []])
  finger.tap(cells[0])
  expect([shown().length, cells[0].isSelected]).toEqual([1, true])
})

test('a page takes its keyboards along, and the next one has its own', () => {
  const first = open([1, 2], {}, {})
  finger.tap(first.cells[0])
  first.page.destroy()
  expect(stage.numChildren).toBe(0)
  const next = open([1], {}, { x: 1300 })
  next.cells[1].destroy()
  finger.tap(next.cells[0])
  type('3')
  expect(next.cells[0].fontClipValue).toBe('3')
})

test('a group that leaves takes only its own keyboard along', () => {
  const first = open([1], {})
  const second = open([1, 2], {}, { x: 1300, camp: 2 })
  const other = second.page.addChild(new InputBox())
  other.addChild(Object.assign(new QoInputImage(), { x: 1600, camp: 2 }))
  first.page.destroy()
  finger.tap(second.cells[0])
  type('3')
  // This group shares camp 2 with a cell of the second box; when it goes, the keyboard of camp 1
  // must go on working.
  other.removeSelf()
  finger.tap(second.cells[0])
  type('4')
  expect(second.cells[0].fontClipValue).toBe('4')
})

test('an unknown keyboard is named', () => {
  expect(() => open([9])).toThrow('键盘样式9不存在')
})
