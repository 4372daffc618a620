/*
 * Checks that a node scaled to 0.7 ends at 0.7 after it has pulsed on a sped-up clock.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../../../clock/clock'
import { Node } from '../../../../engine/node'
import { stage } from '../../../../engine/stage'
import { Pulse } from './Pulse'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test('what pulses keeps its size, also on a device that draws once a second', () => {
  const sign = stage.addChild(new Node())
  sign.scale(0.7)
  const pulse = new Pulse(sign, 0.9)
  pulse.run(true)
  clock.speed = 27
  clock.advance(1000)
  clock.speed = 1
  pulse.run(false)
  // Stopping only prevents new beats; one under way still needs up to 1000 ms to finish.
  clock.advance(2000)
  expect(sign.scaleX).toBeCloseTo(0.7)
})
