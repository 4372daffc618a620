import { spawnSync } from 'node:child_process'
import { afterAll, beforeAll, expect, inject } from 'vitest'
import { artPaths } from '../sandbox/art/index'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { topics } from '../src/model/mini_game/watch_game/topics/game_3'
import { openOver } from './enter_arena'
import { type Flow, test } from './flow'
import { comeHome, enter, give } from './visit_pet'
import { winWatchGame } from './watch_game'
import { serveBuild } from './web_server'

// What families get, in a host's web view and before servers of its own. Only the way in that tests need is added.

const FOLDER = '.cache/built'
/** What the client may ask for outside its own folder: its servers, and what their answers name. */
const SERVERS = /^\/(service|pictures|avatars|sounds)\//
/** Several pages in one go, on the slowest machine. */
const LONG = { timeout: 240_000 }

let web: Awaited<ReturnType<typeof serveBuild>>
beforeAll(async () => {
  const words = ['build', '--mode', 'played', '--outDir', FOLDER, '--logLevel', 'warn']
  const env = { ...process.env, NODE_ENV: 'production' }
  const { status, stderr } = spawnSync('node_modules/.bin/vite', words, { env, encoding: 'utf8' })
  expect([status, stderr]).toEqual([0, ''])
  web = await serveBuild(FOLDER, artPaths(), inject('address'))
}, LONG.timeout)
afterAll(() => web?.close())

/** A host app opens the built client. */
async function start(open: (start: object) => Promise<Flow>, disk: object): Promise<Flow> {
  const flow = await open({ address: web.address, at: 'sandbox/art?filter=nothing', host: { device: 'phone' }, disk })
  flow.page.on('request', (request) => {
    const { pathname, protocol } = new URL(request.url())
    const isInside = pathname.startsWith('/app/') || SERVERS.test(pathname) || !protocol.startsWith('http')
    if (!isInside && request.frame() !== flow.page.mainFrame()) flow.errors.push(`Not in the build: ${pathname}`)
  })
  // Host apps leave their classes in the page before any script runs.
  await flow.page.addInitScript(() => {
    const host = parent as Window & { lendHostClasses?(client: Window): void }
    if (location.pathname.startsWith('/app/')) host.lendHostClasses?.(window)
  })
  await flow.page.goto('?client=/app/index.html')
  return flow
}

test('the built client has all that a child sees from its login to its pet’s meal', LONG, async ({ open }) => {
  const flow = await start(open, { is_privacy_policy: 1 })
  await flow.tap('login_view/txtNumber')
  await flow.page.keyboard.type('13800000000')
  await flow.tap('login_view/txtAuthCode')
  await flow.page.keyboard.type('1234')
  await flow.tap('login_view/btnLogin')

  await flow.see('home_enter/page_class/panel_list/0')
  await flow.tap('home_enter/box_english')
  await flow.page.getByRole('button', { name: 'All downloaded', exact: true }).click()
  await flow.see('en_main_view/boxCards/2')
  await flow.tapFor('en_main_view/imgMath', 'home_enter/page_class/panel_list/0')

  await comeHome(flow, 'mainSprite')
  await enter(flow, 'mainSprite', 'eat', 'eatMode')
  await give(flow, 'eatMode', 1)
})

test('the built client has a watch game, with its arena and its result', LONG, async ({ open }) => {
  const [, child] = newFamily().children
  await winWatchGame(await start(open, { cookie_info: cookieOf(child), SUDO_KING_OPENTIME: Date.now() }), 3, topics)
})

const openMessages = async (flow: Flow, next: string) => {
  await flow.tapFor('home_enter/box_enter/TOOLS', 'home_enter/list_tool/2')
  // Until the box has unfolded, another tool comes to lie beneath the finger.
  await flow.step(300)
  await flow.tapFor('home_enter/list_tool/2', next)
}

test('a page that cannot come says so, and comes with the next tap', LONG, async ({ open }) => {
  const flow = await start(open, { cookie_info: cookieOf(newFamily().children[0]) })
  // What says so comes soon after the start.
  const words = [/\/new_main-/, /img_icon_11/].map((file) => flow.page.waitForResponse(file))
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.step(5000)
  await Promise.all(words)
  await flow.answered()
  await flow.page.route(/\/app\//, (route) => route.abort())
  await openMessages(flow, 'tips_view')
  await flow.page.unroute(/\/app\//)
  await flow.gone('tips_view')
  await openMessages(flow, 'message_Notice')
})

test('a release that took scripts away has the client start again, but not out of a match', LONG, async ({ open }) => {
  const flow = await start(open, { cookie_info: cookieOf(newFamily().children[0]) })
  const { page } = flow
  let starts = 0
  // The server has another client, whose scripts have other names. A start gets the one that was built.
  await page.route(/\/app\/index\.html/, async (route) => {
    if (route.request().isNavigationRequest()) return route.continue()
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replace(/\/client-.+?\.js/, '/client-next.js') })
  })
  await page.route(/client-next/, (route) => route.fulfill({ contentType: 'text/javascript', body: '' }))
  // Many servers have a page for whatever they lack.
  const gone = /\/(common_win|notice)-/
  await page.route(gone, (route) => route.fulfill({ contentType: 'text/html', body: '<p>' }))

  await openOver(flow, { model: 'mini_game.arena', page: 'calculate', type: 2, resolution: 0, params: 1 })
  page.on('framenavigated', () => starts++)
  await flow.tapFor('calculate/closeBtn', 'tips_view')
  await flow.gone('tips_view')
  await flow.client.evaluate(() => (window as never as Insight).client.terrok.closeAllUI())
  await flow.gone('calculate')
  expect(starts).toBe(0)
  page.once('framenavigated', () => page.unroute(gone))
  await openMessages(flow, 'message_Notice')
  expect(starts).toBe(1)
})

type Insight = { client: { terrok: { closeAllUI(): Promise<void> } } }
