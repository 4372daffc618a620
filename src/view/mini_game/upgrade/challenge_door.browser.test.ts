/*
 * Checks who gets through to the challenge and what the others are told, by looking at the page
 * that was asked for last. The first test feeds the server's answer into the model before the page
 * opens; the second gives the page its data directly and moves the clock past the start.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { getNowTime } from '../../../core/tools/now'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { upgrade_apply } from './upgrade_apply'
import { upgrade_judge } from './upgrade_judge'

const HOUR = 3_600_000

let client: Client

beforeAll(() => stage.open({ width: 2048, height: 1536 }))
beforeEach(async () => {
  client = await startPages({ upgrade_apply, upgrade_judge })
  // Drops the shared model, so no test sees the upgrade data of the one before.
  CGameInfo.destroy()
})

const tap = async (node: Node) => {
  node.event('click', undefined as never)
  await settle()
}
/**
 * Loading pages are left out, as they may be asked for after the page that matters.
 */
const last = () => client.asked.filter(({ page }) => !page.includes('loading')).at(-1)
/** On the clocks of Peking. */
const written = (hours: number) =>
  new Date(getNowTime().getTime() + (hours + 8) * HOUR).toISOString().slice(0, 16).replace('T', ' ')

// The numbers are the lessons learnt out of 12, whether the child has signed up, and the hours
// until the end; −1 puts the end an hour back.
test.each<[string, number, number, number, object]>([
  ['who has learnt enough plays', 12, 1, 5, { page: 'upgrade_map' }],
  ['who has not reads how much is missing', 3, 1, 5, { params: '需要完成12节课程后,才可以进行挑战哦!' }],
  ['who has not signed up reads when that is', 12, 0, 5, { page: 'upgrade_apply' }],
  ['after the last day it is over', 12, 1, -1, { params: '挑战赛活动已经结束啦!敬请期待下一次活动的开始吧' }],
])('the door to the challenge: %s', async (_, classCount, hasApplied, end, opened) => {
  client.host.service['UpgradePrimarySchool/getActivityDetail'] = {
    activity: { status: 1, studentClassCount: 12, playStartTime: written(-99), playEndTime: written(end) },
    apply: { hasApplied },
    classCount,
  }
  await CGameInfo.instance().pk.reqUpgradeData()
  const page = await client.open<upgrade_judge>('upgrade_judge', E_UI_TYPE.TIPS)
  await tap(page.btnStart)
  expect(last()).toMatchObject(opened)
})

test('whoever waits for the hour can sign up when it has come', async () => {
  // In seconds, one minute ahead. The 62 seconds below go just past it, and the same button, grey
  // before, then leads on.
  const start = getNowTime().getTime() / 1000 + 60
  const page = await client.open<upgrade_apply>('upgrade_apply', E_UI_TYPE.TIPS, {
    activity: { url: 'about.png' },
    apply: { activityTime: [start] },
  })
  await tap(page.btnDetail)
  expect([page.btnDetail.gray, last()!.page]).toEqual([true, 'upgrade_showtip'])
  clock.advance(62_000)
  await tap(page.btnDetail)
  expect([page.btnDetail.gray, last()!.page]).toEqual([false, 'upgrade_url'])
})
