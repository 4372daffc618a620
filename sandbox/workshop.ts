import { join } from 'node:path'
import { createServer, isRunnableDevEnvironment, type ViteDevServer } from 'vite'

/**
 * Runs the sandbox's own code in the server, and runs it anew after an edit. It has a Vite of its own, because the test
 * runner changes all code that goes through the one that serves the client.
 */
export class Workshop {
  /** Nobody needs an answer any more. */
  closed = false
  private server?: Promise<ViteDevServer>
  private readonly loads = new Map<string, Promise<unknown>>()

  /** What a file exports; its path begins at the project's folder. */
  async load<Exports>(file: string): Promise<Exports> {
    this.server ??= createServer({
      configFile: false,
      appType: 'custom',
      logLevel: 'error',
      optimizeDeps: { noDiscovery: true },
      server: { middlewareMode: true, ws: false, watch: { ignored: ['**/.cache/**', '**/dist/**'] } },
    })
    const { config, environments } = await this.server
    if (!isRunnableDevEnvironment(environments.ssr)) throw new Error('This Vite can’t run code')
    const load = environments.ssr.runner.import<Exports>(join(config.root, file))
    this.loads.set(file, load)
    return load
  }

  async close() {
    this.closed = true
    // What is half read would complain, file by file, below the results of a test that has passed.
    await Promise.allSettled(this.loads.values())
    await (await this.server)?.close()
  }
}
