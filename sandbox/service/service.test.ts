/*
 * Tests the service over real HTTP, on one server that runs for the whole file. Orders go to
 * /sandbox paths and the client's requests to /service paths, and the list of noted requests shows
 * what the service made of them. The last test skips HTTP and works on a world's file directly.
 */
import { writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { cookieOf, newFamily } from './family'
import { serve } from './service'
import { resetWorld, saveWorld, type Worlds, worldOf } from './world'

const worlds: Worlds = new Map()
const server = createServer((request, response) => void serve(request, response, worlds))
/**
 * This family is separate from the server's own; it only lends the ids, tokens and starting stars
 * to compare with.
 */
const [girl, boy] = newFamily().children
const info = 'api_index.php/index/my/info'

// Port 0 lets the system pick a free one, which is why the helpers ask the server for its address.
beforeAll(() => new Promise<void>((done) => void server.listen(0, '127.0.0.1', done)))
afterAll(() => void server.close())
// Sent without a cookie, so it resets only the world that the tests without a sandbox cookie
// share.
beforeEach(() => post('/sandbox/reset'))

async function post(path: string, body: unknown = null, headers: Record<string, string> = {}) {
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`
  const response = await fetch(address, { method: 'POST', body: JSON.stringify(body), headers })
  // The reply is spread after the HTTP status, so a status field in a reply would replace it.
  return { status: response.status, ...(await response.json()) }
}

async function requests(headers: Record<string, string> = {}) {
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/sandbox/requests`
  return (await fetch(address, { headers })).json()
}

test('the signed-in child is found by its cookie, on every server and behind any prefix', async () => {
  // The double slash leaves an empty part that the service drops, and the route is found behind
  // the extra prefix. The text body "666" reaches the route as an empty object.
  for (const path of [`/service/main/${info}`, `/service/gateway/api/aic-rurire//${info}`])
    expect(await post(path, '666', cookieOf(boy))).toMatchObject({ code: 200, data: { id: 1002, name: '天天' } })
  const { time } = await post(`/service/main/${info}`, null, cookieOf(girl))
  expect(Math.abs(time - Date.now() / 1000)).toBeLessThan(5)
})

test('a wrong token, or the token of another child, is refused; what needs no login is not', async () => {
  // The later property wins: the girl's id goes out with the boy's token.
  const wrong = { ...cookieOf(girl), qolo_ol_home_token: boy.token }
  for (const headers of [{}, wrong]) expect((await post(`/service/main/${info}`, {}, headers)).code).toBe(401)
  await post('/sandbox/off', ['study_tab'])
  const { data } = await post('/service/main/api_index.php/index/publics/app_config')
  expect(data.module_config).toMatchObject({ study_tab: { value: 0 }, class_page: { value: 1 } })
})

test('an unknown path gets an empty answer and is listed; secrets are not', async () => {
  expect(await post('/service/park/app/not/yet', { password: 'abc123', level: 2 }, cookieOf(girl))).toMatchObject({
    status: 200,
    code: 200,
    data: [],
  })
  const [asked] = await requests()
  // The body keeps its level, which shows that only the secrets were taken out. Orders to /sandbox
  // are not noted, so this request is the first in the list.
  expect(asked).toMatchObject({ server: 'park', path: 'app/not/yet', known: false, code: 200, body: { level: 2 } })
  expect(JSON.stringify(asked)).not.toMatch(/abc123|token-of/)
})

test('an ordered answer is given as often as ordered, with its status, then the usual one', async () => {
  await post('/sandbox/reply', { path: `/${info}`, reply: { code: 1000, msg: 'away' }, status: 503, times: 2 })
  const ask = () => post(`/service/main/${info}`, {}, cookieOf(girl))
  // Asked one after another, because each request uses up one of the two ordered answers; the
  // third finds none left.
  const answers = [await ask(), await ask(), await ask()]
  expect(answers.map(({ status, code }) => [status, code])).toEqual([
    [503, 1000],
    [503, 1000],
    [200, 200],
  ])
})

test('each browser with a cookie of its own has a world of its own', async () => {
  await post('/service/main/some/path', {}, { cookie: 'theme=dark; sandbox=one' })
  expect(await requests({ cookie: 'sandbox=one' })).toHaveLength(1)
  expect(await requests({ cookie: 'sandbox=two' })).toHaveLength(0)
  expect(await requests()).toHaveLength(0)
})

test('what a child did outlives the server, until a reset; a broken file counts as none', () => {
  const file = join(tmpdir(), `service-${process.pid}.json`)
  // A new map each time forces the world to be read from the file instead of from memory.
  const stars = () => worldOf(new Map(), '', file).family.children[0].stars
  const world = worldOf(new Map(), '', file)
  world.family.children[0].stars = 5
  saveWorld(world)
  expect(stars()).toBe(5)
  writeFileSync(file, '{"mobile":')
  expect(stars()).toBe(girl.stars)
  // Puts a readable file with 5 stars back first. After the broken one the stars would be at their
  // start anyway, and the reset would prove nothing.
  saveWorld(world)
  resetWorld(world)
  expect(stars()).toBe(girl.stars)
})
