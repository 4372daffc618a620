import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { type Family, newFamily } from './family'

/** All that one visitor sees and changes. Everybody shares one, but each test has its own. */
export interface World {
  family: Family
  /** What came in, latest last. */
  requests: Asked[]
  /** How many came in since the start. A reset doesn't begin anew, so that whoever asks for the latest misses none. */
  count: number
  /** Answers that tests ordered, to be given before those of the routes. */
  scripts: Script[]
  /** Where the family is kept from one start to the next. */
  file?: string
}

export interface Asked {
  number: number
  server: string
  path: string
  /** Whether anything but the empty answer for unknown paths was there for it. */
  known: boolean
  code: unknown
  body: unknown
  headers: unknown
}

export interface Script {
  path: string
  /** The whole envelope; its time is added if it has none. A text is sent as it is. */
  reply?: unknown
  /** The HTTP status, 200 if not given. */
  status?: number
  /** Milliseconds to wait before the answer. */
  delay?: number
  /** How often it is still to be given. */
  times: number
}

/** By the value of the cookie `sandbox`, which a test gives to its browser; '' is everybody's. */
export type Worlds = Map<string, World>

const REMEMBERED = 500

export function worldOf(worlds: Worlds, cookies = '', file?: string): World {
  const name = /(?:^|; )sandbox=([^;]+)/.exec(cookies)?.[1] ?? ''
  let world = worlds.get(name)
  if (!world) {
    world = { family: newFamily(), requests: [], count: 0, scripts: [], file: name ? undefined : file }
    worlds.set(name, world)
    if (world.file) world.family = readFamily(world.file) ?? world.family
  }
  return world
}

export function resetWorld(world: World) {
  Object.assign(world, { family: newFamily(), requests: [], scripts: [] })
  if (world.file) rmSync(world.file, { force: true })
}

export function noteRequest(world: World, asked: Omit<Asked, 'number'>) {
  world.requests.push({ number: ++world.count, ...asked })
  if (world.requests.length > REMEMBERED) world.requests.shift()
}

export function saveWorld({ file, family }: World) {
  if (!file) return
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, JSON.stringify(family))
}

function readFamily(file: string): Family | undefined {
  try {
    const family: Family = JSON.parse(readFileSync(file, 'utf8'))
    // One that an older service kept begins anew.
    return family.children.every(({ past }) => past) ? family : undefined
  } catch {
    // There is none yet, or the server was stopped while it wrote: the seed will do.
  }
}
