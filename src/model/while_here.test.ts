/*
 * Checks which events end a wish made by `newWish`. One table opens a page, a full screen and a
 * window, makes the wish, lets something happen and asks the wish again. A separate test covers
 * what the tap itself opens, and the window that a wish may be given.
 */
import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { onShowLoading } from '../core/tools/overlays'
import { terrok } from '../terrok/terrok'
import { page, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { openHostPage } from './host_page'
import { newWish, turnTab } from './while_here'

const { STATIC_BACK, LAYER_1, TIPS, ANIMA } = E_UI_TYPE
const room = page('room', LAYER_1)
const board = page('board', TIPS)

// Closing a window keeps the wish, because the pages still open were there before; an extra
// window, another screen, a tab, a host visit or a sign-out breaks it.
test.each<[string, () => unknown, boolean]>([
  ['waits', () => {}, true],
  ['reads a short note', () => terrok.openUI(page('note', ANIMA)), true],
  ['sees the loading ring', () => onShowLoading(), true],
  ['has the window closed by the same tap', () => terrok.closeUI(board), true],
  [
    'looked at a window, and closed it',
    () => terrok.openUI(page('help', TIPS)).then(() => terrok.closeUI(page('help', TIPS))),
    true,
  ],
  ['looks at another window', () => terrok.openUI(page('help', TIPS)), false],
  ['has gone back', () => terrok.closeUI(room), false],
  ['has turned to another tab', turnTab, false],
  ['has gone on', () => terrok.openUI(page('next', LAYER_1)), false],
  ['was led to a page of the host', () => openHostPage('classroom', {}), false],
  ['has signed out', () => EventNotice.instance().Emit(EVENT_CHILD_LEFT), false],
])('a child that %s', async (_, meanwhile, isWanted) => {
  const { host } = await start()
  host.views.show_loading_animation = host.views.classroom = { returnCode: 0, type: 'native' }
  for (const open of [page('home', STATIC_BACK), room, board]) await terrok.openUI(open)
  const wish = newWish()
  // The wish notes what is open only when the clock next runs. Without this step it would have
  // nothing to compare with and stay true.
  clock.advance(100)
  await meanwhile()
  await settle()
  expect(wish()).toBe(isWanted)
})

test('what the tap itself opens does not end its wish; the window that it is given does', async () => {
  await start()
  const window = { destroyed: false }
  const wish = newWish(window)
  // Opened before the clock moves, so the room belongs to what the tap left behind.
  await terrok.openUI(room)
  clock.advance(100)
  expect(wish()).toBe(true)
  window.destroyed = true
  expect(wish()).toBe(false)
})
