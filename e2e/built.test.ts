import { spawnSync } from 'node:child_process'
import { afterAll, beforeAll, expect, inject } from 'vitest'
import { artPaths } from '../sandbox/art/index'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { topics } from '../src/model/watch_game/topics/game_3'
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

test('a script that is gone has the client start again, with the page that was tapped', LONG, async ({ open }) => {
  const flow = await start(open, { cookie_info: cookieOf(newFamily().children[0]) })
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.step(10_000)
  const scripts = /\/new_main-/
  await flow.page.route(scripts, (route) => route.abort())
  flow.page.once('framenavigated', () => flow.page.unroute(scripts))
  await flow.tap('home_enter/page_class/panel_list/3/courseicon')
  await flow.see('details_page/btn_close')
})
