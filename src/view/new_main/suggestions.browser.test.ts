/*
 * Checks where the single suggestions button hangs as pages ask for it, close and ask again, and
 * what a tap on it does. Each test gets a fresh client whose host answers the three requests from
 * a table, and a home page to start from. The button's parent after show tells which page holds
 * it.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { suggestions } from './suggestions'

/**
 * The host receives the paths with a leading slash, which the constants in suggestions.ts leave
 * out.
 */
const CONFIG = '/api_index.php/index/feedback/config'
const REPLIES = '/api_index.php/index/publics/newMessage'
const WERE_READ = '/api_index.php/index/publics/resetMessage'

class Screen extends Node {
  constructor() {
    super()
    // Stretched to all four edges, so a tap anywhere on the stage falls within the page.
    Object.assign(this, { top: 0, bottom: 0, left: 0, right: 0 })
  }
  setPageData() {}
}

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
let home: Screen
beforeEach(async () => {
  // The button is a singleton that would outlive a test. Destroying it also drops its kept
  // configuration and count, so the next test asks for them anew.
  suggestions.instance().removeSuggestions()
  client = await startPages({ home: Screen, lessons: Screen })
  const { service, views } = client.host
  service[CONFIG] = { code: 200, data: { homePage: 1, videoLessons: 1, makeLesson: 0 } }
  service[REPLIES] = { code: 200, data: { feedback: { num: 0, msgKey: 'k' } } }
  service[WERE_READ] = { code: 200, data: null }
  views.feedback_suggestions = { returnCode: 0 }
  home = await client.open('home', E_UI_TYPE.STATIC_BACK)
})

/**
 * Gives the node that holds the button once all answers are in, or null if it hangs nowhere.
 */
async function show(page: Node, key: Parameters<suggestions['show']>[1]) {
  suggestions.instance().show(page, key)
  await settle()
  return suggestions.instance().parent
}

test('the button moves from page to page, and outlives those that close', async () => {
  expect(await show(home, 'homePage')).toBe(home)
  const lessons = await client.open<Screen>('lessons', E_UI_TYPE.LAYER_1)
  expect(await show(lessons, 'videoLessons')).toBe(lessons)
  // The home is refused while another page may hold the button; only the event below lets it ask
  // with success again.
  expect(await show(home, 'homePage')).toBe(lessons)
  EventNotice.instance().Emit('close_page_for_jianyi')
  expect(await show(home, 'homePage')).toBe(home)
  expect(await show(lessons, 'videoLessons')).toBe(lessons)
  const button = suggestions.instance()
  await terrok.closeUI({ model: 'test', page: 'lessons', type: E_UI_TYPE.LAYER_1 })
  // The page takes the button off before it goes, so the button loses its parent but isn't
  // destroyed along with it.
  expect([button.destroyed, button.parent]).toEqual([false, null])
  EventNotice.instance().Emit('close_page_for_jianyi')
  expect(await show(home, 'homePage')).toBe(home)
  // The configuration has 0 for this page, which takes the button away from the home.
  expect(await show(home, 'makeLesson')).toBeNull()
  const asked = client.host.heard('requestData') as { path: string }[]
  // Seven calls of show, yet one request: the configuration is kept after the first answer.
  expect(asked.filter(({ path }) => path === CONFIG).length).toBe(1)
})

test('a tap opens the form; answers that were read there need no second look', async () => {
  client.host.service[REPLIES] = { code: 200, data: { feedback: { num: 3, msgKey: 'k' } } }
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
  await show(home, 'homePage')
  const { btnFeedback, imgMessage } = suggestions.instance()
  expect([btnFeedback.visible, imgMessage.visible]).toEqual([true, true])
  const tapped = vi.fn()
  // The button lies over the home, and a tap beside it must still reach the page beneath.
  Object.assign(home, { coversTaps: true }).on('click', home, tapped)
  finger.tap({ x: 900, y: 500 })
  expect(tapped).toHaveBeenCalledOnce()
  finger.tap({ x: 20, y: stage.height - 60 })
  await settle()
  const forms = client.host.heard('requestOpenView') as { subModule: string; param?: unknown }[]
  expect(forms.at(-1)).toMatchObject({
    subModule: 'feedback_suggestions',
    param: { pageKey: 'homePage', haveReply: 3 },
  })
  // Opening the form with 3 unread answers resets them at the service, and success there hides the
  // button.
  expect(btnFeedback.visible).toBe(false)
})
