import { Velth } from '../../velth/velth'
import { E_OS, marvoly } from '../config/marvoly'
import { CConsoleLogger } from './console_logger'
import type { ILogger } from './levels'
import { CNativeLogger } from './native_logger'

/** By the kind of bridge; without a host the console serves. */
const hosts: Record<string, { os: E_OS; name: string }> = {
  IOSNative: { os: E_OS.IOS, name: 'IOS' },
  AndroidNative: { os: E_OS.ANDROID, name: 'Android' },
  WebNative: { os: E_OS.PC, name: 'PC' },
}

let logger: ILogger = new CConsoleLogger()

/** The one log of the client. Lines from before the framework started go to the console. */
export function getLogger(): ILogger {
  return logger
}

/** Begins a new log that suits the host, and notes the system that the client runs on. */
export function startLogger() {
  const host = hosts[Velth.nativeInstance?.type ?? '']
  marvoly.ENV_OS = host?.os ?? E_OS.H5
  console.info(`启动${host?.name ?? 'H5'}记录器`)
  logger = host ? new CNativeLogger() : new CConsoleLogger()
}
