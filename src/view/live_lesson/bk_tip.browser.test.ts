/*
 * Taps the tab of the `bk_tip` drawer twice in a real layout and checks where the drawer comes to
 * rest.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { openAs } from '../../core/layout/page'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { startPages } from '../testing'
import { bk_tip } from './bk_tip'

beforeAll(() => stage.open({ width: 2048, height: 1536 }))

test('the drawer beside the terms opens and closes by its tab, also where that lies over the board', async () => {
  const client = await startPages({ bk_tip })
  const page = await openAs('pad', () => client.open<bk_tip>('bk_tip', E_UI_TYPE.TIPS))
  const shut = page.boxEwm.right
  const tap = () => {
    clock.advance(1100)
    // The half of the tab that the board would cover.
    finger.tap(page.sm.toStage(20, page.sm.height / 2))
    // Longer than the 300 ms of the slide, so the drawer has arrived and the tab takes taps again.
    clock.advance(400)
    return page.boxEwm.right
  }
  // The taps run in this order: the first opens to 0, the second returns to the place from the
  // layout.
  expect([tap(), tap()]).toEqual([0, shut])
})
