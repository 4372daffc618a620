/*
 * Checks how pictures and atlases are shared, against an engine that only notes paths, so that
 * `engine.loaded` shows after each step what is still held. A new engine and new maps stand before
 * each test, so no reference carries over. Atlases are mostly taken through `hold`, which goes the
 * way of an opening page, and pictures through `loadImage`. The last test uses neither: it feeds
 * two lists to the texture capture.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { marvoly } from '../config/marvoly'
import { getLogger } from '../log/logger'
import { FakeEngine } from '../testing/fake_engine'
import { settle } from '../testing/start'
import { PageResources } from './page_resources'
import { CCaptureTexture, megabytes } from './texture_capture'

let engine: FakeEngine
let resources: PageResources
beforeEach(() => {
  engine = new FakeEngine()
  // The fake engine puts `pics/` before these names, so `own.png` is asked for as `pics/own.png`.
  engine.atlases['a.atlas'] = ['own.png', 'shared.png']
  engine.atlases['b.atlas'] = ['shared.png']
  resources = new PageResources(engine)
})

/** Holds atlases as a page does. */
async function hold(...atlas: string[]) {
  const held: { dispose(): void }[] = []
  const owner = { addDisposeAfterPageRemove: (handle: { dispose(): void }) => void held.push(handle) }
  await Promise.all(resources.collectNeedList({ model: '', page: '', type: 0, atlas }, owner))
  return () => {
    for (const handle of held) handle.dispose()
  }
}

test('a picture stays loaded until its last user lets go, and letting go twice counts once', async () => {
  const [first, second] = await Promise.all([resources.loadImage('x.png'), resources.loadImage('x.png')])
  first.dispose()
  first.dispose()
  expect(engine.loaded).toEqual(['x.png'])
  second.dispose()
  expect([engine.loaded, resources.images.size]).toEqual([[], 0])
})

test('a picture in a loaded atlas is taken from there; one in two atlases goes with either', async () => {
  // Naming the atlas twice takes two references but starts one load; the release has to give back
  // both before it goes.
  const releaseA = await hold('a.atlas', 'a.atlas')
  const releaseB = await hold('b.atlas')
  await resources.loadImage('pics/own.png')
  await resources.loadImage('pics/shared.png')
  expect(engine.loaded).toEqual(['a.atlas', 'b.atlas'])
  // `b.atlas` was indexed last, so it held the shared picture. Its release deletes that entry
  // although `a.atlas` has the picture too, and the next request loads it as a single file.
  releaseB()
  await resources.loadImage('pics/own.png')
  await resources.loadImage('pics/shared.png')
  expect(engine.loaded).toEqual(['a.atlas', 'pics/shared.png'])
  releaseA()
  expect(engine.loaded).toEqual(['pics/shared.png'])
})

test.each([false, true])(
  'what is given up while it loads goes when it has arrived (wanted again: %s)',
  async (again) => {
    engine.slow.add('a.atlas')
    const first = resources.atlases.get('a.atlas')
    first.obj.load()
    first.dispose()
    // Not awaited here, because it can't resolve before `arrive`. It takes the same resource back
    // out of `leaving` and joins the pending load, so the atlas arrives once.
    const second = again ? hold('a.atlas') : undefined
    engine.arrive()
    const release = await second
    await settle()
    expect(engine.loaded).toEqual(again ? ['a.atlas'] : [])
    release?.()
    expect(engine.loaded).toEqual([])
  },
)

test('a failed load keeps nothing, and is tried again by the next who asks', async () => {
  engine.broken.add('x.png').add('a.atlas')
  await expect(resources.loadImage('x.png')).rejects.toThrow('x.png')
  expect(resources.images.size).toBe(0)
  // Somebody still holds the atlas that failed.
  const held = resources.atlases.get('a.atlas')
  // The atlas is known but idle, so each `hold` starts a load of its own instead of relying on the
  // earlier request.
  await expect(hold('a.atlas')).rejects.toThrow('a.atlas')
  engine.broken.clear()
  await hold('a.atlas')
  expect(engine.loaded).toEqual(['a.atlas'])
  held.dispose()
})

test('an atlas that goes while its pictures are shown names them', async () => {
  const warn = vi.spyOn(getLogger(), 'warn').mockImplementation(() => {})
  // Has to be set before pictures are taken, since users are counted per picture only while it is
  // on.
  marvoly.IS_CHECK_PAGE_TEXUTRE_LEAK = true
  const release = await hold('a.atlas')
  const shown = await Promise.all(['own', 'own', 'shared'].map((name) => resources.loadImage(`pics/${name}.png`)))
  shown[2].dispose()
  release()
  marvoly.IS_CHECK_PAGE_TEXUTRE_LEAK = false
  expect(warn.mock.calls.flat()).toEqual([
    '图集a.atlas还被占用[2], 强制卸载, 请检查页面是否释放',
    'pics/own.png还有2个引用',
  ])
})

test('a capture tells what came and what went', () => {
  const texture = (url: string, count: number, ram = 1_000_000) => ({ url, width: 1, height: 1, ram, count })
  const moments = [
    [texture('a', 1), texture('b', 3)],
    [texture('a', 3), texture('c', 1, 4_194_304)],
  ]
  const { more, less } = new CCaptureTexture(() => ({ list: moments.shift()! })).start().end().diff()
  // `a` rose from 1 to 3, so 2 × 1,000,000 bytes came; `b` fell from 3 to none and appears only
  // under `less`.
  expect(more).toEqual([texture('a', 2, 2_000_000), texture('c', 1, 4_194_304)])
  expect(less).toEqual([texture('b', 3, 3_000_000)])
  expect([megabytes([texture('', 1)]), megabytes([texture('', 1, 4_194_304)])]).toEqual([0.95, 4])
})
