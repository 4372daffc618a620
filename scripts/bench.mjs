import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { chromiumPath } from './chromium.mjs'
import { installChromium, installPackages } from './install.mjs'

installPackages()
installChromium()
const { build, preview, runnerImport } = await import('vite')
const { chromium } = await import('playwright-core')

console.log('Building …')
const quiet = { logLevel: 'warn', mode: 'test' }
const outDir = '.cache/bench'
const pages = ['bench/index.html', 'index.html', 'bench/client.ts']
const bench = await build({ ...quiet, build: { outDir, rolldownOptions: { input: pages } } })
const client = await build({ ...quiet, build: { outDir: '.cache/client', rolldownOptions: { input: 'client.html' } } })

console.log('Measuring …\n')
const server = await preview({ ...quiet, build: { outDir }, preview: { port: 0 } })
const address = server.resolvedUrls.local[0]
const browser = await chromium.launch({ executablePath: chromiumPath() })
const rows = [
  {
    what: 'Script before the login page shows, gzip',
    value: download('background_image', 'new_login'),
    aim: 250,
    unit: 'KB',
  },
  {
    what: 'All bytes before the login page',
    value: await bytesBefore('login_view/txtNumber', {}),
    aim: 2,
    unit: 'MB',
  },
  {
    what: 'All bytes before the home’s first card',
    value: await bytesBefore('page_class/panel_list/0', await childAtHome()),
    aim: 2,
    unit: 'MB',
  },
  ...(await engine()),
  ...(await home()),
]
await browser.close()
await server.close()

for (const { what, value, aim, unit } of rows) {
  const [is, most] = [value, aim].map((v) => `${Number.isInteger(v) ? v : v.toFixed(2)} ${unit}`.trim())
  console.log(`${value <= aim ? '✓' : '✗'} ${what.padEnd(62)} ${is.padStart(10)}   aim: ${most} at most`)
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

/** The engine against the renderer alone. */
async function engine() {
  const page = await browser.newPage({ viewport: { width: 1280, height: 720 } })
  await page.goto(`${address}bench/`)
  return rowsOf(page)
}

/** The client with a child who is signed in. */
async function home() {
  const page = await tablet(await childAtHome())
  await page.goto(address)
  const frame = await (await page.waitForSelector('iframe')).contentFrame()
  await frame.waitForFunction('window.client', undefined, { timeout: 60_000 })
  const script = bench.output.find((file) => file.facadeModuleId?.endsWith('/bench/client.ts'))
  await frame.addScriptTag({ url: `/${script.fileName}`, type: 'module' })
  return rowsOf(frame)
}

/** MB that come over the line until a node can be tapped: scripts, fonts, pictures, sounds and answers, as they are packed. */
async function bytesBefore(node, disk) {
  const page = await tablet(disk)
  // Scripts are brought first and then run from what the browser has kept: that is a request, but brings no bytes.
  const asked = new Map()
  page.on('request', (request) => {
    if (request.frame() !== page.mainFrame() && !asked.has(request.url())) asked.set(request.url(), request)
  })
  await page.goto(address)
  const frame = await (await page.waitForSelector('iframe')).contentFrame()
  await frame.waitForFunction((path) => window.client?.isFree(path), node, { timeout: 300_000 })
  const requests = [...asked.values()]
  const answers = await Promise.all(requests.map((request) => request.response()))
  const sizes = await Promise.all(requests.filter((_, i) => answers[i]?.ok()).map((request) => request.sizes()))
  await page.context().close()
  return sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0) / 1e6
}

async function childAtHome() {
  const { cookieOf, newFamily } = (await runnerImport('./sandbox/service/family.ts')).module
  return { cookie_info: cookieOf(newFamily().children[0]) }
}

/** A sharp tablet with the shell, which shows the client, and with what the host's disk holds. */
async function tablet(disk) {
  const localStorage = [{ name: 'sandbox_disk', value: JSON.stringify(disk) }]
  const context = await browser.newContext({
    viewport: { width: 1440, height: 820 },
    deviceScaleFactor: 2,
    storageState: { cookies: [], origins: [{ origin: new URL(address).origin, localStorage }] },
  })
  return context.newPage()
}

/** What a page of the bench found out. */
async function rowsOf(page) {
  await page.waitForFunction('window.rows || window.broken', undefined, { timeout: 600_000 })
  const broken = await page.evaluate('window.broken')
  if (broken) throw new Error(broken)
  return page.evaluate('window.rows')
}
