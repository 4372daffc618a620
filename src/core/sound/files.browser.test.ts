/*
 * Fetches each looping sound in a real browser and checks its type, size, length and both ends.
 */
import { expect, test } from 'vitest'

test.each([
  ['class_exercise/music/towerBGM.mp3', 'audio/mpeg', 14.08],
  ['ql_sprite/10sound/dy.wav', 'audio/wav', 14.72],
])('the loop %s is small, has its true length, and starts over without a gap', async (path, type, seconds) => {
  const file = await fetch(`/${path}`)
  const data = await file.arrayBuffer()
  expect([file.headers.get('content-type'), data.byteLength < 100_000]).toEqual([type, true])
  const element = new Audio(`/${path}`)
  await expect.poll(() => element.duration).toBeCloseTo(seconds)
  const sound = await new OfflineAudioContext(1, 1, 22050).decodeAudioData(data)
  expect(sound.duration).toBeCloseTo(seconds)
  const samples = sound.getChannelData(0)
  // At 22050 Hz, 400 samples are about 18 ms; silence there, such as an encoder's padding, would
  // be heard as a gap.
  const ends = [samples.subarray(0, 400), samples.subarray(-400)]
  for (const end of ends) expect(Math.max(...end)).toBeGreaterThan(0.03)
})
