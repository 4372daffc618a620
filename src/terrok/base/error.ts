import { getLogger } from '../log/logger'

export enum E_SDK_ERROR_TYPE {
  /** A failure that callers report. */
  TIPS = 0,
  /** A misuse, thrown at once. */
  THROW = 1,
}

/** Error of the framework. Making one writes it to the log, so whoever catches it needn't. */
export class CSDKError extends Error {
  override readonly name = 'CSDKError'

  /** `data` is what callers branch on: for a failed request, the server's reply. */
  constructor(
    message: string,
    _kind = E_SDK_ERROR_TYPE.TIPS,
    readonly data?: unknown,
  ) {
    super(message)
    getLogger().sdk(message)
    if (data) getLogger().sdk(data)
  }
}
