/**
 * Keys of values that outlive a page, as hosts and earlier clients know them. "Device" values survive a restart of the
 * host app, "run" values last as long as it is open: `ofDevice.disk` and `ofDevice.run`. Those marked "child" go through
 * `ofChild`, which keeps them for each child by itself.
 */
export const E_LOCAL_DATA = {
  /** Device: the user's record. */
  USER_INFO: 'user_info',
  /** Device: the login. With a user id in it the next start signs in by itself. */
  COOKIE_INFO: 'cookie_info',
  /** Device: {`mobile`, `areaCode`} that the login page fills in, once. */
  ACCOUNTS_INFO: 'accounts_info',
  /** Device: the host found the app for WeChat logins (iOS). */
  WECHAT_INSTALLED: 'wechat_installed',
  /** Device: 1 once somebody agreed to the terms. */
  IS_PRIVACY_POLICY: 'is_privacy_policy',
  /** Device: 1 once the first start on this device was reported. */
  ACTIVATE_CLIENT: 'activate_client',
  /** Run: {`bool`}: the home page must tell the host that it was entered. */
  ENTER_HOMEPAGE: 'enter_homepage',
  /** Device, child: searches in the recorded courses, as JSON text of a list. */
  RECORD_SEARCH_HISTORY: 'recordSearchHistory',
  /** Run, child: {`bool`}: the old home's activity card was closed. */
  CLOSE_ACTIVITY_ONCE: 'close_activity_once',
  /** Run, child: ids of the activity pop-ups that were shown, as JSON text of a list. */
  POP_ACTIVITY_ID_ARR: 'pop_activity_id_arr',
} as const

export const E_NEW_LOCAL_DATA = {
  /** Device: login of the English course. */
  ZORVUS_COOKIE: 'zorvus_cookie',
  /** Run: {`openType`, `openConfig`}: when the pet's home is open. */
  SPRITE_SWITCH_DATA: 'sprite_switch_data',
  /** Run: the service's last answer about the app, with all switches. */
  APP_CONFIG: 'app_config',
  /** Run: {`user_info`, `course_config`} for the English area. */
  MAIN_ENGLISH_DATA: 'main_english_data',
  /** Run: what the host can do, a list of names that it writes itself. */
  APP_SUPPORT_MODULE: 'appSupportModule',
  /** Run, child, followed by "_" and a page type: the activity pop-up of that page was asked for. */
  ACTIVITY_REQ_PAGE: 'activity_req_page',
  /** Run, child: the activity card's first showing was reported. */
  CARD_ACTIVITY_REACH_DATA: 'card_activity_reach_data',
  /** Device, child: when the reminder of the stage evaluation was muted, in ms. */
  POP_STAGE_EVA_DATA: 'pop_stage_eva_data',
  /** Device: somebody refused the terms. */
  REFUSE_AGREEMENT: 'refuse_agreement',
} as const

/** Run: how far the device's clock runs ahead of the server's, in ms. */
export const E_LOCAL_DATA_MISTINING = 'mistining'

/** Device: the sudoku self-evaluation has shown its first video. */
export const LOCAL_DATA_SUDOKU_KEY = 'isOpenSudokuMp4'
export const LOCAL_DATA_SUDOKU_VALUE = 'true'

/** Device: the television in the rest room was opened once. */
export const LOCAL_DATA_TV_KEY = 'isFirstOpenTv'

/** Device: the recorded lessons have shown their guide. */
export const LOCAL_ROCED_POINT_KEY = 'isGoTopointrecord'

/** The browser's own storage: the note about missed lessons was closed. It comes back when somebody signs in. */
export const MISSED_NOTE_CLOSED = 'ql_myclass_show_mission'
