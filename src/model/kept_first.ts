import { log } from '../core/tools/log'
import type { ParamRespProto } from '../terrok/request/envelope'
import { toHash } from '../terrok/request/hash'
import { ask } from './ask'
import { loading } from './loading'

/** What is asked of the lessons' server. */
export type Question = readonly [path: string, body?: object]

/**
 * The loads of one page. Each draws at once what the client keeps, then what the service has if that is something else.
 * A newer load, or the page's end, makes the answers of older ones count for nothing.
 */
export class KeptFirst {
  private latest: object | undefined
  /** The question whose answer shows: a child who comes back to that isn't told to wait. */
  private shown = ''

  constructor(private readonly page: { readonly destroyed: boolean }) {}

  /** Ends when the page has what the service has, or `failed` knows why not. Until its answer shows, the ring does. */
  async load<T>(
    question: Question,
    draw: (data: T, answer: ParamRespProto<T>) => void,
    failed: (error: Error) => void = () => {},
  ): Promise<void> {
    const mine = (this.latest = {})
    const counts = () => mine === this.latest && !this.page.destroyed
    const asked = JSON.stringify(question)
    let end!: () => void
    const drawn = new Promise<void>((resolve) => (end = resolve))
    if (asked !== this.shown) loading(drawn, counts)
    const show = (answer: ParamRespProto<T>) => {
      if (!counts()) return
      draw(answer.respData, answer)
      this.shown = asked
      end()
    }
    const trouble = await showBoth(question, counts, show)
    if (trouble && counts()) {
      this.shown = ''
      failed(trouble)
    }
    end()
  }
}

/** Gives what went wrong, unless something shows all the same. */
async function showBoth<T>([path, body]: Question, counts: () => boolean, show: (answer: ParamRespProto<T>) => void) {
  let trouble: Error | undefined
  let isShown = false
  try {
    const kept = await ask.lessons<T>(path, body, { mayBeKept: true })
    // Noted first, as pages may write into what they get.
    const known = kept.isCache && toHash(kept.respData)
    try {
      show(kept)
      isShown = true
    } catch (error) {
      // What makes no sense is kept, too: it must not keep the child from a better answer.
      trouble = error as Error
    }
    if (kept.isCache && counts()) {
      log('数据为缓存, 强制刷新数据')
      const fresh = await ask.lessons<T>(path, body)
      // Something newer may have come meanwhile for another page, and be kept by now.
      if (fresh.isCache && toHash(fresh.respData) === known) log('数据无变动, 不刷新UI')
      else {
        show(fresh)
        trouble = undefined
      }
    }
  } catch (error) {
    // What the client keeps shows already.
    if (!isShown) trouble = error as Error
  }
  return trouble
}
