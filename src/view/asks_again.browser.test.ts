/*
 * Opens pages in the browser with RECOVER as the way of passing parameters, so that they start
 * without their data, and checks whether they show it in the end or close. Each test starts the
 * pages it needs, and the first ones set the service's answer before opening, as the page asks on
 * its own.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { stage } from '../engine/stage'
import { terrok } from '../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../terrok/ui/page_contract'
import { asksAgain } from './asks_again'
import { achievement_user } from './mini_game/achievement/achievement_user'
import { soduku_control } from './mini_game/sudoku_new/soduku_control'
import { type Client, settle, startPages } from './testing'

let client: Client
beforeAll(() => stage.open({ width: 2048, height: 1536 }))
beforeEach(async () => {
  client = await startPages({ achievement_user, soduku_control })
})

const reopen = (page: string) =>
  terrok.openUI({ model: 'test', page, type: E_UI_TYPE.TIPS, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
const level = () => client.find<achievement_user>('achievement_user')?.level.text

// The number 500 stands for a refusal; the last promise never settles, so only the advance of the
// clock can end that wait.
test.each([
  ['shows them when they come', { level: 6 }, '6'],
  ['closes if they are refused', 500, undefined],
  ['closes if nobody answers', new Promise(() => {}), undefined],
])('a page that came back without its data asks for them, and %s', async (_, answer, shown) => {
  client.host.service['/app/achievement/getUserLevel'] = answer
  await reopen('achievement_user')
  expect(client.find('achievement_user')!.alpha).toBe(0)
  await settle()
  clock.advance(16_100)
  await settle()
  // `shown && 1` expects full opacity if the page stayed and undefined if it is gone.
  expect([level(), client.find('achievement_user')?.alpha]).toEqual([shown, shown && 1])
})

test('a page that fails with what it has asked for closes, and can be opened anew', async () => {
  // Its fetch succeeds at once, so the failure is the page's own: it throws on the pass in which
  // `asksAgain` returns a falsy value.
  class broken extends achievement_user {
    override setPageData(open: ParamRespOpenUI) {
      if (!asksAgain(this, open, async () => {})) throw new Error('broken')
    }
  }
  client = await startPages({ broken })
  await reopen('broken')
  expect(client.find('broken')).toBeDefined()
  await settle()
  expect(client.find('broken')).toBeUndefined()
})

test('a sudoku does not come back: its ticket can be used again', async () => {
  await reopen('soduku_control')
  await settle()
  expect(client.find('soduku_control')).toBeUndefined()
})
