import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { textures } from '../loader/textures'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage, paint, pixel } from '../testing'
import type { SkeletonFile } from './format'
import { Skeleton } from './skeleton'
import { Template } from './template'

/**
 * Centred on the joint: it covers 5 pixels to each side.
 */
const red = { texture: 0, frame: [0, 0, 10, 10], x: -5, y: -5 } as const
const blue = { texture: 1, frame: [10, 0, 10, 10], x: -5, y: -5 } as const
/**
 * Ten pixels drawn at scale 4 cover x −5 to 35 and y 0 to 40 from the joint. Being lopsided, it
 * shows by its place whether it was turned or mirrored.
 */
const tall = { texture: 0, frame: [0, 0, 10, 10], x: -5, y: 0, scale: 4 } as const

/**
 * Four parts become five joints: the hand comes after the head, so it hangs on a second, empty
 * joint of the arm. The cast is needed because `track` takes plain strings and unknown keys.
 */
const file = {
  version: 1,
  textures: ['one.png', 'two.png'],
  parts: [
    { name: 'arm', x: 20 },
    { name: 'head', x: 20 },
    // Drawn over the head, though it hangs on the arm.
    { name: 'hand', parent: 'arm', y: 3 },
    { name: 'light', x: 60, alpha: 0 },
  ],
  skins: {
    plain: { arm: tall, head: red, hand: blue, light: red },
    blue: { arm: tall, head: blue, hand: blue, light: blue },
  },
  clips: [
    { name: 'move', length: 1000, tracks: [track('arm', 'x', [0, 20], [1000, 120])] },
    { name: 'turn', length: 500, tracks: [track('arm', 'rotation', [0, 0, 'jump'], [250, -90])] },
    { name: 'shine', length: 300, tracks: [track('light', 'alpha', [0, 1])] },
  ],
} as unknown as SkeletonFile

function track(part: string, property: string, ...keys: unknown[]) {
  return { part, property, keys }
}

/**
 * Answers by path. The broken one arrives with status 200 but can't be parsed as JSON.
 */
const files: Record<string, BodyInit> = { 'art/broken.sk': '<html>' }
let timers: number
let template: Template

beforeAll(async () => {
  await openTestStage()
  files['art/a.sk'] = files['art/b.sk'] = JSON.stringify(file)
  // Each picture is painted just where the skins cut their frame, so a wrong frame or texture
  // would change the pixels.
  files['art/one.png'] = await paint(20, 20, ['#ff0000', 0, 0, 10, 10]).convertToBlob()
  files['art/two.png'] = await paint(20, 20, ['#0000ff', 10, 0, 10, 10]).convertToBlob()
  // Its second picture has no entry in `files` and gets a 404, so the skeleton file is readable
  // but incomplete.
  files['art/half.sk'] = JSON.stringify({ ...file, textures: ['one.png', 'none.png'] })
})
beforeEach(() => {
  // A new response for each call, since the body of a response can be read just once.
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    const body = files[String(address)]
    return new Response(body, { status: body ? 200 : 404 })
  })
  timers = clock.count
  template = new Template()
})
// Skeletons go first: they hold the textures and listen to the template, which then releases its
// files.
afterEach(() => {
  stage.removeChildren(true)
  template.destroy()
  expect([textures.count, clock.count, template.listenerCount]).toEqual([0, timers, 0])
  vi.restoreAllMocks()
})

/** A skeleton on the stage whose stops are written down. */
function figure(x = 0, y = 100) {
  const skeleton = stage.addChild(new Skeleton(template))
  skeleton.pos(x, y)
  const stops: string[] = []
  // The name is read as the event arrives, so the list tells which clip was the current request at
  // that moment.
  skeleton.on('stopped', stops, () => stops.push(skeleton.clipName))
  return { skeleton, stops }
}

test('one file serves many skeletons, each with its own pose and skin, before and after it has loaded', async () => {
  const first = figure().skeleton
  first.play('move')
  expect([first.clipName, first.playing, template.loaded]).toEqual(['move', true, false])
  const told = vi.fn()
  template.on('loaded', told, told)
  expect(await template.load('art/a.sk')).toBe(true)
  expect(told).toHaveBeenCalledOnce()
  const second = figure(0, 200).skeleton
  second.skin = 'blue'
  second.skin = 'none'
  expect([second.skin, first.skin, template.skinIndex('blue'), template.skinIndex('none')]).toEqual([
    'blue',
    'plain',
    1,
    -1,
  ])
  // Halfway, the arm's x is 20 + 100 × 0.5 = 70. The clip counts from the load, as no time had
  // passed before it.
  clock.advance(500)
  // The hand lies over the head while the arm is at rest, and goes along with it.
  expect([pixel(20, 104), pixel(70, 104), pixel(70, 130)]).toEqual(['#ff0000', '#0000ff', '#ff0000'])
  // The second skeleton never played, so its arm rests at 20. At y 196 the head shows, as the hand
  // begins at 198.
  expect([pixel(20, 196), pixel(20, 204), pixel(20, 230)]).toEqual(['#0000ff', '#0000ff', '#ff0000'])
})

test('a clip leaves nothing of the one before, and jumps, turns and fades as its keys say', async () => {
  await template.load('art/a.sk')
  const { skeleton } = figure()
  skeleton.play(0)
  clock.advance(1000)
  expect([skeleton.clipName, skeleton.playing, pixel(120, 130), pixel(20, 130)]).toEqual(['move', false, '#ff0000', ''])
  skeleton.play('turn', true)
  clock.advance(200)
  // The arm is back at x 20, which `turn` doesn't touch, so `rest` must have undone `move`. At 200
  // ms the jump key still holds 0 degrees.
  expect([pixel(120, 130), pixel(50, 130), pixel(50, 80)]).toEqual(['', '#ff0000', ''])
  clock.advance(100)
  // At 300 ms the arm is turned by −90 degrees about (20, 100) and covers x 20 to 60, y 65 to 105.
  expect([pixel(50, 130), pixel(50, 80)]).toEqual(['', '#ff0000'])
  skeleton.scaleX = -1
  skeleton.x = 100
  // Mirrored about x 100, the arm's 20 to 60 becomes 40 to 80.
  expect([pixel(50, 80), pixel(30, 80)]).toEqual(['#ff0000', ''])
  skeleton.gray = true
  expect(pixel(50, 80)).toBe('#4c4c4c')
  skeleton.gray = false
  skeleton.play('shine')
  clock.advance(100)
  // The light's joint at 60 is mirrored to 40. The arm, at rest again, begins at 45, so this pixel
  // and hit belong to the light alone.
  expect([pixel(40, 100), skeleton.isHit(40, 100), skeleton.isHit(10, 100)]).toEqual(['#ff0000', true, false])
})

// Each row acts on a skeleton that has just begun `move`, 1000 ms long. Beginning again at 900
// leaves it at 900 after another 900, so nothing stops; with `force` false it keeps its first
// start and ends. The row that takes the skeleton off the stage puts it back, so that the cleanup
// reaches it.
test.each<[string, (skeleton: Skeleton) => void, string[]]>([
  ['at its end', () => clock.advance(1000), ['move']],
  ['by stop, once', (s) => [s.stop(), s.stop(), clock.advance(2000)], ['move']],
  ['not when it loops', (s) => [s.play('move', true), clock.advance(5000)], []],
  ['only at the end of the clip that took over', (s) => [s.play('turn'), clock.advance(2000)], ['turn']],
  ['later when it begins again', (s) => [clock.advance(900), s.play('move'), clock.advance(900)], []],
  ['in time when it need not', (s) => [clock.advance(900), s.play('move', false, false), clock.advance(900)], ['move']],
  ['not by a still pose', (s) => [s.show('turn'), clock.advance(2000)], []],
  ['not by its own end', (s) => [s.destroy(), clock.advance(2000)], []],
  ['at the end of a part of it', (s) => [s.play('move', false, true, 200, 300), clock.advance(110)], ['move']],
  ['while it is hidden', (s) => [(s.visible = false), clock.advance(1000)], ['move']],
  ['while it is off the stage', (s) => [s.removeSelf(), clock.advance(1000), stage.addChild(s)], ['move']],
  ['although a page cleared its timers', (s) => [clock.clearAll(s), clock.advance(1000)], ['move']],
])('a play has stopped %s', async (_, act, expected) => {
  await template.load('art/a.sk')
  const { skeleton, stops } = figure()
  skeleton.play('move')
  act(skeleton)
  expect(stops).toEqual(expected)
})

test('another file goes on with the clip, and nobody hears of a stop', async () => {
  await template.load('art/a.sk')
  const { skeleton, stops } = figure()
  skeleton.play('move')
  clock.advance(900)
  await template.load('art/b.sk')
  // The new file starts the request over from its beginning: 900 ms later it stands at 900, and
  // the last 100 end it.
  clock.advance(900)
  expect([stops, skeleton.playing, template.path]).toEqual([[], true, 'art/b.sk'])
  clock.advance(100)
  expect(stops).toEqual(['move'])
})

test('the next clip may begin as one ends, without an empty frame', async () => {
  await template.load('art/a.sk')
  const { skeleton } = figure()
  skeleton.on('stopped', skeleton, () => skeleton.play('turn'))
  skeleton.play('move')
  clock.advance(1000)
  // The arm is at rest here. Had the end of `move` remained, it would lie at x 115 to 155 and this
  // pixel would be empty.
  expect([pixel(20, 130), skeleton.clipName, skeleton.playing]).toEqual(['#ff0000', 'turn', true])
})

test('a clip that the file lacks is told once, and whoever waits for its end goes on', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  await template.load('art/a.sk')
  const { skeleton, stops } = figure()
  for (const clip of ['dance', 'dance', 7]) {
    skeleton.play(clip)
    // A missing clip has length 0, so its end comes from a timer and needs the clock to move.
    clock.advance(50)
  }
  // Index 7 has no name, hence the empty string, while the message quotes the 7 itself.
  expect(stops).toEqual(['dance', 'dance', ''])
  expect(error.mock.calls).toEqual([
    ['The skeleton art/a.sk has no clip "dance"'],
    ['The skeleton art/a.sk has no clip "7"'],
  ])
  expect(pixel(20, 130)).toBe('#ff0000')
})

test.each(['none', 'broken', 'half'])('a file that fails (%s) is told, and nobody waits for it', async (name) => {
  const { skeleton, stops } = figure()
  const told = vi.fn()
  template.on('failed', told, told)
  skeleton.play('move')
  expect(await template.load(`art/${name}.sk`)).toBe(false)
  clock.advance(50)
  expect([told.mock.calls.length, stops]).toEqual([1, ['move']])
  // After a failure a looping request runs with length 0 and never ends. The next file finds it
  // running and begins it properly.
  skeleton.play('move', true)
  await template.load('art/a.sk')
  clock.advance(500)
  expect(pixel(70, 130)).toBe('#ff0000')
})

test('a skeleton that nobody sees draws no frames, and is right at once when it shows', async () => {
  await template.load('art/a.sk')
  const { skeleton } = figure()
  const box = stage.addChild(new Node())
  box.addChild(skeleton)
  skeleton.play('move', true)
  box.visible = false
  // Lets the frame that hides the box be drawn before frames are counted.
  clock.advance(100)
  const { frames } = stage
  clock.advance(400)
  expect(stage.frames).toBe(frames)
  // A timer shows it in the middle of a tick.
  clock.once(10, box, () => {
    box.visible = true
  })
  clock.advance(10)
  // At 510 ms the arm's x is 71. The pose is taken at the end of the tick, after the timer, so one
  // frame is enough; the old pose would leave this pixel empty.
  expect([stage.frames, pixel(71, 130)]).toEqual([frames + 1, '#ff0000'])
  skeleton.stop()
  clock.advance(100)
  const still = stage.frames
  clock.advance(500)
  expect(stage.frames).toBe(still)
})
