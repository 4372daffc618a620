/*
 * Follows a lesson from its card on the home to its details page, through its steps and back, and
 * makes sure that two taps open one classroom. atHome starts the client and waits for the card,
 * and openDetails builds on that. From there taps in the client take turns with does, which
 * presses a button on the host's page. The client learns the outcome a little later, so texts and
 * marks are polled.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import type { Label } from '../src/engine/nodes/label'
import { type Flow, test } from './flow'

type ClientWindow = Window & { client: { find(path: string): { node: Label } | undefined } }

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }

/** The lesson that starts in a few minutes; its card stands in the middle. */
const CARD = 'home_enter/page_class/panel_list/3'

/**
 * If the node isn't there the text is undefined, which a poll takes as one more reason to try
 * again.
 */
const text = ({ client }: Flow, node: string) =>
  client.evaluate((path) => (window as unknown as ClientWindow).client.find(path)?.node.text, node)

/** Waits until a node says something. */
const says = async (flow: Flow, node: string, words: string) => {
  // The node must appear first; then its text is read anew for up to 10 s until it equals the
  // words exactly. A longer text that merely contains them doesn't pass.
  await flow.see(node)
  await expect.poll(() => text(flow, node), { timeout: 10_000 }).toBe(words)
}

/** What the child does on a page of the host. */
const does = ({ page }: Flow, what: string) => page.getByRole('button', { name: what, exact: true }).click()

/** A child at home. */
async function atHome(open: (start: object) => Promise<Flow>, host = {}) {
  const flow = await open({ host, disk })
  await flow.see(CARD)
  return flow
}

async function openDetails(flow: Flow) {
  // The strip moves its middle card into place first.
  await flow.step(1500)
  await flow.tap(`${CARD}/courseicon`)
  await says(flow, 'details_page/lab_courseName', '动物园的路线')
}

for (const device of ['phone', 'pad', 'pc'])
  test(`from the card by the lesson's page into the classroom and back, on a ${device}`, async ({ open }) => {
    const flow = await atHome(open, { device })
    await openDetails(flow)
    await says(flow, 'details_page/box_class/text', '进入课堂')
    await flow.tap('details_page/box_class')
    await does(flow, 'Stayed to the end')
    await says(flow, 'details_page/box_class/text', '完成上课')
    await flow.tap('details_page/btn_close')
    // The card must have changed along with the details page: its button now offers the next step
    // of the lesson.
    await says(flow, `${CARD}/btnName`, '内容巩固')
  })

test('every step of a lesson leads somewhere and is done afterwards', async ({ open }) => {
  const flow = await atHome(open)
  await openDetails(flow)
  // Without a mark the result is undefined, so a step passes only if its mark exists and is
  // visible.
  const isDone = (step: string) =>
    flow.client.evaluate(
      (path) => (window as unknown as ClientWindow).client.find(path)?.node.visible,
      `details_page/${step}/done`,
    )
  for (const [step, what] of [
    ['box_pre', 'Done'],
    ['box_class', 'Stayed to the end'],
    ['box_work', 'Done'],
    ['box_littleteacher', 'Done'],
    ['box_review', 'Done'],
  ]) {
    await flow.tap(`details_page/${step}`)
    await does(flow, what)
    await expect.poll(() => isDone(step), { timeout: 10_000 }).toBe(true)
  }
  // The lesson is over: a second tap on the class says so.
  await flow.tap('details_page/box_class')
  await says(flow, 'pop_windows/lab_title', '上课完成')
  await flow.step(500)
  await flow.tap('pop_windows/btn_sure')
  await flow.step(500)
  // The summary stays out of the loop above, because it opens image_view inside the client, which
  // has its own button to close it.
  await flow.tap('details_page/box_summary')
  await flow.see('image_view')
  await flow.tap('image_view/btn_preClose')
  await expect.poll(() => isDone('box_summary'), { timeout: 10_000 }).toBe(true)
})

test('two taps open one classroom, also after a first try that failed', async ({ open }) => {
  const flow = await atHome(open)
  await openDetails(flow)
  // Counts what the host was told to open, not what can be seen, so a second classroom behind the
  // first would count too.
  const rooms = () =>
    flow.page.evaluate(() => window.sandbox.opened.filter(({ page }) => page === 'live_course').length)

  // The first try fails after 300 ms: a tip must appear and no classroom may open.
  await flow.reply({ path: 'api_index.php/index/my/getCourseDetail', reply: { code: 500, msg: '' }, delay: 300 })
  await flow.tap('details_page/box_class')
  await flow.see('tips_view')
  expect(await rooms()).toBe(0)
  await flow.step(3000)

  // The answer takes 400 ms, so the second tap can come while the first is still waiting for it.
  await flow.reply({
    path: 'api_index.php/student/live_video/getCpbUse',
    reply: { code: 200, data: { cpbUse: 1 } },
    delay: 400,
  })
  await flow.tap('details_page/box_class')
  await flow.tap('details_page/box_class')
  await does(flow, 'Back for a moment')
  // Leaves time for a second classroom to turn up before the count. One is the total for the whole
  // test, the failed try included.
  await flow.step(1100)
  expect(await rooms()).toBe(1)
})
