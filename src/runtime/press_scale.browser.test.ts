/*
 * Presses controls with a simulated finger and moves the clock by hand, then compares scales and
 * click counts at exact milliseconds. The tests share one stage, which is opened once and emptied
 * after each of them. Nothing here sets the clock back, so every wait counts from the step before
 * it, and the order of steps within a test matters.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { buildInto } from '../core/layout/build'
import { image, view } from '../core/layout/makers'
import { Node } from '../engine/node'
import { finger } from '../engine/pointer/finger'
import { stage } from '../engine/stage'
import { stopTweens, tween } from '../engine/tween'
import { boxRunTime } from './boxRunTime'
import { button_runTime, ScaleButton } from './button_runTime'
import { ImageNoCursirRunTime, ImageRunTime } from './ImageRunTime'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))
// The finger goes first: one that a test left down would still be held in the next.
afterEach(() => {
  finger.cancel()
  stage.removeChildren(true)
})

/** A control at (300, 300) that counts its clicks. */
function put<T extends Node>(control: T, props: Partial<T> = {}): T & { clicks: number } {
  // The props are set before the node joins the stage, because a control takes the scale it has on
  // display as its size at rest.
  const made = stage.addChild(Object.assign(control, { x: 300, y: 300, width: 100, height: 100, clicks: 0 }, props))
  made.on('click', made, () => made.clicks++)
  return made as T & { clicks: number }
}
/**
 * Rounded to three decimals, so that fractions left by a tween don't fail an exact comparison.
 */
const scaleOf = ({ scaleX, scaleY }: Node) => [scaleX, scaleY].map((value) => Math.round(value * 1000) / 1000)

test.each<[string, () => Node, number]>([
  ['ImageRunTime', () => new ImageRunTime(), 1.05],
  ['ImageNoCursirRunTime', () => new ImageNoCursirRunTime(), 1.05],
  ['boxRunTime', () => new boxRunTime(), 1.05],
  ['button_runTime', () => new button_runTime(), 1.05],
  ['ScaleButton', () => new ScaleButton(), 0.8],
])('%s goes to its pressed size and back in 100 ms each', (_, make, factor) => {
  // Mirrored and uneven, to show that each axis is multiplied by itself and keeps its sign: 1.05
  // gives -0.525 and 2.1.
  const control = put(make(), { scaleX: -0.5, scaleY: 2 })
  finger.press({ x: 300, y: 300 })
  clock.advance(50)
  // Halfway from 2 to 2 * factor is 1 + factor, so 2.05 for 1.05.
  expect(scaleOf(control)[1]).toBeCloseTo(1 + factor)
  clock.advance(50)
  expect(scaleOf(control)).toEqual([-0.5 * factor, 2 * factor])
  finger.release({ x: 300, y: 300 })
  clock.advance(100)
  expect([...scaleOf(control), control.clicks]).toEqual([-0.5, 2, 1])
  // Taken off while it is held, it comes back as it was.
  clock.advance(1000)
  finger.press({ x: 300, y: 300 })
  clock.advance(100)
  control.removeSelf()
  clock.advance(100)
  // Coming back, it takes its present scale as its rest, so a pressed size left over from before
  // would stick.
  stage.addChild(control)
  expect(scaleOf(control)).toEqual([-0.5, 2])
})

test('a button is deaf for 1000 ms after a release, and nothing beneath it is hit meanwhile', () => {
  const beneath = put(new Node())
  const button = put(new ImageRunTime())
  // Inside a node of 100 by 100 whether (300, 300) is its corner or its middle.
  const at = { x: 310, y: 310 }
  finger.tap(at)
  expect(button.clicks).toBe(1)
  clock.advance(999)
  finger.tap(at)
  expect([button.clicks, beneath.clicks]).toEqual([1, 0])
  clock.advance(1)
  finger.press(at)
  clock.advance(500)
  // Slipping off counts as a release.
  finger.move({ x: 900, y: 300 })
  finger.release({ x: 900, y: 300 })
  clock.advance(999)
  finger.tap(at)
  expect([button.clicks, beneath.clicks]).toEqual([1, 0])
  clock.advance(1)
  // A thumb that rests on it keeps no other finger from it.
  finger.press(at)
  clock.advance(500)
  const other = { pointerId: 2, isPrimary: false }
  finger.press(at, other)
  finger.release(at, other)
  finger.release(at)
  // One more, not two: the first release makes the button deaf to the second.
  expect(button.clicks).toBe(2)
  clock.advance(1000)
  button.mCanScale = false
  finger.tap(at)
  finger.tap(at)
  expect([button.clicks, ...scaleOf(button)]).toEqual([4, 1, 1])
})

test('what can’t be undone is pale under a finger that drums, hears nothing, and wakes when it rests', () => {
  const opener = put(new ImageRunTime())
  const page = Object.assign(new Node(), { coversTaps: true })
  buildInto(page, view({}, image({ runtime: ImageRunTime, final: true, x: 320, y: 310, width: 100, height: 100 })))
  const button = page.childAt(0)!
  let clicks = 0
  button.on('click', page, () => clicks++)
  // It comes while the finger drums.
  opener.once('click', page, () => clock.once(1500, page, () => stage.addChild(page)))
  clock.advance(1000)
  finger.drum(opener, 5, 1000)
  // Its page may fade, hide or stop it meanwhile: both hold.
  button.alpha = 0
  tween(button, { alpha: 0.5 }, 300)
  clock.advance(400)
  // The page's alpha and the pale share are multiplied: 0.5 * 0.45 = 0.225.
  expect([clicks, button.alpha, button.view.alpha]).toEqual([0, 0.5, 0.5 * 0.45])
  stopTweens(button)
  // Stopping the tweens doesn't keep it pale, since waking isn't a tween.
  clock.advance(1200)
  expect([button.alpha, button.view.alpha]).toEqual([0.5, 0.5])
  finger.drum(button, 5, 1000)
  expect(clicks).toBe(1)
  // What the system cancelled can be done at once.
  clock.advance(1500)
  finger.press(button)
  finger.cancel()
  finger.again(button)
  expect(clicks).toBe(2)
})

test('breathing goes from 0.95 to 1.05 in 500 ms and back, whatever the size, and stays where it ends', () => {
  const button = put(new ImageRunTime(), { scaleX: 0.8, scaleY: 0.8 })
  button.motion = true
  // Each wait adds to the last: at 600 ms it is 100 ms into the way back, 1.05 - 0.1 * 100 / 500 =
  // 1.03.
  for (const [ms, scale] of [
    [250, 1],
    [250, 1.05],
    [100, 1.03],
    [400, 0.95],
    [250, 1],
  ]) {
    clock.advance(ms)
    expect(scaleOf(button)).toEqual([scale, scale])
  }
  button.motion = false
  clock.advance(300)
  // It doesn't return to the 0.8 it had before.
  expect(scaleOf(button)).toEqual([1, 1])
})
