import type { ClientMessage } from './envelope'
import { SimuNativeHandler } from './simulated_host'
import { Transport } from './transport'

/** No host: a simulated one answers within the call. */
export class DefaultNative extends Transport {
  readonly type = 'DefaultNative'
  private readonly host = new SimuNativeHandler()

  protected doCallNative(message: ClientMessage) {
    const answer = this.host.answer(message)
    if (answer) this.onNativeCall(answer)
    return false
  }
}
