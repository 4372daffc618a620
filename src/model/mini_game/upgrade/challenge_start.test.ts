/*
 * Plays the challenge's start, replay and credit against the sandbox's service, with a clock that
 * the tests move themselves. Most tests begin at the map through atMap, which sets up a new host,
 * family and game info; the last needs only the map's answer and sets that up itself.
 */
import { expect, test, vi } from 'vitest'
import { newFamily } from '../../../../sandbox/service/family'
import arena from '../../../../sandbox/service/routes/mini_game/pk_sudoku'
import pet from '../../../../sandbox/service/routes/mini_game/qlSprite'
import challenge from '../../../../sandbox/service/routes/mini_game/upgrade/challenge'
import { clock } from '../../../clock/clock'
import { E_LOAD_PICKET_TYPE } from '../../../common/playground/tickets'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { settle, start } from '../../../terrok/testing/start'
import { CGameInfo } from '../CGameInfo'
import { ChallengeStart, forgetPlay } from './ChallengeStart'

/** A child before the challenge's map, whose third level can be played. */
async function atMap() {
  const { host } = await start()
  const family = newFamily()
  const [child] = family.children
  // Each route is bound to the same child and family, so what one request changes is there for the
  // next.
  for (const [path, route] of Object.entries({ ...arena, ...challenge, ...pet }))
    host.service[path] = (body: never) => route({ child, family, body })
  CPlayerInfo.instance().setUserId(child.record.id)
  // The shared instance would otherwise carry an earlier test's answers into this one.
  CGameInfo.destroy()
  const { respData } = await CGameInfo.instance().pk.reqUpgradeMap()
  return { host, level: respData.levels![2] }
}

test('who practises what was wrong keeps the ticket of a level that broke off', async () => {
  const { level } = await atMap()
  const game = new ChallengeStart(() => {}, true)
  const kept = () => ofChild.disk.read(E_LOAD_PICKET_TYPE.YOU)

  await game.start(level)
  const brokenOff = await kept()
  expect(brokenOff).toBeDefined()
  // A replay sets the free mark for the run, which makes forgetPlay leave the record alone.
  await game.redo(level, [3], 1)
  await forgetPlay()
  expect(await kept()).toEqual(brokenOff)
})

test('the levels take taps again, also if the host never says that it has opened one', async () => {
  const { host, level } = await atMap()
  let isBusy = false
  const game = new ChallengeStart((busy) => (isBusy = busy), true)
  host.holds.add('requestOpenView')
  // Not awaited, because the held host call would keep the test waiting here.
  game.redo(level, [3], 1)
  await settle()
  expect(isBusy).toBe(true)
  clock.advance(5000)
  await settle()
  expect(isBusy).toBe(false)
})

test('credit that had come when the client was ended is no failure; one that nobody gave is', async () => {
  await atMap()
  const { pk } = CGameInfo.instance()
  await pk.reqUpgradeDraw(2)
  // The second draw is refused, but the map shows level 2 as FINISH, so it resolves to undefined.
  // Level 3 isn't FINISH, and its error is passed on.
  expect(await pk.reqUpgradeDraw(2)).toBeUndefined()
  await expect(pk.reqUpgradeDraw(3)).rejects.toThrow()
})

test('a child hears before long that its credit was refused, also if the map then never answers', async () => {
  const { host } = await atMap()
  const failed = vi.fn()
  // Replaced only after atMap, which itself needs an answer from the map.
  host.service['/app/UpgradePrimarySchool/progress'] = new Promise(() => {})
  CGameInfo.instance().pk.reqUpgradeDraw(3).catch(failed)
  // Twenty steps of one second, settled each time, so that timers set along the way can also run
  // out.
  for (let s = 0; s < 20; s++) {
    await settle()
    clock.advance(1000)
  }
  await settle()
  expect(failed).toHaveBeenCalledOnce()
})

// A null left in the list would throw when the filter takes `level` from it.
test.each([null, {}, [null]])('a map with %j for its levels has none', async (levels) => {
  const { host } = await start()
  CGameInfo.destroy()
  host.service['/app/UpgradePrimarySchool/progress'] = { credit: 0, levels }
  const { respData } = await CGameInfo.instance().pk.reqUpgradeMap()
  expect(respData.levels).toEqual([])
})
