/*
 * Opens and closes pages through `terrok` and checks which of them are seen, what they were told
 * and what is left behind. The host and the engine are fakes made anew for each test; a test makes
 * them refuse, break or delay by changing their fields before the open. Time is moved on with
 * `clock.advance`, and `settle` lets work that has already begun go on.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { terrok } from '../terrok'
import type { FakeEngine } from '../testing/fake_engine'
import type { FakeHost } from '../testing/fake_host'
import { page, settle, start } from '../testing/start'
import { E_UI_TYPE } from './open_request'

const { STATIC_BACK, LAYER_1, LAYER_2, TIPS, STATIC_TOP, ANIMA } = E_UI_TYPE

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  ;({ host, engine } = await start())
})

/**
 * Turns an open into text: 'opened', or the message it failed with. The handlers are attached at
 * once, so a failure that comes while the test waits for something else doesn't count as
 * unhandled.
 */
const refusal = (opening: Promise<unknown>) =>
  opening.then(
    () => 'opened',
    (error: Error) => error.message,
  )

test('a page below the tips hides the layers beneath; closing shows only the highest that is left', async () => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('list', LAYER_1))
  await terrok.openUI(page('tip', TIPS))
  expect(engine.seen).toBe('list tip')
  await terrok.openUI(page('game', LAYER_2))
  expect(engine.seen).toBe('game tip')
  await terrok.closeUI(page('tip', TIPS))
  await terrok.closeUI(page('game', LAYER_2))
  expect(engine.seen).toBe('list')
  await terrok.closeUI({ type: LAYER_1 })
  expect(engine.seen).toBe('home')
  // The opening of 'game' hides the layer of 'home' a second time, yet 'home' is expected to hear
  // of it once.
  const told = engine.log.filter((line) => /^(home|list)/.test(line))
  expect(told).toEqual(['home.data', 'home.fold', 'list.data', 'list.fold', 'list.unfold', 'list.close', 'home.unfold'])
})

test('a page that closes with a short note shows what lay beneath at once', async () => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('lesson', LAYER_1))
  await terrok.openUI(page('note', ANIMA))
  // `closeUI` shows a single layer, the highest that is left. If the note's layer counted as that
  // one, 'home' would stay hidden.
  await terrok.closeUI(page('lesson', LAYER_1))
  expect(engine.seen).toBe('home note')
})

test('within a layer the order decides, then who came first', async () => {
  for (const [name, zOrder] of [
    ['a', 0],
    ['b', undefined],
    ['c', -1],
  ] as const) {
    await terrok.openUI(page(name, LAYER_1, { zOrder }))
  }
  // A missing `zOrder` becomes 0, so 'a' and 'b' are equal and keep the order in which they came;
  // 'c' with -1 goes behind both although it was opened last.
  const pages = terrok.debugGetUIManager().pages[LAYER_1]
  expect(pages.map((open) => open.mParamReqOpenUI.page)).toEqual(['c', 'a', 'b'])
})

test('a background is seen together with the pages of its layer', async () => {
  // The first node of a layer is its background. After `closeAllUI` the one of `LAYER_1` is
  // expected to be `false`, not `undefined`: it is hidden and kept, not removed.
  const seen = () => [STATIC_BACK, LAYER_1].map((layer) => engine.layers[layer][0]?.visible)
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('list', LAYER_1))
  expect(seen()).toEqual([true, true])
  await terrok.closeAllUI()
  expect(seen()).toEqual([true, false])
})

test('two taps open one page; the same page can stand on two layers', async () => {
  const first = terrok.openUI(page('a', LAYER_1))
  expect(await refusal(terrok.openUI(page('a', LAYER_1)))).toBe('请不要快速连点同一个UI打开')
  await first
  // The guard refuses while less than 1000 ms have passed: 999 is still a repetition. One more
  // millisecond gets the tap past the guard, and then the manager refuses it because the page is
  // already there.
  clock.advance(999)
  expect(await refusal(terrok.openUI(page('a', LAYER_1)))).toBe('请不要快速连点同一个UI打开')
  clock.advance(1)
  expect(await refusal(terrok.openUI(page('a', LAYER_1)))).toBe('a已经存在, 打开失败')
  // The clock hasn't been advanced since the last refusal, so this passes only if that failed open
  // released the guard. The manager looks pages up by layer too, and finds no 'a' among the tips.
  await terrok.openUI(page('a', TIPS))
  expect(engine.seen).toBe('a a')
  expect(engine.touchLocks).toBe(0)
})

/**
 * Each entry breaks the open at a different step. The first ones fail before anything is hidden;
 * the last two fail in `hand`, when 'home' has already been folded and must be brought back.
 */
const failures: Record<string, () => void> = {
  'the host refuses it': () => void (host.views.b = { returnCode: 5 }),
  'a resource is missing': () => void engine.broken.add('b.atlas'),
  'the view fails': () => void engine.broken.add('b'),
  'it has no setPageData': () => void (engine.scripts.b = { setPageData: undefined }),
  'its data breaks it': () => {
    engine.scripts.b = {
      setPageData() {
        throw new Error('broken')
      },
    }
  },
}

test.each(Object.keys(failures))('when %s, nothing stays behind and the next tap opens the page', async (name) => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('tip', TIPS))
  const before = [...engine.loaded]
  // Where a resource is missing, only 'b.atlas' breaks: 'a.atlas' may have arrived and has to be
  // given back too. `playTrans` brings in the clouds, which must open again after each failure.
  const request = page('b', LAYER_1, { atlas: ['a.atlas', 'b.atlas'], templet: ['b.sk'], playTrans: true })
  failures[name]()
  const opening = refusal(terrok.openUI(request))
  expect(await opening).not.toBe('opened')
  await settle()
  expect(engine.seen).toBe('home tip')
  expect(engine.loaded).toEqual(before)
  // A failed open first removes its page, which opens the clouds, and then brings back what it had
  // hidden. So 'home.unfold' comes last if 'home' was folded, otherwise 'exit_anima'.
  expect(engine.log.at(-1)).toBe(engine.log.includes('home.fold') ? 'home.unfold' : 'exit_anima')
  expect(engine.log).toContain('exit_anima')
  expect(engine.touchLocks).toBe(0)

  host.views.b = { type: 'H5' }
  engine.broken.clear()
  engine.scripts.b = {}
  // The same request at the same clock time: the guard would refuse it if the failure hadn't
  // released it.
  await terrok.openUI(request)
  expect(engine.seen).toBe('b tip')
})

test("a page that breaks when it is hidden or seen again stands in nobody's way", async () => {
  const broken = () => {
    throw new Error('broken')
  }
  // 'behind' shares the layer with 'home', so an error thrown by one must not keep the other from
  // being hidden or shown.
  engine.scripts.home = { onPageFold: broken, onPageUnfold: broken }
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('behind', STATIC_BACK))
  await terrok.openUI(page('a', LAYER_1))
  expect(engine.seen).toBe('a')
  await terrok.closeUI(page('a', LAYER_1))
  expect(engine.seen).toBe('home behind')
})

test('a host that is slow to answer, or never does, keeps no page of the client away', async () => {
  host.holds.add('requestOpenView')
  const opening = terrok.openUI(page('a', LAYER_1))
  // First it is asked about the page, then about what lies behind it.
  for (const ms of [5000, 1000]) {
    clock.advance(ms)
    // Lets the open get as far as its next question before the clock moves on; a single step of
    // 6000 ms would pass before the second wait had begun.
    await settle()
  }
  await opening
  // The answers come after the open has gone on without them, and must change nothing.
  host.answerHeld()
  await settle()
  expect(engine.seen).toBe('a')
})

test('a page that is closed while it loads never shows, and gives back what it had loaded', async () => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('first', LAYER_1))
  const before = [...engine.loaded]
  // Closes the page at two moments: while its atlas loads, and while its view does.
  for (const slow of ['a.atlas', 'a']) {
    // Takes each round out of the guard's 1000 ms, so that it can't be the guard that refuses 'a'.
    clock.advance(1000)
    engine.slow.add(slow)
    const opening = refusal(terrok.openUI(page('a', LAYER_1, { atlas: ['a.atlas'] })))
    await settle()
    await terrok.closeUI(page('a', LAYER_1))
    engine.arrive()
    expect(await opening).toBe('页面实体不存在:a')
    await settle()
    expect(engine.seen).toBe('first')
  }
  expect(engine.view('a')).toBeUndefined()
  expect(engine.loaded).toEqual(before)
})

test('the background goes with the last page that stands, although another one is still on its way', async () => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('mall', LAYER_1))
  engine.slow.add('a.atlas')
  const opening = refusal(terrok.openUI(page('bill', LAYER_1, { atlas: ['a.atlas'], isWanted: () => false })))
  await settle()
  await terrok.closeUI(page('mall', LAYER_1))
  // The background of the layer. It has to go when 'mall' closes, because 'bill' has no node yet
  // and the bare background would cover 'home'.
  const covers = () => engine.layers[LAYER_1][0].visible
  expect(covers()).toBe(false)
  engine.arrive()
  await opening
  expect([covers(), engine.seen]).toEqual([false, 'home'])
})

test('while a page loads, what lies beneath it is seen, and hears that the host has closed its own', async () => {
  await terrok.openUI(page('home', STATIC_BACK))
  await terrok.openUI(page('list', LAYER_1))
  engine.slow.add('a.atlas')
  for (const layer of [STATIC_BACK, LAYER_2]) terrok.openUI(page('late', layer, { atlas: ['a.atlas'] })).catch(() => {})
  await settle()
  await terrok.closeUI(page('list', LAYER_1))
  expect(engine.seen).toBe('home')
  host.say('action_flush_top_ui')
  await settle()
  // The first unfold comes from closing 'list', the second from the host's message. The page still
  // loading on the layer of 'home' has no node, so it is passed over as top page.
  expect(engine.log.slice(-2)).toEqual(['home.unfold', 'home.unfold'])
})

test('a page of the host ends in its own error, and a second tap does not open it twice', async () => {
  host.views.pay = { returnCode: 0, type: 'native' }
  // With an empty `model` the page takes no place in the layers, but it can still have the clouds.
  const pay = { model: '', page: 'pay', type: STATIC_TOP, playTrans: true }
  expect(await refusal(terrok.openUI(pay))).toBe('打开原生页面')
  expect(engine.log).toEqual(['enter_anima', 'exit_anima'])
  // Unlike a real failure, this end doesn't release the guard: the host has opened the page, so
  // another tap would open it again.
  expect(await refusal(terrok.openUI(pay))).toBe('请不要快速连点同一个UI打开')
})

test('a hundred pages opened and closed leave nothing behind', async () => {
  const visit = async (name: string) => {
    engine.scripts[name] = {
      setPageData(response) {
        response.onMessage('news', () => {})
        // Not awaited, so the page doesn't wait for this file before it goes on.
        response.loadAtlas(['more.atlas'])
        response.pagePrepared()
      },
    }
    await terrok.openUI(page(name, LAYER_1, { atlas: ['a.atlas', 'a.atlas'], templet: ['a.sk'], playTrans: true }))
    await terrok.closeUI(page(name, LAYER_1))
    await settle()
  }
  // The first visit loads the layer's background, which stays for later pages, so the count starts
  // after it.
  await visit('first')
  const count = () => [engine.layers.flat().length, engine.loaded.length, clock.count, host.waiting]
  const before = count()
  for (let i = 0; i < 100; i++) await visit(`page${i}`)
  expect(count()).toEqual(before)
})

test('a page gets its clean-ups before and after its view goes, whatever breaks on the way', async () => {
  const log: string[] = []
  // Notes whether the view still exists at the moment of the clean-up.
  const note = (what: string) => ({ dispose: () => void log.push(`${what} ${!!engine.view('a')}`) })
  engine.scripts.a = {
    setPageData(response, params) {
      log.push(JSON.stringify(params))
      // Registered first but expected last: the order depends on when the view goes, not on who
      // registered first.
      response.addDisposeAfterPageRemove(note('after'))
      response.addDisposeBeforePageRemove(note('before'))
      response.onMessage<string>('news', (text) => log.push(text))
    },
    onPageClose() {
      throw new Error('broken')
    },
  }
  await terrok.openUI(page('a', LAYER_1))
  terrok.sendMessageSyn({ messageName: 'news', data: 'heard' })
  await terrok.closeUI(page('a', LAYER_1))
  terrok.sendMessageSyn({ messageName: 'news', data: 'too late' })
  // The request had no `params`, so the page gets an empty object. 'too late' is absent because
  // the subscription ended with the page.
  expect(log).toEqual(['{}', 'heard', 'before true', 'after false'])
})
