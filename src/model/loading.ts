import { showLoadingFor } from '../core/tools/overlays'
import { whileOnScreen } from './while_here'

let isUnasked = false

/**
 * Shows the loading animation as long as something takes, and the child stays on the screen that asked for it. A window
 * that waits for what it will show gives itself, so that nobody waits once it is closed; who may ask for something else
 * meanwhile tells whether this is still wanted.
 */
export function loading<T>(work: Promise<T>, asker?: { readonly destroyed: boolean } | (() => boolean)): Promise<T> {
  if (isUnasked) return work
  const isOnScreen = whileOnScreen()
  const asks = typeof asker === 'function' ? asker : () => !asker?.destroyed
  showLoadingFor(work, () => asks() && isOnScreen())
  return work
}

/** For what nobody has asked for: whatever it begins to wait for at once shows no loading animation. */
export function withoutRing(act: () => void) {
  isUnasked = true
  try {
    act()
  } finally {
    isUnasked = false
  }
}
