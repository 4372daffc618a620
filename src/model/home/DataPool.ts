import { EVENT_CHILD_LEFT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'

/** The latest answers of a few requests, by path. Write through `DataPoolEx`, which also tells the open pages. */
export class DataPool {
  private static one: DataPool | undefined
  private readonly dataMap = new Map<string, unknown>()

  static instance(): DataPool {
    return (DataPool.one ??= new DataPool())
  }

  /** Forgets everything. */
  static destroy() {
    DataPool.one = undefined
  }

  set(key: string, data: unknown) {
    this.dataMap.set(key, data)
  }

  /** What was last stored, or null. */
  get<T>(key: string): T | null {
    return (this.dataMap.get(key) as T | undefined) ?? null
  }
}

EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, DataPool, DataPool.destroy)
