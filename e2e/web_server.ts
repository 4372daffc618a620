import { createReadStream, existsSync } from 'node:fs'
import { createServer, type IncomingMessage, request, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
}

/**
 * A plain web server with a build's files below `/app/`, as a deployment has it. Its art isn't drawn before somebody asks
 * for it, but what isn't in `art` isn't there. Everything else is for the servers behind.
 */
export async function serveBuild(folder: string, art: readonly string[], behind: string) {
  const drawn = new Set(art)
  const server = createServer((asked, answer) => {
    const { pathname } = new URL(asked.url!, behind)
    const path = decodeURIComponent(pathname.slice('/app/'.length))
    const file = join(folder, path)
    if (!pathname.startsWith('/app/')) return handOn(asked, answer, new URL(asked.url!, behind))
    if (drawn.has(path)) return handOn(asked, answer, new URL(path, behind))
    const isThere = existsSync(file)
    answer.writeHead(isThere ? 200 : 404, { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' })
    if (isThere) createReadStream(file).pipe(answer)
    else answer.end()
  })
  await new Promise<void>((listens) => server.listen(0, 'localhost', listens))
  return { address: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => server.close() }
}

function handOn(asked: IncomingMessage, answer: ServerResponse, to: URL) {
  const { method, headers } = asked
  const question = request(to, { method, headers }, (reply) => {
    answer.writeHead(reply.statusCode!, reply.headers)
    reply.pipe(answer)
  })
  question.on('error', () => answer.destroy())
  answer.on('close', () => question.destroy())
  asked.pipe(question)
}
