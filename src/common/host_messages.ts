/**
 * Messages that the client shares with its host. What the client sends, its own pages hear as well.
 * "In" comes from the host, "out" goes to it.
 */
export const E_MESSAGE_KEY = {
  /** In: when the pet's home is open, {`openType`, `openConfig`}. */
  EVENT_SPRITE_HOME_STATE_SETTING: 'event_sprite_home_state_setting',
  /** Out: a record of the statistics. */
  EVENT_DATA_STATISTICS: 'data_statistics',
  /** Out: save a picture to the device, {`key`: "url", `value`}. */
  EVENT_ACTION_SAVE_LOCALPICTURE: 'action_save_LocalPicture',
  /** Name of the host's page that leads to the app store. */
  EVENT_JUMP_TO_APPSTORE: 'jump_to_appStore',
  /** Out: remind the child of the next live lesson, which starts in `time` ms. */
  EVENT_CLASS_TIME_OFF: 'class_time_off',
  /** In: the packages that were asked for are here, {`res_list`}. */
  EVENT_DOWN_LOAD_NOTNE_RESOURCE_END: 'downloadNotNecessaryResourceEnd',
  /** Out: nobody is signed in any more, and the login page stands. */
  EVENT_ERROR_LOGINOUT: 'error_loginOut',
  /** In: the user signed out in the host. */
  EVENT_LOGIN_LOGOUT_SUCCESS: 'login_logoutSuccess',
  /** In: the user's information changed. */
  EVENT_HOME_PAGE_USERINFO_SUCCESS: 'homePage_userInfoSuccess',
  /** In: something was bought in the app. */
  EVENT_APP_INPURCHASEING_SUCCESS: 'app_inPurchasingSuccess',
  /** Out: the day's lessons arrived; is a reminder due? */
  EVENT_SEND_TIME_OFF: 'sendTimeOff',
  /** Out: the home must show the latest. */
  EVENT_STATIC_MAIN_VIEW_FLASH: 'event_static_main_view_flash',
  /** In: a review lesson ended, with its result. */
  EVENT_OPEN_REVIWE_COURSE: 'open_ReviweCourseGetOutClass',
  /** In: a video of the host ended or was closed. */
  EVENT_FINISH_PLAY: 'finish_play',
  /** In: the child came back from a question of the challenge. */
  EVENT_upgrade_return: 'upgrade_return',
  /** In: a new user is signed in and known. */
  EVENT_LOGIN_NEW_USER_SUCCESS: 'login_newUserSuccess',
  /** In: what came of a WeChat login. */
  EVENT_WECHAT_LOGIN_SUCCESS: 'wechat_loginSuccess',
  /** In: a recorded lesson was evaluated. */
  EVENT_ACTION_FLUSH_UI: 'action_flush_ui',
  /** In: stars for a recorded lesson. */
  EVENT_PLAY_STAR_ANI: 'playStarAni',
  /** In: a recorded lesson ended. */
  EVENT_RECORD_END_FEN: 'recordClassEnd',
  /** Out: quit the app. */
  EVENT_EXIT_APP: 'event_exit_app',
} as const

/** Some of them are also known by themselves. */
export const {
  EVENT_CLASS_TIME_OFF,
  EVENT_SEND_TIME_OFF,
  EVENT_STATIC_MAIN_VIEW_FLASH,
  EVENT_OPEN_REVIWE_COURSE,
  EVENT_FINISH_PLAY,
  EVENT_PLAY_STAR_ANI,
  EVENT_RECORD_END_FEN,
} = E_MESSAGE_KEY

export const E_NEW_APP_EVENT = {
  /** In: what came of the slider, {`result`: 1 or 0, `validate`, `message`}. */
  EVENT_BACK_NTVERIFY_CODE: 'back_NTVerify_Code',
  /** In: the host's own pop-ups are done, the client's may begin. */
  NATIVE_POP_FINISH: 'native_pop_finish',
} as const

export const E_CALLNATIVE = {
  /** Out: save or share a picture, {`base64`, `mode`, `unlog`: true, …}. */
  SAVE_SHARE_BASE64: 'save_and_share_by_base64',
} as const
