/** Levels of the log; the host receives the number. */
export enum E_LOG_LEVEL {
  INFO = 0,
  WARN = 1,
  ERROR = 2,
  SDK = 3,
  DEBUG = 4,
}

/** Writes diagnostic lines. A text takes its further values in place of {0} to {9}. */
export interface ILogger {
  debug(message: unknown, ...values: unknown[]): void
  info(message: unknown, ...values: unknown[]): void
  warn(message: unknown, ...values: unknown[]): void
  /** Also writes the calls that led here. */
  error(message: unknown, ...values: unknown[]): void
  /** Lines of the framework itself. */
  sdk(message: unknown, ...values: unknown[]): void
}

/** Stands before every line of the framework itself. */
export const SDK_TAG = '^^ SDK LOG '
