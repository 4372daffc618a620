import { storage } from '../../engine/storage'
import type { StoredValue } from '../../terrok/config/storage'
import { getLogger } from '../../terrok/log/logger'
import { terrok } from '../../terrok/terrok'
import { atMost } from '../tools/at_most'

/** Ms after which the device is taken to have kept nothing. */
const LONGEST_READ = 2000

/** What the device hasn't taken, or not yet, as JSON: a full disk forgets nothing as long as the client runs. */
const unsaved = new Map<string, string>()

/**
 * Values that outlive the host app. Without a host the browser keeps them, so that a child who reloads the page is
 * still signed in. Nobody has to wait for what is saved or cleared.
 */
export const hostStore = {
  /** Tells whether it was kept. */
  async save({ key, value }: StoredValue): Promise<boolean> {
    const text = JSON.stringify(value)
    unsaved.set(key, text)
    const isKept = inBrowser()
      ? storage.write(key, text)
      : await succeeds(terrok.saveJsonDataToHardDisk({ key, value }))
    if (isKept && unsaved.get(key) === text) unsaved.delete(key)
    return isKept
  },

  /** Tells whether there was anything. */
  async clear({ key }: { key: string }): Promise<boolean> {
    unsaved.delete(key)
    if (!inBrowser()) return succeeds(terrok.clearJsonDataToHardDisk({ key }))
    const had = storage.read(key) !== null
    storage.remove(key)
    return had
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
    if (unsaved.has(key)) take(parse<T>(unsaved.get(key)!))
    else if (inBrowser()) take(parse<T>(storage.read(key)))
    else terrok.loadJsonDataFromHardDisk<T>({ key }).then(({ value }) => take(value), missing)
  },

  /** Reads a value for who can wait: nothing if there is none. */
  load: <T>(key: string): Promise<T | undefined> =>
    atMost(
      LONGEST_READ,
      new Promise<T | undefined>((resolve) =>
        hostStore.read<T>(
          key,
          ({ value }) => resolve(value),
          () => resolve(undefined),
        ),
      ),
    ),
}

/** Values that last as long as the host app runs. */
export const runStore = {
  save: ({ key, value }: StoredValue) => succeeds(terrok.saveJsonDataToRam({ key, value })),
  clear: ({ key }: { key: string }) => succeeds(terrok.clearJsonDataToRam({ key })),
  load: <T>(key: string): Promise<T | undefined> =>
    terrok.loadJsonDataFromRam<T | null>({ key }).then(
      ({ value }) => value ?? undefined,
      () => undefined,
    ),
}

const succeeds = (work: Promise<unknown>) =>
  work.then(
    () => true,
    () => false,
  )

const inBrowser = () => terrok.getStartupInfoSyn().platform === 'H5'

function parse<T>(text: string | null): T | undefined {
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return undefined
  }
}
