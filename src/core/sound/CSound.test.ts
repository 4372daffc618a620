/*
 * Checks the order in which the pet's lines begin, without any sound. The engine's `play` is
 * replaced by one that notes each line in `begun`; a test ends a line by hand through `end` and
 * moves time with `clock.advance`. The notes and the one `CSound` are shared, so both are emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'

/** What was begun, and how to end it. */
const begun: { url: string; end(): void; voice: { destroyed: boolean } }[] = []
vi.mock('../../engine/sound/sound', () => ({
  sound: {
    play(url: string, { done }: { done(): void }) {
      const voice = { destroyed: false }
      const end = () => {
        voice.destroyed = true
        done()
      }
      begun.push({ url, end, voice })
      return voice
    },
  },
}))
const { CSound, speak } = await import('./CSound')

const said = () => begun.map(({ url }) => url.split('/').pop()!.replace('.wav', ''))
const endLast = () => begun.at(-1)!.end()

beforeEach(() => {
  begun.length = 0
  CSound.instance().clean()
})

test('lines wait for each other in the order in which they were asked for, each once', () => {
  const heard: string[] = []
  for (const line of ['a', 'b', 'c', 'b']) speak(line, () => heard.push(line))
  clock.advance(5000)
  // Still held after 5 of its 10 seconds, so it is ignored, as the second 'b' was.
  speak('a')
  expect(said()).toEqual(['a'])
  endLast()
  endLast()
  endLast()
  expect([said(), heard]).toEqual([
    ['a', 'b', 'c'],
    ['a', 'b', 'c'],
  ])
  // All is quiet: the next one begins at once.
  speak('a')
  expect(said()).toEqual(['a', 'b', 'c', 'a'])
})

test('a line whose end is never told holds up the others for eight seconds, and itself for ten', () => {
  speak('a')
  clock.advance(7999)
  speak('b')
  expect(said()).toEqual(['a'])
  clock.advance(1)
  // At 8000 ms 'a' counts as lost and 'c' begins at once, while 'b' stays queued until a line
  // ends.
  speak('c')
  expect(said()).toEqual(['a', 'c'])
  // The one that waited comes after the one that passed it.
  endLast()
  expect(said()).toEqual(['a', 'c', 'b'])

  CSound.instance().clean()
  speak('a')
  clock.advance(9999)
  speak('a')
  expect(said()).toHaveLength(4)
  clock.advance(1)
  speak('a')
  expect(said()).toHaveLength(5)
})

test('a line that was silenced along with all else holds up nobody', () => {
  speak('a')
  speak('b')
  endLast()
  // 'b' left the queue when it began, so its age can't be told; only the destroyed voice shows
  // that it is over.
  begun.at(-1)!.voice.destroyed = true
  speak('c')
  expect(said()).toEqual(['a', 'b', 'c'])
})

test('lines that waited on a page are not said on the next', () => {
  speak('a')
  speak('b')
  CSound.instance().clean()
  // This late end finds an empty queue and begins nothing.
  begun[0].end()
  speak('c')
  expect(said()).toEqual(['a', 'c'])
})
