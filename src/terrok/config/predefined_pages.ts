import type { ParamReqOpenUI } from '../ui/open_request'

type PageName = Pick<ParamReqOpenUI, 'model' | 'page'>

const pages = new Map<string, ParamReqOpenUI>()
const keyOf = ({ model, page }: PageName) => `${model}-${page}`

/** Lets the host open a page by its name, with this request. */
export function addPreDefineUI(param: ParamReqOpenUI) {
  pages.set(keyOf(param), param)
}

/** Ends what `addPreDefineUI` began. */
export function removePreDefineUI(param: PageName) {
  pages.delete(keyOf(param))
}

/** The very request that was added for a page. */
export function getPreDefine(param: PageName): ParamReqOpenUI | undefined {
  return pages.get(keyOf(param))
}
