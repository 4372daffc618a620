/*
 * Sends pointer and wheel events to one open stage and checks which nodes hear them, in what
 * order, and where dragged nodes end up. The tests build small trees with `node` and `ear`, whose
 * listeners push names to the shared `log`; `take` reads and empties it, so one string shows both
 * who heard and when. Points are given in the stage's space and turned into window points before
 * they are sent. Time passes only where a test advances `clock` or `finger` does so for it. The
 * stage is shared, so its children, its listeners and the log are cleared after each test.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { Node } from '../node'
import { stage } from '../stage'
import { finger } from './finger'
import type { Pointing } from './pointing'

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
})
let log: string[] = []
// The finger is lifted first, while the pressed nodes still stand, as some tests end in the middle
// of a press. The log is emptied last, because that cancel may itself be heard and noted.
afterEach(() => {
  finger.cancel()
  stage.removeChildren(true)
  stage.offAll()
  log = []
})
/**
 * `splice` empties the log as it reads it, so a second call in a test tells only what was heard
 * since the first.
 */
const take = () => log.splice(0).join(' ')

/** A node of 100 × 100, unless told otherwise. */
function node(props: Partial<Node>, ...children: Node[]): Node {
  // The given props come last and so replace the size of 100. Children are added in order, so with
  // equal `zOrder` a later one lies on top.
  const made = Object.assign(new Node(), { width: 100, height: 100 }, props)
  for (const child of children) made.addChild(child)
  return made
}

/** The same with a listener, which notes its taps. */
function ear(name: string, props: Partial<Node> = {}, ...children: Node[]): Node {
  const made = node({ ...props, name }, ...children)
  hear(made, 'click')
  return made
}

/**
 * With one type only the name is noted, with several `name:type`. Adding a type to a call
 * therefore changes the strings that its test has to expect.
 */
function hear(target: Node, ...types: string[]) {
  const name = target === stage ? 'stage' : target.name
  for (const type of types) target.on(type, target, () => log.push(types.length > 1 ? `${name}:${type}` : name))
}

// Each row gives what lies on top and who hears the tap. 'below' means that it went through, an
// empty string that it was taken but nobody heard it. The nodes come from functions because the
// table is read before `beforeAll` has opened the stage.
test.each<[string, () => Node, string]>([
  ['one that nobody listens to', () => node({}), 'below'],
  ['one with a listener', () => ear('top'), 'top'],
  ['one that says so', () => node({ mouseThrough: false }), ''],
  ['one whose input was switched on', () => node({ mouseEnabled: true }), ''],
  ['one with a touch area there', () => node({ touchAreas: [{ x: 40, y: 40, width: 20, height: 20 }] }), ''],
  ['one whose touch area is elsewhere', () => ear('top', { touchAreas: [[60, 0, 100, 0, 100, 100]] }), 'below'],
  [
    'one whose touch area lies far outside',
    () => ear('top', { x: -900, touchAreas: [{ x: 900, y: 0, width: 99, height: 99 }] }),
    'top',
  ],
  ['a hidden one', () => ear('top', { visible: false }), 'below'],
  ["one that can't be seen", () => ear('top', { alpha: 0 }), 'top'],
  ['a grey one', () => ear('top', { gray: true }), 'top'],
  ['a disabled one', () => ear('top', { disabled: true }), ''],
  ['a deaf one with a listener', () => ear('top', { mouseEnabled: false }), ''],
  ['one in a listening box that is deaf', () => ear('box', {}, ear('top', { mouseEnabled: false })), ''],
  ['a deaf one without a listener', () => ear('box', {}, node({ mouseEnabled: false })), 'box'],
  ['one in a deaf box', () => node({ mouseEnabled: false }, ear('top')), 'below'],
  ['a listening box that lets taps through', () => ear('box', { mouseThrough: true }), 'below'],
  ['a child of one', () => ear('box', { mouseThrough: true }, ear('top')), 'top box'],
  ['a page', () => node({ coversTaps: true }), ''],
  ['a deaf page', () => node({ coversTaps: true, mouseEnabled: false }, ear('top')), ''],
  ['a page that lets taps through', () => node({ coversTaps: true, mouseThrough: true }, node({})), 'below'],
  ['the dim mask of a smaller page', () => node({ coversTaps: true, width: 9 }, node({})), ''],
  ['a higher sibling', () => node({}, ear('high', { zOrder: 1 }), ear('late')), 'high'],
  ['what a panel cuts off', () => node({ clip: { x: 0, y: 0, width: 40, height: 100 } }, ear('top')), 'below'],
  ['what a mask cuts off', () => node({ mask: node({ x: 60 }) }, ear('top')), 'below'],
  ['what a mask leaves', () => node({ mask: node({ x: 40 }) }, ear('top')), 'top'],
  ['one that is turned and mirrored', () => ear('top', { rotation: 90, scaleY: -1 }), 'top'],
])('a tap on %s', (_, make, expected) => {
  // It reaches from -500 to 9499, so whatever lets the tap through leaves it to this one, which
  // notes it.
  stage.addChild(ear('below', { x: -500, width: 9999 }))
  stage.addChild(make())
  // The turned and mirrored node still lies here: turning by 90 degrees with `scaleY` -1 just
  // swaps x and y. The triangle that starts at x 60 misses the point, while the area at 900 on a
  // node at -900 begins at 0 and holds it.
  finger.tap({ x: 50, y: 50 })
  expect(take()).toBe(expected)
})

const PHASES = ['press', 'release', 'click'] as const

test('press, release and click reach the node, then its parents up to the stage; each can be stopped alone', () => {
  const [box, button] = [node({ name: 'box' }), node({ name: 'button' })]
  stage.addChild(box).addChild(button)
  for (const one of [button, box, stage]) hear(one, ...PHASES)
  finger.tap(button)
  // Each phase runs through the whole chain before the next one starts, hence phases outside and
  // nodes inside.
  const all = PHASES.flatMap((type) => [`button:${type}`, `box:${type}`, `stage:${type}`])
  expect(take()).toBe(all.join(' '))
  box.on('click', box, (at: Pointing) => at.stop())
  finger.tap(button)
  // Only the last entry, the stage's click, is missing: the box stops the click after hearing it,
  // and its press and release still go up.
  expect(take()).toBe(all.slice(0, -1).join(' '))
})

test('a click arrives though the press or the release made its node deaf; the next tap ends there', () => {
  const button = ear('button')
  const page = stage.addChild(ear('page', {}, button))
  // The pressed node and its parents go on hearing until the press ends, so neither this nor the
  // pause below may cost the click. The move in between makes the stage look again at what lies
  // under the finger.
  button.on('press', button, () => (page.mouseEnabled = false))
  button.on('release', button, () => button.pause(1000))
  finger.press(button)
  finger.move({ x: 55, y: 55 })
  finger.release(button)
  expect(take()).toBe('button page')
  // The page has to be woken by hand, while the button's pause ends with the clock: at 999 ms it
  // is still deaf and swallows the tap, at 1000 it hears.
  page.mouseEnabled = true
  clock.advance(999)
  finger.tap(button)
  expect(take()).toBe('')
  clock.advance(1)
  finger.tap(button)
  expect(take()).toBe('button page')
})

test.each<[string, (a: Node, b: Node) => void, string]>([
  ['after a long way on one node', () => finger.swipe({ x: 1, y: 1 }, { x: 90, y: 90 }), 'a'],
  ['on none when it ends on another', (a, b) => finger.swipe(a, b), ''],
  [
    'on a node that shrank away from the finger',
    (a) => {
      finger.press({ x: 95, y: 95 })
      // Scaled to 0.8 the node no longer reaches the finger at 96. The click still comes because
      // the finger has hardly moved, which keeps it on the pressed node.
      a.scale(0.8)
      finger.release({ x: 96, y: 96 })
    },
    'a',
  ],
  [
    'on none that something has covered meanwhile',
    (a) => {
      finger.press(a)
      // What lies on top is tried first, so the new page takes the release before it matters that
      // the finger kept still on the pressed node.
      stage.addChild(node({ coversTaps: true }))
      finger.release(a)
    },
    '',
  ],
  [
    'on none whose release took it off the stage',
    (a) => {
      a.on('release', a, () => a.removeSelf())
      finger.tap(a)
    },
    '',
  ],
  [
    'on none after something scrolled',
    (a) => {
      finger.press(a)
      stage.pointer.noClick()
      finger.release(a)
    },
    '',
  ],
  [
    'although the end of an earlier press never came',
    (a, b) => {
      // This press has an id of its own and gets no release. The tap after it uses the default id
      // 1 and must not be held up by it.
      finger.press(a, { pointerId: 7 })
      finger.tap(b)
    },
    'b',
  ],
  [
    'although a listener failed',
    (a) => {
      a.on('release', a, () => {
        throw new Error('expected in this test')
      })
      finger.tap(a)
    },
    'a',
  ],
])('a click comes %s', (_, act, expected) => {
  // `a` spans 0 to 100 and `b` 200 to 300, so a swipe between their middles ends well outside the
  // node it began on.
  const [a, b] = [ear('a'), ear('b', { x: 200 })]
  stage.addChild(a)
  stage.addChild(b)
  act(a, b)
  expect(take()).toBe(expected)
})

/**
 * These replace the defaults that `finger` sends, a primary touch with id 1. The pen changes only
 * id and type, so it stays primary.
 */
const TOUCH = { pointerId: 2, isPrimary: false }
const PEN = { pointerId: 2, pointerType: 'pen' }
/** The first one has moved by so many pixels when the second one comes, after so many ms. */
test.each<[string, way: number, ms: number, second: PointerEventInit, expected: string]>([
  ['a palm', 0, 30, TOUCH, 'a'],
  ['two thumbs that type', 5, 100, TOUCH, 'a b'],
  ['a thumb that only holds the device', 25, 1000, TOUCH, 'b'],
  ['a palm beside a finger that draws', 60, 1000, TOUCH, 'a'],
  ['a pen whose hand came down first', 0, 30, PEN, 'b'],
])('of two fingers at once, those are heard that mean it: %s', (_, way, ms, second, expected) => {
  const [a, b] = [ear('a', { width: 400, height: 400 }), ear('b', { x: 500 })]
  stage.addChild(a)
  stage.addChild(b)
  finger.press(a)
  // Divided by the zoom, the way is in pixels of the window, whatever size the stage is drawn at.
  finger.move({ x: 200 + way / stage.zoom, y: 200 })
  clock.advance(ms)
  finger.press(b, second)
  // The second finger leaves first. Two thumbs still have to give 'a b', so the first one's click
  // must not wait for its own release.
  finger.release(b, second)
  finger.release(a)
  expect(take()).toBe(expected)
})

test('the pointer comes over a node and leaves it once, whatever it does on its children', () => {
  const [left, right] = [node({ name: 'left' }), node({ x: 100, name: 'right' })]
  const box = stage.addChild(node({ width: 200, name: 'box' }, left, right))
  for (const one of [left, right, box]) hear(one, 'over', 'out')
  const mouse = { pointerType: 'mouse' }
  finger.move(left, mouse)
  finger.move(right, mouse)
  // The box hears nothing when the pointer goes from one child to the other, since it stays within
  // the box.
  expect(take()).toBe('left:over box:over left:out right:over')
  finger.move({ x: 900, y: 500 }, mouse)
  expect(take()).toBe('right:out box:out')
  finger.tap(left)
  // A finger is over nothing once it is lifted, so a tap brings both the coming and the leaving.
  expect(take()).toBe('left:over box:over left:out box:out')
})

test('a press that the system cancels leaves nothing pressed, and the next tap works', () => {
  const button = stage.addChild(node({ name: 'button' }))
  hear(button, 'press', 'cancel', 'out', 'click')
  // The stage listens too, so that a cancel that passed for a release or a click would show up in
  // the log.
  hear(stage, 'release', 'click')
  finger.press(button)
  finger.cancel()
  expect(take()).toBe('button:press button:cancel button:out')
  finger.tap(button)
  expect(take()).toBe('button:press stage:release button:click stage:click button:out')
})

test('the stage hears of presses on deaf nodes, and when the pointer leaves the window', () => {
  const button = stage.addChild(ear('button', { mouseEnabled: false }))
  hear(stage, 'press', 'release', 'click', 'leave')
  finger.tap(button)
  expect(take()).toBe('stage:press stage:release')
  finger.press({ x: 500, y: 500 })
  finger.move({ x: -5, y: 500 })
  finger.move({ x: -9, y: 500 })
  // The second move is still outside the window and must not be told again.
  expect(take()).toBe('stage:press stage:leave')
})

test('what passes over a deaf button still reaches the page; a page learns where a drag ends', () => {
  const page = stage.addChild(node({ width: 500, name: 'page' }, ear('button', { x: 200, mouseEnabled: false })))
  hear(page, 'move', 'release')
  // With a single step there is exactly one move, and both it and the release fall on the deaf
  // button at 200 to 300.
  finger.swipe({ x: 50, y: 50 }, { x: 250, y: 50 }, 1)
  expect(take()).toBe('page:move page:release')
})

test('what scrolls is grabbed by every press in it, also on a deaf button or one that keeps its taps', () => {
  const [deaf, own] = [ear('deaf', { mouseEnabled: false }), node({ x: 100 })]
  // A stopped press doesn't reach the panel, so the panel can't rely on it and listens to 'grab'
  // instead.
  own.on('press', own, (at: Pointing) => at.stop())
  const panel = stage.addChild(node({ width: 200 }, deaf, own))
  let [grabs, moves, ends] = [0, 0, 0]
  panel.on('grab', panel, () => grabs++)
  // The finger ends at 900, far outside the panel, so moves and ends are counted at the pointer.
  // Two swipes of two steps give 2 grabs, 4 moves and 2 ends.
  stage.pointer.on('move', panel, () => moves++)
  stage.pointer.on('up', panel, () => ends++)
  for (const child of [deaf, own]) finger.swipe(child, { x: 900, y: 900 }, 2)
  expect([grabs, moves, ends]).toEqual([2, 4, 2])
})

test('a node follows the pointer as it was taken or with its centre, and its listeners may be bound again', () => {
  const card = node({ x: 10, scaleX: 0.5 })
  // The parent doubles x, so stage x 130 is (130 - 100) / 2 = 15 in its space. The card at 10 is
  // thus held with an offset of -5, and a finger at 230 puts it at 65 - 5 = 60.
  stage.addChild(node({ x: 100, scaleX: 2 }, card))
  const bind = (type: string) => {
    card.offAll(type)
    card.on(type, card, () => log.push(type))
  }
  const types = ['press', 'release', 'click', 'dragstart', 'dragmove']
  types.forEach(bind)
  card.on('press', stage, () => stage.pointer.startDrag(card))
  finger.press({ x: 130, y: 50 })
  expect(card.x).toBe(10)
  finger.move({ x: 230, y: 60 })
  expect([card.x, card.y].map(Math.round)).toEqual([60, 10])
  // Binding anew in the middle of a drag must not bring a second 'dragstart': that it has begun is
  // kept with the drag, not with the listeners.
  types.forEach(bind)
  finger.move({ x: 330, y: 60 })
  finger.release({ x: 330, y: 60 })
  expect(Math.round(card.x)).toBe(110)
  expect(take()).toBe('press dragstart dragmove dragmove release click')
  // The release ended the drag, so this move leaves the card where it is.
  finger.move({ x: 0, y: 0 })
  expect(Math.round(card.x)).toBe(110)
  stage.pointer.startDrag(card, { center: true })
  finger.press({ x: 300, y: 200 })
  finger.move({ x: 400, y: 300 })
  const middle = card.toStage(50, 50)
  expect([middle.x, middle.y].map(Math.round)).toEqual([400, 300])
})

/**
 * The card's x may go from 100 to 650, and its y only be 0.
 */
const limits = { x: 100, y: 0, width: 550, height: 0 }
test.each([
  ['within its area', { area: limits }, [650, 0], [650, 0], [650, 0]],
  ['beyond it by its elastic margin, and back', { area: limits, elastic: 30 }, [680, 30], [650, 0], [650, 0]],
  ['on for a while when it is flung', { inertia: true }, [900, 100], [1144, 130], [1300, 150]],
])('a dragged node goes %s', (_, options, held, soon, rest) => {
  const card = stage.addChild(node({ x: 100 }))
  const place = () => [card.x, card.y].map(Math.round)
  let ended = 0
  card.on('dragend', card, () => ended++)
  finger.press(card)
  stage.pointer.startDrag(card, options)
  // The card is held by its middle, so the last finger point (950, 150) puts it at (900, 100)
  // before limits. With an elastic margin of 30 it stops at (680, 30).
  for (let i = 1; i <= 4; i++) {
    clock.advance(100)
    finger.move({ x: 150 + 200 * i, y: 50 + 25 * i })
  }
  expect(place()).toEqual(held)
  finger.release({ x: 950, y: 150 })
  // The flung card did 200 pixels in the last 100 ms, 2 per ms, and slowing down over 400 ms takes
  // it 400 further, to 1300. After 150 ms the easing has covered 1 - 0.625² = 0.61 of that: 1144.
  // The elastic one needs just 100 ms to be back.
  clock.advance(150)
  expect(place()).toEqual(soon)
  clock.advance(1000)
  expect(place()).toEqual(rest)
  // The glide and the way back are two steps, but the drag ends once, after both.
  expect(ended).toBe(1)
  // The system takes the finger away: it goes back to where it was.
  finger.press(card)
  stage.pointer.startDrag(card, options)
  // It has to be moved away first, or going back would prove nothing.
  finger.move({ x: 150, y: 50 })
  finger.cancel()
  clock.advance(1000)
  expect(place()).toEqual(rest)
})

test('a mouse gets the cursor of what it is over, a finger none', () => {
  // The child covers the button and has no cursor of its own, so the pointer must get that of its
  // parent.
  const button = stage.addChild(node({ cursor: 'pointer', mouseThrough: false }, node({ mouseThrough: false })))
  const mouse = { pointerType: 'mouse' }
  const cursor = () => stage.surface.style.cursor
  finger.tap(button)
  stage.pointer.setCursor('text')
  expect(cursor()).not.toBe('text')
  finger.move(button, mouse)
  expect(cursor()).toBe('pointer')
  finger.move({ x: 900, y: 500 }, mouse)
  expect(cursor()).toBe('text')
  stage.pointer.setCursor('art/hand.png')
  expect(cursor()).toContain('art/hand.png')
  stage.pointer.setCursor('auto')
  expect(cursor()).toBe('auto')
})

test('the wheel turns for the node under the pointer and its parents', () => {
  const panel = stage.addChild(node({}, node({ mouseThrough: false })))
  const steps: number[] = []
  panel.on('wheel', panel, (at) => steps.push((at.native as WheelEvent).deltaY))
  const { x, y } = stage.windowPoint(50, 50)
  // Without `cancelable` the event couldn't be prevented, and the last check would fail.
  const turn = new WheelEvent('wheel', { clientX: x, clientY: y, deltaY: 100, bubbles: true, cancelable: true })
  stage.canvas.dispatchEvent(turn)
  expect(steps).toEqual([100])
  expect(turn.defaultPrevented).toBe(true)
})

test('points are right in a window that stands upright', () => {
  const host = document.body
  host.style.cssText = 'width:300px;height:600px'
  stage.fill()
  try {
    const button = stage.addChild(ear('button', { x: 1700, y: 40 }))
    // The stage's right end is the window's lower end, and its top the right side.
    const at = { clientX: 300 - 90 * stage.zoom, clientY: 1750 * stage.zoom, pointerId: 1, bubbles: true }
    // This window point is worked out by hand, so it also tests the conversion that `finger`
    // relies on for the tap after it. Client points count from the window's corner, hence the
    // host's own place is added.
    const { left, top } = host.getBoundingClientRect()
    for (const type of ['pointerdown', 'pointerup'])
      stage.canvas.dispatchEvent(
        new PointerEvent(type, { ...at, clientX: left + at.clientX, clientY: top + at.clientY }),
      )
    finger.tap(button)
    expect(take()).toBe('button button')
  } finally {
    // Done even if a check fails, as the later tests share this stage and need its former shape.
    host.style.cssText = ''
    stage.fill()
  }
})

test('a point is told to lie on a node by its touch areas or rectangle, turned, scaled or hidden', () => {
  const cell = stage.addChild(node({ x: 200, y: 200, rotation: 45, scaleX: 2, visible: false }))
  // In the cell's own space these are about (3.5, 7), (92, 0) and (3.5, -7), so only the last lies
  // outside its 100 × 100. Without undoing the scale, the second would be at 184 and miss.
  expect([cell.isHit(200, 210), cell.isHit(330, 330), cell.isHit(210, 200)]).toEqual([true, true, false])
  cell.touchAreas = [{ x: -10, y: -10, width: 5, height: 5 }]
  const inside = cell.toStage(-8, -8)
  // Touch areas replace the rectangle: a point outside it now counts, and one within it no longer
  // does.
  expect([cell.isHit(inside.x, inside.y), cell.isHit(200, 210)]).toEqual([true, false])
})

test.each<[string, x: number, y: number, heard: string]>([
  ['beside it', 105, 50, 'small page'],
  ['askew', 103, 67, 'small page'],
  ['too far away', 80, 50, 'page'],
  ['on its neighbour', 95, 95, 'other page'],
])('a small button takes taps that nothing else took: %s', (_, x, y, heard) => {
  const small = ear('small', { x: 110, y: 40, width: 20, height: 20 })
  // The board takes taps but doesn't listen, so one that finds no button goes up to the page. The
  // small button spans 110 to 130 by 40 to 60: the first two points are 5 and about 10 pixels from
  // it, the third 30.
  const board = node({ width: 900, mouseThrough: false }, ear('other', { y: 80 }), small)
  stage.addChild(ear('page', { coversTaps: true, width: 900 }, board))
  finger.tap({ x, y })
  expect(take()).toBe(heard)
})

test.each<[string, Partial<Node>]>([
  ['a window', { coversTaps: true }],
  ['a sheet within the page', { width: 1920, height: 1080 }],
])('whoever drums neither closes %s at once, nor taps what lies beneath it', (_, kind) => {
  const button = ear('button', { x: 100 })
  const page = stage.addChild(node({ coversTaps: true }, button))
  // The window is only 100 wide, so at the button's middle, x 150, it is its child that makes it
  // cover the tap.
  const cover = page.addChild(ear('cover', { ...kind, visible: false }, node({ x: 100 })))
  button.on('click', button, () => (cover.visible = true))
  cover.on('click', cover, () => (cover.visible = false))
  let grabs = 0
  cover.on('grab', cover, () => grabs++)
  clock.advance(1000)
  // The second tap comes 300 ms after the first and falls on a cover seen for less than 800 ms, so
  // it isn't meant and the cover stays open. It is still grabbed.
  finger.drum(button)
  // A swipe there would scroll it.
  expect([take(), grabs]).toEqual(['button', 1])
  // The first tap starts afresh and closes the cover. The other four come within 1200 ms, with no
  // pause of 1000 between them, so the button beneath must not hear them.
  finger.drum(button, 5)
  expect(take()).toBe('cover')
})
