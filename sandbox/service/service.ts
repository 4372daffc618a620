import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Worlds } from './world'
export async function serve(_request: IncomingMessage, response: ServerResponse, _worlds: Worlds, _file?: string) {
  response.end('{}')
}
