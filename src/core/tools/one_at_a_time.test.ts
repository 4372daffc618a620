/*
 * Wraps work whose promise the test settles by hand, so that further calls fall while it runs or
 * after it. One test calls the wrapper directly, the other plays fingers through `taps` and moves
 * the clock.
 */
import { expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { Node } from '../../engine/node'
import { taps } from '../../engine/pointer/taps'
import { oneAtATime } from './one_at_a_time'

test('a tap begins nothing as long as the one before is at it, also if that fails', async () => {
  const begun: string[] = []
  let end: (error?: Error) => void = () => {}
  const button = { gray: false } as Node
  const boil = oneAtATime((egg: string) => {
    begun.push(egg)
    return new Promise<void>((resolve, reject) => {
      end = (error) => (error ? reject(error) : resolve())
    })
  }, button)

  const first = boil('brown')
  await boil('white')
  expect([begun, button.gray]).toEqual([['brown'], true])
  end(new Error('broken'))
  await expect(first).rejects.toThrow('broken')
  expect(button.gray).toBe(false)
  const second = boil('white')
  end()
  await second
  expect(begun).toEqual(['brown', 'white'])
})

test('a finger that came down while the price was asked for doesn’t pay the new one', async () => {
  let paid = 0
  let end = () => {}
  const pay = oneAtATime(() => {
    paid++
    return new Promise<void>((resolve) => (end = resolve))
  })
  const press = () => taps.take({ x: 0, y: 0, at: clock.at(), ground: { onStage: true, visible: true, seenSince: 0 } })
  const release = () => {
    taps.isTold = true
    const paying = pay()
    // The wrapper asks `taps` before its first `await`, so the flag need hold only during the call
    // itself.
    taps.isTold = false
    return paying
  }
  press()
  const first = release()
  clock.advance(2000)
  press()
  clock.advance(50)
  // The second finger came down 50 ms before this end, so its release pays nothing although no
  // work runs any more.
  end()
  await first
  release()
  expect(paid).toBe(1)
  press()
  release()
  expect(paid).toBe(2)
})
