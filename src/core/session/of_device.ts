import { storage } from '../../engine/storage'
import { terrok } from '../../terrok/terrok'
import { atMost } from '../tools/at_most'

/** Ms after which the device is taken to have kept nothing. */
const LONGEST_READ = 2000

/** So many ms late the device's answer still counts where nobody stands waiting for it. */
export const LATEST_READ = 60_000

/** What the device hasn't taken, or not yet, as JSON: a full disk forgets nothing as long as the client runs. */
const unsaved = new Map<string, string>()

/** Without a host the browser keeps it, so that a child who reloads the page is still signed in. */
const disk = {
  async write(key: string, value: unknown): Promise<boolean> {
    const text = JSON.stringify(value)
    unsaved.set(key, text)
    const isKept = inBrowser()
      ? storage.write(key, text)
      : await succeeds(terrok.saveJsonDataToHardDisk({ key, value }))
    if (isKept && unsaved.get(key) === text) unsaved.delete(key)
    return isKept
  },

  /** Whoever can't do without the value says that it waits as long as a host usually takes, or for how many ms. */
  async read<T>(key: string, waits: boolean | number = false): Promise<T | undefined> {
    const reading = readNow<T>(key, longest(waits)).catch(() => undefined)
    return (await (waits ? reading : atMost(LONGEST_READ, reading))) ?? undefined
  },

  async forget(key: string): Promise<boolean> {
    unsaved.delete(key)
    if (!inBrowser()) return succeeds(terrok.clearJsonDataToHardDisk({ key }))
    const had = storage.read(key) !== null
    storage.remove(key)
    return had
  },
}

const run = {
  write: (key: string, value: unknown) => succeeds(terrok.saveJsonDataToRam({ key, value })),
  read: <T>(key: string, waits?: boolean | number): Promise<T | undefined> =>
    terrok.loadJsonDataFromRam<T | null>({ key }, longest(waits)).then(
      ({ value }) => value ?? undefined,
      () => undefined,
    ),
  forget: (key: string) => succeeds(terrok.clearJsonDataToRam({ key })),
}

/**
 * What belongs to the device, or to the host that reads it too, whoever is signed in. What a child causes is kept with
 * `ofChild`, which has the same words: `write` and `forget` tell whether it was kept, or there, and nobody has to wait for
 * them; `read` gives nothing if there is none. None of them fails.
 */
export const ofDevice = {
  /** Survives a restart of the host app. */
  disk,
  /** Lasts as long as the host app runs. */
  run,
}

const longest = (waits?: boolean | number) => (typeof waits === 'number' ? waits : undefined)

async function readNow<T>(key: string, ms?: number): Promise<T | null | undefined> {
  if (unsaved.has(key)) return JSON.parse(unsaved.get(key)!)
  if (inBrowser()) return JSON.parse(storage.read(key) ?? 'null')
  return (await terrok.loadJsonDataFromHardDisk<T>({ key }, ms)).value
}

const succeeds = (work: Promise<unknown>) =>
  work.then(
    () => true,
    () => false,
  )

const inBrowser = () => terrok.getStartupInfoSyn().platform === 'H5'
