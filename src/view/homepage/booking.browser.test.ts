import { expect, test, vi } from 'vitest'
import { EVENT_REFRESH_MISSEDLESSON } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { missedlessons_second } from './missedlessons_second'
import { successorfailure_win } from './successorfailure_win'

test('a lesson that was booked before a restart is not offered again', async () => {
  await stage.open({ width: 1920, height: 1000 })
  const client = await startPages({ missedlessons_second, successorfailure_win })
  const refresh = vi.fn()
  EventNotice.instance().AddNotice(EVENT_REFRESH_MISSEDLESSON, {}, refresh)
  await client.open('missedlessons_second', E_UI_TYPE.TIPS, { nums: { liveId: 3 }, states: 1, classify: 2 })
  const told = await client.open<successorfailure_win>('successorfailure_win', E_UI_TYPE.TIPS, { status: true })
  finger.tap(told.btn_known)
  await settle()
  expect([client.find('missedlessons_second'), refresh.mock.calls]).toEqual([undefined, [[1, 2, true]]])
})
