/** `type` of a request for the app's configuration. */
export enum E_APP_TYPE {
  TEACHER = 1,
  STUDENT = 2,
}

/** Where an app was got from, as far as it matters. */
export const E_NEW_CHANNEL_ID = {
  APP_TREASURE_PHONE: '16108',
  /** An iPhone whose host names no channel. */
  APP_IOS_PHONE: '16723',
  /** Its store allows the playground only while a switch of its own is on. */
  APP_VIVO: '16103',
} as const

/** `mode` of a picture that the host saves or shares. */
export enum E_SHARE {
  SAVE_LOCAL = 1,
  WX = 2,
  WX_CRICLE = 3,
}

/** Modules that the service opens for some users only. */
export const E_ABTEST_MODULE = {
  /** Entrance to programming. */
  CODE_ENTRY: 'codeEntry',
  /** Stores lead to the coin mall, not to the star store. */
  NIBOS_MALL: 'currencyMarket',
  /** Text about subscriptions on the recorded lessons' page. */
  TEST_H5: 'testH5',
} as const

/** `openType` of the rule for the pet's home; anything else counts as `CUSTOM`. */
export enum E_OPEN_TYPE {
  ALL = 1,
  CLOSE = 2,
  /** Open at set hours of set weekdays. */
  CUSTOM = 3,
}

export const ETIP_QLSPRITE_CLOSE = '需要前往功能设置里打开精灵之家'

/** Numerals for small counts. */
export const ENUMBER: Readonly<Record<number, string>> = {
  1: '一',
  2: '二',
  3: '三',
  4: '四',
  5: '五',
  6: '六',
  7: '七',
  8: '八',
  9: '九',
}
