/*
 * Checks that a request cut off after `pagehide` stays unsettled until `pageshow`, and then
 * rejects with the error that cut it off.
 */
import { expect, test, vi } from 'vitest'
import { settle } from '../terrok/testing/start'
import { sendHttp } from './http_client'

test('what breaks off because the page goes has not failed, unless the page comes back', async () => {
  let breakOff = (_: Error) => {}
  vi.spyOn(globalThis, 'fetch').mockReturnValue(new Promise((_, reject) => (breakOff = reject)))
  const heard: string[] = []
  sendHttp('/order', 'post', {}, {}, 'json').catch(({ message }) => heard.push(message))
  // Has to come before the break, since `sendHttp` looks at the flag when the request fails.
  dispatchEvent(new Event('pagehide'))
  breakOff(new Error('cut'))
  await settle()
  expect(heard).toEqual([])
  dispatchEvent(new Event('pageshow'))
  await settle()
  expect(heard).toEqual(['cut'])
})
