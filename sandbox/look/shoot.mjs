/**
 * Takes pictures of one page on all screens, while the client runs in its sandbox:
 *
 *     node sandbox/look/shoot.mjs 'play/egg_timer&child=1&params={"seconds":3}'
 *
 * They are in `.cache/look/`. `PORT` is that of the sandbox.
 */
import { chromium } from 'playwright-core'
import { chromiumPath } from '../../scripts/chromium.mjs'

const SCREENS = {
  phone: [844, 390, 'stage=small&rows=887'],
  tablet: [1280, 800, 'stage=small&rows=1200'],
  pad: [1024, 768, 'stage=pad'],
  pc: [1280, 667, 'stage=wide'],
}

const [of = 'sheet'] = process.argv.slice(2)
const browser = await chromium.launch({ executablePath: chromiumPath() })
try {
  for (const [screen, [width, height, query]] of Object.entries(SCREENS)) {
    const page = await browser.newPage({ viewport: { width, height } })
    page.on('pageerror', (error) => console.error(`${screen}: ${error.stack}`))
    await page.goto(`http://localhost:${process.env.PORT || 5173}/?${query}&page=${of}`, { waitUntil: 'networkidle' })
    // What springs open has its size by then.
    await page.waitForTimeout(1500)
    const path = `.cache/look/${of.replace(/&.*/, '').replace(/\W/g, '_')}.${screen}.png`
    await page.screenshot({ path })
    console.log(path)
    await page.close()
  }
} finally {
  await browser.close()
}
