import type { ClientMessage, HostMessage } from './envelope'

/** Answers for the host in a plain browser page. Nothing that it keeps outlives the page. */
export class SimuNativeHandler {
  /** One map for both storage areas. */
  private readonly localData = new Map<string, string>()

  /** The answer to a message, or none for an action that only a real host knows. */
  answer({ action, msgid, data }: ClientMessage): HostMessage | undefined {
    const reply = this.replyTo(action, data as { key: string; value?: unknown })
    return reply && { action: `${action}Result`, msgid, data: reply }
  }

  private replyTo(action: string, data: { key: string; value?: unknown }) {
    const { key } = data
    switch (action) {
      case 'initH5':
        return startupRecord()
      case 'requestOpenView':
        return { returnCode: 0, type: 'H5', ...data }
      case 'setLocalData':
        // Kept as text, as a real host does: what the sender changes later must not change the stored value.
        if (data.value === undefined) this.localData.delete(key)
        else this.localData.set(key, JSON.stringify(data.value))
        return { returnCode: 0, key }
      case 'getLocalData': {
        const text = this.localData.get(key)
        return text === undefined ? { returnCode: 300 } : { returnCode: 0, value: JSON.parse(text) }
      }
      case 'rmLocalData':
        this.localData.delete(key)
        return { returnCode: 0, key }
    }
  }
}

function startupRecord() {
  const page = globalThis.document?.documentElement
  return {
    version: '0.0.1',
    platform: 'H5',
    release: 'dev',
    appWidth: page?.clientWidth ?? 0,
    appHeight: page?.clientHeight ?? 0,
    device: 'SimuNative',
    device_type: 'PcStudent',
  }
}
