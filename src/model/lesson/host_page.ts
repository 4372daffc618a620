import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { taps } from '../../engine/pointer/taps'
import { terrok } from '../../terrok/terrok'
import { type E_SUBJECT_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { TAPPED_TWICE } from '../../terrok/ui/repeat_guard'
import { OPENED_BY_HOST } from '../../terrok/ui/ui_manager'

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
export async function askHostPage(page: string, params: object, subjectType?: E_SUBJECT_TYPE): Promise<void> {
  try {
    await leadToHost({ page, type: E_UI_TYPE.STATIC_TOP, params, subjectType })
  } catch (error) {
    const { message, stack } = error as Error
    if (message === OPENED_BY_HOST) return
    warn(`报错:${stack}`)
    // The second tap of two is no failure to the child: the first one has opened the page.
    if (message !== TAPPED_TWICE) sayClosed()
    throw error
  }
}

/** Tells the child that what it tapped didn't open. */
export const sayClosed = () => onShowTips('哎呀，没有打开，再点一次试试吧')

/** Opens a page of the host for callers who have nothing to mend: tells whether it did. */
export const openHostPage = (page: string, params: object, subjectType?: E_SUBJECT_TYPE): Promise<boolean> =>
  askHostPage(page, params, subjectType).then(
    () => true,
    () => false,
  )
