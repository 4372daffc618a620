import { clock } from '../clock/clock'
import { lacksPage } from '../core/layout/registry'
import { debug, log, warn } from '../core/tools/log'
import { onShowTips, showLoadingFor } from '../core/tools/overlays'
import { taps } from '../engine/pointer/taps'
import { terrok } from '../terrok/terrok'
import { comesBeside, isAskedFor, type ParamReqCloseUI, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { Needless } from '../terrok/ui/page_record'
import { TAPPED_TWICE } from '../terrok/ui/repeat_guard'
import { OPENED_BY_HOST } from '../terrok/ui/ui_manager'
import { sayClosed } from './lesson/host_page'
import { loading } from './loading'
import { whileOnScreen } from './while_here'

/** Ms for which files that have come early wait for their page. */
const KEPT = 10_000

/**
 * Opens a page for a tap, and tells whether it stands. If it doesn't the child hears of it, unless the page `comesByItself`.
 * One that comes when the child has left the screen stays away. A page that takes a while is announced by the loading
 * animation.
 */
export async function openPage(request: ParamReqOpenUI, tell = sayClosed): Promise<boolean> {
  if (!isBuilt(request)) return false
  const isWanted = whileOnScreen()
  const opening = terrok.openUI({ ...request, isWanted })
  if (!comesBeside(request)) showLoadingFor(opening, isWanted)
  return stands(request, opening, '报错', () => isWanted() && tell())
}

/**
 * Asks for what a page needs to know while the page's code and pictures are on their way, and shows the loading animation
 * until all of it is here:
 *
 *     const isWanted = newWish()
 *     const levels = await askFor(page, reqLevels())
 *     if (isWanted()) openPage(page)
 */
export async function askFor<T>(page: ParamReqOpenUI, asking: Promise<T>): Promise<T> {
  const [answer] = await loading(Promise.all([asking, bring(page)]))
  return answer
}

/** Has a page's code and pictures come, and what it asks for ahead, because it will open in a moment. */
export async function bring(page: ParamReqOpenUI) {
  const files = terrok.fetchUI(page)
  await files.arrived
  clock.once(KEPT, {}, () => files.dispose())
}

/** Opens a page in the place of another one, which stays if there is nothing to open. */
export async function switchPage(from: ParamReqCloseUI, request: ParamReqOpenUI): Promise<boolean> {
  return isBuilt(request) && stands(request, terrok.switchUI(from, request), '关闭报错')
}

/** Closes another page, or with nothing but a `type` all of a layer, if it is there. A page closes itself by `closePage`. */
export const closeIfOpen = (open: ParamReqCloseUI): Promise<void> =>
  terrok.closeUI(open).then(() => debug(`关闭${open.page ?? open.type}`), debug)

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
