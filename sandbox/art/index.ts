import { readdirSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { runnerImport } from 'vite'

type Studio = typeof import('./studio.ts')

const here = dirname(fileURLToPath(import.meta.url))
const watched = [here, join(process.cwd(), 'src')]

/**
 * The file of a path that the client names: a picture, atlas, skeleton, sound or font. Nothing if it is no art.
 * An edit of a recipe shows at the next request.
 */
export async function artFile(path: string): Promise<{ type: string; body: Buffer } | undefined> {
  return (await current()).artFile(path)
}

/** Every path that a build has to write. */
export function artPaths(): string[] {
  return studio.artPaths()
}

let studio = await open()
let seen = newest()
let looked = Date.now()
let opening: Promise<Studio> | undefined

/** The studio is loaded apart from this file, so that it can be loaded anew without a restart of the server. */
async function open(): Promise<Studio> {
  return (await runnerImport<Studio>(join(here, 'studio.ts'), { configFile: false, logLevel: 'error' })).module
}

async function current(): Promise<Studio> {
  if (opening) return opening
  if (Date.now() - looked < 500) return studio
  looked = Date.now()
  const found = newest()
  if (found === seen) return studio
  seen = found
  opening = open()
    .then((fresh) => (studio = fresh))
    .catch((error) => {
      console.error('The art kit keeps its last good state:', error)
      return studio
    })
    .finally(() => (opening = undefined))
  return opening
}

/** Changes whenever a source is edited, added or removed. */
function newest(): string {
  let [count, time] = [0, 0]
  for (const folder of watched)
    for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }))
      if (name.endsWith('.ts')) {
        count++
        time = Math.max(time, statSync(join(folder, name), { throwIfNoEntry: false })?.mtimeMs ?? 0)
      }
  return `${count} ${time}`
}
