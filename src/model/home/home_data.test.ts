/*
 * Tests the data that the home keeps between its pages: the pool of answers with its listeners,
 * the list of subjects, the card position saved on the device, the first dial code, and what is
 * wiped when a child leaves. The objects are singletons, so the pool and the subjects are emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { E_OPEN_TYPE } from '../../common/app'
import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_HOME_COURSE_TAB } from '../../common/home'
import { AREA_TYPE } from '../../common/region'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { updateStage } from '../../core/tools/device'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { LoginData } from '../new_login/LoginData'
import { DataPool } from './DataPool'
import { DataPoolEx } from './DataPoolEx'
import { HomeData } from './HomeData'

const { ALL, MATH, ENGHISH, ART, CLOUD_SAIL } = E_HOME_COURSE_TAB
const home = HomeData.instance()

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  DataPool.destroy()
  home.clearSubjectList()
})

test('whoever listens hears of every new list, and reads it by ids of either kind', () => {
  // The listener reads the pool while it is being told, which shows that the new data is stored
  // before the notice goes out. The text '123' finds the number 123.
  const heard = vi.fn(() => DataPoolEx.getLiveDataByLiveId('123'))
  EventNotice.instance().AddNotice(DataPoolEx.HOME, heard, heard)
  expect(DataPoolEx.getLiveDataArray()).toBeNull()
  const live = { liveId: 123 }
  const topic = { evaId: 7, courseList: [] }
  // The same content is set twice and must be announced twice.
  for (const _ of [1, 2]) DataPoolEx.set(DataPoolEx.HOME_KEY, { liveList: [live], subject: [topic] })
  expect(heard.mock.results.map(({ value }) => value)).toEqual([live, live])
  expect([DataPoolEx.getProEvaluateDataByEvaId('7'), DataPoolEx.getProEvaluateDataByEvaId(8)]).toEqual([topic, null])
  // The new home's answer has cards in the place of such lists. Some name their topic only where they lead to it.
  const unit = { evaluation: { evaId: 9 }, courseList: [] }
  // Cards may be null or have no `cardData`; both are passed over. The new answer replaces the old
  // one, so topic 7 is gone.
  DataPoolEx.set(DataPoolEx.HOME_KEY, { cardList: [null, { cardType: 1 }, { cardData: unit }] })
  expect([DataPoolEx.getProEvaluateDataByEvaId(9), DataPoolEx.getProEvaluateDataByEvaId(7)]).toEqual([unit, null])
  DataPoolEx.set(DataPoolEx.HOME_KEY, { cardList: [] })
  expect([DataPoolEx.getLiveDataArray(), DataPoolEx.getProEvaluateDataArray()]).toEqual([null, null])
  expect(DataPoolEx.MY_COURSE).toBe('DP_api_index.php/index/my/courseCenter')
})

test('subjects stand in their order, and those of the cards can be taken back', () => {
  expect(home.getSubjectList()).toEqual([ALL])
  // Added out of order and with MATH twice: each subject appears once, in the fixed order. The
  // reset then removes MATH and ART but keeps ALL, ENGHISH and CLOUD_SAIL.
  for (const id of [ART, MATH, CLOUD_SAIL, MATH, ENGHISH]) home.setSubjectList(id)
  expect(home.getSubjectList()).toEqual([ALL, MATH, ENGHISH, ART, CLOUD_SAIL])
  home.resetSubjectList()
  expect(home.getSubjectList()).toEqual([ALL, ENGHISH, CLOUD_SAIL])
})

test('the device keeps where the cards stood; nothing kept is null', async () => {
  // The id becomes part of the key on the disk, so it must be set before the value is.
  CPlayerInfo.instance().setUserId(7)
  home.detailCardValue = 420
  await settle()
  expect(host.disk.get('7_key_home_save_card_location')).toBe(420)
  host.disk.clear()
  // Reading an empty disk replaces the 420 still in memory with null.
  await home.getDetailCardValue()
  expect(home.detailCardValue).toBeNull()
})

// The widths are about 1.92, 1.33 and 2.17 times the heights; only the last counts as long.
test.each([
  [1000, 1920, false],
  [1536, 2048, false],
  [886, 1920, true],
])('a stage %d high and %d wide is a long phone: %s', (height, width, isLong) => {
  updateStage({ height, width })
  expect(home.isIponeX).toBe(isLong)
})

// Numbers come out as text. At home the code found is used, with '86' if there is none; abroad a
// found 86 gives way to '65', while 60 is kept.
test.each([
  [false, undefined, '86'],
  [false, { areaCode: 65 }, '65'],
  [true, { areaCode: 86 }, '65'],
  [true, '65', '65'],
  [true, { areaCode: 60 }, '60'],
])('abroad %s, found at %o: the first dial code is %s', (isAbroad, ipInfo, code) => {
  AreaConfig.instance().areaType = isAbroad ? AREA_TYPE.OVER_SEAS : AREA_TYPE.CHINA
  LoginData.instance().ipInfo = ipInfo
  expect(LoginData.instance().areaCode).toBe(code)
  // The region is shared with the other tests, so it goes back to China.
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
})

test('the next child on the device finds nothing of the one who left', () => {
  Object.assign(home, {
    orvuUserState: 1,
    payMsgLink: 'https://pay',
    payMsgNum: 2,
    isLogin: true,
    taskProto: { code: 200 },
  })
  DataPoolEx.set(DataPoolEx.HOME_KEY, { liveList: [{ liveId: 1 }] })
  const left = vi.fn()
  EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, left, left)
  const player = CPlayerInfo.instance()
  player.setUserInfo({ code: 200, data: { payStatus: 0 } })
  player.setSpriteHomeInfo({ openType: E_OPEN_TYPE.CLOSE })
  // Setting no player is what signs the child out, so everything must be filled in before this
  // line.
  player.setPlayerInfo(undefined)
  expect([player.getUserInfo(), player.getSpriteHome()]).toEqual([undefined, true])
  expect(left).toHaveBeenCalledOnce()
  // `isLogin` is the exception: it stays true while the child's own values go back to their empty
  // state.
  expect(home).toMatchObject({ orvuUserState: 0, payMsgLink: '', payMsgNum: 0, isLogin: true, taskProto: undefined })
  expect(DataPoolEx.getLiveDataArray()).toBeNull()
})
