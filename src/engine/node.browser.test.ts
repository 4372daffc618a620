/*
 * Checks how nodes are laid out, ordered, converted to stage coordinates, run and destroyed, by
 * reading their state instead of pixels. Many tests build loose trees, since sizes, pins and draw
 * order work without the stage; behaviours run only on it. Time passes by `clock.advance`, so
 * updates and tweens come in a known order without waiting. The stage and the clock are shared, so
 * timers are compared with a count taken at the start of a test.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { Component } from './component'
import { Node } from './node'
import { stage } from './stage'
import { tween } from './tween'

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
})
afterEach(() => stage.removeChildren(true))

/**
 * Props are set before the children join, and the node has no parent yet, so pins first take
 * effect when it is added to one.
 */
const node = (props: Partial<Node>, ...children: Node[]) => {
  const made = Object.assign(new Node(), props)
  for (const child of children) made.addChild(child)
  return made
}

test('the stage keeps its width, and its height follows the window', () => {
  expect(stage.width).toBe(1920)
  // The height given to `open` doesn't decide: a window of 1280 by 720 would give 1920 × 720 /
  // 1280 = 1080.
  expect(stage.height).toBeCloseTo((1920 * innerHeight) / innerWidth, 0)
})

const parent = { width: 400, height: 200 }
// Expected values are for a parent 400 wide. At scale 0.5 a width of 100 is drawn 50 wide, so
// centerX 20 gives 200 + 20 − 25 = 195. At scale 2, a width of 200 fills the 400. Mirrored, the
// node reaches left from its x, which is therefore 10 + 100 = 110.
test.each<[string, Partial<Node>, { x: number; width?: number }]>([
  ['to the left edge', { left: 10, width: 100 }, { x: 10 }],
  ['to the left edge, whatever its anchor', { left: 10, width: 100, anchorX: 0.5 }, { x: 60 }],
  ['to the right edge', { right: 10, width: 100 }, { x: 290 }],
  ['to both edges', { left: 10, right: 30, width: 5 }, { x: 10, width: 360 }],
  ['to both edges at scale 2', { scaleX: 2, left: 0, right: 0 }, { x: 0, width: 200 }],
  ['to the corner, with its origin there', { anchorX: 0.5, left: 0, right: 0 }, { x: 200, width: 400 }],
  ['to the middle as drawn', { centerX: 20, width: 100, scaleX: 0.5 }, { x: 195 }],
  ['to the left edge, mirrored', { left: 10, width: 100, scaleX: -1 }, { x: 110 }],
  ['beyond the edge', { left: -50, width: 100 }, { x: -50 }],
])('a pin keeps it %s', (_, props, { x, width }) => {
  const child = node(props)
  node(parent, child)
  expect(child.x).toBeCloseTo(x)
  if (width !== undefined) expect(child.width).toBeCloseTo(width)
  // While a pin holds, a written x has no effect.
  child.x = 999
  expect(child.x).toBeCloseTo(x)
})

test('pins follow sizes that are known late, can be dropped and set again', () => {
  const child = node({ right: 0, width: 100 })
  const box = node({ width: 400, height: 100 }, child)
  box.width = 600
  expect(child.x).toBe(500)
  child.width = 200
  expect(child.x).toBe(400)
  child.right = undefined
  child.x = 7
  expect(child.x).toBe(7)
  // The pin must act at once, though no size changes now: 600 − 200 = 400.
  child.right = 0
  expect(child.x).toBe(400)
})

test('a box without a size has the extent of its visible children, and is centred by it', () => {
  const late = node({ x: 50, width: 10, height: 10 })
  const box = node({ centerX: 0, anchorX: 0.5 }, late, node({ x: 500, width: 10, height: 10, visible: false }))
  node({ width: 1000, height: 100 }, box)
  expect(box.width).toBe(60)
  late.width = 150
  expect(box.width).toBe(200)
  // The box is 200 wide about the middle of 1000, so its left edge lies at 500 − 100 = 400; the
  // hidden child at 500 adds nothing.
  expect(box.toStage(0, 0).x).toBe(400)
  // A child that its parent places on one axis still counts on the other.
  expect(node({}, node({ x: 20, centerY: 0, width: 30, height: 10 })).width).toBe(50)
})

test('siblings are drawn by zOrder, equal ones in child order', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((name) => node({ name }))
  const box = node({}, a, b, c)
  const drawn = () => box.drawn.map((n) => n.name).join('')
  // Compared with `drawn` because the order is kept twice: in the node's sorted list and in the
  // renderer's own children, which `sortViews` must bring in line.
  const views = () => box.view.children.map((v) => [a, b, c].find((n) => n.view === v)?.name).join('')
  a.zOrder = 1
  expect([drawn(), views()]).toEqual(['bca', 'bca'])
  c.zOrder = -1
  expect([drawn(), views()]).toEqual(['cba', 'cba'])
  a.zOrder = c.zOrder = 0
  expect([drawn(), views()]).toEqual(['abc', 'abc'])
  box.replaceChild(b, node({ name: 'd' }))
  expect(box.children.map((n) => n.name).join('')).toBe('adc')
})

test('points convert through scaled, turned and mirrored parents before any draw', () => {
  const child = node({ x: 10, y: 20, rotation: 90, scaleX: -2 })
  stage.addChild(node({ x: 100, y: 100, scaleX: 3, scaleY: 3 }, child))
  const point = child.toStage(5, 7)
  // Scaling turns (5, 7) into (−10, 7), the quarter turn into (−7, −10), and the child's place
  // into (3, 10), which the parent triples and shifts by 100.
  expect(point.x).toBeCloseTo(100 + 3 * (10 - 7))
  expect(point.y).toBeCloseTo(100 + 3 * (20 - 10))
  const back = child.fromStage(point.x, point.y)
  expect([back.x, back.y].map(Math.round)).toEqual([5, 7])
})

test('behaviours wake inside addChild, children before parents, sleep off the stage and end with their node', () => {
  const log: string[] = []
  class Noted extends Component {
    constructor(readonly id: string) {
      super()
    }
    protected override awake = () => void log.push(`awake ${this.id}`)
    protected override enable = () => void log.push(`enable ${this.id}`)
    protected override disable = () => void log.push(`disable ${this.id}`)
    protected override update = () => void log.push(`update ${this.id}`)
    protected override release = () => void log.push(`release ${this.id}`)
  }
  // Hidden on purpose: visibility doesn't stop behaviours, only `active` and leaving the stage do.
  const child = node({ visible: false })
  const box = node({}, child)
  box.addComponent(new Noted('box'))
  child.addComponent(new Noted('child'))
  // Empties the log as it reads it, so each check sees only what came since the last one.
  const take = () => log.splice(0)
  stage.addChild(box)
  expect(take()).toEqual(['awake child', 'enable child', 'awake box', 'enable box'])
  clock.advance(1000 / 30)
  expect(take()).toEqual(['update child', 'update box'])
  box.removeSelf()
  clock.advance(100)
  expect(take()).toEqual(['disable child', 'disable box'])
  // Coming back enables again but doesn't awake again.
  stage.addChild(box)
  box.active = false
  expect(take()).toEqual(['enable child', 'enable box', 'disable child', 'disable box'])
  // Both were disabled already by `active`, so only the release is left, children first.
  box.destroy()
  expect(take()).toEqual(['release child', 'release box'])
})

test('a listener that throws while its node leaves keeps nothing alive', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  const fail = () => {
    throw new Error('expected in this test')
  }
  class Failing extends Component {
    protected override update = () => {}
    protected override disable = fail
  }
  const timers = clock.count
  const child = node({}).on('undisplay', stage, fail)
  const box = node({ width: 10 }, child)
  // Listens only once the tree stands, so the one resize it hears is the loss of the box's width.
  const around = stage.addChild(node({}, box)).on('resize', stage, fail)
  box.addComponent(new Failing())
  clock.loop(10, box, () => {})
  box.destroy()
  expect([box.destroyed, child.destroyed, around.numChildren, clock.count]).toEqual([true, true, 0, timers])
  // One each for the child's undisplay, the behaviour's disable and the resize of the node around;
  // none of them may stop the rest of `destroy`.
  expect(error).toHaveBeenCalledTimes(3)
  error.mockRestore()
})

test('a tween takes over from older ones when it starts, and calls back on its target', () => {
  const target = node({ x: 0 })
  const ended: unknown[] = []
  tween(target, { x: 100 }, 1000)
  tween(target, { x: 0 }, 100, {
    delay: 500,
    done(this: unknown) {
      ended.push(this)
    },
  })
  clock.advance(450)
  // The younger tween is still in its delay, so the older one runs on: 100 × 450 / 1000 = 45.
  expect(target.x).toBeCloseTo(45)
  clock.advance(550)
  // After 1000 ms the older tween would have reached 100; 0 shows that it was stopped when the
  // younger began.
  expect([target.x, ended]).toEqual([0, [target]])
})

test('destroy leaves nothing behind, and writing to the dead harms nobody', () => {
  const timers = clock.count
  const child = node({})
  const box = stage.addChild(node({ mask: node({}) }, child))
  clock.loop(10, child, () => {})
  tween(child, { x: 100 }, 1000)
  box.destroy()
  expect(clock.count).toBe(timers)
  expect(child.destroyed).toBe(true)
  // From here on each call must be harmless on a destroyed node: no error, no new timer and no
  // listener.
  child.x = 5
  child.alpha = 0
  child.mask = node({})
  child.addChild(node({}))
  child.removeSelf()
  child.on('click', child, () => {})
  tween(child, { x: 100 }, 1000)
  clock.once(10, child, () => {})
  child.destroy()
  expect(clock.count).toBe(timers)
  expect(child.listenerCount).toBe(0)
})
