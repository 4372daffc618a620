const KEY = 'sandbox_disk'

/** Values by key, as the client stored them. */
export type Store = Record<string, unknown>

/** What the host can do beyond showing the client. It has no clouds of its own, so the client draws its own. */
const abilities = [
  'share_base64',
  'pop_finish_notice',
  'message_center',
  'programming',
  'apple_login',
  'multi_domain',
  'ai_auto_generate',
]

/** The two stores of the host. "disk" outlives a reload of the shell; "app" is as new then. */
export class Stores {
  readonly disk: Store = JSON.parse(localStorage.getItem(KEY) ?? '{}')
  readonly app: Store = {}

  constructor() {
    this.closeApp()
    // A test, or the console, may change the disk without a word.
    addEventListener('pagehide', () => this.saveDisk())
  }

  /** What happens to the stores when the host app is closed. */
  closeApp() {
    for (const key of Object.keys(this.app)) delete this.app[key]
    this.app.appSupportModule = abilities
  }

  /** Answers one of the client's calls of a store; nothing for any other action. */
  answer(action: string, { type, key, value }: { type?: 'disk' | 'app'; key: string; value?: unknown }) {
    const store = type === 'app' ? this.app : this.disk
    const isKept = Object.hasOwn(store, key)
    switch (action) {
      case 'getLocalData':
        return isKept ? { returnCode: 0, value: store[key] } : { returnCode: 300 }
      case 'setLocalData':
        store[key] = value
        break
      case 'rmLocalData':
        delete store[key]
        break
      default:
        return
    }
    this.saveDisk()
    return { returnCode: 0, key }
  }

  private saveDisk() {
    localStorage.setItem(KEY, JSON.stringify(this.disk))
  }
}
