import { CPlayerInfo } from './CPlayerInfo'
import { ofDevice } from './of_device'

/**
 * What a child causes, under that child's number: brothers and sisters share the tablet. While nobody is signed in there
 * is nothing, and nothing is kept. Nobody has to wait for what is written or forgotten.
 *
 * Older clients kept such values for the whole device. Each belongs to the first child who needs it, unless it names
 * another one as its `owner`.
 */
class ChildStore {
  constructor(
    private readonly store: typeof ofDevice.disk,
    /** Whose it is, if that isn't whoever is here. */
    private readonly child = whoIsHere,
  ) {}

  /** The store of the child who is here now, also when it will have left. */
  own(): ChildStore {
    const child = whoIsHere()
    return new ChildStore(this.store, () => child)
  }

  /** Tells whether it was kept. */
  async write(key: string, value: unknown): Promise<boolean> {
    const child = this.child()
    if (!child) return false
    const saved = this.store.write(keyOf(child, key), value)
    this.takeOld(child, key)
    return saved
  }

  /** Nothing if the child has none. Whoever can't do without it `waits` as long as the host takes, or for so many ms. */
  async read<T>(key: string, waits?: boolean | number): Promise<T | undefined> {
    const child = this.child()
    if (!child) return undefined
    const kept = await this.store.read<T>(keyOf(child, key), waits)
    if (kept !== undefined) return kept
    const old = await this.takeOld<T>(child, key)
    if (old === undefined) return undefined
    const newer = await this.store.read<T>(keyOf(child, key))
    if (newer === undefined) this.store.write(keyOf(child, key), old)
    return newer ?? old
  }

  /** Tells whether there was anything. */
  async forget(key: string): Promise<boolean> {
    const child = this.child()
    if (!child) return false
    const [had, old] = await Promise.all([this.store.forget(keyOf(child, key)), this.takeOld(child, key)])
    return had || old !== undefined
  }

  private async takeOld<T>(child: string, key: string): Promise<T | undefined> {
    const old = await this.store.read<T>(key)
    const { owner } = Object(old) as { owner?: unknown }
    if (old === undefined || `${owner ?? child}` !== child) return undefined
    this.store.forget(key)
    return old
  }
}

export const ofChild = {
  /** Survives a restart of the host app. */
  disk: new ChildStore(ofDevice.disk),
  /** Lasts as long as the host app runs. */
  run: new ChildStore(ofDevice.run),
}

const keyOf = (child: string, key: string) => `${child}_${key}`

function whoIsHere(): string | undefined {
  const child = CPlayerInfo.instance().getUserId()
  return child === '0' ? undefined : child
}
