/*
 * Drives the loader, its textures and the stage in a real browser, while `fetch` is replaced by
 * answers from the table `files`. What was requested is read from `asked`, what came of it from
 * pixels of the stage and from the lists of `loader` and `textures`. These objects are shared by
 * the tests, so each test ends with a clean-up that also checks that no texture is left. Tests
 * that replace entries of `files` have to put the old ones back. Time that the loader waits for
 * passes through `clock.advance`.
 */
import { Texture } from 'pixi.js'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { Image } from '../nodes/image'
import { stage } from '../stage'
import { openTestStage, paint, painted, pixel } from '../testing'
import { keepRoom, makeRoom } from '../video_memory'
import type { AtlasFile } from './atlas'
import { requestImage } from './files'
import { Loader, loader } from './loader'
import type { PictureSource } from './picture_source'
import { Textures, textures } from './textures'

/**
 * `trimmed.png` lies in the first image and fills x 10 to 20, y 5 to 15 of its 40 × 20 picture.
 * `whole.png` lies at (5, 5) in the second image, so a wrong offset or a wrong image shows another
 * colour or none.
 */
const atlas: AtlasFile = {
  frames: {
    // Drawn at (10, 5) of a 40 × 20 picture; its transparent edges aren't in the atlas.
    'trimmed.png': {
      frame: { x: 0, y: 0, w: 10, h: 10, idx: 0 },
      spriteSourceSize: { x: 10, y: 5 },
      sourceSize: { w: 40, h: 20 },
    },
    'whole.png': {
      frame: { x: 5, y: 5, w: 10, h: 10, idx: 1 },
      spriteSourceSize: { x: 0, y: 0 },
      sourceSize: { w: 10, h: 10 },
    },
  },
  meta: { image: 'one.png,two.png', prefix: 'ui/main/' },
}
let asked: string[]
/**
 * Keyed by path without base and query. A path that isn't here is answered with 404.
 */
const files: Record<string, BodyInit> = {}

beforeAll(async () => {
  await openTestStage()
  files['art/main.atlas'] = JSON.stringify(atlas)
  files['art/one.png'] = await paint(20, 20, ['#ff0000', 0, 0, 10, 10]).convertToBlob()
  files['art/two.png'] = await paint(20, 20, ['#0000ff', 5, 5, 10, 10]).convertToBlob()
  files['data.json'] = '{"a":1}'
  files['broken.json'] = '{'
  // With no folder in its own path, its images are looked up just as written. The first exists and
  // the second doesn't, so the atlas has to fail as a whole.
  files['half.atlas'] = JSON.stringify({ frames: {}, meta: { image: 'art/one.png,none.png', prefix: '' } })
})
beforeEach(() => {
  asked = []
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    asked.push(String(address))
    const file = files[String(address).replace(/^https:\/\/cdn\/|\?.*/g, '')]
    return new Response(file, { status: file ? 200 : 404 })
  })
})
// The stage has to let go of its pictures before the count means anything: a texture in use
// outlives its release by the loader.
afterEach(() => {
  stage.removeChildren(true)
  loader.releaseAll()
  expect(textures.count).toBe(0)
  vi.restoreAllMocks()
})

const show = (skin: string) => stage.addChild(Object.assign(new Image(), { skin }))

test('pictures of an atlas are found like loose files, at their whole size', async () => {
  const [first, second] = await Promise.all([loader.load('art/main.atlas'), loader.load('art/main.atlas')])
  expect([first === second, first?.data]).toEqual([true, atlas])
  // Two loads at the same time share one request for each file.
  expect(asked).toEqual(['art/main.atlas', 'art/one.png', 'art/two.png'])
  const trimmed = show('ui/main/trimmed.png')
  expect([trimmed.width, trimmed.height]).toEqual([40, 20])
  expect([pixel(9, 10), pixel(11, 6), pixel(19, 14), pixel(21, 10)]).toEqual(['', '#ff0000', '#ff0000', ''])
  trimmed.size(80, 40)
  // At twice the size the red part runs from 20 to 40 across and from 10 to 30 down.
  expect([pixel(17, 20), pixel(23, 12), pixel(37, 28), pixel(43, 20)]).toEqual(['', '#ff0000', '#ff0000', ''])
  // Nine-slice keeps its missing edges, too.
  trimmed.sizeGrid = '6,21,6,11'
  // Columns 11 to 19 stretch to 11 to 59, and the borders keep their size. Red, from 10 to 20 in
  // the picture, now runs from 10 to 60; downwards, 5 to 15 becomes 5 to 35.
  expect([pixel(8, 20), pixel(12, 7), pixel(58, 33), pixel(62, 20)]).toEqual(['', '#ff0000', '#ff0000', ''])
  show('ui/main/whole.png').x = 100
  expect([pixel(100, 0), pixel(109, 9)]).toEqual(['#0000ff', '#0000ff'])
})

test("an atlas's textures go when no node shows them, and come back with its description", async () => {
  await loader.load('art/main.atlas')
  const shown = show('ui/main/trimmed.png')
  loader.releaseAtlasTextures('art/main.atlas')
  expect([loader.has('art/main.atlas'), loader.has('ui/main/trimmed.png')]).toEqual([true, false])
  // The shown picture still holds the first image, at 20 × 20 × 4 = 1600 bytes. The second had no
  // user and is gone.
  expect(textures.list()).toEqual([{ address: 'art/one.png', width: 20, height: 20, bytes: 1600, users: 1 }])
  expect(pixel(12, 8)).toBe('#ff0000')
  asked = []
  const other = show('ui/main/whole.png')
  await expect.poll(() => other.width).toBe(10)
  // The description is read anew along with the image that is missing; `art/one.png` is still held
  // by `shown` and not requested again.
  expect(asked).toEqual(['art/main.atlas', 'art/two.png'])
  shown.destroy()
  loader.release('art/main.atlas')
  // The loader no longer knows the picture, yet the node that shows it keeps its image alive until
  // its skin changes.
  expect([textures.count, loader.has('ui/main/whole.png'), pixel(0, 0)]).toEqual([1, false, '#0000ff'])
  other.skin = ''
  expect(textures.count).toBe(0)
})

test('a release that packs an atlas anew changes no picture, neither one that is shown nor one that comes', async () => {
  const old = { ...files }
  await loader.load('art/main.atlas')
  const shown = show('ui/main/trimmed.png')
  loader.releaseAtlasTextures('art/main.atlas')
  const { frames, meta } = atlas
  // The old and the new place don't overlap. Cutting the new frame out of the old image, or the
  // old frame out of the new one, would give a blank picture.
  const moved = { ...frames['trimmed.png'], frame: { x: 10, y: 10, w: 10, h: 10, idx: 0 } }
  files['art/main.atlas'] = JSON.stringify({ frames: { ...frames, 'trimmed.png': moved }, meta })
  files['art/one.png'] = await paint(20, 20, ['#ff0000', 10, 10, 10, 10]).convertToBlob()
  await loader.load('art/main.atlas')
  show('ui/main/trimmed.png').x = 100
  expect([pixel(12, 8), pixel(112, 8)]).toEqual(['#ff0000', '#ff0000'])
  shown.destroy()
  // One for each image of the atlas: no second `art/one.png` stays behind once the old picture is
  // gone.
  expect(textures.count).toBe(2)
  Object.assign(files, old)
})

test('an open client shows the right pictures when a release has packed their atlas anew', async () => {
  const before = { ...files }
  await loader.load('art/main.atlas')
  loader.releaseAtlasTextures('art/main.atlas')
  // Without `idx` the frame belongs to the first image.
  const frame = { x: 10, y: 10, w: 10, h: 10 }
  const frames = { ...atlas.frames, 'trimmed.png': { ...atlas.frames['trimmed.png'], frame } }
  files['art/main.atlas'] = JSON.stringify({ ...atlas, frames })
  files['art/one.png'] = await paint(20, 20, ['#ff0000', 10, 10, 10, 10]).convertToBlob()
  await loader.load('art/main.atlas')
  show('ui/main/trimmed.png')

  // The next release comes while a page still shows the picture.
  loader.release('art/main.atlas')
  // The first files serve as the next release, which moves the picture from (10, 10) back to (0,
  // 0). This also restores the table for later tests.
  Object.assign(files, before)
  await loader.load('art/main.atlas')
  show('ui/main/trimmed.png').x = 100
  expect([pixel(12, 8), pixel(112, 8)]).toEqual(['#ff0000', '#ff0000'])
})

test('pictures that wait to be shown are packed when room is short, the longest unwanted first', async () => {
  // Each picture takes 1600 bytes: two fit into 4000, three with 4800 don't.
  const own = new Textures(4000)
  const add = async (name: string) => own.add(name, await requestImage(`art/${name}.png`))
  const [first, second] = [await add('one'), await add('two')]
  const texture = new Texture({ source: first })
  own.hold(texture)
  const third = own.add('three', await requestImage('art/one.png'))
  const packed = () => [first, second, third].map(({ isPacked }) => isPacked)
  // `first` is held and `third` has just come, which leaves `second` to be packed.
  expect(packed()).toEqual([false, true, false])
  own.drop(texture)
  own.wake([second])
  // Waking `second` makes it three again. `first` was wanted until just now, so `third` has waited
  // longer and is packed.
  expect(packed()).toEqual([false, false, true])
  own.hold(new Texture({ source: second }))
  await own.ready()
  const shown = stage.addChild(Object.assign(new Image(), { source: new Texture({ source: second }) }))
  expect([pixel(6, 6), own.count]).toEqual(['#0000ff', 3])
  shown.destroy()
  // The clean-up after each test looks at the shared `textures`, not at this one.
  for (const source of [first, second, third]) source.destroy()
})

test('a photo has the size of its file, but no more pixels than a stage shows', async () => {
  const photo = await paint(
    4001,
    3001,
    ['#ff0000', 0, 0, 4001, 3001],
    ['#0000ff', 3000, 2000, 1001, 1001],
  ).convertToBlob()
  Object.assign(files, { 'photo.jpg': photo, 'long.jpg': await paint(100, 4000).convertToBlob() })
  // The query makes this another address for the same file. An atlas's image must keep its full
  // size, as frames are given in its pixels.
  files['photo.atlas'] = JSON.stringify({ frames: {}, meta: { image: 'photo.jpg?atlas', prefix: '' } })
  for (const path of ['photo.jpg', 'long.jpg', 'photo.atlas']) await loader.load(path)
  // The photo shrinks by 2048 / 4001 on both sides. The strip is nearly as long but has just
  // 400,000 pixels and stays as it is.
  expect(textures.list().map(({ width, height }) => [width, height])).toEqual([
    [2048, 1536],
    [100, 4000],
    [4001, 3001],
  ])
  const shown = show('photo.jpg')
  const looksRight = () => {
    expect([shown.width, shown.height]).toEqual([4001, 3001])
    // At a tenth of the size the blue corner begins at (300, 200) and the picture ends at 400 ×
    // 300, whatever the number of pixels stored.
    expect([pixel(295, 195), pixel(305, 205), pixel(399, 299), pixel(401, 299)]).toEqual([
      '#ff0000',
      '#0000ff',
      '#0000ff',
      '',
    ])
  }
  shown.scaleX = shown.scaleY = 0.1
  looksRight()
  const source = shown.source!.source as PictureSource
  // Packing and unpacking must bring back the reduced pixels and still report the size of the
  // file.
  source.pack()
  await source.unpack()
  looksRight()
})

test('what a frame no longer shows leaves the video memory when room is short, and comes back', async () => {
  await loader.load('art/one.png')
  await loader.load('art/two.png')
  const [one, two] = [show('art/one.png'), show('art/two.png')]
  const inVideo = () => [one, two].map(({ source }) => stage.renderer.texture.managedTextures.includes(source!.source))
  two.x = 50
  pixel(0, 0)
  one.visible = false
  pixel(0, 0)
  // Even with no room at all, what the last frame showed stays.
  makeRoom(stage.renderer, 0)
  expect(inVideo()).toEqual([false, true])
  keepRoom(stage.renderer)
  // The picture is back while its node is still hidden, so showing it again needn't wait.
  expect(inVideo()).toEqual([true, true])
  one.visible = true
  expect([pixel(5, 5), pixel(56, 6)]).toEqual(['#ff0000', '#0000ff'])
})

test('pictures that came and went leave no places behind, which each frame would read', () => {
  const { texture } = stage.renderer
  const before = texture.managedTextures.length
  for (let i = 0; i < 50; i++) {
    const source = painted(4, 4, ['#ff0000', 0, 0, 4, 4])
    texture.initSource(source.source)
    source.destroy(true)
  }
  // Destroyed sources leave empty places at first; the later clean-up is what counts here.
  expect(texture.managedTextures.length).toBe(before + 50)
  const now = performance.now() + 120_000
  vi.spyOn(performance, 'now').mockReturnValue(now)
  clock.advance(2000)
  expect(texture.managedTextures.filter((source) => !source)).toEqual([])
})

test('a group lets go of what only it asked for, also of what is still under way', async () => {
  await loader.load('art/one.png', { group: 'page' })
  await loader.load('art/two.png', { group: 'page' })
  await loader.load('art/two.png', { group: 'other' })
  const late = loader.load('data.json', { group: 'page' })
  loader.releaseGroup('page')
  expect([loader.has('art/one.png'), loader.has('art/two.png')]).toEqual([false, true])
  // Whoever waits for a file still gets it after its group was released. The loader lets go of it
  // a little later, hence the step of the clock.
  expect((await late)?.data).toEqual({ a: 1 })
  clock.advance(50)
  expect(loader.has('data.json')).toBe(false)
  const used = show('art/two.png')
  loader.releaseUnused()
  expect(loader.has('art/two.png')).toBe(true)
  used.destroy()
  loader.releaseUnused()
  expect(textures.count).toBe(0)
})

test('of one file, too; a picture goes with the atlas that came for it', async () => {
  await loader.load('art/main.atlas')
  loader.releaseAtlasTextures('art/main.atlas')
  await loader.load('ui/main/whole.png', { group: 'page' })
  await loader.load('art/one.png', { group: 'other' })
  // `art/one.png` belongs to `other`, so a release for `page` leaves it. A path that was never
  // loaded does no harm.
  for (const path of ['ui/main/whole.png', 'art/one.png', 'none.png']) loader.releaseFor('page', path)
  expect([loader.has('ui/main/whole.png'), loader.has('art/one.png')]).toEqual([false, true])
})

// `half.atlas` must also give back the image that did arrive, which the texture count of 0 shows.
// `data.json.png` is taken for a picture, since the last ending decides.
test.each(['none.png', 'none.json', 'broken.json', 'half.atlas', 'none.ttf', 'data.json.png'])(
  '%s fails, tells so and may be tried again',
  async (path) => {
    const failed: string[] = []
    const listener = {}
    loader.on('failed', listener, (address) => failed.push(address))
    // The second load starts after the first has failed. Hearing of the path twice proves that a
    // failure isn't remembered.
    expect([await loader.load(path), await loader.load(path)]).toEqual([null, null])
    expect([failed, loader.has(path), textures.count]).toEqual([[path, path], false, 0])
    loader.offOwner(listener)
  },
)

test('addresses carry base and version; fresh JSON is read past every cache', async () => {
  const own = new Loader()
  own.base = 'https://cdn/'
  own.address = (path) => `${path}?v=2`
  expect((await own.load('data.json'))?.data).toEqual({ a: 1 })
  expect(await own.fresh('data.json')).toEqual({ a: 1 })
  await own.load('https://cdn/data.json')
  // A full address is requested as it is, without base or version.
  expect(asked).toEqual(['https://cdn/data.json?v=2', 'https://cdn/data.json?v=2', 'https://cdn/data.json'])
  expect(vi.mocked(fetch).mock.calls[1][1]).toMatchObject({ cache: 'no-store' })
})

test('a font is there for texts under its file name', async () => {
  // The font comes from the real server, so the replaced `fetch` has to go.
  vi.restoreAllMocks()
  const path = new URL('/node_modules/@expo-google-fonts/fredoka/400Regular/Fredoka_400Regular.ttf', location.href).href
  expect((await loader.load(path))?.data).toBe('Fredoka_400Regular')
  expect([...document.fonts].map((face) => face.family)).toContain('Fredoka_400Regular')
})

// The last two end only when the request's signal aborts, so the loader itself must give up
// waiting.
test.each<[string, (signal: AbortSignal) => Promise<Response> | Response]>([
  ['the network is away', () => Promise.reject(new TypeError('offline'))],
  ['a gateway gives up', () => new Response('', { status: 502 })],
  ['it breaks off in the middle', () => new Response(partOf('{"a"', (body) => body.error(new TypeError('lost'))))],
  ['nobody answers', (signal) => new Promise((_, reject) => signal.addEventListener('abort', reject))],
  [
    'its other half never comes',
    (signal) => new Response(partOf('{"a"', (body) => signal.addEventListener('abort', (e) => body.error(e)))),
  ],
])('a file is asked for again when %s', async (_, answer) => {
  const ask = vi.mocked(fetch)
  // Two answers fail, then the usual one from `files` takes over: three requests in all.
  for (let i = 0; i < 2; i++) ask.mockImplementationOnce(async (_, init) => answer(init!.signal!))
  const read = loader.load('data.json')
  for (let i = 0; i < 50; i++) {
    // Real time lets promises and streams settle before the clock goes on; waiting times and
    // pauses start only then.
    await new Promise((resolve) => setTimeout(resolve))
    clock.advance(1000)
  }
  expect([(await read)?.data, ask.mock.calls.length]).toEqual([{ a: 1 }, 3])
})

test('a file whose turn has not come yet is waited for as long as others arrive', async () => {
  const turns: (() => void)[] = []
  const ask = vi.mocked(fetch).mockImplementation((_, init) => {
    return new Promise((resolve, reject) => {
      init!.signal!.addEventListener('abort', reject)
      turns.push(() => resolve(new Response('{}')))
    })
  })
  const reads = ['1.json', '2.json', '3.json'].map((path) => loader.load(path))
  for (let i = 0; i < 3; i++) {
    await new Promise((resolve) => setTimeout(resolve))
    // The third file waits 45 seconds, longer than a silent request is given in the test above.
    // The answers in between must extend its time.
    clock.advance(15_000)
    turns[i]()
  }
  expect(ask).toHaveBeenCalledTimes(3)
  expect((await Promise.all(reads)).every(Boolean)).toBe(true)
})

test('a file that is not there is asked for once', async () => {
  const ask = vi.mocked(fetch)
  expect(await loader.load('none.json')).toBeNull()
  // Unlike a 502, a 404 is final.
  expect(ask).toHaveBeenCalledTimes(1)
})

/** The beginning of a file, and what becomes of the rest. */
const partOf = (text: string, then: (body: ReadableStreamDefaultController) => void) =>
  new ReadableStream({
    // The stream is never closed here, so a reader gets the first bytes and then waits until
    // `then` breaks it off.
    start(body) {
      body.enqueue(new TextEncoder().encode(text))
      then(body)
    },
  })
