import { isMissing, request } from './request'

/** The server no longer has a script: a release has taken it away, and only a client that starts anew knows the next one. */
export class ScriptGone extends Error {}

// The renderer has late imports, too: it can't be here before it, so nothing of it may be needed in this file.
const coming = new Map<string, Promise<void>>()

/**
 * Each late `import()` of the built client comes through here, with the addresses of all scripts that it needs. Older web
 * views remember a script that didn't come for as long as the page is loaded, and never ask for it again. So nothing is
 * imported before all of it is here, and what is missing is simply asked for once more the next time.
 */
export async function importLate<T>(load: () => Promise<T>, scripts: readonly string[] = [], from = ''): Promise<T> {
  await Promise.all(scripts.map((script) => bring(new URL(script, from).href)))
  return load()
}

/** Has the web view keep a script; the import takes it from there. */
function bring(address: string): Promise<void> {
  const known = coming.get(address)
  if (known) return known
  const script = read(address)
  coming.set(address, script)
  script.catch(() => coming.delete(address))
  return script
}

async function read(address: string) {
  const { headers } = await request(address).catch((error) => {
    throw isMissing(error) ? new ScriptGone(error.message) : error
  })
  // Some servers have a page for whatever they lack, and so have networks that want a login.
  if (!isScript(headers)) throw new ScriptGone(`No script: ${address}`)
}

export const isScript = (headers: Headers) => !!headers.get('content-type')?.includes('javascript')
