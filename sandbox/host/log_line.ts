import { E_LOG_LEVEL } from '../../src/terrok/log/levels'

/** Writes a line of the client's log to the browser's console. */
export function logLine({ type, tag = '', time, message }: Record<string, unknown>) {
  const channel = type === E_LOG_LEVEL.ERROR ? 'error' : type === E_LOG_LEVEL.WARN ? 'warn' : 'debug'
  console[channel](`${tag}${time}`, message)
}
