/*
 * Checks that the page shows the amount of the very box it was opened for, and that taking it
 * reaches the service once.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { finger } from '../../../../engine/pointer/finger'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { CHILD, startPages } from '../../../testing'
import { openPad, Park, pass } from '../testing'
import { box_reward } from './box_reward'

beforeAll(openPad)
afterEach(() => void vi.restoreAllMocks())

test('a box shows what is in it, and is taken once', async () => {
  const park = new Park()
  const client = await startPages({ box_reward })
  const box = (boxId: number, itemValue: number) => ({ boxId, items: [{ itemValue }] })
  // The two amounts differ, so 3 can only come from looking up box 7, not from taking the first.
  client.host.disk.set(`${CHILD}_BOX_COUNT`, { count: 2, IdAry: [box(6, 1), box(7, 3)] })
  const page = await client.open<box_reward>('box_reward', E_UI_TYPE.TIPS, { boxId: 7 })
  await pass(500)
  expect(page.fcScore.value).toBe('3')
  finger.tap(page.btnSure)
  // The button listens once, so this second tap sends nothing.
  finger.tap(page.btnSure)
  await pass(1000)
  expect([park.bodies('getBoxReward'), client.find('box_reward')]).toEqual([[{ box_id: 7 }], undefined])
})
