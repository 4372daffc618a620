import type { PageRequest } from '../core/layout/opens'
import type { ParamReqCloseUI } from '../terrok/ui/open_request'
import { loading } from './loading'
import { bringRequest, closeRequests, openRequest } from './open_request'
import { type GivenTo, type PageName, pageRequest, placeOf } from './pages/all'

export { openRequest, switchPage } from './open_request'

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

/**
 * Asks for what a page needs to know while the page's code and pictures are on their way, and shows the loading animation
 * until all of it is here:
 *
 *     const isWanted = newWish()
 *     const levels = await askFor('egg_levels', reqLevels())
 *     if (isWanted()) openPage('egg_levels', levels)
 */
export async function askFor<T>(page: PageName | PageRequest, asking: Promise<T>): Promise<T> {
  const [answer] = await loading(Promise.all([asking, bringRequest(typeof page === 'string' ? placeOf(page) : page)]))
  return answer
}

/** Closes other pages, or all of a layer, if they are there. A page itself goes by `this.close()`. */
export const closeIfOpen = (...pages: (PageName | ParamReqCloseUI)[]): Promise<void> =>
  closeRequests(...pages.map((page) => (typeof page === 'string' ? placeOf(page) : page)))
