import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { type Flow, test } from './flow'

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }

type ClientWindow = Window & {
  client: { find(path: string): { x: number; node: { text: string } } | undefined }
}

/** Opens a lesson and does it. A tap may come while the list loads or glides: then the child taps once more. */
async function doLesson(flow: Flow, button: () => string | Promise<string>) {
  const done = flow.page.getByRole('button', { name: 'Done', exact: true })
  for (let tries = 0; tries < 6; tries++) {
    const card = await button()
    // Otherwise the last tap was heard, and the lesson takes its time.
    if (await flow.isFree(card)) await flow.tap(card)
    const isOpen = await done.waitFor({ timeout: 4000 }).then(
      () => true,
      () => false,
    )
    if (isOpen) return done.click()
  }
  throw new Error('The lesson does not open')
}

/** Into "my lessons", from a notice of the host that leads there. */
async function atLessons(open: (start: object) => Promise<Flow>, host = {}) {
  const flow = await open({ host, disk })
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.page.getByRole('button', { name: 'Notice', exact: true }).click()
  await flow.see('my_live_couse/btn_math')
  // Clouds lie over each page until it stands.
  await flow.step(1500)
  return flow
}

/** The button of a lesson in view at which the child was: its pages can be seen again. Cards glide, and are reused. */
async function attended(flow: Flow): Promise<string> {
  await flow.step(1500)
  const found = await flow.client.waitForFunction(() => {
    const { find } = (window as unknown as ClientWindow).client
    const cards = [0, 1, 2, 3, 4].map((i) => `course_list_v2/boxCards/${i}/0`)
    const year = `${new Date().getFullYear() - 1}`
    const card = cards.find((card) => {
      const x = find(`${card}/btnMid`)?.x ?? -1
      const isThatYear = find(`${card}/labelDate`)?.node.text.startsWith(year)
      return find(`${card}/imgStar`) && isThatYear && x > 100 && x < innerWidth - 100
    })
    return card && `${card}/btnMid`
  })
  return (await found.jsonValue())!
}

/** The latest question to the service about a list. */
const asked = async (flow: Flow, path: string) =>
  (await flow.requests()).filter((request) => request.path.endsWith(path)).at(-1)?.body

for (const device of ['pad', 'pc'])
  test(`a lesson is found by its month, done, and the strip knows of it: ${device}`, async ({ open }) => {
    const flow = await atLessons(open, { device })
    await flow.tapFor('my_live_couse/btn_math', 'course_list_v2/btnTimeFilter')
    await flow.step(1500)
    await flow.tap('course_list_v2/btnTimeFilter')
    await flow.tap('course_list_v2/btnTimeLeft')
    await flow.tap('course_list_v2/listFilterTime/2')
    await flow.gone('course_list_v2/boxFilterTime')
    const year = new Date().getFullYear() - 1
    await expect.poll(() => asked(flow, 'my/courseCenter')).toMatchObject({ catePid: 36, year, page: 1 })
    await doLesson(flow, () => attended(flow))
    await attended(flow)
    await flow.tapFor('course_list_v2/btnClose', 'my_live_couse/btn_exp')
  })

test('a missed lesson is booked, made up for, and leaves the list', async ({ open }) => {
  const flow = await atLessons(open)
  await flow.tap('my_live_couse/btn_bk')
  const button = 'missedlessons/list/0/btn_click'
  await flow.see(button)
  await flow.step(1500)
  await flow.tapFor(button, 'missedlessons_second/btn_sure')
  await flow.step(1500)
  await flow.tapFor('missedlessons_second/btn_sure', 'missedlessons_pop_win/btn_sure')
  await flow.step(1000)
  await flow.tapFor('missedlessons_pop_win/btn_sure', 'successorfailure_win/btn_known')
  await flow.tap('successorfailure_win/btn_known')
  await flow.gone('missedlessons_second')
  await flow.client.waitForFunction(
    () => (window as unknown as ClientWindow).client.find('missedlessons/list/0/lab_btn')?.node.text === '学习AI课',
  )
  await flow.step(1100)
  await doLesson(flow, () => button)
  await flow.see(button)
  expect(await asked(flow, 'missed_lesson/list')).toMatchObject({ missedLessonStatus: 1 })
})
