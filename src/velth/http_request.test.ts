/*
 * Checks what callers of `HttpRequest` receive, by faking both ways out: a stubbed `fetch` for
 * what the page sends itself, and a fake `NativeAPI.instance` for what goes through the host.
 * `sendByPath` chooses by that instance's `type`, so a test sets it before sending. Time limits
 * run on `clock`, which the last test moves by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { HttpRequest } from './http_request'
import { NativeAPI } from './native_api'
import type { Transport } from './transport'

const failed = '网络连接失败，请检查网络'

// `void` keeps the spy from being returned; Vitest would take a returned function for a cleanup
// and call it.
beforeEach(() => void vi.spyOn(console, 'debug').mockReturnValue())
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  // A static field outlives the test and would decide the way that the next one's requests take.
  NativeAPI.instance = undefined
})

/** A server that gives each request the same answer. */
function server(answer: () => Response | Promise<Response>) {
  // Calls `answer` anew for each request, because the body of a `Response` can be read just once.
  const fetched = vi.fn((_url: string, _init: RequestInit) => Promise.resolve(answer()))
  vi.stubGlobal('fetch', fetched)
  return fetched
}

const sent = (url: string) => new Promise((resolve) => HttpRequest.send(url, {}, resolve, 'post', 'json'))

// An object passes through untouched, even with a code of its own; a string becomes {code, msg}.
// The body that is no JSON contains "[500]:", but a status counts only at the very start of the
// error's text, so its code stays 0.
test.each([
  ['a good answer', () => Response.json({ code: 401, data: 1 }), { code: 401, data: 1 }],
  ['a status', () => new Response('', { status: 500 }), { code: 500, msg: '[500]:服务器出错了，请稍后再试' }],
  ['another status', () => new Response('', { status: 404 }), { code: 404, msg: '[404]:服务器出错了，请稍后再试' }],
  ['no JSON', () => new Response('<html>[500]:x'), { code: 0, msg: failed }],
  ['no network', () => Promise.reject(new TypeError('Failed to fetch')), { code: 0, msg: failed }],
  ['a text', () => Response.json('plain'), { code: 0, msg: 'plain' }],
])('%s', async (_, answer, result) => {
  server(answer)
  expect(await sent('http://service/a')).toEqual(result)
})

test('without a host a path is posted to the service, to a given domain, or to the page itself', async () => {
  NativeAPI.instance = { type: 'DefaultNative' } as Transport
  const fetched = server(() => Response.json({}))
  HttpRequest.domain = 'http://service'
  // The repeated `Content-Type` is not appended a second time, the number 7 is sent as text, and
  // the undefined field is left out.
  const headers = { 'Content-Type': 'application/json', uid: 7, USER_AGENT: undefined }
  await new Promise((resolve) => HttpRequest.sendByPath('api/my/info', { a: 1 }, resolve, headers))
  // Neither this request nor the next is awaited: `sendHttp` calls `fetch` before it first waits,
  // so both are already recorded below.
  HttpRequest.sendByPath('/api', undefined, undefined, undefined, 'http://other')
  HttpRequest.sendByPath('/api', undefined, undefined, undefined, '')
  expect(fetched.mock.calls.map(([url]) => url)).toEqual([
    'http://service/api/my/info',
    'http://other/api',
    'http://service/api',
  ])
  const [, init] = fetched.mock.calls[0]
  expect(init).toMatchObject({ method: 'post', body: '{"a":1}' })
  expect([...(init.headers as Headers)]).toEqual([
    ['content-type', 'application/json'],
    ['uid', '7'],
  ])
})

test('a request that is never answered fails in the end, from the page and through the host', async () => {
  // Settles only when the request is aborted, so the time limit in `sendHttp` has to end it.
  vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
    return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))
  })
  const direct = sent('http://service/a')
  const callNative = vi.fn((..._: Parameters<Transport['callNative']>) => 'requestData_1')
  const forget = vi.fn()
  NativeAPI.instance = { type: 'IOSNative', callNative, forget } as unknown as Transport
  const results: unknown[] = []
  HttpRequest.sendByPath('api', { a: 1 }, (result) => results.push(result), { uid: 7 })
  HttpRequest.sendByPath('api', { a: 1 }, (result) => results.push(result), undefined, 'http://other')
  expect(callNative.mock.calls.map(([action, data]) => [action, data])).toEqual([
    ['requestData', { path: '/api', param: { a: 1 }, headers: { uid: 7 } }],
    [
      'requestData',
      { path: '/api', param: { a: 1 }, headers: { 'Content-Type': 'application/json' }, domain: 'http://other' },
    ],
  ])
  // The fourth argument is the callback for the answer. Answering the second request ends its
  // wait, while the first stays open.
  callNative.mock.calls[1][3]?.({ param: { code: 200 } })
  clock.advance(59_000)
  expect(results).toEqual([{ code: 200 }])
  // Reaches 60,000 ms in all: the open host request yields undefined, and the direct one is
  // aborted.
  clock.advance(1000)
  expect(results).toEqual([{ code: 200 }, undefined])
  expect(forget).toHaveBeenCalledExactlyOnceWith('requestData_1')
  expect(await direct).toEqual({ code: 0, msg: failed })
  // Answered, timed out or aborted, no request leaves a timer behind.
  expect(clock.count).toBe(0)
})
