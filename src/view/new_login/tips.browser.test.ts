/*
 * Runs the small dialogs on a real stage, with taps from `finger` and time moved by hand through
 * `clock`. Each test opens a dialog through the tools or the client, lets pending work finish with
 * `settle`, taps, and settles again before it looks. Callbacks are mocks, so the tests check both
 * that a page has gone and how often, and with what, its answer was called.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_TYPE_AGAIN } from '../../common/events'
import { answerOf } from '../../core/event/answer_of'
import { onShowTips, onShowTipsBeside } from '../../core/tools/overlays'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { TipTool } from '../../model/new_login/TipTool'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { update_tips } from '../homepage/update_tips'
import { tips_view } from '../new_main/tips_view'
import { type Client, settle, startPages } from '../testing'
import { common_tips } from './common_tips'
import { sign_in_tips } from './sign_in_tips'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
// Pages are started anew for each test, so a dialog is looked up in that test's own client.
beforeEach(async () => {
  client = await startPages({ common_tips, sign_in_tips, tips_view, update_tips })
})

// Three callbacks tell the ways apart: `tapped` runs once with no arguments after a tap, `left`
// runs once after 3050 ms without one, and `dropped` never runs, because its tip was asked for
// while 'one' was showing.
test('a short tip goes at a tap or by itself, and then calls back; a second one meanwhile is dropped', async () => {
  const [tapped, left, dropped] = [vi.fn(), vi.fn(), vi.fn()]
  onShowTips('one', true, tapped)
  await settle()
  onShowTips('two', false, dropped)
  await settle()
  expect(client.find<tips_view>('tips_view')!.labelTips.text).toBe('one')
  finger.tap({ x: 5, y: 5 })
  await settle()
  expect([client.find('tips_view'), tapped.mock.calls]).toEqual([undefined, [[]]])
  clock.advance(1100)
  // A number in place of a text must not break the tip; it opens with an empty label.
  onShowTips(7 as never, false, left)
  await settle()
  expect(client.find<tips_view>('tips_view')!.labelTips.text).toBe('')
  clock.advance(3050)
  await settle()
  expect([client.find('tips_view'), left.mock.calls.length, dropped.mock.calls.length]).toEqual([undefined, 1, 0])
})

// The node fills 900 by 900, so the tap at 500, 500 hits it. One call of `heard` shows that the
// tip didn't swallow the tap, though the same tap closed it.
test('a tip beside a window leaves the first tap to that, and goes', async () => {
  const heard = vi.fn()
  stage.addChild(Object.assign(new Node(), { width: 900, height: 900 })).on('click', heard, heard)
  onShowTipsBeside('no ticket')
  await settle()
  finger.tap({ x: 500, y: 500 })
  await settle()
  expect([heard.mock.calls.length, client.find('tips_view')]).toEqual([1, undefined])
})

test('a question has one answer or two; each does its own and closes, the cross only closes', async () => {
  const [clear, register] = [vi.fn(), vi.fn()]
  TipTool.limitAccountLogin(clear)
  await settle()
  const single = client.find<common_tips>('common_tips')!
  expect([single.btnCenter, single.btnLeft, single.btnRight].map(({ visible }) => visible)).toEqual([
    true,
    false,
    false,
  ])
  // With a single answer the title also has its own vertical place.
  expect(single.labelTitle.centerY).toBe(10)
  finger.tap(single.btnCenter)
  await settle()
  expect([client.find('common_tips'), clear.mock.calls.length]).toEqual([undefined, 1])
  // Each round taps another button. `clear` already has one call from the single button, `btnLeft`
  // makes it two, `btnRight` gives `register` its one, and `btnClose` adds nothing, hence `[2, 1]`
  // below.
  for (const name of ['btnLeft', 'btnRight', 'btnClose'] as const) {
    clock.advance(1000)
    TipTool.openComomDoubleTips('a', 'b', clear, register)
    await settle()
    finger.tap(client.find<common_tips>('common_tips')![name])
    await settle()
    expect(client.find('common_tips')).toBeUndefined()
  }
  expect([clear, register].map(({ mock }) => mock.calls.length)).toEqual([2, 1])
})

// `false` means that the user went to register. It is sent only after the registration page has
// opened, and the tip closes with it.
test('after a failed sign-in: type again, or register, which keeps the tip until that page is open', async () => {
  const next = vi.fn()
  answerOf(EVENT_TYPE_AGAIN, next)
  const tip = await client.open<sign_in_tips>('sign_in_tips', E_UI_TYPE.TIPS, { isPassword: true })
  expect(tip.labelTips.text).toBe('手机号或密码有误，请重新输入或注册账号')
  finger.tap(tip.btnSignIn)
  await settle()
  expect([client.asked.at(-1)!.page, next.mock.calls, client.find('sign_in_tips')]).toEqual([
    'sign_in_accounts',
    [[false]],
    undefined,
  ])
})

// The middle tip is opened without a callback but answered with `btnRemove`. If the first tip's
// listener had outlived its closing by the cross, it would hear that answer, and `first` would
// have a call. The third tip shows that a new listener still gets its own `true`.
test('a tip that was closed without an answer gets none from the next one', async () => {
  const [first, second] = [vi.fn(), vi.fn()]
  for (const [answered, button] of [
    [first, 'btnClose'],
    [undefined, 'btnRemove'],
    [second, 'btnRemove'],
  ] as const) {
    TipTool.openSignInTips(true, answered)
    await settle()
    finger.tap(client.find<sign_in_tips>('sign_in_tips')![button])
    await settle()
    clock.advance(1000)
  }
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [[true]]])
})

test('a forced update has no way around it, except on a PC, which has no store', async () => {
  const open = (params: object) => client.open<update_tips>('update_tips', E_UI_TYPE.TIPS, params)
  // Taps in the corner, outside the dialog, and returns whether the dialog is still there. The
  // clock moves before and after the tap so that neither the opening nor an earlier tap falls at
  // the same moment.
  const tapBeside = async () => {
    clock.advance(600)
    finger.tap({ x: 5, y: 5 })
    clock.advance(600)
    await settle()
    return !!client.find('update_tips')
  }
  // The platform is set before the page opens, as the buttons are expected to differ by it: on
  // Android the cross is hidden and the update button shown.
  client.host.nativeInfo!.platform = 'Android'
  const forced = await open({ isForceUpdate: true })
  expect([await tapBeside(), forced.btnClose.visible, forced.btnImUp.visible]).toEqual([true, false, true])
  finger.tap(forced.btnImUp)
  clock.advance(600)
  await settle()
  client.host.nativeInfo!.platform = 'win'
  // The same forced flag on a PC gives the opposite: a cross, no update button, and a tap beside
  // the dialog closes it.
  const free = await open({ isForceUpdate: true, text: '请更新', warntip: true })
  expect([free.btnClose.visible, free.btnImUp.visible, free.labTip.text]).toEqual([true, false, '请更新'])
  expect(await tapBeside()).toBe(false)
})
