/*
 * Plays sign-ins against each other by hand: `ask` starts a wait, the test settles its request in
 * the order it likes, and `told` keeps who heard of it.
 */
import { expect, test } from 'vitest'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { settle } from '../../terrok/testing/start'
import { firstIn, whileOutside } from './door'

/** Requests under way, which a test answers when it likes. */
function race() {
  const told: string[] = []
  const ask = (name: string, wait: typeof firstIn | typeof whileOutside = firstIn) => {
    let answer!: (respData: unknown) => void
    let fail!: () => void
    const reply = new Promise<ParamRespProto<unknown>>((resolve, reject) => {
      answer = (respData) => resolve({ respData } as ParamRespProto<unknown>)
      fail = reject
    })
    // A wait that never ends leaves no entry, which is how a dropped answer shows.
    wait(reply).then(
      () => told.push(name),
      () => told.push(`no ${name}`),
    )
    return { answer, fail }
  }
  return { told, ask }
}

test('the first login to arrive is let in; what was asked for before is answered to nobody', async () => {
  const { told, ask } = race()
  // All three are asked before anybody is in, so they share one `waiting` set and `other` ends it
  // for them.
  const [form, other, code] = [ask('form'), ask('other'), ask('code', whileOutside)]
  other.answer({ id: 2 })
  await settle()
  form.answer({ id: 1 })
  code.fail()
  await settle()
  ask('next child').answer({ id: 3 })
  await settle()
  expect(told).toEqual(['other', 'next child'])
})

test('a login that fails, or names nobody, shuts nobody out', async () => {
  const { told, ask } = race()
  const [failed, empty, good] = [ask('failed'), ask('empty'), ask('good')]
  failed.fail()
  // Without `respData` the answer still arrives, but `letIn` isn't called, so `good` can follow.
  empty.answer(null)
  await settle()
  good.answer({ id: 1 })
  await settle()
  expect(told).toEqual(['no failed', 'empty', 'good'])
})
