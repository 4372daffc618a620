/** Tabs of the login page. */
export enum E_LOGIN_STATUS {
  SMS = 0,
  PASSWORD = 1,
  WEIXIN = 2,
}

/** `type` of a request for a code by text message, on hosts without a slider. */
export const E_SMS_CODE_TYPE = { REGISTER: 1, SIGN_IN: -1, OTHER: -1 } as const

/** Why the service refused a login or a code. It sends texts or numbers: compare as text. */
export const E_ERROR_CODE = {
  NO_REGISTER: '204',
  /** The picture puzzle comes first. */
  SMS_SEND: '11008',
  PHONE_ERROR: '11009',
  /** The code before is still fresh. */
  CODE_XSE: '11010',
  CODE_INPUT_ERROR: '201',
  REGISTER: '10007',
} as const

/** Why the service refused a login or a code abroad. It sends texts or numbers: compare as text. */
export enum E_ERROR_CODE_ABROAD {
  ERROE_PARAMS = 201,
  NO_REGISTER = 204,
  ACCOUNT_OR_PASSWORD_WRONG = 4005,
  ACCOUNT_OR_CODE_WRONG = 4006,
  NOT_ALLOW_OVERSEA = 4007,
  NOT_ALLOW_REGISTER_OVERSEA = 4008,
  HAS_REGISTER = 4009,
}

/** `msgType`: how a code comes to the phone. */
export enum E_MSG_TYPE {
  SMS = 1,
  VOICE = 2,
}

/** What a phone is bound to. */
export enum BINDING_TYPE {
  WECHAT = 0,
  APPLE = 1,
}

export enum E_AGREEN_TYPE {
  USEER = 0,
  PRIVACY = 1,
}

/** Whether a question about a sign-in has one answer or two. */
export enum E_LOGIN_TIP {
  SINGIN = 1,
  DOUBLE = 2,
}

/** `keyCode` of the keys that lead through a form. */
export enum KEY_DOWN {
  TAB = 9,
  RETURN = 13,
}

/** Which text the privacy page shows. */
export enum E_DIALOG_TYPE {
  PRIVACY = 1,
  CHILDREN_PRIVACY = 2,
}

/** Seconds until a code can be asked for again. */
export const E_SMS_TIME = 120

/** The login scene's tree on pads. */
export const E_IPAD_SHU_X = -300
export const E_IPAD_SCALE = 1.35
export const E_IPAD_LEAVE_SCALE = 1.3

/** Messages in which the host tells what came of its login pages. */
export const LoginConst = {
  EVENT_APPLE_LOGIN_SUCCESS: 'apple_loginSuccess',
  EVENT_RESP_LOGIN_RESULT: 'resp_login_result',
} as const
