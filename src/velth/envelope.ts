/** What the client sends to the host. */
export interface ClientMessage {
  action: string
  /** Names the answer that the sender waits for; empty when it waits for none. */
  msgid: string
  data: object
  subjectType?: number
}

/** What the host sends to the client, answers included. */
export interface HostMessage {
  action: string
  msgid: string
  data?: unknown
}

/** Takes the data of one answer. */
export type Reply<T = unknown> = (data: T) => void

/** For a message whose answer nobody reads: it goes out with an id, but nothing is kept for the answer. */
export const ignoreAnswer: Reply = () => {}

/** The host's start-up record; which fields it fills is up to the host. */
export interface NativeInfo {
  /** Dotted numbers, compared before a feature of the host is used. */
  version: string
  /** "H5" (no host), "iOS", "Android", "win" or "mac". */
  platform: string
  release: string
  appWidth: number
  appHeight: number
  device: string
  device_type: string
  channel?: number
  /** 0 low, 1 medium, 2 high. */
  performance?: number
  uuid?: string
  authorization?: string
  environmentType?: number
  xregion?: number | string
}

/** What the client tells the host about itself at the start. */
export interface HandshakeConfig {
  common_version: string
  sdk_version: string
  proj_version: string
  /** 1 when the host's class is instantiated, 2 when it is called itself; phones and pads only. */
  nativeMode?: number
}
