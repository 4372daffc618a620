import { getLogger } from '../log/logger'
import { E_PARAM_PASS_TYPE, type ParamReqOpenUI } from './open_request'

interface SavedPages {
  name: string
  hash: number
  data: { pageParamArray: ParamReqOpenUI[] }
}

/** Open pages as text, in the order in which they are to be opened again. */
export function writePages(layers: ParamReqOpenUI[][]): string {
  const pageParamArray = layers
    .flatMap(inOrder)
    .filter(comesBack)
    .map((request) => ({
      // A copy: callers keep their records and open more pages with them.
      ...request,
      paramsPassType: E_PARAM_PASS_TYPE.RECOVER,
      playTrans: false,
    }))
  return JSON.stringify({
    name: 'ui_manager',
    hash: 0,
    data: { pageParamArray: pageParamArray.map(writable) },
  } satisfies SavedPages)
}

/** Whoever waits for an answer is gone after a restart: a "yes" would do nothing. The page beneath can ask anew. */
function comesBack({ isPart, isQuestion, params }: ParamReqOpenUI): boolean {
  const isAwaited = isQuestion || Object.values(Object(params)).some((value) => typeof value === 'function')
  return !isPart && !isAwaited
}

/** A parameter that can't be written, such as a node, stays behind: the page, and all others, come back without it. */
function writable(request: ParamReqOpenUI): ParamReqOpenUI {
  const { params = {} } = request
  // Some pages are opened with a single word or number.
  if (Object(params) !== params) return request
  const kept = Object.entries(params).filter(([name, value]) => {
    try {
      JSON.stringify(value)
      return true
    } catch {
      getLogger().warn('页面{0}的参数{1}无法保存', request.page, name)
      return false
    }
  })
  // A list stays one, each value in its place.
  return { ...request, params: Object.assign(Array.isArray(params) ? [] : {}, Object.fromEntries(kept)) }
}

/** Reads what `writePages` wrote. */
export function readPages(text: string): ParamReqOpenUI[] {
  return (JSON.parse(text) as SavedPages).data.pageParamArray
}

/** From the back to the front, but pages with a `recoverOrder` first. */
function inOrder(requests: ParamReqOpenUI[]): ParamReqOpenUI[] {
  const order = (request: ParamReqOpenUI) => request.recoverOrder || Number.POSITIVE_INFINITY
  // Infinity less itself is no number, and no number keeps the order as well as 0 does.
  return [...requests].sort((a, b) => order(a) - order(b) || 0)
}
