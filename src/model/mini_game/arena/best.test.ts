/*
 * Checks that `noteBest` writes to the right record when another child signs in during a slow
 * read.
 */
import { expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { settle, start } from '../../../terrok/testing/start'
import { noteBest } from './best'

test('a slow device loses no best score, and mixes up no children', async () => {
  const { host } = await start()
  const boards = { maxLevel: 3, currentScore: 5 }
  host.disk.set('pkGame_progress_7', { cal: { maxLevel: 1, currentScore: 2 }, soduku: boards })
  host.holds.add('getLocalData')
  CPlayerInfo.instance().setUserId(7)
  // The key for child 7 is fixed here, before the first wait.
  const noting = noteBest(2, 9)
  clock.advance(4500)
  await settle()
  CPlayerInfo.instance().setUserId(8)
  host.answerHeld()
  await noting
  // Level 2 beats the stored 1; `soduku` stays untouched.
  expect([...host.disk]).toEqual([['pkGame_progress_7', { cal: { maxLevel: 2, currentScore: 9 }, soduku: boards }]])
})
