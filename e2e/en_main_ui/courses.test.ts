/*
 * Follows children through the English part: into a lesson and its rating, through the first
 * questions about a child, and through the search for a lesson. The tests tap as a finger would
 * and then read the bodies of the requests, so they check what reaches the service as well as what
 * is shown. Cards must be looked up through `card`, because the path of a cell follows its place
 * among the children and not its place in the strip.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import type { List } from '../../src/engine/nodes/list'
import { type Flow, test } from '../flow'

const [girl, boy] = newFamily().children
const HOME = 'en_main_view'
const LIST = 'en_course_list'

/** What the child does on a page of the host. */
const does = ({ page }: Flow, what: string) => page.getByRole('button', { name: what, exact: true }).click()

/** A child goes from its home to the English island. */
async function toEnglish(open: (start: object) => Promise<Flow>, child: typeof girl, host: object) {
  const flow = await open({ host, disk: { cookie_info: cookieOf(child) } })
  await flow.see('home_enter/page_class/panel_list')
  await flow.tap('home_enter/box_english')
  await does(flow, 'All downloaded')
  await flow.see(`${HOME}/boxCards/2`)
  return flow
}

type ClientWindow = Window & { client: { find(path: string): { node: List } | undefined } }

/** The card in a place of a strip. Its cells hang there in any order. */
async function card({ client }: Flow, strip: string, place: number): Promise<string> {
  // Runs in the client's window and is asked again until it gives a text that is not empty. A cell
  // without children gives an empty one and is waited for, while the index 0 becomes '0', which
  // counts as found.
  const look = ([path, at]: readonly [string, number]) => {
    const list = (window as unknown as ClientWindow).client.find(path)?.node
    const cell = list?.getCell(at)
    return cell?.children.length ? `${list!.children.indexOf(cell)}` : ''
  }
  const found = await client.waitForFunction(look, [strip, place] as const)
  return `${strip}/${await found.jsonValue()}`
}

test('from a countdown into the English classroom; afterwards parents say how it was', async ({ open }) => {
  const flow = await toEnglish(open, girl, { device: 'phone' })
  await flow.see(`${await card(flow, `${HOME}/boxCards`, 3)}/btnMid`)
  // Ten minutes before the lesson its door opens.
  await flow.step(170_000)
  // The card is looked up anew, since its cell may hang elsewhere among the children after the
  // time that passed.
  await flow.tap(`${await card(flow, `${HOME}/boxCards`, 3)}/btnRight`)
  await does(flow, 'Stayed to the end')

  await flow.tapFor(`${HOME}/btnCourse`, `${LIST}/boxCards`)
  const lesson = await card(flow, `${LIST}/boxCards`, 3)
  await flow.tapFor(`${lesson}/btnOpinion`, 'en_appraise/boxPerfor/4')
  // The window springs open, and its stars move with it.
  await flow.step(1000)
  await flow.tapFor('en_appraise/boxPerfor/4', 'en_appraise/boxTagOne/0')
  await flow.tap('en_appraise/boxTagOne/0')
  await flow.tap('en_appraise/btnSubmit')
  await flow.gone('en_appraise')
  // The button to rate the lesson must go once the rating is sent.
  await flow.gone(`${lesson}/btnOpinion`)
  // Takes the last such request, in case there were earlier ones.
  const said = (await flow.requests()).findLast(({ path }) => path.endsWith('evaSubmit'))
  // The star at index 4 is the fifth, hence a score of 5. The stars for the network were never
  // touched and are sent as 0.
  expect(said?.body).toMatchObject({ teacherScore: 5, networkScore: 0, teacherTags: ['发音标准'] })
  await flow.tapFor(`${LIST}/btnClose`, `${HOME}/boxCards`)
  await flow.tapFor(`${HOME}/imgMath`, 'home_enter')
})

test('a child whose English nobody knows is asked, and sees how a lesson goes', async ({ open }) => {
  const flow = await toEnglish(open, boy, { device: 'pad' })
  await flow.see('en_get_userinfo/listStr/1')
  await flow.step(1000)
  await flow.tap('en_get_userinfo/listStr/1')
  await flow.tap('en_get_userinfo/btnSubmit')
  await does(flow, 'Back')
  await flow.gone('en_get_userinfo')
  const saved = (await flow.requests()).findLast(({ path }) => path.endsWith('user/edit'))
  // The answer at index 1 arrives as type 2.
  expect(saved?.body).toMatchObject({ nickName: 'Tim', proficiencyType: 2 })
})

test('a lesson is found by its level and its name; a login that has expired leads to the login page', async ({
  open,
}) => {
  const flow = await toEnglish(open, girl, { device: 'pc' })
  await flow.tapFor(`${HOME}/btnCourse`, `${LIST}/boxCards`)
  await flow.tapFor(`${LIST}/btnLevelFilter`, `${LIST}/listFilterLevel/1`)
  await flow.tapFor(`${LIST}/listFilterLevel/1`, `${LIST}/listFilterStage`)
  await flow.tap(`${LIST}/imgCloseLevel`)
  await flow.tapFor(`${LIST}/btnSearch`, `${LIST}/textSearch`)
  await flow.page.keyboard.type('zoo')
  await flow.page.keyboard.press('Enter')
  await flow.gone(`${LIST}/textSearch`)
  const asked = async () => (await flow.requests()).findLast(({ path }) => path.endsWith('courseList'))?.body
  // The filter's entry at index 1 is sent as level 2. No stage was picked, so it goes out as null,
  // and the page starts at 1 again.
  await expect.poll(asked).toEqual({ page: 1, courseType: 0, level: 2, stage: null, topic: 'zoo' })
  const shown = () =>
    flow.client.evaluate(
      (path) => (window as unknown as ClientWindow).client.find(path)?.node.length,
      `${LIST}/boxCards`,
    )
  await expect.poll(shown).toBe(1)

  // This must be ordered before the list closes: back at home the client asks for its cards again,
  // and the 401 it then gets is what leads to the login page.
  await flow.reply({ path: 'api_index.php/stellan/course/cardList', reply: { code: 401 } })
  // The home looks for news once a second at most.
  await flow.step(1000)
  await flow.tap(`${LIST}/btnClose`)
  await flow.see('login_view/txtNumber')
})
