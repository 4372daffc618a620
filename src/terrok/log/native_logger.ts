/*
 * Builds one record per log line and passes it to the host through `Velth.callNative`. Each level
 * first checks its own switch in `marvoly`, read anew at every call; then all meet in `send`,
 * which formats the text, hides secrets and stamps the time since this logger was made.
 */
import { clock } from '../../clock/clock'
import { hideSecrets } from '../../common/secrets'
import { Velth } from '../../velth/velth'
import { marvoly } from '../config/marvoly'
import { callTrace, formatString, timeStamp, toText } from './format'
import { E_LOG_LEVEL, type ILogger, SDK_TAG } from './levels'

/** Hands every line to the host, which keeps the log of the device. */
export class CNativeLogger implements ILogger {
  private readonly startTime = clock.now()

  debug(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_DEBUG) this.send(E_LOG_LEVEL.DEBUG, message, values)
  }

  info(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_INFO) this.send(E_LOG_LEVEL.INFO, message, values)
  }

  warn(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_WARN) this.send(E_LOG_LEVEL.WARN, message, values)
  }

  error(message: unknown, ...values: unknown[]) {
    if (!marvoly.LOG_ERROR) return
    this.send(E_LOG_LEVEL.ERROR, message, values)
    // The trace follows as a second record of the same level; with errors switched off it isn't
    // even built.
    this.send(E_LOG_LEVEL.ERROR, callTrace(), [])
  }

  sdk(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_SDK) this.send(E_LOG_LEVEL.SDK, message, values)
  }

  private send(type: E_LOG_LEVEL, message: unknown, values: unknown[]) {
    // Values are filled in first, so that `hideSecrets` covers them too; a message that isn't a
    // string goes without them.
    const line = typeof message === 'string' ? formatString(message, ...values) : message
    Velth.callNative('action_log', {
      ...(type === E_LOG_LEVEL.SDK && { tag: SDK_TAG }),
      time: timeStamp(clock.now() - this.startTime),
      // An error would reach the host as an empty record.
      message: hideSecrets(line instanceof Error ? toText(line) : line),
      type,
    })
  }
}
