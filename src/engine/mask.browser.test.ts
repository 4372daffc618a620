/*
 * Checks by pixel colour and by the number of render passes that masked nodes are cut out
 * correctly and are drawn anew only when needed. The tests build small scenes on one shared stage,
 * change them and read single pixels back. The stage is emptied after each test, so no scene may
 * rely on an earlier one. Many reads follow a change with no `stage.draw` between, so a kept
 * picture that is out of date shows as a wrong colour.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from './node'
import { Image } from './nodes/image'
import { Label } from './nodes/label'
import { Panel } from './nodes/panel'
import { Circle, Drawing } from './nodes/shapes'
import { stage } from './stage'
import { openTestStage, painted, passesOf, pixel } from './testing'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

/**
 * PINK is red at alpha 0.5 × 0.5 = 0.25 over white: green and blue keep about three quarters of
 * 255, which is c0.
 */
const [RED, GRAY, PINK, GROUND] = ['#ff0000', '#4c4c4c', '#ffc0c0', '#ffffff']
const square = (color: string) => painted(100, 100, [color, 0, 0, 100, 100])
const circle = () => Object.assign(new Circle(), { x: 50, y: 50, radius: 50, fillColor: '#000000' })
/**
 * Sets the props before the node joins its parent, so its mask and alpha are in place when it
 * comes on the stage.
 */
const add = <T extends Node>(parent: Node, node: T, props: Partial<T>) => parent.addChild(Object.assign(node, props))

/** The middle and a corner of a square that begins there. */
const seen = (x: number, y: number) => [pixel(x + 50, y + 50), pixel(x + 5, y + 5)]

test.each<[string, own: Partial<Image>, onBox: Partial<Node>, onPage: Partial<Node>, color: string]>([
  ['grey', { gray: true }, {}, {}, GRAY],
  ['in a grey box', {}, { gray: true }, {}, GRAY],
  [
    'grey in a glowing box on a disabled page',
    { gray: true },
    { glow: { color: RED, blur: 4 } },
    { disabled: true },
    GRAY,
  ],
  ['in a masked box on a grey page', {}, { mask: circle() }, { gray: true, ownGroup: true }, GRAY],
  ['half transparent in a half transparent box', { alpha: 0.5 }, { alpha: 0.5 }, {}, PINK],
])('a cut-out %s', (_, own, onBox, onPage, color) => {
  add(stage, new Image(), { source: square(GROUND), width: 900, height: 400 })
  const page = add(stage, new Node(), { x: 200, y: 100, ...onPage })
  const box = add(page, new Node(), { x: 100, ...onBox })
  add(box, new Image(), { source: square(RED), mask: circle(), ...own })
  expect(seen(300, 100)).toEqual([color, GROUND])
  // Moves the square from 200 + 100 = 300 to 200 + 400 = 600; the ground is 900 wide and lies
  // under both places.
  box.x = 400
  expect(seen(600, 100)).toEqual([color, GROUND])
  page.visible = false
  expect(seen(600, 100)).toEqual([GROUND, GROUND])
  page.visible = true
  expect(seen(600, 100)).toEqual([color, GROUND])
})

test.each([0, 0.2])('a cut-out panel that was drawn when its alpha was %d is whole later', (alpha) => {
  add(stage, new Image(), { source: square(GROUND), width: 900, height: 400 })
  const panel = add(stage, new Panel(), { width: 100, height: 100, mask: circle(), alpha })
  const picture = add(panel, new Image(), { source: square(RED), x: 1 })
  // Draws at the low alpha first: were that alpha kept in the cut-out picture, the square would
  // still be pale or missing at alpha 1.
  stage.draw()
  panel.alpha = 1
  expect(seen(0, 0)).toEqual([RED, GROUND])
  picture.alpha = 0.5
  panel.alpha = 0.5
  expect(seen(0, 0)).toEqual([PINK, GROUND])
})

test('what moves under a mask is drawn in one pass before the frame', () => {
  add(stage, new Image(), { source: square(GROUND), width: 900, height: 400 })
  const box = add(stage, new Node(), { x: 100, mask: circle() })
  // The square covers 50 to 150 on the stage and the circle 100 to 200, so 145 is red and 155
  // isn't.
  const figure = add(box, new Image(), { source: square(RED), x: -50 })
  expect([pixel(145, 50), pixel(155, 50)]).toEqual([RED, GROUND])
  const passes = []
  for (figure.x = 0; figure.x < 50; figure.x += 10) passes.push(passesOf(stage.draw))
  // The mask itself is drawn once more, and kept as long as something moves.
  expect(passes).toEqual([2, 2, 2, 2, 2])
  // The loop ended with x at 50, which no counted draw has shown; the square now begins at 150.
  expect([pixel(145, 50), pixel(155, 50), pixel(195, 5)]).toEqual([GROUND, RED, GROUND])
})

test('of several that move, one a frame is drawn anew, and none is left behind', () => {
  const figures = [0, 200].map((x) => {
    const box = add(stage, new Node(), { x, mask: circle() })
    return add(box, new Image(), { source: square(RED), x: -50 })
  })
  pixel(0, 0)
  for (const figure of figures) figure.x = 0
  // Each of the first two draws renews one figure's cut-out besides the frame; the third finds
  // nothing to do.
  expect([passesOf(stage.draw), passesOf(stage.draw), passesOf(stage.draw)]).toEqual([2, 2, 0])
  expect([pixel(75, 50), pixel(275, 50)]).toEqual([RED, RED])
})

test('what is new in a kept picture is seen at once, also if others have waited', () => {
  const boxes = [0, 200, 400].map((x) => add(stage, new Node(), { x, gray: true }))
  for (const box of boxes) add(box, new Image(), { source: square(RED), width: 50 })
  pixel(0, 0)
  // The new pictures lie from 50 to 150 in each box, half of it bare before, and all three must
  // show in the next read instead of one a frame.
  for (const box of boxes)
    add(box, new Node(), { x: 50, mask: circle() }).addChild(add(stage, new Image(), { source: square(RED) }))
  expect([100, 300, 500].map((x) => pixel(x, 50))).toEqual([GRAY, GRAY, GRAY])
})

test('a cut-out moves as one picture, and is drawn anew when something in it has changed', () => {
  const box = add(stage, new Node(), {})
  const mask = new Drawing().drawCircle(50, 50, 50, { fillColor: '#000000' })
  const picture = add(box, new Image(), { source: square(RED), mask })
  const label = add(picture, new Label(), { fontSize: 300, y: -120, color: '#0000ff' })
  expect(seen(0, 0)).toEqual([RED, ''])
  box.x = 100
  // Only the frame itself: the kept picture is moved, not drawn anew.
  expect(passesOf(stage.draw)).toBe(1)
  expect(seen(100, 0)).toEqual([RED, ''])
  label.text = '■■'
  expect(seen(100, 0)).toEqual(['#0000ff', ''])
  label.text = ''
  picture.source = square('#00ff00')
  expect(seen(100, 0)).toEqual(['#00ff00', ''])
  // An emptied drawing hides everything, unlike a mask whose picture hasn't come, which leaves its
  // owner uncut.
  mask.clear()
  expect(seen(100, 0)).toEqual(['', ''])
  mask.drawRect(0, 0, 20, 20, { fillColor: '#000000' })
  expect(seen(100, 0)).toEqual(['', '#00ff00'])
})

test('after a lost context everything is there again, however many pictures a frame has', async () => {
  const { gl } = stage.renderer
  // One picture for each texture unit, and the cut-out besides, are more than a single draw can
  // bind.
  const places = Array.from({ length: gl.getParameter(gl.MAX_TEXTURE_IMAGE_UNITS) }, (_, i) => 100 + i * 10)
  for (const x of places) add(stage, new Image(), { source: square(RED), x, width: 10 })
  add(stage, new Image(), { source: square(RED), mask: circle() })
  const shown = () => [...seen(0, 0), ...places.map((x) => pixel(x + 5, 50))]
  const whole = [RED, '', ...places.map(() => RED)]
  expect(shown()).toEqual(whole)
  const context = gl.getExtension('WEBGL_lose_context')!
  context.loseContext()
  // It can be restored only after the page was told.
  await expect.poll(() => [context.restoreContext(), gl.isContextLost()]).toEqual([undefined, false])
  expect(shown()).toEqual(whole)
})
