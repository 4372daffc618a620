import { expect, test } from 'vitest'
import { measureText } from '../engine/text/measure'
import { loadFonts, nameFonts } from './fonts'

test('all fonts have all letters, but those that hardly any page shows only come when a text has one', async () => {
  const width = (text: string) => measureText(text, { font: 'HuaKangw9', fontSize: 100 })
  const asked = () => performance.getEntriesByType('resource').filter(({ name }) => name.includes('/fonts/rare')).length
  nameFonts()
  await loadFonts((path) => `/${path}`)
  expect([width('学习'), asked()]).toEqual([expect.closeTo(184), 0])
  expect(width('饕餮')).not.toBeCloseTo(184, 0)
  await expect.poll(() => width('饕餮')).toBeCloseTo(184)
  expect(asked()).toBe(1)
})
