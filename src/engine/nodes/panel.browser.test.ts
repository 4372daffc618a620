/*
 * Drives a `Panel` with a simulated finger, the wheel, tweens and plain values, and checks its
 * scroll value, its range, the pixels it draws and the events it raises. Most tests start from
 * `strip`, ten cards of 100 in a window of 300, which can scroll from 0 to 700. A finger that goes
 * left raises the value. The clock stands still until a test advances it, so the speed of a swipe
 * and the length of a glide come out the same on each run.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { finger } from '../pointer/finger'
import type { Scroll } from '../scroll/scroll'
import { stage } from '../stage'
import { openTestStage, painted, pixel } from '../testing'
import { tween } from '../tween'
import { Image } from './image'
import { Panel } from './panel'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const TICK = 1000 / clock.rate

/** A strip of coloured cards, 100 wide, in a panel of 300 by 100 at 50, 50. */
function strip(count = 10, props: Partial<Panel> = {}, feel: Partial<Scroll> = {}) {
  const panel = Object.assign(new Panel(), { x: 50, y: 50, width: 300, height: 100, direction: 'x' }, props)
  // The feel is set on the panel's own scroll object, before the panel is on the stage or has any
  // children.
  Object.assign(panel.scroll, feel)
  stage.addChild(panel)
  const cards = Array.from({ length: count }, (_, i) => {
    const card = Object.assign(new Image(), { x: i * 100, width: 100, height: 100 })
    card.source = painted(10, 10, [i % 2 ? '#ff0000' : '#0000ff', 0, 0, 10, 10])
    return panel.addChild(card)
  })
  const log: string[] = []
  // The log keeps the sign of the last step as the finger sees it: −1 for content that went left,
  // 1 for right, 0 for none.
  panel.scroll.on('start', log, () => log.push('start')).on('rest', log, (step) => log.push(`rest ${Math.sign(step)}`))
  return { panel, cards, scroll: panel.scroll, log }
}

/** Moves the finger that is down, 20 pixels a tick. */
function drag(from: number, to: number) {
  const way = Math.sign(to - from)
  for (let x = from; x !== to; ) {
    // The last step is cut short so that `x` lands on `to` exactly; the loop would not end
    // otherwise. From 0 to 50 it goes 20, 40, 50.
    x += way * Math.min(20, Math.abs(to - x))
    clock.advance(TICK)
    finger.move({ x, y: 100 })
  }
}

/**
 * No time passes between the last move and the release, so the strip leaves the finger at 20
 * pixels a tick.
 */
function swipe(from: number, to: number) {
  finger.press({ x: from, y: 100 })
  drag(from, to)
  finger.release({ x: to, y: 100 })
}

test('draws its children only in its window, where they are scrolled to', () => {
  const { cards, scroll } = strip()
  expect([pixel(45, 100), pixel(60, 100), pixel(340, 100), pixel(360, 100)]).toEqual(['', '#0000ff', '#0000ff', ''])
  scroll.value = 150
  // At 150, stage x 60 shows 10 + 150 = 160, which is on red card 1, and x 120 shows 220, on blue
  // card 2. Outside 50 to 350 nothing is drawn.
  expect([pixel(45, 100), pixel(60, 100), pixel(120, 100), pixel(360, 100)]).toEqual(['', '#ff0000', '#0000ff', ''])
  expect(cards[2].toStage(0, 0)).toEqual({ x: 100, y: 50 })
  expect(cards[2].fromStage(100, 50)).toEqual({ x: 0, y: 0 })
})

test('the content stays under the finger, also when the panel is scaled', () => {
  const { panel, scroll } = strip(10, { scaleX: 0.5 }, { inertia: 0 })
  finger.press({ x: 180, y: 100 })
  finger.move({ x: 177, y: 100 })
  // Three pixels are too few to count as a drag. Once it is one, the way counts from the press: 50
  // pixels at scale 0.5 are 100 of the panel's own units.
  expect(scroll.value).toBe(0)
  finger.move({ x: 130, y: 100 })
  expect(scroll.value).toBe(100)
  finger.move({ x: 140, y: 100 })
  expect(scroll.value).toBe(80)
  expect(panel.scroll.max).toBe(700)
})

test('a flung strip glides on, slower and slower, and rests once', () => {
  const { scroll, log } = strip(100)
  swipe(300, 100)
  const steps = [scroll.value]
  expect(steps[0]).toBe(200)
  for (let i = 0; i < 20; i++) {
    clock.advance(TICK)
    steps.push(scroll.value)
  }
  const ways = steps.slice(1).map((value, i) => value - steps[i])
  expect(ways[0]).toBeGreaterThan(15)
  // The first step has no predecessor and only has to go forward. With 100 cards the end is far
  // off and can't be what slows the strip.
  expect(ways.every((way, i) => way > 0 && (!i || way < ways[i - 1]))).toBe(true)
  expect(log).toEqual(['start'])
  clock.advance(3000)
  expect(scroll.value).toBeGreaterThan(400)
  expect(log).toEqual(['start', 'rest -1'])
})

test.each([0.5, 0.7])('with inertia %d it keeps that share of its speed from tick to tick', (inertia) => {
  const { scroll } = strip(100, {}, { inertia })
  swipe(300, 100)
  const at = [scroll.value]
  for (let i = 0; i < 3; i++) {
    clock.advance(TICK)
    at.push(scroll.value)
  }
  // Each tick's step is divided by the one before it, so the result doesn't depend on how fast the
  // swipe was.
  expect((at[2] - at[1]) / (at[1] - at[0])).toBeCloseTo(inertia)
  expect((at[3] - at[2]) / (at[2] - at[1])).toBeCloseTo(inertia)
})

test('a finger that rested before it left flings nothing', () => {
  const { scroll, log } = strip()
  finger.press({ x: 300, y: 100 })
  drag(300, 100)
  // The pause is what counts here: the same drag without it would fling the strip. With no speed
  // left, it rests on release.
  clock.advance(200)
  finger.release({ x: 100, y: 100 })
  expect(log).toEqual(['start', 'rest -1'])
  clock.advance(1000)
  expect(scroll.value).toBe(200)
})

test.each([
  [10, 100],
  [250, 500],
])('it gives way up to %d beyond its end and is back after %d ms', (elasticDistance, elasticTime) => {
  const { scroll, log } = strip(10, {}, { elasticDistance, elasticTime, inertia: 0 })
  finger.press({ x: 60, y: 100 })
  finger.move({ x: 65, y: 100 })
  const little = scroll.value
  expect(little).toBeLessThan(-2)
  finger.move({ x: 1200, y: 100 })
  // The finger pulled 1140 pixels, but the strip gives way no further than its limit.
  expect(scroll.value).toBe(-elasticDistance)
  // It comes back as soon as the finger does, not after all of the way that it pulled in vain.
  finger.move({ x: 1180, y: 100 })
  expect(scroll.value).toBeGreaterThan(-elasticDistance)
  finger.release({ x: 1180, y: 100 })
  clock.advance(elasticTime - TICK)
  // One tick before the time is up it must still be on its way back, and the rest comes only when
  // it has arrived.
  expect(scroll.value).toBeLessThan(0)
  expect(log).toEqual(['start'])
  clock.advance(TICK)
  expect(scroll.value).toBe(0)
  expect(log).toEqual(['start', 'rest 1'])
})

test('one without a rubber band stops at its end', () => {
  const { scroll, log } = strip(10, { elasticEnabled: false })
  swipe(60, 300)
  clock.advance(TICK)
  expect([scroll.value, log]).toEqual([0, ['start', 'rest 1']])
  scroll.value = 690
  swipe(300, 100)
  expect(scroll.value).toBe(700)
  clock.advance(TICK)
  // Only 10 of the 200 pixels were left. The swipe still counts as one, with its own start and
  // rest, which makes four entries.
  expect([scroll.value, log.length]).toEqual([700, 4])
})

test('a tap halts a gliding strip, which then rests where it stands', () => {
  const { scroll, log } = strip(100)
  swipe(300, 100)
  clock.advance(200)
  const { value } = scroll
  finger.press({ x: 200, y: 100 })
  clock.advance(200)
  expect([scroll.value, log]).toEqual([value, ['start']])
  finger.release({ x: 200, y: 100 })
  // The press stopped the glide without a rest, as the finger might still drag. The release
  // settles it, and nothing moved since.
  expect(log).toEqual(['start', 'rest 0'])
  finger.tap({ x: 200, y: 100 })
  // On a strip that already rests, a tap raises neither event.
  expect(log).toHaveLength(2)
})

test('values set by code stay within the range, raise no rest, and take over from what still glides', () => {
  const { scroll, log } = strip()
  scroll.value = -50
  expect(scroll.value).toBe(0)
  tween(scroll, { value: 9999 }, 300)
  clock.advance(300)
  expect([scroll.value, log]).toEqual([700, []])
  swipe(100, 300)
  clock.advance(TICK)
  scroll.value = 30
  clock.advance(1000)
  // The one rest belongs to the swipe that the new value cut off. The value must hold afterwards,
  // so the glide may not go on from it.
  expect([scroll.value, log]).toEqual([30, ['start', 'rest 1']])
})

test('a finger takes over from a tween', () => {
  const { scroll } = strip()
  tween(scroll, { value: 700 }, 1000)
  clock.advance(500)
  finger.press({ x: 200, y: 100 })
  finger.move({ x: 220, y: 100 })
  clock.advance(500)
  // The tween stood at 350 when the finger came, which took 20 off. Had the tween gone on, the
  // second half would have carried it to 700.
  expect(scroll.value).toBeCloseTo(330, 0)
})

test('the range follows the children, and what code sets holds until others come or go', () => {
  const { panel, cards, scroll } = strip()
  expect([scroll.min, scroll.max]).toEqual([0, 700])
  cards[9].width = 150
  expect(scroll.max).toBe(750)
  scroll.min = -100
  scroll.max += 20
  cards[9].scaleX = 0.9
  clock.advance(1000)
  // The shrunk card only moved, it didn't come or go, so the ends that were set by hand stay.
  expect([scroll.min, scroll.max]).toEqual([-100, 770])
  scroll.value = -80
  expect(scroll.value).toBe(-80)
  panel.width = 400
  // The window grew by 100, and the end that code had set gives up just that: 770 − 100.
  expect(scroll.max).toBe(670)
  cards[9].destroy()
  // A child has gone, so both ends are measured anew: nine cards in a window of 400. The value
  // itself, still −80, follows on a tick.
  expect([scroll.min, scroll.max]).toEqual([0, 500])
  clock.advance(TICK)
  expect(scroll.value).toBe(0)
  scroll.value = 500
  panel.removeChildren(true)
  clock.advance(TICK)
  expect([scroll.max, scroll.value]).toEqual([0, 0])
})

test('a button that is pressed at the end of a strip does not move it', () => {
  const { cards, scroll } = strip()
  scroll.value = 700
  finger.press({ x: 340, y: 100 })
  // The last card now ends at 990 instead of 1000. Taken at its word, that would put the end at
  // 690 and pull the strip along under the finger.
  cards[9].scaleX = 0.9
  clock.advance(100)
  finger.release({ x: 340, y: 100 })
  clock.advance(100)
  cards[9].scaleX = 1
  clock.advance(1000)
  expect(scroll.value).toBe(700)
})

test('a tap on a child clicks it, a swipe does not', () => {
  const { cards } = strip()
  const clicks: string[] = []
  cards[1].on('click', clicks, () => clicks.push('click'))
  finger.tap({ x: 200, y: 100 })
  // A finger is never quite still: 8 pixels still make a click, 20 make a swipe.
  finger.swipe({ x: 200, y: 100 }, { x: 208, y: 100 })
  expect(clicks).toEqual(['click', 'click'])
  finger.swipe({ x: 200, y: 100 }, { x: 180, y: 100 })
  expect(clicks).toHaveLength(2)
})

test('of two panels, the one that goes the finger’s way follows it', () => {
  const outer = Object.assign(new Panel(), { width: 400, height: 300, direction: 'y' })
  const { panel: inner } = strip()
  outer.addChild(Object.assign(new Image(), { width: 10, height: 1000 }))
  // `strip` had put the inner panel on the stage; this moves it into the outer one, whose tall
  // image gives it a range of its own.
  outer.addChild(inner)
  stage.addChild(outer)
  finger.swipe({ x: 200, y: 100 }, { x: 150, y: 80 })
  expect([outer.scroll.value, inner.scroll.value]).toEqual([0, 50])
  // Both must be at rest before the next swipe, or its press would halt a glide.
  clock.advance(5000)
  finger.swipe({ x: 200, y: 100 }, { x: 190, y: 60 })
  expect(outer.scroll.value).toBe(40)
})

test('the wheel scrolls it, unless it is switched off', () => {
  const { scroll, log } = strip(10, {}, { wheelStep: 10 })
  const turn = (deltaY: number) => {
    // The browser reports the wheel in window coordinates, so the stage point has to be converted
    // first.
    const { x, y } = stage.windowPoint(200, 100)
    stage.canvas.dispatchEvent(new WheelEvent('wheel', { clientX: x, clientY: y, deltaY, bubbles: true }))
  }
  turn(100)
  turn(100)
  expect(scroll.value).toBe(60)
  clock.advance(500)
  // A wheel has no release. Both turns, 30 each, make one scroll, which rests after a pause.
  expect(log).toEqual(['start', 'rest -1'])
  scroll.wheelStep = 0
  turn(100)
  expect(scroll.value).toBe(60)
})

test('a panel that is destroyed under the finger leaves nothing behind', () => {
  const before = { timers: clock.count, heard: stage.pointer.listenerCount }
  const { panel, scroll } = strip()
  finger.press({ x: 200, y: 100 })
  finger.move({ x: 150, y: 100 })
  panel.destroy()
  finger.move({ x: 100, y: 100 })
  finger.release({ x: 100, y: 100 })
  scroll.value = 5
  scroll.stop()
  panel.direction = 'y'
  panel.vScrollBarSkin = ''
  // Late finger events and setters must not put a timer or a listener back. Both counts were taken
  // before the strip was made, so anything it left would show.
  expect({ timers: clock.count, heard: stage.pointer.listenerCount }).toEqual(before)
})
