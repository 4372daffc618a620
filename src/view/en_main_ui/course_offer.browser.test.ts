/*
 * Opens the two pages that offer the first English lesson, with the service's answers put in place
 * by the test, and taps the button that claims it. A claim is judged by three things: the token
 * record that is kept, the event that `told` hears, and the tips that were asked for. A second
 * test scrolls the tabs of en_registed. Each test begins with a new client and without player
 * info, and `told` is taken off and emptied afterwards. Time moves only as the tests advance the
 * clock.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_NEW_EVENT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { get_encourse_pop } from '../homepage/get_encourse_pop'
import { type Client, settle, startPages } from '../testing'
import { en_registed } from './en_registed'

const PATH = '/api_index.php/stellan/user/userToken'
const { EVENT_RECEIVE_ENGLISH_LESSON } = E_NEW_EVENT

let client: Client
const told = vi.fn()
beforeAll(() => stage.open({ width: 1920, height: 1000 }))
beforeEach(async () => {
  client = await startPages({ en_registed, get_encourse_pop })
  CPlayerInfo.instance().setPlayerInfo(undefined)
  EventNotice.instance().AddNotice(EVENT_RECEIVE_ENGLISH_LESSON, told, told)
})
afterEach(() => {
  EventNotice.instance().RemoveNotice(EVENT_RECEIVE_ENGLISH_LESSON, told, told)
  told.mockClear()
})

const answer = (code: number, data: unknown, msg = '') => {
  client.host.service[PATH] = { code, data, msg } as never
}
/**
 * Gathers the words of each tip that was asked for, so that the last entry is what the latest try
 * told.
 */
const toasts = () =>
  client.asked.filter(({ page }) => page === 'tips_view').map(({ params }) => (params as { str: string }).str)
const kept = () => CPlayerInfo.instance().getZOrvusCookie()

const pages = [
  { page: 'en_registed', button: 'btnLing' },
  { page: 'get_encourse_pop', button: 'btn_confirm' },
] as const

for (const { page: name, button } of pages)
  test(`the first lesson is claimed with ${name}`, async () => {
    const claim = async () => {
      const page = await client.open<en_registed & get_encourse_pop>(name, E_UI_TYPE.TIPS)
      finger.tap(page[button])
      await settle()
      return page
    }
    answer(200, { token: 'abc', newUser: true })
    expect((await claim()).destroyed).toBe(true)
    expect([kept(), told.mock.calls]).toEqual([{ token: 'abc', newUser: true }, [['领取成功\n正在前往英语岛...']]])
    // The same token for a user who isn't new changes nothing but the words of the event.
    answer(200, { token: 'abc', newUser: false })
    await claim()
    expect(told).toHaveBeenLastCalledWith('已经领取过了哦\n正在前往英语岛...')

    // Without a usable token there is no account, and nobody is on the way anywhere.
    CPlayerInfo.instance().setPlayerInfo(undefined)
    told.mockClear()
    // The token is the word 'undefined' here, a string that is not empty, so a mere check for a
    // value would let it pass.
    answer(200, { token: 'undefined' })
    const page = await claim()
    expect([kept(), told.mock.calls.length]).toEqual([undefined, 0])
    // The tries that follow tap btnLing and are made with en_registed alone.
    if (name === 'get_encourse_pop') return
    expect([page.destroyed, toasts()]).toEqual([false, ['领取失败，请重试']])
    // The page stays for another try.
    for (const [code, msg, said] of [
      [201, '领取的人太多啦', '领取的人太多啦'],
      [500, '[500]:x', '你的网络可能有问题, 请检查网络是否正确连接'],
      [502, '[502]', '领取失败，请重试'],
    ] as const) {
      // The message of 201 is shown as it came, while those of 500 and 502 give way to words of
      // the client's own.
      answer(code, null, msg)
      await terrok.closeUI({ model: 'new_main', page: 'tips_view', type: E_UI_TYPE.ANIMA })
      clock.advance(3000)
      finger.tap(page.btnLing)
      await settle()
      expect([page.destroyed, toasts().at(-1)]).toEqual([false, said])
    }
  })

test('the tabs lead to their parts, and follow a finger', async () => {
  const { panOne, sel1, sel2, sel3, sel4 } = await client.open<en_registed>('en_registed', E_UI_TYPE.TIPS)
  const chosen = () => [sel1, sel2, sel3, sel4].findIndex(({ isSelected }) => isSelected)
  const at = (value: number) => {
    panOne.scroll.value = value
    return chosen()
  }
  clock.advance(500)
  // 4860 still belongs to the second tab and 4861 to the third, but the change shows only once the
  // 300 ms below have passed.
  expect(at(4860)).toBe(1)
  // Not before a moment has passed.
  expect(at(4861)).toBe(1)
  clock.advance(300)
  expect(chosen()).toBe(2)
  finger.tap(sel4)
  clock.advance(250)
  expect(panOne.scroll.value).toBeGreaterThan(4861)
  const lit = new Set<number>()
  // Sixty steps of 17 ms watch about one second of the way. The set must hold index 3 alone: the
  // parts that are passed must not light their tabs.
  for (let i = 0; i < 60; i++) {
    clock.advance(17)
    lit.add(chosen())
  }
  expect([[...lit], panOne.scroll.value]).toEqual([[3], 7981])
  at(0)
  // As on tablets.
  panOne.elasticEnabled = true
  clock.advance(400)
  finger.press({ x: 900, y: 300 })
  // Pulling down from the very top takes the scroll value below 0, where the first tab must stay
  // chosen instead of none, which would give -1.
  for (const y of [340, 420, 500]) finger.move({ x: 900, y })
  clock.advance(400)
  expect([panOne.scroll.value < 0, chosen()]).toEqual([true, 0])
  finger.release({ x: 900, y: 500 })
})
