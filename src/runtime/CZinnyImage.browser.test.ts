/*
 * Checks `CZinnyImage` with real pictures on a test stage, where each request hangs until the test
 * answers it. So the tests choose the order in which pictures arrive, and compare what is drawn
 * with what the engine still holds. After each test the stage is emptied, and neither the engine
 * nor the texture store may hold anything.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { loader } from '../engine/loader/loader'
import { textures } from '../engine/loader/textures'
import { stage } from '../engine/stage'
import { openTestStage, paint, pixel } from '../engine/testing'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { settle, start } from '../terrok/testing/start'
import { CZinnyImage } from './CZinnyImage'

/** Loads real pictures; `loaded` lists those that the framework holds. */
class PictureEngine extends FakeEngine {
  override loadImage = async (path: string) => {
    // A load without a result becomes a rejection, which is how the image learns that its picture
    // failed.
    if (!(await loader.load(path))) throw new Error(path)
    this.loaded.push(path)
    return path
  }
  override unloadImageSyn = (path: string) => {
    this.loaded.splice(this.loaded.indexOf(path), 1)
    loader.release(path)
  }
}

const engine = new PictureEngine()
const answers = new Map<string, (response: Response) => void>()

beforeAll(async () => {
  await openTestStage()
  await start({ engine })
  // The clouds between pages stay for good.
  engine.loaded.length = 0
})
beforeEach(() => {
  // Keeps the response open under its path; `answer` settles it later.
  vi.spyOn(window, 'fetch').mockImplementation((path) => new Promise((done) => answers.set(String(path), done)))
})
afterEach(() => {
  stage.removeChildren(true)
  vi.restoreAllMocks()
  expect([engine.loaded, textures.count]).toEqual([[], 0])
})

/** Answers the request for a picture; without a colour there is none. */
async function answer(path: string, color?: string) {
  await expect.poll(() => answers.has(path)).toBe(true)
  // Asked for before the response is given, so that the wait covers the load under way.
  const arrival = loader.load(path)
  const file = color ? await paint(20, 10, [color, 0, 0, 20, 10]).convertToBlob() : ''
  answers.get(path)!(new Response(file, { status: color ? 200 : 404 }))
  answers.delete(path)
  await arrival
  await settle()
}

test('only the latest skin shows, and each picture is given back once', async () => {
  const image = stage.addChild(new CZinnyImage())
  image.skin = 'a.png'
  image.skin = 'b.png'
  expect(image.skin).toBe('b.png')
  await answer('b.png', '#0000ff')
  // The older request arrives last. Its change number is no longer the image's own, so its picture
  // is disposed of and the blue one stays.
  await answer('a.png', '#ff0000')
  expect([image.width, pixel(5, 5), engine.loaded]).toEqual([20, '#0000ff', ['b.png']])
  // There and back before anything arrives: both requests are for the same picture.
  image.skin = 'c.png'
  // A new skin gives the old picture back at once, without waiting for its own to arrive.
  expect([pixel(5, 5), engine.loaded]).toEqual(['', []])
  image.skin = 'd.png'
  image.skin = 'c.png'
  await answer('c.png', '#00ff00')
  await answer('d.png', '#ff0000')
  // The path alone can't tell the first request for `c.png` from the second; the change number
  // can, so one hold remains and not two.
  expect([pixel(5, 5), engine.loaded]).toEqual(['#00ff00', ['c.png']])
  image.skin = 'e.png'
  // No skin means change number 0, which no request has, as they count from 1. The late picture is
  // therefore given back.
  image.skin = ''
  await answer('e.png', '#ff0000')
  expect([image.skin, pixel(5, 5), engine.loaded]).toEqual(['', '', []])
  image.skin = 'f.png'
  image.destroy()
  await answer('f.png', '#ff0000')
})

test('a picture that fails leaves the image empty, and can be tried again; a late failure changes nothing', async () => {
  const image = stage.addChild(new CZinnyImage())
  image.skin = 'lost.png'
  image.skin = 'a.png'
  await answer('lost.png')
  // The failure belongs to an earlier change, so it must not empty the skin chosen since.
  expect(image.skin).toBe('a.png')
  await answer('a.png')
  // The failed skin is cleared, so setting the same path again starts a new load.
  expect(image.skin).toBe('')
  image.skin = 'a.png'
  await answer('a.png', '#ff0000')
  expect(pixel(5, 5)).toBe('#ff0000')
})

test('a picture in memory shows at once, and stays until its last image goes', async () => {
  const [first, second] = [stage.addChild(new CZinnyImage()), stage.addChild(new CZinnyImage())]
  first.skin = 'a.png'
  await answer('a.png', '#ff0000')
  let arrivals = 0
  second.on('loaded', second, () => arrivals++)
  second.skin = 'a.png'
  // Checked before anything is awaited: the width comes from the texture already in memory.
  expect(second.width).toBe(20)
  first.destroy()
  await settle()
  // The second image has its own hold, so the file outlives the first; it also hears of its
  // picture just once.
  expect([pixel(5, 5), arrivals, engine.loaded]).toEqual(['#ff0000', 1, ['a.png']])
})
