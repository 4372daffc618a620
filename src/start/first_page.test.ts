/*
 * Plays out how a stored login leads to the first page, with a fake engine and a fake host in
 * place of the real ones. `begin` prepares both and hands out a fresh `GameMain`; a test then
 * calls one of its entry points, lets pending work finish with `settle` and moves time on with
 * `clock.advance`. The order of these steps matters: a held answer is let go only after the wait
 * that it should outlast. Outcomes are read from `engine.seen`, the host's disk and the login that
 * `terrok` holds.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { AREA_TYPE } from '../common/region'
import { reqAbroadMap, reqMap } from '../common/request_paths'
import { AreaConfig } from '../core/session/AreaConfig'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { door } from '../model/new_login/door'
import { terrok } from '../terrok/terrok'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { GameMain } from './GameMain'
import { predefinedPages } from './predefined_pages'

const cookie = { qolo_ol_home_uid: '7', qolo_ol_home_time: '1', qolo_ol_home_token: 'token' }

/**
 * The disk is filled only after `start` has returned, so `start` itself runs without these logins.
 * The keys of `answers` are request paths with a slash in front, those of `disk` the names that
 * the logins are stored under.
 */
async function begin(disk: Record<string, unknown>, answers: Record<string, unknown> = {}) {
  const engine = new FakeEngine()
  const { host } = await start({ engine })
  for (const page of predefinedPages()) terrok.addPreDefineUI(page)
  for (const [key, value] of Object.entries(disk)) host.disk.set(key, value)
  Object.assign(host.service, answers)
  return { engine, host, game: new GameMain() }
}

// `AreaConfig` is one shared instance and a test below switches it to overseas, so it has to be
// set back before each test.
beforeEach(() => {
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
})

const user = (isNewUser?: unknown) => ({ code: 200, time: 1, data: { id: 7, isNewUser } })

// `kept` says whether `cookie_info` is on the disk at the end. Of the stored logins only the one
// answered with code 401 is erased; the other failures lead to the login page but leave it there.
// Only the number 1 as the flag opens `guide_view`; the text '1' leads to `home_enter`, as 0 does.
test.each<[what: string, stored: object | undefined, reply: object | undefined, page: string, kept: boolean]>([
  ['no login', undefined, undefined, 'login_view', false],
  ['a login without a user', { ...cookie, qolo_ol_home_uid: '' }, user(), 'login_view', true],
  ['a child', cookie, user(0), 'home_enter', true],
  ['a new child', cookie, user(1), 'guide_view', true],
  ['a child whose flag is a text', cookie, user('1'), 'home_enter', true],
  ['an answer without a user', cookie, { code: 200, time: 1 }, 'login_view', true],
  ['an expired login', cookie, { code: 401 }, 'login_view', false],
  ['no network', cookie, { code: -5201314 }, 'login_view', true],
  ['no answer', cookie, undefined, 'login_view', true],
])('%s', async (_, stored, reply, page, kept) => {
  const { engine, host, game } = await begin(stored ? { cookie_info: stored } : {}, { [`/${reqMap.myInfo}`]: reply })
  game.openUI()
  await settle()
  // What fails is asked again.
  clock.advance(3100)
  await settle()
  expect([engine.seen, host.disk.has('cookie_info')]).toEqual([page, kept])
})

test.each([
  ['is let in from the login page', () => {}, 'home_enter'],
  ['leaves the page to whoever was quicker there', () => door.letIn(), 'login_view'],
])('a child whose service is slow waits for 15 seconds at most, and %s', async (_, meanwhile, page) => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user() })
  host.holds.add('requestData')
  game.openUI()
  await settle()
  clock.advance(15_100)
  await settle()
  // Nothing is under way there that would keep the page from offering the phone's own number.
  expect([engine.seen, door.waiting.size]).toEqual(['login_view', 0])
  // Runs while the login page stands and before the late answer arrives. After `door.letIn()` the
  // answer no longer changes the page; otherwise it still leads to `home_enter`. The stored login
  // stays either way.
  meanwhile()
  host.answerHeld()
  await settle()
  expect([engine.seen, host.disk.has('cookie_info')]).toEqual([page, true])
})

test('who is let in late from the login page keeps its English login', async () => {
  const disk = { cookie_info: cookie, zorvus_cookie: { token: 'english' } }
  const { host, game } = await begin(disk, { [`/${reqMap.myInfo}`]: user() })
  host.holds.add('requestData')
  game.openUI()
  await settle()
  clock.advance(15_100)
  await settle()
  host.answerHeld()
  await settle()
  // The two stored logins end up in one: `uid` comes from `cookie_info`, `X-USER-TOKEN` from the
  // token of `zorvus_cookie`.
  expect(terrok.getCookieSyn()).toMatchObject({ uid: '7', 'X-USER-TOKEN': 'english' })
})

test.each([
  ['got lost', new Promise(() => {})],
  ['is that there is no network yet', { code: 1000 }],
])('a child is let in although the first answer about it %s', async (_, answer) => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user() })
  // Replaces one answer only; later requests get `user()` again. In the first row the promise
  // never settles, so only a time limit can lead to a second request.
  host.answerNext(`/${reqMap.myInfo}`, answer)
  game.openUI()
  await settle()
  clock.advance(9000)
  await settle()
  expect(engine.seen).toBe('home_enter')
})

test('a child is let in although the device fails to tell who it is at first', async () => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user() })
  // Only the first look at the disk says that there is nothing; the next one finds the login. The
  // test moves no time on.
  vi.spyOn(host.disk, 'has').mockReturnValueOnce(false)
  game.openUI()
  await settle()
  expect(engine.seen).toBe('home_enter')
})

test('a first page that fails is tried again', async () => {
  const { engine, game } = await begin({})
  engine.broken.add('login_view')
  game.openUI()
  await settle()
  expect(engine.seen).toBe('')
  engine.broken.clear()
  clock.advance(2100)
  await settle()
  expect(engine.seen).toBe('login_view')
})

test('abroad another server knows the child; the host hears how long it took', async () => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqAbroadMap.userInfo}`]: user() })
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  game.openUI()
  await settle()
  expect(engine.seen).toBe('home_enter')
  // The clock isn't moved on in this test, so the measured time is 0 ms. `reportSignIn` turns that
  // into the text '0', and without a reason it reports 成功 and state 1.
  const told = { spent_Time: '0', Isitsuccessful: '成功' }
  expect(host.heard('sensorsdata_statistics')).toContainEqual({ eventKey: 'h5_request_end', param: told })
  const logged = { total_times: '0', state: 1, event: 'login_automatic' }
  expect(host.heard('alilogdata_statistics')).toContainEqual({ param: logged })
})

test('a child whose sign-in was cut short by a shutdown is at home when the client comes back', async () => {
  const { engine, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user(0) })
  await game.loginView()
  await terrok.openUI({ model: 'new_login', page: 'sign_in_accounts', type: E_UI_TYPE.LAYER_2 })
  clock.advance(1000)
  game.restoreLogins()
  await settle()
  expect(engine.seen).toMatch(/home_enter$/)
})

test.each([
  ['has lost it', undefined],
  ['still has that of a brother', { ...cookie, qolo_ol_home_uid: '8' }],
])('pages come back for the child that they were left by, also if the device %s', async (_, kept) => {
  const disk = kept && { cookie_info: kept, zorvus_cookie: { token: 'of-a-brother' } }
  const { engine, host, game } = await begin({ ...disk }, { [`/${reqMap.myInfo}`]: user(0) })
  await game.loginView()
  clock.advance(1000)
  // The login given to `terrok` here belongs to child 7 and outranks what the disk holds. The last
  // line shows it written back: uid 7 replaces 8, and the brother's `zorvus_cookie` is gone, so
  // his token can't get mixed with this child's login.
  terrok.setCookieSyn({ uid: '7', time: '1', token: 'token', 'X-USER-TOKEN': 'english' })
  game.restoreLogins()
  await settle()
  expect(engine.seen).toBe('home_enter')
  expect(terrok.getCookieSyn()).toMatchObject({ uid: '7', token: 'token', 'X-USER-TOKEN': 'english' })
  expect([host.disk.get('cookie_info'), host.disk.has('zorvus_cookie')]).toEqual([cookie, false])
})

test.each<[what: string, kept: object | undefined, token: string | undefined]>([
  ['is asked of the device', cookie, 'token'],
  ['is missed only if the device has none either', undefined, undefined],
])('a login that the host has lost %s, before the pages of last time ask for their data', async (_, kept, token) => {
  const disk = { zorvus_cookie: { token: 'english' }, ...(kept && { cookie_info: kept }) }
  const { host, game } = await begin(disk)
  if (kept) game.restoreLogins()
  await settle()
  await terrok.openUI({ model: 'home', page: 'home_enter', type: E_UI_TYPE.STATIC_BACK })
  host.say('action_shutdown_h5_ui')
  await settle()
  // Takes from the host the login that it kept, so the second start has to get it from the disk,
  // where the second row has none.
  host.app.delete('proto_headers')
  const engine = new FakeEngine()
  let asked: unknown
  engine.scripts.home_enter = {
    // Notes the login at the moment the page gets its data; a look after `start` would not show
    // whether `signIn` had finished before that.
    setPageData: () => {
      asked = terrok.getCookieSyn()
    },
  }
  const { recover } = await start({ host, engine, signIn: () => new GameMain().signInAgain() })
  expect([recover, engine.seen]).toEqual([true, 'home_enter'])
  if (token) expect(asked).toMatchObject({ uid: '7', token, 'X-USER-TOKEN': 'english' })
  else expect(asked).toBeUndefined()
})

test.each(['openUI', 'restoreLogins', 'signInAgain'] as const)('%s finds both logins of a slow device', async (how) => {
  const disk = { cookie_info: cookie, zorvus_cookie: { token: 'english' } }
  const { host, game } = await begin(disk, { [`/${reqMap.myInfo}`]: user() })
  host.holds.add('getLocalData')
  game[how]()
  await settle()
  clock.advance(12_000)
  await settle()
  host.answerHeld()
  await settle()
  expect(terrok.getCookieSyn()).toMatchObject({ token: 'token', 'X-USER-TOKEN': 'english' })
})

test('pages that come back wait for a device that says nothing for 15 seconds, and no longer', async () => {
  const { host, game } = await begin({ cookie_info: cookie })
  host.holds.add('getLocalData')
  const goOn = vi.fn()
  game.signInAgain().then(goOn)
  // Time moves in steps of one second with `settle` between, so that waits begun by promise work
  // in one step are counted in the next. The held data is never released, so only the time limit
  // can let `signInAgain` resolve.
  for (let s = 0; s < 15; s++) {
    clock.advance(1000)
    await settle()
  }
  expect(goOn).toHaveBeenCalledOnce()
})

test.each([
  ['is let in from the login page', () => {}, /home_enter$/],
  ['has the login page to itself if it was quicker', () => door.letIn(), /^login_view$/],
])('a child whose device tells late who it is %s', async (_, meanwhile, seen) => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user(0) })
  host.holds.add('getLocalData')
  game.openUI()
  await settle()
  clock.advance(6000)
  await settle()
  expect(engine.seen).toBe('login_view')
  meanwhile()
  host.answerHeld()
  await settle()
  expect(engine.seen).toMatch(seen)
})

test('a child who is let in from the login page gets home, even if that fails to open at first', async () => {
  const { engine, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user(0) })
  await game.loginView()
  clock.advance(1000)
  engine.broken.add('home_enter')
  game.restoreLogins()
  await settle()
  engine.broken.clear()
  clock.advance(2100)
  await settle()
  expect(engine.seen).toBe('home_enter')
})

test('the login page stays away if the device tells who the child is while it still loads', async () => {
  const { engine, host, game } = await begin({ cookie_info: cookie }, { [`/${reqMap.myInfo}`]: user(0) })
  host.holds.add('getLocalData')
  engine.slow.add('login_view')
  game.openUI()
  await settle()
  clock.advance(6000)
  await settle()
  host.answerHeld()
  await settle()
  // Lets the slow login page finish loading after the device has answered; it must not take the
  // place of `home_enter`.
  engine.arrive()
  await settle()
  expect(engine.seen).toBe('home_enter')
})

test.each([
  ['openUI', undefined],
  ['restoreLogins', { child: 7 }],
] as const)('%s takes an English login without a token only if the host has it', async (how, kept) => {
  const { game } = await begin({ cookie_info: cookie, zorvus_cookie: { child: 7 } }, { [`/${reqMap.myInfo}`]: user() })
  // `CPlayerInfo` is a shared instance; without this a login left by an earlier test could pass
  // for the result, above all in the row that expects none.
  CPlayerInfo.instance().setZOrvusCookie(undefined as never)
  game[how]()
  await settle()
  expect(CPlayerInfo.instance().getZOrvusCookie()).toEqual(kept)
})
