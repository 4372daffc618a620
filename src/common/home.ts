/** Tabs of the home page. */
export enum E_HOME_TAB_ITEM {
  ADVICE = 1,
  CLASS = 2,
  STUDY = 3,
}

/** Subjects above the class tab's cards. */
export enum E_HOME_COURSE_TAB {
  ALL = 0,
  MATH = 1,
  CHINESE = 2,
  ENGHISH = 3,
  PROGRAM = 4,
  ART = 5,
  /** Leads to a linked product. */
  CLOUD_SAIL = 6,
}

/** What a tap on a recommended item opens. */
export enum E_ADVICE_RUN_TYPE {
  /** A page of the client, by its page type. */
  H5 = 2,
  LINK = 3,
  MINI_APP = 4,
  NO_ACTION = 5,
}

/** What a tap on an activity opens; others open its pop-up. */
export enum E_ACTIVITY_RUN_TYPE {
  LINK = 1,
  H5 = 2,
  MINI_APP = 4,
}

/** How the old home's strip is moved from outside. */
export enum E_HOMEPAGE_MOVE {
  LEFT = 0,
  RIGHT = 1,
  SHOW = 2,
  REFRESH = 3,
  HIDE = 4,
  LIMIT = 5,
  REFRESHDATA = 6,
}

/** Icons of the entry bar. */
export enum E_ENTER_TYPE {
  TOOLS = 0,
  OPTIONS = 1,
  MYCOURSE = 2,
  ACTIVITY = 3,
}

/** Items of the tool box. */
export enum E_TOOL_ITEM {
  REFRESH = 0,
  EYE = 1,
  MESSAGE = 2,
  SETTING = 3,
}

/** Tells the service that a guide was shown for good. */
export enum E_ONCE_TYPE {
  NULL = 0,
  ONCE = 1,
}

export const HomeConst = {
  /** Loaded with the home page. */
  homeAltas: ['pages/home.atlas', 'pages/card.atlas', 'pages/feedback.atlas', 'pages/card_art.atlas'],
  homeImages: [
    'pages/card/img_audition_bg.png',
    'pages/card/img_course_cn.png',
    'pages/card/img_course.png',
    'pages/card/img_consolidate.png',
    'pages/card/img_sprite.png',
    'pages/card/img_task.png',
    'pages/card_art/img_course_art.png',
  ],

  /** Buttons of cards. */
  IMG_BTN_BG_GARY: 'pages/card/bg_btn_1.png',
  IMG_BTN_BG_ORANGE: 'pages/card/bg_btn_0.png',
  IMG_BTN_BG_BLUE: 'pages/card/bg_btn_2.png',

  IMG_TAB_BG: {
    [E_HOME_TAB_ITEM.ADVICE]: {
      slelect: 'pages/home/btn_advice_1.png',
      nomal: 'pages/home/btn_advice.png',
      name: '推荐',
    },
    [E_HOME_TAB_ITEM.CLASS]: { slelect: 'pages/home/btn_class_1.png', nomal: 'pages/home/btn_class.png', name: '上课' },
    [E_HOME_TAB_ITEM.STUDY]: { slelect: 'pages/home/btn_study_1.png', nomal: 'pages/home/btn_study.png', name: '学习' },
  },
  IMG_TAB_BG_SELECT: 'pages/home/icon_tab_1.png',
  IMG_TAB_BG_NOMAL: 'pages/home/icon_tab.png',
  IMG_TOOL_ITEM: [
    { id: E_TOOL_ITEM.REFRESH, skin: 'pages/home/btn_list_fresh.png', text: '刷新' },
    { id: E_TOOL_ITEM.EYE, skin: 'pages/home/btn_list_check.png', text: '检测' },
    { id: E_TOOL_ITEM.MESSAGE, skin: 'pages/home/btn_list_msg.png', text: '消息' },
    { id: E_TOOL_ITEM.SETTING, skin: 'pages/home/btn_list_set.png', text: '设置' },
  ],
  /** Pictures of recommended items are loaded under this name. */
  TAG_HOME_PAGE_CLASS: 'home_pageclass_card',

  STR_GO_EAVL: '去测评',
  STR_READ_REPORT: '查看报告',
  STR_SUBJECT_LIST: ['全部', '益智', '口才', '英语', '编程', '美术', '云帆屋'],
  STR_SUBJECT_LIST_ABROAD: ['全部', '益智', '中文', '英语', '编程', '美术', '云帆屋'],
  STR_CHINESE_CLASS: '口才与表达',
  STR_CHINESE_CLASS_ABROAD: '中文',

  /** Kept on the device: the tab that the next start opens. */
  KEY_HOME_SAVE_TAB_ID: 'key_home_save_tab_id',
  /** Kept on the device: where the card strip stood. */
  KEY_HOME_SAVE_CARD_LOCATION: 'key_home_save_card_location',
  /** Kept on the device: 1 once the mascot has explained this; the last two are forgotten at each start. */
  KEY_AUDITION_IP_GUIDE: 'key_audition_ip_guide',
  KEY_ORDER_IP_GUIDE: 'key_order_ip_guide',
  KEY_PREPARE_IP_GUIDE: 'key_prepare_ip_guide',

  /** Bus: the card strip came to rest. */
  EVENT_HOME_PANEL_MOVE_STOP: 'event_home_panel_move_stop',
  /** Bus: all cards stand. */
  EVENT_HOME_CREATE_CARD_OVER: 'event_home_create_card_over',
  /** Bus: the cards, or the recommended items, could not be loaded. */
  EVENT_HOME_CLASS_CARD_NET_EEROR: 'event_home_class_card_net_eeror',
  EVENT_HOME_ADVICE_DATA_NET_EEROR: 'event_home_advice_data_net_eeror',
  /** Bus: the tool box's refresh button. */
  EVENT_HOME_REFRESH_BTN_CLICK: 'event_home_refresh_btn_click',
  /** On the tab bar's node, with the tab. */
  EVENT_HOME_TAB_ITEM_CLICK: 'event_home_tab_item_click',
  /** On the subject bar's node, with the subject. */
  EVENT_HOME_CLASS_COURESE_TAB_CLICK: 'event_home_class_course_tab_click',
} as const
