/*
 * Checks the scale, first row and width that `FillBox` takes from its room, and that it fits again
 * when the page changes its height.
 */
import { beforeAll, expect, onTestFinished, test } from 'vitest'
import { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { FillBox } from './FillBox'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

// On 1300 rows 800 are free, so 400 rows grow twofold. Needing 1280 columns limits that to 1920 /
// 1280 = 1.5; the 200 rows left over are halved, and 200 + 100 gives row 300.
test.each([
  // rows of the stage, columns that must be seen, and the box's scale, first row and width
  [900, undefined, 1, 200, 1920],
  [1300, undefined, 2, 200, 960],
  [1300, 1280, 1.5, 300, 1280],
  [700, 1280, 0.5, 200, 3840],
])('on %d rows, with %s columns', (height, columns, scale, top, width) => {
  stage.size(1920, height)
  onTestFinished(() => stage.fill())
  const page = stage.addChild(new Node())
  onTestFinished(() => page.destroy())
  page.size(1920, height)
  const box = page.addChild(new FillBox())
  box.room = { above: 200, below: 300, rows: 400, columns }
  expect([box.scaleX, box.y, box.width]).toEqual([scale, top, width])
  stage.size(1920, 900)
  // This page isn't pinned to the stage, so its height is set by hand.
  page.height = 900
  expect([box.scaleX, box.y]).toEqual([1, 200])
})
