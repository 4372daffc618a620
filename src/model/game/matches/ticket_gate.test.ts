/*
 * Drives a gate whose match ends only when the test calls `answer`.
 */
import { expect, test, vi } from 'vitest'
import { CGameInfo } from '../CGameInfo'
import { TicketGate } from './TicketGate'

test('while one match is being paid for, no second one is', async () => {
  vi.spyOn(CGameInfo.instance(), 'checkRes').mockReturnValue(true)
  let answer = () => {}
  const played = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)))
  class Gate extends TicketGate {
    tap = () => this.enter()
    /**
     * The rejection counts as no match to resume, so a tap goes on to `play`.
     */
    protected override record = () => Promise.reject()
    protected override play = played
  }
  const gate = new Gate(() => {})
  const first = gate.tap()
  await vi.waitFor(() => expect(played).toHaveBeenCalledOnce(), 10_000)
  await Promise.all([gate.tap(), gate.buyAfterOpen()])
  expect(played).toHaveBeenCalledOnce()
  answer()
  // `isOn` is cleared only after `play` settles; a tap before that would be ignored.
  await first
  gate.tap()
  await vi.waitFor(() => expect(played).toHaveBeenCalledTimes(2), 10_000)
})
