import { expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { markArrived } from '../core/request/failures'
import { claim, isDone } from './ask'

const failure = (code?: number) => Object.assign(new Error(), { data: code === undefined ? undefined : { code } })
const broken = failure(0)
const refused = failure(14310)
const silence = failure()
const arrived = markArrived(failure(14310))

test.each<[string, unknown[], unknown]>([
  ['an answer', ['stars'], 'stars'],
  ['a broken line, then an answer', [broken, 'stars'], 'stars'],
  ['a broken line after it was done', [broken, arrived], undefined],
  ['no line at all', [broken, broken], broken],
  ['a refusal', [refused], refused],
  ['silence', [silence], silence],
])('a claim meets %s', async (_, answers, outcome) => {
  const left = [...answers]
  const send = vi.fn(async () => {
    const next = left.shift()
    if (next instanceof Error) throw next
    return next
  })
  expect([await claim(send).catch((error) => error), send.mock.calls.length]).toEqual([outcome, answers.length])
})

test.each([
  ['it was done', true, undefined],
  ['the server was only busy', false, arrived],
])('what the child has tells whether, after a lost try, %s', async (_, isDone, outcome) => {
  const send = vi.fn().mockRejectedValueOnce(broken).mockRejectedValue(arrived)
  expect(await claim(send, async () => isDone).catch((error) => error)).toBe(outcome)
  expect(send).toHaveBeenCalledTimes(2)
})

test.each<[string, Error | undefined, boolean | Error, unknown]>([
  ['an answer', undefined, false, true],
  ['a lost one, and the list shows it', broken, true, true],
  ['a refusal, and the list shows nothing', refused, false, refused],
  ['a lost one, and so is the list', broken, broken, false],
])('what a list shows later meets %s', async (_, failure, list, outcome) => {
  const settled = <T>(value: T) => (value instanceof Error ? Promise.reject(value) : Promise.resolve(value))
  const look = () => settled(list) as Promise<boolean>
  expect(await isDone(settled(failure), look).catch((error) => error)).toBe(outcome)
})

test.each([true, false])('what nobody answers is looked up after a while: it is there: %s', async (isThere) => {
  const outcome = isDone(new Promise(() => {}), async () => isThere)
  clock.advance(17_000)
  expect(await outcome).toBe(isThere)
})
