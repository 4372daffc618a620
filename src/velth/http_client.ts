import { clock } from '../clock/clock'

export type ResponseType = 'text' | 'json' | 'xml' | 'arraybuffer'
export type Headers = Record<string, unknown>

/** After so many ms without an answer a request counts as failed; callers that want to know earlier keep their own. */
export const LONGEST_WAIT = 60_000

export const defaultHeaders: Headers = { 'Content-Type': 'application/json' }

/** The host reloads or closes the page. Its requests break off then, which tells nothing of what became of them. */
let isLeaving = false
// Tests of plain logic have no window.
globalThis.window?.addEventListener('pagehide', () => (isLeaving = true))
globalThis.window?.addEventListener('pageshow', () => (isLeaving = false))

/**
 * Sends a request from the page itself, and returns the body of a good answer. Whatever else comes of it is a
 * failure whose text a screen may show, and which begins with the status, if there was one, as "[500]:".
 */
export async function sendHttp(
  url: string,
  method: string,
  data: unknown,
  headers: Headers,
  type: ResponseType,
): Promise<unknown> {
  const abort = new AbortController()
  clock.once(LONGEST_WAIT, abort, () => abort.abort())
  try {
    const body = /^(get|head)$/i.test(method) ? undefined : JSON.stringify(data)
    const response = await fetch(url, { method, body, headers: allHeaders(headers), signal: abort.signal })
    if (!response.ok) throw new Error(`[${response.status}]:服务器出错了，请稍后再试`)
    return await read(response, type)
  } catch (error) {
    // A page that only was away for a while has to know.
    if (isLeaving) await new Promise((back) => window.addEventListener('pageshow', back, { once: true }))
    throw error
  } finally {
    clock.clearAll(abort)
  }
}

/** The defaults first; a caller's other value of the same name is sent behind the default one. */
function allHeaders(more: Headers) {
  const all = new globalThis.Headers(defaultHeaders as Record<string, string>)
  for (const [name, value] of Object.entries(more)) {
    if (value !== undefined && value !== null && all.get(name) !== `${value}`) all.append(name, `${value}`)
  }
  return all
}

function read(response: Response, type: ResponseType): Promise<unknown> {
  if (type === 'json') return response.json()
  if (type === 'arraybuffer') return response.arrayBuffer()
  const text = response.text()
  return type === 'xml' ? text.then((xml) => new DOMParser().parseFromString(xml, 'text/xml')) : text
}
