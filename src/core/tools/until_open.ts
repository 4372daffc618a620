import { clock } from '../../clock/clock'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { warn } from './log'
import { showLoadingFor } from './overlays'

/** Ms until a page that failed is tried again. */
const RETRY = 2000
/** Ms after which the clouds have opened, and nothing lies behind them yet. */
const LONG = 10_000

/**
 * Opens a page that lies beneath all others, such as the login or the home. Without one a child has nothing to tap:
 * so it is tried until it opens, or another one stands. Tells whether it opened. One that is long on its way is announced
 * by the loading animation.
 */
export async function untilOpen(open: () => Promise<unknown>): Promise<boolean> {
  const opening = tryToOpen(open)
  // A login page that nobody needs any more may still load when the child is at home.
  const isNobodyHome = () => !terrok.stack.pages[E_UI_TYPE.STATIC_BACK].some(({ mPageNode }) => mPageNode)
  clock.once(LONG, opening, () => isNobodyHome() && showLoadingFor(opening, isNobodyHome))
  return opening.finally(() => clock.clearAll(opening))
}

async function tryToOpen(open: () => Promise<unknown>): Promise<boolean> {
  const isOpen = () =>
    open().then(
      (result) => result !== false,
      (error: Error) => void warn(`报错:${error.stack}`),
    )
  while (!(await isOpen())) {
    await new Promise<void>((resolve) => clock.once(RETRY, untilOpen, () => resolve()))
    if (terrok.stack.pages[E_UI_TYPE.STATIC_BACK].length) return false
  }
  return true
}
