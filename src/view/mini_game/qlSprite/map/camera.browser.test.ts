/*
 * Opens the pet's home on a wide, low stage and scrolls its panel to both limits: at the maximum
 * the world's right edge must reach the stage's right side, and at the minimum its left edge must
 * not lie inside the stage.
 */
import { beforeAll, expect, test } from 'vitest'
import { stage } from '../../../../engine/stage'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { WORLD } from '../../../../ui/mini_game/qlSprite/map_places'
import { startPages } from '../../../testing'
import { mainSprite } from '../mainSprite'
import { Park, pass } from '../testing'

beforeAll(() => stage.open({ width: 1920, height: 887 }))

test("the pet's world fills a phone up to both of its ends", async () => {
  new Park()
  const client = await startPages({ mainSprite })
  const { panel, boxBg } = await client.open<mainSprite>('mainSprite', E_UI_TYPE.LAYER_1, [])
  await pass(1000)
  panel.scroll.value = panel.scroll.max
  expect(boxBg.toStage(WORLD.width, 0).x).toBeGreaterThanOrEqual(stage.width)
  panel.scroll.value = panel.scroll.min
  expect(boxBg.toStage(0, 0).x).toBeLessThanOrEqual(0)
})
