/*
 * Opens pack_main with a single thing whose name has 24 characters, and expects the label to keep
 * the whole name while its text stays within the label's width.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { bagItemOf } from '../../../model/mini_game/store/bag'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { startPages } from '../../testing'
import { pack_main } from './pack_main'

beforeAll(() => stage.open({ width: 2048, height: 1536 }))

test('a long name stays on the board of what is chosen', async () => {
  const client = await startPages({ pack_main })
  // Type 1 is the tab that pack_main opens with, so the thing is listed and described.
  const thing = bagItemOf({ type: 1, name: '草莓蛋糕'.repeat(6) } as never)
  vi.spyOn(CGameInfo.instance(), 'getQosBadList').mockReturnValue([thing])
  const { labTypeName } = await client.open<pack_main>('pack_main', E_UI_TYPE.TIPS)
  expect(labTypeName.text).toBe(thing.name)
  expect(labTypeName.textWidth).toBeLessThanOrEqual(labTypeName.width)
})
