/*
 * Feeds `readSettings` a made-up document and checks what reaches `settings` and `servers`. The
 * calls build on one another, as both objects keep what earlier calls set.
 */
import { expect, test } from 'vitest'
import { E_ENVIRONMENT_TYPE, servers } from '../common/servers'
import { settings } from '../common/settings'
import { readSettings } from './settings'

test("a page's settings take the place of those in the code, one by one", () => {
  const page = (textContent?: string) => ({ getElementById: () => textContent && { textContent } }) as never
  readSettings(page())
  expect(servers.main).toBe('/service/main')
  const live = { park: ['https://park'], gateway: 'https://gateway', mall: 'https://mall' }
  readSettings(page(JSON.stringify({ puzzleKey: '0123456789', servers: { environments: { 4: live } } })))
  expect([settings.puzzleKey, settings.padReview, servers.main]).toEqual(['0123456789', false, '/service/main'])
  expect(servers.environments[E_ENVIRONMENT_TYPE.PRODUCTION]).toEqual(live)
  expect(servers.environments[E_ENVIRONMENT_TYPE.UAT].park).toEqual(['/service/park'])
  // Environment 0 is `UAT`. Only its `mall` is given, so its `gateway` stays '/service/gateway'.
  readSettings(page('{ "servers": { "environments": { "0": { "mall": "https://shop" } } } }'))
  expect(servers.environments[E_ENVIRONMENT_TYPE.UAT]).toMatchObject({
    gateway: '/service/gateway',
    mall: 'https://shop',
  })
  // The comma before the closing brace makes this invalid JSON: the new key isn't taken over and
  // the earlier one stays.
  readSettings(page('{ "puzzleKey": "9876543210", }'))
  expect(settings.puzzleKey).toBe('0123456789')
})
