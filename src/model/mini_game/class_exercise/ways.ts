import type { PageRequest } from '../../../core/layout/opens'
import { terrok } from '../../../terrok/terrok'
import type { ParamReqOpenUI } from '../../../terrok/ui/open_request'
import { openRequest, switchPage } from '../../open_page'
import { pageRequest } from '../../pages/all'

/** Pages that are just being left. */
const leaving = new Set<string>()

/** Puts a page in another one's place. If it can't be opened, the other one comes back: the child is never left alone. */
export async function switchOrStay(from: ParamReqOpenUI, to: PageRequest): Promise<boolean> {
  // Of two taps the second would find the page closed, and bring it back over the first one's.
  if (leaving.has(from.page)) return false
  // Answers may be slow: the child has gone elsewhere by itself.
  if (!terrok.stack.getPage(from.model, from.page, from.type)) return false
  leaving.add(from.page)
  try {
    return (await switchPage(from, to)) || (await comeBack(from))
  } finally {
    leaving.delete(from.page)
  }
}

async function comeBack(from: ParamReqOpenUI): Promise<false> {
  const { model, page, type, resolution, atlas, image, params } = from
  const again = { model, page, type, resolution, atlas, image, params: { ...params, isPlay: false, backSave: true } }
  // One that never closed is refused, and stays.
  await openRequest(again as ParamReqOpenUI as PageRequest)
  return false
}

/** From a map back to the tower, which still knows where the child came from. */
export const toTower = (map: ParamReqOpenUI): Promise<boolean> =>
  switchOrStay(map, pageRequest('tower', { isPlay: false, isGuide: false, videoUrl: '', backSave: true }))
