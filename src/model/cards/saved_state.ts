import { warn } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'

/** What a page will need again after the host has shut the client down. It is gone when the child closes the page itself. */
export class SavedState<T extends object> {
  /** `what` names the page in the log. */
  constructor(
    private readonly key: string,
    private readonly what: string,
  ) {}

  save(state: T) {
    const value = JSON.stringify(state)
    terrok.saveJsonDataToRam({ key: this.key, value }).catch((error) => warn(`${this.what}保存页面参数失败:${error}`))
  }

  async load(): Promise<Partial<T>> {
    try {
      const { value } = await terrok.loadJsonDataFromRam<string>({ key: this.key })
      if (value) return JSON.parse(value)
      warn(`${this.what}状态还原数据读取为空`)
    } catch (error) {
      warn(`${this.what}状态还原数据读取失败:${error}`)
    }
    return {}
  }

  forget() {
    terrok.clearJsonDataToRam({ key: this.key }).catch(() => {})
  }
}
