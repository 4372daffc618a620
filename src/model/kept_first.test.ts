/*
 * Loads pages through `KeptFirst` against a fake host and compares what they drew, in order. `has`
 * sets what the service answers for the list, and `open` makes a new page each time, so only the
 * client's cache links one call to the next. That cache is emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { terrok } from '../terrok/terrok'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import { KeptFirst } from './kept_first'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  terrok.activeProtoCache()
})

const has = (data: unknown) => (host.service['/list'] = { code: 200, data, time: 1 })

/** Opens a page, and gives what it drew until the service was heard. */
async function open({ destroyed = false, draw = (_: unknown) => {} } = {}) {
  const drawn: unknown[] = []
  const page = new KeptFirst({ destroyed })
  await page.load(
    ['list'],
    (data) => {
      // Goes before the push, so an answer that `draw` throws at isn't recorded as drawn.
      draw(data)
      drawn.push(data)
    },
    () => drawn.push('failed'),
  )
  return drawn
}

test('a page draws what is kept, and again only if there is something newer', async () => {
  has('old')
  expect(await open()).toEqual(['old'])
  expect(await open()).toEqual(['old'])
  has('new')
  expect(await open()).toEqual(['old', 'new'])
  expect(await open({ destroyed: true })).toEqual([])
  // What shows already stays without a word.
  host.service['/list'] = { code: 500 }
  expect(await open()).toEqual(['new'])
})

test('two that ask at once both get what is newer', async () => {
  has('old')
  await open()
  has('new')
  // Whichever asks second may find the new answer kept already. It still draws it, because the
  // comparison is with the hash of what it showed first.
  expect(await Promise.all([open(), open()])).toEqual([
    ['old', 'new'],
    ['old', 'new'],
  ])
})

test('what is kept and makes no sense gives way to a better answer; nothing at all is a failure', async () => {
  const draw = (data: unknown) => {
    if (data === 'nonsense') throw new Error('no list')
  }
  has('nonsense')
  expect(await open({ draw })).toEqual(['failed'])
  has('list')
  expect(await open({ draw })).toEqual(['list'])
  terrok.activeProtoCache()
  host.service['/list'] = { code: 500 }
  expect(await open({ draw })).toEqual(['failed'])
  await settle()
})

test('an answer that gets lost is asked for once more; after 30 s of silence the page hears that it has none', async () => {
  has('list')
  // Goes second by second, as the wait for the repeated request only begins once the first wait
  // has run out and its promises have settled.
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      await settle()
      clock.advance(1000)
    }
    await settle()
  }
  host.holds.add('requestData')
  const lost = open()
  // The hold is lifted before the repeat goes out, so that one is answered.
  await pass(7)
  host.holds.clear()
  await pass(1)
  expect(await lost).toEqual(['list'])

  terrok.activeProtoCache()
  host.holds.add('requestData')
  const silent = open()
  await pass(30)
  expect(await silent).toEqual(['failed'])
})

test('a child waits with the ring for what it has not seen yet, and not for what it comes back to', async () => {
  const page = new KeptFirst({ destroyed: false })
  const load = async (path: string) => {
    // As after a lesson: nothing is kept for so long.
    terrok.activeProtoCache()
    host.holds.add('requestData')
    host.received.length = 0
    page.load([path], () => {})
    clock.advance(1000)
    const hasRing = JSON.stringify(host.heard('requestOpenView')).includes('show_loading_animation')
    host.answerHeld()
    await settle()
    clock.advance(1000)
    await settle()
    return hasRing
  }
  has('old')
  host.service['/other'] = { code: 500 }
  const rings: boolean[] = []
  for (const path of ['list', 'list', 'other', 'other', 'list']) rings.push(await load(path))
  // The first "list" shows, so the second needs no ring. "other" fails, which leaves nothing noted
  // as shown: it rings again, and so does "list" after it.
  expect(rings).toEqual([true, false, true, true, true])
})
