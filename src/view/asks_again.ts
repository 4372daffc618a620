import { closePage } from '../core/layout/close_page'
import { atMost } from '../core/tools/at_most'
import { warn } from '../core/tools/log'
import type { Node } from '../engine/node'
import { LONGEST_WAIT } from '../model/claim'
import { loading } from '../model/loading'
import { fillPage } from '../terrok/ui/fill_page'
import { E_PARAM_PASS_TYPE } from '../terrok/ui/open_request'
import type { IUIPage, ParamRespOpenUI } from '../terrok/ui/page_contract'

/**
 * For a page whose opener asks for its data first. After a restart of the client nobody has: the page asks itself, and
 * gets `setPageData` again when the data are here. Without them it closes, and the child can open it anew.
 *
 *     override setPageData(open: ParamRespOpenUI) {
 *       if (asksAgain(this, open, () => this.model.reqTaskData())) return
 */
export function asksAgain(page: Node & IUIPage, open: ParamRespOpenUI, ask: () => Promise<unknown>): boolean {
  if (open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER) return false
  open.paramsPassType = E_PARAM_PASS_TYPE.DEVELOPER
  showWith(page, open, ask).catch((error) => {
    warn(error)
    closePage(open)
  })
  return true
}

async function showWith(page: Node & IUIPage, open: ParamRespOpenUI, ask: () => Promise<unknown>) {
  const { ready } = page
  // Nobody has filled it yet.
  page.alpha = 0
  page.ready = 'later'
  const asking = ask().then(() => true, warn)
  const isHere = await page.still(loading(atMost(LONGEST_WAIT, asking), page))
  if (!isHere) return void closePage(open)
  page.alpha = 1
  page.ready = ready
  fillPage(page, open, open.params)
}
