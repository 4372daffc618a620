import type { IncomingMessage, ServerResponse } from 'node:http'
import { text } from 'node:stream/consumers'
import { hideSecrets } from '../../src/common/secrets'
import { control } from './control'
import { type Answer, ok, type Route, refuse } from './route'
import { findRoute } from './table'
import { noteRequest, type Script, saveWorld, type World, type Worlds, worldOf } from './world'

/** Answers a request to one of the client's servers (`/service/<server>/<path>`), or an order of a test (`/sandbox/…`). */
export async function serve(request: IncomingMessage, response: ServerResponse, worlds: Worlds, file?: string) {
  const world = worldOf(worlds, request.headers.cookie, file)
  const body = parse(await text(request))
  const { pathname } = new URL(request.url ?? '', 'http://localhost')
  const [kind, name, ...path] = pathname.split('/').filter(Boolean)
  const { status = 200, reply } =
    kind === 'sandbox' ? control(world, name, request, body) : await ask(world, name, path, request, body)
  response.statusCode = status
  response.setHeader('content-type', 'application/json; charset=utf-8')
  response.end(typeof reply === 'string' ? reply : JSON.stringify(reply))
}

async function ask(world: World, server: string, path: string[], { headers }: IncomingMessage, body: unknown) {
  // A gateway serves some paths deeper than the client names them, so a path counts behind any prefix.
  const names = path.map((_, from) => path.slice(from).join('/'))
  const script = takeScript(world, names)
  const found = findRoute(names)
  const answer = script ? script.reply : found ? run(found.route, world, headers, body) : ok()
  const reply = isRecord(answer) ? { time: Math.floor(Date.now() / 1000), ...answer } : answer
  noteRequest(world, {
    server,
    path: found?.path ?? script?.path ?? names[0],
    known: !!(found ?? script),
    code: isRecord(reply) ? reply.code : undefined,
    body: hideSecrets(body),
    headers: hideSecrets(headers),
  })
  if (script?.delay) await new Promise((done) => setTimeout(done, script.delay))
  return { status: script?.status, reply }
}

/** The next ordered answer for a path; one that was given as often as ordered is gone. */
function takeScript({ scripts }: World, names: string[]): Script | undefined {
  const script = scripts.find(({ path }) => names.includes(path))
  if (script && --script.times <= 0) scripts.splice(scripts.indexOf(script), 1)
  return script
}

function run(route: Route, world: World, headers: IncomingMessage['headers'], body: unknown): Answer {
  const child = world.family.children.find(
    ({ record, token }) => headers.qolo_ol_home_uid === String(record.id) && headers.qolo_ol_home_token === token,
  )
  if (!child && !route.open) return refuse(401, '登录已过期，请重新登录')
  try {
    // The client sends "666" or null where it has nothing to say. What a body holds is for its route to know.
    const answer = route({ child, family: world.family, body: isRecord(body) ? body : {} } as never)
    saveWorld(world)
    return answer
  } catch (error) {
    console.error(error)
    return refuse(500, String(error))
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
