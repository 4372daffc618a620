import { E_PARAM_PASS_TYPE, type ParamReqOpenUI } from './open_request'

interface SavedPages {
  name: string
  hash: number
  data: { pageParamArray: ParamReqOpenUI[] }
}

/** Open pages as text, in the order in which they are to be opened again. */
export function writePages(layers: ParamReqOpenUI[][]): string {
  const pageParamArray = layers.flatMap(inOrder).map((request) => ({
    // A copy: callers keep their records and open more pages with them.
    ...request,
    paramsPassType: E_PARAM_PASS_TYPE.RECOVER,
    playTrans: false,
  }))
  return JSON.stringify({ name: 'ui_manager', hash: 0, data: { pageParamArray } } satisfies SavedPages)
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
