import type { HostMessage } from './envelope'

/** Takes the values that it was bound with, if any, and then the message. */
export type HostHandler<A extends unknown[] = []> = (...args: [...A, HostMessage]) => void
type Handler = HostHandler<unknown[]>

/** Tells listeners about the host's messages. */
export class EventBus {
  private readonly listeners = new Map<string, Map<Handler, unknown[]>>()

  /** Calls `handler` with `args` and the message; binding it again to the same name replaces the first. */
  on<A extends unknown[] = []>(name: string, handler: HostHandler<A>, args?: A) {
    let handlers = this.listeners.get(name)
    if (!handlers) this.listeners.set(name, (handlers = new Map()))
    handlers.set(handler as Handler, args ?? [])
  }

  /** Ends what `on` began. */
  off<A extends unknown[] = []>(name: string, handler: HostHandler<A>) {
    const handlers = this.listeners.get(name)
    handlers?.delete(handler as Handler)
    if (!handlers?.size) this.listeners.delete(name)
  }

  /** Hands a message to everyone who listens at this moment. */
  event(name: string, message: HostMessage) {
    for (const [handler, args] of [...(this.listeners.get(name) ?? [])]) guarded(() => handler(...args, message))
  }
}

/** Runs someone else's code; what it throws is reported and stops nobody else. */
export function guarded(run: () => void) {
  try {
    run()
  } catch (error) {
    console.error(error)
  }
}
