/*
 * Checks by painted pixels and simulated swipes that a scroll bar and its content stay in step.
 * Each test builds a fresh panel with a blue track and a red thumb, then moves the content, the
 * thumb or both, and reads colours or the scroll value.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { Node } from '../node'
import { Panel } from '../nodes/panel'
import { finger } from '../pointer/finger'
import { stage } from '../stage'
import { openTestStage, painted, pixel } from '../testing'
import { ScrollBar } from './scroll_bar'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

/** A panel of 200 by 300 with 600 pixels of content and a bar of 20 at its right edge. */
function panel(length = 600) {
  const made = stage.addChild(Object.assign(new Panel(), { width: 200, height: 300, vScrollBarSkin: '' }))
  made.addChild(Object.assign(new Node(), { width: 100, height: length }))
  made.bar.track.source = painted(20, 20, ['#0000ff', 0, 0, 20, 20])
  made.bar.thumb.source = painted(20, 20, ['#ff0000', 0, 0, 20, 20])
  clock.advance(100)
  return made
}

const colors = (...ys: number[]) =>
  ys.map((y) => pixel(190, y)).map((c) => ({ '#0000ff': 'track', '#ff0000': 'thumb' })[c])

test('its thumb shows which part is in view, and fills the track when all is', () => {
  const made = panel()
  // In view are 300 of 600 pixels, so the thumb takes half of the 300 track: 0 to 150.
  expect(colors(5, 145, 155, 295)).toEqual(['thumb', 'thumb', 'track', 'track'])
  made.scroll.value = 300
  expect(colors(5, 145, 155, 295)).toEqual(['track', 'track', 'thumb', 'thumb'])
  made.bar.thumbLength = 40
  expect(colors(255, 265)).toEqual(['track', 'thumb'])
  made.removeChildren(true)
  clock.advance(100)
  // With nothing to scroll the thumb takes the full length, even over the fixed 40.
  expect(colors(5, 295)).toEqual(['thumb', 'thumb'])
})

test('its thumb can be dragged, taps on the track do nothing', () => {
  const made = panel()
  finger.swipe({ x: 190, y: 10 }, { x: 190, y: 60 })
  // The thumb has 150 free pixels for 300 of content, so 50 of the finger's make 100.
  expect(made.scroll.value).toBe(100)
  clock.advance(1000)
  // A dragged thumb doesn't glide on when let go.
  expect(made.scroll.value).toBe(100)
  finger.swipe({ x: 190, y: 290 }, { x: 190, y: 200 })
  expect(made.scroll.value).toBe(100)
})

test('one that stands alone mirrors a panel and moves it', () => {
  const made = panel()
  const bar = stage.addChild(Object.assign(new ScrollBar(), { x: 400, height: 200 }))
  bar.thumb.source = painted(20, 20, ['#ff0000', 0, 0, 20, 20])
  bar.scroll = made.scroll
  made.scroll.value = 300
  expect([pixel(410, 90), pixel(410, 110)]).toEqual(['', '#ff0000'])
  finger.swipe({ x: 410, y: 190 }, { x: 410, y: 140 })
  // Here 100 free pixels stand for 300, so 50 upwards take 150 off.
  expect(made.scroll.value).toBe(150)
  bar.destroy()
  made.scroll.value = 0
})
