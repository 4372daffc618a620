import { hideSecrets } from '../../common/secrets'
import { getLogger } from '../../terrok/log/logger'

type Level = 'info' | 'warn' | 'error' | 'debug'
/** Reads along with what the client logs. */
export type LogReader = (level: Level, message: unknown) => void

let reader: LogReader | undefined

/** Hands every further line to the debug console, or to nobody. */
export function readLog(read: LogReader | undefined) {
  reader = read
}

const writer =
  (level: Level) =>
  (message: unknown, ..._dropped: unknown[]) => {
    getLogger()[level](message)
    reader?.(level, hideSecrets(message))
  }

/** What happened. Only the first value is written, here and below; whatever else a caller passes is dropped. */
export const log = writer('info')
/** What went wrong, and was dealt with. */
export const warn = writer('warn')
/** What went wrong. */
export const error = writer('error')
/** What only its developer wants to know. */
export const debug = writer('debug')
