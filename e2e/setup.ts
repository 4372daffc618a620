import { build, preview } from 'vite'
import type { TestProject } from 'vitest/node'
import { chromiumPath } from '../scripts/chromium.mjs'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the sandbox is served. */
    address: string
    /** The Chromium of this machine. */
    chromium: string
  }
}

/** Serves all flows from one build: it loads far quicker than single files, and it is what children get. */
export default async function setup(project: TestProject) {
  const quiet = { mode: 'test', logLevel: 'warn' } as const
  const outDir = '.cache/served'
  await build({ ...quiet, build: { outDir, rolldownOptions: { input: ['index.html', 'look.html'] } } })
  const server = await preview({ ...quiet, build: { outDir }, preview: { port: 0 } })
  project.provide('address', server.resolvedUrls!.local[0])
  project.provide('chromium', chromiumPath()!)
  return () => server.close()
}
