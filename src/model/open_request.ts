import { clock } from '../clock/clock'
import type { PageRequest } from '../core/layout/opens'
import { lacksPage } from '../core/layout/registry'
import { debug, log, warn } from '../core/tools/log'
import { onShowTips, showLoadingFor } from '../core/tools/overlays'
import { taps } from '../engine/pointer/taps'
import { terrok } from '../terrok/terrok'
import { comesBeside, isAskedFor, type ParamReqCloseUI, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { Needless } from '../terrok/ui/page_record'
import { TAPPED_TWICE } from '../terrok/ui/repeat_guard'
import { OPENED_BY_HOST } from '../terrok/ui/ui_manager'
import { sayClosed } from './host_page'
import { whileOnScreen } from './while_here'

// What `open_page` does, for whoever has the request. The start needs no more, and does without the tables of all rooms.

/** Ms for which files that have come early wait for their page. */
const KEPT = 10_000

/** Opens what somebody else has asked for as `openPage` does; `tell` has other words for a page that doesn't open. */
export async function openRequest(request: PageRequest, tell = sayClosed): Promise<boolean> {
  if (!isBuilt(request)) return false
  const isWanted = whileOnScreen()
  const opening = terrok.openUI({ ...request, isWanted })
  if (!comesBeside(request)) showLoadingFor(opening, isWanted)
  return stands(request, opening, '报错', () => isWanted() && tell())
}

/** Has a page's code and pictures come, and what it asks for ahead, because it will open in a moment. */
export async function bringRequest(request: PageRequest) {
  const files = terrok.fetchUI(request)
  await files.arrived
  clock.once(KEPT, {}, () => files.dispose())
}

/** Opens a page in the place of another one, which stays if there is nothing to open. */
export async function switchPage(from: ParamReqCloseUI, request: PageRequest): Promise<boolean> {
  return isBuilt(request) && stands(request, terrok.switchUI(from, request), '关闭报错')
}

/** Closes pages, or all of a layer, if they are there. */
export async function closeRequests(...open: ParamReqCloseUI[]) {
  for (const one of open) await terrok.closeUI(one).then(() => debug(`关闭${one.page ?? one.type}`), debug)
}

async function stands(
  request: ParamReqOpenUI,
  opening: Promise<void>,
  trouble: string,
  tell: () => void = sayClosed,
): Promise<boolean> {
  // Of two buttons the first one counts, until its page is there.
  taps.hold(opening)
  try {
    await opening
    log(`打开页面${request.page}成功！`)
    return true
  } catch (error) {
    warn(`${trouble}:${(error as Error).stack}`)
    if (isAskedFor(request) && isMissed(error)) tell()
    return false
  }
}

/** Not if the page is there, whoever shows it, nor if the child has gone elsewhere. */
const isMissed = (error: unknown) =>
  !(error instanceof Needless) && ![OPENED_BY_HOST, TAPPED_TWICE].includes((error as Error).message)

/** Asked first: neither its pictures nor the clouds should keep the child waiting for nothing. */
export function isBuilt({ model, page }: ParamReqOpenUI): boolean {
  if (!model || !lacksPage(page)) return true
  // Perhaps its name is misspelt.
  warn(`没有注册的页面:${page}`)
  onShowTips('当前建筑正在建设中')
  return false
}
