/*
 * Checks where `FitBox` and `CoverBox` end up as the stage changes its height. A fresh page,
 * pinned to the stage's edges, holds the box under test, so resizing the stage reaches the box
 * through its page.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest'
import { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { CoverBox } from './CoverBox'
import { FitBox } from './FitBox'
import type { Room } from './fit'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let page: Node
beforeEach(() => {
  page = Object.assign(new Node(), { left: 0, right: 0, top: 0, bottom: 0 })
  stage.addChild(page)
  onTestFinished(() => {
    page.destroy()
    stage.fill()
  })
})

const BETWEEN = { above: 200, below: 300, rows: 400 }
/**
 * This part measures 960 by 500, with its middle at 580, 300 in the box. On 1920 by 1000 it
 * doubles, and the box begins at 960 - 2 * 580 = -200 and 500 - 2 * 300 = -100.
 */
const PART = { left: 100, right: 1060, top: 50, bottom: 550 }

test.each<[what: string, rows: number, room: Room, expected: number[]]>([
  // its scale, where it begins, and its own size
  ['a strip between others', 900, BETWEEN, [1, 0, 200, 1920, 400]],
  ['on a high stage it is larger', 1300, BETWEEN, [2, 0, 200, 960, 400]],
  ['as long as its columns are seen', 1300, { ...BETWEEN, columns: 1280 }, [1.5, 0, 300, 1280, 400]],
  ['on a low stage it is smaller', 700, { ...BETWEEN, columns: 1280 }, [0.5, 0, 200, 3840, 400]],
  ['a whole page has more rows on a high stage', 1200, { rows: 800, columns: 1600 }, [1.2, 0, 0, 1600, 1000]],
  ['and more columns on a long one', 600, { rows: 800, columns: 1600 }, [0.75, 0, 0, 2560, 800]],
  ['a part, in the middle', 1000, { part: PART }, [2, -200, -100, 1200, 600]],
  ['no larger than it may be', 1000, { part: PART, most: 1 }, [1, 380, 200, 1200, 600]],
  ['beside what is at the left', 1000, { part: PART, left: 960 }, [1, 860, 200, 1200, 600]],
])('%s (%d rows)', (_, rows, room, expected) => {
  stage.size(1920, 900)
  const box = page.addChild(new FitBox())
  box.room = room
  // A box with a part keeps its own size, so the test has to give it one.
  if ('part' in room) box.size(1200, 600)
  // The window changes its shape while the page is open.
  stage.size(1920, rows)
  // Rounded to single precision on both sides, so that tiny differences in the fractions don't
  // count.
  expect([box.scaleX, box.x, box.y, box.width, box.height].map(Math.fround)).toEqual(expected.map(Math.fround))
})

test('a scene covers every stage, which shows its middle', () => {
  const scene = page.addChild(new CoverBox())
  // The larger ratio wins. On 768 rows the width decides: 1920 / 2048 = 0.9375 makes the scene
  // 1440 high, and half of the 672 rows too many lie above. On 1920 rows the height decides: 1920
  // / 1536 = 1.25.
  for (const [rows, scale, x, y] of [
    [768, 0.9375, 0, -336],
    [1920, 1.25, -320, 0],
  ]) {
    stage.size(1920, rows)
    expect([scene.scaleX, scene.x, scene.y]).toEqual([scale, x, y])
  }
})
