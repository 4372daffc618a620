/*
 * Runs `CRequestData` and `ProtoRequest` against a fake host and checks who is called back, how
 * often and with what. `answer` sets what the service says for a path, a request is made, `settle`
 * lets it finish, and `asked` counts what reached the host. The order inside each test matters,
 * since later steps build on answers kept by earlier ones.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getLogger } from '../../terrok/log/logger'
import { terrok } from '../../terrok/terrok'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { CRequestData } from './CRequestData'
import { ProtoRequest } from './ProtoRequest'

const CHAPTERS = '/api_index.php/index/record/chapterList'
const COURSES = '/api_index.php/index/my/courseCenter'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  // The tests below rely on kept answers, so keeping is switched on for each new host.
  terrok.activeProtoCache()
})
afterEach(() => void vi.restoreAllMocks())

const answer = (path: string, data: unknown) => (host.service[path] = { code: 200, data, time: 1 })
/**
 * Counts from the start of the test, so later checks expect a running total or subtract an earlier
 * one.
 */
const asked = () => host.heard('requestData').length

/** A page that shows chapters, and what it was told. */
const newPage = () => {
  const told: unknown[] = []
  return {
    told,
    destroyed: false,
    mBRequestList: false,
    // Shortens a record to its data and whether it was kept; the null of a failed request stays
    // null.
    refreshWnd: (record: { respData: unknown; isCache: boolean } | null) =>
      told.push(record && [record.respData, record.isCache]),
    checkRequestFin: () => told.push('up to date'),
  }
}

/**
 * The default is evaluated at every call, so each `open()` has a page and a list of its own.
 */
async function open(page = newPage()) {
  CRequestData.getChapterList({ recordCid: 1 }, page, 'refreshWnd')
  await settle()
  return page.told
}

test('a page is told what is kept, and again only if there is something newer', async () => {
  const log = vi.spyOn(getLogger(), 'info')
  answer(CHAPTERS, 'old')
  expect([await open(), asked()]).toEqual([[['old', false]], 1])
  // The kept answer comes first, then the service is asked all the same: the total rises from 1 to
  // 2, and equal data brings no second refresh.
  expect([await open(), asked()]).toEqual([[['old', true], 'up to date'], 2])
  expect(log).toHaveBeenCalledWith('数据没有变动, 不刷新UI4')
  answer(CHAPTERS, 'new')
  expect(await open()).toEqual([
    ['old', true],
    ['new', false],
  ])
  host.service[CHAPTERS] = { code: 500 }
  // A failure doesn't take back what was kept: the page gets 'new' first and then null.
  expect(await open()).toEqual([['new', true], null])
})

test('two that ask at once both get what is newer', async () => {
  answer(CHAPTERS, 'old')
  await open()
  answer(CHAPTERS, 'new')
  const both = await Promise.all([open(), open()])
  const told = [
    ['old', true],
    ['new', false],
  ]
  expect(both).toEqual([told, told])
})

test('a page that closed is told nothing; one that cannot check is not asked to', async () => {
  answer(CHAPTERS, 'x')
  await open()
  expect(await open({ ...newPage(), destroyed: true })).toEqual([])
  // The copy lacks `checkRequestFin` but still pushes to the same `told`, so a call to the missing
  // method would break here.
  const { checkRequestFin: _, ...page } = newPage()
  CRequestData.getChapterList({ recordCid: 1 }, page, 'refreshWnd')
  await settle()
  expect([page.told, page.mBRequestList]).toEqual([[['x', true]], true])
})

test('the course centre hands back what was asked', async () => {
  answer(COURSES, 'x')
  const page = { show: vi.fn() }
  const query = { page: 1 }
  CRequestData.getCourseCenter(query, page, 'show', 'sign')
  await settle()
  expect(page.show.mock.calls[0].slice(1)).toEqual([true, query, 'sign'])
  // The limit was filled into the caller's own object, not into a copy.
  expect(query).toMatchObject({ limit: 500 })
  host.service[COURSES] = undefined
  CRequestData.getCourseCenter({ limit: 0 }, page, 'show', 'sign')
  await settle()
  // After a failure the callback gets two arguments; the query and the sign are left out.
  expect(page.show.mock.lastCall).toEqual([null, true])
})

// The number follows from how each method reads a missing `isForceRequest`: of undefined, true and
// false, `getUpgradeGift` forces the first two, `getStageEvaluationList` only true.
test.each([
  ['getUpgradeGift', 2, '/route_student/upgrade/giftPack'],
  ['getStageEvaluationList', 1, '/api_index.php/index/evaluation_center/getStageEvaluationList'],
] as const)('%s calls back, and of three requests sends %i anew', async (name, sent, path) => {
  // Called apart from its class, which works because these methods name `ProtoRequest` and don't
  // use `this`.
  const request = ProtoRequest[name]
  const [success, fail] = [vi.fn(), vi.fn()]
  answer(path, { rewardId: 1 })
  request({ isForceRequest: true }, success, fail)
  await settle()
  const before = asked()
  for (const isForceRequest of [undefined, true, false]) {
    request({ isForceRequest }, success, fail)
    await settle()
  }
  // Four successes: the request that filled the store and the three of the loop, kept or not.
  expect([asked() - before, success.mock.calls]).toEqual([sent, Array(4).fill([{ rewardId: 1 }])])
  const complain = vi.spyOn(console, 'error').mockReturnValue()
  host.service[path] = { code: 500 }
  request({ isForceRequest: true }, success, fail)
  await settle()
  // A forced request that fails isn't answered from what is kept: successes stay at 4, and `fail`
  // and the console hear of it once each.
  expect([success.mock.calls.length, fail.mock.calls.length, complain.mock.calls.length]).toEqual([4, 1, 1])
})
