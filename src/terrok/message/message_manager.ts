import type { HostMessage } from '../../velth/envelope'
import { ignoreAnswer } from '../../velth/envelope'
import { Velth } from '../../velth/velth'
import type { IDispose } from '../base/dispose'
import { CEventEmitter, type Listener } from '../base/emitter'
import { getLogger } from '../log/logger'
import { CReferenceMap } from '../resource/reference_map'

/** Sends messages to the host and to the client's own listeners, and hands on what the host sends. */
export class CMessageManager implements IDispose {
  private disposed = false
  private readonly blocked = new Set<string>()
  private readonly emitters = new CEventEmitterMap(({ action, data }) => {
    getLogger().debug('原生广播事件到H5:{0}', action)
    this.boardcast(action, data)
  })

  /** Listens to a message, whoever sends it, until the result is disposed. Nothing once the manager is disposed. */
  regist<T = unknown>(messageName: string, listener: Listener<T>, thisArgs?: unknown): IDispose | undefined {
    if (this.disposed) return undefined
    const emitter = this.emitters.get(messageName)
    const subscription = emitter.obj.event(listener as Listener<unknown>, thisArgs)
    return {
      dispose() {
        subscription.dispose()
        emitter.dispose()
      },
    }
  }

  /** To the host and to the client's listeners. */
  send(messageName: string, params?: unknown, subjectType?: number) {
    if (this.disposed || this.blocked.has(messageName)) return
    getLogger().debug('广播事件到原生:{0}', messageName)
    // The host expects a message id; its answer tells nothing.
    Velth.callNative(messageName, params as object | undefined, ignoreAnswer, subjectType)
    this.boardcast(messageName, params)
  }

  /** To the client's listeners only. */
  boardcast(messageName: string, data?: unknown) {
    if (this.disposed || this.blocked.has(messageName)) return
    getLogger().debug('广播事件到H5:{0}', messageName)
    const emitter = this.emitters.get(messageName, false)
    if (!emitter) return getLogger().debug('H5不存在该消息处理:{0}', messageName)
    try {
      emitter.obj.fire(data)
    } finally {
      emitter.dispose()
    }
  }

  /** From here on this message reaches nobody, and isn't sent later either. */
  addBlockMessage(messageName: string) {
    this.blocked.add(messageName)
  }

  removeBlockMessage(messageName: string) {
    this.blocked.delete(messageName)
  }

  clearBlockMessage() {
    this.blocked.clear()
  }

  dispose() {
    if (this.disposed) return
    this.disposed = true
    this.emitters.dispose()
    this.blocked.clear()
  }
}

/** One emitter for each message; it listens to the host as long as somebody listens to it. */
class CEventEmitterMap extends CReferenceMap<string, CEventEmitter> {
  constructor(private readonly onHostMessage: (message: HostMessage) => void) {
    super()
  }

  override dispose() {
    for (const [, { obj }] of this.entries()) obj.dispose()
    super.dispose()
  }

  protected createObject(name: string) {
    return new CEventEmitter(name, {
      onFirstListenerAddBefore: () => {
        getLogger().debug('注册事件:{0}', name)
        Velth.onNativeMsg(name, this.onHostMessage)
      },
      onLastListenerRemoveAfter: () => {
        getLogger().debug('卸载事件:{0}', name)
        Velth.offNativeMsg(name, this.onHostMessage)
      },
    })
  }

  protected destroyObject(_name: string, emitter: CEventEmitter) {
    emitter.dispose()
  }
}
