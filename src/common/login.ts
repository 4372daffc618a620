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
} as const

/** Which text the privacy page shows: the children's for this one, the general one else. */
export enum E_DIALOG_TYPE {
  CHILDREN_PRIVACY = 2,
}

/** Seconds until a code can be asked for again. */
export const E_SMS_TIME = 120

/** The login scene's tree on pads. */
export const E_IPAD_SHU_X = -300
export const E_IPAD_SCALE = 1.35
export const E_IPAD_LEAVE_SCALE = 1.3
