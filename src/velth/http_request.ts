import { clock } from '../clock/clock'
import { brief } from './brief'
import type { Reply } from './envelope'
import { defaultHeaders, type Headers, LONGEST_WAIT, type ResponseType, sendHttp } from './http_client'
import { NativeAPI } from './native_api'

/** Sends the client's HTTP requests: through the host where there is one, else from the page itself. */
export class HttpRequest {
  /** Base address of what the page itself sends by path; its own address until the start sets the service's. */
  static domain = ''

  /** Sends to a full address, always from the page itself. A failure arrives as {code, msg}, code 0 without a status. */
  static send(
    url: string,
    data?: unknown,
    onResult?: Reply,
    method = 'get',
    responseType: ResponseType = 'text',
    headers: Headers = {},
  ) {
    console.debug(`HttpRequest.send to: ${brief(url)} ${brief(data)}`)
    sendHttp(url, method, data, headers, responseType)
      .catch((error: Error) => {
        console.debug(error)
        return /^\[\d+\]:/.test(error.message) ? error.message : '网络连接失败，请检查网络'
      })
      .then((result) => {
        console.debug(`HttpRequest response: ${brief(result)}`)
        onResult?.(typeof result === 'string' ? fromText(result) : result)
      })
      // The caller's own fault, after its result has arrived.
      .catch((error) => console.error(error))
  }

  /** Sends to a path of the service. */
  static sendByPath(path: string, data?: unknown, onResult?: Reply, headers?: Headers, domain?: string) {
    if (NativeAPI.instance?.type !== 'DefaultNative') {
      HttpRequest.sendPathByNative(path, data, onResult, headers, domain)
      return
    }
    HttpRequest.send((domain || HttpRequest.domain) + formatPath(path), data, onResult, 'post', 'json', headers)
  }

  /** Has the host send it, to its own server unless a domain is given. The result is absent when the host has none. */
  static sendPathByNative(path: string, data?: unknown, onResult?: Reply, headers?: Headers, domain?: string) {
    const native = NativeAPI.instance
    const request = {
      path: formatPath(path),
      param: data,
      headers: headers ?? defaultHeaders,
      ...(domain && { domain }),
    }
    const wait = {}
    let msgid = ''
    // A host that lost the request must not leave a page loading for ever.
    clock.once(LONGEST_WAIT, wait, () => {
      native?.forget(msgid)
      onResult?.(undefined)
    })
    msgid =
      native?.callNative('requestData', request, 0, (answer) => {
        clock.clearAll(wait)
        onResult?.((answer as { param?: unknown } | undefined)?.param)
      }) ?? ''
  }
}

const formatPath = (path: string) => (path.startsWith('/') ? path : `/${path}`)

/** A text is a failure, or a body that was asked for as text; a status in it is its code. */
function fromText(msg: string) {
  return { code: Number(/\[(\d+)\]:\S/.exec(msg)?.[1] ?? 0), msg }
}
