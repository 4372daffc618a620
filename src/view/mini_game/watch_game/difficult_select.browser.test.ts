/*
 * Opens the level page with made-up progress and reads from its cells which level is lit.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { E_WATCHGGAME_PROGRESS_STATUS } from '../../../common/playground/arena'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { startPages } from '../../testing'
import { difficult_select } from './difficult_select'

const { LOCK, UN_PASS, PASS } = E_WATCHGGAME_PROGRESS_STATUS

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
})

/** Twenty levels: so many are open, and all of these are passed but some. */
const levels = (open: number, ...left: number[]) =>
  Array.from({ length: 20 }, (_, i) => ({ status: i >= open ? LOCK : left.includes(i + 1) ? UN_PASS : PASS }))

// With 7 open, the first lock is at index 6 + 1 = 7, so index 6 shines: level 7. With none locked
// or left, the index falls back to 20 - 1 = 19.
test.each([
  ['the last that is open', levels(7, 7), 7],
  ['the one that is left, once all are open', levels(20, 20), 20],
  ['the last, if all are passed', levels(20), 20],
])('the level that shines is %s', async (_, progress, level) => {
  const client = await startPages({ difficult_select })
  // Must come before the page opens, which reads the progress then; an array spares it the
  // request.
  vi.spyOn(CGameInfo.instance().pk, 'getWatchGameProgress').mockReturnValue(progress as never)
  const page = await client.open<difficult_select>('difficult_select', E_UI_TYPE.LAYER_2)
  // Gathers all lit cells, so a second one would fail too.
  const shining = page.levelList.array.flatMap((cell, i) =>
    (cell as { lowLight: { visible: boolean } }).lowLight.visible ? i + 1 : [],
  )
  expect(shining).toEqual([level])
})
