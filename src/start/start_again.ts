import { atMost } from '../core/tools/at_most'
import { warn } from '../core/tools/log'
import { endLoading, onHideCloud } from '../core/tools/overlays'
import { request } from '../engine/loader/request'
import { isScript } from '../engine/loader/scripts'
import { childIsBusy } from '../model/child_is_busy'
import { terrok } from '../terrok/terrok'

/** Ms after which a host is taken to have kept no pages: the child then begins at home. */
const LONGEST_LEAVE = 3000

/**
 * For a page that the child has tapped, and whose script a release has taken away: the client starts again as the new one,
 * and its pages stand as before, together with that page. It stays as it is if there is no other client to be had, or
 * while the child would lose something.
 */
export async function startAgain(isWanted = () => true) {
  if (childIsBusy() || !(await isReleased())) return
  // Meanwhile the child may have begun something else.
  if (childIsBusy() || !isWanted()) return
  // The host would show them for ever.
  endLoading()
  onHideCloud()
  await atMost(LONGEST_LEAVE, terrok.leave().catch(warn))
  location.reload()
  // What waits here has no page any more to go on with.
  await new Promise(() => {})
}

/** Whether the server has another client by now. Networks that want a login first answer everything with a page of theirs. */
async function isReleased(): Promise<boolean> {
  try {
    const page = await (await request(location.href, true, [])).text()
    const [, script] = /<script type="module"[^>]* src="(\.\/assets\/.+?)"/.exec(page)!
    const { href } = new URL(script, location.href)
    // It is kept for the start.
    return href !== import.meta.url && isScript((await request(href, false, [])).headers)
  } catch {
    return false
  }
}
