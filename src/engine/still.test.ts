/*
 * Checks that `still` passes on neither an answer nor a failure once the owner is destroyed, and
 * no answer once the owner has asked again on the same topic.
 */
import { expect, test } from 'vitest'
import { still } from './still'

const settled = () => new Promise((done) => setTimeout(done))

test('whoever has gone hears neither an answer nor a failure', async () => {
  const heard: string[] = []
  const hear = (owner: { destroyed: boolean }, work: Promise<string>) =>
    still(owner, work).then(
      (answer) => heard.push(answer),
      (error) => heard.push(`${error}`),
    )
  const [here, gone] = [{ destroyed: false }, { destroyed: false }]
  for (const owner of [here, gone]) {
    hear(owner, Promise.resolve('yes'))
    hear(owner, Promise.reject('no'))
  }
  // The promises are settled already, but their handlers run only after this code has yielded, so
  // the owner is gone in time.
  gone.destroyed = true
  await settled()
  expect(heard).toEqual(['yes', 'no'])
})

test('of several questions on one topic only the last is answered, in whatever order the answers come', async () => {
  const owner = {}
  const heard: string[] = []
  const answers = ['first', 'second', 'other'].map((name, i) => {
    let answer!: () => void
    const work = new Promise<string>((resolve) => (answer = () => resolve(name)))
    still(owner, work, i < 2 ? 'list' : 'head').then((value) => heard.push(value))
    return answer
  })
  // Answers come as other, second, first: the older `first` arrives last and must still be
  // dropped, while `other` has a topic of its own.
  for (const answer of answers.reverse()) answer()
  await settled()
  expect(heard).toEqual(['other', 'second'])
})
