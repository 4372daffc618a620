/*
 * Checks, on a fake host and a clock moved by hand, that the tap which leads to a page of the host
 * holds back those after it.
 */
import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { taps } from '../engine/pointer/taps'
import { settle, start } from '../terrok/testing/start'
import { openHostPage } from './host_page'

test('until a page of the host covers the client, no tap counts; who drums on doesn’t open it again', async () => {
  const { host } = await start()
  host.views.feedback = { returnCode: 0, type: 'native' }
  const ground = { onStage: true, visible: true, seenSince: -5000 }
  const tap = (x: number) => taps.take({ x, y: 0, at: clock.time, ground })
  taps.isTold = tap(0)
  const opened = openHostPage('feedback', {})
  taps.isTold = false
  expect(await opened).toBe(true)
  const heard: string[] = []
  for (let i = 0; i < 4; i++) {
    clock.advance(300)
    await settle()
    if (tap(0)) heard.push('the same button')
    else if (taps.counts({ x: 200, y: 0, at: clock.time, ground })) heard.push(`another at ${300 * (i + 1)}`)
  }
  // The taps come at 300, 600, 900 and 1200 ms. Another place counts only at the last, the same
  // button at none.
  expect(heard).toEqual(['another at 1200'])
  clock.advance(1000)
  expect(tap(0)).toBe(true)
})
