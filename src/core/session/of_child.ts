import { terrok } from '../../terrok/terrok'
import { CPlayerInfo } from './CPlayerInfo'
import { hostStore } from './host_store'

/** One of the two places where values outlive a page. */
interface Store {
  /** Fails if it isn't kept. */
  save(key: string, value: unknown): Promise<unknown>
  /** Nothing if there is none. */
  load(key: string): Promise<unknown>
  clear(key: string): void
}

/**
 * What a child causes, under that child's number: brothers and sisters share the tablet. While nobody is signed in there
 * is nothing, and nothing is kept. Nobody has to wait for what is written or forgotten.
 *
 * Older clients kept such values for the whole device. Each belongs to the first child who needs it, unless it names
 * another one as its `owner`.
 */
class ChildStore {
  constructor(private readonly store: Store) {}

  /** Tells whether it was kept. */
  async write(key: string, value: unknown): Promise<boolean> {
    const child = whoIsHere()
    if (!child) return false
    const saving = this.store.save(keyOf(child, key), value)
    this.takeOld(child, key)
    return saving.then(
      () => true,
      () => false,
    )
  }

  /** Nothing if the child has none. */
  async read<T>(key: string): Promise<T | undefined> {
    const child = whoIsHere()
    if (!child) return undefined
    const kept = (await this.store.load(keyOf(child, key))) ?? undefined
    if (kept !== undefined) return kept as T
    const old = await this.takeOld(child, key)
    if (old !== undefined) this.store.save(keyOf(child, key), old).catch(() => {})
    return old as T | undefined
  }

  forget(key: string) {
    const child = whoIsHere()
    if (!child) return
    this.store.clear(keyOf(child, key))
    this.takeOld(child, key)
  }

  private async takeOld(child: string, key: string): Promise<unknown> {
    const old = (await this.store.load(key)) ?? undefined
    const { owner } = Object(old) as { owner?: unknown }
    if (old === undefined || `${owner ?? child}` !== child) return undefined
    this.store.clear(key)
    return old
  }
}

export const ofChild = {
  /** Survives a restart of the host app. */
  disk: new ChildStore({
    save: (key, value) => hostStore.save({ key, value }),
    load: hostStore.load,
    clear: (key) => hostStore.clear({ key }),
  }),
  /** Lasts as long as the host app runs. */
  run: new ChildStore({
    save: (key, value) => terrok.saveJsonDataToRam({ key, value }),
    load: (key) =>
      terrok.loadJsonDataFromRam({ key }).then(
        ({ value }) => value,
        () => undefined,
      ),
    clear: (key) => void terrok.clearJsonDataToRam({ key }).catch(() => {}),
  }),
}

const keyOf = (child: string, key: string) => `${child}_${key}`

function whoIsHere(): string | undefined {
  const child = CPlayerInfo.instance().getUserId()
  return child === '0' ? undefined : child
}
