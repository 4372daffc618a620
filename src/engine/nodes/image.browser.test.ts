/*
 * Follows a picture from its skin through the loader to the pixels on the stage, with `fetch`
 * replaced wherever the order or the outcome of requests matters. Tests on size, borders and
 * layers skip the loader and set a painted `source` directly. They share one stage, the loader and
 * the count of held textures, so the cleanup after each test also checks that nothing is still
 * held.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { loader } from '../loader/loader'
import { textures } from '../loader/textures'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage, paint, painted, pixel } from '../testing'
import { Image } from './image'

beforeAll(openTestStage)
// The order counts: nodes let go of their textures first, then the loader of its own, and only
// then can the count be 0. A picture that holds without dropping fails here, after the test that
// used it.
afterEach(() => {
  stage.removeChildren(true)
  loader.releaseAll()
  expect(textures.count).toBe(0)
  vi.restoreAllMocks()
})

const image = (props: Partial<Image>) => stage.addChild(Object.assign(new Image(), props))

/** Answers requests by hand, in any order. */
function requests() {
  // Keeps the resolver of each request by its address, so that a test decides when and in which
  // order the answers come.
  const open = new Map<string, (response: Response) => void>()
  vi.spyOn(window, 'fetch').mockImplementation(
    (address) => new Promise((resolve) => open.set(String(address), resolve)),
  )
  return async (path: string, color?: string) => {
    const file = color ? await paint(20, 10, [color, 0, 0, 20, 10]).convertToBlob() : ''
    // Asking the loader as well gives a promise to wait on, so that the checks after a call run
    // once the answer has been dealt with.
    const arrival = loader.load(path)
    // The request may reach `fetch` later than this call, and until then there is no resolver to
    // answer with.
    await expect.poll(() => open.has(path)).toBe(true)
    open.get(path)!(new Response(file, { status: color ? 200 : 404 }))
    await arrival
  }
}

test('a picture that arrives late, or fails, changes nothing after a newer skin', async () => {
  const answer = requests()
  const events: string[] = []
  const shown = image({ skin: 'a.png' })
  shown.on('loaded', shown, () => events.push('loaded'))
  shown.on('failed', shown, () => events.push('failed'))
  expect([shown.skin, shown.width, pixel(5, 5)]).toEqual(['a.png', 0, ''])
  // Three requests are open now, for a, lost and b. Only b is still the skin when its answer
  // comes; the other two return early, so neither a second `loaded` nor a `failed` is raised.
  shown.skin = 'lost.png'
  shown.skin = 'b.png'
  await answer('b.png', '#0000ff')
  expect([shown.width, shown.height, pixel(5, 5)]).toEqual([20, 10, '#0000ff'])
  await answer('a.png', '#ff0000')
  await answer('lost.png')
  expect([shown.skin, pixel(5, 5), events]).toEqual(['b.png', '#0000ff', ['loaded']])
  // The old picture goes at once, and one that is there comes at once.
  shown.skin = 'c.png'
  expect(pixel(5, 5)).toBe('')
  // The late answer for a.png was of no use to the node, but the loader kept the picture. It is
  // therefore set within the skin's setter, without another request, and raises the second
  // `loaded`.
  shown.skin = 'a.png'
  expect(pixel(5, 5)).toBe('#ff0000')
  shown.skin = 'c.png'
  await answer('c.png')
  expect([shown.skin, pixel(5, 5), events]).toEqual(['', '', ['loaded', 'loaded', 'failed']])
})

test('a picture that finds no network comes with the network; one that is not there is asked for once', async () => {
  const file = await paint(20, 10, ['#ff0000', 0, 0, 20, 10]).convertToBlob()
  const ask = vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    if (address === 'none.png') return new Response('', { status: 404 })
    // A network that wants a login first has a page for everything.
    return isBack ? new Response(file) : new Response('<p>')
  })
  // The mock above reads this, which works because no request starts before the images below get
  // their skins.
  let isBack = false
  const failed: string[] = []
  const [late, none, other] = ['late.png', 'none.png', 'other.png'].map((skin) => image({ skin }))
  late.on('failed', late, () => failed.push('late'))
  none.on('failed', none, () => failed.push('none'))
  // Whoever hears of it may do without.
  other.on('failed', other, () => (other.skin = ''))
  // Goes second by second and lets the loader finish in between, since the wait for the next try
  // only begins when the last one has failed.
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      clock.advance(1000)
      await loader.idle()
    }
  }
  // The waits are 3, 6, 12 and then 20 s, as 24 is over the limit. Three tries fall into these 30
  // s and fail; the fourth comes 41 s after the first failure, within the 20 s that follow.
  await pass(30)
  isBack = true
  await pass(20)
  // Late.png failed several times but raised `failed` once, because later tries find `awaited`
  // still set. The names are sorted as the order of the two failures doesn't matter.
  expect([late.width, none.skin, other.skin, failed.sort()]).toEqual([20, '', '', ['late', 'none']])
  const asked = ask.mock.calls.map(([address]) => address)
  expect(asked.filter((address) => address !== 'late.png')).toEqual(['none.png', 'other.png'])
})

test('sizes: natural, given, and one side given; an empty picture is a place of its size', () => {
  const source = painted(40, 20, ['#ff0000', 0, 0, 20, 20], ['#00ff00', 20, 0, 20, 20])
  const free = image({ source })
  // Only the width is stretched, from 40 to 200, so the seam between the colours moves from 20 to
  // 100 while the height stays 20.
  const wide = image({ y: 100, width: 200, source })
  expect([free.width, free.height, wide.width, wide.height]).toEqual([40, 20, 200, 20])
  expect([pixel(39, 19), pixel(41, 5), pixel(5, 21)]).toEqual(['#00ff00', '', ''])
  expect([pixel(95, 110), pixel(105, 110), pixel(199, 110), pixel(201, 110)]).toEqual([
    '#ff0000',
    '#00ff00',
    '#00ff00',
    '',
  ])
  wide.width = 50
  wide.height = 50
  expect([pixel(45, 145), pixel(55, 110)]).toEqual(['#00ff00', ''])
  wide.source = undefined
  expect([wide.width, pixel(5, 110)]).toEqual([50, ''])
})

/**
 * The coloured corners are exactly as large as the borders 5,10,10,10 used below, so a corner that
 * is stretched or misplaced shows at once.
 */
const frame = painted(
  30,
  30,
  ['#ffffff', 0, 0, 30, 30],
  ['#ff0000', 0, 0, 10, 5],
  ['#00ff00', 20, 0, 10, 5],
  ['#0000ff', 0, 20, 10, 10],
)
// Each colour is listed with a point where it must be found. Turned by 90 degrees around x 100, a
// point (x, y) lands at (100 - y, x): red at (9, 4) is looked for at (96, 9).
test.each<[string, Partial<Image>, Record<string, [number, number]>]>([
  [
    'stretches only its middle',
    { width: 200, height: 100 },
    { '#ff0000': [9, 4], '#00ff00': [191, 4], '#0000ff': [8, 92], '#ffffff': [100, 50] },
  ],
  ['with one side given', { width: 200 }, { '#00ff00': [191, 4], '#0000ff': [8, 28], '#ffffff': [100, 4] }],
  ['without a size', {}, { '#00ff00': [21, 4], '#ffffff': [19, 4] }],
  [
    'turned',
    { width: 200, height: 100, rotation: 90, x: 100 },
    { '#ff0000': [96, 9], '#00ff00': [96, 191], '#0000ff': [7, 7] },
  ],
  [
    'narrower than its borders',
    { width: 15, height: 100 },
    { '#ff0000': [4, 1], '#00ff00': [10, 1], '#0000ff': [4, 98] },
  ],
])('a nine-slice picture %s', (_, props, colors) => {
  image({ source: frame, sizeGrid: '5,10,10,10,0', ...props })
  for (const color in colors) expect([colors[color], pixel(...colors[color])]).toEqual([colors[color], color])
})

test('negative borders stay inside, and a grid may come and go', () => {
  // The negative borders count as 0, which leaves 11 on the left and 10 on the right. The picture
  // covers y 50 to 140, so 45 and 142 must be blank.
  const shown = image({ x: 50, y: 50, source: frame, sizeGrid: '-9,10,-8,11,0', width: 100, height: 90 })
  expect([pixel(100, 45), pixel(55, 52), pixel(100, 52), pixel(100, 142)]).toEqual(['', '#ff0000', '#ffffff', ''])
  // Without borders all is stretched by 100 / 30, and red reaches to about x 83. With 10 on the
  // left, as set next, it ends at 60, so 78 turns white.
  shown.sizeGrid = ''
  expect([pixel(78, 52), pixel(90, 52)]).toEqual(['#ff0000', '#ffffff'])
  shown.sizeGrid = '0,10,0,10'
  expect(pixel(78, 52)).toBe('#ffffff')
})

test('a picture draws its children above it', () => {
  const source = painted(40, 40, ['#ff0000', 0, 0, 40, 40])
  const shown = image({ source })
  shown.addChild(Object.assign(new Image(), { source: painted(10, 10, ['#0000ff', 0, 0, 10, 10]), x: 20, y: 20 }))
  expect([pixel(10, 10), pixel(25, 25)]).toEqual(['#ff0000', '#0000ff'])
  shown.source = undefined
  expect([pixel(10, 10), pixel(25, 25)]).toEqual(['', '#0000ff'])
})

test('a control that brings its pictures itself is told of each skin, and of its end', () => {
  const told: string[] = []
  class Own extends Image {
    protected override loadSkin(path: string) {
      told.push(path)
      if (path === 'lost') this.skinFailed()
      else if (path) this.source = frame
    }
  }
  const own = stage.addChild(new Own())
  own.skin = 'a'
  expect([own.skin, own.width]).toEqual(['a', 30])
  own.skin = 'lost'
  expect([own.skin, own.width]).toEqual(['', 0])
  own.skin = 'b'
  // The end is told as an empty skin, so that a control can let go of what it brought. After it
  // the setter returns early, and 'c' is never told.
  own.destroy()
  own.skin = 'c'
  expect(told).toEqual(['a', 'lost', 'b', ''])
})

test('what a page covers costs no drawing, and is there as soon as the page goes', () => {
  const [back, front] = [stage.addChild(new Node()), stage.addChild(new Node())]
  const page = (layer: Node, color: string) =>
    layer.addChild(Object.assign(new Image(), { source: painted(10, 10, [color, 0, 0, 10, 10]) }))
  const [far, near, cover] = [page(back, '#ff0000'), page(front, '#00ff00'), page(front, '#0000ff')]
  // The cover is only 10 by 10: this flag, not its size, makes the stage leave out what lies
  // below, in its own layer as well as in the one behind.
  cover.coversStage = true
  expect(pixel(5, 5)).toBe('#0000ff')
  const { frames } = stage
  // Both moves are made under the cover and must cost no frame, yet they are not lost: the pages
  // are drawn as soon as they show again.
  far.x = near.x = 1
  stage.draw()
  expect(stage.frames).toBe(frames)
  cover.visible = false
  expect(pixel(5, 5)).toBe('#00ff00')
  near.destroy()
  expect(pixel(5, 5)).toBe('#ff0000')
})
