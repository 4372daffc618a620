/** The mall's tabs, by what they sell: goods for coins, and things for the pet for stars. */
export enum E_GOODS_TYPE_LIST_VALUE {
  GOODS = -1,
  SPRITE_FOOD = 1,
  SPRITE_CLEAN = 2,
  /** Stories for the pet's story box. */
  NIBOS_MUSIC = 4,
}

/** How reports name them, from the left. */
export const SELECT_SENSOR_STR = ['青栗商品', '精灵食物', '精灵清洁', '故事音箱'].map(
  (name) => `青栗商城（学生端）-${name}切页按钮`,
)

/** What is for the pet, by its tab's place. */
export enum E_SPREIE_GOODS_TYPE {
  FOOD = 1,
  CLEAR = 2,
  SOUND = 3,
}

export enum E_SALE_STATUS {
  NORMAL = 0,
  SELLOUT = 1,
  LACKMONEY = 2,
}

/** How reports name them. */
export const SALE_STATUS_STR = ['售卖中', '已售罄', '青栗币不足'] as const

/** The two lists of the bill. */
export enum E_FLOW_TYPE {
  INCOME = 0,
  EXPENSES = 1,
}

/** Where the mall's way back leads. */
export enum E_OPEN_MALL_TYPE {
  /** To the page beneath. */
  STATIC = 0,
  /** To the playground's map. */
  RURIRE = 1,
}

export const E_SIGN_NAME = {
  /** Tells the pet's rooms that the child comes from the mall, and wants to go back there. */
  NIBOS_MALL: 'nibosMall',
  // Messages to the host and to open pages.
  SUCCESS_SEND_BUY: 'goods_buy_success',
  PROPS_DETAIL_FLUST_MUSIC: 'props_detail_flust_music',
} as const

export const E_NIBOS_EVENT = {
  /** The purse has changed. */
  EVENT_FLUSH_WALLET: 'flush_nibos_wallet',
  /** The pet's rooms open: the mall gives way. */
  EVENT_CLOSE_NIBOS_MAIN: 'close_nibos_main_view',
  /** The mall shall show a tab; carries its value. */
  EVENT_LOCATION_TAB: 'to_location_tab',
} as const
