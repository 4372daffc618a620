import { expect, test } from 'vitest'
import { newFamily } from '../../../../sandbox/service/family'
import arena from '../../../../sandbox/service/routes/mini_game/pk_sudoku'
import pet from '../../../../sandbox/service/routes/mini_game/qlSprite'
import challenge from '../../../../sandbox/service/routes/mini_game/upgrade/challenge'
import { E_LOAD_PICKET_TYPE } from '../../../common/playground/tickets'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { start } from '../../../terrok/testing/start'
import { CGameInfo } from '../CGameInfo'
import { ChallengeStart, forgetPlay } from './ChallengeStart'

test('who practises what was wrong keeps the ticket of a level that broke off', async () => {
  const { host } = await start()
  const family = newFamily()
  const [child] = family.children
  for (const [path, route] of Object.entries({ ...arena, ...challenge, ...pet }))
    host.service[path] = (body: never) => route({ child, family, body })
  CPlayerInfo.instance().setUserId(child.record.id)
  CGameInfo.destroy()
  const { respData } = await CGameInfo.instance().pk.reqUpgradeMap()
  const level = respData.levels![2]
  const game = new ChallengeStart(() => {}, true)
  const kept = () => ofChild.disk.read(E_LOAD_PICKET_TYPE.YOU)

  await game.start(level)
  const brokenOff = await kept()
  expect(brokenOff).toBeDefined()
  await game.redo(level, [3], 1)
  await forgetPlay()
  expect(await kept()).toEqual(brokenOff)
})

test.each([null, {}, [null]])('a map with %j for its levels has none', async (levels) => {
  const { host } = await start()
  CGameInfo.destroy()
  host.service['/app/UpgradePrimarySchool/progress'] = { credit: 0, levels }
  const { respData } = await CGameInfo.instance().pk.reqUpgradeMap()
  expect(respData.levels).toEqual([])
})
