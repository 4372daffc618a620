import { terrok } from '../../terrok/terrok'
import type { ParamReqOpenUI } from '../../terrok/ui/open_request'
import { gamePage } from '../game/openers/pages'
import { openPage, switchPage } from '../open_page'

/** Pages that are just being left. */
const leaving = new Set<string>()

/** Puts a page in another one's place. If it can't be opened, the other one comes back: the child is never left alone. */
export async function switchOrStay(from: ParamReqOpenUI, to: ParamReqOpenUI): Promise<boolean> {
  // Of two taps the second would find the page closed, and bring it back over the first one's.
  if (leaving.has(from.page)) return false
  // Answers may be slow: the child has gone elsewhere by itself.
  if (!terrok.debugGetUIManager().getPage(from.model, from.page, from.type)) return false
  leaving.add(from.page)
  try {
    return (await switchPage(from, to)) || (await comeBack(from))
  } finally {
    leaving.delete(from.page)
  }
}

async function comeBack(from: ParamReqOpenUI): Promise<false> {
  const { model, page, type, resolution, atlas, image, params } = from
  // One that never closed is refused, and stays.
  await openPage({ model, page, type, resolution, atlas, image, params: { ...params, isPlay: false, backSave: true } })
  return false
}

/** From a map back to the tower, which still knows where the child came from. */
export const toTower = (map: ParamReqOpenUI): Promise<boolean> =>
  switchOrStay(map, gamePage('tower', { isPlay: false, isGuide: false, videoUrl: '', backSave: true }))
