/*
 * Opens the client on a phone, a pad and a pc in turn, and expects a canvas and the device's width
 * inside the frame.
 */
import { expect } from 'vitest'
import { test } from './flow'

test('the shell shows the client on each device, in a window of its size', async ({ open }) => {
  for (const [device, width] of [
    ['phone', 844],
    ['pad', 1024],
    ['pc', 1280],
  ] as const) {
    const { client, page } = await open({ host: { device } })
    await page.frameLocator('iframe').locator('canvas').waitFor()
    expect(await client.evaluate(() => innerWidth)).toBe(width)
  }
})
