/*
 * Runs a `TicketGate` against a fake host whose answers and clock the tests control. Each test
 * changes `answers`, taps the gate, and lets pending work run with `settle`. It then compares the
 * play requests sent with what the gate opened, sold or offered. A promise left open in `answers`
 * holds a request in flight, so that a second tap, a leave or a sign-out can happen in the middle
 * of it.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { E_LOAD_PICKET_TYPE, E_RES_TYPE } from '../../../common/playground/tickets'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { settle, start } from '../../../terrok/testing/start'
import { CGameInfo } from '../CGameInfo'
import type { Play } from '../Wallet'
import type { Refund } from './refund'
import { TicketGate } from './TicketGate'

let host: FakeHost
/** What the server answers, by the end of the path. */
let answers: Record<string, unknown>
const match: Play = { playId: 7, gameType: 4, remainTicket: 2 }

/**
 * Opening, selling and offering are only counted here, while `begin` still sends its request
 * through `CGameInfo`, so that `plays` can find it at the host.
 */
class Gate extends TicketGate {
  opened = 0
  sold = 0
  offered: unknown[] = []
  tap = () => this.enter()
  protected override begin = () => CGameInfo.instance().begin<Play>(this.kind, 'app/game/play', {})
  protected override open = async () => void this.opened++
  protected override sell = async () => void this.sold++
  protected override offer = async ({ sourceId }: Refund) => void this.offered.push(sourceId)
}
let gate: Gate

beforeEach(async () => {
  ;({ host } = await start())
  const info = { bag: [{ rurireItemId: E_RES_TYPE.TICKETS, count: 3 }] }
  // `Object.assign` returns `host.service` itself, so whatever a test later writes to `answers`
  // changes what the host replies.
  answers = Object.assign(host.service, { info, play: match, rollback: null })
  CGameInfo.destroy()
  gate = new Gate(() => {})
})

const plays = () => host.requests.filter(({ path }) => path === '/app/game/play').length

test('while one match is being paid for, no second one is', async () => {
  // The promise's executor runs at once, so `answer` is the real resolver before the first tap;
  // the empty function only gives it a first value.
  let answer = (_: Play) => {}
  answers.play = new Promise<Play>((resolve) => (answer = resolve))
  const first = gate.tap()
  await settle()
  await Promise.all([gate.tap(), gate.buyAfterOpen()])
  expect([plays(), gate.opened]).toEqual([1, 0])
  answer(match)
  await first
  await gate.tap()
  // The first match has let go of the gate: one more tap makes two requests and two openings.
  expect([plays(), gate.opened]).toEqual([2, 2])
})

// An empty bag means no ticket, so one is sold. An `undefined` answer means unknown, so nothing is
// sold or opened.
test.each<[string, unknown, [sold: number, played: number]]>([
  ['that has none buys one', { bag: [] }, [1, 0]],
  ['of whom nobody knows how many it has buys none', undefined, [0, 0]],
  ['whose tickets were not known plays', { bag: [{ rurireItemId: 1, count: 1 }] }, [0, 1]],
])('a child %s', async (_, info, outcome) => {
  answers.info = info
  await gate.tap()
  expect([gate.sold, gate.opened]).toEqual(outcome)
})

test('who has bought a ticket plays, whatever the counter says', async () => {
  answers.info = { bag: [] }
  await gate.tap()
  // The answer to another page.
  await new Gate(() => {}).buyAfterOpen()
  expect(plays()).toBe(0)
  // The bag is still empty, but this gate made the sale; the new gate above had sold nothing and
  // sent no request.
  await gate.buyAfterOpen()
  expect([plays(), gate.opened]).toEqual([1, 1])
})

test('a child that leaves pays nothing, or gets its ticket back', async () => {
  let answer = (_: unknown) => {}
  // Kept because `answers.info` is replaced by a pending promise, which is later resolved with
  // this same bag.
  const { info } = answers
  answers.info = new Promise((resolve) => (answer = resolve))
  const early = gate.tap()
  await settle()
  gate.leave()
  answer(info)
  await early
  expect(plays()).toBe(0)

  gate = new Gate(() => {})
  answers.play = new Promise((resolve) => (answer = resolve))
  const late = gate.tap()
  await settle()
  gate.leave()
  answer(match)
  await late
  // The one request is from the second gate: the first was left before its bag was known, so it
  // never asked for a match.
  expect([plays(), gate.opened]).toEqual([1, 0])
  expect(host.requests).toContainEqual({
    path: '/app/unexpect/rollback',
    body: { game_type: 'rurire_user_game_log', source_type: 4, source_id: 7 },
  })
})

test('a child that has signed out when its match begins is offered it later, and nobody else is', async () => {
  const player = CPlayerInfo.instance()
  player.setPlayerInfo({ id: 1001 }, false)
  let answer = (_: unknown) => {}
  answers.play = new Promise((resolve) => (answer = resolve))
  gate.tap()
  await settle()
  player.setPlayerInfo(undefined, false)
  player.setPlayerInfo({ id: 1002 }, false)
  answer(match)
  await settle()
  // The server would now confirm match 7 to whoever asks, so the empty list for 1002 shows that
  // the match is remembered for 1001 alone.
  Object.assign(answers, { play: match, check: { sourceId: 7 } })
  const offered = []
  for (const id of [1002, 1001]) {
    player.setPlayerInfo({ id }, false)
    gate = new Gate(() => {})
    await gate.tap()
    offered.push(gate.offered)
  }
  expect(offered).toEqual([[], [7]])
  player.setPlayerInfo(undefined, false)
})

test('a match that begins when nobody waits any more is offered later, if its ticket does not come back', async () => {
  CPlayerInfo.instance().setUserId(1001)
  let answer = (_: unknown) => {}
  Object.assign(answers, { play: new Promise((resolve) => (answer = resolve)), rollback: undefined })
  const tapped = gate.tap()
  await settle()
  // The play request is still unanswered, so only the passing of these 15 seconds lets `tapped`
  // finish. The match then arrives late, and its rollback gets no answer.
  clock.advance(15_000)
  await tapped
  answer(match)
  await settle()
  answers.check = { sourceId: match.playId }
  await gate.tap()
  expect(gate.offered).toEqual([match.playId])
  CPlayerInfo.instance().setUserId(0)
})

test('a device that takes long to tell of the match that broke off costs no other ticket', async () => {
  CPlayerInfo.instance().setUserId(1001)
  await ofChild.disk.write(E_LOAD_PICKET_TYPE.PK, { playId: 7, gameType: 4 })
  answers.check = { sourceId: 7 }
  // Reads from the device now wait until `answerHeld`; the six seconds that pass before it must
  // not lead to a play request.
  host.holds.add('getLocalData')
  const tap = gate.tap()
  await settle()
  clock.advance(6000)
  await settle()
  host.answerHeld()
  await tap
  expect([plays(), gate.offered]).toEqual([0, [7]])
  CPlayerInfo.instance().setUserId(0)
})

test('a device that says nothing keeps nobody from a match for longer than 20 seconds', async () => {
  CPlayerInfo.instance().setUserId(1001)
  host.holds.add('getLocalData')
  gate.tap()
  // Twenty steps of 1000 ms, with a `settle` before each, also reach timers that are set only
  // after an earlier one has fired; one jump of 20 seconds could miss those.
  for (let i = 0; i < 20; i++) {
    await settle()
    clock.advance(1000)
  }
  await settle()
  expect(gate.opened).toBe(1)
  CPlayerInfo.instance().setUserId(0)
})

test('the ticket of a match that broke off is offered until the server says that it was used up', async () => {
  CPlayerInfo.instance().setUserId(1001)
  const breakOff = (playId: number) => ofChild.disk.write(E_LOAD_PICKET_TYPE.PK, { playId, gameType: 4 })
  await breakOff(1)
  // Nobody answers: nothing is begun.
  answers.check = undefined
  await gate.tap()
  expect([gate.opened, gate.offered]).toEqual([0, []])
  // The server refuses to say: the child plays for another ticket, and that match is the latest now.
  answers.check = 14000
  await gate.tap()
  // This overwrites the stored record of match 1, yet the next tap must still offer match 1.
  await breakOff(2)
  expect([gate.opened, gate.offered]).toEqual([1, []])
  const said: Record<number, object> = { 1: { sourceId: 1 }, 2: {} }
  // The reply depends on the `source_id` asked about: match 1 still has a ticket to give back,
  // while the empty object for match 2 says that its ticket was used up.
  answers.check = ({ source_id }: { source_id: number }) => said[source_id]
  await gate.tap()
  expect([gate.opened, gate.offered]).toEqual([1, [1]])
  said[1] = {}
  await gate.tap()
  // With both used up, the tap opens a second match, offers nothing new and leaves the stored list
  // empty.
  expect([gate.opened, gate.offered, await ofChild.disk.read('unsure_rurire_user_game_log')]).toEqual([2, [1], []])
  CPlayerInfo.instance().setUserId(0)
})
