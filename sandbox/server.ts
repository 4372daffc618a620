import { existsSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { isRunnableDevEnvironment, type Plugin, type ViteDevServer } from 'vite'
import type { Worlds } from './service/world.ts'

/**
 * Serves all that the client meets from the client's own address: its service, its art and the shell page.
 * The code that answers is loaded anew after an edit, so nobody has to start the server again.
 */
export function sandbox(): Plugin {
  return {
    name: 'sandbox',
    configureServer(server) {
      const worlds: Worlds = new Map()
      server.middlewares.use((request, response, next) => {
        answer(server, worlds, request, response).then((answered) => answered || next(), next)
      })
    },
    // On phones and pads the host leaves its classes in the client's page before any script runs; so does the shell.
    transformIndexHtml: (_, { path, server }) =>
      server && path === '/client.html'
        ? [{ tag: 'script', children: 'parent.lendHostClasses?.(window)', injectTo: 'head-prepend' }]
        : [],
  }
}

/** Answers a request and says so, or leaves it to the dev server. */
async function answer(server: ViteDevServer, worlds: Worlds, request: IncomingMessage, response: ServerResponse) {
  const url = new URL(request.url ?? '/', 'http://localhost')
  if (isService(url.pathname)) {
    const { serve } = await load<typeof import('./service/service.ts')>(server, 'sandbox/service/service.ts')
    await serve(request, response, worlds, server.config.mode === 'test' ? undefined : '.cache/service.json')
    return true
  }
  if (url.pathname === '/' && url.searchParams.has('page')) request.url = `/look.html${url.search}`
  if (request.method !== 'GET') return false
  if (url.pathname === '/sandbox/art') return send(response, await artSheet(server, url.searchParams.get('filter')))
  return isArt(url) && send(response, await artFile(server, decodeURIComponent(url.pathname.slice(1))))
}

const isService = (path: string) => /^\/(service\/|sandbox\/(requests|reply|reset)$)/.test(path)

/** The client's files are all that has an ending and is neither code nor imported by code. */
const isArt = ({ pathname, searchParams }: URL) =>
  /\.(png|jpe?g|webp|svg|mp3|wav|ogg|ttf|otf|woff2?|atlas|sk|json)$/.test(pathname) &&
  !/^\/(@|src\/|sandbox\/|node_modules\/)/.test(pathname) &&
  !searchParams.has('import')

interface Served {
  type: string
  body: string | Uint8Array
}

async function artFile(server: ViteDevServer, path: string) {
  const art = await loadIfThere<{ artFile(path: string): Promise<Served | undefined> }>(server, 'sandbox/art/index.ts')
  return art?.artFile(path)
}

async function artSheet(server: ViteDevServer, filter: string | null) {
  type Sheet = { artSheet(filter?: string): Promise<string> }
  const sheet = await loadIfThere<Sheet>(server, 'sandbox/art/sheet.ts')
  return sheet && { type: 'text/html; charset=utf-8', body: await sheet.artSheet(filter ?? undefined) }
}

function send(response: ServerResponse, file: Served | undefined) {
  if (!file) return false
  response.setHeader('content-type', file.type)
  response.setHeader('cache-control', 'no-cache')
  response.end(file.body)
  return true
}

function load<T>(server: ViteDevServer, file: string): Promise<T> {
  const { ssr } = server.environments
  if (!isRunnableDevEnvironment(ssr)) throw new Error('The dev server can run no code of its own')
  return ssr.runner.import(join(server.config.root, file))
}

async function loadIfThere<T>(server: ViteDevServer, file: string) {
  if (existsSync(join(server.config.root, file))) return load<T>(server, file)
}
