import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Connect, Plugin } from 'vite'
import type { Worlds } from './service/world.ts'
import { Workshop } from './workshop.ts'

type Art = typeof import('./art/index.ts')
type Sheet = typeof import('./art/sheet.ts')
type Service = typeof import('./service/service.ts')

/**
 * Serves all that the client meets from the client's own address: its service, its art and the shell page.
 * A build gets the art as files.
 */
export function sandbox(): Plugin {
  const worlds: Worlds = new Map()
  const workshop = new Workshop()
  let testing = false
  let draws = false

  /** Answers a request and says so, or leaves it to the dev server. */
  async function answer(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const { pathname, searchParams, search } = new URL(request.url ?? '/', 'http://localhost')
    if (/^\/(service\/|sandbox\/(requests|reply|reset|off|later)$)/.test(pathname)) {
      const { serve } = await workshop.load<Service>('sandbox/service/service.ts')
      await serve(request, response, worlds, testing ? undefined : '.cache/service.json')
      return true
    }
    if (pathname === '/' && searchParams.has('page')) request.url = `/look.html${search}`
    if (request.method !== 'GET') return false
    if (pathname === '/sandbox/art') {
      const { artSheet } = await workshop.load<Sheet>('sandbox/art/sheet.ts')
      return send(
        request,
        response,
        'text/html; charset=utf-8',
        await artSheet(searchParams.get('filter') ?? undefined),
      )
    }
    if (!isArt(pathname) || searchParams.has('import')) return false
    const { artFile, isMade } = await workshop.load<Art>('sandbox/art/index.ts')
    const path = decodeURIComponent(pathname.slice(1))
    const file = isMade(path) ? await artFile(path) : undefined
    return !!file && send(request, response, file.type, file.body)
  }

  const answerAt = ({ middlewares }: { middlewares: Connect.Server }) => {
    middlewares.use((request, response, next) => {
      // Whoever left in the middle of a question needs no answer, and no page needs to hear of it. A test's end is
      // such a moment for everybody.
      const fail = (error: unknown) => (request.destroyed || workshop.closed ? response.destroy() : next(error))
      answer(request, response).then((answered) => answered || next(), fail)
    })
  }

  return {
    name: 'sandbox',
    configResolved({ mode }) {
      testing = mode === 'test'
      draws = mode === 'production'
    },
    configureServer: answerAt,
    configurePreviewServer(server) {
      answerAt(server)
      server.httpServer.on('close', () => workshop.close())
    },
    // On phones and pads the host leaves its classes in the client's page before any script runs; so does the shell.
    transformIndexHtml: (_, { path, server }) =>
      (server || testing) && path === '/client.html'
        ? [{ tag: 'script', children: 'parent.lendHostClasses?.(window)', injectTo: 'head-prepend' }]
        : [],
    async generateBundle() {
      const texts = await Promise.all(LICENSES.map((path) => readFile(path, 'utf8')))
      this.emitFile({ type: 'asset', fileName: 'art_licenses.txt', source: texts.join('\n\n') })
      // Tests get what they ask for from the sandbox: drawing all of the art takes far longer than building the code.
      if (!draws) return
      const { artFile, artPaths } = await workshop.load<Art>('sandbox/art/index.ts')
      for (const fileName of artPaths()) {
        const file = await artFile(fileName)
        if (file) this.emitFile({ type: 'asset', fileName, source: file.body })
      }
    },
    closeBundle: () => workshop.close(),
  }
}

/** The art goes out with the terms of what it is made of. */
const LICENSES = [
  'node_modules/@expo-google-fonts/fredoka/LICENSE_FONT',
  'node_modules/@expo-google-fonts/zcool-kuaile/LICENSE_FONT',
  'sandbox/art/pictograms_license.txt',
]

/** The client's files are all that has one of these endings and isn't the sandbox's own. */
const isArt = (path: string) =>
  /\.(png|cur|jpe?g|webp|svg|mp3|wav|ogg|ttf|otf|woff2?|atlas|sk|json)$/.test(path) &&
  !/^\/(@|src\/|sandbox\/|node_modules\/)/.test(path)

/** Answers with a file, or with the part that was asked for: browsers jump within music only if they get parts. */
function send(request: IncomingMessage, response: ServerResponse, type: string, body: string | Uint8Array) {
  response.setHeader('content-type', type)
  response.setHeader('cache-control', 'no-cache')
  response.setHeader('accept-ranges', 'bytes')
  const part = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '')
  if (part) {
    const file = Buffer.from(body)
    const first = Number(part[1])
    const last = Math.min(Number(part[2] || file.length), file.length - 1)
    response.statusCode = 206
    response.setHeader('content-range', `bytes ${first}-${last}/${file.length}`)
    response.end(file.subarray(first, last + 1))
  } else response.end(body)
  return true
}
