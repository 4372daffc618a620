/*
 * Carries out the orders by which a shell or test steers the sandbox's world: read the requests,
 * script a reply, let time pass for the pets, reset, or set switches. Each order that fits returns
 * at once, and whatever is left over gets status 400 with a list of the orders.
 */
import type { IncomingMessage } from 'node:http'
import { liveOn } from './state/mini_game/qlSprite/pet'
import { growOn } from './state/mini_game/qlSprite/seedling'
import { resetWorld, type Script, saveWorld, type World } from './world'

/** What the shell or a test may ask or order, from this machine only. */
export function control(world: World, order: string, { socket, method, url }: IncomingMessage, body: unknown) {
  if (!/^(::1|(::ffff:)?127\..+)$/.test(socket.remoteAddress ?? ''))
    return { status: 403, reply: 'From this machine only' }
  if (method === 'GET' && order === 'requests') {
    // Without `after` this is Number(null) = 0; `after=5` gives requests from number 6 on.
    const after = Number(new URL(url ?? '', 'http://localhost').searchParams.get('after'))
    return { reply: world.requests.filter(({ number }) => number > after) }
  }
  if (method === 'POST' && order === 'reset') {
    resetWorld(world)
    return { reply: {} }
  }
  if (method === 'POST' && order === 'reply' && isScript(body)) {
    // `times` comes before the body, so 1 is only the default. Paths are kept without their
    // leading slash.
    world.scripts.push({ times: 1, ...body, path: body.path.replace(/^\//, '') })
    return { reply: {} }
  }
  if (method === 'POST' && order === 'later') {
    for (const child of world.family.children) {
      liveOn(child, Number(body))
      growOn(child, Number(body))
    }
    return { reply: {} }
  }
  // A POST replaces the whole list and saves it; either method answers with the list as it now
  // stands.
  if (order === 'off') {
    if (method === 'POST' && Array.isArray(body)) {
      world.family.off = body
      saveWorld(world)
    }
    return { reply: world.family.off ?? [] }
  }
  return {
    status: 400,
    reply:
      'GET requests, POST reply {path, reply, status?, delay?, times?}, POST later <ms> (for the pets), POST reset, GET off or POST off [switch, …]',
  }
}

/**
 * `path` has to be a string because `control` calls `replace` on it.
 */
const isScript = (body: unknown): body is Omit<Script, 'times'> & { times?: number } =>
  typeof body === 'object' && body !== null && 'path' in body && typeof body.path === 'string'
