/*
 * Builds each line from the time since this logger was made and the message with its values, and
 * passes these through `hideSecrets`. Every level looks up its own switch in `marvoly` at each
 * call, so a change takes effect from the next line on.
 */
import { clock } from '../../clock/clock'
import { hideSecrets } from '../../common/secrets'
import { marvoly } from '../config/marvoly'
import { callTrace, formatString, timeStamp } from './format'
import { type ILogger, SDK_TAG } from './levels'

/** Writes to the console of the browser, where no host reads the log. */
export class CConsoleLogger implements ILogger {
  private readonly startTime = clock.now()

  debug(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_DEBUG) console.info(...this.items(message, values))
  }

  info(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_INFO) console.info(...this.items(message, values))
  }

  warn(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_WARN) console.warn(...this.items(message, values))
  }

  error(message: unknown, ...values: unknown[]) {
    if (!marvoly.LOG_ERROR) return
    console.error(...this.items(message, values))
    console.error(callTrace())
  }

  sdk(message: unknown, ...values: unknown[]) {
    if (marvoly.LOG_SDK) console.info(SDK_TAG, ...this.items(message, values))
  }

  /**
   * A text takes up its values and becomes one item. Anything else stays beside its values as it
   * is, so the console can show it as an object.
   */
  private items(message: unknown, values: unknown[]) {
    const items = typeof message === 'string' ? [formatString(message, ...values)] : [message, ...values]
    return [timeStamp(clock.now() - this.startTime), ...items.map(hideSecrets)]
  }
}
