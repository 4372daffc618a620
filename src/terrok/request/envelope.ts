/** Codes in the service's answers, and in what the host and the bridge report when there is none. */
export enum E_RESP_CODE {
  /** Only this one is a success. */
  SUCCESS = 200,
  SUCCESS_NO_DATA = 201,
  /** The login has expired. */
  COOKIE_OUTDATA = 401,
  SERVER_NO_RESP = 500,
  NO_NETWORK = 1000,
  NO_NETWORK_2 = -5201314,
  /** Nothing came back, not even a status. */
  NO_NETWORK_3 = 0,
  /** The picture puzzle before a text message wasn't solved. */
  CHECK_NUM_ERROR = 11008,
}

/** Asks the service for something. */
export interface ParamReqProto {
  /** Path, such as "api_index.php/index/my/info". */
  proto: string
  /** Sent as JSON. */
  reqData?: Record<string, unknown>
  /** Further headers; those of the login win. */
  headers?: Record<string, string>
  /** Base address, if not the usual one. */
  domain?: string
  /** Sends it although an answer is kept. */
  isForceRequest?: boolean
  /** It goes in the background: neither the child nor the pages are told that the network is lost. */
  isQuiet?: boolean
}

/** The answer as the service gives it. */
export interface ServerReply<T = unknown> {
  code: number
  data?: T
  msg?: string
  /** The server's time. */
  time?: number | string
  cookie?: unknown
  publicConfig?: unknown
}

/** The answer as callers get it. */
export interface ParamRespProto<T = unknown> {
  /** The data is what was already kept for this request. */
  isCache: boolean
  proto: string
  respData: T
  publicConfig: unknown
  /** The answer's code. */
  result: number
  cookie: unknown
  msg: string | undefined
  time: number | string | undefined
  /** The whole answer. */
  protoData: ServerReply<T>
  /** Sets when a kept answer expires, on the server's clock; does nothing for others. */
  setTimeOut(moment: number): void
}

/** An answer that isn't kept, as callers get it. */
export function toAnswer<T>(proto: string, reply: ServerReply<T>): ParamRespProto<T> {
  const { data, publicConfig, code: result, cookie, msg, time } = reply
  const setTimeOut = () => {}
  const respData = data as T
  return { isCache: false, proto, respData, publicConfig, result, cookie, msg, time, protoData: reply, setTimeOut }
}
