/*
 * Checks how claim and orSeen tell a reward that was given, though its answer got lost, from one
 * that wasn't. The first tests feed them scripted answers and move the clock by hand through their
 * waits. The last one runs real requests of the client against the sandbox's routes, with a first
 * answer that gets lost and a busy server after it.
 */
import { expect, test, vi } from 'vitest'
import { newFamily } from '../../sandbox/service/family'
import evaluations from '../../sandbox/service/routes/check_and_evaluate'
import exercises from '../../sandbox/service/routes/mini_game/class_exercise'
import pet from '../../sandbox/service/routes/mini_game/qlSprite'
import challenge from '../../sandbox/service/routes/mini_game/upgrade/challenge'
import { growth } from '../../sandbox/service/state/mini_game/qlSprite/pet'
import { clock } from '../clock/clock'
import { DAILY_STEP } from '../common/playground/exercise'
import { markArrived } from '../core/request/failures'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { settle, start } from '../terrok/testing/start'
import { claim, orSeen } from './claim'
import { CGameInfo } from './mini_game/CGameInfo'

/**
 * What claim does hangs on the code: code 0 has it send again, 14310 counts as a refusal, and
 * without a code it gives up at once.
 */
const failure = (code?: number) => Object.assign(new Error(), { data: code === undefined ? undefined : { code } })
const broken = failure(0)
const refused = failure(14310)
const silence = failure()
/**
 * The same code as refused, but marked as arrived: claim then asks isDone or, without one, waits
 * and sends again.
 */
const arrived = markArrived(failure(14310))

test.each<[string, unknown[], unknown]>([
  ['an answer', ['stars'], 'stars'],
  ['a broken line, then an answer', [broken, 'stars'], 'stars'],
  ['a broken line after it was done', [broken, arrived, refused], undefined],
  ['a broken line, then a busy server', [broken, arrived, 'stars'], 'stars'],
  ['a broken line, then a busy server, then silence', [broken, arrived, silence], silence],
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
  // Caught at once, so that an error becomes a value to compare and no rejection is left unhandled
  // while the clock is moved.
  const claiming = claim(send).catch((error) => error)
  await settle()
  // As long as the pause before a busy server is asked again. The settle before it lets claim get
  // as far as that pause.
  clock.advance(3000)
  // The number of calls matters too: a refusal or silence must not be sent again, while a broken
  // line, an arrived try and a last refusal make three.
  expect([await claiming, send.mock.calls.length]).toEqual([outcome, answers.length])
})

test.each([
  ['it was done', true, undefined],
  ['the server was only busy', false, arrived],
])('what the child has tells whether, after a lost try, %s', async (_, isDone, outcome) => {
  // With isDone there is no pause, so the clock stands still here: the second failure is either
  // taken as done or thrown.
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
  // An Error in the table stands for a promise that fails, anything else for one that succeeds.
  const settled = <T>(value: T) => (value instanceof Error ? Promise.reject(value) : Promise.resolve(value))
  const look = () => settled(list) as Promise<boolean>
  expect(await orSeen(settled(failure), look).catch((error) => error)).toBe(outcome)
})

test.each([true, false])('what nobody answers is looked up after a while: it is there: %s', async (isThere) => {
  const outcome = orSeen(new Promise(() => {}), async () => isThere)
  // Longer than LONGEST_WAIT, which is 16,000. The wait has begun by now, as orSeen runs at once
  // up to its first await.
  clock.advance(17_000)
  expect(await outcome).toBe(isThere)
})

/** What a child takes, by where its server is asked, and what has to be known before. */
const rewards: [string, (hub: CGameInfo) => Promise<() => Promise<unknown>>][] = [
  [
    'app/Homework/getReward',
    async ({ classInfo }) => {
      await classInfo.reqMapProgress(3, 301)
      return () => classInfo.reqGetRewardBox(301, 3010)
    },
  ],
  [
    'app/DailyWork/getReward',
    async ({ dailyInfo }) =>
      () =>
        dailyInfo.reqGetRewardBox(DAILY_STEP.NORMAL, 2),
  ],
  [
    'app/adventure/getReward',
    async ({ viClass }) => {
      const { id } = await viClass.reqExpDetRight(5)
      return () => viClass.reqGetBao(id)
    },
  ],
  [
    'app/UpgradePrimarySchool/drawFullScoreCredit',
    async ({ pk }) =>
      () =>
        pk.reqUpgradeDraw(2),
  ],
  [
    'app/sprite/upgrade',
    async ({ getQlInfo }) => {
      await getQlInfo.reqBaglist()
      return () => getQlInfo.spriteUpgrade()
    },
  ],
  [
    'app/seedling/upgrade',
    async ({ getQlInfo }) => {
      await getQlInfo.reqIndex()
      return () => getQlInfo.sprite10Upgrade()
    },
  ],
]

test.each(rewards)('%s: a busy server is told from one that had given it', async (path, prepare) => {
  const { host } = await start()
  const outcomes: boolean[] = []
  for (const hadGiven of [false, true]) {
    const family = newFamily()
    const [child] = family.children
    Object.assign(growth(child), { level: 2, wisdom: 1000 })
    // The routes are bound anew in each round, so that they act on this round's child.
    for (const [path, route] of Object.entries({ ...challenge, ...evaluations, ...exercises, ...pet }))
      host.service[path] = (body: never) => route({ child, family, body })
    CPlayerInfo.instance().setPlayerInfo(child.record, false)
    // Drops the client's game data, so that the second round doesn't build on what the first one
    // loaded.
    CGameInfo.destroy()
    const take = await prepare(CGameInfo.instance())
    const give = host.service[path] as (body: unknown) => unknown
    let asked = 0
    // Put in place after prepare, so that only the requests of take are counted.
    host.service[path] = (body: unknown) => {
      // The first request gets no reply in either round; only hadGiven decides whether the reward
      // was given. Each later one meets the same busy code, so the client can't go by the code.
      if (asked++) return { code: 39_999, msg: '再等等哦' }
      if (hadGiven) give(body)
    }
    // False and a failure both mean that nothing was taken. Undefined counts as taken, as claim
    // gives it for what had been done before.
    outcomes.push(
      await take().then(
        (taken) => taken !== false,
        () => false,
      ),
    )
  }
  expect(outcomes).toEqual([false, true])
})
