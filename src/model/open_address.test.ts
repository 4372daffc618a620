/*
 * Checks which addresses get through to the host, on which of its pages they open, and when the
 * child is told that nothing opens. The fake host agrees to show three pages, and `asked` boils
 * its log down to those pages plus one mark for a notice. Where the choice of page matters, the
 * platform and the answer of `getUpdateCheck` are set for each case.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import { openAddress, openBill } from './open_address'

/**
 * It has a query and a fragment, so that comparing the link also proves that neither is lost on
 * the way.
 */
const WEB = 'https://a.test/b?c=d#e'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  for (const page of ['open_link', 'open_payment_page', 'open_qr_code']) host.views[page] = { returnCode: 0 }
})
// Takes back the fixed answers of `getUpdateCheck`, which would otherwise decide cases of later
// tests.
afterEach(() => vi.restoreAllMocks())

/** The host's pages that were asked for, and whether the child was told something. */
function asked() {
  const views = host.heard('requestOpenView') as { subModule: string; param?: unknown }[]
  const pages = views.filter(({ subModule }) => subModule.startsWith('open_'))
  const isTold = views.some(({ subModule }) => subModule === 'tips_view')
  // The mark stands last and just once, whenever and however often the child was told.
  return [...pages.map(({ subModule, param }) => [subModule, param]), ...(isTold ? ['told'] : [])]
}

// The scheme may be in capitals, and a port or Chinese letters don't matter. The link is passed on
// exactly as it came.
test.each(['http://a.test', 'HTTPS://a.test/课?x=1', 'http://10.0.0.7:8080/pay'])('%s is of the web', async (link) => {
  expect([await openAddress(link), asked()]).toEqual([true, [['open_link', { link, isPortrait: 1 }]]])
})

// The pattern is tied to the start and wants a host right after the two slashes. So a leading
// blank, a third slash, or a web address inside a script all fail.
test.each([
  undefined,
  null,
  '',
  'x',
  '/holiday',
  '//a.test/',
  'https:/a.test',
  'https://',
  'https:///etc/hosts',
  ' https://a.test/',
  'javascript:alert("https://a.test/")',
  'file:///sdcard/x.html',
  'data:text/html,x',
  'intent://a.test#Intent;scheme=https;end',
  'weixin://dl/business',
  'tel:110',
])('%s opens nothing, neither as a link nor as a bill, and the child is told', async (link) => {
  // Without this `openBill` could return false for the host's age alone, and the address would
  // never be looked at.
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
  for (const open of [openAddress, openBill]) expect(await open(link)).toBe(false)
  // Nobody awaits the notice, so it needs a moment to reach the host.
  await settle()
  expect(asked()).toEqual(['told'])
})

const lying = { isPortrait: 0 } as const
const onPc = { moduleType: 1, text: '微信或浏览器扫码完成支付' }

// A row without a page expects that nothing opens. The payment page takes a link only on a new
// host that isn't a PC, and only if no `type` was given. An empty `type` counts as given and leads
// to the plain page, but isn't sent along.
test.each<[what: string, platform: string, isNew: boolean, open: () => Promise<boolean>, page?: string, more?: object]>(
  [
    ['a link', 'win', true, () => openAddress(WEB), 'open_link', { isPortrait: 1 }],
    ['a link', 'iOS', false, () => openAddress(WEB, lying), 'open_link', lying],
    ['a link', 'iOS', true, () => openAddress(WEB, lying), 'open_payment_page', lying],
    ['a report', 'iOS', true, () => openAddress(WEB, { type: 'r' }), 'open_link', { isPortrait: 1, type: 'r' }],
    ['a message', 'iOS', true, () => openAddress(WEB, { type: '' }), 'open_link', { isPortrait: 1 }],
    ['a bill', 'win', true, () => openBill(WEB), 'open_qr_code', onPc],
    ['a bill', 'iOS', true, () => openBill(WEB), 'open_payment_page', { isPortrait: 1 }],
    ['a bill', 'iOS', false, () => openBill(WEB)],
  ],
)('%s on %s, whose host is new: %s', async (_, platform, isNew, open, page, more) => {
  host.nativeInfo = { ...host.nativeInfo, platform } as never
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(isNew)
  expect(await open()).toBe(!!page)
  // For a bill on an old host not even a notice is expected: `openBill` returns before
  // `mustBeWeb`, and the replaced `getUpdateCheck` just answers.
  expect(asked()).toEqual(page ? [[page, { link: WEB, ...more }]] : [])
})

test('a host that refuses says so', async () => {
  host.views.open_link = { returnCode: 5 }
  expect(await openAddress(WEB)).toBe(false)
  await settle()
  // The log also holds the request that was refused, so the mark is only one of its entries.
  expect(asked()).toContain('told')
})
