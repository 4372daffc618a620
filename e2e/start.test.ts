/*
 * Tests how the client starts, starts again and obeys its host: which page comes first, what is
 * kept of a login, and which pages return after a shutdown. Most flows open the client with a
 * child's cookie on the disk, bring about one event, and compare the names of the visible pages
 * from back to front. Replies set for a path stand in for a service that fails or refuses the
 * login. Pages are opened through the client's own `openUI`, without a tap.
 */
import type { Frame, Route } from 'playwright-core'
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import type { Node } from '../src/engine/node'
import type { terrok } from '../src/terrok/terrok'
import { type Flow, test } from './flow'

type ClientWindow = Window & { client: { terrok: typeof terrok; stage: Node } }

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }
const MY_INFO = 'api_index.php/index/my/info'

/** The pages that are seen, from the back to the front. */
const seen = (client: Frame) =>
  client.evaluate(() => {
    // The stage's children are layers and theirs are pages, so flattening keeps the order in which
    // they are drawn. A layer that isn't `mouseThrough` adds nothing, and backgrounds are dropped
    // by the end of their names.
    const { stage } = (window as unknown as ClientWindow).client
    const pages = stage.children.flatMap((layer) => layer.children.filter((page) => layer.mouseThrough && page.visible))
    return pages.map((page) => page.name).filter((name) => !name.endsWith('_bg'))
  })

/** Opens a page, `module/page`, on a layer, as a button of the client would. */
const openPage = (client: Frame, name: string, type: number) => {
  // Only the slash divides: `mini_game.nibos_mall/nibos_mall_main` gives the model
  // `mini_game.nibos_mall` and the page `nibos_mall_main`.
  const [model, page] = name.split('/')
  return client.evaluate((request) => (window as unknown as ClientWindow).client.terrok.openUI(request), {
    model,
    page,
    type,
  })
}

/** Presses a button of the shell's panel and waits for the client's answer. */
async function press({ page }: Flow, button: string, answer: string) {
  await page.getByRole('button', { name: button, exact: true }).click()
  // The text may stand on the page more than once, and without `first` Playwright would refuse to
  // choose.
  await page.getByText(answer).first().waitFor()
}

test.for(['phone', 'pad', 'pc'] as const)(
  'a %s that knows nobody shows the login, one that knows a child its home',
  async (device, { open }) => {
    const host = { device }
    const [stranger, known] = await Promise.all([open({ host }), open({ host, disk })])
    await Promise.all([stranger.see('login_view'), known.see('home_enter')])
    expect([await seen(stranger.client), await seen(known.client)]).toEqual([['login_view'], ['home_enter']])
  },
)

test('without a host the browser keeps the login', async ({ open }) => {
  const flow = await open({ at: '/client.html' })
  await flow.see('login_view')
  // Stored as JSON in the page's own storage, the cookie outlives the reload, and the client finds
  // it at its next start.
  await flow.page.evaluate((cookie) => localStorage.setItem('cookie_info', JSON.stringify(cookie)), disk.cookie_info)
  await flow.page.reload()
  await flow.see('home_enter')
})

test('a client whose first script hangs starts again, and gives it more time then', async ({ open }) => {
  const { page } = await open({ at: '/client.html' })
  // The clock has to be in place before the reload, so that the timers of the new start obey it.
  await page.clock.install()
  // Requests for the script are kept here unanswered, which is what makes it hang. Their number
  // also tells how many starts have come so far.
  const asked: Route[] = []
  await page.route(/client-[^/]*\.js$/, (route) => void asked.push(route))
  await page.reload({ waitUntil: 'commit' })
  await expect.poll(() => asked.length).toBe(1)
  // Nothing else is answered on such a line either, until it is well again.
  const hung = page.waitForRequest(/client\.html/)
  // Holds back a single request for the page. The next one goes through, and with it the second
  // start.
  await page.route(/client\.html/, () => {}, { times: 1 })
  await page.clock.fastForward(60_000)
  await hung
  await page.clock.fastForward(20_000)
  // A jump fires the timers that are due by its end. One that is set meanwhile counts from there,
  // and needs a jump of its own.
  await page.clock.fastForward(3000)
  await expect.poll(() => asked.length).toBe(2)
  // The first start was given up within 60 seconds. This one has to outlast 90, which shows that
  // it was given more time.
  await page.clock.fastForward(90_000)
  // By then a page that begins anew would have been read.
  await page.evaluate(() => fetch(location.href).then((answer) => answer.text()))
  // Only the second request is answered. The count below stays at two if no third start was made
  // in the meantime.
  await asked[1].continue()
  await page.waitForFunction('window.client')
  expect(asked.length).toBe(2)
  // The next start may have a better line.
  await expect.poll(() => page.evaluate(() => history.state)).toBeNull()
})

test('a lost network leads to the login and forgets nothing; only an expired login is forgotten', async ({ open }) => {
  for (const [reply, kept] of [
    [{ code: 1000 }, true],
    [{ code: 401 }, false],
  ] as const) {
    // The reply is set for nine requests, so that asking again doesn't reach the sandbox's usual
    // answer.
    const flow = await open({ disk, replies: [{ path: MY_INFO, reply, times: 9 }] })
    await flow.see('login_view')
    expect(await flow.page.evaluate(() => !!window.sandbox.disk.cookie_info)).toBe(kept)
  }
})

test('the host hides the client, shows it, refreshes its top page and returns to the first', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('home_enter')
  await openPage(flow.client, 'gm/gm_panel', 1)
  await openPage(flow.client, 'gm/gm_log_panel', 2)
  const isDrawn = () => flow.client.evaluate(() => (window as unknown as ClientWindow).client.stage.visible)
  await press(flow, 'Hide', 'action_hide_ui_success')
  expect(await isDrawn()).toBe(false)
  await press(flow, 'Show', 'action_show_ui_success')
  // The log panel on layer 2 leaves nothing seen behind it. In the next test it lies on layer 4,
  // and `gm_panel` stays visible beneath.
  expect([await isDrawn(), await seen(flow.client)]).toEqual([true, ['gm_log_panel']])
  await press(flow, 'Refresh', 'action_flush_top_ui_success')
  await press(flow, 'First page', 'action_return_to_main_success')
  expect(await seen(flow.client)).toEqual(['home_enter'])
})

test('after a shutdown the same pages stand again, and no login beneath them', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('home_enter')
  await openPage(flow.client, 'gm/gm_panel', 1)
  await openPage(flow.client, 'gm/gm_log_panel', 4)
  await openPage(flow.client, 'background_image/layer_top_touch', 8)
  // A mark on the window goes with its document. Once the frame's window lacks it, a new client
  // has been loaded, and the old one's pages can't be taken for restored ones.
  await flow.client.evaluate(() => Object.assign(window, { isOld: true }))
  await flow.page.getByRole('button', { name: 'Restore' }).click()
  await flow.page.waitForFunction(() => !('isOld' in document.querySelector('iframe')!.contentWindow!))
  await flow.see('layer_top_touch')
  expect(await seen(flow.client)).toEqual(['gm_panel', 'gm_log_panel', 'layer_top_touch'])
  await flow.tap('layer_top_touch')
  expect(await seen(flow.client)).toEqual(['gm_panel', 'gm_log_panel'])
  await press(flow, 'First page', 'action_return_to_main_success')
  expect(await seen(flow.client)).toEqual(['home_enter'])
})

test('the ring that a killed client has left goes as soon as the next one stands', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('home_enter')
  // The class is set by hand, as if a client had died while loading. The shell has to take it away
  // when the reloaded client stands.
  await flow.page.locator('.screen').evaluate((screen) => screen.classList.add('loading'))
  await flow.client.evaluate(() => location.reload())
  await flow.page.locator('.screen:not(.loading)').waitFor()
  await flow.see('home_enter')
})

test('a child whose pages come back while the service is down stays at home', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('home_enter/page_class/panel_list/0')
  // Both replies are set before the restore, so that the new client meets the failing service from
  // its first request on.
  for (const path of ['publics/app_config', MY_INFO]) await flow.reply({ path, reply: { code: 502 }, times: 99 })
  await flow.client.evaluate(() => Object.assign(window, { isOld: true }))
  await flow.page.getByRole('button', { name: 'Restore' }).click()
  await flow.page.waitForFunction(() => !('isOld' in document.querySelector('iframe')!.contentWindow!))
  await flow.see('home_enter/page_class/panel_list/0')
  expect(await seen(flow.client)).toEqual(['home_enter'])
})

test('pages of last time make way for the login, if theirs has expired meanwhile', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('home_enter/page_class/panel_list/0')
  await openPage(flow.client, 'mini_game.nibos_mall/nibos_mall_main', 2)
  await openPage(flow.client, 'gm/gm_panel', 4)
  // Code 401 means an expired login here, unlike the 502 above. Neither the mall nor the panel may
  // then stay over the login.
  await flow.reply({ path: MY_INFO, reply: { code: 401 }, times: 9 })
  await flow.page.getByRole('button', { name: 'Restore' }).click()
  await flow.see('login_view')
  expect(await seen(flow.client)).toEqual(['login_view'])
})
