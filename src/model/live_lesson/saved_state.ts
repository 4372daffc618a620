import { ofDevice } from '../../core/session/of_device'
import { warn } from '../../core/tools/log'

/** What a page will need again after the host has shut the client down. It is gone when the child closes the page itself. */
export class SavedState<T extends object> {
  /** `what` names the page in the log. */
  constructor(
    private readonly key: string,
    private readonly what: string,
  ) {}

  save(state: T) {
    ofDevice.run.write(this.key, JSON.stringify(state))
  }

  async load(): Promise<Partial<T>> {
    try {
      const text = await ofDevice.run.read<string>(this.key)
      if (text) return JSON.parse(text)
      warn(`${this.what}状态还原数据读取为空`)
    } catch (error) {
      warn(`${this.what}状态还原数据读取失败:${error}`)
    }
    return {}
  }

  forget() {
    ofDevice.run.forget(this.key)
  }
}
