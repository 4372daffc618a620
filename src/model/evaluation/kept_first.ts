import { log } from '../../core/tools/log'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { ask } from '../ask'
import { loading } from '../loading'

/** What is asked of the lessons' server. */
type Question = readonly [path: string, body?: object]

/**
 * The loads of one page. Each draws at once what the client keeps, then what the service has if that is something else.
 * A newer load, or the page's end, makes the answers of older ones count for nothing.
 */
export class KeptFirst {
  private latest: object | undefined

  constructor(private readonly page: { readonly destroyed: boolean }) {}

  load<T>(question: Question, draw: (data: T) => void, failed: (error: Error) => void = () => {}): Promise<void> {
    const mine = (this.latest = {})
    const counts = () => mine === this.latest && !this.page.destroyed
    return loading(showBoth(question, counts, draw, failed), counts)
  }
}

async function showBoth<T>(
  [path, body]: Question,
  counts: () => boolean,
  draw: (data: T) => void,
  failed: (error: Error) => void,
) {
  let trouble: Error | undefined
  let isShown = false
  const show = ({ respData }: ParamRespProto<T>) => {
    if (counts()) draw(respData)
    trouble = undefined
    isShown = true
  }
  try {
    const kept = await ask.lessons<T>(path, body, { mayBeKept: true })
    try {
      show(kept)
    } catch (error) {
      // What makes no sense is kept, too: it must not keep the child from a better answer.
      trouble = error as Error
    }
    if (kept.isCache && counts()) {
      log('数据为缓存, 强制刷新数据')
      const fresh = await ask.lessons<T>(path, body)
      if (fresh.isCache) log('数据无变动, 不刷新UI')
      else show(fresh)
    }
  } catch (error) {
    // What the client keeps shows already.
    if (!isShown) trouble = error as Error
  }
  if (trouble && counts()) failed(trouble)
}
