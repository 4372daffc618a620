import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { updateIsOther } from '../../core/tools/device'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { ai_view } from './ai_view'
import { expired_course } from './expired_course'
import { parents_class } from './parents_class'

const CAMPS = '/api_index.php/index/record/newCateList'
const { AI, PARENTS } = EENTRANCE_TYPE

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  updateIsOther(true)
})

let client: Client
beforeEach(async () => {
  client = await startPages({ ai_view, expired_course, parents_class })
})

/** So many camps that can be visited, and one that is over. */
const camps = (count: number) =>
  Array.from({ length: count + 1 }, (_, i) => ({
    id: i,
    campId: i,
    name: `${i}`,
    coverUrl: '',
    isTimeOut: i === count,
  }))
/**
 * Sets the answer for later requests. Putting undefined in the same place plays a service that
 * doesn't answer.
 */
const has = (data: unknown) => {
  client.host.service[CAMPS] = { code: 200, data, time: clock.now() }
}

test.each([
  ['ai_view', AI],
  ['expired_course', AI],
  ['parents_class', PARENTS],
] as const)('%s keeps its camps when the service does not answer', async (name, entrance) => {
  has(camps(2))
  const page = await client.open<ai_view>(name, E_UI_TYPE.LAYER_2, [null, false, entrance])
  await settle()
  // Kept for comparison and also tested to be above 0, as two empty lists would be equal as well.
  const { length } = page.list
  client.host.service[CAMPS] = undefined
  page.refreshWnd(null)
  expect([length > 0, page.list.length, page.box_c.visible, page.lab_noC.visible]).toEqual([true, length, true, false])
})

test.each([
  ['nothing', [], false],
  ['nonsense', { a: 1 }, false],
  ['only camps that are over', camps(0), false],
  ['one', camps(1), true],
])('a list with %s says so, however often it comes', async (_, data, hasSome) => {
  has(data)
  const page = await client.open<ai_view>('ai_view', E_UI_TYPE.LAYER_2, [null, false, AI])
  await settle()
  // The same data comes round a second time, and the verdict on it must not change.
  page.onPageUnfold()
  await settle()
  expect([page.box_c.visible, page.lab_noC.visible]).toEqual([hasSome, !hasSome])
})

test.each([
  ['ai_view', AI],
  ['parents_class', PARENTS],
] as const)('%s says that its camps did not come, and asks for them again', async (name, entrance) => {
  client.host.service[CAMPS] = undefined
  const page = await client.open<ai_view>(name, E_UI_TYPE.LAYER_2, [null, false, entrance])
  await settle()
  expect([page.lab_noC.visible, page.btnAgain.visible]).toEqual([true, true])
  has(camps(2))
  finger.tap(page.btnAgain)
  await settle()
  expect([page.box_c.visible, page.lab_noC.visible]).toEqual([true, false])
})

test('there are buttons to turn a row only where more cards are to come', async () => {
  // Two camps and the one that is over need no button; `camps(3)` adds one more card. That list is
  // handed straight to the page, so the button has to show without a `settle`.
  has(camps(2))
  const page = await client.open<ai_view>('ai_view', E_UI_TYPE.LAYER_2, [null, false, AI])
  await settle()
  expect(page.btn_right.visible).toBe(false)
  page.refreshWnd(camps(3) as never)
  expect(page.btn_right.visible).toBe(true)
})

test.each([
  ['expired_course', AI, (i: number) => i > 0],
  ['parents_class', PARENTS, () => false],
] as const)('%s goes to its first camp when the child is back, and not by itself', async (name, entrance, isOver) => {
  // `camps(6)` gives seven entries, and the mark that the last is over is replaced: for
  // `expired_course` all but the first are over, for `parents_class` none.
  has(camps(6).map((camp, i) => ({ ...camp, isTimeOut: isOver(i) })))
  const page = await client.open<expired_course>(name, E_UI_TYPE.LAYER_2, [null, false, entrance])
  await settle()
  const camp = async (isAlone?: boolean) => {
    page.onPageUnfold(isAlone)
    await settle()
    // Gives a moving row two seconds of the clock to arrive, so that a late scroll would show.
    clock.advance(2000)
    return page.list.startIndex
  }
  page.list.scrollTo(2)
  // The calls run from left to right, and the order matters: the first must leave the row at 2,
  // the second must bring it to 0. The other way round, the row would already stand at 0 and the
  // first case would prove nothing.
  expect([await camp(true), await camp()]).toEqual([2, 0])
})
