import type { ClientMessage, HandshakeConfig, HostMessage, NativeInfo, Reply } from './envelope'
import type { WindowMember } from './mp'
import { Transport } from './transport'

/** Talks to the PC shell over the bus that the windows of one chain share. */
export class WebNative extends Transport {
  readonly type = 'WebNative'

  constructor(
    private readonly mp: WindowMember | undefined,
    config: HandshakeConfig,
    onReady: Reply<NativeInfo>,
  ) {
    if (!mp) throw new Error('MP is missing!')
    super(config, onReady)
  }

  /** The shell first learns that the client is there; the handshake follows its answer. */
  override start() {
    this.mp?.on('msgNative', (message) => {
      if (typeof message === 'object' && message) this.onNativeCall(message as HostMessage)
    })
    this.greet('H5_status', { status: 'init' }, () => super.start())
  }

  protected doCallNative(message: ClientMessage) {
    this.mp?.send('msgH5', message)
    return true
  }
}
