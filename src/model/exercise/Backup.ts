import { EVENT_CHILD_LEFT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { debug } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'

/** A map that the host keeps while one of its own pages lies over the client, which may be shut down meanwhile. */
export class Backup<M extends object> {
  /** What was last read. */
  data: M | null = null

  constructor(private readonly key: string) {
    // The next child mustn't find it.
    EventNotice.instance().AddOnceNotice(EVENT_CHILD_LEFT, this, () =>
      terrok.clearJsonDataToRam({ key }).catch(() => {}),
    )
  }

  save(map: M | null) {
    terrok.saveJsonDataToRam({ key: this.key, value: map }).then(() => debug('保存关卡缓存成功!'), debug)
  }

  async load(): Promise<M> {
    const { value } = await terrok.loadJsonDataFromRam<M | null>({ key: this.key })
    if (!value) throw new Error('关卡本地缓存错误')
    this.data = value
    return value
  }
}
