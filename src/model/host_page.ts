import { log, warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { taps } from '../engine/pointer/taps'
import { terrok } from '../terrok/terrok'
import { type E_SUBJECT_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { TAPPED_TWICE } from '../terrok/ui/repeat_guard'
import { OPENED_BY_HOST } from '../terrok/ui/ui_manager'

const CLOSED = '哎呀，没有打开，再点一次试试吧'

/** How often the child was led to a page of the host. */
export const hostVisits = { count: 0 }

/** Has the host show a page. For the framework that always fails. */
export function leadToHost(request: Pick<ParamReqOpenUI, 'page' | 'type' | 'params' | 'subjectType'>): Promise<void> {
  hostVisits.count++
  // Until it covers the client the rest of the drumming would open it again, and another button something beneath it.
  taps.replaced()
  taps.hold()
  return terrok.openUI({ model: '', ...request })
}

/** Opens a page of the host for a tap: fails only if the host refuses, and then the child is told. */
export async function askHostPage(page: string, params?: object, subjectType?: E_SUBJECT_TYPE): Promise<void> {
  try {
    await leadToHost({ page, type: E_UI_TYPE.STATIC_TOP, ...(params && { params }), subjectType })
  } catch (error) {
    if (tellRefusal(error as Error)) throw error
    log(`打开原生页面${page}成功！`)
  }
}

/**
 * Tells the child if the host has refused a page; without `words` it is only logged. False if the page is open, which
 * looks like a failure, too.
 */
export function tellRefusal({ message, stack }: Error, words = CLOSED): boolean {
  if (message === OPENED_BY_HOST) return false
  warn(`报错:${stack}`)
  // The second tap of two is no failure to the child: the first one has opened the page.
  if (words && message !== TAPPED_TWICE) onShowTips(words)
  return true
}

/** Asks the host for something that no child waits for, and that shows nothing: a refusal is only logged. */
export function tellHost(page: string, params?: object) {
  terrok.openUI({ model: '', page, type: E_UI_TYPE.STATIC_TOP, ...(params && { params }) }).catch((error: Error) => {
    if (error.message !== OPENED_BY_HOST) warn(`报错:${error.stack}`)
  })
}

/** Tells the child that what it tapped didn't open. */
export const sayClosed = () => onShowTips(CLOSED)

/** Opens a page of the host for callers who have nothing to mend: tells whether it did. */
export const openHostPage = (page: string, params?: object, subjectType?: E_SUBJECT_TYPE): Promise<boolean> =>
  askHostPage(page, params, subjectType).then(
    () => true,
    () => false,
  )
