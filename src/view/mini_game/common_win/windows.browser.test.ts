/*
 * Opens the windows on a real stage against a fake host and checks what they show, send and ask
 * for. Events on the bus are written to one shared list, requests are read from the client, and
 * time moves only as far as a test advances the clock. The last tests need no page: they check how
 * rule text is cut into lines.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { EVENT_CLOSE_JG_POP } from '../../../common/events'
import {
  EVENT_QUIT_CURRENTGAME,
  EVENT_RETURN_PICKET_YES,
  EVENT_RETURN_PICKET_YES_AGAIN_TIP,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { common_small_tip } from './common_small_tip'
import { common_win } from './common_win'
import { jg_win } from './jg_win'
import { picket_return } from './picket_return'
import { property_info } from './property_info'
import { quit_win } from './quit_win'
import { linesOf } from './rule_lines'
import { upgrade_wnd } from './upgrade_wnd'

const { TIPS } = E_UI_TYPE
const windows = { common_small_tip, common_win, jg_win, picket_return, property_info, quit_win, upgrade_wnd }

let client: Client
/** Events on the bus, in order. */
const heard: unknown[] = []

// The stage and the listeners are set up once for all tests; only the list and the client are
// renewed before each one.
beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  const events = [
    EVENT_QUIT_CURRENTGAME,
    EVENT_RETURN_PICKET_YES,
    EVENT_RETURN_PICKET_YES_AGAIN_TIP,
    EVENT_CLOSE_JG_POP,
  ]
  // An event is noted by its name and the sourceId of its data, or by the data itself if it has
  // none, as in "return_picket_yes 9" and "close_jg_pop true".
  for (const event of events)
    EventNotice.instance().AddNotice(event, heard, (data) => heard.push(`${event} ${data?.sourceId ?? data}`))
})
beforeEach(async () => {
  // Emptied in place, because the listeners registered above keep pushing into this same array.
  heard.length = 0
  client = await startPages(windows)
  client.host.service['unexpect/rollback'] = null
})
afterEach(() => {
  vi.restoreAllMocks()
})

/** What the servers were asked. */
const asked = () => client.host.requests.map(({ path, body }) => [path, ...Object.values(body)].join(' '))

/** Lets a window close, which takes some steps. */
async function pass(ms: number) {
  // Small steps with a settle after each: closer starts the board's animation only when the
  // promise of the background's tween has resolved, so one big jump would not carry a window
  // through both.
  for (let i = 0; i < ms; i += 50) {
    clock.advance(50)
    await settle()
  }
}

const tap = (node: Node) => node.event('click', undefined as never)

test('the message box: a second tap on the door does not close it, one on its button does', async () => {
  const box = await client.open<common_win>('common_win', TIPS, '商城暂停营业中!' as unknown as object)
  // darken has switched the background's mouse off, and its tween of 300 ms turns it on again;
  // hence the 350 ms below.
  expect([box.labText.text, box.bg.hears]).toEqual(['商城暂停营业中!', false])
  await pass(350)
  expect([box.bg.hears, box.board.scaleX]).toEqual([true, 1])
  tap(box.btnClose)
  // This tap comes while the window is already closing, and must not start a second close.
  tap(box.bg)
  await pass(100)
  // The background has faded within 80 ms, but the page stays until the board has shut as well.
  expect(client.find('common_win')).toBeDefined()
  await pass(300)
  expect(client.find('common_win')).toBeUndefined()
})

// The texts have 17 and 18 characters, one on each side of LONG, so only the second doubles the
// height of 66.
test.each([
  ['一二三四五六七八九十一二三四五六七', 66],
  ['一二三四五六七八九十一二三四五六七八', 132],
])('the small tip %s is %d high, and goes after three seconds', async (text, height) => {
  const tip = await client.open<common_small_tip>('common_small_tip', TIPS, text as unknown as object)
  expect(tip.labText.height).toBe(height)
  await pass(2900)
  expect(client.find('common_small_tip')).toBeDefined()
  // Takes the clock past the three seconds and leaves time for the board to shut.
  await pass(500)
  expect(client.find('common_small_tip')).toBeUndefined()
})

const SURE = ['quit_game false', '/app/sprite/info']

// Both rows tap twice. After btn_cancel the tap on btn_sure gets false from close and sends
// nothing; btn_sure twice still gives one event and one request.
test.each<[string, (keyof quit_win)[], string[]]>([
  ['no', ['btn_cancel', 'btn_sure'], []],
  ['yes', ['btn_sure', 'btn_sure'], SURE],
])('leaving a game: %s', async (_, taps, events) => {
  const page = await client.open<quit_win>('quit_win', TIPS)
  for (const name of taps) tap(page[name] as Node)
  // Nothing may be heard yet: the game is told only after the window has gone.
  expect(heard).toEqual([])
  await pass(400)
  expect([[...heard, ...asked()], client.find('quit_win')]).toEqual([events, undefined])
})

const BACK = ['/app/unexpect/rollback a 5 9', '/app/sprite/info']

// The yes button sends an event that depends on isTipAgain; the other two ask for a rollback,
// whatever isTipAgain says.
test.each<[keyof picket_return, boolean | undefined, string[]]>([
  ['btnYes', undefined, ['return_picket_yes 9']],
  ['btnYes', true, ['return_picket_yes_tip_again 9']],
  ['btnReset', undefined, BACK],
  ['btnClose', true, BACK],
])('a ticket that is left: %s, asked again: %s', async (button, isTipAgain, events) => {
  const rpData = { gameType: 'a', sourceType: 5, sourceId: 9 }
  const page = await client.open<picket_return>('picket_return', TIPS, { rpData, isTipAgain })
  tap(page[button] as Node)
  // A second answer, which must be ignored: after btnYes no rollback may be asked for.
  tap(page.btnReset)
  // No clock is needed here, as picket_return closes its page directly, without closer.
  await settle()
  expect([[...heard, ...asked()], client.find('picket_return')]).toEqual([events, undefined])
})

test.each<[keyof jg_win, string]>([
  ['btnOk', 'close_jg_pop true'],
  ['bg', 'close_jg_pop false'],
])('the pet has to move: %s', async (node, event) => {
  const page = await client.open<jg_win>('jg_win', TIPS)
  tap(page[node] as Node)
  tap(page.btnOk)
  // Checked without any wait, since jg_win sends its answer before it starts to close. The later
  // tap on btnOk must not add another.
  expect(heard).toEqual([event])
})

// The pet

test.each<[string, object, string, number]>([
  ['within a level', { wisdom: 100, nextWisdom: 300 }, '50/200', 0.25],
  ['below its start', { wisdom: 200, nextWisdom: 300 }, '0/100', 0],
  ['at the highest level', { wisdom: 100 }, '50/0', 1],
])("the pet's card shows what it has learnt: %s", async (_, levelLimit, text, share) => {
  client.host.service['sprite/info'] = { sprite: { level: 3, wisdom: 150 }, levelLimit }
  const { labBlue, proBlue, proImg } = await client.open<property_info>('property_info', TIPS)
  await settle()
  // With 150 learnt and a start of 200 the difference is negative and is raised to 0. Without
  // nextWisdom the text is 50/0 and the bar is full.
  expect([labBlue.value, proBlue.width]).toEqual([text, proImg.width * share])
})

test("a pet's long name stays on its card", async () => {
  // The empty levelLimit is still an object, so the card doesn't stop before it writes the name.
  client.host.service['sprite/info'] = { sprite: { name: 'Alexandra Wellington' }, levelLimit: {} }
  const { nameLab } = await client.open<property_info>('property_info', TIPS)
  await settle()
  expect([nameLab.text, nameLab.textWidth <= nameLab.width]).toEqual(['Alexandra Wellington', true])
})

const GIFT = { name: '苹果', iconFileUrl: '' }

// Four things are more than the list shows at once, so the right arrow appears; one thing needs
// none. Level 4 lies below GIFTS, so its item is dropped.
test.each<[string, number, object[], string[]]>([
  ['a level with things', 6, [GIFT, GIFT, GIFT, GIFT], ['box_list', 'btn_right', 'btnOk', 'btnShop']],
  ['one thing', 6, [GIFT], ['box_list', 'btnOk', 'btnShop']],
  ['a level without', 4, [GIFT], ['closeText']],
])('the next level is celebrated, and there is always a way out: %s', async (_, level, unlockedItems, shown) => {
  client.host.service['sprite/upgrade'] = { sprite: { level }, unlockedItems }
  const page = await client.open<upgrade_wnd>('upgrade_wnd', TIPS)
  // Goes past the 1000 ms after which closeText appears when there is no button.
  await pass(1100)
  const nodes = ['box_list', 'btn_left', 'btn_right', 'btnOk', 'btnShop', 'closeText'] as const
  expect(nodes.filter((name) => page[name].visible)).toEqual(shown)
  // Without btnOk the page itself takes the tap.
  tap(page.btnOk.visible ? page.btnOk : page)
  await settle()
  expect(client.find('upgrade_wnd')).toBeUndefined()
})

// No upgrade answer is set, and nobody taps: the page closes itself from the catch in levelUp.
test('a level that the pet did not get is not celebrated', async () => {
  await client.open('upgrade_wnd', TIPS)
  await settle()
  expect(client.find('upgrade_wnd')).toBeUndefined()
})

/**
 * At 30 a character, ten characters (300) stay below WIDEST and eleven (330) don't.
 */
const wide = (text: string) => text.length * 30
const zh = (length: number) => '数'.repeat(length)

// Tags and &nbsp; vanish, and an empty paragraph gives no line. For 40 characters lineEnd starts
// at 30, finds 900 too wide and returns 29; the remaining 11 go out as one line.
test.each<[string, string[]]>([
  ['<p>规则</p><p>二<b>三</b>&nbsp;四</p>', ['规则', '二三四']],
  ['一\n\n二', ['一', '二']],
  [zh(40), [zh(29), zh(11)]],
  [zh(39), [zh(29), zh(10)]],
])('rules: %s', (text, lines) => expect(linesOf(text, wide)).toEqual(lines))
