import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { chromiumPath } from './chromium.mjs'
import { installChromium, installPackages } from './install.mjs'

installPackages()
installChromium()
const { build, preview } = await import('vite')
const { chromium } = await import('playwright-core')

console.log('Building …')
const quiet = { logLevel: 'warn', mode: 'test' }
const outDir = '.cache/bench'
await build({ ...quiet, build: { outDir, rolldownOptions: { input: 'bench/index.html' } } })
const client = await build({ ...quiet, build: { outDir: '.cache/client', rolldownOptions: { input: 'client.html' } } })

console.log('Measuring …\n')
const server = await preview({ ...quiet, build: { outDir }, preview: { port: 0 } })
const browser = await chromium.launch({ executablePath: chromiumPath() })
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } })
await page.goto(`${server.resolvedUrls.local[0]}bench/`)
await page.waitForFunction('window.rows || window.broken', undefined, { timeout: 120_000 })
const broken = await page.evaluate('window.broken')
const rows = broken ? [] : await page.evaluate('window.rows')
await browser.close()
await server.close()
if (broken) throw new Error(broken)

rows.unshift({
  what: 'Script before the login page shows, gzip',
  value: download('background_image', 'new_login'),
  aim: 350,
  unit: 'KB',
})
for (const { what, value, aim, unit } of rows) {
  const [is, most] = [value, aim].map((v) => `${Number.isInteger(v) ? v : v.toFixed(2)} ${unit}`.trim())
  console.log(`${value <= aim ? '✓' : '✗'} ${what.padEnd(58)} ${is.padStart(10)}   aim: ${most} at most`)
}
process.exit(rows.every(({ value, aim }) => value <= aim) ? 0 : 1)

/** KB of the scripts that the start needs, together with those of some folders of pages. */
function download(...folders) {
  const chunks = new Map(client.output.filter((file) => file.type === 'chunk').map((chunk) => [chunk.fileName, chunk]))
  const needed = new Set()
  const need = (name) => {
    if (needed.has(name) || !chunks.has(name)) return
    needed.add(name)
    chunks.get(name).imports.forEach(need)
  }
  const pages = folders.map((folder) => `virtual:pages/${folder}`)
  for (const { fileName, isEntry, facadeModuleId } of chunks.values())
    if (isEntry || pages.some((id) => facadeModuleId?.endsWith(id))) need(fileName)
  let bytes = 0
  for (const name of needed) bytes += gzipSync(readFileSync(`.cache/client/${name}`)).length
  return Math.round(bytes / 102.4) / 10
}
