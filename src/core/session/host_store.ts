import { storage } from '../../engine/storage'
import type { StoredValue } from '../../terrok/config/storage'
import { getLogger } from '../../terrok/log/logger'
import { terrok } from '../../terrok/terrok'

/**
 * Values that outlive the host app. Without a host the browser keeps them, so that a child who reloads the page is
 * still signed in.
 */
export const hostStore = {
  /** Fails if the host can't keep it; nobody has to wait for that. */
  save({ key, value }: StoredValue): Promise<unknown> {
    if (!inBrowser()) return terrok.saveJsonDataToHardDisk({ key, value })
    storage.write(key, JSON.stringify(value))
    return Promise.resolve()
  },

  clear({ key }: { key: string }) {
    if (inBrowser()) storage.remove(key)
    // Mostly there is nothing, which counts as a failure.
    else terrok.clearJsonDataToHardDisk({ key }).catch(() => {})
  },

  /** Without a host it calls back before it returns. */
  read<T>(key: string, found: (stored: StoredValue<T>) => void, missing: () => void = () => {}) {
    const take = (value: T | null | undefined) => {
      if (value === null || value === undefined) return missing()
      try {
        found({ key, value })
      } catch (error) {
        // Whoever waits for a login must get on, whatever is wrong with the stored one.
        getLogger().warn(error)
        missing()
      }
    }
    if (inBrowser()) take(parse<T>(storage.read(key)))
    else terrok.loadJsonDataFromHardDisk<T>({ key }).then(({ value }) => take(value), missing)
  },

  /** The same for who can wait: nothing if there is none. */
  load: <T>(key: string): Promise<T | undefined> =>
    new Promise((resolve) =>
      hostStore.read<T>(
        key,
        ({ value }) => resolve(value),
        () => resolve(undefined),
      ),
    ),
}

const inBrowser = () => terrok.getStartupInfoSyn().platform === 'H5'

function parse<T>(text: string | null): T | undefined {
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return undefined
  }
}
