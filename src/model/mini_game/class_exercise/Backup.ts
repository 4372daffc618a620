import { ofChild } from '../../../core/session/of_child'
import { debug } from '../../../core/tools/log'

/** A map that the host keeps while one of its own pages lies over the client, which may be shut down meanwhile. */
export class Backup<M extends object> {
  /** What was last read. */
  data: M | null = null

  constructor(private readonly key: string) {}

  async save(map: M | null) {
    if (await ofChild.run.write(this.key, map)) debug('保存关卡缓存成功!')
  }

  async load(): Promise<M> {
    const map = await ofChild.run.read<M>(this.key)
    if (!map) throw new Error('关卡本地缓存错误')
    this.data = map
    return map
  }
}
