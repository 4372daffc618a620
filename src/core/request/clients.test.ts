/*
 * Checks the request clients from the call down to what is fetched, and back to what the caller,
 * the host and the child get. `fetch` is replaced: it records each request in `fetched` and takes
 * its reply from the script in `answers`. Requests are mostly started without waiting for them,
 * then `settle()` lets promises finish and `clock.advance()` passes the time limit. Session,
 * region and three of the clients are shared by the tests, so whatever a test changes in them has
 * to be put back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { setServers } from '../../common/servers'
import type { ParamReqProto, ServerReply } from '../../terrok/request/envelope'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { AreaConfig } from '../session/AreaConfig'
import { above } from '../session/above'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { hadArrived } from './failures'
import { HttpUtils } from './HttpUtils'
import { aic_proto, nibos_proto } from './service_client'
import { ParkClient } from './xs'

/**
 * Never settles, so only the time limit on the simulated clock can end a request that gets it.
 */
const SILENCE = new Promise<Response>(() => {})
const lily = { qolo_ol_home_uid: '7', qolo_ol_home_time: '1', qolo_ol_home_token: 'of-lily' }
const production = { park: ['http://a', 'http://b'], gateway: 'http://gate', mall: 'http://gate/mall' }
const forTests = { park: ['http://t1', 'http://t2'], gateway: 'http://test', mall: 'http://test/mall' }

let host: FakeHost
let engine: FakeEngine
let park: ParkClient
const session = CPlayerInfo.instance()
const gateway = HttpUtils.ins()
/**
 * A function, because `park` is a new client in each test and an object made once would keep an
 * old one.
 */
const clients = () => ({ gateway, messages: aic_proto, mall: nibos_proto, park })
type Name = keyof ReturnType<typeof clients>

/** What was fetched, and what comes of it; the last answer serves all that follow. */
let fetched: [url: string, init: RequestInit][]
let answers: (ServerReply | Promise<Response> | Error)[]

beforeEach(async () => {
  ;({ host, engine } = await start())
  // Must come before `updateDomain`, which ignores an environment without servers. Only 0 and 4
  // exist here, so 9 can serve as an unknown one.
  setServers({ environments: { 0: forTests, 4: production } as never })
  for (const client of [gateway, aic_proto, nibos_proto]) client.updateDomain(4)
  park = new ParkClient()
  fetched = []
  answers = [{ code: 200 }]
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    fetched.push([url, init])
    const answer = answers.length > 1 ? answers.shift()! : answers[0]
    if (answer instanceof Error) throw answer
    // A plain reply becomes a JSON response. A promise is handed on as it is, so the test decides
    // when it settles, or that it never does.
    return 'code' in answer ? Response.json(answer) : answer
  })
  session.setAuthorIzation('auth')
  session.setMyCookie(lily)
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  // `above` is shared, and one test puts a function there that moves its own client.
  above.chooseServers = () => {}
})

const addresses = () => fetched.map(([url]) => url.replace('http://', ''))

/** What came of a request: its data, or the error's text and the code that callers can read. */
function outcomeOf(asking: Promise<{ respData: unknown }>) {
  // Filled in later and not awaited, because the clock has to move while the request is still
  // open. Until then `is` stays undefined.
  const outcome: { is?: unknown } = {}
  asking.then(
    ({ respData }) => (outcome.is = respData),
    (error) => (outcome.is = [error.message, error.data?.code]),
  )
  return outcome
}

async function ask(client: Name, request: ParamReqProto = { proto: 'x' }) {
  const outcome = outcomeOf(clients()[client].reqProto(request))
  await settle()
  return outcome.is
}

test.each<[Name, string, string]>([
  ['gateway', 'http://gate/x', 'null'],
  ['messages', 'http://gate/x', '"666"'],
  ['mall', 'http://gate/mall/x', '"666"'],
  ['park', 'http://a/x', '"666"'],
])('%s: the page itself asks, and says who asks', async (client, url, emptyBody) => {
  answers = [{ code: 200, data: 5 }]
  expect(await ask(client)).toBe(5)
  // Repeats the first request in another form: "/x" and "x" give the same address, and an empty
  // object counts as no body.
  await ask(client, { proto: '/x', reqData: {} })
  await ask(client, { proto: 'x', reqData: { a: 1 } })
  expect(fetched.map(([to, { body }]) => [to, body])).toEqual([
    [url, emptyBody],
    [url, emptyBody],
    [url, '{"a":1}'],
  ])
  const headers = Object.fromEntries(new Headers(fetched[0][1].headers))
  expect(headers).toMatchObject({ ...lily, device_type: 'PcStudent', timestamp: `${clock.now()}` })
  expect(headers.datetime).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
  // `Headers` turns names into lower case, so `VERSION_NUMBER` is read as `version_number`. The
  // playground sends a version of its own and no authorization.
  expect([headers.version_number, headers.qolo_ol_home_auth]).toEqual(
    client === 'park' ? ['2.0.0', undefined] : ['1', 'auth'],
  )

  session.setPlayerInfo(undefined)
  // The fourth request, `fetched[3]`, goes out after the player has been cleared and must carry
  // neither the token nor the authorization.
  await ask(client)
  expect(JSON.stringify([...new Headers(fetched[3][1].headers)])).not.toMatch(/of-lily|"auth"/)
})

const anyServer = '服务器返回错误数据, 错误代码'
const lost = '你的网络可能有问题, 请检查网络是否正确连接'

test.each<[Name, ServerReply | Error, string, string]>([
  // what the caller gets; what the pages and the child are told
  ['gateway', { code: 401, msg: '!' }, '服务器返回错误, code: 401, msg:!Cookie过期, url:http://gate/x', 'signed out'],
  ['mall', { code: 401 }, 'Cookie过期', 'signed out'],
  ['park', { code: 401 }, 'Cookie过期', 'signed out'],
  ['messages', { code: 401 }, 'Cookie过期', ''],
  ['gateway', { code: 666 }, '服务器返回错误, code: 666, msg:未授权！, url:http://gate/x', ''],
  ['gateway', { code: 201, msg: 'no' }, '服务器返回错误, code: 201, msg:no, url:http://gate/x', ''],
  ['mall', { code: 201, msg: 'no' }, `${anyServer}: 201, 消息:no, url:http://gate/mall/x`, 'failed'],
  [
    'gateway',
    { code: 1000 },
    '服务器返回错误, code: 1000, msg:网络异常，请检查网络！, url:http://gate/x',
    'no network',
  ],
  ['gateway', new Error(), '服务器返回错误, code: 0, msg:网络连接失败，请检查网络, url:http://gate/x', ''],
  ['messages', { code: 7, msg: '[500]' }, `${anyServer}: 7, 消息:${lost}, url:http://gate/x`, 'no network, failed'],
  ['park', { code: -5201314 }, `${anyServer}: -5201314, 消息:${lost}, url:http://a/x`, 'no network, failed'],
])('%s: %o fails as %s', async (client, answer, text, told) => {
  answers = [answer]
  expect(await ask(client)).toEqual([text, answer instanceof Error ? 0 : answer.code])
  // A count of 0 is falsy and is filtered out, so an empty string means that nobody was told. The
  // order of this list is the order of the words in the table.
  const notices = [
    host.heard('event_cookie_outdata').length && 'signed out',
    engine.notices.length && 'no network',
    host.heard('event_network_error').length && 'failed',
  ]
  expect(notices.filter(Boolean).join(', ')).toBe(told)
})

test('what is asked in the background tells of an expired login, and of nothing else', async () => {
  for (const code of [201, 1000, 401]) {
    answers = [{ code }]
    for (const client of ['park', 'mall', 'messages'] as const) await ask(client, { proto: 'x', isQuiet: true })
  }
  // Of nine requests three get a 401. Those of the park and the mall sign the child out, which
  // makes 2; the messages use `quietFailure`, which never does.
  const told = ['event_cookie_outdata', 'event_network_error'].map((name) => host.heard(name).length)
  expect([...told, engine.notices.length]).toEqual([2, 0, 0])
})

test.each([
  ['another child', () => session.setMyCookie({ ...lily, qolo_ol_home_token: 'of-tom' })],
  ["the host's newer authorization", () => session.setAuthorIzation('newer')],
])('an answer to a login that made way for %s signs nobody out', async (_, renew) => {
  let answer = (_: Response) => {}
  answers = [new Promise((resolve) => (answer = resolve))]
  const outcome = outcomeOf(nibos_proto.reqProto({ proto: 'x' }))
  // The headers are made before `reqProto` returns, so the request carries the old login.
  // `signOut` compares them with the current ones: the first row differs in the token, the second
  // in the authorization, and either is enough to keep it quiet.
  renew()
  answer(Response.json({ code: 401 }))
  await settle()
  expect(outcome.is).toEqual(['Cookie过期', 401])
  expect(host.heard('event_cookie_outdata')).toEqual([])
})

test.each<Name>(['gateway', 'messages', 'mall'])('%s: after 15 s nobody waits any longer', async (client) => {
  answers = [SILENCE]
  const outcome = outcomeOf(clients()[client].reqProto({ proto: 'x' }))
  clock.advance(14_900)
  await settle()
  expect(outcome.is).toBeUndefined()
  // 14,900 + 200 = 15,100 ms, just past the limit of 15,000. The error of a time-out has no data,
  // hence the undefined code. The playground isn't in this table, since it tries again elsewhere.
  clock.advance(200)
  await settle()
  expect(outcome.is).toEqual(['发送协议超时:x', undefined])
  expect(fetched).toHaveLength(1)
})

test('a host that knows several servers asks for the page', async () => {
  host.app.set('appSupportModule', ['multi_domain'])
  // The session has to read the host's abilities anew after each change; from then on `reqProto`
  // goes through the framework and names the server as `domain`.
  await session.getModuleAbility()
  host.service['/x'] = { code: 200, data: 5 }
  for (const client of ['gateway', 'messages', 'mall'] as const) expect(await ask(client)).toBe(5)
  const domains = host.heard('requestData').map((data) => (data as { domain: string }).domain)
  expect(domains).toEqual(['http://gate', 'http://gate', 'http://gate/mall'])
  expect(fetched).toEqual([])
  // The session outlives this test; with the ability left in place, later requests would go to the
  // host and not to `fetch`.
  host.app.set('appSupportModule', [])
  await session.getModuleAbility()
})

test.each([
  [1, undefined],
  [10, 'http://gate'],
])('accounts in region %i are asked for at %s', async (region, domain) => {
  // Region 10 counts as abroad, so `reqProto2` names the gateway; in region 1 it passes no domain
  // at all.
  AreaConfig.instance().areaType = region
  host.service['/x'] = { code: 200, data: 5 }
  expect((await gateway.reqProto2({ proto: 'x' })).respData).toBe(5)
  expect(host.heard('requestData')).toMatchObject([{ path: '/x' }])
  expect((host.heard('requestData')[0] as { domain?: string }).domain).toBe(domain)
  AreaConfig.instance().areaType = 1
})

const ok = { code: 200, data: 5 }
const taken = { code: 14310, msg: '奖励已经领过啦' }
const unreachable = new Error('Failed to fetch')
const timeOut = ['发送协议超时:x', undefined]

// Silence leads to at most three tries, a, b and a again, while an unreachable network ends after
// two. An answer ends the tries even when it refuses, as the 401 does.
test.each<[string, typeof answers, string[], unknown]>([
  ['a stand-in answers after a time-out', [SILENCE, ok], ['a/x', 'b/x'], 5],
  ['a stand-in answers at once', [unreachable, ok], ['a/x', 'b/x'], 5],
  ['the stand-in refuses', [SILENCE, { code: 401 }], ['a/x', 'b/x'], ['Cookie过期', 401]],
  ['nobody answers', [SILENCE], ['a/x', 'b/x', 'a/x'], timeOut],
  ['the third try is heard', [SILENCE, SILENCE, ok], ['a/x', 'b/x', 'a/x'], 5],
  ['no network', [unreachable], ['a/x', 'b/x'], [`${anyServer}: 0, 消息:网络连接失败，请检查网络, url:http://b/x`, 0]],
])('the playground: %s', async (_, script, urls, result) => {
  answers = script
  const outcome = outcomeOf(park.reqProto({ proto: 'x' }))
  // Each round lets replies arrive and then passes the 15 s limit, so three rounds are enough for
  // three silent tries.
  for (let i = 0; i < 3; i++) {
    await settle()
    clock.advance(15_100)
  }
  await settle()
  expect([addresses(), outcome.is]).toEqual([urls, result])
  // The page has a tip of its own.
  expect(engine.notices).toEqual([])
  // Whoever asks next begins where the last one ended.
  fetched = []
  answers = [ok]
  await ask('park')
  expect(addresses()).toEqual([urls.at(-1)])
})

test.each<[string, typeof answers, boolean[]]>([
  ['after a time-out', [SILENCE, taken, taken], [true, false]],
  ['of the next request after silence', [SILENCE, SILENCE, SILENCE, taken], [false, true]],
  ['after a gateway gave up', [{ code: 502, msg: '[502]: Bad Gateway' }, taken], [false, true]],
  ['after an answer', [SILENCE, ok, taken], [false, false]],
  ['without a try before', [taken, taken], [false, false]],
  ['for want of a login', [SILENCE, { code: 401 }, taken], [false, true]],
])('a refusal %s: it had arrived before %o', async (_, script, arrived) => {
  answers = script
  const claim = async (id: number) => {
    // A success gives false, and a failure gives whether it was marked as a refusal of something
    // that had arrived.
    const claiming = park.reqProto({ proto: 'claim', reqData: { id } }).then(() => false, hadArrived)
    for (let i = 0; i < 3; i++) {
      await settle()
      clock.advance(15_100)
    }
    return claiming
  }
  // The second claim starts only after the first has ended, and takes up the script where that one
  // stopped. With `[SILENCE, taken, taken]` the first claim times out at one server and is refused
  // by the next: true. The second is refused at once, and the try before it had been answered:
  // false.
  expect([await claim(1), await claim(1)]).toEqual(arrived)
  // The same refusal for another `id` isn't marked: an unanswered try counts only for the same
  // request.
  expect(await claim(2)).toBe(false)
})

test('a request is repeated for the child who made it', async () => {
  answers = [SILENCE, ok]
  const outcome = outcomeOf(park.reqProto({ proto: 'x' }))
  // The login changes while the first try is still unanswered; the second must go out with the
  // headers of the first.
  session.setMyCookie({ ...lily, qolo_ol_home_token: 'of-tom' })
  clock.advance(15_100)
  await settle()
  expect(outcome.is).toBe(5)
  expect(new Headers(fetched[1][1].headers).get('qolo_ol_home_token')).toBe('of-lily')
})

test('before anybody knows the host, a request asks which servers are meant', async () => {
  above.chooseServers = ({ park: environment }) => park.updateDomain(environment)
  host.nativeInfo!.environmentType = 0
  vi.spyOn(CPlayerInfo, 'instance').mockReturnValue(new CPlayerInfo())
  await ask('park')
  expect(addresses()).toEqual(['t1/x'])
})

test('a game that costs a ticket is started once; a late answer is for who can give the ticket back', async () => {
  let answer = (_: Response) => {}
  answers = [new Promise((resolve) => (answer = resolve))]
  const late = vi.fn()
  const outcome = outcomeOf(park.reqProto({ proto: 'app/game/play', late }))
  // This path isn't tried at the other server, where it might cost a second ticket. The caller
  // fails after 15 s, but the reply is still awaited, and its data goes to `late`.
  clock.advance(15_100)
  await settle()
  expect([addresses(), outcome.is, park.mDomain]).toEqual([
    ['a/app/game/play'],
    ['发送协议超时:app/game/play', undefined],
    'http://a',
  ])
  expect(host.heard('sensorsdata_statistics')).toMatchObject([
    { eventKey: 'checkInterface', param: { agreement: 'http://a/app/game/play' } },
  ])
  answer(Response.json({ code: 200, data: { playId: 7 } }))
  await settle()
  expect(late.mock.calls).toEqual([[{ playId: 7 }]])
})

test('the service names the servers of the playground; those for tests stay', () => {
  park.updateCDNList([])
  expect(park.mDomain).toBe('http://a')
  park.updateCDNList(['http://c', 'http://d'])
  expect([park.mDomain, park.getIsRelease()]).toEqual(['http://c', true])
  park.updateDomain(0)
  expect([park.mDomain, park.getIsRelease()]).toEqual(['http://t1', false])
  park.updateDomain(9 as never)
  park.updateCDNList(['http://e'])
  expect([park.mDomain, park.mCDNList]).toEqual(['http://t1', ['http://e']])
  park.updateDomain(4)
  expect(park.mDomain).toBe('http://e')
})
