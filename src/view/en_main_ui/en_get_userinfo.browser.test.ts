/*
 * Checks how the page for the English name treats a name that exists already: it has to survive a
 * restart and fit on the board however long it is. The first test takes the name from the app's
 * stored data, the second from a mocked getUserInfo.
 */
import { expect, test, vi } from 'vitest'
import { EN_EVENT } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_get_userinfo } from './en_get_userinfo'

test('after a restart a child with an English name keeps it, and is only asked what it knows', async () => {
  // Opened here for both tests; the second opens no stage of its own and relies on this one.
  await stage.open({ width: 1920, height: 1000 })
  const { host, find } = await startPages({ en_get_userinfo })
  // Empties the session as a restart does, so the name has to come from the data stored next.
  CPlayerInfo.instance().setUserInfo(undefined)
  host.app.set('main_english_data', { user_info: { data: { englishNickName: 'Tim' } } })
  const question = { model: 'test', page: 'en_get_userinfo', type: E_UI_TYPE.TIPS }
  // RECOVER opens the page without handing it parameters, unlike the second test.
  await terrok.openUI({ ...question, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await settle()
  const page = find<en_get_userinfo>('en_get_userinfo')!
  finger.tap(page.listStr.getCell(1)!)
  // The second box stays away and the submit button is ready, so no name is asked for.
  expect([page.boxTwo.visible, page.btnSubmit.gray]).toEqual([false, false])
})

test('the longest English name stays on the board, in the welcome and where it is chosen', async () => {
  const { open } = await startPages({ en_get_userinfo })
  const englishNickName = 'Alexandra Wellington'
  vi.spyOn(CPlayerInfo.instance(), 'getUserInfo').mockReturnValue({ data: { englishNickName } } as never)
  const { labWelcome, labEngName } = await open<en_get_userinfo>('en_get_userinfo', E_UI_TYPE.TIPS, {})
  // The welcome has the name from the user info; this event brings it to the place where it is
  // chosen.
  EventNotice.instance().Emit(EN_EVENT.EVENT_SET_ENGLISH_NAME, englishNickName)
  // Both conditions together matter: the text must fit its width and still contain the whole name,
  // so cutting it would not pass.
  for (const { text, textWidth, width } of [labWelcome, labEngName])
    expect([text.includes(englishNickName), textWidth <= width]).toEqual([true, true])
})
