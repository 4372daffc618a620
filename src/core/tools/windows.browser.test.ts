/*
 * Checks window helpers on a real stage in a browser. The clock is stopped before each test, so
 * slides move just as far as a test advances it, and each test starts with a hidden window of 200
 * by 100.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { Node } from '../../engine/node'
import { Rect } from '../../engine/nodes/shapes'
import { stage } from '../../engine/stage'
import { openTestStage } from '../../engine/testing'
import { CUtils } from './CUtils'

let wnd: Node
beforeEach(async () => {
  clock.stop()
  await openTestStage()
  wnd = new Node()
  wnd.size(200, 100)
  wnd.visible = false
  stage.addChild(wnd)
})
afterEach(() => stage.close())

// The slide starts after 33 ms and covers 2 px a ms: on a stage 720 high, 800 px take 400 ms.
// `stands` returns its `this`, which proves that it's called on the page.
test('a window slides in from above the stage, and says when it stands', () => {
  const page = {
    name: 'page',
    stands: vi.fn(function (this: unknown) {
      return this
    }),
  }
  CUtils.tweenWnd(wnd, 80, page, 'stands')
  expect([wnd.y, wnd.visible]).toEqual([-stage.height, false])
  clock.advance(100)
  expect(wnd.visible).toBe(true)
  expect(wnd.y).toBeGreaterThan(-stage.height)
  expect(page.stands).not.toHaveBeenCalled()
  clock.advance(1000)
  expect(wnd.y).toBe(80)
  expect(page.stands.mock.results).toEqual([{ type: 'return', value: page }])
})

// The window is gone before its first frame is due.
test('a window that closes at once is left alone', () => {
  CUtils.tweenWnd(wnd, 80)
  wnd.destroy()
  expect(() => clock.advance(1000)).not.toThrow()
})

// Half the size, doubled by the scale, is added to the position: 30 + 200 and 40 + 100.
test('the middle of a node on the stage', () => {
  wnd.pos(30, 40)
  wnd.scale(2, 2)
  expect(CUtils.getGlobalPoint(wnd)).toEqual({ x: 230, y: 140 })
  expect(CUtils.getGlobalPoint(undefined)).toBeUndefined()
})

test('a picture to share; nothing if there is none', async () => {
  wnd.addChild(Object.assign(new Rect(), { width: 200, height: 100, fillColor: '#ff0000' }))
  const shot = (node: Node) => new Promise<string>((resolve) => CUtils.getBase64Png(node, 0.9, resolve))
  const picture = new Image()
  picture.src = await shot(wnd)
  await picture.decode()
  expect([picture.src.slice(0, 22), picture.width, picture.height]).toEqual(['data:image/png;base64,', 200, 100])
  // Something that is no node can't be drawn, and the callback still gets an answer.
  expect(await shot({} as Node)).toBe('')
})
