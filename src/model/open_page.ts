import { clock } from '../clock/clock'
import { lacksPage } from '../core/layout/registry'
import { log, warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { presentTap } from '../engine/pointer/present_tap'
import { terrok } from '../terrok/terrok'
import type { ParamReqCloseUI, ParamReqOpenUI } from '../terrok/ui/open_request'

/** A page that takes longer keeps the child from no other. */
const LONGEST = 5000
/** The tap whose page is on its way. */
let first = { tap: 0, at: 0 }

/**
 * Opens a page for a tap, and tells whether it stands. What isn't built yet tells the child so; the rest is logged.
 * Of two buttons that are tapped one after the other the first one counts, until its page stands.
 */
export async function openPage(request: ParamReqOpenUI): Promise<boolean> {
  const { number: tap } = presentTap
  if (!isBuilt(request) || isSecond(tap)) return false
  if (tap) first = { tap, at: clock.time }
  try {
    await terrok.openUI(request)
    log(`打开页面${request.page}成功！`)
    return true
  } catch (error) {
    warn(`报错:${(error as Error).stack}`)
    return false
  } finally {
    if (tap === first.tap) first.tap = 0
  }
}

/** What opens by itself has no tap, and always may. */
const isSecond = (tap: number) => !!tap && !!first.tap && tap !== first.tap && clock.time - first.at < LONGEST

/** The same in the place of another page, which stays if there is nothing to open. */
export async function switchPage(from: ParamReqCloseUI, request: ParamReqOpenUI): Promise<boolean> {
  if (!isBuilt(request)) return false
  try {
    await terrok.switchUI(from, request)
    log(`打开页面${request.page}成功！`)
    return true
  } catch (error) {
    warn(`关闭报错:${(error as Error).stack}`)
    return false
  }
}

/** Asked first: neither its pictures nor the clouds should keep the child waiting for nothing. */
export function isBuilt({ model, page }: ParamReqOpenUI): boolean {
  if (!model || !lacksPage(page)) return true
  // Perhaps its name is misspelt.
  warn(`没有注册的页面:${page}`)
  onShowTips('当前建筑正在建设中')
  return false
}
