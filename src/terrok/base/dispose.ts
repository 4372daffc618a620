import { clock } from '../../clock/clock'
import { marvoly } from '../config/marvoly'
import { getLogger } from '../log/logger'
import { CSDKError, E_SDK_ERROR_TYPE } from './error'

/** Whatever holds a resource, a subscription or a clean-up. */
export interface IDispose {
  /** Gives it back. A release set hands its own parameter on to every member. */
  dispose(param?: unknown): void
}

/** For callers that must return something to dispose and have nothing. */
export const DISPOSE_NONE: IDispose = Object.freeze({ dispose() {} })

/** Releases many together, in the order in which they were first added. */
export class CDisposableSet implements IDispose {
  private readonly members = new Set<IDispose>()
  private disposed = false

  constructor() {
    if (checksLeaks) watch(this)
  }

  get isDisposed(): boolean {
    return this.disposed
  }

  /** Holds it until the next release, and returns it. Once the set is disposed, it is released at once. */
  add<T extends IDispose | undefined>(member: T): T {
    if (!member) return member
    if (Object.is(member, this)) throw new CSDKError('不能添加自己到资源释放集内', E_SDK_ERROR_TYPE.THROW)
    if (this.disposed) releaseLate(member)
    else this.members.add(member)
    return member
  }

  /** Releases all members, for good. */
  dispose(param?: unknown) {
    if (this.disposed) return
    this.disposed = true
    this.clear(param)
  }

  /** Releases all members; the set can be used again. One that throws doesn't keep the others from being released. */
  clear(param?: unknown) {
    const errors: unknown[] = []
    // Members that are added meanwhile have their turn in this same loop.
    for (const member of this.members) {
      this.members.delete(member)
      try {
        member.dispose(param)
      } catch (error) {
        errors.push(error)
      }
    }
    if (errors.length) throw errors[0]
  }
}

/** Holds one that is replaced as a unit: the old one is released before the new one is held. */
export class CDisposableHolder implements IDispose {
  private held: IDispose | undefined
  private disposed = false

  constructor() {
    if (checksLeaks) watch(this)
  }

  get isDisposed(): boolean {
    return this.disposed
  }

  get value(): IDispose | undefined {
    return this.held
  }
  set value(next: IDispose | undefined) {
    if (next === this.held) return
    if (next === this) throw new CSDKError('不能添加自己进资源释放实例里', E_SDK_ERROR_TYPE.THROW)
    this.clear()
    if (this.disposed && next) releaseLate(next)
    else this.held = next
  }

  /** Releases what it holds. */
  clear() {
    const held = this.held
    this.held = undefined
    held?.dispose()
  }

  /** Releases what it holds, for good. */
  dispose() {
    if (this.disposed) return
    this.disposed = true
    this.clear()
  }
}

function releaseLate(member: IDispose) {
  getLogger().warn(new CSDKError('添加资源到一个已经释放的资源释放集内，流程是否出错?').stack)
  member.dispose()
}

/** Read once: objects made before a change would otherwise be reported wrongly. */
const checksLeaks = marvoly.IS_CHECK_DISPOSE

/** Reports where it was made, if it still isn't disposed after a while. */
function watch(made: { readonly isDisposed: boolean }) {
  const { stack } = new CSDKError('潜在的资源泄漏')
  clock.once(5000, made, () => {
    if (!made.isDisposed) getLogger().warn(stack)
  })
}
