import { type Browser, chromium, type Frame, type Page, type Request } from 'playwright-core'
import { afterAll, test as base, beforeAll, expect, inject } from 'vitest'
import type { Settings } from '../sandbox/host/device'
import type { Asked, Script } from '../sandbox/service/world'
import type { Clock } from '../src/clock/clock'
import type { Node } from '../src/engine/node'
import type { Found } from '../src/start/inspect'

/** How a flow begins. */
interface Start {
  /** The shell page, if not said; `/?page=…` opens one page of the client alone. */
  at?: string
  /** The sandbox's, if not said. */
  address?: string
  /** The size of the window. The shell page needs room for its panel beside the device. */
  width?: number
  height?: number
  /** The device and what its host says about itself. */
  host?: Partial<Settings>
  /** What the host's disk holds: `{ cookie_info: cookieOf(child) }` has a child signed in. */
  disk?: Record<string, unknown>
  /** What the service answers out of turn. There is no activity on that day, which would pop up over the home. */
  replies?: Reply[]
}

type Reply = Omit<Script, 'times'> & { times?: number }

type ClientWindow = Window & {
  client?: { clock: Clock; stage: Node; find(path: string): Found | undefined; isFree(path: string): boolean }
}

/** Whoever looks at each frame has the browser draw sixty a second, also of a page that stands still. */
const OFTEN = { polling: 50 }

/** One child at one device. Each has a browser profile and a service of its own, so flows can run side by side. */
export class Flow {
  /** Errors that the page threw; one is enough to fail the test. */
  readonly errors: string[] = []
  /** Files and answers that are on their way to the client. */
  private readonly out = new Set<Request>()

  constructor(readonly page: Page) {
    page.on('request', (request) => isAwaited(request) && this.out.add(request))
    page.on('requestfinished', (request) => this.out.delete(request))
    page.on('requestfailed', (request) => this.out.delete(request))
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message))
    // Code that the server can't make sense of never runs, and files that no build has never come: neither throws.
    page.on('response', (response) => {
      if ([404, 500].includes(response.status()) && !response.url().includes('/service/'))
        this.errors.push(`${response.status()}: ${response.url()}`)
    })
  }

  /** The window of the client, inside the shell page or by itself. */
  get client(): Frame {
    return (
      this.page.frames().find((frame) => /^[^?]*\/(client|app\/index)\.html/.test(frame.url())) ?? this.page.mainFrame()
    )
  }

  /** Waits until a node is on the stage, and tells where: `home_enter/box_head/lab_name`. */
  async see(node: string) {
    const look = (path: string) => {
      const at = (window as ClientWindow).client?.find(path)
      return at && { x: at.x, y: at.y, width: at.width, height: at.height }
    }
    const found = await this.client.waitForFunction(look, node, OFTEN).catch(() => {
      throw new Error([`${node} did not come onto the stage`, ...this.errors].join('\n'))
    })
    return (await found.jsonValue())!
  }

  /** Waits until a node has left the stage. */
  async gone(node: string) {
    await this.client.waitForFunction((path) => !(window as ClientWindow).client?.find(path), node, OFTEN)
  }

  /** Taps the middle of a node, as a finger would, once nothing that opens or closes lies over it any more. */
  async tap(node: string) {
    await this.see(node)
    if (!(await this.comes('isFree', node, 30_000))) throw new Error(`${node} lies beneath something, or is deaf`)
    await this.press(node)
  }

  /** Taps until another node stands: a button that glides, or a list that is filled anew, may miss a tap. */
  async tapFor(node: string, next: string) {
    await this.see(node)
    for (let tries = 0; tries < 8; tries++) {
      // Else the last tap was heard, and what it opens takes its time, or a note lies there for a while.
      if (await this.isFree(node)) await this.press(node)
      if (await this.comes('find', next, 4000)) return
    }
    await this.see(next)
  }

  /** Whether a tap on a node reaches it, now or in a moment. */
  isFree(node: string): Promise<boolean> {
    return this.comes('isFree', node, 5000)
  }

  /** Draws a node sideways with a finger, by so many pixels. The finger rests before it leaves, so nothing glides on. */
  async swipe(node: string, by: number) {
    const { mouse } = this.page
    const { x, y } = await this.place(node)
    await mouse.move(x, y)
    await mouse.down()
    await mouse.move(x + by, y, { steps: 5 })
    await this.page.waitForTimeout(500)
    await mouse.up()
  }

  private async press(node: string) {
    const { x, y } = await this.place(node)
    await this.page.mouse.click(x, y)
  }

  /** Where a node's middle is in the browser's window. */
  private async place(node: string) {
    const { x, y } = await this.see(node)
    const frame = this.client === this.page.mainFrame() ? undefined : await this.client.frameElement()
    const box = await frame?.boundingBox()
    const zoom = box ? box.width / (await this.client.evaluate(() => innerWidth)) : 1
    return { x: (box?.x ?? 0) + x * zoom, y: (box?.y ?? 0) + y * zoom }
  }

  /** Whether the client says so of a node before the time is over. */
  private comes(what: 'find' | 'isFree', node: string, timeout: number): Promise<boolean> {
    const ask = ([what, path]: readonly ['find' | 'isFree', string]) => !!(window as ClientWindow).client?.[what](path)
    return this.client.waitForFunction(ask, [what, node] as const, { timeout, ...OFTEN }).then(
      () => true,
      () => false,
    )
  }

  /**
   * Lets the client's time pass at once, when nothing is on its way any more: it would run out for what a slow machine is
   * still drawing. Nothing is shown meanwhile: that would take longer than all the rest.
   */
  async step(ms: number) {
    await this.arrived()
    await this.client.evaluate((ms) => {
      const { clock, stage } = (window as ClientWindow).client!
      stage.view.renderable = false
      clock.advance(ms)
      stage.view.renderable = true
    }, ms)
  }

  /** Waits for the answers to what the client is about to ask. */
  async answered() {
    await this.page.waitForTimeout(200)
    await this.arrived()
  }

  private async arrived() {
    await expect.poll(() => [...this.out].map((request) => request.url())).toEqual([])
  }

  /** What the client asked its servers for so far. */
  async requests(): Promise<Asked[]> {
    return (await this.page.request.get('/sandbox/requests')).json()
  }

  /** Orders the service's next answers to a path. */
  async reply(script: Reply) {
    await this.page.request.post('/sandbox/reply', { data: script })
  }
}

/** Music comes in parts, as it is played, and the shell page asks for itself all the time. */
const isAwaited = (request: Request) => request.resourceType() !== 'media' && !request.url().includes('/sandbox/')

/** Ten frames a second do for a test; time passes all the same. Software draws so slowly that more starve the rest. */
function drawSeldom() {
  window.requestAnimationFrame = (draw) => window.setTimeout(() => draw(performance.now()), 100)
  window.cancelAnimationFrame = (frame) => window.clearTimeout(frame)
}

const NO_ACTIVITY = { path: 'route_student/activity/current_activity', reply: { code: 200, data: {} }, times: 99 }

let worlds = 0

// All pages of a browser are drawn by one process: files that run side by side are quick only with one each.
let browser: Browser
beforeAll(async () => {
  browser = await chromium.launch({ executablePath: inject('chromium') })
})
afterAll(() => browser.close())

/** A test of a whole flow: `test('…', async ({ open }) => { const child = await open() … })`. */
export const test = base.extend<{ open(start?: Start): Promise<Flow> }>({
  open: async ({ task }, use) => {
    const flows: Flow[] = []
    await use(async (start = {}) => {
      const { at = '/', address = inject('address'), width = 1728, height = 880 } = start
      const { host = {}, disk = {}, replies = [] } = start
      const context = await browser.newContext({
        baseURL: address,
        viewport: { width, height },
        // Drawn in software, on most machines: a sharp stage would take several cores.
        deviceScaleFactor: 0.25,
        storageState: {
          cookies: [{ ...cookie, name: 'sandbox', value: `${process.pid}-${++worlds}`, domain: 'localhost' }],
          origins: [
            { origin: new URL(address).origin, localStorage: stored({ sandbox_settings: host, sandbox_disk: disk }) },
          ],
        },
      })
      await context.addInitScript(drawSeldom)
      context.setDefaultTimeout(30_000)
      const flow = new Flow(await context.newPage())
      flows.push(flow)
      for (const reply of [...replies, NO_ACTIVITY]) await flow.reply(reply)
      await flow.page.goto(at)
      return flow
    })
    if (task.result?.state === 'fail')
      for (const { page } of flows)
        await page.screenshot({ path: `.cache/flows/${task.name.replace(/\W+/g, ' ')}.png` })
    for (const { page } of flows) await page.context().close()
    expect(flows.flatMap(({ errors }) => errors)).toEqual([])
  },
})

const cookie = { path: '/', expires: -1, httpOnly: false, secure: false, sameSite: 'Lax' as const }

const stored = (values: Record<string, object>) =>
  Object.entries(values).map(([name, value]) => ({ name, value: JSON.stringify(value) }))
