/*
 * Loads the real font files in a browser and tells by the measured width of a text whether its
 * font has come. The second test makes `fetch` fail and moves the clock until `loadFonts` asks
 * again.
 */
import { expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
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
  // Both letters have codes that begin with 9 (U+9955 and U+992E), so they share `rare9.woff2` and
  // one request brings them.
  expect(asked()).toBe(1)
})

test('a font that got lost on its way is asked for again', async () => {
  const way = vi.spyOn(window, 'fetch').mockRejectedValue(new Error('no network'))
  const told: string[] = []
  loadFonts(
    (path) => `/${path}`,
    (path, isHere) => told.push(`${path} ${isHere}`),
  )
  const hears = (words: string) =>
    expect
      .poll(() => {
        clock.advance(1000)
        return told
      })
      .toContain(words)
  await hears('fonts/Fredoka.woff2 false')
  way.mockRestore()
  await hears('fonts/Fredoka.woff2 true')
})
