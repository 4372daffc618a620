/*
 * Checks that capturing a node gives a PNG at the node's own size and leaves the stage as it was.
 * Each PNG is decoded again and single pixels are compared. The stage has twice the window's
 * pixels each way, so a capture that took over the stage's scale would show a wrong size.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { capture } from './capture'
import { Node } from './node'
import { Image } from './nodes/image'
import { Circle } from './nodes/shapes'
import { stage } from './stage'
import { painted, pixel } from './testing'

// Stage pixels that are smaller than the window's, as on a small tablet.
beforeAll(() => stage.open({ width: innerWidth * 2, height: innerHeight * 2 }))
afterEach(() => stage.removeChildren(true))

async function colors(png: string, ...points: [number, number][]) {
  const bitmap = await createImageBitmap(await (await fetch(png)).blob())
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!
  context.drawImage(bitmap, 0, 0)
  const seen = points.map(([x, y]) => [...context.getImageData(x, y, 1, 1).data].join())
  return { size: [bitmap.width, bitmap.height], seen }
}

// The sheet is shrunk, mirrored, turned and anchored, yet its picture must be 750 by 3020 and
// upright. The plate fills the last 50 px of its lower right corner, so a picture cut short would
// miss it.
test('a capture shows a node at its own size, wherever it stands', async () => {
  const sheet = stage.addChild(
    Object.assign(new Node(), {
      x: 50,
      y: 60,
      width: 750,
      height: 3020,
      anchorX: 0.5,
      scaleX: 0.2,
      scaleY: -0.2,
      rotation: 90,
    }),
  )
  const plate = painted(40, 40, ['#ff0000', 0, 0, 40, 40])
  const last = sheet.addChild(Object.assign(new Image(), { source: plate, x: 700, y: 2970, width: 50, height: 50 }))
  last.mask = Object.assign(new Circle(), { x: 25, y: 25, radius: 25, fillColor: '#000000' })
  const cover = stage.addChild(
    Object.assign(new Image(), { source: painted(9, 9, ['#0000ff', 0, 0, 9, 9]), width: 40, height: 40 }),
  )
  const before = [pixel(10, 10), stage.toStage(0, 0), sheet.toStage(700, 2970)]
  // The first point is the centre of the round mask. The second is 23 px from it on both axes,
  // about 32 px away and so outside the radius of 25. The third is bare sheet, where the blue
  // cover must not show.
  const { size, seen } = await colors(await capture(sheet), [725, 2995], [702, 2972], [10, 10])
  expect([size, seen]).toEqual([
    [750, 3020],
    ['255,0,0,255', '0,0,0,0', '0,0,0,0'],
  ])
  // Place, pixels and the order of the stage's children must be the same as before.
  expect([pixel(10, 10), stage.toStage(0, 0), sheet.toStage(700, 2970)]).toEqual(before)
  expect(stage.view.children).toEqual([sheet.view, cover.view])
})

test('a picture that was drawn before is captured, and still follows its node', async () => {
  const image = stage.addChild(
    Object.assign(new Image(), { source: painted(40, 40, ['#ff0000', 0, 0, 40, 40]), x: 100, width: 80, height: 80 }),
  )
  expect(pixel(60, 10)).toBe('#ff0000')
  const { size, seen } = await colors(await capture(image), [1, 1], [78, 78])
  expect([size, seen]).toEqual([
    [80, 80],
    ['255,0,0,255', '255,0,0,255'],
  ])
  // Window pixels are half the stage's: at 200 the image covers 100 to 140, so 60 is empty and 110
  // is red.
  image.x = 200
  expect([pixel(60, 10), pixel(110, 10)]).toEqual(['', '#ff0000'])
  const { seen: again } = await colors(await capture(image), [1, 1])
  expect(again).toEqual(['255,0,0,255'])
  // A node that stands on no stage can be captured too.
  image.removeSelf()
  expect((await colors(await capture(image), [1, 1])).seen).toEqual(['255,0,0,255'])
})
