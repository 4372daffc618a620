/*
 * Checks how `QoSkeleton` treats orders given before, during and after the load of its file.
 * Requests are answered from a small table of files, and `holder` puts a box with the given
 * properties on the stage. A test then waits for the figure with `arrival` and moves the clock by
 * hand to reach the end of a clip. Textures must be gone after each test, once the stage is
 * emptied.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { textures } from '../engine/loader/textures'
import { stage } from '../engine/stage'
import { openTestStage, paint } from '../engine/testing'
import { QoSkeleton } from './QoSkeleton'

/**
 * Bodies by path; a path that isn't here is answered with 404.
 */
const files: Record<string, BodyInit> = {}
let requests: string[]

beforeAll(async () => {
  await openTestStage()
  const picture = { texture: 0, frame: [0, 0, 10, 10], x: 0, y: 0 }
  // Both paths give the same figure, so a change of file can be told only by the new object. The
  // clips have no tracks: just their lengths matter.
  files['a.sk'] = files['b.sk'] = JSON.stringify({
    version: 1,
    textures: ['a.png'],
    parts: [{ name: 'body' }],
    skins: { plain: { body: picture }, party: { body: picture } },
    clips: [
      { name: 'idle', length: 500, tracks: [] },
      { name: 'wave', length: 300, tracks: [] },
    ],
  })
  files['a.png'] = await paint(10, 10, ['#ff0000', 0, 0, 10, 10]).convertToBlob()
})
beforeEach(() => {
  requests = []
  vi.spyOn(window, 'fetch').mockImplementation(async (path) => {
    requests.push(String(path))
    return new Response(files[String(path)], { status: files[String(path)] ? 200 : 404 })
  })
})
afterEach(() => {
  stage.removeChildren(true)
  vi.restoreAllMocks()
  expect(textures.count).toBe(0)
})

const holder = (props: Partial<QoSkeleton>) => stage.addChild(Object.assign(new QoSkeleton(), props))
/**
 * A figure also comes after the last failed load, an empty one, so this wait ends in both cases.
 */
const arrival = (of: QoSkeleton) => expect.poll(() => of.getSke()).toBeDefined()

test('what is asked for before the file has come happens then, the latest of each kind', async () => {
  const told: string[] = []
  const tell = (...words: string[]) => void told.push(words.join(' '))
  // `skeX` is 0 and must not be taken for missing, while `skeY` is left out and becomes half the
  // height: 60 / 2 = 30.
  const one = holder({ width: 80, height: 60, skeX: 0, url: 'a.sk', curAniName: 'idle', bChangeSkin: true })
  one.skinName = 'party'
  one.play('wave')
  one.addStopEvent(one, () => tell('old'))
  // Replaces the listener above, as one place is kept for whoever waits for the file.
  one.addStopEvent(one, tell, ['wave', 'ended'])
  expect([one.getSke(), one.curAniName, one.skinName]).toEqual([undefined, 'wave', 'party'])
  await arrival(one)
  const figure = one.getSke()!
  expect([figure.x, figure.y, figure.skin, figure.playing]).toEqual([0, 30, 'party', true])
  // `wave` lasts 300 ms, so one ms before its end nobody may have been told.
  clock.advance(299)
  expect(told).toEqual([])
  clock.advance(1)
  expect([told, figure.playing]).toEqual([['wave ended'], false])
  // From here on they add up, and can be taken back.
  const gone = () => tell('gone')
  one.play('idle')
  one.addStopEvent(one, tell, ['a'])
  one.addStopEvent(told, tell, ['b'])
  one.addStopEvent(one, gone)
  one.clearStopEvent(one, gone)
  // Stopping by hand tells the listeners too, except the one taken back.
  one.stop()
  expect(told).toEqual(['wave ended', 'a', 'b'])
})

test('a clip that is only named stands still, unless it loops; a skin that the file lacks gives way', async () => {
  const still = holder({
    url: 'a.sk',
    curAniName: 'wave',
    bChangeSkin: true,
    skinName: 'none',
    defaultSkinName: 'party',
  })
  const looping = holder({ url: 'a.sk', bLoop: true, curAniName: 'idle' })
  await arrival(still)
  await arrival(looping)
  // `wave` was named but never played, so it holds its first pose; `bLoop` makes naming `idle`
  // enough to run it.
  expect([still.getSke()!.clipName, still.getSke()!.playing, looping.getSke()!.playing]).toEqual(['wave', false, true])
  expect([still.skinName, still.getSke()!.skin]).toEqual(['party', 'party'])
  // Another file goes on with the same clip; the old figure is gone at once, and tells nobody that it stopped.
  const stopped = vi.fn()
  const old = looping.getSke()!
  old.on('stopped', stopped, stopped)
  // The clip's name and `bLoop` stay in the box when the figure goes, which is how the next figure
  // knows what to run.
  looping.url = 'b.sk'
  expect([looping.getSke(), old.destroyed]).toEqual([undefined, true])
  await arrival(looping)
  expect([looping.getSke()!.clipName, looping.getSke()!.playing]).toEqual(['idle', true])
  expect(stopped).not.toHaveBeenCalled()
})

test('a file that fails is asked for four times; then nobody waits for its clips', async () => {
  const ended = vi.fn()
  const one = holder({ url: 'none.sk' })
  one.play('wave')
  one.addStopEvent(one, ended)
  await arrival(one)
  clock.advance(100)
  // One first request and three reloads make four. The 100 ms are shorter than a real `wave`, so
  // the listener was told by the empty figure.
  expect([requests, ended.mock.calls.length]).toEqual([Array(4).fill('none.sk'), 1])
  one.url = 'a.sk'
  await arrival(one)
  // The empty figure has used up the waiting play; the new one only shows the clip.
  expect(one.getSke()!.playing).toBe(false)
})

test('cleared, it shows nothing and forgets what waited, until another file comes', async () => {
  const ended = vi.fn()
  const one = holder({ url: 'a.sk' })
  one.play('wave')
  one.addStopEvent(one, ended)
  // Cleared while the file is still on its way: the play and the listener are dropped, but the
  // clip's name is kept.
  one.clear()
  one.url = 'b.sk'
  await arrival(one)
  expect(one.getSke()!.playing).toBe(false)
  one.play('wave')
  // This time the figure is there and playing, and is destroyed in the middle of its clip.
  one.clear()
  expect([one.getSke(), one.numChildren, ended.mock.calls.length]).toEqual([undefined, 0, 0])
})
