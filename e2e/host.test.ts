/*
 * Checks the bridge between the client, which runs in a frame, and the sandbox page that plays its
 * host. Each test acts on one side and looks at the other: calls made through Velth in the frame
 * show up in window.sandbox of the page, and clicks on the page come back to the client as
 * messages or as a new start. Tests that call Velth wait for the handshake first, because
 * nativeInfo is missing until then.
 */
import type { Frame } from 'playwright-core'
import { expect } from 'vitest'
import type { Velth } from '../src/velth/velth'
import { test } from './flow'

type ClientWindow = Window & { Velth: typeof Velth; heard: Promise<unknown> }

/** Waits for the host's answer to the handshake. */
const bridge = (client: Frame) => client.waitForFunction(() => (window as unknown as ClientWindow).Velth?.nativeInfo)

test('the host of each system answers the client over its own bridge', async ({ open }) => {
  for (const [device, platform, type] of [
    ['phone', 'iOS', 'IOSNative'],
    ['pad', 'Android', 'AndroidNative'],
    ['pc', 'win', 'WebNative'],
  ] as const) {
    const { client, page } = await open({ host: { device, platform, performance: 1 }, disk: { kept: [1] } })
    await bridge(client)
    // What evaluate returns is serialised on its way out of the page, so plain fields are picked
    // here instead of the instance itself.
    const told = await client.evaluate(async () => {
      const { Velth } = window as unknown as ClientWindow
      const { type, nativeInfo } = Velth.nativeInstance!
      await Velth.setLocalData('pages', { open: 2 }, 'app')
      // The same key is asked for in both stores. It was put on the disk alone, so the first read
      // finds [1] and the one in the app's store ends with code 300.
      const kept = [await Velth.getLocalData('kept'), await Velth.getLocalData('kept', 'app')]
      const request = await new Promise((resolve) => Velth.requestDataByPath('not/yet', { a: 1 }, resolve))
      return { type, platform: nativeInfo?.platform, performance: nativeInfo?.performance, kept, request }
    })
    expect(told).toMatchObject({ type, platform, performance: 1, request: { code: 200 } })
    expect(told.kept).toEqual([{ returnCode: 0, value: [1] }, { returnCode: 300 }])
    // Read from the host's side: the value has really crossed the bridge.
    expect(await page.evaluate(() => window.sandbox.app.pages)).toEqual({ open: 2 })
  }
})

test('a host page tells the client what was done there', async ({ open }) => {
  // Else the host's terms would lie over it.
  const { client, page } = await open({ disk: { is_privacy_policy: 1 } })
  await bridge(client)
  const answer = await client.evaluate(() => {
    const { Velth } = window as unknown as ClientWindow
    ;(window as unknown as ClientWindow).heard = new Promise((resolve) => {
      // The listener is set before the page opens, so the message can't be missed. Its promise is
      // parked on window, because returning it would make evaluate wait for a click that comes
      // later.
      Velth.onNativeMsg('login_newUserSuccess', ({ action }) => resolve(action))
    })
    return new Promise((resolve) => Velth.requestOpenView('', 'login_newUser', { id: 7 }, 0, resolve))
  })
  expect(answer).toMatchObject({ returnCode: 0, type: 'native' })
  await page.getByText('All filled in').click()
  expect(await client.evaluate(() => (window as unknown as ClientWindow).heard)).toBe('login_newUserSuccess')
  expect(await page.evaluate(() => window.sandbox.opened)).toContainEqual({ page: 'login_newUser', param: { id: 7 } })
})

test('closing the host app empties only the store of the app', async ({ open }) => {
  const { page } = await open({ disk: { kept: 1 } })
  await page.evaluate(() => Object.assign(window.sandbox.app, { noted: 'pages' }))
  // A new start of the client alone must leave the app's store as it was.
  await page.getByText('Start again').click()
  expect(await page.evaluate(() => window.sandbox.app.noted)).toBe('pages')
  await page.getByText('Close app').click()
  // Written after the closing, so the check after the reload covers both the old entry and one
  // made since.
  await page.evaluate(() => Object.assign(window.sandbox.disk, { more: 2 }))
  expect(await page.evaluate(() => window.sandbox.app.noted)).toBeUndefined()
  await page.reload()
  expect(await page.evaluate(() => window.sandbox.disk)).toMatchObject({ kept: 1, more: 2 })
})
