/*
 * Checks how boards, the gauge, the text field and the guide finger scale and move on an open
 * stage. The stage is opened once and emptied after each test. The tests move the shared clock
 * themselves, so a movement can be read at an exact millisecond. Boards get their size and scale
 * before they come onto the stage, because what they have on arrival counts.
 */
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { updateIsOther } from '../core/tools/device'
import { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { Velth } from '../velth/velth'
import { annularPro } from './annularPro'
import { FitBox } from './FitBox'
import { guideFingerRuntime } from './guideFingerRuntime'
import { text_input } from './text_input'
import { new_win_runTime, win_runTime } from './win_runTime'

beforeAll(() => {
  updateIsOther(true)
  return stage.open({ width: 1920, height: 1000 })
})
afterEach(() => stage.removeChildren(true))

/**
 * Takes out the noise of floating point, as toEqual compares exactly: 0.8 × 1.1 gives
 * 0.8800000000000001 and is read as 0.88.
 */
const round = (...values: number[]) => values.map((value) => Math.round(value * 100) / 100)
const put = <T extends Node>(node: T, props: Partial<T>): T => stage.addChild(Object.assign(node, props))

test('a board springs open whenever it is shown, and shut before its page closes', () => {
  vi.spyOn(Velth, 'nativeInfo', 'get').mockReturnValue({ platform: 'win' } as never)
  const board = put(new win_runTime(), { scaleX: 0.8, scaleY: -0.8 })
  const look = () => round(board.scaleX, board.scaleY, board.alpha)
  // It starts at half its own scale, 0.8 / 2 = 0.4, and keeps the sign, so a mirrored board stays
  // mirrored. After 100 ms it is a tenth too large, 0.8 × 1.1 = 0.88, and after 300 ms at rest.
  expect(look()).toEqual([0.4, -0.4, 1])
  clock.advance(100)
  expect(look()).toEqual([0.88, -0.88, 1])
  clock.advance(200)
  expect(look()).toEqual([0.8, -0.8, 1])
  const closed = vi.fn()
  board.closeSelf(closed)
  clock.advance(100)
  expect(look()).toEqual([0.88, -0.88, 1])
  // The closing takes 200 ms in all: at 199 the callback must still wait, at 200 it has run once,
  // without arguments.
  clock.advance(99)
  expect(closed).not.toHaveBeenCalled()
  clock.advance(1)
  expect([look(), closed.mock.calls]).toEqual([[0.4, -0.4, 0], [[]]])
  // Its first size counts, whatever became of it; an opening leaves nothing of a closing that it interrupts.
  board.closeSelfBind(board, closed)
  clock.advance(150)
  board.removeSelf()
  stage.addChild(board)
  clock.advance(1000)
  expect([look(), closed.mock.calls.length]).toEqual([[0.8, -0.8, 1], 1])
})

test.each([
  // platform, size of the window, rows kept free above it, its scale once it is open
  ['Android', 900, 600, 0, 1.25],
  ['Android', 1600, 600, 0, 1.09],
  ['Android', 900, 940, 0, 1.04],
  ['Android', 900, 600, 100, 1.22],
  ['Android', 900, 600, 300, 0.81],
  ['Android', 900, 1100, 0, 0.89],
  ['win', 900, 600, 0, 0.8],
  ['win', 900, 1300, 0, 0.75],
])('a window of a %s, %d × %d, has its room', (platform, width, height, headroom, scale) => {
  vi.spyOn(Velth, 'nativeInfo', 'get').mockReturnValue({ platform } as never)
  stage.zoom = 0.4
  stage.size(1920, 1000)
  onTestFinished(() => stage.fill())
  const board = Object.assign(new win_runTime(), { width, height, headroom, scaleX: 0.8, scaleY: 0.8 })
  Object.assign(board, { centerX: 0, centerY: 0 })
  stage.addChild(board)
  clock.advance(300)
  expect(round(board.scaleX, board.scaleY)).toEqual([scale, scale])
})

test.each([
  // platform, rows of the stage, rows of somebody who looks over the edge, the board's scale
  ['Android', 1000, 0, 1.22],
  ['Android', 800, 0, 0.97],
  ['Android', 1000, 200, 0.81],
  ['win', 1000, 200, 0.8],
])('a board that doesn’t spring open has its room, too: %s, %d rows, %d above', (platform, rows, above, scale) => {
  vi.spyOn(Velth, 'nativeInfo', 'get').mockReturnValue({ platform } as never)
  stage.zoom = 0.4
  stage.size(1920, rows)
  onTestFinished(() => stage.fill())
  const board = Object.assign(new FitBox(), { width: 900, height: 800, scaleX: 0.8, scaleY: 0.8, centerY: 0 })
  // Added before the board comes onto the stage, as the scale is read right after that. It takes
  // room, too: half of the board's 800 rows and the 200 above make 600, and × 0.81 that is 486 of
  // the 500 over the middle.
  board.addChild(Object.assign(new Node(), { y: -above, width: 200, height: 200 }))
  stage.addChild(board)
  expect(round(board.scaleX)).toEqual([scale])
})

test('a board drops to the middle of the stage and is drawn up again', () => {
  const board = put(new new_win_runTime(), { width: 300, height: 200 })
  board.initDownWin()
  expect(board.y).toBe(-400)
  board.downWin()
  clock.advance(700)
  expect(board.y).toBe(stage.height / 2 + 50)
  clock.advance(100)
  expect([board.y, board.scaleX]).toEqual([stage.height / 2, 1])
  const closed = vi.fn()
  board.downWinClose(board, closed, 1, 2)
  clock.advance(600)
  expect([board.y, closed.mock.calls]).toEqual([-400, [[1, 2]]])
})

test.each([
  ['grows to its value', 0, 90, true, 90, 9],
  ['goes on to the next whole step', 0, 95, true, 100, 10],
  ['stops short of a full circle', 0, 400, true, 359.9, 36],
  ['shrinks', 90, 30, false, 30, 6],
  ['stays when it should grow to less', 90, 30, true, 90, 0],
])('the gauge %s', (_, from, value, grows, expected, steps) => {
  const gauge = put(new annularPro(), { width: 100, height: 100 })
  gauge.initPie(from)
  // Watched from here on, so that what initPie draws isn't counted. A step is 10 degrees: from 0
  // to 95 takes 10 of them and ends at 100, from 90 down to 30 takes 6.
  const drawn = vi.spyOn(gauge, 'drawPie')
  gauge.setValue(value, grows)
  clock.advance(5000)
  expect(drawn).toHaveBeenCalledTimes(steps)
  if (steps) expect(drawn.mock.lastCall?.slice(0, 5)).toEqual([50, 50, 50, 270, 270 + expected])
})

test.each([
  ['password', 'abc', 0.6],
  ['password', '', 1],
  ['text', 'abc', 1],
] as const)('a %s field with "%s" in it, left alone, has the scale %f', (type, text, scale) => {
  const field = put(new text_input(), { type, text, width: 200, height: 50 })
  field.focus()
  field.blur()
  expect(field.scaleX).toBe(scale)
  field.focus()
  expect(field.scaleX).toBe(1)
})

test('the guide finger slides to its target, rests, tells, jumps back and slides again until it is closed', () => {
  const target = new Node()
  target.pos(50, 10)
  // On the stage the target is at x 100 + 2 × 50 = 200 and y 10. Seen from the finger's parent,
  // which lies at y -90, that is (200, 100).
  put(new Node(), { x: 100, scaleX: 2 }).addChild(target)
  const finger = new guideFingerRuntime()
  put(new Node(), { y: -90 }).addChild(finger)
  const place = () => round(finger.x, finger.y)
  const told = vi.fn(() => {
    finger.setCurrentPos({ x: 20, y: 0 })
    target.x = 0
  })
  finger.setIsLoop(true)
  finger.setIsLoopGuidePos(true)
  finger.tweenToTarget(target, 0, target, told, 1000, 'a')
  clock.advance(1000)
  expect(place()).toEqual([100, 50])
  clock.advance(1000)
  expect(place()).toEqual([200, 100])
  clock.advance(999)
  expect([place(), told.mock.calls]).toEqual([[200, 100], []])
  clock.advance(1)
  expect([place(), told.mock.calls]).toEqual([[20, 0], [['a']]])
  // Each slide goes to where the target is by then.
  clock.advance(2500)
  // The 2500 ms were a slide of 2000 and half of the rest: closed 500 ms before it would tell
  // again, the finger must stay silent.
  finger.closeSelf()
  clock.advance(5000)
  expect([place(), finger.parent, told.mock.calls.length]).toEqual([[100, 100], null, 1])
})
