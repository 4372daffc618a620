/*
 * Feeds page_advice with hand-made screens and checks what stands in its strip, what it reports as
 * seen or tapped, and which page a tap opens. The tab is put straight onto the stage and gets its
 * data through updateData, as the home page would do it. Boxes of several screens are filled by
 * timers, so the tests advance the clock before they look inside them. Reports and opened pages
 * are read back from what the host has heard.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { E_ADVICE_RUN_TYPE, HomeConst } from '../../common/home'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import type { AdviceContent } from '../../model/home/advice_records'
import { type Client, settle, startPages } from '../testing'
import { page_advice } from './page_advice'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
let tab: page_advice
beforeEach(async () => {
  client = await startPages({})
  // Being on the stage matters: the tab listens for the network error while it is displayed, and
  // the last test relies on that.
  tab = stage.addChild(new page_advice())
})

/**
 * Without content the place keeps its size but has an empty contentList, as when nothing is
 * configured for it.
 */
const item = (content?: AdviceContent) => ({
  abscissa: 0,
  ordinate: 0,
  widthSize: 1400,
  heightSize: 600,
  contentList: content ? [content] : [],
})
const screen = (pagePosition: number, ...moduleList: object[]) => ({
  pageName: `S${pagePosition}`,
  pagePosition,
  widthSize: 1400,
  heightSize: 600,
  moduleList,
})
/**
 * The lists go under "pc", the kind of device the tab finds here; the cast lets tests pass null
 * screens.
 */
const show = (...pc: object[]) => tab.updateData({ pc: pc as never })

interface Report {
  eventKey: string
  param: Record<string, unknown>
}
/** What was reported as seen or tapped: the screen and the item's name. */
const reported = (event: string) =>
  (client.host.heard('sensorsdata_statistics') as Report[])
    .filter(({ eventKey }) => eventKey === `resource_recommend_${event}`)
    .map(({ param }) => `${param.screen_number} ${param.resource_name}`)

test('a place or a screen that the service has left empty costs no other', () => {
  show(null as never, screen(1, null as never, item(), item()))
  clock.advance(1000)
  // One box, as the null screen doesn't count, with a child for each of the two empty places; the
  // null place gets none.
  expect(tab.view_content.children.map(({ numChildren }) => numChildren)).toEqual([2])
})

test('screens stand in their order, and the second one comes into view', () => {
  // Given as 3, 1, 2 and sorted by pagePosition, so the screen with number 2 ends at index 1 and
  // is the one to be centred.
  show(screen(3, item()), screen(1, item({ contentName: 'a' })), screen(2, item({ contentName: 'b' }), item()))
  const strip = tab.view_content
  expect(strip.children.map(({ name }) => name)).toEqual(['bigBox0', 'bigBox1', 'bigBox2'])
  // With a centre screen among them, all boxes are filled 60 ms after the update, and the same
  // timer sets the scroll, so 100 ms is enough for both.
  clock.advance(100)
  clock.advance(100)
  expect(strip.scroll.value).toBe(strip.childAt(1)!.x)
  expect(strip.children.map((box) => box.numChildren)).toEqual([1, 2, 1])
  // The empty place is reported under its neighbour's name.
  expect(reported('exposure')).toEqual(['2 b', '2 b'])
  // At 0 the index is 0, so screen 1 is reported for the first time. Going back gives index 1,
  // which is already among the seen ones and is not reported again.
  strip.scroll.value = 0
  strip.scroll.value = strip.childAt(1)!.x
  expect(reported('exposure')).toEqual(['2 b', '2 b', '1 a'])
  tab.changeVisible(false)
  clock.advance(100)
  expect(strip.numChildren).toBe(0)
})

test.each<[AdviceContent, string | undefined, object | undefined]>([
  [{ actionType: E_ADVICE_RUN_TYPE.LINK, actionLink: 'https://x' }, 'open_link', { link: 'https://x', isPortrait: 1 }],
  [
    { actionType: E_ADVICE_RUN_TYPE.LINK, actionLink: 'https://x', horizontalShow: 1 },
    'open_link',
    { link: 'https://x', isPortrait: 0 },
  ],
  [{ actionType: E_ADVICE_RUN_TYPE.H5, actionEvent: 2 }, 'assessment_center', undefined],
  [{ actionType: E_ADVICE_RUN_TYPE.NO_ACTION }, undefined, undefined],
])('a tap on %j opens %s', async (content, page, params) => {
  show(screen(1, item(content)))
  clock.advance(100)
  // The lone screen is centred on a stage 1920 wide, and its place fills it, so x 960 hits the
  // item.
  finger.tap({ x: 960, y: 465 })
  await settle()
  const opened = client.host.heard('requestOpenView') as { subModule: string; param: object }[]
  const found = opened.find(({ subModule }) => subModule === page)
  // Rows without params compare undefined with undefined, so for them just the page counts.
  expect([found?.subModule, params && found?.param]).toEqual([page, params])
  // The tap is reported even where no action follows, and content without a name goes under this
  // fixed text.
  expect(reported('click')).toEqual(['1 后台未配置'])
})

test('an empty tab says so, once; screens that stand outlast a failed refresh', () => {
  const fail = () => EventNotice.instance().Emit(HomeConst.EVENT_HOME_ADVICE_DATA_NET_EEROR)
  const cards = () => tab.children.filter(({ name }) => name === 'card_null').length
  // A list for "pad" holds nothing for a pc, so the tab shows its empty card. The failure that
  // follows finds the card standing and adds no second one.
  tab.updateData({ pad: [screen(1, item()) as never] })
  fail()
  expect(cards()).toBe(1)
  // New screens clear the card away; a failure after that leaves them standing, since the card is
  // for a tab without screens.
  show(screen(1, item()))
  fail()
  expect(cards()).toBe(0)
})
