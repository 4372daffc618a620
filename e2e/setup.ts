import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import type { TestProject } from 'vitest/node'
import { chromiumPath } from '../scripts/chromium.mjs'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the sandbox is served. */
    address: string
    /** Where the one Chromium of all flows listens. */
    browser: string
  }
}

/** Starts one server and one browser for all flows. */
export default async function setup(project: TestProject) {
  const server = await createServer({ mode: 'test', logLevel: 'warn', server: { port: 0, hmr: false } })
  await server.listen()
  const browser = await chromium.launchServer({ executablePath: chromiumPath() })
  project.provide('address', server.resolvedUrls!.local[0])
  project.provide('browser', browser.wsEndpoint())
  return async () => {
    await browser.close()
    await server.close()
  }
}
