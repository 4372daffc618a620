/*
 * Opens the map page in a browser with made-up progress and checks the picture chosen for each
 * kind of level. The table holds status, state of the full score and expected look; the levels
 * sent to the page and the expectation both come from it, so a new case needs just one new row.
 */
import { beforeAll, expect, test } from 'vitest'
import type { Image } from '../../../engine/nodes/image'
import { stage } from '../../../engine/stage'
import { FULL_SCORE, ITEM_STATE } from '../../../model/mini_game/upgrade/Challenge'
import { fillRegistry } from '../../../start/registry'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { settle, startPages } from '../../testing'
import { upgrade_map } from './upgrade_map'

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
})

const { LOCK, UNPLAY, UNCROSS, FINISH } = ITEM_STATE

test('a level shows what can be done there; only a full score has its crown', async () => {
  const looks = [
    [FINISH, FULL_SCORE.FINISH, 'manfen'],
    [FINISH, FULL_SCORE.UNCLAIMED, 'kelingqu'],
    [FINISH, FULL_SCORE.NOT, 'ketiaozhan'],
    [UNCROSS, FULL_SCORE.NOT, 'ketiaozhan'],
    [UNPLAY, FULL_SCORE.NOT, 'ketiaozhan'],
    [LOCK, FULL_SCORE.NOT, 'weijiesuo'],
  ] as const
  const levels = looks.map(([status, fullScoreStatus], i) => ({ level: i + 1, status, fullScoreStatus }))
  const client = await startPages({ upgrade_map })
  // Set before the page opens, because the page asks for its progress while opening.
  client.host.service['/app/UpgradePrimarySchool/progress'] = { credit: 0, levels }
  const page = await client.open<upgrade_map>('upgrade_map', E_UI_TYPE.TIPS)
  // Gives the request, its answer and the drawing that follows several turns to finish.
  for (let i = 0; i < 12; i++) await settle()
  // The map may have more items than the table has rows; the rest are left out.
  const shown = page.items.children.slice(0, looks.length).map((item) => (item as Image).skin)
  // Takes the word after "guanka_": a skin ending in "guanka_manfen.png" gives "manfen".
  expect(shown.map((skin) => skin.match(/guanka_(\w+)/)?.[1])).toEqual(looks.map(([, , look]) => look))
})
