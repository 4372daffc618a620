import type { Owner } from '../clock/timers'

/** What each owner has asked last, by topic. */
const questions = new WeakMap<Owner, Map<string, object>>()

/**
 * Waits for something as long as its owner is there. After that it never comes, nor does its failure, so nothing behind
 * the `await` need ask. Of several questions on one `topic` only the last is answered.
 */
export function still<T>(owner: Owner, work: Promise<T>, topic?: string): Promise<T> {
  const isLatest = topic === undefined ? () => true : noteQuestion(owner, topic)
  return whileStill(() => !owner.destroyed && isLatest(), work)
}

/** Waits for something that somebody wants only as long as `holds` says so. Later only `missed` gets it. */
export function whileStill<T>(holds: () => boolean, work: Promise<T>, missed?: (value: T) => void): Promise<T> {
  const ifWanted =
    <V>(settle: (value: V) => void, otherwise?: (value: V) => void) =>
    (value: V) => {
      if (holds()) settle(value)
      else otherwise?.(value)
    }
  return new Promise((resolve, reject) => work.then(ifWanted(resolve, missed), ifWanted(reject)))
}

/** Tells later whether it was the last question on its topic. */
function noteQuestion(owner: Owner, topic: string): () => boolean {
  const question = {}
  const asked = questions.get(owner) ?? new Map<string, object>()
  questions.set(owner, asked.set(topic, question))
  return () => asked.get(topic) === question
}
