import { clock } from '../clock/clock'
import { request } from '../engine/loader/files'
import { terrok } from '../terrok/terrok'

/** Ms after its start in which the client doesn't start again: what is still missing would be missing once more. */
const YOUNG = 10_000

/**
 * For when a script didn't come. Most web views remember that for as long as the page is loaded, and a release may have
 * taken the script away: so the client starts again, and its pages stand as before. Without the server the child would be
 * left with nothing, so it stays then.
 */
export async function startAgain() {
  if (clock.time < YOUNG || !(await isServed())) return
  await terrok.leave()
  location.reload()
}

/** Whether the client could start now. Networks that want a login first answer everything with a page of their own. */
async function isServed(): Promise<boolean> {
  try {
    const page = await (await request(location.href, true, [])).text()
    const [, script] = /<script type="module"[^>]* src="(\.\/assets\/.+?)"/.exec(page)!
    // It is kept for the start.
    const { headers } = await request(new URL(script, location.href).href, false, [])
    return !!headers.get('content-type')?.includes('javascript')
  } catch {
    return false
  }
}
