import { atMost } from '../core/tools/at_most'
import { log } from '../core/tools/log'
import type { ParamRespProto } from '../terrok/request/envelope'
import { toHash } from '../terrok/request/hash'
import { LONGEST_ANSWER, LOST } from './answers'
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
    const same = () => log('数据无变动, 不刷新UI')
    const { trouble, isShown } = await askTwice(question, { counts, show, same })
    // What the client keeps shows already: the child needn't hear that there may be something newer.
    if (trouble && !isShown && counts()) {
      this.shown = ''
      failed(trouble)
    }
    end()
  }
}

interface Asker<T> {
  /** Whether anybody still waits. */
  counts(): boolean
  /** Gets what the client keeps, if there is something, and then only what is new. */
  show(answer: ParamRespProto<T>): void
  /** The service has nothing newer than what the client keeps. */
  same(): void
}

/** Asks for what the client keeps, then the service. Gives what went wrong, and whether something shows all the same. */
export async function askTwice<T>([path, body]: Question, { counts, show, same }: Asker<T>) {
  let trouble: Error | undefined
  let isShown = false
  try {
    const kept = await inTime(() => ask.lessons<T>(path, body, { mayBeKept: true }), counts)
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
      if (fresh.isCache && toHash(fresh.respData) === known) same()
      else {
        show({ ...fresh, isCache: false })
        trouble = undefined
        isShown = true
      }
    }
  } catch (error) {
    trouble = error as Error
  }
  return { trouble, isShown }
}

/**
 * An answer that gets lost is asked for once more. Nobody tells that for a minute, in which the page would be empty. Unlike
 * with `repeatIfLost`, the page hears of a failure at once, and can say so.
 */
async function inTime<T extends object>(send: () => Promise<T>, counts: () => boolean): Promise<T> {
  const first = send()
  const answer =
    (await atMost(LOST, first)) ??
    (counts() ? await atMost(LONGEST_ANSWER - LOST, Promise.race([first, send()])) : undefined)
  if (!answer) throw new Error('没有回答')
  return answer
}
