/*
 * Runs the operations of fetchProto against a fake host whose replies are planted by path. The
 * first test follows one path through kept, forced and failing answers, and the second has the
 * child leave while two requests are under way.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { studentApi } from '../common/student_api'
import { EventNotice } from '../core/event/EventNotice'
import { terrok } from '../terrok/terrok'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import { fetchProto } from './fetchProto'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  // The unforced call below can only give the older answer if answers are kept.
  terrok.activeProtoCache()
})

test('an operation gives the whole answer, a kept one only unless it is forced', async () => {
  const path = studentApi.enCardList
  const cards = fetchProto[path]
  const has = (data: unknown, time: number) => {
    const reply = { code: 200, data, time, msg: 'ok' }
    host.service[path] = reply
    return reply
  }
  const first = has(['a'], clock.now())
  expect(await cards()).toEqual(first)
  const second = has(['b'], clock.now() + 1000)
  // The service already says 'b', yet without force the kept 'a' comes.
  expect(await cards({}, {})).toEqual(first)
  expect(await cards({}, { force: true })).toEqual(second)
  // The same once more, but at another time: callers set their clocks by it.
  const third = has(['b'], clock.now() + 9000)
  expect(await cards({}, { force: true })).toEqual(third)
  host.service[path] = { code: 5 }
  // A forced call that fails rejects with the service's reply, and doesn't fall back on the kept
  // answer.
  await expect(cards({}, { force: true })).rejects.toMatchObject({ data: { code: 5 } })
})

test('a child who has left gets no answer, but what everybody may know comes', async () => {
  const heard: string[] = []
  for (const path of [studentApi.enCardList, studentApi.getRegion]) {
    host.service[path] = { code: 200, data: {}, time: 1 }
    // Not awaited, so that both are still open when the child leaves.
    fetchProto[path]({}, { force: true }).then(() => heard.push(path))
  }
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  await settle()
  expect(heard).toEqual([studentApi.getRegion])
})
