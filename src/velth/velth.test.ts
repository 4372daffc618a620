/*
 * Runs the bridge from its public class down to the messages, with the host side faked. A test
 * puts host classes, an address or a shell window on the global object and then calls `init`,
 * which chooses the transport by them. Answers come back through the functions that the page
 * offers its host, or over the window bus. Message ids count from 1 in each freshly loaded module,
 * so the tests name them outright.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { HostClasses } from './device_native'
import type { ClientMessage } from './envelope'
import { type BusWindow, loadBus } from './mp'

const page = globalThis as Record<string, unknown>
const info = { version: '9.0.0', platform: 'iOS', authorization: 'abc' }
let Velth: typeof import('./velth').Velth

/** The bridge is chosen once a run, so each test loads it anew. */
beforeEach(async () => {
  // `lastId`, the chosen transport and the listeners live in modules; without the reset the first
  // handshake of a later test would not be initH5_1.
  vi.resetModules()
  for (const channel of ['debug', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue()
  Velth = (await import('./velth')).Velth
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  // `loadBus` writes on the global object itself, so unstubbing leaves its marks. A leftover `MP`
  // would make the next test choose `WebNative`.
  delete page.MP
  delete page.MPBUS
})

/** Stands in for the host app's classes, and keeps what it is sent. */
function device(os: HostClasses['os'], address: string) {
  const calls: { to: string; message: ClientMessage }[] = []
  const object = (to: string) => ({
    call: (method: string, text: string) => void calls.push({ to: `${to} ${method}`, message: JSON.parse(text) }),
  })
  // Serves as class and factory at once; "new" in the record tells that the call went to a created
  // object.
  const find = (name: string) => ({ ...object(name), create: () => object(`new ${name}`) })
  vi.stubGlobal('hostClasses', { os, find })
  vi.stubGlobal('location', { href: address })
  return calls
}

/** Answers as the host does, by calling into the page. */
function callIn(message: unknown) {
  ;(page.velth as { native: { nativeCallJS(m: unknown): void } }).native.nativeCallJS(message)
}

// The empty `onRunner` of the second address counts as not given, so the device is still chosen;
// nativeVersion 2 has the class itself called instead of an instance.
test.each([
  ['Android', 'http://x/?a=1', 'new com.qolo.js.JSCommonAPI msgH5', 1],
  ['Android', 'http://x/?nativeVersion=2&onRunner=', 'com.qolo.js.JSCommonAPI msgH5', 2],
  ['iOS', 'http://x/', 'new h5_game msgH5:', 1],
] as const)('the handshake with %s at %s', async (os, address, to, nativeMode) => {
  const calls = device(os, address)
  const started = Velth.init({ sdk_version: '2.1.0', proj_version: '1.3.2' })
  const data = { common_version: '0.1.0', sdk_version: '2.1.0', proj_version: '1.3.2', nativeMode }
  expect(calls).toEqual([{ to, message: { action: 'initH5', msgid: 'initH5_1', data, subjectType: 0 } }])
  expect(Velth.nativeInfo).toBeUndefined()
  // The id alone matches an answer to its request; the action may be any text but an empty one.
  callIn(JSON.stringify({ action: 'anything', msgid: 'initH5_1', data: info }))
  await started
  expect(Velth.nativeInfo).toEqual(info)
})

test('a host that listens late, or has nothing to say at first, is greeted again until it answers', async () => {
  const { clock } = await import('../clock/clock')
  const calls = device('Android', 'http://x/')
  const answer = (msgid: string, data: unknown) => callIn({ action: 'x', msgid, data })
  const started = Velth.init()
  // Greetings go out at 0 and 5000 ms; the null that answers the second is refused, so a third
  // follows at 10000. The first id is still awaited, and its answer ends the loop and forgets the
  // third, whose late answer then changes nothing.
  clock.advance(5100)
  answer('initH5_2', null)
  clock.advance(5000)
  answer('initH5_1', info)
  await started
  answer('initH5_3', { platform: 'late' })
  clock.advance(20_000)
  expect([calls.length, Velth.nativeInfo, Velth.nativeInstance!.waiting]).toEqual([3, info, 0])
})

test('each answer reaches the one that asked, once, and every message the listeners', async () => {
  const calls = device('iOS', 'http://x/')
  void Velth.init()
  const heard: unknown[] = []
  const listener = (...args: unknown[]) => heard.push(args)
  const broken = () => {
    throw new Error('broken')
  }
  Velth.onNativeMsg('done', broken)
  Velth.onNativeMsg('done', listener, ['first'])
  Velth.callNative('a', { n: 1 }, (data) => heard.push(`a ${data}`))
  Velth.callNative('b', undefined, (data) => heard.push(`b ${data}`), 3)
  // Without a reply there is no id, and none is used up: the handshake took 1, a and b took 2 and
  // 3.
  Velth.callNative('c')
  expect(calls.slice(1).map((c) => c.message)).toEqual([
    { action: 'a', msgid: 'a_2', data: { n: 1 } },
    { action: 'b', msgid: 'b_3', data: {}, subjectType: 3 },
    { action: 'c', msgid: '', data: {} },
  ])
  // Text outside ASCII shows that the Base64 bytes are read as UTF-8.
  const answer = { action: 'done', msgid: 'b_3', data: '很好' }
  const base64 = Buffer.from(JSON.stringify(answer)).toString('base64')
  ;(page.velth as { native: { nativeCallJSB64(m: string): void } }).native.nativeCallJSB64(base64)
  // The id b_3 was spent by the first answer, so this one reaches just the listeners.
  callIn({ ...answer, data: 'again' })
  Velth.offNativeMsg('done', listener)
  callIn({ ...answer, msgid: 'a_2' })
  expect(heard).toEqual([['first', answer], 'b 很好', ['first', { ...answer, data: 'again' }], 'a 很好'])
})

test.each(['no JSON', '"text"', 'null', { action: '', msgid: 'x' }, { action: 'x', msgid: '' }, undefined])(
  'a message of the host that is none is dropped: %j',
  (message) => {
    const raised = vi.spyOn(Velth.eventBus, 'event')
    void Velth.init()
    raised.mockClear()
    callIn(message)
    expect(console.warn).toHaveBeenCalledWith('Native msg type error. The msg structure must be {action, msgid, data}.')
    expect(raised).not.toHaveBeenCalled()
  },
)

test('nothing is kept for an answer that cannot come or that nobody reads', async () => {
  const { ignoreAnswer } = await import('./envelope')
  device('Android', 'http://x/')
  void Velth.init()
  const native = Velth.nativeInstance!
  // One at this point: the handshake, which nobody has answered.
  const before = native.waiting
  Velth.callNative('report', {}, ignoreAnswer)
  const circle: Record<string, unknown> = {}
  // A cycle has no JSON form, so the message can't go out, and its reply, entered before the
  // attempt, must be dropped again.
  circle.self = circle
  Velth.callNative('unsendable', circle, () => {})
  expect(native.waiting).toBe(before)
})

test('a page opens although its parameters hold a node', () => {
  const calls = device('Android', 'http://x/')
  void Velth.init()
  // An instance holds a cycle through `parent`; it is left out of the message, while the log names
  // its class.
  class Node {
    parent = { child: this }
  }
  Velth.requestOpenView('home', 'home_enter', { node: new Node(), tab: 1 }, 0, () => {})
  expect(calls[1].message.data).toEqual({ module: 'home', subModule: 'home_enter', param: { tab: 1 } })
  expect(vi.mocked(console.debug).mock.calls.join()).toContain('"param":{"node":"[Node]","tab":1}')
})

test('without a host the simulated one answers within the call', async () => {
  // A filled `onRunner` outranks the host classes, so the simulated host is used.
  device('Android', 'http://x/?onRunner=1')
  await Velth.init()
  expect(Velth.nativeInfo).toMatchObject({ platform: 'H5', device_type: 'PcStudent' })
  const opened = vi.fn()
  Velth.requestOpenView('home', 'home_enter', { tab: 1 }, 0, opened)
  const request = { module: 'home', subModule: 'home_enter', param: { tab: 1 } }
  expect(opened).toHaveBeenCalledWith({ returnCode: 0, type: 'H5', ...request })

  const value = { n: 1 }
  expect(await Velth.getLocalData('key')).toEqual({ returnCode: 300 })
  await Velth.setLocalData('key', value, 'app')
  value.n = 2
  // Written under 'app' and read under 'disk': the simulated host has one map for both. It keeps
  // JSON text, so n is still 1 after the change above.
  expect(await Velth.getLocalData('key', 'disk')).toEqual({ returnCode: 0, value: { n: 1 } })
  await Velth.rmLocalData('key')
  expect(await Velth.getLocalData('key', 'app')).toEqual({ returnCode: 300 })
  Velth.callNative('unknown_to_it', {}, () => {})
  expect(Velth.nativeInstance?.waiting).toBe(0)
})

test('in the PC shell the client announces itself and then shakes hands', async () => {
  const shell: BusWindow = { window: {}, closed: false }
  const calls: ClientMessage[] = []
  const mp = loadBus(shell)
  const answers: Record<string, unknown> = { H5_status: { status: 'ready' }, initH5: info }
  mp.on('msgH5', (message) => {
    const { action, msgid } = message as ClientMessage
    calls.push(message as ClientMessage)
    // `WebNative` skips what is no object, so this must not disturb the answer that follows.
    mp.send('msgNative', 'not a message')
    mp.send('msgNative', { action: `${action}Result`, msgid, data: answers[action] })
  })
  // `window` makes the choice look for a bus at all, and `parent` leads it to the shell, which
  // already holds one.
  for (const [name, value] of Object.entries({ window: page, parent: shell, closed: false })) vi.stubGlobal(name, value)
  await Velth.init()
  expect(Velth.nativeInstance?.type).toBe('WebNative')
  expect(calls.map((c) => c.msgid)).toEqual(['H5_status_1', 'initH5_2'])
  expect(calls[0]).toMatchObject({ data: { status: 'init' }, subjectType: 0 })
  expect(calls[1].data).not.toHaveProperty('nativeMode')
  expect(Velth.nativeInfo).toEqual(info)
})

test('no secret is written to the console', async () => {
  device('iOS', 'http://x/')
  void Velth.init()
  callIn({ action: 'x', msgid: 'initH5_1', data: info })
  void Velth.setLocalData('proto_headers', JSON.stringify({ qolo_ol_home_token: 'abc' }))
  void Velth.setLocalData('long', `${'x'.repeat(270)}"token":"abc${'abc'.repeat(100)}"`)
  const lines = vi.mocked(console.debug).mock.calls.flat().join('\n')
  // Shows that the store call was logged at all; without it the next check would pass on an empty
  // log.
  expect(lines).toContain('proto_headers')
  expect(lines).not.toContain('abc')
})
