/*
 * Drives `MessageList` against the sandbox's service, with each answer held back until the test
 * releases or refuses it. Requests queue up in `waiting`, so a test decides in which order they
 * end and what happens in between. A long random run compares the list with the service's own
 * state; the shorter tests cover new arrivals, repeated asking and refusals. The last one checks
 * `messageDay` alone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { newFamily } from '../../../../sandbox/service/family'
import routes from '../../../../sandbox/service/routes/main_ui/notice'
import { notices, reminders } from '../../../../sandbox/service/state/main_ui/notice'
import { clock } from '../../../clock/clock'
import { aic_proto } from '../../../core/request/service_client'
import { terrok } from '../../../terrok/terrok'
import { settle, start } from '../../../terrok/testing/start'
import { MessageList } from './MessageList'
import { messageDay } from './message_day'
import { READ, type ReadStatus, UNREAD } from './message_requests'

const [child] = newFamily().children

/** Requests that the service hasn't answered yet; each answers, or refuses, when it is called. */
let waiting: ((refuses?: boolean) => void)[]

beforeEach(async () => {
  await start()
  waiting = []
  // The child is shared by all tests. Without this, what one test read or deleted would be missing
  // in the next.
  child.kept = {}
  const serve = ({ proto, reqData }: { proto: string; reqData?: object }) =>
    new Promise<never>((resolve, reject) => {
      // The route runs when the answer is released, not when it is asked for, so it sees all
      // changes made until then. A refusal never runs it and changes nothing in the service.
      waiting.push((refuses) => {
        if (refuses) return reject(new Error('refused'))
        // Some request paths begin with a slash and some don't; the routes are looked up without
        // it.
        const { data } = routes[proto.replace(/^\//, '')]({ child, body: reqData } as never)
        // A copy, so that the list never shares objects with the service's state.
        resolve(structuredClone({ respData: data }) as never)
      })
    })
  vi.spyOn(aic_proto, 'reqProto').mockImplementation(serve)
  vi.spyOn(terrok, 'reqProto').mockImplementation(serve)
})
afterEach(() => vi.restoreAllMocks())

async function answerAll() {
  await settle()
  // Settling after each answer lets follow-up requests join the queue, so this ends when nothing
  // more is asked.
  for (let answer = waiting.shift(); answer; answer = waiting.shift()) {
    answer()
    await settle()
  }
}

/** All messages of a kind, however far one must scroll. */
async function scrolled(list: MessageList) {
  await answerAll()
  // -1 makes sure of a first round; it stops after one that brings no further row. Reminders are
  // dropped from the result because `truth` counts messages only.
  for (let rows = -1; rows !== list.rows.length; ) {
    rows = list.rows.length
    list.readOn()
    await answerAll()
  }
  return list.rows.flatMap(({ messageId, pushType }) => (pushType ? [] : [messageId]))
}

const truth = (kind: number, status: ReadStatus) =>
  notices(child).flatMap((notice) =>
    notice.kind === kind && (notice.readStatus === 2) === (status === READ) ? [notice.messageId] : [],
  )

/** The same numbers every time. */
function dice(seed: number) {
  // `state` stays below 2 ** 31, so a roll lies between 0 and `sides` - 1. Seed 0 moves to 12345
  // first, a tiny fraction, and `roll(40)` would give 0. Large products are rounded, but the same
  // way each time.
  let state = seed
  return (sides: number) => {
    state = (state * 1103515245 + 12345) % 2 ** 31
    return Math.floor((state / 2 ** 31) * sides)
  }
}

test.each(Array.from({ length: 20 }, (_, i) => i))(
  '300 messages, read, deleted and scrolled in any order: round %i',
  async (seed) => {
    const [first] = notices(child)
    // Each kind gets 75 messages, alternately unread and read: 38 and 37, which is four pages of
    // ten either way.
    child.kept.notices = Array.from({ length: 300 }, (_, i) => ({
      ...first,
      messageId: i + 1,
      kind: i % 4,
      readStatus: 1 + (Math.floor(i / 4) % 2),
    }))
    const roll = dice(seed)
    const list = new MessageList(() => {})
    list.show(0, UNREAD)
    for (let i = 0; i < 250; i++) {
      const row = list.rows[roll(list.rows.length || 1)]
      // Of 40 steps two switch the list, two look for new ones or rarely read all, eight scroll,
      // eight read or delete, and twenty release an answer. With no row to act on, the read and
      // delete steps release one too.
      const step = roll(40)
      if (step === 0) list.show(roll(4), list.status)
      else if (step === 1) list.show(list.kind, list.status === UNREAD ? READ : UNREAD)
      else if (step === 2 && roll(4) === 0 && list.status === UNREAD) list.readAll()
      else if (step < 4) list.look()
      else if (step < 12) list.readOn()
      else if (step < 20 && row && list.status === UNREAD) list.read(row)
      else if (step < 20 && row) list.delete(row)
      // Answers come in any order, and one of six is a refusal.
      else waiting.splice(roll(waiting.length || 1), 1)[0]?.(roll(6) === 0)
      await settle()
      const shown = list.rows.map(({ messageId, pushType }) => `${pushType}${messageId}`)
      // Checked after every step, since a row could be doubled for a moment only. `pushType` is
      // part of the key because reminders and messages are numbered separately.
      expect(new Set(shown).size).toBe(shown.length)
    }
    await answerAll()
    const { kind, status } = list
    // If the first page was refused, the next attempt waits for the clock, which stands still
    // here; showing the list again asks at once.
    if (list.total === undefined) list.show(kind, status)
    // Sorted, as only the set of messages is compared, not their order.
    expect((await scrolled(list)).sort()).toEqual(truth(kind, status).sort())
    expect(list.total).toBe(list.rows.length)
  },
)

test('what has come over night stands first, and nothing else moves', async () => {
  const list = new MessageList(() => {})
  list.show(0, UNREAD)
  await answerAll()
  const [first] = list.rows
  const before = list.rows.length
  // A copy of the first message keeps its kind and status, so it belongs in the list on show.
  notices(child).unshift({ ...notices(child).find(({ messageId }) => messageId === first.messageId)!, messageId: 999 })
  list.look()
  await answerAll()
  expect([list.rows[0].messageId, list.rows[1], list.rows.length]).toEqual([999, first, before + 1])
})

test('a reminder to pay that has come over night stands first, too', async () => {
  const list = new MessageList(() => {})
  list.show(2, UNREAD)
  await answerAll()
  const before = [...list.rows]
  // Added at the end, because the list turns reminders round and puts the latest first.
  reminders(child).push({ ...reminders(child)[0], id: 999, noticeStatus: 0 })
  // The second look must find nothing new: the total grows by one, not by two.
  for (const _ of 'ab') {
    list.look()
    await answerAll()
    expect([list.rows[0].messageId, list.rows.slice(1), list.total]).toEqual([999, before, before.length + 1])
  }
})

test('the first messages are asked for until they come', async () => {
  const list = new MessageList(() => {})
  list.show(0, UNREAD)
  // No `settle` is needed before this: with no change under way, `show` sends its request in the
  // same run.
  waiting.shift()!(true)
  await settle()
  expect(waiting.length).toBe(0)
  // Exactly the pause after which `MessageList` tries again; before it nothing may be asked.
  clock.advance(5000)
  await answerAll()
  expect(list.rows.length).toBe(10)
  list.show(1, UNREAD)
  waiting.shift()!(true)
  await settle()
  // Closing has to cancel the planned attempt, so twice the pause passes without a request.
  list.close()
  clock.advance(10_000)
  expect(waiting.length).toBe(0)
})

test('reminders to pay come first, are read by themselves, and return if that is refused', async () => {
  const list = new MessageList(() => {})
  list.show(2, UNREAD)
  await answerAll()
  const [reminder] = list.rows
  expect([reminder.pushTitle, list.total]).toEqual(['续费提醒', list.rows.length])
  const before = [...list.rows]
  list.read(reminder)
  // Gone before the service has answered.
  expect([list.rows.includes(reminder), list.total]).toEqual([false, before.length - 1])
  waiting.shift()!(true)
  await settle()
  // The refused reminder is back in its old place, and `readBoo` stays false as nothing was read.
  expect([list.rows, list.total, list.readBoo]).toEqual([before, before.length, false])
  list.read(reminder)
  await answerAll()
  expect([list.rows.length, list.readBoo]).toEqual([before.length - 1, true])
  list.show(2, READ)
  await answerAll()
  expect(list.rows[0]).toMatchObject({ pushTitle: '续费提醒', readStatus: READ })
})

// Seen from the 23rd, the 21st is 2 days back and has a word. The 20th is 3 back and the 24th
// gives -1; neither has one, so the time stays as it is.
test.for([
  ['2026-12-23 09:07:02', '今天 09:07:02'],
  ['2026-12-21 09:07:02', '前天 09:07:02'],
  ['2026-12-20 09:07:02', '2026-12-20 09:07:02'],
  ['2026-12-24 09:07:02', '2026-12-24 09:07:02'],
])('%s is %s', ([time, said]) => {
  // `Date` counts months from 0, so 11 is December.
  expect(messageDay(time, new Date(2026, 11, 23, 12))).toBe(said)
})
