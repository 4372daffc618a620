/*
 * Plays the home screen in a real client against prepared service replies: its tabs, what turning
 * between them leaves behind, starts with failing services, signing out, and the queue of
 * greetings. Most tests put the same child's cookie on the disk, so that the client starts signed
 * in, then tap nodes by path and wait for others to appear. Delays in the client are passed with
 * flow.step instead of real waiting. The test of the tabs goes deeper and works on the client
 * object in the page itself.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import type { Clock } from '../src/clock/clock'
import type { Node } from '../src/engine/node'
import type { Found, Held } from '../src/start/inspect'
import type { home_enter } from '../src/view/home/home_enter'
import { type Flow, test } from './flow'

interface Client {
  clock: Clock
  stage: Node
  find(path: string): Found | undefined
  held(): Held
}
type ClientWindow = Window & { client: Client }

/**
 * One child serves both the cookie and the delayed record in a later test, so the two always agree
 * on who is signed in.
 */
const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }
const CONFIG = 'api_index.php/index/publics/app_config'

/** A node of each tab that is there once the tab has its content. */
const TABS = ['page_advice/view_content/0/0', 'page_class/panel_list/0', 'page_study/btn_course']

/** A child who is signed in already. */
async function atHome(open: (start: object) => Promise<Flow>, start: object = {}): Promise<Flow> {
  // Whatever a test hands in is spread last, so a disk of its own would replace the signed-in one.
  const flow = await open({ disk, ...start })
  await flow.see(TABS[1])
  return flow
}

for (const device of ['phone', 'pad', 'pc'] as const)
  test(`a child is at home, and each tab has something: ${device}`, async ({ open }) => {
    const flow = await atHome(open, { host: { device } })
    // The home opens on tab 1, so the order 0, 2, 1 makes each tap a real change and ends where it
    // began.
    for (const tab of [0, 2, 1]) {
      await flow.tap(`home_enter/box_tab/${tab}`)
      await flow.see(TABS[tab])
      // A second tap too soon would be refused.
      await flow.step(900)
    }
  })

test('fifty turns between the tabs leave nothing behind', async ({ open }) => {
  const flow = await atHome(open)
  const turn = (count: number) =>
    flow.client.evaluate(
      async ([count, tabs]) => {
        // This function runs in the page and can't see the test's variables: count and TABS have
        // to travel as arguments.
        const { clock, find, stage } = (window as unknown as ClientWindow).client
        // Drawing would take most of the time.
        stage.view.renderable = false
        const home = find('home_enter')!.node as home_enter
        // The last one is the study tab, which loads nothing.
        for (let i = count; i >= 0; i--) {
          // Pages count from 1, tabs from 0. A count of 6 makes seven turns, over the tabs 2, 1,
          // 0, 2, 1, 0, 2; since i ends at 0, any count ends on tab 2.
          home.switchPage(((i + 2) % 3) + 1)
          while (!find(tabs[(i + 2) % 3])) await new Promise((resolve) => setTimeout(resolve))
          clock.advance(1000)
        }
      },
      [count, TABS] as const,
    )
  /** What is there at every moment: a badge may nod. */
  const left = async () => {
    // Requests still under way could add nodes or textures in the middle of the count.
    await flow.answered()
    return flow.client.evaluate(async () => {
      const { clock, held } = (window as unknown as ClientWindow).client
      const moments: Held[] = []
      for (let i = 0; i < 12; i++) {
        await new Promise((resolve) => setTimeout(resolve, 20))
        clock.advance(530)
        moments.push(held())
      }
      // The lowest value is taken for each counter on its own: with 40, 41 and 40 nodes the result
      // is 40, so something that comes and goes isn't taken for a leak.
      const least = (name: keyof Held) => Math.min(...moments.map((held) => held[name]))
      return [least('nodes'), least('textures'), least('timers'), least('listeners')]
    })
  }
  // A first round over the tabs puts whatever is loaded once and then kept into the baseline.
  await turn(6)
  const before = await left()
  await turn(50)
  // Each try measures twelve moments anew, which gives late clean-up time to finish. The counts
  // must match exactly, so fewer than before fails as well.
  await expect.poll(left).toEqual(before)
})

test('without a network the home leads back to the login, and the next start is signed in again', async ({ open }) => {
  const flow = await open({ disk, replies: [{ path: CONFIG, status: 502, reply: {}, times: 99 }] })
  await flow.see('login_view')
  // Has to come before the reload, as the second start must get past the config that was answered
  // with 502.
  await flow.page.request.post('/sandbox/reset')
  await flow.page.reload()
  await flow.see(TABS[1])
})

test('a fault of the playground keeps no child from the lessons', async ({ open }) => {
  // The child's record is held back while the playground's fault is not, so the failure can arrive
  // first.
  const user = { path: 'api_index.php/index/my/info', delay: 1000, times: 2, reply: { code: 200, data: child.record } }
  const flow = await open({ disk, replies: [{ path: 'app/entry/info', reply: { code: 500 } }, user] })
  await flow.see(TABS[1])
})

test('parents sign the child out in the settings; the next start asks who is there', async ({ open }) => {
  const flow = await atHome(open)
  await flow.tap('home_enter/box_enter/TOOLS')
  await flow.step(300)
  await flow.tap('home_enter/list_tool/3')
  await flow.page.getByRole('button', { name: 'Sign out' }).click()
  await flow.see('login_view')
  // A fresh start reads the disk again, which shows that signing out reached it and did not just
  // change the view.
  await flow.page.reload()
  await flow.see('login_view')
})

test('greetings come one after another; one that does not open keeps none of them waiting', async ({ open }) => {
  const pop = { id: 7, actId: 70, showStatus: 1, imgUrl: '/pictures/activity.png', type: 1 }
  const flow = await open({
    at: '/sandbox/art?filter=nothing',
    disk,
    replies: [
      {
        path: 'route_student/upgrade/giftPack',
        reply: { code: 200, data: { upgradeRecordId: 1, rewardId: 2, status: 1 } },
      },
      { path: 'route_student/activity/current_activity', reply: { code: 200, data: { pop } } },
      { path: 'app/message/checkItemsAfterClass', reply: { code: 200, data: { ticket: 1 } } },
    ],
  })
  // The gift comes first, but its page can't be had.
  await flow.page.route(/\/upgrade-[\w-]+\.js/, (route) => route.abort())
  // The client is loaded only now: a route set after its start could miss the request for the
  // gift's page.
  await flow.page.goto('/')
  await flow.see(TABS[1])
  await flow.answered()
  await flow.step(1000)
  await flow.see('activity_pop')
  await flow.step(1000)
  await flow.tap('activity_pop/btnClose')
  await flow.gone('activity_pop')
  // Reached although the gift never opened: the queue went on past it.
  await flow.see('pop_yly')
})
