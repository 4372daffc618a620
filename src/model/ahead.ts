import { clock } from '../clock/clock'
import { repeatIfLost } from './answers'
import { whileSignedIn } from './while_here'

/** Ms for which an answer that nobody has taken is still news. */
const FRESH = 30_000

const news = { count: 0 }

/** Something has changed that answers may be about: those that nobody has taken yet are asked for anew. */
export const outdateAnswers = () => void news.count++

type Questions = Record<string, () => Promise<unknown>>

/**
 * Answers that are asked for before anybody can show them, all side by side: the pictures of a page take as long. Whoever
 * shows an answer takes it, once and in its turn.
 */
export class Ahead<Q extends Questions> {
  private readonly out = new Map<keyof Q, { answer: Promise<unknown>; isFresh: () => boolean }>()

  constructor(private readonly questions: Q) {}

  /** Asks now, unless that was done already. */
  ask(...names: (keyof Q)[]) {
    for (const name of names) {
      if (this.out.get(name)?.isFresh()) continue
      const answer = this.request(name)
      let isLost = false
      answer.catch(() => (isLost = true))
      const isHere = whileSignedIn()
      const until = clock.time + FRESH
      const { count } = news
      this.out.set(name, { answer, isFresh: () => !isLost && count === news.count && isHere() && clock.time < until })
    }
  }

  /** The answer that was asked for, or else a new one: what failed before anybody wanted it may be had by now. */
  take<N extends keyof Q>(name: N): ReturnType<Q[N]> {
    const known = this.out.get(name)
    this.out.delete(name)
    return (known?.isFresh() ? known.answer : this.request(name)) as ReturnType<Q[N]>
  }

  /** Who has left hears no answer, and that isn't a lost one: for nobody the service would say that the login has expired. */
  private request(name: keyof Q) {
    return repeatIfLost(this.questions[name], whileSignedIn())
  }
}
