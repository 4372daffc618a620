/*
 * Loads three one-point pictures through the shared `Imageutil` and the real `loader`, then lets
 * them go step by step, asking the loader after each step what it still holds. The steps build on
 * one another.
 */
import { expect, test, vi } from 'vitest'
import { loader } from '../../engine/loader/loader'
import { Imageutil } from './Imageutil'

/** A picture of one point, under an address of its own. */
const picture = (name: string) =>
  `data:image/png;name=${name};base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==`

const [a, b, c] = ['a', 'b', 'c'].map(picture)

test('a picture can go alone, with its group, or with all', async () => {
  const images = Imageutil.instance()
  const here = () => [a, b, c].map((url) => loader.has(url))
  for (const [group, url] of [
    ['cards', a],
    ['cards', b],
    ['share', c],
  ]) {
    const complete = vi.fn()
    await images.loadImgUrl(group, url, complete)
    expect(complete).toHaveBeenCalledOnce()
  }
  expect([...images.getAllUrlMap()]).toEqual([
    ['cards', [a, b]],
    ['share', [c]],
  ])
  Imageutil.clearTextureRes(a)
  // `a` was noted under `cards`, so `share` doesn't find it in its own list and returns before
  // anything is released.
  images.clearImgUrl('share', a)
  expect(here()).toEqual([true, true, true])
  images.clearImgUrl('cards', a)
  expect(here()).toEqual([false, true, true])
  images.clearAllImgs()
  expect([here(), images.getAllUrlMap().size]).toEqual([[false, false, false], 0])
})
