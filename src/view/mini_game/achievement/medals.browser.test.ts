/*
 * Plays the medal pages in a real stage against a test client whose service table holds the answer
 * to each request. Every test starts from good answers and a fresh model, then replaces single
 * answers with senseless ones to see which pages open and what the child is told. Time moves only
 * by hand, through pass.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import type { Label } from '../../../engine/nodes/label'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { achievement_main } from './achievement_main'
import { achievement_tip } from './achievement_tip'
import { achievement_user } from './achievement_user'
import { achievement_win } from './achievement_win'
import { openTROPHY } from './openWall'

/**
 * The helpers read this variable when they are called, so a test may put a new client in it
 * halfway.
 */
let client: Client

beforeAll(() => stage.open({ width: 2048, height: 1536 }))
beforeEach(async () => {
  client = await startPages({ achievement_main, achievement_tip, achievement_user, achievement_win })
  // The model is a single shared instance; without this, medals and levels of one test would still
  // be there in the next.
  CGameInfo.destroy()
  Object.assign(client.host.service, {
    'achievement/index': [{ id: 11, name: '小船长', type: 1, iconUrl: 'a.png' }],
    'achievement/getUserLevel': { level: 6, exper: 40 },
    'achievement/achievementMedal': [{ desc: '完成1次', iconUrl: 'a.png', medalExper: 10 }],
  })
})

/** Requests and pages need some turns. */
async function pass(ms = 1100) {
  // Due timers fire first. The turns after them let chains of promises finish, such as a request
  // that is followed by the opening of a page.
  clock.advance(ms)
  for (let i = 0; i < 12; i++) await settle()
}

const tips = () => client.asked.filter(({ page }) => page === 'tips_view').length

/**
 * openTROPHY isn't awaited; pass drives it to its end. The result is undefined if the hall didn't
 * open.
 */
async function enter() {
  openTROPHY()
  await pass()
  return client.find<achievement_main>('achievement_main')
}

test('new medals that were shown before a restart are not shown again', async () => {
  const achievementData = ['小船长', '小画家', '小厨师'].map((achievementName, id) => ({
    id,
    message: { achievementName },
  }))
  // What the framework keeps is what the page was opened with.
  const params = { achievementData }
  // Each opening gets the same params object. The page shortens the queue in it, and that is what
  // outlasts the restart.
  const open = () => client.open<achievement_tip>('achievement_tip', E_UI_TYPE.TIPS, params)
  const first = await open()
  // One tap moves from the first medal to the second and leaves two in params. The page opened by
  // the new client therefore starts with the second.
  first.hit.event('click', undefined as never)
  expect(first.names.text).toBe('小画家')
  client = await startPages({ achievement_tip })
  expect((await open()).names.text).toBe('小画家')
})

test('the hall opens, too, if nobody says which medals are new', async () => {
  // Only the list of unread messages fails here; the medals themselves still come from the good
  // answers.
  client.host.service['message/unreadMessageList'] = 500
  expect((await enter())?.iconList.length).toBe(1)
})

test('the long name of a medal does not run into the next one', async () => {
  // Fourteen characters, the seven of the name twice, must still fit the width of the label.
  client.host.service['achievement/index'] = [{ id: 11, name: '连续学习小达人'.repeat(2), type: 1, iconUrl: 'a.png' }]
  const { textWidth, width } = (await enter())!.iconList.getCell(0)!.childByName<Label>('name')!
  expect(textWidth).toBeLessThanOrEqual(width)
})

test.each([500, {}, ''])('a hall whose medals are %j stays shut, and the child hears why', async (senseless) => {
  client.host.service['achievement/index'] = senseless
  // No hall, and exactly one tips_view asked for.
  expect([await enter(), tips()]).toEqual([undefined, 1])
})

// Each value has an array of its own around it, because test.each spreads arrays into arguments.
// Without it the empty array would arrive as no argument at all.
test.each([[500], [null], [[]], [{}], ['']])(
  'an answer of %j is neither level 0 nor an empty medal',
  async (senseless) => {
    // The hall has to open with good answers first; only the two requests made from inside it get
    // the senseless one.
    const hall = (await enter())!
    Object.assign(client.host.service, {
      'achievement/getUserLevel': senseless,
      'achievement/achievementMedal': senseless,
    })
    for (const button of [hall.btnDetail, hall.iconList.getCell(0)!.childByName('icon')!]) {
      button.event('click', undefined as never)
      await pass()
    }
    expect([client.find('achievement_user'), client.find('achievement_win')]).toEqual([undefined, undefined])
    // The level that the hall already showed, 6, must survive the bad answer. The two taps
    // together lead to a single tips_view.
    expect([hall.level.text, tips()]).toEqual(['6', 1])
  },
)
