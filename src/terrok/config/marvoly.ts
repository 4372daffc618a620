/** Where the client runs. */
export enum E_OS {
  H5 = 0,
  IOS = 1,
  ANDROID = 2,
  PC = 3,
}

/** Major version of the 2D engine. */
export enum E_ENGINE_VERSION_MAJOR {
  V1 = 0,
  V2 = 1,
}

/** Settings and switches of the framework. */
export const marvoly = {
  /** Version of the framework, told to the host at the start. */
  SDK_VERSION: '2.1.0',
  E_OS,
  E_ENGINE_VERSION_MAJOR,
  /** Set from the bridge when the framework starts. */
  ENV_OS: E_OS.H5 as E_OS,
  /** Set by whoever starts the framework. */
  ENGINE_VERSION_MAJOR: E_ENGINE_VERSION_MAJOR.V1 as E_ENGINE_VERSION_MAJOR,
  /** Each level of the log is read at every line, so a change counts from the next one. */
  LOG_DEBUG: true,
  LOG_ERROR: true,
  LOG_WARN: true,
  LOG_INFO: true,
  LOG_SDK: true,
  /** Warns about disposables that nobody released. */
  IS_CHECK_DISPOSE: false,
  /** Lists the textures that a closed page left behind. */
  IS_CHECK_PAGE_TEXUTRE_LEAK: false,
}
