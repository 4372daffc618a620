import { expect, test } from 'vitest'
import type { Node } from '../../engine/node'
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
