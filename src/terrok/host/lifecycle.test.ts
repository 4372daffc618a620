/*
 * Plays the host's side of a client's life: it shuts the client down, starts it again and checks
 * what comes back. Most state passes through the fake host, so a test that hands the same `host`
 * to a second `start` sees what the first client left there, while a new FakeEngine shows only
 * what the second one drew. Time moves only as far as a test advances the clock, and `settle` lets
 * pending promises run on, so it must follow whatever the host says before the result can be
 * checked.
 */
import { expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { terrok } from '../terrok'
import { FakeEngine } from '../testing/fake_engine'
import type { FakeHost } from '../testing/fake_host'
import { page, settle, start } from '../testing/start'
import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../ui/open_request'

const { STATIC_BACK, LAYER_1, TIPS, STATIC_TOP } = E_UI_TYPE

/**
 * Opens the pages one after another. The second that passes after each keeps the next from
 * counting as a repeated tap.
 */
async function open(...requests: ParamReqOpenUI[]) {
  for (const request of requests) {
    await terrok.openUI(request)
    clock.advance(1000)
  }
}

/**
 * `say` only delivers the message; saving and releasing go on in promises, hence the `settle`.
 * With the default 0 the pages are saved as they stand, since only 1 closes them first.
 */
async function shutDown(host: FakeHost, returnToMain: number | string = 0) {
  host.say('action_shutdown_h5_ui', { returnToMain })
  await settle()
}

// Covers the whole round trip: page order, parameters of several shapes, the login and a cached
// answer.
test('after a shutdown the same pages stand again, in order, with login and answers', async () => {
  const { host, engine } = await start()
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7, token: 't7' })
  host.service['/a'] = { code: 200, data: 'kept', time: clock.now() }
  await terrok.reqProto({ proto: 'a' })
  await open(
    page('home', STATIC_BACK),
    page('a', LAYER_1, { params: { id: 3 }, playTrans: true }),
    page('b', LAYER_1, { params: ['x', null, 2] }),
    page('c', LAYER_1, { recoverOrder: 2, params: 12 as never }),
    // The same page on the next layer that has any: no repeated tap.
    page('c', TIPS),
  )
  await shutDown(host)
  expect(engine.log).toContain('home.close{"shutdownUI":true}')
  expect(engine.layers.flat()).toEqual([])
  expect(host.heard('action_shutdown_h5_ui_success')).toHaveLength(1)

  const next = new FakeEngine()
  for (const name of ['a', 'b', 'c'])
    next.scripts[name] = {
      setPageData({ paramsPassType, playTrans, pagePrepared }, params) {
        next.log.push(JSON.stringify([paramsPassType, playTrans, params]))
        pagePrepared()
      },
    }
  // The host is the same one as before, so what it has heard from the first client must be left
  // out of the count below.
  const reported = host.heard('action_page_prepared').length
  expect((await start({ host, engine: next })).recover).toBe(true)
  // The page with `recoverOrder: 2` comes back before a and b, though it was opened after them.
  // Home is not listed, but `recover` is true only if a page stands on STATIC_BACK.
  expect(next.seen).toBe('c a b c')
  // The false is `playTrans`: page a was opened with true, but a page that comes back does so
  // without its entrance.
  for (const params of ['{"id":3}', '["x",null,2]', '12']) expect(next.log).toContain(`[1,false,${params}]`)
  expect(next.log).not.toContain('enter_anima')
  // The reopened pages each report themselves ready, but `followHost` blocks these messages and
  // sends a single one at the end. Its repeat would need another 5000 ms.
  expect(host.heard('action_page_prepared').length).toBe(reported + 1)
  expect(terrok.getCookieSyn()?.uid).toBe(7)
  expect((await terrok.reqProto({ proto: 'a' })).isCache).toBe(true)
})

// The request's resolution is altered in the saved state, to show that a returning page takes that
// of the present screen.
test('a host that is slow to tell of the pages brings them back all the same, for the screen that there is now', async () => {
  const { host } = await start()
  const request = page('home', STATIC_BACK)
  await open(request)
  expect(request.resolution).toBe(E_RESOLUTION_TYPE.RATIO_PAD)
  await shutDown(host)
  const saved = host.app.get('ui_state') as string
  // A PC's window had another shape then.
  host.app.set('ui_state', saved.replace('"resolution":0', '"resolution":1'))
  host.holds.add('getLocalData')
  const starting = start({ host })
  await settle()
  // Still within the 15,000 ms of LONGEST_START, so the read of the pages has not given up when
  // the host answers at last.
  clock.advance(12_000)
  host.answerHeld()
  expect((await starting).engine.seen).toBe('home')
  expect(terrok.debugGetUIManager().getTopPage()?.mParamReqOpenUI.resolution).toBe(E_RESOLUTION_TYPE.RATIO_PAD)
})

// Only the first two reads get an answer; the third, of the cached answers, stays open. It passes
// no limit of its own, so it must fail within the 6000 ms below, and the pages then open without
// it.
test('a host that has lost the kept answers keeps the family waiting for moments only', async () => {
  const { host } = await start()
  terrok.setCookieSyn({ uid: 7 })
  await open(page('home', STATIC_BACK))
  await shutDown(host)
  host.holds.add('getLocalData')
  const engine = new FakeEngine()
  // Not awaited, because this start cannot end before the clock is moved on below.
  start({ host, engine })
  await settle()
  for (const _told of ['pages', 'login']) {
    host.answerHeld()
    host.holds.add('getLocalData')
    await settle()
  }
  clock.advance(6000)
  await settle()
  expect(engine.seen).toBe('home')
})

// The first report disposes its own listener and sets one repeat after 5000 ms. The repeat
// therefore finds no listener that would set another, and the count stays at two even after a
// further minute.
test('a host hears twice that a page stands, as it keeps its cover until then', async () => {
  const { host, engine } = await start()
  engine.scripts.home = { setPageData: ({ pagePrepared }) => pagePrepared() }
  await open(page('home', STATIC_BACK))
  const heard = () => host.heard('action_page_prepared').length
  expect(heard()).toBe(1)
  clock.advance(5000)
  expect(heard()).toBe(2)
  clock.advance(60_000)
  expect(heard()).toBe(2)
})

// The answer goes out at once and once more after 5000 ms. A full minute passes here, so two also
// means that no third one follows.
test('a host that has not ended the client yet hears again that it can', async () => {
  const { host } = await start()
  await shutDown(host)
  clock.advance(60_000)
  expect(host.heard('action_shutdown_h5_ui_success')).toHaveLength(2)
})

// The page `calls` has no `isQuestion` mark, but a function among its parameters has the same
// effect.
test('a question does not come back: nobody would hear its answer', async () => {
  const { host } = await start()
  await open(
    page('home', STATIC_BACK),
    page('asks', TIPS, { isQuestion: true }),
    page('calls', TIPS, { params: [() => {}] }),
  )
  await shutDown(host)
  expect((await start({ host })).engine.seen).toBe('home')
})

// Page a opens `news` before the saved `news` has its turn. The saved request then meets a page
// that already stands, which must neither count as a failure nor stop b behind it.
test('a page that another one has opened by itself meanwhile keeps none from coming back', async () => {
  const { host } = await start()
  await open(page('home', STATIC_BACK), page('a', LAYER_1), page('news', TIPS), page('b', STATIC_TOP))
  await shutDown(host)
  const engine = new FakeEngine()
  engine.scripts.a = { setPageData: () => void terrok.openUI(page('news', TIPS)) }
  expect((await start({ host, engine })).recover).toBe(true)
  expect(engine.seen).toBe('a news b')
})

// The sign-out happens while a receives its data, so b, which is next in line, must not open any
// more.
test('a child who is signed out while its pages come back gets no more of them', async () => {
  const { host } = await start()
  await open(page('home', STATIC_BACK), page('a', LAYER_1), page('b', TIPS))
  await shutDown(host)
  const engine = new FakeEngine()
  engine.scripts.a = { setPageData: () => terrok.clearCookieSyn() }
  await start({ host, engine })
  expect(engine.seen).toBe('a')
})

// One page that fails undoes the whole return: the pages already reopened, the login and the saved
// state all go. Otherwise the next start would fail on the same page.
test('a page that cannot come back takes the saved state with it, and the fresh start stands alone', async () => {
  const { host } = await start()
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7 })
  await open(page('home', STATIC_BACK), page('a', LAYER_1), page('b', TIPS))
  await shutDown(host)
  const engine = new FakeEngine()
  engine.broken.add('a')
  expect((await start({ host, engine })).recover).toBe(false)
  expect(engine.seen).toBe('')
  expect(terrok.debugGetUIManager().pages.flat()).toEqual([])
  expect(terrok.getCookieSyn()).toBeUndefined()
  // The same client must remain usable after the failure, without a new start.
  await open(page('login', STATIC_BACK))
  expect(engine.seen).toBe('login')
  expect((await start({ host })).recover).toBe(false)
  expect([...host.app.keys()]).toEqual([])
})

// The second shutdown comes while a is still loading, so the pages are not saved again and the
// host keeps the complete first state. The next start restores that and then forgets it, which is
// why the last one, with no shutdown before it, finds nothing.
test('a shutdown while the pages come back loses none, and once they stand they are not kept', async () => {
  const { host } = await start()
  terrok.setCookieSyn({ uid: 7 })
  // A parameter that contains itself can't be written as plain JSON, yet it must not keep page a
  // from being saved.
  const round: Record<string, unknown> = {}
  round.self = round
  await open(page('home', STATIC_BACK), page('a', LAYER_1, { params: { id: 3, round } }), page('b', TIPS))
  await shutDown(host)
  const slow = new FakeEngine()
  slow.slow.add('a')
  const late = start({ host, engine: slow })
  await settle()
  await shutDown(host)
  slow.arrive()
  await late
  const engine = new FakeEngine()
  expect((await start({ host, engine })).recover).toBe(true)
  expect(engine.seen).toBe('a b')
  expect(terrok.getCookieSyn()?.uid).toBe(7)
  expect((await start({ host })).recover).toBe(false)
})

// Here not even the login is back when the shutdown comes. `saveStates` then writes nothing, as an
// empty state would replace the good one.
test('a shutdown while the host still tells what it has kept loses nothing of it', async () => {
  const { host } = await start()
  terrok.setCookieSyn({ uid: 7, token: 't7' })
  await open(page('home', STATIC_BACK))
  await shutDown(host)
  host.holds.add('getLocalData')
  const late = start({ host })
  await settle()
  await shutDown(host)
  host.answerHeld()
  await late
  expect((await start({ host })).engine.seen).toBe('home')
  expect(terrok.getCookieSyn()?.uid).toBe(7)
})

// The page does return, but `recover` stays false because STATIC_BACK is empty, and so the caller
// knows that it must still open a home.
test('a page that stood before the first one comes back, and the fresh start lays that beneath it', async () => {
  const { host } = await start()
  await open(page('a', LAYER_1))
  await shutDown(host)
  const { engine, recover } = await start({ host })
  expect([engine.seen, recover]).toEqual(['a', false])
})

// The rest of the kept login, such as `uid`, stays as it was.
test('an authorization that the host has renewed meanwhile takes the place of the kept one', async () => {
  const { host } = await start()
  terrok.setCookieSyn({ uid: 7, qolo_ol_home_auth: 'old' })
  await open(page('home', STATIC_BACK))
  await shutDown(host)
  host.nativeInfo!.authorization = 'new'
  await start({ host })
  expect(terrok.getCookieSyn()).toMatchObject({ uid: 7, qolo_ol_home_auth: 'new' })
})

test('a shutdown before any page stood is followed by a fresh start', async () => {
  const { host } = await start()
  await shutDown(host)
  expect((await start({ host })).recover).toBe(false)
})

test('who signed out is not signed in again by the next start', async () => {
  const { host } = await start()
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7, token: 't7' })
  host.service['/a'] = { code: 200, data: 'kept', time: clock.now() }
  await terrok.reqProto({ proto: 'a' })
  await open(page('home', STATIC_BACK))
  await shutDown(host)
  await start({ host })
  expect(terrok.getCookieSyn()?.uid).toBe(7)
  terrok.clearCookieSyn()
  await shutDown(host)
  // The first shutdown had stored `proto_state` as well. After the sign-out it must be gone, or
  // the next start would find the old login in it.
  expect([...host.app.keys()]).toEqual(['ui_state'])
  await start({ host })
  expect(terrok.getCookieSyn()).toBeUndefined()
})

// `activeProtoCache` is not called here. The restore turns the cache on itself, so the failed
// request below is not reported as a lost network.
test('the login comes back also when no answers were kept; after a sign-out the pages do not', async () => {
  const { host } = await start()
  terrok.setCookieSyn({ uid: 7, token: 't7' })
  await open(page('home', STATIC_BACK))
  await shutDown(host)
  expect((await start({ host })).recover).toBe(true)
  expect(terrok.getCookieSyn()?.uid).toBe(7)
  // One request that fails is no lost network, for which a home would give up.
  host.service['/a'] = { code: 1000 }
  await expect(terrok.reqProto({ proto: 'a' })).rejects.toThrow()
  expect(host.heard('event_network_error')).toEqual([])
  await shutDown(host)
  // This sign-out comes after the save, so it has to take back pages that the host already holds.
  terrok.clearCookieSyn()
  expect((await start({ host })).recover).toBe(false)
})

// Hosts may send the flag as a number or as text; `shutDown` compares it as text, so both count.
test.each([1, '1'])(
  'a shutdown with a return to the main page (%j) keeps only the static layers',
  async (returnToMain) => {
    const { host, engine } = await start()
    await open(page('home', STATIC_BACK), page('a', LAYER_1), page('result', STATIC_TOP))
    await shutDown(host, returnToMain)
    expect(engine.log.filter((line) => line.includes('close'))[0]).toBe('a.close{"shutdownUI":true}')
    const next = await start({ host })
    expect(next.engine.seen).toBe('home result')
  },
)

test('the host hides, shows, refreshes and returns, and hears when it is done', async () => {
  const { host, engine } = await start()
  await open(page('home', STATIC_BACK), page('a', LAYER_1))
  const steps = [
    ['action_hide_ui', 'rests'],
    ['action_show_ui', 'draws'],
    ['action_flush_top_ui', 'a.unfold'],
    ['action_return_to_main', 'home.unfold'],
  ]
  // Each effect must be the last line in the engine's log. The return to main closes a, which is
  // why home unfolds in the last step.
  for (const [action, effect] of steps) {
    host.say(action)
    await settle()
    expect(engine.log.at(-1)).toBe(effect)
    expect(host.heard(`${action}_success`)).toHaveLength(1)
  }
  expect(engine.seen).toBe('home')
})

// A message without data and a page that was never named get no answer at all. A named page that
// can't open gets `action_failed`, with the `param` of the request handed back.
test('the host opens the pages that are named for it, and no others', async () => {
  const { host, engine } = await start()
  terrok.addPreDefineUI(page('named', LAYER_1))
  host.say('action_open_view')
  host.say('action_open_view', { module: 'm', page: 'other' })
  host.say('action_open_view', { module: 'm', page: 'named' })
  await settle()
  expect(engine.seen).toBe('named')
  expect(host.heard('action_open_view_success')).toEqual([{ module: 'm', page: 'named' }])
  clock.advance(1000)
  host.say('action_open_view', { module: 'm', page: 'named', param: 1 })
  await settle()
  const failed = { code: 100, msg: 'named已经存在, 打开失败', action: 'action_open_view', param: 1 }
  expect(host.heard('action_failed')).toEqual([failed])
})

// The second `init` ignores the engine it is given and keeps the first. Its `recover: true` tells
// the caller to open no home, though nothing was restored.
test('started twice it answers at once; destroyed it starts afresh', async () => {
  const { engine } = await start()
  const again = { engine: new FakeEngine(), resolution: 0 }
  expect(await terrok.init(again)).toEqual({ recover: true })
  expect(terrok.getEngine()).toBe(engine)
  const { recover } = await start()
  expect(recover).toBe(false)
})
