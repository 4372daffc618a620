/*
 * Runs the sound engine in a real browser, where files load in real time while the tests step
 * through playing time with `clock.advance`. Spies on `Howl.play` and `Stream.sing` record what is
 * told to sound, and `done` callbacks write to `log` what is over. Nearly all tests share one
 * `sound`, whose lock opens only once: the first test needs it closed and leaves it open for the
 * others.
 */
import { Howl, Howler } from 'howler'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { clock } from '../../clock/clock'
import { Node } from '../node'
import { Library } from './library'
import { Sound } from './sound'
import { Stream } from './stream'

/** A second of silence each. */
const [a, b, long] = [wav(), wav(), `${wav()}#.mp3`]
const broken = 'data:audio/wav;base64,AAAA'
const sound = new Sound()
let log: string[]
let heard: () => string[]
let timers: number
// Another file may have touched this page before.
const state = vi.spyOn(BaseAudioContext.prototype, 'state', 'get').mockReturnValue('suspended')

beforeAll(async () => {
  // `long` is a WAV too, but its address ends in `.mp3`, so it goes through `reach` and later
  // streams. The others go to the library, where a later `play` finds `a` and `b` decoded.
  expect(await Promise.all([a, b, long, broken].map((path) => sound.load(path)))).toEqual([true, true, true, false])
})
beforeEach(() => {
  log = []
  timers = clock.count
  const effects = vi.spyOn(Howl.prototype, 'play').mock.contexts as unknown[] as { _src: string }[]
  const music = vi.spyOn(Stream.prototype, 'sing').mock.calls
  // Music stands first whatever the order of calls, so the list doesn't show which kind began
  // earlier.
  heard = () => [...music.map(() => 'music'), ...effects.map((howl) => howl._src)]
})
afterEach(() => {
  sound.stopAll()
  expect(clock.count).toBe(timers)
  vi.restoreAllMocks()
})

const note = (name: string) => ({ done: (played: boolean) => log.push(played ? name : `${name} failed`) })

test('until the first touch all is silent but takes its time; then only what still matters begins', async () => {
  sound.play(a, note('early'))
  clock.advance(500)
  sound.playMusic(long)
  clock.advance(500)
  expect([log, heard()]).toEqual([['early'], []])
  // These two are 400 ms old at the unlock, over the limit of 300, so they stay silent; `b` is new
  // and begins.
  sound.play(a)
  sound.play(a)
  clock.advance(400)
  sound.play(b)
  state.mockRestore()
  await userEvent.click(document.body)
  // The context may have begun to run while its state was still mocked; the lock would have
  // ignored that event, so it gets another.
  Howler.ctx.dispatchEvent(new Event('statechange'))
  await expect.poll(() => heard()).toEqual(['music', b])
  sound.play(a)
  expect(heard()).toEqual(['music', b, a])
})

test.each<[string, () => unknown]>([
  ['a touch', () => userEvent.click(document.body)],
  ['the return to the client', () => (sound.muted = false)],
])('%s wakes the sound that the system has taken away', async (_, back) => {
  await Howler.ctx.suspend()
  await back()
  await expect.poll(() => Howler.ctx.state).toBe('running')
})

test.each<[string, () => unknown, string[]]>([
  ['after its last time', () => [sound.play(a, { times: 3, ...note('a') }), clock.advance(2990)], []],
  ['after its last time', () => [sound.play(a, { times: 3, ...note('a') }), clock.advance(3000)], ['a']],
  ['never if it is endless', () => [sound.play(a, { times: 0, ...note('a') }), clock.advance(9000)], []],
  ['each by itself', () => [sound.play(a, note('a')), sound.play(a, note('a')), clock.advance(1000)], ['a', 'a']],
  ['from its second on', () => [sound.play(a, { from: 0.5, ...note('a') }), clock.advance(500)], ['a']],
  ['not after a stop', () => [sound.play(a, note('a')).stop(), clock.advance(1000)], []],
  [
    'not for a dead owner',
    () => [sound.play(a, { owner: { destroyed: true }, ...note('a') }), clock.advance(1000)],
    [],
  ],
])('a sound is over %s', (_, act, expected) => {
  // Loaded effects get their voice inside `play`, so the clock can move at once. Three rounds of a
  // one-second sound take 3000 ms: at 2990 the last still runs.
  act()
  expect(log).toEqual(expected)
})

test('effects and music stop by path, by kind, and all at once', () => {
  const music = sound.playMusic(a)
  const effects = [a, b, b].map((path) => sound.play(path, { times: 0 }))
  const stopped = () => [music, ...effects].map((playback) => playback.stopped)
  sound.stop(b)
  expect(stopped()).toEqual([false, false, true, true])
  sound.stopEffects()
  expect(stopped()).toEqual([false, true, true, true])
  const next = sound.playMusic(b)
  expect([music.stopped, sound.music === next]).toEqual([true, true])
  sound.stop(b)
  expect([next.stopped, sound.music]).toEqual([true, undefined])
})

test('what a page says ends with it', () => {
  const page = new Node()
  const line = sound.play(a, { page, ...note('a') })
  page.event('undisplay')
  clock.advance(1000)
  expect([line.stopped, log, page.listenerCount]).toEqual([true, [], 0])
})

test('music pauses and goes on where it was', async () => {
  const music = sound.playMusic(long, { times: 1, ...note('a') })
  await expect.poll(() => heard()).toEqual(['music'])
  clock.advance(600)
  music.pause()
  // The pause cleared the round's timer at 0.6 s, so this time doesn't count. `resume` sets a new
  // one for the remaining 400 ms: 390 leave it playing, 10 more end it.
  clock.advance(5000)
  expect([music.stopped, log]).toEqual([true, []])
  music.resume()
  expect(vi.mocked(Stream.prototype.sing).mock.lastCall?.[0]).toBeCloseTo(0.6)
  clock.advance(390)
  expect([music.stopped, log]).toEqual([false, []])
  clock.advance(10)
  expect([music.stopped, log]).toEqual([true, ['a']])
})

test('short music is decoded, and as loud as all music', async () => {
  const loudness = vi.spyOn(Howl.prototype, 'volume')
  sound.musicVolume = 0.5
  sound.playMusic(a, { times: 1 })
  await expect.poll(() => heard()).toEqual([a])
  sound.musicVolume = 1
  // The first volume is set before the effect has an id, so it is only stored until `sing` passes
  // it on; the second reaches the howl directly.
  expect(loudness.mock.calls.map(([volume]) => volume)).toEqual([0.5, 1])
})

test('a sound that is missing, or does not come, keeps nobody waiting', async () => {
  sound.play(broken, note('broken'))
  sound.playMusic('', { times: 1, ...note('none') })
  await expect.poll(() => log.sort()).toEqual(['broken failed', 'none failed'])
  const slow = wav()
  sound.play(slow, note('slow'))
  // No file can arrive within this synchronous step, so patience runs out first. The load itself
  // goes on, and `slow` can be played afterwards.
  clock.advance(5000)
  expect(log).toContain('slow failed')
  expect(await sound.load(slow)).toBe(true)
  sound.free(slow)
})

test('sounds heard longest ago make room, unless they play', async () => {
  const used = wav(70)
  const library = new Library((path) => path === used)
  const old = wav(40)
  // From the newest back the seconds add up to 60, 130 and 170, against room for 120: `used` is
  // over it but in use, so only `old` goes.
  for (const path of [old, used, wav(60)]) await library.load(path)
  expect([library.count, !!library.get(used), !!library.get(old)]).toEqual([2, true, false])
})

function wav(seconds = 1): string {
  const rate = 8000
  const length = rate * seconds
  // One byte per sample, in which 128 is silence; the 44 bytes of the header are all overwritten
  // below.
  const file = new Uint8Array(44 + length).fill(128)
  const head = new DataView(file.buffer)
  const write = (at: number, text: string) => file.set(new TextEncoder().encode(text), at)
  write(0, 'RIFF')
  head.setUint32(4, 36 + length, true)
  write(8, 'WAVEfmt ')
  const [size, pcm, channels, bits] = [16, 1, 1, 8]
  head.setUint32(16, size, true)
  head.setUint16(20, pcm, true)
  head.setUint16(22, channels, true)
  head.setUint32(24, rate, true)
  head.setUint32(28, rate, true)
  head.setUint16(32, 1, true)
  head.setUint16(34, bits, true)
  write(36, 'data')
  head.setUint32(40, length, true)
  return URL.createObjectURL(new Blob([file], { type: 'audio/wav' }))
}
