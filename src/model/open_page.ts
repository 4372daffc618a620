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
import { loading } from './loading'
import { type GivenTo, type PageName, pageRequest, placeOf } from './pages/all'
import { whileOnScreen } from './while_here'

/** Ms for which files that have come early wait for their page. */
const KEPT = 10_000

/**
 * Opens a page for a tap, and tells whether it stands. If it doesn't the child hears of it, unless the page `comesByItself`.
 * One that comes when the child has left the screen stays away. A page that takes a while is announced by the loading
 * animation.
 *
 *     openPage('egg_done', { seconds: 10 })
 *
 * What it is given is said where its room's pages are, in `pages/`.
 */
export const openPage = <N extends PageName>(page: N, ...given: GivenTo<N>): Promise<boolean> =>
  openRequest(pageRequest(page, ...given))

/** The same for what somebody else has asked for; `tell` has other words for a page that doesn't open. */
export async function openRequest(request: PageRequest, tell = sayClosed): Promise<boolean> {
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
 *     const levels = await askFor('egg_levels', reqLevels())
 *     if (isWanted()) openPage('egg_levels', levels)
 */
export async function askFor<T>(page: PageName | PageRequest, asking: Promise<T>): Promise<T> {
  const [answer] = await loading(Promise.all([asking, bring(page)]))
  return answer
}

/** Has a page's code and pictures come, and what it asks for ahead, because it will open in a moment. */
export async function bring(page: PageName | PageRequest) {
  const files = terrok.fetchUI(typeof page === 'string' ? placeOf(page) : page)
  await files.arrived
  clock.once(KEPT, {}, () => files.dispose())
}

/** Opens a page in the place of another one, which stays if there is nothing to open. */
export async function switchPage(from: ParamReqCloseUI, request: PageRequest): Promise<boolean> {
  return isBuilt(request) && stands(request, terrok.switchUI(from, request), '关闭报错')
}

/** Closes other pages, or all of a layer, if they are there. A page itself goes by `this.close()`. */
export async function closeIfOpen(...pages: (PageName | ParamReqCloseUI)[]) {
  for (const page of pages) {
    const open: ParamReqCloseUI = typeof page === 'string' ? placeOf(page) : page
    await terrok.closeUI(open).then(() => debug(`关闭${open.page ?? open.type}`), debug)
  }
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
function isBuilt({ model, page }: ParamReqOpenUI): boolean {
  if (!model || !lacksPage(page)) return true
  // Perhaps its name is misspelt.
  warn(`没有注册的页面:${page}`)
  onShowTips('当前建筑正在建设中')
  return false
}
