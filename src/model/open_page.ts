import { lacksPage } from '../core/layout/registry'
import { debug, log, warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { taps } from '../engine/pointer/taps'
import { terrok } from '../terrok/terrok'
import type { ParamReqCloseUI, ParamReqOpenUI } from '../terrok/ui/open_request'
import { whileOnScreen } from './while_here'

/**
 * Opens a page for a tap, and tells whether it stands. What isn't built yet tells the child so; the rest is logged. One
 * that comes when the child has left the screen stays away.
 */
export async function openPage(request: ParamReqOpenUI): Promise<boolean> {
  return isBuilt(request) && stands(request, terrok.openUI({ ...request, isWanted: whileOnScreen() }), '报错')
}

/** Opens a page in the place of another one, which stays if there is nothing to open. */
export async function switchPage(from: ParamReqCloseUI, request: ParamReqOpenUI): Promise<boolean> {
  return isBuilt(request) && stands(request, terrok.switchUI(from, request), '关闭报错')
}

/** Closes a page if it is there. */
export const closeIfOpen = (open: ParamReqOpenUI): Promise<void> =>
  terrok.closeUI(open).then(() => debug(`关闭${open.page}:${JSON.stringify(open.params)}`), debug)

async function stands({ page }: ParamReqOpenUI, opening: Promise<void>, trouble: string): Promise<boolean> {
  // Of two buttons the first one counts, until its page is there.
  taps.hold(opening)
  try {
    await opening
    log(`打开页面${page}成功！`)
    return true
  } catch (error) {
    warn(`${trouble}:${(error as Error).stack}`)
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
