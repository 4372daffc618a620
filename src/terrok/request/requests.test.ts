/*
 * Runs requests through `terrok` against a fake host and engine that are started afresh for each
 * test. `answer` sets what the service replies, `ask` sends the request, and the clock is moved by
 * hand, so expiry can be checked to the millisecond. The tests cover how long answers are kept,
 * how failures are reported, what happens when the login changes while a request is out, and what
 * the logs may hold.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { CSDKError } from '../base/error'
import { requestMap } from '../config/request_map'
import { terrok } from '../terrok'
import type { FakeEngine } from '../testing/fake_engine'
import type { FakeHost } from '../testing/fake_host'
import { settle, start } from '../testing/start'
import type { ParamReqProto } from './envelope'

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  ;({ host, engine } = await start())
})

/** What the service answers from now on. */
function answer(data: unknown, code = 200, more = {}) {
  // The time is taken when `answer` is called, not when the request is made, and expiry counts
  // from it. `more` comes last and can replace it.
  host.service['/a'] = { code, data, time: clock.now(), ...more }
}

const ask = (more: Partial<ParamReqProto> = {}) => terrok.reqProto({ proto: 'a', ...more })

/**
 * A request that succeeds gives undefined here, so the instance check fails the test instead of
 * letting it pass unnoticed.
 */
async function failureOf(asking: Promise<unknown>) {
  const error = await asking.then(
    () => undefined,
    (error: CSDKError) => error,
  )
  expect(error).toBeInstanceOf(CSDKError)
  return error as CSDKError & { data: { code: number; msg?: string } }
}

test('an answer is kept for its time; only new data renews it', async () => {
  terrok.activeProtoCache(10_000)
  // The third item counts the requests that the host has received so far: it stays the same when
  // the kept answer served.
  const got = async (more?: Partial<ParamReqProto>) => {
    const { respData, isCache } = await ask(more)
    return [respData, isCache, host.heard('requestData').length]
  }
  answer('one')
  expect(await got()).toEqual(['one', false, 1])
  expect(await got()).toEqual(['one', true, 1])
  clock.advance(6000)
  answer('one')
  // The host is asked, but the data has the same hash, so the answer counts as known and its
  // expiry stays at 10000 ms rather than moving to 16000.
  expect(await got({ isForceRequest: true })).toEqual(['one', true, 2])
  clock.advance(4000)
  // Exactly 10000 ms after the first answer: the limit itself already counts as expired, so the
  // host is asked a third time.
  expect(await got()).toEqual(['one', false, 3])
  answer('two')
  expect(await got({ isForceRequest: true })).toEqual(['two', false, 4])
  expect(await got()).toEqual(['two', true, 4])
  expect(await got({ reqData: { page: 2 } })).toEqual(['two', false, 5])
})

test('a time in seconds keeps answers as long as one in milliseconds', async () => {
  terrok.activeProtoCache(10_000)
  // Whole seconds lose up to 999 ms. The first answer puts that rest into the distance between the
  // clocks, so the lifetime isn't shortened: kept at 8000 ms, gone at 11000.
  answer('one', 200, { time: `${Math.floor(clock.now() / 1000)}` })
  await ask()
  await ask({ reqData: { second: true } })
  clock.advance(8000)
  expect((await ask({ reqData: { second: true } })).isCache).toBe(true)
  clock.advance(3000)
  expect((await ask({ reqData: { second: true } })).isCache).toBe(false)
})

test.each([
  // code, whether answers are kept, text of the error, notices on the screen
  [401, true, 'Cookie过期', 0],
  [401, false, 'Cookie过期', 0],
  [1000, true, '未知错误', 0],
  [-5201314, false, '服务器返回错误数据, 错误代码: -5201314, 消息:你的网络可能有问题, 请检查网络是否正确连接', 1],
  [11008, true, '验证码错误', 0],
  [500, false, '服务器返回错误数据, 错误代码: 500, 消息:', 0],
])(
  'code %i fails with the answer, so that callers can tell codes apart (kept: %s)',
  async (code, kept, text, notices) => {
    if (kept) terrok.activeProtoCache()
    answer(undefined, code)
    const error = await failureOf(ask())
    expect([error.message, error.data.code]).toEqual([text, code])
    // The login didn't change while the request was out, so a 401 is announced once, whether
    // answers are kept or not.
    expect(host.heard('event_cookie_outdata').length).toBe(code === 401 ? 1 : 0)
    // With a cache the pages still have something to show, so the failure stays with the caller;
    // without one they are told.
    expect(host.heard('event_network_error').length).toBe(kept || code === 401 ? 0 : 1)
    // A notice needs a network code or "[500]" in the message. Plain code 500 has neither, so it
    // raises the event but no notice.
    expect(engine.notices.length).toBe(notices)
    // An expired login is never answered from what was kept.
    answer('fine')
    expect((await ask()).respData).toBe('fine')
  },
)

test('no reply at all counts as code 404', async () => {
  terrok.activeProtoCache()
  expect((await failureOf(ask())).data).toEqual({ code: 404 })
})

test('the same login may be set again while a request is out', async () => {
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7, token: 't7' })
  answer('one')
  const asking = ask()
  // The uid is compared as text and the time not at all, so this is still the same user, and the
  // answer that comes in afterwards is kept.
  terrok.setCookieSyn({ uid: '7', token: 't7', time: 5 })
  await asking
  expect((await ask()).isCache).toBe(true)
  answer('', 401)
  const late = failureOf(ask({ isForceRequest: true }))
  // The request went out without `qolo_ol_home_auth`, so gaining one isn't a renewal and the 401
  // still counts. Below, "old" gives way to "new": that 401 belongs to a login already replaced
  // and isn't announced.
  terrok.setCookieSyn({ uid: 7, token: 't7', qolo_ol_home_auth: 'old' })
  await late
  expect(host.heard('event_cookie_outdata')).toHaveLength(1)
  const renewed = failureOf(ask({ isForceRequest: true }))
  terrok.setCookieSyn({ uid: 7, token: 't7', qolo_ol_home_auth: 'new' })
  await renewed
  expect(host.heard('event_cookie_outdata')).toHaveLength(1)
})

test('requests carry the login; nobody gets the answers of the user before', async () => {
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7, time: 1, token: 't7', 'X-USER-TOKEN': '' })
  answer('for 7')
  // The login's headers are spread last, so the caller's own uid loses to 7 while `extra` gets
  // through.
  await ask({ headers: { extra: 'x', qolo_ol_home_uid: 'mine' } })
  const { headers } = host.heard('requestData').at(-1) as { headers: object }
  expect(headers).toMatchObject({ extra: 'x', qolo_ol_home_uid: 7, qolo_ol_home_token: 't7', device_type: 'PcStudent' })
  expect(headers).not.toHaveProperty('X-USER-TOKEN')
  expect(terrok.getCookieSyn()).toMatchObject({ uid: 7, token: 't7' })

  host.holds.add('requestData')
  const late = ask({ isForceRequest: true })
  answer('', 401)
  const outdated = failureOf(ask({ isForceRequest: true }))
  // Both requests are still out when user 8 signs in. The 401 must not be announced to the new
  // user, nor may the late answer be kept, or the next request would be served with it.
  terrok.setCookieSyn({ uid: 8 })
  host.answerHeld()
  await Promise.allSettled([late, outdated])
  expect(host.heard('event_cookie_outdata')).toEqual([])
  answer('for 8')
  expect((await ask()).respData).toBe('for 8')
  terrok.clearCookieSyn()
  expect(terrok.getCookieSyn()).toBeUndefined()
})

test('the gateway key goes with the paths that have one', async () => {
  requestMap.a = 'keyA'
  requestMap['api_index.php/index/sms/sends'] = 'sends'
  const sent = async (request: ParamReqProto) => {
    // No reply is set up for these paths, so the requests fail; only what was sent matters here.
    terrok.reqProto(request).catch(() => {})
    await settle()
    return (host.heard('requestData').at(-1) as { param?: { arkKey?: string } }).param?.arkKey
  }
  expect(await sent({ proto: 'a' })).toBe('keyA')
  expect(await sent({ proto: 'other' })).toBeUndefined()
  // This path has a key in the map too, but it goes along only if the request asks for it with
  // `isArkKey`.
  expect(await sent({ proto: 'api_index.php/index/sms/sends', reqData: {} })).toBeUndefined()
  expect(await sent({ proto: 'api_index.php/index/sms/sends', reqData: { isArkKey: true } })).toBe('sends')
})

test('no line of any log holds a token, a cookie or a password', async () => {
  const lines: unknown[] = []
  for (const channel of ['debug', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, channel).mockImplementation((...items) => void lines.push(items))
  }
  terrok.activeProtoCache()
  terrok.setCookieSyn({ uid: 7, token: 'SECRET', qolo_ol_home_auth: 'SECRET', 'X-USER-TOKEN': 'SECRET' })
  // An answer without a time makes the cache log an error together with the request, password
  // included, so that line is put to the test as well.
  answer({ token: 'SECRET' }, 200, { time: undefined })
  await ask({ reqData: { password: 'SECRET' } })
  answer({ token: 'SECRET' })
  await ask({ reqData: { password: 'SECRET' } })
  answer({ token: 'SECRET' }, 500)
  // Forced, because the answer kept just before would otherwise serve and the failure would never
  // occur.
  await failureOf(ask({ reqData: { password: 'SECRET' }, isForceRequest: true }))
  host.say('action_shutdown_h5_ui', {})
  await settle()
  await start({ host })
  vi.restoreAllMocks()
  const log = JSON.stringify([lines, host.heard('action_log')])
  // Shows that lines about the stored answers were really captured; without them the check for the
  // secret would prove little.
  expect(log).toContain('proto_state')
  expect(log).not.toContain('SECRET')
})
